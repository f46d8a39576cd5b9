import { HandledError } from "../../../../runtime/errors";
import { withPatience } from "../../../../runtime/timing";
import { FRAME_SANDBOX } from "../../../shared/outside-frame";
import type { CardData, HostedField } from "./card-fields";

/** Slow phones need a while to encrypt a card. */
const PATIENCE = 5000;

/** Not every browser tells when a page cannot be loaded. */
const LOADING_TIME = 10_000;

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
  /** Waits for an answer, also for one that comes after somebody has given up. */
  private listening = new AbortController();
  private isLoaded!: Promise<unknown>;
  /** It has left a question unanswered so far: perhaps there is nothing in the frame that could answer. */
  isSilent = false;

  static isIn(wrapper: Element): boolean {
    return wrapper.querySelector(`.${CONTAINER}`) !== null;
  }

  constructor(
    wrapper: Element,
    private readonly address: string,
    title: string,
    setup: CardSetup,
    onLoad: () => void,
  ) {
    this.origin = new URL(address).origin;
    this.frame.id = "hosted-field-single-iframe";
    this.frame.title = title;
    this.frame.setAttribute("sandbox", FRAME_SANDBOX);
    this.frame.addEventListener("load", () => {
      this.say({ type: "setup", ...setup });
      onLoad();
    });
    this.load();
    const container = document.createElement("div");
    container.className = CONTAINER;
    container.append(this.frame);
    wrapper.append(container);
  }

  isShown(): boolean {
    return this.frame.isConnected;
  }

  /** Only the gateway's page knows what is in its fields: they are empty when it begins anew. */
  load(): void {
    this.isLoaded = new Promise((resolve) => this.frame.addEventListener("load", resolve, { once: true }));
    this.frame.src = this.address;
  }

  private say(message: object): void {
    this.frame.contentWindow?.postMessage(JSON.stringify(message), this.origin);
  }

  /** Asks for the card. Nothing of it stays here. Without an answer the player reads `lostText`. */
  async collect(lostText: string): Promise<CollectedCard> {
    const lost = new HandledError(lostText);
    this.isSilent = true;
    await withPatience(this.isLoaded, lost, LOADING_TIME);
    const id = ++this.questions;
    this.listening.abort();
    const listening = new AbortController();
    this.listening = listening;
    const answer = new Promise<CollectedCard>((resolve) => {
      const listen = (event: MessageEvent) => {
        const message = this.read(event);
        if (message?.type === "data" && message.id === id) {
          this.isSilent = false;
          listening.abort();
          resolve(Object(message.data));
        }
      };
      addEventListener("message", listen, { signal: listening.signal });
    });
    this.say({ type: "collect", id });
    return withPatience(answer, lost, PATIENCE);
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
