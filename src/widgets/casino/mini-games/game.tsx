/*
 * Draws one running mini game: an optional header with title and close button, and below it a
 * nested casino game widget that gets the game's id and currency. Closing is left to the owner,
 * who is told the id through onClose.
 */
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { getGameKey } from "./model";

/**
 * The close button is part of the header, so showClose has no effect while showHeader is false.
 */
interface GameProps {
  gameId: string;
  title?: string;
  currency: string | null;
  showHeader: boolean;
  showClose: boolean;
  onClose: (id: string) => void;
}

/** A running game: a widget of its own, which starts the game again when it gets another currency. */
export class WidgetMiniGamesGameContainer extends PokerWidgetBaseContainer<GameProps> {
  /**
   * A field and not a method, so that the button gets the same bound function at each render.
   */
  private readonly onClose = (): void => this.props.onClose(this.props.gameId);

  private renderHeader() {
    const { title, showClose } = this.props;
    const Button = this.getComponent("Button");
    const Icon = this.getComponent("ICON");
    return (
      <div class="header">
        <div class="title">{title}</div>
        {showClose && (
          <Button
            className="close-game-button"
            aria-label={`${this.getLocalizedString("pw-mg-close")} ${title}`}
            tabIndex={0}
            onTouchTap={this.onClose}
          >
            <Icon value="close_popup" />
          </Button>
        )}
      </div>
    );
  }

  /**
   * The widget key must come from getGameKey, "mini-game-51" for id "51": the screen controller
   * finds a game that has ended by comparing the same key.
   */
  override render() {
    const { gameId, currency, showHeader } = this.props;
    return (
      <div class="pw-mini-games-game">
        {showHeader && this.renderHeader()}
        <div class="game-area">
          {this.getParam("pokerWidgets").render(PokerWidgetType.CASINO_GAME, {
            widgetKey: getGameKey(gameId),
            widgetProps: { gameId, currency, isDemo: false, defaultStrategy: "iframe" },
          })}
        </div>
      </div>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WidgetMiniGamesGameContainer: typeof WidgetMiniGamesGameContainer;
  }
}
