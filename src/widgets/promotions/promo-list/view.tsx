/*
 * Draws the promotion list screen from four model slices and turns the player's actions into scope
 * notifications. Model data lands in state, and renderContentChildren chooses from it between
 * error, spinner, title, tabs, search panel and list. Clicks, typing and pull-down do not alter
 * state here; the screen changes when the models do. The ready flag must be checked before the
 * tabs and the list are drawn, because their renderers read the screen model without a null check.
 */
import type { ComponentChildren } from "preact";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import type { ScrollPanel } from "../../../ui/controls/scroll/scroll-panel";
import type { PromotionRecord } from "../../../webapi/parsers/promotion-record";
import { NothingFound } from "../../shared/nothing-found";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import type { WidgetScreenData } from "../../shared/screen-model";
import { renderSearchPanel } from "../../shared/search-panel";
import type { PromoListFields, PromoListTab, WidgetPromoListModel, WidgetPromoListRootModel } from "./model";

/**
 * The same list tells the model which fields to deliver and, through as const, gives State its
 * field types. A field added here therefore appears in both places.
 */
const SCREEN_FIELDS = [
  "screenReady",
  "screenError",
  "tabs",
  "currentTab",
  "filteredPromotions",
  "pullDownActive",
  "searchString",
] as const;

/**
 * The keys must match those returned by models(). A slice can be null, so code that runs before
 * the screen is ready reads it with optional chaining.
 */
interface State {
  rootModel: Pick<WidgetPromoListRootModel["_data"], "mode"> | null;
  widgetPromoListScreenModel: Pick<PromoListFields & WidgetScreenData, (typeof SCREEN_FIELDS)[number]> | null;
  widgetPromoListModel: WidgetPromoListModel["_data"] | null;
  pokerWidgetClientModel: { guest: boolean } | null;
}

/** As many cards as a phone has room for are there with the first picture. The others follow when they are near. */
const FIRST_CARDS = 6;

/** Tabs, cards and a search; or, after the player has got something, the promotions that it was about. */
export class WidgetPromoListRootContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  /**
   * The base defaults are spread first, so the two names below win over inherited ones.
   */
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_PROMO_LIST_ROOT_CONTAINER",
    baseClassName: "WidgetPromoListRootContainer",
  };

  /**
   * The models live in different scopes: the membership requests are looked up in the parent scope
   * and the guest flag in the widgets scope.
   */
  override models(): ModelDeclarations {
    return {
      rootModel: { model: "WIDGET_ROOT_MODEL", fields: ["mode"] as never[], scope: true },
      widgetPromoListScreenModel: { model: "WIDGET_PROMO_LIST_SCREEN_MODEL", fields: SCREEN_FIELDS, scope: true },
      widgetPromoListModel: {
        model: "WIDGET_PROMO_LIST_MODEL",
        fields: ["promotionsConfirmMembershipRequested"],
        scope: this.getParentScopeName(),
      },
      pokerWidgetClientModel: {
        model: "POKER_WIDGET_CLIENT_MODEL",
        fields: ["guest"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  /** Promotions are never changed in place. To copy hundreds of them would take longer than the letter that was typed. */
  override getModelData(key: string, name: string, fields?: readonly string[] | null, all?: boolean) {
    // The last argument turns copying off, so the records in state are shared with the model and
    // must be treated as read-only here.
    return super.getModelData(key, name, fields, all, false);
  }

  private panel: ScrollPanel | null = null;

  /**
   * Being a field, the function stays the same between renders, so the scroll panel gets an
   * unchanged componentRef.
   */
  private readonly setPanel = (panel: ScrollPanel | null): void => {
    this.panel = panel;
  };

  /** What the player has looked for begins at the top. */
  override componentDidUpdate(_props: object, { widgetPromoListScreenModel: before }: State): void {
    const now = this.state.widgetPromoListScreenModel;
    // Other updates, such as a refresh or a new spinner on a card, leave the scroll position
    // alone. The first arrival of the screen model also counts as a change, since undefined
    // differs from a real tab.
    if (before?.currentTab !== now?.currentTab || before?.searchString !== now?.searchString) {
      this.panel?.scrollToTop();
    }
  }

  /**
   * The highlighted tab moves once the model reports a new currentTab, not on the click itself.
   */
  private readonly onTabClick = (tab: PromoListTab): void => this.sendScopeNotification("PROMO_LIST_CHANGE_TAB", tab);

  private readonly onPullDown = (): void =>
    this.sendScopeNotification("PROMO_LIST_GET_PROMOTIONS", { pullDownActive: true });

  /**
   * Just the id is sent, so the receiver has to find the promotion by it.
   */
  private readonly onDetailsPromoClick = ({ id }: PromotionRecord): void =>
    this.sendScopeNotification("PROMO_LIST_SHOW_PROMO_DETAILS", id);

  private readonly onJoinPromoClick = ({ id }: PromotionRecord): void =>
    this.sendScopeNotification("PROMO_LIST_JOIN_PROMO", id);

  /**
   * The search panel's value is typed unknown; String makes sure the notification carries text.
   */
  private readonly onChangeSearchString = (text: unknown): void =>
    this.sendScopeNotification("PROMO_CHANGE_SEARCH_STRING", String(text));

  isJoinedPromotionsMode(): boolean {
    // While the root model is null this is false, so the normal layout with the search panel is
    // used.
    return this.state.rootModel?.mode === "joined";
  }

  isReady(): boolean {
    return Boolean(this.state.widgetPromoListScreenModel?.screenReady);
  }

  /**
   * An error takes precedence: with screenReady false and screenError true no spinner is shown.
   */
  override allowSpinner(): boolean {
    return !this.isReady() && !this.allowScreenError();
  }

  override allowScreenError(): boolean {
    return Boolean(this.state.widgetPromoListScreenModel?.screenError);
  }

  /**
   * An error replaces the whole content. Otherwise a normal screen shows spinner and search panel
   * while loading, then tabs, search panel and list; joined mode shows the title with the spinner,
   * then the title with the list. A false entry draws nothing but holds its place in the array, so
   * the search panel keeps its position when the spinner goes.
   */
  override renderContentChildren(): ComponentChildren {
    if (this.allowScreenError()) {
      return this.renderScreenError();
    }
    const isJoinedMode = this.isJoinedPromotionsMode();
    return [
      isJoinedMode && this.renderTitle(),
      this.isReady() && !isJoinedMode && this.renderTabs(),
      this.allowSpinner() && this.renderSpinner(),
      !isJoinedMode && this.renderBottomPanel(),
      this.isReady() && this.renderList(),
    ];
  }

  override renderContent() {
    return <div class={`${this.props.baseClassName}__content`}>{this.renderContentChildren()}</div>;
  }

  private renderTitle() {
    const { baseClassName } = this.props;
    return (
      <div class={`${baseClassName}__title`}>
        <div class={`${baseClassName}__title__text`}>
          {this.getLocalizedString("pw-promo-list-joined-promotions-mode-title")}
        </div>
      </div>
    );
  }

  /**
   * Call this only when isReady() is true; the non-null assertion relies on it.
   */
  private renderTabs() {
    const { tabs, currentTab } = this.state.widgetPromoListScreenModel!;
    // A tab's value doubles as its text key, so a new tab needs an entry with the same name in the
    // text tables.
    const getText = (tab: PromoListTab) => this.getLocalizedString(tab);
    return this.renderTabRow(tabs, currentTab, getText, { renderCount: 10, onButtonClick: this.onTabClick });
  }

  /**
   * Needs a ready screen model, like the tabs. An empty result still draws the scroll panel, so
   * the player can pull down to refresh, and NothingFound is told through isEmpty.
   */
  private renderList() {
    const { baseClassName } = this.props;
    const { filteredPromotions, pullDownActive } = this.state.widgetPromoListScreenModel!;
    const Scroll = this.getComponent("ScrollPanel");
    return (
      <div class={`${baseClassName}__list`}>
        <Scroll
          componentRef={this.setPanel}
          pullDownToRefresh
          pullDownActive={pullDownActive}
          onPullDown={this.onPullDown}
        >
          <div class={`${baseClassName}__row_list_wrapper`}>
            {filteredPromotions.map((promotion, index) => this.renderCard(promotion, index))}
          </div>
          <NothingFound
            className={`${baseClassName}__nothing_found`}
            isEmpty={filteredPromotions.length === 0}
            text={this.getLocalizedString("pw-promo-list-nothing-found")}
          />
        </Scroll>
      </div>
    );
  }

  /**
   * Keying by id lets a card follow its promotion when a search reorders or shortens the list.
   * Nearness goes by the current index: 0 to 5 are near, 6 is not, so a card that moves from 20 to
   * 2 becomes near. The theme props are spread last and override earlier ones of the same name.
   */
  private renderCard(promotion: PromotionRecord, index: number) {
    const Card = this.getScopePrototypeComponent("WIDGET_PROMO_LIST_ITEM_CONTAINER");
    const { id } = promotion;
    return (
      <Card
        key={id}
        className={`${this.props.baseClassName}__list_item`}
        info={promotion}
        guest={this.state.pokerWidgetClientModel?.guest}
        showSpinner={this.state.widgetPromoListModel?.promotionsConfirmMembershipRequested.includes(id)}
        isNear={index < FIRST_CARDS}
        scopeName={this.getScopeName()}
        onDetailsClick={this.onDetailsPromoClick}
        onJoinClick={this.onJoinPromoClick}
        {...this.getThemeStyle("list_item")}
      />
    );
  }

  /**
   * Drawn before the screen model is ready too, hence the optional chaining on the search string.
   */
  private renderBottomPanel() {
    return renderSearchPanel(this, {
      text: this.getLocalizedString("pw-promo-list-search"),
      value: this.state.widgetPromoListScreenModel?.searchString,
      withIcon: true,
      onChange: this.onChangeSearchString,
    });
  }
}

/**
 * Adds the component's type to the shared Components interface under the name used in
 * defaultProps; this has no effect at run time.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_PROMO_LIST_ROOT_CONTAINER: typeof WidgetPromoListRootContainer;
  }
}
