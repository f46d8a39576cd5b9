/*
 * Finds what is wrong with a step of the registration. findProblems leaves out fields that do not
 * count, and findProblem takes the others through emptiness, choices, completeness and finally the
 * rules for their type and meaning. Some rules change state as they judge: wrong codes are counted
 * on the applicant, and captchas are noted as used. A rule must therefore not run twice for one
 * entry.
 */
import type { FieldDescription } from "../../../src/runtime/names/form-fields";
import { findByValues } from "../applicants";
import type { Applicant, RegistrationStep } from "../data/registration";
import { Refusal } from "../documents";
import { WRONG_CODE } from "./access";
import type { Call } from "./endpoint";
import { NO_PHONE_NUMBER, PHONE_NUMBER } from "./users";

const LOGIN = /^[\p{L}\d]{3,20}$/u;
const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

const MOST_WRONG_CODES = 3;

interface Entry {
  call: Call;
  applicant: Applicant;
  /** All that has been sent, by the fields' names. */
  values: Record<string, string>;
}

type Rule = (value: string, entry: Entry) => string | false;

/**
 * Turns "country_id" into "countryId".
 */
const camelCase = (name: string) => name.replace(/[-_.](.)/g, (_, letter: string) => letter.toUpperCase());

/**
 * getMeaning looks here for the subtype, then the type, and falls back on the name: a field of
 * type "tel" called "mobile" means phoneNumber.
 */
const MEANINGS: Record<string, string> = {
  email: "email",
  password: "password",
  tel: "phoneNumber",
  login: "login",
  accessToken: "accessToken",
  activationCode: "activationCode",
  rulesConfirmation: "rulesConfirmation",
};

/** What a field means to the site, however it is called. */
export const getMeaning = ({ name, type, subtype }: FieldDescription): string =>
  MEANINGS[subtype ?? ""] ?? MEANINGS[type ?? ""] ?? camelCase(name);

const isCode =
  (name: string): Rule =>
  (value, { applicant }) => {
    if (value === applicant.codes[name]) {
      return false;
    }
    // The count is shared by all codes of the applicant, and a right code does not reset it. The
    // third wrong one deletes the code it was meant for, so nothing fits until a new one is set.
    applicant.wrongCodes++;
    if (applicant.wrongCodes >= MOST_WRONG_CODES) {
      applicant.wrongCodes = 0;
      delete applicant.codes[name];
      throw new Refusal({ status: 429, title: "Too many wrong codes", detail: "Please ask for a new one." });
    }
    return WRONG_CODE;
  };

const isOldEnough: Rule = (value, { call, applicant, values }) => {
  // The country may come from this step or from an earlier one. If it is unknown, the age is 18.
  const countryId = Number(values.country_id ?? applicant.values.countryId);
  const { minAgeToPlay = 18 } = call.data.countries.find(({ id }) => id === countryId) ?? {};
  const birthday = new Date(value);
  // Moves the date to the birthday that counts: 2000-05-10 with an age of 18 becomes 2018-05-10,
  // which must not lie ahead.
  birthday.setFullYear(birthday.getFullYear() + minAgeToPlay);
  return birthday.getTime() > Date.now() && "You are not old enough to play for money.";
};

/** By the type of a field, or by what it means to the site. */
const RULES: Record<string, Rule> = {
  login: (value, { call, applicant, values }) => {
    // Whoever begins once more with the same password is the same person.
    const other = findByValues(call, { login: value });
    const isOther = other && other !== applicant && other.values.password !== values.password;
    return (
      (!LOGIN.test(value) && "Please use 3 to 20 letters and digits.") ||
      ((!!call.findByNick(value) || !!isOther) && "Somebody else has this login.")
    );
  },
  // Only the input is put in lower case, so players' addresses are expected to be stored that way.
  email: (value, { call }) =>
    (!EMAIL.test(value) && "This is not an e-mail address.") ||
    (Object.values(call.data.players).some(({ details }) => details.email === value.toLowerCase()) &&
      "There is an account with this e-mail address."),
  password: (value) => value.length < 8 && "A password has at least 8 characters.",
  tel: (value) => !PHONE_NUMBER.test(value) && NO_PHONE_NUMBER,
  number: (value) => !/^\d+$/.test(value) && "Please write digits alone.",
  date: (value) => !/^\d{4}-\d\d-\d\d$/.test(value) && "There is no such day.",
  birthDate: isOldEnough,
  friend: (value, { call }) => !call.findByNick(value) && "There is no such player.",
  phoneCode: isCode("phoneCode"),
  activationCode: isCode("activationCode"),
  captcha: (value, { call }) => {
    const { usedCaptchas } = call.data.registration;
    const isUsed = usedCaptchas.includes(value);
    // Noted even if other fields are refused, so the next try needs a new captcha.
    usedCaptchas.push(value);
    return isUsed && "Please do the check once more.";
  },
};

/** Another field may hide this one: the page sends it empty then. */
const isHiddenBy = (values: Record<string, string>, { depends = [] }: FieldDescription): boolean =>
  depends.some(
    ({ name, place, condition, value }) =>
      place === "hidden" && condition && (values[name] === String(value)) === (condition === "equally"),
  );

/** Whether a choice is on offer. */
function isOnOffer({ data }: Call, { resourceType, multiOptions }: FieldDescription, value: string): boolean {
  switch (resourceType) {
    case "country":
      return data.countries.some(({ id, registrationEnabled }) => String(id) === value && registrationEnabled);
    case "currency":
      return data.currencies.some(({ isoCode }) => isoCode === value);
    case "affiliateBonusCode":
      return data.bonusCodes.some(({ code }) => String(code) === value);
    default:
      // A field without options takes any value here.
      return !multiOptions?.length || multiOptions.some((option) => String(option.value) === value);
  }
}

function findProblem(field: FieldDescription, value: string, entry: Entry): string | false {
  const { type = "", subtype, required, mask = "", maskChar = "_" } = field;
  const meaning = getMeaning(field);
  const isBox = type === "checkbox" || type === "boolean";
  // An unticked box counts as empty. The terms and a captcha are demanded even where the field is
  // not marked as required.
  if (!value || (isBox && value !== "true")) {
    return meaning === "rulesConfirmation"
      ? "Please accept the terms."
      : (!!required || type === "captcha") && "Please fill this in.";
  }
  if (!isOnOffer(entry.call, field, value)) {
    return "Please choose one of these.";
  }
  // Splitting "__.__" at "_" gives five parts, hence four places, and a shorter value is
  // incomplete. A mask sign left in the value is a gap.
  const places = subtype === "splitInputs" ? mask.split(maskChar).length - 1 : 0;
  if ((mask && value.includes(maskChar)) || value.length < places) {
    return "This is not complete.";
  }
  // Type and meaning may be the same word. Without the Set, a captcha would run twice and be
  // refused as used the second time.
  const rules = [...new Set([type, meaning])].flatMap((name) => (Object.hasOwn(RULES, name) ? [RULES[name]!] : []));
  // After the first problem the remaining rules are not called, so they change nothing.
  return rules.reduce<string | false>((problem, rule) => problem || rule(value, entry), false);
}

/** What is wrong with a step, by the names of its fields. */
export function findProblems({ fields }: RegistrationStep, entry: Entry): Record<string, string | false> {
  const { values } = entry;
  // With the condition "equally" a field is hidden while the other has the given value, and with
  // another condition while it differs.
  const checked = fields.filter((field) => !field.unUse && field.type !== "document" && !isHiddenBy(values, field));
  return Object.fromEntries(
    checked.flatMap((field) => {
      const { name, confirm } = field;
      const { [name]: value = "", [`${name}_confirm`]: second } = values;
      return [
        [name, findProblem(field, value, entry)],
        [`${name}_confirm`, !!confirm && value !== second && "Both entries must be the same."],
      ];
    }),
  );
}
