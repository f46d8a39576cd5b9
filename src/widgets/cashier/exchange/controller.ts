/*
 * Runs the exchange page: it reads what is typed in either of two amount fields, works out the
 * other side at the current rate, and sends the exchange after a confirmation. Notes from the view
 * arrive at the handlers set in the constructor, and the texts, the amounts in smallest units and
 * the chosen money types live in the screen model. Typing keeps the typed text and recomputes the
 * other side; the update notes also rewrite the typed field from its number. Submitting recomputes
 * once more, fixes the data to be sent, and passes them on through a further note when the player
 * agrees.
 */
import { currencies, lobbyOptions, type Need, userDetails } from "../../../launcher/session/needs";
import { MoneyType } from "../../../runtime/enums/money-type";
import type { FieldErrors } from "../../shared/field-errors";
import type { ExchangeData } from "../core/cashier-controller";
import { CashierFormController } from "../core/form-controller";
import type { CashierPageName } from "../core/pages";
import { cashierBalance, exchangeRates, getCashier, getCashierModel } from "../core/tab-controller";
import {
  findShownAmount,
  isTooFine,
  readDigits,
  readTypedNumber,
  readWrittenAmount,
  writeAmount,
} from "../core/typed-amount";
import { createAmounts, createFields, isExchange } from "./model";
import { getTradedMoneyTypes, RATE_FIELDS, type RateSide } from "./money-types";

/** Amounts stand here in the currencies that they are exchanged in. */
const OWN_CURRENCY = { useCurrencyForShow: false };

export class PokerWidgetCashierExchangeScreenController extends CashierFormController {
  /**
   * Asks the cashier model at each call, so no flag of its own can go stale. As a field it does
   * not exist until the base constructor has returned.
   */
  protected readonly isSending = () => getCashierModel(this).getExchangeRequested();

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_EXCHANGE_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("CASHIER_EXCHANGE_CHANGE_FROM_MONEY_TYPE", (type) => this.changeFromMoneyType(type));
    this.setScopeNoteHandler("CASHIER_EXCHANGE_CHANGE_TO_MONEY_TYPE", (type) => this.changeToMoneyType(type));
    // The money type that is chosen already becomes null, any other one replaces it.
    this.setScopeNoteHandler("PW_CASHIER_EXCHANGE_TOGGLE_FROM_MONEY_TYPE", (type) =>
      this.changeFromMoneyType(type === this.screenModel.getFromMoneyType() ? null : type),
    );
    this.setScopeNoteHandler("PW_CASHIER_EXCHANGE_TOGGLE_TO_MONEY_TYPE", (type) =>
      this.changeToMoneyType(type === this.screenModel.getToMoneyType() ? null : type),
    );
    this.setScopeNoteHandler("CASHIER_EXCHANGE_CHANGE_VALUE_FROM_STRING", (text) => this.changeValueFromString(text));
    this.setScopeNoteHandler("CASHIER_EXCHANGE_CHANGE_VALUE_TO_STRING", (text) => this.changeValueToString(text));
    this.setScopeNoteHandler("PW_CASHIER_EXCHANGE_UPDATE_VALUES_BY_FROM", () => this.updateValueToByFrom());
    this.setScopeNoteHandler("PW_CASHIER_EXCHANGE_UPDATE_VALUES_BY_TO", () => this.updateValueFromByTo());
    this.setScopeNoteHandler("PW_CASHIER_EXCHANGE_WITH_CONFIRMATION", () => this.submit());
    // The data come with the note, so what is sent is what the question has fixed, not what the
    // fields hold by now.
    this.setScopeNoteHandler("PW_CASHIER_EXCHANGE", (data) => this.carryOut(() => this.exchange(data)));
    // The rates, and the currencies that the player is offered: they are found out a moment later.
    this.setWidgetsScopeNoteHandler("WA_CURRENCIES_CHANGED", () => this.handleCurrenciesChanged());
    this.setWidgetsScopeNoteHandler("PW_CURRENCIES_CHANGED", () => this.handleCurrenciesChanged());
  }

  getPageName(): CashierPageName {
    return "exchange";
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CASHIER_EXCHANGE_SCREEN_MODEL")!;
  }

  // The life of the page

  protected override getNeeds(): readonly Need[] {
    // The rates decide which money types can be chosen, and the balance is what typed text is
    // compared with in `changeValueFromString`.
    return [cashierBalance, userDetails, currencies, exchangeRates, lobbyOptions];
  }

  protected override onReady(): void {
    this.chooseMoneyTypes();
  }

  protected override clear(): void {
    super.clear();
    this.screenModel.setParams(createFields());
  }

  /**
   * Typing writes the same errors anew, so what is shown here lasts until the next change of an
   * amount.
   */
  protected override showFieldErrors(errors: FieldErrors): void {
    this.screenModel.setErrors(errors);
  }

  // The money types

  /** New rates come every now and then. They take nothing from the player but what is not offered any more. */
  private handleCurrenciesChanged(): void {
    // Changes that come before the page is ready are left to `onReady`, which makes the same
    // choice.
    if (this.screenModel.getScreenReady()) {
      this.chooseMoneyTypes();
    }
  }

  /**
   * The two sides differ: an absent or withdrawn "from" type is replaced by the first one offered,
   * while a withdrawn "to" type is only dropped and left for the player to choose. Types that are
   * still offered stay, so this can run again at any time.
   */
  private chooseMoneyTypes(): void {
    const { fromMoneyType, toMoneyType } = this.screenModel.getData();
    const fromTypes = this.getMoneyTypes("currencyFromId");
    if (fromMoneyType === null || !fromTypes.includes(fromMoneyType)) {
      // What was typed was not meant for the one that comes now.
      this.clearInputValues();
      // The amounts have to be cleared before this call, because it reads the typed text again in
      // the new currency. With nothing on offer the type becomes null.
      this.changeFromMoneyType(fromTypes[0] ?? null);
    }
    if (toMoneyType !== null && !this.getMoneyTypes("currencyToId").includes(toMoneyType)) {
      this.changeToMoneyType(null);
    }
  }

  private getMoneyTypes(side: RateSide): number[] {
    const rates = this.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")!.getData(RATE_FIELDS);
    const offered = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!.getClientMoneyTypeList();
    return getTradedMoneyTypes(rates, offered, side);
  }

  changeFromMoneyType(fromMoneyType: number | null): void {
    // The type is set first, since `updateValues` reads the pair back from the model.
    this.screenModel.batch(() => {
      this.screenModel.setFromMoneyType(fromMoneyType);
      this.updateValues();
    });
  }

  changeToMoneyType(toMoneyType: number | null): void {
    this.screenModel.batch(() => {
      this.screenModel.setToMoneyType(toMoneyType);
      this.updateValues();
    });
  }

  /** Twelve euros become twelve yen, whatever the smallest units of the two are. */
  private updateValues(): void {
    // Both texts are taken before anything changes, as each change replaces the two of them. The
    // "from" side wins if both can be read. With "12" typed, 1200 cents in euros become 12 in yen,
    // because the text is read again and not the old number.
    const { valueFromString, valueToString } = this.screenModel.getData();
    if (readTypedNumber(valueFromString) > 0) {
      this.changeValueFromString(valueFromString);
      this.updateValueToByFrom();
    } else if (readTypedNumber(valueToString) > 0) {
      this.changeValueToString(valueToString);
      this.updateValueFromByTo();
    } else {
      // A text that reads as 0 does not survive a change of currency.
      this.clearInputValues();
    }
  }

  // The amounts

  /** The text is the player's own as long as they write it: "1.0" may become "1.05". */
  changeValueFromString(text: string): void {
    const valueFromString = this.limitValue(text);
    const [from] = this.getPair();
    const isoCode = this.getParam("currencyHelper").getIsoCodeByMoneyType(from) ?? "";
    const balance = getCashierModel(this).getBalance()?.[isoCode]?.available;
    // A text that matches the balance as shown means all of it, with the digits that rounding
    // hides. If 1,234,566 is shown as 0.0123457, typing that gives 1,234,566 and not 1,234,570. A
    // balance that is missing matches nothing.
    const all = findShownAmount(this, valueFromString, from, false, [balance]);
    const valueFrom = all ?? this.readAmount(valueFromString, from);
    const errors = all === undefined ? this.findErrors("valueFrom", valueFromString, from) : {};
    const other = valueFrom > 0 ? this.computeTo(valueFrom) : {};
    // The order matters: the empty amounts come first, so the other side is blank unless it has
    // been computed, and the player's text is kept as written.
    this.screenModel.setParams({ ...createAmounts(), errors, valueFromString, valueFrom, ...other });
  }

  changeValueToString(text: string): void {
    const valueToString = this.limitValue(text);
    const [, to] = this.getPair();
    const valueTo = this.readAmount(valueToString, to);
    const errors = this.findErrors("valueTo", valueToString, to);
    const other = valueTo > 0 ? this.computeFrom(valueTo) : {};
    this.screenModel.setParams({ ...createAmounts(), errors, valueToString, valueTo, ...other });
  }

  /** Whoever types before they choose the currency has done nothing wrong. */
  private findErrors(name: "valueFrom" | "valueTo", text: string, moneyType: number): FieldErrors {
    // "2,500.75" has digits but reads as 0, so it is reported. "0." may still become an amount and
    // is left alone.
    if (/[1-9]/.test(readDigits(text)) && readTypedNumber(text) === 0) {
      return { [name]: { text: this.getLocalizedString("pw-cashier-amount-unclear") } };
    }
    const isWrong = moneyType !== MoneyType.UNKNOWN && isTooFine(this, text, moneyType);
    return isWrong ? { [name]: { text: this.getLocalizedString("pw-fe-unformat-error", [text]) } } : {};
  }

  private limitValue(text: string): string {
    // The limit is compared with the number as typed, not with smallest units, so it is the same
    // for all currencies. With a limit of 1000, "1000.5" becomes "1000", and a text within it is
    // returned untouched.
    const limit = this.getScopeParam("maxExchangeInputValue");
    return readTypedNumber(text) > limit ? String(limit) : text;
  }

  /** What the given amount buys now. Both fields then show what would be exchanged. */
  updateValueToByFrom(): void {
    // `valueFrom` itself stays; only its text is rewritten and the other side computed. Without a
    // type or an amount the fields are left as they are.
    const { fromMoneyType, valueFrom } = this.screenModel.getData();
    if (fromMoneyType !== null && valueFrom > 0) {
      const valueFromString = writeAmount(this, valueFrom, fromMoneyType);
      this.screenModel.setParams({ valueFromString, ...this.computeTo(valueFrom) });
    }
  }

  updateValueFromByTo(): void {
    const { toMoneyType, valueTo } = this.screenModel.getData();
    if (toMoneyType !== null && valueTo > 0) {
      const valueToString = writeAmount(this, valueTo, toMoneyType);
      // Here `valueFrom` is replaced, and it is the amount that will be sent.
      this.screenModel.setParams({ valueToString, ...this.computeFrom(valueTo) });
    }
  }

  private computeTo(valueFrom: number) {
    const [from, to] = this.getPair();
    const valueTo = this.getParam("currencyHelper").getCashUseConversionByFromAmount(valueFrom, from, to);
    // The text is cut to the decimals for show, while `valueTo` keeps the full result.
    return { valueTo, valueToString: writeAmount(this, valueTo, to, "precisionForShow") };
  }

  /** Only what the player can read is given away, not the digits behind. */
  private computeFrom(valueTo: number) {
    const [from, to] = this.getPair();
    const helper = this.getParam("currencyHelper");
    const { precision = 0, precisionForShow = 0 } = helper.getCurrencyByMoneyType(from) ?? {};
    // With 8 decimals of which 7 are shown, the unit is 10, and a converted 1,234,567 is rounded
    // down to 1,234,560. With equal decimals or an unknown currency it is 1, and the maximum keeps
    // it from becoming a fraction.
    const unit = 10 ** Math.max(0, precision - precisionForShow);
    const valueFrom = Math.floor(helper.convertCashByToAmount(valueTo, to, from) / unit) * unit;
    return { valueFromString: writeAmount(this, valueFrom, from), valueFrom };
  }

  private getPair(): [from: number, to: number] {
    const { fromMoneyType, toMoneyType } = this.screenModel.getData();
    // A side without a choice becomes UNKNOWN, so that the helpers get a number in place of null.
    return [fromMoneyType ?? MoneyType.UNKNOWN, toMoneyType ?? MoneyType.UNKNOWN];
  }

  private readAmount(text: string, moneyType: number): number {
    // An amount that is too fine counts as 0 and is not cut: "1.5" yen does not become 1, and the
    // other field stays blank.
    return isTooFine(this, text, moneyType) ? 0 : readWrittenAmount(this, text, moneyType);
  }

  private clearInputValues(): void {
    // The chosen money types are not touched.
    this.screenModel.setParams(createAmounts());
  }

  // The exchange

  /** Asks the player first. */
  protected submit(): void {
    if (!this.canSend()) {
      return;
    }
    // If the player typed the "to" side, `valueFrom` was rounded down, so `valueTo` has to be
    // worked out again from it before the question names both.
    this.updateValueToByFrom();
    if (isExchange(this.screenModel.getData())) {
      this.showConfirmExchange();
    }
  }

  /** A yes means the amounts and the rate that the question has named, whatever has changed since. */
  private showConfirmExchange(): void {
    // Taken before the question opens and held by its `confirm` callback, so new rates or further
    // typing cannot alter it.
    const data = this.getExchangeData();
    const [from, to] = this.getPair();
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_CONFIRM", {
      title: "",
      content: this.getLocalizedString("pw-exchange-confirmation-content-text", {
        // With the decimals that are given away, too.
        valueFrom: this.nameAmount(this.screenModel.getValueFrom(), from, "precision"),
        valueTo: this.nameAmount(this.screenModel.getValueTo(), to),
      }),
      confirmText: this.getLocalizedString("pw-exchange-confirmation-ok-text"),
      cancelText: this.getLocalizedString("pw-confirm-cancel"),
      about: "exchange",
      // The answer goes back as a note, so that it passes through `carryOut` like any other
      // sending.
      confirm: () => this.sendScopeNotification("PW_CASHIER_EXCHANGE", data),
    });
  }

  /** Marks of direction would tear a Hebrew question apart where the native client writes from left to right. */
  private nameAmount(
    cash: number,
    moneyType: number,
    decimals: "precision" | "precisionForShow" = "precisionForShow",
  ): string {
    // The chosen number of decimals takes the place of the currency's usual one for show.
    const precisionForShow = this.getParam("currencyHelper").getCurrencyByMoneyType(moneyType)?.[decimals];
    const options = { ...OWN_CURRENCY, precisionForShow, wrapToRlm: false };
    return this.getParam("dataFormatter").formatMoneyDigit(cash, moneyType, options);
  }

  /**
   * `valueTo` is not part of the data: the amount given and the accepted rate stand for it. Where
   * no rate is found for the pair, rate and precision are both 1.
   */
  private getExchangeData(): ExchangeData {
    const [from, to] = this.getPair();
    const model = this.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")!;
    const rate = model.getExchangeRateByMoneyTypes(from, to);
    return {
      currencyFrom: model.getIsoCodeByMoneyType(from) ?? "",
      currencyTo: model.getIsoCodeByMoneyType(to) ?? "",
      exchangeAmount: this.screenModel.getValueFrom(),
      acceptExchangeRate: rate?.exchangeRate ?? 1,
      acceptPrecision: rate?.precision ?? 1,
    };
  }

  private async exchange(data: ExchangeData): Promise<void> {
    try {
      await getCashier(this).exchange(data);
    } catch (error) {
      // Not awaited, so the error reaches the caller at once. A failed renewal is swallowed in
      // `renewRates` and cannot hide it.
      void this.renewRates(data);
      throw error;
    }
    this.sendWidgetsScopeNotification("POKER_WIDGET_ANALYTICS_SEND_EVENT", {
      eventCategory: "exchange",
      eventAction: "success",
    });
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", {
      text: this.getLocalizedString("pw-exchange-success"),
    });
    // Reached only after success; a refused exchange leaves the amounts in place for another try.
    this.clearInputValues();
  }

  /** Rates that the web API does not accept any more would be refused again, until new ones come in some minutes. */
  private async renewRates({ exchangeAmount }: ExchangeData): Promise<void> {
    try {
      // The cache could return the very rates that were just refused.
      await this.executeWidgetsScopeCommand("GET_EXCHANGE_RATES", { useCache: false });
    } catch {
      // Those that there are stay.
    }
    // The player may have left or typed something else during the request. If 5000 was sent and
    // 6000 stands there now, the field is not rewritten under their hands.
    if (!this.isGone && this.screenModel.getValueFrom() === exchangeAmount) {
      this.updateValueToByFrom();
    }
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_EXCHANGE_SCREEN_CONTROLLER: PokerWidgetCashierExchangeScreenController;
  }
}

declare module "../../../runtime/names/notifications" {
  // The value notes carry the raw text of a field. Those with `undefined` carry nothing, as their
  // handlers read the amounts from the screen model.
  interface Notifications {
    CASHIER_EXCHANGE_CHANGE_FROM_MONEY_TYPE: number | null;
    CASHIER_EXCHANGE_CHANGE_TO_MONEY_TYPE: number | null;
    /** The player has tapped a money type: it is chosen, or not any more. */
    PW_CASHIER_EXCHANGE_TOGGLE_FROM_MONEY_TYPE: number;
    PW_CASHIER_EXCHANGE_TOGGLE_TO_MONEY_TYPE: number;
    CASHIER_EXCHANGE_CHANGE_VALUE_FROM_STRING: string;
    CASHIER_EXCHANGE_CHANGE_VALUE_TO_STRING: string;
    PW_CASHIER_EXCHANGE_UPDATE_VALUES_BY_FROM: undefined;
    PW_CASHIER_EXCHANGE_UPDATE_VALUES_BY_TO: undefined;
    /** The player wants to exchange, and is asked whether they are sure. */
    PW_CASHIER_EXCHANGE_WITH_CONFIRMATION: undefined;
    /** They are. */
    PW_CASHIER_EXCHANGE: ExchangeData;
  }
}
