import clsx from "clsx";
import type { AccountFormModels } from "../../shared/account-form-container";
import { PageTitle } from "../../shared/page-title";
import { isEnabled, isSent } from "../methods";
import { isChanged } from "../operations";
import { TfaFormContainer } from "../tfa-form-container";
import { type OperationsFields, TfaOperationsWidgetState } from "./model";

export class PokerWidgetTfaOperationsContainer extends TfaFormContainer<OperationsFields> {
  protected readonly texts = "pw-ta";
  protected override readonly pageField = "widgetState";

  override models(): AccountFormModels {
    return this.getModels(
      "POKER_WIDGET_TFA_OPERATIONS_SCREEN_MODEL",
      "POKER_WIDGET_TFA_OPERATIONS_MODEL",
      "POKER_WIDGET_TFA_OPERATIONS_TIMER_MODEL",
    );
  }

  private readonly onEnable = (event?: MouseEvent): void =>
    this.press(event, () => this.sendScopeNotification("PW_TA_SEND_ENABLE_TFA", undefined));

  override render() {
    const Scroll = this.getComponent("ScrollPanel");
    const state = this.getValue("widgetState");
    return this.renderPage(
      clsx("tfa-form pw-tfa-operations", `state-${state}`),
      <div class="pw-tfa-operations-content">
        <Scroll>
          {this.state.screenModel?.screenReady && this.renderContent()}
          {this.renderSpinner()}
        </Scroll>
      </div>,
    );
  }

  private renderContent() {
    const isVerifying = this.getValue("widgetState") === TfaOperationsWidgetState.VERIFY_CODE;
    const account = this.state.requestModel;
    const hasFactor = isEnabled(account?.tfaType);
    return (
      <>
        <PageTitle className="title">
          <div class="title-text">{this.getLocalizedString("pw-ta-title")}</div>
        </PageTitle>
        {hasFactor && !isVerifying && this.renderOperations({ autoFocus: true })}
        {hasFactor && isVerifying && (
          <div class="fields">{this.renderCode(this.getLocalizedString("pw-ta-code-field"))}</div>
        )}
        <div class="buttons buttons-holder">
          {!hasFactor && this.renderEnableButton()}
          {hasFactor && !isVerifying && this.renderSaveButton()}
          {isVerifying && isSent(account?.tfaType) && this.renderSendButton("send-button")}
          {isVerifying && this.renderMainButton("pw-ta-verify", "verify-button", Boolean(this.getValue("code")))}
          {isVerifying && this.renderCancelButton()}
          {this.renderCloseButton()}
        </div>
      </>
    );
  }

  private renderEnableButton() {
    return this.renderButton(this.getLocalizedString("pw-ta-tfa-enable"), {
      className: "pw-ta-button enable-tfa-button success-button",
      onTouchTap: this.onEnable,
    });
  }

  private renderSaveButton() {
    const hasChoice = isChanged(this.state.requestModel?.tfaOperations, this.getValue("operations") ?? {});
    return this.renderMainButton("pw-ta-save", "save-button", hasChoice);
  }
}
