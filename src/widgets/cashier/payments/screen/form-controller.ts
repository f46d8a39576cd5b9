import { countries, currencies, lobbyOptions, type Need, userDetails } from "../../../../launcher/session/needs";
import { deepEqual } from "../../../../runtime/deep-equal";
import { DepositLimitErrorCode } from "../../../../runtime/enums/deposit-limit-error-code";
import { SessionOverError } from "../../../../runtime/errors";
import type { ControllerName } from "../../../../runtime/names/registry";
import { loadForeignScript } from "../../../../runtime/outside-service";
import { removeTurns } from "../../../../runtime/text/fill";
import { toLatinDigits } from "../../../../ui/controls/latin-digits";
import type { PaymentMethod } from "../../../../webapi/parsers/payment-method";
import { isDenial } from "../../../../webapi/request";
import { checkAddress } from "../../../shared/outside-address";
import { CashierFormController } from "../../core/form-controller";
import { getMoneyType } from "../../core/format-cash";
import type { CashierPageName } from "../../core/pages";
import { cashierBalance, exchangeRates, getCashierModel } from "../../core/tab-controller";
import { AmountCurrency, findShownAmount, readTypedNumber, readWrittenAmount } from "../../core/typed-amount";
import type { Direction, FieldChange, MethodRequest } from "../direction";
import type { PokerWidgetCashierPaymentsController } from "../payments-controller";
import { choosePair, getMethodCurrencies, isPlain, NO_CURRENCY, pairBillCurrency, pairCurrency } from "./currencies";
import { createInputs, createPaymentFields, type FieldValues, type PaymentFields } from "./model";
import { isAllowedIn, OWN_CONTROLS } from "./payment";

/** Limits that no amount gets around. */
const BLOCKS: readonly number[] = [DepositLimitErrorCode.NOT_VERIFIED, DepositLimitErrorCode.WITHDRAWAL_RESTRICTED];

const DAY = 24 * 60 * 60_000;
/** Two clocks never say quite the same. */
const CLOCK_DIFFERENCE = 2000;

/** It is on the way without the page waiting for it. */
const balanceAlong: Need = { ...cashierBalance, renewed: true, isThere: () => true };

/** A page of payments up to the moment when the player pays: the methods, the currencies and the form. */
export abstract class PaymentFormController extends CashierFormController {
  protected abstract getDirection(): Direction;

  /** The one that has led to a gateway's methods. */
  protected methodBefore: string | null = null;
  /** The last one that the player has asked for, also if it could not be had. */
  private wantedMethod: string | null = null;
  /** What the player has said of their money. A method that takes only one currency changes nothing in that. */
  private chosenCurrency: string | null = null;
  private readonly amountCurrency = new AmountCurrency();
  /** What each method has filled into its form, and the player has perhaps changed since. */
  private readonly defaults = new Map<string, FieldValues>();

  /** Ends what stands in the way of a payment for a while. */
  private limitTimer?: ReturnType<typeof setTimeout>;

  private readonly methods: Need = {
    owner: "player",
    renewed: true,
    translated: true,
    isThere: () => this.hub.model.getParam(this.direction.fields.list) !== null,
    ask: () => this.hub.getMethods(this.direction),
  };

  private readonly form: Need = {
    owner: "player",
    renewed: "on-return",
    isThere: () => true,
    expire: () => {
      this.hub.outdateForms();
      this.screenModel.setFormDue(this.screenModel.getPaymentStep() === 0);
    },
    ask: () => this.renewForm(),
  };

  protected readonly isSending = () => this.hub.model.getParam(this.direction.fields.requested);

  constructor(scope: string, type: ControllerName) {
    super(scope, type);
    const { notes } = this.direction;
    this.setScopeNoteHandler(notes.changeMethod, (id) => !this.isSending() && this.changePaymentMethod(id));
    this.setScopeNoteHandler(notes.changeCurrency, (code) => this.changeCurrentCurrency(code));
    this.setScopeNoteHandler(notes.changeBillCurrency, (code) => this.changeBillCurrency(code));
    this.setScopeNoteHandler(notes.changeAmount, ({ value }) => this.changeAmount(value));
    this.setScopeNoteHandler(notes.changeField, (change) => this.changeField(change));
    this.setScopeNoteHandler(notes.methodsChanged, () => this.updateList());
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_ONLINE", () => this.retryMethod());
    this.setWidgetsScopeNoteHandler("WA_CURRENCIES_CHANGED", () => this.updateCurrencies());
    this.setWidgetsScopeNoteHandler("PW_CURRENCIES_CHANGED", () => this.updateOffer());
  }

  protected get direction(): Direction {
    return this.getDirection();
  }

  getPageName(): CashierPageName {
    return this.direction.page;
  }

  get screenModel() {
    return this.getScopeModel(this.direction.screenModel)!;
  }

  protected get hub(): PokerWidgetCashierPaymentsController {
    return this.getScopeController("POKER_WIDGET_CASHIER_PAYMENTS_CONTROLLER")!;
  }

  // The life of the page

  protected override getNeeds(): readonly Need[] {
    return [userDetails, this.methods, this.form, currencies, exchangeRates, lobbyOptions, countries, balanceAlong];
  }

  protected override onReady(): void {
    this.sendScopeNotification(this.direction.notes.started);
    void this.changePaymentMethod(this.getFirstMethodId());
  }

  /** What was in the way may be done by now, on a page that has covered this one, and the line may be there again. */
  protected override handleReturn(): void {
    super.handleReturn();
    this.retryMethod();
  }

  /** Whoever taps a method after a long pause may learn by it that their session is over. */
  override initWidget(): void {
    super.initWidget();
    this.retryMethod();
  }

  private retryMethod(): void {
    if (this.wantedMethod && this.isOpen() && !this.isSending() && this.screenModel.getRequestMethodError()) {
      void this.changePaymentMethod(this.wantedMethod);
    }
  }

  /** Beneath the player's hands. What a gateway has offered is good for the payment that it belongs to. */
  private async renewForm(): Promise<void> {
    const method = this.getMethod();
    const isShown = () => method && this.getMethod()?.id === method.id && this.screenModel.getPaymentStep() === 0;
    if (!method || !isShown()) {
      return;
    }
    try {
      const renewed = await this.hub.renewMethod(this.direction, method);
      if (isShown()) {
        renewed ? this.showRenewed(renewed) : this.failMethod(true);
      }
    } catch (error) {
      if (isDenial(error) && isShown()) {
        this.failMethod(true);
      }
      throw error;
    }
  }

  private showRenewed(method: PaymentMethod): void {
    this.screenModel.batch(() => {
      this.screenModel.setFormDue(false);
      this.changeLimits(method);
      this.fillInDefaults(method);
      this.updateCurrencies();
    });
  }

  /** The method before the player may have left the list: none takes its place, and their amount, without their choice. */
  private updateList(): void {
    const { screenReady, paymentStep } = this.screenModel.getData();
    const list = this.hub.model.getParam(this.direction.fields.list);
    const isOffered = !this.wantedMethod || list?.includes(this.wantedMethod);
    if (screenReady && paymentStep === 0 && !this.isSending() && !isOffered) {
      this.failMethod(true);
    }
  }

  protected override clear(): void {
    super.clear();
    clearTimeout(this.limitTimer);
    this.forgetGateway();
    this.defaults.clear();
    this.chosenCurrency = null;
    this.screenModel.setParams(createPaymentFields());
    this.tellMethod(null);
  }

  // The method

  /** The method's form, as soon as it is there. */
  protected getMethod(id = this.screenModel.getPaymentMethodId()): PaymentMethod | undefined {
    return this.hub.model.getParam(this.direction.fields.details)[id ?? ""];
  }

  /**
   * The operator's choice, or the first that players of this country can use. One with a page of its own is only tapped:
   * where the operator leaves out the list, the next one comes in its place.
   */
  private getFirstMethodId(): string | null {
    const { fields, params } = this.direction;
    const all = this.hub.model.getParam(fields.methods);
    const list = this.hub.model.getParam(fields.list) ?? [];
    const country = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getUserCountryCode();
    const allowed = list.filter((id) => isAllowedIn(all[id], country));
    // Operators may write an id as a number.
    const preferred = String(this.getScopeParam(params.defaultMethod));
    const wanted = allowed.length > 0 && list.includes(preferred) ? [preferred, ...allowed] : allowed;
    const possible = this.getScopeParam(params.showMethods) ? wanted.slice(0, 1) : wanted;
    return possible.find((id) => !all[id]?.redirectUrl) ?? null;
  }

  /** The last choice counts, also when the form of an earlier one arrives after it. */
  async changePaymentMethod(id: string | null, anew = false): Promise<void> {
    this.forgetGateway();
    this.wantedMethod = id;
    if (!id || (this.isKnown(id) && !anew)) {
      this.selectMethod(id);
      return;
    }
    try {
      const method = await this.hub.getMethod(this.direction, this.describeMethod(id));
      // The web API may not offer it any more.
      return method ? this.selectMethod(method.id) : this.failMethod();
    } catch (error) {
      if (!(error instanceof SessionOverError)) {
        this.failMethod();
      }
    }
  }

  /** A limit in the way may be gone: the player reads what they can do about it, and does it elsewhere. */
  private isKnown(id: string): boolean {
    const method = this.getMethod(id);
    const hasLimit = Object.keys(getLimitErrors(method)).length > 0;
    return method !== undefined && !hasLimit && this.hub.isUpToDate(this.direction, id);
  }

  /** The payment goes on with one of a gateway's methods. */
  protected enterGateway(method: PaymentMethod): void {
    this.methodBefore = this.screenModel.getPaymentMethodId();
    this.screenModel.setParams({ paymentStep: 1, values: {} });
    this.selectMethod(method.id);
  }

  protected leaveGateway(): void {
    void this.changePaymentMethod(this.methodBefore, true);
  }

  /** Its methods may have the ids of others, and are good for this payment alone. */
  private forgetGateway(): void {
    const { paymentMethodId, paymentStep } = this.screenModel.getData();
    if (paymentMethodId && paymentStep > 0) {
      this.hub.forgetMethod(this.direction, paymentMethodId);
      this.screenModel.setPaymentStep(0);
    }
  }

  /** One of the operator's choices is asked for as the method that it stands for. */
  protected describeMethod(id: string): MethodRequest {
    const method = this.hub.model.getParam(this.direction.fields.methods)[id];
    return method?.isPreset
      ? { paymentMethodId: method.originalId, payload: { isPreset: true, fromPreset: method.presets[id] } }
      : { paymentMethodId: id };
  }

  protected selectMethod(paymentMethodId: string | null): void {
    const method = this.getMethod(paymentMethodId);
    const former = this.screenModel.getPaymentMethodId();
    this.screenModel.batch(() => {
      this.screenModel.setParams({
        paymentMethodId,
        needsMethod: paymentMethodId === null,
        requestMethodError: false,
        formDue: false,
        showTfaCode: false,
        jsTagScriptLoad: false,
        errors: {},
        // The window may have come while the player was looking at another page. It stays, whatever becomes of the method.
        ...(paymentMethodId && former && former !== paymentMethodId && { paymentWindow: null }),
      });
      this.changeLimits(method);
      if (method) {
        this.fillInDefaults(method);
      }
      this.updateCurrencies();
    });
    if (method?.jsTag) {
      void this.loadMethodScript(method);
    }
    this.tellMethod(paymentMethodId);
  }

  /** A limit that is in the way for a while is looked up when that is over. */
  private changeLimits(method?: PaymentMethod): void {
    const paymentLimitErrors = getLimitErrors(method);
    this.screenModel.setPaymentLimitErrors(paymentLimitErrors);
    clearTimeout(this.limitTimer);
    if (method && Object.keys(paymentLimitErrors).length > 0) {
      this.limitTimer = setTimeout(() => this.handleReturn(), getLimitTime(method));
    }
  }

  private tellMethod(paymentMethodId: string | null): void {
    this.sendScopeNotification("CASHIER_PAYMENT_METHOD_CHANGED", { paymentMethodId, paymentType: this.direction.type });
  }

  /** The player reads that they have to choose another one. Whoever is `told` why in an alert gets it once, not at each return. */
  failMethod(told = false): void {
    this.forgetGateway();
    this.selectMethod(null);
    this.screenModel.setRequestMethodError(true);
    if (told) {
      this.wantedMethod = null;
    }
  }

  /** Some methods cannot do without their provider's own script. */
  private async loadMethodScript({ id, jsTag }: PaymentMethod): Promise<void> {
    this.screenModel.setJsTagScriptLoad(true);
    const isChosen = () => id === this.screenModel.getPaymentMethodId();
    try {
      await loadForeignScript(this.getParam("helperModel"), checkAddress(this, jsTag, "script"));
    } catch {
      return isChosen() ? this.failMethod() : undefined;
    }
    if (isChosen()) {
      this.screenModel.setJsTagScriptLoad(false);
    }
  }

  // The currencies

  private getIsoCodes(): string[] {
    const list = this.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")?.getCurrencyList() ?? [];
    return list.map(({ isoCode }) => isoCode);
  }

  /** Whether money can go from the one to the other, the way that it goes here. */
  private readonly isPair = (currency: string, billCurrency: string): boolean =>
    currency === billCurrency || this.getRate(currency, billCurrency) !== null;

  private getRate(currency: string, billCurrency: string) {
    const helper = this.getParam("currencyHelper");
    return this.direction.type === "deposit"
      ? helper.getExchangeRateByIsoCodes(billCurrency, currency)
      : helper.getExchangeRateByIsoCodes(currency, billCurrency);
  }

  /** New rates come every now and then, and the session may offer other currencies. */
  private updateCurrencies(): void {
    const { billCurrency, ...old } = this.screenModel.getData();
    const hasChoice = this.getScopeParam(this.direction.params.showCurrencies);
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!;
    const offered = session.getClientCurrencyList();
    const lists = getMethodCurrencies(this.getMethod(), this.getIsoCodes(), offered, this.isPair);
    const isSame =
      deepEqual(lists.paymentCurrencies, old.paymentCurrencies) &&
      deepEqual(lists.paymentBillCurrencies, old.paymentBillCurrencies);
    const preferred = hasChoice ? null : session.getPreferredCurrencyIsoCode();
    const first = choosePair(lists, NO_CURRENCY, this.isPair, preferred);
    const needsCurrency = !isPlain(lists, first);
    if (needsCurrency || hasChoice) {
      const chosen = { currentCurrency: this.chosenCurrency, billCurrency };
      this.change({ ...lists, needsCurrency, ...(isSame ? {} : choosePair(lists, chosen, this.isPair, preferred)) });
    } else {
      this.change({ ...lists, needsCurrency, ...first });
    }
  }

  /** Where players are kept to the currency that they prefer, another one may come without the method before them. */
  private updateOffer(): void {
    this.updateCurrencies();
    const { screenReady, paymentMethodId, paymentStep } = this.screenModel.getData();
    const isKept = !this.getWidgetsScopeParam("showOtherCurrencies") && paymentStep === 0 && !this.isSending();
    const list = this.hub.model.getParam(this.direction.fields.list);
    if (screenReady && isKept && !list?.includes(paymentMethodId ?? "")) {
      void this.changePaymentMethod(this.getFirstMethodId());
    }
  }

  private changeCurrentCurrency(code: string): void {
    const fields = this.screenModel.getData();
    this.chosenCurrency = code;
    this.changeByPlayer(pairCurrency(code, fields, fields.billCurrency, this.isPair));
  }

  private changeBillCurrency(code: string): void {
    this.changeByPlayer(pairBillCurrency(code, this.screenModel.getCurrentCurrency(), this.isPair));
  }

  private changeByPlayer(changes: Partial<PaymentFields>): void {
    this.amountCurrency.choose({ ...this.screenModel.getData(), ...changes }.currentCurrency);
    this.change({ ...changes, errors: {} });
  }

  /** Changes the form, and with it all that depends on its currencies and its amount. */
  private change(changes: Partial<PaymentFields>): void {
    const form = { ...this.screenModel.getData(), ...changes };
    if (this.amountCurrency.isReplaced(form.currentCurrency)) {
      form.amountString = "";
    }
    const { amountString } = form;
    const toCurrencies = this.getToCurrencies(form);
    this.screenModel.setParams({ ...changes, amountString, ...this.getAmounts(form), toCurrencies });
  }

  /** Where the money can go to from where it comes. */
  private getToCurrencies(form: PaymentFields): string[] {
    const { currentCurrency, billCurrency } = form;
    return this.direction.type === "deposit"
      ? form.paymentCurrencies.filter((code) => billCurrency && this.isPair(code, billCurrency))
      : form.paymentBillCurrencies.filter((code) => currentCurrency && this.isPair(currentCurrency, code));
  }

  /** Who types their balance or a limit as they have read it means all of it. */
  protected findAmountOnPage({ amountString, currentCurrency }: PaymentFields): number | undefined {
    const isoCode = currentCurrency ?? "";
    const { limits, minAmount } = this.getMethod() ?? {};
    const { limit, daily, weekly, monthly } = limits?.[isoCode] ?? {};
    const balance = this.direction.type !== "deposit" && getCashierModel(this).getBalance()?.[isoCode]?.available;
    const onPage = [minAmount?.[isoCode], limit, daily, weekly, monthly, balance];
    return findShownAmount(this, amountString, getMoneyType(this, isoCode), false, onPage);
  }

  private getAmounts(form: PaymentFields) {
    const { currentCurrency, billCurrency, amountString } = form;
    const helper = this.getParam("currencyHelper");
    const moneyType = getMoneyType(this, currentCurrency);
    const billType = getMoneyType(this, billCurrency);
    // Nobody means two and a half by "2.500.75".
    const text = amountString.split(/[.,٫]/).length > 2 ? "" : amountString;
    const amount = this.findAmountOnPage(form) ?? readWrittenAmount(this, text, moneyType);
    const billAmount =
      this.direction.type === "deposit"
        ? helper.convertCashByToAmount(amount, moneyType, billType)
        : helper.getCashUseConversionByFromAmount(amount, moneyType, billType);
    return { amount, billAmount, exchangeRateId: this.getRate(currentCurrency ?? "", billCurrency ?? "")?.id ?? -1 };
  }

  // The form

  /** It stands there as the player has typed it: a comma may group the thousands of the currency that they choose next. */
  private changeAmount(text: string): void {
    const typed = toLatinDigits(removeTurns(text));
    const limit = this.getScopeParam("maxPaymentInputValue");
    const isTooMuch = readTypedNumber(typed) > limit;
    this.changeByPlayer({ amountString: isTooMuch ? String(limit) : Number.parseFloat(typed) < 0 ? "0" : typed });
  }

  private changeField({ paymentMethodId, key, value }: FieldChange): void {
    const method = this.getMethod(paymentMethodId);
    if (method) {
      const fields = { ...this.screenModel.getValues()[method.id], ...fillIn(method, key, value) };
      this.screenModel.setParams({ values: { ...this.screenModel.getValues(), [method.id]: fields }, errors: {} });
    }
  }

  /**
   * What a method comes with, such as the operator's own choice, or a reference that is another one for each payment. What the
   * player has entered stays, also from an earlier look at the method.
   */
  private fillInDefaults(method: PaymentMethod): void {
    const before = this.defaults.get(method.id) ?? {};
    const entered = Object.entries(this.screenModel.getValues()[method.id] ?? {}).filter(
      ([key, value]) => !(key in before) || value !== before[key],
    );
    let defaults: FieldValues = {};
    for (const [key, { value }] of Object.entries(method.parameters ?? {})) {
      if (value && !OWN_CONTROLS.includes(key) && !(key in defaults)) {
        defaults = { ...defaults, ...fillIn(method, key, value) };
      }
    }
    this.defaults.set(method.id, defaults);
    const fields = { ...defaults, ...Object.fromEntries(entered) };
    this.screenModel.setValues({ ...this.screenModel.getValues(), [method.id]: fields });
  }

  /** The form before the player has been read again. */
  renewDefaults(): void {
    const method = this.getMethod();
    if (method) {
      this.fillInDefaults(method);
    }
  }

  /** A payment that goes on elsewhere must not be repeated by the next tap. */
  clearAmount(): void {
    this.change({ amountString: "", paymentWindow: null });
  }

  /** After a payment the form is as it was in the beginning. */
  protected clearInputValues(): void {
    this.change(createInputs());
    this.renewDefaults();
  }
}

/** The limits that nobody can pay under, by currency. */
function getLimitErrors({ limits = {}, minAmount = {} }: Partial<PaymentMethod> = {}): Record<string, number> {
  const errors = Object.entries(limits).filter(
    ([code, { type, limit }]) => type !== 0 && (BLOCKS.includes(type) || (limit ?? 0) < minAmount[code]!),
  );
  return Object.fromEntries(errors.map(([code, { type }]) => [code, type]));
}

/** The milliseconds until one of the limits may have ended. The web API's days end in Greenwich, or where the player is. */
function getLimitTime({ limits }: PaymentMethod): number {
  const now = Date.now();
  const waits = Object.values(limits).flatMap(({ lockPeriod }) => (lockPeriod > 0 ? 1000 * lockPeriod : []));
  const ownMidnight = new Date(now).setHours(24, 0, 0, 0);
  return Math.min(...waits, ownMidnight - now, DAY - (now % DAY)) + CLOCK_DIFFERENCE;
}

/** The value of a field, and those that it sets in others. */
function fillIn({ parameters = {}, dependedValues }: PaymentMethod, key: string, value: unknown): FieldValues {
  const others = dependedValues[parameters[key]?.name ?? ""]?.[String(value)] ?? {};
  const set = Object.entries(parameters).filter(([, { name }]) => Object.hasOwn(others, name));
  return { [key]: value, ...Object.fromEntries(set.map(([key, { name }]) => [key, others[name]])) };
}

declare module "../../../../runtime/names/params" {
  interface Params {
    /** The method that is chosen at first, in place of the first one of the list. */
    defaultDepositMethodId: string | null;
    defaultCashoutMethodId: string | null;
  }
}
