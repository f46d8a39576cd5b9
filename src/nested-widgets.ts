/**
 * The widgets that a widget draws inside itself, by its type. Both are fetched side by side: by the launcher, and by the
 * lines that the build writes into the head of the page.
 */
export const nestedWidgets: Readonly<Record<string, readonly string[]>> = {
  "mini-games": ["casino-game"],
  "registration-form": ["form"],
};
