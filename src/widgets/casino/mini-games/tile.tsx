/*
 * Draws one game as a button and hands its whole record to the parent when it is chosen. The tile
 * keeps no state: whether it is active or disabled comes in with the props. Taps end in one
 * handler, which decides whether the choice counts.
 */
import clsx from "clsx";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { tapByKey } from "../../../ui/controls/hot-keys";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";

interface TileProps {
  gameInfo: CasinoGameRecord;
  /** It runs. */
  active: boolean;
  /** There is nothing to play with. */
  disabled: boolean;
  onSelect: (game: CasinoGameRecord) => void;
}

/**
 * One object for all tiles, so the prop stays the same from one render to the next.
 */
const KEYS = { clickButton: tapByKey };

/** The picture of a game, or its title where there is none. */
export class WidgetMiniGameListItem extends PokerWidgetBaseContainer<TileProps> {
  /**
   * The panel keeps its tap handler and its place in the tab order in every state, so this check
   * alone stops a running game from being chosen again.
   */
  private readonly onSelect = (): void => {
    const { gameInfo, active, disabled, onSelect } = this.props;
    if (!active && !disabled) {
      onSelect(gameInfo);
    }
  };

  override render() {
    const { gameInfo, active, disabled } = this.props;
    const Panel = this.getComponent("Panel");
    const Picture = this.getComponent("IMAGE_LOADER_COMPONENT");
    // Shown both while the picture loads and when it fails.
    const title = <div class="title">{gameInfo.title}</div>;
    return (
      <Panel
        className={clsx("pw-mini-game-list-item", { active, disabled })}
        role="button"
        aria-label={gameInfo.title}
        aria-disabled={disabled}
        tabIndex={0}
        hotKeysMap={this.getParam("buttonKeyMap")}
        hotKeysHandlers={KEYS}
        onTouchTap={this.onSelect}
      >
        <Picture
          className="icon"
          src={gameInfo.image}
          preloaderComponent={<div class="poker-widget-spinner" />}
          pendingComponent={title}
          errorComponent={title}
        />
      </Panel>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WidgetMiniGameListItem: typeof WidgetMiniGameListItem;
  }
}
