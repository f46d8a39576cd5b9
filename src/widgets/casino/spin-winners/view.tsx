import clsx from "clsx";
import type { VNode } from "preact";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import type { SpinWin } from "../../../webapi/parsers/tournament-data-parser";
import { PermanentWidgetContainer } from "../../shared/permanent-widget-container";
import type { WidgetScreenData } from "../../shared/screen-model";
import type { SpinTopWinnersFields } from "./model";

interface State {
  pokerWidgetSpinTopWinnersScreenModel:
    | (Pick<SpinTopWinnersFields, "tournamentMember"> & Pick<WidgetScreenData, "screenReady" | "screenError">)
    | null;
}

/** So many pixels before its end the list goes on. */
const NEAR = 50;

const withZero = (number: number) => String(number).padStart(2, "0");

/** "2026-03-07 19:40:00" in UTC by the player's clock; the day only when it is not today. */
function formatStamp(stamp: string): string {
  const [, year, month, day, hours, minutes, seconds] =
    /(\d+)-(\d+)-(\d+)\s+(\d+):(\d+):(\d+)/.exec(stamp)?.map(Number) ?? [];
  if (year === undefined) {
    return stamp;
  }
  const date = new Date(Date.UTC(year, month! - 1, day, hours, minutes, seconds));
  const time = `${withZero(date.getHours())}:${withZero(date.getMinutes())}`;
  const isToday = date.toDateString() === new Date().toDateString();
  return isToday ? time : `${time} ${date.getDate()}/${date.getMonth() + 1}/${date.getFullYear()}`;
}

/** The wins of a day, one below the other. */
export class PokerWidgetSpinTopWinnersContainer extends PermanentWidgetContainer<object, State> {
  override models(): ModelDeclarations {
    return {
      pokerWidgetSpinTopWinnersScreenModel: {
        model: "POKER_WIDGET_SPIN_TOP_WINNERS_SCREEN_MODEL",
        fields: ["tournamentMember", "screenReady", "screenError"],
        scope: true,
      },
    };
  }

  /** Wins are never changed in place. */
  override getModelData(key: string, name: string, fields?: readonly string[] | null, all?: boolean) {
    return super.getModelData(key, name, fields, all, false);
  }

  // The end of the list

  private list: HTMLElement | null = null;
  private isNearEnd = false;

  /** The list may be shorter than the screen: there, new rows and a turned device count like scrolling. */
  private readonly sizes = new ResizeObserver(() => {
    this.isNearEnd = false;
    this.onScroll();
  });

  private readonly setList = (list: HTMLElement | null): void => {
    this.list = list;
    this.sizes.disconnect();
    if (list) {
      this.sizes.observe(list);
      this.sizes.observe(list.firstElementChild!);
    }
  };

  /** Who comes to the end asks once: a list that cannot go on would say so with each pixel. */
  private readonly onScroll = (): void => {
    // The last scrolling of a list that has gone is still reported.
    if (!this.list) {
      return;
    }
    const { scrollHeight, scrollTop, offsetHeight } = this.list;
    const wasNearEnd = this.isNearEnd;
    this.isNearEnd = scrollHeight - scrollTop - offsetHeight < NEAR;
    if (this.isNearEnd && !wasNearEnd) {
      this.sendScopeNotification("LOAD_SPIN_TOP_WINNERS_NEXT_PAGE");
    }
  };

  // The rows

  /** They are many, and look the same until the language changes. */
  private rows = new WeakMap<SpinWin, VNode>();
  private rowsContext: unknown;

  private renderItem(win: SpinWin): VNode {
    const row = this.rows.get(win) ?? this.drawItem(win);
    this.rows.set(win, row);
    return row;
  }

  private drawItem({ id, nick, stamp, spinPrizePool, buyIn, entryFee, moneyType }: SpinWin): VNode {
    const format = (amount: number) => this.getParam("dataFormatter").formatMoneyDigit(amount, moneyType);
    return (
      <div key={id} class="top-spin-list-item">
        <div class="won-icon" />
        <div class="won-info">
          <span class="won-info-name">{nick}</span>{" "}
          {spinPrizePool !== undefined && (
            <span class="won-info-prize-pool">
              {this.getLocalizedString("pw-spin-top-winners-prize-pool", [format(spinPrizePool)])}
            </span>
          )}{" "}
          <span class="won-info-entry">
            <span class="won-info-tournament">{this.getLocalizedString("pw-spin-top-winners-tournament")}</span>{" "}
            <span class="won-info-buy-in">
              {this.getLocalizedString("pw-spin-top-winners-buy-in", [format((buyIn ?? 0) + (entryFee ?? 0))])}
            </span>
          </span>
        </div>
        <div class="time-info">{formatStamp(stamp)}</div>
      </div>
    );
  }

  private renderList() {
    if (this.rowsContext !== this.context) {
      this.rowsContext = this.context;
      this.rows = new WeakMap();
    }
    return (
      <div class="top-list-container" ref={this.setList} onScroll={this.onScroll}>
        <div class="list-block-scroller">
          {this.state.pokerWidgetSpinTopWinnersScreenModel!.tournamentMember.map((win) => this.renderItem(win))}
        </div>
      </div>
    );
  }

  override render() {
    const { screenReady, screenError } = this.state.pokerWidgetSpinTopWinnersScreenModel ?? {};
    const isWaiting = !screenReady && !screenError;
    return this.renderPage(
      clsx("pw-spin-top-winners", isWaiting && "spinner-showed"),
      <div class="poker-spin-top-winners-content">
        <div class="top-list-container-header">{this.getLocalizedString("pw-spin-top-winners-title")}</div>
        {isWaiting && this.renderSpinner()}
        {screenError && this.renderScreenError()}
        {screenReady && this.renderList()}
      </div>,
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetSpinTopWinnersContainer: typeof PokerWidgetSpinTopWinnersContainer;
  }
}
