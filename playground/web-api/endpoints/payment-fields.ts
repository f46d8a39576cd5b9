/*
 * Checks the values sent for a payment against the fields of its method and gives a message or
 * false for the fields that apply. Grouped fields are first flattened to places such as
 * "card/number", then those whose dependency does not hold are dropped, and the rest are judged
 * one by one. Places key the answer, while the sent values are looked up by the field's name.
 */
import { type Field, isField, type Method } from "../data/payments/method";
import type { Call } from "./endpoint";

const PHONE_NUMBER = /^\+?([ ().-]*\d){7,15}$/;

const MASK: Record<string, string> = { ".": "\\d", "?": "[A-Za-z]", "*": "[A-Za-z\\d]" };

/** The fields of a method by their places in it. */
const listFields = ({ parameters }: Method): Record<string, Field> =>
  Object.fromEntries(
    Object.entries(parameters).flatMap(([name, parameter]) =>
      isField(parameter)
        ? [[name, parameter]]
        : Object.entries(parameter).map(([input, field]) => [`${name}/${input}`, field]),
    ),
  );

/** What is wrong with the fields of a payment, by their places in the method. */
export function findProblems(method: Method, { fields }: Call): Record<string, string | false> {
  const places = listFields(method);
  // A dependency names a place, which has to be turned into a field's name to find the value sent.
  const isWanted = ({ dependencies: { depends_on = "", show_on_value } = { depends_on: "" } }: Field) =>
    show_on_value === undefined || [show_on_value].flat().includes(fields[places[depends_on]?.name ?? ""] ?? "");
  return Object.fromEntries(
    Object.entries(places)
      .filter(([, field]) => isWanted(field))
      .map(([place, field]) => [place, findProblem(field, fields[field.name]?.trim() ?? "")]),
  );
}

function findProblem(field: Field, value: string): string | false {
  const { type, required, read_only, multiOptions = {}, mask, pattern } = field;
  // An empty choice is sent as "-1".
  if (!value || (type === "select" && value === "-1")) {
    return !!required && "Please fill this in.";
  }
  if (read_only || (type === "hidden" && field.value)) {
    return value !== field.value && "This cannot be changed.";
  }
  const options = Object.keys(multiOptions);
  const isRight = {
    select: () => options.length === 0 || options.includes(value),
    tel: () => PHONE_NUMBER.test(value),
    date: () => /^\d{4}-\d\d-\d\d$/.test(value) && !Number.isNaN(Date.parse(value)),
    // The mask "..-?" becomes ^\d\d\-[A-Za-z]$, so "12-a" fits.
    mask: () => new RegExp(`^${mask?.replace(/./g, (sign) => MASK[sign] ?? `\\${sign}`)}$`).test(value),
  }[type as string];
  // The brackets keep both anchors around a pattern with alternatives, such as "a|b".
  const isOfPattern = !pattern || new RegExp(`^(${pattern})$`).test(value);
  return !((isRight?.() ?? true) && isOfPattern) && "This is not right. Please look at it again.";
}
