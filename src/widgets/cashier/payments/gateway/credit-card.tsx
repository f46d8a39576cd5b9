/*
 * Draws the place where the fields of a card appear, and the form around it. Once its element is
 * in the page, the inner container tells the element's id in a notification; the frame is put
 * there by whoever hears it. Both classes read the same gateway model: the inner one learns from
 * it whether to show the spinner, the outer one which fields are wrong. The outer one turns these
 * errors into row classes, which it hands down, and into a sentence for screen readers.
 */
import clsx from "clsx";
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import { PokerWidgetBaseContainer } from "../../../../runtime/components/scope-container";
import type { PaymentMethod } from "../../../../webapi/parsers/payment-method";
import type { PaymentType } from "../direction";
import { PaymentContentContainer } from "../view/method-content";
import type { PaymentState } from "../view/payment-container";
import { getCardFields, getHostedName } from "./card-fields";
import type { BamboraPaymentData } from "./model";

interface CreditCardProps {
  baseClassName?: string;
  className?: string;
  /** The gateway's name for the method. */
  method: string;
  paymentType: PaymentType;
  paymentMethodId: string;
}

interface CreditCardState {
  pokerWidgetBamboraPaymentModel: Pick<BamboraPaymentData, "creditCardShowLoader"> | null;
}

/** Room for the fields of a card. The gateway's page with them is put there from outside, and stays whatever is drawn here. */
export class PokerWidgetCreditCardContainer extends PokerWidgetBaseContainer<CreditCardProps, CreditCardState> {
  override models(): ModelDeclarations {
    return {
      pokerWidgetBamboraPaymentModel: {
        model: "POKER_WIDGET_BAMBORA_PAYMENT_MODEL",
        fields: ["creditCardShowLoader"],
        scope: true,
      },
    };
  }

  /**
   * The element must stand in the page before its id is told, hence after the mount. Another
   * method brings another key in CardContentContainer, so a new mount and a new notification.
   */
  override afterMount(): void {
    super.afterMount();
    const { paymentType, paymentMethodId } = this.props;
    const wrapperId = this.getHostFieldsWrapperId();
    this.sendScopeNotification("PW_CREDIT_CARD_MOUNTED", { paymentType, paymentMethodId, wrapperId });
  }

  /** Each direction has its own. */
  getHostFieldsWrapperId(): string {
    // Markup and notification both take the id from here, so the two agree. A deposit with the
    // method creditcard gives an id that ends in _deposit_creditcard.
    return `${this.getScopeParam("hostFieldsWrapperId")}_${this.props.paymentType}_${this.props.method}`;
  }

  override render() {
    const { baseClassName = "CreditCard", className } = this.props;
    const isLoading = this.state.pokerWidgetBamboraPaymentModel?.creditCardShowLoader;
    return (
      <div class={clsx(baseClassName, className)}>
        <div class={`${baseClassName}__content`}>
          <div
            key="hosted-fields-wrapper"
            id={this.getHostFieldsWrapperId()}
            class={clsx(`${baseClassName}__hosted_fields_wrapper`, isLoading && "creditCardShowLoader")}
          >
            {isLoading && (
              <div class="pw-spinner-holder">
                <div class="poker-widget-spinner" />
              </div>
            )}
          </div>
        </div>
      </div>
    );
  }
}

interface CardContentState {
  gatewayModel: Pick<BamboraPaymentData, "hostedFieldsErrors"> | null;
}

/** The form of a method with a card: the card's fields stand above all others. */
export class CardContentContainer extends PaymentContentContainer<CardContentState> {
  override models(): ModelDeclarations {
    return {
      ...super.models(),
      gatewayModel: { model: "POKER_WIDGET_BAMBORA_PAYMENT_MODEL", fields: ["hostedFieldsErrors"], scope: true },
    };
  }

  /**
   * Brings the card into view when errors come in. They are compared as objects, not by content,
   * so the same mistake in a new object scrolls again. The {} that a payment sets at its start is
   * new as well, but has no keys and moves nothing.
   */
  override componentDidUpdate(props: object, state: PaymentState & CardContentState): void {
    super.componentDidUpdate(props, state);
    const errors = this.state.gatewayModel?.hostedFieldsErrors ?? {};
    if (errors !== state.gatewayModel?.hostedFieldsErrors && Object.keys(errors).length > 0) {
      document.querySelector(".pw-tab .CreditCard")?.scrollIntoView({ block: "nearest" });
    }
  }

  /**
   * The alert element is drawn even while it is empty, because screen readers announce text that
   * changes inside an alert they already know.
   */
  protected override renderOwnContent(method: PaymentMethod) {
    const { id } = method;
    const errors = this.state.gatewayModel?.hostedFieldsErrors ?? {};
    return (
      <>
        {this.createScopeContainerByPrototype("PokerWidgetCreditCardContainer", {
          key: id,
          paymentMethodId: id,
          method: this.getScopeParam("bamboraUtils").getMethodFromId(id),
          paymentType: this.direction.type,
          className: getRowClasses(errors),
          scopeName: this.getScopeName(),
        })}
        <div class="heard-only" role="alert">
          {Object.keys(errors).length > 0 && this.getErrorText(method, errors)}
        </div>
      </>
    );
  }

  /** The frame says it at its fields, where nobody hears it. */
  private getErrorText(method: PaymentMethod, errors: object): string {
    // Errors go by the names of the gateway's page, so one under ccname leads to the label of
    // cardHolder. If no label is found, the title of the whole card stands in.
    const labels = getCardFields(method).flatMap((field) =>
      Object.hasOwn(errors, getHostedName(field)) ? (field.label ?? []) : [],
    );
    return this.getLocalizedString("pw-hosted-fields-field-error-key", [
      labels.join(", ") || this.getLocalizedString("pw-hosted-fields-title"),
    ]);
  }
}

/** The fields stand in three rows; date and code share the second one. */
const ROWS = [["encCreditcardNumber"], ["customExpiryDate", "encCvv"], ["ccname"]] as const;

/**
 * Counts rows, not fields: a wrong date and a wrong code make one row, a wrong date and a wrong
 * name give has-row-errors-2 and hasErrorInTwoRow. The includes works because filter hands on the
 * very arrays of ROWS.
 */
function getRowClasses(errors: Readonly<Record<string, string>>): string {
  const wrong = ROWS.filter((names) => names.some((name) => Object.hasOwn(errors, name)));
  return wrong.length > 0 ? clsx(`has-row-errors-${wrong.length}`, wrong.includes(ROWS[1]) && "hasErrorInTwoRow") : "";
}

declare module "../../../../runtime/names/components" {
  interface Components {
    PokerWidgetCreditCardContainer: typeof PokerWidgetCreditCardContainer;
  }
}
