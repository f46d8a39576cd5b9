/*
 * Draws the redeem-code form from the screen model and turns input into scope notes. It changes no
 * model itself: typing sends the new code, the controller stores it, and the stored value comes
 * back as the field's value. Pressing the button sends a note without the code.
 */
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { CashierFormContainer } from "../core/form-container";
import type { CashierPageName } from "../core/pages";
import type { RedeemCodeFields } from "./model";

export class PokerWidgetRedeemCodesContainer extends CashierFormContainer<RedeemCodeFields> {
  /**
   * Counts as not sending while the cashier model is not there yet.
   */
  protected readonly isSending = () => Boolean(this.state.cashierModel?.useRedeemCodeRequested);

  getPageName(): CashierPageName {
    return "redeem-codes";
  }

  override models(): ModelDeclarations {
    // The inherited models must stay in the result: isSending reads cashierModel, which is not
    // declared here.
    return {
      ...super.models(),
      screenModel: { model: "POKER_WIDGET_CASHIER_REDEEM_CODES_SCREEN_MODEL", scope: true },
    };
  }

  private readonly onCodeChange = (code: string): void =>
    this.sendScopeNotification("PW_CASHIER_REDEEM_CODES_CHANGE_CODE", code);

  /**
   * Carries no code, because the controller reads the one that onCodeChange had it store.
   */
  private readonly onUse = (event?: MouseEvent): void =>
    this.press(event, () => this.sendScopeNotification("PW_CASHIER_REDEEM_CODES_USE"));

  /**
   * Without a screen model the field is empty and the button disabled. The button looks at the
   * untrimmed code, so spaces alone enable it, but the controller's submit then sends nothing.
   */
  protected renderContent() {
    const joinCode = this.state.screenModel?.joinCode ?? "";
    return (
      <div class="tab-content">
        <div class="redeem-codes-block">
          {this.renderHeaderBlock(this.getLocalizedString("pw-cashier-redeem-codes-header"), "pw-transfer-header")}
          <div class="redeem-codes-block-content">
            <div class="fields">
              {this.fields.renderText({
                name: "joinCode",
                className: "joinCode",
                label: this.getLocalizedString("pw-redeem-codes-code-field"),
                value: joinCode,
                autoComplete: "off",
                autoCapitalize: "characters",
                latinDigits: true,
                spellCheck: false,
                onChange: this.onCodeChange,
              })}
            </div>
          </div>
        </div>
        <div class="buttons-holder">
          {this.renderButton(this.getLocalizedString("pw-redeem-codes-use-button"), this.onUse, {
            className: "r-button use-button success-button",
            disabled: !this.allowEdit() || !joinCode,
          })}
        </div>
        {this.renderKeyboardSpace()}
      </div>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetRedeemCodesContainer: typeof PokerWidgetRedeemCodesContainer;
  }
}
