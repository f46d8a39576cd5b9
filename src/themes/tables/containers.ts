/*
 * Supplies the child names and look maps that several container entries share. The constant maps
 * are made once, when the module loads, and handed out by reference, so a table that needs one
 * child more spreads them into a new object. The functions take the look that differs between
 * themes or colours and fill in the rest around it.
 */
import type { ElementStyle } from "../../runtime/components/contexts";
import {
  blue,
  blueLight,
  container,
  dark,
  iconButton,
  type Looks,
  light,
  successBlue,
  type TypeStyles,
} from "./notation";

// What the containers of all themes have in common.

export const CASHIER_TABS = [
  "POKER_WIDGET_CASHIER_STATUS_CONTAINER",
  "POKER_WIDGET_CASHIER_DEPOSIT_CONTAINER",
  "POKER_WIDGET_CASHIER_TRANSFER_CONTAINER",
  "POKER_WIDGET_CASHIER_EXCHANGE_CONTAINER",
  "POKER_WIDGET_CASHIER_HISTORY_CONTAINER",
  "POKER_WIDGET_REDEEM_CODES_CONTAINER",
];

/**
 * These names serve as children and as table keys alike. The blue table gives them `blue()`
 * through `each`, so a method added here also needs an entry of its own with a `v_default_c_blue`
 * style.
 */
export const DEPOSIT_METHODS = [
  "POKER_WIDGET_CASHIER_DEPOSIT_METHOD_DEFAULT_CONTAINER",
  "POKER_WIDGET_CASHIER_DEPOSIT_METHOD_ALGOCHARGE_CONTAINER",
  "POKER_WIDGET_CASHIER_DEPOSIT_METHOD_ASTRO_PAY_CONTAINER",
  "POKER_WIDGET_CASHIER_DEPOSIT_METHOD_BAMBORA_CREDIT_CARD_CONTAINER",
  "POKER_WIDGET_CASHIER_DEPOSIT_METHOD_BITCOIN_CONTAINER",
];

export const PAYMENT: Looks = {
  payment_select: blueLight(),
  payment_amount: blueLight("rounded"),
  payment_buttons: successBlue("flat"),
  payment_checkbox: blue("checkbox"),
};

/**
 * This runs while the module loads and calls `shareButtons` from further down. That works because
 * a function declaration is hoisted; an arrow function in a constant would not be ready yet.
 */
export const INVITATION: Looks = {
  inputs: blue("rounded"),
  promoId: blue(),
  generateLink: blue("small"),
  copyLink: iconButton(blue("small"), "copyIcon"),
  ...shareButtons(blue("text")),
  formInviteButton: blue("flat"),
};

export const FORM: Looks = {
  inputFormField: blue("rounded"),
  selectFormField: blue(),
  checkboxFormField: blue("checkbox"),
  radioFormField: blue("radio"),
  sendCodeActivation: blue("flat"),
  sendForm: blue("flat"),
  closeForm: iconButton(blue("transparent"), "close_popup"),
  split_inputs: blue(),
};

/** A list of promotions or of sportsbook games. */
export const contentList = (tabs: ElementStyle): Looks => ({
  tabs,
  list_item: blue(),
  form_fields: light(),
  inputs: blue("rounded"),
});

export function shareButtons(given: ElementStyle): Looks {
  return { fbShare: iconButton(given, "fbShare"), waShare: iconButton(given, "waShare") };
}

/** Where every look begins: that of the page itself (POKER_WIDGETS) and of what stands at the top of each widget. */
export function root(main: ElementStyle): TypeStyles {
  // `dark` is the one colour here, so `container` makes a single style and records no repeats: a
  // root asked for in `blue` finds nothing.
  const styles = container({
    dark: {
      COMPONENT_TYPE_390: dark(),
      COMPONENT_TYPE_400: dark(),
      COMPONENT_TYPE_399: dark(),
      WIDGET_CASINO_GAME_LIST_ROOT_CONTAINER: blue(),
      WIDGET_REFERRAL_ROOT_CONTAINER: dark(),
      POKER_WIDGETS: dark(),
      WIDGET_PROMO_ROOT_CONTAINER: blue(),
      WIDGET_PROMO_LIST_ROOT_CONTAINER: blue(),
      COMPONENT_TYPE_384: dark(),
      WIDGET_SPORTSBOOK_GAME_LIST_ROOT_CONTAINER: blue(),
      POKER_WIDGET_CASHIER_CONTAINER: main,
      COMPONENT_TYPE_413: main,
      COMPONENT_TYPE_415: main,
      POKER_WIDGET_PROMPT_CONTAINER: dark(),
      COMPONENT_TYPE_425: main,
      COMPONENT_TYPE_414: main,
      WIDGET_ERROR_POPUP_CONTAINER: main,
    },
  });
  // The property is added to the object itself. Its `styles` is a getter on the class prototype,
  // so a spread into a new object would lose it. The name must match the one key made above.
  return Object.assign(styles, { defaultStyle: "v_default_c_dark" });
}
