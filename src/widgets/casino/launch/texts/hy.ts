import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-casino-game": "Խաղ",
  "pw-casino-failed-load-scripts": "Չհաջողվեց բեռնել սկրիպտները",
  "pw-casino-failed-create-session": "Չհաջողվեց ստեղծել սեսիան",
  "pw-casino-failed-launch": "Չհաջողվեց գործարկել խաղը",
} satisfies TextTable;
