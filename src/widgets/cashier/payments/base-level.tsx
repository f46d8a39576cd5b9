/*
 * Adds to the payments from createPayments what the Base level has for the method utorg: an info
 * line on the deposit page and a submit button with its own text. createBasePayments puts both
 * classes into a copy of the part, and the string in depositMethodsPages is the key under which
 * params holds the buttons class.
 */
import type { PaymentMethod } from "../../../webapi/parsers/payment-method";
import type { WidgetPart } from "../../shared/widget-part";
import { createPayments } from "./part";
import { PaymentButtonsContainer } from "./view/method-buttons";
import { PokerWidgetCashierDepositContainer } from "./view/page";

/** Says of one method that the player buys coins there. */
export class BasePokerWidgetCashierDepositContainer extends PokerWidgetCashierDepositContainer {
  protected override getInfoLines(method: PaymentMethod) {
    const lines = super.getInfoLines(method);
    // Where the parent gives no lines, utorg gets none either.
    return lines && method.id === "utorg"
      ? { ...lines, "info-utorg": this.getLocalizedString("base-pw-cashier-deposit-info-utorg") }
      : lines;
  }
}

export class BasePokerWidgetCashierDepositMethodButtonsUtorgContainer extends PaymentButtonsContainer {
  protected override getSubmitText(): string {
    return this.getLocalizedString("base-pw-cashier-deposit-button-utorg");
  }
}

/** The payments of the Base level and of those above it. */
export function createBasePayments(scope: string) {
  const part = createPayments(scope);
  // The spreads come first, so the entries after them win, and the other method pages stay.
  return {
    ...part,
    params: {
      ...part.params,
      PokerWidgetCashierDepositContainer: BasePokerWidgetCashierDepositContainer,
      BasePokerWidgetCashierDepositMethodButtonsUtorgContainer,
      depositMethodsPages: {
        ...part.params.depositMethodsPages,
        utorg: { buttons: "BasePokerWidgetCashierDepositMethodButtonsUtorgContainer" },
      },
    },
  } satisfies WidgetPart;
}

declare module "../../../runtime/names/components" {
  interface Components {
    BasePokerWidgetCashierDepositMethodButtonsUtorgContainer: typeof BasePokerWidgetCashierDepositMethodButtonsUtorgContainer;
  }
}
