import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Alterar apelido",
  "pw-cdn-display-name-label": "Apelido",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Cancelar",
  "pw-cdn-request-failed": "Não foi possível concluir a solicitação",
  "pw-cdn-info": "Digite um apelido. Depois não será possível alterá-lo.",
} satisfies TextTable;
