import { dataModel } from "../../../runtime/models/data-model";
import type { UserDetails } from "../../../webapi/parsers/users-data-parser";
import { accountFormModel } from "../../shared/account-form-model";

export interface AddressFields {
  /** As the field shows it: places that are left to fill hold a "_". */
  phoneNumber: string;
  firstName: string;
  familyName: string;
  address: string;
  city: string;
  state: string;
  zipCode: string;
  /** 0 for none. */
  countryId: number;
}

export type AddressFieldName = keyof AddressFields;

/** What an account has once may be for the operator alone to change. */
export const isFixed = (name: AddressFieldName, details: UserDetails | null | undefined, allowEditing: boolean) =>
  !allowEditing && Boolean(details?.[name]);

export class PokerWidgetChangeAddressScreenModel extends accountFormModel(
  "POKER_WIDGET_CHANGE_ADDRESS_SCREEN_MODEL",
  (): AddressFields => ({
    phoneNumber: "",
    firstName: "",
    familyName: "",
    address: "",
    city: "",
    state: "",
    zipCode: "",
    countryId: 0,
  }),
) {}

export class PokerWidgetChangeAddressModel extends dataModel("POKER_WIDGET_CHANGE_ADDRESS_MODEL", () => ({
  changeAddressRequested: false,
})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_CHANGE_ADDRESS_MODEL: PokerWidgetChangeAddressModel;
    POKER_WIDGET_CHANGE_ADDRESS_SCREEN_MODEL: PokerWidgetChangeAddressScreenModel;
  }
}
