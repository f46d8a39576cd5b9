/*
 * Armenian texts of the mini-games widget; its own label format ends a label with ՝.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-label-format": "{0}՝",
  "pw-mg-balance": "Հաշվեկշիռ",
  "pw-mg-currency": "Արժույթ",
  "pw-mg-close": "Փակել",
  "pw-mg-no-games": "Այս պահին խաղեր չկան",
} satisfies TextTable;
