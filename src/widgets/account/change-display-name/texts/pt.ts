/*
 * Portuguese wordings for the nickname form, looked up by the same pw-cdn- keys that the view asks
 * for.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Alterar nickname",
  "pw-cdn-display-name-label": "Nickname",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Cancelar",
  "pw-cdn-request-failed": "Não foi possível concluir a solicitação",
  "pw-cdn-info": "Digite um nickname. Depois não será possível alterá-lo.",
} satisfies TextTable;
