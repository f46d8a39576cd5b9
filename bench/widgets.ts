import type { Page } from "playwright";
import { bannerPlaces } from "../playground/web-api/data/banners.ts";
import { toJson } from "../playground/web-api/documents.ts";
import { describeBannerPlaces } from "../playground/web-api/endpoints/banners.ts";
import { modules } from "../src/modules.ts";

interface Description {
  /** The most that may arrive until the first page stands with its data, in kB gzipped. */
  kilobytes?: number;
  /** The same for the time, in times of a bare page. */
  ratio?: number;
  /** What the page shows once it has its data, and never before. Without it the page has none to wait for. */
  first?: string;
  /** The command after which the page is looked at: "on-rendered" unless something else is said. */
  told?: string;
  /** 0 in front of the forms of new players and of those who cannot log in. */
  playerId?: number;
  /** What the client tells the widget, and what the page's address says besides. */
  props?: Record<string, unknown>;
  params?: Record<string, string>;
  /** Brings what is neither in the built page nor in the playground. */
  prepare?: (page: Page) => Promise<unknown>;
}

/** What the script of a chat service does at the least. */
function startChatService(): void {
  const listeners: Record<string, () => void> = {};
  globalThis.zE = (call, name, listener) => {
    if (typeof call === "function") {
      call();
    } else if (call === "webWidget:on") {
      listeners[name as string] = listener as () => void;
    } else if (name === "open") {
      document.body.append(Object.assign(document.createElement("iframe"), { id: "launcher" }));
      listeners.open?.();
    }
  };
}

/** The real one is far away, and its own bytes and time are not ours. */
const answerForChatService = (page: Page) =>
  page.route("https://static.zdassets.com/**", (route) =>
    route.fulfill({ contentType: "text/javascript", body: `(${startChatService})()` }),
  );

const DESCRIPTIONS: Record<string, Description> = {
  template: { kilobytes: 100, ratio: 2 },
  cashier: { kilobytes: 120, first: ".money-item.EUR" },
  "change-display-name": { first: ".input-field.hasValue" },
  "change-address": { first: ".input-field.hasValue" },
  "change-phone": { first: ".input-field.hasValue:enabled" },
  "change-avatar": { first: ".upload-button" },
  "forgot-password": { first: ".input-field", playerId: 0 },
  "user-activation": { first: ".send-codes", playerId: 0, params: { nick: "river" } },
  "user-verification": { first: "#rootUI:has(.hasValue) .upload-button" },
  "tfa-operations": { first: ".enable-tfa-button" },
  "tfa-settings": { kilobytes: 110, first: ".enable-tfa-authentication" },
  form: {
    kilobytes: 130,
    first: ".widget-form:not(.spinner-showed) input",
    playerId: 0,
    props: { baseAction: "v2/registration" },
  },
  "registration-form": { kilobytes: 130, first: ".widget-form:not(.spinner-showed) input", playerId: 0 },
  "promo-list": { kilobytes: 120, first: ".WidgetPromoListItemContainer" },
  promo: { kilobytes: 120, first: ".WidgetPromoRewardListItemContainer", props: { promoId: 7 } },
  referral: { kilobytes: 120, first: ".WidgetReferralInvitePlayersContainer__form" },
  banner: {
    kilobytes: 100,
    first: ".bannerSlide .image",
    props: { bannerPlaceId: "2", bannerInfoJson: toJson(describeBannerPlaces(bannerPlaces)) },
  },
  "casino-game": { kilobytes: 105, first: ".game iframe", props: { gameId: 2, currency: "EUR" } },
  "casino-game-list": { kilobytes: 120, first: ".WidgetCasinoProvidersListItemContainer" },
  "sportsbook-game-list": { kilobytes: 120, first: ".WidgetSportsbookGameListItemContainer" },
  "mini-games": { kilobytes: 120, first: ".pw-mini-games-list > *" },
  "support-chat": { kilobytes: 90, told: "on-open", prepare: answerForChatService },
  "spin-top-winners": { kilobytes: 120, first: ".top-spin-list-item" },
};

const types = [
  ...Object.keys(modules.start),
  ...Object.keys(modules.content).filter((type) => modules.content[type]?.load),
];

export type Widget = Description & { type: string; kilobytes: number; isDescribed: boolean };

/** All widgets that have a program. One that is not described above is looked at as soon as it says "on-rendered". */
export const widgets = types
  .sort()
  .map((type): Widget => ({ type, kilobytes: 115, isDescribed: type in DESCRIPTIONS, ...DESCRIPTIONS[type] }));
