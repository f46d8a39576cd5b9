import { DepositLimitErrorCode } from "../../../../runtime/enums/deposit-limit-error-code";
import { uncheckedTextKey } from "../../../../runtime/names/texts";
import type { ScopeAccess } from "../../../../runtime/registry-access";
import type { PaymentLimit, PaymentMethod } from "../../../../webapi/parsers/payment-method";
import { formatCash } from "../../core/format-cash";
import type { Direction } from "../direction";

/** A line of text by the class of its element. Some stay empty. */
export type InfoLines = Readonly<Record<string, string>>;

const isLimit = (amount?: number) => amount !== undefined;

/** How much can be paid by a method in a currency. */
export function getLimitLines(
  view: ScopeAccess,
  { page }: Direction,
  method: PaymentMethod,
  isoCode: string,
): InfoLines | undefined {
  const limit = method.limits[isoCode];
  if (!limit) {
    return undefined;
  }
  // In the currency that the player types the amount in, whatever else they see amounts in.
  const format = (amount?: number) => (amount === undefined ? "-" : formatCash(view, amount, isoCode, false));
  const minimum = method.minAmount?.[isoCode];
  const periods = [limit.daily, limit.weekly, limit.monthly];
  return {
    "min-amount": minimum ? view.getLocalizedString(`pw-cashier-${page}-min-amount`, [format(minimum)]) : "",
    limits: periods.some(isLimit) ? view.getLocalizedString(`pw-cashier-${page}-limits`, periods.map(format)) : "",
    ...(page === "cashout" && { fee: getFeeText(view, limit, format) }),
    "current-limit": isLimit(limit.limit)
      ? view.getLocalizedString(`pw-cashier-${page}-limit-current`, [format(limit.limit)])
      : "",
  };
}

function getFeeText(view: ScopeAccess, { feeRate, minFee }: PaymentLimit, format: (amount: number) => string): string {
  return feeRate || minFee
    ? [
        view.getLocalizedString("pw-cashier-cashout-fee-percent", [String(feeRate ?? 0)]),
        view.getLocalizedString("pw-cashier-cashout-min-fee-amount", [format(minFee)]),
      ].join(", ")
    : "";
}

/** Why nothing can be paid, and what the player can do about it. */
export function getLimitErrorText(
  view: ScopeAccess,
  { page }: Direction,
  code: number,
  limit: PaymentLimit | undefined,
): string {
  if (code === DepositLimitErrorCode.NOT_VERIFIED) {
    return view.getLocalizedString(`pw-cashier-${page}-verify`);
  }
  if (code === DepositLimitErrorCode.WITHDRAWAL_RESTRICTED && page === "cashout") {
    return view.getLocalizedString("pw-cashier-cashout-withdrawal-restricted");
  }
  const codes = view.getParam("depositLimitErrorCodeEnum");
  // Of several limits at once the first one is told.
  const name = codes.toString(code) || codes.toString(code & -code);
  if (!name) {
    // A limit that is newer than this page.
    return view.getLocalizedString(`pw-cashier-${page}-request-method-error`);
  }
  const text = view.getLocalizedString(uncheckedTextKey(`${name}.desc`));
  const lockPeriod = limit?.lockPeriod ?? 0;
  return page === "cashout" && code === DepositLimitErrorCode.LIMIT_LAST_DEPOSIT_INTERVAL && lockPeriod > 0
    ? view.getLocalizedString("pw-cashout-limit-error-text", [
        text,
        view.getParam("dataFormatter").formatTime(lockPeriod),
      ])
    : text;
}
