import clsx from "clsx";
import { bindCache } from "../../runtime/bind-cache";
import type { ModelName } from "../../runtime/names/registry";
import type { TextKey } from "../../runtime/names/texts";
import type { SimpleCheckBoxProps } from "../../ui/controls/buttons/simple-check-box";
import { ignoreSecondTap } from "../../ui/controls/second-tap";
import { AccountFormContainer, type AccountFormModels, type AccountFormState } from "../shared/account-form-container";
import { LabelledField } from "../shared/labelled-field";
import { type TfaAccountData, type TfaFields, WRITE_FLAGS } from "./model";
import type { TfaOperation, TfaOperations } from "./operations";

interface TfaFormState<F extends TfaFields> extends AccountFormState<F> {
  requestModel: (TfaAccountData & Record<string, unknown>) | null;
}

interface ChoiceProps extends Pick<SimpleCheckBoxProps, "checked" | "role" | "autoFocus" | "onTouchTap"> {
  key: string | number;
  className?: string;
  /** In place of the usual box. */
  baseClassName?: string;
  label: string;
}

/** What both widgets of the second factor have to see. */
export abstract class TfaFormContainer<F extends TfaFields> extends AccountFormContainer<F, TfaFormState<F>> {
  /** What the keys of all its texts begin with. */
  protected abstract readonly texts: "pw-ta" | "pw-ts";

  protected getModels(screenModel: ModelName, requestModel: ModelName, timerModel: ModelName): AccountFormModels {
    return {
      screenModel: { model: screenModel, scope: true },
      requestModel: { model: requestModel, scope: true },
      timerModel: { model: timerModel, fields: ["resendWaitTime"], scope: true },
    } as AccountFormModels;
  }

  /** The next code takes the place of a wrong one, also for whoever has pressed Enter and goes on typing. */
  override componentDidUpdate(props: object, former: TfaFormState<F>): void {
    super.componentDidUpdate(props, former);
    const { activeElement } = document;
    if (this.getError("code") && !former.screenModel?.errors.code && activeElement instanceof HTMLInputElement) {
      activeElement.select();
    }
  }

  /** After a lost answer the account is still asked what has become of the change. */
  override allowEdit(): boolean {
    const { screenModel, requestModel } = this.state;
    return Boolean(screenModel?.screenReady) && !WRITE_FLAGS.some((flag) => requestModel?.[flag]);
  }

  /** Works while something is under way, too: that is when players want to go back. */
  protected readonly onCancel = (event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("WA_CANCEL_REQUEST", undefined);
  };

  onToggleOperation(operation: TfaOperation): void {
    const operations = this.getValue("operations") as TfaOperations;
    this.changeField({ name: "operations", value: { ...operations, [operation]: !operations[operation] } });
  }

  /** What can ask for a code: whatever the operator offers and the account knows. */
  renderOperations({ autoFocus = false } = {}) {
    const operations = (this.getValue("operations") ?? {}) as TfaOperations;
    const offered = this.getScopeParam("allowedOperations").filter((operation) => operation in operations);
    const description = this.getLocalizedString(`${this.texts}-desc`);
    return (
      offered.length > 0 && (
        <>
          <div class="desc">
            <div class="desc-text">{description}</div>
          </div>
          {/* biome-ignore lint/a11y/useSemanticElements: a fieldset brings a frame of its own */}
          <div class="fields" role="group" aria-label={description}>
            {offered.map((operation, index) =>
              this.renderChoice({
                key: operation,
                label: this.getLocalizedString(`${this.texts}-field-${operation}`),
                checked: operations[operation],
                autoFocus: autoFocus && index === 0,
                onTouchTap: bindCache(this, this.onToggleOperation, operation),
              }),
            )}
          </div>
          <div class="note">
            <div class="note-text">{this.getLocalizedString(`${this.texts}-note`)}</div>
          </div>
        </>
      )
    );
  }

  renderChoice({ key, className, label, autoFocus, ...box }: ChoiceProps) {
    const CheckBox = this.getComponent("SimpleCheckBox");
    // On a phone it would be marked from the start, though nobody came by keyboard.
    const canBegin = !this.getParam("isTouchScreen") || Boolean(this.state.screenModel?.attempts);
    return (
      <LabelledField key={key} className={clsx("checkbox-field", className)} label={label}>
        <CheckBox
          tabIndex={0}
          disable={!this.allowEdit()}
          aria-label={label}
          autoFocus={autoFocus && canBegin}
          {...box}
        />
      </LabelledField>
    );
  }

  /** Some players type a code that they have kept for the day when their phone is gone: that can be any text. */
  renderCode(label: string, placeholder?: string) {
    const error = this.getError("code");
    return this.renderTextField("code" as keyof F & string, {
      className: "code-field",
      label: this.getLocalizedString(`${this.texts}-label-format`, [label]),
      error,
      selectAllRange: error !== "",
      placeholder,
      autoFocus: true,
      autoComplete: "one-time-code",
      autoCapitalize: "none",
      spellCheck: false,
    });
  }

  /** Has a code sent, once that can be done again. */
  renderSendButton(className: string) {
    const isWaiting = this.getResendWaitTime() > 0;
    const text = this.getLocalizedString(`${this.texts}-${this.getValue("codeWasSent") ? "resend" : "send"}-code`);
    return this.renderButton(
      this.getValue("codeWasSent")
        ? this.addWait(text, `${this.texts}-resend-wait-time`, `${this.texts}-resend-wait-template`)
        : text,
      {
        className: `${this.texts}-button ${className}`,
        disabled: !this.allowEdit() || isWaiting,
        onTouchTap: this.onSend,
      },
    );
  }

  protected isPopup(): boolean {
    return this.getScopeParam("screenType") === "POPUP";
  }

  /** Does what the client's OK does. */
  renderMainButton(text: TextKey, className: string, isEnabled = true, autoFocus = false) {
    return this.renderButton(this.getLocalizedString(text), {
      className: `${this.texts}-button ${className} success-button`,
      disabled: !this.allowEdit() || !isEnabled,
      autoFocus,
      onTouchTap: this.onOk,
    });
  }

  /** A window of the client's is closed from inside. */
  renderCloseButton() {
    return (
      this.isPopup() &&
      this.renderButton(this.getLocalizedString(`${this.texts}-close`), {
        className: `${this.texts}-button close-button`,
        onTouchTap: this.onClose,
      })
    );
  }

  /** On a page that fills the screen the player can only go back to the beginning. */
  renderCancelButton() {
    return (
      !this.isPopup() &&
      this.renderButton(this.getLocalizedString(`${this.texts}-cancel`), {
        className: `${this.texts}-button cancel-button`,
        onTouchTap: this.onCancel,
      })
    );
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** What players can protect, in the order in which they see it. */
    allowedOperations: readonly TfaOperation[];
  }
}
