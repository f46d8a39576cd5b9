/*
 * Supplies sample data for the messages that a client can send to the page, and the names they are
 * sent under. Two of those names depend on the operator, so they are read from its configuration.
 */
import { operator } from "#operator";
import type { ClientMessages, ClientMessageType } from "../src/runtime/names/host-messages";

const { converters, themeKey } = operator.wireNames;

/** One example of every message that a client may send, to start from. */
export function exampleMessages(widgetType: string): { [T in ClientMessageType]: ClientMessages[T] } {
  // The return type asks for an entry per message type, so a new type doesn't compile until it has
  // an example. A message without data is listed as undefined: its key has to exist, because the
  // form builds its choice from the keys.
  return {
    "change-locale": { locale: "es" },
    "change-converters": { [converters]: { "pw-title": "Another text" } },
    "change-auth": { auth: "another-session" },
    "change-player-id": { playerId: 2 },
    "change-web-api-url": { webApiUrl: `${location.origin}/web-api/another` },
    "update-user-details": undefined,
    "change-casino-game": { gameId: 1 },
    "change-sportsbook-game": { widgetType: "sportsbook-game-list", data: { id: 3 } },
    "change-casino-selected-categories": { categories: ["slots"] },
    "change-casino-currency": { currency: "EUR" },
    "change-params": { widgetType, data: {} },
    confirm: { id: 1, value: 1 },
    ok: { widgetType },
    open: { widgetType },
    close: { widgetType },
    refresh: { widgetType },
    "update-tickets": { widgetType },
    "change-page": { widgetType, data: { page: "" } },
    "change-transfer-nick": { widgetType: "cashier", data: { nick: "Monsoon" } },
    "change-currency-for-show": { data: { currency: "EUR" } },
    "clipboard-text": { text: "From the clipboard" },
    "change-theme": { data: { [themeKey]: "UI_PHONE_BLUE" } },
    "set-props": { widgetType, widgetKey: "0", widgetProps: {} },
    "file-selected": { id: "1", image: "data:image/gif;base64,R0lGODlhAQABAAAAACw=", fileName: "dot.gif" },
    "storage-item": { key: "example", value: "kept" },
  };
}

/** The name under which this operator's clients send a message. */
export function wireType(type: ClientMessageType): string {
  // If the operator's word were "labels", the message would go out as "change-labels", with its
  // data under "labels" as well. Other types keep their name.
  return type === "change-converters" ? `change-${converters}` : type;
}
