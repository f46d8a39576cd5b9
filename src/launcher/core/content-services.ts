import { CurrencyFlag } from "../../runtime/enums/currency-flag";
import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import { ScopeUtil } from "../../runtime/scope-util";
import { CommonWebService } from "../../webapi/services/common-web-service";
import { ThemeParser } from "../theming/theme-parser";
import { UserDataStore } from "../util/user-data-store";
import { registerAvatarServices } from "./avatar-services";
import { registerBannerServices } from "./banner-services";
import { registerCasinoServices } from "./casino-services";
import { registerPaymentServices } from "./payment-services";
import { registerPromotionServices } from "./promotion-services";
import { registerTfaServices } from "./tfa-services";
import { registerTournamentServices } from "./tournament-services";

/**
 * What the core leaves to the widgets, all at once: for one that is still being written. Later its initializer calls those
 * below that it needs, and its players fetch no others.
 */
export function registerContentServices(scope: string): void {
  const facade = Facade.instance();
  registerAvatarServices(scope);
  registerBannerServices();
  registerCasinoServices(scope);
  registerPaymentServices(scope);
  registerPromotionServices(scope);
  registerTfaServices(scope);
  registerTournamentServices(scope);
  const others = {
    currencyFlagEnum: lazy(() => new CurrencyFlag()),
    userDataStore: lazy(() => new UserDataStore()),
    themeParser: lazy(() => new ThemeParser()),
    [ScopeUtil.getName(scope, "commonWebService")]: lazy(() => new CommonWebService(scope)),
  };
  for (const [name, value] of Object.entries(others)) {
    facade.registerParamDefault(name, value);
  }
}
