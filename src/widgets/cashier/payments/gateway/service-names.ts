/**
 * What banks and payment services call themselves, in every language, by the codes that are sent. The order of the codes is
 * that of the choices.
 */
const SKRILL_QCO = {
  CREDITCARD: "Credit Card",
  VISA: "Visa",
  MASTERCARD: "Mastercard",
  MAESTRO: "Maestro",
  VISA_ELECTRON: "Visa Electron",
  AMERICAN_EXPRESS: "American Express",
  DINERS: "Diners Club",
  JCB: "JCB",
  CARTE_BLEUE: "Carte Bleue",
  DANKORT: "Dankort",
  POSTE_PAY: "Postepay",
  CARTESI: "CartaSi",
  SKRILLDIGITALWALLET: "Skrill",
  NETELLER: "Neteller",
  PAYSAFECARD: "paysafecard",
  RESURS: "Resurs Bank",
  RAPIDTRANSFER: "Rapid Transfer",
  GIROPAY: "giropay",
  DIRECTDEBIT: "Direct Debit",
  SOFORT: "Sofort",
  IDEAL: "iDEAL",
  EPS: "eps",
  POLI: "POLi",
  PRZELEWY24: "Przelewy24",
  EPAY: "ePay.bg",
  TRUSTLY: "Trustly",
  ALIPAY: "Alipay",
  ASTROPAYONLINEBANKTRANSFER: "AstroPay Online Bank Transfer",
  ASTROPAYOFFLINEBANKTRANSFER: "AstroPay Offline Bank Transfer",
  ASTROPAYCASH: "AstroPay Cash",
  UNIONPAY: "UnionPay",
  NORDEASOLO: "Nordea Solo",
};

/**
 * A key here serves three ends: it joins the type of codes, the default list of choices and the
 * text key of the name. Renaming one therefore changes all three. Codes belong to their own table:
 * Neteller is NT here but NETELLER above.
 */
const APCO = {
  PAYKASA: "Paykasa",
  NT: "Neteller",
  PAYSAFECARD: "paysafecard",
  ECOW: "ecoPayz Wallet",
  ECOPAYZ: "ecoPayz",
  PAYPAL: "PayPal",
  ICARD: "iCard",
  SOFORT: "Sofort",
  SKRILL: "Skrill",
  GIROPAY: "giropay",
  IDEAL: "iDEAL",
  PROCESSINGCOM: "Processing.com",
  ELEGROCRYPTO: "Elegro Crypto",
  VENUSPOINT: "Venus Point",
  INOVAPAY: "Inovapay",
  INOVAPAYWALLET: "Inovapay Wallet",
  PAYDOO: "Paydoo",
  APG: "APG",
  APGDIRECT: "APG Direct",
  WONDERLANDPAY: "Wonderland Pay",
  XPATE: "xpate",
  XENTUM: "Xentum",
  STRAAL: "Straal",
  FLEXEPIN: "Flexepin",
  NEOSURF: "Neosurf",
  JNET: "J-Net",
};

/** Banks by the currency that they pay in. */
const HELP_2_PAY = {
  MYR: {
    MBB: "Maybank",
    PBB: "Public Bank",
    CIMB: "CIMB Bank",
    HLB: "Hong Leong Bank",
    RHB: "RHB Bank",
    AMB: "AmBank",
    BIMB: "Bank Islam",
  },
  THB: {
    KKR: "Kasikornbank",
    BBL: "Bangkok Bank",
    SCB: "Siam Commercial Bank",
    KTB: "Krungthai Bank",
    BOA: "Bank of Ayudhya (Krungsri)",
    GSB: "Government Savings Bank",
    PPTP: "PromptPay",
    TMB: "TMBThanachart Bank",
    CIMBT: "CIMB Thai Bank",
    KNK: "Kiatnakin Phatra Bank",
  },
  VND: {
    TCB: "Techcombank",
    SACOM: "Sacombank",
    VCB: "Vietcombank",
    ACB: "Asia Commercial Bank",
    DAB: "DongA Bank",
    VTB: "VietinBank",
    BIDV: "BIDV",
    EXIM: "Eximbank",
  },
  IDR: {
    BCA: "Bank Central Asia",
    BNI: "Bank Negara Indonesia",
    BRI: "Bank Rakyat Indonesia",
    MDR: "Bank Mandiri",
    CIMBN: "CIMB Niaga",
  },
  PHP: { BDO: "BDO Unibank", MTB: "Metrobank" },
};

/**
 * Taken from the table, so a code that is added or removed there changes the type with it.
 */
export type SkrillQcoService = keyof typeof SKRILL_QCO;
export type ApcoService = keyof typeof APCO;
/**
 * First each currency is mapped to the union of its bank codes, then the lookup by all currencies
 * joins these into one union. A plain keyof over the joined bank tables would leave just the codes
 * that all currencies share, which is none. The currency is lost on the way: "MBB" also passes the
 * type check in a list for THB.
 */
export type Help2PayService = { [C in keyof typeof HELP_2_PAY]: keyof (typeof HELP_2_PAY)[C] }[keyof typeof HELP_2_PAY];

/**
 * Object.keys is typed as string[], so the cast restores the codes. It holds as long as a table
 * has no keys beyond its type. Order is that of writing, except that a code made of digits alone
 * would move to the front.
 */
const keys = <K extends string>(table: Readonly<Record<K, unknown>>) => Object.keys(table) as K[];

/** What players can choose from, unless an operator offers less. */
export const services = {
  skrillQCOServices: keys(SKRILL_QCO),
  apcoServices: keys(APCO),
  help2PayServices: Object.fromEntries(
    Object.entries(HELP_2_PAY).map(([currency, banks]) => [currency, Object.keys(banks)]),
  ) as Partial<Record<CashierCurrencyCode, Help2PayService[]>>,
};

/**
 * Prefix "pw-cashier-apco-service-" and code NT give the key "pw-cashier-apco-service-NT" with the
 * text "Neteller". The prefixes keep tables apart once they are spread into one object: SOFORT
 * stands in two of them. Banks of all currencies share one prefix, so their codes must differ
 * across currencies, as CIMB, CIMBT and CIMBN do; otherwise the later name would replace the
 * earlier.
 */
const toTexts = <P extends string, C extends string>(prefix: P, names: Readonly<Record<C, string>>) =>
  Object.fromEntries(Object.entries(names).map(([code, name]) => [prefix + code, name])) as Record<`${P}${C}`, string>;

/** The names by text key: an operator may call a service differently. */
export const serviceTexts = {
  ...toTexts("pw-cashier-skrillqco-service-", SKRILL_QCO),
  ...toTexts("pw-cashier-apco-service-", APCO),
  ...toTexts(
    "pw-cashier-h2p-service-",
    Object.assign({}, ...Object.values(HELP_2_PAY)) as Record<Help2PayService, string>,
  ),
};

/** Currencies that the settings of the cashier name. */
export type CashierCurrencyCode =
  | "PLAY"
  | "CGP"
  | "CUSTOM1"
  | "USD"
  | "RUB"
  | "EUR"
  | "TRY"
  | "INR"
  | "MYR"
  | "THB"
  | "VND"
  | "IDR"
  | "PHP"
  | "MNT"
  | "CMP";

/**
 * These names must match the keys of `services`, which are spread into the scope's params. A
 * currency without an entry, such as USD by default, gives undefined rather than an empty list.
 */
declare module "../../../../runtime/names/params" {
  interface Params {
    skrillQCOServices: readonly SkrillQcoService[];
    apcoServices: readonly ApcoService[];
    /** The banks that each currency is paid through. */
    help2PayServices: Readonly<Partial<Record<CashierCurrencyCode, readonly Help2PayService[]>>>;
  }
}
