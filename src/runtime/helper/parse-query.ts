/** What a query holds: texts, nested as the brackets in their names say. */
export interface Query {
  [name: string]: string | Query | Array<string | Query>;
}

export interface QueryOptions {
  /** The highest index that makes a list; above it, a record with the indices as names. */
  arrayLimit?: number;
  ignoreQueryPrefix?: boolean;
  parseArrays?: boolean;
}

/** More than any page of ours asks for: what goes beyond is somebody trying how much the page can bear. */
const MAX_PARAMS = 1000;
const MAX_DEPTH = 5;

/**
 * Reads a query with bracketed names: `a[b]=1` gives a record, `a[]=1&a[]=2` and `a=1&a=2` give a list. The records
 * have no prototype, so that no name in an address means more than a name.
 */
export function parseQuery(
  text: string,
  { arrayLimit = 3, ignoreQueryPrefix = true, parseArrays = true }: QueryOptions = {},
): Query {
  const root = record();
  // Records that have grown by themselves: they are lists however long they are.
  const lists = new Set<Query>();
  for (const pair of (ignoreQueryPrefix ? text.replace(/^\?/, "") : text).split("&", MAX_PARAMS)) {
    const end = pair.indexOf("=");
    const path = toPath(decode(end < 0 ? pair : pair.slice(0, end)));
    if (path[0] && !path.includes("__proto__")) {
      put(root, path, end < 0 ? "" : decode(pair.slice(end + 1)), lists);
    }
  }
  return parseArrays ? (toLists(root, arrayLimit, lists) as Query) : root;
}

function record(members: Query = {}): Query {
  return Object.assign(Object.create(null), members);
}

/** "a[b][]" gives a, b and an empty name; what lies too deep stays one name. */
function toPath(name: string): string[] {
  const start = name.indexOf("[");
  const brackets = (start >= 0 && name.slice(start).match(/\[[^[\]]*\]/g)) || [];
  if (brackets.length === 0) {
    return [name];
  }
  const path = [name.slice(0, start), ...brackets.slice(0, MAX_DEPTH).map((bracket) => bracket.slice(1, -1))];
  const rest = brackets.slice(MAX_DEPTH).join("");
  return [...path, ...(rest ? [rest] : [])].slice(path[0] ? 0 : 1);
}

function put(root: Query, path: string[], value: string, lists: Set<Query>): void {
  let target = root;
  path.forEach((part, index) => {
    const name = part || String(Object.keys(target).length);
    if (!part) {
      lists.add(target);
    }
    const known = target[name];
    if (index < path.length - 1) {
      const next = typeof known === "object" ? (known as Query) : record(known === undefined ? {} : { 0: known });
      target[name] = next;
      target = next;
    } else if (known === undefined) {
      target[name] = value;
    } else {
      const list = typeof known === "object" ? (known as Query) : record({ 0: known });
      list[Object.keys(list).length] = value;
      lists.add(list);
      target[name] = list;
    }
  });
}

/** Turns the records whose names are positions into lists, from the inside out. */
function toLists(value: Query[string], limit: number, lists: Set<Query>): Query[string] {
  if (typeof value === "string") {
    return value;
  }
  const members = value as Query;
  const names = Object.keys(members);
  for (const name of names) {
    members[name] = toLists(members[name] as Query, limit, lists);
  }
  const positions = names.length > 0 && names.every((name) => /^\d+$/.test(name));
  const isList = positions && (lists.has(members) || names.every((name) => Number(name) <= limit));
  return isList ? names.map((name) => members[name] as string | Query) : members;
}

function decode(text: string): string {
  const spaced = text.replaceAll("+", " ");
  try {
    return decodeURIComponent(spaced);
  } catch {
    return spaced;
  }
}
