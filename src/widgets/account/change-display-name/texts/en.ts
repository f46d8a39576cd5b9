/*
 * English texts of the display name form. The label format turns "Display Name" into "Display
 * Name:" by filling {0}.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Change Display Name",
  "pw-cdn-display-name-label": "Display Name",
  "pw-cdn-label-format": "{0}:",
  "pw-cdn-save": "Ok",
  "pw-cdn-cancel": "Cancel",
  "pw-cdn-request-failed": "Request Failed",
  "pw-cdn-info": "Enter a nickname. In the future, you can not change it.",
} satisfies TextTable;
