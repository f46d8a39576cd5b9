/*
 * Draws the activation form from two values: the way of activation and the current step. By mail
 * there is a description and a button to send the mail again; by phone the player asks for a code,
 * types it and confirms it, and can go back in between. Until the way is known, just the close
 * button and the spinner can appear. The handlers for sending, going back and closing come from
 * the base class, so this code decides what is shown and when it can be pressed.
 */
import clsx from "clsx";
import type { AccountFormModels } from "../../shared/account-form-container";
import { PageTitle } from "../../shared/page-title";
import { AccessFormContainer } from "../access-form-container";
import { type ActivationFields, UserActivationState, UserActivationType } from "./model";

const { SEND_CODE, VALIDATE_CODE, ACTIVATION_COMPLETE } = UserActivationState;

export class PokerWidgetUserActivationContainer extends AccessFormContainer<ActivationFields> {
  /**
   * Names the field that holds the current step, the same one that isIn compares.
   */
  protected override readonly pageField = "screenState";

  override models(): AccountFormModels {
    return {
      screenModel: { model: "POKER_WIDGET_USER_ACTIVATION_SCREEN_MODEL", scope: true },
      requestModel: { model: "POKER_WIDGET_USER_ACTIVATION_MODEL", scope: true },
      timerModel: { model: "POKER_WIDGET_USER_ACTIVATION_TIMER_MODEL", fields: ["resendWaitTime"], scope: true },
    };
  }

  /**
   * This is the name of the code field, not the heading of the page, which has its own text.
   * renderContent puts it into the label format.
   */
  protected getTitle(): string {
    return this.getLocalizedString("pw-user-act-field-phoneCode");
  }

  private isByEmail(): boolean {
    return this.getValue("activationType") === UserActivationType.EMAIL;
  }

  private isIn(state: ActivationFields["screenState"]): boolean {
    return this.getValue("screenState") === state;
  }

  /** Before the way is known there is nothing to do here but to leave. */
  override allowSpinner(): boolean {
    // With neither a way nor an error the spinner shows even if the base class would not allow it.
    // Once there is an error, the base class alone decides, so the spinner does not cover the way
    // out for good.
    return super.allowSpinner() || (!this.getValue("activationType") && !this.state.screenModel?.screenError);
  }

  /**
   * The close button stands outside the checks for the way, so the player can leave at any step,
   * even when nothing else is drawn.
   */
  override render() {
    const type = this.getValue("activationType");
    const Scroll = this.getComponent("ScrollPanel");
    return this.renderPage(
      clsx("access-form small-window poker-widget-user-activation", `activation-type-${type}`),
      <div class={clsx("poker-widget-user-activation-content", !type && "empty")}>
        <Scroll>
          {type && this.renderContent()}
          <div class="buttons-holder">
            {type && (this.isByEmail() ? this.renderResendEmail() : this.renderCodeButtons())}
            {this.renderButton(this.getLocalizedString("pw-user-act-close"), {
              className: "poker-widget-user-activation-button close-button",
              onTouchTap: this.onClose,
            })}
          </div>
          {this.renderSpinner()}
        </Scroll>
      </div>,
    );
  }

  /**
   * The description goes with the first step and the code field with the second; once activation
   * is complete neither is drawn.
   */
  private renderContent() {
    const description = this.isByEmail() ? "pw-user-act-email-description" : "pw-user-act-phone-description";
    return (
      <>
        {!this.getScopeParam("hideTitle") && (
          <PageTitle className="title">{this.getLocalizedString("pw-user-act-title")}</PageTitle>
        )}
        {this.renderErrorBar()}
        {this.isIn(SEND_CODE) && (
          <div class="description user-activation-description">{this.getLocalizedString(description)}</div>
        )}
        <div class="fields user-activation-fields">
          {this.isIn(VALIDATE_CODE) &&
            this.renderCodeBlock("phoneCode", {
              label: this.getLocalizedString("pw-user-act-field-label-format", [this.getTitle()]),
              confirm: this.getLocalizedString("pw-user-act-confirm"),
            })}
        </div>
      </>
    );
  }

  /**
   * Uses the same handler as the button for the code, but has no countdown: it is locked just
   * while the form cannot be edited.
   */
  private renderResendEmail() {
    return this.renderButton(this.getLocalizedString("pw-user-act-resend-email"), {
      className: "poker-widget-user-activation-button resend-email-button success-button",
      disabled: !this.allowEdit(),
      onTouchTap: this.onSend,
    });
  }

  private renderCodeButtons() {
    // The countdown locks the button in the code step alone. With 20 left, a player who goes back
    // to the first step can ask for a new code at once.
    const isWaiting = this.isIn(VALIDATE_CODE) && this.getResendWaitTime() > 0;
    return (
      <>
        {this.renderButton(this.getSendButtonText(), {
          className: clsx("poker-widget-user-activation-button send-codes", this.isIn(SEND_CODE) && "success-button"),
          disabled: !this.allowEdit() || isWaiting || this.isIn(ACTIVATION_COMPLETE),
          onTouchTap: this.onSend,
        })}
        {this.renderButton(this.getLocalizedString("pw-user-act-cancel-request"), {
          className: "poker-widget-user-activation-button cancel-request-button",
          disabled: !this.allowEdit() || !this.isIn(VALIDATE_CODE),
          onTouchTap: this.onCancelRequest,
        })}
      </>
    );
  }

  /**
   * The label changes with the step: a plain request for a code at first, then the resend text,
   * which the base class builds from the label and the texts under the given prefix.
   */
  getSendButtonText(): string {
    return this.isIn(VALIDATE_CODE)
      ? this.getResendText(this.getLocalizedString("pw-user-act-resend-code"), "pw-user-act")
      : this.getLocalizedString("pw-user-act-send");
  }
}

/**
 * Adds the class to the shared list of components for the type checker; it has no effect at run
 * time. The key has to follow if the class is renamed.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetUserActivationContainer: typeof PokerWidgetUserActivationContainer;
  }
}
