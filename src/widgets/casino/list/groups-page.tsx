/*
 * Draws the page of provider tiles and the page of category tiles from one shared class, with
 * their differences kept in two constant records. Groups and game counts come from the list's
 * model through the state, and the search text from the filters, so typing and tapping send
 * notifications instead of changing state here. A tap notes the scroll position outside the
 * component before it tells the filters, and the next scroll panel for the same list and filter
 * takes it up.
 */
import clsx from "clsx";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import type { Components } from "../../../runtime/names/components";
import type { TextKey } from "../../../runtime/names/texts";
import { toSearchText } from "../../../runtime/text/search";
import type { ScrollPanel } from "../../../ui/controls/scroll/scroll-panel";
import type { CasinoCategory, CasinoProvider } from "../../../webapi/parsers/casino-data-parser";
import { showCategoryPictures } from "./category-pictures";
import type { CasinoFilterId } from "./filters";
import type { Group } from "./group-tile";
import { listContainerProps } from "./list-container";
import { ListPage } from "./list-page";
import type { CasinoGameListFields } from "./model";

type AnyGroup = CasinoProvider | CasinoCategory;

/** All that differs between the two pages. `R` is what the web API tells of one group of games. */
interface Groups<R extends AnyGroup> {
  /**
   * Each field that `getGroups`, `getCounts`, `getGameUrl` and the search read for these groups
   * has to be named here, since `models()` declares no others.
   */
  fields: ReadonlyArray<keyof CasinoGameListFields>;
  tile: keyof Components;
  /** The name of the list in the page's classes. */
  list: string;
  getTileClass(base: string, key: string): string;
  filter: CasinoFilterId;
  search: CasinoFilterId;
  placeholder: TextKey;
  label: TextKey;
  /**
   * One key serves three ends: it looks up the count, marks the tile for Preact and is the value
   * sent to the filter.
   */
  getKey(group: R): string;
  /** In the operator's order. */
  getGroups(model: CasinoGameListFields): ReadonlyArray<R | undefined>;
  getCounts(model: CasinoGameListFields): Readonly<Record<string, number>>;
  /**
   * `search` must have gone through `toSearchText`. An empty one asks whether the group belongs to
   * the list at all, by which `renderTiles` tells a tile to hide from one to drop.
   */
  isShown(group: R, search: string): boolean;
}

const isNamed = ({ name }: AnyGroup, search: string) => toSearchText(name).includes(search);

const PROVIDERS: Groups<CasinoProvider> = {
  fields: ["categoryProviders", "providersInfo", "providersCountGame", "elements"],
  tile: "WIDGET_CASINO_PROVIDERS_LIST_ITEM_CONTAINER",
  list: "providers",
  getTileClass: (base, code) => `${base}__provider ${code}`,
  filter: "wcft-providers",
  search: "wcft-search-providers",
  placeholder: "w-casino-providers-list-search",
  label: "w-casino-providers-list-search-label",
  getKey: ({ code }) => code,
  // A code without a record gives undefined, which `renderTiles` turns into null.
  getGroups: ({ categoryProviders, providersInfo }) => categoryProviders.map((code) => providersInfo[code]),
  getCounts: ({ providersCountGame }) => providersCountGame,
  // Who knows the name of a hidden one finds it.
  isShown: (provider, search) => (search && provider.name ? isNamed(provider, search) : !provider.isHidden),
};

const CATEGORIES: Groups<CasinoCategory> = {
  fields: ["categories", "categoriesCountGame", "elements", "iframeInWidgetGameUrl"],
  tile: "WIDGET_CASINO_CATEGORIES_LIST_ITEM_CONTAINER",
  list: "categories",
  getTileClass: (base) => `${base}__category`,
  filter: "wcft-categories",
  search: "wcft-search-categories",
  placeholder: "w-casino-categories-list-search",
  label: "w-casino-categories-list-search-label",
  getKey: ({ key }) => key,
  getGroups: ({ categories }) => categories ?? [],
  getCounts: ({ categoriesCountGame }) => categoriesCountGame,
  // Unlike a hidden provider, a hidden category stays out even when its name is typed.
  isShown: (category, search) => !category.isHidden && isNamed(category, search),
};

interface State {
  widgetCasinoGameListScreenModel: CasinoGameListFields | null;
}

/** How far a list was scrolled when the player went on to the games of a group, by the model of the list. */
const left = new WeakMap<object, { filter: CasinoFilterId; top: number }>();

/** Tiles that each stand for many games, with a search for their names. */
abstract class GroupsPage<R extends AnyGroup> extends ListPage<State> {
  abstract get groups(): Groups<R>;

  override models(): ModelDeclarations {
    return {
      widgetCasinoGameListScreenModel: {
        model: "WIDGET_CASINO_GAME_LIST_SCREEN_MODEL",
        fields: this.groups.fields,
        scope: true,
      },
    };
  }

  // A tile whose record is the same is not drawn again.
  private readonly infos = new WeakMap<R, Group<R>>();

  /**
   * A count of 5 that stays 5 gives back the former record; when it becomes 3, a new one is made
   * and kept instead. The source object is the key, so a fresh object with the same code starts
   * anew.
   */
  private getInfo(group: R, countGames: number): Group<R> {
    const former = this.infos.get(group);
    const info = former?.countGames === countGames ? former : { ...group, countGames };
    this.infos.set(group, info);
    return info;
  }

  private get list() {
    return this.getScopeModel("WIDGET_CASINO_GAME_LIST_SCREEN_MODEL")!;
  }

  /**
   * The position is noted first, because the notification can take this page away, and its scroll
   * node with it.
   */
  private readonly onTileClick = (group: R): void => {
    left.set(this.list, { filter: this.groups.filter, top: this.panel?.scroll?.getNode()?.scrollTop ?? 0 });
    this.onGroup(group);
  };

  protected onGroup(group: R): void {
    this.sendScopeNotification("FILTER_TOGGLE_VALUE", { id: this.groups.filter, value: this.groups.getKey(group) });
  }

  private panel: ScrollPanel | null = null;

  /** Who comes back from the games of one finds its neighbours. */
  private readonly setPanel = (panel: ScrollPanel | null): void => {
    this.panel = panel;
    const { filter, top } = left.get(this.list) ?? {};
    // Both pages can share one list model, so the filter tells whose position it is: one noted
    // among providers must not move the categories. It is deleted on use, so a later panel does
    // not jump to it.
    if (panel && filter === this.groups.filter) {
      left.delete(this.list);
      panel.scroll?.getNode()?.scrollTo(0, top!);
    }
  };

  /** What the player looks for begins at the top. */
  private readonly onSearch = (text: unknown): void => {
    this.sendScopeNotification("FILTER_CHANGE_VALUE", { id: this.groups.search, value: String(text) });
    this.panel?.scrollToTop();
  };

  /**
   * The text lives in the filters and not in this component, so a page that is mounted anew still
   * shows what they hold.
   */
  private getSearch(): string {
    const elements = this.state.widgetCasinoGameListScreenModel?.elements ?? {};
    return this.getScopeParam("widgetCasinoFilterHelper").getText(elements, this.groups.search);
  }

  private renderTiles() {
    const { groups } = this;
    const model = this.state.widgetCasinoGameListScreenModel;
    if (!model) {
      return [];
    }
    const search = toSearchText(this.getSearch());
    const counts = groups.getCounts(model);
    // Take a hidden provider "Back Room": it is drawn while "room" is typed and dropped for
    // "velvet", since an empty search leaves it out too. An ordinary one without "velvet" in its
    // name stays in the page with `hidden` set.
    return groups.getGroups(model).map((group) => {
      const countGames = (group && counts[groups.getKey(group)]) ?? 0;
      const isShown = group && groups.isShown(group, search);
      // What a search leaves out is soon back: to hide it takes a fraction of the time.
      if (!group || countGames <= 0 || !(isShown || groups.isShown(group, ""))) {
        return null;
      }
      return (
        <div key={groups.getKey(group)} class="casino-group" hidden={!isShown}>
          {this.renderTile(group, countGames)}
        </div>
      );
    });
  }

  private renderTile(group: R, countGames: number) {
    const { tile, getKey, getTileClass } = this.groups;
    return this.createScopeContainerByPrototype(tile, {
      className: getTileClass(`${this.props.baseClassName}`, getKey(group)),
      info: this.getInfo(group, countGames),
      scopeName: this.getScopeName(),
      onClick: this.onTileClick,
      ...this.getThemeStyle("list_item"),
    });
  }

  private renderList() {
    const { list } = this.groups;
    const name = `${this.props.baseClassName}__${list}`;
    const Scroll = this.getComponent("ScrollPanel");
    // Drawn first, since the notice below needs to know whether a tile is visible. Tiles with
    // `hidden` do not count: a search that hides them all has found nothing.
    const tiles = this.renderTiles();
    return (
      <div key={list} class={`${name} casino-groups`}>
        <Scroll componentRef={this.setPanel} className={`${name}__scroll`}>
          <div class={`${name}__items casino-groups-items`}>{tiles}</div>
          {this.renderNothingFound(!tiles.some((tile) => tile && !tile.props.hidden))}
        </Scroll>
      </div>
    );
  }

  /** A game that plays in place of the tiles. */
  protected getGameUrl(): string | null {
    return null;
  }

  protected showBottomPanel(): boolean {
    return !this.getScopeParam("widgetCasinoAutoPlayFirstGame") && !(this.isPhone() && this.getGameUrl());
  }

  private renderSearch() {
    const { placeholder, label, search } = this.groups;
    // The setting alone is not enough: the model must also hold an element for this search, so no
    // field is drawn before the model has arrived.
    const isWanted =
      this.getScopeParam("useSearchFilter") && this.state.widgetCasinoGameListScreenModel?.elements[search];
    return isWanted && this.renderSearchField({ placeholder, label, value: this.getSearch(), onChange: this.onSearch });
  }

  override render() {
    const { baseClassName, className } = this.props;
    const url = this.getGameUrl();
    return (
      <div class={clsx(blockClasses(this.props), className, "casino-groups-page")}>
        <div class={`${baseClassName}__content`}>
          {this.showBottomPanel() && this.renderBottomPanel(this.renderSearch())}
          {url ? this.renderGameInIframe(url) : this.renderList()}
        </div>
      </div>
    );
  }
}

export class WidgetCasinoProvidersListContainer extends GroupsPage<CasinoProvider> {
  static defaultProps = listContainerProps(
    "WIDGET_CASINO_PROVIDERS_LIST_CONTAINER",
    "WidgetCasinoProvidersListContainer",
  );

  override get groups() {
    return PROVIDERS;
  }

  protected override showBottomPanel(): boolean {
    // Grouping by providers takes away the provider filter as a reason for the panel: with
    // `useSearchFilter` off and the other two on, no panel is drawn.
    const useProviderFilter = this.getScopeParam("useProviderFilter") && !this.getScopeParam("groupByProviders");
    return (this.getScopeParam("useSearchFilter") || useProviderFilter) && super.showBottomPanel();
  }
}

export class WidgetCasinoCategoriesListContainer extends GroupsPage<CasinoCategory> {
  static defaultProps = listContainerProps(
    "WIDGET_CASINO_CATEGORIES_LIST_CONTAINER",
    "WidgetCasinoCategoriesListContainer",
  );

  override get groups() {
    return CATEGORIES;
  }

  override afterMount(): void {
    super.afterMount();
    void showCategoryPictures();
  }

  protected override getGameUrl(): string | null {
    // An empty address also leads to the tiles, as `render` tests for truth and not for null.
    return this.state.widgetCasinoGameListScreenModel?.iframeInWidgetGameUrl ?? null;
  }

  protected override onGroup(category: CasinoCategory): void {
    // Such a category leaves the filter alone. `onTileClick` has noted the scroll position all the
    // same, so the list finds its place if a game has played instead of it.
    if (category.openFirstGame) {
      this.sendScopeNotification("OPEN_FIRST_GAME_CATEGORY", { category: category.key });
    } else {
      super.onGroup(category);
    }
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_PROVIDERS_LIST_CONTAINER: typeof WidgetCasinoProvidersListContainer;
    WIDGET_CASINO_CATEGORIES_LIST_CONTAINER: typeof WidgetCasinoCategoriesListContainer;
  }
}
