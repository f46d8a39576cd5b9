/*
 * Draws the registration widget out of two models: the data of the registration itself and the
 * locales of the widgets' scope. models() names the fields that the render methods later read from
 * the state. The language selector depends on the step of the registration, the form on
 * readyForRegistration, so either can stand there without the other. The form is a widget of its
 * own: it gets the model's data as props, reshaped into rules for default and locked fields.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import type { LocalizationData } from "../../../launcher/localization/localization-model";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { FormProgress } from "../../../runtime/enums/form-progress";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import type { DefaultValueRule, ForcedParameterRule, FormProps } from "../form/model";
import type { RegistrationFields } from "./model";

/**
 * The keys are those of models(). Either model can be null, so whoever reads one here needs
 * optional chaining or a fallback.
 */
interface State {
  widgetRegistrationModel: RegistrationFields | null;
  pokerWidgetLocalizationModel: Pick<LocalizationData, "localeList" | "currentLocale"> | null;
}

/** The form with which players register, and on its first step a selector of languages. */
export class WidgetRegistrationContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  /**
   * The base's defaults are spread first, so that the two names below win over them. The class
   * names of the content and of the language button are built from baseClassName and change with
   * it.
   */
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_REGISTRATION_CONTAINER",
    baseClassName: "widget-registration",
  };

  override models(): ModelDeclarations {
    return {
      widgetRegistrationModel: {
        model: "WIDGET_REGISTRATION_MODEL",
        fields: [
          "login",
          "auth",
          "authRequested",
          "reCaptchaSiteKey",
          "identityProvider",
          "accessToken",
          "defaultValues",
          "referralCode",
          "affiliate",
          "registrationState",
          "continueRegistration",
          "readyForRegistration",
          "formCount",
          "hasLanguageSelector",
        ],
        scope: true,
      },
      pokerWidgetLocalizationModel: {
        model: "POKER_WIDGET_LOCALIZATION_MODEL",
        fields: ["localeList", "currentLocale"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  /**
   * clsx drops what is falsy: without a model, or with no login under way, only baseClassName is
   * left.
   */
  override getClassName(): string {
    return clsx(this.props.baseClassName, this.state.widgetRegistrationModel?.authRequested && "spinner-showed");
  }

  override renderContent(): ComponentChildren {
    return (
      <div class={`${this.props.baseClassName}-content`}>
        {this.showLanguageSelector() && this.renderLanguageSelector()}
        {this.renderWidgetFormContainer()}
      </div>
    );
  }

  // The languages

  showLanguageSelector(): boolean {
    // Without a model both values are missing and the answer is false. The selector goes as soon
    // as the registration leaves its first step.
    const { registrationState, hasLanguageSelector = false } = this.state.widgetRegistrationModel ?? {};
    return hasLanguageSelector && registrationState === FormProgress.START;
  }

  /** Whether the selector names the language beside its flag. */
  getLanguageText(): boolean {
    return false;
  }

  /**
   * The selector changes nothing itself: it shows currentLocale and reports a choice to
   * onLanguageSelectHandler. The theme's props are spread last and so override those above them.
   */
  renderLanguageSelector(): ComponentChildren {
    const LanguageSelector = this.getComponent("LANGUAGE_SELECTOR_CONTAINER");
    const { localeList, currentLocale } = this.state.pokerWidgetLocalizationModel ?? {};
    return (
      <LanguageSelector
        key="language"
        className={`${this.props.baseClassName}__button`}
        useArrow={true}
        useText={this.getLanguageText()}
        localeList={localeList}
        value={currentLocale}
        onSelectHandler={this.onLanguageSelectHandler}
        {...this.getThemeStyle("language")}
      />
    );
  }

  /**
   * An arrow function in a field keeps its "this" when it is handed over as a callback, and stays
   * the same function from one rendering to the next.
   */
  readonly onLanguageSelectHandler = (locale: string): void =>
    this.sendWidgetsScopeNotification("POKER_WIDGET_CHANGE_LOCALE", { locale });

  // The form

  /** Another player gets another form: the key takes the former one away, with all that stood in it. */
  renderWidgetFormContainer(): ComponentChildren {
    const registration = this.state.widgetRegistrationModel;
    // A missing model counts as not ready. The spinner is drawn in both branches, since a login
    // can also be under way while the form is there.
    return registration?.readyForRegistration ? (
      <div key={`widget-form-${registration.formCount}`} class="widget-form">
        {this.renderSpinner()}
        {this.getParam("pokerWidgets").render(PokerWidgetType.WT_FORM, {
          widgetKey: this.getScopeParam("formWidgetKey"),
          widgetProps: this.getFormProps(registration),
        })}
        {this.renderAfterWidgetFormChildren()}
      </div>
    ) : (
      this.renderSpinner()
    );
  }

  /** What a brand adds below the form. */
  renderAfterWidgetFormChildren(): ComponentChildren {
    return null;
  }

  /**
   * Runs with each rendering and builds new arrays each time, so comparing these props by
   * reference finds a change even where the values are the same.
   */
  private getFormProps(registration: RegistrationFields): Partial<FormProps> {
    const { auth, authRequested, login, reCaptchaSiteKey } = registration;
    return {
      baseAction: this.getBaseAction(registration),
      auth,
      authRequested,
      login,
      reCaptchaSiteKey,
      defaultValues: this.generateDefaultValues(registration),
      forceParameters: this.generateForceParameters(registration),
    };
  }

  /** Who registers with an account elsewhere has a form of their own, unless they go on with one. */
  private getBaseAction({ identityProvider, continueRegistration }: RegistrationFields): string {
    // With a provider and no continued registration the provider's API name is added after
    // "v2/registration/"; with continueRegistration set, the same player gets plain
    // "v2/registration".
    return identityProvider && !continueRegistration
      ? `v2/registration/${this.getParam("identityProviderEnum").getApiIdentityProvider(identityProvider)}`
      : "v2/registration";
  }

  generateDefaultValues({ accessToken, defaultValues, referralCode, affiliate }: RegistrationFields) {
    const rules: DefaultValueRule[] = [
      { parameter: "subtype", parameterValue: "accessToken", value: accessToken },
      { parameter: "type", parameterValue: "email", value: defaultValues?.email },
      { parameter: "subtype", parameterValue: "referralCode", value: referralCode },
      { parameter: "subtype", parameterValue: "bonusCode", value: affiliate },
    ];
    // Null, undefined and empty values give no rule: with only a referralCode of "abc", one rule
    // of the four is left.
    return rules.filter(({ value }) => value);
  }

  generateForceParameters({ affiliate }: RegistrationFields): ForcedParameterRule[] {
    // The field is locked only if there is an affiliate, and the same affiliate fills it through
    // generateDefaultValues, so it is not locked while empty.
    return affiliate && this.getParentScopeParam("readOnlyAffiliateCodeIfCodeFromGetParams")
      ? [{ parameter: "subtype", parameterValue: "bonusCode", parameters: { disabled: true } }]
      : [];
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_REGISTRATION_CONTAINER: typeof WidgetRegistrationContainer;
  }
}
