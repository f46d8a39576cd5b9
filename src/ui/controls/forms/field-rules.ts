import type { FieldDescription, FormErrorKey } from "../../../runtime/names/form-fields";
import type { CountryInfoData } from "../../../runtime/records/country-info-data";
import type { RegistryAccess, ScopeAccess } from "../../../runtime/registry-access";
import { isTooLong } from "../text-fields/telephone-mask";
import type { FormFieldDescriptor } from "./field-descriptor";

/** The rules by which all forms check what has been entered and send it. */

interface CheckOptions {
  /** The value that a confirming field has to repeat. */
  repeated?: unknown;
  /** A masked value with places still to be typed counts as missing. */
  testMasks?: boolean;
}

/** An option that has been chosen is an answer, also when its value is 0 or false. A box that is not ticked is none. */
export const isAnswered = ({ multiOptions = [] }: Pick<FieldDescription, "multiOptions">, value: unknown): boolean =>
  Boolean(value) || ((value ?? "") !== "" && multiOptions.some((option) => isSameChoice(option.value, value)));

/** An address or a cookie gives every value as a text, and so do some servers: "29" chooses the country 29. */
export const isSameChoice = (a: unknown, b: unknown) => String(a) === String(b);

export const isBox = (type: string | undefined) => type === "boolean" || type === "checkbox";

export function findFieldError(field: FieldDescription, value: unknown, options: CheckOptions): FormErrorKey | null {
  const { type, required, unUse, confirmField, mask, maskChar = "_" } = field;
  if (unUse) {
    return null;
  }
  if (confirmField && "repeated" in options) {
    return value === options.repeated ? null : "pw-fe-password-unconfirm-error";
  }
  if (type === "captcha" && !value) {
    return "pw-fe-captcha-error";
  }
  const isMasked = options.testMasks && (type === "tel" || mask);
  const isIncomplete = isMasked && maskChar && String(value).includes(maskChar);
  return required && (!isAnswered(field, value) || isIncomplete) ? "pw-fe-required-error" : null;
}

/** Without its end such a number would be somebody else's. What the player cannot change, they cannot mend either. */
export function findLengthError(
  page: Pick<RegistryAccess, "getParam">,
  { type, disabled, unUse, countryId, telMask, countries }: FormFieldDescriptor,
  value: unknown,
): FormErrorKey | null {
  if (type !== "tel" || disabled || unUse || !countries) {
    return null;
  }
  const country = page.getParam("countryHelper").getCountryById(countries, Number(countryId || telMask));
  return isTooLong(String(value ?? ""), country, page.getParam("helperModel")) ? "pw-fe-unformat-error" : null;
}

/** The errors of the fields that have one. */
export function collectErrors(
  keys: readonly string[],
  getError: (key: string) => string | null,
): Record<string, string> {
  const errors = keys.map((key) => [key, getError(key)] as const);
  return Object.fromEntries(errors.filter((entry): entry is [string, string] => entry[1] !== null));
}

/** A phone number as it is sent: nothing when only the country's dialling code has been typed. */
export function cleanPhoneNumber(value: unknown, country?: CountryInfoData): string {
  const number = String(value ?? "");
  const isDialCode = country?.phoneFormat && number.replace(/\D/g, "") === String(country.dialCode);
  return isDialCode ? "" : number.replace(/[^\d+\\]/g, "");
}

/** Where forms find what they send besides the player's entries. */
export interface ValueOwner
  extends Pick<RegistryAccess, "getParam" | "getLocalizationModel">,
    Pick<ScopeAccess, "getScopeParam"> {
  getPokerWidgetClientModel(): { getCountries(): readonly CountryInfoData[] | null } | undefined;
}

export function isFieldSent(owner: ValueOwner, { unUse, subtype }: FieldDescription): boolean {
  return !unUse && (subtype !== "notificationLang" || owner.getParam("allowSendNotificationLanguageForRegistration"));
}

/** The value that a field is sent with. What the player can say themselves in the form, the page does not say for them. */
export function getSentValue(owner: ValueOwner, field: FieldDescription, value: unknown): unknown {
  const { type, subtype, telMask, hidden, multiOptions } = field;
  if (type === "tel") {
    const countries = owner.getPokerWidgetClientModel()?.getCountries();
    return cleanPhoneNumber(value, owner.getParam("countryHelper").getCountryById(countries, Number(telMask)));
  }
  if (type === "date") {
    return owner.getParam("helperModel").convertDateToString(value);
  }
  const isSaid = !hidden && (isBox(type) || (multiOptions !== undefined && isAnswered(field, value)));
  if (isSaid && subtype !== "skinKey") {
    return value;
  }
  switch (subtype) {
    case "sendSystemNotifications":
      return owner.getScopeParam("sendSystemNotificationsDefault");
    case "sendInfoNotifications":
      return owner.getScopeParam("sendInfoNotificationsDefault");
    case "notificationLang":
      return owner.getLocalizationModel()?.getLocale();
    case "skinKey":
      return owner.getParam("skin");
    default:
      return value;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    // Whether new players get messages of the site, and offers.
    sendSystemNotificationsDefault: boolean;
    sendInfoNotificationsDefault: boolean;
  }
}
