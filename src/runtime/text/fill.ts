/** The values of a text's placeholders: by position for "{0}", by name for "{title}". */
export type TextArguments = readonly unknown[] | Readonly<Record<string, unknown>>;

/** Signs that turn round what follows them: behind a name that ends with one, "12.50" would be read as "05.21". */
const TURNS = /[\u202a-\u202e\u2066-\u2069]/g;

/** A text that is read as it is written. */
export const removeTurns = (text: string) => text.replace(TURNS, "");

/** Replaces each placeholder that has a value; the others stay. What is put in is not searched again. */
export function fill(text: string, values?: TextArguments | null): string {
  return values
    ? text.replace(/\{(\w+)\}/g, (placeholder, name: string) =>
        Object.hasOwn(values, name) && (values as Record<string, unknown>)[name] !== undefined
          ? removeTurns(String((values as Record<string, unknown>)[name]))
          : placeholder,
      )
    : text;
}
