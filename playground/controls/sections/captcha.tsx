/*
 * Shows captchas that run against the playground's own service, with the token each one hands over
 * printed beside it. In the first example the user presses the box; in the second the form's
 * buttons call the control through a ref.
 */
import { createRef } from "preact";
import { operator } from "#operator";
import { captcha } from "../../../src/ui/controls/captcha";
import type { ReCaptcha } from "../../../src/ui/controls/captcha/re-captcha";
import { captchaScript } from "../captcha-service";
import { control, Held, type Section } from "../section";

// Runs as the file loads, so the address is set before any example here draws a captcha.
operator.captchaScript = captchaScript;

export default {
  controls: [captcha],
  examples: {
    "Two of them, with a service of the playground's own": () => {
      // Each has its own `Held`, so an answer or an expiry in one leaves the other's token alone.
      const Captcha = control("RECAPTCHA");
      return ["first", "second"].map((name) => (
        <Held key={name} initial="">
          {(token, change) => (
            <p>
              <Captcha sitekey="key" verifyCallback={change} expiredCallback={() => change("")} />
              The answer: {token || "none"}
            </p>
          )}
        </Held>
      ));
    },
    "Asked by the form": () => {
      const Captcha = control("RECAPTCHA");
      // Created outside `Held`, so a new token redraws the paragraph with the same ref.
      const captchaRef = createRef<ReCaptcha>();
      return (
        <Held initial="">
          {(token, change) => (
            <p>
              <Captcha ref={captchaRef} sitekey="key" verifyCallback={change} />
              <button type="button" onClick={() => captchaRef.current?.execute()}>
                Check
              </button>
              <button type="button" onClick={() => captchaRef.current?.reset()}>
                Again
              </button>
              The answer: {token || "none"}
            </p>
          )}
        </Held>
      );
    },
  },
} satisfies Section;
