/*
 * Renders the submit, verify and cancel buttons of a payment form, each under its own condition.
 * Presses go through one shared FormTaps, which is told after each update whether editing is
 * allowed, and the callbacks then send notifications. The buttons change nothing here themselves:
 * what they show follows from the models.
 */
import clsx from "clsx";
import type { CommonData } from "../../../../launcher/session/common-model";
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import { DepositLimitErrorCode } from "../../../../runtime/enums/deposit-limit-error-code";
import { FormTaps } from "../../../shared/form-taps";
import { isInformation, isPayable } from "../screen/payment";
import { PaymentContainer } from "./payment-container";

/**
 * While the model is null the verify button stays hidden.
 */
interface State {
  commonModel: Pick<CommonData, "userVerificationAllowed"> | null;
}

/** What the player can do with the form. */
export class PaymentButtonsContainer extends PaymentContainer<State> {
  private readonly taps = new FormTaps();

  protected getScreenFields() {
    return ["currentCurrency", "paymentLimitErrors", "paymentStep", "amountString"] as const;
  }

  override models(): ModelDeclarations {
    return {
      ...super.models(),
      commonModel: {
        model: "POKER_WIDGET_COMMON_MODEL",
        fields: ["userVerificationAllowed"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  override componentDidUpdate(): void {
    // Runs after updates but not after the first render, so the taps hear of the editing state
    // from the second render on.
    this.taps.update(this.allowEdit());
  }

  private readonly onSubmit = (event?: MouseEvent): void =>
    this.taps.press(event, this.getParam("isTouchScreen"), () => {
      const { page, paymentMethodId } = this.props;
      // Reported before the submit goes out, with the amount as the player typed it, or an empty
      // label if there is none.
      this.sendWidgetsScopeNotification("POKER_WIDGET_ANALYTICS_SEND_EVENT", {
        eventCategory: page,
        eventAction: "click",
        eventLabel: this.state.screenModel?.amountString ?? "",
      });
      this.sendScopeNotification(this.direction.notes.submit, paymentMethodId ?? "");
    });

  private readonly onCancel = (event?: MouseEvent): void =>
    this.taps.press(event, this.getParam("isTouchScreen"), () =>
      this.sendScopeNotification(this.direction.notes.cancel),
    );

  private readonly onVerify = (event?: MouseEvent): void =>
    this.taps.press(event, this.getParam("isTouchScreen"), () => this.sendScopeNotification("PW_CASHIER_VERIFY"));

  protected getSubmitText(): string {
    return this.getLocalizedString(`pw-cashier-${this.props.page}-button`);
  }

  /**
   * The kind is the key among the siblings as well as a class name. Every kind but "cancel" also
   * gets the look of a success button.
   */
  private renderButton(kind: string, text: string, onTouchTap: (event?: MouseEvent) => void) {
    const Button = this.getComponent("SimpleButton");
    return (
      <Button
        key={kind}
        className={clsx("payment-button", kind, kind !== "cancel" && "success-button")}
        tabIndex={0}
        disable={!this.allowEdit()}
        onTouchTap={onTouchTap}
      >
        {text}
      </Button>
    );
  }

  override render() {
    const method = this.getMethod();
    const { screenModel, commonModel } = this.state;
    // A method that only informs has nothing to submit, verify or cancel. Past this line the
    // method and the screen model are known to exist.
    if (!method || !screenModel || isInformation(this.direction, method)) {
      return null;
    }
    // Only the current currency counts: an error under "USD" does not bring up the verify button
    // while "EUR" is selected.
    const limitError = screenModel.paymentLimitErrors[screenModel.currentCurrency ?? ""];
    // The conditions are independent, so several buttons can stand together. Cancel is missing at
    // step 0 and appears from step 1 on.
    const buttons = [
      isPayable(this.direction, method, screenModel) &&
        this.renderButton("submit", this.getSubmitText(), this.onSubmit),
      limitError === DepositLimitErrorCode.NOT_VERIFIED &&
        commonModel?.userVerificationAllowed &&
        this.renderButton("verify", this.getLocalizedString("pw-cashier-verify-button"), this.onVerify),
      screenModel.paymentStep > 0 &&
        this.renderButton("cancel", this.getLocalizedString("pw-confirm-cancel"), this.onCancel),
    ];
    // Entries whose condition fails are falsy and draw nothing. When all of them fail, the holder
    // is left out too, so no empty block remains.
    return buttons.some(Boolean) && <div class="payment-method-buttons buttons-holder">{buttons}</div>;
  }
}
