import type { PageHelper } from "../../../runtime/helper/page-helper";
import type { FieldDescription, FieldValueType } from "../../../runtime/names/form-fields";
import { readFlag } from "../../../runtime/records/attributes";
import type { ScopeAccess } from "../../../runtime/registry-access";
import { isAnswered } from "../../../ui/controls/forms/field-rules";
import { createPhoneMask, type PhoneCountry } from "../../../ui/controls/text-fields/telephone-mask";
import { TextMask } from "../../../ui/controls/text-fields/text-mask";
import type { DefaultValueRule, ForcedParameterRule } from "./model";

/** What a field holds when nobody says anything. */
const EMPTY_VALUES: Partial<Record<FieldValueType, unknown>> = {
  string: "",
  email: "",
  tel: "",
  password: "",
  select: "",
  boolean: false,
  checkbox: false,
};

/** Whether a rule means a field. */
function isMeant(
  { parameter, parameterValue }: Pick<DefaultValueRule, "parameter" | "parameterValue">,
  field: FieldDescription,
): boolean {
  const attribute = (field as unknown as Record<string, unknown>)[parameter];
  return Boolean(attribute) && attribute === parameterValue;
}

/** What the widget around the form says of a field. */
export const getForceParameters = (rules: readonly ForcedParameterRule[] | null, field: FieldDescription) =>
  rules?.find((rule) => isMeant(rule, field))?.parameters ?? {};

/** What a field begins with, if `start` is what the web API gives it. */
export function getDefaultValue(
  rules: readonly DefaultValueRule[] | null,
  field: FieldDescription,
  start: unknown,
): unknown {
  const rule = rules?.find(
    (other) => isMeant(other, field) && (!isAnswered(field, start) || other.important) && other.value !== undefined,
  );
  const usual = isAnswered(field, start) ? start : (EMPTY_VALUES[field.type as FieldValueType] ?? null);
  return rule ? rule.value : usual;
}

/** The same, where the page's address, its cookies and the field's options may say something, too. */
export function getSpecialDefaultValue(page: ScopeAccess, field: FieldDescription, value: unknown): unknown {
  const given = readFromPage(page, field) ?? value;
  const marked = field.multiOptions?.find((option) => "selected" in option);
  return !isAnswered(field, given) && readFlag(marked?.selected) ? marked?.value : given;
}

/** A page of the native client has neither. */
function readFromPage(page: ScopeAccess, { subtype, origin = "" }: FieldDescription): unknown {
  if (page.getWidgetsScopeParam("wrapper") !== "html5") {
    return undefined;
  }
  switch (subtype) {
    case "queryStringData":
      return page.getParam("helperModel").getPageParam(origin);
    case "cookieData":
      return page.getParam("cookie").get(origin);
    default:
      return undefined;
  }
}

/** What is known of a form's fields. */
export interface Entries {
  parameters: Readonly<Record<string, FieldDescription>>;
  values: Readonly<Record<string, unknown>>;
  /** The names of those that the player has filled in. */
  edited: readonly string[];
}

const pick = <T>(record: Readonly<Record<string, T>>, isWanted: (key: string) => boolean): Record<string, T> =>
  Object.fromEntries(Object.entries(record).filter(([key]) => isWanted(key)));

/** Of some fields alone; what belongs to a file has names of its own. */
export function pickEntries({ parameters, values, edited }: Entries, names: readonly string[]): Entries {
  const isWanted = (key: string) => names.includes(key) || names.includes(key.replace(/(Data|Image|Read)$/, ""));
  return { parameters: pick(parameters, isWanted), values: pick(values, isWanted), edited: edited.filter(isWanted) };
}

/** The second ones count more. */
export const joinEntries = (first: Entries, second: Entries): Entries => ({
  parameters: { ...first.parameters, ...second.parameters },
  values: { ...first.values, ...second.values },
  edited: [...new Set([...first.edited, ...second.edited])],
});

/** Without a readable table the mask keeps the usual characters. */
export function readFormatChars(json: string): Record<string, string> | undefined {
  try {
    return JSON.parse(json);
  } catch (error) {
    console.error(error);
    return undefined;
  }
}

/** The mask that a field shows its text in, if it has one. */
export function getMask(
  { type, subtype, mask, maskChar, maskFormatChars }: FieldDescription,
  country: PhoneCountry | undefined,
  helper: Pick<PageHelper, "getPhoneMask">,
): TextMask | undefined {
  if (type === "tel") {
    return createPhoneMask(country, helper);
  }
  if (type === "date" || type === "number") {
    // Their fields show no mask.
    return undefined;
  }
  const formatChars = maskFormatChars ? readFormatChars(maskFormatChars) : undefined;
  return mask && subtype !== "splitInputs" ? new TextMask(mask, maskChar ?? "_", formatChars) : undefined;
}
