import { operator } from "#operator";
import { lobbyOptions, type Need, userDetails } from "../../launcher/session/needs";
import { HandledError } from "../../runtime/errors";
import { wait } from "../../runtime/timing";
import { getSessionDelay } from "../../webapi/request";
import { EntryScreenController, entryRootController } from "../shared/entry-widget";
import type { ProviderWidgetState, WidgetSupportChatRootModel } from "./model";

export class WidgetSupportChatRootController extends entryRootController("provider") {}

/** Whoever has a token and no name yet is a guest only if the client names no player soon. */
const guest: Need = {
  isThere: (screen) => getSessionDelay(screen) < 1,
  ask: (screen) => wait(getSessionDelay(screen)),
};

/** One start of a service. */
interface ServiceStart {
  provider: string | null;
  /** Ends it. */
  end: AbortController;
}

/**
 * Starts the chat service once it is known who chats, and tells the native client what becomes of it. Another player gets a
 * start of their own; what else changes leaves an open chat alone.
 */
export class WidgetSupportChatScreenController extends EntryScreenController<WidgetSupportChatRootModel> {
  private newest?: ServiceStart;
  /** What the client has said of it last. It counts until the chat can open; without a word the settings decide. */
  private isWanted?: boolean;

  constructor(scope: string) {
    super(scope, "WIDGET_SUPPORT_CHAT_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("SUPPORT_CHAT_ON_OPEN", () => this.pokerWidgetSend("on-open"));
    this.setScopeNoteHandler("SUPPORT_CHAT_ON_CLOSE", () => this.pokerWidgetSend("on-close"));
    // The native client speaks to the family.
    this.setParentScopeNoteHandler("WA_OPEN", () => this.handleOpen());
    this.setParentScopeNoteHandler("WA_CLOSE", () => this.handleClose());
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_SUPPORT_CHAT_SCREEN_MODEL")!;
  }

  protected override getNeeds() {
    const isGuest = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getGuest();
    return [lobbyOptions, isGuest ? guest : userDetails];
  }

  /** There is no screen on which the player could read why they get no chat. */
  override checkScreenReady(failed?: boolean): void {
    const former = this.screenModel?.getScreenError();
    super.checkScreenReady(failed);
    const reason = this.screenModel?.getScreenError();
    if (typeof reason === "string" && reason !== former) {
      this.showError(this.isWebApiOurs() ? reason : this.getLocalizedString("pw-no-answer"));
    }
  }

  protected override onReady(): void {
    void this.initProviderWidget();
  }

  /** What the player has typed stays, and a chat that they have closed stays closed. */
  override refresh(): void {
    if (!this.isServiceReady()) {
      super.refresh();
    }
  }

  protected override clear(): void {
    if (this.isServiceReady()) {
      this.isWanted = undefined;
    }
    this.newest?.end.abort();
    this.newest = undefined;
    this.setProviderWidgetState("NONE");
  }

  /** The web API says whose support it is, and anybody can name one in a link. */
  private isWebApiOurs(): boolean {
    return this.getWidgetsScopeController("POKER_WIDGET_CLIENT_CONTROLLER")!.isWebApiTrusted();
  }

  private async initProviderWidget(): Promise<void> {
    const end = new AbortController();
    const { signal } = end;
    const { provider } = this.getRootModel().getData();
    this.newest = { provider, end };
    this.setProviderWidgetState("LOADING");
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!;
    const user = session.getGuest() || !this.isWebApiOurs() ? null : session.getUserDetails();
    try {
      const isUp = await this.executeScopeCommand("INIT_SUPPORT_CHAT", { provider, user, signal });
      if (signal.aborted) {
        return;
      }
      this.setProviderWidgetState(isUp ? "READY" : "LOAD_ERROR");
      if (isUp && (this.isWanted ?? this.getScopeParam("autoOpen"))) {
        await this.executeScopeCommand("OPEN_SUPPORT_CHAT", { provider });
      }
    } catch (error) {
      if (!signal.aborted) {
        this.setProviderWidgetState("LOAD_ERROR");
        if (error instanceof HandledError) {
          this.showError(error);
        } else {
          this.showInternalError(error);
        }
      }
    }
  }

  private isServiceReady(): boolean {
    return this.screenModel.getProviderWidgetState() === "READY";
  }

  private async handleOpen(): Promise<void> {
    this.isWanted = true;
    if (this.isServiceReady()) {
      await this.executeScopeCommand("OPEN_SUPPORT_CHAT", this.newest);
    } else if (this.screenModel.getScreenError() || this.screenModel.getProviderWidgetState() === "LOAD_ERROR") {
      this.start();
    }
  }

  private async handleClose(): Promise<void> {
    this.isWanted = false;
    if (this.isServiceReady()) {
      await this.executeScopeCommand("CLOSE_SUPPORT_CHAT", this.newest);
    } else {
      this.pokerWidgetSend("on-close");
    }
  }

  /** The client hears each of them, also the same one again. */
  private setProviderWidgetState(state: ProviderWidgetState): void {
    this.screenModel.setProviderWidgetState(state);
    const { provider } = this.newest ?? this.getRootModel().getData();
    this.pokerWidgetSend("widget-state-changed", {
      data: { state: operator.wireNames.chatStates[state], provider },
    });
  }
}
