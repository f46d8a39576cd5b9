import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Juego",
  "pw-casino-failed-load-scripts": "No se pudieron cargar los scripts",
  "pw-casino-failed-create-session": "No se pudo crear la sesión",
  "pw-casino-failed-launch": "No se pudo iniciar el juego",
} satisfies TextTable;
