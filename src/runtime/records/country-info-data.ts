import type { Attributes } from "./attributes";

export interface CountryInfoData {
  id: number;
  name: string;
  /** The international dialling code. */
  dialCode: number;
  isoCode: string;
  /** The mask of the country's phone numbers. */
  phoneFormat: string;
  /** Whether its players may log in and register. */
  loginEnabled: boolean;
  registrationEnabled: boolean;
  minAgeToPlay: number;
}

/** Some answers call a country's id "countryId". */
export function createCountryInfoData(
  attributes: Attributes<CountryInfoData & { countryId: number }> = {},
): CountryInfoData {
  return {
    id: attributes.id ?? attributes.countryId ?? 0,
    name: attributes.name ?? "",
    dialCode: attributes.dialCode ?? 0,
    isoCode: attributes.isoCode ?? "",
    phoneFormat: attributes.phoneFormat ?? "",
    loginEnabled: attributes.loginEnabled ?? false,
    registrationEnabled: attributes.registrationEnabled ?? false,
    minAgeToPlay: attributes.minAgeToPlay ?? 0,
  };
}
