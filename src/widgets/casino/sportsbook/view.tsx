/*
 * Shows the sportsbook games as a searchable list, or the chosen game in a casino widget of its
 * own. Data comes in one direction: the screen model's fields arrive in state, and the render
 * methods choose between game, error, spinner and list by them. What the player does goes out as
 * scope notifications for a pull, a tap on a tile or a search text. Nothing here changes the state
 * directly, so the picture changes only once the model's fields do.
 */
import type { ComponentChildren } from "preact";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { NothingFound } from "../../shared/nothing-found";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import type { WidgetScreenData } from "../../shared/screen-model";
import { renderSearchPanel } from "../../shared/search-panel";
import { getGameKey, isPlaying, NO_GAME, type SportsbookGameListFields } from "./model";

/**
 * Serves both as the subscription in models() and as the type of the state. A field that the view
 * is to read from the model has to be added here first.
 */
const SCREEN_FIELDS = [
  "screenReady",
  "screenError",
  "filteredGames",
  "pullDownActive",
  "searchString",
  "currentId",
  "autoPlay",
] as const;

interface State {
  widgetSportsbookGameListScreenModel: Pick<
    SportsbookGameListFields & WidgetScreenData,
    (typeof SCREEN_FIELDS)[number]
  > | null;
}

/** Tiles and, where the operator wants it, a search; or the game that is played. */
export class WidgetSportsbookGameListRootContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_SPORTSBOOK_GAME_LIST_ROOT_CONTAINER",
    baseClassName: "WidgetSportsbookGameListRootContainer",
  };

  /**
   * The key of the declaration has to match the one in State, since the screen getter reads the
   * fields from there.
   */
  override models(): ModelDeclarations {
    return {
      widgetSportsbookGameListScreenModel: {
        model: "WIDGET_SPORTSBOOK_GAME_LIST_SCREEN_MODEL",
        fields: SCREEN_FIELDS,
        scope: true,
      },
    };
  }

  /** Games are never changed in place. */
  override getModelData(key: string, name: string, fields?: readonly string[] | null, all?: boolean) {
    return super.getModelData(key, name, fields, all, false);
  }

  private get screen() {
    return this.state.widgetSportsbookGameListScreenModel;
  }

  private readonly onPullDown = (): void =>
    this.sendScopeNotification("SPORTSBOOK_GAME_LIST_GET_GAMES", { pullDownActive: true });

  private readonly onGameClick = ({ id }: CasinoGameRecord): void =>
    this.sendScopeNotification("SPORTSBOOK_GAME_CHANGE_CURRENT_ID", id);

  private readonly onChangeSearchString = (text: unknown): void =>
    this.sendScopeNotification("CHANGE_SEARCH_STRING", String(text));

  override allowSpinner(): boolean {
    // Without a model both fields read as undefined, which gives true: the spinner shows. With
    // screenReady false and an error set it gives false, so the error takes its place.
    return !this.screen?.screenReady && !this.allowScreenError();
  }

  override allowScreenError(): boolean {
    return Boolean(this.screen?.screenError);
  }

  override renderContentChildren(): ComponentChildren {
    // Comes before the error and the spinner, so that neither a failed nor an unfinished load of
    // the list takes a running game off the screen.
    if (this.screen && isPlaying(this.screen)) {
      return this.renderCurrentGame();
    }
    if (this.allowScreenError()) {
      return this.renderScreenError();
    }
    // With errors handled above, a false allowSpinner() means that screenReady is set. That is why
    // renderList may assert that the screen is not null.
    return this.allowSpinner()
      ? this.renderSpinner()
      : [this.renderList(), this.getScopeParam("useSearchFilter") && this.renderBottomPanel()];
  }

  override renderContent() {
    return <div class={`${this.props.baseClassName}__content`}>{this.renderContentChildren()}</div>;
  }

  /**
   * Its key says which game it is: with another one the former game ends, and with the same one it plays on.
   */
  private renderCurrentGame() {
    // Number(null) is 0, and text that is no number becomes NaN. NaN fails the comparison with
    // NO_GAME below, and spreading the resulting false adds no gameId to the props.
    const gameId = Number(this.screen!.currentId);
    return this.getParam("pokerWidgets").render(PokerWidgetType.CASINO_GAME, {
      widgetKey: getGameKey(gameId),
      widgetProps: {
        gameKey: "sportsbook",
        defaultStrategy: "iframe",
        currency: -1,
        ...(gameId > NO_GAME && { gameId }),
      },
    });
  }

  private renderList() {
    const { baseClassName } = this.props;
    // An empty filteredGames yields no tiles and sets isEmpty. The message sits inside the scroll
    // panel, so the list can still be pulled down when nothing is found.
    const { filteredGames, pullDownActive } = this.screen!;
    const Scroll = this.getComponent("ScrollPanel");
    return (
      <div class={`${baseClassName}__list`}>
        <Scroll pullDownToRefresh pullDownActive={pullDownActive} onPullDown={this.onPullDown}>
          <div class={`${baseClassName}__row_list_wrapper`}>{filteredGames.map((game) => this.renderTile(game))}</div>
          <NothingFound
            className={`${baseClassName}__nothing_found`}
            isEmpty={filteredGames.length === 0}
            text={this.getLocalizedString("pw-sportsbook-game-list-nothing-found")}
          />
        </Scroll>
      </div>
    );
  }

  /**
   * The game's id as key keeps each tile tied to its game while a search shortens or reorders the
   * list. The theme's props are spread last, so they win over props of the same name above them.
   */
  private renderTile(game: CasinoGameRecord) {
    const Tile = this.getScopePrototypeComponent("WIDGET_SPORTSBOOK_GAME_LIST_ITEM_CONTAINER");
    return (
      <Tile
        key={game.id}
        className={`${this.props.baseClassName}__list_item`}
        info={game}
        scopeName={this.getScopeName()}
        onClick={this.onGameClick}
        {...this.getThemeStyle("list_item")}
      />
    );
  }

  private renderBottomPanel() {
    return renderSearchPanel(this, {
      text: this.getLocalizedString("pw-sportsbook-game-list-search"),
      value: this.screen?.searchString,
      onChange: this.onChangeSearchString,
    });
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_SPORTSBOOK_GAME_LIST_ROOT_CONTAINER: typeof WidgetSportsbookGameListRootContainer;
  }
}
