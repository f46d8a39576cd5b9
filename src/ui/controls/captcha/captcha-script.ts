import { operator } from "#operator";
import type { HelperModel } from "../../../runtime/helper/helper-model";

/** The service that the script brings. It has its operations a moment after the script has run. */
export interface CaptchaService {
  ready?(callback: () => void): void;
  /** Draws a captcha into an element and gives its id. */
  render?(element: HTMLElement, options: object): number;
  reset(widget: number): void;
  execute(widget: number): void;
}

let loading: Promise<void> | undefined;

/** Fetches the script, once for all captchas of the page. After a failure the next one who asks has it fetched again. */
export function loadCaptchaScript(helper: HelperModel, locale: string): Promise<void> {
  // Left to itself the script would draw the captchas that it finds, and nobody would hear of their answers.
  const query = helper.buildQueryString({ hl: locale, render: "explicit" });
  loading ??= helper.loadScriptPromise(helper.addQuery(operator.captchaScript, query)).then(
    () => undefined,
    ({ target }: Event) => {
      (target as HTMLScriptElement).remove();
      loading = undefined;
    },
  );
  return loading;
}

declare global {
  var grecaptcha: CaptchaService | undefined;
}
