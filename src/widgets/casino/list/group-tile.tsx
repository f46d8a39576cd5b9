import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { blockClasses } from "../../../runtime/components/block-classes";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { ViewableMonitor } from "../../../runtime/components/viewable-monitor";
import { tapByKey } from "../../../ui/controls/hot-keys";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import type { CasinoCategory, CasinoProvider } from "../../../webapi/parsers/casino-data-parser";
import { type ListContainerProps, listContainerProps } from "./list-container";

/** A provider or a category, with the number of its games that the filters leave. */
export type Group<R extends CasinoProvider | CasinoCategory = CasinoProvider | CasinoCategory> = R & {
  countGames: number;
};

interface TileProps<G> extends ListContainerProps {
  info?: G | null;
  onClick?: (group: G) => void;
}

const KEYS = { clickButton: tapByKey };

/** Logos load before the player has scrolled to them. */
const AHEAD = "100%";

/** What both tiles are: one button with a picture, a name and a number of games. */
abstract class GroupTile<G extends Group> extends PokerWidgetBaseContainer<TileProps<G>> {
  protected abstract renderItems(group: G): ComponentChildren;

  /** The second of two taps would start one of the games that come into its place. */
  private readonly onTouchTap = (event: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.props.onClick?.(this.props.info!);
  };

  private getCountText(): string {
    return this.getLocalizedString("w-casino-game-list-count-games-text", [this.props.info!.countGames]);
  }

  protected renderCount() {
    const { baseClassName } = this.props;
    return (
      <div key="footer" class={`${baseClassName}__footer`}>
        <div key="count" class={`${baseClassName}__count`}>
          <div class={`${baseClassName}__count__text`}>{this.getCountText()}</div>
        </div>
      </div>
    );
  }

  protected renderName(overlay?: ComponentChildren) {
    const { baseClassName, info } = this.props;
    return (
      <div key="name_block" class={`${baseClassName}__name_block`}>
        <div key="name" class={`${baseClassName}__name`}>
          {info!.name}
        </div>
        {overlay}
      </div>
    );
  }

  override render() {
    const { baseClassName, className, info } = this.props;
    const Panel = this.getComponent("Panel");
    return (
      info && (
        <Panel
          className={clsx(blockClasses(this.props), className)}
          role="button"
          aria-label={clsx(info.name, this.getCountText())}
          tabIndex={0}
          hotKeysMap={this.getParam("buttonKeyMap")}
          hotKeysHandlers={KEYS}
          onTouchTap={this.onTouchTap}
        >
          <div class={`${baseClassName}__content`}>{this.renderItems(info)}</div>
        </Panel>
      )
    );
  }
}

/** A provider's logo. Its name shows under a mouse, and in place of a missing logo. */
export class WidgetCasinoProvidersListItemContainer extends GroupTile<Group<CasinoProvider>> {
  static defaultProps = listContainerProps(
    "WIDGET_CASINO_PROVIDERS_LIST_ITEM_CONTAINER",
    "WidgetCasinoProvidersListItemContainer",
  );

  /** A logo that has been there stays. */
  private wasNear = false;

  private renderLogo(isNear: boolean) {
    this.wasNear ||= isNear;
    const { baseClassName, info } = this.props;
    const Picture = this.getComponent("IMAGE_LOADER_COMPONENT");
    const name = <div class="default-image">{info!.name}</div>;
    return (
      <Picture
        className={`${baseClassName}__image`}
        src={this.wasNear ? info!.image : null}
        // Nobody sees a name give way to a logo, unless the line is slow.
        pendingComponent={info!.image ? null : name}
        preloaderComponent={[<div key="spinner" class="poker-widget-spinner" />, name]}
        errorComponent={name}
      />
    );
  }

  protected override renderItems() {
    const { baseClassName } = this.props;
    return [
      <div key="middle_block" class={`${baseClassName}__middle_block`}>
        <ViewableMonitor rootMargin={AHEAD}>{(isNear) => this.renderLogo(isNear)}</ViewableMonitor>
      </div>,
      this.renderCount(),
      this.renderName(<div class={`${baseClassName}__name_block_overlay`} />),
    ];
  }
}

/** A category's picture comes from the style sheet, by the category's key. */
export class WidgetCasinoCategoriesListItemContainer extends GroupTile<Group<CasinoCategory>> {
  static defaultProps = listContainerProps(
    "WIDGET_CASINO_CATEGORIES_LIST_ITEM_CONTAINER",
    "WidgetCasinoCategoriesListItemContainer",
  );

  protected override renderItems({ key }: CasinoCategory) {
    const name = `${this.props.baseClassName}__middle_block`;
    return [
      <div key="middle_block" class={name}>
        <div class={`${name}_img ${name}_img_${key}`} />
      </div>,
      this.renderName(),
      this.renderCount(),
    ];
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_PROVIDERS_LIST_ITEM_CONTAINER: typeof WidgetCasinoProvidersListItemContainer;
    WIDGET_CASINO_CATEGORIES_LIST_ITEM_CONTAINER: typeof WidgetCasinoCategoriesListItemContainer;
  }
}
