import { deepEqual } from "../../../runtime/deep-equal";
import { withRegistry } from "../../../runtime/registry-access";
import { PROVIDER_PATIENCE, withPatience } from "../../../runtime/timing";
import { isLedAway } from "../../../webapi/base-web-service";
import { tidyDocument } from "../../../webapi/json-api";

interface SentForm {
  request: object;
  answer: Promise<unknown>;
}

/**
 * Sends a form to the address that it names, as the browser would, and gives the JSON that comes back; `isForeign` stands in
 * it when somebody else may have written it. Payment pages get the player's payment data this way, so nothing of it is kept or
 * written down.
 */
export class FormHelper extends withRegistry(Object) {
  readonly #underWay = new Set<SentForm>();

  /** The same form again before its answer has arrived is not sent: whoever presses twice pays once. */
  sendRequest(address: string, contentType: string, method: string, data: object): Promise<unknown> {
    const request = { address, contentType, method, data: { ...data } };
    for (const sent of this.#underWay) {
      if (deepEqual(sent.request, request)) {
        return sent.answer;
      }
    }
    const coming = this.send(address, contentType, method, data);
    const answer = withPatience(coming, new Error("No answer"), PROVIDER_PATIENCE).finally(() =>
      this.#underWay.delete(sent),
    );
    const sent = { request, answer };
    this.#underWay.add(sent);
    return answer;
  }

  createUrlData(data: object): string {
    return this.getParam("helperModel").buildQueryString(data);
  }

  private async send(
    address: string,
    contentType: string | null | undefined,
    method: string | null | undefined,
    data: object,
  ): Promise<unknown> {
    const verb = (method || "GET").toUpperCase();
    const type = contentType || "application/x-www-form-urlencoded";
    const body = verb === "POST" ? this.createBody(type, data) : undefined;
    const url = verb === "GET" ? this.createAddress(address, data) : address;
    const response = await fetch(url, {
      method: verb,
      body,
      cache: "no-store",
      // The browser itself names the type of a form with parts: only it knows the border between them.
      headers: body instanceof FormData ? undefined : { "Content-type": type },
    });
    const content = tidyDocument(Object(await response.json()));
    if (!response.ok) {
      // Who is out of order has refused nothing, although the errors may not say so.
      content.errors?.forEach((error) => {
        error.status ??= response.status;
      });
    }
    return isLedAway(url, response) ? { ...content, isForeign: true } : content;
  }

  /** What follows a "#" is never sent, so the fields must not stand there. */
  private createAddress(address: string, data: object): string {
    return this.getParam("helperModel").addQuery(address.replace(/#.*/s, ""), this.createUrlData(data));
  }

  private createBody(contentType: string, data: object): FormData | string {
    return /^multipart\/form-data/i.test(contentType)
      ? this.getParam("helperModel").createFormDataFromObject(data)
      : this.createUrlData(data);
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    formHelper: FormHelper;
  }
}
