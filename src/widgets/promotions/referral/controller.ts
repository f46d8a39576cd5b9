import { EntryScreenController, entryRootController } from "../../shared/entry-widget";

export class WidgetReferralRootController extends entryRootController() {}

export class WidgetReferralController extends EntryScreenController {
  constructor(scope: string) {
    super(scope, "WIDGET_REFERRAL_CONTROLLER");
  }

  get screenModel() {
    return this.getScopeModel("REFERRAL_MODEL")!;
  }
}
