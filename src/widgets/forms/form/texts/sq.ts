/*
 * Albanian texts for the form widget, kept as constant data under the keys that the form asks for
 * when it draws itself.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Keys are looked up as strings, for example "w-form-close" when a step brings no closing label of
 * its own, so renaming one here alone breaks that lookup.
 */
export default {
  "w-form-confirm": "{0} (përsëri)",
  "w-form-password-confirm": "Përsëritni fjalëkalimin",
  "w-form-send": "Dërgo",
  "w-form-close": "Mbyll",
  "w-form-resend-codes": "Dërgo përsëri kodin",
  "w-form-resend-wait-time": "pas {0}",
  "w-form-resend-button-wait-template": "{0} \n{1}",
  "w-form-upload": "Zgjidh",
  "w-form-empty-file": "Asnjë skedar",
  "w-form-nothing-found": "Nuk u gjet asgjë",
  "w-form-show-password": "Shfaq fjalëkalimin",
  "w-form-read-agreement": "Ju lutemi lexoni fillimisht marrëveshjen deri në fund.",
  "pw-reg-request-failed": "Veprimi nuk u krye. Kontrolloni të dhënat e plotësuara dhe provoni përsëri.",
  "w-form-answer-lost":
    "Përgjigjja e serverit nuk mbërriti, por llogaria juaj mund të jetë krijuar. Provoni të hyni para se të regjistroheni përsëri.",
} satisfies TextTable;
