/*
 * Supplies the Azerbaijani wording for the two-factor authentication settings: choosing how codes
 * arrive, turning a method on or off step by step, and selecting which operations ask for a code.
 * It is plain data, one default-exported object with no functions and no state, so a text is
 * reached purely through its string key. The keys are shared with the sibling language tables and
 * must stay the same across them, while the values can be reworded freely as long as placeholders
 * such as {0} survive. The type import is erased on compilation, so at run time just the object
 * remains.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Key names can mislead here: pw-ts-disable-sms-authentication is a status line saying that SMS
 * codes are active, while the label that turns them off is pw-ts-disable-sms-auth-button; the app
 * and e-mail keys follow the same pattern. The wait time is a bare {0} because the template adds
 * the brackets itself: with "Yenidən göndər" and "0:30" as its two values, "{0} ({1})" reads
 * "Yenidən göndər (0:30)". Brackets added to the wait time as well would show up twice. The
 * satisfies clause checks the object against TextTable yet keeps its own inferred type, so the
 * exact key names stay known to importing code.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "E-poçt",
  "tfa-google-authenticator": "Autentifikator tətbiqi",
  "tfa-one-time-password": "Birdəfəlik şifrə",

  "pw-ts-title": "İkifaktorlu autentifikasiya",
  "pw-ts-enable-select-text": "Hesabınızı ikinci faktorla qoruyun. Təsdiq kodlarını necə almaq istəyirsiniz?",
  "pw-ts-enable-tfa-authentication": "Davam et",

  "pw-ts-disable-google-authentication": "Tətbiq kodları aktivdir",
  "pw-ts-disable-sms-authentication": "SMS kodları aktivdir",
  "pw-ts-disable-email-authentication": "E-poçt kodları aktivdir",
  "pw-ts-desc": "Təsdiq kodu ilə qorunsun:",
  "pw-ts-field-login": "Giriş",
  "pw-ts-field-withdrawal": "Pul çıxarma",
  "pw-ts-field-change-email": "E-poçt ünvanının dəyişdirilməsi",
  "pw-ts-field-transfer-p2p": "Digər oyunçulara köçürmələr",
  "pw-ts-field-change-password": "Şifrənin dəyişdirilməsi",
  "pw-ts-field-login-back-office": "Bek-ofisə giriş",
  "pw-ts-field-login-affiliate": "Tərəfdaşlıq proqramının saytına giriş",
  "pw-ts-note": "Dəyişiklikləri kodla təsdiqləyirsiniz.",
  "pw-ts-save": "Yadda saxla",
  "pw-ts-verify": "Təsdiqlə",
  "pw-ts-operations-changed": "Dəyişikliklər yadda saxlanıldı.",

  "pw-ts-enable-google-title": "Tətbiqdən kodlar",
  "pw-ts-enable-sms-title": "SMS ilə kodlar",
  "pw-ts-enable-email-title": "E-poçtla kodlar",
  "pw-ts-disable-sms-title": "SMS kodlarını söndür",
  "pw-ts-disable-email-title": "E-poçt kodlarını söndür",

  "pw-ts-code-field": "Təsdiq kodu",
  "pw-ts-google-code-field": "Tətbiqdəki kod",
  "pw-ts-sms-code-field": "SMS-dəki kod",
  "pw-ts-email-code-field": "Məktubdakı kod",
  "pw-ts-code-field-placeholder": "Kodu daxil edin",
  "pw-ts-sms-phone-number-field": "Telefon nömrəsi",
  "pw-ts-email-address-field": "E-poçt ünvanı",

  "pw-ts-next-step": "Növbəti",
  "pw-ts-prev-step": "Geri",
  "pw-ts-close": "Bağla",
  "pw-ts-cancel": "Ləğv et",
  "pw-ts-send-code": "Kodu göndər",
  "pw-ts-resend-code": "Yenidən göndər",
  "pw-ts-resend-wait-time": "{0}",
  "pw-ts-resend-wait-template": "{0} ({1})",
  "pw-ts-sms-check-code-button": "Kodu yoxla",
  "pw-ts-email-check-code-button": "Kodu yoxla",
  "pw-ts-enable-google-authentication": "Aktivləşdir",
  "pw-ts-enable-sms-authentication": "Aktivləşdir",
  "pw-ts-enable-email-authentication": "Aktivləşdir",
  "pw-ts-disable-google-auth-button": "Söndür",
  "pw-ts-disable-sms-auth-button": "Söndür",
  "pw-ts-disable-email-auth-button": "Söndür",

  "pw-ts-code-invalid-error": "Kod yanlışdır və ya vaxtı keçib.",
  "pw-ts-request-failed": "Sorğu yerinə yetirilmədi. Yenidən cəhd edin.",
  "pw-ts-code-change-type-error": "Xəta baş verdi. Hesabınızın indi necə qorunduğunu yoxlayın.",

  "tfa-enable-google-download-app-page-step": "Tətbiq",
  "tfa-enable-google-download-app-page-desc":
    "Telefonunuzdakı autentifikator tətbiqi internet olmadan da kod yaradır. Tətbiqi quraşdırın, artıq varsa, davam edin.",
  "tfa-enable-google-scan-qr-page-step": "Açar",
  "tfa-enable-google-scan-qr-page-desc":
    "Bu şəkli tətbiqlə skan edin və ya aşağıdakı açarı tətbiqə köçürün. Bu səhifə hər dəfə açılanda yeni açar yaranır və yalnız sonuncusu işləyir.",
  "pw-ts-enable-google-qr-note-text":
    "Açarı yazıb etibarlı yerdə saxlayın: telefonunuzu itirsəniz, kodlarınızı bu açarla bərpa edəcəksiniz.",
  "tfa-enable-google-complete-page-step": "Aktivləşdir",
  "tfa-enable-google-complete-page-desc": "Tətbiqin hesabınız üçün indi göstərdiyi kodu daxil edin.",

  "tfa-enable-sms-enter-phone-page-step": "Telefon",
  "tfa-enable-sms-enter-phone-page-desc": "Təsdiq kodlarınızı bu nömrəyə göndərəcəyik.",
  "tfa-enable-sms-enter-phone-page-note": "Bu sizin nömrəniz deyilsə, əvvəlcə onu hesabınızda dəyişin.",
  "tfa-enable-sms-enter-code-page-step": "Kod",
  "tfa-enable-sms-enter-code-page-desc": "Telefonunuza göndərdiyimiz kodu daxil edin.",
  "tfa-enable-sms-enter-code-page-note": "Kod gəlməyib? Bu, bir dəqiqə çəkə bilər.",
  "tfa-enable-sms-complete-page-step": "Aktivləşdir",
  "tfa-enable-sms-complete-page-desc": "Hər şey hazırdır. İndi aktivləşdirin və hesabınız təkcə şifrə ilə qorunmasın.",

  "tfa-enable-email-enter-address-page-step": "E-poçt",
  "tfa-enable-email-enter-address-page-desc": "Təsdiq kodlarınızı bu ünvana göndərəcəyik.",
  "tfa-enable-email-enter-address-page-note": "Bu sizin ünvanınız deyilsə, əvvəlcə onu hesabınızda dəyişin.",
  "tfa-enable-email-enter-code-page-step": "Kod",
  "tfa-enable-email-enter-code-page-desc": "Sizə göndərdiyimiz məktubdakı kodu daxil edin.",
  "tfa-enable-email-enter-code-page-note": "Məktub gəlməyib? Spam qovluğunu da yoxlayın.",
  "tfa-enable-email-complete-page-step": "Aktivləşdir",
  "tfa-enable-email-complete-page-desc":
    "Hər şey hazırdır. İndi aktivləşdirin və hesabınız təkcə şifrə ilə qorunmasın.",

  "tfa-disable-google-complete-page-desc":
    "Autentifikator tətbiqinin indi göstərdiyi kodu daxil edin. Bundan sonra hesabınızı yalnız şifrə qoruyacaq.",
  "tfa-disable-sms-enter-phone-page-desc": "Bunun siz olduğunuza əmin olmaq üçün bu nömrəyə kod göndərəcəyik.",
  "tfa-disable-sms-complete-page-desc":
    "Telefonunuza göndərdiyimiz kodu daxil edin. Bundan sonra hesabınızı yalnız şifrə qoruyacaq.",
  "tfa-disable-sms-complete-page-note": "Kod gəlməyib? Bu, bir dəqiqə çəkə bilər.",
  "tfa-disable-email-enter-address-page-desc": "Bunun siz olduğunuza əmin olmaq üçün bu ünvana kod göndərəcəyik.",
  "tfa-disable-email-complete-page-desc":
    "Sizə göndərdiyimiz məktubdakı kodu daxil edin. Bundan sonra hesabınızı yalnız şifrə qoruyacaq.",
  "tfa-disable-email-complete-page-note": "Məktub gəlməyib? Spam qovluğunu da yoxlayın.",
} satisfies TextTable;
