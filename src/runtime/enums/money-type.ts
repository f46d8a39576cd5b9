import { TextEnum } from "./base-enum";

/**
 * The kinds of money by the codes of the web API. Which currency a code stands for is the operator's: the list of
 * currencies tells. The text form, such as "mt-money-01", is the key of the currency's texts.
 */
export class MoneyType extends TextEnum {
  static readonly UNKNOWN = 95;
  /** Tournament chips: whole ones, whatever a currency says. */
  static readonly TOURNAMENT = 84;
  static readonly MONEY_01 = 82;
  static readonly MONEY_02 = 102;
  static readonly MONEY_03 = 103;
  static readonly MONEY_04 = 104;
  static readonly MONEY_05 = 105;
  static readonly MONEY_06 = 106;
  static readonly MONEY_07 = 107;
  static readonly MONEY_08 = 108;
  static readonly MONEY_09 = 109;
  static readonly MONEY_10 = 110;
  static readonly MONEY_11 = 111;
  static readonly MONEY_12 = 113;
  static readonly MONEY_13 = 115;
  static readonly MONEY_14 = 117;
  static readonly MONEY_15 = 118;
  static readonly MONEY_16 = 119;
  static readonly MONEY_17 = 80;
  static readonly MONEY_18 = 65;
  static readonly MONEY_19 = 66;
  static readonly MONEY_20 = 67;
  static readonly MONEY_21 = 68;
  static readonly MONEY_22 = 69;
  static readonly MONEY_23 = 120;
  static readonly MONEY_24 = 121;
  static readonly MONEY_25 = 122;
  static readonly MONEY_26 = 49;
  static readonly MONEY_27 = 50;
  static readonly MONEY_28 = 51;
  static readonly MONEY_29 = 52;
  static readonly MONEY_30 = 53;
  static readonly MONEY_31 = 54;
  static readonly MONEY_32 = 55;
  static readonly MONEY_33 = 56;
  static readonly MONEY_34 = 57;
  static readonly MONEY_35 = 48;
  static readonly MONEY_36 = 33;
  static readonly MONEY_37 = 64;
  static readonly MONEY_38 = 35;
  static readonly MONEY_39 = 36;
  static readonly MONEY_40 = 37;
  static readonly MONEY_41 = 94;
  static readonly MONEY_42 = 38;
  static readonly MONEY_43 = 42;
  static readonly MONEY_44 = 60;
  static readonly MONEY_45 = 62;
  static readonly MONEY_46 = 45;
  static readonly MONEY_47 = 43;
  static readonly MONEY_48 = 61;
  static readonly MONEY_49 = 59;
  static readonly MONEY_50 = 58;
  static readonly MONEY_51 = 63;
  static readonly MONEY_52 = 44;

  protected readonly texts = TEXTS;
}

const TEXTS: Record<number, string> = Object.fromEntries(
  Object.entries(MoneyType)
    .filter(([, code]) => typeof code === "number")
    .map(([name, code]) => [code, `mt-${name.toLowerCase().replace("_", "-")}`]),
);

declare module "../names/params" {
  interface Params {
    moneyTypeEnum: MoneyType;
  }
}
