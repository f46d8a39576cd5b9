/*
 * Supplies the Albanian wording of the form in which a player replaces the phone number of the
 * account.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The label for going back and the one for closing differ on purpose, as the view can show both
 * buttons together.
 */
export default {
  "pw-change-phone-title": "Ndrysho numrin e telefonit",
  "pw-change-phone-old-number": "Numri aktual",
  "pw-change-phone-new-number": "Numri i ri",
  "pw-change-phone-old-phone-code": "Kodi i dërguar në numrin aktual",
  "pw-change-phone-new-phone-code": "Kodi i dërguar në numrin e ri",
  "pw-change-phone-country": "Shteti",
  "pw-change-phone-resend-wait-time": "pas {0}",
  "pw-change-phone-resend-button-wait-template": "{0} {1}",
  "pw-change-phone-request-failed": "Kërkesa dështoi",
  "pw-change-phone-send-codes": "Dërgo kodet",
  "pw-change-phone-resend-codes": "Dërgo përsëri",
  "pw-change-phone-confirm": "Konfirmo",
  "pw-change-phone-cancel-request": "Kthehu",
  "pw-change-phone-cancel": "Anulo",
} satisfies TextTable;
