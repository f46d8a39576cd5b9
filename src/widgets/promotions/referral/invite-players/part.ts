import type { WidgetPart } from "../../../shared/widget-part";
import { WidgetReferralInvitePlayersController } from "./controller";

/** Campaigns with the player's own links, and a form to invite a friend by. */
export const invitePlayers: WidgetPart = {
  controllers: { WIDGET_REFERRAL_INVITE_PLAYERS_CONTROLLER: WidgetReferralInvitePlayersController },
};
