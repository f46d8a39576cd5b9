// From there, not from the table's own file: every page has the black theme, and so all that the two share.
import { createBlackTable } from "../black";
import { BUTTON_COLOURS, BUTTON_VARIANTS, buttonOf, iconOf } from "./buttons";
import {
  CASHIER_TABS,
  contentList,
  DEPOSIT_METHODS,
  FORM,
  INVITATION,
  PAYMENT,
  root,
  shareButtons,
} from "./containers";
import { filters, formComponents } from "./forms";
import {
  black,
  blue,
  blueLight,
  component,
  container,
  type Device,
  dark,
  each,
  iconButton,
  light,
  look,
  none,
  primaryBlue,
  red,
  secondaryBlue,
  successBlue,
  type Table,
  white,
  yellow,
} from "./notation";
import { createRareLooks } from "./rare-looks";

/** The table of the blue and the blue-white theme: the black one, and what looks different. */
export function createBlueTable(device: Device) {
  // The device decides three children set in this function: the icon of `search_inputs` (`search`
  // on phones, `find_player` otherwise), `cancel` in the cashier history (`blue` text on phones,
  // flat `success_blue` otherwise) and `back` in the casino game list, where those two looks are
  // the other way round. The test that compares phones with tablets names these three as the whole
  // difference between the blue tables, so a new use of this flag has to be added there too.
  const isPhone = device === "phone";
  // The order of the spreads decides who wins: black entries first, then the rare looks, then the
  // ones written out here. A later key replaces the earlier entry whole; their styles are not
  // merged. The rare looks give COMPONENT_TYPE_424 styles for `dark` and `black`, for example, but
  // the entry below has just `dark`, so `v_default_c_black` is gone from this table. An entry here
  // must therefore list whichever variants and colours it still needs. The spread copies
  // references without reading an entry's `styles`, so those made with `component` or `container`
  // stay unbuilt until asked for.
  return {
    ...createBlackTable(device),
    ...createRareLooks(),

    SIMPLE_BUTTON: component(BUTTON_VARIANTS, BUTTON_COLOURS, (colour) => ({ icon: iconOf(colour) })),
    COMPONENT_TYPE_070: component(BUTTON_VARIANTS, BUTTON_COLOURS, (colour, variant) => ({
      button: colour === "dark" && variant === "default" ? blue() : buttonOf(colour, variant),
    })),
    TAB_BUTTON: component(TAB_VARIANTS, "dark light blue", (colour) => ({
      icon: colour === "blue" ? white() : black(),
    })),
    SELECT: component("default transparent expanded", "dark dark_outline blue blue_light", (colour) => ({
      checkbox: blue("checkbox"),
      radio: blue("radio"),
      ...(colour.startsWith("blue")
        ? { input: look(colour, "rounded"), icons: white() }
        : { input: light(), icons: light() }),
    })),
    TAB_BUTTONS_ROW: component(TAB_VARIANTS, "dark light blue", (colour, variant) => {
      // True for `flat` and `small_flat`, false for `text` and `bottom_nav`. The check is on the
      // end of the name, so a variant added to TAB_VARIANTS joins the flat ones as soon as its
      // name ends in `flat`.
      const isFlat = variant.endsWith("flat");
      // Light rows in `text` and `bottom_nav` name no button, so it keeps what its owner gives it.
      // `component` turns the null into an empty map, which means that `v_text_c_light` still
      // exists as a style. Dropping `light` from the list of colours instead would also take away
      // the flat light rows, which do need their dark button.
      if (colour === "light" && !isFlat) {
        return null;
      }
      // Ten of the twelve pairs get here. Two of them, `blue` with `flat` or `small_flat`, give a
      // blue button; the other eight give a dark one, so `blue/text` becomes `dark/flat`, and so
      // does `light/small_flat`. The button's variant is `flat` in both branches: a
      // `blue/small_flat` row hands on `blue/flat` and not its own variant.
      return { button: colour === "blue" && isFlat ? blue("flat") : dark("flat") };
    }),
    FORM_FIELD: component("default vertical", "dark light blue"),
    PAGINATOR: component("default", "dark blue", { tabButtonRows: dark("flat") }),
    FILTERS: filters(),
    FORM_COMPONENT: formComponents(isPhone ? "search" : "find_player"),
    TABLE: component("default transparent", "dark light blue blue_white", (colour) => ({
      filters: look(colour, "table_filters"),
    })),
    SPLIT_INPUTS: component("default", "blue", { inputs: none, icons: black() }),

    root: root(blue()),
    WIDGET_CASINO_GAME_LIST_ROOT_CONTAINER: container({
      "dark blue": { WIDGET_CASINO_GAME_LIST_CONTAINER: blue(), tabs: blue("flat") },
      light: { WIDGET_CASINO_GAME_LIST_CONTAINER: none, tabs: dark("flat") },
    }),

    POKER_WIDGET_CASHIER_CONTAINER: container({
      "dark blue": { tabs: blue("flat"), ...each(CASHIER_TABS, blue()) },
      light: { tabs: dark("flat"), ...each(CASHIER_TABS, none) },
    }),
    POKER_WIDGET_CASHIER_STATUS_CONTAINER: container({
      "dark blue": {
        money_table: blue(),
        ticket_nav_button: light("transparent"),
        tickets: dark(),
        preferred_currency: blue(),
        buttons: secondaryBlue("flat"),
        form_component: blue(),
        money_list: blue(),
      },
      light: {
        money_table: dark(),
        ticket_nav_button: none,
        tickets: dark(),
        preferred_currency: none,
        buttons: none,
        form_component: dark(),
        money_list: none,
      },
    }),
    POKER_WIDGET_CASHIER_DEPOSIT_CONTAINER: container({
      "dark blue": {
        buttons: secondaryBlue("flat"),
        form_component: blue(),
        ...each(DEPOSIT_METHODS, blue()),
      },
      light: { buttons: none, form_component: dark(), ...each(DEPOSIT_METHODS, blue()) },
    }),
    POKER_WIDGET_CASHIER_TRANSFER_CONTAINER: container({
      "dark blue": {
        form_component: blue(),
        buttons: secondaryBlue("flat"),
        transfer_button: successBlue("flat"),
      },
      light: { form_component: dark(), buttons: none, transfer_button: none },
    }),
    POKER_WIDGET_CASHIER_EXCHANGE_CONTAINER: container({
      "dark blue": {
        checkboxes: blue("radio"),
        buttons: secondaryBlue("flat"),
        exchange_button: successBlue("flat"),
        inputs: blueLight("rounded"),
      },
      light: each(["checkboxes", "buttons", "exchange_button", "inputs"], none),
    }),
    POKER_WIDGET_CASHIER_HISTORY_CONTAINER: container({
      "dark blue": {
        form_component: blue(),
        buttons: secondaryBlue("flat"),
        filter_visibility: blue("text"),
        accordion_button: blue("text"),
        cancel: isPhone ? blue("text") : successBlue("flat"),
        export_button: successBlue("flat"),
        history_table: blue(),
      },
      light: {
        form_component: dark(),
        history_table: dark(),
        ...each(["buttons", "filter_visibility", "accordion_button", "cancel", "export_button"], none),
      },
    }),
    POKER_WIDGET_REDEEM_CODES_CONTAINER: container({
      "dark blue": {
        inputs: blueLight("rounded"),
        buttons: secondaryBlue("flat"),
        redeem_button: successBlue("flat"),
      },
      light: each(["inputs", "buttons", "redeem_button"], none),
    }),

    COMPONENT_TYPE_424: container({ dark: { action: secondaryBlue("flat") } }),
    COMPONENT_TYPE_425: container({ "dark blue": { component: blue() } }),
    COMPONENT_TYPE_426: container({ "dark blue": { buttons: secondaryBlue("flat") } }),
    COMPONENT_TYPE_414: container({ "dark blue": { forms: blue() } }),
    WIDGETS_FORM_COMPONENT: container({
      "dark blue": {
        form_fields: blue("vertical"),
        inputs: blueLight("rounded"),
        selects: blueLight(),
        buttons: secondaryBlue("flat"),
        submit: successBlue("flat"),
      },
    }),

    WIDGET_REFERRAL_ROOT_CONTAINER: container({
      dark: { tabs: dark("flat"), ...shareButtons(blue("text")) },
      light: { tabs: dark("flat"), ...shareButtons(none) },
    }),
    WIDGET_REFERRAL_INVITE_PLAYERS_CONTAINER: container({
      dark: INVITATION,
      light: {
        inputs: light("rounded"),
        ...each(["promoId", "generateLink", "formInviteButton"], none),
        copyLink: iconButton(none, "copyIcon"),
        ...shareButtons(none),
      },
    }),
    WIDGET_FORM_CONTAINER: container({ dark: FORM }),

    WIDGET_PROMO_ROOT_CONTAINER: container({
      "dark blue": {
        tabs: blue("flat"),
        form_fields: light(),
        progress: red(),
        rewards: blue(),
      },
    }),
    WIDGET_PROMO_REWARD_LIST_ITEM_CONTAINER: container({
      "dark blue": {
        progress: red(),
        actions: primaryBlue("flat"),
        form_fields: light(),
        accept_reward_button: successBlue("flat"),
        cancel_reward_button: primaryBlue("flat"),
      },
    }),
    WIDGET_PROMO_LIST_ROOT_CONTAINER: container({ "dark blue": contentList(blue("flat")) }),
    WIDGET_PROMO_LIST_ITEM_CONTAINER: container({
      "dark blue": {
        status_icon: dark(),
        progress: yellow(),
        actions: blue("flat"),
        details_action: secondaryBlue("flat"),
        join_action: successBlue("flat"),
      },
    }),
    WIDGET_SPORTSBOOK_GAME_LIST_ROOT_CONTAINER: container({ "dark blue": contentList(blue("flat")) }),

    POKER_WIDGET_CASHIER_DEPOSIT_METHOD_DEFAULT_CONTAINER: container({ blue: PAYMENT }),
    POKER_WIDGET_CASHIER_DEPOSIT_METHOD_ASTRO_PAY_CONTAINER: container({ blue: PAYMENT }),
    POKER_WIDGET_CASHIER_DEPOSIT_METHOD_ALGOCHARGE_CONTAINER: container({ blue: PAYMENT }),
    POKER_WIDGET_CASHIER_DEPOSIT_METHOD_BAMBORA_CREDIT_CARD_CONTAINER: container({
      blue: { ...PAYMENT, credit_card: blue() },
    }),
    COMPONENT_TYPE_423: container({ blue: {} }),
    POKER_WIDGET_CASHIER_DEPOSIT_METHOD_BITCOIN_CONTAINER: container({ blue: PAYMENT }),

    POKER_WIDGET_PROMPT_CONTAINER: container({
      dark: { confirm_action: successBlue("flat"), cancel_action: secondaryBlue("flat"), main_input: blue() },
    }),
    WIDGET_CASINO_GAME_LIST_CONTAINER: container({
      "dark blue": {
        list_item: blue(),
        back: isPhone ? successBlue("flat") : blue("text"),
        filter_button: blue("transparent"),
      },
      light: { list_item: blue(), back: none, filter_button: none },
    }),
    COMPONENT_TYPE_413: container({ "dark blue": { close_button: light("rounded") } }),
    COMPONENT_TYPE_415: container({ "dark blue": { close_button: light("rounded") } }),
    WIDGET_ERROR_POPUP_CONTAINER: container({ "dark blue": { component: blue() } }),
    WIDGET_ERROR_CONTAINER: container({
      "dark blue": { top_close: light("transparent"), ok_button: successBlue("flat") },
    }),
  } satisfies Table;
}

/**
 * TAB_BUTTON and TAB_BUTTONS_ROW share this list, and `component` splits it at single spaces: four
 * variants by three colours make twelve styles for each of the two. A doubled space would add a
 * variant with an empty name. There is no `default` here, so a tab button asked for as
 * `dark/default` finds no icon. The constant stands below the function that reads it, which works
 * because the body runs later; calling `createBlueTable` before this module has finished loading
 * would throw a ReferenceError.
 */
const TAB_VARIANTS = "flat text bottom_nav small_flat";
