import { operator } from "#operator";
import type { ClientMessages, ClientMessageType } from "../../src/runtime/names/host-messages";
import { parseCommand } from "./commands";

/** What the client knows and the page has to be told. */
export interface Session {
  webApiUrl?: string;
  locale?: string;
  /** The session token; empty for a guest. */
  auth?: string;
  /** 0 for a guest. */
  playerId?: number;
  themeKey?: string;
  /** The ISO code of the currency that amounts are shown in; empty for each amount's own. */
  currencyForShow?: string;
  /** What the client knows of the player in front of a form for guests. */
  props?: ClientMessages["set-props"];
}

export interface Question {
  title: string;
  content: string;
  confirmText: string;
  cancelText: string;
}

export interface PickedFile {
  name: string;
  /** In bytes. */
  size: number;
  /** The content as a data URL. */
  read(): Promise<string>;
}

/** What the client leaves to the person in front of it, and to the system around it. */
export interface Surroundings {
  alert(title: string, text: string): void;
  confirm(question: Question): Promise<boolean>;
  /** `accept` holds types and file-name extensions, separated by commas. Undefined when nothing was picked. */
  pickFile(accept: string): Promise<PickedFile | undefined>;
  /** What happens to a ticket at the tables: it is used there, or redeemed for its amount. */
  spendTicket?(id: number, isRedeemed: boolean): Promise<void>;
  /** Another session for the same player, by its token. Nothing for a guest. */
  renewToken?(): Promise<string | undefined>;
  /** The page shows another language now. */
  localeChanged?(locale: string): void;
  /** The system's clipboard. It may refuse; the client has one of its own as well. */
  clipboard?: Pick<Clipboard, "readText" | "writeText">;
}

export type SendToPage = <T extends ClientMessageType>(type: T, data: ClientMessages[T]) => void;

/** How clients differ in telling their session: which message comes how many milliseconds late. */
export const MANNERS = {
  prompt: { label: "All at once", late: {} },
  lateProps: { label: "The widget's props last", late: { "set-props": 1500 } },
  lateWebApi: { label: "The web API last", late: { "change-web-api-url": 400 } },
  latePlayer: { label: "The player after the token", late: { "change-player-id": 60 } },
  lateToken: { label: "The token after the player", late: { "change-auth": 60 } },
} satisfies Record<string, { label: string; late: { [T in ClientMessageType]?: number } }>;

export type Manner = keyof typeof MANNERS;

/** Behaves towards the page as a native client does. Knows no page and no window, so that tests can drive it too. */
export class NativeClient {
  readonly storage = new Map<string, string>();
  /** Told to every page as soon as it listens. */
  session: Session;
  manner: Manner = "prompt";
  readonly #send: SendToPage;
  readonly #surroundings: Surroundings;
  #clipboard = "";

  constructor(send: SendToPage, surroundings: Surroundings, session: Session = {}) {
    this.#send = send;
    this.#surroundings = surroundings;
    this.session = session;
  }

  /** Changes the session while the page runs. */
  update(changes: Session): void {
    this.session = { ...this.session, ...changes };
    this.#tell(changes);
  }

  /** Takes a command of the page; resolves when it has been answered. */
  async receive(address: string): Promise<void> {
    const command = parseCommand(address);
    // A client answers from outside: never before the page has ended what it was doing.
    await Promise.resolve();
    const { type, fields = {} } = command ?? {};
    const { id = "", key = "", text = "" } = fields;
    switch (type) {
      case "on-ready":
        this.#tell(this.session);
        break;
      case "alert":
        this.#surroundings.alert(fields.title ?? "", text);
        break;
      case "show-confirm": {
        const { title = "", content = "", confirmText = "", cancelText = "" } = fields;
        const confirmed = await this.#surroundings.confirm({ title, content, confirmText, cancelText });
        this.#send("confirm", { id, value: confirmed ? 1 : 0 });
        break;
      }
      case "select-file": {
        const file = await this.#surroundings.pickFile(fields.acceptFormats ?? "");
        if (!file) {
          this.#send("file-selected", { id, error: "Nothing selected" });
        } else if (file.size > Number(fields.maxSize)) {
          this.#surroundings.alert("", "This file is too large.");
          this.#send("file-selected", { id, error: "Too large" });
        } else {
          this.#send("file-selected", { id, image: await file.read(), fileName: file.name });
        }
        break;
      }
      case "use-ticket":
      case "redeem-ticket":
        await this.#surroundings.spendTicket?.(Number(id), type === "redeem-ticket");
        this.#send("update-tickets", { widgetType: "cashier" });
        break;
      case "session-refresh": {
        const auth = await this.#surroundings.renewToken?.();
        if (auth) {
          this.update({ auth });
        }
        break;
      }
      case "storage-set":
        this.storage.set(key, fields.value ?? "");
        break;
      case "storage-get":
        this.#send("storage-item", { key, value: this.storage.get(key) ?? null });
        break;
      case "copy-to-clipboard":
        this.#clipboard = text;
        await this.#surroundings.clipboard?.writeText(text).catch(() => undefined);
        break;
      case "get-clipboard-text":
        this.#send("clipboard-text", { text: await this.#readClipboard() });
        break;
      case "change-locale-key": {
        const locale = fields[operator.wireNames.currentLocale];
        if (locale) {
          this.session = { ...this.session, locale };
          this.#surroundings.localeChanged?.(locale);
        }
        break;
      }
    }
  }

  #tell({ webApiUrl, locale, auth, playerId, themeKey, currencyForShow, props }: Session): void {
    if (props !== undefined) {
      this.#say("set-props", props);
    }
    if (webApiUrl !== undefined) {
      this.#say("change-web-api-url", { webApiUrl });
    }
    if (locale !== undefined) {
      this.#say("change-locale", { locale });
    }
    if (auth !== undefined) {
      this.#say("change-auth", { auth });
    }
    if (playerId !== undefined) {
      this.#say("change-player-id", { playerId });
    }
    if (themeKey !== undefined) {
      this.#say("change-theme", { data: { [operator.wireNames.themeKey]: themeKey } });
    }
    if (currencyForShow !== undefined) {
      this.#say("change-currency-for-show", { data: { currency: currencyForShow } });
    }
  }

  #say<T extends ClientMessageType>(type: T, data: ClientMessages[T]): void {
    const { late }: { late: { [T in ClientMessageType]?: number } } = MANNERS[this.manner];
    const delay = late[type];
    if (delay) {
      setTimeout(() => this.#send(type, data), delay);
    } else {
      this.#send(type, data);
    }
  }

  async #readClipboard(): Promise<string> {
    try {
      return (await this.#surroundings.clipboard?.readText()) ?? this.#clipboard;
    } catch {
      return this.#clipboard;
    }
  }
}
