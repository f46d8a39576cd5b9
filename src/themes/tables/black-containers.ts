/*
 * Builds the looks of the containers in the black theme for one device. The device is turned into
 * a flag and a few shared looks first, and the returned table then uses them wherever phones and
 * tablets differ. Within a container, a key such as "dark blue black" gives several colours the
 * same parts, while light usually has its own plainer set. Sets that recur, such as the cashier's
 * tabs, the share buttons or the lists of games, are spread in or passed whole, so a change to one
 * of them reaches each container that uses it.
 */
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
import {
  black,
  blue,
  container,
  type Device,
  dark,
  each,
  green,
  iconButton,
  type Looks,
  light,
  none,
  red,
  secondaryBlue,
  success,
  successBlue,
  type Table,
  yellow,
} from "./notation";

/**
 * The referral lists of invited players and of payouts both use this one button, so they change
 * together. The colour of the icon is given explicitly and does not depend on what a blue button
 * would choose.
 */
const SEARCH_BUTTON = iconButton(blue("flat"), "search", { iconColor: "white" });

/** Lists of casino games by provider and by category. */
const GAME_GROUPS: Looks = {
  list_item: blue(),
  toggle_button_game: blue("text"),
  filter_button: blue("transparent"),
};

/** The second half of the black theme's table: what stands around the components. */
export function createBlackContainers(device: Device) {
  // Besides the two buttons below, this decides the cashier's tabs and money table, the buttons
  // for deposits, the way back from a list of games and the button that closes an error. The
  // phone's variants have names of their own: a black money table is default_phone on a phone and
  // default elsewhere. Any device but "phone" takes the other branch.
  const isPhone = device === "phone";
  // The main button of the cashier: status, transfer, exchange, history, redeem codes and the
  // black payment methods take it. On a phone it is plain dark, otherwise glossy black. It serves
  // the dark, blue and black colours; the light sets name dark() themselves, so a change here does
  // not reach them. The widgets' form asks for the glossy black button on both devices.
  const button = isPhone ? dark() : black("gradient");
  // Used for cancelling and exporting in the cashier's history. A phone shows the same dark button
  // as for the other actions there, a larger device a glossy one that stands apart from them. The
  // button for viewing is glossy green on both.
  const historyButton = isPhone ? dark() : successBlue("gradient");
  // The looks of a payment method by colour: blue takes the common set, black has its own because
  // its main button depends on the device. Four containers receive this very object, so it must
  // not be changed after it has been built. The one for credit cards spreads each half into a new
  // object and adds its card field there, which leaves the others as they are.
  const payment = {
    blue: PAYMENT,
    black: {
      payment_select: light(),
      payment_amount: light(),
      payment_buttons: button,
      payment_checkbox: blue("checkbox"),
    },
  } as const;

  // The names of the containers are the keys by which looks are found, so they have to stay
  // exactly as they are. A container with an empty set is still listed, with the colours that it
  // knows. The last entry, cashier, is written out in full without the helper: it has no styles,
  // no extensions and no default. The check against Table finds a malformed entry at compile time
  // and still keeps the exact keys in the type.
  return {
    root: root(black()),
    WIDGET_CASINO_GAME_LIST_ROOT_CONTAINER: container({
      "dark blue": { WIDGET_CASINO_GAME_LIST_CONTAINER: blue(), tabs: dark("gradient") },
      light: { WIDGET_CASINO_GAME_LIST_CONTAINER: none, tabs: none },
    }),

    POKER_WIDGET_CASHIER_CONTAINER: container({
      "dark blue black": {
        tabs: isPhone ? dark("gradient_phone") : dark("gradient"),
        ...each(CASHIER_TABS, black()),
      },
      light: { tabs: none, ...each(CASHIER_TABS, none) },
    }),
    POKER_WIDGET_CASHIER_STATUS_CONTAINER: container({
      "dark blue black": {
        money_table: isPhone ? black("default_phone") : black(),
        ticket_nav_button: light("transparent"),
        tickets: black(),
        preferred_currency: blue(),
        buttons: button,
        form_component: black(),
        money_list: blue(),
      },
      light: {
        money_table: dark(),
        ticket_nav_button: dark(),
        tickets: none,
        preferred_currency: none,
        buttons: dark(),
        form_component: dark(),
        money_list: none,
      },
    }),
    POKER_WIDGET_CASHIER_DEPOSIT_CONTAINER: container({
      "dark blue black": {
        buttons: isPhone ? dark() : black("flat"),
        form_component: black(),
        ...each(DEPOSIT_METHODS, black()),
      },
      light: { buttons: dark(), form_component: dark(), ...each(DEPOSIT_METHODS, blue()) },
    }),
    POKER_WIDGET_CASHIER_TRANSFER_CONTAINER: container({
      "dark blue black": { form_component: black(), buttons: button, transfer_button: button },
      light: { form_component: dark(), buttons: dark(), transfer_button: dark() },
    }),
    POKER_WIDGET_CASHIER_EXCHANGE_CONTAINER: container({
      "dark blue black": {
        checkboxes: light("radio"),
        buttons: button,
        exchange_button: button,
        inputs: light(),
      },
      light: { checkboxes: none, buttons: dark(), exchange_button: dark(), inputs: none },
    }),
    POKER_WIDGET_CASHIER_HISTORY_CONTAINER: container({
      "dark blue black": {
        form_component: black(),
        buttons: button,
        filter_visibility: light("transparent"),
        accordion_button: light("transparent"),
        cancel: historyButton,
        export_button: historyButton,
        history_table: black(),
        view: green("gradient"),
      },
      light: {
        form_component: dark(),
        buttons: dark(),
        filter_visibility: dark(),
        accordion_button: dark(),
        cancel: dark(),
        export_button: dark(),
        history_table: dark(),
      },
    }),
    POKER_WIDGET_REDEEM_CODES_CONTAINER: container({
      "dark blue black": { inputs: light(), buttons: button, redeem_button: button },
      light: { inputs: none, buttons: dark(), redeem_button: dark() },
    }),

    WIDGETS_FORM_COMPONENT: container({
      "dark blue black": {
        form_fields: black("vertical"),
        inputs: light(),
        selects: light(),
        buttons: black("gradient"),
        submit: black("gradient"),
      },
    }),
    POKER_WIDGETS: container({ dark: {} }),

    WIDGET_REFERRAL_ROOT_CONTAINER: container({
      dark: { tabs: dark("gradient"), ...shareButtons(blue("text")) },
      light: { tabs: none, ...shareButtons(dark()) },
    }),
    WIDGET_REFERRAL_INVITE_PLAYERS_CONTAINER: container({
      dark: INVITATION,
      light: {
        inputs: light("rounded"),
        promoId: none,
        generateLink: dark(),
        copyLink: iconButton(dark(), "copyIcon"),
        ...shareButtons(dark()),
        formInviteButton: dark(),
      },
    }),
    WIDGET_REFERRAL_INVITED_PLAYERS_CONTAINER: container({
      dark: {
        invitedUsersFilter: blue(),
        invitedPlayersSearchValue: blue("rounded"),
        sendSearch: SEARCH_BUTTON,
        resendInvite: blue("flat"),
        invitedDataPicker: blue("rounded"),
        table: dark(),
        paginator: dark(),
      },
    }),
    WIDGET_REFERRAL_PAYOUTS_CONTAINER: container({
      dark: {
        payoutsSort: blue(),
        payoutsSearchValue: blue("rounded"),
        sendSearch: SEARCH_BUTTON,
        invitedDataPicker: blue("rounded"),
        table: dark(),
        paginator: dark(),
      },
    }),
    WIDGET_FORM_CONTAINER: container({
      dark: { ...FORM, radioFormField: light("radio"), split_inputs: black() },
    }),

    WIDGET_PROMO_ROOT_CONTAINER: container({
      "dark blue": {
        tabs: dark("gradient"),
        form_fields: light(),
        progress: red(),
        rewards: blue(),
      },
    }),
    WIDGET_PROMO_REWARDS_CONTAINER: container({ "dark blue": { list_item: blue() } }),
    WIDGET_PROMO_REWARD_LIST_ITEM_CONTAINER: container({
      "dark blue": {
        progress: red(),
        actions: dark(),
        form_fields: light(),
        accept_reward_button: successBlue("flat"),
        cancel_reward_button: dark(),
      },
    }),
    WIDGET_PROMO_LIST_ROOT_CONTAINER: container({ "dark blue": contentList(dark("gradient")) }),
    WIDGET_PROMO_LIST_ITEM_CONTAINER: container({
      "dark blue": {
        status_icon: dark(),
        progress: yellow(),
        actions: blue("flat"),
        details_action: secondaryBlue("flat"),
        join_action: success(),
      },
    }),

    WIDGET_CASINO_GAME_FILTER_CONTAINER: container({
      "dark blue": {
        buttons: secondaryBlue("flat"),
        apply: successBlue("flat"),
        close_action: blue("transparent"),
        filters: dark("page"),
      },
    }),
    WIDGET_SPORTSBOOK_GAME_LIST_ROOT_CONTAINER: container({ "dark blue": contentList(dark("gradient")) }),
    WIDGET_SPORTSBOOK_GAME_LIST_ITEM_CONTAINER: container({ "dark blue": {} }),
    WIDGET_CASINO_PROVIDERS_LIST_CONTAINER: container({ "dark blue": GAME_GROUPS }),
    WIDGET_CASINO_PROVIDERS_LIST_ITEM_CONTAINER: container({ "dark blue": {} }),

    POKER_WIDGET_CASHIER_DEPOSIT_METHOD_DEFAULT_CONTAINER: container(payment),
    POKER_WIDGET_CASHIER_DEPOSIT_METHOD_ASTRO_PAY_CONTAINER: container(payment),
    POKER_WIDGET_CASHIER_DEPOSIT_METHOD_ALGOCHARGE_CONTAINER: container(payment),
    POKER_WIDGET_CASHIER_DEPOSIT_METHOD_BAMBORA_CREDIT_CARD_CONTAINER: container({
      blue: { ...payment.blue, credit_card: blue() },
      black: { ...payment.black, credit_card: black() },
    }),
    POKER_WIDGET_CASHIER_DEPOSIT_METHOD_BITCOIN_CONTAINER: container(payment),

    POKER_WIDGET_PROMPT_CONTAINER: container({
      dark: { confirm_action: success(), cancel_action: secondaryBlue("flat"), main_input: blue() },
    }),
    WIDGET_CASINO_GAME_LIST_CONTAINER: container({
      "dark blue": {
        list_item: blue(),
        back: isPhone ? successBlue("flat") : blue("text"),
        filter_button: blue("transparent"),
      },
      light: { list_item: blue(), back: dark(), filter_button: dark() },
    }),
    WIDGET_CASINO_GAME_LIST_ITEM_CONTAINER: container({ blue: {} }),
    WIDGET_CASINO_CATEGORIES_LIST_CONTAINER: container({ "dark blue": GAME_GROUPS }),
    WIDGET_CASINO_CATEGORIES_LIST_ITEM_CONTAINER: container({ "dark blue": {} }),
    WIDGET_ERROR_POPUP_CONTAINER: container({ "dark blue black": { component: black() } }),
    WIDGET_ERROR_CONTAINER: container({
      "dark blue black": { top_close: light("transparent"), ok_button: isPhone ? dark() : green("gradient") },
    }),
    cashier: { styles: {}, extS: {}, defaultStyle: null },
  } satisfies Table;
}
