/*
 * Checks that the record factories turn loosely typed or incomplete answers into whole records,
 * comparing complete objects so that a surplus field would fail.
 */
import { expect, test } from "vitest";
import { createAffiliateBonusCodeData } from "./affiliate-bonus-code-data";
import { createCountryInfoData } from "./country-info-data";

test("a record takes its own fields, in their own types, and has a default for whatever is missing", () => {
  // `continent` is no field of the usual record and is dropped; "0" must become false, though a
  // non-empty text is truthy.
  const country = {
    id: "5",
    name: "Malta",
    isoCode: null,
    dialCode: "356",
    loginEnabled: "1",
    registrationEnabled: "0",
    continent: "Europe",
  };
  expect(createCountryInfoData(country as object)).toEqual({
    id: 5,
    name: "Malta",
    dialCode: 356,
    isoCode: "",
    phoneFormat: "",
    loginEnabled: true,
    registrationEnabled: false,
    minAgeToPlay: 0,
  });
  expect(createAffiliateBonusCodeData({ code: 12, affiliateId: 3 })).toEqual({
    code: 12,
    name: "",
    id: 3,
    affiliateName: "",
  });
});
