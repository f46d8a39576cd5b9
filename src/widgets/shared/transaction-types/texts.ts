import { ModuleTexts } from "../../../runtime/text/module-texts";
import english from "./texts/en";

/** The names of all kinds of transactions, for every list that shows some. */
export const transactionTypes = new ModuleTexts(english, import.meta.glob(["./texts/*.ts", "!./texts/en.ts"]));

type English = typeof english;

declare module "../../../runtime/names/texts" {
  interface Texts extends English {}
}
