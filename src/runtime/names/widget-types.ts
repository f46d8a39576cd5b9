/*
 * Lists the widget types as constants, from which both a runtime check and a compile-time union
 * are drawn. A constant added to the class therefore reaches `has` and `WidgetType` without
 * further changes.
 */
import { BaseEnum } from "../enums/base-enum";
import { Facade } from "../facade/facade";

/** The widgets that a native client can ask for in the page's address. */
export class PokerWidgetType extends BaseEnum {
  static readonly WT_REGISTRATION = "registration";
  static readonly CHANGE_PHONE = "change-phone";
  static readonly USER_VERIFICATION = "user-verification";
  static readonly USER_ACTIVATION = "user-activation";
  static readonly MINI_GAMES = "mini-games";
  static readonly WT_LOGIN = "login";
  static readonly CHANGE_ADDRESS = "change-address";
  static readonly CHANGE_AVATAR = "change-avatar";
  static readonly TFA_SETTINGS = "tfa-settings";
  static readonly SPIN_TOP_WINNERS = "spin-top-winners";
  static readonly TFA_OPERATIONS = "tfa-operations";
  static readonly CASINO_GAME = "casino-game";
  static readonly WT_FORM = "form";
  static readonly REGISTRATION_FORM = "registration-form";
  static readonly WT_REFERRAL = "referral";
  static readonly PROMO_LIST = "promo-list";
  static readonly WT_PROMO = "promo";
  static readonly SUPPORT_CHAT = "support-chat";
  static readonly FORGOT_PASSWORD = "forgot-password";
  static readonly CHANGE_DISPLAY_NAME = "change-display-name";
  static readonly CASINO_GAME_LIST = "casino-game-list";
  static readonly JOINED_PROMOTIONS = "joined-promotions";
  static readonly SPORTSBOOK_GAME_LIST = "sportsbook-game-list";
  static readonly BANNER = "banner";
  static readonly CASHIER = "cashier";
  static readonly TEMPLATE = "template";

  /**
   * Static fields are set when the class is defined, so they are all there once an instance is
   * made. The set holds the values, not the names: `has("login")` is true, `has("WT_LOGIN")`
   * false.
   */
  readonly #types = new Set<string>(Object.values(PokerWidgetType));

  has(type: string): boolean {
    return this.#types.has(type);
  }

  /** Whether the widget stands alone on its page, without keys, for as long as the page lives. */
  isPermanentWidget(type: string): boolean {
    // Read at each call, so the param must hold its list by then; the type is not checked against
    // the constants.
    return (Facade.instance().getParam("widgetsWithoutEntry") as string[]).includes(type);
  }
}

/**
 * `Extract` drops the class's `prototype`, which is no string. The constants must stay `readonly`,
 * or their types widen to `string` and the union with them.
 */
export type WidgetType = Extract<(typeof PokerWidgetType)[keyof typeof PokerWidgetType], string>;
