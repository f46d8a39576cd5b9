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
    return locale in this.#tables || !this.#file(locale);
  }

  /** Fetches a language. A language that cannot be fetched leaves the player with English, not without a widget. */
  async load(locale: string): Promise<void> {
    if (!this.has(locale)) {
      try {
        const file = (await this.#file(locale)?.()) as { default: TextTable };
        this.#tables[locale] = file.default;
      } catch (error) {
        console.error(error);
      }
    }
  }

  /** All languages that are here. */
  getLocales(): LocaleTexts {
    return { ...this.#tables };
  }

  #file(locale: string): (() => Promise<unknown>) | undefined {
    return Object.entries(this.#files).find(([path]) => path.endsWith(`/${locale}.ts`))?.[1];
  }
}
