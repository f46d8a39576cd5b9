import { operator } from "#operator";
import { HandledError } from "../runtime/errors";
import { ScopeObject } from "../runtime/scope-object";
import { debounce, wait, withPatience } from "../runtime/timing";
import { type ApiDocument, tidyDocument } from "./json-api";

export type HttpMethod = "GET" | "POST" | "PUT" | "DELETE";

export const HttpStatusCode = {
  OK: 200,
  UNAUTHORIZED: 401,
  FORBIDDEN: 403,
  NOT_FOUND: 404,
  TOO_LARGE: 413,
  TOO_MANY_REQUESTS: 429,
} as const;

/** So many milliseconds after the last sign of life nobody answers a question any more, and it can be asked again. */
const PATIENCE = 30_000;

/**
 * What a player does cannot be done again, so its answer is waited for longer. Then it counts as lost: the player has to know,
 * and may want to go on. The request itself is not broken off.
 */
const WRITE_PATIENCE = 60_000;
/** Photos take their time. A slow line carries so many bytes in a millisecond. */
const SLOW_UPLOAD = 10;
/** A phone that wakes up may run the page's timers before it hands over what has arrived meanwhile. */
const WAKING_TIME = 500;

/** The milliseconds in which the native client tells the token and the player of a new session, one after the other. */
export const SESSION_CHANGE_TIME = 1000;

/** The id of whatever an address names. */
export type Id = string | number;

export interface RequestOptions {
  /** POST unless another one is named. */
  method?: HttpMethod;
  /** What the address tells of the session: everything, unless one of these is false. */
  useAuth?: boolean;
  useClientId?: boolean;
  useSkinName?: boolean;
  useLocale?: boolean;
  /** The answer's names are turned into camel case, unless the caller wants them as the server writes them. */
  camelizeKeys?: boolean;
  /** The native client hears of an answer that the session is no longer valid: of each one to a question with a token. */
  sendUnauthorized?: boolean;
  /** The whole address, for a request without an action. */
  url?: string;
  /** A token in place of the session's. */
  auth?: string;
  /** A POST goes out as a multipart form; otherwise url-encoded. */
  useFormData?: boolean;
  /** An address in place of the web API's. */
  endpoint?: string;
  /** The body of a request without data. */
  body?: BodyInit;
  /** Further fields of the address. A GET request with them does not send its data. */
  urlData?: object;
  /** All headers, in place of the usual ones. */
  headers?: Record<string, string>;
  /** How many milliseconds an answer to what a player does is waited for. */
  patience?: number;
}

/** There was no answer that anybody could read. Whether the server has done what it was asked to is not known. */
export class NoAnswerError extends HandledError {}

/**
 * Speaks to the operator's web API. Each family of addresses has a service of its own, whose operations give the answer
 * as it is, errors included. Controllers do not call them by themselves but through `load`, which knows what to do when the
 * session changes meanwhile.
 */
export class BaseWebService extends ScopeObject {
  getPokerWidgetClientModel() {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  }

  getPokerWidgetLocalizationModel() {
    return this.getWidgetsScopeModel("POKER_WIDGET_LOCALIZATION_MODEL");
  }

  getWebApiUrl(): string {
    return this.getPokerWidgetClientModel()?.getWebApiUrl() ?? "";
  }

  getAuth(): string {
    return this.getPokerWidgetClientModel()?.getAuth() ?? "";
  }

  getPlayerId(): number {
    return this.getPokerWidgetClientModel()?.getPlayerId() ?? 0;
  }

  getChannel(): string {
    return this.getPokerWidgetClientModel()?.getChannel() ?? "";
  }

  getLocale(): string {
    return this.getPokerWidgetLocalizationModel()?.getLocale() ?? "";
  }

  /** The headers of a POST request. A gateway that takes JSON names the type here. */
  getPostHeaders(): Record<string, string> | undefined {
    return undefined;
  }

  /** The headers of other requests with data. */
  getHeaders(): Record<string, string> {
    return {
      "Content-type": "application/x-www-form-urlencoded; charset=UTF-8",
      Accept: "application/vnd.api+json",
    };
  }

  createUrlData(fields: object): string {
    return this.getParam("helperModel").buildQueryString(fields);
  }

  createFormData(fields: object): FormData {
    return this.getParam("helperModel").createFormDataFromObject(fields);
  }

  /** Fails only when there is no answer that can be read. */
  async send(action: string, data?: object | null, options: RequestOptions = {}): Promise<ApiDocument> {
    const { method = "POST", camelizeKeys = true } = options;
    const sender = this.getSender();
    const url = this.buildAddress(action, options.auth ?? sender.auth, data, options);
    let document: ApiDocument;
    try {
      const start = performance.now();
      // Kept answers would stay on the device, and the browser would hold back the same question asked twice.
      const request: RequestInit = { method, cache: "no-store", ...this.buildContent(method, data, options) };
      const answer = method === "GET" ? ask(url, request) : write(url, request, options.patience);
      const [content, response] = await answer;
      document = tidyDocument(Object(content));
      if (response.status === HttpStatusCode.TOO_LARGE) {
        document.errors ??= [{ status: response.status, detail: this.getLocalizedString("pw-file-too-large") }];
      }
      if (response.status >= HttpStatusCode.TOO_MANY_REQUESTS) {
        // Who is out of order, or asked too often, has refused nothing, although the errors may not say so.
        document.errors?.forEach((error) => {
          error.status ??= response.status;
        });
      }
      this.sendTiming({ action, method, value: performance.now() - start });
      this.reportErrors(url, document, sender.auth, options);
      if (camelizeKeys) {
        document = this.getParam("helperModel").camelCaseKeysDeep(document);
      }
      if (isLedAway(url, response) && (method !== "GET" || withoutPath(url) !== withoutPath(response.url))) {
        document.isForeign = true;
      }
    } catch (error) {
      this.logError(url, error instanceof Error ? error.message : String(error));
      throw new NoAnswerError(this.getLocalizedString("pw-no-answer"), { cause: error });
    }
    return (await this.isRefusedForOldToken(document, sender, options)) ? this.send(action, data, options) : document;
  }

  /** Who sends, and to whom. */
  private getSender() {
    const webApiEpoch = this.getPokerWidgetClientModel()?.getWebApiEpoch();
    return { auth: this.getAuth(), playerId: this.getPlayerId(), webApiEpoch };
  }

  /**
   * Tokens are renewed while requests run. A request that has been refused for its old token goes out again with the new
   * one; but a new player's token must never do what the former player wanted.
   */
  private async isRefusedForOldToken(
    { errors, isForeign }: ApiDocument,
    sender: ReturnType<typeof this.getSender>,
    { method, useAuth = true, auth }: RequestOptions,
  ): Promise<boolean> {
    const isRefused = errors?.some(({ status }) => status === HttpStatusCode.UNAUTHORIZED);
    const isQuestion = method === "GET";
    // What the web API has led on to somebody else may be done already: a payment would be made twice.
    const isTaken = isForeign && !isQuestion;
    if (!isRefused || isTaken || !useAuth || auth !== undefined || sender.auth === this.getAuth()) {
      return false;
    }
    await wait(isQuestion ? 0 : SESSION_CHANGE_TIME);
    const now = this.getSender();
    const isSame = now.playerId === sender.playerId && now.webApiEpoch === sender.webApiEpoch;
    return isSame && (isQuestion || now.auth !== "");
  }

  private buildAddress(action: string, auth: string, data: object | null | undefined, options: RequestOptions): string {
    const { useAuth = true, useClientId = true, useSkinName = true, useLocale = true } = options;
    const query = this.createUrlData({
      ...(useClientId && { clientId: this.getParam("clientId") }),
      ...(useAuth && { auth }),
      ...(useSkinName && { skinKey: this.getParam("skin") }),
      ...(useLocale && { locale: this.getLocale() }),
      ...(options.urlData ?? (options.method === "GET" ? data : null)),
    });
    const address = action ? `${options.endpoint ?? this.getWebApiUrl()}/${action}` : (options.url ?? "");
    return this.getParam("helperModel").addQuery(address, query);
  }

  private buildContent(method: HttpMethod, data: object | null | undefined, options: RequestOptions): RequestInit {
    if (!data) {
      return { headers: options.headers, body: method === "GET" ? undefined : options.body };
    }
    const headers = method === "POST" ? this.getPostHeaders() : this.getHeaders();
    return { headers: options.headers ?? headers, body: this.buildBody(method, data, options, headers) };
  }

  private buildBody(
    method: HttpMethod,
    data: object,
    { useFormData = true }: RequestOptions,
    headers?: Record<string, string>,
  ): BodyInit | undefined {
    if (method === "GET") {
      return undefined;
    }
    if (headers?.["Content-Type"] === "application/json") {
      return JSON.stringify(data);
    }
    return method === "POST" && useFormData ? this.createFormData(data) : this.createUrlData(data);
  }

  sendTiming({ action, method, value }: { action: string; method: HttpMethod; value: number }): void {
    this.sendWidgetsScopeNotification("POKER_WIDGET_ANALYTICS_SEND_TIMING", {
      timingVar: operator.analytics.requestVariable,
      timingCategory: operator.analytics.webApiCategory,
      timingLabel: `${action}:${method}`,
      timingValue: value,
    });
  }

  private reportErrors(
    url: string,
    { errors }: ApiDocument,
    auth: string,
    { useAuth = true, sendUnauthorized = useAuth }: RequestOptions,
  ): void {
    const first = errors?.[0];
    if (first) {
      this.logError(url, first.title, first.detail, first.status);
      // A client that has given another token meanwhile would end that one with the next.
      if (sendUnauthorized && first.status === HttpStatusCode.UNAUTHORIZED && auth === this.getAuth()) {
        this.sendWidgetsScopeNotification("POKER_WIDGET_UNAUTHORIZED_ERROR");
      }
    }
  }

  private logError(url: string, ...details: unknown[]): void {
    if (this.getParam("logAPIErrors") === true) {
      console.error(withoutSecrets(url), ...details);
    }
  }
}

type Answer = [content: unknown, response: Response];

/**
 * Whether an answer comes from another address than was asked. Nobody sees through whose hands the request went on its way
 * there: whoever has led on last has chosen the answer, even one of the web API's own. That a host wants https is no such way.
 */
export const isLedAway = (asked: string, { redirected, url }: Response): boolean =>
  redirected && url !== new URL(asked, location.href).href.replace(/^http:/, "https:");

/** Servers lead questions on to other paths of their own, such as those of a newer version. Nobody on the way has put anything in. */
function withoutPath(address: string): string {
  const { host, search } = new URL(address, location.href);
  return host + search;
}

/** Sends a question, and gives up when nothing comes any more. */
async function ask(url: string, request: RequestInit): Promise<Answer> {
  const connection = new AbortController();
  const waitOn = debounce(PATIENCE, () => connection.abort());
  waitOn();
  const response = await fetch(url, { ...request, signal: connection.signal });
  const reader = response.body!.getReader();
  const parts: Uint8Array<ArrayBuffer>[] = [];
  for (;;) {
    waitOn();
    const { done, value } = await reader.read();
    if (done) {
      return [await new Response(new Blob(parts)).json(), response];
    }
    parts.push(value);
  }
}

/** Sends what a player does. An answer that comes later than anybody waits for it is never looked at. */
function write(url: string, request: RequestInit, patience = WRITE_PATIENCE): Promise<Answer> {
  const answer = fetch(url, request).then(async (response): Promise<Answer> => {
    const content = response.json();
    // Servers refuse what is too large with a page of their own, before the web API hears of it.
    return [await (response.status === HttpStatusCode.TOO_LARGE ? content.catch(() => null) : content), response];
  });
  const silence = new Error("No answer");
  return withPatience(answer, silence, patience + getSize(request.body) / SLOW_UPLOAD).catch(() =>
    withPatience(answer, silence, WAKING_TIME),
  );
}

function getSize(body: RequestInit["body"]): number {
  const parts = body instanceof FormData ? [...body.values()] : [String(body ?? "")];
  return parts.reduce((size, part) => size + (typeof part === "string" ? part.length : part.size), 0);
}

/** An address as it may be written down: without tokens and passwords. */
function withoutSecrets(url: string): string {
  const [path, query = ""] = url.split(/\?(.*)/s);
  const fields = query.split("&").filter((field) => !/^[^=]*(auth|token|password)/i.test(field));
  return `${path}?${fields.join("&")}`;
}

declare module "../runtime/names/params" {
  interface Params {
    /** Whether errors of the web API are written to the console. */
    logAPIErrors?: boolean;
  }
}
