import { PokerWidgetBaseModel } from "../../runtime/models/poker-widget-base-model";
import type { TextSource } from "../../runtime/registry-access";
import { fill, type TextArguments } from "../../runtime/text/fill";
import { type LocaleTexts, type TextTable, toLanguage } from "../../runtime/text/module-texts";

/** A language to choose from: its code and its name. */
export interface LocaleItem {
  value: string;
  label: string;
}

export interface LocalizationData {
  /** Asked when the current language lacks a text. */
  defaultLocale: string;
  currentLocale: string;
  /** Texts by language. */
  localeTexts: Record<string, TextTable>;
  /** The native client's own texts: they win in every language. */
  converters: TextTable;
  localeList: LocaleItem[];
}

/** All texts of the page and the language that it speaks. */
export class PokerWidgetLocalizationModel extends PokerWidgetBaseModel<LocalizationData> implements TextSource {
  constructor(scope: string, data?: Partial<LocalizationData>) {
    super(scope, "POKER_WIDGET_LOCALIZATION_MODEL", {
      defaultLocale: "",
      currentLocale: "",
      localeTexts: {},
      converters: {},
      localeList: [],
      ...data,
    });
  }

  /** A key without a text stands for itself. */
  getLocalizedString(key: string, args?: TextArguments): string {
    const text =
      lookUp(this.getConverters(), key) ??
      lookUp(this.getSelectedLocale(), key) ??
      lookUp(this.getLocaleStrings(toLanguage(this.getLocale())), key) ??
      lookUp(this.getLocaleStrings(this.getFallbackLocale()), key);
    return fill(text ?? key, args);
  }

  getLocale(): string {
    return this.getParam("currentLocale");
  }

  setCurrentLocale(locale: string): void {
    this.setParam("currentLocale", locale);
  }

  getFallbackLocale(): string {
    return this.getParam("defaultLocale");
  }

  setFallbackLocale(locale: string): void {
    this.setParam("defaultLocale", locale);
  }

  getConverters(): TextTable {
    return this.getParam("converters");
  }

  setConverters(texts: TextTable): void {
    this.setParam("converters", texts, true);
  }

  getLocaleList(): LocaleItem[] {
    return this.getParam("localeList");
  }

  setLocaleList(list: LocaleItem[]): void {
    this.setParam("localeList", list);
  }

  existLocale(locale: string): boolean {
    return Object.hasOwn(this.getParam("localeTexts"), locale);
  }

  setLocale(locale: string, texts: TextTable): void {
    this.addTexts(locale, texts);
    this.onChangeParam("localeTexts");
  }

  /** Lays new texts over those that are there. */
  addLocales(locales: LocaleTexts): void {
    for (const [locale, tables] of Object.entries(locales)) {
      this.addTexts(locale, Object.assign({}, this.getLocaleStrings(locale), ...[tables].flat()));
    }
    this.onChangeParam("localeTexts");
  }

  getLocaleStrings(locale: string): TextTable {
    return this.getParam("localeTexts")[locale] ?? {};
  }

  getSelectedLocale(): TextTable {
    return this.getLocaleStrings(this.getLocale());
  }

  private addTexts(locale: string, texts: TextTable): void {
    this.getParam("localeTexts")[locale] = texts;
  }
}

/** Keys come from everywhere, "constructor" among them. */
function lookUp(texts: TextTable, key: string): string | undefined {
  return Object.hasOwn(texts, key) ? texts[key] : undefined;
}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_LOCALIZATION_MODEL: PokerWidgetLocalizationModel;
  }
}
