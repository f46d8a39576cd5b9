/*
 * Holds the Armenian texts of the referral widget, for its pages, form and request messages.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Sentences end with the Armenian full stop, which looks like a colon but is a character of its
 * own. The invite page's title and the form's button share one word here, so a search by text
 * alone finds both.
 */
export default {
  "invite-players-title": "Հրավիրել",
  "invited-players-title": "Հրավերներ",
  "payouts-title": "Վճարումներ",
  "w-ref-no-campaign-message": "Ձեզ համար դեռ արշավ չկա։ Կարող եք ստանալ այստեղ՝",
  "w-ref-fb-share": "Կիսվել Facebook-ում",
  "w-ref-wa-share": "Կիսվել WhatsApp-ում",
  "button-generation-link": "Ստանալ հղում",
  "w-ref-toggle-programs-close-text": "Ցույց տալ արշավները",
  "w-ref-toggle-programs-open-text": "Թաքցնել արշավները",
  "nick-label": "Մականուն",
  "nick-placeholder": "Ձեր ընկերոջ մականունը",
  "email-label": "Էլ. փոստ",
  "email-placeholder": "Ձեր ընկերոջ էլ. փոստը",
  "promoId-label": "Արշավ",
  "promoId-placeholder": "Ընտրեք արշավ",
  "form-invite-button-text": "Հրավիրել",
  "w-ref-invite-request-success": "Ձեր հրավերն ուղարկված է։",
  "w-ref-invite-request-failed": "Չհաջողվեց ուղարկել հրավերը։ Փորձեք ավելի ուշ։",
  "w-ref-generate-code-request-failed": "Չհաջողվեց ստեղծել հղումը։ Փորձեք ավելի ուշ։",
  "w-ref-campaigns-request-failed": "Չհաջողվեց բեռնել արշավները։ Փորձեք ավելի ուշ։",
} satisfies TextTable;
