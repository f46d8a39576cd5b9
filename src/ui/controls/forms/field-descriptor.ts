import type { ElementStyle } from "../../../runtime/components/contexts";
import type { FieldDescription } from "../../../runtime/names/form-fields";
import type { TextKey } from "../../../runtime/names/texts";
import type { CountryInfoData } from "../../../runtime/records/country-info-data";
import type { SelectRow } from "../select/select-items";
import type { InputProps } from "../text-fields/input";

/** A field of a form as widgets describe it: in the web API's words, and how it is shown. */
export interface FormFieldDescriptor extends FieldDescription {
  /** The name unless another one is given. */
  key?: string;
  /** Hears of the new value. Forms set it for their own fields. */
  handler?: InputProps["onChange"];
  /** A text; the errors of a group's fields by their names. */
  error?: unknown;
  showError?: boolean;
  showErrorInControl?: boolean;

  /** The keys of the texts, where "<name>-label" and "<name>-placeholder" don't fit. */
  labelKey?: TextKey;
  placeholderKey?: TextKey;
  useLabel?: boolean;
  usePlaceholder?: boolean;
  /** Stands before the label of a select box. */
  requiredText?: string;

  baseClassName?: string;
  className?: string;
  /** The control's props from the theme, or the name under which the theme has them; the field's key by default. */
  theme?: ElementStyle;
  themeKey?: string;
  autoFocus?: boolean;
  tabIndex?: number;

  // Text fields
  maxLength?: number;
  useClearButton?: boolean;
  /** Further props of the input. */
  componentTypeOptions?: Partial<InputProps>;
  /** The country of a phone number, where `telMask` doesn't name it, and the countries known. */
  countryId?: number | string;
  countries?: readonly CountryInfoData[] | null;

  /** The look of a check box. */
  variant?: string;

  /** The items of a select box, or the fields of a group. */
  items?: readonly SelectRow[] | readonly FormFieldDescriptor[];
  controlClassName?: string;
  popupClassName?: string;
  targetAnchorOther?: number;
  switchPlace?: boolean;
  useCheckbox?: boolean;
  useIcon?: boolean;
  icon?: string;

  imageUrl?: string;
}

export type FormFieldTable = Readonly<Record<string, FormFieldDescriptor>>;
