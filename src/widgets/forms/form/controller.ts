import { affiliateBonusCodes, countries, currencies, lobbyOptions, type Need } from "../../../launcher/session/needs";
import { FormProgress } from "../../../runtime/enums/form-progress";
import { type ApiErrorObject, HandledError, SessionOverError } from "../../../runtime/errors";
import type { ButtonDescription, FieldDescription } from "../../../runtime/names/form-fields";
import type { Props } from "../../../runtime/names/host-messages";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import type { CountryInfoData } from "../../../runtime/records/country-info-data";
import { wait } from "../../../runtime/timing";
import { warnOnce } from "../../../runtime/warn-once";
import { registerControls } from "../../../ui/controls/control-set";
import {
  collectErrors,
  findFieldError,
  findLengthError,
  getSentValue,
  isAnswered,
  isBox,
  isFieldSent,
  isSameChoice,
} from "../../../ui/controls/forms/field-rules";
import { DOUBLE_TAP_TIME } from "../../../ui/controls/second-tap";
import type { TextChangeEvent } from "../../../ui/controls/text-fields/text-input";
import { sayDone } from "../../../ui/say";
import type { ApiDocument } from "../../../webapi/json-api";
import type { UserDetails } from "../../../webapi/parsers/users-data-parser";
import { AnswerError, type RequestFailure } from "../../../webapi/request";
import { EntryScreenController, entryRootController } from "../../shared/entry-widget";
import { getPointer } from "../../shared/field-errors";
import { toFile, whenFilesAreHere, withContent } from "../../shared/picked-file";
import { getChoices } from "./choices";
import { getConfirmName, readDependencies } from "./dependencies";
import {
  byName,
  FormButtonKey,
  FormSelectBoxSource,
  type FormStep,
  isEnd,
  isForCode,
  readPlayer,
  readStep,
  SEND_FORM,
  type SendParameter,
} from "./description";
import { getLaterControls, hasMarkup, type LaterControls, loadLaterControls } from "./later-controls";
import { type DefaultValueRule, NO_STEP, type WidgetFormRootModel } from "./model";
import type { FormAddress, WidgetFormController } from "./request-controller";
import {
  type Entries,
  getDefaultValue,
  getForceParameters,
  getMask,
  getSpecialDefaultValue,
  joinEntries,
  pickEntries,
} from "./values";

export class WidgetFormRootController extends entryRootController(
  "baseAction",
  "reCaptchaSiteKey",
  "defaultValues",
  "login",
) {
  /** Nobody can set a session in advance. */
  override getDefaultProps(): Props {
    return { ...super.getDefaultProps(), auth: null, authRequested: null };
  }

  /** One of the rules may fill in the token of an account elsewhere. */
  override isSecret(name: string): boolean {
    return name === "defaultValues" || super.isSecret(name);
  }
}

/** What the web API calls the lists that fields may need. */
const RESOURCES: Readonly<Record<string, Need | undefined>> = {
  [FormSelectBoxSource.COUNTRY]: countries,
  [FormSelectBoxSource.CURRENCY]: currencies,
  [FormSelectBoxSource.AFFILIATE_BONUS_CODE]: affiliateBonusCodes,
};

export interface FormValueChange {
  key: string;
  value: unknown;
  /** What has come from the field: none from a box, null when it has changed its text by itself. */
  e?: TextChangeEvent | Event | null;
}

/** So many steps of hidden fields follow one another at once. From then on there are so many milliseconds between them. */
const MAX_QUICK_STEPS = 10;
const STEP_PAUSE = 2000;

/** A button, and where it sends to in place of the form's own address. */
export interface FormSendOptions extends FormAddress {
  key?: string;
}

/**
 * A form that the web API describes step by step. Each answer brings the next step, an account at the end, or what is wrong.
 * What the player has entered goes with them until then.
 */
export class WidgetFormScreenController extends EntryScreenController<WidgetFormRootModel> {
  /** There is an account: this form is never sent again. */
  private isCompleted = false;
  /** The answer to what has been sent last. */
  private answer: Promise<unknown> = Promise.resolve();
  /** When it has come, on the clock of taps. */
  private answerTime = Number.NEGATIVE_INFINITY;
  /** The steps of hidden fields that have gone out by themselves since the player did something. */
  private readonly autoSent = new Set<string>();
  /** The codes that have been ordered by themselves, by their fields and by whom they went to. */
  private readonly orderedCodes = new Set<string>();
  private readonly controls = new Set<LaterControls>();
  /** By which the fields have been filled in. */
  private defaultValues: readonly DefaultValueRule[] | null = null;
  /** What was known before somebody else than the web API has written a step: they neither get nor change any of it. */
  private withheld: Entries | null = null;

  private readonly firstStep: Need = {
    translated: true,
    isThere: () => this.hasStep() || this.isCompleted,
    ask: () => this.loadFirstStep(),
  };

  private readonly auth: Need = {
    isThere: () => !this.isNeedAuth() || Boolean(this.getRootModel().getAuth()),
    ask: () => Promise.reject(new SessionOverError()),
  };

  private readonly laterControls: Need = {
    isThere: () => this.getMissingControls().length === 0,
    ask: () => this.loadControls(),
  };

  constructor(scope: string) {
    super(scope, "WIDGET_FORM_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("WA_OK", () => this.pressSendButton());
    this.setScopeNoteHandler("WA_CLOSE", () => this.sendScopeNotification("WA_FORM_CALLBACK_CLOSE"));
    // The native client speaks to the family.
    this.setParentScopeNoteHandler("WA_OK", () => this.pressSendButton());
    this.setParentScopeNoteHandler("WA_CLOSE", () => this.sendScopeNotification("WA_FORM_CALLBACK_CLOSE"));
    this.setScopeNoteHandler("WA_FORM_CALLBACK_CLOSE", () => this.closeAlone());
    this.setScopeNoteHandler("WA_FORM_GET_SCHEME_FAILED", (failure) => this.explainFailure(failure));
    this.setScopeNoteHandler("WA_FORM_SEND", (options) => this.send(options));
    this.setScopeNoteHandler("WA_FORM_CLICK_BUTTON", (name) => this.clickButton(name));
    this.setScopeNoteHandler("WA_FORM_CHANGE_VALUE", (change) => this.changeValue(change));
    this.setScopeNoteHandler("WA_FORM_START_READ_FILE", ({ key, value }) =>
      this.changeFile(key, { Read: true, Data: withContent(value) }),
    );
    this.setScopeNoteHandler("WA_FORM_COMPLETE_READ_FILE", ({ key, value }) => this.completeReading(key, value));
    this.setScopeNoteHandler("WA_FORM_READ_FILE_ERROR", ({ key, value: { text } }) => {
      this.changeFile(key, { Read: false, Data: null, Image: null });
      this.showError(text);
    });
    this.setScopeNoteHandler("WA_FORM_AGREEMENT_READ", () => this.openAgreement());
    this.setScopeNoteHandler("WA_FORM_SEND_CODE", () => this.sendCode());
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_FORM_SCREEN_MODEL")!;
  }

  protected get requests(): WidgetFormController {
    return this.getScopeController("WIDGET_FORM_CONTROLLER")!;
  }

  protected get timers() {
    return this.getScopeController("WIDGET_FORM_TIMER_CONTROLLER")!;
  }

  private getRequestModel() {
    return this.getScopeModel("WIDGET_FORM_MODEL")!;
  }

  getPokerWidgetClientModel() {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  }

  // The life of the form

  /** Whoever shows the form may name its address later. */
  protected override isOpen(): boolean {
    return Boolean(this.getRootModel().getBaseAction()) && !this.isCompleted;
  }

  protected override getNeeds(): readonly Need[] {
    const resources = this.screenModel.getNeedResources().map((name) => RESOURCES[name]);
    const needs = [lobbyOptions, this.firstStep, this.laterControls, this.auth];
    return [...needs, ...resources.filter((need) => need !== undefined)];
  }

  /** For brands whose steps mean nothing without a token: the widget around the form brings it. */
  protected isNeedAuth(): boolean {
    return false;
  }

  /** Who is asked to read a form again has not asked to lose what they have written. */
  override refresh(): void {
    if (this.hasStep()) {
      this.initWidget();
    } else if (!this.isCompleted) {
      super.refresh();
    }
  }

  protected override clear(): void {
    this.isCompleted = false;
    this.answer = Promise.resolve();
    this.answerTime = Number.NEGATIVE_INFINITY;
    this.autoSent.clear();
    this.orderedCodes.clear();
    this.withheld = null;
    this.timers.clearAllTimers();
    this.requests.dropSent();
    this.clearModel();
  }

  private clearModel(): void {
    this.screenModel.setParams({
      ...NO_STEP,
      parameters: {},
      values: {},
      edited: [],
      screenState: null,
      formAction: null,
      formUrl: null,
      formMethod: null,
    });
  }

  /** A step on the screen stays, whatever becomes of the address that the form has begun with. */
  override handleWidgetPropsChanged(changed: Props): void {
    if ("baseAction" in changed && !this.hasStep()) {
      this.requests.dropScheme();
      this.initWidget();
    }
    if ("defaultValues" in changed) {
      this.fillEmptyFields();
    }
    if ("auth" in changed) {
      if (this.screenModel.getScreenReady()) {
        this.checkActivationCodeSend();
      }
      this.checkScreenReady();
    }
  }

  /** What is known of the player may come after the step, and an account elsewhere may give a new token. */
  private fillEmptyFields(): void {
    const { parameters, values, edited } = this.screenModel.getData(["parameters", "values", "edited"]);
    const former = this.defaultValues;
    this.defaultValues = this.readDefaultValues();
    for (const field of Object.values(parameters).filter(({ name }) => !edited.includes(name))) {
      const value = values[field.name];
      if (!isAnswered(field, value) || value === getDefaultValue(former, field, "")) {
        this.screenModel.setValue(field.name, getDefaultValue(this.defaultValues, field, ""));
      }
    }
  }

  private hasStep(): boolean {
    return this.screenModel.getFormFields().length > 0;
  }

  /** Another language begins with the first step, too, but takes nothing away that is being sent. */
  private async loadFirstStep(): Promise<void> {
    await this.answer;
    if (!this.isOpen()) {
      return;
    }
    await this.requests.getScheme(
      (step) => {
        this.autoSent.clear();
        this.takeStep(step, { isRepeated: this.hasStep() });
      },
      (document) => this.complete(document),
    );
  }

  /** The error screen says it itself. A step on the screen hides that. */
  private explainFailure({ success, data }: RequestFailure): void {
    if (this.hasStep()) {
      this.showError(success ? this.describe(data.errors?.[0] ?? {}) : data);
    }
  }

  private getMissingControls(): LaterControls[] {
    return getLaterControls(this.getFields()).filter((name) => !this.controls.has(name));
  }

  /** Without those of its fields the form shows the error screen, where the player can try again. */
  private async loadControls(names: readonly LaterControls[] = this.getMissingControls()): Promise<void> {
    try {
      registerControls(...(await loadLaterControls(names)));
      names.forEach((name) => this.controls.add(name));
    } catch (error) {
      console.error(error);
    }
  }

  // A step arrives

  /** One that comes with errors is still the player's to mend: it neither goes out by itself nor completes anything. */
  private takeStep(step: FormStep, { isRefused = false, isRepeated = false } = {}): void {
    const model = this.screenModel;
    const known = this.getEntries(step);
    const edited = new Set(known.edited);
    const parameters = { ...known.parameters };
    const values = { ...known.values };
    const names: string[] = [];

    const add = (field: FieldDescription, value: unknown): void => {
      const { name } = field;
      const isKept = edited.has(name) && !isCorrected(field, known.parameters[name]) && isOffered(field, values[name]);
      names.push(name);
      parameters[name] = field;
      if (!isKept || field.type === "captcha") {
        values[name] = value;
      }
    };

    const forceParameters = this.getRootModel().getForceParameters();
    const defaultValues = this.readDefaultValues();
    this.defaultValues = defaultValues;
    for (const field of step.fields) {
      const { name, value } = field;
      const described = { ...field, ...getForceParameters(forceParameters, field) };
      const start = getDefaultValue(defaultValues, field, isAnswered(field, value) ? value : values[name]);
      add(described, field.type === "captcha" ? "" : getSpecialDefaultValue(this, field, start));
      if (field.confirm) {
        const { hidden, unUse } = described;
        add(
          { ...field, hidden, unUse, name: getConfirmName(name), confirmField: name },
          getDefaultValue(defaultValues, field, value),
        );
      }
    }

    const buttons = step.buttons.length > 0 ? step.buttons : this.getDefaultButtonsArray(step);
    const needResources = step.fields.flatMap(({ resourceType, telMask }) => [
      ...(resourceType ? [resourceType] : []),
      // Without its country a number that is dialled at home would go out as one from abroad.
      ...(telMask ? [FormSelectBoxSource.COUNTRY] : []),
    ]);
    model.batch(() => {
      this.changeReady(false);
      model.setParams({
        ...NO_STEP,
        ...step.address,
        formTitle: step.title,
        formDescription: step.description,
        formConfirm: step.confirm,
        formUnConfirm: step.unConfirm,
        formToken: step.token,
        formFieldFocus: isRepeated ? null : step.fieldFocus,
        formFields: names,
        edited: [...edited],
        needResources: [...new Set(needResources)],
        dependsList: readDependencies(step.fields),
        formAttributes: { name: step.name, state: step.state },
        remainActs: step.remainActs,
        formButtons: buttons.map(({ name }) => name),
        buttons: byName(buttons),
        stepCount: model.getStepCount() + 1,
        isStepRepeated: isRepeated,
        turnCount: model.getTurnCount() + (isRepeated || isRefused ? 0 : 1),
        // The same step in another language keeps its captcha on the screen, but not what it was good for.
        captchaRound: model.getCaptchaRound() + 1,
      });
      model.changeContent({ parameters, values }, Object.keys(parameters), edited);
      this.closeAgreement();
    });
    if (isRefused) {
      this.autoSent.add(this.getStepKey());
    }
    this.initWidget();
    if (!isRefused || step.state !== FormProgress.COMPLETED) {
      this.sendResponseFormCallback(step.allowedLogin && !isRefused);
    }
  }

  /** What a step begins with. One that a stranger has written begins with what they have just been sent. */
  private getEntries({ isForeign, isRecipient }: FormStep): Entries {
    const { formFields, ...entries } = this.screenModel.getData(["parameters", "values", "edited", "formFields"]);
    const { withheld } = this;
    if (isForeign) {
      this.withheld ??= entries;
      return withheld ? entries : pickEntries(entries, isRecipient ? formFields : []);
    }
    this.withheld = null;
    // Of the stranger's steps stays what the player has typed there, but not what it was said to be.
    return withheld ? joinEntries({ ...pickEntries(entries, entries.edited), parameters: {} }, withheld) : entries;
  }

  /** One of the rules may fill in the token of an account elsewhere. */
  private readDefaultValues(): readonly DefaultValueRule[] | null {
    return this.withheld ? [] : this.getRootModel().getDefaultValues();
  }

  private getStepKey(): string {
    const { formFields, formAttributes } = this.screenModel.getData(["formFields", "formAttributes"]);
    return JSON.stringify([formAttributes.name, formFields]);
  }

  private getDefaultButtonsArray({ confirm }: FormStep): ButtonDescription[] {
    const value = confirm || this.getLocalizedString("w-form-send");
    return [{ name: FormButtonKey.DEFAULT_SEND_BUTTON, type: SEND_FORM, value, resendWaitTime: 0 }];
  }

  /** The native client logs new players in with this. A stranger's step could name an account of theirs. */
  private sendResponseFormCallback(allowedLogin: boolean, player: UserDetails | null = null): void {
    const { formAttributes, formToken, ...entries } = this.screenModel.getData();
    const { parameters, values } = this.withheld ?? entries;
    const { state: formState = null, name: formName = null } = formAttributes;
    this.sendScopeNotification("WA_FORM_CALLBACK_RESPONSE_FORM", {
      parameters: { ...parameters },
      values: { ...values },
      formState,
      formName,
      formToken,
      allowedLogin,
      player,
    });
  }

  protected override onReady(): void {
    this.checkAutoSend();
    this.checkActivationCodeSend();
  }

  /** A step that has nothing to show goes out by itself, but not a second time when it comes back. */
  private checkAutoSend(): void {
    const step = this.getStepKey();
    if (this.getFields().every(({ hidden }) => hidden) && !this.autoSent.has(step)) {
      this.autoSent.add(step);
      void this.sendForm({}, this.autoSent.size > MAX_QUICK_STEPS ? STEP_PAUSE : 0);
    }
  }

  // Fields

  /** Those of the step. */
  private getFields(): FieldDescription[] {
    const { formFields, parameters } = this.screenModel.getData(["formFields", "parameters"]);
    return formFields.flatMap((name) => parameters[name] ?? []);
  }

  /** What is being sent cannot be changed any more. */
  private changeValue({ key, value, e }: FormValueChange): void {
    const model = this.screenModel;
    const { customEvent = false, maskChar } = (e ?? {}) as Partial<TextChangeEvent>;
    const field = model.getItemParameters(key);
    // The native client may still hand over a file: the form waits for it.
    if (this.isSending() && field?.type !== "file") {
      return;
    }
    const isByPlayer = e !== null && !customEvent;
    model.batch(() => {
      if (customEvent && maskChar !== undefined && maskChar !== field?.maskChar) {
        model.setItemParameters(key, { maskChar });
      }
      if (isByPlayer && !model.getEdited().includes(key)) {
        model.setEdited([...model.getEdited(), key]);
      }
      model.setValue(key, value);
      if (field?.subtype === "rulesConfirmation") {
        this.enabledButtonSendForm(Boolean(value));
      }
      if (isByPlayer) {
        this.validate();
      }
    });
  }

  /** Phones add a blank to each word that they suggest, and codes are copied with blanks in them. */
  private tidyTexts(): void {
    const buttons = this.screenModel.getButtons();
    this.screenModel.batch(() => {
      for (const field of this.getFields()) {
        const { name, type = "", mask } = field;
        const value = this.screenModel.getValue(name);
        if (typeof value === "string" && !mask && ["string", "text", "email"].includes(type)) {
          this.screenModel.setValue(name, isForCode(field, buttons[name]) ? value.replace(/\s/g, "") : value.trim());
        }
      }
    });
  }

  /** Looks anew what is wrong. The player reads it when they try to send the form. */
  private validate(): boolean {
    const errors = collectErrors(this.screenModel.getFormFields(), (name) => this.getErrorFormField(name));
    this.screenModel.setParams({ errors, showError: false });
    return Object.keys(errors).length === 0;
  }

  private getErrorFormField(name: string): string | null {
    const field = this.screenModel.getItemParameters(name);
    if (!field || !isEntered(field)) {
      return null;
    }
    if (import.meta.env.DEV && field.type === "captcha" && !this.getRootModel().getReCaptchaSiteKey()) {
      warnOnce(
        "Nobody can solve the captcha of this form: there is no reCaptchaSiteKey, neither as a prop nor as a setting.",
      );
    }
    const value = field.type === "file" ? this.screenModel.getValue(createDataKey(name)) : this.getShownValue(field);
    const repeated = this.screenModel.getItemParameters(field.confirmField ?? "");
    const options = repeated ? { repeated: this.getShownValue(repeated) ?? "" } : {};
    // A number that the account says itself may be one that nobody types here, such as that of a landline.
    const sources = [name, ...(field.depends ?? []).map((dependency) => dependency.name)];
    const testMasks = field.type !== "tel" || sources.some((source) => this.screenModel.getEdited().includes(source));
    const error = findFieldError(field, value ?? "", { testMasks, ...options });
    if (error === "pw-fe-captcha-error" && !globalThis.grecaptcha?.render) {
      // There is nothing yet that could be confirmed.
      return this.getLocalizedString("pw-no-answer");
    }
    return error ? this.getLocalizedString(error, [quoteLabel(field.label || field.name)]) : this.getLengthError(name);
  }

  private getLengthError(name: string): string | null {
    const field = this.screenModel.getItemParameters(name);
    const countries = this.getPokerWidgetClientModel()?.getCountries();
    const error =
      field && isEntered(field) && findLengthError(this, { ...field, countries }, this.getShownValue(field));
    return error ? this.getLocalizedString(error, [quoteLabel(field.label || field.name)]) : null;
  }

  private getCountry(id: unknown): CountryInfoData | undefined {
    const countries = this.getPokerWidgetClientModel()?.getCountries();
    return this.getParam("countryHelper").getCountryById(countries, Number(id));
  }

  /**
   * What the player reads in a field. The site may have filled it in with what does not fit there or is not offered: they see an
   * empty field, and mean one. What they cannot change goes out as it was given.
   */
  private getShownValue(field: FieldDescription): unknown {
    const value = this.screenModel.getValue(field.name);
    if (!isEntered(field) || field.disabled || !isAnswered(field, value)) {
      return value;
    }
    if (field.type === "select" || field.type === "radio") {
      const currencyList = this.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")?.getCurrencyList();
      const choices = getChoices(field, { ...this.getPokerWidgetClientModel()?.getData(), currencyList });
      return !choices || choices.some((choice) => isSameChoice(choice.value, value)) ? value : "";
    }
    const mask = getMask(field, this.getCountry(field.telMask), this.getParam("helperModel"));
    const text = mask?.format(String(value), true) ?? value;
    return mask?.isBlank(String(text)) ? "" : text;
  }

  // Files

  private changeFile(name: string, changes: { Read?: boolean; Data?: unknown; Image?: unknown }): void {
    const entries = Object.entries(changes).map(([part, value]) => [`${name}${part}`, value]);
    this.screenModel.setValues({ ...this.screenModel.getValues(), ...Object.fromEntries(entries) });
  }

  /** The native client hands over the content alone. What the page has read is the file that it has. */
  private completeReading(name: string, content: string): void {
    const isFromClient = this.getWidgetsScopeParam("wrapper") === "qt";
    this.changeFile(name, { Read: false, Image: content, ...(isFromClient && { Data: withContent(content) }) });
  }

  private isReading(): boolean {
    return this.getFields().some(({ type, name }) => type === "file" && this.screenModel.getValue(`${name}Read`));
  }

  private getFile(name: string): unknown {
    const content = this.screenModel.getValue(createDataKey(name));
    return typeof content === "string" ? toFile(content, String(this.screenModel.getValue(name) || name)) : content;
  }

  // Agreements

  private isAgreement(): boolean {
    return (
      this.getScopeParam("disableElementsForAgreementScreenInRegistration") &&
      this.getFields().some(({ type }) => type === "document")
    );
  }

  private getRulesField(): FieldDescription | undefined {
    return this.getFields().find(({ subtype, hidden }) => subtype === "rulesConfirmation" && !hidden);
  }

  /** Nobody agrees to what they have not read. */
  private closeAgreement(): void {
    if (this.isAgreement()) {
      this.screenModel.setIsAgreementUnread(true);
      const rules = this.getRulesField();
      if (rules) {
        this.screenModel.setItemParameters(rules.name, { disabled: true });
      }
      this.enabledButtonSendForm(false);
    }
  }

  private openAgreement(): void {
    if (this.isAgreement()) {
      this.screenModel.setIsAgreementUnread(false);
      const rules = this.getRulesField();
      if (rules) {
        this.screenModel.setItemParameters(rules.name, { disabled: false });
      }
      this.enabledButtonSendForm(!rules || Boolean(this.screenModel.getValue(rules.name)));
    }
  }

  private getSendButton(): ButtonDescription | undefined {
    return Object.values(this.screenModel.getButtons()).find(({ type }) => type === SEND_FORM);
  }

  private enabledButtonSendForm(isEnabled: boolean): void {
    const button = this.getSendButton();
    if (button) {
      this.screenModel.setButton(button.name, { disabled: !isEnabled });
    }
  }

  // Buttons

  /** The native client's own button, or a key of the keyboard. */
  private async pressSendButton(): Promise<void> {
    const button = this.getSendButton();
    await (button ? this.clickButton(button.name) : this.send());
  }

  private isButtonRequested(name: string): boolean {
    return this.getRequestModel().getFormSendButtonRequested().includes(name);
  }

  /** The form itself is on its way, whichever button has sent it. */
  private isSending(): boolean {
    const buttons = this.screenModel.getButtons();
    return this.getRequestModel()
      .getFormSendButtonRequested()
      .some((name) => !(name in buttons) || buttons[name]?.type === SEND_FORM);
  }

  private async clickButton(name: string): Promise<void> {
    const button = this.screenModel.getButtons()[name];
    const isCounting = this.getScopeModel("WIDGET_FORM_TIMER_MODEL")!.getItemButtonsResendTimers(name) !== null;
    if (!button || button.disabled || isCounting || this.isButtonRequested(name)) {
      return;
    }
    const { action, method, type } = button;
    const { formMethod } = this.screenModel.getData(["formMethod"]);
    const address = { ...(action && { action: null, url: action }), method: method || formMethod };
    if (type === SEND_FORM) {
      await this.send({ ...address, key: name });
    } else if (this.screenModel.getScreenReady() && !this.isSending()) {
      await this.sendOwnRequest(button, { ...this.getFormAddress(), ...address });
    }
  }

  private getFormAddress(): FormAddress {
    const { formAction: action, formUrl: url, formMethod: method } = this.screenModel.getData();
    return { action, url, method };
  }

  private async sendOwnRequest(button: ButtonDescription, address: FormAddress): Promise<void> {
    const { name, parameters = [] } = button;
    const parts = this.getButtonSendParametersData(parameters as SendParameter[], address.method);
    const places = Object.fromEntries((parameters as SendParameter[]).map((part) => [part.name, part.place]));
    const wrong = collectErrors(Object.values(places), (place) => this.getLengthError(place));
    if (Object.keys(wrong).length > 0) {
      this.screenModel.setParams({ errors: wrong, showError: true, attempts: this.screenModel.getAttempts() + 1 });
      return;
    }
    try {
      const answer = this.requests.sendOwnRequest(name, { ...address, ...parts });
      // At once: the form itself may go out before there is an answer.
      this.renewCaptchas(Object.values(places));
      const { errors } = await answer;
      if (errors) {
        await this.showErrors(errors, places);
      } else {
        this.timers.startTimer(name);
        sayDone(this);
      }
    } catch (error) {
      this.showFailure(error);
    }
  }

  private getButtonSendParametersData(parameters: readonly SendParameter[], method?: string | null) {
    const parts = { sendData: {} as Record<string, unknown>, urlData: {} as Record<string, unknown> };
    for (const parameter of parameters) {
      const { name, sendingType } = parameter;
      const part = (sendingType || method || "POST").toUpperCase() === "GET" ? parts.urlData : parts.sendData;
      part[name] = this.getButtonSendParametersItemData(parameter) ?? "";
    }
    return parts;
  }

  private getButtonSendParametersItemData({ place, origin }: SendParameter): unknown {
    switch (place) {
      case "clientAttributes":
        return origin === "clientId" ? this.getParam("clientId") : null;
      case "formAttributes":
        return origin === "token" ? this.screenModel.getFormToken() : null;
      default: {
        const field = this.screenModel.getItemParameters(place);
        return origin === "value" ? field && this.getShownValue(field) : Object(field)[origin];
      }
    }
  }

  // The form is sent

  /** The player, or the native client for them, sends the form. Whoever presses twice means it once. */
  private async send(options?: FormSendOptions): Promise<void> {
    const isSecondPress = performance.now() - this.answerTime < DOUBLE_TAP_TIME;
    const isBusy = this.isSending() || this.isReading() || this.getRequestModel().getGetSchemeRequested();
    if (!this.screenModel.getScreenReady() || isBusy || isSecondPress) {
      return;
    }
    this.tidyTexts();
    if (this.validate()) {
      this.autoSent.clear();
      await this.sendForm(options);
    } else {
      this.screenModel.setParams({ showError: true, attempts: this.screenModel.getAttempts() + 1 });
    }
  }

  private async sendForm(
    { key = FormButtonKey.DEFAULT_SEND_BUTTON, ...address }: FormSendOptions = {},
    delay = 0,
  ): Promise<void> {
    const token = this.screenModel.getFormToken();
    const answer = this.requests.sendForm(key, { ...this.getFormAddress(), ...address }, token, async () => {
      await whenFilesAreHere(this);
      if (delay > 0) {
        await wait(delay);
      }
      if (this.isGone || !this.isButtonRequested(key)) {
        // Meanwhile the form is another player's.
        throw new SessionOverError();
      }
      return this.getFormData();
    });
    this.answer = answer.catch(() => undefined);
    try {
      await this.takeAnswer(
        await answer.finally(() => {
          this.answerTime = performance.now();
          this.renewCaptchas(this.screenModel?.getFormFields());
        }),
        key,
      );
    } catch (error) {
      this.showFailure(error);
    }
  }

  getFormData(): Record<string, unknown> {
    const fields = this.getFields().filter((field) => isFieldSent(this, field));
    return Object.fromEntries(fields.map((field) => [field.name, this.getValueFormField(field) ?? ""]));
  }

  private getValueFormField(field: FieldDescription): unknown {
    return field.type === "file" ? this.getFile(field.name) : getSentValue(this, field, this.getShownValue(field));
  }

  private async takeAnswer(document: ApiDocument, key: string): Promise<void> {
    const { errors } = document;
    const step = readStep(document);
    if (isEnd(document)) {
      this.complete(document);
      return;
    }
    if (step) {
      this.takeStep(step, { isRefused: errors !== undefined });
    }
    if (errors) {
      await this.showErrors(errors);
    } else {
      this.timers.startTimer(key);
    }
  }

  private complete(document: ApiDocument): void {
    sayDone(this);
    const player = readPlayer(document);
    const { formAttributes } = this.screenModel.getData(["formAttributes"]);
    this.screenModel.setFormAttributes({ ...formAttributes, state: FormProgress.COMPLETED });
    this.sendResponseFormCallback(true, player ? this.getParam("usersDataParser").parseUserDetailsData(player) : null);
    // The widget around the form may have taken it away.
    if (!this.isGone) {
      this.resetWidget();
      this.isCompleted = true;
      this.closeAlone();
    }
  }

  /** Whoever shows the form decides what follows. Without a widget around it that is the native client. */
  private closeAlone(): void {
    if (this.getScopeParam("widgetDepth") === 0) {
      this.pokerWidgetSend("on-close", { widgetType: PokerWidgetType.WT_FORM });
    }
  }

  /** The answer of a captcha is good for one request. `sent` are the fields that were in it. */
  private renewCaptchas(sent: readonly string[] = []): void {
    const captchas = sent.filter((name) => this.screenModel?.getItemParameters(name)?.type === "captcha");
    if (captchas.length > 0) {
      const emptied = Object.fromEntries(captchas.map((name) => [name, ""]));
      this.screenModel.setParams({
        values: { ...this.screenModel.getValues(), ...emptied },
        captchaRound: this.screenModel.getCaptchaRound() + 1,
      });
    }
  }

  /** Nobody knows what has become of it, and the message says so. */
  private showFailure(error: unknown): void {
    if (!(error instanceof HandledError)) {
      throw error;
    }
    this.showError(error);
  }

  /** Each error stands at its field. What has no field in sight is an alert. `places` are the fields of what was sent. */
  private async showErrors(errors: readonly ApiErrorObject[], places: Readonly<Record<string, string>> = {}) {
    if (errors.some(({ detail, title }) => hasMarkup(detail || title)) && !this.controls.has("markup")) {
      await this.loadControls(["markup"]);
      if (this.isGone) {
        return;
      }
    }
    const found: Record<string, ApiErrorObject> = {};
    const texts: Record<string, string> = {};
    const alerts = new Set<string>();
    for (const error of errors) {
      const pointer = getPointer(error);
      const name = pointer && this.findFieldName(pointer.slice(pointer.lastIndexOf("/") + 1), places);
      const field = name && this.getFields().find((other) => other.name === name);
      const text = error.detail || error.title;
      if (name) {
        found[name] = error;
      }
      if (field && text && isEntered(field)) {
        texts[field.name] = text;
      } else {
        alerts.add(this.describe(error));
      }
    }
    if (Object.keys(found).length > 0) {
      const { parameters, values } = this.screenModel.getData(["parameters", "values"]);
      this.sendScopeNotification("WA_FORM_CALLBACK_ERROR_FROM_RESPONSE", { parameters, values, errors: found });
    }
    this.screenModel.setParams({ errors: texts, showError: true, attempts: this.screenModel.getAttempts() + 1 });
    if (errors.length === 0) {
      alerts.add(this.describe({}));
    }
    alerts.forEach((text) => this.showError(text));
  }

  /** The web API writes names in its own way: "first_name" may mean "firstName". */
  private findFieldName(name: string, places: Readonly<Record<string, string>>): string {
    const camelCase = (text: string) => this.getParam("helperModel").camelCase(text);
    const find = (names: readonly string[]) =>
      names.includes(name) ? name : names.find((other) => camelCase(other) === camelCase(name));
    const part = find(Object.keys(places));
    return (part && places[part]) || find(this.screenModel.getFormFields()) || camelCase(name);
  }

  private describe({ title, detail }: ApiErrorObject): string {
    const texts = [title, detail].filter((text, index, all) => text && all.indexOf(text) === index);
    return texts.join(": ") || this.getLocalizedString("pw-reg-request-failed");
  }

  // Codes

  /** Who comes to the field of a code is about to wait for one. */
  private checkActivationCodeSend(): void {
    const field = this.getFields().find(({ subtype }) => subtype === "activationCode");
    const order = field && `${field.name} ${this.getLoginFieldValue()}`;
    if (order && this.getRootModel().getAuth() && !this.orderedCodes.has(order) && !this.isCodeAwaited()) {
      this.orderedCodes.add(order);
      void this.sendCode();
    }
  }

  private isCodeAwaited(): boolean {
    const timers = this.getScopeModel("WIDGET_FORM_TIMER_MODEL")!;
    return (
      timers.getItemButtonsResendTimers(FormButtonKey.SEND_CODE_TIMER_KEY) !== null ||
      this.getRequestModel().getSendCodeRequested()
    );
  }

  private async sendCode(): Promise<void> {
    if (this.isCodeAwaited()) {
      return;
    }
    try {
      const message = await this.requests.sendCode(this.getLoginFieldValue());
      this.timers.startSendCodeTimer();
      if (message) {
        this.showError(message);
      } else {
        this.screenModel.setScreenState("validate-code");
        sayDone(this);
      }
    } catch (error) {
      const errors = error instanceof AnswerError && error.document.errors;
      this.showError(errors ? this.describe(errors[0] ?? {}) : error);
    }
  }

  /** Whom a code is sent to, as the form names them: not all register with a login. */
  private getLoginFieldValue(): unknown {
    const { login, defaultValues } = this.getRootModel().getData(["login", "defaultValues"]);
    const isEmail = ({ parameter, parameterValue }: DefaultValueRule) =>
      parameter === "type" && parameterValue === "email";
    return (
      login ||
      this.findSentValue(({ subtype }) => subtype === "login") ||
      this.findSentValue(({ type }) => type === "email") ||
      defaultValues?.find(isEmail)?.value ||
      this.findSentValue(({ type }) => type === "tel") ||
      null
    );
  }

  private findSentValue(isWanted: (field: FieldDescription) => boolean): unknown {
    const field = Object.values(this.screenModel.getParameters()).find(isWanted);
    return field && this.getValueFormField(field);
  }
}

/** A list in another language, or of another step, may no longer have what was chosen. */
const isOffered = ({ multiOptions }: FieldDescription, value: unknown) =>
  !multiOptions || !value || multiOptions.some((option) => isSameChoice(option.value, value));

/**
 * The site may make something else of what the player has entered, such as a login that nobody has yet. As long as it says
 * what it has said before, the player's entry counts.
 */
function isCorrected(field: FieldDescription, former: FieldDescription | undefined): boolean {
  const { type, value } = field;
  return (
    (isBox(type) ? value !== undefined : isAnswered(field, value)) &&
    !isSameChoice(value, former?.value ?? (isBox(type) ? false : ""))
  );
}

/** Whether the player can do anything about what stands in the field. */
const isEntered = ({ hidden, type }: FieldDescription) => !hidden && type !== "hidden" && type !== "document";

/** Under which the content of a file is kept; the field itself holds its name. */
const createDataKey = (name: string) => `${name}Data`;

/** Errors name their field without the links in its label, and of a whole paragraph the beginning. */
const quoteLabel = (label: string) => label.replace(/<[^>]*>/g, "").replace(/^(.{20,45})\s.{5,}$/su, "$1…");

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_FORM_SCREEN_CONTROLLER: WidgetFormScreenController;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** Agreements have to be read to their end before they can be accepted. */
    disableElementsForAgreementScreenInRegistration: boolean;
    baseAction: string | null;
    /** What fields begin with: rules or, for the registration, what is known of the player. */
    defaultValues: DefaultValueRule[] | { email?: string } | null;
    login: string | null;
    reCaptchaSiteKey: string | null;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    // What the player does in a form.
    WA_FORM_CHANGE_VALUE: FormValueChange;
    /** The name of the button. */
    WA_FORM_CLICK_BUTTON: string;
    WA_FORM_SEND: FormSendOptions | undefined;
    WA_FORM_SEND_CODE: undefined;
    /** The end of an agreement has been in sight. */
    WA_FORM_AGREEMENT_READ: undefined;
    WA_FORM_START_READ_FILE: { key: string; value: File };
    WA_FORM_COMPLETE_READ_FILE: { key: string; value: string };
    WA_FORM_READ_FILE_ERROR: { key: string; value: { text: string } };
  }
}
