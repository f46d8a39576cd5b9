/*
 * Draws the page where a player fills in details, attaches documents and confirms a code. `render`
 * shows the fields listed in the scope parameter `verificationFields`, in that order, and chooses
 * message, code block and buttons from two conditions: settled, and waiting for a code.
 * `renderField` works out label, classes and lock once, then hands them to the renderer for the
 * field's kind. Edits return through `changeField`, while the progress of reading a file leaves as
 * scope notifications. Both conditions come from the models in `this.state`, so a change there
 * redraws fields and buttons together.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import type { FileInputFieldProps } from "../../../ui/controls/files/file-input-field";
import type { AccountFormModels } from "../../shared/account-form-container";
import { LabelledField } from "../../shared/labelled-field";
import { PageTitle } from "../../shared/page-title";
import { AccessFormContainer } from "../access-form-container";
import { getFileInputKey } from "./controller";
import {
  type DocumentName,
  type FieldDescription,
  getField,
  isDocument,
  isFixed,
  type VerificationFieldName,
} from "./fields";
import { isReading, isSettled, SHOWN_FIELDS, UserVerificationState, type VerificationFields } from "./model";

/**
 * What the renderers of the different kinds share. `disabled` is wider than the lock behind the
 * class `not-editable`: it is also true while `allowEdit` is false, so a field can be disabled for
 * a moment without looking fixed.
 */
interface FieldFrame {
  className: string;
  label: ComponentChildren;
  disabled: boolean;
}

export class PokerWidgetUserVerificationContainer extends AccessFormContainer<VerificationFields> {
  protected override readonly pageField = "state";

  /**
   * The keys are the names under which the other methods find the models in `this.state`, so
   * renaming one means changing `allowEdit`, `isSettled` and `renderField` as well.
   */
  override models(): AccountFormModels {
    return {
      screenModel: {
        model: "POKER_WIDGET_USER_VERIFICATION_SCREEN_MODEL",
        // Those that are the operator's own have no place in the model before.
        fields: [...SHOWN_FIELDS, ...this.getFieldNames(), "screenReady", "screenError", "errors", "attempts"],
        scope: true,
      },
      requestModel: { model: "POKER_WIDGET_USER_VERIFICATION_MODEL", scope: true },
      timerModel: { model: "POKER_WIDGET_USER_VERIFICATION_TIMER_MODEL", fields: ["resendWaitTime"], scope: true },
      clientModel: {
        model: "POKER_WIDGET_CLIENT_MODEL",
        fields: ["countries", "userDetails"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  /** The bar with what is wrong stays in sight. The first field that it is about may be far from there. */
  override componentDidUpdate(...previous: Parameters<AccessFormContainer<VerificationFields>["componentDidUpdate"]>) {
    super.componentDidUpdate(...previous);
    // `previous[1]` is the state before the update. Comparing `attempts` keeps the page still
    // while the player types and scrolls only after a new attempt. The classes are in the DOM by
    // now, so the query finds the topmost field with an error, or nothing, and then nothing moves.
    if (previous[1].screenModel?.attempts !== this.state.screenModel?.attempts) {
      document.querySelector(".access-form .field-block.with-error")?.scrollIntoView({ block: "center" });
    }
  }

  private getFieldNames(): readonly VerificationFieldName[] {
    return this.getScopeParam("verificationFields");
  }

  /** What the web API says of the whole form names no field. */
  protected getTitle(name: VerificationFieldName | "phoneCode" | "form"): string {
    return name === "form" ? "" : this.getLocalizedString(`pw-user-ver-field-${name}`);
  }

  /** A file is still being read, or the account is asked what has become of the request. */
  override allowEdit(): boolean {
    // The order matters: `screenModel!` is reached only once `super.allowEdit()` has returned
    // true. A request model that is absent counts as no request under way.
    const { screenModel, requestModel } = this.state;
    return (
      super.allowEdit() &&
      !isReading(screenModel!) &&
      !requestModel?.verifyRequested &&
      !requestModel?.validateCodeRequested
    );
  }

  private isSettled(): boolean {
    const { screenModel } = this.state;
    // The bare name is the function imported from the model, not this method, so there is no
    // recursion. A null model counts as not settled.
    return screenModel !== null && isSettled(screenModel);
  }

  /**
   * This one answer locks the fields, shows the code block, turns sending into resending and opens
   * the way to the confirm and cancel buttons.
   */
  private hasCode(): boolean {
    return this.getValue("state") === UserVerificationState.VALIDATE_CODE;
  }

  override render() {
    const Scroll = this.getComponent("ScrollPanel");
    const isPopup = this.getScopeParam("screenType") === "POPUP";
    // The value of `state` becomes a class name as it is, so style sheets depend on its spelling.
    // `clsx` drops the `false` that `isSettled` gives before the end.
    return this.renderPage(
      clsx("access-form poker-widget-user-verification", this.getValue("state"), this.isSettled() && "settled"),
      <div class="poker-widget-user-verification-content">
        <Scroll>
          {isPopup && <PageTitle className="title">{this.getLocalizedString("pw-user-ver-title")}</PageTitle>}
          {this.isSettled() ? this.renderMessage() : this.renderErrorBar()}
          <div class="verification-fields">
            {this.getFieldNames().map((name) => this.renderField(name))}
            {this.hasCode() &&
              this.renderCodeBlock("phoneCode", {
                label: this.renderLabel("phoneCode", true),
                confirm: this.getLocalizedString("pw-user-ver-confirm"),
              })}
          </div>
          <div class="buttons-holder">
            {this.renderButtons()}
            {isPopup &&
              this.renderButton(this.getLocalizedString("pw-user-ver-close"), {
                className: "poker-widget-user-verification-button close-button",
                onTouchTap: this.onClose,
              })}
          </div>
          {this.isPhone() && <div class="keyboard-space" />}
          {this.renderSpinner()}
        </Scroll>
      </div>,
    );
  }

  /**
   * Called only once the page is settled, where it takes the place of the error bar.
   * `role="status"` lets screen readers announce the text without moving the focus.
   */
  private renderMessage() {
    const key = this.getValue("verified") ? "pw-user-ver-verified-message" : "pw-user-ver-request-sent-message";
    return (
      <div class="verification-request-message" role="status">
        <div class="message-content">
          <div class="message-text">{this.getLocalizedString(key)}</div>
        </div>
      </div>
    );
  }

  private renderButtons() {
    const hasCode = this.hasCode();
    // The checkbox holds back sending only where it is among the shown fields. Without the first
    // test, a form that has no such field could never be sent.
    const areRulesOpen = this.getFieldNames().includes("rulesConfirm") && !this.getValue("rulesConfirm");
    // The countdown holds back resending, never the first request. With 30 seconds left the send
    // button is disabled, while the confirm button still works as soon as `phoneCode` has a value.
    const isWaiting = hasCode && this.getResendWaitTime() > 0;
    return (
      <>
        {this.renderButton(this.getSendButtonText(), {
          className: clsx("poker-widget-user-verification-button send-codes", !hasCode && "success-button"),
          disabled: !this.allowEdit() || this.isSettled() || areRulesOpen || isWaiting,
          onTouchTap: this.onSend,
        })}
        {this.renderButton(this.getLocalizedString("pw-user-ver-confirm"), {
          className: "poker-widget-user-verification-button confirm-button",
          disabled: !this.allowEdit() || !hasCode || !this.getValue("phoneCode"),
          onTouchTap: this.onOk,
        })}
        {this.getScopeParam("use2FA") &&
          this.renderButton(this.getLocalizedString("pw-user-ver-cancel-request"), {
            className: "poker-widget-user-verification-button cancel-request-button",
            disabled: !this.allowEdit() || !hasCode,
            onTouchTap: this.onCancelRequest,
          })}
      </>
    );
  }

  getSendButtonText(): string {
    return this.hasCode()
      ? this.getResendText(this.getLocalizedString("pw-user-ver-resend-codes"), "pw-user-ver")
      : this.getLocalizedString("pw-user-ver-send");
  }

  // Fields

  protected renderField(name: VerificationFieldName) {
    const { kind, input } = getField(name);
    // A locked field is one the player cannot change in this state at all: the request is settled,
    // a code for it is awaited, or the value is fixed by the account. `userDetails` may still be
    // undefined here.
    const isLocked =
      this.isSettled() ||
      this.hasCode() ||
      isFixed(name, this.state.clientModel?.userDetails, this.getParam("helperModel"));
    // `left-out` marks fields that were empty when the request was settled. The rules get their
    // bare title as label, without the required mark or the label format.
    const field = {
      className: clsx("ver-form-field", `${name}-field`, {
        "not-editable": isLocked,
        "left-out": this.isSettled() && !this.getValue(name),
        "with-error": this.state.screenModel?.errors[name],
      }),
      label: kind === "rules" ? this.getTitle(name) : this.renderLabel(name, this.isRequired(name)),
      disabled: isLocked || !this.allowEdit(),
    };
    // Text fields are drawn at once, while the other kinds wait for `screenReady`. The placeholder
    // has the same label and classes, so the field keeps its place in the list.
    if (kind !== "text" && !this.state.screenModel?.screenReady) {
      return this.renderAwaited(kind, field);
    }
    // In each case what is spread later wins: `className` replaces the one from `field`, and
    // `spellCheck` and `autoFocus` cannot be changed by `input`. The default branch takes both
    // text and documents, and `isDocument` narrows the name for the file renderer.
    switch (kind) {
      case "country":
        return this.renderCountryField("country", { ...field, className: clsx("country", field.className) });
      case "date":
        return this.renderDateField(name, field);
      case "rules":
        return this.renderRules(name, field);
      default:
        return isDocument(name)
          ? this.renderDocumentField(name, field)
          : this.renderTextField(name, {
              ...field,
              ...input,
              // Some browsers send what they check to a service, and phones mend names.
              spellCheck: false,
              autoFocus: name === "passportNum",
            });
    }
  }

  /** A field whose control has not arrived. */
  protected renderAwaited(kind: FieldDescription["kind"], { className, label }: FieldFrame) {
    return (
      <LabelledField className={clsx(kind === "rules" ? "checkbox-field" : `${kind}-field`, className)} label={label}>
        <div class="awaited-control" />
      </LabelledField>
    );
  }

  /**
   * `maxDate` is taken anew at each render, so the limit moves on with the day on a page that
   * stays open.
   */
  protected renderDateField(name: VerificationFieldName, { className, label, disabled }: FieldFrame) {
    const Picker = this.getComponent("DatePickerComponent");
    return (
      <LabelledField className={clsx("date-field", className)} label={label} errorId={this.getErrorId(name)}>
        <Picker
          name={name}
          value={this.getValue(name) as string}
          maxDate={new Date()}
          popupPlacement="left"
          tabIndex={0}
          disabled={disabled}
          onChange={bindCache(this, this.onDateChange, name)}
        />
      </LabelledField>
    );
  }

  /** Goes out as "1990-05-01", whatever the player sees. */
  onDateChange(name: VerificationFieldName, date: Date | null): void {
    // The date may be null, and goes to the helper like that, so what an empty date becomes is
    // decided there.
    this.changeField({ name, value: this.getParam("helperModel").convertDateToString(date) });
  }

  protected renderDocumentField(name: DocumentName, { className, label, disabled }: FieldFrame) {
    const FileInput = this.getWidgetsScopePrototypeComponent("PokerWidgetFileInputFieldContainer");
    // A string value is the name of the chosen file, put there by `onFileChange`. Anything else
    // gives no file name. The props of `otherFileInputProps` come before the handlers, so an
    // override can change the limits but cannot displace the callbacks.
    const value = this.getValue(name);
    return (
      <LabelledField className={clsx("file-field", className)} label={label} errorId={this.getErrorId(name)}>
        <FileInput
          name={name}
          value={value}
          fileName={typeof value === "string" ? value : undefined}
          scopeName={this.getWidgetsScopeName()}
          fileInputKey={getFileInputKey(name)}
          buttonText={this.getLocalizedString("pw-user-ver-upload")}
          emptyFileText={this.getLocalizedString("pw-user-ver-empty-file")}
          tabIndex={0}
          disabled={disabled}
          {...this.otherFileInputProps(name)}
          onChange={bindCache(this, this.onFileChange, name)}
          onStartReadFile={bindCache(this, this.onStartReadFile, name)}
          onCompleteReadFile={bindCache(this, this.onCompleteReadFile, name)}
          onReadFileError={bindCache(this, this.onReadFileError, name)}
        />
      </LabelledField>
    );
  }

  /** For brands that take other files than pictures, or smaller ones. */
  protected otherFileInputProps(_name: DocumentName): Pick<FileInputFieldProps, "acceptFormats" | "maxFileSize"> {
    return {};
  }

  /**
   * The form keeps only the name. What was read from the file travels separately, through
   * `onCompleteReadFile`.
   */
  onFileChange(name: DocumentName, { fileName }: { fileName: string }): void {
    this.changeField({ name, value: fileName });
  }

  /**
   * The three notifications share the shape `{ key, value }`, but `value` differs: the `File`
   * itself here, a string on completion, an object with `text` on error. A receiver has to tell
   * them apart by the notification's name.
   */
  onStartReadFile(key: DocumentName, value: File): void {
    this.sendScopeNotification("WA_USER_VER_START_READ_FILE", { key, value });
  }

  onCompleteReadFile(key: DocumentName, value: string): void {
    this.sendScopeNotification("WA_USER_VER_COMPLETE_READ_FILE", { key, value });
  }

  onReadFileError(key: DocumentName, value: { text: string }): void {
    this.sendScopeNotification("WA_USER_VER_READ_FILE_ERROR", { key, value });
  }

  /**
   * This control takes `disable`, not `disabled` as the others do. `Boolean` turns a value that is
   * not there yet into an unchecked box.
   */
  protected renderRules(name: VerificationFieldName, { className, label, disabled }: FieldFrame) {
    const CheckBox = this.getComponent("SimpleCheckBox");
    return (
      <LabelledField
        className={clsx("checkbox-field inverted-checkbox", className)}
        label={label}
        errorId={this.getErrorId(name)}
      >
        <CheckBox
          checked={Boolean(this.getValue(name))}
          tabIndex={0}
          disable={disabled}
          onTouchTap={bindCache(this, this.onToggle, name)}
        />
      </LabelledField>
    );
  }

  onToggle(name: VerificationFieldName): void {
    this.changeField({ name, value: !this.getValue(name) });
  }

  /**
   * The repeated account number has no parameter of its own and follows the first one: both names
   * lead to `bankAccountNumberRequired`, whereas `passportNum` leads to `passportNumRequired`.
   */
  private isRequired(name: VerificationFieldName): boolean {
    return this.getScopeParam(`${name === "confirmBankAccountNumber" ? "bankAccountNumber" : name}Required`);
  }

  protected renderLabel(name: VerificationFieldName | "phoneCode", isRequired: boolean) {
    return (
      <>
        {isRequired && <span class="required">{this.getLocalizedString("pw-user-ver-required")}</span>}
        <span>{this.getLocalizedString("pw-user-ver-field-label-format", [this.getTitle(name)])}</span>
      </>
    );
  }
}

/**
 * Adds the class to the map of component names for the type checker only. It leaves nothing behind
 * at run time.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetUserVerificationContainer: typeof PokerWidgetUserVerificationContainer;
  }
}
