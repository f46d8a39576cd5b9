/*
 * Sets up the widget through which a player gets another password: its texts, form controls,
 * default params, models and controllers, all registered for one scope. Setup runs down a chain of
 * subclasses, each calling its parent first; the base class registers behaviour, and the next one
 * adds the style sheets. The last class in the chain is the one the folder exports. Models and
 * controllers are registered under string names, and the params refer to them by those same names.
 */
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { registerControls } from "../../../ui/controls/control-set";
import { scrolling } from "../../../ui/controls/scroll";
import { selectBoxes } from "../../../ui/controls/select/select-boxes";
import { textFields } from "../../../ui/controls/text-fields";
import accountForms from "../../shared/account-forms.scss?inline";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import accessForms from "../access-forms.scss?inline";
import {
  PokerWidgetForgotPasswordController,
  PokerWidgetForgotPasswordScreenController,
  PokerWidgetForgotPasswordTimerController,
} from "./controller";
import {
  ForgotPasswordMode,
  type PasswordFields,
  PasswordRestoreType,
  PokerWidgetForgotPasswordModel,
  PokerWidgetForgotPasswordScreenModel,
  PokerWidgetForgotPasswordTimerModel,
} from "./model";
import { texts } from "./texts";
import { PokerWidgetForgotPasswordContainer } from "./view";

/** Another password for somebody who cannot log in: by a link in a mail, or by a code that comes to their phone. */
export class PokerWidgetForgotPasswordInitializer extends PermanentWidgetInitializer {
  /**
   * The caller chooses just the widgets scope; widget type, initializer name, container name and
   * text tables are fixed here and so hold for the subclasses too, none of which has its own
   * constructor.
   */
  constructor(widgetsScope: string) {
    super(
      widgetsScope,
      PokerWidgetType.FORGOT_PASSWORD,
      "POKER_WIDGET_FORGOT_PASSWORD_INITIALIZER",
      "PokerWidgetForgotPasswordContainer",
      texts,
    );
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(textFields, selectBoxes, scrolling);
    // Restoring goes by mail unless a param says otherwise, while the screen model's own
    // passwordRestoreType starts as null. The two string names at the end must match keys
    // registered below; renaming one side alone breaks the link between them.
    this.registerScopeParamDefaults(scope, {
      screenType: "POPUP",
      baseWidth: 500,
      passwordRestoreType: PasswordRestoreType.EMAIL,
      useCountrySelector: true,
      hideTitle: false,
      mode: ForgotPasswordMode.NONE,
      nick: "",
      PokerWidgetForgotPasswordContainer,
      widgetScreenModel: "POKER_WIDGET_FORGOT_PASSWORD_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_FORGOT_PASSWORD_SCREEN_CONTROLLER",
    });
    this.registerScopeModels(scope, {
      POKER_WIDGET_FORGOT_PASSWORD_MODEL: PokerWidgetForgotPasswordModel,
      POKER_WIDGET_FORGOT_PASSWORD_SCREEN_MODEL: PokerWidgetForgotPasswordScreenModel,
      POKER_WIDGET_FORGOT_PASSWORD_TIMER_MODEL: PokerWidgetForgotPasswordTimerModel,
    });
    this.registerScopeControllers(scope, {
      POKER_WIDGET_FORGOT_PASSWORD_CONTROLLER: PokerWidgetForgotPasswordController,
      POKER_WIDGET_FORGOT_PASSWORD_SCREEN_CONTROLLER: PokerWidgetForgotPasswordScreenController,
      POKER_WIDGET_FORGOT_PASSWORD_TIMER_CONTROLLER: PokerWidgetForgotPasswordTimerController,
    });
  }
}

export class BasePokerWidgetForgotPasswordInitializer extends PokerWidgetForgotPasswordInitializer {
  /**
   * The parent's setup carries no styles, so a class that extends the parent directly gets none of
   * these sheets. The "?inline" imports yield the CSS as strings, which take effect through this
   * call.
   */
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { accountForms, accessForms });
  }
}

export class ZorvekPokerWidgetForgotPasswordInitializer extends BasePokerWidgetForgotPasswordInitializer {}

export class QuillfenPokerWidgetForgotPasswordInitializer extends ZorvekPokerWidgetForgotPasswordInitializer {}

declare module "../../../runtime/names/params" {
  // Merges into the shared Params interface at compile time and emits no code. NonNullable strips
  // the null that the screen model allows, so a param must name a real restore type.
  interface Params {
    passwordRestoreType: NonNullable<PasswordFields["passwordRestoreType"]>;
    /** The player says whose numbers their phone's is written like. */
    useCountrySelector: boolean;
    /** A `ForgotPasswordMode`. */
    mode: number;
  }
}
