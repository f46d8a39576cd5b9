/** What the page asks of the native client. */
export interface Command {
  type: string;
  fields: Record<string, string>;
}

const SCHEME = "poker://";

const TICKET = ["id", "name", "expirationDate", "status", "amount", "moneyType", "isConvertible"];

/**
 * The fields of commands that carry free text. Values are not encoded, so an "&" and a "=" inside a text look like
 * the next field; only the names tell them apart.
 */
const FIELDS = new Map([
  ["show-confirm", ["id", "title", "content", "confirmText", "cancelText"]],
  ["storage-set", ["key", "value", "protect"]],
  ["storage-get", ["key"]],
  ["use-ticket", TICKET],
  ["redeem-ticket", TICKET],
  ["open-link", ["url", "target"]],
  ["on-casino-game-selected", ["id", "title", "isDemo", "launchOptions", "currency", "openInCasinoGameList"]],
  ["open-iframe", ["url", "className"]],
  ["show-application-page", ["pageType", "opt"]],
]);

/** Addresses and kept values stand as they are. In all other texts an "&" that looks like the next field is written "%26". */
const VERBATIM = ["open-link", "open-iframe", "storage-set"];

/** Reads the address of a command; undefined for any other address. */
export function parseCommand(address: string): Command | undefined {
  if (!address.startsWith(SCHEME)) {
    return undefined;
  }
  const [type, rest] = cut(address.slice(SCHEME.length), "/");
  if (type === "alert") {
    const [text, title] = cut(rest, "//");
    return { type, fields: { text: text.replaceAll("%2F", "/"), title } };
  }
  if (type === "copy-to-clipboard") {
    return { type, fields: { text: rest } };
  }
  const fields = rest.startsWith("?") ? parseQuery(rest.slice(1), FIELDS.get(type)) : {};
  if (!VERBATIM.includes(type)) {
    for (const [name, value] of Object.entries(fields)) {
      fields[name] = value.replaceAll("%26", "&");
    }
  }
  return { type, fields };
}

function parseQuery(query: string, names?: readonly string[]): Record<string, string> {
  const fields: Record<string, string> = {};
  let last: string | undefined;
  for (const piece of query.split("&")) {
    const [name, value] = cut(piece, "=");
    const startsField = piece.includes("=") && !Object.hasOwn(fields, name) && (names?.includes(name) ?? true);
    if (startsField || last === undefined) {
      fields[name] = value;
      last = name;
    } else {
      fields[last] += `&${piece}`;
    }
  }
  return fields;
}

function cut(text: string, separator: string): [string, string] {
  const at = text.indexOf(separator);
  return at < 0 ? [text, ""] : [text.slice(0, at), text.slice(at + separator.length)];
}
