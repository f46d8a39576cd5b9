import type { Components } from "../../../runtime/names/components";
import type { NotificationName } from "../../../runtime/names/notifications";
import type { OwnParam } from "../../../runtime/names/params";
import type { LoadPart } from "../../shared/widget-part";

/**
 * The pages that stand behind the cashier's tabs, in the words of settings, of "change-page" and of what the native client
 * remembers. Three of them can be the operator's own pages in a frame.
 */
export type CashierPageName =
  | "status"
  | "deposit"
  | "deposit-iframe"
  | "cashout"
  | "cashout-iframe"
  | "transfer"
  | "exchange"
  | "history"
  | "history-iframe"
  | "redeem-codes";

type OwnPageName = Exclude<CashierPageName, `${string}-iframe`>;

/** The container of each page. A page without one is empty. */
export const PAGES = "pages" as OwnParam<"pages", Partial<Record<CashierPageName, keyof Components>>>;

/** What the cashier, the view of a page and its controller say to one another. */
interface PageNotes {
  /** The view has come into sight, or leaves it. */
  shown: NotificationName;
  unmounted: NotificationName;
  /** Load the page's data again. */
  refresh: NotificationName;
  /** The native client's OK: it does what the page's main button does. */
  ok?: NotificationName;
}

/** Frames have none. */
export const PAGE_NOTES: Partial<Record<CashierPageName, PageNotes>> & Record<OwnPageName, PageNotes> = {
  status: {
    shown: "CASHIER_STATUS_SHOWN",
    unmounted: "W_CASHIER_TAB_STATUS_UNMOUNTED",
    refresh: "CASHIER_STATUS_REFRESH",
  },
  deposit: {
    shown: "CASHIER_DEPOSIT_PAYMENT_SHOWN",
    unmounted: "W_CASHIER_DEPOSIT_TAB_PAYMENT_UNMOUNTED",
    refresh: "PW_CASHIER_DEPOSIT_PAYMENT_REFRESH",
    ok: "PW_CASHIER_DEPOSIT_PAYMENT_OK",
  },
  cashout: {
    shown: "CASHIER_CASHOUT_PAYMENT_SHOWN",
    unmounted: "W_CASHIER_CASHOUT_TAB_PAYMENT_UNMOUNTED",
    refresh: "PW_CASHIER_CASHOUT_PAYMENT_REFRESH",
    ok: "PW_CASHIER_CASHOUT_PAYMENT_OK",
  },
  transfer: {
    shown: "CASHIER_TRANSFER_SHOWN",
    unmounted: "W_CASHIER_TAB_TRANSFER_UNMOUNTED",
    refresh: "PW_CASHIER_TRANSFER_REFRESH",
    ok: "PW_CASHIER_TRANSFER_OK",
  },
  exchange: {
    shown: "CASHIER_EXCHANGE_SHOWN",
    unmounted: "W_CASHIER_TAB_EXCHANGE_UNMOUNTED",
    refresh: "PW_CASHIER_EXCHANGE_REFRESH",
    ok: "PW_CASHIER_EXCHANGE_OK",
  },
  history: {
    shown: "CASHIER_HISTORY_SHOWN",
    unmounted: "W_CASHIER_TAB_HISTORY_UNMOUNTED",
    refresh: "PW_CASHIER_HISTORY_REFRESH",
  },
  "redeem-codes": {
    shown: "CASHIER_REDEEM_CODES_SHOWN",
    unmounted: "W_CASHIER_TAB_REDEEM_CODES_UNMOUNTED",
    refresh: "PW_CASHIER_REDEEM_CODES_REFRESH",
    ok: "PW_CASHIER_REDEEM_CODES_OK",
  },
};

declare module "../../../runtime/names/params" {
  interface Params {
    /** What each page of the cashier arrives with. */
    cashierPageParts: Partial<Record<CashierPageName, LoadPart>>;
  }
}
