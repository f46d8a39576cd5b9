/*
 * Draws the Facebook chat into the page and turns its events into the notifications of the base
 * class. A start loads the script, adds the plugin's elements, subscribes and only then calls
 * `init`. After that `isAwaited` remembers an opening that was asked for too early, which `onLoad`
 * repeats, while the service's show and hide events set `isOpen`.
 */
import { ChatServiceController, type ChatStart } from "./chat-service";

export class WidgetSupportChatFacebookProviderController extends ChatServiceController {
  readonly keyName = "facebookChatWebWidgetKey";
  readonly scriptId = "facebook-jssdk";
  readonly traces = { objects: ["FB"], windows: "#fb-root, #fb-customer-chat" };
  /** The chat is to open, and has not yet: before its frame has loaded the service may not heed a call. */
  private isAwaited = false;
  private isOpen = false;

  constructor(scope: string) {
    super(scope, "WIDGET_SUPPORT_CHAT_FACEBOOK_PROVIDER_CONTROLLER");
  }

  getScriptAddress(): string {
    return this.getParentScopeParam("facebookScriptUrl");
  }

  /** The service knows its players itself. */
  protected async setUp(start: ChatStart): Promise<void> {
    await this.loadScript(start);
    this.isOpen = false;
    const root = document.getElementById("fb-root") ?? Object.assign(document.createElement("div"), { id: "fb-root" });
    const plugin = Object.assign(document.createElement("div"), {
      id: "fb-customer-chat",
      className: "fb-customerchat",
    });
    plugin.setAttribute("page_id", start.key);
    plugin.setAttribute("attribution", "biz_inbox");
    this.addRootClassName(root);
    // A root that is already in the document is not appended again: that would move it, and a
    // frame that is moved loads anew.
    document.body.append(...(root.isConnected ? [] : [root]), plugin);

    const listeners = {
      "customerchat.dialogShow": () => this.onOpen(),
      "customerchat.dialogHide": () => this.onClose(),
      "iframeplugin:onload": () => this.onLoad(),
    };
    // Subscribed before `init`, so that nothing it sets off is missed.
    for (const [event, listener] of Object.entries(listeners)) {
      globalThis.FB?.Event.subscribe(event, this.whileOn(listener));
    }
    globalThis.FB?.init({ xfbml: true, version: "v12.0" });
  }

  isReady(): boolean {
    return Boolean(globalThis.FB);
  }

  private onLoad(): void {
    if (this.isAwaited) {
      this.openChat();
    }
  }

  override onOpen(): void {
    this.isAwaited = false;
    this.isOpen = true;
    document.getElementById("fb-root")?.classList.add("show");
    super.onOpen();
  }

  override onClose(): void {
    this.isOpen = false;
    super.onClose();
  }

  openChat(): void {
    // An open chat need not tell of another opening, so nothing would clear the flag.
    this.isAwaited = !this.isOpen;
    globalThis.FB?.CustomerChat?.showDialog();
  }

  override closeChat(): void {
    // Read first, because `hideChat` clears it. Once the chat has been shown, `onClose` comes by
    // `customerchat.dialogHide` instead.
    const wasAwaited = this.isAwaited;
    this.hideChat();
    if (wasAwaited) {
      // The service tells no end of what has not begun.
      this.onClose();
    }
  }

  hideChat(): void {
    // Otherwise a frame that loads later would open the chat through `onLoad`.
    this.isAwaited = false;
    globalThis.FB?.CustomerChat?.hideDialog();
  }
}

interface FacebookService {
  Event: { subscribe(event: string, listener: () => void): void };
  init(options: { xfbml: boolean; version: string }): void;
  /** There as soon as the chat has loaded. */
  CustomerChat?: { showDialog(): void; hideDialog(): void };
}

declare global {
  var FB: FacebookService | undefined;
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_SUPPORT_CHAT_FACEBOOK_PROVIDER_CONTROLLER: WidgetSupportChatFacebookProviderController;
  }
}
