/*
 * Draws the form with which a player sends money to somebody else, and passes on what happens in
 * it. Nothing typed is stored in the class: the values come from screenModel, changes go out as
 * scope notifications, and the fields show what the model holds at the next render. From
 * cashierModel come the flags of running requests, which lock the form or show the spinner, and
 * the limits and fees by currency. An amount may be typed in another currency than the one that
 * leaves, so the label and the line with the sent sum compare both money types.
 */
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import type { TextKey } from "../../../runtime/names/texts";
import type { TransferInfo } from "../../../webapi/parsers/currencies-data-parser";
import { CashierFormContainer } from "../core/form-container";
import { addCurrency } from "../core/format-cash";
import type { CashierPageName } from "../core/pages";
import { getTypedMoneyType } from "../core/typed-amount";
import { readTransferAmount } from "./amount";
import type { TransferFields } from "./model";

export class PokerWidgetCashierTransferContainer extends CashierFormContainer<TransferFields> {
  /**
   * Reads the model at each call, so the answer follows the request. Without a cashier model it is
   * false.
   */
  protected readonly isSending = () => Boolean(this.state.cashierModel?.transferRequested);

  getPageName(): CashierPageName {
    return "transfer";
  }

  /**
   * Only screenModel is declared here. The inherited entries have to stay, since the methods below
   * also read cashierModel.
   */
  override models(): ModelDeclarations {
    return {
      ...super.models(),
      screenModel: { model: "POKER_WIDGET_CASHIER_TRANSFER_SCREEN_MODEL", scope: true },
    };
  }

  /** After a transfer the limits are others. */
  private isInfoRequested(): boolean {
    return Boolean(this.state.cashierModel?.transferInfoRequested);
  }

  /**
   * While new limits are asked for, those on show may be out of date, so the form stays locked
   * until they have come. This can only narrow the inherited rule, never open a form that it
   * locks.
   */
  override allowEdit(): boolean {
    return super.allowEdit() && !this.isInfoRequested();
  }

  /**
   * The request for limits adds a spinner only once the form is ready. Before that the inherited
   * rule alone decides.
   */
  override allowSpinner(): boolean {
    return super.allowSpinner() || (this.isReady() && this.isInfoRequested());
  }

  /**
   * The list is also empty while there is no model yet. Who takes an empty list for "not allowed"
   * has to check screenReady first, as renderContent does.
   */
  private getMoneyTypes(): number[] {
    return this.state.screenModel?.transferMoneyTypes ?? [];
  }

  /**
   * Without the parameter even a single money type gets a selection. With it, one type or none
   * hides the selection and two show it. getAmountLabel asks here too, because without a selection
   * the label has to name the currency.
   */
  showMoneyTypeSelection(): boolean {
    return !this.getScopeParam("hideCurrenciesSelectionIfNoItems") || this.getMoneyTypes().length > 1;
  }

  private readonly onNickChange = (nick: string): void =>
    this.sendScopeNotification("PW_CASHIER_TRANSFER_CHANGE_NICK", nick);

  /**
   * The selection hands over text, so "12" goes out as the number 12, the kind of value that
   * getMoneyTypes lists.
   */
  private readonly onMoneyTypeChange = (moneyType: string): void =>
    this.sendScopeNotification("CASHIER_TRANSFER_CHANGE_CURRENT_MONEY_TYPE", Number(moneyType));

  /**
   * The text goes out just as typed. Turning it into a number here would spoil what stands in the
   * field, such as "2," on the way to "2,5".
   */
  private readonly onAmountChange = (amount: string): void =>
    this.sendScopeNotification("CASHIER_TRANSFER_CHANGE_AMOUNT", amount);

  private readonly onTFACodeChange = (code: string): void =>
    this.sendScopeNotification("PW_CASHIER_TRANSFER_TFA_CODE_VALUE_CHANGE", code);

  private readonly onNotesChange = (notes: string): void =>
    this.sendScopeNotification("CASHIER_TRANSFER_CHANGE_NOTES", notes);

  /**
   * The notification carries no values, so whoever hears it has to know them from the changes sent
   * before.
   */
  private readonly onTransfer = (event?: MouseEvent): void =>
    this.press(event, () => this.sendScopeNotification("PW_CASHIER_TRANSFER"));

  /**
   * As long as currentMoneyType is null, the sent sum and the limits are left out and the amount
   * has a plain label, since each of them needs a currency.
   */
  private renderFields({ nick, currentMoneyType, amount, showTfaCode, tfaCode, notes }: TransferFields) {
    return (
      <div class="transfer-block-content">
        {this.fields.renderText({
          name: "nick",
          className: "nick",
          label: this.getLocalizedString("pw-transfer-nick"),
          value: nick,
          // It is somebody else's: neither the browser nor the keyboard knows it better.
          autoComplete: "off",
          autoCapitalize: "none",
          spellCheck: false,
          onChange: this.onNickChange,
        })}
        {this.showMoneyTypeSelection() &&
          this.fields.renderSelect({
            name: "money-type",
            className: "money-type",
            label: this.getLocalizedString("pw-transfer-money-type"),
            value: currentMoneyType,
            items: this.getMoneyTypes(),
            formatItemText: (moneyType) => this.formatMoneyType(moneyType),
            onChange: this.onMoneyTypeChange,
          })}
        {this.fields.renderText({
          name: "amount",
          className: "amount",
          label: this.getAmountLabel(currentMoneyType),
          hintId: "transfer-limits",
          value: amount,
          inputMode: "decimal",
          autoComplete: "off",
          onChange: this.onAmountChange,
        })}
        {currentMoneyType !== null && this.renderSentAmount(amount, currentMoneyType)}
        {showTfaCode && (
          <div class="pw-transfer-tfaCode">
            {this.fields.renderText({
              name: "tfaCode",
              className: "tfaCode-field",
              label: this.getLocalizedString("pw-cashier-tfaCode-placeholder"),
              value: tfaCode,
              autoFocus: true,
              autoComplete: "one-time-code",
              // It may have letters, and phones begin with a capital one.
              autoCapitalize: "none",
              spellCheck: false,
              onChange: this.onTFACodeChange,
            })}
          </div>
        )}
        {currentMoneyType !== null && this.renderInfoBlock(currentMoneyType)}
        {this.fields.renderTextArea({
          name: "notes",
          className: "notes",
          label: this.getLocalizedString("pw-transfer-notes"),
          value: notes,
          onChange: this.onNotesChange,
        })}
      </div>
    );
  }

  private getTypedMoneyType(moneyType: number): number {
    return getTypedMoneyType(this, moneyType, this.getScopeParam("useCurrencyForShow"));
  }

  /** Beside "Rupee" a player takes 500 for rupees, even where amounts are typed in euros. */
  private getAmountLabel(moneyType: number | null): string {
    const label = this.getLocalizedString("pw-transfer-amount");
    // A money type of null or 0 ends the expression here, and the label stays plain.
    const typedType = moneyType && this.getTypedMoneyType(moneyType);
    // Say that money type 1 is sent. Typed in 1 beside the selection, the label stays plain, as
    // the selection names the currency already. Typed in 2, it names 2. Without a selection it
    // names the currency in both cases.
    return typedType && !(this.showMoneyTypeSelection() && typedType === moneyType)
      ? addCurrency(this, label, typedType)
      : label;
  }

  /** They see what would leave, too. */
  private renderSentAmount(amount: string, moneyType: number) {
    // In one and the same currency the line would only say the sum twice.
    if (this.getTypedMoneyType(moneyType) === moneyType) {
      return null;
    }
    const cash = readTransferAmount(this, amount, moneyType);
    // Both sides are written from the same cash. Only this one turns useCurrencyForShow off, so it
    // is in the money type that leaves the account.
    const sent = this.getParam("dataFormatter").formatMoneyDigit(cash, moneyType, { useCurrencyForShow: false });
    // For a cash of 0 this is false, which draws nothing.
    return cash > 0 && <div class="sent-amount">{`${this.formatMoneyDigit(cash, moneyType)} = ${sent}`}</div>;
  }

  /** What can be sent, and what that costs. */
  private renderInfoBlock(moneyType: number) {
    const isoCode = this.getParam("currencyHelper").getIsoCodeByMoneyType(moneyType) ?? "";
    // Limits are kept by ISO code, not by the number of the money type. Without an entry for the
    // currency the whole block is left out.
    const info = this.state.cashierModel?.transferInfo?.[isoCode];
    if (!info) {
      return null;
    }
    // Only undefined becomes a dash. A limit of 0 is a real one and is written as an amount, so a
    // mere truth test would not do.
    const format = (amount?: number) => (amount === undefined ? "-" : this.formatMoneyDigit(amount, moneyType));
    const renderLine = (className: string, key: TextKey, ...values: string[]) => (
      <div class={className}>{this.getLocalizedString(key, values)}</div>
    );
    const { daily, weekly, monthly } = info.autoLimits ?? {};
    // The amount field names this id as its hintId, so the two have to change together. The fee
    // has a line in any case, the limits only where they are known.
    return (
      <div class="info-block" id="transfer-limits">
        <div class="info-block-content">
          {info.minAmount !== undefined && renderLine("min-amount", "pw-transfer-min-amount", format(info.minAmount))}
          {info.autoLimits &&
            this.getScopeParam("allowTransferAutoLimits") &&
            renderLine("auto-limits", "pw-transfer-autoLimits", format(daily), format(weekly), format(monthly))}
          {info.remainingLimit !== undefined &&
            renderLine("remaining-limit", "pw-transfer-max-amount", format(info.remainingLimit))}
          {renderLine("fee", "pw-transfer-processing-fee", this.getFeeText(info))}
        </div>
      </div>
    );
  }

  /** It is a share of the amount, in per cent. */
  private getFeeText({ fee }: TransferInfo): string {
    // A missing fee becomes NaN, and NaN > 0 is false, so it reads as no fee, just as "0" does.
    // "2.5" becomes 2.5 and is written with a per cent sign.
    const percent = Number(fee);
    return percent > 0
      ? `${this.getParam("dataFormatter").formatNumberDigit(percent, { precisionForShow: 2, wrapToRlm: false })}%`
      : this.getLocalizedString("pw-transfer-no-fee");
  }

  private renderTransfer(fields: TransferFields) {
    // Where this text is empty, its block is left out.
    const warning = this.getLocalizedString("pw-cashier-transfer-text");
    return (
      <>
        <div class="transfer-block">
          {warning && <div class="warning-block">{warning}</div>}
          {this.renderHeaderBlock(this.getLocalizedString("pw-transfer-header"), "pw-transfer-header")}
          {this.renderFields(fields)}
        </div>
        <div class="buttons-holder">
          {this.renderButton(this.getLocalizedString("pw-transfer-button"), this.onTransfer, {
            className: "transfer-button success-button",
          })}
        </div>
      </>
    );
  }

  /**
   * Until the screen is ready neither the form nor the refusal is drawn, because an empty list of
   * money types says nothing before that. Afterwards an empty list means that the player cannot
   * transfer at all. The space for the keyboard is there in all cases.
   */
  protected renderContent() {
    const { screenModel } = this.state;
    return (
      <div class="tab-content">
        {screenModel?.screenReady &&
          (this.getMoneyTypes().length > 0 ? (
            this.renderTransfer(screenModel)
          ) : (
            <div class="transfer-not-allowed-message">{this.getLocalizedString("pw-transfer-not-allowed")}</div>
          ))}
        {this.renderKeyboardSpace()}
      </div>
    );
  }
}

/**
 * This tells the type checker alone about the name. Nothing is registered by it at run time.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetCashierTransferContainer: typeof PokerWidgetCashierTransferContainer;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** The player sees how much can be sent in a day, a week and a month. */
    allowTransferAutoLimits: boolean;
  }
}
