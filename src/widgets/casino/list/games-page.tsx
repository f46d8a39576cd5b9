/*
 * Draws the games that pass the filters as a grid of tiles in a scroll panel, with search,
 * switches and a way back around it, or a running game in its place. What is shown comes from the
 * screen model, and what the player does leaves as notifications. The component's own state is a
 * window on the list: lastGameIndex limits the places that exist, firstNear and nearCount those
 * filled with tiles. Scrolling runs measure, which moves that window, and renderPartGames reuses
 * the tiles that have not changed. A new tab or filter value resets the window and scrolls to the
 * top.
 */
import clsx from "clsx";
import type { VNode } from "preact";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import type { TextKey } from "../../../runtime/names/texts";
import { whenIdle } from "../../../runtime/timing";
import { registerControls } from "../../../ui/controls/control-set";
import type { ScrollPanel } from "../../../ui/controls/scroll/scroll-panel";
import type { Scroller } from "../../../ui/controls/scroll/scroller";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { ANY, type CasinoFilterId, type FilterItem } from "./filters";
import { listContainerProps } from "./list-container";
import { FORM, ListPage } from "./list-page";
import type { CasinoGameListFields } from "./model";

/**
 * ScreenModel is derived from this list, so a field the page reads must be named here. Without "as
 * const" the names would widen to plain strings and the type would be lost.
 */
const SCREEN_FIELDS = [
  "filteredGames",
  "selectedGameId",
  "providersInfo",
  "currentTab",
  "elements",
  "elementItems",
  "categories",
  "createSessionGamesRequested",
  "changeLocationGamesRequested",
  "iframeInWidgetGameUrl",
  "dynamicGamesAccessTableInfo",
] as const;

type ScreenModel = Pick<CasinoGameListFields, (typeof SCREEN_FIELDS)[number]>;

interface State {
  /**
   * The keys of both models must match those in models(). Null means that the model is not there
   * yet, and render then draws nothing.
   */
  widgetCasinoGameListScreenModel: ScreenModel | null;
  pokerWidgetClientModel: { guest: boolean } | null;
  /** What the player has asked for. Another question is answered from the top. */
  question: string;
  /** How many games can be scrolled to. */
  lastGameIndex: number;
  /** The part of them that is drawn: what can be seen, and a little more. */
  firstNear: number;
  /**
   * Counted in games and not in rows; once measured it is a whole number of rows times the
   * columns.
   */
  nearCount: number;
}

/** So many games more with each scroll to the end. */
const VISIBLE_ITEMS = 50;

/** As many as a screen has room for, until it is measured. */
const FIRST_GAMES = 24;

/** Rows beyond the screen that are drawn, so that a quick finger finds them there. */
const ROWS_AHEAD = 2;

/**
 * Tab and filter values, one to a line. A filter without a value counts with its default, so
 * setting the default explicitly is no new question. The games are not part of it: a new favourite
 * or a live table leaves the player where they are.
 */
const getQuestion = ({ currentTab, elements }: ScreenModel) =>
  [currentTab, ...Object.values(elements).map(({ value, defaultValue }) => String(value ?? defaultValue))].join("\n");

/** A tile as it has been drawn, and what from; nothing for one that is out of sight. */
interface DrawnTile {
  /**
   * Kept for the comparison at the next drawing. Null marks an empty place, which equals another
   * empty place and nothing else.
   */
  props: Readonly<Record<string, unknown>> | null;
  tile: VNode;
}

/**
 * Compares one level deep and by identity. A handler or object made anew at each drawing would
 * count as a change and have its tile drawn again.
 */
function isSame(props: DrawnTile["props"], former: DrawnTile["props"]): boolean {
  return (
    props === former ||
    (props !== null && former !== null && Object.keys(props).every((name) => props[name] === former[name]))
  );
}

/**
 * The games that pass the filters. There are thousands, and the list is another one with each letter of a search. So tiles
 * belong to places and not to games: what is typed only fills them anew.
 */
export class WidgetCasinoGameListContainer extends ListPage<State> {
  static defaultProps = listContainerProps("WIDGET_CASINO_GAME_LIST_CONTAINER", "WidgetCasinoGameListContainer");

  /**
   * Runs before each drawing, so the first one for a new question is already cut to 50 games.
   * nearCount stays, because the size of the screen has not changed with the question.
   */
  static getDerivedStateFromProps(_props: object, { widgetCasinoGameListScreenModel: screen, question }: State) {
    const newQuestion = screen ? getQuestion(screen) : "";
    return newQuestion === question ? null : { question: newQuestion, lastGameIndex: VISIBLE_ITEMS, firstNear: 0 };
  }

  /**
   * Null while no grid is drawn, for instance during a game.
   */
  private panel: ScrollPanel | null = null;
  private items: HTMLElement | null = null;
  /**
   * The offset last measured. It outlives the panel, which is what allows a return to the same
   * place, and it is no state because nothing is drawn from it.
   */
  private scrollTop = 0;
  /**
   * Set from the start of loading the select control to its end, so that updates in between do not
   * load it again.
   */
  private isFetching = false;
  /**
   * The result of the last drawing, by place and not by game.
   */
  private tiles: readonly DrawnTile[] = [];

  /**
   * The empty question gives way to a real one as soon as the screen model is there; the bounds it
   * then brings are the same as here.
   */
  override createInitialState(): State {
    return {
      ...super.createInitialState(),
      question: "",
      lastGameIndex: VISIBLE_ITEMS,
      firstNear: 0,
      nearCount: FIRST_GAMES,
    };
  }

  override models(): ModelDeclarations {
    return {
      widgetCasinoGameListScreenModel: {
        model: "WIDGET_CASINO_GAME_LIST_SCREEN_MODEL",
        fields: SCREEN_FIELDS,
        scope: true,
      },
      pokerWidgetClientModel: {
        model: "POKER_WIDGET_CLIENT_MODEL",
        fields: ["guest"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  /**
   * The exclamation mark only satisfies the compiler. render checks for the model before it calls
   * the methods that read this.
   */
  private get screen(): ScreenModel {
    return this.state.widgetCasinoGameListScreenModel!;
  }

  private get helper() {
    return this.getScopeParam("widgetCasinoFilterHelper");
  }

  override afterMount(): void {
    super.afterMount();
    void this.fetchSelect();
  }

  override componentDidUpdate(_props: object, before: State): void {
    // Asked after each update, because currencies may arrive with a later change of the model and
    // a failed load gets another try this way.
    void this.fetchSelect();
    // To ask a list that stands there already would cost more than to draw it.
    if (this.scrollTop > 0 && before.question !== this.state.question) {
      // Cleared before the panel is asked to move. If there is no panel because a game is running,
      // the zero alone makes setPanel leave the next one at the top.
      this.scrollTop = 0;
      this.panel?.scrollToTop();
    }
  }

  // What is drawn of the list

  private readonly setPanel = (panel: ScrollPanel | null): void => {
    // Called with the panel when it is mounted and with null when it goes. The old offset is left
    // alone in the second case.
    this.panel = panel;
    // Who comes back from a game finds its neighbours.
    if (this.scrollTop > 0) {
      // This works because lastGameIndex has stayed in the state too: the places to scroll to are
      // there again.
      panel?.scroll?.getNode()?.scrollTo(0, this.scrollTop);
    }
  };

  private readonly setItems = (items: HTMLElement | null): void => {
    this.items = items;
  };

  /** Finds out which rows can be seen: after each scroll, and when panel or content have another size. */
  private readonly measure = (): void => {
    const view = this.panel?.scroll?.getNode();
    const places = this.items?.children;
    // Without a panel or a first place there is nothing to measure, as when no game passes the
    // filters.
    if (!view || !this.items || !places?.[0]) {
      return;
    }
    this.scrollTop = view.scrollTop;
    // The computed style lists the width of each column, so "200px 200px 200px" gives 3.
    const columns = getComputedStyle(this.items).gridTemplateColumns.split(" ").length;
    const start = places[0].getBoundingClientRect().top;
    // From the first place to the one below it, which includes the gap between rows. With a single
    // row there is none below, and 0 - start is negative for a row that begins below the window's
    // top edge.
    const rowHeight = (places[columns]?.getBoundingClientRect().top ?? 0) - start;
    // Also keeps a grid without layout, where the height is 0, from being divided by.
    if (rowHeight <= 0) {
      return;
    }
    const { top, height } = view.getBoundingClientRect();
    // With rows of 200, the view at 100 and the first place at -900, row (100 + 900) / 200 = 5 is
    // the first in sight, and drawing begins two rows earlier, at 3. Near the top the result is
    // held at 0.
    const firstRow = Math.max(Math.floor((top - start) / rowHeight) - ROWS_AHEAD, 0);
    // The extra row is for one cut off at the top and another at the bottom. A height of 650 and
    // rows of 200 give 4 + 1 + 4 = 9 rows, so with four columns firstNear is 12 and nearCount 36.
    const rows = Math.ceil(height / rowHeight) + 1 + 2 * ROWS_AHEAD;
    const near = { firstNear: firstRow * columns, nearCount: rows * columns };
    // Most scrolling stays within a row, and then no new drawing is asked for.
    if (near.firstNear !== this.state.firstNear || near.nearCount !== this.state.nearCount) {
      this.setState(near);
    }
    // Nobody can scroll to the end of a list that does not fill the screen.
    if (view.scrollHeight <= view.clientHeight) {
      // The added games change the size of the content, which leads to measure again, until the
      // screen is full or no games are left.
      this.showMore();
    }
  };

  private showMore(): void {
    // Works on the state as it is when the update is applied. With 59 games, 50 becomes min(100,
    // 59) = 59; after that the count is no longer greater, and null ends it without a drawing.
    this.setState(({ lastGameIndex, widgetCasinoGameListScreenModel: screen }) => {
      const count = screen?.filteredGames.length ?? 0;
      return count > lastGameIndex ? { lastGameIndex: Math.min(lastGameIndex + VISIBLE_ITEMS, count) } : null;
    });
  }

  private readonly onScrollGamesEnd = ({ y, maxScrollY }: Scroller): void => {
    // A scroll may also end halfway; only the lowest position asks for more games.
    if (y === maxScrollY) {
      this.showMore();
    }
  };

  // What the player does

  private readonly onPlay = (game: CasinoGameRecord): void => this.sendScopeNotification("PW_SELECT_GAME", game);

  private readonly onDemo = (game: CasinoGameRecord): void => this.sendScopeNotification("PW_SELECT_GAME_DEMO", game);

  private readonly onFavorite = (game: CasinoGameRecord): void =>
    this.sendScopeNotification("TOGGLE_FAVORITE_GAME", game);

  /**
   * Which filter holds the search text depends on the tab, so reading and writing it both go
   * through here.
   */
  private getSearchId(): CasinoFilterId {
    return this.helper.getSearchGameElementId(this.screen.currentTab);
  }

  private readonly onSearch = (text: unknown): void =>
    this.sendScopeNotification("FILTER_CHANGE_VALUE", { id: this.getSearchId(), value: String(text) });

  private readonly onOnlyNew = (): void => this.sendScopeNotification("FILTER_TOGGLE_VALUE", { id: "wcft-only-new" });

  private readonly onOnlyFavorites = (): void =>
    this.sendScopeNotification("FILTER_TOGGLE_VALUE", { id: "wcft-only-favorite" });

  private readonly onCurrency = (value: unknown): void =>
    this.sendScopeNotification("FILTER_TOGGLE_VALUE", { id: "wcft-currencies", value: value as string });

  /** To the list that the games were chosen from; from a game to its neighbours. */
  private readonly onBack = (event?: MouseEvent): void => {
    // The second of two taps would leave the list, too.
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    if (this.showGameInIframe()) {
      // Only the game is closed. Tab and filters stay, so the list returns with the same question
      // and setPanel can restore its offset.
      this.sendScopeNotification("IFRAME_IN_WIDGET_GAME_URL", null);
      return;
    }
    // Anything but the provider list is treated as categories. That is enough, since the button is
    // drawn only for these two tabs.
    const isProvider = this.screen.currentTab === "pwcp-provider-list";
    this.sendScopeNotification("CASINO_CHANGE_PAGE", isProvider ? "pwcp-provider-list" : "pwcp-categories-list");
    // The filter that belongs to the page is given ANY, in place of the one provider or category
    // whose games were shown.
    this.sendScopeNotification("FILTER_TOGGLE_VALUE", {
      id: isProvider ? "wcft-providers" : "wcft-categories",
      value: ANY,
    });
  };

  // What is shown

  private isAutoPlay(): boolean {
    // When this is on, the grid, the title and the panel with the search are all left out, and
    // renderAutoPlay takes the place of the grid.
    return this.getScopeParam("widgetCasinoAutoPlayFirstGame");
  }

  /** The games are those of a provider or of a category. */
  private isOfGroup(): boolean {
    return this.screen.currentTab === "pwcp-provider-list" || this.screen.currentTab === "pwcp-categories-list";
  }

  showGameInIframe(): boolean {
    // Null and undefined both mean that no game is running.
    return (this.screen.iframeInWidgetGameUrl ?? null) !== null;
  }

  showBottomPanel(): boolean {
    // The provider filter counts as a reason for the panel only where games are not already
    // grouped by provider.
    const useFilters = this.getScopeParam("useProviderFilter") && !this.getScopeParam("groupByProviders");
    // Except on phones it is also where the way back stands.
    const isWayBack = this.isOfGroup() && !this.isPhone();
    const isWanted = this.getScopeParam("useSearchFilter") || useFilters || isWayBack;
    // However much it is wanted, the panel gives way to a first game that starts by itself, and on
    // a phone to a running game.
    return isWanted && !this.isAutoPlay() && !(this.isPhone() && this.showGameInIframe());
  }

  showFooterPanel(): boolean {
    // Does not ask whether a game is running: on a phone the upper panel is gone then, and the
    // footer still offers the way back.
    return this.isPhone() && this.isOfGroup();
  }

  /**
   * An empty list means that no choice is offered. A single currency is no choice either, so it
   * gives an empty list, and fetchSelect then has nothing to load.
   */
  private getCurrencies(): readonly FilterItem[] {
    const { elements, elementItems } = this.screen;
    const isShown = elements["wcft-currencies"] && this.getScopeParam("widgetCasinoFilterDisplayCurrencies");
    const { currencies = [] } = elementItems;
    return !this.isPhone() && isShown && currencies.length > 1 ? currencies : [];
  }

  getCurrentCurrency(): FilterItem | undefined {
    // Undefined when no currency is chosen, since the list of chosen items is then empty.
    return this.helper.getItems(this.screen.elements, "wcft-currencies")[0];
  }

  /**
   * Decides both whether the control still has to be loaded and whether it can be drawn.
   */
  private hasSelect(): boolean {
    return this.getParam("SELECT") !== undefined;
  }

  /** Most players never see the list of currencies. */
  private async fetchSelect(): Promise<void> {
    // The cheap questions come first, because this runs after each update and mostly ends here.
    if (this.isFetching || this.hasSelect() || this.getCurrencies().length === 0) {
      return;
    }
    // Set before the first await; an update during the wait would otherwise start a second load.
    this.isFetching = true;
    // The games come first.
    await whenIdle();
    try {
      // Loaded on demand and registered for getComponent. hasSelect() is asked again at the next
      // drawing.
      registerControls((await import("../../../ui/controls/select")).selects);
      // The page may have been closed during the wait. The registration still stands, but there is
      // nothing left to refresh.
      if (this.isMounted) {
        this.refresh();
      }
    } catch (error) {
      // Once more when there is something new to draw.
      console.error(error);
    }
    // Reached after a failure as well, or the next update could not try again.
    this.isFetching = false;
  }

  getTitleText(): string {
    const { currentTab, elements, providersInfo, categories } = this.screen;
    // Codes are turned into names by way of providers or categories, depending on the tab. One
    // that is not found gives undefined and is filtered out, so it leaves no stray comma in the
    // title.
    const names =
      currentTab === "pwcp-provider-list"
        ? this.helper.getItems(elements, "wcft-providers").map((code) => providersInfo[code]?.name)
        : this.helper
            .getItems(elements, "wcft-categories")
            .map((key) => categories?.find((category) => category.key === key)?.name);
    return this.getLocalizedString("w-casino-game-list-title-format-text", [names.filter(Boolean).join(", ")]);
  }

  private renderTitle() {
    const name = `${this.props.baseClassName}__title_block`;
    return (
      <div key="title_block" class={name}>
        <div class={`${name}__text`}>{this.getTitleText()}</div>
      </div>
    );
  }

  /**
   * The grid may hold nothing but places, one for each game and in order, because measure counts
   * its children by index. The message for an empty list and the margin for the footer therefore
   * stand beside it.
   */
  private renderGames() {
    const { baseClassName } = this.props;
    const Scroll = this.getComponent("ScrollPanel");
    return (
      <div key="games" class={`${baseClassName}__games`}>
        <Scroll
          componentRef={this.setPanel}
          className={`${baseClassName}__games_scroll_panel`}
          onScroll={this.measure}
          onScrollEnd={this.onScrollGamesEnd}
          onScrollWrapperResize={this.measure}
        >
          <div ref={this.setItems} class={`${baseClassName}__items`}>
            {this.renderPartGames()}
          </div>
          {this.renderNothingFound(this.screen.filteredGames.length === 0)}
          {this.showFooterPanel() && <div class={`${baseClassName}__games_list_margin`} />}
        </Scroll>
      </div>
    );
  }

  /** A tile whose game looks as before is the very same element, which costs nothing. */
  private renderPartGames(): VNode[] {
    const { firstNear, nearCount, lastGameIndex } = this.state;
    const { filteredGames, selectedGameId, dynamicGamesAccessTableInfo: tables } = this.screen;
    const { createSessionGamesRequested: starting, changeLocationGamesRequested: leaving } = this.screen;
    const { baseClassName } = this.props;
    const Tile = this.getScopePrototypeComponent("WIDGET_CASINO_GAME_LIST_ITEM_CONTAINER");
    // What all tiles share. isSame compares these values for each tile, so the handlers are fields
    // made once per page; a function written here in place would have all tiles drawn again each
    // time.
    const common = {
      scopeName: this.getScopeName(),
      className: `${baseClassName}__casino_game_item`,
      guest: this.state.pokerWidgetClientModel?.guest,
      currency: this.getCurrentCurrency(),
      onPlay: this.onPlay,
      onDemo: this.onDemo,
      onFavorite: this.onFavorite,
      ...this.getThemeStyle("list_item"),
    };
    // this.tiles is replaced only when the whole map is done, so inside it the name still means
    // the former drawing.
    this.tiles = filteredGames.slice(0, lastGameIndex).map((gameInfo, index) => {
      const { id, providerGameId = "" } = gameInfo;
      // With firstNear 60 and nearCount 36, places 0 to 35 and 60 to 95 get a tile, and 36 to 59
      // stay empty. The top is kept because a new question leads back there.
      const props =
        // Those at the top wait for the next letter.
        index < nearCount || (index >= firstNear && index < firstNear + nearCount)
          ? {
              ...common,
              gameInfo,
              isSelected: id === selectedGameId,
              showSpinner: starting.includes(id) || leaving.includes(id),
              dynamicGamesAccessTableInfo: tables[providerGameId] ?? null,
            }
          : null;
      // Undefined for a place that did not exist before, such as those added at the end of a
      // scroll.
      const former = this.tiles[index];
      if (former && isSame(props, former.props)) {
        return former;
      }
      // The key is the place, so a tile stays in the document when another game is filled in. An
      // empty place keeps the class of a tile and its cell in the grid, and later places do not
      // move up.
      const tile = props ? <Tile key={index} {...props} /> : <div key={index} class={`${common.className} hidden`} />;
      return { props, tile };
    });
    return this.tiles.map(({ tile }) => tile);
  }

  // Search and filters

  private renderSwitch(name: string, label: TextKey, id: CasinoFilterId, onTap: () => void) {
    // Label and box share one handler, so a tap on the text does the same as a tap on the switch.
    // The variant stands after the theme's values and so wins over them.
    const FormField = this.getComponent("FORM_FIELD");
    const Checkbox = this.getComponent("CHECKBOX");
    return (
      <FormField
        key={name}
        className={`${this.props.baseClassName}__form_field checkbox_form_field ${name}`}
        label={this.getLocalizedString(label)}
        isLabelClicked
        labelHandler={onTap}
        {...this.getThemeStyle("form_fields", FORM)}
      >
        <Checkbox
          checked={this.helper.isOn(this.screen.elements, id)}
          tabIndex={0}
          onTouchTap={onTap}
          {...this.getThemeStyle("checkboxes", FORM)}
          variant="switch"
        />
      </FormField>
    );
  }

  private renderSelect(currencies: readonly FilterItem[]) {
    const Select = this.getComponent("SELECT");
    const current = this.getCurrentCurrency();
    const items = currencies.map((code) => {
      // A currency the model does not know still gets an entry, but with an empty text. The short
      // name steps in where the full one is missing or empty.
      const currency = this.getWidgetsScopeModel("POKER_WIDGET_CURRENCIES_MODEL")?.getCurrencyByIsoCode(String(code));
      return { key: code, value: code, text: currency?.fullName || currency?.name || "", selected: code === current };
    });
    return (
      <Select
        popupClassName={`${this.props.baseClassName}__currency_select_portal`}
        items={items}
        useCheckbox
        tabIndex={0}
        onItemSelect={this.onCurrency}
        {...this.getThemeStyle("select_boxes", FORM)}
      />
    );
  }

  /** Nothing moves when the list itself arrives. */
  private renderCurrency(currencies: readonly FilterItem[]) {
    const { baseClassName } = this.props;
    const FormField = this.getComponent("FORM_FIELD");
    // Label and frame are drawn before the control is loaded, and only the inside waits for it.
    // The refresh in fetchSelect then fills it.
    return (
      <FormField
        key="currency-select"
        className={`${baseClassName}__form_field select_form_field`}
        label={this.getLocalizedString("w-casino-game-list-currency")}
        {...this.getThemeStyle("form_fields", FORM)}
      >
        <div class={`${baseClassName}__currency-select`}>{this.hasSelect() && this.renderSelect(currencies)}</div>
      </FormField>
    );
  }

  private renderFields() {
    const { currentTab, elements } = this.screen;
    const currencies = this.getCurrencies();
    const searchId = this.getSearchId();
    // A filter without an element in the model is not offered, and phones get neither of the
    // switches.
    const hasSwitch = (id: CasinoFilterId) => !this.isPhone() && elements[id] !== undefined;
    // Entries that do not apply are false or undefined, which draw nothing.
    return [
      elements[searchId] &&
        this.renderSearchField({
          label: "w-casino-game-list-search-label",
          placeholder: "w-casino-game-list-search",
          value: this.helper.getText(elements, searchId),
          onChange: this.onSearch,
        }),
      hasSwitch("wcft-only-new") &&
        this.renderSwitch("onlyNew-checkbox", "w-casino-game-list-only-new", "wcft-only-new", this.onOnlyNew),
      hasSwitch("wcft-only-favorite") &&
        currentTab !== "pwcp-favorites-list" &&
        this.renderSwitch(
          "onlyFavorites-checkbox",
          "w-casino-game-list-only-favorites",
          "wcft-only-favorite",
          this.onOnlyFavorites,
        ),
      currencies.length > 0 && this.renderCurrency(currencies),
    ];
  }

  private renderBack() {
    const isProvider = this.screen.currentTab === "pwcp-provider-list";
    const text = isProvider
      ? "w-casino-game-list-back-to-providers-text"
      : "w-casino-game-list-back-to-categories-text";
    return this.renderButton("back", text, this.onBack, { icon: "arrow_left" });
  }

  /** Where the first game is all there is, the player waits for it or reads that there is none. */
  private renderAutoPlay() {
    const { filteredGames, createSessionGamesRequested: starting, changeLocationGamesRequested: leaving } = this.screen;
    // One pending request of either kind is enough for the spinner, so an empty list is reported
    // only when nothing is under way.
    if (starting.length + leaving.length > 0) {
      return <div class="poker-widget-spinner" />;
    }
    return this.renderNothingFound(filteredGames.length === 0);
  }

  override render() {
    const { baseClassName, className } = this.props;
    if (!this.state.widgetCasinoGameListScreenModel) {
      return null;
    }
    // Game and grid exclude each other. While a game runs the panel is unmounted, and its place in
    // the list lives on in scrollTop and the state. A running game also goes before
    // renderAutoPlay.
    const isPlaying = this.showGameInIframe();
    return (
      <div class={clsx(blockClasses(this.props), className)}>
        <div class={`${baseClassName}__content`}>
          {this.showBottomPanel() &&
            this.renderBottomPanel(
              this.getScopeParam("useSearchFilter") && this.renderFields(),
              this.isOfGroup() && this.renderBack(),
            )}
          {this.isOfGroup() && !this.isAutoPlay() && this.renderTitle()}
          {isPlaying && this.renderGameInIframe(this.screen.iframeInWidgetGameUrl!)}
          {!isPlaying && (this.isAutoPlay() ? this.renderAutoPlay() : this.renderGames())}
          {this.showFooterPanel() && (
            <div key="footer" class={`${baseClassName}__footer`}>
              {this.renderBack()}
            </div>
          )}
        </div>
      </div>
    );
  }
}

/**
 * Adds the container to the shared table of component names, so that asking for it by this name
 * gives its type.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_GAME_LIST_CONTAINER: typeof WidgetCasinoGameListContainer;
  }
}
