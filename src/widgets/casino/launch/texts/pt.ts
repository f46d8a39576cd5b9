import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Jogo",
  "pw-casino-failed-load-scripts": "Não foi possível carregar os scripts",
  "pw-casino-failed-create-session": "Não foi possível criar a sessão",
  "pw-casino-failed-launch": "Não foi possível iniciar o jogo",
} satisfies TextTable;
