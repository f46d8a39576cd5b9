/*
 * Describes the payment methods as plain records and gathers them in two lists, one for deposits
 * and one for withdrawals. A record says how the method is presented, which fields its form has
 * and, where one is given, how the payment ends. Methods that differ only in part come from two
 * small factories, `crypto` and `astroPay`. Some records stand in both lists as the same object,
 * so a change to one of them shows on both sides. All of it is built while the module loads, so
 * each constant has to stand above the first one that uses it.
 */
import { amount, createLogo, createQrCode, type Method, select, text } from "./method";

/**
 * One array, shared by several methods and handed both to `moneyTypes` and to `amount`, so that a
 * method's list and its form start from the same currencies. Adding a code here changes all of
 * those methods at once.
 */
const EUROPE = ["EUR", "USD"];

/**
 * Fields from `amount` lie at the top level of `parameters`, while the method's own fields sit in
 * a group below it.
 */
const card: Method = {
  id: "card",
  attributes: { label: "Debit card", moneyTypes: EUROPE },
  parameters: {
    ...amount(EUROPE),
    card: { number: text("cardNumber", "Card number"), holder: text("cardHolder", "Name on the card") },
  },
};

/**
 * The currencies are written out twice, once for the attributes and once for the amount, and have
 * to be changed together.
 */
export const bank: Method = {
  id: "bank",
  attributes: {
    label: "Bank transfer",
    moneyTypes: ["EUR", "USD", "INR"],
    description: "Use an account in your own name. It takes one or two working days.",
  },
  parameters: { ...amount(["EUR", "USD", "INR"]), bank: { account: text("account", "Account number") } },
};

/**
 * The key of the group is `voucher`, although the id is `vouchers`. The presets repeat the path of
 * the field, `voucher.shop`, and their values are keys of its options, so renaming the group or an
 * option means changing the presets too. They leave `code` open, as it differs with each voucher.
 */
const voucher: Method = {
  id: "vouchers",
  attributes: { label: "Vouchers", moneyTypes: ["EUR"] },
  parameters: {
    ...amount(["EUR"]),
    voucher: {
      shop: select("shop", "Shop", { kiosk: "Kiosk", post: "Post office" }),
      code: text("voucherCode", "Voucher code"),
    },
  },
  presets: [
    { id: "kiosk", label: "Voucher from a kiosk", parameters: { voucher: { shop: "kiosk" } } },
    { id: "post", label: "Voucher from the post office", parameters: { voucher: { shop: "post" } } },
  ],
};

/** Its page opens in a window of its own. */
export const wallet: Method = {
  id: "wallet",
  attributes: { label: "E-wallet", moneyTypes: ["EUR", "USD", "INR"], logo: createLogo("wallet", "#5b3fd1") },
  parameters: amount(["EUR", "USD", "INR"]),
  ending: { type: "redirect" },
};

/** Its page is shown in a frame. */
const onlineBank: Method = {
  id: "online-bank",
  attributes: { label: "Online banking", moneyTypes: ["EUR"], logo: createLogo("e·bank", "#0b7a5c") },
  parameters: amount(["EUR"]),
  ending: { type: "iframe" },
};

/**
 * Only the currency is picked from `amount`, so these forms do not ask for a sum. `attributes` is
 * spread last and would win over `label` and `moneyTypes` if it named them.
 */
const crypto = (id: string, label: string, attributes: object): Method => ({
  id,
  attributes: { label, moneyTypes: ["EUR", "USD", "BTC"], ...attributes },
  parameters: { moneyType: amount(["EUR", "USD", "BTC"]).moneyType },
});

/**
 * The three show the different forms of `address`: one for each currency, a single string, and a
 * map that covers only some of the currencies offered.
 */
const cryptoMethods = [
  crypto("bitcoin", "Bitcoin", {
    description: "What you send is exchanged when it arrives.",
    address: {
      EUR: "bc1qstandinforplaygroundonlyeur0x8m2k",
      USD: "bc1qstandinforplaygroundonlyusd7w3ta9",
      BTC: "bc1qstandinforplaygroundonlybtc5zq4nl",
    },
  }),
  crypto("litecoin", "Litecoin", {
    address: "ltc1qstandinforplaygroundonly4rk7",
    qrCode: createQrCode(
      "8ucxof 4j5hs1 6gqo9p 6hamot 6gc319 4ilnwh 8tz2pr qebk 6crd57 4g28kx 4p4erg 4wqyia 11qcr2 7hvdc5 21vgrn 7ek1u2 " +
        "7flb5m 46u1m2 4pqlr0 ai2x8 43d2ba yxaz 8tv6fq 4j9dsj 6gdfxy 6hd8l1 6gyzs1 4ir4i2 8u6scy",
    ),
  }),
  // There is no address for dollars and bitcoins.
  crypto("dogecoin", "Dogecoin", { address: { EUR: "DStandInForPlaygroundOnly9Yx3" } }),
];

/**
 * The keys are the values of the country field and also the keys of `banks`, so the codes in both
 * have to match.
 */
const COUNTRIES = { AR: "Argentina", BR: "Brazil", IE: "Ireland" };

/**
 * By country code, then by the id of the bank. A logo may be missing, as it is for bank 11.
 */
const banks = {
  AR: { 10: { name: "Banco del Sur", logo: createLogo("Sur", "#1b75bb") }, 11: { name: "Banco Rosario" } },
  BR: { 20: { name: "Banco Verde", logo: createLogo("Verde", "#178a3c") } },
};

/** Its form knows the banks of each country. Ireland has none. */
const astroPay = (parameters: Method["parameters"]): Method => ({
  id: "astro-pay",
  attributes: { label: "Bank in Latin America", moneyTypes: EUROPE, banks },
  parameters: { ...amount(EUROPE), ...parameters },
});

const country = select("country", "Country", COUNTRIES);
/**
 * It starts without options because they depend on the country. The choices travel in the
 * attribute `banks` instead.
 */
const countryBank = select("bank", "Bank", {});

/** Its form shows every field that must be filled in, also those that others keep apart. */
const algocharge: Method = {
  id: "algocharge",
  attributes: { label: "Prepaid card", moneyTypes: EUROPE },
  parameters: {
    ...amount(EUROPE),
    tfaCode: text("tfaCode", "Code on the back"),
    algocharge: { number: text("number", "Card number"), note: text("note", "Note", { required: false }) },
  },
};

const apcopay: Method = {
  id: "apcopay",
  attributes: { label: "Cards and wallets", moneyTypes: EUROPE, logo: createLogo("cards", "#a34a12") },
  parameters: { ...amount(EUROPE), apcopay: { email: text("email", "E-mail") } },
  ending: { type: "sent-form", target: "_blank" },
};

const utorg: Method = {
  id: "utorg",
  attributes: { label: "Buy with cryptocurrency", moneyTypes: EUROPE },
  parameters: amount(EUROPE),
  ending: { type: "redirect" },
};

/**
 * It has no fields at all, not even an amount: all there is to know is the markup in `textInfo`.
 */
const cash: Method = {
  id: "cash-desk",
  attributes: {
    label: "Cash at a club",
    moneyTypes: ["EUR"],
    textInfo:
      "<p>Bring your <b>identity card</b> to one of our clubs:</p><ul><li>Galway, 12 Quay Street</li>" +
      '<li>Dublin, 3 Dock Road</li></ul><p><a href="https://example.com/clubs">All clubs</a></p>',
  },
  parameters: {},
};

/** Players elsewhere are not offered it. */
const pix: Method = {
  id: "brazil",
  attributes: { label: "Instant transfer in Brazil", moneyTypes: EUROPE, allowedCountries: ["br"] },
  parameters: { ...amount(EUROPE), taxNumber: text("taxNumber", "Tax number", { pattern: "\\d{11}" }) },
};

/**
 * Here the fields of `astroPay` are nested in a group named after its id.
 */
export const usualDeposits = [
  card,
  bank,
  voucher,
  wallet,
  onlineBank,
  ...cryptoMethods,
  astroPay({ "astro-pay": { country, bank: countryBank } }),
  algocharge,
  apcopay,
  utorg,
  cash,
  pix,
];

/**
 * The same two fields lie directly beside the amount here, so both layouts of the form occur. Each
 * call makes a new record, and the two share their id.
 */
export const usualWithdrawals = [bank, wallet, astroPay({ country, bank: countryBank }), algocharge, pix];
