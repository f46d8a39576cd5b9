import { type Accessors, dataModel } from "../../runtime/models/data-model";
import type { PokerWidgetBaseModel } from "../../runtime/models/poker-widget-base-model";
import type { ModelName } from "../../runtime/names/registry";
import type { FieldErrors } from "./field-errors";

/** What every form shows, besides its own fields. */
export interface AccountFormData {
  /** The form holds what the account says and can be used. */
  screenReady: boolean;
  /** Somebody sees it. */
  isShown: boolean;
  errors: FieldErrors;
}

/** `F` are the fields of the form. */
export type AccountFormModel<F extends object> = PokerWidgetBaseModel<F & AccountFormData> &
  Accessors<AccountFormData> & {
    /** The fields of a new form. */
    createFields(): F;
  };

/** The model of a form with these fields, to be extended. */
export function accountFormModel<F extends object>(type: ModelName, createFields: () => F) {
  const Model = dataModel(type, (): F & AccountFormData => ({
    screenReady: false,
    isShown: false,
    errors: {},
    ...createFields(),
  }));
  Object.assign(Model.prototype, { createFields });
  return Model as unknown as new (
    scope: string,
  ) => AccountFormModel<F> & Accessors<F>;
}
