/*
 * Holds the template's English texts; `satisfies` checks them without widening their type.
 */
import type { TextTable } from "../../../runtime/text/module-texts";

export default {
  "pw-title": "",
} satisfies TextTable;
