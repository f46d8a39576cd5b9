/*
 * Sets up the verification form for a scope: parameter defaults, models, controllers, the
 * container and the style sheets. The checks of a field come from FIELDS, as two parameters for a
 * field that has a pattern, and the default list of shown fields comes from getVerificationFields,
 * so a subclass can change the form by overriding that method. The parent's set-up runs first
 * wherever a step is extended. The last class of the chain is what index.ts exports as default,
 * and the declaration at the end gives the parameters their types.
 */
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { registerControls } from "../../../ui/controls/control-set";
import { scrolling } from "../../../ui/controls/scroll";
import { inputFields } from "../../../ui/controls/text-fields/input-fields";
import accountForms from "../../shared/account-forms.scss?inline";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import accessForms from "../access-forms.scss?inline";
import {
  PokerWidgetUserVerificationController,
  PokerWidgetUserVerificationScreenController,
  PokerWidgetUserVerificationTimerController,
} from "./controller";
import { FIELD_NAMES, getField, type VerificationFieldName } from "./fields";
import {
  PokerWidgetUserVerificationModel,
  PokerWidgetUserVerificationScreenModel,
  PokerWidgetUserVerificationTimerModel,
} from "./model";
import { texts } from "./texts";
import { PokerWidgetUserVerificationContainer } from "./view";
import styles from "./view.scss?inline";

/** Players show who they are: the details that the operator asks for, and photos of their papers. */
export class PokerWidgetUserVerificationInitializer extends PermanentWidgetInitializer {
  constructor(widgetsScope: string) {
    super(
      widgetsScope,
      PokerWidgetType.USER_VERIFICATION,
      "POKER_WIDGET_USER_VERIFICATION_INITIALIZER",
      "PokerWidgetUserVerificationContainer",
      texts,
    );
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(inputFields, scrolling);
    for (const name of FIELD_NAMES) {
      const { required, pattern } = getField(name);
      // An empty pattern still counts, hence the test for undefined and not for truth: birthDate
      // has one and gets birthDateRequired and birthDatePattern. phoneNumber,
      // confirmBankAccountNumber and rulesConfirm have none and get neither parameter.
      if (pattern !== undefined) {
        this.registerScopeParamDefaults(scope, { [`${name}Required`]: required, [`${name}Pattern`]: pattern });
      }
    }
    // The two names given as strings must match the keys under which the screen model and the
    // screen controller are registered next.
    this.registerScopeParamDefaults(scope, {
      verificationFields: this.getVerificationFields(),
      use2FA: false,
      PokerWidgetUserVerificationContainer,
      widgetScreenModel: "POKER_WIDGET_USER_VERIFICATION_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_USER_VERIFICATION_SCREEN_CONTROLLER",
    });
    this.registerScopeModels(scope, {
      POKER_WIDGET_USER_VERIFICATION_MODEL: PokerWidgetUserVerificationModel,
      POKER_WIDGET_USER_VERIFICATION_SCREEN_MODEL: PokerWidgetUserVerificationScreenModel,
      POKER_WIDGET_USER_VERIFICATION_TIMER_MODEL: PokerWidgetUserVerificationTimerModel,
    });
    this.registerScopeControllers(scope, {
      POKER_WIDGET_USER_VERIFICATION_CONTROLLER: PokerWidgetUserVerificationController,
      POKER_WIDGET_USER_VERIFICATION_SCREEN_CONTROLLER: PokerWidgetUserVerificationScreenController,
      POKER_WIDGET_USER_VERIFICATION_TIMER_CONTROLLER: PokerWidgetUserVerificationTimerController,
    });
  }

  override initPokerWidgetQt(scope: string): void {
    super.initPokerWidgetQt(scope);
    this.registerScreenTypeOfDesign(scope);
  }

  /** In the order in which the form shows them. */
  getVerificationFields(): VerificationFieldName[] {
    return ["passportNum", "firstName", "familyName", "birthDate", "passportFile"];
  }
}

/**
 * The style sheets come in at this level: a class that extends the parent directly has to add its
 * own.
 */
export class BasePokerWidgetUserVerificationInitializer extends PokerWidgetUserVerificationInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { accountForms, accessForms, userVerification: styles });
  }
}

export class ZorvekPokerWidgetUserVerificationInitializer extends BasePokerWidgetUserVerificationInitializer {}

export class QuillfenPokerWidgetUserVerificationInitializer extends ZorvekPokerWidgetUserVerificationInitializer {}

declare module "../../../runtime/names/params" {
  // As types, both keys exist for each name in FIELDS, while initPokerWidgetDefault registers
  // values just for fields with a pattern.
  interface Params
    extends Record<`${VerificationFieldName}Required`, boolean>,
      Record<`${VerificationFieldName}Pattern`, string | null> {
    verificationFields: readonly VerificationFieldName[];
    /** The form is followed by a code that the player gets. */
    use2FA: boolean;
  }
}
