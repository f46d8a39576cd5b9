import { type Attributes, fillIn } from "./attributes";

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

export function createCountryInfoData(attributes: Attributes<CountryInfoData> = {}): CountryInfoData {
  const usual = {
    id: 0,
    name: "",
    dialCode: 0,
    isoCode: "",
    phoneFormat: "",
    loginEnabled: false,
    registrationEnabled: false,
    minAgeToPlay: 0,
  };
  return fillIn(usual, attributes);
}
