import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "הזכיות הגדולות",
  "pw-spin-top-winners-tournament": "טורניר",
  "pw-spin-top-winners-request-failed": "שגיאת שירות",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "באי-אין \u2066{0}\u2069",
} satisfies TextTable;
