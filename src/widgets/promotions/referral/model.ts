import { entryRootModel } from "../../shared/entry-widget";
import { widgetScreenModel } from "../../shared/screen-model";

/** The props that the widget takes. */
export class WidgetReferralRootModel extends entryRootModel(() => ({})) {}

/** What the widget's screen shows: nothing but its life. */
export class WidgetReferralModel extends widgetScreenModel("REFERRAL_MODEL", () => ({})) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    REFERRAL_MODEL: WidgetReferralModel;
  }
}
