import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import { PokerWidgetBaseContainer } from "../../../../runtime/components/scope-container";
import type { PaymentMethod } from "../../../../webapi/parsers/payment-method";
import type { ScreenData } from "../../../shared/screen-model";
import { CashierFields } from "../../core/fields";
import { formatCurrency } from "../../core/format-cash";
import { type Direction, directions, type PaymentPage } from "../direction";
import type { PaymentsData } from "../payments-model";
import type { PaymentFields } from "../screen/model";

export interface PaymentProps {
  page: PaymentPage;
  paymentMethodId?: string | null;
  /** Nothing else on the page says which currency the amount is in. */
  namesCurrency?: boolean;
}

export interface PaymentState {
  screenModel: (PaymentFields & ScreenData) | null;
  paymentsModel: PaymentsData | null;
}

/**
 * A part of a page of payments, the same for both directions. Each follows what it shows by itself: a key in the field of
 * the amount draws nothing else again, such as the list of methods.
 */
export abstract class PaymentContainer<S extends object = object> extends PokerWidgetBaseContainer<
  PaymentProps,
  PaymentState & S
> {
  protected readonly fields = new CashierFields(this);

  protected get direction(): Direction {
    return directions[this.props.page];
  }

  /** What it shows besides errors and whether anything can be changed. */
  protected abstract getScreenFields(): readonly (keyof PaymentFields)[];

  override models(): ModelDeclarations {
    const { screenModel, fields } = this.direction;
    return {
      screenModel: {
        model: screenModel,
        fields: ["screenReady", "errors", "jsTagScriptLoad", ...this.getScreenFields()],
        scope: true,
      } as ModelDeclarations[string],
      paymentsModel: {
        model: "POKER_WIDGET_CASHIER_PAYMENTS_MODEL",
        fields: [fields.details, fields.requested, fields.methodRequested],
        scope: true,
      },
    };
  }

  protected getMethod(): PaymentMethod | undefined {
    return this.state.paymentsModel?.[this.direction.fields.details][this.props.paymentMethodId ?? ""];
  }

  /** While another method is on the way, the form of the former one stands there and cannot be used. */
  allowEdit(): boolean {
    const { screenModel, paymentsModel } = this.state;
    const { requested, methodRequested } = this.direction.fields;
    const isWaiting = paymentsModel?.[requested] || paymentsModel?.[methodRequested] || screenModel?.jsTagScriptLoad;
    return Boolean(screenModel?.screenReady && !isWaiting);
  }

  /** The name of a currency. */
  protected readonly formatCurrency = (isoCode: string): string => formatCurrency(this, isoCode);

  getTextError(name: string): string {
    const error = this.state.screenModel?.errors[name];
    return error && "text" in error ? error.text : "";
  }
}
