/*
 * Gives the Armenian texts of a game's start, and repeats one sentence for each of the three
 * failures.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Խաղ",
  "pw-casino-failed-load-scripts": "Չհաջողվեց գործարկել խաղը։ Փորձեք կրկին։",
  "pw-casino-failed-create-session": "Չհաջողվեց գործարկել խաղը։ Փորձեք կրկին։",
  "pw-casino-failed-launch": "Չհաջողվեց գործարկել խաղը։ Փորձեք կրկին։",
} satisfies TextTable;
