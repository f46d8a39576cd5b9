/*
 * Draws the form in which a player enters a display name. The scope parameters decide which parts
 * appear: the notice or the title, the visible label and the cancel button. The finished content
 * goes to renderPage of the base class, which also supplies the field values, errors and button
 * handlers used here.
 */
import clsx from "clsx";
import { AccountFormContainer, type AccountFormModels } from "../../shared/account-form-container";
import { PageTitle } from "../../shared/page-title";
import type { DisplayNameFields } from "./model";

export class PokerWidgetChangeDisplayNameContainer extends AccountFormContainer<DisplayNameFields> {
  override models(): AccountFormModels {
    return {
      screenModel: { model: "POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_MODEL", scope: true },
      requestModel: { model: "POKER_WIDGET_CHANGE_DISPLAY_NAME_MODEL", scope: true },
    };
  }

  /**
   * The notice about the last change takes the place of the title, so the two are not shown
   * together. Saving is disabled while editing is not allowed or the name is empty.
   */
  override render() {
    const isLastChange = this.getScopeParam("onlyOneChangeIsAvailable");
    return this.renderPage(
      clsx("poker-widget-change-display-name", isLastChange && "only-one-change-is-available"),
      <div class="poker-widget-change-display-name-content">
        {isLastChange ? this.renderInfo() : this.renderTitle()}
        {this.renderSpinner()}
        <div class="pw-cdn-fields">{this.renderDisplayNameField()}</div>
        <div class="buttons-holder">
          {this.renderButton(this.getLocalizedString("pw-cdn-save"), {
            className: "poker-widget-cdn-button success-button save",
            disabled: !this.allowEdit() || !this.getValue("displayName"),
            onTouchTap: this.onOk,
          })}
          {this.getScopeParam("closable") &&
            this.renderButton(this.getLocalizedString("pw-cdn-cancel"), {
              className: "poker-widget-cdn-button cancel",
              onTouchTap: this.onClose,
            })}
        </div>
      </div>,
    );
  }

  /**
   * With hideTitle set this gives false, which JSX renders as nothing.
   */
  renderTitle() {
    return (
      !this.getScopeParam("hideTitle") && (
        <PageTitle className="title">{this.getLocalizedString("pw-cdn-title")}</PageTitle>
      )
    );
  }

  renderInfo() {
    return (
      <div class="info">
        <div class="icon" />
        <div class="info-text">{this.getLocalizedString("pw-cdn-info")}</div>
      </div>
    );
  }

  /**
   * The aria-label names the field even when showDisplayNameLabel is off and there is no visible
   * label. The visible one goes through the label format: with "{0}：", 昵称 is shown as 昵称：, while
   * screen readers get it without the colon.
   */
  renderDisplayNameField() {
    const title = this.getLocalizedString("pw-cdn-display-name-label");
    return this.renderTextField("displayName", {
      className: "display-name",
      label: this.getScopeParam("showDisplayNameLabel") && this.getLocalizedString("pw-cdn-label-format", [title]),
      "aria-label": title,
      error: this.getError("displayName", title),
      autoFocus: true,
    });
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetChangeDisplayNameContainer: typeof PokerWidgetChangeDisplayNameContainer;
  }
}
