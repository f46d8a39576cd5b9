import clsx from "clsx";
import type { ComponentChildren } from "preact";
import type { PromotionStatusKey } from "../../../launcher/util/promo-helper";
import { blockClasses } from "../../../runtime/components/block-classes";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { ViewableMonitor } from "../../../runtime/components/viewable-monitor";
import { PromotionMemberState } from "../../../runtime/enums/promotion-member-state";
import { PromotionState } from "../../../runtime/enums/promotion-state";
import { whenDrawn, whenIdle } from "../../../runtime/timing";
import { tapByKey } from "../../../ui/controls/hot-keys";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import { say } from "../../../ui/say";
import type { PromotionRecord } from "../../../webapi/parsers/promotion-record";
import { getStatusKey } from "../promotion-status/get-status-key";

interface CardProps {
  baseClassName?: string;
  className?: string;
  info?: PromotionRecord | null;
  guest?: boolean;
  /** The player is joining, and the button to do so is out of reach. */
  showSpinner?: boolean;
  /** It is drawn at once. Others wait until the player scrolls there. */
  isNear?: boolean;
  onDetailsClick?: (promotion: PromotionRecord) => void;
  onJoinClick?: (promotion: PromotionRecord) => void;
}

interface CardState {
  isFlipped: boolean;
  /** The page has drawn its first cards. Their backs, and those beyond the screen, follow before a finger is there. */
  isPageDrawn: boolean;
}

/** Only a page that has just been opened has to hurry. */
let isPageDrawn = false;

/** How far beyond the screen cards are drawn, so that a quick finger finds them there. */
const AHEAD = "100%";

/** The statuses whose back says how far the player has come. */
const WITH_PROGRESS: readonly PromotionStatusKey[] = [
  "promo_running",
  "promo_completed",
  "promo_planned",
  "promo_finished",
];

const KEYS = { clickButton: tapByKey };

/** A promotion: its picture in front; on the back what it is about, and what the player can do. A tap turns it over. */
export class WidgetPromoListItemContainer extends PokerWidgetBaseContainer<CardProps, CardState> {
  static readonly defaultProps = {
    t: "WIDGET_PROMO_LIST_ITEM_CONTAINER",
    baseClassName: "WidgetPromoListItemContainer",
    className: "",
    variant: "default",
    color: "dark",
    info: null,
    guest: false,
  } as const;

  override createInitialState(): CardState {
    return { ...super.createInitialState(), isFlipped: false, isPageDrawn };
  }

  override afterMount(): void {
    super.afterMount();
    if (!this.state.isPageDrawn) {
      void this.waitForPicture();
    }
  }

  /** The player has joined: that changes nothing but the card. */
  override componentDidUpdate({ showSpinner }: CardProps): void {
    if (showSpinner && !this.props.showSpinner && !this.isUnconfirmed()) {
      say(this.getName());
    }
  }

  private async waitForPicture(): Promise<void> {
    await whenDrawn();
    await whenIdle();
    isPageDrawn = true;
    if (this.isMounted) {
      this.setState({ isPageDrawn });
    }
  }

  private get info(): PromotionRecord {
    return this.props.info!;
  }

  getStatusKey(): PromotionStatusKey {
    return getStatusKey(this, this.info);
  }

  getPromotionMemberStatus(): number {
    return this.info.promotionMemberState?.status ?? PromotionMemberState.NONE;
  }

  /** The player has been asked to join, and has not. */
  private isUnconfirmed(): boolean {
    return this.getPromotionMemberStatus() === PromotionMemberState.UNCONFIRMED;
  }

  // What the player does

  private sendEvent(action: "main" | "details"): void {
    this.sendWidgetsScopeNotification("POKER_WIDGET_ANALYTICS_SEND_EVENT", {
      hitType: "event",
      eventCategory: "badge",
      eventAction: "click",
      eventLabel: `promo: ${action}`,
      eventValue: { id: this.info.id },
    });
  }

  /** The second of two taps would turn the card back, or press what has come to lie under the finger. */
  private readonly onTouchTap = (event: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    if (!this.state.isFlipped) {
      this.sendEvent("main");
    } else if (event.detail === 0) {
      // A screen reader has pressed a button, which is then out of reach.
      this.takeFocus();
    }
    this.setState(({ isFlipped }) => ({ isFlipped: !isFlipped }));
  };

  private takeFocus(): void {
    document.activeElement?.closest<HTMLElement>(`.${this.props.baseClassName}`)?.focus();
  }

  /** A tap on a button goes on to the card and turns it. A key ends at the button, which is then out of reach. */
  private endPress(event?: MouseEvent): void {
    if (!event) {
      this.takeFocus();
      this.setState({ isFlipped: false });
    }
  }

  private readonly onDetailsClick = (event?: MouseEvent): void => {
    if (this.props.onDetailsClick) {
      this.sendEvent("details");
      this.props.onDetailsClick(this.info);
    }
    this.endPress(event);
  };

  private readonly onJoinClick = (event?: MouseEvent): void => {
    this.props.onJoinClick?.(this.info);
    this.endPress(event);
  };

  // Pieces of both sides

  private renderText(block: string, text: ComponentChildren, className?: string) {
    const name = `${this.props.baseClassName}__${block}`;
    return (
      <div class={clsx(name, className)}>
        <div class={`${name}__text`}>{text}</div>
      </div>
    );
  }

  private getStatusText(): string {
    const key = this.getStatusKey();
    return key && this.getLocalizedString(`pw-promo-status-${key}`);
  }

  private getName(): string {
    return clsx(this.info.name, this.getStatusText());
  }

  private getProgress(): number | undefined {
    return this.info.promotionMemberState?.progress;
  }

  private renderProgressSteps() {
    return this.renderText("progress_steps", this.getLocalizedString("pw-percent", [this.getProgress() ?? 0]));
  }

  private renderProgressBar() {
    const Timer = this.getComponent("TIMER_CONTAINER");
    return (
      <Timer
        className={`${this.props.baseClassName}__progress`}
        fullTime={100}
        timeLeft={this.getProgress() ?? 0}
        paused
        {...this.getThemeStyle("progress")}
      />
    );
  }

  // The front

  private renderFront() {
    const { baseClassName } = this.props;
    const Picture = this.getComponent("IMAGE_LOADER_COMPONENT");
    return (
      <div class={`${baseClassName}__content front`} inert={this.state.isFlipped}>
        <div class={`${baseClassName}__middle_block`}>
          <Picture
            className={`${baseClassName}__image`}
            src={this.info.image}
            preloaderComponent={<div class="poker-widget-spinner" />}
            errorComponent={<div class="default-image" />}
          />
          {this.isInvited() && this.props.showSpinner && <div class="poker-widget-spinner joining" />}
          {this.getStatusKey() === "promo_finished" && (
            <div class="completed-icon-block">
              <div class="completed-icon-content">
                <div class="icon" />
              </div>
            </div>
          )}
        </div>
        <div class={`${baseClassName}__front_footer`}>{this.renderFrontState()}</div>
      </div>
    );
  }

  private renderFrontState() {
    const { state } = this.info;
    const status = this.getStatusKey();
    if (state === PromotionState.NONE || status === "") {
      return null;
    }
    const content =
      status === "promo_running" && !this.props.guest && !this.isUnconfirmed()
        ? [this.getProgress() !== undefined && this.renderProgressSteps(), this.renderProgressBar()]
        : this.getStatusText();
    return this.renderText("state", content, clsx(status, this.getParam("promotionStateEnum").toString(state)));
  }

  // The back

  private renderBack() {
    const { baseClassName } = this.props;
    const { name, title, subtitle } = this.info;
    return (
      <div class={`${baseClassName}__content back`} inert={!this.state.isFlipped}>
        <div class={clsx(`${baseClassName}__header`, this.getStatusKey())}>
          {this.info.state !== PromotionState.NONE && this.renderText("status-name", this.getStatusText())}
          {this.renderText("name", name)}
          {this.renderBackProgress()}
        </div>
        <div class={`${baseClassName}_back_middle_block`}>
          {this.renderText("title", title)}
          {this.renderText("subtitle", subtitle)}
        </div>
        <div class={`${baseClassName}__back_footer`}>{this.renderActions()}</div>
      </div>
    );
  }

  private renderBackProgress() {
    if (!WITH_PROGRESS.includes(this.getStatusKey()) || this.isUnconfirmed()) {
      return null;
    }
    const progress = this.getProgress() ?? 0;
    return [progress > 0 && progress < 100 && this.renderProgressSteps(), this.renderProgressBar()];
  }

  /** Nothing where the price cannot be told, as in a currency that the site no longer lists: nobody buys unseen. */
  private getJoinActionText(): string {
    const { price = 0, priceMoneyType = 0 } = this.info;
    if (!(price > 0)) {
      return this.getLocalizedString("pw-promo-list-join-button");
    }
    const amount = this.getParam("dataFormatter").formatMoneyDigit(price, priceMoneyType);
    return amount && this.getLocalizedString("pw-promo-list-join-for-button", [amount]);
  }

  private isInvited(): boolean {
    return Boolean(this.info.membershipNeedConfirmation) && this.isUnconfirmed();
  }

  private renderJoinAction() {
    if (this.props.showSpinner) {
      return <div class="poker-widget-spinner" />;
    }
    const text = this.getJoinActionText();
    return text && this.renderAction("join_action", text, this.onJoinClick);
  }

  private renderActions() {
    return (
      <div class={`${this.props.baseClassName}__actions`}>
        {this.isInvited() && this.renderJoinAction()}
        {this.renderAction(
          "details_action",
          this.getLocalizedString("pw-promo-list-details-button"),
          this.onDetailsClick,
        )}
      </div>
    );
  }

  private renderAction(key: "join_action" | "details_action", text: string, onTouchTap: (event?: MouseEvent) => void) {
    const Button = this.getComponent("SIMPLE_BUTTON");
    return (
      <Button
        key={key}
        className={`${this.props.baseClassName}__action ${key}`}
        text={text}
        tabIndex={0}
        onTouchTap={onTouchTap}
        {...this.getThemeStyle("actions")}
        {...this.getThemeStyle(key)}
      />
    );
  }

  // Both together

  private renderPanel() {
    const { isFlipped } = this.state;
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        className={clsx(blockClasses(this.props), this.props.className, this.getStatusKey(), isFlipped && "isFlipped")}
        // In front the whole card is one button; on the back there are others in it.
        role={isFlipped ? "group" : "button"}
        aria-label={this.getName()}
        tabIndex={0}
        hotKeysMap={this.getParam("buttonKeyMap")}
        hotKeysHandlers={KEYS}
        onTouchTap={this.onTouchTap}
      >
        {this.renderFront()}
        {(isFlipped || this.state.isPageDrawn) && this.renderBack()}
      </Panel>
    );
  }

  override render() {
    return (
      this.props.info && (
        <div class={`${this.props.baseClassName}__wrapper`}>
          <ViewableMonitor initial={this.props.isNear} rootMargin={this.state.isPageDrawn ? AHEAD : "0%"}>
            {(isNear) => isNear && this.renderPanel()}
          </ViewableMonitor>
        </div>
      )
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_PROMO_LIST_ITEM_CONTAINER: typeof WidgetPromoListItemContainer;
  }
}
