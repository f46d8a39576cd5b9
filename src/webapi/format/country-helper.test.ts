/*
 * Checks lookups in a country list by strict equality and the building of an index from it.
 */
import { expect, test } from "vitest";
import { createCountryInfoData } from "../../runtime/records/country-info-data";
import { CountryHelper } from "./country-helper";

test("a country is found by the very value of a field", () => {
  const helper = new CountryHelper();
  const malta = createCountryInfoData({ id: 12, isoCode: "MT", name: "Malta" });
  const gozo = createCountryInfoData({ id: 13, isoCode: "MT", name: "Gozo" });
  const countries = [malta, gozo];
  expect(helper.getCountryById(countries, 13)).toBe(gozo);
  // The text "13" does not match the number 13, since nothing is converted.
  expect(helper.getCountryById(countries, "13" as never)).toBeUndefined();
  expect(helper.getCountryByIsoCode(countries, "MT")).toBe(malta);
  expect(helper.getCountryByName(null, "Malta")).toBeUndefined();
  expect(helper.getCountriesData(countries)).toEqual({ 12: malta, 13: gozo });
  // Both share MT: the index keeps the later one, the lookup above returns the first.
  expect(helper.getCountriesData(countries, "isoCode")).toEqual({ MT: gozo });
  expect(helper.getCountriesData()).toEqual({});
});
