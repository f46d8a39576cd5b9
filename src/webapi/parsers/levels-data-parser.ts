import { type ApiDocument, type ResourceAttributes, toInteger, toList } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

/** A level that players can reach. */
export interface LevelData extends ResourceAttributes {
  id: number;
}

export class LevelsDataParser extends BaseDataParser {
  parseLevels(document: ApiDocument): LevelData[] {
    return toList(document.data).map(({ id, attributes }) => ({ id: toInteger(id), ...attributes }));
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    levelsDataParser: LevelsDataParser;
  }
}
