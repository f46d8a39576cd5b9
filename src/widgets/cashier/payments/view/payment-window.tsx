/*
 * Shows a notice about a payment for as long as the screen model keeps a paymentWindow, and
 * renders nothing otherwise. The page in the props picks that model through directions; its field
 * arrives in the state, and a changed value brings the block into view. At most one button
 * follows: it asks by a scoped notification for the window to be opened, or it changes to the tab
 * that findWitness names.
 */
import { createRef } from "preact";
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import { PokerWidgetBaseContainer } from "../../../../runtime/components/scope-container";
import { ignoreSecondTap } from "../../../../ui/controls/second-tap";
import { findWitness } from "../../core/lost-answer";
import { takeMarks } from "../../core/money-marks";
import { directions, type PaymentPage } from "../direction";
import type { PaymentFields } from "../screen/model";

interface State {
  screenModel: Pick<PaymentFields, "paymentWindow"> | null;
}

/** Where the last payment is, for players who see its window and for those who do not. */
export class PaymentWindow extends PokerWidgetBaseContainer<{ page: PaymentPage }, State> {
  private readonly block = createRef<HTMLDivElement>();

  override models(): ModelDeclarations {
    const { screenModel } = directions[this.props.page];
    return { screenModel: { model: screenModel, fields: ["paymentWindow"], scope: true } };
  }

  override afterMount(): void {
    super.afterMount();
    this.show();
  }

  /**
   * The comparison is by identity: other updates leave the player's scroll position alone, while a
   * new object scrolls again even if it says the same. When the notice has just gone, the ref is
   * null and show does nothing.
   */
  override componentDidUpdate(_props: object, { screenModel }: State): void {
    if (screenModel?.paymentWindow !== this.state.screenModel?.paymentWindow) {
      this.show();
    }
  }

  /** Who has pressed the button may have scrolled far down to it. */
  private show(): void {
    this.block.current?.scrollIntoView({ block: "nearest" });
  }

  /** Two windows for one payment could both be paid in. */
  private readonly onOpen = (event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("PW_CASHIER_OPEN_PAYMENT_WINDOW", this.props.page);
  };

  private renderButton(text: string, onTouchTap: (event?: MouseEvent) => void) {
    const Button = this.getComponent("SimpleButton");
    return (
      <Button className="payment-window-button" tabIndex={0} onTouchTap={onTouchTap}>
        {text}
      </Button>
    );
  }

  override render() {
    // Without a model yet, the empty object leaves paymentWindow undefined, and nothing is
    // rendered.
    const { paymentWindow } = this.state.screenModel ?? {};
    // Matters only where the window cannot be opened again; without a witness the notice then has
    // no button.
    const witness = findWitness(this, this.props.page);
    return (
      paymentWindow && (
        <div ref={this.block} class="payment-window" role="alert">
          {paymentWindow.amount && <b>{paymentWindow.amount}</b>}
          <div class="payment-window-text">
            {this.getLocalizedString(paymentWindow.isLeft ? "pw-cashier-payment-left" : "pw-cashier-payment-window")}
          </div>
          {paymentWindow.canOpenAgain
            ? this.renderButton(this.getLocalizedString("pw-cashier-open-payment-window"), this.onOpen)
            : witness &&
              this.renderButton(this.getLocalizedString(`pw-cashier-tab-${witness}`), () => {
                // Who looks there need not be told again.
                takeMarks(this, "left", this.props.page);
                this.sendScopeNotification("PW_CASHIER_CHANGE_TAB", witness);
              })}
        </div>
      )
    );
  }
}
