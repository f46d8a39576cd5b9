import clsx from "clsx";
import type { ComponentChildren } from "preact";
import type { ClientData } from "../../launcher/session/client-model";
import { bindCache } from "../../runtime/bind-cache";
import type { ModelDeclaration, ModelDeclarations } from "../../runtime/components/base-container";
import type { TextKey } from "../../runtime/names/texts";
import type { CountryInfoData } from "../../runtime/records/country-info-data";
import { ignoreSecondTap } from "../../ui/controls/second-tap";
import type { InputFieldProps } from "../../ui/controls/text-fields/input-field";
import type { TextChangeEvent } from "../../ui/controls/text-fields/text-input";
import { isWriting } from "../../webapi/request";
import type { FieldChange } from "./account-form-controller";
import type { AccountFormData } from "./account-form-model";
import type { RequestFlags } from "./account-request-controller";
import { getErrorText } from "./field-errors";
import { FormTaps } from "./form-taps";
import { LabelledField } from "./labelled-field";
import { PageTurns } from "./page-title";
import { PermanentWidgetContainer } from "./permanent-widget-container";
import { addWait, type ResendData } from "./resend-countdown";

export interface AccountFormState<F extends object> {
  screenModel: (F & AccountFormData) | null;
  requestModel: RequestFlags | null;
  /** Of forms with a choice of countries. */
  clientModel?: (Pick<ClientData, "countries" | "userDetails"> & Partial<Pick<ClientData, "userCountryId">>) | null;
  /** Of forms that have codes sent. */
  timerModel?: Pick<ResendData, "resendWaitTime"> | null;
}

/** No form can do without these two: one would never be ready, or be sent twice. */
export type AccountFormModels = ModelDeclarations & Record<"screenModel" | "requestModel", ModelDeclaration>;

interface FieldProps {
  className?: string;
  /** Without one the field stands alone. */
  label?: ComponentChildren;
  error?: string;
  disabled?: boolean;
}

type TextFieldProps = FieldProps &
  Pick<
    InputFieldProps,
    | "value"
    | "type"
    | "inputMode"
    | "maxLength"
    | "autoFocus"
    | "autoComplete"
    | "autoCapitalize"
    | "latinDigits"
    | "spellCheck"
    | "readOnly"
    | "placeholder"
    | "selectAllRange"
    | "aria-label"
  >;

/** Of widgets that have a text for the wait until codes can be sent again. */
type ResendPrefix = TextKey extends infer K ? (K extends `${infer P}-resend-button-wait-template` ? P : never) : never;

interface ButtonProps {
  className?: string;
  disabled?: boolean;
  autoFocus?: boolean;
  onTouchTap: (event?: MouseEvent) => void;
}

const NO_COUNTRY = { id: "", name: "" };
const getCountryId = ({ id }: CountryInfoData | typeof NO_COUNTRY) => id;
const getCountryName = ({ name }: CountryInfoData | typeof NO_COUNTRY) => name;

/** What the forms about the player's account have in common to see. `F` are the fields of the form. */
export abstract class AccountFormContainer<
  F extends object,
  S extends AccountFormState<F> = AccountFormState<F>,
> extends PermanentWidgetContainer<object, S> {
  private readonly taps = new FormTaps();
  private readonly turns = new PageTurns();
  /** Of a form with several pages: the field that says which one it shows. */
  protected readonly pageField?: keyof F;

  abstract override models(): AccountFormModels;

  /** The button stands below the fields, which may be out of sight: the player is shown what there is to mend. */
  override componentDidUpdate(_props: object, { screenModel }: S): void {
    this.taps.update(this.allowEdit());
    if (screenModel?.attempts !== this.state.screenModel?.attempts) {
      this.taps.answer();
      document.querySelector(".account-form .with-error")?.scrollIntoView({ block: "nearest" });
    }
    this.turns.update(document.querySelector(".account-form"), this.isNewPage(screenModel), this.allowEdit());
  }

  /** What a form begins with is no new page. */
  private isNewPage(former: S["screenModel"]): boolean {
    const { pageField } = this;
    const [before, now] = [former, this.state.screenModel].map(
      (screen) => screen?.screenReady && pageField && (screen as F)[pageField],
    );
    return Boolean(before && now) && before !== now;
  }

  /** Nobody writes while the form is filled or sent. */
  allowEdit(): boolean {
    return Boolean(this.state.screenModel?.screenReady) && !this.isSending();
  }

  /** The model of the flags also has those of questions, for which nobody has to wait. */
  private isSending(): boolean {
    const { requestModel } = this.models();
    return isWriting(this.getScopeModel(requestModel.model));
  }

  allowSpinner(): boolean {
    return !this.allowEdit() && !this.hasFailed();
  }

  /** What the form waits for cannot be had. */
  private hasFailed(): boolean {
    return Boolean(this.state.screenModel?.screenError);
  }

  getValue<N extends keyof F>(name: N): F[N] | undefined {
    return (this.state.screenModel as F | null)?.[name];
  }

  /** What is wrong with a field; texts of the page itself call it by its title. */
  protected getError(name: string, title = ""): string {
    return getErrorText(this, this.state.screenModel?.errors[name], title);
  }

  /** The seconds until codes can be sent again. */
  protected getResendWaitTime(): number {
    return this.state.timerModel?.resendWaitTime ?? 0;
  }

  /** What the button for new codes says: its text, and the wait. `prefix` begins the keys of all the widget's texts. */
  protected getResendText(text: string, prefix: ResendPrefix): string {
    return this.addWait(text, `${prefix}-resend-wait-time`, `${prefix}-resend-button-wait-template`);
  }

  protected addWait(text: string, waitKey: TextKey, templateKey: TextKey): string {
    return addWait(this, text, this.getResendWaitTime(), [waitKey, templateKey]);
  }

  // What the player does

  readonly onOk = (event?: MouseEvent): void => this.press(event, () => this.sendScopeNotification("WA_OK", undefined));

  /** Of forms that go on with codes. */
  protected readonly onSend = (event?: MouseEvent): void =>
    this.press(event, () => this.sendScopeNotification("WA_SEND_FORM", undefined));

  protected readonly onCancelRequest = (event?: MouseEvent): void =>
    this.press(event, () => this.sendScopeNotification("WA_CANCEL_REQUEST", undefined));

  /** Works while the form waits, too. */
  protected readonly onClose = (event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("WA_CLOSE", undefined);
  };

  /** Something is to be sent. */
  protected press(event: MouseEvent | undefined, action: () => void): void {
    this.taps.press(event, this.getParam("isTouchScreen"), action);
  }

  changeField(change: FieldChange): void {
    this.sendScopeNotification("WA_CHANGE_FIELD", change);
  }

  onTextChange(name: string, { target }: TextChangeEvent): void {
    this.changeField({ name, value: target.value });
  }

  /** The field also tells how it writes a number that it was given. */
  onTelephoneChange(name: string, value: string, event: TextChangeEvent | null): void {
    this.changeField({ name, value, byPlayer: Boolean(event && !event.customEvent) });
  }

  onCountryChange(name: string, event: Event): void {
    this.changeField({ name, value: Number((event.target as HTMLSelectElement).value) });
  }

  // What the player sees

  protected override renderPage(className: string, content: ComponentChildren) {
    return super.renderPage(
      clsx("account-form", className, {
        "spinner-showed": this.allowSpinner(),
        "not-filled": !this.state.screenModel?.screenReady,
      }),
      this.hasFailed() ? this.renderScreenError() : content,
    );
  }

  override renderSpinner() {
    return this.allowSpinner() && super.renderSpinner();
  }

  /** The id of the error of a field that does not show its own, empty for one that nothing but its colour tells of. */
  protected getErrorId(_name: string): string | undefined {
    return undefined;
  }

  renderTextField(name: keyof F & string, { className, label, error, disabled, ...input }: TextFieldProps) {
    const Input = this.getComponent("InputField");
    return (
      <LabelledField
        className={clsx("input-text-field", className)}
        label={label}
        error={error}
        errorId={this.getErrorId(name)}
      >
        <Input
          name={name}
          value={this.getValue(name) as string}
          tabIndex={0}
          disable={disabled || !this.allowEdit()}
          onChange={bindCache(this, this.onTextChange, name)}
          {...input}
        />
      </LabelledField>
    );
  }

  /** A code that has come to the player. */
  protected renderCodeField(name: keyof F & string, props: TextFieldProps) {
    const maxLength = this.getScopeParam("codeLength");
    return this.renderTextField(name, {
      maxLength,
      // An old code leaves no room for the new one: that takes its place.
      selectAllRange: String(this.getValue(name) ?? "").length >= maxLength,
      autoComplete: "one-time-code",
      // It may have letters, and phones begin with a capital one.
      autoCapitalize: "none",
      ...props,
    });
  }

  /** The code that the player waits for, and the button beside it that sends it. */
  protected renderCodeBlock(name: keyof F & string, { label, confirm }: { label: ComponentChildren; confirm: string }) {
    return (
      <div class="validate-code-block">
        <div class="validate-code-block-content">
          {this.renderCodeField(name, { className: `code-${name}`, label, autoFocus: true })}
          {this.renderButton(confirm, {
            className: "confirm-button success-button",
            disabled: !this.allowEdit() || !this.getValue(name),
            onTouchTap: this.onOk,
          })}
        </div>
      </div>
    );
  }

  /** A number in the format of a country. One that is only read stays as the account has it. */
  protected renderTelephoneField(
    name: keyof F & string,
    { className, label, error, disabled, country, ...input }: TextFieldProps & { country?: number },
  ) {
    const Input = this.getComponent("TelephoneInput");
    const isFixed = disabled || input.readOnly || !this.allowEdit();
    return (
      <LabelledField className={className} label={label} error={error} errorId={this.getErrorId(name)}>
        <Input
          name={name}
          value={this.getValue(name) as string}
          country={country || null}
          countriesData={this.getParam("countryHelper").getCountriesData(this.state.clientModel?.countries)}
          tabIndex={0}
          disabled={disabled || !this.allowEdit()}
          onChange={isFixed ? undefined : bindCache(this, this.onTelephoneChange, name)}
          {...input}
        />
      </LabelledField>
    );
  }

  protected renderCountryField(name: keyof F & string, { className, label, error, disabled }: FieldProps) {
    const Select = this.getComponent("SelectBox");
    return (
      <LabelledField
        className={clsx("selectbox-field", className)}
        label={label}
        error={error}
        errorId={this.getErrorId(name)}
      >
        <Select
          name={name}
          autoComplete="country"
          value={this.getValue(name) as number}
          items={[NO_COUNTRY, ...this.getOfferedCountries()]}
          formatItemValue={getCountryId}
          formatItemText={getCountryName}
          disable={disabled || !this.allowEdit()}
          onChange={bindCache(this, this.onCountryChange, name)}
        />
      </LabelledField>
    );
  }

  /** Those where new players may register, and where this one already is. */
  private getOfferedCountries(): CountryInfoData[] {
    const { countries, userDetails } = this.state.clientModel ?? {};
    const isOffered = ({ id, name, registrationEnabled }: CountryInfoData) =>
      registrationEnabled || id === userDetails?.countryId || name === userDetails?.country;
    return (countries ?? []).filter(isOffered);
  }

  renderButton(text: string, { className, disabled, autoFocus, onTouchTap }: ButtonProps) {
    const Button = this.getComponent("SimpleButton");
    return (
      <div class="button-wrapper">
        <Button className={className} tabIndex={0} disable={disabled} autoFocus={autoFocus} onTouchTap={onTouchTap}>
          {text}
        </Button>
      </div>
    );
  }
}
