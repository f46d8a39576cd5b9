import { readFlag } from "../../runtime/records/attributes";
import { type ApiDocument, pickId, type Resource, type ResourceAttributes, toInteger, toList } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

export interface CasinoGameRecord {
  id: string;
  title?: string;
  /** The address of a picture. */
  image?: string;
  /** The code of its provider, and what that calls the game. */
  provider?: string;
  providerGameId?: string;
  /** The keys of its categories. */
  categories?: string[];
  isNew?: boolean;
  isFavorite?: boolean;
  hasDemo?: boolean;
  /** Of games with a live dealer. Limits stand under the codes of their currencies. */
  table?: {
    availableSeats?: number;
    takenSeats?: number;
    limits?: Record<string, { minBet?: number; maxBet?: number } | undefined>;
  };
  launchOptions?: { strategy?: string } & ResourceAttributes;
}

export interface CasinoCategory {
  key: string;
  name: string;
  isActive: boolean;
  isSystem: boolean;
  isHidden: boolean;
  openFirstGame: boolean;
}

export interface CasinoProvider {
  code: string;
  name?: string;
  /** The address of a picture. */
  image?: string;
  isHidden: boolean;
}

/** These flags are whole numbers, or their texts. */
const isSet = (flag: unknown) => Boolean(Number(flag)) || flag === "true";

/** Ids, codes and keys are compared, and some come as numbers. */
const toText = (value: unknown): string => String(value ?? "");

/** There are thousands: each is copied once. */
const parseGame = ({ id, attributes = {} }: Resource): CasinoGameRecord => ({
  ...attributes,
  id: toText(pickId(id, attributes.id)),
  title: toText(attributes.title),
  provider: toText(attributes.provider),
  providerGameId: toText(attributes.providerGameId),
  categories: toList(attributes.categories).map(toText),
  isNew: readFlag(attributes.isNew),
  isFavorite: readFlag(attributes.isFavorite),
  hasDemo: readFlag(attributes.hasDemo),
});

export class CasinoDataParser extends BaseDataParser {
  parseGameListData({ data }: ApiDocument): { list: CasinoGameRecord[] } {
    return { list: toList(data).map(parseGame) };
  }

  parseSportsbookGamesData(document: ApiDocument): { list: CasinoGameRecord[] } {
    return this.parseGameListData(document);
  }

  parseCategoryListData({ data }: ApiDocument): CasinoCategory[] {
    return toList(data).map(({ attributes = {} }) => ({
      key: toText(attributes.alias),
      name: toText(attributes.name),
      isActive: readFlag(attributes.isActive),
      isSystem: readFlag(attributes.isSystem),
      isHidden: isSet(attributes.isHidden),
      openFirstGame: isSet(attributes.openFirstGame),
    }));
  }

  /** The codes in the operator's order, and what belongs to each. */
  parseProvidersListData({ data }: ApiDocument): { list: string[]; info: Record<string, CasinoProvider> } {
    const providers = toList(data).map(({ attributes }) => ({
      ...attributes,
      code: toText(attributes?.code),
      isHidden: isSet(attributes?.isHidden),
    }));
    return {
      list: providers.map(({ code }) => code),
      info: Object.fromEntries(providers.map((provider) => [provider.code, provider])),
    };
  }

  parseSettingsData(document: ApiDocument): { settings: { allowedUsers: number[]; maintenanceMode: boolean } } {
    const { allowedUsers = [], maintenanceMode } = this.parseData(document);
    return { settings: { allowedUsers: allowedUsers.map(toInteger), maintenanceMode: isSet(maintenanceMode) } };
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    casinoDataParser: CasinoDataParser;
  }
}
