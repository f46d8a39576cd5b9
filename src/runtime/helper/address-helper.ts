import { operator } from "#operator";
import { withRegistry } from "../registry-access";
import { ScopeUtil } from "../scope-util";
import { parseQuery, type Query, type QueryOptions } from "./parse-query";

export interface TrustOptions {
  /** Host names in lower case. Without any, the operator has decided whom to trust. */
  trustedHosts?: readonly string[];
  /** The params that only a trusted host may see. */
  protectedParameterKeys?: readonly string[];
}

/** Names the player's session or account, which would let a stranger act in the player's name. */
const PROTECTED_KEYS = ["auth", "channel", "skin", "client", "skinKey", "clientId", "token"];

/** Above every default, so that the address wins. */
const ADDRESS_PRIORITY = 15;

/** Signs that programs read in different ways: what is one host for us may be another one for who opens the address. */
const AMBIGUOUS = /[\\\t\n\r]/;

/** Where no address leaves the device. */
const isDevice = (host: string) => host === "127.0.0.1" || host === "localhost";

/** Query texts and addresses. */
export class AddressHelper extends withRegistry(Object) {
  getCommonModel() {
    return this.getModel("POKER_WIDGET_COMMON_PROXY_MODEL");
  }

  /**
   * Reads the plain params of the page's own address, as they are written there: nothing is decoded, and a value
   * ends at a second "=". Whatever may hold any text is read with `parseQuery`.
   */
  parseGetParams(
    search: string,
    callback: (name: string, value: string | boolean | undefined, priority: number) => void,
  ): void {
    for (const pair of search.slice(1).split("&")) {
      const [name, value] = pair.split("=");
      if (name) {
        callback(name, value === "true" || (value === "false" ? false : value), ADDRESS_PRIORITY);
      }
    }
  }

  /** Reads a query whole: values are decoded and may hold any text, bracketed names build records and lists. */
  parseQuery(query: string, options?: QueryOptions): Query {
    return parseQuery(query, options);
  }

  /** Names are never encoded, since brackets in them have a meaning. */
  buildQueryString(params: object, { encodeValues = true } = {}): string {
    return Object.entries(params)
      .map(([name, value]) => `${name}=${encodeValues ? encodeURIComponent(String(value)) : value}`)
      .join("&");
  }

  /**
   * An address may have a query of its own, and name a place on its page, which stays last. Some sites name the page itself
   * there, "#/news", and read what stands behind it.
   */
  addQuery(address: string, query: string): string {
    const place = /#[^/?]*$/.exec(address)?.[0] ?? "";
    const page = address.slice(0, address.length - place.length);
    return query ? `${page}${page.includes("?") ? "&" : "?"}${query}${place}` : address;
  }

  createFormDataFromObject(fields: object): FormData {
    const form = new FormData();
    for (const [name, value] of Object.entries(fields)) {
      form.append(name, value);
    }
    return form;
  }

  /** An address with params and the player's language, by the hosts that the client's settings trust. */
  buildURL(address: string, params: object = {}, { addLocaleParam = true } = {}): string {
    const trustedHosts = (this.getCommonModel()?.getClientSetting("clientTrustedHosts") ?? []) as string[];
    const locale = addLocaleParam && !("locale" in params) && this.getLocalizationModel()?.getLocale();
    return this.buildTrustedURL(address, locale ? { ...params, locale } : params, { trustedHosts });
  }

  /** Adds params to an address; those that speak for the player only when its host is trusted. */
  buildTrustedURL(
    address: string,
    params: object = {},
    { trustedHosts, protectedParameterKeys = PROTECTED_KEYS }: TrustOptions = {},
  ): string {
    const url = address.startsWith("//") ? location.protocol + address : address;
    try {
      const trusted = this.isAddressTrusted(url, trustedHosts);
      const allowed = Object.entries(params).filter(([name]) => trusted || !protectedParameterKeys.includes(name));
      return this.addQuery(url, this.buildQueryString(Object.fromEntries(allowed)));
    } catch (error) {
      console.error(url, error);
      return url;
    }
  }

  /** Whether an address may be told who the player is. */
  isAddressTrusted(address: string, trustedHosts?: readonly string[]): boolean {
    const target = new URL(address);
    return !AMBIGUOUS.test(address) && this.isWayTrusted(target) && this.isHostTrusted(target.hostname, trustedHosts);
  }

  isHostTrusted(host: string, trustedHosts: readonly string[] = []): boolean {
    const name = host.toLowerCase();
    if (isDevice(name)) {
      return true;
    }
    return trustedHosts.length > 0 ? trustedHosts.includes(name) : operator.trustsAllHosts || this.isOwnHost(name);
  }

  /**
   * Whether nobody on the way to a host reads what the address says. Where the page or the web API does without https,
   * the token goes about openly anyhow.
   */
  isWayTrusted({ protocol, hostname }: URL): boolean {
    const isOpen = (url: URL) => url.protocol === "http:" && !isDevice(url.hostname);
    return protocol === "https:" || (protocol === "http:" && (isDevice(hostname) || this.getOwnUrls().some(isOpen)));
  }

  /** Whether a host is the page's own or that of the web API. Addresses such as "data:..." have none. */
  private isOwnHost(name: string): boolean {
    return name !== "" && this.getOwnUrls().some(({ hostname }) => hostname === name);
  }

  /** The page's address and that of the web API. */
  private getOwnUrls(): URL[] {
    const type = ScopeUtil.getName(this.getParam("pokerWidgetScopeName"), "POKER_WIDGET_CLIENT_MODEL");
    const webApiUrl = this.getModel(type as "POKER_WIDGET_CLIENT_MODEL")?.getWebApiUrl() ?? "";
    return ["", webApiUrl].map((address) => new URL(address, location.href));
  }
}
