/** Texts by key. */
export type TextTable = Readonly<Record<string, string>>;

/** Texts by language; several tables of one language are laid over one another. */
export type LocaleTexts = Readonly<Record<string, TextTable | readonly TextTable[]>>;

/**
 * The page's name for a language, however a phone writes it: "es-ES", "pt_BR", "zh-Hans-CN". Greek has the code of its
 * country here, and Android calls Hebrew by its old code.
 */
export function toLanguage(locale: unknown): string {
  const [language = ""] = String(locale).toLowerCase().split(/[-_]/);
  return language === "el" ? "gr" : language === "iw" ? "he" : language;
}

/**
 * A locale as web API and native client hear it: as it was named, since one may have texts for "zh-TW" that another has not.
 * Only Greek and Hebrew always have the page's names.
 */
export function readLocale(locale: unknown): string {
  const language = toLanguage(locale);
  return language === "gr" || language === "he" ? language : String(locale);
}

/** Under which names the page looks for what belongs to a locale: "zh-TW", and "zh" where there is nothing. */
export const getLocaleNames = (locale: string): string[] => [...new Set([locale, toLanguage(locale)])];

/**
 * The texts of one module. English travels with the module and stands in for whatever another language lacks;
 * each other language is a chunk of its own, so that a player downloads no language but their own.
 *
 * ```ts
 * export const texts = new ModuleTexts(english, import.meta.glob(["./texts/*.ts", "!./texts/en.ts"]));
 * ```
 */
export class ModuleTexts {
  /** The texts of all modules that have arrived: a change of language concerns every one of them. */
  static readonly all: ModuleTexts[] = [];

  /** The tables of a language that are here. */
  static getTables(locale: string): TextTable[] {
    return ModuleTexts.all.map((texts) => texts.#tables[locale]).filter((table) => table !== undefined);
  }

  readonly #tables: Record<string, TextTable>;
  readonly #files: Record<string, () => Promise<unknown>>;

  /** `files` are the language files by path; the name of a file is its language. */
  constructor(english: TextTable, files: Record<string, () => Promise<unknown>> = {}) {
    this.#tables = { en: english };
    this.#files = files;
    ModuleTexts.all.push(this);
  }

  /** Whether a language is here, or never will be since the module has no texts in it. */
  has(locale: string): boolean {
    const name = this.#find(locale);
    return name === undefined || name in this.#tables;
  }

  /** Fetches a language. A language that cannot be fetched leaves the player with English, not without a widget. */
  async load(locale: string): Promise<void> {
    const name = this.#find(locale);
    if (name !== undefined && !(name in this.#tables)) {
      try {
        const file = (await this.#file(name)?.()) as { default: TextTable };
        this.#tables[name] = file.default;
      } catch (error) {
        console.error(error);
      }
    }
  }

  /** All languages that are here. */
  getLocales(): LocaleTexts {
    return { ...this.#tables };
  }

  #find(locale: string): string | undefined {
    return getLocaleNames(locale).find((name) => name in this.#tables || this.#file(name));
  }

  #file(locale: string): (() => Promise<unknown>) | undefined {
    return Object.entries(this.#files).find(([path]) => path.endsWith(`/${locale}.ts`))?.[1];
  }
}
