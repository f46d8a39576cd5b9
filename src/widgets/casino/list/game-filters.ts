import { deepEqual } from "../../../runtime/deep-equal";
import { ScopeObject } from "../../../runtime/scope-object";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { getOfferedCurrencies } from "../launch/currencies";
import { createGameTest, filterGames } from "./filter-games";
import {
  ANY,
  type CasinoFilterId,
  type CasinoGameListTab,
  type FilterElement,
  type FilterItem,
  type FilterValue,
} from "./filters";
import type { CasinoCurrency, CasinoGameListFields, WidgetCasinoGameListRootModel } from "./model";

/** What the settings of a filter are called. The others are searches, and begin empty. */
const SETTINGS = {
  "wcft-categories": "Categories",
  "wcft-providers": "Providers",
  "wcft-currencies": "Currencies",
  "wcft-only-new": "OnlyNew",
  "wcft-only-favorite": "OnlyFavorite",
} as const;

/** The games of a category are those of all providers, and the other way round: who chooses one leaves the other. */
const GROUPS = {
  "wcft-categories": { tab: "pwcp-categories-list", search: "wcft-search-categories-game", other: "wcft-providers" },
  "wcft-providers": { tab: "pwcp-provider-list", search: "wcft-search-providers-game", other: "wcft-categories" },
} as const;

const isAny = ([first]: readonly FilterItem[]) => first === ANY;

/** An address or a client may write "none" as a text. */
export const isCurrency = (currency: CasinoCurrency): currency is string =>
  Boolean(currency) && Number(currency) !== ANY;

/** What narrows the list of games: it keeps these fields of the screen's model, and works out what is left of the games. */
export class CasinoGameFilters extends ScopeObject {
  private get model() {
    return this.getScopeModel("WIDGET_CASINO_GAME_LIST_SCREEN_MODEL")!;
  }

  private get props() {
    return this.getScopeModel("WIDGET_ROOT_MODEL") as WidgetCasinoGameListRootModel;
  }

  private get helper() {
    return this.getScopeParam("widgetCasinoFilterHelper");
  }

  private getItems(id: CasinoFilterId): readonly FilterItem[] {
    return this.helper.getItems(this.model.getElements(), id);
  }

  /** Stores what is new. Those who follow the model draw only that. */
  private store(fields: Partial<CasinoGameListFields>): void {
    const known = this.model.getData(Object.keys(fields) as (keyof CasinoGameListFields)[]);
    const changed = Object.entries(fields).filter(
      ([name, value]) => !deepEqual(value, known[name as keyof typeof known]),
    );
    this.model.setParams(Object.fromEntries(changed));
  }

  // As the operator and the native client want them

  reset(): void {
    const wanted = this.getScopeParam("widgetCasinoFilters");
    const elements = wanted.map((id) => [id, this.createElement(id)] as const);
    // Their tiles lead to games, whether or not the operator lets players filter by them.
    const others = (["wcft-categories", "wcft-providers"] as const)
      .filter((id) => !wanted.includes(id))
      .map((id) => [id, { ...this.createElement(id), defaultValue: [ANY] }] as const);
    const provider = this.props.getProvider();
    const category = this.props.getCategory();
    this.model.setParams({
      elements: Object.fromEntries([...elements, ...others]),
      temporaryElements: {},
      categoryProviders: [],
    });
    this.setValues({
      ...(provider && { "wcft-providers": [provider] }),
      ...(category && { "wcft-categories": [category] }),
    });
    this.moveTab();
    this.follow();
  }

  private createElement(id: CasinoFilterId): FilterElement {
    const elementType = this.helper.getElementType(id);
    switch (id) {
      case "wcft-only-new":
      case "wcft-only-favorite":
        return { id, elementType, defaultValue: this.getScopeParam(`widgetCasinoFilter${SETTINGS[id]}DefaultValue`) };
      case "wcft-categories":
      case "wcft-providers":
      case "wcft-currencies":
        return {
          id,
          elementType,
          defaultValue: this.getScopeParam(`widgetCasinoFilter${SETTINGS[id]}DefaultValue`),
          multiSelection: this.getScopeParam(`widgetCasinoFilter${SETTINGS[id]}MultiSelection`),
          bounded: this.getScopeParam(`widgetCasinoFilter${SETTINGS[id]}Bounded`),
          listKey: this.helper.getElementItemsKey(id),
        };
      default:
        return { id, elementType, defaultValue: "" };
    }
  }

  // What the player chooses

  /** Of filters that the operator has left out there is nothing to keep. */
  private setValues(values: Partial<Record<CasinoFilterId, FilterValue | undefined>>): void {
    const elements: Record<string, FilterElement> = { ...this.model.getElements() };
    for (const [id, value] of Object.entries(values)) {
      if (elements[id]) {
        elements[id] = { ...elements[id], value };
      }
    }
    this.model.setElements(elements);
  }

  /** What is typed. */
  change(id: CasinoFilterId, value: FilterValue): void {
    this.model.batch(() => {
      this.setValues({ [id]: value });
      this.updateGames();
    });
  }

  toggle(id: CasinoFilterId, item?: FilterItem): void {
    const value = this.getToggledValue(this.model.getElements()[id], item);
    if (value !== undefined) {
      this.choose(() => {
        this.setValues({ [id]: value });
        this.leaveOther(id);
        this.moveTab();
      });
    }
  }

  changeTab(tab: CasinoGameListTab): void {
    this.choose(() => {
      this.model.setParams({ currentTab: tab, page: tab });
      this.setValues({
        "wcft-categories": [ANY],
        "wcft-providers": [ANY],
        "wcft-search-categories-game": "",
        "wcft-search-providers-game": "",
      });
    });
  }

  /** The same as `toggle` in the popup: it counts when it is applied. */
  toggleTemporarily(id: CasinoFilterId, item?: FilterItem): void {
    const element = this.model.getElements()[id];
    const pending = this.model.getTemporaryElements();
    const value = this.getToggledValue(element && { ...element, value: pending[id] ?? element.value }, item);
    if (value !== undefined) {
      this.model.setTemporaryElements({ ...pending, [id]: value });
    }
  }

  /** Gives whether there was anything to apply. */
  apply(): boolean {
    const pending = this.model.getTemporaryElements();
    const isPending = Object.keys(pending).length > 0;
    if (isPending) {
      this.choose(() => {
        this.setValues(pending);
        this.model.setTemporaryElements({});
        this.moveTab();
      });
    }
    return isPending;
  }

  /** Back to the defaults. */
  clear(): void {
    const elements = Object.entries(this.model.getElements()).map(([id, element]) => [
      id,
      { ...element, value: undefined },
    ]);
    this.choose(() => this.model.setParams({ elements: Object.fromEntries(elements), temporaryElements: {} }));
  }

  private getToggledValue(element: FilterElement | undefined, item?: FilterItem): FilterValue | undefined {
    if (element?.elementType === "bool") {
      return !this.helper.getElementValue(element);
    }
    if (!element?.listKey || item === undefined) {
      return undefined;
    }
    const items = this.model.getElementItems()[element.listKey] ?? [];
    const value = this.helper.getElementValue(element) as readonly FilterItem[];
    return element.multiSelection ? this.helper.changeMultiSelectValue(value, item, items) : [item];
  }

  private leaveOther(id: CasinoFilterId): void {
    if (id === "wcft-categories" || id === "wcft-providers") {
      const { search, other } = GROUPS[id];
      this.setValues({
        [other]: [ANY],
        [GROUPS[other].search]: "",
        ...(isAny(this.getItems(id)) && { [search]: "" }),
      });
    }
  }

  /** Who chooses a category among the providers goes on among the categories, and the other way round. */
  private moveTab(): void {
    const id = (["wcft-categories", "wcft-providers"] as const).find(
      (id) => GROUPS[id].tab === this.model.getCurrentTab(),
    );
    if (id && isAny(this.getItems(id)) && !isAny(this.getItems(GROUPS[id].other))) {
      this.model.setCurrentTab(GROUPS[GROUPS[id].other].tab);
      this.setValues({ [GROUPS[id].search]: "" });
    }
  }

  /** Makes one batch of a choice and all that follows from it. */
  private choose(change: () => void): void {
    this.model.batch(() => {
      change();
      this.follow();
    });
  }

  // What follows from that

  /**
   * Something else is chosen, or there are other games, categories, providers or currencies. When the player sees the list
   * for the first time, a chosen category leaves its own providers. Who chooses one later can still go on to any provider.
   */
  follow(isFirst = false): void {
    if (isFirst || isAny(this.getItems("wcft-categories"))) {
      this.updateProviders();
    }
    this.updateItems();
    this.updateCurrency();
    this.updateGames();
  }

  /** Offers those that have games of the chosen categories. If there is only one, it is chosen. */
  private updateProviders(): void {
    const { games, providersList, categoryProviders } = this.model.getData();
    const categories = this.getItems("wcft-categories");
    const isGrouped = this.getScopeParam("groupByProviders");
    const isOffered = ({ categories: own }: { categories?: string[] }) =>
      categories.includes(ANY) || own?.some((key) => categories.includes(key));
    const found = new Set(games?.filter(isOffered).map(({ provider }) => provider));
    const providers = (providersList ?? []).filter((code) => !isGrouped || found.has(code));
    if (!deepEqual(providers, categoryProviders)) {
      this.model.setCategoryProviders(providers);
      if (isGrouped && providers.length === 1) {
        this.setValues({ "wcft-providers": providers });
      }
    }
  }

  private updateItems(): void {
    const { categories, categoryProviders } = this.model.getData();
    const shown = categories?.filter(({ isSystem, isHidden }) => isSystem && !isHidden).map(({ key }) => key);
    this.store({
      elementItems: {
        categories: shown ? [ANY, ...shown] : [],
        providers: categoryProviders.length > 1 ? [ANY, ...categoryProviders] : categoryProviders,
        currencies: this.getCurrencyItems(),
      },
    });
  }

  /** Guests may see the limits of live tables in any currency of the casino. */
  private getCurrencyItems(): string[] {
    const offered = getOfferedCurrencies(this, this.props.getCasinoCurrencyMode());
    if (offered.length > 0 || !this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getGuest()) {
      return offered;
    }
    const all = this.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")?.getCurrencyList() ?? [];
    return all.filter(({ useCasino }) => useCasino).map(({ isoCode }) => isoCode);
  }

  /**
   * The filter always has the currency in force. What the player has chosen stays as long as it is offered: another one
   * would cost them other money.
   */
  private updateCurrency(): void {
    const currencies = getOfferedCurrencies(this, this.props.getCasinoCurrencyMode());
    const inForce = this.getCurrencyInForce(currencies);
    const elements = this.model.getElements();
    const element = elements["wcft-currencies"];
    const offered = this.model.getElementItems().currencies ?? [];
    const chosen = (element?.value as readonly FilterItem[] | undefined)?.filter((item) => offered.includes(item));
    const value = chosen?.length ? chosen : undefined;
    this.store({
      currencies,
      selectedCurrency: (value?.[0] ?? inForce) as CasinoCurrency,
      ...(element && { elements: { ...elements, "wcft-currencies": { ...element, defaultValue: [inForce], value } } }),
    });
  }

  private getCurrencyInForce(currencies: readonly string[]): FilterItem {
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
    const preferred = session?.getPreferredCurrencyIsoCode();
    const named = this.props.getSelectedCurrency();
    const [wanted = ANY] = this.getScopeParam("widgetCasinoFilterCurrenciesDefaultValue");
    const wishes = [
      named,
      wanted,
      this.getParentScopeParam("usePreferredCurrencyAsDefaultCasinoValue") && preferred,
      this.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")?.getDefaultCurrencyIsoCode(),
      preferred,
    ];
    const chosen = wishes.map(String).find((code) => currencies.includes(code)) ?? currencies[0];
    return chosen ?? (isCurrency(named) ? named : ANY);
  }

  /** The currencies are others, or the native client has named one. */
  followCurrency(isNamed = false): void {
    this.choose(() => {
      if (isNamed && isCurrency(this.props.getSelectedCurrency())) {
        this.setValues({ "wcft-currencies": undefined });
      }
    });
  }

  private updateGames(): void {
    const { helper } = this;
    const { games, currentTab, elements, hiddenCategories, filteredGames: former } = this.model.getData();
    const categories = this.getItems("wcft-categories");
    const providers = this.getItems("wcft-providers");
    // The switches belong to games, and there are none on the pages where a category or a provider is to be chosen.
    const hasSwitches =
      (currentTab !== "pwcp-categories-list" || !isAny(categories)) &&
      (currentTab !== "pwcp-provider-list" || !isAny(providers));
    const { filteredGames, ...counts } = filterGames(games ?? [], {
      search: helper.getText(elements, helper.getSearchGameElementId(currentTab)),
      categories,
      providers,
      currencies: this.getItems("wcft-currencies"),
      onlyNew: hasSwitches && helper.isOn(elements, "wcft-only-new"),
      onlyFavorites:
        currentTab === "pwcp-favorites-list" || (hasSwitches && helper.isOn(elements, "wcft-only-favorite")),
      hiddenCategories,
    });
    this.store(counts);
    if (filteredGames.length !== former.length || filteredGames.some((game, index) => game !== former[index])) {
      this.model.setFilteredGames(filteredGames);
    }
  }

  /** The first one of a category, whatever else narrows the list. */
  findFirstGame(category: string): CasinoGameRecord | undefined {
    return this.model.getGames()?.find(
      createGameTest({
        categories: [category],
        providers: [ANY],
        currencies: this.getItems("wcft-currencies"),
        onlyNew: false,
        onlyFavorites: false,
        hiddenCategories: this.model.getHiddenCategories(),
      }),
    );
  }
}
