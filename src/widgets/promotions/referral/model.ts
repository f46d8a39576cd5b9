import type { ResourceAttributes } from "../../../webapi/json-api";
import type { ReferralCampaign } from "../../../webapi/parsers/users-data-parser";
import { entryRootModel } from "../../shared/entry-widget";
import type { FieldErrors } from "../../shared/field-errors";
import { createLatePages, type LatePagesData } from "../../shared/late-pages";
import type { PagedListData } from "../../shared/paged-list";
import { widgetScreenModel } from "../../shared/screen-model";
import { createInvitation, type Invitation } from "./invite-players/invitation";
import type { InvitedPlayersColumn, PayoutsColumn } from "./lists/columns";
import type { InvitedUserStatus } from "./lists/invited-players/invited-user-status";
import type { ReferralPageName } from "./pages";

/** What the web API says of the pages of a list. */
interface PageInfo {
  pageCount?: number;
}

type ListSort<C> = Pick<PagedListData<C>, "sortField" | "sortOrder">;

export interface ReferralData extends LatePagesData<ReferralPageName> {
  /** The pages on offer, in the order of their tabs. */
  tabs: ReferralPageName[];
  defaultPage: ReferralPageName | null;

  /** Null until they arrive. A player may have none. */
  referralCampaigns: ReferralCampaign[] | null;
  referralCampaignsRequest: boolean;

  // To invite friends
  inviteFormScreenReady: boolean;
  inviteFormScreenError: boolean | string;
  /** What the player has written and chosen. */
  inviteForm: Invitation;
  inviteFormErrors: FieldErrors;
  inviteFormRequested: boolean;
  /** The campaigns that are getting a link. */
  generateReferralCodeRequest: number[];

  // Invited friends
  invitedScreenReady: boolean;
  invitedScreenError: boolean | string;
  invitedPlayersFilterValue: InvitedUserStatus | null;
  /** Part of a name or of an e-mail address. */
  invitedPlayersSearchValue: string | null;
  invitedPlayersDateStartValue: Date | null;
  invitedPlayersDateEndValue: Date | null;
  /** Counted from 1; 0 while there is none. */
  invitedPlayersActivePage: number;
  invitedPlayersRequested: boolean;
  invitedPlayers: ResourceAttributes[];
  invitedPlayersSortField: ListSort<InvitedPlayersColumn>["sortField"];
  invitedPlayersSortOrder: ListSort<InvitedPlayersColumn>["sortOrder"];
  invitedPlayersPageInfo: PageInfo;
  /** The invitations that are being sent once more. */
  resendInviteCodeRequest: number[];

  // Payouts
  payoutsScreenReady: boolean;
  payoutsScreenError: boolean | string;
  payoutsDateStartValue: Date | null;
  payoutsDateEndValue: Date | null;
  payoutsActivePage: number;
  payoutsRequested: boolean;
  payouts: ResourceAttributes[];
  payoutsSortField: ListSort<PayoutsColumn>["sortField"];
  payoutsSortOrder: ListSort<PayoutsColumn>["sortOrder"];
  payoutsPageInfo: PageInfo;
}

/** The props that the widget takes: none of its own. */
export class WidgetReferralRootModel extends entryRootModel(() => ({})) {}

/** What all pages of the widget know and show. */
export class WidgetReferralModel extends widgetScreenModel(
  "REFERRAL_MODEL",
  (): ReferralData => ({
    ...createLatePages(),
    tabs: [],
    defaultPage: null,
    referralCampaigns: null,
    referralCampaignsRequest: false,
    inviteFormScreenReady: false,
    inviteFormScreenError: false,
    inviteForm: createInvitation(),
    inviteFormErrors: {},
    inviteFormRequested: false,
    generateReferralCodeRequest: [],
    invitedScreenReady: false,
    invitedScreenError: false,
    invitedPlayersFilterValue: null,
    invitedPlayersSearchValue: null,
    invitedPlayersDateStartValue: null,
    invitedPlayersDateEndValue: null,
    invitedPlayersActivePage: 0,
    invitedPlayersRequested: false,
    invitedPlayers: [],
    invitedPlayersSortField: -1,
    invitedPlayersSortOrder: -1,
    invitedPlayersPageInfo: {},
    resendInviteCodeRequest: [],
    payoutsScreenReady: false,
    payoutsScreenError: false,
    payoutsDateStartValue: null,
    payoutsDateEndValue: null,
    payoutsActivePage: 0,
    payoutsRequested: false,
    payouts: [],
    payoutsSortField: -1,
    payoutsSortOrder: -1,
    payoutsPageInfo: {},
  }),
) {}

declare module "../../../runtime/names/registry" {
  interface Models {
    REFERRAL_MODEL: WidgetReferralModel;
  }
}
