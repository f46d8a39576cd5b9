import type { Accessors } from "../../runtime/models/data-model";
import type { PokerWidgetBaseModel } from "../../runtime/models/poker-widget-base-model";
import type { ModelName } from "../../runtime/names/registry";
import type { FieldErrors } from "./field-errors";
import { type WidgetScreenData, widgetScreenModel } from "./screen-model";

/** What every form shows, besides its own fields. */
export interface AccountFormData extends WidgetScreenData {
  errors: FieldErrors;
  /** How often the player has sent the form, with whatever result. */
  attempts: number;
}

/** `F` are the fields of the form. */
export type AccountFormModel<F extends object> = PokerWidgetBaseModel<F & AccountFormData> &
  Accessors<AccountFormData> & {
    /** The fields of a new form. */
    createFields(): F;
  };

/** The model of a form with these fields, to be extended. */
export function accountFormModel<F extends object>(type: ModelName, createFields: () => F) {
  const Model = widgetScreenModel(type, () => ({ errors: {}, attempts: 0, ...createFields() }));
  Object.assign(Model.prototype, { createFields });
  return Model as unknown as new (
    scope: string,
  ) => AccountFormModel<F> & Accessors<F>;
}
