/*
 * Turns the source that a form field names into rows for a select box. Three sources are lists of
 * the site, filtered where not every entry may be chosen; otherwise the field's own options are
 * used. A list that has not arrived gives undefined, while one with no fitting entry gives an
 * empty array, and callers can tell the two apart.
 */
import type { ClientData } from "../../../launcher/session/client-model";
import type { FieldDescription } from "../../../runtime/names/form-fields";
import type { CurrencyInfoData } from "../../../runtime/records/currency-info-data";
import type { SelectRow } from "../../../ui/controls/select/select-items";
import { FormSelectBoxSource } from "./description";

/** The site's own lists, as soon as they are there. */
export interface ChoiceLists extends Partial<Pick<ClientData, "countries">> {
  affiliateBonusCode?: readonly { code: string | number }[] | null;
  currencyList?: readonly CurrencyInfoData[] | null;
}

const toRow = (value: string | number, text: string): SelectRow => ({ key: value, value, text });

/** What a field offers; nothing while that is on its way. */
export function getChoices(
  { name, resourceType, multiOptions }: FieldDescription,
  { countries, affiliateBonusCode, currencyList }: ChoiceLists,
): SelectRow[] | undefined {
  switch (resourceType) {
    case FormSelectBoxSource.COUNTRY:
      return countries?.filter(({ registrationEnabled }) => registrationEnabled).map(({ id, name }) => toRow(id, name));
    case FormSelectBoxSource.CURRENCY:
      // The field's name picks the rule: preferredCurrencyIso needs allowAsPreferred without
      // onlyForExchange, other names need allowTableCreation. An empty fullName falls back to the
      // code, so EUR reads "EUR".
      return currencyList
        ?.filter(({ allowTableCreation, allowAsPreferred, onlyForExchange }) =>
          name === "preferredCurrencyIso" ? allowAsPreferred && !onlyForExchange : allowTableCreation,
        )
        .map(({ isoCode, fullName }) => toRow(isoCode, fullName || isoCode));
    case FormSelectBoxSource.AFFILIATE_BONUS_CODE:
      return affiliateBonusCode?.map(({ code }) => toRow(code, String(code)));
    default:
      return multiOptions?.map(({ value, label }) => toRow(value, label));
  }
}
