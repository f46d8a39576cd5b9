import type { ReferralCampaign } from "../../../../webapi/parsers/users-data-parser";

export interface Invitation {
  /** The friend's nickname. */
  name: string;
  email: string;
  /** The id of the campaign. */
  promoId: number | null;
}

export type InvitationField = keyof Invitation;

export const createInvitation = (): Invitation => ({ name: "", email: "", promoId: null });

/** The keys of the fields' texts begin with these. */
export const TEXTS = { name: "nick", email: "email", promoId: "promoId" } as const;

/** Friends come by the player's code. */
export const getOpenCampaigns = (campaigns: readonly ReferralCampaign[] | null) =>
  (campaigns ?? []).filter(({ referralCode }) => referralCode);
