import type { ElementStyle } from "../../runtime/components/contexts";
import { BUTTON_COLOURS, BUTTON_VARIANTS, buttonOf, iconOf } from "./buttons";
import { filters, formComponents } from "./forms";
import {
  black,
  blue,
  component,
  dark,
  each,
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
    COMPONENT_TYPE_070: buttons(
      (colour) => ({ button: look(colour, "gradient") }),
      (colour, variant) => ({ button: (variant === "flat" && FLAT_BUTTONS[colour]) || buttonOf(colour, variant) }),
    ),
    TAB_BUTTON: component(TAB_VARIANTS, "dark light blue", (colour, variant) => {
      if (variant.startsWith("gradient")) {
        return colour === "dark" ? { icon: white() } : null;
      }
      return { icon: colour === "blue" ? white() : black() };
    }),
    CHECKBOX: Object.assign(component("checkbox radio switch", "dark light blue", { icon: light() }), {
      extS: {
        v_checkbox_c_blue: "v_checkbox_c_dark",
        v_radio_c_blue: "v_radio_c_dark",
        v_switch_c_blue: "v_switch_c_dark",
      },
    }),
    COMPONENT_TYPE_042: component("default", "dark"),
    SELECT: component("default transparent expanded", "dark dark_outline blue blue_light light", (colour) => {
      if (colour === "light") {
        return null;
      }
      return colour.startsWith("blue")
        ? { checkbox: blue("checkbox"), input: look(colour, "rounded"), radio: blue("radio"), icons: white() }
        : { checkbox: blue("checkbox"), input: light(), radio: light("radio"), icons: light() };
    }),
    SLIDER: component("default blur", "dark light white blue"),
    INPUT: component(
      "default rounded transparent",
      "dark dark_outline light blue blue_light blue_outline",
      (colour, variant) => {
        if (variant === "rounded") {
          return { input_field: colour === "light" ? none : blue() };
        }
        return colour === "light" ? null : { input_field: none };
      },
    ),
    INPUT_FIELD: join(component("default", "dark", { icon: black() }), component("default", "blue", { icon: white() })),
    TAB_BUTTONS_ROW: component(TAB_VARIANTS, "dark light blue", (colour, variant) => {
      const isLight = colour === "light";
      if (variant.endsWith("flat")) {
        return { button: isLight ? none : dark("gradient") };
      }
      return isLight || variant.startsWith("gradient") ? null : { button: none };
    }),

    FORM_FIELD: component("default vertical", "dark light blue black"),
    COMPONENT_TYPE_039: component("default transparent", "dark gray"),
    COMPONENT_TYPE_002: component("default", "dark blue", { refresh_button: light("text"), spinner: dark() }),
    COMPONENT_TYPE_004: join(
      component("default rounded", "dark", { country_flag: dark() }),
      component("default rounded", "blue", { country_flag: black() }),
    ),
    TOGGLED_CONTENT: component("default", "dark blue"),
    COMPONENT_TYPE_066: component("default", "dark blue"),
    COMPONENT_TYPE_059: component("default", "dark blue"),
    // The theme's own tabs are too wide for page numbers.
    PAGINATOR: component("default", "dark blue", { tabButtonRows: dark("small") }),
    COMPONENT_TYPE_007: component("default", "dark light blue"),
    COMPONENT_TYPE_009: component("default", "dark blue"),
    COMPONENT_TYPE_010: component("default", "dark blue"),
    COMPONENT_TYPE_012: component("default", "dark blue"),
    COMPONENT_TYPE_017: component("default", "dark blue"),
    COMPONENT_TYPE_018: component("default", "dark light black white gray blue"),
    COMPONENT_TYPE_027: join(
      component("default", "dark", { buttons: light("transparent"), select_boxes: blue("transparent") }),
      component("default", "blue", { buttons: blue("transparent"), select_boxes: blue("transparent") }),
    ),
    TIMER: component("default radial", "dark red yellow outline blue"),
    POPUP: component("default", "dark light transparent blue"),
    COMPONENT_TYPE_327: component("default", "dark blue"),
    COMPONENT_TYPE_038: component("default crest flat", "dark blue"),
    COMPONENT_TYPE_040: component("default", "dark blue"),
    SPINNER: component("default", "dark blue"),
    COMPONENT_TYPE_045: component("default", "dark blue"),
    COMPONENT_TYPE_046: component("default", "dark blue"),
    COMPONENT_TYPE_047: component("default", "dark blue"),
    COMPONENT_TYPE_048: component("default", "dark blue"),
    COMPONENT_TYPE_050: component("default", "dark"),
    COMPONENT_TYPE_006: join(
      component("default", "dark", { avatar: dark("rounded"), ...PLAYER.light, login_button: blue("flat") }),
      component("default", "light", { avatar: dark(), ...PLAYER.light, login_button: none }),
      component("default", "blue", { avatar: blue("rounded"), ...PLAYER.blue, login_button: blue("flat") }),
      component("small", "dark", { avatar: dark("rounded"), ...PLAYER.light, login_button: none }),
      component("small", "light", { avatar: dark(), ...PLAYER.light }),
      component("small", "blue", { avatar: blue("rounded"), ...PLAYER.blue, login_button: none }),
    ),
    COMPONENT_TYPE_025: component("default table", "dark dark_transparent blue blue_transparent", (colour, variant) => {
      if (variant === "table") {
        return { back_button: blue("transparent") };
      }
      return colour.endsWith("transparent") ? null : { back_button: colour === "dark" ? light("text") : blue("text") };
    }),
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
    COMPONENT_TYPE_032: component("default horizontal", "light dark blue", (colour, variant) => {
      const action = colour === "dark" ? "light" : "blue";
      return {
        popup: look(colour),
        top_actions: look(action, "transparent"),
        tabs: look(colour, "small_flat", variant === "horizontal" && { orientation: "vertical" }),
        actions: look(action, "flat"),
        close_action: look(action, "transparent"),
      };
    }),
    TABLE: join(
      component("default transparent", "dark light blue blue_white", tableFilters),
      component("default default_phone", "black", tableFilters),
    ),
    COMPONENT_TYPE_324: component("default phone", "dark blue", (colour) => ({ seat: look(colour) })),
    JACKPOT: join(
      component("default text", "dark", { actions: light("text") }),
      component("default text", "blue", { actions: blue("text") }),
    ),
    COMPONENT_TYPE_049: component("default", "dark blue"),
    TIMER_CONTAINER: timerContainers(),

    COMPONENT_TYPE_134: component("popup_content", "dark blue"),
    COMPONENT_TYPE_135: component("popup_content", "dark blue"),
    COMPONENT_TYPE_136: component("popup_content", "dark blue"),
    COMPONENT_TYPE_137: component("popup_content", "dark blue"),
    COMPONENT_TYPE_139: component("popup_content", "dark blue"),
    COMPONENT_TYPE_138: component("popup_content", "dark blue"),
    COMPONENT_TYPE_140: component("popup_content", "dark blue"),
    COMPONENT_TYPE_141: component("popup_content", "dark blue"),
    COMPONENT_TYPE_044: component("default", "dark light blue"),
    COMPONENT_TYPE_345: component("default", "dark blue"),
    COMPONENT_TYPE_060: component("default", "dark"),
    COMPONENT_TYPE_061: component("default", "dark"),
    COMPONENT_TYPE_091: join(
      component("default", "dark", { form_fields: light(), buttons: blue("flat"), checkboxes: none }),
      component("small", "dark", {
        form_fields: light("vertical"),
        buttons: blue("flat", { useIcon: true, useText: false }),
        checkboxes: blue("checkbox"),
        sliders: dark("default", { orientation: "vertical", invert: true }),
        time_button: dark("radial"),
      }),
    ),
    COMPONENT_TYPE_062: component("default", "dark", {
      insurance_icon: light("default", { value: "insurance_state" }),
    }),
    COMPONENT_TYPE_063: component("default", "dark"),
    COMPONENT_TYPE_064: join(component("default big", "dark", { icons: dark() }), component("default big", "blue")),
    SPLIT_INPUTS: join(
      component("default", "blue", { inputs: none, icons: black() }),
      component("default", "black", { inputs: light() }),
    ),
  }) satisfies Table;

const TAB_VARIANTS = "flat text bottom_nav small_flat gradient gradient_phone";

const FLAT_BUTTONS: Readonly<Record<string, ElementStyle>> = {
  primary: dark(),
  primary_blue: dark(),
  success: success(),
};

const PLAYER = {
  light: each(["form_fields", "icons", "country_flag"], light()),
  blue: each(["form_fields", "icons", "country_flag"], blue()),
};

/** Glossy buttons are a variant of their own, which two colours have and which has only these two. */
function buttons(glossy: (colour: string) => Looks, other: (colour: string, variant: string) => Looks) {
  return component(`${BUTTON_VARIANTS} gradient`, `${BUTTON_COLOURS} black green`, (colour, variant) => {
    const isGlossy = variant === "gradient";
    if (isGlossy !== (colour === "black" || colour === "green")) {
      return null;
    }
    return isGlossy ? glossy(colour) : other(colour, variant);
  });
}

const tableFilters = (colour: string): Looks => ({ filters: look(colour, "table_filters") });
