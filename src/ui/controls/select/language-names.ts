/*
 * Holds the name of each language under its LOCALE key and wraps the table as module texts. The
 * language selector imports this on demand, once it has a choice to show, and then announces the
 * result of getLocales().
 */
import { ModuleTexts, type TextTable } from "../../../runtime/text/module-texts";

/** The languages, each in its own words whatever language is on: people look for theirs. */
export const languageNames = {
  "LOCALE.en": "English",
  "LOCALE.az": "Azərbaycanca",
  "LOCALE.bn": "বাংলা",
  "LOCALE.cs": "Čeština",
  "LOCALE.es": "Español",
  "LOCALE.fa": "فارسی",
  "LOCALE.gr": "Ελληνικά",
  "LOCALE.he": "עברית",
  "LOCALE.hr": "Hrvatski",
  "LOCALE.hy": "Հայերեն",
  "LOCALE.it": "Italiano",
  "LOCALE.ja": "日本語",
  "LOCALE.mn": "Монгол",
  "LOCALE.ms": "Bahasa Melayu",
  "LOCALE.pt": "Português",
  "LOCALE.ru": "Русский",
  "LOCALE.sq": "Shqip",
  "LOCALE.tr": "Türkçe",
  "LOCALE.uz": "O'zbekcha",
  "LOCALE.vi": "Tiếng Việt",
  "LOCALE.zh": "中文",
} satisfies TextTable;

export const languageTexts = new ModuleTexts(languageNames);
