import type { ClientData } from "../../../launcher/session/client-model";
import { dataModel } from "../../../runtime/models/data-model";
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

/** What the session knows of the player and of the countries. */
type Session = Partial<Pick<ClientData, "userDetails" | "countries" | "userCountryId">> | null | undefined;

/** What an account has once may be for the operator alone to change. A country that the site has no more is to be chosen anew. */
export const isFixed = (name: AddressFieldName, session: Session, allowEditing: boolean): boolean =>
  !allowEditing && Boolean(session?.userDetails?.[name]) && (name !== "countryId" || Boolean(session?.userCountryId));

/**
 * Whose numbers the phone's is written like; 0 for any. Who lives elsewhere now may have kept theirs: it stays as it is until
 * they begin another one.
 */
export function getPhoneCountry(text: string, countryId: number, session: Session): number {
  const digits = text.replace(/\D/g, "");
  const { dialCode = "" } = session?.countries?.find(({ id }) => id === countryId) ?? {};
  const isFromElsewhere =
    !digits.startsWith(String(dialCode)) && (text.startsWith("+") || countryId !== session?.userCountryId);
  return session?.userDetails?.phoneNumber && digits.length > 1 && isFromElsewhere ? 0 : countryId;
}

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
