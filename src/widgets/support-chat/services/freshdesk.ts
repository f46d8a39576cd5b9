import { ChatServiceController, type ChatStart } from "./chat-service";
import { FrameWait } from "./frame-wait";

const FRAME_ID = "freshworks-frame-wrapper";

export class WidgetSupportChatFreshdeskProviderController extends ChatServiceController {
  readonly keyName = "freshdeskWebWidgetKey";
  readonly scriptId = "fresh-snippet";
  readonly traces = {
    objects: ["FreshworksWidget", "fwSettings"],
    windows: `#freshworks-container, #${FRAME_ID}`,
  };
  private readonly frameWait = new FrameWait(FRAME_ID);
  /** The service takes its window out of the page when the player closes it. */
  private readonly frameWatch = new MutationObserver((changes) => this.deleteElementObserver(changes));

  constructor(scope: string) {
    super(scope, "WIDGET_SUPPORT_CHAT_FRESHDESK_PROVIDER_CONTROLLER");
  }

  getScriptAddress(key: string): string {
    return this.getParentScopeParam("freshDeskScriptUrl").replace("{key}", () => encodeURIComponent(key));
  }

  protected async setUp(start: ChatStart): Promise<void> {
    globalThis.fwSettings = { widget_id: start.key };
    globalThis.FreshworksWidget ??= createQueue();
    // Nobody may be left to hide the service's button when its script is there.
    this.hideChat();
    await this.loadScript(start);
    const { nick, email, phoneNumber } = start.user ?? {};
    this.tell("clear", "ticketForm");
    this.tell("identify", "ticketForm", {
      name: nick ?? "",
      email: email ?? "",
      custom_fields: { cf_phone: String(phoneNumber ?? "") },
    });
  }

  private deleteElementObserver(changes: MutationRecord[]): void {
    for (const { removedNodes } of changes) {
      const removed = removedNodes[0] as Partial<Element> | undefined;
      // One that has only been moved is open.
      if (removed?.id === FRAME_ID && !removed.isConnected) {
        this.onClose();
      }
    }
  }

  isReady(): boolean {
    return Boolean(globalThis.FreshworksWidget);
  }

  openChat(): void {
    // A window that has just gone must not end the wait for the next one.
    this.deleteElementObserver(this.frameWatch.takeRecords());
    this.tell("open");
    this.frameWait.start(
      (frame) => this.onOpenReal(frame),
      () => this.closeChat(),
    );
  }

  private onOpenReal({ parentElement }: HTMLElement): void {
    this.addRootClassName(parentElement);
    if (parentElement) {
      this.frameWatch.observe(parentElement, { childList: true });
    }
    this.onOpen();
  }

  override closeChat(): void {
    this.tell("close");
    this.onClose();
  }

  override onClose(): void {
    this.frameWait.stop();
    super.onClose();
  }

  hideChat(): void {
    this.frameWait.stop();
    this.frameWatch.disconnect();
    this.tell("hide");
    this.tell("hide", "launcher");
  }

  private tell(command: string, ...args: unknown[]): void {
    globalThis.FreshworksWidget?.(command, ...args);
  }
}

interface FreshdeskQueue {
  (...args: unknown[]): void;
  q?: unknown[][];
}

/** Keeps what is asked for before the service's script has run, which works it off. */
function createQueue(): FreshdeskQueue {
  const calls: unknown[][] = [];
  return Object.assign((...args: unknown[]) => void calls.push(args), { q: calls });
}

declare global {
  var FreshworksWidget: FreshdeskQueue | undefined;
  var fwSettings: { widget_id: string } | undefined;
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_SUPPORT_CHAT_FRESHDESK_PROVIDER_CONTROLLER: WidgetSupportChatFreshdeskProviderController;
  }
}
