/*
 * Makes a bonus code record of each resource from its attributes alone, so the resource's own id
 * goes no further: { code: 12 } under id "1" gives id 0.
 */
import {
  type AffiliateBonusCodeData,
  createAffiliateBonusCodeData,
} from "../../runtime/records/affiliate-bonus-code-data";
import { type ApiDocument, toList } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

export class AffiliateBonusCodesDataParser extends BaseDataParser {
  parseBonusCodesData({ data }: ApiDocument): AffiliateBonusCodeData[] {
    return toList(data).map(({ attributes }) => createAffiliateBonusCodeData(attributes));
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    affiliateBonusCodesDataParser: AffiliateBonusCodesDataParser;
  }
}
