/*
 * Hands the facade factories for what payment widgets need: a parser, four enums and a web
 * service. Only the web service depends on the scope, in its name and in its constructor; the
 * others have plain names, so a call for a second scope names the same ones again.
 */
import { DepositLimitErrorCode } from "../../runtime/enums/deposit-limit-error-code";
import { MoneyTransactionPendedState } from "../../runtime/enums/money-transaction-pended-state";
import { MoneyTransactionType } from "../../runtime/enums/money-transaction-type";
import { TransactionType } from "../../runtime/enums/transaction-type";
import { Facade } from "../../runtime/facade/facade";
import { ScopeUtil } from "../../runtime/scope-util";
import { PaymentsDataParser } from "../../webapi/parsers/payments-data-parser";
import { PaymentsWebService } from "../../webapi/services/payments-web-service";

/** For widgets that move money or tell where it went. */
export function registerPaymentServices(scope: string): void {
  Facade.instance().registerServices({
    paymentsDataParser: () => new PaymentsDataParser(),
    depositLimitErrorCodeEnum: () => new DepositLimitErrorCode(),
    moneyTransactionTypeEnum: () => new MoneyTransactionType(),
    transactionTypeEnum: () => new TransactionType(),
    moneyTransactionPendedStateEnum: () => new MoneyTransactionPendedState(),
    // The name must be built from the same scope that the service gets, or widgets of that scope
    // would not find it.
    [ScopeUtil.getName(scope, "paymentsWebService")]: () => new PaymentsWebService(scope),
  });
}
