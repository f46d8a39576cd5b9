import { countries, type Need, userDetails } from "../../../launcher/session/needs";
import { SessionOverError } from "../../../runtime/errors";
import type { UserDetails } from "../../../webapi/parsers/users-data-parser";
import { AccountFormController } from "../../shared/account-form-controller";
import { AccountRequestController, readAttributes } from "../../shared/account-request-controller";
import type { FormErrors } from "../../shared/field-errors";
import { PhoneNumber, toPlainNumber, withoutFreePlaces } from "../../shared/phone-number";
import { ResendTimerController } from "../../shared/resend-countdown";
import { ChangePhoneState, type PhoneFields } from "./model";

export class PokerWidgetChangePhoneController extends AccountRequestController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_PHONE_CONTROLLER", "POKER_WIDGET_CHANGE_PHONE_MODEL");
  }

  /** Has a code sent to the current number, and one to the new one. */
  async requestCodes(data: { phoneNumber: string }): Promise<void> {
    await this.write(
      "changePhoneRequested",
      data,
      () => this.getWidgetsScopeParam("userWebService").changePhone(data),
      { accepts: ({ errors }) => !errors },
    );
  }

  /**
   * Gives what the web API has to say when it has not changed the number. When it refuses or is silent, the account is
   * asked itself: the number may have changed, and only the answer been lost.
   */
  async validateCodes(
    phoneNumber: string,
    codes: Pick<PhoneFields, "oldPhoneCode" | "newPhoneCode">,
  ): Promise<string | undefined> {
    try {
      const answer = await this.write("validateCodesRequested", codes, () =>
        this.getWidgetsScopeParam("userWebService").changePhoneValidateCodes(codes),
      );
      const refusal = readAttributes(answer)?.message;
      return refusal && !(await this.isAccountNumber(phoneNumber)) ? refusal : undefined;
    } catch (error) {
      if (error instanceof SessionOverError || !(await this.isAccountNumber(phoneNumber))) {
        throw error;
      }
      return undefined;
    }
  }

  private async isAccountNumber(phoneNumber: string): Promise<boolean> {
    // Some web APIs write it as a number.
    const digitsOf = (number?: string | null) => String(number ?? "").replace(/\D/g, "");
    const details = await this.askAccount("validateCodesRequested");
    return details !== undefined && digitsOf(details.phoneNumber) === digitsOf(phoneNumber);
  }

  /** The account is still being asked: the codes do not go out again before it has answered. */
  override isBusy(): boolean {
    return (
      super.isBusy() || Boolean(this.getScopeModel("POKER_WIDGET_CHANGE_PHONE_MODEL")?.getValidateCodesRequested())
    );
  }
}

export class PokerWidgetChangePhoneTimerController extends ResendTimerController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_PHONE_TIMER_CONTROLLER", "POKER_WIDGET_CHANGE_PHONE_TIMER_MODEL");
  }
}

/** Another number has other codes. */
const FIRST_STEP = { state: ChangePhoneState.CPS_CHANGE_PHONE, oldPhoneCode: "", newPhoneCode: "" } as const;

export class PokerWidgetChangePhoneScreenController extends AccountFormController<PhoneFields> {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_PHONE_SCREEN_CONTROLLER", "pw-change-phone-request-failed");
    this.setScopeNoteHandler("WA_SEND_FORM", () => this.requestCodes());
    this.setScopeNoteHandler("WA_CANCEL_REQUEST", () => this.cancelRequest());
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CHANGE_PHONE_SCREEN_MODEL")!;
  }

  protected get requests(): PokerWidgetChangePhoneController {
    return this.getScopeController("POKER_WIDGET_CHANGE_PHONE_CONTROLLER")!;
  }

  private get timer() {
    return this.getScopeController("POKER_WIDGET_CHANGE_PHONE_TIMER_CONTROLLER")!;
  }

  /** The web API calls the new number by the name that it has in the account. */
  protected override getFieldNames(): readonly string[] {
    return ["currentNumber", "phoneNumber", "oldPhoneCode", "newPhoneCode"];
  }

  protected override getNeeds(): readonly Need[] {
    return [userDetails, countries];
  }

  protected override canRenew(): boolean {
    return super.canRenew() && this.screenModel.getState() === ChangePhoneState.CPS_CHANGE_PHONE;
  }

  protected override readAccount({ phoneNumber }: UserDetails): Partial<PhoneFields> {
    return { currentNumber: phoneNumber || "" };
  }

  /** A number that is refused can be changed, also when the web API has not said so before the codes were asked for. */
  protected override showErrors(errors: FormErrors): void {
    if (errors.fields.phoneNumber) {
      this.screenModel.setParams(FIRST_STEP);
    }
    super.showErrors(errors);
  }

  protected submit(): Promise<void> {
    return this.screenModel.getState() === ChangePhoneState.VALIDATE_CODES ? this.validateCodes() : this.requestCodes();
  }

  private async requestCodes(): Promise<void> {
    const { newNumber, countryId } = this.screenModel.getData();
    if (newNumber) {
      await this.send(async () => {
        const country = this.getParam("countryHelper").getCountryById(this.getClientModel()?.getCountries(), countryId);
        if (new PhoneNumber(newNumber, country, this.getParam("helperModel")).isTooLong()) {
          this.screenModel.setErrors({ phoneNumber: { type: "pw-fe-unformat-error" } });
          return;
        }
        const phoneNumber = toPlainNumber(newNumber);
        await this.awaitCode(this.requests.requestCodes({ phoneNumber }), this.timer, phoneNumber);
        // The codes belong to this number, whatever has become of the form meanwhile.
        this.screenModel.setParams({ state: ChangePhoneState.VALIDATE_CODES, newNumber });
      });
    }
  }

  /** A mistyped number can be put right, and has codes of its own sent at once. What is being sent cannot be taken back. */
  private cancelRequest(): void {
    if (!this.requests.isBusy()) {
      this.screenModel.setParams({ ...FIRST_STEP, errors: {} });
      this.timer.clearTimer();
    }
  }

  private async validateCodes(): Promise<void> {
    const { newNumber, oldPhoneCode, newPhoneCode } = this.screenModel.getData();
    if (oldPhoneCode && newPhoneCode) {
      await this.send(async () => {
        const refusal = await this.requests.validateCodes(newNumber, { oldPhoneCode, newPhoneCode });
        if (refusal) {
          this.showError(refusal);
          return;
        }
        this.accept();
        const phoneNumber = withoutFreePlaces(newNumber);
        this.requests.sendToClient("on-phone-number-changed", { phoneNumber });
        this.timer.clearTimer();
        this.start();
        // Until the account says so itself.
        this.screenModel.setCurrentNumber(phoneNumber);
      });
    }
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CHANGE_PHONE_CONTROLLER: PokerWidgetChangePhoneController;
    POKER_WIDGET_CHANGE_PHONE_SCREEN_CONTROLLER: PokerWidgetChangePhoneScreenController;
    POKER_WIDGET_CHANGE_PHONE_TIMER_CONTROLLER: PokerWidgetChangePhoneTimerController;
  }
}
