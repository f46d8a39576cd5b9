import { TextEnum } from "./base-enum";

/** The second factors. The text form of a method is also the text key of its name. */
export class TfaType extends TextEnum {
  static readonly UNKNOWN = 95;
  static readonly SMS = 83;
  static readonly EMAIL = 69;
  static readonly GOOGLE_AUTHENTICATOR = 71;
  static readonly ONE_TIME_PASSWORD = 84;

  protected readonly texts = {
    [TfaType.UNKNOWN]: "tfa-unknown",
    [TfaType.SMS]: "tfa-sms",
    [TfaType.EMAIL]: "tfa-email",
    [TfaType.GOOGLE_AUTHENTICATOR]: "tfa-google-authenticator",
    [TfaType.ONE_TIME_PASSWORD]: "tfa-one-time-password",
  };
}

declare module "../names/params" {
  interface Params {
    tfaTypeEnum: TfaType;
  }
}
