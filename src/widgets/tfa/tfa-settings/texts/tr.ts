/*
 * Defines the Turkish strings for the two-factor settings as a plain key-to-text table. The
 * general entries cover the overview of active methods and the operations a code can protect, from
 * login and withdrawal to password changes; the later ones guide the user through each enabling or
 * disabling page. The disabling texts warn that the password alone protects the account
 * afterwards, and the final SMS and email enabling texts make the same point in reverse. Those
 * statements describe what the user can expect, so they must stay in step with the real effect of
 * the buttons. The type import leaves no trace in the emitted JavaScript.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * The switch-off buttons say "Kodları kapat" rather than "Kapat" alone, because `pw-ts-close`
 * already uses "Kapat" for closing; shortening them would make two different actions look the
 * same. The wait text is a bare "{0}", since Turkish expresses "in 30 seconds" with a word after
 * the number, not before it. The brackets sit in the template instead: "Tekrar gönder" as {0} and
 * 30 as {1} give "Tekrar gönder (30)". Adding brackets to the wait text as well would double them.
 * Suffixes are fused to the channel name ("SMS'teki", "E-postadaki"), so each channel needs its
 * own full string.
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "E-posta",
  "tfa-google-authenticator": "Doğrulama uygulaması",
  "tfa-one-time-password": "Tek kullanımlık şifre",

  "pw-ts-title": "İki faktörlü doğrulama",
  "pw-ts-enable-select-text": "Hesabınızı ikinci bir faktörle koruyun. Doğrulama kodlarını nasıl almak istersiniz?",
  "pw-ts-enable-tfa-authentication": "Devam et",

  "pw-ts-disable-google-authentication": "Uygulama kodları açık",
  "pw-ts-disable-sms-authentication": "SMS kodları açık",
  "pw-ts-disable-email-authentication": "E-posta kodları açık",
  "pw-ts-desc": "Doğrulama koduyla korunacaklar:",
  "pw-ts-field-login": "Giriş",
  "pw-ts-field-withdrawal": "Para çekme",
  "pw-ts-field-change-email": "E-posta adresi değişikliği",
  "pw-ts-field-transfer-p2p": "Diğer oyunculara transferler",
  "pw-ts-field-change-password": "Şifre değişikliği",
  "pw-ts-field-login-back-office": "Yönetim paneline giriş",
  "pw-ts-field-login-affiliate": "Affiliate sitesine giriş",
  "pw-ts-note": "Değişiklikleri doğrulama koduyla onaylarsınız.",
  "pw-ts-save": "Kaydet",
  "pw-ts-verify": "Onayla",
  "pw-ts-operations-changed": "Değişiklikleriniz kaydedildi.",

  "pw-ts-enable-google-title": "Uygulamadan kod alma",
  "pw-ts-enable-sms-title": "SMS ile kod alma",
  "pw-ts-enable-email-title": "E-posta ile kod alma",
  "pw-ts-disable-sms-title": "SMS kodlarını kapat",
  "pw-ts-disable-email-title": "E-posta kodlarını kapat",

  "pw-ts-code-field": "Doğrulama kodu",
  "pw-ts-google-code-field": "Uygulamadaki kod",
  "pw-ts-sms-code-field": "SMS'teki kod",
  "pw-ts-email-code-field": "E-postadaki kod",
  "pw-ts-code-field-placeholder": "Kodu girin",
  "pw-ts-sms-phone-number-field": "Telefon numarası",
  "pw-ts-email-address-field": "E-posta adresi",

  "pw-ts-next-step": "İleri",
  "pw-ts-prev-step": "Geri",
  "pw-ts-close": "Kapat",
  "pw-ts-cancel": "İptal",
  "pw-ts-send-code": "Kodu gönder",
  "pw-ts-resend-code": "Tekrar gönder",
  "pw-ts-resend-wait-time": "{0}",
  "pw-ts-resend-wait-template": "{0} ({1})",
  "pw-ts-sms-check-code-button": "Kodu doğrula",
  "pw-ts-email-check-code-button": "Kodu doğrula",
  "pw-ts-enable-google-authentication": "Aç",
  "pw-ts-enable-sms-authentication": "Aç",
  "pw-ts-enable-email-authentication": "Aç",
  "pw-ts-disable-google-auth-button": "Kodları kapat",
  "pw-ts-disable-sms-auth-button": "Kodları kapat",
  "pw-ts-disable-email-auth-button": "Kodları kapat",

  "pw-ts-code-invalid-error": "Kod yanlış veya süresi dolmuş.",
  "pw-ts-request-failed": "İşlem tamamlanamadı. Lütfen tekrar deneyin.",
  "pw-ts-code-change-type-error": "Bir sorun oluştu. Lütfen hesabınızın şu anda nasıl korunduğunu kontrol edin.",

  "tfa-enable-google-download-app-page-step": "Uygulama",
  "tfa-enable-google-download-app-page-desc":
    "Telefonunuzdaki bir doğrulama uygulaması, bağlantı olmadan da kod üretir. Bir tane yükleyin veya zaten varsa devam edin.",
  "tfa-enable-google-scan-qr-page-step": "Anahtar",
  "tfa-enable-google-scan-qr-page-desc":
    "Bu resmi uygulamayla tarayın veya aşağıdaki anahtarı uygulamaya kopyalayın. Bu sayfa her açıldığında yeni bir anahtar oluşturulur; yalnızca sonuncusu geçerlidir.",
  "pw-ts-enable-google-qr-note-text":
    "Anahtarı not edip güvenli bir yerde saklayın: telefonunuzu kaybederseniz kodlarınızı bu anahtarla geri alırsınız.",
  "tfa-enable-google-complete-page-step": "Aç",
  "tfa-enable-google-complete-page-desc": "Uygulamanın şu anda hesabınız için gösterdiği kodu girin.",

  "tfa-enable-sms-enter-phone-page-step": "Telefon",
  "tfa-enable-sms-enter-phone-page-desc": "Doğrulama kodlarınızı bu numaraya göndereceğiz.",
  "tfa-enable-sms-enter-phone-page-note": "Bu sizin numaranız değilse önce hesabınızdan değiştirin.",
  "tfa-enable-sms-enter-code-page-step": "Kod",
  "tfa-enable-sms-enter-code-page-desc": "Telefonunuza gönderdiğimiz kodu girin.",
  "tfa-enable-sms-enter-code-page-note": "Kod gelmedi mi? Bir dakika sürebilir.",
  "tfa-enable-sms-complete-page-step": "Aç",
  "tfa-enable-sms-complete-page-desc": "Her şey hazır. Şimdi açın, hesabınızı yalnızca şifreniz korumasın.",

  "tfa-enable-email-enter-address-page-step": "E-posta",
  "tfa-enable-email-enter-address-page-desc": "Doğrulama kodlarınızı bu adrese göndereceğiz.",
  "tfa-enable-email-enter-address-page-note": "Bu sizin adresiniz değilse önce hesabınızdan değiştirin.",
  "tfa-enable-email-enter-code-page-step": "Kod",
  "tfa-enable-email-enter-code-page-desc": "Size e-postayla gönderdiğimiz kodu girin.",
  "tfa-enable-email-enter-code-page-note": "E-posta gelmedi mi? Spam klasörüne de bakın.",
  "tfa-enable-email-complete-page-step": "Aç",
  "tfa-enable-email-complete-page-desc": "Her şey hazır. Şimdi açın, hesabınızı yalnızca şifreniz korumasın.",

  "tfa-disable-google-complete-page-desc":
    "Doğrulama uygulamasının şu anda gösterdiği kodu girin. Bundan sonra hesabınızı yalnızca şifreniz korur.",
  "tfa-disable-sms-enter-phone-page-desc": "Siz olduğunuzdan emin olmak için bu numaraya bir kod göndereceğiz.",
  "tfa-disable-sms-complete-page-desc":
    "Telefonunuza gönderdiğimiz kodu girin. Bundan sonra hesabınızı yalnızca şifreniz korur.",
  "tfa-disable-sms-complete-page-note": "Kod gelmedi mi? Bir dakika sürebilir.",
  "tfa-disable-email-enter-address-page-desc": "Siz olduğunuzdan emin olmak için bu adrese bir kod göndereceğiz.",
  "tfa-disable-email-complete-page-desc":
    "Size e-postayla gönderdiğimiz kodu girin. Bundan sonra hesabınızı yalnızca şifreniz korur.",
  "tfa-disable-email-complete-page-note": "E-posta gelmedi mi? Spam klasörüne de bakın.",
} satisfies TextTable;
