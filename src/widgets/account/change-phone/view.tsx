/*
 * Draws the form with which a player moves the account to another phone number, in two steps on
 * one page. First the new number is entered and codes are sent; then the number is locked and a
 * code from each of the two phones is asked for. The current step is read from the model's state,
 * and field classes, button texts and locks all follow from it. Requests, timers and input
 * handling come from the shared form container, which this class feeds with models and texts.
 */
import clsx from "clsx";
import type { TextKey } from "../../../runtime/names/texts";
import { AccountFormContainer, type AccountFormModels } from "../../shared/account-form-container";
import { PageTitle } from "../../shared/page-title";
import { toPlainNumber } from "../../shared/phone-number";
import { ChangePhoneState, type PhoneFields } from "./model";

/**
 * Only the drawing and the choice of models are here; handlers such as onSend and onOk are
 * inherited.
 */
export class PokerWidgetChangePhoneContainer extends AccountFormContainer<PhoneFields> {
  /**
   * This is the same value that hasCodes compares to tell the steps apart.
   */
  protected override readonly pageField = "state";

  /**
   * The three models of the form use scope true, while the client model is taken from the scope of
   * the widgets. Timer and client name the fields they need.
   */
  override models(): AccountFormModels {
    return {
      screenModel: { model: "POKER_WIDGET_CHANGE_PHONE_SCREEN_MODEL", scope: true },
      requestModel: { model: "POKER_WIDGET_CHANGE_PHONE_MODEL", scope: true },
      timerModel: { model: "POKER_WIDGET_CHANGE_PHONE_TIMER_MODEL", fields: ["resendWaitTime"], scope: true },
      clientModel: {
        model: "POKER_WIDGET_CLIENT_MODEL",
        fields: ["countries", "userDetails"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  /** After a refusal the account is still asked whether the number has changed all the same. */
  override allowEdit(): boolean {
    // Without a request model the second part is true, so the inherited rule decides alone.
    return super.allowEdit() && !this.state.requestModel?.validateCodesRequested;
  }

  private hasCodes(): boolean {
    return this.getValue("state") === ChangePhoneState.VALIDATE_CODES;
  }

  /**
   * Send and confirm are drawn in both steps, and "success-button" moves from the first to the
   * second once codes are out. A new sending also has to wait until the timer is at 0. Confirm
   * needs both codes, so one filled field leaves it disabled.
   */
  override render() {
    const Scroll = this.getComponent("ScrollPanel");
    // Only a popup gets a title and a closing button from the form itself.
    const isPopup = this.getScopeParam("screenType") === "POPUP";
    return this.renderPage(
      clsx("poker-widget-change-phone", this.hasCodes() && "validate-codes"),
      <div class="poker-widget-change-phone-content">
        <Scroll>
          {isPopup && <PageTitle className="title">{this.getLocalizedString("pw-change-phone-title")}</PageTitle>}
          <div class="change-phone-fields">
            {this.renderNumbers()}
            {this.hasCodes() && this.renderCodes()}
          </div>
          <div class="buttons-holder">
            {this.renderButton(this.getSendButtonText(), {
              className: clsx("poker-widget-change-phone-button send-codes", !this.hasCodes() && "success-button"),
              disabled:
                !this.allowEdit() || !this.getValue("newNumber") || (this.hasCodes() && this.getResendWaitTime() > 0),
              onTouchTap: this.onSend,
            })}
            {this.renderButton(this.getLocalizedString("pw-change-phone-confirm"), {
              className: clsx("poker-widget-change-phone-button", this.hasCodes() && "success-button"),
              disabled: !this.allowEdit() || !this.getValue("oldPhoneCode") || !this.getValue("newPhoneCode"),
              onTouchTap: this.onOk,
            })}
            {this.hasCodes() &&
              this.renderButton(this.getLocalizedString("pw-change-phone-cancel-request"), {
                className: "poker-widget-change-phone-button cancel-request-button",
                disabled: !this.allowEdit(),
                onTouchTap: this.onCancelRequest,
              })}
            {isPopup &&
              this.renderButton(this.getLocalizedString("pw-change-phone-cancel"), {
                className: "poker-widget-change-phone-button",
                onTouchTap: this.onClose,
              })}
          </div>
          {this.renderSpinner()}
        </Scroll>
      </div>,
    );
  }

  /**
   * The prefix handed to getResendText is the one that the keys of the wait texts begin with.
   */
  getSendButtonText(): string {
    return this.hasCodes()
      ? this.getResendText(this.getLocalizedString("pw-change-phone-resend-codes"), "pw-change-phone")
      : this.getLocalizedString("pw-change-phone-send-codes");
  }

  /**
   * Two lookups are nested: the Chinese label "国家" put into "{0}：" becomes "国家：".
   */
  private getLabelText(key: TextKey): string {
    return this.getLocalizedString("pw-change-phone-label-template", [this.getLocalizedString(key)]);
  }

  /**
   * The error of the new number is looked up as "phoneNumber", not by the field's own name, and is
   * given the label without its template.
   */
  private renderNumbers() {
    // Once codes are out the number must stay the one they were sent for, so it is shown read-only
    // and the country is no longer passed.
    const isFixed = this.hasCodes();
    return (
      <>
        {this.renderTextField("currentNumber", {
          className: "current-number not-editable",
          label: this.getLabelText("pw-change-phone-old-number"),
          error: this.getError("currentNumber"),
          value: this.getValue("currentNumber") || this.getLocalizedString("pw-change-phone-empty-field"),
          readOnly: true,
        })}
        {this.getScopeParam("useCountySelector") &&
          this.renderCountryField("countryId", {
            className: "country",
            label: this.getLabelText("pw-change-phone-country"),
          })}
        {this.renderTelephoneField("newNumber", {
          className: clsx("input-text-field telephone-input new-number", isFixed && "not-editable"),
          label: this.getLabelText("pw-change-phone-new-number"),
          error: this.getError("phoneNumber", this.getLocalizedString("pw-change-phone-new-number")),
          autoFocus: true,
          ...(isFixed
            ? { readOnly: true, value: toPlainNumber(this.getValue("newNumber") ?? "") }
            : { country: this.getValue("countryId") }),
        })}
        <div class="sections-divider" />
      </>
    );
  }

  private renderCodes() {
    return (
      <>
        {this.renderCode("oldPhoneCode", "pw-change-phone-old-phone-code", "current-number-verify-code")}
        {this.renderCode("newPhoneCode", "pw-change-phone-new-phone-code", "new-number-verify-code")}
        <div class="sections-divider" />
      </>
    );
  }

  /**
   * The name serves both the field and its error. Only the code of the current number takes the
   * focus, so the two fields do not compete for it.
   */
  private renderCode(name: "oldPhoneCode" | "newPhoneCode", label: TextKey, className: string) {
    return this.renderCodeField(name, {
      className: clsx("small", className),
      label: this.getLabelText(label),
      error: this.getError(name),
      autoFocus: name === "oldPhoneCode",
    });
  }
}

/**
 * Merges the class into the shared component types; this exists for the compiler only and
 * registers nothing at run time.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetChangePhoneContainer: typeof PokerWidgetChangePhoneContainer;
  }
}
