/*
 * Draws the screen of a single promotion from one screen model: an error or a spinner, then the
 * header with dates, status, progress and description, then the tabs and the content of the
 * current one. The header also needs the promotion itself, whereas the tabs need only a ready
 * screen. A click on a tab is sent as a notification, and the view changes once the model has
 * another current tab. The rewards are left to a container of their own, which shares this scope.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { PromotionState } from "../../../runtime/enums/promotion-state";
import type { PromotionRecord } from "../../../webapi/parsers/promotion-record";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import type { WidgetScreenData } from "../../shared/screen-model";
import { getStatusKey } from "../promotion-status/get-status-key";
import type { PromoTab } from "./model";

interface State {
  screenModel:
    | (WidgetScreenData & {
        tabs: readonly PromoTab[];
        currentTab: PromoTab | null;
        promotion: PromotionRecord | null;
      })
    | null;
}

/** A promotion: when it runs, how far the player is and what it is about, and below that its rewards. */
export class WidgetPromoRootContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_PROMO_ROOT_CONTAINER",
    baseClassName: "WidgetPromoRootContainer",
  };

  override models(): ModelDeclarations {
    return {
      rootModel: { model: "WIDGET_ROOT_MODEL", fields: [], scope: true },
      screenModel: {
        model: "WIDGET_PROMO_SCREEN_MODEL",
        fields: ["isShown", "screenReady", "screenError", "tabs", "currentTab", "promotion"],
        scope: true,
      },
    };
  }

  /**
   * An error does not hide the rest: if the screen is ready as well, the content is drawn below
   * it.
   */
  override allowScreenError(): boolean {
    return Boolean(this.state.screenModel?.screenError);
  }

  /**
   * An error ends the waiting, so the spinner and the error are never shown together.
   */
  override allowSpinner(): boolean {
    return !this.state.screenModel?.screenReady && !this.allowScreenError();
  }

  private readonly onTabClick = (tab: PromoTab): void => this.sendScopeNotification("PROMO_CHANGE_TAB", tab);

  /**
   * Takes the first date that is set, so callers put the preferred one first. With none set the
   * formatter gets undefined.
   */
  private formatDate(...dates: (Date | undefined)[]): string {
    return this.getParam("dataFormatter").formatServerDate(dates.find(Boolean));
  }

  override renderContent() {
    const { screenReady, promotion } = this.state.screenModel ?? {};
    return (
      <div class={`${this.props.baseClassName}__content`}>
        {this.allowScreenError() && this.renderScreenError()}
        {this.allowSpinner() && this.renderSpinner()}
        {screenReady && promotion && this.renderHeader(promotion)}
        {screenReady && this.renderTabs()}
        {screenReady && this.renderTabContent()}
      </div>
    );
  }

  private renderGroup(name: string, content: ComponentChildren) {
    return <div class={`${this.props.baseClassName}__group ${name}`}>{content}</div>;
  }

  /**
   * The parts are passed as arrays, which is why the form fields, the status and the progress
   * carry keys.
   */
  private renderHeader(promotion: PromotionRecord) {
    return (
      <div class={`${this.props.baseClassName}__header`}>
        {this.renderGroup("header_top_group", [
          this.renderDates(promotion),
          this.renderGroup("status_group", [this.renderStatus(promotion), this.renderProgress(promotion)]),
        ])}
        {this.renderDescription(promotion)}
      </div>
    );
  }

  /** Without an end there is only something to say before the start. */
  private renderDates({ startStamp, endStamp, scheduleStartStamp, scheduleEndStamp, state }: PromotionRecord) {
    // The promotion's own start goes before that of its schedule. If neither gives a text, the
    // period below shows "…" in its place.
    const start = this.formatDate(startStamp, scheduleStartStamp);
    if (endStamp) {
      const period = [start || "…", this.formatDate(endStamp, scheduleEndStamp)];
      return this.renderFormField(
        "period",
        this.getLocalizedString("pw-promo-period"),
        this.getLocalizedString("pw-promo-period-template", period),
      );
    }
    // The start has to be the promotion's own here: one known only from the schedule shows
    // nothing, nor does a promotion that is past the planned state.
    return (
      startStamp &&
      state === PromotionState.PLANNED &&
      this.renderFormField("start_date", this.getLocalizedString("pw-promo-start-date"), start)
    );
  }

  /**
   * The key doubles as a class name, so styles can tell the period from the start date.
   */
  private renderFormField(key: string, label: string, content: string) {
    const FormField = this.getComponent("FORM_FIELD");
    return (
      <FormField
        key={key}
        className={clsx(`${this.props.baseClassName}__form_field`, this.props.className, key)}
        label={label}
        {...this.getThemeStyle("form_fields")}
      >
        {content}
      </FormField>
    );
  }

  /**
   * The key serves as a class and as the end of a string's name: "promo_running" is looked up as
   * "pw-promo-status-promo_running". A new key therefore needs a localized string too. Without a
   * key nothing is drawn.
   */
  private renderStatus(promotion: PromotionRecord) {
    const name = `${this.props.baseClassName}__promo_status`;
    const key = getStatusKey(this, promotion);
    return (
      key && (
        <div key="status" class={`${name} ${key}`}>
          <div class={`${name}__text`}>{this.getLocalizedString(`pw-promo-status-${key}`)}</div>
        </div>
      )
    );
  }

  /**
   * A timer serves as the progress bar: with a full time of 100, a progress of 40 is handed over
   * as 40 left. It is paused because the value is no running time. A progress of 0 draws no bar at
   * all. The styles of "promo_progress" are spread last and win over those of "progress".
   */
  private renderProgress({ promotionMemberState }: PromotionRecord) {
    const progress = promotionMemberState?.progress;
    const Timer = this.getComponent("TIMER_CONTAINER");
    return progress ? (
      <Timer
        key="progress"
        className={`${this.props.baseClassName}__progress promo_progress`}
        fullTime={100}
        timeLeft={progress}
        paused
        {...this.getThemeStyle("progress")}
        {...this.getThemeStyle("promo_progress")}
      />
    ) : null;
  }

  /**
   * The description is handed on as HTML rather than text; an empty one leaves out the whole box.
   */
  private renderDescription({ description }: PromotionRecord) {
    const name = `${this.props.baseClassName}__description`;
    const ScrollPanel = this.getComponent("ScrollPanel");
    const Html = this.getComponent("ServerHtml");
    return description ? (
      <div class={name}>
        <ScrollPanel>
          <Html className={`${name}__text`} scopeName={this.getScopeName()} html={description} isArticle />
        </ScrollPanel>
      </div>
    ) : null;
  }

  /**
   * A single tab needs no row to choose from, but its content is still drawn, as that depends on
   * the current tab alone. The name of a tab is also the key of its text.
   */
  private renderTabs() {
    const { tabs = [], currentTab } = this.state.screenModel ?? {};
    const getText = (tab: PromoTab) => this.getLocalizedString(tab);
    return (
      tabs.length > 1 &&
      this.renderTabRow(tabs, currentTab, getText, { renderCount: 10, onButtonClick: this.onTabClick })
    );
  }

  /** The description stands above the tabs in any case. */
  private renderTabContent() {
    // Tabs other than "prt-rewards" leave the box empty. The rewards get this container's scope
    // name, since they look up their model and send their notifications in that scope.
    const Rewards = this.getScopePrototypeComponent("WIDGET_PROMO_REWARDS_CONTAINER");
    return (
      <div class={`${this.props.baseClassName}__tab_content`}>
        {this.state.screenModel?.currentTab === "prt-rewards" && (
          <Rewards
            key="reward"
            scopeName={this.getScopeName()}
            className={`${this.props.baseClassName}__rewards`}
            {...this.getThemeStyle("rewards")}
          />
        )}
      </div>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_PROMO_ROOT_CONTAINER: typeof WidgetPromoRootContainer;
  }
}
