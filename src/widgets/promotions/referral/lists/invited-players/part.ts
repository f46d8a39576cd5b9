/*
 * Joins the controller, the container in its theme and common contexts, the texts, the styles and
 * the default parameters into one widget part. The controller and the view read the parameters by
 * name at run time, so a name here must be the one they ask for. By default the list has every
 * status and is sorted by the invitation's date, descending.
 */
import { withCommonContext, withThemeContext } from "../../../../../runtime/components/contexts";
import type { SortOrder } from "../../../../../runtime/enums/sort-order";
import type { WidgetPart } from "../../../../shared/widget-part";
import type { InvitedPlayersColumn } from "../columns";
import { listControls } from "../list-controls";
import { texts } from "../texts";
import styles from "../view.scss?inline";
import { WidgetReferralInvitedPlayersController } from "./controller";
import { type InvitedUserStatus, WidgetReferralInvitedUserStatusType } from "./invited-user-status";
import { WidgetReferralInvitedPlayersContainer } from "./view";

/** The friends whom the player has invited, and what has become of it. */
export const invitedPlayers: WidgetPart = {
  controls: [...listControls, { params: { invitedUserStatusEnum: new WidgetReferralInvitedUserStatusType() } }],
  params: {
    WIDGET_REFERRAL_INVITED_PLAYERS_CONTAINER: withThemeContext(
      withCommonContext(WidgetReferralInvitedPlayersContainer),
    ),
    invitedPlayersStatusValues: ["All", 0, 1, 2],
    invitedPlayersStatusDefaultValue: "All",
    invitedPlayersColumns: [
      "name",
      "email",
      "nickname",
      "referralRegisteredDate",
      "inviteCreatedDate",
      "status",
      "action",
    ],
    invitedPlayersUnsortedFilterSortField: "inviteCreatedDate",
    invitedPlayersUnsortedFilterSortOrder: "sort-descending",
    debounceInputDelay: 1,
  },
  controllers: { WIDGET_REFERRAL_INVITED_PLAYERS_CONTROLLER: WidgetReferralInvitedPlayersController },
  styles: { referralLists: styles },
  texts,
};

declare module "../../../../../runtime/names/params" {
  interface Params {
    /**
     * The filter offers the values in this order, and the first is the fallback when the default
     * is not among them.
     */
    invitedPlayersStatusValues: InvitedUserStatus[];
    invitedPlayersStatusDefaultValue: InvitedUserStatus;
    /**
     * The table shows its columns in this order.
     */
    invitedPlayersColumns: InvitedPlayersColumn[];
    /** The order while the player has chosen none. */
    invitedPlayersUnsortedFilterSortField: InvitedPlayersColumn;
    /**
     * The base controller builds this name and the one above from the list's name,
     * "invitedPlayers".
     */
    invitedPlayersUnsortedFilterSortOrder: SortOrder;
    /** How many seconds a player may pause while they write what to search for. */
    debounceInputDelay: number;
  }
}
