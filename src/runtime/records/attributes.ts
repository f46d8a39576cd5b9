/** A record's fields as an answer of the web API holds them: any of them may be missing. */
export type Attributes<T> = { [K in keyof T]?: T[K] | null };

/** The number that a text stands for. Whatever else there is stays; null and the empty text are none. */
export function readNumber(value: unknown): unknown {
  const isText = typeof value === "string" && Number.isFinite(Number(value));
  return isText ? (value.trim() ? Number(value) : undefined) : (value ?? undefined);
}

/** Flags come as 0 and 1, too, and as texts. */
export const readFlag = (value: unknown): boolean => Boolean(value) && value !== "0" && value !== "false";

/** A record as `usual`, with what the web API has told: in the same types, whatever it wrote them in. */
export function fillIn<T extends object>(usual: T, told: Partial<Record<string, unknown>>): T {
  const fields = Object.entries(usual).map(([name, value]) => {
    const read = { number: readNumber, boolean: readFlag, string: String }[typeof value as string];
    const own = told[name] ?? value;
    return [name, (read ? read(own) : own) ?? value];
  });
  return Object.fromEntries(fields) as T;
}
