import type { FormProgress } from "../../../runtime/enums/form-progress";
import { dataModel } from "../../../runtime/models/data-model";
import type { ButtonDescription, FieldDescription } from "../../../runtime/names/form-fields";
import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";
import { type DependencyRules, type FormContent, settle } from "./dependencies";

/** Fills every field in whose description `parameter` is `parameterValue`. */
export interface DefaultValueRule {
  parameter: string;
  parameterValue: unknown;
  value?: unknown;
  /** Also a field that has a value. */
  important?: boolean;
}

/** Lays `parameters` over the description of every such field. */
export interface ForcedParameterRule {
  parameter: string;
  parameterValue: unknown;
  parameters: Partial<FieldDescription>;
}

export interface FormProps {
  /** Where the first step is, below the web API's address: "v2/registration". */
  baseAction: string | null;
  reCaptchaSiteKey: string | null;
  defaultValues: DefaultValueRule[] | null;
  forceParameters: ForcedParameterRule[] | null;
  /** Whom codes are sent to. */
  login: string | null;
  /** The token of the form's requests, as long as a step has none of its own. */
  auth: string | null;
  formToken: string | null;
  /** The widget around the form gets a new token. */
  authRequested: boolean | null;
}

export class WidgetFormRootModel extends entryRootModel(
  (): FormProps => ({
    baseAction: null,
    reCaptchaSiteKey: null,
    defaultValues: [],
    forceParameters: [],
    login: null,
    auth: null,
    formToken: null,
    authRequested: false,
  }),
) {}

export interface FormScreenFields {
  /** "validate-code" as soon as a code has been sent. */
  screenState: "validate-code" | null;
  formTitle: string | null;
  formDescription: string | null;
  formConfirm: string | null;
  formUnConfirm: string | null;
  formToken: string | null;
  formFieldFocus: string | null;
  formAction: string | null;
  formUrl: string | null;
  formMethod: string | null;
  /** The names of the step's fields, in the order in which they are shown. */
  formFields: string[];
  // By the names of the fields, those of earlier steps included.
  parameters: Record<string, FieldDescription>;
  values: Record<string, unknown>;
  errors: Record<string, string>;
  /** The fields that the player has filled in: nothing else writes into them. */
  edited: string[];
  showError: boolean;
  /** Raised with each try that has ended in errors: the player is led to the first one. */
  attempts: number;
  /** Raised when captchas have to be solved anew: an answer is good for one request. */
  captchaRound: number;
  /** What the step's fields need besides, by the names that the web API gives it. */
  needResources: string[];
  dependsList: DependencyRules;
  formAttributes: { name?: string | null; state?: FormProgress | null };
  /** How many steps follow. */
  remainActs: number;
  /** The agreement of the step has not been read to its end yet. */
  isAgreementUnread: boolean;
  formButtons: string[];
  buttons: Record<string, ButtonDescription>;
  /** Raised with each step that arrives. */
  stepCount: number;
  /** It has come by itself, in another language: the player may be writing. */
  isStepRepeated: boolean;
  /** Raised with each step that the player has not seen just before. */
  turnCount: number;
}

/** What belongs to one step alone. */
export const NO_STEP = {
  formTitle: null,
  formDescription: null,
  formConfirm: null,
  formUnConfirm: null,
  formToken: null,
  formFieldFocus: null,
  formFields: [],
  errors: {},
  showError: false,
  needResources: [],
  dependsList: {},
  formAttributes: {},
  remainActs: 0,
  isAgreementUnread: false,
  formButtons: [],
  buttons: {},
} satisfies Partial<FormScreenFields>;

/** The step on the screen, and what the player has entered so far. */
export class WidgetFormScreenModel extends widgetScreenModel(
  "WIDGET_FORM_SCREEN_MODEL",
  (): FormScreenFields => ({
    ...NO_STEP,
    screenState: null,
    formAction: null,
    formUrl: null,
    formMethod: null,
    parameters: {},
    values: {},
    edited: [],
    attempts: 0,
    captchaRound: 0,
    stepCount: 0,
    isStepRepeated: false,
    turnCount: 0,
  }),
) {
  getItemParameters(name: string): FieldDescription | null {
    return this.getParameters()[name] ?? null;
  }

  getValue(name: string): unknown {
    return this.getValues()[name] ?? null;
  }

  getError(name: string): string | null {
    return this.getErrors()[name] || null;
  }

  /** Also changes what depends on the field. */
  setValue(name: string, value: unknown): void {
    const values = this.getValues();
    if (values[name] !== value) {
      this.changeContent({ parameters: this.getParameters(), values: { ...values, [name]: value } }, [name]);
    }
  }

  /** Also changes what depends on the field. */
  setItemParameters(name: string, changes: Partial<FieldDescription>): void {
    const parameters = this.getParameters();
    const description = { name, ...parameters[name], ...changes };
    this.changeContent({ parameters: { ...parameters, [name]: description }, values: this.getValues() }, [name]);
  }

  /** `kept` are the fields whose values stay, whatever they depend on. */
  changeContent(content: FormContent, changed: readonly string[], kept?: ReadonlySet<string>): void {
    this.setParams(settle(this.getDependsList(), content, changed, kept) as Partial<FormScreenFields>);
  }

  setButton(name: string, changes: Partial<ButtonDescription>): void {
    const buttons = this.getButtons();
    this.setButtons({ ...buttons, [name]: { name, ...buttons[name], ...changes } });
  }
}

export interface FormRequestData {
  getSchemeRequested: boolean;
  sendCodeRequested: boolean;
  /** The names of the buttons whose requests are under way. */
  formSendButtonRequested: string[];
}

export class WidgetFormModel extends dataModel(
  "WIDGET_FORM_MODEL",
  (): FormRequestData => ({ getSchemeRequested: false, sendCodeRequested: false, formSendButtonRequested: [] }),
) {}

/** A button that can be pressed again after a while. */
export interface Countdown {
  /** Since when it counts. */
  sendTime: number;
  /** The seconds that are left, and all of them. */
  resendWaitTime: number;
  resendWaitTimeParam: number;
}

export interface FormTimerData {
  /** By the names of the buttons. What has run out is null. */
  buttonsResendTimers: Record<string, Countdown | null>;
}

export class WidgetFormTimerModel extends dataModel(
  "WIDGET_FORM_TIMER_MODEL",
  (): FormTimerData => ({ buttonsResendTimers: {} }),
) {
  getItemButtonsResendTimers(name: string): Countdown | null {
    return this.getButtonsResendTimers()[name] ?? null;
  }
}

declare module "../../../runtime/names/registry" {
  interface Models {
    WIDGET_FORM_SCREEN_MODEL: WidgetFormScreenModel;
    WIDGET_FORM_MODEL: WidgetFormModel;
    WIDGET_FORM_TIMER_MODEL: WidgetFormTimerModel;
  }
}
