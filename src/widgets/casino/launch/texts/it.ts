import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Gioco",
  "pw-casino-failed-load-scripts": "Impossibile caricare gli script",
  "pw-casino-failed-create-session": "Impossibile creare la sessione",
  "pw-casino-failed-launch": "Impossibile avviare il gioco",
} satisfies TextTable;
