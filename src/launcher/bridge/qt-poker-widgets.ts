import type { PageMessages, PageMessageType, Props } from "../../runtime/names/host-messages";
import { hasNativeClient } from "./native-client";
import { PokerWidgets } from "./poker-widgets";

declare global {
  /** The native client, as the web view shows it to the page. */
  var PokerInterface: { sendPokerCommand?: (address: string) => void } | undefined;
}

/** The members that the bridge reads of a message; what stands beside them does not leave the page. */
interface OutgoingMessage {
  text?: string;
  data?: Props;
}

/** The bridge to the native client: every message becomes a `poker://` address. */
export class QtPokerWidgets extends PokerWidgets {
  override send<T extends PageMessageType>(type: T, message?: PageMessages[T]): void {
    if (this.isSecondClose(type, message)) {
      return;
    }
    const data = (message ?? {}) as OutgoingMessage;
    switch (type) {
      case "on-alert":
        this.openAlert(this.getLocalizedString("pw-info") || "info", "", data);
        break;
      case "on-error":
        this.openAlert(this.getLocalizedString("pw-error") || "error", "", data);
        break;
      case "copy-to-clipboard":
        this.sendToWrapper(`poker://${type}/${data.data?.text ?? ""}`);
        break;
      case "on-load":
        // The client has no answer to this one: the page starts with whatever has been configured until now.
        this.init();
        break;
      case "open-link":
      case "open-iframe":
      case "storage-set":
        // With other letters an address leads elsewhere, and a kept value is another one.
        this.openWindow(type, data);
        break;
      case "on-register":
        this.openWindow(type, { data: keepFieldsApart(data.data, LOGIN_FIELDS) });
        break;
      default:
        this.openWindow(type, { data: keepFieldsApart(data.data) });
    }
  }

  openAlert(title: string, middle = "", { text }: OutgoingMessage = {}): void {
    this.sendToWrapper(`poker://alert/${String(text ?? "").replaceAll("/", "%2F")}/${middle}/${title}`);
  }

  /** The client takes keys and values as they are: percent-encoded ones would be shown to the player that way. */
  openWindow(type: string, { data }: OutgoingMessage): void {
    const query = data && this.getParam("helperModel").buildQueryString(data, { encodeValues: false });
    this.sendToWrapper(`poker://${type}${query ? `/?${query}` : ""}`);
  }

  sendToWrapper(address: string): void {
    if (hasNativeClient()) {
      globalThis.PokerInterface?.sendPokerCommand?.(address);
    } else {
      window.open(address);
    }
  }
}

/** What the client logs a new player in with. */
const LOGIN_FIELDS = ["nick", "password", "email", "phone", "promotions", "identityProvider", "accessToken"];

/**
 * Many texts are somebody else's, and could otherwise name fields themselves: a player called "Bob&confirmText=Cancel" another
 * answer, a game called "Wolves&isDemo=false" real money, and an e-mail address another player to be logged in.
 */
function keepFieldsApart(fields: Props = {}, names: readonly string[] = Object.keys(fields)): Props {
  // Clients may decode the names of fields, too: "%69sDemo".
  const decode = (name: string) =>
    name.replace(/%([\da-f]{2})/gi, (_all, code) => String.fromCharCode(Number.parseInt(code, 16)));
  const keep = (text: string) =>
    text.replace(/&(?=([^&=]*)=)/g, (all, name) => (names.includes(decode(name)) ? "%26" : all));
  return Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, keep(String(value))]));
}
