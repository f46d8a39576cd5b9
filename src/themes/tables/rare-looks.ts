/*
 * Makes a table of looks that a theme spreads into its own; the blue one does so before its own
 * entries, which then replace those of the same name. Many entries give variants and colours but
 * no looks: their styles exist as empty maps, so a look-up finds the style while the children keep
 * what their owner gives them. Where looks depend on variant and colour together, a callback works
 * them out, or `join` puts separate parts side by side. The function reads PLAYER, a constant
 * declared after it, as soon as it runs, so it can be called only once this module has loaded.
 */
import type { ElementStyle } from "../../runtime/components/contexts";
import { buttons } from "./black-components";
import { buttonOf } from "./buttons";
import {
  black,
  blue,
  component,
  container,
  dark,
  each,
  join,
  light,
  look,
  none,
  success,
  type Table,
} from "./notation";

/** The looks of components that none of our pages has. They come after the first picture. */
export const createRareLooks = () =>
  ({
    COMPONENT_TYPE_070: buttons(
      (colour) => ({ button: look(colour, "gradient") }),
      (colour, variant) => ({ button: (variant === "flat" && FLAT_BUTTONS[colour]) || buttonOf(colour, variant) }),
    ),
    COMPONENT_TYPE_042: component("default", "dark"),
    COMPONENT_TYPE_039: component("default transparent", "dark gray"),
    COMPONENT_TYPE_002: component("default", "dark blue", { refresh_button: light("text"), spinner: dark() }),
    COMPONENT_TYPE_004: join(
      component("default rounded", "dark", { country_flag: dark() }),
      component("default rounded", "blue", { country_flag: black() }),
    ),
    COMPONENT_TYPE_066: component("default", "dark blue"),
    COMPONENT_TYPE_059: component("default", "dark blue"),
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
    COMPONENT_TYPE_327: component("default", "dark blue"),
    COMPONENT_TYPE_038: component("default crest flat", "dark blue"),
    COMPONENT_TYPE_040: component("default", "dark blue"),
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
      // This has to come before the check of the colour. In a `table` the two transparent colours
      // get a back button as well, whereas in `default` they get none: `dark_transparent` gives
      // `blue/transparent` here and an empty map there.
      if (variant === "table") {
        return { back_button: blue("transparent") };
      }
      // `dark_transparent` and `blue_transparent` name no child, and `component` stores an empty
      // map for the null. Of the two colours left, `dark` gives `light/text` and `blue` gives
      // `blue/text`.
      return colour.endsWith("transparent") ? null : { back_button: colour === "dark" ? light("text") : blue("text") };
    }),
    COMPONENT_TYPE_032: component("default horizontal", "light dark blue", (colour, variant) => {
      // The actions contrast with a dark popup but are blue on the other two colours, so `light`
      // and `blue` share one value. A `light/default` popup has `light/small_flat` tabs,
      // `blue/flat` actions and `blue/transparent` top and close actions.
      const action = colour === "dark" ? "light" : "blue";
      // The `horizontal` variant is the one whose tabs get a vertical orientation. For `default`
      // the third argument is false, and `look` spreads it without adding a property.
      return {
        popup: look(colour),
        top_actions: look(action, "transparent"),
        tabs: look(colour, "small_flat", variant === "horizontal" && { orientation: "vertical" }),
        actions: look(action, "flat"),
        close_action: look(action, "transparent"),
      };
    }),
    COMPONENT_TYPE_324: component("default phone", "dark blue", (colour) => ({ seat: look(colour) })),
    COMPONENT_TYPE_049: component("default", "dark blue"),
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
    COMPONENT_TYPE_390: container({ "dark light": {} }),
    COMPONENT_TYPE_400: container({ "dark light": {} }),
    COMPONENT_TYPE_399: container({ "dark light": {} }),
    COMPONENT_TYPE_424: container({ "dark black": { action: black("gradient") } }),
    COMPONENT_TYPE_425: container({ "dark blue black": { component: black() } }),
    COMPONENT_TYPE_426: container({ "dark blue black": { buttons: black("gradient") } }),
    COMPONENT_TYPE_414: container({ "dark blue black": { forms: black() } }),
    COMPONENT_TYPE_384: container({ dark: { page: { color: "dark" } } }),
    COMPONENT_TYPE_387: container({
      "dark blue": { form_fields: light(), inputs: blue("rounded"), selects: blue() },
    }),
    COMPONENT_TYPE_423: container({ "blue black": {} }),
    COMPONENT_TYPE_413: container({ "dark blue black": { close_button: light("rounded") } }),
    COMPONENT_TYPE_415: container({ "dark blue black": { close_button: light("rounded") } }),
    COMPONENT_TYPE_427: container({ "dark blue": { expand: light("transparent") } }),
  }) satisfies Table;

/**
 * Exceptions for the `flat` variant, looked up before `buttonOf` is asked. Without them a flat
 * `success` would become `success_blue/flat`; with them it is `success/default`, because
 * `success()` is called without a variant. A colour that is not listed gives undefined, and the
 * `||` passes it on: `secondary` then becomes `secondary_blue/flat`.
 */
const FLAT_BUTTONS: Readonly<Record<string, ElementStyle>> = {
  primary: dark(),
  primary_blue: dark(),
  success: success(),
};

/**
 * The three children that the styles of COMPONENT_TYPE_006 have in common. `light` serves its dark
 * and its light styles, `blue` its blue ones. The login button stays outside, since it differs by
 * size: it is `none` in `dark/small`, which makes it follow the page, but is not named at all in
 * `light/small`, where it keeps its owner's look.
 */
const PLAYER = {
  light: each(["form_fields", "icons", "country_flag"], light()),
  blue: each(["form_fields", "icons", "country_flag"], blue()),
};
