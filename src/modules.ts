/*
 * Maps the names of widgets and themes to functions that load their code. Nothing behind an
 * `import()` is fetched until its function is called, while the static imports above the table are
 * loaded along with it. Entries under `content` also name the controller type that belongs to the
 * widget; those under `start` are bare loaders. `nested` refers to widgets by the same keys.
 */
import * as core from "./launcher/core";
import type { PageModules } from "./launcher/start/page-modules";
import { nestedWidgets } from "./nested-widgets";
import { BlackPhoneWidgetsThemeEntry, BlackTabletWidgetsThemeEntry } from "./themes/black";
import { skin } from "./themes/skin";

/**
 * How the program is cut into pieces. The core and the black theme are imported at once and travel in the first file:
 * every page begins with them. A widget that is not named here has no program: its page stays empty.
 */
export const modules: PageModules = {
  // Already loaded, but wrapped in an async function so that callers await it like the pieces that
  // are fetched.
  core: async () => core,
  start: {
    // Keep each `import()` inside its function and its path a plain literal: called while the
    // table is built, it would fetch the widget on every page, and bundlers rely on the literal to
    // split the code.
    cashier: () => import("./widgets/cashier"),
    "change-display-name": () => import("./widgets/account/change-display-name"),
    "change-address": () => import("./widgets/account/change-address"),
    "change-phone": () => import("./widgets/account/change-phone"),
    "change-avatar": () => import("./widgets/account/change-avatar"),
    "forgot-password": () => import("./widgets/access/forgot-password"),
    "user-activation": () => import("./widgets/access/user-activation"),
    "user-verification": () => import("./widgets/access/user-verification"),
    "tfa-operations": () => import("./widgets/tfa/tfa-operations"),
    "tfa-settings": () => import("./widgets/tfa/tfa-settings"),
    "spin-top-winners": () => import("./widgets/casino/spin-winners"),
  },
  content: {
    form: { controllerType: "WIDGET_FORM_INITIALIZER", load: () => import("./widgets/forms/form") },
    template: { controllerType: "WIDGET_TEMPLATE_INITIALIZER", load: () => import("./widgets/template") },
    "registration-form": {
      controllerType: "WIDGET_REGISTRATION_INITIALIZER",
      load: () => import("./widgets/forms/registration"),
    },
    "promo-list": {
      controllerType: "WIDGET_PROMO_LIST_INITIALIZER",
      load: () => import("./widgets/promotions/promo-list"),
    },
    promo: { controllerType: "WIDGET_PROMO_INITIALIZER", load: () => import("./widgets/promotions/promo") },
    referral: { controllerType: "WIDGET_REFERRAL_INITIALIZER", load: () => import("./widgets/promotions/referral") },
    "casino-game": { controllerType: "WIDGET_CASINO_GAME_INITIALIZER", load: () => import("./widgets/casino/game") },
    "casino-game-list": {
      controllerType: "WIDGET_CASINO_GAME_LIST_INITIALIZER",
      load: () => import("./widgets/casino/list"),
    },
    "sportsbook-game-list": {
      controllerType: "WIDGET_SPORTSBOOK_GAME_LIST_INITIALIZER",
      load: () => import("./widgets/casino/sportsbook"),
    },
    "mini-games": {
      controllerType: "WIDGET_MINI_GAMES_INITIALIZER",
      // `nestedWidgets` names "casino-game" for this widget, so renaming that key here means
      // changing it there too.
      load: () => import("./widgets/casino/mini-games"),
    },
    "support-chat": {
      controllerType: "WIDGET_SUPPORT_CHAT_INITIALIZER",
      load: () => import("./widgets/support-chat"),
    },
    banner: { controllerType: "WIDGET_BANNER_INITIALIZER", load: () => import("./widgets/promotions/banner") },
  },
  nested: nestedWidgets,
  skin,
  later: () => import("./later"),
  themes: {
    // The static import has already brought both black entries, so these promises resolve without
    // a request.
    UI_PHONE_BLACK: async () => BlackPhoneWidgetsThemeEntry,
    UI_TABLET_BLACK: async () => BlackTabletWidgetsThemeEntry,
    // Phone and tablet entries share one module, which is evaluated once even if both are asked
    // for. The loader picks the named export, so callers get the theme's entry and not the module.
    UI_PHONE_BLUE: async () => (await import("./themes/blue")).ZorvekBluePhoneWidgetsThemeEntry,
    UI_TABLET_BLUE: async () => (await import("./themes/blue")).ZorvekBlueTabletWidgetsThemeEntry,
    UI_PHONE_BLUE_WHITE: async () => (await import("./themes/blue-white")).ZorvekBlueWhitePhoneWidgetsThemeEntry,
    UI_TABLET_BLUE_WHITE: async () => (await import("./themes/blue-white")).ZorvekBlueWhiteTabletWidgetsThemeEntry,
  },
  // Unwraps the default export, so the promise gives the flags themselves.
  flags: async () => (await import("./themes/flags")).default,
};
