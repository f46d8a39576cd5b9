import { operator } from "#operator";
import type { ApiErrorObject } from "../../../../runtime/errors";
import { readFlag } from "../../../../runtime/records/attributes";
import type { ServerFormElement } from "../../../../ui/screens/server-form/widgets-form-component";

/** A field of a form, or a button that sends it or opens `href`. */
export interface PaymentFormElement extends ServerFormElement {
  href?: string;
}

/** A form with which a payment goes on. */
export interface PaymentForm {
  action?: string;
  method?: string;
  enctype?: string;
  /** One of `formTargets`. */
  target?: string;
  /** It goes off without being shown. */
  autosubmit?: boolean;
  description?: string;
  errors?: ApiErrorObject[];
  /**
   * Written by somebody who is not trusted: it goes out without the session's token. With it, a form for the web API could
   * do there whatever its writer wants, such as send the player's money away.
   */
  isForeign?: boolean;
  elements?: Record<string, PaymentFormElement>;
}

/** "blank": the browser posts it into a window of its own. "self": it is a request, whose answer is that of a payment. */
export const formTargets = operator.paymentFormTargets ?? { blank: "_blank", self: "_self" };

/** What is sent of a form, by the names of its elements. */
export const getFormValues = ({
  elements = {},
}: {
  elements?: PaymentForm["elements"] | PaymentFormElement[];
}): Record<string, string> => Object.fromEntries(Object.values(elements).map(({ name, value }) => [name, value ?? ""]));

/** The elements with what the player has chosen, as they are shown and sent. */
export function fillIn({ elements = {} }: PaymentForm, values: Readonly<Record<string, string>>): PaymentFormElement[] {
  return Object.values(elements).map((element) => {
    const value = values[element.name] || element.value;
    const options = element.multiOptions && Object.keys(element.multiOptions);
    const { required, copy_button } = element;
    const flags = { required: readFlag(required), copy_button: readFlag(copy_button) };
    return { ...element, ...flags, value: !options || options.includes(value ?? "") ? value : (options[0] ?? "") };
  });
}
