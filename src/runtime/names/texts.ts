/**
 * The keys of all texts. Beside its English texts each module adds them here by declaration merging, so that a
 * misspelt key does not compile:
 *
 * ```ts
 * type English = typeof english;
 *
 * declare module "../../../runtime/names/texts" {
 *   interface Texts extends English {}
 * }
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Texts {}

export type TextKey = keyof Texts;

/** For a key that a server or an operator names: whether there is a text shows only when the page runs. */
export const uncheckedTextKey = (key: string) => key as TextKey;
