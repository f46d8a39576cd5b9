/*
 * Draws one game as a panel that acts as a button, and hands the whole game record back to its
 * parent when tapped. The panel and the picture loader are looked up by name through the base
 * class instead of being imported. The tile declares no state of its own: what it shows follows
 * from its props alone.
 */
import clsx from "clsx";
import { blockClasses } from "../../../runtime/components/block-classes";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { tapByKey } from "../../../ui/controls/hot-keys";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import type { CasinoGameRecord } from "../../../webapi/parsers/casino-data-parser";

interface TileProps {
  /**
   * Prefix for the class names of the inner elements, such as
   * WidgetSportsbookGameListItemContainer__image by default.
   */
  baseClassName?: string;
  className?: string;
  info?: CasinoGameRecord | null;
  onClick?: (game: CasinoGameRecord) => void;
}

/**
 * Created once for the module, so each render hands the panel the same object.
 */
const KEYS = { clickButton: tapByKey };

/** A game: its picture with its name below. */
export class WidgetSportsbookGameListItemContainer extends PokerWidgetBaseContainer<TileProps> {
  static readonly defaultProps = {
    t: "WIDGET_SPORTSBOOK_GAME_LIST_ITEM_CONTAINER",
    baseClassName: "WidgetSportsbookGameListItemContainer",
    className: "",
    variant: "default",
    color: "dark",
    info: null,
  } as const;

  /** The second of two taps would fall into the game. */
  private readonly onTouchTap = (event: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    // The assertion holds because without a game render returns null, and there is no panel to
    // tap.
    this.props.onClick?.(this.props.info!);
  };

  override render() {
    const { baseClassName, className, info } = this.props;
    // Both undefined and the default null end here, so the code below reads title and image
    // without checks.
    if (!info) {
      return null;
    }
    const Panel = this.getComponent("Panel");
    const Picture = this.getComponent("IMAGE_LOADER_COMPONENT");
    const missing = <div class="default-image" />;
    return (
      <Panel
        className={clsx(blockClasses(this.props), className)}
        role="button"
        aria-label={info.title}
        tabIndex={0}
        hotKeysMap={this.getParam("buttonKeyMap")}
        hotKeysHandlers={KEYS}
        onTouchTap={this.onTouchTap}
      >
        <div class={`${baseClassName}__content`}>
          <div class={`${baseClassName}__middle_block`}>
            <Picture
              className={`${baseClassName}__image`}
              src={info.image}
              pendingComponent={missing}
              preloaderComponent={<div class="poker-widget-spinner" />}
              errorComponent={missing}
            />
          </div>
          <div class={`${baseClassName}__footer`}>
            <div class={`${baseClassName}__name`}>
              <div class={`${baseClassName}__name__text`}>{info.title}</div>
            </div>
          </div>
        </div>
      </Panel>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_SPORTSBOOK_GAME_LIST_ITEM_CONTAINER: typeof WidgetSportsbookGameListItemContainer;
  }
}
