import { DepositLimitErrorCode } from "../../runtime/enums/deposit-limit-error-code";
import { MoneyTransactionPendedState } from "../../runtime/enums/money-transaction-pended-state";
import { MoneyTransactionType } from "../../runtime/enums/money-transaction-type";
import { TransactionType } from "../../runtime/enums/transaction-type";
import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import type { Params } from "../../runtime/names/params";
import { ScopeUtil } from "../../runtime/scope-util";
import { PaymentsDataParser } from "../../webapi/parsers/payments-data-parser";
import { PaymentsWebService } from "../../webapi/services/payments-web-service";

/** For widgets that move money or tell where it went. */
export function registerPaymentServices(scope: string): void {
  const facade = Facade.instance();
  const params = {
    paymentsDataParser: lazy(() => new PaymentsDataParser()),
    depositLimitErrorCodeEnum: lazy(() => new DepositLimitErrorCode()),
    moneyTransactionTypeEnum: lazy(() => new MoneyTransactionType()),
    transactionTypeEnum: lazy(() => new TransactionType()),
    moneyTransactionPendedStateEnum: lazy(() => new MoneyTransactionPendedState()),
  } satisfies Partial<Params>;
  for (const [name, value] of Object.entries(params)) {
    facade.registerParamDefault(name, value);
  }
  facade.registerParamDefault(
    ScopeUtil.getName(scope, "paymentsWebService"),
    lazy(() => new PaymentsWebService(scope)),
  );
}
