import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { SessionOverError } from "../../../runtime/errors";
import { forgetForeignScript, loadForeignScript, whenReadable } from "../../../runtime/outside-service";
import { withPatience } from "../../../runtime/timing";
import type { UserDetails } from "../../../webapi/parsers/users-data-parser";

/** For whom a service is started. */
export interface ChatStart {
  /** What the operator's account there is known by. */
  key: string;
  /** None for a guest. */
  user: UserDetails | null;
  /** Ends with the player and the widget. From then on the service is asked for nothing, and nothing is told of it. */
  signal: AbortSignal;
}

/** The service has not answered for so long that nobody waits any more. */
export class SilentServiceError extends Error {}

interface ServiceScript {
  address: string;
  /** Done when it has run, or will not any more. */
  end: Promise<unknown>;
}

/** The services' scripts that this page has put into the document, by the ids of their elements. */
const scripts = new Map<string, ServiceScript>();

/** The keys that the services have been started with, by what the lobby options call them. */
const keys = new Map<string, string>();

/** Speaks to one of the chat services. It has a script of its own, which draws its window into the page. */
export abstract class ChatServiceController extends PokerWidgetBaseController {
  /** Of the newest start. */
  protected signal = AbortSignal.abort();

  /** What the lobby options call the operator's key. */
  abstract readonly keyName: string;

  /** The id of the element of its script. */
  abstract readonly scriptId: string;

  /** What it leaves in the page: the names of its objects, and a selector of its windows. */
  abstract readonly traces: { objects: readonly string[]; windows: string };

  /** Where the service's script is for those who have this key. */
  abstract getScriptAddress(key: string): string;

  /** Fetches the service and tells it who chats. It succeeds when the chat can be opened. */
  protected abstract setUp(start: ChatStart): Promise<void>;

  /** Whether the service is in the page. Without it there is nothing to open, close or hide. */
  abstract isReady(): boolean;

  abstract openChat(): void;
  abstract hideChat(): void;

  /** Some services make no difference. */
  closeChat(): void {
    this.hideChat();
  }

  async initChat(start: ChatStart): Promise<void> {
    this.begin(start);
    if ((keys.get(this.keyName) ?? start.key) !== start.key) {
      await this.removeService(start);
    }
    keys.set(this.keyName, start.key);
    await this.setUp(start);
    // Nobody is to see the chat of somebody who is gone. One that is only hidden may not tell when it opens again.
    start.signal.addEventListener("abort", () => {
      this.closeChat();
      this.hideChat();
    });
  }

  /**
   * No service takes another key. It has one when the web API that a link has named was not the client's: that is somebody
   * else's support. A script that is still on its way would come back with it.
   */
  private async removeService(start: ChatStart): Promise<void> {
    await withPatience(Promise.resolve(scripts.get(this.scriptId)?.end), new SilentServiceError());
    this.begin(start);
    this.forgetScript();
    for (const name of this.traces.objects) {
      Reflect.set(globalThis, name, undefined);
    }
    for (const element of document.querySelectorAll(this.traces.windows)) {
      element.remove();
    }
  }

  private forgetScript(): void {
    forgetForeignScript(scripts.get(this.scriptId)?.address ?? "");
    scripts.delete(this.scriptId);
    document.getElementById(this.scriptId)?.remove();
  }

  /** The script comes once and stays: another start finds the service there. */
  protected async loadScript(start: ChatStart): Promise<void> {
    const id = this.scriptId;
    if (scripts.has(id) || !document.getElementById(id)) {
      const address = scripts.get(id)?.address ?? this.getScriptAddress(start.key);
      const loading = loadForeignScript(this.getParam("helperModel"), address, { id }).then(() => {
        if (!this.isReady()) {
          throw new Error(`${address} has broken off`);
        }
      });
      scripts.set(id, { address, end: loading.catch(() => undefined) });
      await this.waitForScript(loading, start);
    }
    this.begin(start);
  }

  /** The next start fetches again what has failed. A silent script is left to those who have come later and still wait. */
  protected async waitForScript(coming: Promise<void>, { signal }: ChatStart): Promise<void> {
    try {
      await withPatience(coming, new SilentServiceError());
    } catch (error) {
      if (!signal.aborted || !(error instanceof SilentServiceError)) {
        this.forgetScript();
      }
      throw error;
    }
  }

  /** After each wait: the player or the widget may be gone. */
  protected begin({ signal }: ChatStart): void {
    if (signal.aborted) {
      throw new SessionOverError();
    }
    this.signal = signal;
  }

  /** Services have no end to what they tell: what this start no longer concerns is not heard. */
  protected whileOn<A extends unknown[]>(listener: (...args: A) => void): (...args: A) => void {
    const { signal } = this;
    return whenReadable((...args) => {
      if (!signal.aborted) {
        listener(...args);
      }
    });
  }

  /** The style sheet shows what stands in a marked element, and fills the page with it. */
  protected addRootClassName(element: Element | null | undefined, ...names: string[]): void {
    const embedded = this.getWidgetsScopeParam("isEmbedded") ? ["embedded"] : [];
    element?.classList.add(
      "support-chat-root",
      ...names,
      ...embedded,
      // The page's address says what it likes.
      ...(this.getWidgetsScopeParam("design").match(/\S+/g) ?? []),
      "qt-wrapper",
    );
  }

  /** The chat can be seen. */
  onOpen(): void {
    this.report("SUPPORT_CHAT_ON_OPEN");
  }

  /** The chat has been closed or hidden. */
  onClose(): void {
    this.report("SUPPORT_CHAT_ON_CLOSE");
  }

  private report(name: "SUPPORT_CHAT_ON_OPEN" | "SUPPORT_CHAT_ON_CLOSE"): void {
    if (!this.signal.aborted) {
      this.sendScopeNotification(name);
    }
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    SUPPORT_CHAT_ON_OPEN: undefined;
    SUPPORT_CHAT_ON_CLOSE: undefined;
  }
}
