import { CurrencyFlag } from "../../runtime/enums/currency-flag";
import { MoneyTransactionPendedState } from "../../runtime/enums/money-transaction-pended-state";
import { MoneyTransactionType } from "../../runtime/enums/money-transaction-type";
import { TransactionType } from "../../runtime/enums/transaction-type";
import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import type { Params } from "../../runtime/names/params";
import { ScopeUtil } from "../../runtime/scope-util";
import { PaymentsDataParser } from "../../webapi/parsers/payments-data-parser";
import { CommonWebService } from "../../webapi/services/common-web-service";
import { PaymentsWebService } from "../../webapi/services/payments-web-service";
import { ThemeParser } from "../theming/theme-parser";
import { UserDataStore } from "../util/user-data-store";
import { registerAvatarServices } from "./avatar-services";
import { registerBannerServices } from "./banner-services";
import { registerCasinoServices } from "./casino-services";
import { registerPromotionServices } from "./promotion-services";
import { registerTfaServices } from "./tfa-services";
import { registerTournamentServices } from "./tournament-services";

/**
 * What only the widgets of money, games, promotions and security need. It arrives with the first of them: each one's
 * initializer calls this before anything else, with the scope of all widgets.
 */
export function registerContentServices(scope: string): void {
  const facade = Facade.instance();
  for (const [name, value] of Object.entries(dataParams())) {
    facade.registerParamDefault(name, value);
  }
  registerAvatarServices(scope);
  registerBannerServices();
  registerCasinoServices(scope);
  registerPromotionServices(scope);
  registerTfaServices(scope);
  registerTournamentServices(scope);
  for (const [name, value] of Object.entries(serviceParams(scope))) {
    facade.registerParamDefault(ScopeUtil.getName(scope, name), value);
  }
}

function dataParams() {
  return {
    paymentsDataParser: lazy(() => new PaymentsDataParser()),
    moneyTransactionTypeEnum: lazy(() => new MoneyTransactionType()),
    transactionTypeEnum: lazy(() => new TransactionType()),
    moneyTransactionPendedStateEnum: lazy(() => new MoneyTransactionPendedState()),
    currencyFlagEnum: lazy(() => new CurrencyFlag()),
    userDataStore: lazy(() => new UserDataStore()),
    themeParser: lazy(() => new ThemeParser()),
  } satisfies Partial<Params>;
}

function serviceParams(scope: string) {
  return {
    paymentsWebService: lazy(() => new PaymentsWebService(scope)),
    commonWebService: lazy(() => new CommonWebService(scope)),
  } satisfies Partial<Params>;
}
