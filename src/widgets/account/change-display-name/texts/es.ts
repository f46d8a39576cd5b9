/*
 * Spanish texts of the display name form, which address the player formally; new texts should keep
 * to that.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Cambiar alias",
  "pw-cdn-display-name-label": "Alias",
  "pw-cdn-save": "Aceptar",
  "pw-cdn-cancel": "Cancelar",
  "pw-cdn-request-failed": "No se pudo completar la solicitud",
  "pw-cdn-info": "Introduzca un alias. Después no podrá cambiarlo.",
} satisfies TextTable;
