/*
 * Draws the address form from settings: `changeAddressFields` gives the fields and their order,
 * and each name picks the control, its texts and its `Required` setting. Values and errors come
 * through the inherited form methods, and the client model is handed to the helpers that lock a
 * field or choose the country of the phone number. Title and cancel button appear only in a popup.
 */
import clsx from "clsx";
import { AccountFormContainer, type AccountFormModels } from "../../shared/account-form-container";
import { PageTitle } from "../../shared/page-title";
import { type AddressFieldName, type AddressFields, getPhoneCountry, isFixed } from "./model";

/** What browsers and phones call the texts that they can fill in. */
const AUTOFILL: Partial<Record<AddressFieldName, string>> = {
  firstName: "given-name",
  familyName: "family-name",
  address: "street-address",
  city: "address-level2",
  state: "address-level1",
  zipCode: "postal-code",
};

export class PokerWidgetChangeAddressContainer extends AccountFormContainer<AddressFields> {
  /**
   * The form's own two models are looked up in the widget's scope, but the client model in the
   * scope of the widgets page, limited to the three fields that are listed.
   */
  override models(): AccountFormModels {
    return {
      screenModel: { model: "POKER_WIDGET_CHANGE_ADDRESS_SCREEN_MODEL", scope: true },
      requestModel: { model: "POKER_WIDGET_CHANGE_ADDRESS_MODEL", scope: true },
      clientModel: {
        model: "POKER_WIDGET_CLIENT_MODEL",
        fields: ["countries", "userDetails", "userCountryId"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  override render() {
    const Scroll = this.getComponent("ScrollPanel");
    const isPopup = this.getScopeParam("screenType") === "POPUP";
    return this.renderPage(
      "poker-widget-change-address",
      <div class="poker-widget-change-address-content">
        <Scroll>
          {isPopup && <PageTitle className="title">{this.getLocalizedString("pw-ca-title")}</PageTitle>}
          {this.renderSpinner()}
          <div class="pw-change-address-fields">
            {this.getScopeParam("changeAddressFields").map((name) => this.renderField(name))}
          </div>
          <div class="buttons-holder">
            {!this.getScopeParam("hideButtonSave") &&
              this.renderButton(this.getLocalizedString("pw-ca-save"), {
                className: "poker-widget-change-phone-button success-button",
                onTouchTap: this.onOk,
              })}
            {isPopup &&
              this.renderButton(this.getLocalizedString("pw-ca-cancel"), {
                className: "poker-widget-change-phone-button cancel",
                onTouchTap: this.onClose,
              })}
          </div>
          {this.isPhone() && <div class="keyboard-space" />}
        </Scroll>
      </div>,
    );
  }

  renderField(name: AddressFieldName) {
    const title = this.getLocalizedString(`pw-ca-field-${name}`);
    // One result drives both the look and the control itself, so a field never looks editable
    // while it is locked.
    const disabled = isFixed(name, this.state.clientModel, this.getScopeParam("allowEditingOfFilledFields"));
    const field = {
      className: clsx(`${name}-field`, disabled && "not-editable"),
      label: this.renderLabel(name, title),
      error: this.getError(name, title),
      disabled,
    };
    if (name === "countryId") {
      return this.renderCountryField(name, field);
    }
    // One that is fixed is shown as the account has it: it may be from elsewhere.
    if (name === "phoneNumber" && !disabled) {
      // The spread has to come first: the class name after it replaces the plain one and contains
      // it. A missing number counts as an empty text and a missing country as 0.
      return this.renderTelephoneField(name, {
        ...field,
        className: clsx("telephone-input-text-field", field.className),
        country: getPhoneCountry(
          this.getValue("phoneNumber") ?? "",
          this.getValue("countryId") ?? 0,
          this.state.clientModel,
        ),
      });
    }
    // A locked phone number ends up here too; it has no autofill entry, so its `autoComplete` is
    // undefined. Only the first name asks for the focus, wherever it stands in the list.
    return this.renderTextField(name, {
      ...field,
      autoFocus: name === "firstName",
      autoComplete: AUTOFILL[name],
    });
  }

  /**
   * The name of the setting is built from that of the field, so `zipCode` is marked as required by
   * `zipCodeRequired`. A new field needs a setting and a title that follow the same pattern.
   */
  private renderLabel(name: AddressFieldName, title: string) {
    return (
      <>
        {this.getScopeParam(`${name}Required`) && (
          <span class="required">{this.getLocalizedString("pw-ca-field-required")}</span>
        )}
        <span>{this.getLocalizedString("pw-ca-field-label-format", [title])}</span>
      </>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetChangeAddressContainer: typeof PokerWidgetChangeAddressContainer;
  }
}
