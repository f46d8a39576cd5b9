import { dark, look, white } from "./notation";

// What the buttons of all themes have in common.

export const BUTTON_VARIANTS = "default small flat outline transparent text rounded";

export const BUTTON_COLOURS =
  "dark light dark_outline primary secondary info success success_secondary accent warning danger quaternary_blue " +
  "blue blue_outline primary_blue secondary_blue success_blue success_secondary_blue";

/** The fill of these is dark, or there is none. */
const WITH_WHITE_ICON = [
  "success_secondary",
  "blue",
  "blue_outline",
  "primary_blue",
  "secondary_blue",
  "success_blue",
  "success_secondary_blue",
];

export const iconOf = (colour: string) => (WITH_WHITE_ICON.includes(colour) ? white() : dark());

const LINE = { dark: "blue", dark_outline: "blue", blue_outline: "blue" };
const FILLED = { ...LINE, secondary: "secondary_blue", success: "success_blue" };

/** The colours that a button in a component changes, by its variant. It keeps all others. */
const CHANGED: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  default: { dark_outline: "blue_outline" },
  small: LINE,
  outline: LINE,
  transparent: LINE,
  flat: FILLED,
  text: FILLED,
  rounded: { dark_outline: "dark" },
};

export function buttonOf(colour: string, variant: string) {
  const shown = colour === "success_secondary_blue" ? "success_secondary" : (CHANGED[variant]?.[colour] ?? colour);
  return look(shown, variant);
}
