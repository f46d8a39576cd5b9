const SALT_LENGTH = 16;

/**
 * The salt makes a key of its own for every text, so that it may serve as the cipher's starting value, too. Few rounds
 * are enough: the phrases come from the device itself and bind a text to it, they keep no secret from it.
 */
async function createCipher(phrase: string, salt: BufferSource) {
  const raw = await crypto.subtle.importKey("raw", new TextEncoder().encode(phrase), "PBKDF2", false, ["deriveKey"]);
  const derivation = { name: "PBKDF2", hash: "SHA-256", salt, iterations: 1000 };
  const algorithm = { name: "AES-GCM", length: 256 };
  const key = await crypto.subtle.deriveKey(derivation, raw, algorithm, false, ["encrypt", "decrypt"]);
  return [{ name: "AES-GCM", iv: salt }, key] as const;
}

/** The enciphered text as Base64, its salt in front. Browsers offer this on secure pages only. */
export async function encipher(text: string, phrase: string): Promise<string> {
  const salt = crypto.getRandomValues(new Uint8Array(SALT_LENGTH));
  const content = await crypto.subtle.encrypt(...(await createCipher(phrase, salt)), new TextEncoder().encode(text));
  return btoa(String.fromCharCode(...salt, ...new Uint8Array(content)));
}

/** Fails for another phrase, and for a text that somebody has changed. */
export async function decipher(text: string, phrase: string): Promise<string> {
  const bytes = Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
  const cipher = await createCipher(phrase, bytes.subarray(0, SALT_LENGTH));
  return new TextDecoder().decode(await crypto.subtle.decrypt(...cipher, bytes.subarray(SALT_LENGTH)));
}
