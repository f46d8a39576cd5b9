import { type ApiDocument, type ResourceAttributes, toList } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

/** Settings of the operator's site. */
export interface LobbyOptions {
  money: unknown;
  customOptions: ResourceAttributes;
  userActivationType: unknown;
  requireAccountActivation: unknown;
  /** The hosts that may be told who the player is. */
  clientTrustedHosts: string[];
}

export class LobbyDataParser extends BaseDataParser {
  parseLobbyOptionsData(document: ApiDocument): LobbyOptions {
    const { money, customOptions, other, connection } = toList(document.data)[0]?.attributes ?? {};
    return {
      money,
      customOptions: customOptions ?? {},
      userActivationType: other?.userActivationType || null,
      requireAccountActivation: other?.requireAccountActivation || null,
      // Looked for in a text, a part of a host's name would be found, too.
      clientTrustedHosts: toList(connection?.clientTrustedHosts),
    };
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    lobbyDataParser: LobbyDataParser;
  }
}
