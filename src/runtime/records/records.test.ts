import { expect, test } from "vitest";
import { createAffiliateBonusCodeData } from "./affiliate-bonus-code-data";
import { createCountryInfoData } from "./country-info-data";

test("a record takes its own fields, finds its id and has a default for whatever is missing", () => {
  const country = { countryId: 5, name: "Malta", isoCode: null, loginEnabled: true, continent: "Europe" };
  expect(createCountryInfoData(country)).toEqual({
    id: 5,
    name: "Malta",
    dialCode: 0,
    isoCode: "",
    phoneFormat: "",
    loginEnabled: true,
    registrationEnabled: false,
    minAgeToPlay: 0,
  });
  expect(createCountryInfoData({ ...country, id: 7 }).id).toBe(7);
  expect(createAffiliateBonusCodeData({ code: 12, affiliateId: 3 })).toEqual({
    code: 12,
    name: "",
    id: 3,
    affiliateName: "",
  });
});
