import { createHmac, randomInt } from "node:crypto";

const BASE32 = "ABCDEFGHIJKLMNOPQRSTUVWXYZ234567";

/** A key that an authenticator app can take over, by its picture or by hand. */
export const createAppKey = () => Array.from({ length: 32 }, () => BASE32[randomInt(32)]).join("");

function readAppKey(key: string): Buffer {
  const bits = Array.from(key, (letter) => BASE32.indexOf(letter).toString(2).padStart(5, "0")).join("");
  return Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2)));
}

/** Apps make a new code every half minute. */
export const getAppStep = () => Math.floor(Date.now() / 30_000);

/** The code that any authenticator app shows for a key. */
export function createAppCode(key: string, step = getAppStep()): string {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(step));
  const hash = createHmac("sha1", readAppKey(key)).update(counter).digest();
  const number = hash.readUInt32BE(hash[19]! & 15) & 0x7fffffff;
  return String(number % 1_000_000).padStart(6, "0");
}
