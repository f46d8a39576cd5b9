/*
 * Draws one reward of a promotion as a card with its name, state, progress, description, buttons
 * and figures. The row comes in through props; the card itself keeps only whether it is unfolded,
 * and reports accept and cancel to its parent through callbacks. On each render the figures are
 * collected as key, label and value, those without a value are dropped, and the rest decides
 * whether there is a Details button and what it unfolds. Components, formatter and theme styles
 * are looked up by name in the widget's scope, so they have to be registered before the card is
 * drawn.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { PromotionRewardState } from "../../../runtime/enums/promotion-reward-state";
import type { TextKey } from "../../../runtime/names/texts";
import type { States } from "../../../ui/controls/panel";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import type { PromoRewardRow } from "./rewards";

/**
 * Both ids travel together: that of the reward within the promotion, and that of the player's own
 * copy of it, by which the shared model keeps its locks.
 */
interface ClickedReward {
  id: number;
  memberRewardId: number;
}

interface RewardCardProps {
  baseClassName?: string;
  className?: string;
  /**
   * Without a row the card draws nothing.
   */
  info?: PromoRewardRow | null;
  /** The player has accepted or cancelled it, and nobody knows yet what has become of it. */
  actionRequested?: boolean;
  onAcceptRewardClick?: (reward: ClickedReward) => void;
  onCancelRewardClick?: (reward: ClickedReward) => void;
}

interface State {
  expanded: boolean;
}

/** A line of figures. One without a value is left out. */
type Figure = readonly [key: string, label: TextKey, value: string | number | false | null | undefined];

/**
 * Turns a task's period into the seconds that formatTime is given: 7 days are 604,800.
 */
const SECONDS_A_DAY = 86_400;

/** One reward: how far the player is and what they can do now; the figures unfold. */
export class WidgetPromoRewardListItemContainer extends PokerWidgetBaseContainer<RewardCardProps, State> {
  static defaultProps = {
    t: "WIDGET_PROMO_REWARD_LIST_ITEM_CONTAINER",
    baseClassName: "WidgetPromoRewardListItemContainer",
    className: "",
    variant: "default",
    color: "dark",
    info: null,
    actionRequested: false,
  } as const;

  /** Amounts are shown in the currency that the player prefers, which may change at any time. */
  override models(): ModelDeclarations {
    // No method here reads the three fields. They are declared for the sake of the amounts, which
    // come from the formatter as finished texts.
    return {
      currenciesModel: {
        model: "POKER_WIDGET_CURRENCIES_MODEL",
        fields: ["currencyList", "currencyExchangeRates", "currencyForShow"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  override createInitialState(): State {
    return { ...super.createInitialState(), expanded: false };
  }

  private readonly onDetailsClick = (): void => {
    // The state is still the old one here, so the event goes out when the card unfolds and not
    // when it folds. The row can't be null, because the button exists only where there is one.
    if (!this.state.expanded) {
      this.sendWidgetsScopeNotification("POKER_WIDGET_ANALYTICS_SEND_EVENT", {
        hitType: "event",
        eventCategory: "badge",
        eventAction: "click",
        eventLabel: "promo: extra details",
        eventValue: { id: this.props.info!.id },
      });
    }
    // Toggles from the state at the time of the update, so two quick calls cancel each other out
    // instead of both setting the same value.
    this.setState(({ expanded }) => ({ expanded: !expanded }));
  };

  private getClickedReward({ id, detailedInfo }: PromoRewardRow): ClickedReward {
    return { id, memberRewardId: detailedInfo.memberRewardId };
  }

  // The figures

  private formatMoney(amount: number, moneyType: number): string {
    return this.getParam("dataFormatter").formatMoneyDigit(amount, moneyType);
  }

  /** What the player has to do. */
  private getInfoFigures({ value, moneyType, detailedInfo, taskInfo }: PromoRewardRow): Figure[] {
    // Gives a text only for amounts above 0 with a task to take the currency from. A missing, null
    // or zero limit gives false, and the line is dropped in render.
    const money = (amount = 0) => amount > 0 && taskInfo !== null && this.formatMoney(amount, taskInfo.moneyType);
    const days = taskInfo?.daysPeriod ?? 0;
    // The reward amount is left to the clearing figures as soon as there is a laundered total, or
    // the same sum would stand on the card twice. The numbers of games and players go in as they
    // are, so a 0 among them is shown, unlike a 0 among the amounts.
    return [
      [
        "reward_amount",
        "pw-promo-reward-amount",
        value > 0 && detailedInfo.launderedTotalValue === undefined && this.formatMoney(value, moneyType),
      ],
      ["min_balance", "pw-promo-reward-task-min-balance", money(taskInfo?.minBalance)],
      ["min_cash", "pw-promo-reward-task-min-cash", money(taskInfo?.minCash)],
      ["max_cash", "pw-promo-reward-task-max-cash", money(taskInfo?.maxCash)],
      ["rake_value", "pw-promo-reward-task-rake-value", money(taskInfo?.rakeValue)],
      [
        "days_period",
        "pw-promo-reward-task-days-period",
        days > 0 && this.getParam("dataFormatter").formatTime(days * SECONDS_A_DAY),
      ],
      ["number_games", "pw-promo-reward-task-number-games", taskInfo?.numberOfGames],
      ["min_players", "pw-promo-reward-task-min-players", taskInfo?.minPlayers],
      ["max_players", "pw-promo-reward-task-max-players", taskInfo?.maxPlayers],
    ];
  }

  /** How the reward becomes the player's own money. */
  private getClearingFigures({ moneyType, detailedInfo }: PromoRewardRow): Figure[] {
    const { hasDeliveryRule, launderedTotalValue, launderedValue = 0, minPortionSize, earnedPoints = 0 } = detailedInfo;
    // Unlike its namesake in getInfoFigures, this one lets 0 through, because a total or portion
    // of 0 still is a figure. Null and undefined give false.
    const money = (amount?: number | null) => typeof amount === "number" && this.formatMoney(amount, moneyType);
    // Received and remaining appear together or not at all. With a total of 100 and 35 received,
    // they are 35 and 65; with nothing received yet, the total alone says enough.
    const hasReceived = hasDeliveryRule && launderedValue > 0;
    return [
      ["total_reward_clearing_amount", "pw-promo-reward-clearing-total-amount", money(launderedTotalValue)],
      ["clearing_received_amount", "pw-promo-reward-clearing-received-amount", hasReceived && money(launderedValue)],
      [
        "clearing_remained_amount",
        "pw-promo-reward-clearing-remained-amount",
        hasReceived && money((launderedTotalValue ?? 0) - launderedValue),
      ],
      ["clearing_min_portion_size", "pw-promo-reward-clearing-min-portion-size", money(minPortionSize)],
      [
        "clearing_earned_points",
        "pw-promo-reward-clearing-earned-points",
        hasDeliveryRule && earnedPoints > 0 && this.formatMoney(earnedPoints, detailedInfo.launderingMoneyType ?? 0),
      ],
      ["clearing_laundering_rate", "pw-promo-reward-clearing-laundering-rate", this.getLaunderingRateText()],
    ];
  }

  /** How much of the reward one unit of the money that is played with sets free. */
  private getLaunderingRateText(): string | false {
    // Takes the row from the props and not from its caller, so it describes the row that is being
    // rendered.
    const { moneyType = 0, detailedInfo } = this.props.info ?? {};
    const { launderingRatio, launderingRatioPrecision = 0, launderingMoneyType = 0 } = detailedInfo ?? {};
    // Both are amounts of the rule, not of the currency that the player sees.
    const format = (value: number, type: number) => {
      // The raw value is first converted with the show currency switched off and only then
      // formatted, so both sides of the rate go through the same two steps.
      const funds = this.getParam("dataFormatter").convertValueToFunds(value, type, { useCurrencyForShow: false });
      return this.formatMoney(funds, type);
    };
    // A ratio that is missing, null or 0 gives false, which also keeps the division from running
    // into zero. The ratio is an integer scaled by its precision: 25 with precision 1 means 2.5,
    // and 10 ** 1 / 25 = 0.4 of the reward for 1 of the money played with.
    return (
      Boolean(launderingRatio) &&
      this.getLocalizedString("pw-promo-reward-clearing-laundering-rate-format", [
        format(10 ** launderingRatioPrecision / launderingRatio!, moneyType),
        format(1, launderingMoneyType),
      ])
    );
  }

  // From top to bottom

  override render() {
    const { baseClassName, className, info } = this.props;
    if (!info) {
      return null;
    }
    // Collected while the card is folded, too, because the Details button depends on whether any
    // figure is left. The filter keeps 0 but drops false, null, undefined and the empty string.
    const figures = [this.getInfoFigures(info), this.getClearingFigures(info)].map((list) =>
      // What does not apply to a reward, the web API leaves out or calls null. An amount may be in a currency that is gone.
      list.filter(([, , value]) => value === 0 || value),
    );
    // The list above has two entries in this order, so the defaults only satisfy the type checker.
    const [infoFigures = [], clearingFigures = []] = figures;
    // One key serves as class of the card, class of the status line and key of its text. If it is
    // empty, the status line is left out.
    const statusKey = this.getParam("promotionRewardStateEnum").toString(info.rewardStatus);
    return (
      <div class={clsx(blockClasses(this.props), className, statusKey, this.state.expanded ? "expanded" : "collapsed")}>
        <div class={`${baseClassName}__content`}>
          {this.renderMainInfo(info, statusKey)}
          {this.renderGroup("middle", [
            info.description && this.renderDescription(info.description),
            this.renderGroup("actions", [this.renderActions(info), figures.flat().length > 0 && this.renderDetails()]),
          ])}
          {this.renderGroup(
            "hidden_group",
            // They would be the larger part of the page, and most players never unfold them.
            this.state.expanded && [
              this.renderFigures("info", "pw-promo-reward-list-item-info-title", infoFigures),
              this.renderFigures("clearing", "pw-promo-reward-list-item-clearing-title", clearingFigures),
            ],
          )}
        </div>
      </div>
    );
  }

  /**
   * The key is needed because groups are passed around in arrays. The wrapper is drawn even when
   * its content is false, so the hidden group of a folded card is an empty div.
   */
  private renderGroup(name: string, content: ComponentChildren) {
    return (
      <div key={name} class={`${this.props.baseClassName}__group ${name}`}>
        {content}
      </div>
    );
  }

  /**
   * Set on the block with the name and referred to by the buttons; both must use this method, or
   * the buttons lose their description.
   */
  private getNameId(): string {
    return `reward-${this.props.info?.id}`;
  }

  /** A block with a text in it. */
  private renderText(name: string, text: string, className = "", attributes?: { id?: string; role?: "status" }) {
    const block = `${this.props.baseClassName}__${name}`;
    return (
      <div key={name} class={clsx(block, className)} {...attributes}>
        <div class={`${block}__text`}>{text}</div>
      </div>
    );
  }

  /**
   * The progress bar is a paused timer that counts to 100: a progress of 40 stands as 40 left of
   * 100, and the text beside it gives the same number as a percentage. Without an image there is
   * no placeholder; the default picture is for one that fails to load.
   */
  private renderMainInfo({ image, name, progress }: PromoRewardRow, statusKey: string) {
    const { baseClassName } = this.props;
    const Image = this.getComponent("IMAGE_LOADER_COMPONENT");
    const Timer = this.getComponent("TIMER_CONTAINER");
    return (
      <div class={`${baseClassName}__main_info`}>
        {image && (
          <Image
            className={`${baseClassName}__image`}
            src={image}
            preloaderComponent={<div class="poker-widget-spinner" />}
            errorComponent={<div class="default-image" />}
          />
        )}
        {this.renderGroup("main_info_right", [
          this.renderGroup("main_info_right_top", [
            this.renderText("name", name, "", { id: this.getNameId() }),
            statusKey &&
              this.renderText("reward_status", this.getLocalizedString(statusKey as TextKey), statusKey, {
                role: "status",
              }),
          ]),
          <Timer
            key="progress"
            className={`${baseClassName}__progress`}
            fullTime={100}
            timeLeft={progress}
            paused
            {...this.getThemeStyle("progress")}
          />,
          this.renderText("progress_steps", this.getLocalizedString("pw-percent", [progress])),
        ])}
      </div>
    );
  }

  private renderDescription(description: string) {
    const name = `${this.props.baseClassName}__description`;
    return (
      <div key="description" class={name}>
        <div class={`${name}__title`}>{this.getLocalizedString("pw-promo-reward-list-item-how-to-get-title")}</div>
        <div class={`${name}__text`}>{description}</div>
      </div>
    );
  }

  /** What the web API is about to release can be neither accepted nor cancelled any more. */
  private renderActions(info: PromoRewardRow) {
    const { actionRequested, onAcceptRewardClick, onCancelRewardClick } = this.props;
    // A queued reward keeps its buttons, locked, if it is one that the player accepts by hand. If
    // it is released without the player's doing, it has none, as in all other states except
    // waiting.
    const isQueued =
      info.rewardStatus === PromotionRewardState.IN_RELEASE_QUEUE && info.detailedInfo.isManualAcceptance;
    if (info.rewardStatus !== PromotionRewardState.WAIT_FOR_ACCEPTANCE && !isQueued) {
      return null;
    }
    // Two reasons to lock: the player has just pressed and the outcome is open, or the web API
    // already has the reward in its queue.
    const disabled = actionRequested || isQueued;
    return [
      this.renderButton("accept_reward_button", "pw-promo-reward-accept-reward-button", {
        disabled,
        onTap: () => onAcceptRewardClick?.(this.getClickedReward(info)),
      }),
      this.renderButton("cancel_reward_button", "pw-promo-reward-cancel-reward-button", {
        disabled,
        onTap: () => onCancelRewardClick?.(this.getClickedReward(info)),
      }),
    ];
  }

  private renderDetails() {
    // The icon and aria-expanded follow the same state, so what is seen and what is read out
    // agree.
    return this.renderButton("details", "pw-promo-reward-details-button", {
      useIcon: true,
      icon: this.state.expanded ? "doubleArrowUp" : "doubleArrowDown",
      states: { "aria-expanded": this.state.expanded },
      onTap: this.onDetailsClick,
    });
  }

  private renderButton(
    key: string,
    text: TextKey,
    { onTap, ...props }: { disabled?: boolean; useIcon?: boolean; icon?: string; states?: States; onTap: () => void },
  ) {
    // The order of the attributes counts. States come after the spread props and merge theirs, or
    // aria-expanded would be lost on Details; the theme style for the single button comes last and
    // wins over the one for all actions.
    const Button = this.getComponent("SIMPLE_BUTTON");
    return (
      <Button
        key={key}
        className={`${this.props.baseClassName}__action ${key}`}
        tabIndex={0}
        text={this.getLocalizedString(text)}
        onTouchTap={(event) => {
          // Gets the event before the action runs. A double click has to act once: on Details, a
          // second toggle would fold the card again.
          ignoreSecondTap(event, this.getParam("isTouchScreen"));
          onTap();
        }}
        {...props}
        // All rewards have the same buttons.
        states={{ ...props.states, "aria-describedby": this.getNameId() }}
        {...this.getThemeStyle("actions")}
        {...this.getThemeStyle(key)}
      />
    );
  }

  /** In two columns, where there is room for them. */
  private renderFigures(block: string, title: TextKey, figures: readonly Figure[]) {
    const name = `${this.props.baseClassName}__${block}`;
    // The first column takes the odd one: 5 figures are split into 3 and 2. A single figure leaves
    // the second part empty, and that column isn't drawn.
    const half = Math.ceil(figures.length / 2);
    const renderColumn = (column: string, part: readonly Figure[]) =>
      part.length > 0 && this.renderGroup(`${column} column`, part.map(this.renderFigure));
    // A group without figures has no title either, so a reward may unfold to just one of the two
    // blocks.
    return figures.length > 0 ? (
      <div key={block} class={name}>
        <div class={`${name}__title`}>{this.getLocalizedString(title)}</div>
        <div class={`${name}__content`}>
          {renderColumn("first_column", figures.slice(0, half))}
          {renderColumn("last_column", figures.slice(half))}
        </div>
      </div>
    ) : null;
  }

  /**
   * An arrow function in a field, because map gets it without its object and it needs this for the
   * components and styles.
   */
  private readonly renderFigure = ([key, label, value]: Figure) => {
    const FormField = this.getComponent("FORM_FIELD");
    return (
      <FormField
        key={key}
        className={`${this.props.baseClassName}__form_field ${key}`}
        label={this.getLocalizedString(label)}
        {...this.getThemeStyle("form_fields")}
      >
        {String(value)}
      </FormField>
    );
  };
}

/**
 * Gives the name its type wherever components are looked up. It has to be the same name under
 * which the initializer registers the card, wrapped in its contexts.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_PROMO_REWARD_LIST_ITEM_CONTAINER: typeof WidgetPromoRewardListItemContainer;
  }
}
