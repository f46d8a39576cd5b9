import clsx from "clsx";
import { createRef } from "preact";
import { blockClasses } from "../../../runtime/components/block-classes";
import { tapByKey } from "../../../ui/controls/hot-keys";
import type { Panel } from "../../../ui/controls/panel";
import { DOUBLE_TAP_TIME, ignoreSecondTap } from "../../../ui/controls/second-tap";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";
import { ScreenContainer } from "../../shared/screen-container";
import type { FilterItem } from "./filters";
import { type ListContainerProps, listContainerProps } from "./list-container";
import type { LiveTable } from "./model";

export interface GameTileProps extends ListContainerProps {
  gameInfo?: CasinoGameRecord | null;
  guest?: boolean;
  /** The player points at it or has tapped it. */
  isSelected?: boolean;
  /** The game is being started. */
  showSpinner?: boolean;
  /** What the live feed tells of its table. */
  dynamicGamesAccessTableInfo?: LiveTable | null;
  /** The one in which limits are shown. */
  currency?: FilterItem;
  onPlay?: (game: CasinoGameRecord) => void;
  onDemo?: (game: CasinoGameRecord) => void;
  onFavorite?: (game: CasinoGameRecord) => void;
}

const BUTTON_KEYS = { clickButton: tapByKey };

/** Longer titles get a class of their own. */
const LONG_TITLE = 30;

/** Some tables have no smallest bet, others no greatest. */
function describeLimits(limits?: { minBet?: number | null; maxBet?: number | null } | null): string {
  const { minBet, maxBet } = limits ?? {};
  return maxBet ? `${minBet ?? 0}-${maxBet}` : minBet ? `${minBet}+` : "";
}

/**
 * A game. While the player searches, the same tile shows one game after another: whatever it remembers belongs to the game
 * that it showed then.
 */
export class WidgetCasinoGameListItemContainer extends ScreenContainer<GameTileProps> {
  static defaultProps: Partial<GameTileProps> = {
    ...listContainerProps("WIDGET_CASINO_GAME_LIST_ITEM_CONTAINER", "WidgetCasinoGameListItemContainer"),
    gameInfo: null,
    guest: true,
    isSelected: false,
    dynamicGamesAccessTableInfo: null,
  };

  private readonly panel = createRef<Panel>();
  /** The game on which the last press has begun. */
  private pressedId?: string;
  /** The one on which the last row of clicks has begun. */
  private clickedId?: string;
  /** When the game has taken the place of another one. */
  private changeTime = Number.NEGATIVE_INFINITY;

  private get game(): CasinoGameRecord {
    return this.props.gameInfo!;
  }

  override componentDidUpdate({ gameInfo }: GameTileProps): void {
    if (gameInfo?.id === this.game?.id) {
      return;
    }
    this.changeTime = performance.now();
    const focused = document.activeElement;
    // A key that is pressed once more must not start the game that has come to stand here.
    if (focused instanceof HTMLElement && this.panel.current?.getNode()?.contains(focused)) {
      focused.blur();
    }
  }

  // What the player does

  private readonly select = (): void => {
    if (!this.props.isSelected) {
      this.sendScopeNotification("PICK_CASINO_GAME", this.game.id);
    }
  };

  /** Only a mouse can point without pressing. What a touch selects would appear below the finger and be pressed by it. */
  private isPointing({ pointerType }: PointerEvent): boolean {
    return pointerType === "mouse" && this.getWidgetsScopeParam("design") !== "phone";
  }

  private readonly onPointerMove = (event: PointerEvent): void => {
    if (this.isPointing(event)) {
      this.select();
    }
  };

  private readonly onPointerLeave = (event: PointerEvent): void => {
    if (this.props.isSelected && this.isPointing(event)) {
      this.sendScopeNotification("PICK_CASINO_GAME", "");
    }
  };

  /** Nobody is so quick to see that another game has come below the finger. */
  private readonly onPointerDown = ({ timeStamp }: PointerEvent): void => {
    this.pressedId = timeStamp - this.changeTime < DOUBLE_TAP_TIME ? undefined : this.game.id;
  };

  private readonly onClickCapture = (event: MouseEvent): void => {
    if (event.detail === 1) {
      this.clickedId = this.pressedId;
    }
    // A slow double click on a provider ends on one of its games. Keys and screen readers press without a pointer.
    if (event.detail > 0 && this.clickedId !== this.game.id) {
      event.stopPropagation();
    }
  };

  /** Hears of the taps on its buttons, too. */
  private readonly onTap = (event: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.select();
  };

  private readonly onFocus = ({ target }: FocusEvent): void => {
    // A press also gives the focus, before anybody knows what it will be.
    if ((target as Element).matches(":focus-visible")) {
      this.select();
    }
  };

  private readonly onPlay = (): void => this.props.onPlay?.(this.game);

  private readonly onDemo = (): void => this.props.onDemo?.(this.game);

  private readonly onFavorite = (): void => this.props.onFavorite?.(this.game);

  private readonly keys = {
    clickButton: (): false => {
      this.onPlay();
      return false;
    },
  };

  // What is shown

  /** The live feed knows better than the list, which may be hours old. */
  private getTable(): CasinoGameRecord["table"] {
    const { table } = this.game;
    const { totalSeatedPlayers, tableLimits, currency = "" } = this.props.dynamicGamesAccessTableInfo ?? {};
    if (!tableLimits) {
      return table;
    }
    const { minBet, maxBet, maxPlayers } = tableLimits;
    return {
      ...table,
      availableSeats: maxPlayers,
      takenSeats: totalSeatedPlayers,
      limits: { [currency]: { minBet, maxBet } },
    };
  }

  private renderTable() {
    const table = this.getTable();
    if (!table) {
      return null;
    }
    const name = `${this.props.baseClassName}__table_info`;
    const { availableSeats, takenSeats, limits } = table;
    const text = describeLimits(limits?.[String(this.props.currency)]);
    return (
      <div class={name}>
        {text && <div class={`${name}_limits`}>{text}</div>}
        {availableSeats ? <div class={`${name}_seats`}>{`${takenSeats ?? 0}/${availableSeats}`}</div> : null}
      </div>
    );
  }

  /** Others have no smaller pictures. */
  private getPictureTypes(): string[] | undefined {
    const domain = this.getParentScopeParam("casinoImageTavroskDomain");
    // It may be said for this widget, in the page's address, or nowhere.
    const isAllowed =
      this.getParentScopeParam("loadCasinoWebPImages") ??
      this.getWidgetsScopeParam("loadCasinoWebPImages") ??
      this.getParam("loadCasinoWebPImages");
    // The address says it as a text.
    const isSmaller = domain && String(isAllowed) === "true" && this.game.image?.includes(domain);
    return isSmaller && this.getWidgetsScopeParam("supportWebP") ? ["webp"] : undefined;
  }

  private renderPicture() {
    const { baseClassName } = this.props;
    const Picture = this.getComponent("IMAGE_LOADER_COMPONENT");
    const noPicture = <div class="casino-default-image">{this.game.title}</div>;
    return (
      <Picture
        className={`${baseClassName}__ico`}
        src={this.game.image}
        alternativeExtension={this.getPictureTypes()}
        preloaderComponent={[
          <div key="spinner" class={`${baseClassName}__spinner_block`}>
            <div class="poker-widget-spinner" />
          </div>,
          noPicture,
        ]}
        pendingComponent={noPicture}
        errorComponent={noPicture}
      />
    );
  }

  private renderControls() {
    const { baseClassName, isSelected } = this.props;
    const { title = "" } = this.game;
    return (
      <div class={clsx(`${baseClassName}__controls`, { selected: isSelected })}>
        {this.renderTable()}
        {isSelected && this.renderActions()}
        <div class={clsx(`${baseClassName}__info_title`, { more_30_letters: title.length > LONG_TITLE })}>
          <div class="text">{title}</div>
        </div>
      </div>
    );
  }

  private renderActions() {
    const { baseClassName } = this.props;
    const Panel = this.getComponent("Panel");
    const keys = { tabIndex: 0, hotKeysMap: this.getParam("buttonKeyMap"), hotKeysHandlers: BUTTON_KEYS };
    return (
      <div class={`${baseClassName}__controls_actions`}>
        <Panel
          className={`${baseClassName}__play`}
          role="button"
          aria-label={this.getLocalizedString("w-casino-game-list-play")}
          onTouchTap={this.onPlay}
          {...keys}
        />
        {this.game.hasDemo && (
          <Panel className={`${baseClassName}__demo`} role="button" onTouchTap={this.onDemo} {...keys}>
            <div class="text">{this.getLocalizedString("w-casino-game-list-demo")}</div>
          </Panel>
        )}
      </div>
    );
  }

  /** A button cannot have a check box in it: until the game is picked, the tile's name says the same. */
  private renderFavorite() {
    const { baseClassName, isSelected } = this.props;
    const isFavorite = Boolean(this.game.isFavorite);
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        className={clsx(`${baseClassName}__favorite`, { isFavorite })}
        role={isSelected ? "checkbox" : "none"}
        aria-checked={isSelected && isFavorite}
        aria-label={isSelected ? this.getLocalizedString("w-casino-game-list-favorite") : undefined}
        tabIndex={isSelected ? 0 : -1}
        hotKeysMap={this.getParam("buttonKeyMap")}
        hotKeysHandlers={BUTTON_KEYS}
        onTouchTap={this.onFavorite}
      />
    );
  }

  private renderContent() {
    const { baseClassName, guest, isSelected, showSpinner } = this.props;
    const { categories, isNew, isFavorite } = this.game;
    return (
      <div
        class={`${baseClassName}__content`}
        onPointerEnter={this.onPointerMove}
        // While the list changes below a mouse, that enters nothing.
        onPointerMove={this.onPointerMove}
        onPointerLeave={this.onPointerLeave}
        onPointerDown={this.onPointerDown}
        onClickCapture={this.onClickCapture}
      >
        {this.renderPicture()}
        {(isSelected || categories?.includes("live_dealer")) && this.renderControls()}
        {isNew && (
          <div class={`${baseClassName}__new_label`}>{this.getLocalizedString("w-casino-game-list-new-label")}</div>
        )}
        {!guest && (isSelected || isFavorite) && this.renderFavorite()}
        {showSpinner && (
          <div class={`${baseClassName}__spinner_block`}>
            <div ref={this.tellWait} class="poker-widget-spinner game" />
          </div>
        )}
      </div>
    );
  }

  override render() {
    const { className, gameInfo, isSelected, guest } = this.props;
    const Panel = this.getComponent("Panel");
    const classes = clsx(blockClasses(this.props), className);
    if (!gameInfo) {
      return <Panel className={classes} />;
    }
    const isMarked = gameInfo.isFavorite && !isSelected && !guest;
    return (
      <Panel
        ref={this.panel}
        className={classes}
        // A button cannot have others in it.
        role={isSelected ? "group" : "button"}
        aria-label={clsx(gameInfo.title, isMarked && this.getLocalizedString("w-casino-game-list-favorite"))}
        tabIndex={0}
        hotKeysMap={this.getParam("buttonKeyMap")}
        hotKeysHandlers={this.keys}
        onFocus={this.onFocus}
        onTouchTap={this.onTap}
      >
        {this.renderContent()}
      </Panel>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_GAME_LIST_ITEM_CONTAINER: typeof WidgetCasinoGameListItemContainer;
  }
}
