/*
 * Greek texts of the spin winners widget; {0} takes an amount, which follows the word for the
 * buy-in.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-spin-top-winners-title": "Κορυφαία κέρδη",
  "pw-spin-top-winners-tournament": "Τουρνουά",
  "pw-spin-top-winners-request-failed": "Σφάλμα υπηρεσίας",
  "pw-spin-top-winners-prize-pool": "{0} SPIN",
  "pw-spin-top-winners-buy-in": "buy-in {0}",
} satisfies TextTable;
