/*
 * Makes the styles of whole forms and of the filters above lists. Forms are written out by colour
 * and joined, while filters are computed from two small maps, one for label colours and one for
 * layouts. Both results build their styles on first use.
 */
import {
  blue,
  blueLight,
  component,
  dark,
  join,
  light,
  look,
  none,
  secondaryBlue,
  successBlue,
  type TypeStyles,
} from "./notation";

// The forms of all themes; the black theme adds a look of its own to them.

export function formComponents(searchIcon = "search"): TypeStyles {
  // The three colour groups share these properties; `look` spreads them after colour and variant.
  const search = { withIcon: true, icon: searchIcon };
  return join(
    component("default", "dark", {
      select_boxes: blue(),
      checkboxes: blue("switch"),
      inputs: blue("rounded"),
      search_inputs: blue("rounded", search),
      simpleButton: secondaryBlue("flat"),
      form_fields: light(),
      simpleButton_success: successBlue("flat"),
    }),
    component("default", "light", {
      select_boxes: blue(),
      checkboxes: light("switch"),
      inputs: light("rounded"),
      search_inputs: light("rounded", search),
      simpleButton: none,
      form_fields: dark(),
      simpleButton_success: none,
    }),
    component("default", "blue_white blue", {
      select_boxes: blueLight(),
      checkboxes: blue("switch"),
      inputs: blueLight("rounded"),
      search_inputs: blueLight("rounded", search),
      simpleButton: none,
      form_fields: blue(),
      simpleButton_success: none,
    }),
  );
}

/** The colour of a filter's labels, by that of the filters. */
const LABELS = { dark: "light", dark_outline: "light", light: "dark", blue_white: "blue", blue: "blue" };

/** How each layout shows short lists, long lists and switches. */
const LAYOUTS = {
  inline: ["default", "flat", "switch"],
  rows: ["default", "small_flat", "checkbox"],
  columns: ["expanded", "flat", "checkbox"],
  page: ["default", "small_flat", "checkbox"],
  multi_page: ["", "flat", "switch"],
  list: ["", "small_flat", "switch"],
  table_filters: ["default", "small_flat", "checkbox"],
} as const;

export function filters(): TypeStyles {
  // The keys of the two maps are the variants and colours, so seven layouts by five colours give
  // 35 styles, and a key added to either map is picked up here.
  return component(Object.keys(LAYOUTS).join(" "), Object.keys(LABELS).join(" "), (colour, variant) => {
    const [select, tabs, checkbox] = LAYOUTS[variant as keyof typeof LAYOUTS];
    const isList = variant === "list";
    const isPaged = variant === "multi_page";
    const isLight = colour === "light";
    const isBlue = colour.startsWith("blue");
    const control = isLight ? "light" : "blue";
    // In `blue`, `rows` has `blue/small_flat` tabs but `columns` has `dark/flat` ones, because the
    // blue tabs are tied to `small_flat`. `list_button` has three outcomes: `light/text` for
    // `blue_white` in `multi_page`, `none` for `blue` in `inline`, and no entry for `dark` in
    // `inline`, where spreading false adds nothing.
    return {
      select_boxes: !select || (isLight && select === "expanded") ? none : blue(select),
      tabs: look(isBlue && tabs === "small_flat" ? "blue" : "dark", tabs, isList && { unlimited: true }),
      checkboxes: look(control, checkbox),
      inputs: look(control, "rounded"),
      form_fields: look(LABELS[colour as keyof typeof LABELS], isList ? "vertical" : "default"),
      ...((isBlue || isPaged) && { list_button: isBlue && isPaged ? light("text") : none }),
    };
  });
}
