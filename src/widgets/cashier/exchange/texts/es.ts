/*
 * Spanish texts of the exchange page, which address the player formally. The question needs both
 * its opening and closing marks around the two amounts that are filled in.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-exchange-from-header": "Usted entrega",
  "pw-exchange-to-header": "Usted recibe",
  "pw-exchange-from-value": "Importe que entrega",
  "pw-exchange-to-value": "Importe que recibe",
  "pw-exchange-rate": "Tipo de cambio: {0}",
  "pw-exchange-button": "Cambiar",
  "pw-exchange-confirmation-content-text": "¿Cambiar {valueFrom} por {valueTo}?",
  "pw-exchange-confirmation-ok-text": "Cambiar",
  "pw-exchange-success": "El cambio se ha realizado.",
} satisfies TextTable;
