import { type ApiDocument, type ResourceAttributes, toList } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

/** One page of the list of winners. */
export interface SpinWinners extends Pick<ApiDocument, "links" | "meta"> {
  data: ResourceAttributes[];
}

export class TournamentDataParser extends BaseDataParser {
  parseSpinWinnersData({ data, links, meta }: ApiDocument): SpinWinners {
    return { data: toList(data).map(({ id, type, attributes }) => ({ ...attributes, id, type })), links, meta };
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    tournamentDataParser: TournamentDataParser;
  }
}
