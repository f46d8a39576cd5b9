/*
 * Armenian wording for the promo list, with the same keys as the English table.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Question and exclamation marks sit inside the stressed word, as Armenian requires, and sentences
 * end with the Armenian full stop, which only looks like a colon.
 */
export default {
  "plt-all": "Բոլորը",
  "plt-active": "Ակտիվ",
  "plt-completed": "Ավարտված",
  "pw-promo-list-details-button": "Մանրամասներ",
  "pw-promo-list-join-button": "Միանալ",
  "pw-promo-list-join-for-button": "Միանալ՝ {0}",
  "pw-promo-list-search": "Որոնել",
  "pw-promo-list-nothing-found": "Ոչինչ չի գտնվել",
  "pw-promo-list-join-confirmation": "Վստա՞հ եք։",
  "pw-promo-list-price-changed": "Գինը փոխվել է։ Ստուգեք այն և կրկին փորձեք։",
  "pw-promo-list-join-code-confirmation": "Մուտքագրեք միանալու կոդը",
  "pw-promo-list-join-code": "Միանալու կոդ",
  "pw-promo-list-joined-promotions-mode-title": "Շնորհավորո՜ւմ ենք։ Այժմ կարող եք ստանալ՝",
} satisfies TextTable;
