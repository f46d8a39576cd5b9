/*
 * Portuguese wording for the change-avatar screen, in Brazilian usage: "você" for the player and
 * "Excluir" for deleting.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The button "Excluir" and the question "deseja excluir" use one verb, so the player recognises
 * the action being confirmed; change the two together.
 */
export default {
  "pw-change-avatar-title": "Alterar avatar",
  "pw-change-avatar-predefined-page": "Predefinidos",
  "pw-change-avatar-customize-page": "Personalizar",
  "pw-change-avatar-my-avatars-page": "Meus avatares",
  "pw-change-avatar-select": "Selecionar",
  "pw-change-avatar-apply": "Aplicar",
  "pw-change-avatar-rotate-left": "Girar para a esquerda",
  "pw-change-avatar-rotate-right": "Girar para a direita",
  "pw-change-avatar-remove": "Excluir",
  "pw-change-avatar-close": "Fechar",
  "pw-change-avatar-need-approve":
    "Você solicitou a alteração da foto do perfil. O atendimento ao cliente processará a solicitação em até 48 horas.",
  "pw-change-avatar-request-failed": "A solicitação falhou",
  "pw-change-avatar-confirm-remove": "Tem certeza de que deseja excluir o avatar?",
} satisfies TextTable;
