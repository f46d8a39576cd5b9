/*
 * Holds the Spanish wording of the transfer page, which addresses the player formally, as in
 * "Compruebe" and "sus monedas".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * A new line should keep that form of address. The fee word "ninguna" is feminine to agree with
 * "Comisión", so the two change together.
 */
export default {
  "pw-transfer-header": "Enviar dinero a un jugador",
  "pw-cashier-transfer-text": "Compruebe el alias: las transferencias no se pueden deshacer.",
  "pw-transfer-nick": "Alias del jugador",
  "pw-transfer-money-type": "Moneda",
  "pw-transfer-amount": "Importe",
  "pw-transfer-notes": "Comentario",
  "pw-transfer-min-amount": "Mínimo: {0}",
  "pw-transfer-autoLimits": "Límites: {0} al día, {1} a la semana, {2} al mes",
  "pw-transfer-max-amount": "Aún puede enviar: {0}",
  "pw-transfer-processing-fee": "Comisión: {0}",
  "pw-transfer-no-fee": "ninguna",
  "pw-transfer-button": "Enviar",
  "pw-transfer-not-allowed": "Ninguna de sus monedas se puede enviar a otros jugadores.",
  "pw-transfer-success": "El dinero se ha enviado.",
} satisfies TextTable;
