/** What a translation keeps of the English text: the blanks at its ends and the placeholders, in any order. */
export const textFrame = (text = "") => [text.replace(/\S(.*\S)?/s, "…"), ...(text.match(/\{\w+\}/g) ?? []).sort()];
