/** How a payment goes on after it has been sent. */
export type PaymentResultType =
  /** It is done, or it has failed. */
  | "status-result"
  /** At another address. */
  | "redirect"
  /** With a form to be filled in or sent on. */
  | "form"
  /** On a page to be shown in a frame. */
  | "iframe"
  /** In the provider's own checkout. */
  | "rbk-money-invoice"
  /** With a choice among the methods of a gateway. */
  | "payment-deposit-gateway";
