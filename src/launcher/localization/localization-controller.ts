import { operator } from "#operator";
import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import {
  getLocaleNames,
  type LocaleTexts,
  ModuleTexts,
  readLocale,
  type TextTable,
} from "../../runtime/text/module-texts";
import type { PokerWidgetLocalizationModel } from "./localization-model";

/** Changes the page's language and texts when the native client or the player asks for it. */
export class PokerWidgetLocalizationController extends PokerWidgetBaseController {
  /** The language asked for last: while its texts are on the way another one may be asked for. */
  private wantedLocale = "";

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_LOCALIZATION_CONTROLLER");
    this.setScopeNoteHandler("POKER_WIDGET_CHANGE_LOCALE", ({ locale }) => this.handleChangeLocale(locale));
    this.setScopeNoteHandler("POKER_WIDGET_ADD_LOCALES", (locales) => this.handleAddLocales(locales));
    this.setScopeNoteHandler("PW_CHANGE_CONVERTERS", (data) => this.handleChangeConverters(data));
    this.setScopeNoteHandler("PW_ADD_CONVERTERS", (texts) => this.handleAddConverters(texts));
  }

  get model(): PokerWidgetLocalizationModel {
    return this.getScopeModel("POKER_WIDGET_LOCALIZATION_MODEL") as PokerWidgetLocalizationModel;
  }

  override init(): void {
    super.init();
    this.clearFormatCaches();
    this.model.setFallbackLocale(this.getScopeParam("defaultLanguage"));
    this.model.setCurrentLocale(readLocale(this.getScopeParam("locale") || this.getScopeParam("lang")));
    this.updateLocaleList();
  }

  /**
   * A language whose texts are not here yet is fetched first: until they have arrived the page goes on in the old one
   * instead of falling back to English for a moment.
   */
  handleChangeLocale(name: string): Promise<void> | undefined {
    if (!name) {
      return undefined;
    }
    const locale = readLocale(name);
    this.wantedLocale = locale;
    if (ModuleTexts.all.every((texts) => texts.has(locale))) {
      this.changeLocale(locale);
      return undefined;
    }
    return this.loadTexts(locale).then(() => {
      if (this.wantedLocale === locale) {
        this.changeLocale(locale);
      }
    });
  }

  /** The texts of another language are on their way. */
  isChanging(): boolean {
    return this.wantedLocale !== "" && this.wantedLocale !== this.model.getLocale();
  }

  /** Modules that arrive meanwhile need their texts too; one whose texts cannot be fetched is asked once. */
  private async loadTexts(locale: string): Promise<void> {
    const asked = new Set<ModuleTexts>();
    const missing = () => ModuleTexts.all.filter((texts) => !texts.has(locale) && !asked.has(texts));
    for (let next = missing(); next.length > 0; next = missing()) {
      next.forEach((texts) => asked.add(texts));
      await Promise.all(next.map((texts) => texts.load(locale)));
    }
    this.addTexts(Object.fromEntries(getLocaleNames(locale).map((name) => [name, []])));
  }

  /**
   * Lays texts over those that are there. A brand names only the texts that it changes: the modules' own ones lie
   * beneath them, whichever came first.
   */
  private addTexts(locales: LocaleTexts): void {
    const complete = Object.entries(locales).map(([locale, texts]) => {
      const own = ModuleTexts.getTables(locale);
      const others = [texts].flat().filter((table) => !own.includes(table));
      return [locale, [...own, this.model.getLocaleStrings(locale), ...others]];
    });
    this.model.addLocales(Object.fromEntries(complete));
  }

  private changeLocale(locale: string): void {
    this.clearFormatCaches();
    const previous = this.model.getLocale();
    this.model.setCurrentLocale(locale);
    if (locale !== previous) {
      this.sendScopeNotification("POKER_WIDGET_LOCALE_CHANGED", previous);
      this.pokerWidgetSend("change-locale-key", { data: { [operator.wireNames.currentLocale]: locale } });
      this.updateLocaleList();
      this.announceLanguage();
    }
  }

  handleAddLocales(locales: LocaleTexts): void {
    this.clearFormatCaches();
    this.addTexts(locales);
    this.updateLocaleList();
    this.announceLanguage();
  }

  handleChangeConverters(data: { [field: string]: TextTable | undefined }): void {
    this.clearFormatCaches();
    const texts = data[operator.wireNames.converters];
    if (texts) {
      this.model.setConverters(texts);
      // They may come when the page has been drawn.
      this.sendScopeNotification("POKER_WIDGET_FORCE_RENDER");
    }
  }

  handleAddConverters(texts: TextTable): void {
    this.clearFormatCaches();
    this.model.setConverters({ ...this.model.getConverters(), ...texts });
  }

  private updateLocaleList(): void {
    const locales = this.getScopeParam("allowedLocales");
    this.model.setLocaleList(locales.map((value) => ({ value, label: this.getLanguageName(value) })));
  }

  private getLanguageName(locale: string): string {
    const keys = getLocaleNames(locale).map((name) => `LOCALE.${name}`);
    const names = keys.map((key) => this.model.getLocalizedString(key));
    return names.find((name, index) => name !== keys[index]) ?? names[0]!;
  }

  private announceLanguage(): void {
    const code = this.model.getLocalizedString("datePickerLocale");
    if (this.getScopeParam("rootRendering")) {
      // Screen readers speak it, and the browser writes capitals by its rules.
      document.documentElement.lang = code;
    }
    this.sendScopeNotification("PW_LOAD_DATE_LOCALE", code);
  }

  /** Amounts and times that have been written in the old texts are not to be seen again. */
  private clearFormatCaches(): void {
    this.getParam("cacheHelper").clearCacheByTypes(["TIME_FORMAT", "MONEY_FORMAT"]);
  }
}

declare module "../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_LOCALIZATION_CONTROLLER: PokerWidgetLocalizationController;
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    POKER_WIDGET_CHANGE_LOCALE: { locale: string };
    /** The language that the page spoke before. */
    POKER_WIDGET_LOCALE_CHANGED: string;
    /** Texts of the native client in place of those that it sent before. */
    PW_CHANGE_CONVERTERS: { [field: string]: TextTable | undefined };
    /** Texts laid over those of the native client. */
    PW_ADD_CONVERTERS: TextTable;
    /** The calendar data that the language needs. */
    PW_LOAD_DATE_LOCALE: string;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** The language to start with. */
    locale: string | null;
    /** The language to start with when nobody asks for another one. */
    lang: string;
    /** Stands in for the texts that a language lacks. */
    defaultLanguage: string;
    /** The languages that the player may choose. */
    allowedLocales: string[];
  }
}
