/*
 * Holds the Portuguese wording of the transfer page, which addresses the player as "você".
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * A new line should keep to that address, as "Confira" and "suas moedas" do. The fee word
 * "nenhuma" is feminine to agree with "Taxa", so both change together.
 */
export default {
  "pw-transfer-header": "Enviar dinheiro a um jogador",
  "pw-cashier-transfer-text": "Confira o nickname: uma transferência não pode ser desfeita.",
  "pw-transfer-nick": "Nickname do jogador",
  "pw-transfer-money-type": "Moeda",
  "pw-transfer-amount": "Valor",
  "pw-transfer-notes": "Comentário",
  "pw-transfer-min-amount": "Mínimo: {0}",
  "pw-transfer-autoLimits": "Limites: {0} por dia, {1} por semana, {2} por mês",
  "pw-transfer-max-amount": "Você ainda pode enviar: {0}",
  "pw-transfer-processing-fee": "Taxa: {0}",
  "pw-transfer-no-fee": "nenhuma",
  "pw-transfer-button": "Enviar",
  "pw-transfer-not-allowed": "Nenhuma das suas moedas pode ser enviada a outros jogadores.",
  "pw-transfer-success": "O dinheiro foi enviado.",
} satisfies TextTable;
