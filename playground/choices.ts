import { operator } from "#operator";
import { modules } from "../src/modules";
import { type Operator, operator as usualOperator, type WidgetSettings } from "../src/operator";
import { IdentityProvider } from "../src/runtime/enums/identity-provider";
import type { UiThemeKey } from "../src/runtime/names/theme-keys";
import type { WidgetType } from "../src/runtime/names/widget-types";
import { languageNames } from "../src/ui/controls/select/language-names";
import { FIELD_NAMES } from "../src/widgets/access/user-verification/fields";
import { TfaOperation } from "../src/widgets/tfa/operations";
import { MANNERS, type Manner } from "./native-client/native-client";
import { bannerPlaces } from "./web-api/data/banners";
import { createGames, liveFeed, oddGames, sportsbookGames } from "./web-api/data/casino";
import { currencies, manyCurrencies } from "./web-api/data/currencies";
import { promotions } from "./web-api/data/promotions";
import { lobbyOptions } from "./web-api/data/site";
import { toJson } from "./web-api/documents";
import { describeBannerPlaces } from "./web-api/endpoints/banners";
import { TROUBLES, type TroubleKind } from "./web-api/troubles";
import type { Changes, Data } from "./web-api/world";

/** A device as the page sees it: the size of its screen, and what its web view says of itself. */
export interface Device {
  label: string;
  width: number;
  height: number;
  navigator: { userAgent: string; platform: string; maxTouchPoints: number };
}

const ENGINE = "AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0";

export const DEVICES = {
  phone: {
    label: "Phone",
    width: 390,
    height: 844,
    navigator: {
      userAgent: `Mozilla/5.0 (Linux; Android 14; K) ${ENGINE} Mobile Safari/537.36`,
      platform: "Linux armv8l",
      maxTouchPoints: 5,
    },
  },
  tablet: {
    label: "Tablet",
    width: 1024,
    height: 768,
    navigator: {
      userAgent: `Mozilla/5.0 (Linux; Android 14; K) ${ENGINE} Safari/537.36`,
      platform: "Linux armv8l",
      maxTouchPoints: 5,
    },
  },
  desktop: {
    label: "Desktop",
    width: 1280,
    height: 800,
    navigator: {
      userAgent: `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${ENGINE} Safari/537.36`,
      platform: "Win32",
      maxTouchPoints: 0,
    },
  },
} satisfies Record<string, Device>;

export type Design = keyof typeof DEVICES;

/** Not a widget: the page of all controls. */
export const CONTROLS = "all controls";

/** The widgets that have a program. */
export const WIDGETS: readonly string[] = [
  ...[
    ...Object.keys(modules.start),
    ...Object.keys(modules.content).filter((type) => modules.content[type]?.load),
  ].sort(),
  CONTROLS,
];

/** The page of controls stands in the place of the template widget. */
export const widgetType = ({ widget }: Pick<Choices, "widget">) => (widget === CONTROLS ? "template" : widget);

type Size = [width: number, height: number];

const onDesktop = { desktop: [564, 600] } satisfies Partial<Record<Design, Size>>;

const everywhere = (phone: Size, other: Size) => ({ phone, tablet: other, desktop: other });

/** The sizes of the small windows in which the client opens some widgets. */
const WINDOWS: Record<string, Partial<Record<Design, Size>>> = {
  "change-display-name": everywhere([360, 189], [400, 210]),
  "forgot-password": everywhere([360, 320], [500, 320]),
  "user-activation": everywhere([360, 320], [564, 320]),
  "change-address": onDesktop,
  "change-phone": onDesktop,
  "change-avatar": onDesktop,
  "user-verification": onDesktop,
  "registration-form": onDesktop,
  form: onDesktop,
  "support-chat": onDesktop,
  "tfa-operations": { desktop: [560, 460] },
  "tfa-settings": { desktop: [640, 500] },
  "mini-games": { tablet: [360, 640], desktop: [360, 640] },
  "spin-top-winners": { tablet: [528, 640], desktop: [528, 640] },
  referral: { tablet: [920, 640], desktop: [1024, 640] },
  banner: everywhere([390, 83], [564, 120]),
};

/** The others fill the screen. */
export const windowSize = (choices: Pick<Choices, "widget" | "design" | "operator">): Size | undefined =>
  findOperator(choices)?.size ?? WINDOWS[choices.widget]?.[choices.design];

/** The languages that the page has names for, each in its own. */
export const LANGUAGES: Record<string, string> = Object.fromEntries(
  Object.entries(languageNames).map(([key, name]) => [key.slice("LOCALE.".length), name]),
);

/** The end of a theme's key: "BLUE_WHITE". */
export type Colour = UiThemeKey extends `UI_${"PHONE" | "TABLET"}_${infer C}` ? C : never;

/** The colours that themes come in; the first is the one that the page starts with. */
export const COLOURS = Object.fromEntries(
  Object.keys(modules.themes)
    .map((key) => key.replace(/^UI_[A-Z]+_/, ""))
    .map((colour) => [colour, colour.charAt(0) + colour.slice(1).toLowerCase().replace("_", " on ")]),
) as Record<Colour, string>;

export function themeKey(design: Design, colour: Colour): UiThemeKey {
  return `UI_${design === "phone" ? "PHONE" : "TABLET"}_${colour}`;
}

/** By id. Nobody has the id 0. */
export const labelPlayers = (players: Data["players"]): Record<string, string> => ({
  0: "Signed out",
  ...Object.fromEntries(
    Object.entries(players).map(([id, { details, about }]) => [id, `${details.displayName}: ${about}`]),
  ),
});

/** New players are nobody yet. */
const isForGuests = (widget: string) => ["registration-form", "form"].includes(widget);

/** Who is in front of a widget that takes the place of another one. */
export function nextPlayer(widget: string, { widget: former, player }: Pick<Choices, "widget" | "player">): string {
  if (isForGuests(widget)) {
    return "0";
  }
  return isForGuests(former) && player === "0" ? "1" : player;
}

/** The currencies that amounts can be shown in, by their codes. */
export const CURRENCIES: Record<string, string> = {
  "": "Their own",
  ...Object.fromEntries(currencies.map(({ isoCode, texts }) => [isoCode, texts.en.fullName])),
};

/** How many currencies the site has. Its points are none. */
export const SITES = {
  few: { label: "A few", currencies },
  one: { label: "One", currencies: currencies.filter(({ isoCode }) => ["EUR", "CGP"].includes(isoCode)) },
  many: { label: "A dozen", currencies: manyCurrencies },
};

interface OperatorChoice {
  label: string;
  /** What they have decided when they built the page. */
  operator?: Partial<Operator>;
  /** What their web API says. */
  data?: Changes<Data>;
  /** What their client tells the widget. */
  props?: Record<string, unknown>;
  /** The room that it leaves for the widget. */
  size?: Size;
  /** What is wrong with the script of the chat service. */
  chatManner?: string;
}

export function withParams(widget: WidgetType, params: WidgetSettings): Pick<Operator, "moduleParams"> {
  const entries = Object.entries(params).map(([name, value]) => [`widget-${widget}[${name}]`, value]);
  return { moduleParams: Object.fromEntries(entries) };
}

function activatedBy(userActivationType: string): Changes<Data> {
  return { lobbyOptions: { other: { userActivationType } } };
}

/** Page and web API have to agree on whether there is a code. */
function verifiedBy(label: string, params: { use2FA: boolean; verificationFields?: readonly string[] }) {
  return { label, operator: withParams("user-verification", params), data: { verifiesByCode: params.use2FA } };
}

const allowedOperations = Object.values(TfaOperation);

/** Without campaigns players are sent to a page of the operator's site, if there is one. */
const explainsReferral = (referralCampaignAccessUrl: string): Changes<Data> => ({
  lobbyOptions: { customOptions: { referralCampaignAccessUrl } },
});

/** The sizes of places that are no strip. */
const BANNER_SIZES: Record<string, Size> = { news: [390, 160], sidebar: [160, 600], "table-strip": [728, 90] };

/** Where the client shows banners. It has read the place before the page opens. */
const bannerChoices = bannerPlaces.map((place): [string, OperatorChoice] => {
  const bannerInfoJson = toJson(describeBannerPlaces([place]));
  return [
    place.code,
    { label: place.code, props: { bannerPlaceId: place.id, bannerInfoJson }, size: BANNER_SIZES[place.code] },
  ];
});

/** By id, as the list of promotions names them. */
const promotionChoices = promotions.map(({ id, name }): [string, OperatorChoice] => [
  `promotion-${id}`,
  { label: name, props: { promoId: id } },
]);

/** As many games as a large operator has. */
const largeCasino = { casino: createGames(5000), lobbyOptions: { customOptions: liveFeed } };

const inFrames = {
  ...largeCasino,
  casino: {
    ...largeCasino.casino,
    games: largeCasino.casino.games.map((game) => ({ ...game, launchOptions: { strategy: "iframe" } })),
  },
};

const listsGames = (label: string, choice: Omit<OperatorChoice, "label"> = {}): OperatorChoice => ({
  label,
  data: largeCasino,
  ...choice,
});

/** What the address of a page says of the game that it is to play. */
export const describeGame = (game: Record<string, string>): string =>
  new URLSearchParams(Object.entries(game).map(([name, value]) => [`widget-casino-game[${name}]`, value])).toString();

/** By its id, for money and for fun. */
const gameChoices = oddGames.flatMap(({ title }, index): [string, OperatorChoice][] =>
  [false, true].map((isDemo) => [
    `${isDemo ? "fun" : "money"}-${index + 1}`,
    { label: `${title}, for ${isDemo ? "fun" : "money"}`, props: { gameId: index + 1, currency: "EUR", isDemo } },
  ]),
);

/** By the name that the client uses. */
const CHATS = { zendesk: "Zendesk", freshdesk: "Freshdesk", facebook: "Facebook", livechat: "LiveChat" };

/** What can be wrong with any of them once its script is there. */
const CHAT_MANNERS = {
  silent: "never starts",
  frameless: "never draws its window",
  throws: "breaks off",
};

const usesChat = (label: string, provider: string, choice: Omit<OperatorChoice, "label"> = {}): OperatorChoice => ({
  label,
  operator: withParams("support-chat", { provider }),
  data: { lobbyOptions },
  ...choice,
});

const chatTroubles = Object.entries(CHATS).flatMap(([provider, name]) =>
  Object.entries(CHAT_MANNERS).map(([chatManner, trouble]): [string, OperatorChoice] => [
    `${provider}-${chatManner}`,
    usesChat(`${name} ${trouble}`, provider, { chatManner }),
  ]),
);

const baseCashier = { base: { label: "Base", operator: { cashierLevel: "base" } } } satisfies Record<
  string,
  OperatorChoice
>;

/** How operators differ, by widget. The first one is the usual one. */
export const OPERATORS: Record<string, Record<string, OperatorChoice>> = {
  cashier: {
    // Who has no file of their own yet wants to see deposits, which the page as it is built does not take.
    ...(operator === usualOperator && baseCashier),
    built: { label: "As it is built" },
    zorvek: { label: "Zorvek", operator: { cashierLevel: "zorvek" } },
    ...baseCashier,
    everything: {
      label: "Quillfen with all there is",
      operator: {
        cashierLevel: "quillfen",
        ...withParams("cashier", {
          cashierTabs: ["status", "deposit", "cashout", "transfer", "exchange", "history", "redeem-codes"],
          openDepositInIFrame: false,
          allowPlayerPoints: true,
          showBonusColumn: true,
          allowTransferAutoLimits: true,
        }),
      },
    },
  },
  "forgot-password": {
    email: { label: "Restores by e-mail" },
    phone: {
      label: "Restores by phone",
      operator: withParams("forgot-password", { passwordRestoreType: "phone" }),
    },
    phoneAlone: {
      label: "By phone, without countries",
      operator: withParams("forgot-password", { passwordRestoreType: "phone", useCountrySelector: false }),
    },
  },
  "user-activation": {
    phone: { label: "Activates by phone", data: activatedBy("phone") },
    email: { label: "Activates by e-mail", data: activatedBy("email") },
  },
  "registration-form": {
    usual: { label: "Has a new player" },
    known: { label: "Knows a login", props: { login: "halfway", password: "half-a-river" } },
    provider: {
      label: "Knows a provider's account",
      props: {
        identityProvider: IdentityProvider.GOOGLE,
        accessToken: "token-of-the-provider",
        defaultValues: { email: "ada@example.com" },
      },
    },
  },
  form: { usual: { label: "Registers players", props: { baseAction: "v2/registration" } } },
  "tfa-operations": {
    usual: { label: "Protects the login" },
    all: { label: "Protects all there is", operator: withParams("tfa-operations", { allowedOperations }) },
  },
  "tfa-settings": {
    usual: { label: "Protects the login" },
    all: { label: "Protects all there is", operator: withParams("tfa-settings", { allowedOperations }) },
    defaults: {
      label: "Begins with its own choice",
      operator: withParams("tfa-settings", { setDefaultTfaOperations: true, displayTfaOperations: false }),
    },
  },
  "mini-games": {
    usual: { label: "Shows tiles and currencies" },
    all: {
      label: "Shows all there is",
      operator: withParams("mini-games", {
        showBalance: true,
        showCloseButton: true,
        showGameHeader: true,
        closeGames: true,
      }),
    },
  },
  "promo-list": {
    usual: { label: "Joins at once" },
    asks: { label: "Asks before a join", operator: withParams("promo-list", { needConfirmForJoin: true }) },
    joined: { label: "Shows what was joined", props: { mode: "joined", promotionIds: [12, 13, 36] } },
  },
  promo: {
    ...Object.fromEntries(promotionChoices),
    tabs: {
      label: "Has a tab for the description",
      operator: withParams("promo", { promoTabs: ["prt-description", "prt-rewards"] }),
      props: { promoId: 7 },
    },
    unknown: { label: "Names a promotion that is none", props: { promoId: 999 } },
  },
  referral: {
    usual: { label: "The usual programme", data: explainsReferral("") },
    sharing: {
      label: "Shares links",
      operator: withParams("referral", { fbSharing: true, waSharing: true }),
      data: explainsReferral("https://example.com/friends?from=app&campaign=none"),
    },
  },
  banner: Object.fromEntries(bannerChoices),
  "casino-game": {
    ...Object.fromEntries(gameChoices),
    sportsbook: { label: "The sportsbook", props: { gameKey: "sportsbook", currency: -1, defaultStrategy: "iframe" } },
    address: { label: "What the address names", data: largeCasino },
  },
  "casino-game-list": {
    usual: listsGames("All games"),
    provider: listsGames("Begins with a provider", { props: { provider: "pragmaticplay" } }),
    category: listsGames("Begins with a category", {
      props: { category: "live_dealer", page: "pwcp-categories-list" },
    }),
    favorites: listsGames("Begins with favourites", { props: { page: "pwcp-favorites-list" } }),
    autoplay: listsGames("Plays the first game at once", {
      operator: withParams("casino-game-list", { widgetCasinoAutoPlayFirstGame: true }),
      data: inFrames,
    }),
    inside: listsGames("Games are played inside the list", { data: inFrames }),
    inPlace: listsGames("Games take the place of the page", {
      operator: withParams("casino-game-list", { changeLocationWhenOpeningCasinoGames: true }),
    }),
  },
  "sportsbook-game-list": {
    usual: { label: "Ten games", data: { casino: { sportsbookGames } } },
    one: { label: "One game", data: { casino: { sportsbookGames: sportsbookGames.slice(0, 1) } } },
    search: {
      label: "Ten games and a search",
      data: { casino: { sportsbookGames } },
      operator: withParams("sportsbook-game-list", { useSearchFilter: true }),
    },
  },
  "support-chat": {
    ...Object.fromEntries(Object.entries(CHATS).map(([provider, name]) => [provider, usesChat(name, provider)])),
    keyless: usesChat("Zendesk without a key", "zendesk", {
      data: { lobbyOptions: { customOptions: { zendeskWebWidgetKey: "" } } },
    }),
    unknown: usesChat("A service that nobody knows", "pigeon"),
    ...Object.fromEntries(chatTroubles),
  },
  "user-verification": {
    usual: verifiedBy("The usual fields", { use2FA: false }),
    code: verifiedBy("The usual fields and a code", { use2FA: true }),
    all: verifiedBy("All fields and a code", { use2FA: true, verificationFields: FIELD_NAMES }),
  },
};

export const findOperator = ({ widget, operator }: Pick<Choices, "widget" | "operator">): OperatorChoice | undefined =>
  OPERATORS[widget]?.[operator];

/** Whose pages and scripts belong to somebody else: payments, games and chats. */
export const hasProviders = (widget: string): boolean =>
  ["cashier", "casino-game", "casino-game-list", "sportsbook-game-list", "mini-games", "support-chat"].includes(widget);

/** How the web API answers, and how providers of payments, games and chats do. */
export const API_STATES = { fine: "Fine", ...TROUBLES };

export interface Choices {
  widget: string;
  language: string;
  design: Design;
  colour: Colour;
  player: string;
  currency: string;
  site: keyof typeof SITES;
  /** One of those that the widget has. */
  operator: string;
  webApi: "fine" | TroubleKind;
  /** The same of the providers. */
  providers: "fine" | TroubleKind;
  /** How the client tells the session. */
  manner: Manner;
  /** What the page's address says besides, such as "promoId=3". */
  params: string;
}

/** The choices live in the playground's address, so that they survive a reload and can be passed on. */
export function readChoices(players: Data["players"]): Choices {
  const query = new URLSearchParams(location.search);
  const pick = <T extends string>(name: string, allowed: readonly T[], usual = allowed[0]!): T =>
    allowed.find((value) => value === query.get(name)) ?? usual;
  const widget = pick("widget", WIDGETS, "cashier");
  return {
    widget,
    language: pick("language", Object.keys(LANGUAGES)),
    design: pick("design", keysOf(DEVICES)),
    colour: pick("colour", keysOf(COLOURS)),
    player: pick("player", Object.keys(labelPlayers(players)), nextPlayer(widget, { widget, player: "1" })),
    currency: pick("currency", Object.keys(CURRENCIES)),
    site: pick("site", keysOf(SITES)),
    operator: pick("operator", keysOf(OPERATORS[widget] ?? { "": null })),
    webApi: pick("webApi", keysOf(API_STATES)),
    providers: pick("providers", keysOf(API_STATES)),
    manner: pick("manner", keysOf(MANNERS)),
    params: query.get("params") ?? "",
  };
}

export function keepChoices(choices: Choices): void {
  history.replaceState(null, "", `?${new URLSearchParams({ ...choices })}`);
}

function keysOf<T extends object>(table: T): (keyof T & string)[] {
  return Object.keys(table) as (keyof T & string)[];
}
