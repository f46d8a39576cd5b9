/*
 * Runs the captcha control against scripts that fail, that load by halves and that work, and then
 * checks which captcha hears which answer. The first test walks through these three stages by
 * changing the operator's script address while the captchas keep looking for the service. The
 * service it ends with stays in the page, and the second test depends on it.
 */
import { render } from "preact";
import { afterEach, expect, test, vi } from "vitest";
import { operator } from "#operator";
import { captchaScript } from "../../../../playground/controls/captcha-service";
import { Facade } from "../../../runtime/facade/facade";
import { HelperModel } from "../../../runtime/helper/helper-model";
import { registerControls } from "../control-set";
import { captcha } from ".";
import type { ReCaptcha, ReCaptchaProps } from "./re-captcha";

const page = document.createElement("div");
document.body.append(page);

afterEach(() => {
  render(null, page);
});

/**
 * Called again, it updates the captchas already there, since their keys are their indexes.
 */
function show(...captchas: Array<ReCaptchaProps & { ref?: (component: ReCaptcha | null) => void }>): void {
  Facade.instance().registerParam("helperModel", new HelperModel());
  registerControls(captcha);
  const Captcha = Facade.instance().getParam("RECAPTCHA") as typeof ReCaptcha;
  render(
    captchas.map((props, index) => <Captcha key={index} {...props} />),
    page,
  );
}

const scripts = () => document.querySelectorAll('script[src*="render=explicit"]');

test("captchas that wait for the script report their answers, each its own", async () => {
  // The phone had no network at first.
  operator.captchaScript = "http://localhost:1/";
  const heard: string[] = [];
  let second: ReCaptcha | null = null;
  const captchas = [
    { sitekey: "key", verifyCallback: (token: string) => heard.push(`first: ${token}`) },
    {
      sitekey: "key",
      render: "explicit" as const,
      onloadCallback: () => heard.push("drawn"),
      verifyCallback: (token: string) => heard.push(`second: ${token}`),
      expiredCallback: () => heard.push("expired"),
      ref: (component: ReCaptcha | null) => {
        second = component;
      },
    },
  ];
  show(...captchas);
  await expect.poll(() => scripts().length).toBe(0);

  // Then it lost it when half of the service was there. What else fails meanwhile is no sign of that.
  operator.captchaScript = "data:text/javascript,globalThis.grecaptcha = { ready() {} }//";
  // The `//` at the end of the address makes a comment of whatever is added behind it. The time
  // allows for the pause of one second after the first failure and for the captcha's own check
  // each second.
  await expect.poll(() => globalThis.grecaptcha, { timeout: 3000 }).toBeTruthy();
  await expect(new HelperModel().loadScriptPromise("http://localhost:1/")).rejects.toBeTruthy();
  expect(globalThis.grecaptcha).toBeTruthy();
  // This element has no onerror handler and the service still has no render, so the failure counts
  // as that of the missing half.
  document.head.append(Object.assign(document.createElement("script"), { src: "http://localhost:1/" }));
  await expect.poll(() => globalThis.grecaptcha).toBeUndefined();

  operator.captchaScript = captchaScript;
  await expect.poll(() => page.querySelectorAll("button").length, { timeout: 5000 }).toBe(2);
  // The half service and the working one were fetched once each, though two captchas asked.
  expect(scripts().length).toBe(2);
  expect(scripts()[0]?.getAttribute("src")).toContain("hl=en");

  const [first, other] = page.querySelectorAll("button");
  first?.click();
  other?.click();
  other?.click();
  second!.reset();
  second!.execute();
  // Drawing again must not draw another captcha into the same element.
  show(...captchas);
  // Only the part before the comma is compared. The number in it tells the two widgets apart.
  const answers = heard.map((answer) => answer.replace(/,.*/, ""));
  expect(answers).toEqual(["drawn", "first: token 0", "second: token 1", "expired", "second: token 1"]);

  render(null, page);
  // The detached button still works, but unmounting has cleared the widget, and the callbacks
  // check that first.
  other?.click();
  expect(heard).toHaveLength(5);
});

// Needs the service left by the test above, so it can't run alone or before it.
test("with the script there, a captcha is drawn as soon as the key of the account is known", () => {
  const verifyCallback = vi.fn();
  show({ verifyCallback });
  // Without a key nothing is drawn; the second show draws through componentDidUpdate.
  expect(page.querySelector("button")).toBe(null);
  show({ verifyCallback, sitekey: "key" });
  page.querySelector("button")?.click();
  expect(verifyCallback).toHaveBeenCalledTimes(1);
});
