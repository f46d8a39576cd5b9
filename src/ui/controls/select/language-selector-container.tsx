import clsx from "clsx";
import { fetchThroughAbsence } from "../../../runtime/absence";
import { BaseContainer, type ModelDeclarations } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { Facade } from "../../../runtime/facade/facade";
import type { SettingName } from "../../../runtime/names/settings";
import { ScopeUtil } from "../../../runtime/scope-util";
import { toLanguage } from "../../../runtime/text/module-texts";
import type { SelectRow } from "./select-items";

export interface LocaleItem {
  value: string;
  label: string;
}

export interface LanguageSelectorProps {
  baseClassName?: string;
  className?: string;
  /** Tells whose language it is; the selector does the same for both. */
  selectorType?: "client" | "notification";
  visible?: boolean;
  useIcon?: boolean;
  useText?: boolean;
  useArrow?: boolean;
  /** Shows the language's code in place of its name. */
  shortText?: boolean;
  /** The language in use and those to choose from; the player's settings know them when left out. */
  value?: string | null;
  localeList?: readonly LocaleItem[] | null;
  /** Gets the chosen language, which otherwise becomes the player's setting. */
  onSelectHandler?: ((locale: string) => void) | null;
}

interface LanguageSelectorState {
  settingsScreenModel: { localeList?: readonly LocaleItem[]; locale?: string } | null;
  flagsMissing?: boolean;
}

/** Languages that are not named as the country whose flag stands for them. */
const FLAG_COUNTRIES: Readonly<Record<string, string>> = {
  en: "gb",
  he: "il",
  fa: "ir",
  hy: "am",
  cs: "cz",
  ms: "my",
  sq: "al",
  bn: "bd",
};

/** Lets the player choose a language by its flag. */
export class LanguageSelectorContainer extends BaseContainer<LanguageSelectorProps, LanguageSelectorState> {
  static readonly defaultProps = {
    t: "LANGUAGE_SELECTOR_CONTAINER",
    baseClassName: "LanguageSelectorContainer",
    variant: "default",
    color: "dark",
    selectorType: "client",
    visible: true,
    useIcon: true,
    useText: false,
    useArrow: true,
    shortText: false,
  } as const;

  private hasAsked = false;

  override models(): ModelDeclarations {
    return this.props.localeList
      ? {}
      : { settingsScreenModel: { model: "SETTINGS_SCREEN_MODEL", fields: ["localeList", "locale"] } };
  }

  override afterMount(): void {
    super.afterMount();
    this.askForLooks();
  }

  override componentDidUpdate(): void {
    this.askForLooks();
  }

  private askForLooks(): void {
    if (!this.hasAsked && this.allowLanguageSelector()) {
      this.hasAsked = true;
      void this.fetchNames();
      if (this.props.useIcon) {
        this.sendNotification("FLAGS_NEEDED", { failed: () => this.setState({ flagsMissing: true }) });
      }
    }
  }

  /** They become texts of the page, which lists its languages by them. */
  private async fetchNames(): Promise<void> {
    try {
      const { languageTexts } = await fetchThroughAbsence(() => import("./language-names"));
      const name = ScopeUtil.getName(this.getParam("pokerWidgetScopeName"), "POKER_WIDGET_ADD_LOCALES");
      Facade.instance().sendNotification(name, languageTexts.getLocales());
    } catch (error) {
      console.error(error);
    }
  }

  getLocaleList(): readonly LocaleItem[] {
    return this.props.localeList ?? this.state.settingsScreenModel?.localeList ?? [];
  }

  /** The one that is offered: a page in "es-ES" speaks "es", and one in "es" may be offered "es-ES". */
  getSelectedLocale(): string | null {
    const locale = this.props.value ?? this.state.settingsScreenModel?.locale ?? null;
    const offered = this.getLocaleList().map(({ value }) => value);
    const isSame = (name: string) => toLanguage(name) === toLanguage(locale);
    return offered.find((name) => name === locale) ?? offered.find(isSame) ?? locale;
  }

  allowLanguageSelector(): boolean {
    return Boolean(this.props.visible) && this.getLocaleList().length > 1;
  }

  convertLocaleToCountry(locale: string): string {
    const language = toLanguage(locale);
    return FLAG_COUNTRIES[language] ?? language;
  }

  getIconValue(locale: string | null): string {
    return `flag_icon_${this.convertLocaleToCountry(locale ?? "")}`;
  }

  /** A language whose flag cannot be seen has its text. */
  private getLook(): { useIcon: boolean; useText: boolean } {
    const useIcon = Boolean(this.props.useIcon) && !this.state.flagsMissing;
    return { useIcon, useText: Boolean(this.props.useText) || !useIcon };
  }

  createItem({ value, label }: LocaleItem): SelectRow {
    // While its name is on the way, the page knows only the key of that.
    const isShort = this.props.shortText || label === `LOCALE.${value}`;
    return {
      key: value,
      value,
      text: isShort ? value.charAt(0).toUpperCase() + value.slice(1) : label,
      selected: value === this.getSelectedLocale(),
      icon: this.getIconValue(value),
      ...this.getLook(),
    };
  }

  createItems(): SelectRow[] {
    return this.getLocaleList().map((locale) => this.createItem(locale));
  }

  getClassName(): string {
    const { className, shortText } = this.props;
    return clsx(blockClasses(this.props), className, shortText && "short");
  }

  getPopupClassName(): string {
    return this.props.shortText ? "short" : "";
  }

  onSelectHandler(locale: string): void {
    this.sendNotification("CHANGE_SETTING", { key: "locale", value: locale, save: true });
  }

  readonly onSelect = (locale: string): void => {
    const { onSelectHandler } = this.props;
    if (onSelectHandler) {
      onSelectHandler(locale);
    } else {
      this.onSelectHandler(locale);
    }
  };

  override render() {
    const Select = this.getComponent("SELECT");
    return this.allowLanguageSelector() ? (
      <Select
        className={this.getClassName()}
        popupClassName={this.getPopupClassName()}
        items={this.createItems()}
        {...this.getLook()}
        icon={this.getIconValue(this.getSelectedLocale())}
        useArrow={this.props.useArrow}
        useCheckbox={false}
        tabIndex={0}
        onItemSelect={this.onSelect}
      />
    ) : null;
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    LANGUAGE_SELECTOR_CONTAINER: typeof LanguageSelectorContainer;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The player changes a setting; whoever keeps the settings hears it. */
    CHANGE_SETTING: { key: SettingName; value: unknown; save: boolean };
    /** Flags are about to be shown. Their pictures are too heavy to travel with every page. */
    FLAGS_NEEDED: { failed: () => void };
  }
}
