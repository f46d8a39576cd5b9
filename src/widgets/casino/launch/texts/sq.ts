import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Lojë",
  "pw-casino-failed-load-scripts": "Skriptet nuk u ngarkuan",
  "pw-casino-failed-create-session": "Sesioni nuk u krijua",
  "pw-casino-failed-launch": "Loja nuk u nis",
} satisfies TextTable;
