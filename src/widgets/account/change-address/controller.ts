import type { UserDetails } from "../../../webapi/parsers/users-data-parser";
import { AccountFormController } from "../../shared/account-form-controller";
import { AccountRequestController } from "../../shared/account-request-controller";
import type { FieldError, FieldErrors } from "../../shared/field-errors";
import { toPlainNumber } from "../../shared/phone-number";
import { type AddressFieldName, type AddressFields, createFields, isFixed } from "./model";
import { PhoneNumber } from "./phone-number";

type AddressData = Partial<Record<AddressFieldName, string>>;

export class PokerWidgetChangeAddressController extends AccountRequestController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_ADDRESS_CONTROLLER", "POKER_WIDGET_CHANGE_ADDRESS_MODEL");
  }

  /** The native client hears what the account says now. */
  async changeAddress(data: AddressData): Promise<void> {
    const attributes = await this.write("changeAddressRequested", () =>
      this.getWidgetsScopeParam("userWebService").changeUserDetails(data),
    );
    this.sendToClient("on-complete", attributes);
  }
}

export class PokerWidgetChangeAddressScreenController extends AccountFormController<AddressFields> {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_ADDRESS_SCREEN_CONTROLLER", "pw-ca-request-failed");
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CHANGE_ADDRESS_SCREEN_MODEL")!;
  }

  protected get requests() {
    return this.getScopeController("POKER_WIDGET_CHANGE_ADDRESS_CONTROLLER")!;
  }

  protected createFields = createFields;

  protected override getFieldNames(): readonly AddressFieldName[] {
    return this.getScopeParam("changeAddressFields");
  }

  protected override needsCountries(): boolean {
    return this.getFieldNames().includes("countryId");
  }

  /** The account tells its country by id, by name or both, and the name may be in another language than the list. */
  protected readAccount(details: UserDetails): Partial<AddressFields> {
    const texts = this.getFieldNames()
      .filter((name) => name !== "countryId" && details[name] !== undefined)
      .map((name) => [name, String(details[name] ?? "")]);
    const countryId = details.countryId || this.getClientModel()?.getUserCountryId();
    return { ...Object.fromEntries(texts), ...(countryId && { countryId }) };
  }

  protected submit(): Promise<void> {
    return this.send(async () => {
      const errors = this.getErrors();
      if (Object.keys(errors).length > 0) {
        this.screenModel.setErrors(errors);
        return;
      }
      await this.requests.changeAddress(this.getChangeAddressData());
      this.accept();
    });
  }

  getErrors(): FieldErrors {
    const errors: Record<string, FieldError> = {};
    for (const name of this.getFieldNames()) {
      const error = this.getFieldError(name);
      if (error) {
        errors[name] = { type: error };
      }
    }
    return errors;
  }

  private getFieldError(name: AddressFieldName) {
    const isRequired = this.getScopeParam(`${name}Required`);
    const details = this.getClientModel()?.getUserDetails();
    // What the player cannot change, they cannot mend either.
    if (isFixed(name, details, this.getScopeParam("allowEditingOfFilledFields"))) {
      return undefined;
    }
    if (name === "phoneNumber") {
      return this.getPhoneNumber().check(isRequired);
    }
    return isRequired && !this.screenModel.getParam(name) ? "pw-fe-required-error" : undefined;
  }

  private getPhoneNumber(): PhoneNumber {
    const { phoneNumber, countryId } = this.screenModel.getData(["phoneNumber", "countryId"]);
    const countries = this.getClientModel()?.getCountries();
    const country = this.getParam("countryHelper").getCountryById(countries, countryId);
    return new PhoneNumber(phoneNumber, country, this.getParam("helperModel"));
  }

  /** A number that nobody has begun to type is left out; everything else says what stands in its field. */
  getChangeAddressData(): AddressData {
    const data: AddressData = {};
    for (const name of this.getFieldNames()) {
      if (name !== "phoneNumber") {
        data[name] = String(this.screenModel.getParam(name) || "");
      } else if (!this.getPhoneNumber().isBlank()) {
        data.phoneNumber = toPlainNumber(this.screenModel.getPhoneNumber());
      }
    }
    return data;
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CHANGE_ADDRESS_CONTROLLER: PokerWidgetChangeAddressController;
    POKER_WIDGET_CHANGE_ADDRESS_SCREEN_CONTROLLER: PokerWidgetChangeAddressScreenController;
  }
}
