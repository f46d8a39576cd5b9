/** Dial codes of countries whose own numbers may begin with 0. */
const WITH_ZERO = ["39", "225", "226", "229", "241", "242", "378"];

/** What is sure to be no part of a number, where it is not a 0. No number of Russia begins with 89, but some do with 81. */
const SURE_PREFIXES: Readonly<Record<string, RegExp>> = { 7: /^8(?=9|7[0456])/, 36: /^06?(?=\d)/ };

/** What people at home may dial before a number besides that, or from abroad before that of a mobile phone. */
const HOME_PREFIXES: Readonly<Record<string, string>> = {
  7: "8",
  52: "1|4[45]",
  54: "9",
  370: "8",
  374: "8",
  375: "8",
  380: "8",
  998: "8",
};

/** The dial code of the Bahamas is 1242, but there 242 is an area, with which people write their numbers. */
const getHomePrefix = (dialCode: string): string =>
  HOME_PREFIXES[dialCode] ?? (/^1\d{3}$/.test(dialCode) ? dialCode.slice(1) : "0");

/** Whole numbers of countries where not all mobile phones have equally long ones. */
const SHORTER: Readonly<Record<string, RegExp>> = {
  39: /^3\d{8,}$/,
  43: /^6\d{8,}$/,
  // Those of 015 and 0176 have 11 digits.
  49: /^1(?!5|76)\d{9}$/,
  // Those of 011 have 10 digits.
  60: /^1[02-46-9]\d{7}$/,
  62: /^8\d{8,}$/,
  64: /^2\d{7,}$/,
  358: /^[45]\d{7,}$/,
  372: /^5\d{6,}$/,
  381: /^6\d{7,}$/,
  385: /^9\d{7,}$/,
};

/** A number in the format of its country, without the free places at its end if it is whole. */
export function endNumber(text: string, dialCode: string): string {
  const number = text.replace(/\D/g, "").slice(dialCode.length);
  return SHORTER[dialCode]?.test(number) ? text.replace(/\D+$/, "") : text;
}

/**
 * What stands behind the dial code of a number that is written as somebody dials it, at home or abroad. One that is still
 * being typed is read as far as it is clear: "0" may become "07700" or "0044". One that is too long stays so: without its end
 * it would be somebody else's. Undefined if it is no number of the country. Without a dial code any number that fits will do.
 */
export function readDialledNumber(text: string, dialCode: string, room: number): string | undefined {
  const digits = text.replace(/\D/g, "");
  // No dial code begins with 0: such a plus is only the field's own.
  const hasPlus = /^\D*\+/.test(text) && !digits.startsWith("0");
  if (!hasPlus && !digits.startsWith("00")) {
    return readAtHome(digits, dialCode, room);
  }
  const number = hasPlus ? digits : digits.slice(2);
  if (number.startsWith(dialCode)) {
    return readAtHome(number.slice(dialCode.length), dialCode, room);
  }
  return dialCode.startsWith(number) ? digits : undefined;
}

function readAtHome(digits: string, dialCode: string, room: number): string | undefined {
  const hasZero = !dialCode || WITH_ZERO.includes(dialCode);
  const number = hasZero ? digits : digits.replace(SURE_PREFIXES[dialCode] ?? /^0(?=\d)/, "");
  if (number.length <= room) {
    return number;
  }
  if (!dialCode) {
    return undefined;
  }
  // Only now it is clear that something else stands before the number. 011 is how North America dials a plus.
  const prefix = new RegExp(`^(?:(?:0?11)?${dialCode}|0|${getHomePrefix(dialCode)})`);
  const rest = number.replace(prefix, "");
  // Kazakhstan's numbers begin with the 7 of its dial code: one digit too many is no reason to take it away.
  const isNumber = rest !== number && !(dialCode === "7" && rest.startsWith("0"));
  return isNumber ? readAtHome(rest, dialCode, room) : number;
}
