/*
 * Armenian wording for the referral lists, a static table that serves the invited friends and the
 * payouts together and has entries for both outcomes of sending an invitation again.
 */
import type { TextTable } from "../../../../../runtime/text/module-texts";

/**
 * The resend messages end in the Armenian full stop "։", a character of its own that looks like an
 * ASCII colon but is not one. The dot in "Էլ. փոստ" is an ordinary ASCII one, since it marks an
 * abbreviation. Date limits read "Սկիզբ" and "Վերջ", start and end, in both lists.
 */
export default {
  "w-ref-toggle-filter-open-text": "Ցույց տալ զտիչները",
  "w-ref-toggle-filter-close-text": "Թաքցնել զտիչները",
  "w-ref-nothing-found": "Ոչինչ չի գտնվել",

  // Invited friends
  "name-header-text": "Անուն",
  "email-header-text": "Էլ. փոստ",
  "nickname-header-text": "Մականուն",
  "referralRegisteredDate-header-text": "Գրանցում",
  "inviteCreatedDate-header-text": "Հրավեր",
  "status-header-text": "Կարգավիճակ",
  "action-header-text": "Գործողություն",
  "st-all": "Բոլորը",
  "st-invited": "Ուղարկված է",
  "st-registered": "Ընդունված է",
  "st-declined": "Մերժված է",
  "invitedUsersFilter-placeholder": "Կարգավիճակ",
  "invitedPlayersSearchValue-placeholder": "Անուն կամ էլ. փոստ",
  "invitedPlayersDateStartValue-placeholder": "Սկիզբ",
  "invitedPlayersDateEndValue-placeholder": "Վերջ",
  "button-resend-invite": "Կրկին ուղարկել",
  "w-ref-resend-invite-request-success": "Ձեր հրավերը կրկին ուղարկված է։",
  "w-ref-resend-invite-request-failed": "Չհաջողվեց կրկին ուղարկել հրավերը։ Փորձեք ավելի ուշ։",
  "w-error-referral-invited-players": "Հրավեր",

  // Payouts
  "id-header-text": "№",
  "date-header-text": "Ամսաթիվ",
  "type-header-text": "Տեսակ",
  "money-type-header-text": "Արժույթ",
  "referral-header-text": "Ընկեր",
  "revenue-percent-header-text": "Մասնաբաժին",
  "amount-header-text": "Գումար",
  "payoutsSort-placeholder": "Դասավորել",
  "payoutsDateStartValue-placeholder": "Սկիզբ",
  "payoutsDateEndValue-placeholder": "Վերջ",
} satisfies TextTable;
