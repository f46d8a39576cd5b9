/*
 * Draws the password reset form from the values the models hold. Two fields steer it:
 * passwordRestoreType chooses between one e-mail field and the phone route, and state moves the
 * phone route from number to code to new password. The description, the fields and the buttons are
 * each picked from these on every render, so they have to agree on what a state means. A third
 * switch, the mode of the request model, drops the title and greets the player by nick when a
 * password change is demanded.
 */
import clsx from "clsx";
import type { TextKey } from "../../../runtime/names/texts";
import type { AccountFormModels } from "../../shared/account-form-container";
import { PageTitle } from "../../shared/page-title";
import { AccessFormContainer } from "../access-form-container";
import { ForgotPasswordMode, type PasswordFields, PasswordRestoreState, PasswordRestoreType } from "./model";

const { SEND_VALUE, VALIDATE_CODES, CHANGE_PASSWORD } = PasswordRestoreState;

/**
 * Descriptions for the phone route only; the e-mail type has a single text of its own. The
 * satisfies clause turns a state without a description into a compile error, and "as const" keeps
 * the values usable as text keys.
 */
const DESCRIPTIONS = {
  [SEND_VALUE]: "pw-fp-description-phone",
  [VALIDATE_CODES]: "pw-fp-description-confirm-phone",
  [CHANGE_PASSWORD]: "pw-fp-description-change-password",
} as const satisfies Record<PasswordFields["state"], TextKey>;

/** Anybody can write a link with a nick in it. A long one would read like a message of the operator's. */
const MAX_NICK_LENGTH = 20;

function shorten(nick: string): string {
  // Runs of white space, line breaks included, become one space, so a nick cannot begin a line of
  // its own in the description. Spreading splits by code point, which keeps the cut from halving a
  // surrogate pair.
  const letters = [...nick.replace(/\s+/g, " ")];
  // A nick of 20 code points stays whole; one of 21 gives the first 20 and an ellipsis.
  return letters.length > MAX_NICK_LENGTH ? `${letters.slice(0, MAX_NICK_LENGTH).join("")}…` : letters.join("");
}

export class PokerWidgetForgotPasswordContainer extends AccessFormContainer<PasswordFields> {
  protected override readonly pageField = "state";

  /**
   * The request model is read back under its key here, as this.state.requestModel. The client
   * model is looked up in the widgets scope, while the other three have scope: true.
   */
  override models(): AccountFormModels {
    return {
      screenModel: { model: "POKER_WIDGET_FORGOT_PASSWORD_SCREEN_MODEL", scope: true },
      requestModel: { model: "POKER_WIDGET_FORGOT_PASSWORD_MODEL", scope: true },
      timerModel: { model: "POKER_WIDGET_FORGOT_PASSWORD_TIMER_MODEL", fields: ["resendWaitTime"], scope: true },
      clientModel: {
        model: "POKER_WIDGET_CLIENT_MODEL",
        fields: ["countries", "userDetails"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  /**
   * Every field but the e-mail goes by the phone's label: "countryId" gives "pw-fp-field-phone" as
   * well.
   */
  protected getTitle(name: keyof PasswordFields): string {
    return this.getLocalizedString(`pw-fp-field-${name === "email" ? name : "phone"}`);
  }

  private isByEmail(): boolean {
    return this.getValue("passwordRestoreType") === PasswordRestoreType.EMAIL;
  }

  private isIn(state: PasswordFields["state"]): boolean {
    return this.getValue("state") === state;
  }

  /**
   * Without a request model in the state this is false, and the ordinary title shows.
   */
  private isChangeWanted(): boolean {
    return this.state.requestModel?.mode === ForgotPasswordMode.NEED_CHANGE_PASSWORD;
  }

  override render() {
    const Scroll = this.getComponent("ScrollPanel");
    return this.renderPage(
      clsx(
        "access-form small-window poker-widget-forgot-password",
        `state-${this.getValue("state")}`,
        this.isByEmail() ? "email-type" : "phone-type",
      ),
      <div class="poker-widget-forgot-password-content">
        <Scroll>
          {!this.getScopeParam("hideTitle") && !this.isChangeWanted() && (
            <PageTitle className="title">{this.getLocalizedString("pw-fp-title")}</PageTitle>
          )}
          <div class="description">{this.getDescriptionText()}</div>
          {this.renderErrorBar()}
          <div class="fields forgot-password-fields">{this.renderFields()}</div>
          <div class="buttons-holder">{this.renderButtons()}</div>
          {this.renderSpinner()}
        </Scroll>
      </div>,
    );
  }

  /**
   * The e-mail type wins over the state, and a state not yet set counts as SEND_VALUE.
   */
  getDescriptionText(): string {
    const step = this.getLocalizedString(
      this.isByEmail() ? "pw-fp-description-email" : DESCRIPTIONS[this.getValue("state") ?? SEND_VALUE],
    );
    const nick = this.state.requestModel?.nick;
    // Only the first page greets, and only with a nick that isn't empty. For "max7" on the phone
    // route in Turkish: "max7, lütfen hesabınız için yeni bir şifre seçin.", a line break, then
    // the request for the phone number.
    if (nick && this.isChangeWanted() && this.isIn(SEND_VALUE)) {
      // No password is asked for on this page: what is comes right below.
      return `${this.getLocalizedString("pw-fp-description-need-change-password", [shorten(String(nick))])}\n${step}`;
    }
    return step;
  }

  private renderFields() {
    if (this.isByEmail()) {
      return this.renderTextField("email", {
        className: "email",
        label: this.getLocalizedString("pw-fp-field-email"),
        inputMode: "email",
        autoComplete: "email",
        autoCapitalize: "none",
        spellCheck: false,
      });
    }
    // The first two states share the phone page, so the number stays in sight while the code is
    // typed.
    return this.isIn(CHANGE_PASSWORD) ? this.renderPasswords() : this.renderPhone();
  }

  private renderPhone() {
    // Once past the first page, country and number are locked, as the code belongs to the number
    // it was sent to. The same flag brings in the code field.
    const isFixed = !this.isIn(SEND_VALUE);
    return (
      <>
        {this.getScopeParam("useCountrySelector") &&
          this.renderCountryField("countryId", {
            className: clsx("country", isFixed && "not-editable"),
            label: this.getLocalizedString("pw-fp-field-country"),
            disabled: isFixed,
          })}
        {this.renderTelephoneField("phone", {
          className: clsx("telephone-input-text-field phone", isFixed && "not-editable"),
          label: this.getLocalizedString("pw-fp-field-phone"),
          country: this.getValue("countryId"),
          disabled: isFixed,
        })}
        {isFixed &&
          this.renderCodeBlock("code", {
            label: this.getLocalizedString("pw-fp-field-code"),
            confirm: this.getLocalizedString("pw-fp-confirm"),
          })}
      </>
    );
  }

  private renderPasswords() {
    // "new-password" tells the browser that a fresh password is wanted here, not a saved one.
    const password = { type: "password", autoComplete: "new-password" };
    return (
      <>
        {this.renderTextField("password", {
          ...password,
          className: "password",
          label: this.getLocalizedString("pw-fp-field-password"),
          autoFocus: true,
        })}
        {this.renderTextField("confirmPassword", {
          ...password,
          className: "confirm-password",
          label: this.getLocalizedString("pw-fp-field-confirm-password"),
        })}
      </>
    );
  }

  /**
   * Sending again runs the same onSend as the first time, but also waits for the countdown to
   * reach zero. The button that confirms a code isn't here: it belongs to the code block of
   * renderPhone. Cancel appears in a popup only and has no disabled condition, so it can be used
   * while the form is locked.
   */
  private renderButtons() {
    const resend = this.getResendText(this.getLocalizedString("pw-fp-resend"), "pw-fp");
    return (
      <>
        {this.isIn(SEND_VALUE) && this.renderFormButton("ok-button success-button", "pw-fp-send", this.onSend)}
        {this.isIn(VALIDATE_CODES) &&
          this.renderButton(resend, {
            className: "poker-widget-fp-button resend-button",
            disabled: !this.allowEdit() || this.getResendWaitTime() > 0,
            onTouchTap: this.onSend,
          })}
        {this.isIn(CHANGE_PASSWORD) &&
          this.renderFormButton("change-password-button success-button", "pw-fp-change-password", this.onOk)}
        {!this.isIn(SEND_VALUE) &&
          this.renderFormButton("cancel-request-button", "pw-fp-cancel-request", this.onCancelRequest)}
        {this.getScopeParam("screenType") === "POPUP" &&
          this.renderButton(this.getLocalizedString("pw-fp-cancel"), {
            className: "poker-widget-fp-button cancel-button",
            onTouchTap: this.onClose,
          })}
      </>
    );
  }

  /** A button that works while the form can be used. */
  private renderFormButton(className: string, text: TextKey, onTouchTap: (event?: MouseEvent) => void) {
    return this.renderButton(this.getLocalizedString(text), {
      className: clsx("poker-widget-fp-button", className),
      disabled: !this.allowEdit(),
      onTouchTap,
    });
  }
}

/**
 * Adds the class to the known component names for the type checker; nothing is registered at run
 * time.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetForgotPasswordContainer: typeof PokerWidgetForgotPasswordContainer;
  }
}
