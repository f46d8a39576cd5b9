import { CONTROLS, nextPlayer, OPERATORS, WIDGETS } from "../playground/choices";
import type { Props } from "../src/runtime/names/host-messages";

/** What each widget shows once it has its data, and never before. A new widget gets a line here. */
const CONTENT: Record<string, string> = {
  banner: ".bannerSlide .image",
  cashier: ".money-item.EUR",
  "casino-game": ".game iframe",
  "casino-game-list": ".WidgetCasinoProvidersListItemContainer",
  "change-address": ".city-field .hasValue",
  "change-avatar": ".current-avatar-block .image",
  "change-display-name": ".display-name .hasValue",
  "change-phone": ".current-number .hasValue:enabled",
  "forgot-password": ".email .input-field",
  form: ".widget-form:not(.spinner-showed) .login-field-container",
  "mini-games": ".game iframe",
  promo: ".WidgetPromoRootContainer__promo_status",
  "promo-list": ".WidgetPromoListRootContainer__list_item",
  referral: ".WidgetReferralRootContainer__content input",
  "registration-form": ".widget-form:not(.spinner-showed) .login-field-container",
  "spin-top-winners": ".top-spin-list-item",
  "sportsbook-game-list": ".WidgetSportsbookGameListItemContainer",
  "support-chat": ".support-chat-root #launcher",
  template: ".WidgetTemplateRootContainer__content",
  "tfa-operations": ".enable-tfa-button",
  "tfa-settings": ".methods",
  "user-activation": ".send-codes",
  "user-verification": ".firstName-field .hasValue",
};

/** All widgets that have a program, each as the playground opens it at first. */
export const usualWidgets = WIDGETS.filter((type) => type !== CONTROLS).map((type) => {
  const content = CONTENT[type];
  if (!content) {
    throw new Error(`Nobody knows yet when "${type}" has its data: it needs a line in usual-widgets.ts.`);
  }
  const { data = {}, props = {} }: { data?: object; props?: Props } = Object.values(OPERATORS[type] ?? {})[0] ?? {};
  const playerId = Number(nextPlayer(type, { widget: type, player: "1" }));
  return { type, content, data, props, playerId };
});

export type UsualWidget = (typeof usualWidgets)[number];

/** The files that follow when the page has nothing else to do, unless a widget begins with them. */
export const LATER =
  /woff2$|\/(context-menu|find-node|formatters|icons|later|rare-looks|themed-buttons|user-data-store)-/;
