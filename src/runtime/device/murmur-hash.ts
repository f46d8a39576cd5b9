/**
 * Hashes a text in blocks of sixteen bytes, each read as two words that are mixed into two 64-bit
 * halves; the halves feed each other, and a last scrambling spreads every bit. A bigint has no
 * fixed width, so products, sums and left shifts are cut back to 64 bits.
 */
const C1 = 0x87c37b91114253d5n;
const C2 = 0x4cf5ad432745937fn;

const low64 = (value: bigint) => BigInt.asUintN(64, value);
const rotate = (value: bigint, bits: bigint) => low64(value << bits) | (value >> (64n - bits));

/** Up to eight bytes, the lowest first. */
const readWord = (bytes: Uint8Array) => bytes.reduceRight((word, byte) => (word << 8n) | BigInt(byte), 0n);
const mixLow = (word: bigint) => low64(rotate(low64(word * C1), 31n) * C2);
const mixHigh = (word: bigint) => low64(rotate(low64(word * C2), 33n) * C1);

function finish(hash: bigint): bigint {
  const mixed = low64((hash ^ (hash >> 33n)) * 0xff51afd7ed558ccdn);
  const again = low64((mixed ^ (mixed >> 33n)) * 0xc4ceb9fe1a85ec53n);
  return again ^ (again >> 33n);
}

/** MurmurHash3 x64 128 of a text's UTF-8 form, as 32 hexadecimal digits. Quick and even, but no secret keeps it. */
export function murmurHash(text: string): string {
  const bytes = new TextEncoder().encode(text);
  let low = 0n;
  let high = 0n;
  let position = 0;
  // Leaves `position` at the first byte outside a full block: 20 bytes stop it at 16, with a tail
  // of four.
  for (; position + 16 <= bytes.length; position += 16) {
    low = rotate(low ^ mixLow(readWord(bytes.subarray(position, position + 8))), 27n);
    low = low64((low + high) * 5n + 0x52dce729n);
    high = rotate(high ^ mixHigh(readWord(bytes.subarray(position + 8, position + 16))), 31n);
    high = low64((high + low) * 5n + 0x38495ab5n);
  }
  const length = BigInt(bytes.length);
  // A missing tail reads as 0n and mixes to 0n, so then the length alone counts.
  low ^= mixLow(readWord(bytes.subarray(position, position + 8))) ^ length;
  high ^= mixHigh(readWord(bytes.subarray(position + 8))) ^ length;
  low = low64(low + high);
  high = finish(low64(high + low));
  low = low64(finish(low) + high);
  // Padding keeps leading zeros.
  return [low, low64(high + low)].map((word) => word.toString(16).padStart(16, "0")).join("");
}
