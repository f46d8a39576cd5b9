import { HandledError } from "../../../../runtime/errors";
import { wait } from "../../../../runtime/timing";
import { FRAME_SANDBOX } from "../../../shared/outside-frame";
import type { CardData, HostedField } from "./card-fields";

/** Slow phones need a while to encrypt a card. */
const PATIENCE = 5000;

const CONTAINER = "hosted-field-container";

export interface CardSetup {
  /** A style sheet. */
  styles: string;
  fields: Readonly<Record<string, HostedField>>;
  service: string;
  /** A field that is complete passes the keyboard on. */
  autoFocus: boolean;
}

export interface CollectedCard extends CardData {
  /** What is wrong, by the names of the fields. */
  errors?: Record<string, string>;
}

/**
 * The gateway's page with the fields of a card, in a frame of ours. It hears what we say at its own origin alone, and only
 * its answer to a question of ours is heard.
 */
export class HostedFieldsClient {
  private readonly frame = document.createElement("iframe");
  private readonly origin: string;
  private questions = 0;

  static isIn(wrapper: Element): boolean {
    return wrapper.querySelector(`.${CONTAINER}`) !== null;
  }

  constructor(
    wrapper: Element,
    private readonly address: string,
    setup: CardSetup,
    onLoad: () => void,
  ) {
    this.origin = new URL(address).origin;
    this.frame.id = "hosted-field-single-iframe";
    this.frame.setAttribute("sandbox", FRAME_SANDBOX);
    this.frame.addEventListener("load", () => {
      this.say({ type: "setup", ...setup });
      onLoad();
    });
    this.frame.src = address;
    const container = document.createElement("div");
    container.className = CONTAINER;
    container.append(this.frame);
    wrapper.append(container);
  }

  isShown(): boolean {
    return this.frame.isConnected;
  }

  /** Only the gateway's page knows what is in its fields: it begins anew. */
  clear(): void {
    this.frame.src = this.address;
  }

  private say(message: object): void {
    this.frame.contentWindow?.postMessage(JSON.stringify(message), this.origin);
  }

  /** Asks for the card. Nothing of it stays here. Without an answer the player reads `lostText`. */
  async collect(lostText: string): Promise<CollectedCard> {
    const id = ++this.questions;
    const listening = new AbortController();
    const answer = new Promise<CollectedCard>((resolve) => {
      const listen = (event: MessageEvent) => {
        const message = this.read(event);
        if (message?.type === "data" && message.id === id) {
          resolve(Object(message.data));
        }
      };
      addEventListener("message", listen, { signal: listening.signal });
    });
    this.say({ type: "collect", id });
    const giveUp = async () => {
      await wait(PATIENCE);
      throw new HandledError(lostText);
    };
    return Promise.race([answer, giveUp()]).finally(() => listening.abort());
  }

  private read({ source, origin, data }: MessageEvent): { type?: string; id?: number; data?: object } | undefined {
    if (source !== this.frame.contentWindow || origin !== this.origin) {
      return undefined;
    }
    try {
      return Object(JSON.parse(data));
    } catch {
      return undefined;
    }
  }
}
