import type { RegistryAccess } from "../../../../runtime/registry-access";
import { checkAddress } from "../../../shared/outside-address";
import { getOpener } from "../../../shared/window-opener";
import type { PaymentForm } from "./server-form";

/**
 * Posts a form as the browser does, into a window of its own or the frame with the given name: once and at once, whatever is
 * drawn meanwhile.
 */
export function postForm(
  page: RegistryAccess,
  { action, method, enctype }: PaymentForm,
  values: Readonly<Record<string, string>>,
  target = "_blank",
): void {
  const form = document.createElement("form");
  form.hidden = true;
  form.action = checkAddress(page, action, "form");
  form.method = method ?? "";
  form.enctype = enctype ?? "";
  form.target = target;
  // The provider's page reports to us how it went.
  form.setAttribute("rel", "opener");
  const fields = Object.entries(values).map(([name, value]) =>
    Object.assign(document.createElement("input"), { type: "hidden", name, value }),
  );
  const place = document.createElement("div");
  place.append(form);
  (target === "_blank" ? getOpener().document : document).body.append(place);
  form.append(...fields);
  // From here on the form's own members are hidden by fields of their names, such as "submit".
  HTMLFormElement.prototype.submit.call(form);
  place.remove();
}
