import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { HandledError } from "../../../runtime/errors";
import { type HttpMethod, HttpStatusCode } from "../../../webapi/base-web-service";
import { type ApiDocument, toList } from "../../../webapi/json-api";
import { abandon, load, type RequestFailure } from "../../../webapi/request";
import { type FormStep, isEnd, readStep } from "./description";
import type { WidgetFormRootModel } from "./model";

type Values = Record<string, unknown>;

/** Where something is sent to. */
export interface FormAddress {
  /** Below the web API's address. */
  action?: string | null;
  /** The whole address, for a form without an action. */
  url?: string | null;
  /** POST unless another one is named. */
  method?: string | null;
}

/** What a button sends besides the form. */
export interface OwnRequest extends FormAddress {
  sendData: Values;
  urlData: Values;
}

/** What a form asks the web API, and what it sends. */
export class WidgetFormController extends PokerWidgetBaseController {
  /** Somebody else than the web API has written a step. What it has filled in, and where it leads, stays with the form. */
  private isForeign = false;

  constructor(scope: string) {
    super(scope, "WIDGET_FORM_CONTROLLER");
  }

  private get model() {
    return this.getScopeModel("WIDGET_FORM_MODEL")!;
  }

  private get rootModel(): WidgetFormRootModel {
    return this.getScopeModel("WIDGET_ROOT_MODEL") as unknown as WidgetFormRootModel;
  }

  /**
   * Hands over the first step, or the end of a form that has been filled in before. Why there is neither is told by a
   * notification, once for all who have asked.
   */
  getScheme(takeStep: (step: FormStep) => void, complete: (document: ApiDocument) => void): Promise<unknown> {
    return load(this, {
      kind: "read",
      flag: [this.model, "getSchemeRequested"],
      call: () =>
        this.withSession((session) =>
          this.getWidgetsScopeParam("userWebService").getForm(
            withoutHost(this.rootModel.getBaseAction()),
            undefined,
            session,
          ),
        ),
      accepts: (document) => !document.errors && (isEnd(document) || readStep(document) !== undefined),
      parse: (document) => document,
      store: (document) => {
        // Whoever answers a question has got nothing, whatever they say.
        const step = readStep({ ...document, isRecipient: false });
        if (step && !isEnd(document)) {
          this.isForeign ||= step.isForeign;
          takeStep(step);
        } else {
          complete(document);
        }
      },
      failed: "WA_FORM_GET_SCHEME_FAILED",
    });
  }

  /** The form begins somewhere else: what has been asked for is not wanted any more. */
  dropScheme(): void {
    abandon([this.model, "getSchemeRequested"]);
  }

  /** Another player begins: what is still answered to the former one is not for them. */
  dropSent(): void {
    this.isForeign = false;
    abandon([this.model, "formSendButtonRequested"]);
    abandon([this.model, "sendCodeRequested"]);
  }

  /**
   * Sends the form for the button with this key, and gives what the web API says to it: the next step, an account, or what
   * is wrong. `getData` is asked at the last moment.
   */
  sendForm(key: string, address: FormAddress, token: string | null, getData: () => Promise<Values>) {
    return load(this, {
      kind: "write",
      flag: [this.model, "formSendButtonRequested"],
      key,
      lostText: this.getLostText(),
      call: async () => {
        const isTrusted = this.isTrusted(address);
        const send = async (session: object) =>
          this.send(address, await getData(), { formToken: token, include: "promotion" }, session);
        const answer = await (token || !isTrusted ? send({}) : this.withSession(send));
        const isForeign = !isTrusted || answer.isForeign === true;
        this.isForeign ||= isForeign;
        return { ...answer, isForeign, isRecipient: !isTrusted };
      },
      accepts: (document) => Boolean(document.errors || isEnd(document) || readStep(document)),
      parse: (document) => document,
    });
  }

  /** An account is there after the last step alone, and only for who had none. */
  private getLostText(): string | undefined {
    if (this.getScopeModel("WIDGET_FORM_SCREEN_MODEL")!.getRemainActs() > 0) {
      return this.getLocalizedString("pw-no-answer");
    }
    const playerId = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPlayerId() ?? 0;
    return playerId > 0 ? undefined : this.getLocalizedString("w-form-answer-lost");
  }

  /** What a button sends by itself goes without the player's token. */
  sendOwnRequest(key: string, { sendData, urlData, ...address }: OwnRequest): Promise<ApiDocument> {
    return load(this, {
      kind: "write",
      flag: [this.model, "formSendButtonRequested"],
      key,
      call: () => this.send(address, sendData, urlData),
      accepts: (document) => Boolean(document.errors || hasAttributes(document)),
      parse: (document) => document,
    });
  }

  /** Has a code sent to whoever is called so. Gives what the web API says besides. */
  sendCode(identity: unknown): Promise<string | undefined> {
    return load(this, {
      kind: "write",
      flag: [this.model, "sendCodeRequested"],
      key: String(identity),
      call: () =>
        this.withSession((session) =>
          this.getWidgetsScopeParam("userWebService").formActivationSendCode({ identity: identity ?? "" }, session),
        ),
      accepts: ({ errors }) => !errors,
      parse: ({ message }) => message,
    });
  }

  private send(
    { action, url, method }: FormAddress,
    data: Values,
    urlData: Values,
    session: object = {},
  ): Promise<ApiDocument> {
    const path = withoutHost(action);
    if (!path && url && this.isOpenWay(url)) {
      console.error(`A form would go out without https, to ${new URL(url, location.href).host}`);
      throw new HandledError(this.getLocalizedString("pw-reg-request-failed"));
    }
    const verb = (method || "POST").toUpperCase() as HttpMethod;
    return this.getWidgetsScopeParam("userWebService").sendForm(path, data, {
      ...session,
      url: url ?? undefined,
      method: verb,
      // Such a request has no body.
      urlData: verb === "GET" ? { ...data, ...urlData } : urlData,
    });
  }

  /**
   * The token is the form's own: a player who registers has no session yet. It may be over before its time, or nobody has
   * said when that is: then a new one is asked for once.
   */
  private async withSession(send: (session: object) => Promise<ApiDocument>): Promise<ApiDocument> {
    const getFreshAuth = this.getScopeParam("getFreshAuth");
    const auth = getFreshAuth ? await getFreshAuth() : this.rootModel.getAuth();
    const getOptions = (token: string | null) => ({
      ...(token ? { useAuth: true, auth: token } : { useAuth: false }),
      // The native client cannot renew it.
      ...(getFreshAuth && { sendUnauthorized: false }),
    });
    const answer = await send(getOptions(auth));
    const isRefused = answer.errors?.some(({ status }) => Number(status) === HttpStatusCode.UNAUTHORIZED);
    const renewed = auth && isRefused && getFreshAuth ? await getFreshAuth(auth) : auth;
    return renewed === auth ? answer : send(getOptions(renewed));
  }

  /** Whether anybody on the way could read a password, though the page and the web API see to it that nobody can. */
  private isOpenWay(address: string): boolean {
    const url = new URL(address, location.href);
    return url.protocol === "http:" && !this.getParam("helperModel").isWayTrusted(url);
  }

  /**
   * The form's description says where it is sent to, but not who is told the player's token. A stranger could send the player's
   * money away with it: after them it is good for the form's own address alone, where the form goes on.
   */
  private isTrusted({ action, url }: FormAddress): boolean {
    const path = withoutHost(action);
    const address = path ? this.getAddress(path) : url;
    if (!address || !URL.canParse(address, location.href)) {
      return false;
    }
    const target = new URL(address, location.href);
    return this.isForeign
      ? isWithin(target, new URL(this.getAddress(withoutHost(this.rootModel.getBaseAction())), location.href))
      : path !== "" || this.getWidgetsScopeParam("widgetCommonHelper").isTrusted(target.href);
  }

  private getAddress(path: string): string {
    return `${this.getWidgetsScopeParam("userWebService").getWebApiUrl()}/${path}`;
  }
}

/**
 * Whether an address is a certain one or lies below it. What lies below is written plainly: some servers read "..%2f" or "..;/"
 * as a way up.
 */
function isWithin(target: URL, { protocol, host, pathname, search }: URL): boolean {
  const start = pathname.replace(/\/$/, "");
  return (
    target.protocol === protocol &&
    target.host === host &&
    target.pathname.startsWith(start) &&
    /^(\/[\w-][\w.~-]*)*\/?$/.test(target.pathname.slice(start.length)) &&
    // Some web APIs name what they are asked for there.
    (!search || target.search === search)
  );
}

/**
 * On a page that the web API serves itself, a second "/" would begin the name of another host, also behind a tab or a line
 * break, which browsers leave out.
 */
const withoutHost = (action: string | null | undefined) => (action ?? "").replace(/^[\\/\s]+/, "");

const hasAttributes = ({ data }: ApiDocument) => Boolean(toList(data)[0]?.attributes);

declare module "../../../runtime/names/params" {
  interface Params {
    /** Where the widget around a form renews its token: gives one that is still good, and another one than was refused. */
    getFreshAuth: ((refused?: string) => Promise<string | null>) | null;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    WA_FORM_GET_SCHEME_FAILED: RequestFailure;
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_FORM_CONTROLLER: WidgetFormController;
  }
}
