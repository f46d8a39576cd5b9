import { TextEnum } from "./base-enum";

/**
 * The limits that stop a deposit or a cash-out, as the web API codes them. Their values are powers of two, yet a
 * payment method names one limit at a time. The text form followed by ".desc" is the text key of the limit's message.
 */
export class DepositLimitErrorCode extends TextEnum {
  static readonly NONE = 0;
  static readonly LIMIT_DAILY = 1;
  static readonly LIMIT_WEEKLY = 2;
  static readonly LIMIT_MONTHLY = 4;
  static readonly LIMIT_PS_DAILY = 8;
  static readonly LIMIT_PS_WEEKLY = 16;
  static readonly LIMIT_PS_MONTHLY = 32;
  static readonly LIMIT_WITHDRAW = 64;
  static readonly LIMIT_ALL = 128;
  static readonly NOT_VERIFIED = 256;
  static readonly LIMIT_CGP = 512;
  static readonly LIMIT_POKER_WEEKLY_BLOCK = 1024;
  static readonly LIMIT_POKER_WEEKLY = 2048;
  static readonly LIMIT_SELF_EXCLUDE = 4096;
  static readonly LIMIT_LAST_DEPOSIT_INTERVAL = 65536;
  static readonly WITHDRAWAL_RESTRICTED = 1048576;
  static readonly LIMIT_TFA_REQUIRED = 524288;

  protected readonly texts = {
    [DepositLimitErrorCode.NONE]: "plec-none",
    [DepositLimitErrorCode.LIMIT_DAILY]: "plec-limit-daily",
    [DepositLimitErrorCode.LIMIT_WEEKLY]: "plec-limit-weekly",
    [DepositLimitErrorCode.LIMIT_MONTHLY]: "plec-limit-monthly",
    [DepositLimitErrorCode.LIMIT_PS_DAILY]: "plec-limit-ps-daily",
    [DepositLimitErrorCode.LIMIT_PS_WEEKLY]: "plec-limit-ps-weekly",
    [DepositLimitErrorCode.LIMIT_PS_MONTHLY]: "plec-limit-ps-monthly",
    [DepositLimitErrorCode.LIMIT_WITHDRAW]: "plec-limit-withdraw",
    [DepositLimitErrorCode.LIMIT_ALL]: "plec-limit-all",
    [DepositLimitErrorCode.NOT_VERIFIED]: "plec-not-verified",
    [DepositLimitErrorCode.LIMIT_CGP]: "plec-limit-cgp",
    [DepositLimitErrorCode.LIMIT_POKER_WEEKLY_BLOCK]: "plec-limit-poker-weekly-block",
    [DepositLimitErrorCode.LIMIT_POKER_WEEKLY]: "plec-limit-poker-weekly",
    [DepositLimitErrorCode.LIMIT_SELF_EXCLUDE]: "plec-limit-self-exclude",
    [DepositLimitErrorCode.LIMIT_LAST_DEPOSIT_INTERVAL]: "plec-limit-last-deposit-interval",
    [DepositLimitErrorCode.LIMIT_TFA_REQUIRED]: "plec-limit-tfa-required",
  };
}

declare module "../names/params" {
  interface Params {
    depositLimitErrorCodeEnum: DepositLimitErrorCode;
  }
}
