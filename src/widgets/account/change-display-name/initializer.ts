/*
 * Puts the display name form together for one scope: default settings, models, controllers and the
 * view. The work is layered over classes: the first registers everything but the styles, the next
 * adds the style sheets, and the last two only pass this on. The last one is what index.ts exports
 * as the default.
 */
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { registerControls } from "../../../ui/controls/control-set";
import { inputFields } from "../../../ui/controls/text-fields/input-fields";
import accountForms from "../../shared/account-forms.scss?inline";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import { PokerWidgetChangeDisplayNameController, PokerWidgetChangeDisplayNameScreenController } from "./controller";
import { PokerWidgetChangeDisplayNameModel, PokerWidgetChangeDisplayNameScreenModel } from "./model";
import { texts } from "./texts";
import { PokerWidgetChangeDisplayNameContainer } from "./view";
import styles from "./view.scss?inline";

/** A small window in which the player gives themselves another name. */
export class PokerWidgetChangeDisplayNameInitializer extends PermanentWidgetInitializer {
  constructor(widgetsScope: string) {
    super(
      widgetsScope,
      PokerWidgetType.CHANGE_DISPLAY_NAME,
      // The name of the address form's as well: each stands in a scope of its own.
      "POKER_WIDGET_CHANGE_ADDRESS_INITIALIZER",
      "PokerWidgetChangeDisplayNameContainer",
      texts,
    );
  }

  /**
   * Each subclass calls super first and then adds its own part, so whatever the base class sets up
   * is there before the form's registrations.
   */
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(inputFields);
    // These are defaults; a setting registered for the widget takes precedence. The two values
    // widgetScreenModel and widgetScreenController are names, not classes, and must match the keys
    // registered below.
    this.registerScopeParamDefaults(scope, {
      screenType: "POPUP",
      baseWidth: 400,
      baseHeight: 210,
      onlyOneChangeIsAvailable: false,
      closable: true,
      showDisplayNameLabel: false,
      hideTitle: false,
      needValidationDisplayName: false,
      PokerWidgetChangeDisplayNameContainer,
      widgetScreenModel: "POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_CONTROLLER",
    });
    // The keys must equal the names that the classes in model.ts pass on and that the screen
    // controller looks up, since it relies on finding its model without a check.
    this.registerScopeModels(scope, {
      POKER_WIDGET_CHANGE_DISPLAY_NAME_MODEL: PokerWidgetChangeDisplayNameModel,
      POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_MODEL: PokerWidgetChangeDisplayNameScreenModel,
    });
    // The screen controller fetches the request controller by the first of these names, so both
    // have to be in the same scope.
    this.registerScopeControllers(scope, {
      POKER_WIDGET_CHANGE_DISPLAY_NAME_CONTROLLER: PokerWidgetChangeDisplayNameController,
      POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_CONTROLLER: PokerWidgetChangeDisplayNameScreenController,
    });
  }
}

/**
 * The styles are added apart from the rest, so a class that extends the parent directly gets the
 * form without these style sheets.
 */
export class BasePokerWidgetChangeDisplayNameInitializer extends PokerWidgetChangeDisplayNameInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { accountForms, changeDisplayName: styles });
  }
}

/**
 * Adds nothing of its own; it is a place in the chain where settings or registrations can be
 * overridden.
 */
export class ZorvekPokerWidgetChangeDisplayNameInitializer extends BasePokerWidgetChangeDisplayNameInitializer {}

export class QuillfenPokerWidgetChangeDisplayNameInitializer extends ZorvekPokerWidgetChangeDisplayNameInitializer {}

/**
 * Makes the settings known to the typed lookup by name, so getScopeParam("closable") is checked
 * when compiling.
 */
declare module "../../../runtime/names/params" {
  interface Params {
    /** The form warns that the name cannot be changed again. */
    onlyOneChangeIsAvailable: boolean;
    /** The player may leave without a new name. */
    closable: boolean;
    /**
     * The label is shown above all for the eye: without it the field still carries the name as its
     * aria-label.
     */
    showDisplayNameLabel: boolean;
    hideTitle: boolean;
    /** The brand has rules of its own for names. */
    needValidationDisplayName: boolean;
  }
}
