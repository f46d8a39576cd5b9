import { ModuleTexts } from "../../../runtime/text/module-texts";
import { serviceTexts } from "./gateway/service-names";
import english from "./texts/en";

/** Services keep their names in all languages: English stands in for each of them. */
const texts = { ...serviceTexts, ...english };

export const paymentTexts = new ModuleTexts(texts, import.meta.glob(["./texts/*.ts", "!./texts/en.ts"]));

type English = typeof texts;

declare module "../../../runtime/names/texts" {
  interface Texts extends English {}
}
