import type { FormProgress } from "../../../src/runtime/enums/form-progress";
import type { ApiErrorObject } from "../../../src/runtime/errors";
import type { ButtonDescription, FieldDescription } from "../../../src/runtime/names/form-fields";
import { countryId } from "./countries";
import { agreement } from "./registration-texts";

/** One step of the registration, as the site describes it. */
export interface RegistrationStep {
  title?: string;
  description?: string;
  fields: readonly FieldDescription[];
  /** Without any, the page has one that sends the step. */
  buttons?: readonly ButtonDescription[];
  /** The texts of the page's own buttons: the one that sends the step, and the one that closes the form. */
  confirm?: string;
  unConfirm?: string;
  /** The name of the field that the player begins with. */
  fieldFocus?: string;
  /** Where the step is sent to: an action below the web API's address, unless it names a whole address. */
  action?: string;
  address?: string;
  /** "POST" when left out. */
  method?: string;
  /** A step without a token of its own is known by the session. */
  hasToken?: boolean;
  /** The first step is "start", the others are "progress", unless they say so. */
  state?: FormProgress;
  /** What is told beside the step. */
  errors?: ApiErrorObject[];
}

/** Somebody whose registration has not ended yet. */
export interface Applicant {
  /** How many steps they have taken. */
  taken: number;
  /** What they have entered, by what it means to the site. */
  values: Record<string, string>;
  /** Who has sent them, by the name that the web API gives it. */
  identityProvider?: string;
  /** The tokens with which they go on, and when each ends. */
  sessions: Record<string, number>;
  /** The codes on their way, by what they confirm, and how often somebody has guessed. */
  codes: Record<string, string>;
  wrongCodes: number;
}

export const createApplicant = (changes: Partial<Applicant> = {}): Applicant => ({
  taken: 0,
  values: {},
  sessions: {},
  codes: {},
  wrongCodes: 0,
  ...changes,
});

/** All that a form can have is somewhere in here. */
const steps: RegistrationStep[] = [
  {
    title: "Create your account",
    description: "It takes about two minutes.",
    confirm: "Continue",
    unConfirm: "Cancel",
    fieldFocus: "login",
    fields: [
      {
        name: "login",
        type: "string",
        subtype: "login",
        label: "Login",
        description: "3 to 20 letters and digits. Nobody else sees it.",
        required: true,
      },
      { name: "email", type: "email", label: "E-mail", placeholder: "you@example.com", required: true },
      {
        name: "password",
        type: "password",
        label: "Password",
        description: "At least 8 characters",
        required: true,
        confirm: true,
      },
      { name: "country_id", type: "select", resourceType: "country", label: "Country", required: true },
    ],
  },
  {
    title: "About you",
    description: "Please write your name as in your passport.",
    confirm: "Continue",
    fields: [
      {
        name: "salutation",
        type: "radio",
        label: "How shall we address you?",
        required: true,
        multiOptions: [
          { value: "ms", label: "Ms" },
          { value: "mr", label: "Mr" },
          { value: "none", label: "By my name alone" },
        ],
      },
      { name: "first_name", type: "string", label: "First name", required: true },
      { name: "family_name", type: "string", label: "Family name", required: true },
      { name: "birth_date", type: "date", label: "Date of birth", required: true },
      {
        name: "passport_number",
        type: "string",
        label: "Passport number",
        description: "You can add it later, before your first cash-out.",
        mask: "@@ ######",
        maskChar: "_",
        maskFormatChars: '{"@":"[A-Za-z]","#":"[0-9]"}',
        maskPlaceholder: "AB 123456",
      },
      { name: "passport_file", type: "file", label: "Photo of your passport" },
    ],
  },
  {
    title: "Your phone",
    description: "We call you only when something is wrong with your account.",
    confirm: "Continue",
    fields: [
      {
        name: "phone_country",
        type: "select",
        resourceType: "country",
        label: "Country of your number",
        required: true,
        depends: [{ name: "country_id" }],
      },
      {
        name: "phone_number",
        type: "tel",
        label: "Phone number",
        required: true,
        dontResetDependsValue: true,
        depends: [{ name: "phone_country", place: "telMask" }],
      },
      { name: "phone_code", type: "string", label: "Code from the text message", required: true },
    ],
    buttons: [
      {
        name: "phone_code",
        value: "Send code",
        action: "{api}/v2/registration/phone-code",
        method: "POST",
        resendWaitTime: 30,
        parameters: [
          { name: "phoneNumber", place: "phone_number", origin: "value" },
          { name: "formToken", place: "formAttributes", origin: "token", sendingType: "GET" },
        ],
      },
      { name: "continue", type: "sendForm", value: "Continue" },
    ],
  },
  {
    title: "Your game",
    confirm: "Continue",
    fields: [
      {
        name: "preferredCurrencyIso",
        type: "select",
        resourceType: "currency",
        label: "Currency of your account",
        value: "EUR",
        required: true,
      },
      {
        name: "weekly_limit",
        type: "number",
        label: "Most that you want to deposit in a week",
        placeholder: "No limit",
      },
      {
        name: "support_pin",
        type: "string",
        subtype: "splitInputs",
        mask: "_-_-_-_",
        maskChar: "_",
        label: "Four digits of your choice",
        description: "Our support asks for them when you call.",
        required: true,
      },
      {
        name: "source",
        type: "select",
        label: "How have you found us?",
        multiOptions: [
          { value: "search", label: "By a search", selected: true },
          { value: "friend", label: "By a friend" },
          { value: "advert", label: "By an advertisement" },
        ],
      },
      {
        name: "friend",
        type: "string",
        label: "Your friend's login",
        required: true,
        hidden: true,
        depends: [{ name: "source", place: "hidden", condition: "unequal", value: "friend" }],
      },
      { name: "bonus_code", type: "string", subtype: "bonusCode", label: "Bonus code" },
      {
        name: "newsletter",
        type: "checkbox",
        label: 'Send me news and offers, as the <a href="https://example.com/privacy">privacy notice</a> says',
        value: true,
      },
      { name: "captcha", type: "captcha", label: "One more check" },
    ],
  },
  {
    fields: [
      { name: "skin", type: "hidden", subtype: "skinKey", hidden: true },
      { name: "language", type: "hidden", subtype: "notificationLang", hidden: true },
      { name: "sendSystemNotifications", type: "hidden", subtype: "sendSystemNotifications", hidden: true },
      { name: "referral_code", type: "hidden", subtype: "referralCode", hidden: true },
      { name: "campaign", type: "hidden", subtype: "queryStringData", origin: "campaign", hidden: true },
      { name: "visitor", type: "hidden", subtype: "cookieData", origin: "visitor", hidden: true },
    ],
  },
  {
    title: "Our agreement",
    confirm: "I agree",
    fields: [
      { name: "agreement", type: "document", value: agreement.en },
      {
        name: "terms_accepted",
        type: "checkbox",
        subtype: "rulesConfirmation",
        label: "I have read and accept the terms of use",
        required: true,
      },
    ],
  },
  {
    title: "Almost there",
    description: "We send you a code that activates your account.",
    confirm: "Create account",
    fields: [
      { name: "activation_code", type: "string", subtype: "activationCode", label: "Activation code", required: true },
    ],
  },
];

export const registration = {
  steps,
  /** By the names that they have in addresses. */
  identityProviders: ["facebook", "google", "wallet-connect", "meta-mask"],
  /** For how many seconds a login is good. */
  tokenLifeTime: 60,
  /** By number. The first one has stopped after two steps. */
  applicants: {
    1: createApplicant({
      taken: 2,
      values: {
        login: "halfway",
        password: "half-a-river",
        email: "halfway@example.com",
        firstName: "Noor",
        familyName: "Visser",
        countryId: String(countryId("NL")),
      },
    }),
  } as Record<number, Applicant>,
  /** Each is good for one request. */
  usedCaptchas: [] as string[],
};
