/*
 * Checks and gathers a form whose field descriptions and values are kept in separate tables. The
 * public steps for errors and data first merge the two for the keys in question, then ask the
 * shared rules field by field. Nothing is kept between calls, so the caller passes the tables each
 * time.
 */
import type { TextKey } from "../../../runtime/names/texts";
import { withRegistry } from "../../../runtime/registry-access";
import type { TextArguments } from "../../../runtime/text/fill";
import type { FormFieldDescriptor, FormFieldTable } from "./field-descriptor";
import { getFieldLabel } from "./field-drawing";
import { cleanPhoneNumber, collectErrors, findFieldError, findLengthError } from "./field-rules";

type Values = Readonly<Record<string, unknown>>;

/** Checks and collects the fields of a form that stands in the tables which `FormComponent` draws. */
export class FormComponentHelper extends withRegistry(Object) {
  override getLocalizedString(key: TextKey, args?: TextArguments): string {
    // Without a localization model the key itself is the text, so an error still comes out as a
    // message.
    return this.getLocalizationModel() ? super.getLocalizedString(key, args) : key;
  }

  getLabel(field: FormFieldDescriptor): string {
    return getFieldLabel(this, field);
  }

  /** The fields with their values. */
  generateFormParameters(keys: readonly string[], fields: FormFieldTable, values: Values): FormFieldTable {
    // The entry from `values` replaces a value in the description, even with undefined. Fields
    // outside `keys` stay in the table unchanged.
    const merged = keys.map((key) => [key, { ...fields[key], value: values[key] }]);
    return { ...fields, ...Object.fromEntries(merged) };
  }

  getErrorFormField(key: string, table: FormFieldTable): string | null {
    const field = table[key];
    // With `testMasks` a required phone number like "12__" counts as missing while "_" is its mask
    // character. No `repeated` is passed, so a confirming field is checked like any other.
    const error =
      field && (findFieldError(field, field.value, { testMasks: true }) ?? findLengthError(this, field, field.value));
    return error ? this.getLocalizedString(error, [this.getLabel(field)]) : null;
  }

  getFormErrors(keys: readonly string[], fields: FormFieldTable, values: Values): Record<string, string> {
    const table = this.generateFormParameters(keys, fields, values);
    return collectErrors(keys, (key) => this.getErrorFormField(key, table));
  }

  getConditionFormField(key: string, table: FormFieldTable): boolean {
    // A key that is not in the table counts as sent.
    return !table[key]?.unUse;
  }

  /** A phone number as others want it; forms send it as it was typed. */
  getPhoneNumberValue({ value, telMask, countries }: FormFieldDescriptor, raw = false): unknown {
    const country = this.getParam("countryHelper").getCountryById(countries, Number(telMask));
    // `raw` hands back the value untouched, of whatever type; otherwise the result is a string,
    // empty if only the dialling code was typed.
    return raw ? value : cleanPhoneNumber(value, country);
  }

  /**
   * Only dates are converted; an unknown key gives undefined.
   */
  getValueFormField(key: string, table: FormFieldTable): unknown {
    const { type, value } = table[key] ?? {};
    return type === "date" ? this.getParam("helperModel").convertDateToString(value) : value;
  }

  getFormData(keys: readonly string[], fields: FormFieldTable, values: Values): Record<string, unknown> {
    const table = this.generateFormParameters(keys, fields, values);
    const sent = keys.filter((key) => this.getConditionFormField(key, table));
    return Object.fromEntries(sent.map((key) => [key, this.getValueFormField(key, table)]));
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    formComponentHelper: FormComponentHelper;
  }
}
