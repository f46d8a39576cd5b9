import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "برترین بردها",
  "pw-spin-top-winners-tournament": "تورنمنت",
  "pw-spin-top-winners-request-failed": "خطای سرویس",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "ورودی \u2066{0}\u2069",
} satisfies TextTable;
