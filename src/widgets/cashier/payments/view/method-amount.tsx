/*
 * Shows the amount field of the chosen method and reports what is typed as a notification with the
 * method's id. The field's value comes from the screen model, so a change has to pass through
 * there to be seen. A subclass renders nothing for methods that take no amount here.
 */
import type { ComponentChildren } from "preact";
import { addCurrency, getMoneyType } from "../../core/format-cash";
import { hasAmount } from "../screen/payment";
import { PaymentContainer } from "./payment-container";

/** How much is to be paid. */
export class PaymentAmountContainer extends PaymentContainer {
  /** Without a field no amount is asked for before the payment goes out. */
  static readonly hasField: boolean = true;

  protected getScreenFields() {
    return ["amountString", "currentCurrency"] as const;
  }

  /**
   * The text goes out as typed, without being parsed. With no method chosen the change is dropped,
   * as there is no id to file it under.
   */
  protected readonly changeAmount = (value: string): void => {
    const { paymentMethodId } = this.props;
    if (paymentMethodId) {
      this.sendScopeNotification(this.direction.notes.changeAmount, { paymentMethodId, value });
    }
  };

  /**
   * Serves as both heading and field label. The currency is added only when one is chosen and the
   * namesCurrency prop asks for it.
   */
  protected getTitle(): string {
    const currency = this.state.screenModel?.currentCurrency;
    const title = this.getLocalizedString(`pw-cashier-${this.props.page}-value-header`);
    return currency && this.props.namesCurrency ? addCurrency(this, title, getMoneyType(this, currency)) : title;
  }

  override render(): ComponentChildren {
    const method = this.getMethod();
    const title = this.getTitle();
    return (
      method &&
      hasAmount(method) && (
        <div class="payment-method-amount">
          <div class="payment-title">{title}</div>
          {this.fields.renderText({
            name: "amount",
            className: "amount-field",
            label: title,
            placeholder: this.getLocalizedString("pw-cashier-amount-placeholder"),
            caption: "",
            hintId: `${this.props.page}-limits`,
            value: this.state.screenModel?.amountString,
            inputMode: "decimal",
            autoComplete: "off",
            onChange: this.changeAmount,
          })}
        </div>
      )
    );
  }
}

/** For methods whose amount stands elsewhere: on a voucher, or in what the player sends. */
export class NoAmountContainer extends PaymentAmountContainer {
  /**
   * Has to agree with render below, which draws no field. The base declares the type as boolean,
   * since a readonly true would be inferred as the literal and refuse this override.
   */
  static override readonly hasField = false;

  override render() {
    return null;
  }
}
