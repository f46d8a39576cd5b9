import type { VNode } from "preact";
import type { ComponentType } from "./components";

/**
 * The protocol between the native client and the page, whole.
 *
 * The client calls `pokerWidgets.send(type, data)` with the messages of `ClientMessages`. The page answers with
 * those of `PageMessages`, which reach the client as addresses:
 *
 * - `poker://<type>/?<field>=<value>&<field>=<value>` with the fields of the message's `data`, in their order;
 *   `poker://<type>` when it has none. Keys and values are written as they are, without percent-encoding.
 *   An "&" that looks like the start of another of the message's fields is written "%26", except in "open-link",
 *   "open-iframe" and "storage-set".
 * - `poker://alert/<text>//<title>` for "on-alert" and "on-error", where each "/" of the text is written "%2F".
 * - `poker://copy-to-clipboard/<text>`.
 */

export type Props = Record<string, unknown>;

/** A message for all widgets of one type. */
interface ForWidgetType<D = unknown> {
  widgetType: string;
  data?: D;
}

/** Who the player is, for pages that lead into an account. */
export interface PlayerParams {
  nick?: string;
  password?: string;
  identityProvider?: string;
  accessToken?: string;
  /** With `false` the page takes note of the player, but does not log them in. */
  allowedLogin?: boolean;
  /** With 1 "forgot-password" asks for a new password that the operator wants. */
  mode?: number | string;
}

/** What the native client tells the page. */
export interface ClientMessages {
  /** The player's language. */
  "change-locale": { locale: string };
  /** Texts that replace the page's own, in every language. */
  "change-converters": { converters?: Record<string, string> };
  /** The session token; empty for a guest. */
  "change-auth": { auth: string };
  "change-player-id": { playerId: number };
  /** Where the operator's web API is. */
  "change-web-api-url": { webApiUrl: string };
  /** The player's details have changed elsewhere: read them again. */
  "update-user-details": undefined;
  /** Plays the sportsbook game whose `id` stands in the `data`; without one the player sees the list. */
  "change-sportsbook-game": { widgetType: string; widgetKey?: string } & Props;
  /** For casino pages of an operator: no widget of ours listens to these three. */
  "change-casino-game": Props;
  "change-casino-selected-categories": Props;
  "change-casino-currency": Props;
  /** New launch params of the widget. */
  "change-params": ForWidgetType<PlayerParams>;
  /** The answer to "show-confirm": 1 for yes, 0 for no. Without an id it answers the newest question. */
  confirm: { id?: number | string; value: number };
  /** The buttons of the client's own window around the page. */
  ok: ForWidgetType;
  open: ForWidgetType;
  close: ForWidgetType;
  /** Read the widget's data again. */
  refresh: ForWidgetType;
  "update-tickets": ForWidgetType;
  /** Show another page or tab of the widget. */
  "change-page": ForWidgetType<{ page?: string }>;
  /** The player to transfer money to. */
  "change-transfer-nick": ForWidgetType<{ nick?: string }>;
  /** The currency in which amounts are shown. */
  "change-currency-for-show": { data: { currency: string } };
  /** The answer to "get-clipboard-text". */
  "clipboard-text": { text?: string };
  /** Another theme: its key, in a field that the operator names. */
  "change-theme": { data: { variant?: string; color?: string; [themeKey: string]: string | undefined } };
  /** New props of a widget; those that are not named stay. */
  "set-props": { widgetType: string; widgetKey?: string; widgetProps?: Props };
  /**
   * The answer to "select-file". The content is a data URL: that of a picture is the `image`, all else the `file`. What is wrong
   * with a file the client tells the player itself, and gives any `error`.
   */
  "file-selected": { id: string; image?: string; file?: string; fileName?: string; error?: string };
  /** The answer to "storage-get". */
  "storage-item": { key: string; value: unknown };
}

export type ClientMessageType = keyof ClientMessages;

/** A message whose `data` becomes the query of the address; what stands beside it stays in the page. */
interface Message<D = Props | undefined> {
  widgetType?: string;
  widgetKey?: string;
  data?: D;
}

/** What the page tells the native client. */
export interface PageMessages {
  /** The page's program has started; the client never gets this one. */
  "on-load": undefined;
  /** The page listens. Whatever it needs to know (session, language, theme) can be sent now. */
  "on-ready": { version: string; clientId: string };
  /** The widget stands on the page: the client can take its own cover away. */
  "on-rendered": undefined;
  /** Show an error alert. */
  "on-error": { title?: string; text?: string };
  /** Show an information alert. */
  "on-alert": { text?: string };
  /** Ask the player; the answer is "confirm" with the same id. */
  "show-confirm": Message<{ id: number; title: string; content: string; confirmText: string; cancelText: string }>;
  /**
   * Let the player pick a file of at most `maxSize` bytes. `acceptFormats` are types and endings, such as "image/*,.pdf".
   * The answer is "file-selected" with the same id.
   */
  "select-file": Message<{ id?: number; acceptFormats: readonly string[]; maxSize: number }>;
  /** Keep a value for the page; `protect` asks for the client's safe storage. */
  "storage-set": Message<{ key: string; value: unknown; protect: boolean }>;
  /** Give the kept value back with "storage-item". */
  "storage-get": Message<{ key: string }>;
  "copy-to-clipboard": Message<{ text: string }>;
  /** Give the clipboard's text with "clipboard-text". */
  "get-clipboard-text": undefined;
  /** The props of a widget have changed. */
  "props-changed": Message<Props>;
  /** Analytics, to be passed on to the service that the operator uses. */
  "analytics-send": Message;
  "analytics-send-event": Message;
  "analytics-send-timing": Message;
  /** The page's language has changed. */
  "change-locale-key": Message<{ [field: string]: string }>;
  /** The session token is no longer valid. */
  "unauthorized-error": undefined;
  /** The player went back from the widget's first page. */
  "on-back": undefined;
  /** Open an address in the system's browser, in a frame of the client, or one of the client's own pages. */
  "open-link": Message<{ url: string; target: string }>;
  "open-iframe": Message<{ url: string; className: string | null }>;
  "show-application-page": Message<{ pageType: string | null; opt: string }>;
  /** The widget has opened, or wants to be closed. */
  "on-open": Message;
  "on-close": Message;
  /** The widget has done its work. With the new display name, or with what the account says after a change of address. */
  "on-complete": Message;
  /** What has become of the support chat's service: its `state` and `provider`. */
  "widget-state-changed": Message;
  /** Other pages that the player needs now. */
  "show-login": Message;
  "show-registration": Message;
  "show-verification": Message;
  "show-enable-tfa": Message;
  "session-refresh": Message;
  "add-money": Message;
  opendepositwindow: Message;
  opencashoutwindow: Message;
  /** What the player has done. */
  "on-register": Message;
  "on-phone-number-changed": Message<{ phoneNumber: string }>;
  "on-user-activated": Message;
  /** The papers have been sent. Your site has yet to look at them. */
  "on-user-verified": Message;
  /** Another second factor protects the account: 71 for codes of an app, 83 by text message, 69 by e-mail; 95 for none. */
  "on-tfa-type-changed": Message<{ tfaType: number }>;
  /** Whether each operation, such as "change-email", asks for a code of it. */
  "on-tfa-operations-changed": Message<{ readonly [operation: string]: boolean | undefined }>;
  /** A code has been redeemed. */
  "on-joined-promotions": Message;
  /** The player wants to know more of a promotion: open the widget "promo" with its id. */
  "on-promo-selected": Message<{ id: number; name: string }>;
  /** The player wants to play: open the widget "casino-game" with its `id`, `currency` and `isDemo`. */
  "on-casino-game-selected": Message;
  "on-casino-selected-categories-changed": Message;
  /** Use a ticket of the player, or pay out its amount, and say "update-tickets". */
  "use-ticket": Message;
  "redeem-ticket": Message;
  "made-deposit": Message;
  "made-cashout": Message;
}

export type PageMessageType = keyof PageMessages;

export type PageMessageData<T extends PageMessageType> = PageMessages[T] extends { data?: infer D } ? D : undefined;

/** Known to clients, but neither sent nor understood by the page. */
export type UnusedMessageType =
  "on-signed-in" | "on-casino-categories-changed" | "on-facebook-login" | "on-google-login" | "open-login-window";

/** What the native client finds as `pokerWidgets` on the page; an empty object until the page has started. */
export interface PageApi {
  /** Hands over a configuration. The first one counts, so call it as soon as the function is there. */
  init(config?: Props): void;
  /** One of the `ClientMessages`. When the call returns, the page has taken note of it. */
  send(type: string, data?: unknown): void;
  /** An element of a widget's root, not yet on the page; null for a kind of root that there is not. */
  render(widgetType: string, props?: object, componentType?: ComponentType): VNode | null;
}

/** The page's side of the bridge to the native client. */
export interface HostBridge {
  createPokerWidget(): PageApi;
  send<T extends PageMessageType>(type: T, message?: PageMessages[T]): void;
  render(widgetType: string, props?: object, componentType?: ComponentType): VNode | null;
}

declare global {
  var pokerWidgets: Partial<PageApi>;
}

declare module "./params" {
  interface Params {
    pokerWidgets: HostBridge;
  }
}
