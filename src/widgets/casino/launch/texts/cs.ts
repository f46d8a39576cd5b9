import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Hra",
  "pw-casino-failed-load-scripts": "Skripty se nepodařilo načíst",
  "pw-casino-failed-create-session": "Relaci se nepodařilo vytvořit",
  "pw-casino-failed-launch": "Hru se nepodařilo spustit",
} satisfies TextTable;
