/*
 * Makes country records of an answer's resources, once its errors have been ruled out.
 */
import { type CountryInfoData, createCountryInfoData } from "../../runtime/records/country-info-data";
import { type ApiDocument, toList, withId } from "../json-api";
import { BaseDataParser } from "./base-data-parser";

export class CountriesDataParser extends BaseDataParser {
  parseCountriesData(document: ApiDocument): CountryInfoData[] {
    this.parseAndThrowErrors(document);
    // An id among the attributes comes first, then countryId, then the resource's own: countryId 9
    // under own id "7" gives 9.
    return toList(document.data).map(({ id, attributes }) =>
      // Some answers call it "countryId".
      createCountryInfoData(withId({ id: attributes?.countryId ?? id, attributes })),
    );
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    countriesDataParser: CountriesDataParser;
  }
}
