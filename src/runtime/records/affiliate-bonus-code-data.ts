import type { Attributes } from "./attributes";

/** A bonus code that an affiliate gives to new players. */
export interface AffiliateBonusCodeData {
  code: number;
  /** The name of the code. */
  name: string;
  /** The affiliate's id. */
  id: number;
  affiliateName: string;
}

/** Some answers call the affiliate's id "affiliateId". */
export function createAffiliateBonusCodeData(
  attributes: Attributes<AffiliateBonusCodeData & { affiliateId: number }> = {},
): AffiliateBonusCodeData {
  return {
    code: attributes.code ?? 0,
    name: attributes.name ?? "",
    id: attributes.id ?? attributes.affiliateId ?? 0,
    affiliateName: attributes.affiliateName ?? "",
  };
}
