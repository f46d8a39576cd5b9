import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import type { AnalyticsHitType } from "../../runtime/enums/analytics-hit-type";

/** The only way for analytics to leave the page: the native client reports them. */
export class PokerWidgetAnalyticsController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_ANALYTICS_CONTROLLER");
    this.setScopeNoteHandler("POKER_WIDGET_ANALYTICS_SEND", (data) => this.handlePokerWidgetAnalyticsSend(data));
    this.setScopeNoteHandler("POKER_WIDGET_ANALYTICS_SEND_EVENT", (data) =>
      this.handlePokerWidgetAnalyticsSendEvent(data),
    );
    this.setScopeNoteHandler("POKER_WIDGET_ANALYTICS_SEND_TIMING", (data) =>
      this.handlePokerWidgetAnalyticsSendTiming(data),
    );
  }

  handlePokerWidgetAnalyticsSend(data?: AnalyticsView): void {
    this.pokerWidgetSend("analytics-send", { data: { ...data } });
  }

  handlePokerWidgetAnalyticsSendEvent(data?: AnalyticsEvent): void {
    const { eventValue } = data ?? {};
    // Messages to the client hold simple values alone.
    const value = typeof eventValue === "object" && { eventValue: JSON.stringify(eventValue) };
    this.pokerWidgetSend("analytics-send-event", { data: { ...data, ...value } });
  }

  handlePokerWidgetAnalyticsSendTiming(data?: AnalyticsTiming): void {
    this.pokerWidgetSend("analytics-send-timing", { data: { ...data } });
  }
}

/** A screen that a player sees; its key is "screenview". */
export interface AnalyticsView {
  key: string;
  screenName: string;
}

/** What a player does. */
export interface AnalyticsEvent {
  hitType?: AnalyticsHitType;
  eventCategory: string;
  eventAction: string;
  eventLabel?: string;
  /** A number, or what it was done with. */
  eventValue?: number | { id: number };
}

/** How long something took, in milliseconds. */
export interface AnalyticsTiming {
  timingVar: string;
  timingCategory: string;
  timingLabel: string;
  timingValue: number;
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    POKER_WIDGET_ANALYTICS_SEND: AnalyticsView | undefined;
    POKER_WIDGET_ANALYTICS_SEND_EVENT: AnalyticsEvent | undefined;
    POKER_WIDGET_ANALYTICS_SEND_TIMING: AnalyticsTiming | undefined;
  }
}
