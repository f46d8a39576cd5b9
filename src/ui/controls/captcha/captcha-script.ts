import { operator } from "#operator";
import type { PageHelper } from "../../../runtime/helper/page-helper";
import { loadForeignScript } from "../../../runtime/outside-service";

/** The service that the script brings. It has its operations a moment after the script has run. */
export interface CaptchaService {
  ready?(callback: () => void): void;
  /** Draws a captcha into an element and gives its id. */
  render?(element: HTMLElement, options: object): number;
  reset(widget: number): void;
  execute(widget: number): void;
}

/** In the language of the first captcha: two of these scripts would be in each other's way. */
let address: string | undefined;

/** Fetches the script, once for all captchas of the page. */
export async function loadCaptchaScript(helper: PageHelper, locale: string): Promise<void> {
  // Left to itself the script would draw the captchas that it finds, and nobody would hear of their answers.
  const query = helper.buildQueryString({ hl: locale, render: "explicit" });
  address ??= helper.addQuery(operator.captchaScript, query);
  await loadForeignScript(helper, address).catch(() => {
    address = undefined;
  });
}

declare global {
  var grecaptcha: CaptchaService | undefined;
}
