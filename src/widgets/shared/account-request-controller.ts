import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import { SessionOverError } from "../../runtime/errors";
import type { BaseModel } from "../../runtime/models/base-model";
import type { PageMessageData, PageMessages, PageMessageType } from "../../runtime/names/host-messages";
import type { ControllerName, ModelName } from "../../runtime/names/registry";
import { ScopeUtil } from "../../runtime/scope-util";
import { NoAnswerError } from "../../webapi/base-web-service";
import { type ApiDocument, type ResourceAttributes, toList } from "../../webapi/json-api";
import type { UserDetails } from "../../webapi/parsers/users-data-parser";
import { isWriting, type LoadOptions, load, type RequestKey } from "../../webapi/request";

/** A flag for each request is true while it is under way. There may be other things beside the flags. */
export type RequestFlags = Record<string, unknown>;

type WriteOptions = Partial<Pick<LoadOptions<ApiDocument>, "accepts" | "lostText" | "readFirst">>;

/** Takes what a form's player wants to the web API, and what came of it to the native client. */
export class AccountRequestController extends PokerWidgetBaseController {
  /** How often the web API has taken something. */
  takenCount = 0;
  /** Whose last change may have been made: neither its answer nor the account could be had. */
  private unsureOf?: number;

  constructor(
    scope: string,
    type: ControllerName,
    /** The model with the flags. */
    private readonly flags: ModelName,
  ) {
    super(scope, type);
  }

  private get model(): BaseModel<RequestFlags> {
    return this.getScopeModel(this.flags) as unknown as BaseModel<RequestFlags>;
  }

  isBusy(): boolean {
    return isWriting(this.model);
  }

  /**
   * Gives what the web API answers. Unless the caller `accepts` less, it has to say what it has written. The key is what
   * is sent. A widget can have a `lostText` of its own.
   */
  protected write(
    flag: string,
    key: RequestKey,
    call: () => Promise<ApiDocument>,
    { accepts = hasWritten, ...options }: WriteOptions = {},
  ): Promise<ApiDocument> {
    return load(this, {
      kind: "write",
      flag: [this.model, flag],
      key,
      call,
      accepts,
      ...options,
      parse: (document) => document,
      store: () => {
        this.takenCount++;
      },
    });
  }

  /**
   * Writes something that the account tells of. When the answer is lost, the account says whether it was done, and its answer
   * takes the place of the lost one. If that is silent, too, it is asked when the next try is refused.
   */
  protected writeToAccount(
    flag: string,
    key: RequestKey,
    call: () => Promise<ApiDocument>,
    isDone: (account: UserDetails) => boolean,
    { accepts = hasWritten, ...options }: WriteOptions = {},
  ): Promise<ApiDocument> {
    const playerId = this.getPlayerId();
    const write = async (): Promise<ApiDocument> => {
      const answer = await call().catch(toNothing);
      if (answer && (accepts(answer) || (answer.errors && this.unsureOf !== playerId))) {
        return answer;
      }
      const account = await this.getWidgetsScopeParam("userWebService").getUserDetails().catch(toNothing);
      this.unsureOf = account?.data ? undefined : playerId;
      if (account?.data && isDone(this.getParam("usersDataParser").parseUserDetailsData(account))) {
        return account;
      }
      if (!answer?.errors && !account?.data) {
        throw new NoAnswerError();
      }
      return answer?.errors ? answer : { errors: [] };
    };
    return this.write(flag, key, write, { ...options, accepts });
  }

  /**
   * For what holds more than the player has edited: the account fills the other fields first, and `call` sends what stands there
   * then. Otherwise what was changed on another device would be changed back.
   */
  protected readonly readFirst = (): Promise<UserDetails> =>
    this.getWidgetsScopeController("POKER_WIDGET_CLIENT_CONTROLLER")!.updateUserDetails(undefined, true);

  /** What the account says now. */
  protected askAccount(flag: string): Promise<UserDetails | undefined> {
    return this.lookAgain(
      flag,
      () => this.getWidgetsScopeParam("userWebService").getUserDetails(),
      (document) => this.getParam("usersDataParser").parseUserDetailsData(document),
    );
  }

  /**
   * Something may have been done, and only the answer been lost. The web API is asked quietly, since the player reads of that
   * anyway; nothing comes back when it is silent.
   */
  protected lookAgain<T>(
    flag: string,
    call: () => Promise<ApiDocument>,
    parse: (document: ApiDocument) => T,
  ): Promise<T | undefined> {
    // The next player's account says nothing of what the former one has sent.
    return this.awaitForPlayer(
      load(this, { kind: "read", flag: [this.model, flag], call, parse }).catch(() => undefined),
    );
  }

  protected getPlayerId(): number | undefined {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPlayerId();
  }

  /** Nothing follows when the page is another player's by then. */
  protected async awaitForPlayer<T>(result: Promise<T>): Promise<T> {
    const playerId = this.getPlayerId();
    const value = await result;
    if (this.getPlayerId() !== playerId) {
      throw new SessionOverError();
    }
    return value;
  }

  sendToClient<T extends PageMessageType>(type: T, data?: PageMessageData<T>): void {
    const message = { widgetType: ScopeUtil.getLastSegment(this.getScopeName()), data };
    this.pokerWidgetSend(type, message as PageMessages[T]);
  }
}

function toNothing(error: unknown): undefined {
  if (!(error instanceof NoAnswerError)) {
    throw error;
  }
}

const hasWritten = (document: ApiDocument) => !document.errors && Boolean(readAttributes(document));

export const readAttributes = ({ data }: ApiDocument): ResourceAttributes | undefined => toList(data)[0]?.attributes;
