/*
 * Offers the ReCaptcha component for registration under the name RECAPTCHA.
 */
import type { ControlSet } from "../control-set";
import { ReCaptcha } from "./re-captcha";

export const captcha: ControlSet = { params: { RECAPTCHA: ReCaptcha } };
