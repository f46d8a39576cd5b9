/*
 * Spanish texts of the mini games, found by the same keys as the English.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-mg-balance": "Saldo",
  "pw-mg-currency": "Moneda",
  "pw-mg-close": "Cerrar",
  "pw-mg-no-games": "No hay juegos en este momento",
} satisfies TextTable;
