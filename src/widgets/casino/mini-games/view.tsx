/*
 * Draws the mini-games screen from three models: the flags that hide parts of it, the screen's own
 * data and the player's balance. Nothing is changed here. What the player does leaves as a
 * notification to the scope, and the screen is drawn anew when the models change. Parameters of
 * the parent scope say which parts are allowed at all.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import type { ClientData } from "../../../launcher/session/client-model";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import type { WidgetScreenData } from "../../shared/screen-model";
import type { createHideFlags, MiniGamesFields } from "./model";

/**
 * Each model may be null, so the methods below read them with optional chaining or a default.
 */
interface State {
  rootModel: ReturnType<typeof createHideFlags> | null;
  screenModel: (MiniGamesFields & WidgetScreenData) | null;
  clientModel: Pick<ClientData, "balance"> | null;
}

/** The running game, and below it, or beside it on a phone held sideways, the money to play with and all games. */
export class WidgetMiniGamesContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  static override defaultProps: Partial<RootContainerFullProps> = { baseClassName: "pw-mini-games" };

  /**
   * The keys are those of State, through which the rest of the class reads the models. The balance
   * comes from the widgets' scope, not from that of this screen.
   */
  override models(): ModelDeclarations {
    return {
      rootModel: {
        model: "WIDGET_ROOT_MODEL",
        fields: ["hideHeader", "hideClose", "hideGameClose"] as never[],
        scope: true,
      },
      screenModel: { model: "WIDGET_MINI_GAMES_SCREEN_MODEL", scope: true },
      clientModel: { model: "POKER_WIDGET_CLIENT_MODEL", fields: ["balance"], scope: this.getWidgetsScopeName() },
    };
  }

  /** Games are never changed in place. */
  override getModelData(key: string, name: string, fields?: readonly string[] | null, all?: boolean) {
    return super.getModelData(key, name, fields, all, false);
  }

  override getClassName(): string {
    return clsx(this.props.baseClassName, this.allowSpinner() && "spinner-showed");
  }

  /** Also while newer games are read: it lies over the content and takes no taps. */
  override allowSpinner(): boolean {
    // Without a screen model all three are undefined, which counts as not ready: the spinner shows
    // from the start.
    const { screenReady, screenError, gameListRequested } = this.state.screenModel ?? {};
    // An error wins over everything, even a request that still runs. With screenReady and
    // gameListRequested both true, games and spinner are drawn together.
    return !screenError && (!screenReady || Boolean(gameListRequested));
  }

  /**
   * The parameter allows the button and the flag can only take it away. While the root model is
   * null nothing is hidden. The two methods below work the same way.
   */
  showCloseButton(): boolean {
    return this.getParentScopeParam("showCloseButton") && !this.state.rootModel?.hideClose;
  }

  showGameHeader(): boolean {
    return this.getParentScopeParam("showGameHeader") && !this.state.rootModel?.hideHeader;
  }

  showGameClose(): boolean {
    return this.getParentScopeParam("closeGames") && !this.state.rootModel?.hideGameClose;
  }

  private readonly onClose = (event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("PW_MG_CLOSE");
  };

  /**
   * The handlers are fields, not methods, so that they keep their `this` and their identity when
   * passed down as props.
   */
  private readonly onCloseGame = (id: string): void => this.sendScopeNotification("PW_MG_CLOSE_ACTIVE_GAME", id);

  private readonly onSelectGame = (game: CasinoGameRecord): void =>
    this.sendScopeNotification("PW_MG_SELECT_GAME", game);

  /**
   * The value is the currency code, since renderCurrencies gives the select box the codes as
   * items.
   */
  private readonly onChangeCurrency = ({ target }: Event): void =>
    this.sendScopeNotification("PW_MG_CHANGE_CURRENCY", (target as HTMLSelectElement).value);

  /**
   * Games, spinner and error each have their own condition, and the close button depends on none
   * of them: the player can leave while the screen loads or after it has failed.
   */
  override renderContent(): ComponentChildren {
    const { screenModel } = this.state;
    const Button = this.getComponent("Button");
    const Icon = this.getComponent("ICON");
    return (
      <>
        {screenModel?.screenReady && this.renderGames(screenModel)}
        {this.allowSpinner() && <div class="pw-spinner-holder">{this.renderSpinner()}</div>}
        {screenModel?.screenError && this.renderScreenError()}
        {this.showCloseButton() && (
          <Button
            className="close-button"
            aria-label={this.getLocalizedString("pw-mg-close")}
            tabIndex={0}
            onTouchTap={this.onClose}
          >
            <Icon value="close_popup" />
          </Button>
        )}
      </>
    );
  }

  private renderGames(screenModel: MiniGamesFields) {
    const { gameList, activeGames } = screenModel;
    // Only a list that has come and is empty counts as no games; null or undefined is not the same
    // as length 0. A game that still runs keeps the full layout even when the list is empty, or it
    // would be taken off the screen.
    if (gameList?.length === 0 && activeGames.length === 0) {
      return <div class="no-games">{this.getLocalizedString("pw-mg-no-games")}</div>;
    }
    return (
      <div class="pw-mini-games-content">
        {activeGames.map((id) => this.renderGame(id, screenModel))}
        <div class="bottom-block">
          {this.renderInfo(screenModel)}
          {this.renderList(screenModel)}
        </div>
      </div>
    );
  }

  /**
   * The key is the game's id, so a running game keeps its component when others come or go. The
   * title is looked up in the list and is undefined for a game that is not in it; the game is
   * drawn all the same.
   */
  private renderGame(id: string, { gameList, currency }: MiniGamesFields) {
    const Game = this.getScopePrototypeComponent("WidgetMiniGamesGameContainer");
    return (
      <Game
        key={id}
        scopeName={this.getScopeName()}
        gameId={id}
        title={gameList?.find((game) => game.id === id)?.title}
        currency={currency}
        showHeader={this.showGameHeader()}
        showClose={this.showGameClose()}
        onClose={this.onCloseGame}
      />
    );
  }

  private renderInfo({ currencies, currency }: MiniGamesFields) {
    const showBalance = this.getParentScopeParam("showBalance");
    // With a single currency there is nothing to choose. For one currency and showBalance off, the
    // whole block is left out, so no empty box remains.
    const showCurrencies = currencies.length > 1;
    return (
      (showBalance || showCurrencies) && (
        <div class="pw-mini-games-info">
          {showBalance && this.renderField("balance", "pw-mg-balance", this.getBalance(currency))}
          {showCurrencies &&
            this.renderField("currency", "pw-mg-currency", this.renderCurrencies(currencies, currency))}
        </div>
      )
    );
  }

  /**
   * The label goes through a format of its own, so that a language can set its punctuation: "{0}："
   * turns 残高 into 残高：.
   */
  private renderField(name: string, label: "pw-mg-balance" | "pw-mg-currency", value: ComponentChildren) {
    return (
      <div class={`form-field ${name}`}>
        <div class="label">{this.getLocalizedString("pw-mg-label-format", [this.getLocalizedString(label)])}</div>
        <div class="control">{value}</div>
      </div>
    );
  }

  /**
   * The balance is looked up by currency code, but formatted by money type. A balance of 0 is
   * formatted like any other; only an undefined one gives an empty text.
   */
  private getBalance(currency: string | null): string {
    const moneyType = this.getMoneyType(currency);
    const available = this.state.clientModel?.balance?.[currency ?? ""]?.available;
    return available === undefined ? "" : this.getParam("dataFormatter").formatMoneyDigit(available, moneyType);
  }

  /**
   * Gives 0 where the helper returns null or undefined, so the formatters get a number in any
   * case.
   */
  private getMoneyType(currency: string | null): number {
    return this.getParam("currencyHelper").getMoneyTypeByIsoCode(currency ?? "") ?? 0;
  }

  /**
   * The items stay currency codes and only their text is formatted. That way `value` matches an
   * item, and a change reports a code that can be sent on as it is.
   */
  private renderCurrencies(currencies: readonly string[], currency: string | null) {
    const SelectBox = this.getComponent("SelectBox");
    return (
      <SelectBox
        aria-label={this.getLocalizedString("pw-mg-currency")}
        value={currency}
        items={currencies}
        formatItemText={(code: string) => this.getParam("dataFormatter").formatMoneyType(this.getMoneyType(code))}
        onChange={this.onChangeCurrency}
      />
    );
  }

  /**
   * Without a currency every tile is disabled, and its own handler then drops the tap. A list that
   * has not come yet gives an empty block.
   */
  private renderList({ gameList, activeGames, currency }: MiniGamesFields) {
    const Item = this.getScopePrototypeComponent("WidgetMiniGameListItem");
    return (
      <div class="pw-mini-games-list">
        {gameList?.map((game) => (
          <Item
            key={game.id}
            scopeName={this.getScopeName()}
            gameInfo={game}
            active={activeGames.includes(game.id)}
            disabled={!currency}
            onSelect={this.onSelectGame}
          />
        ))}
      </div>
    );
  }
}

/**
 * Lets the class be asked for by name with its type known.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    WidgetMiniGamesContainer: typeof WidgetMiniGamesContainer;
  }
}

/**
 * This view reads these from the parent scope, with getParentScopeParam.
 */
declare module "../../../runtime/names/params" {
  interface Params {
    showBalance: boolean;
    /** Whether the player can leave the widget, and see the title of the running game and close it. */
    showCloseButton: boolean;
    showGameHeader: boolean;
    closeGames: boolean;
  }
}
