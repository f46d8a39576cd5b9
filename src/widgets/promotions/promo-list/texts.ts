/*
 * Registers the promo list's strings: English comes as a static import, and the other languages
 * through a glob of loaders.
 */
import { ModuleTexts } from "../../../runtime/text/module-texts";
import english from "./texts/en";

/**
 * Without the eager option the glob yields import functions, so a language table loads on demand.
 * English is excluded because it is already imported above.
 */
export const texts = new ModuleTexts(english, import.meta.glob(["./texts/*.ts", "!./texts/en.ts"]));

type English = typeof english;

/**
 * Merges the English keys into the shared Texts interface at type level, so a key added to en.ts
 * becomes known there too.
 */
declare module "../../../runtime/names/texts" {
  interface Texts extends English {}
}
