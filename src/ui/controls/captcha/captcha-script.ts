import { operator } from "#operator";
import type { PageHelper } from "../../../runtime/helper/page-helper";
import { forgetForeignScript, loadForeignScript } from "../../../runtime/outside-service";

/** The service that the script brings. It has its operations a moment after the script has run. */
export interface CaptchaService {
  ready?(callback: () => void): void;
  /** Draws a captcha into an element and gives its id. */
  render?(element: HTMLElement, options: object): number;
  reset(widget: number): void;
  execute(widget: number): void;
}

/** The milliseconds between two tries grow from the one to the other. */
const SHORTEST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;

/** In the language of the first captcha: two of these scripts would be in each other's way. */
let address: string | undefined;
let pause = SHORTEST_PAUSE;
let nextTime = 0;

/** Fetches the script, once for all captchas of the page. After a failure nothing is fetched for a while, whoever asks. */
export async function loadCaptchaScript(helper: PageHelper, locale: string): Promise<void> {
  if (!address) {
    if (performance.now() < nextTime) {
      return;
    }
    // Left to itself the script would draw the captchas that it finds, and nobody would hear of their answers.
    const query = helper.buildQueryString({ hl: locale, render: "explicit" });
    address = helper.addQuery(operator.captchaScript, query);
    document.addEventListener("error", noticeFailure, true);
  }
  const asked = address;
  // All captchas of the page hear of a failure, and one pause is for all.
  await loadForeignScript(helper, asked, { brings: "grecaptcha" }).catch(() => address === asked && startAnew());
}

/**
 * The script is small, and fetches the rest of the service by itself: it has no second try for that. Whoever of ours has a
 * script fetched hears by themselves that it has failed, and the captcha has nothing to do with it.
 */
function noticeFailure({ target }: Event): void {
  const service = globalThis.grecaptcha;
  if (address && service && !service.render && target instanceof HTMLScriptElement && !target.onerror) {
    globalThis.grecaptcha = undefined;
    forgetForeignScript(address);
    startAnew();
  }
}

function startAnew(): void {
  address = undefined;
  nextTime = performance.now() + pause;
  pause = Math.min(2 * pause, LONGEST_PAUSE);
}

declare global {
  var grecaptcha: CaptchaService | undefined;
}
