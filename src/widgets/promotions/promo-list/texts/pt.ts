/*
 * Portuguese wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The player is addressed as "você", which the verb forms in the prompts follow. The prompt and
 * the field label share the term "código de participação", so change both together.
 */
export default {
  "plt-all": "Tudo",
  "plt-active": "Ativo",
  "plt-completed": "Completo",
  "pw-promo-list-details-button": "Detalhes",
  "pw-promo-list-join-button": "Participar",
  "pw-promo-list-join-for-button": "Participar para {0}",
  "pw-promo-list-search": "Procurar",
  "pw-promo-list-nothing-found": "Nada encontrado",
  "pw-promo-list-join-confirmation": "Tem certeza?",
  "pw-promo-list-price-changed": "O preço mudou. Confira o valor e tente novamente.",
  "pw-promo-list-join-code-confirmation": "Digite o código de participação",
  "pw-promo-list-join-code": "Código de participação",
  "pw-promo-list-joined-promotions-mode-title": "Parabéns! Agora você pode ganhar:",
} satisfies TextTable;
