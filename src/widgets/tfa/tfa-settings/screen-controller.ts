import { type Need, userDetails } from "../../../launcher/session/needs";
import { PokerWidgetTfaPage } from "../../../runtime/enums/poker-widget-tfa-page";
import { TfaType } from "../../../runtime/enums/tfa-type";
import { HandledError, SessionOverError } from "../../../runtime/errors";
import { whenDrawn } from "../../../runtime/timing";
import type { UserDetails } from "../../../webapi/parsers/users-data-parser";
import { loadPart } from "../../shared/widget-part";
import { isEnabled } from "../methods";
import { isChanged, type TfaOperations } from "../operations";
import { TfaFormController } from "../tfa-form-controller";
import { TfaTimerController } from "../tfa-timer-controller";
import {
  asksForCode,
  findChosenMethod,
  findFlow,
  findMethod,
  hasCode,
  type TfaFlow,
  type TfaMethod,
  type TfaPageName,
  TfaSettingsWidgetState,
} from "./flows";
import type { SettingsFields } from "./model";
import type { PokerWidgetTfaSettingsController } from "./request-controller";

const { ENABLE_TFA, DISABLE_TFA, CHANGE_TFA_OPERATION } = TfaSettingsWidgetState;

export class PokerWidgetTfaSettingsTimerController extends TfaTimerController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_TFA_SETTINGS_TIMER_CONTROLLER", "POKER_WIDGET_TFA_SETTINGS_TIMER_MODEL");
  }
}

/**
 * Leads the player through the pages. What they do on some pages in a row, such as switching a method on, is a flow: when
 * they leave it, nothing of it goes on, whatever answer may still come.
 */
export class PokerWidgetTfaSettingsScreenController extends TfaFormController<SettingsFields> {
  /** How many flows have ended. */
  private ends = 0;
  /** That number when the operator's own choice was stored last. */
  private endsAtChoice = -1;
  /** Nobody needs them for the first page: they arrive while the player reads that. */
  private flowPages?: Promise<void>;
  private hasFlowPages = false;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_TFA_SETTINGS_SCREEN_CONTROLLER", "pw-ts");
    this.setScopeNoteHandler("PW_TS_CHANGE_PAGE", (page) =>
      this.openPage(page).catch((error) => this.showError(error)),
    );
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_TFA_SETTINGS_SCREEN_MODEL")!;
  }

  protected get requests(): PokerWidgetTfaSettingsController {
    return this.getScopeController("POKER_WIDGET_TFA_SETTINGS_CONTROLLER")!;
  }

  protected get timer() {
    return this.getScopeController("POKER_WIDGET_TFA_SETTINGS_TIMER_CONTROLLER")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [...super.getNeeds(), userDetails];
  }

  protected override clear(): void {
    this.ends++;
    super.clear();
  }

  protected override onReady(): void {
    super.onReady();
    this.screenModel.setTfaType(this.requests.account.getTfaType());
    // An operator may want players to begin on a page that arrives later, or does not.
    this.openPage(this.getDefaultPage()).catch(() => this.checkScreenReady(true));
    whenDrawn()
      .then(() => this.loadFlowPages())
      .catch(() => undefined);
  }

  /** Codes go only where the player can be reached. */
  protected override readAccount({ email, phoneNumber }: UserDetails): Partial<SettingsFields> {
    const missing = [!email && TfaType.EMAIL, !phoneNumber && TfaType.SMS];
    return { tfaTypes: this.getScopeParam("tfaTypes").filter((type) => !missing.includes(type)) };
  }

  /** The pages tell players to change it in their account. */
  protected override fill(): void {
    super.fill();
    this.screenModel.setAddress(this.readAddress(this.getFlow()));
  }

  private readAddress(flow?: TfaFlow): string {
    const details = this.getClientModel()?.getUserDetails();
    return (flow?.method.address && details?.[flow.method.address]) || "";
  }

  // Pages

  private getFlow(page = this.screenModel.getPage()): TfaFlow | undefined {
    return findFlow(page, this.requests.account.getTfaType());
  }

  protected getCodeType(): number {
    return this.getFlow()?.method.type ?? 0;
  }

  /** Also on the first page, when that belongs to a flow or another one is on its way. */
  protected hasBegun(): boolean {
    const isFirstPage = this.screenModel.getPage() === this.getDefaultPage();
    return !isFirstPage || this.getFlow() !== undefined || this.hasChoice() || this.requests.isBusy();
  }

  /** To their account, where they can change where codes go. */
  protected sendsAway(): boolean {
    return this.screenModel.getAddress() !== "";
  }

  private hasChoice(): boolean {
    return isChanged(this.requests.account.getTfaOperations(), this.screenModel.getOperations());
  }

  private getDefaultPage(): TfaPageName {
    const hasFactor = isEnabled(this.requests.account.getTfaType());
    return this.getScopeParam(hasFactor ? "defaultDisableTfaPage" : "defaultEnableTfaPage");
  }

  private loadFlowPages(): Promise<void> {
    this.flowPages ??= loadPart(this, async () => (await import("./flow/part")).flowPages).then(
      () => {
        this.hasFlowPages = true;
      },
      (error) => {
        console.error(error);
        this.flowPages = undefined;
        this.sendWidgetsScopeNotification("PW_RENEW_PAGE");
        throw new HandledError(this.getLocalizedString("pw-no-answer"));
      },
    );
    return this.flowPages;
  }

  private async openPage(page: TfaPageName): Promise<void> {
    if (this.getFlow(page) && !this.hasFlowPages) {
      const { ends } = this;
      this.requests.account.setFlowPagesRequested(true);
      try {
        await this.loadFlowPages();
      } finally {
        this.requests.account.setFlowPagesRequested(false);
      }
      if (ends !== this.ends) {
        return;
      }
    }
    this.changePage(page);
  }

  private changePage(page: TfaPageName): void {
    const [former, next] = [this.getFlow(), this.getFlow(page)];
    if (former?.state !== next?.state || former?.method !== next?.method) {
      this.beginFlow(next);
    }
    this.screenModel.setPage(page);
    if (this.isKeyMissing()) {
      this.requests.createAppKey().catch((error) => this.showError(error));
    }
  }

  /** The player has come to the key of their app, and it has not. */
  private isKeyMissing(): boolean {
    const isKeyPage = this.screenModel.getPage() === PokerWidgetTfaPage.ENABLE_GOOGLE_SCAN_QR_PAGE;
    return isKeyPage && !this.requests.account.getTfaGoogleInfo();
  }

  private beginFlow(flow?: TfaFlow): void {
    this.ends++;
    this.requests.forgetCodes();
    const address = this.readAddress(flow);
    this.screenModel.setParams({ address, code: "", codeWasSent: false, errors: {} });
    this.timer.showWait(flow?.method.type ?? 0);
    if (address) {
      this.askForDetails();
    }
  }

  // What the player does

  protected submit(): Promise<void> {
    return this.send(async () => {
      const flow = this.getFlow();
      if (flow) {
        await this.goOn(flow);
      } else if (this.screenModel.getPage() === PokerWidgetTfaPage.ENABLE_PAGE) {
        await this.openFlow(ENABLE_TFA, findChosenMethod(this.screenModel.getData()));
      } else if (!this.getScopeParam("displayTfaOperations")) {
        await this.openFlow(DISABLE_TFA, findMethod(this.requests.account.getTfaType()));
      } else if (this.hasChoice() && this.getFlow(PokerWidgetTfaPage.OPERATIONS_VERIFY_CODE_PAGE)) {
        await this.turnTo(PokerWidgetTfaPage.OPERATIONS_VERIFY_CODE_PAGE);
      }
    });
  }

  private async openFlow(state: typeof ENABLE_TFA | typeof DISABLE_TFA, method?: TfaMethod): Promise<void> {
    if (method) {
      await this.turnTo(method[state][0]);
    }
  }

  /** The second tap of a player in a hurry is not meant for the page that the first one has opened. */
  private turnTo(page: TfaPageName): Promise<void> {
    this.markTaken();
    return this.openPage(page);
  }

  private async goOn(flow: TfaFlow): Promise<void> {
    const { state, method, page, pages } = flow;
    const next = pages[pages.indexOf(page) + 1];
    // Whoever goes back meanwhile chooses anew.
    const operations = this.screenModel.getOperations();
    if (asksForCode(flow)) {
      if (!hasCode(flow, this.screenModel.getCode())) {
        return state === CHANGE_TFA_OPERATION ? undefined : this.requestCodeAgain();
      }
      if (!(await this.isCodeRight())) {
        return;
      }
    } else if (next && method.address) {
      // Who has only looked back still has a good code.
      const sending = this.requestCodeAgain();
      this.changePage(next);
      return sending;
    }
    if (state === CHANGE_TFA_OPERATION) {
      await this.saveOperations(operations);
    } else if (this.isKeyMissing()) {
      // Without it no app has a code for the next page.
      await this.requests.createAppKey();
      this.markTaken();
    } else if (next) {
      await this.turnTo(next);
    } else {
      await this.changeType(state === ENABLE_TFA ? method.type : TfaType.UNKNOWN);
    }
  }

  protected override async saveOperations(operations: TfaOperations): Promise<void> {
    await super.saveOperations(operations);
    await this.turnTo(this.getDefaultPage());
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", {
      text: this.getLocalizedString("pw-ts-operations-changed"),
    });
  }

  private async changeType(type: number): Promise<void> {
    const { ends } = this;
    // A site may take it once for each code: whoever tries again after a failure has only the method left to switch on.
    const isStored = this.endsAtChoice === ends;
    if (type !== TfaType.UNKNOWN && this.getScopeParam("setDefaultTfaOperations") && !isStored) {
      await this.requests.changeOperations(this.getScopeParam("defaultTfaOperations"));
      if (ends !== this.ends) {
        throw new SessionOverError();
      }
      this.endsAtChoice = ends;
    }
    await this.requests.changeType(type);
    this.screenModel.setOperations(this.requests.account.getTfaOperations() ?? {});
    await this.turnTo(type === TfaType.UNKNOWN ? PokerWidgetTfaPage.ENABLE_PAGE : PokerWidgetTfaPage.DISABLE_PAGE);
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_TFA_SETTINGS_SCREEN_CONTROLLER: PokerWidgetTfaSettingsScreenController;
    POKER_WIDGET_TFA_SETTINGS_TIMER_CONTROLLER: PokerWidgetTfaSettingsTimerController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The player turns to another page of the same widget. */
    PW_TS_CHANGE_PAGE: TfaPageName;
  }
}
