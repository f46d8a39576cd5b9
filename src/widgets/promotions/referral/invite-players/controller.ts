import type { Need } from "../../../../launcher/session/needs";
import { ReferralPageController } from "../page-controller";

export class WidgetReferralInvitePlayersController extends ReferralPageController {
  constructor(scope: string) {
    super(scope, "WIDGET_REFERRAL_INVITE_PLAYERS_CONTROLLER", "invite-players");
  }

  protected override getNeeds(): readonly Need[] {
    return [this.getScopeController("WIDGET_REFERRAL_CONTROLLER")!.campaigns];
  }
}

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_REFERRAL_INVITE_PLAYERS_CONTROLLER: WidgetReferralInvitePlayersController;
  }
}
