/*
 * Shows a page from another address in a frame, as the content of one of the cashier's tabs. The
 * scoped screen model supplies both the address and the name of the page that it replaces, and
 * that name also picks the translated title. Without an address an empty block takes the frame's
 * place.
 */
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import type { CashierPageName } from "../../core/pages";
import { type CashierTabState, PokerWidgetCashierTabBaseContainer } from "../../core/tab-container";
import { PaymentFrame } from "../frames/payment-frame";
import type { FramePageFields } from "./model";

export class PokerWidgetCashierPaymentIFrameContainer extends PokerWidgetCashierTabBaseContainer<
  CashierTabState<FramePageFields>
> {
  getPageName(): CashierPageName {
    return this.state.screenModel?.page ?? "deposit-iframe";
  }

  override models(): ModelDeclarations {
    return {
      ...super.models(),
      screenModel: { model: "POKER_WIDGET_CASHIER_PAYMENT_IFRAME_SCREEN_MODEL", scope: true },
    };
  }

  protected override onRefresh(): void {
    this.sendScopeNotification("PW_CASHIER_PAYMENT_IFRAME_REFRESH");
  }

  /** Also for an address that must not be opened. */
  override allowScreenError(): boolean {
    // The address is judged only once the container is ready, because before that a missing one
    // may just mean that the model has not been filled yet.
    return super.allowScreenError() || (this.isReady() && !this.state.screenModel?.src);
  }

  override useScrollableContent(): boolean {
    return false;
  }

  override getTabClassName(): string {
    return "pw-cashier-iframe-page no-iframe";
  }

  protected renderContent() {
    const { src } = this.state.screenModel ?? {};
    // Until the model names a page this asks for the title of "deposit-iframe", the fallback of
    // getPageName.
    const title = this.getLocalizedString(`pw-cashier-tab-${this.getPageName()}`);
    return (
      <div class="tab-content">
        {src ? <PaymentFrame key={src} title={title} src={src} /> : <div class="empty-block" />}
      </div>
    );
  }
}

declare module "../../../../runtime/names/components" {
  interface Components {
    PokerWidgetCashierPaymentIFrameContainer: typeof PokerWidgetCashierPaymentIFrameContainer;
  }
}
