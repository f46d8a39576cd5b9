/**
 * Names the columns that the two referral lists, invitations and payouts, can show.
 */
export type InvitedPlayersColumn =
  "name" | "email" | "inviteCreatedDate" | "status" | "referralRegisteredDate" | "nickname" | "action";

export type PayoutsColumn = "id" | "date" | "type" | "money-type" | "referral" | "revenue-percent" | "amount";
