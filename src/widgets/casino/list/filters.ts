/** The tabs and pages of the list; each is the key of its text, and what the native client calls it. */
export type CasinoGameListTab = (typeof CASINO_GAME_LIST_TABS)[number];

export const CASINO_GAME_LIST_TABS = [
  "pwcp-game-list",
  "pwcp-provider-list",
  "pwcp-categories-list",
  "pwcp-favorites-list",
] as const;

/** What narrows the list; each is the key of its text. */
export type CasinoFilterId =
  | "wcft-categories"
  | "wcft-providers"
  | "wcft-only-new"
  | "wcft-only-favorite"
  | "wcft-currencies"
  | "wcft-search-game"
  | "wcft-search-providers"
  | "wcft-search-providers-game"
  | "wcft-search-categories"
  | "wcft-search-categories-game"
  | "wcft-search-favorite-game";

/** Stands for any item of a list. */
export const ANY = -1;

/** An item of a list filter: the key of a category, the code of a provider or a currency. */
export type FilterItem = string | typeof ANY;

/** Texts of a search, chosen items, or a switch. */
export type FilterValue = string | boolean | readonly FilterItem[];

/** The items of the list filters. */
export type CasinoFilterItemsKey = "categories" | "providers" | "currencies";

export interface FilterElement {
  id: CasinoFilterId;
  elementType: "text" | "list" | "bool";
  defaultValue: FilterValue;
  /** Counts instead of the default as soon as there is one. */
  value?: FilterValue;
  /** Of lists alone. */
  multiSelection?: boolean;
  bounded?: boolean;
  listKey?: CasinoFilterItemsKey;
}

/** Never changed in place: who holds one knows by it whether anything is new. */
export type FilterElements = Readonly<Partial<Record<CasinoFilterId, FilterElement>>>;

const LISTS: Partial<Record<CasinoFilterId, CasinoFilterItemsKey>> = {
  "wcft-categories": "categories",
  "wcft-providers": "providers",
  "wcft-currencies": "currencies",
};

const SEARCHES: Partial<Record<CasinoGameListTab, CasinoFilterId>> = {
  "pwcp-provider-list": "wcft-search-providers-game",
  "pwcp-categories-list": "wcft-search-categories-game",
  "pwcp-favorites-list": "wcft-search-favorite-game",
};

/** What all parts of the list agree on about its filters. A brand may register one of its own. */
export class WidgetCasinoFilterHelper {
  getElementType(id: CasinoFilterId): FilterElement["elementType"] {
    if (id in LISTS) {
      return "list";
    }
    return id === "wcft-only-new" || id === "wcft-only-favorite" ? "bool" : "text";
  }

  getElementItemsKey(id: CasinoFilterId): CasinoFilterItemsKey | undefined {
    return LISTS[id];
  }

  /** The search for games of a tab. */
  getSearchGameElementId(tab: CasinoGameListTab | null): CasinoFilterId {
    return (tab && SEARCHES[tab]) ?? "wcft-search-game";
  }

  getElementValue({ value, defaultValue }: FilterElement): FilterValue {
    return value ?? defaultValue;
  }

  // A filter that the operator has left out narrows nothing.

  getItems(elements: FilterElements, id: CasinoFilterId): readonly FilterItem[] {
    const value = elements[id] && this.getElementValue(elements[id]);
    return Array.isArray(value) ? value : [ANY];
  }

  getText(elements: FilterElements, id: CasinoFilterId): string {
    const value = elements[id] && this.getElementValue(elements[id]);
    return typeof value === "string" ? value : "";
  }

  isOn(elements: FilterElements, id: CasinoFilterId): boolean {
    return elements[id] !== undefined && this.getElementValue(elements[id]) === true;
  }

  /** What is chosen after a tap on an `item`, where several can be. To choose everything, or nothing, is to choose any. */
  changeMultiSelectValue(value: readonly FilterItem[], item: FilterItem, items: readonly FilterItem[]): FilterItem[] {
    if (item === ANY) {
      return [ANY];
    }
    // Categories that cannot be filtered by still have their tiles.
    if (items.length === 1 && items[0] !== ANY) {
      return [...items];
    }
    const hadAny = value.includes(ANY);
    if (hadAny && value.length === 1) {
      return [item];
    }
    const former = hadAny ? items : value;
    const chosen = former.includes(item)
      ? former.filter((other) => other !== item && !(hadAny && other === ANY))
      : [...former, item];
    if (!items.includes(ANY)) {
      // Of some lists something is always chosen. The first counts more than the others there.
      return chosen.length > 0 ? chosen : [...value];
    }
    if (chosen.length === 0 || (!hadAny && chosen.length === items.length - 1)) {
      return [ANY];
    }
    return chosen.sort((a, b) => (String(a) < String(b) ? -1 : 1));
  }
}
