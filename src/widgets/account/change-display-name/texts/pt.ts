import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Alterar nome de exibição",
  "pw-cdn-display-name-label": "Nome de exibição",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Cancelar",
  "pw-cdn-request-failed": "Não foi possível concluir a solicitação",
  "pw-cdn-info": "Digite um nome de exibição. Depois não será possível alterá-lo.",
} satisfies TextTable;
