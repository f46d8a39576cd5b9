import { ModuleTexts } from "../../../runtime/text/module-texts";
import english from "./texts/en";

/** How promotions stand for a player, and how far they have come. */
export const promotionStatus = new ModuleTexts(english, import.meta.glob(["./texts/*.ts", "!./texts/en.ts"]));

type English = typeof english;

declare module "../../../runtime/names/texts" {
  interface Texts extends English {}
}
