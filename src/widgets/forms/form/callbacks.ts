import type { FormProgress } from "../../../runtime/enums/form-progress";
import type { ApiErrorObject } from "../../../runtime/errors";
import type { FieldDescription } from "../../../runtime/names/form-fields";
import type { UserDetails } from "../../../webapi/parsers/users-data-parser";

/** By the names of the fields, those of earlier steps included. */
export interface FormEntries {
  parameters: Readonly<Record<string, FieldDescription>>;
  values: Readonly<Record<string, unknown>>;
}

/** A step of the form has arrived, or the form is done. */
export interface FormResponse extends FormEntries {
  formState: FormProgress | null;
  formName: string | null;
  formToken: string | null;
  /** What has been entered is good for a login. */
  allowedLogin: boolean;
  /** The account that the last step has led to. */
  player: UserDetails | null;
}

/** The web API has found something wrong with fields. */
export interface FormRefusal extends FormEntries {
  errors: Readonly<Record<string, ApiErrorObject>>;
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    // What a form tells the widget around it, in the scope of the form's own entry.
    WA_FORM_CALLBACK_RESPONSE_FORM: FormResponse;
    WA_FORM_CALLBACK_ERROR_FROM_RESPONSE: FormRefusal;
    WA_FORM_CALLBACK_CLOSE: undefined;
  }
}
