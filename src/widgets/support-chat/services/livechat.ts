/*
 * Runs LiveChat through one global object, which starts as a queue and is later served by the
 * service's script. A start sets the license, loads the script unless the site does so, names the
 * player, waits for "ready" and only then listens for changes of visibility. What outlasts a
 * start, and even the controller, is kept in the module: which object has become ready, and
 * whether a name was handed over.
 */
import { ChatServiceController, type ChatStart } from "./chat-service";

/** The service says once that it is ready, however often it is started. */
let readyService: LiveChatService | undefined;

/** Somebody has chatted under their name, and the service keeps it for the next one. */
let isNamed = false;

export class WidgetSupportChatLivechatProviderController extends ChatServiceController {
  readonly keyName = "livechatWebWidgetKey";
  readonly scriptId = "livechat-sdk";
  readonly traces = { objects: ["LiveChatWidget", "LC_API", "__lc"], windows: "#chat-widget-container" };

  constructor(scope: string) {
    super(scope, "WIDGET_SUPPORT_CHAT_LIVECHAT_PROVIDER_CONTROLLER");
  }

  getScriptAddress(): string {
    return this.getParentScopeParam("livechatScriptUrl");
  }

  protected async setUp(start: ChatStart): Promise<void> {
    // Merged into what is there, so that an `asyncInit` set by the site survives.
    globalThis.__lc = Object.assign(globalThis.__lc ?? {}, { license: start.key });
    // The service keeps hold of the one that it finds: there is never a second one.
    globalThis.LiveChatWidget ??= createQueue();
    // Some sites bring the service themselves.
    if (!globalThis.__lc.asyncInit) {
      await this.loadScript(start);
    }
    this.initUserData(start);
    await this.waitUntilReady(start);
    // Throws if the player has gone during the wait, so that no listener is added for them.
    this.begin(start);
    globalThis.LiveChatWidget?.on(
      "visibility_changed",
      this.whileOn(({ visibility }: { visibility: string }) => this.onVisibilityChanged(visibility)),
    );
  }

  private initUserData({ user }: ChatStart): void {
    // A guest after a named player gets both fields overwritten with blanks; a guest after a guest
    // causes no call.
    if (user || isNamed) {
      this.call("set_customer_name", user?.nick ?? "");
      this.call("set_customer_email", user?.email ?? "");
    }
    isNamed = user !== null;
  }

  private async waitUntilReady(start: ChatStart): Promise<void> {
    const ready = new Promise<void>((resolve) => {
      const service = globalThis.LiveChatWidget;
      service?.on("ready", () => {
        readyService = service;
        resolve();
      });
    });
    // Compared by identity: a second start on the same object goes on at once, as "ready" would
    // not come again. After `removeService` there is a new queue, and it is waited for.
    if (readyService !== globalThis.LiveChatWidget) {
      await this.waitForScript(ready, start);
    }
  }

  private onVisibilityChanged(visibility: string): void {
    // Other values report neither an opening nor a closing.
    if (visibility === "maximized") {
      this.addRootClassName(document.getElementById("chat-widget-container"));
      this.onOpen();
    } else if (visibility === "hidden") {
      this.onClose();
    }
  }

  isReady(): boolean {
    return Boolean(globalThis.LiveChatWidget);
  }

  openChat(): void {
    this.call("maximize");
  }

  hideChat(): void {
    this.call("hide");
  }

  private call(command: string, ...args: unknown[]): void {
    globalThis.LiveChatWidget?.call(command, ...args);
  }
}

type LiveChatCall = [operation: string, args: unknown[]];

interface LiveChatService {
  on(event: string, listener: (event: never) => void): void;
  call(command: string, ...args: unknown[]): void;
}

/** Takes calls before the service is there, which works them off and answers by `_h` from then on. */
function createQueue(): LiveChatService {
  const queue = {
    _q: [] as LiveChatCall[],
    _h: null as ((call: LiveChatCall) => unknown) | null,
    _v: "2.0",
    get(...args: unknown[]) {
      // A getter has to answer at once, so unlike the other calls it cannot be queued.
      if (!queue._h) {
        throw new Error("[LiveChatWidget] You can't use getters before load.");
      }
      return queue._h(["get", args]);
    },
  };
  const take =
    (operation: string) =>
    (...args: unknown[]) => {
      // Before `_h` is set, `call("hide")` is stored as `["call", ["hide"]]`; afterwards the same
      // pair goes straight to `_h`.
      queue._h ? queue._h([operation, args]) : queue._q.push([operation, args]);
    };
  return Object.assign(queue, { on: take("on"), once: take("once"), off: take("off"), call: take("call") });
}

declare global {
  var LiveChatWidget: LiveChatService | undefined;
  var __lc: { license?: string; asyncInit?: boolean } | undefined;
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_SUPPORT_CHAT_LIVECHAT_PROVIDER_CONTROLLER: WidgetSupportChatLivechatProviderController;
  }
}
