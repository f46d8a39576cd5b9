/** A language writes a date with the month's name or its number, and with 12 hours or 24. */
const sameDates = (text: string) => text.replace("{m}", "{M}").replace("{hh}:{mm} {noon}", "{HH}:{mm}");

/** What a translation keeps of the English text: the blanks at its ends and the placeholders, in any order. */
export const textFrame = (text = "") => [
  text.replace(/\S(.*\S)?/s, "…"),
  ...(sameDates(text).match(/\{\w+\}/g) ?? []).sort(),
];
