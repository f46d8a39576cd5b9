import { ChatServiceController, type ChatStart } from "./chat-service";
import { FrameWait } from "./frame-wait";

export class WidgetSupportChatZendeskProviderController extends ChatServiceController {
  readonly keyName = "zendeskWebWidgetKey";
  readonly scriptId = "ze-snippet";
  readonly traces = {
    objects: ["zE", "zEmbed", "zESettings", "zEACLoaded"],
    windows: "#launcher, #webWidget",
  };
  private readonly frameWait = new FrameWait("launcher");
  /** Its window did not come in time. For the service the chat is open all the same, and it tells of no further opening. */
  private isLate = false;

  constructor(scope: string) {
    super(scope, "WIDGET_SUPPORT_CHAT_ZENDESK_PROVIDER_CONTROLLER");
    this.setWidgetsScopeNoteHandler(
      "POKER_WIDGET_LOCALE_CHANGED",
      () => !this.signal.aborted && this.setLocaleWidget(),
    );
  }

  getScriptAddress(key: string): string {
    return `${this.getParentScopeParam("zenDeskScriptUrl")}?key=${encodeURIComponent(key)}`;
  }

  protected async setUp(start: ChatStart): Promise<void> {
    globalThis.zESettings = this.getParentScopeParam("zendeskSettings");
    await this.loadScript(start);
    const { nick, email, phoneNumber } = start.user ?? {};
    this.tell("clear");
    this.setLocaleWidget();
    this.tell("prefill", { name: prefill(nick), email: prefill(email), phone: prefill(phoneNumber) });
    // Its script takes calls at once, and fetches the rest of the service.
    await this.waitForScript(new Promise((resolve) => globalThis.zE?.(resolve)), start);
    this.begin(start);
    this.onChatInit();
  }

  /** The service can be heard from now on. */
  private onChatInit(): void {
    const listeners = { open: () => this.waitForFrame(), close: () => this.onClose() };
    for (const [event, listener] of Object.entries(listeners)) {
      globalThis.zE?.("webWidget:on", event, this.whileOn(listener));
    }
    this.hideChat();
  }

  private waitForFrame(): void {
    this.frameWait.start(
      (launcher) => this.onOpenReal(launcher),
      () => {
        this.isLate = true;
        this.onClose();
      },
    );
  }

  private onOpenReal(launcher: HTMLElement): void {
    this.isLate = false;
    this.addRootClassName(launcher.parentElement, "support-chat-zendesk");
    // The end of the chat before may have been told after this one was opened, and has hidden it.
    this.tell("show");
    this.onOpen();
  }

  override onClose(): void {
    this.frameWait.stop();
    this.hideChat();
    super.onClose();
  }

  isReady(): boolean {
    return Boolean(globalThis.zE);
  }

  private setLocaleWidget(): void {
    this.tell("setLocale", this.getLocalizationModel()?.getLocale());
  }

  openChat(): void {
    this.tell("open");
    this.tell("show");
    if (this.isLate) {
      this.waitForFrame();
    }
  }

  override closeChat(): void {
    this.tell("close");
  }

  hideChat(): void {
    this.frameWait.stop();
    this.tell("hide");
  }

  private tell(command: string, ...args: unknown[]): void {
    globalThis.zE?.("webWidget", command, ...args);
  }
}

/** What the operator knows of the player cannot be changed in the chat's form. */
const prefill = (value?: string | null) => ({ value: value ?? "", readOnly: Boolean(value) });

declare global {
  var zE: ((...args: unknown[]) => void) | undefined;
  var zESettings: object | undefined;
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_SUPPORT_CHAT_ZENDESK_PROVIDER_CONTROLLER: WidgetSupportChatZendeskProviderController;
  }
}
