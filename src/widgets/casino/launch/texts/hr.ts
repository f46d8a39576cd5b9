import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Igra",
  "pw-casino-failed-load-scripts": "Učitavanje skripti nije uspjelo",
  "pw-casino-failed-create-session": "Stvaranje sesije nije uspjelo",
  "pw-casino-failed-launch": "Pokretanje igre nije uspjelo",
} satisfies TextTable;
