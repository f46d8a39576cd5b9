import clsx from "clsx";
import { bindCache } from "../../../runtime/bind-cache";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { tapByKey } from "../../../ui/controls/hot-keys";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import { PermanentWidgetContainer } from "../../shared/permanent-widget-container";
import type { WidgetScreenData } from "../../shared/screen-model";
import { type CashierPageName, PAGES } from "./pages";
import type { CashierScreenData } from "./screen-model";

/** How long the place below the tabs stays empty after a tap on one of them, in milliseconds. */
const PAGE_DELAY = 500;

/** Otherwise Enter would be the OK of the page that is open. */
const KEYS = { clickButton: tapByKey };

interface State {
  screenModel: (CashierScreenData & WidgetScreenData) | null;
  /** The page that is drawn, as long as its tab is the current one. */
  page?: CashierPageName | null;
}

/** The cashier: a row of tabs, and the page of the one that the player has chosen. */
export class PokerWidgetCashierContainer extends PermanentWidgetContainer<object, State> {
  private pageTimer?: ReturnType<typeof setTimeout>;

  override models(): ModelDeclarations {
    return { screenModel: { model: "POKER_WIDGET_CASHIER_SCREEN_MODEL", scope: true } };
  }

  /** A cashier that opens again knows its page from the beginning. */
  override afterMount(): void {
    super.afterMount();
    this.showPageSoon();
  }

  override componentDidUpdate(_props: object, { screenModel }: State): void {
    if (this.state.screenModel?.currentTab !== screenModel?.currentTab) {
      this.showPageSoon();
    }
  }

  private showPageSoon(): void {
    clearTimeout(this.pageTimer);
    this.pageTimer = setTimeout(() => this.setState({ page: this.state.screenModel?.currentTab }), PAGE_DELAY);
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    clearTimeout(this.pageTimer);
  }

  private readonly onTab = (page: CashierPageName, event: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("PW_CASHIER_CHANGE_TAB", page);
  };

  allowScreenError(): boolean {
    return Boolean(this.state.screenModel?.screenError);
  }

  allowContent(): boolean {
    const { isShown, screenReady } = this.state.screenModel ?? {};
    return Boolean(isShown && screenReady) && !this.allowScreenError();
  }

  isSelectedTab(page: CashierPageName): boolean {
    return this.state.screenModel?.currentTab?.replace("-iframe", "") === page.replace("-iframe", "");
  }

  renderTabButton(page: CashierPageName) {
    const isSelected = this.isSelectedTab(page);
    const name = this.getLocalizedString(`pw-cashier-tab-${page}`);
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        key={page}
        className={clsx("cashier-tab", page, isSelected && "selected")}
        role="button"
        // On a phone the others show only their pictures.
        aria-label={name}
        states={isSelected ? { "aria-current": "page" } : undefined}
        tabIndex={0}
        hotKeysMap={this.getParam("buttonKeyMap")}
        hotKeysHandlers={KEYS}
        onTouchTap={bindCache(this, this.onTab, page)}
      >
        <div class="cashier-tab-ico" />
        <div class="cashier-tab-content">
          <div class="cashier-tab-name">{name}</div>
        </div>
      </Panel>
    );
  }

  private renderPageView() {
    const { page, screenModel } = this.state;
    // Who may see none of the pages has a tab marked all the same.
    if (!page || page !== screenModel?.currentTab || screenModel.tabs.length === 0) {
      return null;
    }
    return this.renderLatePage(this.getScopeParam(PAGES)[page], page, screenModel, this.props);
  }

  override renderSpinner() {
    return <div class="pw-spinner-holder">{super.renderSpinner()}</div>;
  }

  private renderContent() {
    const Panel = this.getComponent("Panel");
    return (
      <Panel className="pw-cashier-content">
        <div class="tabs">
          <div class="tabs-content">{this.state.screenModel?.tabs.map((page) => this.renderTabButton(page))}</div>
        </div>
        <div class="tab-holder">{this.renderPageView()}</div>
      </Panel>
    );
  }

  override render() {
    const content = this.allowScreenError()
      ? this.renderScreenError()
      : this.allowContent()
        ? this.renderContent()
        : this.renderSpinner();
    return this.renderPage("pw-cashier", content);
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetCashierContainer: typeof PokerWidgetCashierContainer;
  }
}
