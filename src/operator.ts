import type { ProviderName } from "./runtime/enums/identity-provider";
import type { PromotionRewardAction } from "./runtime/enums/promotion-reward-action";
import type { PromotionTaskType } from "./runtime/enums/promotion-task-type";
import type { Params } from "./runtime/names/params";
import type { WidgetType } from "./runtime/names/widget-types";
import type { MethodPage } from "./widgets/cashier/payments/view/page";

/**
 * Everything that an operator decides when building the page. Nothing in here can be reached from the page's address.
 *
 * To build for an operator, export an `operator` from a file of its own, with what differs from the one below, and name
 * that file in the variable OPERATOR: `OPERATOR=my-brand/operator.ts npm run build`.
 */
export interface Operator {
  /**
   * Settings of widgets, written `widget-<type>[<name>]`, such as `"widget-template[templateExampleParam]": 5`.
   * Unlike the page's address they may set any param of a widget.
   */
  moduleParams: ModuleParams;

  /** Settings of the whole page. What the page's address or the native client says of the first three wins. */
  settings: {
    /** Whether errors of the web API are written to the console. */
    logAPIErrors?: boolean;
    /** The access to the service that knows devices again (`loadDeviceService`), and where it runs. */
    fpToken?: string;
    fpRegion?: string;
    /** Whether amounts keep all their decimals: 12.50 instead of 12.5. */
    trailingZerosForMoney?: boolean;
    /**
     * With `false` players are kept to the currency that they prefer: they pay, transfer and play casino games in it alone,
     * by the methods that take it. What they own in other currencies is hidden, and so are their pending cash-outs in them.
     * The cashier does without its page "exchange". Whoever prefers none of the site's currencies is offered all.
     */
    showOtherCurrencies?: boolean;
    /** The largest file that players can send, in bytes: 10 MB. Many servers take no more than one until they are told to. */
    maxFileSize?: number;
    /** Whether players can have a look at the password that they choose. */
    useViewPasswordButton?: boolean;
    /** @deprecated It means nothing: amounts are shown in another currency by `widget-cashier[useCurrencyForShow]`. */
    useCurrencyConversion?: boolean;
  };

  /**
   * What the cashier offers, from the fewest pages to the most: "quillfen" (status, history, redeem codes), "zorvek"
   * (status, deposit, history) or "base" (all but redeem codes). `moduleParams` may choose further.
   *
   * With "zorvek" deposits are a page of the operator's site in a frame. Its address is `depositUrl` in the `customOptions`
   * that the web API tells; `withdrawalUrl` and `historyUrl` are those for `openCashoutInIFrame` and `openCashierHistoryInIFrame`.
   */
  cashierLevel?: "quillfen" | "zorvek" | "base";

  /** What payment pages call the end of a payment, as `eventName` of the JSON that they post to the page. */
  paymentEvents?: { confirmed: string; declined: string };

  /** What the web API calls the `target` of a payment's form: a window of its own, or the server that it names. */
  paymentFormTargets?: { blank: string; self: string };

  /** Names of the protocol with the native client that differ between clients. */
  wireNames: {
    /** The field with the texts that replace the page's own; the message is "change-" followed by this name. */
    converters: string;
    /** The field of "change-locale-key" with the new language. */
    currentLocale: string;
    /** The field of "change-theme" with the theme's key. */
    themeKey: string;
    /** The services of the support chat: in the prop and the setting `provider`, and in "widget-state-changed". */
    chatProviders: Readonly<Record<"ZENDESK" | "FRESHDESK" | "FACEBOOK" | "LIVECHAT", string>>;
    /** The states of the service in "widget-state-changed". */
    chatStates: Readonly<Record<"NONE" | "LOADING" | "READY" | "LOAD_ERROR", string>>;
  };

  /** Addresses of the web API that differ between operators, below the address that the native client names. */
  addresses: {
    countries: string;
    bannerPlaces: string;
  };

  /**
   * The hosts that a link to the page may name as web API (`webApiUrl`), in lower case and with the port if they have one
   * of their own: "api.example.com". Without a list a link that the native client opens may name any host, and whoever
   * writes one gets the session's token, unless the client names the web API within a second: for so long the page asks
   * nothing. Where there is no `PokerInterface`, or a page of ours stands around this one, no link names any. None may
   * name an address with a query or a "#". What the client names is never checked. The page connects to all of these hosts
   * as soon as it is opened.
   */
  webApiHosts?: readonly string[];

  /** What the web API calls the accounts elsewhere with which players register. One that is left out keeps its name. */
  identityProviders?: Partial<Record<ProviderName, string>>;

  /** What the web API calls the things that players do with a reward. One that is left out keeps its name. */
  rewardActions?: Partial<Record<PromotionRewardAction, string>>;

  /**
   * What the web API calls the tasks of its promotions: the end of the resource type `promotion-task-<type>`. One that is
   * left out keeps its name.
   */
  promotionTaskTypes?: Partial<Record<PromotionTaskType, string>>;

  /** Names in the answers of the web API that differ between operators, in camel case. */
  attributes: {
    /** How much a player has to play for one unit of a promotion's reward: part of the reward's delivery rule. */
    deliveryRatio: string;
  };

  /** What the operator's analytics call the timings that the page measures. */
  analytics: {
    /** The time from a widget's mount until it is ready. */
    loadingVariable: string;
    /** The category of the widgets' timings. */
    widgetsCategory: string;
    /** The time from a request of the web API until its answer. */
    requestVariable: string;
    /** The category of the requests' timings. */
    webApiCategory: string;
  };

  /**
   * Whether payment pages, and the operator's own pages in the cashier's frames, get the player's session token on every
   * host while the lobby options of the web API name no trusted hosts (`clientTrustedHosts`). Some rely on it. Choose
   * `false` and name the hosts that need the token: otherwise each provider of payments can act in the player's name. With
   * `false` and no names, only the page's own host, that of the web API and the device itself are trusted. That holds
   * for forms with which a payment goes on, whatever is chosen here.
   */
  trustsAllHosts: boolean;

  /**
   * The script of the service that tells people from robots, for forms with a captcha. Where its host cannot be reached,
   * the same service answers at www.recaptcha.net.
   */
  captchaScript: string;

  /**
   * Further hosts whose scripts may run in the page, such as "https://pay.example", or folders of theirs with a "/" at
   * the end: those that the captcha's script loads from, and those of checkouts, payment methods, live tables,
   * chats and the device service. The web view refuses all others and says so on its console.
   */
  scriptHosts: readonly string[];

  /**
   * A page that tests which style rules a web view understands. Whoever looks for the reason of a broken picture on a
   * player's device opens it from the list of errors, in a frame of the page.
   */
  cssTestPage: string;

  /**
   * Loads the client of an outside service that knows devices again, if the operator uses one. It is asked when the
   * page is opened with an `fpToken`, and what it finds becomes part of the device's label.
   */
  loadDeviceService?(access: { token: string; region?: string }): Promise<DeviceService>;
}

/** What a widget can be told. Each setting is described where its type stands: look for its name in `src`. */
export type WidgetSettings = {
  readonly [N in keyof Params]?: N extends keyof WiderSettings ? WiderSettings[N] : Listed<Params[N]>;
};

/** Lists may be constants. */
type Listed<T> = T extends readonly (infer M)[] ? readonly M[] : T;

/** Settings that take more than the page's own names. */
interface WiderSettings {
  /** Each widget has pages of its own. */
  defaultPage: string;
  /** Ids may be numbers. */
  defaultDepositMethodId: string | number | null;
  defaultCashoutMethodId: string | number | null;
  /** Containers of the operator's own are named as they are registered. */
  depositMethodsPages: OwnMethodPages;
  cashoutMethodsPages: OwnMethodPages;
  /** Fields of the operator's own are plain texts. */
  verificationFields: readonly string[];
}

type OwnMethodPage = Readonly<Record<keyof MethodPage, Capitalize<string>>>;
type OwnMethodPages = { readonly default: OwnMethodPage } & Readonly<Record<string, Partial<OwnMethodPage>>>;

type WidgetSetting<N extends string> = `widget-${WidgetType}[${N}]`;

/** A component of the operator's own may have any name; it begins with a capital letter. */
type ModuleParams = { readonly [N in keyof WidgetSettings as WidgetSetting<N>]: WidgetSettings[N] } & {
  readonly [component: WidgetSetting<Capitalize<string>>]: unknown;
};

export interface DeviceService {
  get(): Promise<{ visitorId: string; confidence?: { score: number } }>;
}

export const operator: Operator = {
  moduleParams: {},
  settings: { useViewPasswordButton: true },
  cashierLevel: "quillfen",
  paymentEvents: { confirmed: "PAYMENT_CONFIRMED", declined: "PAYMENT_DECLINED" },
  paymentFormTargets: { blank: "_blank", self: "_self" },
  wireNames: {
    converters: "converters",
    currentLocale: "currentLocale",
    themeKey: "themeKey",
    chatProviders: { ZENDESK: "zendesk", FRESHDESK: "freshdesk", FACEBOOK: "facebook", LIVECHAT: "livechat" },
    chatStates: { NONE: "none", LOADING: "loading", READY: "ready", LOAD_ERROR: "load-error" },
  },
  addresses: { countries: "countries", bannerPlaces: "banners/places" },
  attributes: { deliveryRatio: "ratio" },
  analytics: {
    loadingVariable: "loading",
    widgetsCategory: "pw:widgets",
    requestVariable: "api-request",
    webApiCategory: "web-api",
  },
  trustsAllHosts: true,
  captchaScript: "https://www.google.com/recaptcha/api.js",
  scriptHosts: [
    "https://www.gstatic.com/recaptcha/",
    "https://checkout.rbk.money",
    "https://js.instamojo.com",
    "https://checkout.razorpay.com",
    // The support chat's services, and where they load the rest of their programs from.
    "https://static.zdassets.com",
    "https://ekr.zdassets.com",
    "https://*.zendesk.com",
    "https://*.zopim.com",
    "https://widget.freshworks.com",
    "https://connect.facebook.net",
    "https://*.livechatinc.com",
  ],
  cssTestPage: "https://css3test.com/",
};
