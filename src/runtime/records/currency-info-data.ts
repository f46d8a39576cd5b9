import { DigitGroupingType } from "../enums/digit-grouping-type";
import { RoundingType } from "../enums/rounding-type";

/** A currency of the operator. */
export interface CurrencyInfoData {
  id: number;
  alias: string;
  /** A code of `MoneyType`. */
  moneyType: number;
  name: string;
  fullName: string;
  isoCode: string;
  /** How an amount is written, with "%1" in the amount's place. */
  format: string;
  decimalSeparator: string;
  digitGroupSeparator: string;
  digitGroupingType: number;
  activateDate: string | false;
  /** Digits of the smallest unit: amounts travel as whole numbers of it. */
  precision: number;
  /** Digits that a player sees. */
  precisionForShow: number;
  roundingType: number;
  /** Bits of `CurrencyFlag`; most of them also stand below. */
  flags: number;
  externalPrecision: number;
  active: boolean;
  allowTableCreation: boolean;
  allowTournamentCreation: boolean;
  allowDeposit: boolean;
  allowP2P: boolean;
  useForRake: boolean;
  activeFlagForAffiliate: boolean;
  isRealMoneyType: boolean;
  isAllowedMoneyType: boolean;
  isPlayMoneyType: boolean;
  allowConvertToPrefered: boolean;
  allowPlayerRejoinLimitation: boolean;
  isSecondPrizeMoneyType: boolean;
  useCasino: boolean;
  useAsDefault: boolean;
  onlyForExchange: boolean;
  isDisplayMoneyType: boolean;
  allowAsPreferred: boolean;
}

export function createCurrencyInfoData(): CurrencyInfoData {
  return {
    id: 0,
    alias: "",
    moneyType: 0,
    name: "",
    fullName: "",
    isoCode: "",
    format: "",
    decimalSeparator: "",
    digitGroupSeparator: "",
    digitGroupingType: DigitGroupingType.NONE,
    activateDate: false,
    precision: 0,
    precisionForShow: 0,
    roundingType: RoundingType.ROUND,
    flags: 0,
    externalPrecision: 0,
    active: false,
    allowTableCreation: false,
    allowTournamentCreation: false,
    allowDeposit: false,
    allowP2P: false,
    useForRake: false,
    activeFlagForAffiliate: false,
    isRealMoneyType: false,
    isAllowedMoneyType: false,
    isPlayMoneyType: false,
    allowConvertToPrefered: false,
    allowPlayerRejoinLimitation: false,
    isSecondPrizeMoneyType: false,
    useCasino: false,
    useAsDefault: false,
    onlyForExchange: false,
    isDisplayMoneyType: false,
    allowAsPreferred: false,
  };
}
