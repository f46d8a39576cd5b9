import { withCommonContext, withThemeContext } from "../../../../runtime/components/contexts";
import { selectBoxes } from "../../../../ui/controls/select/select-boxes";
import { plainFields } from "../../../../ui/controls/text-fields/plain-fields";
import { toggledContent } from "../../../../ui/controls/toggled-content";
import type { WidgetPart } from "../../../shared/widget-part";
import { WidgetReferralInvitePlayersController } from "./controller";
import { WidgetReferralInvitePlayersContainer } from "./view";
import styles from "./view.scss?inline";

/** Campaigns with the player's own links, and a form to invite a friend by. */
export const invitePlayers: WidgetPart = {
  controls: [plainFields, selectBoxes, toggledContent],
  params: {
    WIDGET_REFERRAL_INVITE_PLAYERS_CONTAINER: withThemeContext(withCommonContext(WidgetReferralInvitePlayersContainer)),
  },
  controllers: { WIDGET_REFERRAL_INVITE_PLAYERS_CONTROLLER: WidgetReferralInvitePlayersController },
  styles: { referralInvitePlayers: styles },
};
