import { countries, type Need } from "../../../launcher/session/needs";
import type { SessionChange } from "../../../runtime/entries/widget-state-commands";
import type { ApiErrorObject } from "../../../runtime/errors";
import { AnswerError } from "../../../webapi/request";
import type { FieldChange } from "../../shared/account-form-controller";
import { PhoneNumber } from "../../shared/phone-number";
import { ResendTimerController } from "../../shared/resend-countdown";
import { AccessFormController } from "../access-form-controller";
import { AccessRequestController, isAtCode, isCodeWrong } from "../access-request-controller";
import { ForgotPasswordMode, type PasswordFields, PasswordRestoreState, PasswordRestoreType } from "./model";

type Codes = Pick<PasswordFields, "code"> & Partial<Pick<PasswordFields, "password" | "confirmPassword">>;

export class PokerWidgetForgotPasswordController extends AccessRequestController {
  constructor(scope: string) {
    super(
      scope,
      "POKER_WIDGET_FORGOT_PASSWORD_CONTROLLER",
      "POKER_WIDGET_FORGOT_PASSWORD_MODEL",
      "pw-fp-request-failed",
    );
    this.setScopeNoteHandler("WA_CHANGE_PARAMS", (params) => this.changeParams(params ?? {}));
  }

  override init(): void {
    super.init();
    this.changeParams({ nick: this.getScopeParam("nick"), mode: this.getScopeParam("mode") });
  }

  private changeParams({ nick, mode }: { nick?: string; mode?: unknown }): void {
    const model = this.getScopeModel("POKER_WIDGET_FORGOT_PASSWORD_MODEL");
    if (nick !== undefined) {
      model?.setNick(nick);
    }
    if (mode !== undefined) {
      const { NONE, NEED_CHANGE_PASSWORD } = ForgotPasswordMode;
      model?.setMode(Number.parseInt(String(mode), 10) === NEED_CHANGE_PASSWORD ? NEED_CHANGE_PASSWORD : NONE);
    }
  }

  async requestCode(data: { value: string; type: string }): Promise<void> {
    const call = () => this.getWidgetsScopeParam("userWebService").forgotPassword(data);
    await this.request("forgotPasswordRequested", data, call, "pw-answer-lost");
  }

  /** Without a password it only asks whether the code is right. */
  async validateCode(data: Codes): Promise<void> {
    const flag = "forgotPasswordValidateCodesRequested";
    const call = () => this.getWidgetsScopeParam("userWebService").forgotPasswordValidateCodes(data);
    await (data.password === undefined
      ? this.request(flag, data, call)
      : this.useCode(data.code, flag, data, call, "pw-fp-answer-lost"));
  }

  complete(): void {
    this.sendToClient(this.getWidgetsScopeParam("wrapper") === "qt" ? "on-close" : "on-complete");
  }
}

export class PokerWidgetForgotPasswordTimerController extends ResendTimerController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_FORGOT_PASSWORD_TIMER_CONTROLLER", "POKER_WIDGET_FORGOT_PASSWORD_TIMER_MODEL");
  }
}

export class PokerWidgetForgotPasswordScreenController extends AccessFormController<PasswordFields> {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_FORGOT_PASSWORD_SCREEN_CONTROLLER", "pw-fp-request-failed");
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_FORGOT_PASSWORD_SCREEN_MODEL")!;
  }

  protected get requests(): PokerWidgetForgotPasswordController {
    return this.getScopeController("POKER_WIDGET_FORGOT_PASSWORD_CONTROLLER")!;
  }

  protected get timer() {
    return this.getScopeController("POKER_WIDGET_FORGOT_PASSWORD_TIMER_CONTROLLER")!;
  }

  private isByEmail(): boolean {
    return this.screenModel.getPasswordRestoreType() === PasswordRestoreType.EMAIL;
  }

  protected override getNeeds(): readonly Need[] {
    return !this.isByEmail() && this.getScopeParam("useCountrySelector") ? [countries] : [];
  }

  protected override clear(): void {
    super.clear();
    this.screenModel.setPasswordRestoreType(this.getScopeParam("passwordRestoreType"));
  }

  /** Whoever logs in while somebody waits for a code has not asked for it: it could change the password of either. */
  override resetWidget(change?: SessionChange): void {
    const hasBegun = this.screenModel.getState() !== PasswordRestoreState.SEND_VALUE;
    super.resetWidget(hasBegun && change?.playerIdChanged ? undefined : change);
  }

  /** The client may keep the page, and show it to somebody else. */
  override close(): void {
    super.close();
    if (!this.requests.isBusy()) {
      this.clear();
    }
  }

  protected getFirstStep(): Partial<PasswordFields> {
    return { state: PasswordRestoreState.SEND_VALUE, code: "" };
  }

  /** From the new password it leads to the code, which may have run out meanwhile. The password stays for the next one. */
  protected override cancelRequest(): void {
    if (this.screenModel.getState() !== PasswordRestoreState.CHANGE_PASSWORD) {
      super.cancelRequest();
    } else if (!this.requests.isBusy()) {
      this.screenModel.setParams({ state: PasswordRestoreState.VALIDATE_CODES, errors: {} });
    }
  }

  /** What is wrong with a new password can be read while it is typed. */
  protected override isMendedBy(change: FieldChange): boolean {
    return super.isMendedBy(change) && !["password", "confirmPassword"].includes(change.name);
  }

  protected submit(): Promise<void> {
    return this.screenModel.getState() === PasswordRestoreState.SEND_VALUE ? this.sendForm() : this.validateCode();
  }

  protected sendForm(): Promise<void> {
    return this.send(async () => {
      const type = this.screenModel.getPasswordRestoreType()!;
      const name = this.isByEmail() ? "email" : "phone";
      if (!this.screenModel.getParam(name)) {
        this.screenModel.setErrors({ [name]: { type: "pw-fe-required-error" } });
        return;
      }
      if (!this.isByEmail() && this.getPhoneNumber().isTooLong()) {
        this.screenModel.setErrors({ phone: { type: "pw-fe-unformat-error" } });
        return;
      }
      const value = this.isByEmail() ? this.screenModel.getEmail().trim() : this.getPhoneNumber().toDialled();
      const sending = this.requests.requestCode({ value, type });
      if (this.isByEmail()) {
        await sending;
        this.markTaken();
        this.complete("pw-fp-check-email");
        return;
      }
      await this.awaitCode(sending, this.timer, value);
      this.markTaken();
      // An older code would leave no room for the new one.
      this.screenModel.setCode("");
      this.goOn(PasswordRestoreState.VALIDATE_CODES);
    });
  }

  /** A form that has been emptied meanwhile begins anew. */
  private goOn(state: PasswordFields["state"]): void {
    if (this.screenModel.getPhone()) {
      this.screenModel.setState(state);
    }
  }

  private getPhoneNumber(): PhoneNumber {
    const { phone, countryId } = this.screenModel.getData(["phone", "countryId"]);
    const country = this.getParam("countryHelper").getCountryById(this.getClientModel()?.getCountries(), countryId);
    return new PhoneNumber(phone, country, this.getParam("helperModel"));
  }

  private async validateCode(): Promise<void> {
    const { state, code, password, confirmPassword } = this.screenModel.getData();
    const hasPassword = state === PasswordRestoreState.CHANGE_PASSWORD;
    if (!code) {
      return;
    }
    await this.send(async () => {
      try {
        await this.requests.validateCode(hasPassword ? { code, password, confirmPassword } : { code });
        this.markTaken();
        this.screenModel.setParams({ password: "", confirmPassword: "" });
        this.complete("pw-fp-password-changed");
      } catch (error) {
        if (hasPassword && isCodeWrong(error)) {
          // It has run out while they chose a password, which stays: another code can be sent where this one was entered.
          this.goOn(PasswordRestoreState.VALIDATE_CODES);
        }
        if (hasPassword || !isCodeRight(error)) {
          throw error;
        }
        this.markTaken();
        this.goOn(PasswordRestoreState.CHANGE_PASSWORD);
      }
    });
  }

  /** With a wrong code the player is told nothing of the password, which they have not come to yet. */
  protected override readRefusal(errors: readonly ApiErrorObject[]): string | null | undefined {
    const atCode = errors.filter(isAtCode);
    const hasPassword = this.screenModel.getState() === PasswordRestoreState.CHANGE_PASSWORD;
    // What points at nothing, such as too many attempts, concerns all that was sent.
    const isGeneral = !errors[0]?.source;
    return super.readRefusal(atCode.length === 0 || hasPassword || isGeneral ? errors : atCode);
  }

  private complete(text: "pw-fp-check-email" | "pw-fp-password-changed"): void {
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", { text: this.getLocalizedString(text) });
    this.requests.complete();
  }
}

/** The web API misses the new password, and nothing else: that is how it says yes to a code alone. */
const isCodeRight = (error: unknown) => {
  const errors = error instanceof AnswerError ? (error.document.errors ?? []) : [];
  return Boolean(errors[0]?.source) && !isCodeWrong(error);
};

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_FORGOT_PASSWORD_CONTROLLER: PokerWidgetForgotPasswordController;
    POKER_WIDGET_FORGOT_PASSWORD_SCREEN_CONTROLLER: PokerWidgetForgotPasswordScreenController;
    POKER_WIDGET_FORGOT_PASSWORD_TIMER_CONTROLLER: PokerWidgetForgotPasswordTimerController;
  }
}
