/*
 * Registers what the change-address widget needs in a scope: controls, parameter defaults, models
 * and controllers. The names used as keys here are the ones by which the controllers find each
 * other and their models, so they must agree with those in the controller and model classes. Each
 * override calls its super method first and then adds its own part. The classes form a chain in
 * which the first does nearly all the work, the next adds the style sheet, and the last is the
 * widget's default export.
 */
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { registerControls } from "../../../ui/controls/control-set";
import { scrolling } from "../../../ui/controls/scroll";
import { selectBoxes } from "../../../ui/controls/select/select-boxes";
import { textFields } from "../../../ui/controls/text-fields";
import accountForms from "../../shared/account-forms.scss?inline";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import { PokerWidgetChangeAddressController, PokerWidgetChangeAddressScreenController } from "./controller";
import { type AddressFieldName, PokerWidgetChangeAddressModel, PokerWidgetChangeAddressScreenModel } from "./model";
import { texts } from "./texts";
import { PokerWidgetChangeAddressContainer } from "./view";

/** Where the player lives, and the number they are reached at. */
export class PokerWidgetChangeAddressInitializer extends PermanentWidgetInitializer {
  /**
   * The container's name given here is also the key under which the defaults below register the
   * component, so the two must stay the same.
   */
  constructor(widgetsScope: string) {
    super(
      widgetsScope,
      PokerWidgetType.CHANGE_ADDRESS,
      "POKER_WIDGET_CHANGE_ADDRESS_INITIALIZER",
      "PokerWidgetChangeAddressContainer",
      texts,
    );
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(textFields, selectBoxes, scrolling);
    // The "Required" flags count only for fields listed in changeAddressFields: stateRequired is
    // true, yet the default list has no state, so its absence is no error.
    this.registerScopeParamDefaults(scope, {
      phoneNumberRequired: false,
      firstNameRequired: false,
      familyNameRequired: false,
      addressRequired: true,
      cityRequired: true,
      stateRequired: true,
      zipCodeRequired: true,
      countryIdRequired: true,
      allowEditingOfFilledFields: false,
      hideButtonSave: false,
      changeAddressFields: this.getChangeAddressFields(),
      PokerWidgetChangeAddressContainer,
      widgetScreenModel: "POKER_WIDGET_CHANGE_ADDRESS_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_CHANGE_ADDRESS_SCREEN_CONTROLLER",
    });
    // The screen model's key must equal the widgetScreenModel value above.
    this.registerScopeModels(scope, {
      POKER_WIDGET_CHANGE_ADDRESS_MODEL: PokerWidgetChangeAddressModel,
      POKER_WIDGET_CHANGE_ADDRESS_SCREEN_MODEL: PokerWidgetChangeAddressScreenModel,
    });
    // The screen controller finds the request controller under the first of these keys, and
    // widgetScreenController above names the second.
    this.registerScopeControllers(scope, {
      POKER_WIDGET_CHANGE_ADDRESS_CONTROLLER: PokerWidgetChangeAddressController,
      POKER_WIDGET_CHANGE_ADDRESS_SCREEN_CONTROLLER: PokerWidgetChangeAddressScreenController,
    });
  }

  override initPokerWidgetQt(scope: string): void {
    super.initPokerWidgetQt(scope);
    this.registerScreenTypeOfDesign(scope);
  }

  /** In the order in which the form shows them. */
  getChangeAddressFields(): AddressFieldName[] {
    // The same list decides what is checked and sent, so a name that is not here takes no part in
    // either.
    return ["countryId", "city", "address", "zipCode", "phoneNumber"];
  }
}

/**
 * The style sheet is imported as text and has no effect until it is added here. A class that
 * extends the parent directly does not get it from this step.
 */
export class BasePokerWidgetChangeAddressInitializer extends PokerWidgetChangeAddressInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { accountForms });
  }
}

/**
 * Adds nothing of its own; it is a link in the chain.
 */
export class ZorvekPokerWidgetChangeAddressInitializer extends BasePokerWidgetChangeAddressInitializer {}

/**
 * Behaves as its parents do; an override placed here would reach the default export alone.
 */
export class QuillfenPokerWidgetChangeAddressInitializer extends ZorvekPokerWidgetChangeAddressInitializer {}

declare module "../../../runtime/names/params" {
  // Derived from the field names: a field added to AddressFields gets its "Required" parameter
  // type with it, but a default must still be registered.
  interface Params extends Record<`${AddressFieldName}Required`, boolean> {
    changeAddressFields: readonly AddressFieldName[];
    /** The player may also change what the account already has. */
    allowEditingOfFilledFields: boolean;
    /** The native client has a button of its own. */
    hideButtonSave: boolean;
  }
}
