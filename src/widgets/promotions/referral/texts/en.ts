/*
 * Holds the English texts of the referral widget, which the browser tests also use to find
 * buttons, pages and errors.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The tests compare whole labels, so a change to Get a link, Invite or Payouts must be made there
 * too. The field labels also appear inside errors: Nickname gives "Nickname" should not be empty.
 */
export default {
  "invite-players-title": "Invite friends",
  "invited-players-title": "Invitations",
  "payouts-title": "Payouts",
  "w-ref-no-campaign-message": "There is no campaign for you yet. You can get one here:",
  "w-ref-fb-share": "Share on Facebook",
  "w-ref-wa-share": "Share on WhatsApp",
  "button-generation-link": "Get a link",
  "w-ref-toggle-programs-close-text": "Show campaigns",
  "w-ref-toggle-programs-open-text": "Hide campaigns",
  "nick-label": "Nickname",
  "nick-placeholder": "Your friend's nickname",
  "email-label": "E-mail",
  "email-placeholder": "Your friend's e-mail",
  "promoId-label": "Campaign",
  "promoId-placeholder": "Choose a campaign",
  "form-invite-button-text": "Invite",
  "w-ref-invite-request-success": "Your invitation has been sent.",
  "w-ref-invite-request-failed": "The invitation could not be sent. Please try again later.",
  "w-ref-generate-code-request-failed": "The link could not be created. Please try again later.",
  "w-ref-campaigns-request-failed": "The campaigns could not be loaded. Please try again later.",
} satisfies TextTable;
