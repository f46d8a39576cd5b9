import type { FieldAttribute, FieldDependency, FieldDescription } from "../../../runtime/names/form-fields";
import { readFlag } from "../../../runtime/records/attributes";
import { isSameChoice } from "../../../ui/controls/forms/field-rules";

/** A field that has a say in another one: `name` is the one that is changed. */
export interface DependencyRule {
  name: string;
  place: FieldAttribute;
  origin: FieldAttribute;
  condition: FieldDependency["condition"];
  value: unknown;
}

/** The rules of a form, by the field that each of them listens to. */
export type DependencyRules = Readonly<Record<string, readonly DependencyRule[]>>;

export interface FormContent {
  parameters: Readonly<Record<string, FieldDescription>>;
  values: Readonly<Record<string, unknown>>;
}

/** A form has some dozens of fields: whoever changes more in one go never comes to rest. */
const MOST_CHANGES = 1000;

/** What a second field for the same value takes over from the first. */
const SHARED = ["hidden", "unUse"] as const satisfies FieldAttribute[];

export const getConfirmName = (name: string) => `${name}_confirm`;

/** A field has at most one rule for each of its places that listens to the same other field: the last one. */
export function readDependencies(fields: readonly FieldDescription[]): DependencyRules {
  const rules: Record<string, DependencyRule[]> = {};
  for (const { name, depends } of fields) {
    for (const { name: master, place = "value", origin = "value", condition = null, value = null } of depends ?? []) {
      const rule = { name, place, origin, condition, value };
      const known = rules[master] ?? [];
      const index = known.findIndex((other) => other.name === name && other.place === place);
      known[index < 0 ? known.length : index] = rule;
      rules[master] = known;
    }
  }
  return rules;
}

/**
 * Carries on what has changed in some fields to those that depend on them, and from there further. What the player has
 * entered in the `kept` fields stays: they are named when a step arrives.
 */
export function settle(
  rules: DependencyRules,
  content: FormContent,
  changed: readonly string[],
  kept?: ReadonlySet<string>,
): FormContent {
  const parameters = { ...content.parameters };
  const values = { ...content.values };
  let changes = 0;

  const carryOn = (master: string): void => {
    for (const rule of rules[master] ?? []) {
      apply(master, rule);
    }
  };

  const apply = (master: string, { name, place, ...rule }: DependencyRule): void => {
    const isValue = rule.origin === "value";
    const wanted = judge(rule, isValue ? (values[master] ?? null) : readAttribute(master, rule.origin) || null);
    if (place === "value") {
      write(name, wanted);
    } else if (isOther(readAttribute(name, place), wanted) && isAllowed()) {
      const isShared = SHARED.some((shared) => shared === place);
      for (const each of isShared ? withConfirming(name) : [name]) {
        parameters[each] = { name: each, ...parameters[each], [place]: wanted };
      }
      // A step may arrive filled in: the format of a phone number is no reason to lose it.
      const isEmptied = !kept || isShared;
      if (isEmptied && !parameters[name]?.dontResetDependsValue) {
        withConfirming(name).forEach((each) => write(each, ""));
      }
      carryOn(name);
    }
  };

  const readAttribute = (name: string, attribute: FieldAttribute): unknown =>
    (parameters[name] as Record<string, unknown> | undefined)?.[attribute];

  const write = (name: string, value: unknown): void => {
    if (!kept?.has(name) && (values[name] ?? null) !== value && isAllowed()) {
      values[name] = value;
      carryOn(name);
    }
  };

  /** With the field that repeats its value. */
  const withConfirming = (name: string): string[] => {
    const second = getConfirmName(name);
    return parameters[second]?.confirmField === name ? [name, second] : [name];
  };

  const isAllowed = () => ++changes <= MOST_CHANGES;

  changed.forEach(carryOn);
  return changes > 0 ? { parameters, values } : content;
}

/** What a rule makes of what it has read. */
function judge({ origin, condition, value }: Omit<DependencyRule, "name" | "place">, read: unknown): unknown {
  const isEqual = origin === "value" ? isSameAnswer(read, value) : !isOther(read, value);
  if (value !== null && condition === "equally") {
    return isEqual;
  }
  return value !== null && condition === "unequal" ? !isEqual : read;
}

/** A server may know as the number 1, or as "1", what stands in a field as a text, or as the tick of a box. */
const isSameAnswer = (read: unknown, value: unknown) =>
  read === value || (typeof read === "boolean" ? read === readFlag(value) : read !== null && isSameChoice(read, value));

/** In a description, all that is not set is the same. */
const isOther = (a: unknown, b: unknown) => (a || null) !== (b || null);
