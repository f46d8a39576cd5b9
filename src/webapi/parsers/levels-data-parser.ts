/*
 * Makes each resource a level with a numeric id, where one among the attributes wins: own id "7"
 * beside "8" gives 8.
 */
import { type ApiDocument, toList, withId, withNumbers } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

/** A level that players can reach. */
export interface LevelData {
  id: number;
}

export class LevelsDataParser extends BaseDataParser {
  parseLevels(document: ApiDocument): LevelData[] {
    return toList(document.data).map((level) => withNumbers(withId(level), "id") as LevelData);
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    levelsDataParser: LevelsDataParser;
  }
}
