import { canAsk, type Need } from "../../launcher/session/needs";
import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import { explainMissingNeed } from "../../runtime/dev-hints";
import type { RestartableScreen, SessionChange } from "../../runtime/entries/widget-state-commands";
import { type ApiError, HandledError, SessionOverError } from "../../runtime/errors";
import { Facade } from "../../runtime/facade/facade";
import type { ControllerName } from "../../runtime/names/registry";
import { ScopeUtil } from "../../runtime/scope-util";
import { HttpStatusCode } from "../../webapi/base-web-service";
import { askQuietly, isDenial, readReason, whenSessionSure } from "../../webapi/request";
import type { ScreenModel, WidgetScreenModel } from "./screen-model";

/** Where the session and the currencies keep what screens may wait for. */
const SHARED_MODELS = [
  "POKER_WIDGET_CLIENT_MODEL",
  "POKER_WIDGET_COMMON_MODEL",
  "POKER_WIDGET_CURRENCIES_MODEL",
] as const;

/** So many milliseconds after it was read something may have changed elsewhere. */
const FRESH_TIME = 60_000;
/** The milliseconds before what has found no answer is asked again: each pause is twice the one before. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/**
 * The life of a screen. It starts empty and asks for what is missing; it is ready as soon as all of that is there, and
 * shows an error when something cannot be had. Once ready it stays so until another player comes or somebody wants it to
 * start anew: a renewed token, and what is loaded again beneath it, changes nothing that the player sees.
 *
 * Whoever comes back to a ready screen may have been away for days, or have done something elsewhere: what is `renewed` is
 * read again beneath their hands, and without a word. Without an answer it stays as it was, and due.
 *
 * A screen names its needs, fills its model in `onReady` and empties it in `clear`.
 */
export abstract class ScreenController extends PokerWidgetBaseController implements RestartableScreen {
  protected isStarted = false;
  /** What could not be had, with what the web API has said of why. It counts only while it is missing. */
  private readonly refused = new Map<Need, string>();
  /** Something of it could not be drawn or read anew: all of it counts as missing until it has been read again. */
  private readonly doubted = new Set<Need>();
  /** Something else has gone wrong: only a new start helps. */
  private hasFailed = false;
  /** What is done in `onReady` may change the session, which leads back to the same question. */
  private isBecomingReady = false;
  /** Since when what is there may have changed, by the clock: other times stand still while a phone sleeps. */
  private readTime = 0;
  /** The player has come back before all of it was there: what was on its way may know nothing of what they have done. */
  private isOvertaken = false;
  /** What is to be read again, until it has been. */
  private readonly due = new Set<Need>();
  private isCatchingUp = false;
  /** There is reason to read what is due: the player, a token or the line is back. */
  private isCatchUpWanted = false;
  private pause = FIRST_PAUSE;
  private pauseTimer?: ReturnType<typeof setTimeout>;

  constructor(scope: string, type: ControllerName) {
    super(scope, type);
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_LOCALE_CHANGED", () => this.askFor((need) => need.translated));
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_SEEN_AGAIN", () => this.handleReturn());
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_ONLINE", () => this.catchUp());
    this.setScopeNoteHandler("PW_REDRAW", () => {
      this.doubtNeeds();
      this.start();
    });
  }

  abstract override get screenModel(): ScreenModel;

  override init(): void {
    super.init();
    // What another widget has asked for may be what this one waits for.
    for (const name of SHARED_MODELS) {
      this.subscribeModelChange(ScopeUtil.getName(this.getWidgetsScopeName(), name), () => this.checkScreenReady());
    }
  }

  /** Whether there is anybody to load for. */
  protected abstract isOpen(): boolean;

  /**
   * What the screen waits for: the session's needs, and those that the widget describes itself. Each is the same object every
   * time: by it the screen remembers what could not be had.
   */
  protected getNeeds(): readonly Need[] {
    return [];
  }

  /** Everything is there: the last moment before the player may use the screen. */
  protected onReady(): void {}

  /** Takes away what the screen was filled with. */
  protected clear(): void {}

  protected start(): void {
    this.resetWidget();
    this.initWidget();
  }

  /** The native client, or a player before an error screen, wants to see what there is now. */
  refresh(): void {
    this.start();
  }

  /** Tokens are renewed while the player reads and writes: only another player gets an empty screen. */
  resetWidget(change?: SessionChange): void {
    if (change && !change.playerIdChanged) {
      return;
    }
    this.isStarted = false;
    this.hasFailed = false;
    this.isOvertaken = false;
    this.refused.clear();
    this.due.clear();
    this.screenModel.batch(() => {
      this.changeReady(false);
      this.screenModel.setScreenError(false);
      this.clear();
    });
  }

  /** Asks for what is missing and can be had now. Whatever changes about the session leads here again. */
  initWidget(): void {
    if (!this.isOpen()) {
      return;
    }
    this.isStarted = true;
    const isReady = this.screenModel.getScreenReady();
    this.askFor((need) => !isReady && (need.renewed === true || need.isOdd?.(this)));
    this.checkScreenReady();
    void this.catchUp();
  }

  /** Asks for what is missing, and beneath what is there for all that should be renewed. */
  protected askFor(isRenewed: (need: Need) => boolean | undefined, isQuiet = false): void {
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
    for (const need of this.isStarted ? this.getNeeds() : []) {
      if ((!this.isThere(need) || isRenewed(need)) && canAsk(need, session)) {
        void this.ask(need, isQuiet);
      }
    }
  }

  /** After so many milliseconds what is `renewed` is read again when the player comes back. */
  protected getFreshTime(): number {
    return FRESH_TIME;
  }

  /** Nothing moves beneath what is being sent, or waits for a code. */
  protected canRenew(): boolean {
    return true;
  }

  /** The player comes back to the page, or to what something else has covered. */
  protected handleReturn(): void {
    if (this.isInSight() && this.getAge() >= this.getFreshTime()) {
      this.readTime = Date.now();
      for (const need of this.getNeeds().filter(({ renewed }) => renewed)) {
        this.due.add(need);
        need.expire?.(this);
      }
    }
    this.isOvertaken = this.isStarted && !this.openModel?.getScreenReady();
    void this.catchUp();
  }

  /** The milliseconds since all of it was there. Clocks are set back, too: then nobody knows. */
  protected getAge(): number {
    const age = Date.now() - this.readTime;
    return age < 0 ? Number.POSITIVE_INFINITY : age;
  }

  private isInSight(): boolean {
    return !document.hidden && this.isStarted && this.isOpen() && this.screenModel.getScreenReady();
  }

  /** Asks for what could not be had, and for what is due: one reading at a time, without a word to the player. */
  private async catchUp(): Promise<void> {
    this.isCatchUpWanted = true;
    if (this.isCatchingUp) {
      return;
    }
    this.isCatchingUp = true;
    // What has come back meanwhile may bring what this reading could not have.
    while (this.isCatchUpWanted && this.refused.size + this.due.size > 0) {
      this.isCatchUpWanted = false;
      clearTimeout(this.pauseTimer);
      await this.readDue();
    }
    this.isCatchingUp = false;
  }

  private async readDue(): Promise<void> {
    // Who comes back may be another player, whom the client names first.
    await whenSessionSure(this);
    if (!this.openModel) {
      return;
    }
    if (this.refused.size > 0) {
      this.askFor(() => false, true);
      this.checkScreenReady();
    }
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
    const needs = this.isInSight() ? [...this.due].filter((need) => canAsk(need, session)) : [];
    if (needs.length === 0) {
      return;
    }
    const isBusy = !this.canRenew();
    const errors = isBusy ? [] : (await Promise.all(needs.map((need) => this.renew(need)))).filter(Boolean);
    // Whose session is over has to wait for the next one.
    if (isBusy || errors.some((error) => Number((error as ApiError).status) !== HttpStatusCode.UNAUTHORIZED)) {
      this.pauseTimer = setTimeout(() => this.catchUp(), this.pause);
      this.pause = isBusy ? FIRST_PAUSE : Math.min(2 * this.pause, LONGEST_PAUSE);
    } else if (errors.length === 0) {
      this.pause = FIRST_PAUSE;
    }
  }

  /** Reads once more what is there. Gives what was in the way, unless the answer was a no: that one stands. */
  private async renew(need: Need): Promise<unknown> {
    this.due.delete(need);
    try {
      await askQuietly(() => need.ask(this, true));
    } catch (error) {
      if (!(error instanceof SessionOverError || isDenial(error))) {
        this.due.add(need);
        return error;
      }
    }
    return undefined;
  }

  private doubtNeeds(): void {
    this.getNeeds().forEach((need) => this.doubted.add(need));
  }

  /** What stands there is no longer true, and nobody knows what is. The next token may tell, or the player's "Refresh". */
  failToRead(error?: unknown): void {
    if (this.openModel && this.isStarted) {
      this.doubtNeeds();
      this.doubted.forEach((need) => this.refused.set(need, readReason(error)));
      this.changeReady(false);
      this.checkScreenReady();
    }
  }

  private isThere(need: Need): boolean {
    return need.isThere(this) && !this.doubted.has(need);
  }

  private async ask(need: Need, isQuiet: boolean): Promise<void> {
    let reason = "";
    this.refused.delete(need);
    this.due.delete(need);
    try {
      await (isQuiet ? askQuietly(() => need.ask(this, true)) : need.ask(this));
      this.doubted.delete(need);
      if (import.meta.env.DEV && this.openModel && !need.isThere(this)) {
        explainMissingNeed(this);
      }
    } catch (error) {
      // What is still to be done for a closed widget fails for want of it.
      if (error instanceof SessionOverError || this.isGone) {
        return;
      }
      if (!(error instanceof HandledError)) {
        this.showInternalError(error);
      }
      reason = readReason(error);
      if (need.renewed) {
        this.due.add(need);
      }
    }
    if (this.openModel && !this.isThere(need)) {
      this.refused.set(need, reason);
    }
    this.checkScreenReady();
  }

  /** None when the widget has been closed before an answer came. */
  private get openModel(): ScreenModel | undefined {
    return this.screenModel;
  }

  /** Looks whether the screen can be used. Once it has `failed` it cannot, whatever is there, until it starts anew. */
  checkScreenReady(failed = false): void {
    const model = this.openModel;
    if (!model || !this.isStarted || ((model.getScreenReady() || this.isBecomingReady) && !failed)) {
      return;
    }
    this.hasFailed ||= failed;
    const missing = this.getNeeds().filter((need) => !this.isThere(need));
    const isReady = !this.hasFailed && missing.length === 0;
    const reasons = missing.flatMap((need) => this.refused.get(need) ?? []);
    model.setScreenError(reasons.find(Boolean) ?? (this.hasFailed || reasons.length > 0));
    if (isReady) {
      this.becomeReady();
    }
    this.changeReady(isReady);
    if (isReady && this.isOvertaken) {
      this.handleReturn();
    }
  }

  private becomeReady(): void {
    this.isBecomingReady = true;
    this.readTime = Date.now();
    try {
      this.onReady();
    } finally {
      this.isBecomingReady = false;
    }
  }

  protected changeReady(ready: boolean): void {
    this.screenModel.setScreenReady(ready);
  }
}

/** The screen of a whole widget. It starts when somebody sees it, and the native client can refresh it. */
export abstract class WidgetScreenController extends ScreenController {
  constructor(scope: string, type: ControllerName) {
    super(scope, type);
    this.setScopeNoteHandler("PW_ON_SHOW", () => this.handleOnShow());
    this.setScopeNoteHandler("PW_ON_HIDE", () => this.screenModel.setIsShown(false));
    this.setScopeNoteHandler("PW_REFRESH", () => this.refresh());
  }

  abstract override get screenModel(): WidgetScreenModel;

  /** The launcher hears of the whole widget alone. */
  protected override changeReady(ready: boolean): void {
    this.setWidgetScreenReady(ready);
  }

  protected override isOpen(): boolean {
    return this.screenModel.getIsShown();
  }

  handleOnShow(): void {
    this.screenModel.setIsShown(true);
    this.start();
  }

  override resetWidget(change?: SessionChange): void {
    super.resetWidget(change);
    for (const page of this.getPages()) {
      page.resetWidget(change);
    }
  }

  override initWidget(): void {
    super.initWidget();
    for (const page of this.getPages()) {
      page.initWidget();
    }
  }

  /** The pages of the widget. The session and the native client speak to the whole alone. */
  private getPages(): ScreenController[] {
    const screens = [...Facade.instance().getControllers().values()].filter(
      (other) => other instanceof ScreenController,
    );
    return screens.filter(
      (other) => other.getScopeName() === this.getScopeName() && !(other instanceof WidgetScreenController),
    );
  }
}
