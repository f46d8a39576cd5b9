/*
 * Shows a row of tabs and, below it, the container that belongs to the current page: games,
 * providers or categories. Page, filters and errors come from the screen model, and a tapped tab
 * goes back as a scope notification, so the component itself changes no page. The code that shows
 * games is imported apart: after mounting and after updates fetchGames decides whether to load it,
 * and gamesPart in the state tells renderContainer whether to draw games, a spinner or an error. A
 * running game keeps the screen's own spinner and error away.
 */
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import type { Components } from "../../../runtime/names/components";
import { whenDrawn, whenIdle } from "../../../runtime/timing";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import type { WidgetScreenData } from "../../shared/screen-model";
import { addPart } from "../../shared/widget-part";
import { ANY, type CasinoFilterId, type CasinoGameListTab } from "./filters";
import type { CasinoGameListFields } from "./model";

/**
 * `as const` keeps the names as literals, from which State picks its fields: a name added here is
 * both asked for and typed.
 */
const SCREEN_FIELDS = [
  "screenReady",
  "screenError",
  "page",
  "tabs",
  "currentTab",
  "elements",
  "iframeInWidgetGameUrl",
] as const;

interface State {
  screenModel: Pick<CasinoGameListFields & WidgetScreenData, (typeof SCREEN_FIELDS)[number]> | null;
  /** What shows the games has arrived, or the player waits for it in vain. */
  gamesPart?: "there" | "missing";
}

const GAMES = "WIDGET_CASINO_GAME_LIST_CONTAINER";

/** The tabs, and below them games, providers or categories. */
export class WidgetCasinoGameListRootContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_CASINO_GAME_LIST_ROOT_CONTAINER",
    baseClassName: "WidgetCasinoGameListRootContainer",
    className: "widget-casino-game-list-root",
  };

  override models(): ModelDeclarations {
    return {
      rootModel: { model: "WIDGET_ROOT_MODEL", fields: [], scope: true },
      screenModel: { model: "WIDGET_CASINO_GAME_LIST_SCREEN_MODEL", fields: SCREEN_FIELDS, scope: true },
    };
  }

  /**
   * A plain field, not state: it must hold at once and cause no new render, since updates that
   * come during the import call fetchGames again.
   */
  private isFetching = false;

  override afterMount(): void {
    super.afterMount();
    void this.fetchGames();
  }

  override componentDidUpdate(): void {
    void this.fetchGames();
  }

  private showsGames(): boolean {
    return this.getContainerTypeByPage(this.state.screenModel?.page) === GAMES;
  }

  /** Most players first choose whose games they want to see: what shows the games then follows the first picture. */
  private async fetchGames(): Promise<void> {
    const { gamesPart, screenModel } = this.state;
    // Who reads that it is missing asks for it by a button.
    const canWait = this.showsGames() ? gamesPart === "missing" : !screenModel?.screenReady;
    // Updates come often, so most calls must end here. Behind another page the import waits for
    // screenReady; where games are to be shown it does not.
    if (this.isFetching || gamesPart === "there" || canWait) {
      return;
    }
    this.isFetching = true;
    // With the providers on screen, say, the games are not needed yet, so drawing and other work
    // go first. Where games are already wanted, both waits are skipped.
    if (!this.showsGames()) {
      await whenDrawn();
      await whenIdle();
    }
    // A failed import is logged and gives undefined, so the lines below run in both cases and
    // isFetching does not stay set.
    const part = await import("./games-part").catch((error) => console.error(error));
    this.isFetching = false;
    if (this.isMounted) {
      if (part) {
        // The part goes in before the state says "there", because that state lets renderContainer
        // create the game list.
        addPart(this, part.gamesPart);
      }
      // Asked anew, as the page may have changed during the import: a failure becomes an error
      // only where games are to be seen.
      const missing = this.showsGames() ? "missing" : undefined;
      this.setState({ gamesPart: part ? "there" : missing });
    }
  }

  /**
   * Clearing "missing" brings the spinner back, and the update that follows lets fetchGames import
   * again.
   */
  protected override onRefresh(): void {
    if (this.state.gamesPart === "missing") {
      this.setState({ gamesPart: undefined });
    }
    super.onRefresh();
  }

  /** Nothing that the list lacks takes a running game away. */
  private isPlaying(): boolean {
    return (this.state.screenModel?.iframeInWidgetGameUrl ?? null) !== null;
  }

  override allowSpinner(): boolean {
    return !this.state.screenModel?.screenReady && !this.isPlaying() && !this.allowScreenError();
  }

  override allowScreenError(): boolean {
    return Boolean(this.state.screenModel?.screenError) && !this.isPlaying();
  }

  private readonly onTabClick = (tab: CasinoGameListTab): void =>
    this.sendScopeNotification("CASINO_GAME_LIST_CHANGE_TAB", tab);

  override getContentBody() {
    return [!this.getScopeParam("widgetCasinoAutoPlayFirstGame") && this.renderTabs(), this.renderPageBlock()];
  }

  private renderTabs() {
    const { tabs = [], currentTab } = this.state.screenModel ?? {};
    // On phones the favorites tab is an icon without text; the other tabs are text without an
    // icon.
    const isIcon = (tab: CasinoGameListTab) => this.isPhone() && tab === "pwcp-favorites-list";
    return this.renderTabRow(
      tabs,
      currentTab,
      (tab) => this.getLocalizedString(tab),
      // A game in the list's place is left by the tab that it was started from.
      { renderCount: 10, toggleButtons: this.isPlaying(), onButtonClick: this.onTabClick },
      (tab) => ({
        className: tab,
        icon: tab,
        useIcon: isIcon(tab),
        useText: !isIcon(tab),
      }),
    );
  }

  /**
   * A filter counts as chosen when its first item is something other than ANY.
   */
  private isChosen(id: CasinoFilterId): boolean {
    const { elements = {} } = this.state.screenModel ?? {};
    return this.getScopeParam("widgetCasinoFilterHelper").getItems(elements, id)[0] !== ANY;
  }

  /** Providers and categories lead to their games. */
  getContainerTypeByPage(page: CasinoGameListTab | null | undefined): keyof Components | null {
    // Filters go before the page: on "pwcp-provider-list" with a provider chosen, the result is
    // the game list and not the providers.
    if (page === "pwcp-game-list" || this.isChosen("wcft-providers") || this.isChosen("wcft-categories")) {
      return "WIDGET_CASINO_GAME_LIST_CONTAINER";
    }
    switch (page) {
      case "pwcp-provider-list":
        return "WIDGET_CASINO_PROVIDERS_LIST_CONTAINER";
      case "pwcp-favorites-list":
        return "WIDGET_CASINO_GAME_LIST_CONTAINER";
      case "pwcp-categories-list":
        return "WIDGET_CASINO_CATEGORIES_LIST_CONTAINER";
      default:
        return null;
    }
  }

  private renderContainer(type: keyof Components) {
    const { gamesPart } = this.state;
    // Providers and categories do not depend on the imported part and skip this check. An
    // undefined gamesPart means that it is still awaited, hence the spinner.
    if (type === GAMES && gamesPart !== "there") {
      return gamesPart ? this.renderScreenError() : this.renderSpinner();
    }
    // Another type gets another key and so a new container. From the game list to the favorites
    // the key stays, as both pages give the same type.
    return this.createScopeContainerByPrototype(type, {
      key: type,
      scopeName: this.getScopeName(),
      ...this.getThemeStyle(type),
    });
  }

  private renderPageBlock() {
    const type = this.getContainerTypeByPage(this.state.screenModel?.page);
    return <div class={`${this.props.baseClassName}__page`}>{type && this.renderContainer(type)}</div>;
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_GAME_LIST_ROOT_CONTAINER: typeof WidgetCasinoGameListRootContainer;
  }
}
