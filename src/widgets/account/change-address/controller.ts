/*
 * Checks the address form and writes it to the player's account through the user web service. The
 * screen controller takes the field values from the account, looks for errors and, when there are
 * none, hands the request controller a function that collects the form's data. The request
 * controller gives the inherited writeToAccount both the write and a test of whether an account
 * holds the same values, then tells the native client the answer's attributes. The two are joined
 * only by their registered names in the scope, so both must be registered before a form is
 * submitted.
 */
import { countries, type Need, userDetails } from "../../../launcher/session/needs";
import type { UserDetails } from "../../../webapi/parsers/users-data-parser";
import { AccountFormController, type FieldChange } from "../../shared/account-form-controller";
import { AccountRequestController, readAttributes } from "../../shared/account-request-controller";
import type { FieldError, FieldErrors } from "../../shared/field-errors";
import { PhoneNumber, toPlainNumber } from "../../shared/phone-number";
import { type AddressFieldName, type AddressFields, getPhoneCountry, isFixed } from "./model";

/**
 * Every value is text, the country's id too, so comparing with an account needs a conversion. A
 * name that is absent is neither sent nor compared.
 */
type AddressData = Partial<Record<AddressFieldName, string>>;

export class PokerWidgetChangeAddressController extends AccountRequestController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_ADDRESS_CONTROLLER", "POKER_WIDGET_CHANGE_ADDRESS_MODEL");
  }

  /** The native client hears what the account says now. */
  async changeAddress(getData: () => AddressData): Promise<void> {
    // Not a constant: the write below collects the values again, and the comparison after it must
    // see the set that was sent.
    let data = getData();
    const answer = await this.writeToAccount(
      "changeAddressRequested",
      data,
      () => {
        // Replaces the first reading, so that the saved check compares the account with these
        // values and not with older ones.
        data = getData();
        return this.getWidgetsScopeParam("userWebService").changeUserDetails(data);
      },
      (account) =>
        Object.entries(data).every(([name, value]) => this.isSaved(name as AddressFieldName, value, account)),
      { readFirst: this.readFirst },
    );
    // Reached only when the write has resolved; a rejection goes on to the caller and the client
    // gets no "on-complete".
    this.sendToClient("on-complete", readAttributes(answer));
  }

  /** The account may tell its country by name alone. */
  private isSaved(name: AddressFieldName, value: string, account: UserDetails): boolean {
    // With "49" to save and an account that has no id, country 49 is looked up in the list and its
    // name is compared with the account's.
    if (name === "countryId" && !account.countryId) {
      // Hides the imported need of the same name: here it is the list itself.
      const countries = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getCountries();
      return this.getParam("countryHelper").getCountryById(countries, Number(value))?.name === account.country;
    }
    // A missing attribute counts as empty text, so a cleared field matches an account without one.
    // A numeric id such as 49 becomes "49".
    const saved = String(account[name] ?? "");
    // The value comes from getChangeAddressData already plain, so only the account's number is
    // converted. Elsewhere, spaces at the ends make no difference.
    return name === "phoneNumber" ? toPlainNumber(saved) === value : saved.trim() === value.trim();
  }
}

export class PokerWidgetChangeAddressScreenController extends AccountFormController<AddressFields> {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_ADDRESS_SCREEN_CONTROLLER", "pw-ca-request-failed");
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CHANGE_ADDRESS_SCREEN_MODEL")!;
  }

  protected get requests(): PokerWidgetChangeAddressController {
    return this.getScopeController("POKER_WIDGET_CHANGE_ADDRESS_CONTROLLER")!;
  }

  protected override getFieldNames(): readonly AddressFieldName[] {
    return this.getScopeParam("changeAddressFields");
  }

  /**
   * The list of countries is asked for only when the form has a country to choose; the user's
   * details are needed in both cases.
   */
  protected override getNeeds(): readonly Need[] {
    return this.getFieldNames().includes("countryId") ? [userDetails, countries] : [userDetails];
  }

  /** The account tells its country by id, by name or both, and the name may be in another language than the list. */
  protected override readAccount(details: UserDetails): Partial<AddressFields> {
    // An attribute that is undefined is left out of the result, while null becomes empty text.
    const texts = this.getFieldNames()
      .filter((name) => name !== "countryId" && details[name] !== undefined)
      .map((name) => [name, String(details[name] ?? "")]);
    // Given even when the form shows no country field, because getPhoneCountry works from the
    // form's country; 0 stands for none.
    return { ...Object.fromEntries(texts), countryId: this.getClientModel()?.getUserCountryId() ?? 0 };
  }

  /**
   * Errors end the attempt before any request is made, and accept runs only after the write has
   * resolved.
   */
  protected submit(): Promise<void> {
    return this.send(async () => {
      const errors = this.getErrors();
      if (Object.keys(errors).length > 0) {
        this.screenModel.setErrors(errors);
        return;
      }
      // Passes a function rather than its result, so that the values can be collected again at the
      // moment of the write.
      await this.requests.changeAddress(() => this.getChangeAddressData());
      this.accept();
    });
  }

  /**
   * An empty result is what lets submit go on. Only the fields the form is set to show are
   * checked.
   */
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
    // The parameter's name is built from the field's: "city" reads "cityRequired".
    const isRequired = this.getScopeParam(`${name}Required`);
    // What the player cannot change, they cannot mend either.
    if (this.isFixed(name)) {
      return undefined;
    }
    if (name === "phoneNumber") {
      // The account may have one that the field has no format for, such as that of a landline.
      const isOwn = !this.isEdited(name) && Boolean(this.getClientModel()?.getUserDetails()?.phoneNumber);
      // A number that was edited, or typed where the account had none, must pass the format check,
      // which also decides whether an empty one is allowed.
      return isOwn ? undefined : this.getPhoneNumber().check(isRequired);
    }
    // Country id 0 is falsy, so an unchosen country is reported just like empty text.
    return isRequired && !this.screenModel.getParam(name) ? "pw-fe-required-error" : undefined;
  }

  private isFixed(name: AddressFieldName): boolean {
    return isFixed(name, this.getClientModel()?.getData(), this.getScopeParam("allowEditingOfFilledFields"));
  }

  /** No field that the player cannot finish is theirs. */
  protected override isEdited(name: AddressFieldName): boolean {
    return super.isEdited(name) && !this.isFixed(name);
  }

  /** What is typed over a number from elsewhere begins one of the country where the player lives. */
  protected override changeField(change: FieldChange): void {
    // Must come before super.changeField, as getPhoneCountry judges by the number still in the
    // model. If that one is from elsewhere, typing "+4" over it passes on "4"; a pasted "+49151"
    // does not match the pattern and stays whole.
    const isBegun = change.name === "phoneNumber" && /^\+\d$/.test(String(change.value)) && !this.getPhoneCountry();
    super.changeField(isBegun ? { ...change, value: String(change.value).slice(1) } : change);
  }

  private getPhoneCountry(): number {
    const { phoneNumber, countryId } = this.screenModel.getData(["phoneNumber", "countryId"]);
    // If the account has a number and the chosen country's dial code is 49, "+44 20" gives 0,
    // while "+49 151" gives that country's id.
    return getPhoneCountry(phoneNumber, countryId, this.getClientModel()?.getData());
  }

  /**
   * Built anew on each call, so that the check and the data to send both follow the text and
   * country now in the form.
   */
  private getPhoneNumber(): PhoneNumber {
    const countries = this.getClientModel()?.getCountries();
    const country = this.getParam("countryHelper").getCountryById(countries, this.getPhoneCountry());
    return new PhoneNumber(this.screenModel.getPhoneNumber(), country, this.getParam("helperModel"));
  }

  /** A field without a phone number is left out; every other one says what stands in it. */
  getChangeAddressData(): AddressData {
    const data: AddressData = {};
    const phoneNumber = this.getPhoneNumber().toPlain();
    for (const name of this.getFieldNames()) {
      if (name !== "phoneNumber") {
        // Turns country id 0 into empty text rather than "0".
        data[name] = String(this.screenModel.getParam(name) || "");
      } else if (phoneNumber) {
        // With the key left out, isSaved is not asked about the phone number either.
        data.phoneNumber = phoneNumber;
      }
    }
    return data;
  }
}

/**
 * Merges the two names into the shared registry's types, which gives lookups by these names their
 * classes.
 */
declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CHANGE_ADDRESS_CONTROLLER: PokerWidgetChangeAddressController;
    POKER_WIDGET_CHANGE_ADDRESS_SCREEN_CONTROLLER: PokerWidgetChangeAddressScreenController;
  }
}
