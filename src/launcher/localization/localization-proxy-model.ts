import { forwardingModel } from "../util/forwarding-model";

/** Gives the widgets' texts to whatever lives in no scope. */
export class PokerWidgetLocalizationProxyModel extends forwardingModel(
  "POKER_WIDGET_LOCALIZATION_PROXY_MODEL",
  "POKER_WIDGET_LOCALIZATION_MODEL",
  ["getLocale", "getLocalizedString"],
) {
  getPokerWidgetLocalizationModel() {
    return this.getTarget();
  }
}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_LOCALIZATION_PROXY_MODEL: PokerWidgetLocalizationProxyModel;
  }
}
