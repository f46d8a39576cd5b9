/*
 * Provides the Armenian texts of the form under the same keys as the Azerbaijani ones.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * As in that table, the brackets belong to the button template and not to the wait time; adding
 * them to both would double them. Sentences end with the Armenian full stop "։", which is not a
 * colon.
 */
export default {
  "w-form-confirm": "{0} (կրկին)",
  "w-form-password-confirm": "Կրկնեք գաղտնաբառը",
  "w-form-send": "Ուղարկել",
  "w-form-close": "Փակել",
  "w-form-resend-codes": "Կրկին ուղարկել կոդը",
  "w-form-resend-wait-time": "{0}",
  "w-form-resend-button-wait-template": "{0} \n({1})",
  "w-form-upload": "Ընտրել",
  "w-form-empty-file": "Ֆայլ ընտրված չէ",
  "w-form-nothing-found": "Ոչինչ չի գտնվել",
  "w-form-show-password": "Ցույց տալ գաղտնաբառը",
  "w-form-read-agreement": "Նախ կարդացեք համաձայնագիրը մինչև վերջ։",
  "pw-reg-request-failed": "Չհաջողվեց։ Ստուգեք մուտքագրված տվյալները և կրկին փորձեք։",
  "w-form-answer-lost":
    "Սերվերի պատասխանը չի ստացվել, բայց ձեր հաշիվը կարող է ստեղծված լինել։ Նախքան կրկին գրանցվելը, փորձեք մուտք գործել։",
} satisfies TextTable;
