/*
 * Registers the formatters, the themed buttons and the tooltip as controls, then gives the facade
 * factories for a few models and services. In development it also notes whether the data formatter
 * was still missing when this ran, and marks it as late if so.
 */
import { withCommonContext } from "../../runtime/components/contexts";
import { lateServices } from "../../runtime/dev-hints";
import { CurrencyFlag } from "../../runtime/enums/currency-flag";
import { Facade } from "../../runtime/facade/facade";
import { HelperModel } from "../../runtime/helper/helper-model";
import { ScopeUtil } from "../../runtime/scope-util";
import { themedButtons } from "../../ui/controls/buttons/themed-buttons";
import { registerControls } from "../../ui/controls/control-set";
import { formatters } from "../../ui/controls/formatters";
import { TooltipComponent } from "../../ui/controls/tooltip-component";
import { CommonWebService } from "../../webapi/services/common-web-service";
import { ThemeParser } from "../theming/theme-parser";
import { UserDataStore } from "../util/user-data-store";

/** For tooltips, countdowns, operators' own widgets and games: none of ours begins with them. */
export function registerRareServices(scope: string): void {
  // Has to be asked before the controls are registered, because the formatters may bring the data
  // formatter with them. Outside development the facade is not asked at all.
  const isFirst = import.meta.env.DEV && !Facade.instance().getParam("dataFormatter");
  registerControls(formatters, themedButtons, { params: { TooltipComponent: withCommonContext(TooltipComponent) } });
  if (isFirst) {
    lateServices.add("dataFormatter");
  }
  Facade.instance().registerServices({
    helperModel: () => new HelperModel(),
    themeParser: () => new ThemeParser(),
    currencyFlagEnum: () => new CurrencyFlag(),
    userDataStore: () => new UserDataStore(),
    [ScopeUtil.getName(scope, "commonWebService")]: () => new CommonWebService(scope),
  });
}
