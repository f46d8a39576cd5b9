import { gatewayDeposits, gatewayWithdrawals } from "./gateway";
import { unusual } from "./unusual";
import { usualDeposits, usualWithdrawals } from "./usual";

/** In the order in which players see them. */
export const payments = {
  deposits: [...usualDeposits, gatewayDeposits, ...unusual],
  withdrawals: [...usualWithdrawals, gatewayWithdrawals, ...unusual],
};
