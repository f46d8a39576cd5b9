/*
 * Ties the ids of payment methods to the containers that draw their forms, by way of names. One
 * table turns names into classes, and two others, one for deposits and one for cash-outs, turn a
 * method's id into names for its amount, content and buttons. The page takes a name from the table
 * of its direction, or from "default" where the method gives none, and creates the container
 * registered under it. Several names share a class, so that one use can be changed without the
 * rest.
 */
import { CardContentContainer, PokerWidgetCreditCardContainer } from "../gateway/credit-card";
import { AstroPayContentContainer } from "./astro-pay-content";
import { CryptoContentContainer } from "./crypto-content";
import { NoAmountContainer, PaymentAmountContainer } from "./method-amount";
import { PaymentButtonsContainer } from "./method-buttons";
import { PaymentContentContainer } from "./method-content";
import { type MethodPages, PokerWidgetCashierCashoutContainer, PokerWidgetCashierDepositContainer } from "./page";

/**
 * The containers by the names under which brands can replace them. Most do not care which way the money goes: the page
 * tells them.
 */
const containers = {
  PokerWidgetCashierDepositContainer,
  PokerWidgetCashierCashoutContainer,
  PokerWidgetCashierDepositMethodDefaultContainer: PaymentContentContainer,
  PokerWidgetCashierDepositMethodAlgochargeContainer: PaymentContentContainer,
  PokerWidgetCashierDepositMethodAstroPayContainer: AstroPayContentContainer,
  PokerWidgetCashierDepositMethodBamboraCreditCardContainer: CardContentContainer,
  PokerWidgetCashierDepositMethodBitcoinContainer: CryptoContentContainer,
  PokerWidgetCashierDepositMethodAmountDefaultContainer: PaymentAmountContainer,
  PokerWidgetCashierDepositMethodAmountBitcoinContainer: NoAmountContainer,
  PokerWidgetCashierDepositMethodButtonsDefaultContainer: PaymentButtonsContainer,
  PokerWidgetCashierDepositMethodButtonsBamboraCreditCardContainer: PaymentButtonsContainer,
  PokerWidgetCashierDepositMethodButtonsBitcoinContainer: PaymentButtonsContainer,
  PokerWidgetCashierCashoutMethodDefaultContainer: PaymentContentContainer,
  PokerWidgetCashierCashoutMethodAlgochargeContainer: PaymentContentContainer,
  PokerWidgetCashierCashoutMethodAstroPayContainer: AstroPayContentContainer,
  PokerWidgetCashierCashoutMethodBamboraCreditCardContainer: CardContentContainer,
  PokerWidgetCashierCashoutMethodAmountDefaultContainer: PaymentAmountContainer,
  PokerWidgetCashierCashoutMethodButtonsDefaultContainer: PaymentButtonsContainer,
  PokerWidgetCashierCashoutMethodButtonsBamboraCreditCardContainer: PaymentButtonsContainer,
};

/**
 * There is no amount here, so litecoin and dogecoin take the default one, while bitcoin adds a
 * name that leads to NoAmountContainer. Without "as const" the names would widen to string and no
 * longer fit MethodPages.
 */
const coins = {
  buttons: "PokerWidgetCashierDepositMethodButtonsBitcoinContainer",
  content: "PokerWidgetCashierDepositMethodBitcoinContainer",
} as const;

/**
 * Only the content has a class of its own. The name for the buttons leads to the same class as the
 * default one, and the amount falls back on "default".
 */
const depositCard = {
  buttons: "PokerWidgetCashierDepositMethodButtonsBamboraCreditCardContainer",
  content: "PokerWidgetCashierDepositMethodBamboraCreditCardContainer",
} as const;

/**
 * The same classes as for deposits, under the names of cash-outs: what replaces a deposit form
 * leaves these alone.
 */
const cashoutCard = {
  buttons: "PokerWidgetCashierCashoutMethodButtonsBamboraCreditCardContainer",
  content: "PokerWidgetCashierCashoutMethodBamboraCreditCardContainer",
} as const;

/**
 * The keys of both tables have to equal the method's id exactly. For "algocharge" the content is
 * found here, and the amount and buttons come from "default"; a cash-out by "bitcoin" has no entry
 * and takes all three from there. The check by "satisfies" demands a complete "default" and known
 * names, yet keeps the literal types.
 */
export const methodPages = {
  ...containers,
  PokerWidgetCreditCardContainer,
  depositMethodsPages: {
    default: {
      amount: "PokerWidgetCashierDepositMethodAmountDefaultContainer",
      buttons: "PokerWidgetCashierDepositMethodButtonsDefaultContainer",
      content: "PokerWidgetCashierDepositMethodDefaultContainer",
    },
    algocharge: { content: "PokerWidgetCashierDepositMethodAlgochargeContainer" },
    "astro-pay": { content: "PokerWidgetCashierDepositMethodAstroPayContainer" },
    bitcoin: { ...coins, amount: "PokerWidgetCashierDepositMethodAmountBitcoinContainer" },
    litecoin: coins,
    dogecoin: coins,
    "bambora-creditcard": depositCard,
    "bambora-sirenpay": depositCard,
    // Its amount stands on the voucher.
    "bambora-aircashVoucherDeposit": { amount: "PokerWidgetCashierDepositMethodAmountBitcoinContainer" },
  } satisfies MethodPages,
  cashoutMethodsPages: {
    default: {
      amount: "PokerWidgetCashierCashoutMethodAmountDefaultContainer",
      buttons: "PokerWidgetCashierCashoutMethodButtonsDefaultContainer",
      content: "PokerWidgetCashierCashoutMethodDefaultContainer",
    },
    algocharge: { content: "PokerWidgetCashierCashoutMethodAlgochargeContainer" },
    "astro-pay": { content: "PokerWidgetCashierCashoutMethodAstroPayContainer" },
    "bambora-creditcard": cashoutCard,
    "bambora-sirenpay": cashoutCard,
  } satisfies MethodPages,
} as const;

type Containers = typeof containers;

/**
 * The two pages are left out because page.tsx declares them itself. The other names come from the
 * object above, so a container added there can be named in the tables at once.
 */
declare module "../../../../runtime/names/components" {
  interface Components extends Omit<Containers, `PokerWidgetCashier${"Deposit" | "Cashout"}Container`> {}
}
