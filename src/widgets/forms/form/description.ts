import { deepEqual, isRecord } from "../../../runtime/deep-equal";
import { FormProgress } from "../../../runtime/enums/form-progress";
import type { ButtonDescription, FieldDependency, FieldDescription } from "../../../runtime/names/form-fields";
import { readFlag } from "../../../runtime/records/attributes";
import { isBox } from "../../../ui/controls/forms/field-rules";
import { type ApiDocument, type Resource, type ResourceAttributes, toList } from "../../../webapi/json-api";

// The words in which the web API describes forms.

/** What a field needs that its own description does not hold. */
export const FormSelectBoxSource = {
  COUNTRY: "country",
  CURRENCY: "currency",
  AFFILIATE_BONUS_CODE: "affiliateBonusCode",
  LOBBY_OPTIONS: "lobbyOptions",
} as const;

export const FormButtonKey = {
  /** Names the countdown of codes among those of the buttons. */
  SEND_CODE_TIMER_KEY: "sendCodeTimerKey",
  /** The button of a step that has none. */
  DEFAULT_SEND_BUTTON: "defaultSendButton",
} as const;

/** The button that sends the whole form. All others have a request of their own. */
export const SEND_FORM = "sendForm";

/** What a button sends besides the values of fields. */
export interface SendParameter {
  name: string;
  /** "clientAttributes", "formAttributes" or the name of a field. */
  place: string;
  /** What of it: "clientId", "token", "value" or an attribute of the field. */
  origin: string;
  /** "GET" for the address; otherwise it goes into the body. */
  sendingType?: string;
}

/** One page of a form. */
export interface FormStep {
  /** What belongs to this step alone. */
  title: string | null;
  description: string | null;
  /** The texts of the button that sends the step and of the one that closes the form. */
  confirm: string | null;
  unConfirm: string | null;
  token: string | null;
  /** The field that the player is led to. */
  fieldFocus: string | null;
  /** Where the form is sent to, and how. What a step does not say stays as the one before has said it. */
  address: { formAction?: string; formUrl?: string; formMethod?: string };
  name: string | null;
  state: FormProgress | null;
  /** The player can log in with what they have entered so far. */
  allowedLogin: boolean;
  /** How many steps follow; 0 when nobody says so. */
  remainActs: number;
  fields: readonly FieldDescription[];
  buttons: readonly ButtonDescription[];
  /** Somebody else than the web API has written it. */
  isForeign: boolean;
  /** They have got the step before. */
  isRecipient: boolean;
}

const hasName = <T extends { name: string }>(item: unknown): item is T =>
  isRecord(item) && typeof item.name === "string" && item.name !== "";

const FLAGS = [
  "required",
  "hidden",
  "disabled",
  "unUse",
  "confirm",
  "dontResetDependsValue",
  "showSplitChar",
  "showSplitTextAsChar",
  "returnMaskSplit",
  "splitTextUnLimitLength",
] as const satisfies (keyof FieldDescription)[];

/** Some servers write out what is not set, as null or as an empty list. */
const withoutUnset = <T extends object>(item: T) =>
  Object.fromEntries(Object.entries(item).filter(([, value]) => value !== null && !deepEqual(value, []))) as T;

/** The named descriptions of a list; of several with the same name the last one. */
const readList = <T extends { name: string }>(list: unknown): T[] =>
  Array.isArray(list)
    ? [...new Map(list.filter(hasName<T>).map((item) => [item.name, withoutUnset(item)])).values()]
    : [];

/** A field in the page's own words: servers may write numbers as texts, and texts as numbers. */
function readField(field: FieldDescription): FieldDescription {
  const { type, label, value, multiOptions, depends } = field;
  return {
    ...field,
    ...Object.fromEntries(FLAGS.filter((name) => name in field).map((name) => [name, readFlag(field[name])])),
    ...(label !== undefined && { label: String(label) }),
    ...(isBox(type) && value !== undefined && { value: readFlag(value) }),
    ...(multiOptions && {
      multiOptions: multiOptions.map((option) => ({ ...option, label: String(option.label ?? option.value ?? "") })),
    }),
    ...(depends && {
      depends: [depends]
        .flat()
        .filter(hasName<FieldDependency>)
        .map(withoutUnset),
    }),
  };
}

const readButton = (button: ButtonDescription): ButtonDescription => ({
  ...button,
  disabled: readFlag(button.disabled),
});

const getFirst = ({ data }: ApiDocument): Resource | undefined => toList(data)[0];

/** Whether a field is for a code that players are sent: the site says so, or the button beside it has one sent, again if need be. */
export function isForCode({ name, type, subtype }: FieldDescription, button?: ButtonDescription): boolean {
  const { resendWaitTime, parameters = [] } = button ?? {};
  // A number or an address that the code is sent to has such a button, too.
  const isSentThere = (parameters as SendParameter[]).some(({ place }) => place === name);
  const isText = type === "string" || type === "text";
  return subtype === "activationCode" || (isText && Number(resendWaitTime) > 0 && !isSentThere);
}

/** The account at the end of a form, with what the answer includes. */
export function readPlayer(document: ApiDocument): ApiDocument | undefined {
  const first = getFirst(document);
  return first?.type === "player" ? { data: first, included: document.included } : undefined;
}

/** Whether an answer ends the form: with an account, or without one when there is nothing left to fill in. */
export const isEnd = (document: ApiDocument): boolean =>
  !document.errors && (readPlayer(document) !== undefined || isLastStep(document));

function isLastStep(document: ApiDocument): boolean {
  const { type, attributes } = getFirst(document) ?? {};
  const isEmpty = readList(attributes?.parameters).length === 0;
  return type === "multi-step-form" && attributes?.state === FormProgress.COMPLETED && isEmpty;
}

/** The step that an answer brings. One without a field is none: nobody could do anything with it. */
export function readStep(document: ApiDocument): FormStep | undefined {
  const { attributes, links } = (getFirst(document) ?? {}) as Partial<Resource> & { links?: { self?: unknown } };
  const { attributes: form, parameters, name = null, state = null, currentAct, buttons } = attributes ?? {};
  const fields = readList<FieldDescription>(parameters).map(readField);
  // Some servers write an empty record as an empty list.
  if (typeof form !== "object" || fields.length === 0) {
    return undefined;
  }
  const { title, description, confirm, unConfirm, token, fieldFocus } = (form ?? {}) as ResourceAttributes;
  return {
    title: title ?? null,
    description: description ?? null,
    confirm: confirm ?? null,
    unConfirm: unConfirm ?? null,
    token: token ?? null,
    fieldFocus: fieldFocus ?? null,
    address: readAddress(form ?? {}, links?.self),
    name,
    state,
    allowedLogin: String(currentAct) === "0" && state === "completed",
    remainActs: Number(attributes?.remainActs) || 0,
    fields,
    buttons: readList<ButtonDescription>(buttons).map(readButton),
    isForeign: document.isForeign === true,
    isRecipient: document.isRecipient === true,
  };
}

function readAddress({ action, method }: ResourceAttributes, self: unknown): FormStep["address"] {
  const [link] = toList(self as { href?: string } | string);
  const url = typeof link === "string" ? link : link?.href;
  return {
    ...(action && { formAction: action }),
    // One that is written out as empty gives way to the address of the step, whatever the step before has said.
    ...(!action && url && { ...(action !== undefined && { formAction: "" }), formUrl: url.replace(/\?.*/s, "") }),
    ...(method && { formMethod: method }),
  };
}

/** By their names. */
export const byName = <T extends { name: string }>(list: readonly T[]): Record<string, T> =>
  Object.fromEntries(list.map((item) => [item.name, item]));
