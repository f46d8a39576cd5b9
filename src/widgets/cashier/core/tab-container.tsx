import clsx from "clsx";
import type { ComponentChildren } from "preact";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { wait } from "../../../runtime/timing";
import { ScreenContainer } from "../../shared/screen-container";
import type { PageScreenData } from "../../shared/screen-model";
import type { CashierData } from "./cashier-model";
import { findWitness, getLostText } from "./lost-answer";
import { type CashierPageName, PAGE_NOTES } from "./pages";

export interface CashierTabState<F extends object = object> {
  /** The model of the page, with its fields. */
  screenModel: (F & PageScreenData) | null;
  cashierModel: CashierData | null;
}

interface ButtonOptions {
  className?: string;
  disabled?: boolean;
}

/** What the pages of the cashier have in common to see. Each of them adds its own model as `screenModel`. */
export abstract class PokerWidgetCashierTabBaseContainer<
  S extends CashierTabState = CashierTabState,
> extends ScreenContainer<object, S> {
  abstract getPageName(): CashierPageName;

  override models(): ModelDeclarations {
    return { cashierModel: { model: "POKER_WIDGET_CASHIER_MODEL", scope: true } };
  }

  override afterMount(): void {
    super.afterMount();
    void this.onTabShown();
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    this.tellController("unmounted");
  }

  /** The page is drawn first. */
  private async onTabShown(): Promise<void> {
    await wait(0);
    if (this.isMounted) {
      this.tellController("shown");
    }
  }

  protected override onRefresh(): void {
    this.tellController("refresh");
  }

  private tellController(note: "shown" | "unmounted" | "refresh"): void {
    const name = PAGE_NOTES[this.getPageName()]?.[note];
    if (name) {
      this.sendScopeNotification(name, undefined);
    }
  }

  isReady(): boolean {
    return Boolean(this.state.screenModel?.screenReady);
  }

  allowScreenError(): boolean {
    return Boolean(this.state.screenModel?.screenError);
  }

  allowSpinner(): boolean {
    return !this.allowScreenError() && !this.isReady();
  }

  /** Pages that scroll by themselves say no. */
  useScrollableContent(): boolean {
    return true;
  }

  getTabClassName(): string {
    return `pw-cashier-${this.getPageName()}`;
  }

  /** An amount in the smallest unit of its currency, as the player reads it. */
  formatMoneyDigit(amount: number, moneyType: number): string {
    const useCurrencyForShow = this.getScopeParam("useCurrencyForShow");
    return this.getParam("dataFormatter").formatMoneyDigit(amount, moneyType, { useCurrencyForShow });
  }

  /** The name of a currency. */
  formatMoneyType(moneyType: number): string {
    return this.getParam("dataFormatter").formatMoneyType(moneyType, { useCurrencyForShow: false });
  }

  protected abstract renderContent(): ComponentChildren;

  protected renderHeaderBlock(text: string, className = "") {
    return (
      <div class={clsx("header-block", className)}>
        <div class="header-block-content">
          <div class="header-block-text">{text}</div>
        </div>
      </div>
    );
  }

  protected renderButton(text: string, onTouchTap: (event?: MouseEvent) => void, options: ButtonOptions = {}) {
    const { className, disabled } = options;
    const Button = this.getComponent("SimpleButton");
    return (
      <Button className={className} tabIndex={0} disable={disabled} onTouchTap={onTouchTap}>
        {text}
      </Button>
    );
  }

  /** Room for a phone's keyboard below the last field. */
  protected renderKeyboardSpace() {
    return this.isPhone() && <div class="keyboard-space" />;
  }

  override renderSpinner() {
    return <div class="pw-spinner-holder">{super.renderSpinner()}</div>;
  }

  /** After a lost answer the player still needs to know what the alert has said. */
  protected override renderScreenError() {
    const page = this.getPageName();
    const witness = findWitness(this, page);
    return this.state.screenModel?.answerLost
      ? super.renderScreenError({
          message: getLostText(this, page),
          wayOut: witness && {
            name: this.getLocalizedString(`pw-cashier-tab-${witness}`),
            go: () => this.sendScopeNotification("PW_CASHIER_CHANGE_TAB", witness),
          },
        })
      : super.renderScreenError();
  }

  override render() {
    const ScrollPanel = this.getComponent("ScrollPanel");
    const content = this.renderContent();
    return (
      <div class={clsx("pw-tab", this.getTabClassName(), !this.isReady() && "spinner-showed")}>
        {this.useScrollableContent() ? <ScrollPanel className="tab-scroll">{content}</ScrollPanel> : content}
        {this.allowSpinner() && this.renderSpinner()}
        {this.allowScreenError() && this.renderScreenError()}
      </div>
    );
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** Amounts of the cashier are shown in the currency that the player has chosen for all amounts. */
    useCurrencyForShow: boolean;
  }
}
