/*
 * Lets the player pick one currency, or a pair with an arrow between them, and shows the rate and
 * the converted amount below. Choices go out as notifications of the current direction, and the
 * selected values are read from the screen model, so nothing is stored here. On the deposit page
 * the bill currency comes first, elsewhere the player's own, and the second select depends on the
 * first.
 */
import { formatCash, getMoneyType } from "../../core/format-cash";
import { PaymentContainer } from "./payment-container";

/** The currency of the player's own money and, of methods that use another one, the currency that is charged or paid out. */
export class PaymentCurrencies extends PaymentContainer {
  protected getScreenFields() {
    return [
      "currentCurrency",
      "billCurrency",
      "paymentCurrencies",
      "paymentBillCurrencies",
      "toCurrencies",
      "useBillCurrencySelector",
      "billAmount",
      "exchangeRateId",
    ] as const;
  }

  private readonly changeCurrency = (isoCode: string): void =>
    this.sendScopeNotification(this.direction.notes.changeCurrency, isoCode);

  private readonly changeBillCurrency = (isoCode: string): void =>
    this.sendScopeNotification(this.direction.notes.changeBillCurrency, isoCode);

  /** The money goes from left to right. Where it comes from is chosen first. */
  private renderSelect(name: "moneyType" | "billCurrency", isFirst: boolean) {
    const { screenModel } = this.state;
    const { useBillCurrencySelector, toCurrencies = [] } = screenModel ?? {};
    const isBill = name === "billCurrency";
    const value = (isBill ? screenModel?.billCurrency : screenModel?.currentCurrency) ?? "";
    const items = (isBill ? screenModel?.paymentBillCurrencies : screenModel?.paymentCurrencies) ?? [];
    // The value of the opposite select. It matters only when this select is the second, because
    // then the opposite one is the first.
    const first = isBill ? screenModel?.currentCurrency : screenModel?.billCurrency;
    // Locked when there is nothing to choose: the list is just ["EUR"] and "EUR" is already
    // selected. A single item that is not selected yet can still be picked. The second select also
    // stays locked until the first has a value.
    const isFixed = (items.length === 1 && items[0] === value) || (!isFirst && !first);
    const { page } = this.props;
    // Alone it has the name that stands above it.
    const usualKey = useBillCurrencySelector
      ? "pw-cashier-own-currency"
      : (`pw-cashier-${page}-currency-header` as const);
    // The bill currency has its own label on each page, whereas the player's currency changes its
    // label with the selector.
    const label = this.getLocalizedString(isBill ? `pw-cashier-${page}-bill-currency` : usualKey);
    return this.fields.renderSelect({
      name,
      className: isBill === (page === "deposit") ? "from" : "to",
      label,
      caption: useBillCurrencySelector ? label : "",
      placeholder: useBillCurrencySelector ? label : this.getLocalizedString("pw-cashier-money-type-placeholder"),
      value,
      items,
      formatItemText: this.formatCurrency,
      // Only the second of two selects is narrowed to the targets. With toCurrencies ["USD"],
      // "EUR" is listed but disabled, and without a list every item is disabled.
      isDisabledItem: (isoCode) => !isFirst && Boolean(useBillCurrencySelector) && !toCurrencies.includes(isoCode),
      disable: isFixed || !this.allowEdit(),
      onChange: isBill ? this.changeBillCurrency : this.changeCurrency,
    });
  }

  /** What the amount comes to in the other currency. */
  private renderMoneyInfo() {
    const { currentCurrency, billCurrency, billAmount = 0 } = this.state.screenModel ?? {};
    // With one currency missing, or both the same, there is nothing to convert.
    if (!currentCurrency || !billCurrency || currentCurrency === billCurrency) {
      return null;
    }
    const formatter = this.getParam("dataFormatter");
    const [own, bill] = [getMoneyType(this, currentCurrency), getMoneyType(this, billCurrency)];
    const isDeposit = this.props.page === "deposit";
    // The currency that the money comes from is passed first. With own EUR and bill USD, a deposit
    // asks for (USD, EUR) and a payout for (EUR, USD).
    const rate = isDeposit
      ? formatter.formatCurrencyExchangeRate(bill, own)
      : formatter.formatCurrencyExchangeRate(own, bill);
    const amount = formatCash(this, billAmount, billCurrency, false);
    const { feeRate, minFee } = this.getMethod()?.limits[currentCurrency] ?? {};
    // Matters for payouts only, since a deposit uses the spend text. Either part of the fee is
    // enough: a rate of 0 with a minimum of 5 still says "before fee", and with both zero or
    // absent the plain text is used.
    const receiveKey = feeRate || minFee ? "pw-cashier-receive-amount-before-fee" : "pw-cashier-receive-amount";
    return (
      <div class="money-info">
        <div class="money-info-content">
          {[
            this.getLocalizedString("pw-cashier-exchange-rate", [rate]),
            this.getLocalizedString(isDeposit ? "pw-cashier-spend-amount" : receiveKey, [amount]),
          ].join(", ")}
        </div>
      </div>
    );
  }

  override render() {
    const hasBoth = this.state.screenModel?.useBillCurrencySelector;
    // A select that stands alone is rendered as first, so neither the wait for another currency
    // nor the narrowing to targets applies to it.
    const [first, second] =
      this.props.page === "deposit"
        ? (["billCurrency", "moneyType"] as const)
        : (["moneyType", "billCurrency"] as const);
    return (
      <>
        <div class="currencies-list">
          {hasBoth ? (
            <>
              {this.renderSelect(first, true)}
              <div class="arrow" />
              {this.renderSelect(second, false)}
            </>
          ) : (
            this.renderSelect("moneyType", true)
          )}
        </div>
        {this.renderMoneyInfo()}
      </>
    );
  }
}
