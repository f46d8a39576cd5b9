/*
 * Draws the payment form that the scoped form model holds, in a popup over the whole screen. It
 * changes nothing itself: choices, presses and closing go out as scope notifications, and the
 * form's controller answers them by changing the model, which this container draws again. Once the
 * form is submitted its fields are locked, and above them stands either a spinner or, for a form
 * that went to a window of its own, the payment window's block.
 */
import clsx from "clsx";
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import { PokerWidgetBaseContainer } from "../../../../runtime/components/scope-container";
import type { ServerFormAction } from "../../../../ui/screens/server-form/widgets-form-component";
import { findDirection } from "../direction";
import { PaymentWindow } from "../view/payment-window";
import type { PaymentFormData } from "./form-model";
import type { PaymentPopupProps } from "./frame-popups";
import { fillIn, formTargets, type PaymentFormElement } from "./server-form";

interface State {
  /**
   * Null or missing until the model has arrived, which is why render falls back to empty defaults.
   */
  formModel: PaymentFormData | null;
}

/** A form of the payment's server over the whole screen. */
export class PokerWidgetCashierPaymentFormContainer extends PokerWidgetBaseContainer<PaymentPopupProps, State> {
  static readonly defaultProps = { baseClassName: "PokerWidgetCashierPaymentFormContainer" };

  override models(): ModelDeclarations {
    return { formModel: { model: "POKER_WIDGET_CASHIER_PAYMENT_FORM_SCREEN_MODEL", scope: true } };
  }

  private readonly onChoose = (name: string, value: string): void =>
    this.sendScopeNotification("PW_CASHIER_PAYMENT_CHANGE_FORM_VALUE", { name, value });

  private readonly onSubmit = (): void => this.sendScopeNotification("PW_CASHIER_PAYMENT_SUBMIT_FORM");

  private readonly onClose = (): void => this.sendScopeNotification("PW_CASHIER_HIDE_PAYMENT_FORM_SCREEN");

  /** The form's own buttons. One without an address sends the form, and that happens once. */
  private createAction({ name, label = "", href }: PaymentFormElement): ServerFormAction {
    // A link stays usable after the form has been sent, since following it pays nothing. A button
    // without an address shares the submit handler, so it is disabled together with the submit
    // button.
    return href
      ? { name, label, handler: () => this.sendScopeNotification("PW_CASHIER_PAYMENT_OPEN_FORM_LINK", href) }
      : { name, label, handler: this.onSubmit, disabled: this.state.formModel?.submitted };
  }

  override render() {
    const { baseClassName, modal } = this.props;
    const { formData, values = {}, submitted, paymentType } = this.state.formModel ?? {};
    // Only a form with the blank target waits for a window. Any other submitted form is a request
    // under way and gets the spinner.
    const isInWindow = submitted && formData?.target === formTargets.blank;
    // The player's choices are laid over the server's elements on every render, so the form in the
    // model keeps the server's own values.
    const elements = fillIn(formData ?? {}, values);
    const isButton = ({ type }: PaymentFormElement) => type === "button";
    // A form without an action cannot be sent. The popup then has nothing to confirm, and the form
    // component drops its submit button and labels the remaining one as a confirmation.
    const onSubmit = formData?.action ? this.onSubmit : undefined;
    // The popup comes from the scope of all widgets, while the form component further down comes
    // from this widget's own scope.
    const Popup = this.getWidgetsScopePrototypeComponent("PokerWidgetsPopupComponent");
    const ScrollPanel = this.getComponent("ScrollPanel");
    const Form = this.getScopePrototypeComponent("PokerWidgetsFormComponent");
    return (
      <Popup
        className={clsx("pw-cashier", baseClassName)}
        variant="fullscreen"
        modal={modal}
        onConfirm={onSubmit}
        onClose={this.onClose}
      >
        <ScrollPanel>
          {isInWindow && paymentType && (
            <PaymentWindow scopeName={this.getScopeName()} page={findDirection(paymentType).page} />
          )}
          {submitted && !isInWindow && (
            <div class={clsx("pw-spinner-holder", `${baseClassName}__spinner`)}>
              <div class="poker-widget-spinner" />
            </div>
          )}
          <Form
            className={`${baseClassName}__form`}
            description={formData?.description}
            elements={elements.filter((element) => !isButton(element))}
            actions={elements.filter(isButton).map((element) => this.createAction(element))}
            editable={!submitted}
            onElementValueChange={this.onChoose}
            onSubmit={onSubmit}
            onCancel={this.onClose}
          />
        </ScrollPanel>
      </Popup>
    );
  }
}

declare module "../../../../runtime/names/components" {
  interface Components {
    PokerWidgetCashierPaymentFormContainer: typeof PokerWidgetCashierPaymentFormContainer;
  }
}
