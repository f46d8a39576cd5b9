/*
 * Names the pages of the two-factor widgets and tells from a page's name which method and purpose
 * it belongs to. Six checks go by the start of the name and one by the whole name, so renaming a
 * page can move it to another group or out of all of them.
 */
import { BaseEnum } from "./base-enum";

/** The pages of the two-factor widgets. */
export class PokerWidgetTfaPage extends BaseEnum {
  static readonly OPERATIONS_PAGE = "tfa-operations-page";
  /**
   * The general pages, this one, "tfa-operations-page" and "tfa-disable", name no method and so
   * belong to no group.
   */
  static readonly ENABLE_PAGE = "tfa-enable-page";
  static readonly ENABLE_SMS_ENTER_PHONE_PAGE = "tfa-enable-sms-enter-phone-page";
  static readonly ENABLE_SMS_ENTER_CODE_PAGE = "tfa-enable-sms-enter-code-page";
  static readonly ENABLE_SMS_COMPLETE_PAGE = "tfa-enable-sms-complete-page";
  static readonly ENABLE_EMAIL_ENTER_ADDRESS_PAGE = "tfa-enable-email-enter-address-page";
  static readonly ENABLE_EMAIL_ENTER_CODE_PAGE = "tfa-enable-email-enter-code-page";
  static readonly ENABLE_EMAIL_COMPLETE_PAGE = "tfa-enable-email-complete-page";
  static readonly ENABLE_GOOGLE_DOWNLOAD_APP_PAGE = "tfa-enable-google-download-app-page";
  static readonly ENABLE_GOOGLE_SCAN_QR_PAGE = "tfa-enable-google-scan-qr-page";
  static readonly ENABLE_GOOGLE_COMPLETE_PAGE = "tfa-enable-google-complete-page";
  static readonly DISABLE_PAGE = "tfa-disable";
  static readonly DISABLE_SMS_ENTER_PHONE_PAGE = "tfa-disable-sms-enter-phone-page";
  static readonly DISABLE_SMS_COMPLETE_PAGE = "tfa-disable-sms-complete-page";
  static readonly DISABLE_EMAIL_ENTER_ADDRESS_PAGE = "tfa-disable-email-enter-address-page";
  static readonly DISABLE_EMAIL_COMPLETE_PAGE = "tfa-disable-email-complete-page";
  static readonly DISABLE_GOOGLE_COMPLETE_PAGE = "tfa-disable-google-complete-page";
  /**
   * It starts unlike the others, so none of the prefix checks matches it.
   */
  static readonly OPERATIONS_VERIFY_CODE_PAGE = "poker-widget-tfa-operations-verify-code-page";

  // The pages of one method and purpose are named alike.
  isEnableTfaSmsPage(page: string): boolean {
    // The prefix ends after the method, so "tfa-enable-page" does not match. A name that is not
    // listed above matches too if it starts this way.
    return page.startsWith("tfa-enable-sms-");
  }

  isEnableTfaEmailPage(page: string): boolean {
    return page.startsWith("tfa-enable-email-");
  }

  isEnableTfaGooglePage(page: string): boolean {
    return page.startsWith("tfa-enable-google-");
  }

  /** The page that confirms a change of the protected operations by a code. */
  isChangeTfaOperationsPage(page: string): boolean {
    return page === PokerWidgetTfaPage.OPERATIONS_VERIFY_CODE_PAGE;
  }

  isDisableTfaSmsPage(page: string): boolean {
    return page.startsWith("tfa-disable-sms-");
  }

  isDisableTfaEmailPage(page: string): boolean {
    return page.startsWith("tfa-disable-email-");
  }

  /**
   * One listed page matches, the completing one; SMS and email have two each.
   */
  isDisableTfaGooglePage(page: string): boolean {
    return page.startsWith("tfa-disable-google-");
  }
}

declare module "../names/params" {
  interface Params {
    pokerWidgetTfaPageEnum: PokerWidgetTfaPage;
  }
}
