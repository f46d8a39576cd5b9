/*
 * Draws the control of a form field from its description and passes on what the player does with
 * it. renderField picks a render method by the field's type; these methods read label, value and
 * error from the screen model in the state, and apart from the document they put their control
 * into the frame of renderFormField. The handlers leave the values in the state alone: they send
 * scope notifications under the field's key, and what is drawn next comes from the model again.
 * Kept here are the passwords in plain view, the captchas on the screen and the rounds of the
 * split fields.
 */
import clsx from "clsx";
import type { ComponentChildren, VNode } from "preact";
import { bindCache } from "../../../runtime/bind-cache";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import type { ScopeContainerProps } from "../../../runtime/components/scope-container";
import type { Components } from "../../../runtime/names/components";
import type { FieldDescription } from "../../../runtime/names/form-fields";
import type { AnyParamName } from "../../../runtime/names/params";
import type { CountryInfoData } from "../../../runtime/records/country-info-data";
import type { CurrencyInfoData } from "../../../runtime/records/currency-info-data";
import type { ReCaptcha } from "../../../ui/controls/captcha/re-captcha";
import { isSameChoice } from "../../../ui/controls/forms/field-rules";
import { RadioGroup } from "../../../ui/controls/radio-group";
import type { SelectItem } from "../../../ui/controls/select/select-items";
import type { InputProps } from "../../../ui/controls/text-fields/input";
import type { LobbyOptions } from "../../../webapi/parsers/lobby-data-parser";
import { WidgetBaseRootContainer } from "../../shared/root-containers";
import type { WidgetScreenData } from "../../shared/screen-model";
import { getChoices } from "./choices";
import type { FormValueChange } from "./controller";
import { FormSelectBoxSource, isForCode } from "./description";
import { getLaterControls, hasMarkup } from "./later-controls";
import type { FormProps, FormRequestData, FormScreenFields, FormTimerData } from "./model";
import { readFormatChars } from "./values";

export interface FormContainerProps extends ScopeContainerProps {
  /**
   * Goes in front of the class names built below: "Form" gives "Form__form_field" and
   * "Form__view-password".
   */
  baseClassName?: string;
  className?: string;
}

/**
 * The keys down to widgetFormTimerModel are those that models() returns. A model may be null, so
 * the methods below read it with optional chaining and have a fallback where they need one.
 */
export interface FormContainerState {
  widgetFormScreenModel: (FormScreenFields & WidgetScreenData) | null;
  widgetFormModel: FormRequestData | null;
  widgetRootModel: Pick<FormProps, "reCaptchaSiteKey"> | null;
  pokerWidgetLocalizationModel: { currentLocale: string } | null;
  pokerWidgetClientModel: {
    countries: CountryInfoData[] | null;
    affiliateBonusCode: { code: string | number }[] | null;
    lobbyOptions: LobbyOptions | null;
  } | null;
  pokerWidgetCurrenciesModel: { currencyList: CurrencyInfoData[] | null } | null;
  widgetFormTimerModel: FormTimerData | null;
  /** By the fields. */
  showPasswords: Readonly<Record<string, boolean>>;
}

/** What browsers and phones fill in by themselves. */
const AUTO_COMPLETE: Readonly<Record<string, string>> = {
  login: "username",
  email: "email",
  password: "new-password",
  tel: "tel",
};

/** The control of each field, as its description wants it. */
export abstract class FormFieldsContainer extends WidgetBaseRootContainer<FormContainerProps, FormContainerState> {
  /**
   * By field key. Preact calls the ref with null when it takes a captcha away, so an entry can be
   * null and stays in the map as such.
   */
  private readonly captchas = new Map<string, ReCaptcha | null>();
  /** What the boxes of a split field have told last, and how often they have been emptied. */
  private readonly splitValues = new Map<string, { told: unknown; round: number }>();

  /**
   * The returned keys are the names under which the state is read. Where a model lists its fields,
   * the state's type lists the same ones, so a property that is newly read has to be added in both
   * places.
   */
  override models(): ModelDeclarations {
    const scope = this.getWidgetsScopeName();
    return {
      widgetFormScreenModel: { model: "WIDGET_FORM_SCREEN_MODEL", scope: true },
      widgetFormModel: { model: "WIDGET_FORM_MODEL", scope: true },
      widgetRootModel: { model: "WIDGET_ROOT_MODEL", fields: ["reCaptchaSiteKey"] as never[], scope: true },
      pokerWidgetLocalizationModel: {
        model: "POKER_WIDGET_LOCALIZATION_MODEL",
        fields: ["currentLocale"],
        scope,
      },
      pokerWidgetClientModel: {
        model: "POKER_WIDGET_CLIENT_MODEL",
        fields: ["countries", "affiliateBonusCode", "lobbyOptions"],
        scope,
      },
      pokerWidgetCurrenciesModel: { model: "POKER_WIDGET_CURRENCIES_MODEL", fields: ["currencyList"], scope },
      widgetFormTimerModel: { model: "WIDGET_FORM_TIMER_MODEL", scope: true },
    };
  }

  override createInitialState(): FormContainerState {
    // An empty record means that no password is in plain view: a key that is missing reads as
    // undefined, which counts as hidden.
    return { ...super.createInitialState(), showPasswords: {} };
  }

  // What is known of a field

  protected getField(key: string): FieldDescription {
    // Without a description the field is still usable: it has no type, so renderField draws a
    // plain input, and its label falls back to the key.
    return this.state.widgetFormScreenModel?.parameters[key] ?? { name: key };
  }

  protected getValue(key: string): unknown {
    return this.state.widgetFormScreenModel?.values[key];
  }

  /**
   * Errors may be in the model before they are to be seen; until showError is set the answer is
   * "". It is a string in either case, which renderFormField relies on when it compares with "".
   */
  getError(key: string): string {
    const { errors = {}, showError = false } = this.state.widgetFormScreenModel ?? {};
    return (showError && errors[key]) || "";
  }

  getLabelText(key: string): string {
    // The repeated password has a wording of its own and is therefore asked for before
    // confirmField. For another repeated field the label goes into the text: "friend_confirm" with
    // the label "Friend" gets the confirm text with "Friend" in it.
    const { label = key, confirmField } = this.getField(key);
    if (key === "password_confirm") {
      return this.getLocalizedString("w-form-password-confirm");
    }
    return confirmField ? this.getLocalizedString("w-form-confirm", [label]) : label;
  }

  /** Brands may draw another label. */
  protected getLabel(key: string): ComponentChildren {
    return this.renderServerText(this.getLabelText(key));
  }

  /** A text of the web API. What it is marked up with may still be on the way. */
  protected renderServerText(text: string): ComponentChildren {
    if (!hasMarkup(text)) {
      // An empty text is handed back as it is, so that no empty span is drawn.
      return text && <span>{text}</span>;
    }
    const ServerHtml = this.getParam("ServerHtml" as AnyParamName) as Components["ServerHtml"] | undefined;
    // Until the component for markup is there, the tags are cut out and the words between them
    // stay. A label with a link is thus readable at once and gets its link with a later drawing.
    return ServerHtml ? <ServerHtml html={text} /> : <span>{text.replace(/<[^>]*>/g, "")}</span>;
  }

  /** A step may name the field to begin with. */
  private isAutoFocus(key: string): boolean {
    // Three things must hold: the field is the first, the step names no other one, and the step is
    // not a repeated one. With the fields news and login and login as the named one, neither
    // passes here: news is not named, login is not first.
    const { formFields = [], formFieldFocus, isStepRepeated } = this.state.widgetFormScreenModel ?? {};
    return formFields[0] === key && (formFieldFocus || key) === key && !isStepRepeated;
  }

  // What the player does

  private sendChange(change: FormValueChange): void {
    // Changes of a value leave through here, whatever control they come from. The content of a
    // file does not: it has notifications of its own.
    this.sendScopeNotification("WA_FORM_CHANGE_VALUE", change);
  }

  onValueChange(key: string, value: unknown, e?: FormValueChange["e"]): void {
    this.sendChange({ key, value, e });
  }

  onDateChange(key: string, date: Date | null): void {
    this.sendChange({ key, value: this.getParam("helperModel").convertDateToString(date) });
  }

  /**
   * The new value is the opposite of the present one. An unset value counts as off, so the first
   * tap sends true.
   */
  onToggleValue(key: string): void {
    this.sendChange({ key, value: !this.getValue(key) });
  }

  onOptionTap(option: string): void {
    // Key and index travel as one JSON text because the handler is bound to a single string. For
    // ["agent",1] the value of the second option is looked up, so it keeps its type: a 0 is sent
    // as the number, not as "0".
    const [key, index] = JSON.parse(option);
    this.sendChange({ key, value: this.getField(key).multiOptions?.[index]?.value });
  }

  /**
   * Notes what the boxes have told before it is sent on. When the same value then comes back from
   * the model, renderSplitInputs recognises it and leaves the boxes alone while the player types.
   */
  onSplitValueChange(key: string, value: string): void {
    // The order of the parts matters: round 0 is the start for a new key, a known entry overrides
    // it, and the new text overrides the old one last.
    this.splitValues.set(key, { round: 0, ...this.splitValues.get(key), told: value });
    this.sendChange({ key, value });
  }

  /**
   * The value of a file field is the file's name. Its content follows separately, through
   * onStartReadFile and onCompleteReadFile or onReadFileError.
   */
  onFileValueChange(key: string, { fileName }: { fileName: string }): void {
    this.sendChange({ key, value: fileName });
  }

  onStartReadFile(key: string, value: File): void {
    this.sendScopeNotification("WA_FORM_START_READ_FILE", { key, value });
  }

  onCompleteReadFile(key: string, value: string): void {
    this.sendScopeNotification("WA_FORM_COMPLETE_READ_FILE", { key, value });
  }

  onReadFileError(key: string, value: { text: string }): void {
    this.sendScopeNotification("WA_FORM_READ_FILE_ERROR", { key, value });
  }

  /**
   * An answer that has run out is replaced by an empty value, so the form does not go on with it.
   */
  expiredCallback(key: string): void {
    this.sendChange({ key, value: "", e: null });
  }

  onViewPasswordHandler(key: string): void {
    // Works on the latest state, so two quick taps cancel each other out. A key that is not in the
    // record yet turns from undefined to true, and the other fields keep their setting.
    this.setState(({ showPasswords }) => ({ showPasswords: { ...showPasswords, [key]: !showPasswords[key] } }));
  }

  /** Whoever looks at one password has not asked to see the next, which may be another player's. */
  protected hidePasswords(): void {
    // The state is set just when a password is in plain view; otherwise there is nothing to draw
    // anew.
    if (Object.values(this.state.showPasswords).includes(true)) {
      this.setState({ showPasswords: {} });
    }
  }

  // What the player sees

  renderField(key: string): ComponentChildren {
    // A hidden field draws nothing, whatever its type. Its value in the model is not touched by
    // that.
    const { hidden, type, subtype } = this.getField(key);
    if (hidden) {
      return null;
    }
    // Comes before the choice by type: the frame with label and error is drawn already, with an
    // empty box in place of the control that is still to come.
    if (this.isAwaited(key)) {
      return this.renderFormField(key, <div class="awaited-control" />);
    }
    switch (type) {
      case "boolean":
      case "checkbox":
        return this.renderFormCheckbox(key);
      case "captcha":
        return this.renderCaptchaField(key);
      case "select":
        return this.renderSelectBoxField(key);
      case "radio":
        return this.renderRadioButtonField(key);
      // Named apart from the default, so that a date gets the input even if its subtype is
      // splitInputs.
      case "date":
        return this.renderInput(key);
      case "file":
        return this.renderFileField(key);
      case "document":
        return this.renderDocumentField(key);
      // Types that are not known here, and fields without a type, end up as a text input: a
      // "house-number" can still be filled in.
      default:
        return subtype === "splitInputs" ? this.renderSplitInputs(key) : this.renderInput(key);
    }
  }

  /** Its control may still be on the way. */
  protected isAwaited(key: string): boolean {
    // Asks about this one field, hence the list of one. Once the screen is ready the answer is no,
    // whatever the field needs.
    return !this.state.widgetFormScreenModel?.screenReady && getLaterControls([this.getField(key)]).length > 0;
  }

  /**
   * Serves the frame of a field as well as the single options of a radio group, so the mark for
   * required fields stands at both.
   */
  protected renderFieldLabel(label: ComponentChildren, isRequired = false): ComponentChildren {
    return (
      <>
        {isRequired && <span class="required">{this.getLocalizedString("w-form-required")}</span>}
        {label}
      </>
    );
  }

  /** Names what is written beside a field. A blank would part it in two. */
  protected getHintId(key: string): string {
    // For the scope "form" and the key "my code" this gives "form-my%20code-hint".
    return encodeURIComponent(`${this.getScopeName()}-${key}-hint`);
  }

  /** The frame around a control. */
  protected renderFormField(
    key: string,
    control: ComponentChildren,
    { className = "", disabled = false, onLabelTap = undefined as (() => void) | undefined } = {},
  ) {
    const FormField = this.getComponent("FORM_FIELD");
    // An error is either "" or a text. The text goes through renderServerText because it may be
    // marked up, and the comparison with "" further down decides whether the frame shows it.
    const error = this.getError(key);
    // Asked for before the frame is drawn, since the class name has to tell whether there is a
    // button beside the control.
    const button = this.getFormFieldButton(key);
    return (
      <FormField
        className={clsx(`${this.props.baseClassName}__form_field`, className, key, button && "hasButton")}
        label={this.renderFieldLabel(this.getLabel(key), this.getField(key).required)}
        disabled={disabled}
        isLabelClicked={onLabelTap !== undefined}
        labelHandler={onLabelTap}
        error={error && this.renderServerText(error)}
        showError={error !== ""}
        showErrorInControl={false}
        hintId={this.getHintId(key)}
      >
        {control}
        {button}
      </FormField>
    );
  }

  /** The form's button that belongs to a field. */
  protected abstract getFormFieldButton(key: string): ComponentChildren;

  // Text and dates

  private getInputType(key: string, type = ""): string {
    // A password in plain view is technically a text input. Of the other types just email, hidden
    // and tel are handed to the input; number and date become "text" here and are told apart by
    // getComponentTypeInputField.
    if (type === "password") {
      return this.state.showPasswords[key] ? "text" : "password";
    }
    return ["email", "hidden", "tel"].includes(type) ? type : "text";
  }

  private showViewPassword({ type }: FieldDescription): boolean {
    return type === "password" && this.getParam("useViewPasswordButton") === true;
  }

  /**
   * The type goes before the mask: a date with the mask "99.99.9999" stays a date input, and the
   * mask still reaches it through getComponentTypeOptions. A text field with a mask becomes
   * "mask", one without it "input".
   */
  private getComponentTypeInputField({ type, mask }: FieldDescription): InputProps["componentType"] {
    if (type === "date" || type === "tel" || type === "number") {
      return type;
    }
    return mask ? "mask" : "input";
  }

  private getComponentTypeOptions(field: FieldDescription): Partial<InputProps> {
    // A part whose condition fails adds no property at all, rather than one that is undefined. So
    // it cannot overwrite what renderInput has set before, such as the placeholder.
    const { type, telMask, mask, maskChar, maskPlaceholder, maskFormatChars } = field;
    const countries = this.state.pokerWidgetClientModel?.countries;
    return {
      ...(type === "tel" && {
        country: telMask,
        countriesData: this.getParam("countryHelper").getCountriesData(countries),
      }),
      ...(mask && { mask, maskChar }),
      // An example is seen until the player begins, in place of the empty mask.
      ...(maskPlaceholder && { placeholder: maskPlaceholder, alwaysShowMask: false }),
      ...(maskFormatChars && { formatChars: readFormatChars(maskFormatChars) }),
    };
  }

  private renderInput(key: string): VNode {
    const Input = this.getComponent("INPUT");
    const field = this.getField(key);
    const { type, subtype = "", placeholder, disabled } = field;
    const inputType = this.getInputType(key, type);
    // A field can be known as one for a code by its own description or by the button that belongs
    // to it, so both are looked at.
    const isCode = isForCode(field, this.state.widgetFormScreenModel?.buttons[key]);
    const hasEye = this.showViewPassword(field);
    const className = clsx("input_form_field", `${key}-field`, hasEye && "showViewPassword", `type_${inputType}`);
    // The order of the attributes counts: the options by type come after the placeholder and can
    // replace it, and the theme comes last. For autoComplete a code wins over the subtype and the
    // subtype over the type: "string" with the subtype "login" gives "username".
    return this.renderFormField(
      key,
      <>
        <Input
          name={key}
          type={inputType}
          componentType={this.getComponentTypeInputField(field)}
          value={this.getValue(key)}
          onChange={bindCache(this, type === "date" ? this.onDateChange : this.onValueChange, key)}
          autoFocus={this.isAutoFocus(key)}
          autoComplete={isCode ? "one-time-code" : (AUTO_COMPLETE[subtype] ?? AUTO_COMPLETE[type ?? ""])}
          autoCapitalize={subtype === "login" || isCode ? "none" : undefined}
          placeholder={placeholder}
          tabIndex={0}
          disabled={disabled}
          datePickerProps={{ popupPlacement: "right" }}
          {...this.getComponentTypeOptions(field)}
          {...this.getThemeStyle("inputFormField")}
        />
        {hasEye && this.renderViewPassword(key)}
      </>,
      { className },
    );
  }

  /**
   * The icon shows the present state, not what a tap would do. The tap flips this key alone, so a
   * password and its repetition are shown independently of each other.
   */
  private renderViewPassword(key: string): VNode {
    const Button = this.getComponent("SIMPLE_BUTTON");
    return (
      <Button
        className={`${this.props.baseClassName}__view-password`}
        variant="transparent"
        color="blue"
        text={this.getLocalizedString("w-form-show-password")}
        useText={false}
        useIcon
        icon={this.state.showPasswords[key] ? "show_password" : "hide_password"}
        tabIndex={0}
        onTouchTap={bindCache(this, this.onViewPasswordHandler, key)}
      />
    );
  }

  // Choices

  private isChosen(key: string, option: unknown): boolean {
    // Undefined, null and "" mean that nothing is chosen. 0 and false are choices: a value of 0
    // passes the ?? and is compared with the option.
    const chosen = this.getValue(key) ?? "";
    return chosen !== "" && isSameChoice(option, chosen);
  }

  private renderFormCheckbox(key: string): VNode {
    const Checkbox = this.getComponent("CHECKBOX");
    const { disabled } = this.getField(key);
    // The same handler serves the box and, as onLabelTap, the label, so a tap on either switches
    // the value.
    const onToggle = bindCache(this, this.onToggleValue, key);
    return this.renderFormField(
      key,
      <Checkbox
        className="checkbox_form_field__checkbox"
        variant="checkbox"
        checked={Boolean(this.getValue(key))}
        disabled={disabled}
        autoFocus={this.isAutoFocus(key)}
        tabIndex={0}
        onTouchTap={onToggle}
        {...this.getThemeStyle("checkboxFormField")}
      />,
      { className: `checkbox_form_field ${key}-field`, disabled, onLabelTap: onToggle },
    );
  }

  private renderRadioButtonField(key: string): VNode {
    const { disabled, required, multiOptions = [] } = this.getField(key);
    const FormField = this.getComponent("FORM_FIELD");
    const Checkbox = this.getComponent("CHECKBOX");
    // Keys and class names are made from the option's value: 0 in the field "agent" gives the
    // class "agent_0". The values of one field therefore have to differ as texts, too.
    const options = multiOptions.map(({ label, value }, index) => {
      const onTap = bindCache(this, this.onOptionTap, JSON.stringify([key, index]));
      return (
        <FormField
          key={String(value)}
          className={`radio_form_field ${key}-field-item ${key}_${value}`}
          label={this.renderFieldLabel(this.renderServerText(label), required)}
          disabled={disabled}
          onTouchTap={onTap}
        >
          <Checkbox
            className="checkbox_form_field__radio"
            variant="radio"
            checked={this.isChosen(key, value)}
            disabled={disabled}
            tabIndex={0}
            onTouchTap={onTap}
            {...this.getThemeStyle("radioFormField")}
          />
        </FormField>
      );
    });
    // The options have frames of their own for their labels; this outer one carries the label, the
    // error and the button of the whole question.
    return this.renderFormField(
      key,
      <RadioGroup class="options" passesEnter>
        {options}
      </RadioGroup>,
      {
        className: "radio_button_form_field",
        disabled,
      },
    );
  }

  private renderSelectBoxField(key: string): VNode {
    const Select = this.getComponent("SELECT");
    // The select gets no value of its own: what is chosen is marked in its items. The search is
    // meant for the list of countries, so it depends on where the rows come from.
    const { disabled, placeholder, resourceType } = this.getField(key);
    return this.renderFormField(
      key,
      <Select
        items={this.getSelectBoxValuesByKey(key)}
        onItemSelect={bindCache(this, this.onValueChange, key)}
        placeholder={placeholder}
        disabled={disabled}
        popupClassName={`widget-form-list ${key}-field`}
        popupUseTargetWidth
        useCheckbox={false}
        tabIndex={0}
        switchPlace
        maxColumnItems={-1}
        useSearch={resourceType === FormSelectBoxSource.COUNTRY}
        emptyFindText={this.getLocalizedString("w-form-nothing-found")}
        {...this.getThemeStyle("selectFormField")}
      />,
      { className: `select_form_field ${key}-field` },
    );
  }

  /** A list begins with an empty line, which is no choice. */
  private getSelectBoxValuesByKey(key: string): readonly SelectItem[] {
    const { pokerWidgetClientModel, pokerWidgetCurrenciesModel } = this.state;
    // Spreading a model that is null adds nothing, so the lists can be asked for before the models
    // are there.
    const rows = getChoices(this.getField(key), { ...pokerWidgetClientModel, ...pokerWidgetCurrenciesModel });
    // Without rows the list is empty, even without the first line. Rows that are known but none in
    // number still give that one line.
    return rows ? ["", ...rows.map((row) => ({ ...row, selected: this.isChosen(key, row.value) }))] : [];
  }

  // What arrives with the first step that has it

  private renderFileField(key: string): VNode | null {
    const FileInput = this.getWidgetsScopePrototypeComponent("PokerWidgetFileInputFieldContainer");
    // Handed on as the file's name if it is a text; any other value leaves the name undefined.
    const value = this.getValue(key);
    return this.renderFormField(
      key,
      <FileInput
        name={key}
        value={value}
        fileName={typeof value === "string" ? value : undefined}
        buttonText={this.getLocalizedString("w-form-upload")}
        emptyFileText={this.getLocalizedString("w-form-empty-file")}
        tabIndex={0}
        scopeName={this.getWidgetsScopeName()}
        fileInputKey={`w-form-file-input-${key}`}
        onChange={bindCache(this, this.onFileValueChange, key)}
        onStartReadFile={bindCache(this, this.onStartReadFile, key)}
        onCompleteReadFile={bindCache(this, this.onCompleteReadFile, key)}
        onReadFileError={bindCache(this, this.onReadFileError, key)}
      />,
      { className: `file_form_field ${key}-field` },
    );
  }

  /**
   * Stands apart from the other controls: there is no frame, hence no label, no error and no
   * button. A missing value becomes an empty text instead of the word "undefined".
   */
  private renderDocumentField(key: string): VNode {
    const { baseClassName } = this.props;
    return (
      <div class={`${baseClassName}__document_area ${key}`}>
        <div class={`${baseClassName}__document_text`} dir="auto">
          {String(this.getValue(key) ?? "")}
        </div>
      </div>
    );
  }

  private renderSplitInputs(key: string): VNode {
    const SplitInputs = this.getComponent("SPLIT_INPUTS");
    const field = this.getField(key);
    const value = this.getValue(key);
    // On the first drawing there is no entry yet, and the value counts as told by the boxes
    // themselves, so the round stays 0.
    const known = this.splitValues.get(key) ?? { told: value, round: 0 };
    // The boxes keep their text themselves: somebody else's begins new ones.
    const round = known.told === value ? known.round : known.round + 1;
    // Say the player has typed "12" and the model is then emptied: "12" differs from "", the round
    // goes from 0 to 1, and with the new key Preact builds fresh boxes. Noting "" at once keeps
    // the next drawing from counting again.
    this.splitValues.set(key, { told: value, round });
    return this.renderFormField(
      key,
      <SplitInputs
        key={round}
        className={`${this.props.baseClassName}__${key}-split-component`}
        mask={field.mask || ""}
        maskChar={field.maskChar}
        value={value as string}
        onChange={bindCache(this, this.onSplitValueChange, key)}
        disabled={field.disabled}
        autoFocus={this.isAutoFocus(key)}
        returnMask={Boolean(field.telMask || field.returnMaskSplit)}
        showSplitChar={field.showSplitChar}
        showSplitTextAsChar={field.showSplitTextAsChar}
        unLimitLength={field.splitTextUnLimitLength}
        componentType={this.getComponentTypeInputField(field)}
        {...this.getThemeStyle("split_inputs")}
        {...this.getThemeStyle(key)}
      />,
      { className: "split_inputs_form_field" },
    );
  }

  /**
   * The solved answer becomes the field's value through onValueChange. The ref is bound to the
   * key, so setCaptcha knows which field the captcha belongs to.
   */
  private renderCaptchaField(key: string): VNode {
    const Captcha = this.getComponent("RECAPTCHA");
    return this.renderFormField(
      key,
      <Captcha
        ref={bindCache(this, this.setCaptcha, key) as (captcha: ReCaptcha | null) => void}
        sitekey={this.state.widgetRootModel?.reCaptchaSiteKey ?? undefined}
        locale={this.state.pokerWidgetLocalizationModel?.currentLocale}
        verifyCallback={bindCache(this, this.onValueChange, key)}
        expiredCallback={bindCache(this, this.expiredCallback, key)}
      />,
      { className: `input_form_field captcha_form_field ${key}-field` },
    );
  }

  setCaptcha(key: string, captcha: ReCaptcha | null): void {
    this.captchas.set(key, captcha);
  }

  /**
   * Resets the captchas that are on the screen; entries that have become null are passed over. The
   * answers in the model are not changed here.
   */
  protected resetCaptchas(): void {
    this.captchas.forEach((captcha) => captcha?.reset());
  }
}

/**
 * Adds the parameter to the shared interface for the type checker, which lets showViewPassword ask
 * for it by name.
 */
declare module "../../../runtime/names/params" {
  interface Params {
    /** Whether players can have a look at the password that they choose. */
    useViewPasswordButton?: boolean;
  }
}
