import { HandledError } from "../../runtime/errors";
import type { RegistryAccess, ScopeAccess } from "../../runtime/registry-access";

/** Would run in our page, show what is on the device, or command the native client. */
const REFUSED = ["javascript", "data", "vbscript", "blob", "file", "filesystem", "content", "poker"];

/** Phones turn an "intent:" into another address, whose scheme stands behind the "#": "intent://pay#Intent;scheme=bank;end". */
const getIntendedSchemes = ({ protocol, hash }: URL): string[] =>
  protocol === "intent:" ? new URLSearchParams(hash.replaceAll(";", "&")).getAll("scheme") : [];

/**
 * Where an address from outside leads. A window may also open the app of a bank, and a form goes to where it is posted. A
 * script comes by https, unless the page itself does not: on an open line anybody could put in one of theirs.
 */
export type Place = "window" | "frame" | "form" | "script";

const isAllowed = (url: URL, place: Place): boolean => {
  const { protocol } = url;
  if (place === "window") {
    const schemes = [protocol.slice(0, -1), ...getIntendedSchemes(url)];
    return !schemes.some((scheme) => REFUSED.includes(scheme.trim().toLowerCase()));
  }
  return protocol === "https:" || (protocol === "http:" && (place !== "script" || location.protocol === "http:"));
};

/** An address from outside that may lead there. For any other one the player reads that it is not opened. */
export function checkAddress(page: RegistryAccess, address: unknown, place: Place): string {
  if (address && typeof address === "string" && URL.canParse(address, location.href)) {
    const url = new URL(address, location.href);
    if (isAllowed(url, place)) {
      return url.href;
    }
  }
  throw new HandledError(page.getLocalizedString("pw-address-refused"));
}

/**
 * An address with what the page behind it wants to know of the session, unless it names that by itself. The token is only
 * told to hosts that are trusted.
 */
export function addSession(
  page: ScopeAccess,
  address: string | undefined = "",
  names: readonly ("auth" | "channel" | "locale")[] = ["auth", "channel", "locale"],
): string {
  const session = describeSession(page);
  // Without the place on the page, unless the page itself is named there: "#/page?auth=1".
  const [, query] = address.replace(/#[^/?]*$/, "").split(/\?(.*)/s);
  const known = new URLSearchParams(query);
  const missing = names.filter((name) => !known.has(name)).map((name) => [name, session[name]]);
  return page.getWidgetsScopeParam("widgetCommonHelper").buildURL(address, Object.fromEntries(missing));
}

/** What a page is told of the session that it is opened in. */
export const describeSession = (page: ScopeAccess) => ({
  auth: page.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getAuth() ?? "",
  channel: "clients",
  locale: page.getLocalizationModel()?.getLocale() ?? "",
});
