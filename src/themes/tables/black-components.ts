/*
 * Builds the looks of the black theme's components as one table. An entry names its variants and
 * colours in texts separated by spaces, and gives either fixed looks or a function that chooses
 * them by colour and variant. Entries whose colours need different parts are joined from several
 * such pieces. Some functions return null for a combination and others none, and the two are not
 * interchangeable. The check against Table keeps the exact keys in the type.
 */
import { BUTTON_COLOURS, BUTTON_VARIANTS, iconOf } from "./buttons";
import { filters, formComponents } from "./forms";
import {
  black,
  blue,
  component,
  dark,
  join,
  type Looks,
  light,
  look,
  none,
  success,
  type Table,
  white,
} from "./notation";
import { timerContainers } from "./timers";

/** The first half of the black theme's table: components and the parts that they consist of. */
export const createBlackComponents = () =>
  ({
    ICON: component("default", "black white gray light dark blue"),
    SIMPLE_BUTTON: buttons(
      () => ({ icon: white() }),
      (colour, variant) => ({
        icon: colour === "light" && variant === "transparent" ? white() : iconOf(colour),
      }),
    ),
    TAB_BUTTON: component(TAB_VARIANTS, "dark light blue", (colour, variant) => {
      // Covers both gradient and gradient_phone. Of the three colours only dark has looks for
      // them, so dark gives a white icon while blue and light give null.
      if (variant.startsWith("gradient")) {
        return colour === "dark" ? { icon: white() } : null;
      }
      // In the remaining variants the blue tab takes a white icon, the dark and the light one a
      // black icon.
      return { icon: colour === "blue" ? white() : black() };
    }),
    CHECKBOX: Object.assign(component("checkbox radio switch", "dark light blue", { icon: light() }), {
      extS: {
        v_checkbox_c_blue: "v_checkbox_c_dark",
        v_radio_c_blue: "v_radio_c_dark",
        v_switch_c_blue: "v_switch_c_dark",
      },
    }),
    SELECT: component("default transparent expanded", "dark dark_outline blue blue_light light", (colour) => {
      // Has to come first: light would otherwise fall into the last branch and get the looks meant
      // for dark.
      if (colour === "light") {
        return null;
      }
      // Matches blue and blue_light, and the input keeps the exact colour: blue_light leads to a
      // rounded blue_light input. What is left, dark and dark_outline, shares one set of light
      // parts.
      return colour.startsWith("blue")
        ? { checkbox: blue("checkbox"), input: look(colour, "rounded"), radio: blue("radio"), icons: white() }
        : { checkbox: blue("checkbox"), input: light(), radio: light("radio"), icons: light() };
    }),
    SLIDER: component("default blur", "dark light white blue"),
    INPUT: component(
      "default rounded transparent",
      "dark dark_outline light blue blue_light blue_outline",
      (colour, variant) => {
        // Here light gets none, whereas in the other variants it gets null and the other colours
        // get none.
        if (variant === "rounded") {
          return { input_field: colour === "light" ? none : blue() };
        }
        return colour === "light" ? null : { input_field: none };
      },
    ),
    INPUT_FIELD: join(component("default", "dark", { icon: black() }), component("default", "blue", { icon: white() })),
    TAB_BUTTONS_ROW: component(TAB_VARIANTS, "dark light blue", (colour, variant) => {
      const isLight = colour === "light";
      // Matches flat and small_flat. It must precede the check for light below, since a light flat
      // row gives none and not null.
      if (variant.endsWith("flat")) {
        return { button: isLight ? none : dark("gradient") };
      }
      // What arrives here is text, bottom_nav and the two gradients. For example, blue with text
      // gives a button of none, while blue with gradient gives null.
      return isLight || variant.startsWith("gradient") ? null : { button: none };
    }),

    FORM_FIELD: component("default vertical", "dark light blue black"),
    TOGGLED_CONTENT: component("default", "dark blue"),
    // The theme's own tabs are too wide for page numbers.
    PAGINATOR: component("default", "dark blue", { tabButtonRows: dark("small") }),
    TIMER: component("default radial", "dark red yellow outline blue"),
    POPUP: component("default", "dark light transparent blue"),
    SPINNER: component("default", "dark blue"),
    FILTERS: join(
      filters(),
      component("table_filters", "black", {
        select_boxes: light(),
        checkboxes: blue("checkbox"),
        inputs: light(),
        form_fields: black(),
      }),
    ),
    FORM_COMPONENT: join(
      formComponents(),
      component("default", "black", {
        select_boxes: light(),
        checkboxes: blue("switch"),
        inputs: light(),
        search_inputs: light("default", { withIcon: true, icon: "search" }),
        simpleButton: dark(),
        form_fields: black(),
        simpleButton_success: success(),
      }),
    ),
    TABLE: join(
      component("default transparent", "dark light blue blue_white", tableFilters),
      component("default default_phone", "black", tableFilters),
    ),
    JACKPOT: join(
      component("default text", "dark", { actions: light("text") }),
      component("default text", "blue", { actions: blue("text") }),
    ),
    TIMER_CONTAINER: timerContainers(),
    SPLIT_INPUTS: join(
      component("default", "blue", { inputs: none, icons: black() }),
      component("default", "black", { inputs: light() }),
    ),
  }) satisfies Table;

/**
 * Shared by the tabs and their rows, so that both know the same variants. It is declared below the
 * function that uses it, which works because that function reads it when called; a call while this
 * module is still loading would throw.
 */
const TAB_VARIANTS = "flat text bottom_nav small_flat gradient gradient_phone";

/** Glossy buttons are a variant of their own, which two colours have and which has only these two. */
export function buttons(glossy: (colour: string) => Looks, other: (colour: string, variant: string) => Looks) {
  return component(`${BUTTON_VARIANTS} gradient`, `${BUTTON_COLOURS} black green`, (colour, variant) => {
    const isGlossy = variant === "gradient";
    // The variant and the colour must both be glossy or both not. Gradient with blue is true
    // against false and gives null, as does a plain variant with black; gradient with green
    // passes.
    if (isGlossy !== (colour === "black" || colour === "green")) {
      return null;
    }
    return isGlossy ? glossy(colour) : other(colour, variant);
  });
}

/**
 * Passes the colour on, so a blue_white table gets blue_white filters. The variant of the table
 * plays no part.
 */
const tableFilters = (colour: string): Looks => ({ filters: look(colour, "table_filters") });
