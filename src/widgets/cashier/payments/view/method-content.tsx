import clsx from "clsx";
import type { ComponentChildren } from "preact";
import type { ClientData } from "../../../../launcher/session/client-model";
import { bindCache } from "../../../../runtime/bind-cache";
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import { pictureStyle } from "../../../../runtime/components/css-url";
import { copyField } from "../../../../ui/controls/text-fields/copy-field";
import type { InputField } from "../../../../ui/controls/text-fields/input-field";
import { say } from "../../../../ui/say";
import type { PaymentMethod, PaymentParameter } from "../../../../webapi/parsers/payment-method";
import { type FieldType, getFieldValue, getShownFields, isInformation } from "../screen/payment";
import { getHints } from "./field-hints";
import { PaymentContainer, type PaymentState } from "./payment-container";

interface State {
  clientModel: Pick<ClientData, "countries"> | null;
}

/** What stands for a digit, a letter and either of them in the masks of payment systems. */
const MASK_CHARACTERS = { ".": "[0-9]", "?": "[A-Za-z]", "*": "[A-Za-z0-9]" };

interface Choice {
  key: string | number;
  value: string;
}

/** As the payment system numbers them. What has no number stays where it is. */
const sortBy = <T,>(list: T[], getNumber: (item: T) => unknown): T[] =>
  list.sort((a, b) => Number(getNumber(a)) - Number(getNumber(b)) || 0);

const getKey = ({ key }: Choice) => key;
const getText = ({ value }: Choice) => value;

/** The fields of a method, or the text of one that only says how to pay. */
export class PaymentContentContainer<S extends object = object> extends PaymentContainer<State & S> {
  private readonly inputs = new Map<string, InputField | null>();

  protected getScreenFields() {
    return [
      "values",
      "currentCurrency",
      "billCurrency",
      "useBillCurrencySelector",
      "paymentCurrencies",
      "paymentLimitErrors",
      "showTfaCode",
      "formDue",
      "paymentStep",
    ] as const;
  }

  override models(): ModelDeclarations {
    return {
      ...super.models(),
      clientModel: { model: "POKER_WIDGET_CLIENT_MODEL", fields: ["countries"], scope: this.getWidgetsScopeName() },
    };
  }

  /** What a gateway asks for comes after the amount, where the player may not be looking. */
  override afterMount(): void {
    super.afterMount();
    if (this.state.screenModel?.paymentStep) {
      const block = document.querySelector(".pw-tab .payment-content :is(.field-block, .CreditCard)");
      block?.scrollIntoView({ block: "nearest" });
      const field = block?.querySelector<HTMLInputElement | HTMLSelectElement>("input:enabled, select:enabled");
      // After a tap a phone's keyboard would cover the rest.
      if (field && document.activeElement?.matches(":focus-visible")) {
        field.focus();
      } else if (field?.ariaLabel) {
        say(field.ariaLabel);
      }
    }
  }

  /** The button stands below the fields, which may be out of sight: the player is shown what there is to mend. */
  override componentDidUpdate(_props: object, { screenModel }: PaymentState): void {
    if (screenModel?.errors !== this.state.screenModel?.errors) {
      document.querySelector(".pw-tab .has-error")?.scrollIntoView({ block: "nearest" });
    }
  }

  // What the player does

  protected changeField(key: string, value: unknown): void {
    const { paymentMethodId } = this.props;
    if (paymentMethodId) {
      this.sendScopeNotification(this.direction.notes.changeField, { paymentMethodId, key, value });
    }
  }

  protected setInput(key: string, input: InputField | null): void {
    this.inputs.set(key, input);
  }

  protected onCopy(key: string, event?: Event): void {
    // The button stands in the field's label, which would give the field the keyboard.
    event?.preventDefault();
    copyField(this, this.inputs.get(key)?.getNode());
  }

  // The fields

  protected getValue(key: string): unknown {
    const { screenModel } = this.state;
    const method = this.getMethod();
    return (method && screenModel && getFieldValue(method, screenModel, key)) || "";
  }

  /** What stands in an empty field. */
  protected getLabel({ label = "", required }: PaymentParameter): string {
    const { page } = this.props;
    const text = label && this.getLocalizedString(`pw-cashier-${page}-field-label-format`, [label]);
    return text && required && this.getScopeParam("addRequiredMarkToPlaceholder")
      ? `${text} ${this.getLocalizedString(`pw-cashier-${page}-required`)}`
      : text;
  }

  protected renderCopyButton(text: string, key: string) {
    const Button = this.getComponent("SimpleButton");
    return (
      <div class="copy_button-wrapper">
        <Button className="copy_button" tabIndex={0} onTouchTap={bindCache(this, this.onCopy, key)}>
          {text}
        </Button>
      </div>
    );
  }

  /** What the controls of all fields of text have in common. */
  private getInputProps({ pointer, name, type, pattern, required, read_only }: PaymentParameter) {
    return {
      // Browsers would offer to keep the word that a payment system wants as the password of this page.
      name: name === "password" ? "" : name,
      value: String(this.getValue(pointer)),
      type: type === "password" ? "password" : "text",
      pattern,
      required,
      readOnly: Boolean(read_only),
      componentRef: bindCache(this, this.setInput, pointer),
      ...getHints(name),
    };
  }

  protected renderTextField(parameter: PaymentParameter) {
    const { pointer, copy_button, maxLength } = parameter;
    const { name, ...input } = this.getInputProps(parameter);
    return this.fields.renderText({
      name: pointer,
      inputName: name,
      className: getFieldClassName(parameter),
      label: this.getLabel(parameter),
      maxLength,
      latinDigits: input.type !== "password",
      ...input,
      buttons: copy_button && this.renderCopyButton(this.getLocalizedString("context-menu-copy"), pointer),
      onChange: bindCache(this, this.changeField, pointer),
    });
  }

  /** A number in the format of the country that another field names. */
  private renderTelephoneField(parameter: PaymentParameter) {
    const { pointer, dependencies } = parameter;
    const { type, inputMode, ...input } = this.getInputProps(parameter);
    const Input = this.getComponent("TelephoneInput");
    const country = dependencies?.depends_on && {
      country: String(this.getValue(dependencies.depends_on)),
      countriesData: this.getParam("countryHelper").getCountriesData(this.state.clientModel?.countries),
    };
    return this.renderControl(
      parameter,
      <Input
        {...input}
        {...country}
        placeholder={this.getLabel(parameter)}
        tabIndex={0}
        disabled={!this.allowEdit()}
        onChange={input.readOnly ? undefined : bindCache(this, this.changeField, pointer)}
      />,
    );
  }

  private renderMaskField(parameter: PaymentParameter) {
    const Input = this.getComponent("InputMaskComponent");
    const input = this.getInputProps(parameter);
    return this.renderControl(
      parameter,
      <Input
        {...input}
        mask={parameter.mask}
        formatChars={MASK_CHARACTERS}
        placeholder={this.getLabel(parameter)}
        tabIndex={0}
        disable={!this.allowEdit()}
        onChange={input.readOnly ? undefined : ({ target }) => this.changeField(parameter.pointer, target.value)}
      />,
    );
  }

  /** Goes out as "2027-01-31", whatever the player sees. */
  private changeDate(key: string, date: Date | null): void {
    this.changeField(key, this.getParam("helperModel").convertDateToString(date));
  }

  private renderDateField(parameter: PaymentParameter) {
    const { pointer, name, read_only, dateFormat, showMonthYearPicker, maxDate } = parameter;
    const Picker = this.getComponent("DatePickerComponent");
    return this.renderControl(
      parameter,
      <Picker
        name={name}
        value={String(this.getValue(pointer))}
        placeholder={this.getLabel(parameter)}
        dateFormat={dateFormat}
        showMonthYearPicker={showMonthYearPicker}
        // A time would make it the day before where it is still that day.
        maxDate={maxDate && String(maxDate).replace(/^(\d{4}-\d\d-\d\d).*/s, "$1")}
        popupPlacement="top-start"
        useNative={false}
        tabIndex={0}
        disabled={!this.allowEdit() || Boolean(read_only)}
        onChange={bindCache(this, this.changeDate, pointer)}
      />,
    );
  }

  /** Texts to choose from, or to be replaced by another one. */
  private renderDataListField(parameter: PaymentParameter) {
    const { pointer, read_only, multiOptions = {} } = parameter;
    const value = String(this.getValue(pointer));
    const texts = sortBy(Object.values(multiOptions), (text) => text);
    const items = texts.map((text) => ({ key: text, value: text, text, selected: text === value }));
    const onChange = read_only ? undefined : bindCache(this, this.changeField, pointer);
    const Select = this.getComponent("SELECT");
    return this.renderControl(
      parameter,
      <Select
        className="PaymentMethodContainer__select"
        items={items}
        value={value}
        placeholder={this.getLabel(parameter)}
        emptyFindText={this.getLocalizedString("pw-cashier-nothing-found")}
        // As wide as the field: in columns the names of banks are cut off, and lie over the whole page.
        popupUseTargetWidth
        maxColumnItems={-1}
        popupColor="light"
        useCheckbox={false}
        useSearch
        tabIndex={0}
        disabled={!this.allowEdit()}
        onItemSelect={onChange}
        onTextChange={onChange}
      />,
    );
  }

  protected getChoices({ pointer, multiOptions = {} }: PaymentParameter): Choice[] {
    const all = Object.entries(multiOptions).map(([key, value]): Choice => ({ key, value }));
    const choices = sortBy(all, getKey);
    const wantsEmptyChoice = !this.getValue(pointer) && choices.length > 0 && choices.every(({ value }) => value);
    return wantsEmptyChoice ? [{ key: -1, value: "" }, ...choices] : choices;
  }

  protected renderSelectField(parameter: PaymentParameter, children?: ComponentChildren) {
    const { pointer, name, read_only } = parameter;
    return this.fields.renderSelect({
      name: pointer,
      inputName: name,
      className: getFieldClassName(parameter),
      label: this.getLabel(parameter),
      value: String(this.getValue(pointer)),
      items: this.getChoices(parameter),
      formatItemValue: getKey,
      formatItemText: getText,
      disable: !this.allowEdit() || Boolean(read_only),
      onChange: bindCache(this, this.changeField, pointer),
      children,
    });
  }

  private renderControl(parameter: PaymentParameter, control: ComponentChildren, className = "input-text-field") {
    const { pointer, copy_button } = parameter;
    return this.fields.render({
      name: pointer,
      caption: this.getLabel(parameter),
      className: clsx(className, getFieldClassName(parameter)),
      children: control,
      buttons: copy_button && this.renderCopyButton(this.getLocalizedString("context-menu-copy"), pointer),
    });
  }

  /**
   * What says where players send money by themselves may be another account by now. It keeps its place, unseen, until it has
   * been read again: most answers come before anybody looks for a button.
   */
  protected renderGiven(content: ComponentChildren) {
    const { page, paymentMethodId } = this.props;
    const isDue = page === "deposit" && this.state.screenModel?.formDue;
    const Button = this.getComponent("SimpleButton");
    return (
      <div class={clsx("given", isDue && "outdated")}>
        {content}
        {isDue && (
          <Button
            className="refresh-method"
            tabIndex={0}
            onTouchTap={() => this.sendScopeNotification(this.direction.notes.changeMethod, paymentMethodId ?? "")}
          >
            {this.getLocalizedString("pw-refresh")}
          </Button>
        )}
      </div>
    );
  }

  /** What the player is told, and does not enter. */
  private isGiven({ type, read_only, copy_button }: PaymentParameter): boolean {
    return Boolean(read_only || copy_button || type === "note" || type === "image");
  }

  protected renderField(parameter: PaymentParameter): ComponentChildren {
    const type = parameter.type as FieldType;
    switch (type) {
      case "text":
      case "password":
        return this.renderTextField(parameter);
      case "tel":
        return this.renderTelephoneField(parameter);
      case "date":
        return this.renderDateField(parameter);
      case "mask":
        return this.renderMaskField(parameter);
      case "select":
        return this.renderSelectField(parameter);
      case "datalist":
        return this.renderDataListField(parameter);
      case "note":
        return this.renderControl(
          parameter,
          <div class="note">{String(this.getValue(parameter.pointer))}</div>,
          "note-field",
        );
      case "image":
        return this.renderControl(
          parameter,
          <div
            class="image"
            role="img"
            aria-label={parameter.label}
            style={pictureStyle(this.getValue(parameter.pointer))}
          />,
          "image-field",
        );
      default:
        // The compiler asks for the control of each further type.
        return type satisfies never;
    }
  }

  /** The code of the second factor: asked for when the web API wants one, in answer to the button. */
  private renderTfaCode() {
    return this.fields.renderText({
      name: "tfaCode",
      className: "tfaCode-field",
      label: this.getLocalizedString("pw-cashier-tfaCode-placeholder"),
      value: String(this.getValue("tfaCode")),
      autoFocus: true,
      autoComplete: "one-time-code",
      autoCapitalize: "none",
      spellCheck: false,
      onChange: bindCache(this, this.changeField, "tfaCode"),
    });
  }

  // The content

  /** What a method has besides fields. */
  protected renderOwnContent(_method: PaymentMethod): ComponentChildren {
    return null;
  }

  private renderText(className: string, html: unknown) {
    const Html = this.getComponent("ServerHtml");
    return <Html className={className} scopeName={this.getScopeName()} html={String(html ?? "")} isArticle />;
  }

  private renderFields(method: PaymentMethod): ComponentChildren[] {
    const { screenModel } = this.state;
    const hasLimitError = screenModel?.paymentLimitErrors[screenModel.currentCurrency ?? ""];
    if (!screenModel || hasLimitError) {
      return [];
    }
    const parameters = getShownFields(method, screenModel);
    const isAsked = screenModel.showTfaCode && !parameters.some(({ pointer }) => pointer === "tfaCode");
    const fields = parameters.map((parameter) => {
      const field = this.renderField(parameter);
      return this.isGiven(parameter) ? this.renderGiven(field) : field;
    });
    return [...fields, isAsked && this.renderTfaCode()];
  }

  override render() {
    const method = this.getMethod();
    if (!method) {
      return null;
    }
    if (isInformation(this.direction, method)) {
      return this.renderGiven(this.renderText("payment-method-text_info_content", method.textInfo));
    }
    const content = [
      method.description && this.renderGiven(this.renderText("description", method.description)),
      this.renderOwnContent(method),
      ...this.renderFields(method),
    ];
    return content.some(Boolean) && <div class="payment-method-fields">{content}</div>;
  }
}

const getFieldClassName = ({ pointer }: PaymentParameter) => `${pointer.replace("/", "--")}-field`;
