/*
 * Lets players make referral links for their campaigns, invite friends by mail, and list or repeat
 * those invitations. Campaigns and invitations lie in player.referral, and the handlers change
 * them in place. A link has to be made first, since an invitation is refused for a campaign
 * without a referral code. Both the first mail and a reminder go through mailInvitation.
 */
import { createLink, INVITED, type Invitation, NEVER, UNREACHABLE_HOST } from "../data/referral";
import { stampIn } from "../data/transactions";
import { Refusal, refuseFields, resource, resources, result } from "../documents";
import type { Call, Endpoints } from "./endpoint";
import { findPage } from "./lists";

const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

const COLUMNS = {
  name: ({ name }: Invitation) => name,
  email: ({ email }: Invitation) => email,
  nickname: ({ nickname }: Invitation) => nickname,
  status: ({ status }: Invitation) => status,
  inviteCreatedDate: ({ inviteCreatedDate }: Invitation) => inviteCreatedDate,
  referralRegisteredDate: ({ referralRegisteredDate }: Invitation) => referralRegisteredDate,
};

const { name, email, status, inviteCreatedDate } = COLUMNS;
/**
 * Nickname and registration date are columns, but are left out of the filters.
 */
const RULES = { sort: "-inviteCreatedDate", columns: COLUMNS, filters: { name, email, status, inviteCreatedDate } };

/**
 * Ids are compared as text, so "07" does not find 7, and a missing id finds nothing.
 */
function find<T extends { id: number }>(list: T[], id: string | undefined, what: string): T {
  const found = list.find((item) => String(item.id) === id);
  if (!found) {
    throw new Refusal({ status: 404, title: "Not found", detail: `There is no such ${what}.` });
  }
  return found;
}

const findCampaign = ({ player, ids }: Call) => find(player.referral.campaigns, ids[0], "campaign");

function mailInvitation(call: Call, to: string): void {
  call.sendTextMessage(to, `${call.player.details.displayName} invites you to a game of poker.`);
}

/** The friends whom players bring. */
export const referral: Endpoints = {
  "GET users/me/referral-programs/campaigns": ({ player }) => ({
    data: resources("referral-campaign", player.referral.campaigns),
  }),

  "GET users/me/referral-programs/:id/generate-code": (call) => {
    const campaign = findCampaign(call);
    const { id, name: campaignName } = campaign;
    // The link is made once and kept on the campaign, so later requests get the same one. For the
    // nick "anna" and campaign 3, createLink is given "ANNA-3".
    if (!campaign.referralCode) {
      Object.assign(campaign, createLink(id, `${call.player.details.nick.toUpperCase()}-${id}`));
    }
    const { referralCode, url } = campaign;
    return { data: resource("referral-code", { campaignId: id, campaignName, referralCode, url }, id) };
  },

  "POST users/me/referral-programs/:id/invitation": (call) => {
    const { player, fields, data } = call;
    const { referralCode } = findCampaign(call);
    const { invitations } = player.referral;
    const [invited = "", address = ""] = [fields.name?.trim(), fields.email?.trim()];
    // Case is ignored, and all players are searched, so players cannot invite themselves either.
    const isKnown = [...invitations, ...Object.values(data.players).map(({ details }) => details)].some(
      (other) => other.email.toLowerCase() === address.toLowerCase(),
    );
    refuseFields({
      name: !invited && "Please enter a name.",
      email:
        (!EMAIL.test(address) && "This is not an e-mail address.") ||
        (isKnown && "This friend has been invited or plays here already."),
      promoId: !referralCode && "Please choose a campaign with a link of yours.",
    });
    // This stands before the invitation is stored, so a friend who cannot be reached does not show
    // up in the list.
    if (address.endsWith(`@${UNREACHABLE_HOST}`)) {
      const detail = `No mail arrives at ${UNREACHABLE_HOST}.`;
      throw new Refusal({ status: 422, title: "Your friend cannot be reached", detail });
    }
    // New invitations go to the front. Ids start at 901, as the highest is taken from 900 and
    // those in use: after 905 comes 906.
    invitations.unshift({
      id: Math.max(900, ...invitations.map(({ id }) => id)) + 1,
      name: invited,
      email: address,
      nickname: "",
      status: INVITED,
      inviteCreatedDate: stampIn(0),
      referralRegisteredDate: NEVER,
    });
    mailInvitation(call, address);
    return result();
  },

  "GET users/me/referral-programs/invitations": (call) => {
    const { shown, meta } = findPage(call, call.player.referral.invitations, RULES);
    return { data: resources("referral-invitation", shown), meta };
  },

  "POST users/me/referral-programs/invitations/:id/send-notification": (call) => {
    const invitation = find(call.player.referral.invitations, call.ids[0], "invitation");
    // Reminders go out only while the status is still the one given at the invitation.
    if (invitation.status !== INVITED) {
      throw new Refusal({ status: 422, title: "Not sent", detail: "Your friend has answered already." });
    }
    mailInvitation(call, invitation.email);
    return result();
  },
};
