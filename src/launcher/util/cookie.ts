/** The page's cookies. */
export class Cookie {
  /** The value, or nothing when there is none that can be read. */
  get(name: string): string | undefined {
    const start = `${name}=`;
    const cookie = document.cookie.split("; ").find((entry) => entry.startsWith(start));
    try {
      return cookie && decodeURIComponent(cookie.slice(start.length));
    } catch {
      logger.warn("core:helpers", `The cookie "${name}" cannot be read`);
      return undefined;
    }
  }

  /** Writes the value as it is. Without a number of days the cookie goes when the browser is closed. */
  set(name: string, value = "", days?: number): void {
    const expires = typeof days === "number" && new Date(Date.now() + days * 86_400_000).toUTCString();
    // biome-ignore lint/suspicious/noDocumentCookie: the newer way exists on secure pages only
    document.cookie = `${name}=${value}${expires ? `; expires=${expires}` : ""}; path=/`;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    cookie: Cookie;
  }
}
