import { Facade } from "../../runtime/facade/facade";
import { BaseModel } from "../../runtime/models/base-model";
import type { TextSource } from "../../runtime/registry-access";
import { ScopeUtil } from "../../runtime/scope-util";
import type { TextArguments } from "../../runtime/text/fill";
import type { PokerWidgetLocalizationModel } from "./localization-model";

/** Gives the widgets' texts to whatever lives in no scope. */
export class PokerWidgetLocalizationProxyModel extends BaseModel implements TextSource {
  constructor() {
    super("POKER_WIDGET_LOCALIZATION_PROXY_MODEL");
  }

  getPokerWidgetLocalizationModel(): PokerWidgetLocalizationModel | undefined {
    const scope = this.getGlobalParam("pokerWidgetScopeName");
    return Facade.instance().getModel(ScopeUtil.getName(scope, "POKER_WIDGET_LOCALIZATION_MODEL")) as
      | PokerWidgetLocalizationModel
      | undefined;
  }

  getLocale(): string {
    return this.getPokerWidgetLocalizationModel()?.getLocale() ?? "";
  }

  getLocalizedString(key: string, args?: TextArguments): string {
    return this.getPokerWidgetLocalizationModel()?.getLocalizedString(key, args) ?? "";
  }
}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_LOCALIZATION_PROXY_MODEL: PokerWidgetLocalizationProxyModel;
  }
}
