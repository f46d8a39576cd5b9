import { createElement, render, type VNode } from "preact";
import { operator } from "#operator";
import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import type { ClientMessages, ClientMessageType, PageMessages } from "../../runtime/names/host-messages";
import type { NotificationData, NotificationName } from "../../runtime/names/notifications";
import { PokerWidgetType } from "../../runtime/names/widget-types";
import { ScopeUtil } from "../../runtime/scope-util";
import type { TextTable } from "../../runtime/text/module-texts";
import { wait, whenIdle } from "../../runtime/timing";
import { registerControls } from "../../ui/controls/control-set";
import { DOUBLE_TAP_TIME } from "../../ui/controls/second-tap";
import { isAnythingSent } from "../../webapi/request";
import { PendingReads } from "./host-storage";
import { hasNewerPage } from "./newer-page";
import type { ConfirmRequest, PokerWidgetModel } from "./poker-widget-model";

type ClientMessageHandlers = { [T in ClientMessageType]: (data: ClientMessages[T]) => void };

/** The player's answer to a question. */
const ConfirmResult = { CANCEL: 0, OK: 1 } as const;

/** In these all frames are games. Others have those of payment systems and chats, which have no business with the client. */
const GAME_WIDGETS: readonly string[] = [
  PokerWidgetType.CASINO_GAME,
  PokerWidgetType.CASINO_GAME_LIST,
  PokerWidgetType.SPORTSBOOK_GAME_LIST,
  PokerWidgetType.MINI_GAMES,
];

/** Who says one of these knows better than the page's address for whom it works. */
const NAMING_SESSION: readonly string[] = ["change-auth", "change-player-id"] satisfies ClientMessageType[];

/** What a casino game's page tells of, and what the native client makes of it. */
const CASINO_GAME_EVENTS = {
  onLogin: "show-login",
  onRegister: "show-registration",
  onSessionRefresh: "session-refresh",
  onRecharge: "add-money",
} as const;

type GameMessage = (typeof CASINO_GAME_EVENTS)[keyof typeof CASINO_GAME_EVENTS];

/**
 * A token that has been refused is told of once in so many milliseconds, and no more than so many tokens: a client may
 * answer each time with a new one that ends the one before, and so does a second device of the same player.
 */
const REFUSAL_TIME = 10_000;
const MAX_REFUSALS = 3;

/**
 * A new token begins a game anew, with a session of its own for the player's money: one that calls for it as soon as it is
 * there would do so for ever. So the client hears of it so many times in so many milliseconds, and of more when it may.
 */
const MAX_GAME_SESSIONS = 3;
const GAME_SESSIONS_TIME = 60_000;

/**
 * Stands between the page and the native client. What the client says becomes a notification for whoever it concerns;
 * alerts, questions, clipboard and storage go out as messages. It also draws the root of the page's widget.
 */
export class PokerWidgetController extends PokerWidgetBaseController {
  private callbacks: Partial<Record<string, (data: never) => void>> = {};
  private readonly storageReads = new PendingReads();
  /** When the player was last asked, and about what. */
  private question: { about?: string; time: number } = { time: Number.NEGATIVE_INFINITY };
  /** The tokens of which the client has heard lately that they are refused. */
  private refusals: Array<{ auth?: string; time: number }> = [];
  /** When the client has heard lately that the session of a game is over, and whether it is still to hear of another one. */
  private gameSessions: number[] = [];
  private isGameWaiting = false;
  /** What the client says to the page's widget while that is still being fetched. Gone as soon as it is there. */
  private early?: Array<() => void> = [];

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CONTROLLER");
    this.setNoteHandler("RENDER_ROOT", () => this.handleRenderRoot());
    this.setScopeNoteHandler("POKER_WIDGET_INIT", () => this.handlePokerWidgetInit());
    this.setScopeNoteHandler("POKER_WIDGETS_READY", (data) => this.handlePokerWidgetsReady(data));
    this.setScopeNoteHandler("POKER_WIDGETS_MESSAGE", (message) => this.handleHostMessage(message));
    this.setScopeNoteHandler("PW_WIDGET_MOUNTED", () => this.repeatEarlyMessages());
    this.setScopeNoteHandler("PW_COPY_TO_CLIPBOARD", (text) => this.handlePwCopyToClipboard(text));
    this.setScopeNoteHandler("PW_GET_CLIPBOARD_TEXT", () => this.handlePwGetClipboardText());
    this.setScopeNoteHandler("POKER_WIDGET_SHOW_ERROR", (data) => this.handlePokerWidgetShowError(data));
    this.setScopeNoteHandler("POKER_WIDGET_SHOW_ALERT", (data) => this.handlePokerWidgetShowAlert(data));
    this.setScopeNoteHandler("POKER_WIDGET_SHOW_CONFIRM", (request) => this.handlePokerWidgetShowConfirm(request));
    this.setScopeNoteHandler("POKER_WIDGET_PLAYER_ID_CHANGED", () => this.forgetQuestions());
    this.setScopeNoteHandler("PW_BACK", () => this.handlePwBack());
    this.setScopeNoteHandler("PW_RENEW_PAGE", () => this.renewPage());
    this.setScopeNoteHandler("POKER_WIDGET_UNAUTHORIZED_ERROR", () => this.handlePokerWidgetUnauthorizedError());
    this.setNoteHandler("WINDOW_MESSAGE", (data) => this.handleWindowMessage(data));
    if (this.isEmbedded()) {
      this.setNoteHandler("INTERNAL_ERROR", () => this.handleInternalError());
    }
  }

  override init(): void {
    super.init();
    this.callbacks = {
      ...this.generatePokerWidgetCallbacks(),
      [`change-${operator.wireNames.converters}`]: (data: Record<string, TextTable>) => this.changeConverters(data),
    };
  }

  getPokerWidgetModel(): PokerWidgetModel {
    return this.getScopeModel("POKER_WIDGET_MODEL") as PokerWidgetModel;
  }

  isRootRendering(): boolean {
    return this.getScopeParam("rootRendering");
  }

  isEmbedded(): boolean {
    return this.getScopeParam("isEmbedded");
  }

  getPokerWidgetScopeName(widgetType: string): string {
    return ScopeUtil.getName(this.getScopeName(), widgetType);
  }

  getPokerWidgetEntryScopeName(widgetType: string, widgetKey: string): string {
    return ScopeUtil.getName(this.getPokerWidgetScopeName(widgetType), widgetKey);
  }

  // The root of the page

  handleRenderRoot(): void {
    if (this.isRootRendering()) {
      this.renderRoot();
    }
    // The context menu stands in an element of the root, which is a new one now.
    void this.renderContextMenuRoot();
  }

  handlePokerWidgetInit(): void {
    this.handleRenderRoot();
  }

  private renderRoot(): void {
    const root = document.getElementById(this.getScopeParam("rootID"));
    if (!root) {
      return;
    }
    clear(root);
    const widgetType = this.getParam("widgetType");
    if (!this.getParam("pokerWidgetTypeEnum").has(widgetType)) {
      this.sendScopeNotification("POKER_WIDGET_SHOW_ERROR", { text: `Unknown widget type "${widgetType}"!` });
      return;
    }
    const widgetKey = this.getParam("widgetsWithoutEntry").includes(widgetType) ? "" : this.getParam("widgetKey");
    const container = "POKER_WIDGET_EMBEDDED_ROOT_CONTAINER";
    draw(root, this.getParam("pokerWidgets").render(widgetType, { widgetKey }, container));
  }

  /**
   * The menu comes after the first picture, and phones never fetch it. Until it is there the web view shows its own.
   */
  private async renderContextMenuRoot(): Promise<void> {
    if (!this.getScopeParam("useCustomContextMenu")) {
      return;
    }
    await whenIdle();
    try {
      const { contextMenu } = await import("../../ui/screens/context-menu");
      const root = document.querySelector(".pw-context-menu-root");
      if (root) {
        registerControls(contextMenu);
        const Menu = this.getScopeParam("PokerWidgetContextMenuContainer");
        draw(root, createElement(Menu, { scopeName: this.getScopeName() }));
      }
    } catch (error) {
      console.error(error);
    }
  }

  /** What the player has sent is answered first: a new page would not know of it. */
  private async renewPage(): Promise<void> {
    if (this.isRootRendering() && (await hasNewerPage()) && !isAnythingSent()) {
      location.reload();
    }
  }

  // From the native client

  handleHostMessage({ messageType, data }: { messageType: string; data?: unknown }): void {
    if (!NAMING_SESSION.includes(messageType)) {
      this.getScopeController("POKER_WIDGET_CLIENT_CONTROLLER")?.hearClient();
    }
    if (Object.hasOwn(this.callbacks, messageType)) {
      this.callbacks[messageType]?.(data as never);
    }
  }

  generatePokerWidgetCallbacks(): ClientMessageHandlers {
    return {
      "change-locale": (data) => this.sendScopeNotification("POKER_WIDGET_CHANGE_LOCALE", data),
      "change-converters": (data) => this.changeConverters(data),
      "change-auth": (data) => this.sendScopeNotification("POKER_WIDGET_CHANGE_AUTH", data),
      "change-player-id": (data) => this.sendScopeNotification("POKER_WIDGET_CHANGE_PLAYER_ID", data),
      "change-web-api-url": (data) => this.sendScopeNotification("POKER_WIDGET_CHANGE_WEB_API_URL", data),
      "update-user-details": (data) => this.sendScopeNotification("POKER_WIDGET_UPDATE_USER_DETAILS", data),
      "change-casino-game": (data) => this.sendScopeNotification("POKER_WIDGET_CHANGE_CASINO_GAME", data),
      "change-casino-selected-categories": (data) =>
        this.sendScopeNotification("CASINO_SELECTED_CATEGORIES_CHANGED", data),
      "change-casino-currency": (data) => this.sendScopeNotification("CASINO_CURRENCY_CHANGED", data),
      ok: (message) => this.sendToFamily("WA_OK", message),
      open: (message) => this.sendToFamily("WA_OPEN", message),
      close: (message) => this.sendToFamily("WA_CLOSE", message),
      "change-params": (message) => this.sendToFamily("WA_CHANGE_PARAMS", message),
      refresh: (message) => this.sendToFamily("PW_REFRESH", message),
      "update-tickets": (message) => this.sendToFamily("UPDATE_TICKETS", message),
      "change-page": (message) => this.sendToFamily("PW_CHANGE_PAGE", message),
      "change-transfer-nick": (message) => this.sendToFamily("PW_CASHIER_TRANSFER_EXTERNAL_CHANGE_NICK", message),
      confirm: (answer) => this.confirm(answer),
      "file-selected": (data) => this.sendScopeNotification("PW_FILE_SELECTED", data),
      "change-currency-for-show": ({ data }) =>
        this.sendScopeNotification("POKER_WIDGET_CHANGE_CURRENCY_FOR_SHOW", data),
      "clipboard-text": (data) => this.sendScopeNotification("PW_CLIPBOARD_TEXT", data),
      "change-theme": (data) => this.sendScopeNotification("PW_CHANGE_THEME", data),
      // Clients that count their widgets send the key as a number, and some write null for what they leave out.
      "set-props": ({ widgetType, widgetKey, widgetProps }) =>
        this.sendNotification("WIDGET_SET_PROPS", {
          widgetType,
          widgetKey: String(widgetKey ?? "0"),
          widgetProps: widgetProps ?? {},
        }),
      "storage-item": (item) => this.storageItem(item),
      "change-sportsbook-game": (data) => this.changeSportsbookGame(data),
    };
  }

  private changeConverters(data: { [field: string]: TextTable | undefined }): void {
    this.sendScopeNotification("PW_CHANGE_CONVERTERS", data);
  }

  /** A message for all widgets of one type; without a type it is for nobody. */
  private sendToFamily<N extends NotificationName>(
    name: N,
    message: { widgetType: string; data?: NotificationData<N> },
  ): void {
    const { widgetType, data } = message;
    if (!widgetType) {
      return;
    }
    if (!this.early || !this.hasEntries(widgetType)) {
      this.sendScopeNotification(name, data as never, this.getPokerWidgetScopeName(widgetType));
    } else if (name === "WA_CLOSE") {
      // Nobody waits for a widget that they do not want any more.
      this.pokerWidgetSend("on-close", { widgetType });
    } else {
      this.early.push(() => this.sendToFamily(name, message));
    }
  }

  /** Such a page's widget comes after "on-ready", all others before it. */
  private hasEntries(widgetType: string): boolean {
    return widgetType === this.getParam("widgetType") && !this.getParam("widgetsWithoutEntry").includes(widgetType);
  }

  private repeatEarlyMessages(): void {
    const { early = [] } = this;
    this.early = undefined;
    early.forEach((repeat) => repeat());
  }

  private changeSportsbookGame(data: ClientMessages["change-sportsbook-game"]): void {
    if (this.early && this.hasEntries(data.widgetType)) {
      this.early.push(() => this.changeSportsbookGame(data));
    } else {
      this.sendEntryScopeNotification("POKER_WIDGET_CHANGE_SPORTSBOOK_GAME", data);
    }
  }

  /** To the one widget that the data names by type and key. */
  sendEntryScopeNotification<N extends NotificationName>(
    name: N,
    data: NotificationData<N> & { widgetType: string; widgetKey?: string },
  ): void {
    const { widgetType, widgetKey } = data;
    const scope = this.getPokerWidgetEntryScopeName(widgetType, widgetKey ?? this.getParam("widgetKey"));
    this.sendScopeNotification(name, data as never, scope);
  }

  // To the native client

  handlePokerWidgetsReady(data: PageMessages["on-ready"]): void {
    this.pokerWidgetSend("on-ready", data);
  }

  handlePokerWidgetShowError(data: { title?: string; text: string }): void {
    this.pokerWidgetSend("on-error", data);
  }

  handlePokerWidgetShowAlert(data: { text: string }): void {
    this.pokerWidgetSend("on-alert", data);
  }

  handlePwBack(): void {
    this.pokerWidgetSend("on-back");
  }

  handlePokerWidgetUnauthorizedError(): void {
    const auth = this.getScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getAuth();
    const time = performance.now();
    this.refusals = this.refusals.filter((refusal) => time - refusal.time < REFUSAL_TIME);
    if (this.refusals.length < MAX_REFUSALS && !this.refusals.some((refusal) => refusal.auth === auth)) {
      this.refusals.push({ auth, time });
      this.pokerWidgetSend("unauthorized-error");
    }
  }

  /** The player can do nothing about the error itself, but should know that something went wrong. */
  handleInternalError(): void {
    this.sendScopeNotification("POKER_WIDGET_SHOW_ERROR", { text: this.getLocalizedString("widgets-ie-unknown") });
  }

  handlePwCopyToClipboard(text: string): void {
    this.copyToClipboard(text);
  }

  /** Nothing selected leaves the clipboard as it is. */
  copyToClipboard(text: string): void {
    if (!text) {
      return;
    }
    this.pokerWidgetSend("copy-to-clipboard", { data: { text } });
    this.sendScopeNotification("POKER_WIDGET_SHOW_ALERT", { text: this.getLocalizedString("pw-share-link-msg") });
  }

  handlePwGetClipboardText(): void {
    this.getClipboardText();
  }

  getClipboardText(): void {
    this.pokerWidgetSend("get-clipboard-text");
  }

  // Questions to the player

  handlePokerWidgetShowConfirm(request: ConfirmRequest): void {
    this.showConfirm(request);
  }

  showConfirm(request: ConfirmRequest): void {
    const { title = "", content = "", confirmText = "", cancelText = "", about } = request;
    const time = performance.now();
    if (about && about === this.question.about && time - this.question.time < DOUBLE_TAP_TIME) {
      return;
    }
    this.question = { about, time };
    const id = this.getPokerWidgetModel().addConfirmData(request);
    this.pokerWidgetSend("show-confirm", { data: { id, title, content, confirmText, cancelText } });
  }

  /** The client may still show them, but whoever answers now is not the player who was asked. */
  private forgetQuestions(): void {
    this.getPokerWidgetModel().setConfirms({});
  }

  private confirm({ id, value }: ClientMessages["confirm"]): void {
    const model = this.getPokerWidgetModel();
    const request = id === undefined ? model.removeLastConfirmData() : model.removeConfirmData(id);
    if (value === ConfirmResult.OK) {
      if (request?.about) {
        model.removeConfirmsAbout(request.about);
      }
      request?.confirm?.();
    } else if (value === ConfirmResult.CANCEL) {
      request?.cancel?.();
    }
  }

  // The native client's storage

  /** Outside a native client the page keeps its values itself. */
  private isStandAlone(): boolean {
    return this.getScopeParam("wrapper") === "html5";
  }

  async storageSet(key: string, value: unknown, protect = false): Promise<void> {
    if (this.isStandAlone()) {
      this.getParam("store").storeValue(key, value, true);
    } else {
      this.pokerWidgetSend("storage-set", { data: { key, value, protect } });
    }
  }

  async storageGet(key: string): Promise<unknown> {
    return this.isStandAlone()
      ? this.getParam("store").getStoredValue(key, true)
      : this.storageReads.add(key, () => this.pokerWidgetSend("storage-get", { data: { key } }));
  }

  private storageItem(item?: ClientMessages["storage-item"]): void {
    if (item) {
      this.storageReads.settle(item.key, item.value);
    }
  }

  // Casino games

  /** Games post JSON texts, also from frames inside theirs; everything else that windows of ours post is for somebody else. */
  handleWindowMessage(data: unknown): void {
    const hasGames = GAME_WIDGETS.includes(this.getParam("widgetType"));
    if (!hasGames || typeof data !== "string" || !data.includes("casinoGame")) {
      return;
    }
    try {
      const message = JSON.parse(data);
      if (message?.casinoGame) {
        this.onCasinoGameEvent(message);
      }
    } catch (error) {
      logger.error("pw:cashier", error);
    }
  }

  onCasinoGameEvent({ type }: { type: string; provider?: string }): void {
    const answer =
      Object.hasOwn(CASINO_GAME_EVENTS, type) && CASINO_GAME_EVENTS[type as keyof typeof CASINO_GAME_EVENTS];
    if (answer === "session-refresh") {
      void this.renewGameSession();
    } else if (answer) {
      this.tellOfGame(answer);
    }
  }

  private tellOfGame(type: GameMessage): void {
    this.pokerWidgetSend(type, { widgetType: PokerWidgetType.CASINO_GAME, data: {} });
  }

  private async renewGameSession(): Promise<void> {
    if (this.isGameWaiting) {
      return;
    }
    const first = this.gameSessions.at(-MAX_GAME_SESSIONS) ?? Number.NEGATIVE_INFINITY;
    const delay = first + GAME_SESSIONS_TIME - performance.now();
    if (delay > 0) {
      this.isGameWaiting = true;
      await wait(delay);
      this.isGameWaiting = false;
    }
    this.gameSessions = [...this.gameSessions, performance.now()].slice(-MAX_GAME_SESSIONS);
    this.tellOfGame("session-refresh");
  }
}

const drawn = new WeakSet<Element>();

/** Takes away the components that stand in an element, or what the page has put there for the time until now. */
function clear(element: Element): void {
  // The menu in the root does not go with the components around it.
  element.querySelectorAll(".pw-context-menu-root").forEach(clear);
  if (drawn.delete(element)) {
    render(null, element);
  }
  element.textContent = "";
}

function draw(element: Element, content: VNode | null): void {
  clear(element);
  drawn.add(element);
  render(content, element);
}

declare module "../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CONTROLLER: PokerWidgetController;
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** Draws the page's widget anew. */
    RENDER_ROOT: undefined;
    POKER_WIDGET_SHOW_CONFIRM: ConfirmRequest;
    PW_BACK: undefined;
    /** The player still wants what has not arrived. If the server has a newer page, that one is opened. */
    PW_RENEW_PAGE: undefined;
    POKER_WIDGET_UNAUTHORIZED_ERROR: undefined;
    // What the native client has changed, to whoever keeps it.
    POKER_WIDGET_CHANGE_AUTH: ClientMessages["change-auth"];
    POKER_WIDGET_CHANGE_PLAYER_ID: ClientMessages["change-player-id"];
    POKER_WIDGET_CHANGE_WEB_API_URL: ClientMessages["change-web-api-url"];
    POKER_WIDGET_CHANGE_CURRENCY_FOR_SHOW: { currency: string };
    PW_CHANGE_THEME: ClientMessages["change-theme"];
    PW_FILE_SELECTED: ClientMessages["file-selected"];
  }
}
