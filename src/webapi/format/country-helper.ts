/*
 * Looks up country records by the value of a field, or indexes a whole list by a field. The named
 * lookups go through one generic search, and no state is kept: the list comes with each call.
 */
import type { CountryInfoData } from "../../runtime/records/country-info-data";

type Countries = readonly CountryInfoData[] | null;

/** Finds countries in a list that may not have arrived yet. */
export class CountryHelper {
  getCountryByParam<K extends keyof CountryInfoData>(
    countries: Countries | undefined,
    name: K,
    value: CountryInfoData[K],
  ): CountryInfoData | undefined {
    // The first match in list order counts; without a list the result is undefined.
    return countries?.find((country) => country[name] === value);
  }

  getCountryById(countries: Countries | undefined, id: number): CountryInfoData | undefined {
    return this.getCountryByParam(countries, "id", id);
  }

  getCountryByIsoCode(countries: Countries | undefined, isoCode: string): CountryInfoData | undefined {
    return this.getCountryByParam(countries, "isoCode", isoCode);
  }

  getCountryByName(countries: Countries | undefined, name: string): CountryInfoData | undefined {
    return this.getCountryByParam(countries, "name", name);
  }

  /** The countries by one of their fields. */
  getCountriesData(countries?: Countries, key: keyof CountryInfoData = "id"): Record<string, CountryInfoData> {
    // A later country with the same key replaces an earlier one; without a list the index is
    // empty.
    return Object.fromEntries((countries ?? []).map((country) => [country[key], country]));
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    countryHelper: CountryHelper;
  }
}
