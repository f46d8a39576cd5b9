import { HandledError, SessionOverError } from "../../../../runtime/errors";
import type { NotificationData } from "../../../../runtime/names/notifications";
import type { ControllerName } from "../../../../runtime/names/registry";
import { readFlag } from "../../../../runtime/records/attributes";
import { NoAnswerError } from "../../../../webapi/base-web-service";
import type { ResourceAttributes } from "../../../../webapi/json-api";
import type { PaymentMethod } from "../../../../webapi/parsers/payment-method";
import type { PaymentResult } from "../../../../webapi/parsers/payments-data-parser";
import { AnswerError, whenSessionSure } from "../../../../webapi/request";
import {
  type FieldErrors,
  type FormErrors,
  isUnclear,
  readFormErrors,
  toFieldError,
} from "../../../shared/field-errors";
import { openWindow } from "../../../shared/open-window";
import { addSession, checkAddress } from "../../../shared/outside-address";
import { PhoneNumber } from "../../../shared/phone-number";
import { formatCash, getMoneyType } from "../../core/format-cash";
import { getLostText, showAllTransactions } from "../../core/lost-answer";
import { addMark, awaited, findMarks, type MoneyMark, markAsTold, takeMarks, takeNotice } from "../../core/money-marks";
import { checkAmount, readDigits, writeAmount } from "../../core/typed-amount";
import { isSessionSure, withoutToken } from "../checkouts/signed-forms";
import { type Direction, directions, type PaymentPage } from "../direction";
import { postForm } from "../frames/post-form";
import { formTargets, getFormValues, type PaymentForm } from "../frames/server-form";
import { hasChoice } from "./currencies";
import { PaymentFormController } from "./form-controller";
import {
  createPaymentData,
  getErrorKey,
  getFieldValue,
  getShownFields,
  hasAmount,
  hasCodeField,
  isPayable,
  type Payment,
  trimValues,
} from "./payment";

/**
 * A page from which the player pays, and what becomes of it: most payments go on at a provider's page, in a form or in a
 * frame. What has been paid counts, also when the player looks at another page by then.
 */
abstract class PokerWidgetCashierPaymentScreenController extends PaymentFormController {
  /** The last payment, also after its amount has gone from the form. */
  private paid: AmountFields = { amount: 0, currentCurrency: null };
  /** Opens the window of the last payment once more. */
  private openAgain?: () => void;

  constructor(scope: string, type: ControllerName) {
    super(scope, type);
    const { notes } = this.direction;
    this.setScopeNoteHandler(notes.submit, (id) => id === this.screenModel.getPaymentMethodId() && this.submit());
    this.setScopeNoteHandler(notes.openPage, (address) => this.carryOut(async () => this.openMethodPage(address)));
    this.setScopeNoteHandler(notes.cancel, () => this.leaveGateway());
    this.setScopeNoteHandler(
      "PW_CASHIER_PAYMENT_CONFIRMED",
      // One that went on elsewhere has left no amount here: what stands there by now is meant for the next payment.
      () => this.screenModel.getAmountString() || this.startAnew(),
    );
    this.setScopeNoteHandler(
      "PW_CASHIER_OPEN_PAYMENT_WINDOW",
      (page) => page === this.getPageName() && this.carryOut(async () => this.openAgain?.()),
    );
  }

  protected override onReady(): void {
    super.onReady();
    if (takeNotice(this, this.getPageName())) {
      this.showWhereToLook("");
    }
  }

  // The payment

  protected override canSend(): boolean {
    const method = this.getMethod();
    return (
      super.canSend() &&
      method !== undefined &&
      isPayable(this.direction, method, this.screenModel.getData()) &&
      !this.screenModel.getJsTagScriptLoad() &&
      !this.hub.model.getParam(this.direction.fields.methodRequested)
    );
  }

  /** The native client's OK does nothing beneath a page or a form of a payment, nor while a limit is in the way. */
  protected override onOk(): void {
    const screens = this.getWidgetsScopeModel("POKER_WIDGET_SCREENS_MODEL")?.getScreens() ?? [];
    const hasPopup = screens.some(({ scopeName }) => scopeName === this.getScopeName());
    if (!hasPopup && Object.keys(this.screenModel.getPaymentLimitErrors()).length === 0) {
      void this.submit();
    }
  }

  protected submit(): Promise<void> | undefined {
    const method = this.getMethod();
    return method && this.send(async () => this.pay(this.createPayment(method)));
  }

  /** Whether the player says how much. Operators may leave that out, and what a voucher is worth stands on it. */
  private asksForAmount(method: PaymentMethod): boolean {
    const { methodPages, showAmount } = this.direction.params;
    const pages = this.getScopeParam(methodPages);
    const name = pages[method.id]?.amount ?? pages.default.amount;
    const container = this.getScopeParam(name) as { hasField?: boolean } | undefined;
    const hasField = name !== NO_AMOUNT && container?.hasField !== false;
    return hasAmount(method) && this.getScopeParam(showAmount) && hasField;
  }

  private createPayment(method: PaymentMethod): Payment {
    const form = this.screenModel.getData();
    const hasAmount = this.asksForAmount(method);
    const moneyType = getMoneyType(this, form.currentCurrency);
    const amountOnPage = this.findAmountOnPage(form);
    if (hasAmount && amountOnPage === undefined) {
      checkAmount(this, form.amountString, moneyType);
    }
    // No server takes a space, a comma or the sign of a currency for an amount.
    const amountString =
      amountOnPage === undefined
        ? readDigits(form.amountString).replace(/[,٫]/, ".")
        : writeAmount(this, amountOnPage, moneyType);
    return {
      ...form,
      method,
      // What was typed for another method is not meant here.
      ...(!hasAmount && { amount: 0, billAmount: 0 }),
      amountString: hasAmount ? amountString : "",
      values: { ...form.values, [method.id]: trimValues(method, form.values[method.id]) },
    };
  }

  private async pay(payment: Payment): Promise<void> {
    const { method, amountString } = payment;
    this.checkNumbers(payment);
    // A page in place of the form asks for an amount of its own.
    this.paid = method.redirect ? { ...payment, amount: 0 } : payment;
    if (amountString || !this.asksForAmount(method)) {
      // The former payment is no longer the last one. A tap too many, on the empty form, is none.
      this.screenModel.setPaymentWindow(null);
      takeMarks(this, "left", this.getPageName());
    }
    if (method.redirect) {
      const { location } = method.redirect;
      this.goOnInWindow(() => this.openMethodPage(location));
    } else if (method.originalId === "bambora") {
      const gateway = this.getScopeController("POKER_WIDGET_BAMBORA_PAYMENT_CONTROLLER")!;
      if (await gateway.pay(this.direction, payment)) {
        this.sendScopeNotification("PW_GET_BALANCE_REQUEST", undefined);
        this.startAnew();
      }
    } else {
      await this.handleResult(await this.payAtWebApi(payment), payment);
    }
  }

  private checkNumbers(payment: Payment): void {
    const countries = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getCountries();
    const getValue = (key = "") => String(getFieldValue(payment.method, payment, key) ?? "");
    for (const { type, pointer, label = "", dependencies, read_only } of getShownFields(payment.method, payment)) {
      const country = this.getParam("countryHelper").getCountryById(
        countries,
        Number(getValue(dependencies?.depends_on)),
      );
      const number = new PhoneNumber(getValue(pointer), country, this.getParam("helperModel"));
      if (type === "tel" && !read_only && number.isTooLong()) {
        const error = this.getLocalizedString("pw-fe-unformat-error", [label]);
        throw new AnswerError({ errors: [toFieldError(pointer, error)] }, error);
      }
    }
  }

  private async payAtWebApi(payment: Payment): Promise<PaymentResult> {
    const { id, originalId, isFromPreset, fromPreset } = payment.method;
    try {
      return await this.hub.pay(this.direction, {
        id: isFromPreset ? originalId : id,
        data: createPaymentData(payment),
        payload: isFromPreset ? { isPreset: true, fromPreset } : null,
      });
    } catch (error) {
      if (!isOldRate(error)) {
        throw error;
      }
      const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
      const playerId = session?.getPlayerId();
      // Also when there are no new rates to be had, the player has to know that nothing was paid.
      await this.executeWidgetsScopeCommand("GET_EXCHANGE_RATES", { useCache: false }).catch(() => undefined);
      if (session?.getPlayerId() !== playerId) {
        throw new SessionOverError();
      }
      throw new HandledError(this.getLocalizedString("pw-cashier-exchange-rate-not-valid"));
    }
  }

  // What becomes of it

  /** Also of a form that the player has filled in on the way: its answer is of the same kind. */
  async handleResult(result: PaymentResult, paid = this.paid): Promise<void> {
    const session = result.isForeign ? (["locale"] as const) : undefined;
    switch (result.resultType) {
      case "redirect":
        this.goOnInWindow(() => openWindow(this, addSession(this, result.location, session)));
        this.sendScopeNotification("PW_CASHIER_HIDE_PAYMENT_FORM_SCREEN");
        break;
      case "status-result":
        this.handleStatus(result, paid);
        break;
      case "form":
        if (result.razorpayOptions) {
          this.startCheckout("PW_RAZORPAY_CHECKOUT", result);
        } else {
          await this.handleForm(result as PaymentForm, paid);
        }
        break;
      case "rbk-money-invoice":
        this.startCheckout("PW_RBK_MONEY_CHECKOUT", result);
        break;
      case "iframe": {
        const src = checkAddress(this, addSession(this, result.src, session), "frame");
        this.sendScopeNotification("PW_CASHIER_SHOW_IFRAME_PAYMENT_SCREEN", { src });
        this.goOnElsewhere();
        break;
      }
      case "payment-deposit-gateway":
        this.showGateway(result);
        break;
      default:
        console.warn(`A payment cannot go on: its answer is of the type "${result.resultType}".`);
        throw this.createUnclearError();
    }
  }

  private handleStatus({ success, description }: ResourceAttributes, paid: AmountFields): void {
    const text = [description].flat()[0];
    if (!readFlag(success)) {
      throw success === undefined || success === null
        ? this.createUnclearError()
        : new HandledError(text || this.getLocalizedString("pw-cashier-request-failed"));
    }
    const { notes, page } = this.direction;
    this.sendScopeNotification(notes.made, { amount: formatCash(this, paid.amount, paid.currentCurrency ?? "") });
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", {
      text: text || this.getLocalizedString(`pw-cashier-${page}-success`),
    });
    this.sendScopeNotification("PW_CASHIER_HIDE_PAYMENT_FORM_SCREEN");
    this.sendScopeNotification("PW_GET_BALANCE_REQUEST", undefined);
    this.startAnew();
  }

  /** After a payment that is done the next tap must not repeat it. */
  private startAnew(): void {
    if (this.isOpen()) {
      this.screenModel.setPaymentWindow(null);
      this.clearInputValues();
      this.getScopeController("POKER_WIDGET_BAMBORA_PAYMENT_CONTROLLER")?.clearCard();
      // Its limits are others now. A gateway's method was good for this payment alone.
      const { paymentStep, paymentMethodId } = this.screenModel.getData();
      void this.changePaymentMethod(paymentStep > 0 ? this.methodBefore : paymentMethodId, true);
    }
  }

  /** One that goes off by itself is sent the moment that it arrives, and never again. */
  async handleForm(form: PaymentForm, paid = this.paid): Promise<void> {
    if (!form.autosubmit) {
      const { type } = this.direction;
      this.sendScopeNotification("PW_CASHIER_SHOW_PAYMENT_FORM_SCREEN", { formData: form, paymentType: type });
    } else if (form.target === formTargets.blank) {
      this.postToWindow(form, getFormValues(form));
      this.clearInputValues();
    } else if (form.target === formTargets.self) {
      await this.handleResult(await this.hub.sendForm(this.direction, form, getFormValues(form)), paid);
    } else {
      throw this.createUnclearError();
    }
  }

  /**
   * A payment goes on in a window. Some web views refuse it without a word, and others open it and say that they have not:
   * the player reads where their payment is, and can open the same page again. Who sees no page that says so gets an alert.
   */
  goOnInWindow(open: () => void, { canOpenAgain = true, isInSight = this.isOpen() } = {}): void {
    open();
    this.openAgain = canOpenAgain ? open : undefined;
    this.clearAmount();
    this.screenModel.setPaymentWindow({ amount: this.getPaidAmount(), canOpenAgain });
    addMark(this, "left", this.getPageName());
    if (!canOpenAgain) {
      // The way to the history stands there instead.
      showAllTransactions(this);
    }
    if (!isInSight) {
      const text = this.getLocalizedString("pw-cashier-payment-window");
      this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", { text });
    }
  }

  private getPaidAmount(): string {
    const { amount, currentCurrency } = this.paid;
    return amount > 0 ? formatCash(this, amount, currentCurrency ?? "", false) : "";
  }

  /** A payment goes on at a page that takes the place of ours, or lies over it. Who comes back finds where to look. */
  goOnElsewhere(): void {
    this.clearAmount();
    this.showWhereToLook(this.getPaidAmount());
    addMark(this, "left", this.getPageName());
  }

  private showWhereToLook(amount: string): void {
    this.screenModel.setPaymentWindow({ amount, canOpenAgain: false, isLeft: true });
    addMark(this, "moved", this.getPageName());
  }

  /** A provider knows a payment that comes twice. The web API might make another one of it. */
  postToWindow(form: PaymentForm, values: Readonly<Record<string, string>>, isInSight?: boolean): void {
    const webApiUrl = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getWebApiUrl() ?? "";
    const isWebApi =
      new URL(checkAddress(this, form.action, "form")).origin === new URL(webApiUrl, location.href).origin;
    this.goOnInWindow(() => postForm(this, form, values), { canOpenAgain: !isWebApi, isInSight });
  }

  /** Only the web API says what is paid there: the scripts of checkouts run beside the session's token. */
  private startCheckout(name: "PW_RAZORPAY_CHECKOUT" | "PW_RBK_MONEY_CHECKOUT", result: PaymentResult): void {
    if (result.isForeign || this.direction.type !== "deposit") {
      throw this.createUnclearError();
    }
    this.sendScopeNotification(name, result as NotificationData<typeof name>);
  }

  /** Only the web API describes methods: their pages get the session's token. */
  private showGateway(result: PaymentResult): void {
    const method = this.isOpen() && !result.isForeign ? this.hub.changeStep(this.direction, result) : undefined;
    if (!method) {
      throw this.createUnclearError();
    }
    this.enterGateway(method);
  }

  /** Nobody knows whether it was paid: the player reads where to look. */
  private createUnclearError(): NoAnswerError {
    return new NoAnswerError(getLostText(this, this.getPageName()));
  }

  /** A method that is a page of its own. */
  private openMethodPage(address: string): void {
    openWindow(this, addSession(this, address, ["auth"]));
  }

  // What is wrong with the form

  protected override getFieldNames(): readonly string[] {
    const method = this.getMethod();
    const fields = method ? getShownFields(method, this.screenModel.getData()).map(({ pointer }) => pointer) : [];
    return [...fields, "tfaCode", ...(method && this.asksForAmount(method) ? ["amount"] : [])];
  }

  protected override readErrors(error: HandledError, names: readonly string[]): FormErrors {
    if (error instanceof AnswerError && error.document.errors?.some(({ code }) => code === "tfaRequired")) {
      return { fields: {}, text: error.message };
    }
    const errors = readFormErrors(error, names, getErrorKey, "title");
    if (errors.text === "" && error instanceof AnswerError && error.document.errors?.length) {
      // Refused without a word. One that points at the code only asks for it.
      return error.document.errors.some((part) => getErrorKey(part) === "tfaCode") && !this.isCodeAsked()
        ? { fields: { tfaCode: { text: "" } } }
        : { ...errors, text: this.getLocalizedString("pw-cashier-request-failed") };
    }
    if (!["exchangeRateId", "billCurrency"].includes(errors.name ?? "")) {
      return errors;
    }
    const { page } = this.direction;
    // Where there is no other currency another method has to help.
    const advice = hasChoice(this.screenModel.getData())
      ? (`pw-cashier-do-${page}-error` as const)
      : (`pw-cashier-${page}-request-method-error` as const);
    return { ...errors, text: this.getLocalizedString(advice) };
  }

  private isCodeAsked(): boolean {
    const method = this.getMethod();
    return method !== undefined && hasCodeField(method, this.screenModel.getData());
  }

  /** The first time the code is no mistake: the player has not been asked for it yet. */
  protected override showFieldErrors({ tfaCode, ...errors }: FieldErrors): void {
    const isAsked = this.isCodeAsked();
    this.screenModel.setParams({
      showTfaCode: isAsked || tfaCode !== undefined,
      errors: isAsked && tfaCode ? { ...errors, tfaCode } : errors,
    });
  }
}

/** Whatever operators put in place of this container, the amount stands elsewhere. */
const NO_AMOUNT = "PokerWidgetCashierDepositMethodAmountBitcoinContainer";

type AmountFields = Pick<Payment, "amount" | "currentCurrency">;

const isOldRate = (error: unknown): boolean =>
  error instanceof AnswerError &&
  (error.document.errors ?? []).some((part) => part.code === "notValid" && getErrorKey(part) === "exchangeRateId");

export class PokerWidgetCashierDepositScreenController extends PokerWidgetCashierPaymentScreenController {
  protected getDirection(): Direction {
    return directions.deposit;
  }

  /** Nothing is paid beneath a provider's checkout: the money may be on its way there. */
  protected override canSend(): boolean {
    const models = ["POKER_WIDGET_RBK_MONEY_MODEL", "POKER_WIDGET_RAZORPAY_MODEL"] as const;
    return super.canSend() && !models.some((name) => this.getScopeModel(name)?.getCheckout());
  }

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_CONTROLLER");
    // The provider's checkout has been answered.
    this.setScopeNoteHandler("PW_CASHIER_SEND_FORM_DATA", ({ formData, auth }) =>
      this.carryOut(() => this.handleSignedForm(formData, auth)),
    );
    // After each of them it may be sure who plays, and that the web API is the operator's.
    this.setScopeNoteHandler("PW_CASHIER_INIT", () => this.sendKeptForms());
    this.setWidgetsScopeNoteHandler("WA_USER_DETAILS_CHANGED", () => this.sendKeptForms());
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_CHANGE_WEB_API_URL", () => this.sendKeptForms());
  }

  override init(): void {
    super.init();
    void this.sendKeptForms();
  }

  /** The player's money is gone: what the checkout has signed is kept until the site has answered. */
  private async handleSignedForm(
    form: PaymentForm,
    auth = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!.getAuth(),
  ): Promise<void> {
    if (form.autosubmit && form.target === formTargets.self) {
      await this.sendSignedForm(addMark(this, "signed", "deposit", { form: withoutToken(form, auth) }));
    } else {
      await this.handleForm(form);
    }
  }

  /** Sends what a page that was ended has left, or what nobody has answered. */
  private async sendKeptForms(): Promise<void> {
    if (findMarks(this, "signed").length === 0) {
      return;
    }
    await whenSessionSure(this);
    for (const mark of isSessionSure(this) ? findMarks(this, "signed") : []) {
      void this.carryOut(() => this.sendSignedForm(mark, true));
    }
  }

  private async sendSignedForm(mark: MoneyMark, isRepeated = false): Promise<void> {
    awaited.add(mark.id);
    try {
      await this.handleResult(await this.hub.sendSignedForm(mark, isRepeated));
    } catch (error) {
      if (isUnclear(error)) {
        markAsTold(this, mark.id);
      }
      throw mark.isTold && isUnclear(error) ? new SessionOverError() : error;
    } finally {
      awaited.delete(mark.id);
    }
  }
}

export class PokerWidgetCashierCashoutScreenController extends PokerWidgetCashierPaymentScreenController {
  protected getDirection(): Direction {
    return directions.cashout;
  }

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_CASHOUT_SCREEN_CONTROLLER");
  }
}

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_CONTROLLER: PokerWidgetCashierDepositScreenController;
    POKER_WIDGET_CASHIER_CASHOUT_SCREEN_CONTROLLER: PokerWidgetCashierCashoutScreenController;
  }
}

declare module "../../../../runtime/names/notifications" {
  interface Notifications {
    /** The player wants to see the page of the last payment again, of the one direction or the other. */
    PW_CASHIER_OPEN_PAYMENT_WINDOW: PaymentPage;
    /** A checkout goes on with a form, in which there may be the token of when it was ordered. */
    PW_CASHIER_SEND_FORM_DATA: { formData: PaymentForm; auth?: string };
    PW_CASHIER_SHOW_IFRAME_PAYMENT_SCREEN: { src: string };
    /** A form for the player to fill in on the way to the provider. */
    PW_CASHIER_SHOW_PAYMENT_FORM_SCREEN: { formData: PaymentForm; paymentType: Direction["type"] };
    PW_CASHIER_HIDE_PAYMENT_FORM_SCREEN: undefined;
  }
}
