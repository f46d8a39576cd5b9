/*
 * Holds the Armenian texts of the two-factor settings as a constant lookup object, which callers
 * read by key and complete by filling the numbered placeholders. The strings trace three ways of
 * enabling protection: the app route goes from installing to copying a key to entering a code,
 * while SMS and e-mail go from confirming the destination to entering a code to a final switch-on.
 * Disabling is shorter: the app route has one description, the other two first announce a code and
 * then ask for it. Nothing here runs or changes after load, and the import serves type checking
 * alone.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

/**
 * Punctuation is Armenian and has to survive edits: sentences end in ։ (not an ASCII colon), the
 * question mark ՞ sits inside the stressed word as in "Ինչպե՞ս", and ՝ introduces what follows.
 * That last mark is why pw-ts-label-format exists: "{0}՝" turns "Հաստատման կոդ" into "Հաստատման
 * կոդ՝", so the field labels themselves carry no mark and would show two if one were added. The
 * wait time is a bare "{0}" because the template supplies the brackets: with the resend label as
 * {0} and 0:30 as {1}, "{0} ({1})" becomes "Կրկին ուղարկել (0:30)".
 */
export default {
  "tfa-sms": "SMS",
  "tfa-email": "Էլ. փոստ",
  "tfa-google-authenticator": "Նույնականացման հավելված",
  "tfa-one-time-password": "Մեկանգամյա գաղտնաբառ",

  "pw-ts-title": "Երկփուլային նույնականացում",
  "pw-ts-enable-select-text": "Պաշտպանեք ձեր հաշիվը երկրորդ փուլով։ Ինչպե՞ս եք ուզում ստանալ հաստատման կոդերը։",
  "pw-ts-enable-tfa-authentication": "Շարունակել",

  "pw-ts-disable-google-authentication": "Հավելվածի կոդեր՝ միացված",
  "pw-ts-disable-sms-authentication": "SMS կոդեր՝ միացված",
  "pw-ts-disable-email-authentication": "Էլ. փոստի կոդեր՝ միացված",
  "pw-ts-desc": "Պաշտպանել հաստատման կոդով՝",
  "pw-ts-field-login": "Մուտք",
  "pw-ts-field-withdrawal": "Դուրսբերումներ",
  "pw-ts-field-change-email": "Էլ. փոստի հասցեի փոփոխում",
  "pw-ts-field-transfer-p2p": "Փոխանցումներ խաղացողներին",
  "pw-ts-field-change-password": "Գաղտնաբառի փոփոխում",
  "pw-ts-field-login-back-office": "Մուտք բեք-օֆիս",
  "pw-ts-field-login-affiliate": "Մուտք գործընկերային կայք",
  "pw-ts-note": "Փոփոխությունները հաստատվում են կոդով։",
  "pw-ts-save": "Պահպանել",
  "pw-ts-verify": "Հաստատել",
  "pw-ts-operations-changed": "Փոփոխությունները պահպանված են։",

  "pw-ts-enable-google-title": "Կոդեր հավելվածից",
  "pw-ts-enable-sms-title": "Կոդեր SMS-ով",
  "pw-ts-enable-email-title": "Կոդեր էլ. փոստով",
  "pw-ts-disable-sms-title": "Անջատել SMS կոդերը",
  "pw-ts-disable-email-title": "Անջատել էլ. փոստի կոդերը",
  "pw-ts-label-format": "{0}՝",

  "pw-ts-code-field": "Հաստատման կոդ",
  "pw-ts-google-code-field": "Հավելվածի կոդը",
  "pw-ts-sms-code-field": "SMS-ի կոդը",
  "pw-ts-email-code-field": "Նամակի կոդը",
  "pw-ts-code-field-placeholder": "Մուտքագրեք կոդը",
  "pw-ts-sms-phone-number-field": "Հեռախոսահամար",
  "pw-ts-email-address-field": "Էլ. փոստի հասցե",

  "pw-ts-next-step": "Առաջ",
  "pw-ts-prev-step": "Հետ",
  "pw-ts-close": "Փակել",
  "pw-ts-cancel": "Չեղարկել",
  "pw-ts-send-code": "Ուղարկել կոդը",
  "pw-ts-resend-code": "Կրկին ուղարկել",
  "pw-ts-resend-wait-time": "{0}",
  "pw-ts-resend-wait-template": "{0} ({1})",
  "pw-ts-sms-check-code-button": "Ստուգել կոդը",
  "pw-ts-email-check-code-button": "Ստուգել կոդը",
  "pw-ts-enable-google-authentication": "Միացնել",
  "pw-ts-enable-sms-authentication": "Միացնել",
  "pw-ts-enable-email-authentication": "Միացնել",
  "pw-ts-disable-google-auth-button": "Անջատել",
  "pw-ts-disable-sms-auth-button": "Անջատել",
  "pw-ts-disable-email-auth-button": "Անջատել",

  "pw-ts-code-invalid-error": "Կոդը սխալ է կամ ժամկետանց։",
  "pw-ts-request-failed": "Հարցումը չհաջողվեց։ Կրկին փորձեք։",
  "pw-ts-code-change-type-error": "Սխալ առաջացավ։ Ստուգեք, թե ինչպես է այժմ պաշտպանված ձեր հաշիվը։",

  "tfa-enable-google-download-app-page-step": "Հավելված",
  "tfa-enable-google-download-app-page-desc":
    "Ձեր հեռախոսի նույնականացման հավելվածը կոդեր է ստեղծում նույնիսկ առանց ինտերնետի։ Տեղադրեք այն կամ շարունակեք, եթե արդեն ունեք։",
  "tfa-enable-google-scan-qr-page-step": "Բանալի",
  "tfa-enable-google-scan-qr-page-desc":
    "Սկանավորեք այս նկարը հավելվածով կամ պատճենեք դրա մեջ ստորև նշված բանալին։ Այս էջը բացելիս ամեն անգամ նոր բանալի է ստեղծվում, և գործում է միայն վերջինը։",
  "pw-ts-enable-google-qr-note-text":
    "Գրի առեք բանալին և պահեք ապահով տեղում. եթե կորցնեք հեռախոսը, այս բանալիով կվերականգնեք ձեր կոդերը։",
  "tfa-enable-google-complete-page-step": "Միացնել",
  "tfa-enable-google-complete-page-desc": "Մուտքագրեք կոդը, որը հավելվածն այժմ ցույց է տալիս ձեր հաշվի համար։",

  "tfa-enable-sms-enter-phone-page-step": "Հեռախոս",
  "tfa-enable-sms-enter-phone-page-desc": "Հաստատման կոդերը կուղարկենք այս համարին։",
  "tfa-enable-sms-enter-phone-page-note": "Եթե սա ձեր համարը չէ, նախ փոխեք այն ձեր հաշվում։",
  "tfa-enable-sms-enter-code-page-step": "Կոդ",
  "tfa-enable-sms-enter-code-page-desc": "Մուտքագրեք ձեր հեռախոսին ուղարկված կոդը։",
  "tfa-enable-sms-enter-code-page-note": "Կոդը չե՞ք ստացել։ Դա կարող է մեկ րոպե տևել։",
  "tfa-enable-sms-complete-page-step": "Միացնել",
  "tfa-enable-sms-complete-page-desc":
    "Ամեն ինչ պատրաստ է։ Միացրեք պաշտպանությունը, և ձեր հաշիվը պաշտպանված կլինի ոչ միայն գաղտնաբառով։",

  "tfa-enable-email-enter-address-page-step": "Էլ. փոստ",
  "tfa-enable-email-enter-address-page-desc": "Հաստատման կոդերը կուղարկենք այս հասցեին։",
  "tfa-enable-email-enter-address-page-note": "Եթե սա ձեր հասցեն չէ, նախ փոխեք այն ձեր հաշվում։",
  "tfa-enable-email-enter-code-page-step": "Կոդ",
  "tfa-enable-email-enter-code-page-desc": "Մուտքագրեք ձեզ ուղարկված նամակի կոդը։",
  "tfa-enable-email-enter-code-page-note": "Նամակը չե՞ք ստացել։ Ստուգեք նաև սպամի պանակը։",
  "tfa-enable-email-complete-page-step": "Միացնել",
  "tfa-enable-email-complete-page-desc":
    "Ամեն ինչ պատրաստ է։ Միացրեք պաշտպանությունը, և ձեր հաշիվը պաշտպանված կլինի ոչ միայն գաղտնաբառով։",

  "tfa-disable-google-complete-page-desc":
    "Մուտքագրեք կոդը, որն այժմ ցույց է տալիս նույնականացման հավելվածը։ Դրանից հետո ձեր հաշիվը պաշտպանված կլինի միայն գաղտնաբառով։",
  "tfa-disable-sms-enter-phone-page-desc": "Համոզվելու համար, որ դա դուք եք, կոդ կուղարկենք այս համարին։",
  "tfa-disable-sms-complete-page-desc":
    "Մուտքագրեք ձեր հեռախոսին ուղարկված կոդը։ Դրանից հետո ձեր հաշիվը պաշտպանված կլինի միայն գաղտնաբառով։",
  "tfa-disable-sms-complete-page-note": "Կոդը չե՞ք ստացել։ Դա կարող է մեկ րոպե տևել։",
  "tfa-disable-email-enter-address-page-desc": "Համոզվելու համար, որ դա դուք եք, կոդ կուղարկենք այս հասցեին։",
  "tfa-disable-email-complete-page-desc":
    "Մուտքագրեք ձեզ ուղարկված նամակի կոդը։ Դրանից հետո ձեր հաշիվը պաշտպանված կլինի միայն գաղտնաբառով։",
  "tfa-disable-email-complete-page-note": "Նամակը չե՞ք ստացել։ Ստուգեք նաև սպամի պանակը։",
} satisfies TextTable;
