import { countReturns, isCutByAbsence } from "../runtime/absence";
import { deepEqual } from "../runtime/deep-equal";
import { ApiError, type ApiErrorObject, createApiError, HandledError, SessionOverError } from "../runtime/errors";
import type { BaseModel } from "../runtime/models/base-model";
import type { NotificationName } from "../runtime/names/notifications";
import type { ScopeAccess } from "../runtime/registry-access";
import { wait } from "../runtime/timing";
import { HttpStatusCode, NoAnswerError } from "./base-web-service";
import type { ApiDocument } from "./json-api";

/** An id, or what is sent; null when there is neither. Compared by value. */
export type RequestKey = string | number | object | null;

/** A field of a model that is true while a request is under way, or a list that holds the keys of all such requests. */
export type RequestFlag<M extends BaseModel> = readonly [model: M, name: FlagName<M["_data"]>];

type FlagName<D> = {
  [K in keyof D]-?: boolean extends D[K] ? K : D[K] extends readonly unknown[] ? K : never;
}[keyof D];

interface CommonOptions<T> {
  call(): Promise<ApiDocument>;
  /** Reads the answer. */
  parse(document: ApiDocument): T;
  /** Keeps what was read, before anybody hears of it. */
  store?(value: T): void;
  /** Answers that are no failure although they hold errors or no data. */
  accepts?(document: ApiDocument): boolean;
  /** Told in the scope of whoever asks, with how it ended: a `RequestResult` or a `RequestFailure`. */
  success?: NotificationName;
  failed?: NotificationName;
  /** `failed` tells what the player may read, also where the web API has answered with errors. */
  failsInWords?: boolean;
}

/**
 * The web API answers before it has done everything. Who reads sooner after a player has done something may find it as it
 * was before, and offer the player to do it once more.
 */
export const TIME_TO_TAKE_EFFECT = 1000;

/** The milliseconds after which a question looks again whether the client has said for whom the page has come back. */
const TIME_TO_LOOK_AGAIN = 20;

/** So many milliseconds after a press what it depends on may still be read. */
const LONGEST_READING = 60_000;

/** The connection may be back soon, and the player waits to know what they have paid for. */
const TIME_TO_READ_AGAIN = 2000;

interface Question<T, M extends BaseModel> extends CommonOptions<T> {
  /** "read": what the player has, or a guest sees. "shared": what is the same for all players and guests. */
  kind: "read" | "shared";
  flag?: RequestFlag<M>;
  key?: RequestKey;
  /** Asks although the same question is under way. */
  anew?: boolean;
  /** How often a question is asked before it counts as failed, and the milliseconds between. */
  attempts?: number;
  delay?: number;
  lostText?: never;
  readFirst?: never;
  readAfter?: never;
}

interface Write<T, M extends BaseModel> extends CommonOptions<T> {
  /** What the player does. */
  kind: "write";
  flag: RequestFlag<M>;
  /** All that makes it another write than the one before. */
  key: RequestKey;
  /** What the player reads when nobody knows whether it was done. It should say where they can look. */
  lostText?: string;
  /** Reads what it depends on, which may have changed elsewhere. When that fails nothing is sent, and the player reads why. */
  readFirst?(): Promise<unknown>;
  /** For what moves money: reads what has become of it. Unless it was refused, the flag stays up until that is known. */
  readAfter?(): Promise<unknown>;
  anew?: never;
  attempts?: never;
  delay?: never;
}

export type LoadOptions<T, M extends BaseModel = BaseModel> = Question<T, M> | Write<T, M>;

/** How a request ended. A failure without an answer has a message for the player instead of the document. */
export type RequestResult<T> = { success: boolean; data: T };
export type RequestFailure = { success: true; data: ApiDocument } | { success: false; data: string };

const refusals = new WeakSet<RequestFailure>();

/** Whether the web API has said why. The client hears that a session is over, and all other reasons stand on the screen. */
export const isRefusal = (failure: RequestFailure): boolean => refusals.has(failure);

/** The web API has answered, but not with what it was asked for. */
export class AnswerError extends ApiError {
  constructor(
    readonly document: ApiDocument,
    fallbackMessage: string,
  ) {
    const { message, status, source } = createApiError(document.errors?.[0] ?? {});
    super(message || fallbackMessage, status, source);
  }
}

/** Of a refusal; one without a status is as good as any. */
const readStatus = (error: unknown): number =>
  error instanceof AnswerError && error.document.errors?.length ? Number(error.status ?? 400) : 0;

/** Whether the web API has said no. Whose session is over, or who has asked too often, has no answer yet. */
export function isDenial(error: unknown): boolean {
  const status = readStatus(error);
  const { UNAUTHORIZED, TOO_MANY_REQUESTS } = HttpStatusCode;
  return status >= 400 && status < 500 && status !== UNAUTHORIZED && status !== TOO_MANY_REQUESTS;
}

/** Why the web API has refused something. One that is out of order, or wants another token, says nothing to the player. */
export function readReason(error: unknown): string {
  const [first] = (error instanceof AnswerError && error.document.errors) || [];
  const status = readStatus(error);
  return (status < 500 && status !== HttpStatusCode.UNAUTHORIZED && first?.detail) || "";
}

/** What is told of an error that `load` ends in; nothing when it is for nobody. */
export function toFailure(error: unknown, inWords = false): RequestFailure | undefined {
  if (error instanceof SessionOverError) {
    return undefined;
  }
  const failure: RequestFailure =
    error instanceof AnswerError && !inWords
      ? { success: true, data: error.document }
      : { success: false, data: (error as Error).message };
  if (Number((error as ApiError).status) === HttpStatusCode.UNAUTHORIZED || readReason(error)) {
    refusals.add(failure);
  }
  return failure;
}

let isQuiet = false;

/**
 * Of questions that begin in `ask` the player hears nothing when they fail, unless somebody else waits for the answer, too.
 * What was on its way before the player came back is no answer to them.
 */
export function askQuietly<T>(ask: () => T): T {
  isQuiet = true;
  try {
    return ask();
  } finally {
    isQuiet = false;
  }
}

/** Whoever asks. A controller that is gone has no use for an answer. */
type Owner = ScopeAccess & { readonly isGone?: boolean };

/**
 * Asks the web API, keeps what it answers and tells everybody who listens. Gives what was read from the answer, and fails
 * with nothing but errors whose message the player may read.
 *
 * What is under way (same flag, same key, same player) does not go out again. All else goes out side by side, and a flag
 * is up for its own player only.
 *
 * - A "read" or "shared" question is answered for the session that there is when the answer arrives: if that has changed,
 *   or if a player has done something meanwhile, it is asked again. All who ask hear the newest answer. So it is when the
 *   player comes back to the page and there is none.
 * - A "write" goes out once, and only the first press hears what became of it: what follows must not happen twice, either.
 *   When its answer is lost, the player reads that it may have been done.
 * - A second press, and what arrives for a closed widget or for a player who has gone, ends in a `SessionOverError`: nobody
 *   needs to hear of it, and `showError` shows nothing.
 */
export function load<T, M extends BaseModel>(owner: Owner, options: LoadOptions<T, M>): Promise<T> {
  const loading = new Loading(owner, options as unknown as LoadOptions<unknown>);
  const others = [...underWay].filter((other) => other.isLike(loading));
  const known = others.filter((other) => other.isPresent()).at(-1);
  if (known?.isJoinedBy(loading) && !options.anew) {
    return (options.kind === "write" ? known.end.finally(endQuietly) : known.end) as Promise<T>;
  }
  loading.start(options.kind === "write" ? [] : others);
  return loading.end as Promise<T>;
}

function endQuietly(): never {
  throw new SessionOverError();
}

/** Whether the player is doing something whose flag is in this model. */
export function isWriting(model: BaseModel | undefined): boolean {
  return [...underWay].some((loading) => loading.isPresent() && loading.isWriteOf(model));
}

/** Whether anybody is still to hear what became of something that they have done. */
export const isAnythingSent = (): boolean => [...underWay].some((loading) => loading.isWrite());

/**
 * Nobody waits any longer for what was sent with this flag, and whoever sends the same again begins anew. An answer that
 * still comes changes nothing. Whoever has waited hears nothing more or, when it counts as lost, that it may have been done.
 */
export function abandon<M extends BaseModel>(flag: RequestFlag<M>, { isLost = false } = {}): void {
  for (const loading of [...underWay].filter((other) => other.hasFlag(flag))) {
    loading.abandon(isLost);
  }
}

const underWay = new Set<Loading>();

/** How much players have done so far. */
let writes = 0;

function getSession(owner: Owner) {
  const session = owner.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  return {
    /** 0 for a guest. */
    playerId: Math.max(0, session?.getPlayerId() ?? 0),
    auth: session?.getAuth(),
    webApiEpoch: session?.getWebApiEpoch(),
    locale: owner.getWidgetsScopeModel("POKER_WIDGET_LOCALIZATION_MODEL")?.getLocale(),
    writes,
    returns: countReturns(),
  };
}

/** The milliseconds until token and player surely belong together. */
export function getSessionDelay(owner: ScopeAccess): number {
  const session = owner.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  return (session?.getSessionKnownTime() ?? 0) - performance.now();
}

/** When they do. Another player may be named while somebody waits for the one before. */
export async function whenSessionSure(owner: ScopeAccess): Promise<void> {
  do {
    await wait(Math.max(0, getSessionDelay(owner)));
  } while (getSessionDelay(owner) > 0);
}

const isReturning = (owner: ScopeAccess): boolean =>
  Boolean(owner.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getReturning());

/** Whose a request is: somebody else who asks for the same gets a request of their own. */
const BELONGS_TO = {
  read: ["playerId", "webApiEpoch"],
  shared: ["webApiEpoch"],
  write: ["playerId", "webApiEpoch"],
} as const;

/** What an answer depends on: when that has changed meanwhile, it is the answer to another question. */
const DEPENDS_ON = {
  read: [...BELONGS_TO.read, "auth", "locale", "writes"],
  shared: [...BELONGS_TO.shared, "locale"],
  write: BELONGS_TO.write,
} as const;

const hasData = ({ errors, data }: ApiDocument) => !errors && data !== undefined;

/** One request, from the first try to its end. */
class Loading {
  readonly end: Promise<unknown>;
  private settle!: (end: unknown) => void;
  private fail!: (error: unknown) => void;
  private isOver = false;
  private wasSent = false;
  private refusal?: ApiErrorObject;
  /** Nobody has asked for it but the page itself. */
  private isQuiet = isQuiet;
  private asked: ReturnType<typeof getSession>;

  constructor(
    private readonly owner: Owner,
    private readonly options: LoadOptions<unknown>,
  ) {
    this.asked = getSession(owner);
    this.end = new Promise((resolve, reject) => {
      this.settle = resolve;
      this.fail = reject;
    });
  }

  /** Whether both ask for the same, be it for the same player or not. */
  isLike({ options: other }: Loading): boolean {
    const { kind, flag, key } = this.options;
    return Boolean(flag && this.hasFlag(other.flag)) && kind === other.kind && deepEqual(key, other.key);
  }

  hasFlag([model, name]: readonly unknown[] = []): boolean {
    const { flag } = this.options;
    return flag?.[0] === model && flag?.[1] === name;
  }

  isWrite(): boolean {
    return this.options.kind === "write";
  }

  isWriteOf(model: BaseModel | undefined): boolean {
    return this.isWrite() && this.options.flag?.[0] === model;
  }

  /** Whether the `other` one can wait for this answer. */
  isJoinedBy(other: Loading): boolean {
    const isJoined = !other.isQuiet || this.asked.returns === other.asked.returns;
    this.isQuiet &&= other.isQuiet;
    return isJoined;
  }

  /** Whether it is for whoever plays now. */
  isPresent(): boolean {
    return this.isUnchanged(BELONGS_TO[this.options.kind]);
  }

  private isUnchanged(names: readonly (keyof typeof this.asked)[]): boolean {
    const now = getSession(this.owner);
    return names.every((name) => this.asked[name] === now[name]);
  }

  /** Players get into their account while a form for guests is being sent: it is theirs from then on. */
  followPlayer(): void {
    if (this.options.kind === "write" && this.asked.playerId === 0) {
      this.asked = { ...this.asked, playerId: getSession(this.owner).playerId };
    }
  }

  /** The `others` ask for the same: as soon as this one is answered, nobody waits for them any more. */
  start(others: readonly Loading[]): void {
    this.carryOut(others).then(this.settle, this.fail);
    for (const other of others.filter((other) => !other.isPresent())) {
      other.endWith(this.end);
    }
  }

  private endWith(end: unknown): void {
    this.isOver = true;
    this.settle(end);
    this.leave();
  }

  abandon(isLost: boolean): void {
    this.isOver = true;
    this.fail(isLost ? this.toReadableError(new NoAnswerError()) : new SessionOverError());
    this.leave();
  }

  private async carryOut(others: readonly Loading[]): Promise<unknown> {
    const { parse, store, success, failed, failsInWords } = this.options;
    try {
      const document = await this.getAnswer().finally(() => void this.finish());
      const data = parse(document);
      store?.(data);
      for (const other of others) {
        other.endWith(data);
      }
      this.tell(success, { success: true, data });
      return data;
    } catch (problem) {
      const error = this.toReadableError(problem);
      const failure = toFailure(error, failsInWords);
      if (failure && !this.isQuiet) {
        this.tell(failed, failure);
      }
      throw error;
    }
  }

  private tell(name: NotificationName | undefined, result: RequestResult<unknown> | RequestFailure): void {
    if (name) {
      this.owner.sendScopeNotification(name, result as never);
    }
  }

  private async getAnswer(): Promise<ApiDocument> {
    const { kind, attempts = 1, delay = 0, readFirst } = this.options;
    this.enter();
    if (kind === "write" && getSessionDelay(this.owner) > 0) {
      // The token may be the next player's already, or still the former one's: who follows gets nothing of what stood here.
      // Without any it was a form for guests.
      await whenSessionSure(this.owner);
      if (this.isForNobody() || (this.asked.auth && !this.isUnchanged(["auth"]))) {
        throw new SessionOverError();
      }
    }
    if (readFirst) {
      await this.readBefore(readFirst);
    }
    const dependsOn: readonly (keyof typeof this.asked)[] = DEPENDS_ON[kind];
    let isRefusalFinal = false;
    for (let failures = 0; ; ) {
      if (kind !== "write" && isReturning(this.owner)) {
        await this.followReturn();
      }
      const { document, error } = await this.ask();
      if (!document && ++failures < attempts) {
        await this.pause(delay);
      }
      if (kind === "write" && getSessionDelay(this.owner) > 0) {
        // What follows may open a page with the token, and that may be the next player's already.
        await whenSessionSure(this.owner);
      }
      const isCut = kind !== "write" && error instanceof NoAnswerError && (await isCutByAbsence(this.asked.returns));
      if (this.isForNobody()) {
        throw new SessionOverError();
      }
      if (isCut || !this.isUnchanged(dependsOn.filter((name) => document || !isRefusalFinal || name !== "writes"))) {
        // Once is enough: the question itself may have written something, such as a login for its token.
        isRefusalFinal ||= !document && !isCut && !this.isUnchanged(["writes"]);
        this.asked = getSession(this.owner);
        failures = 0;
        this.showFlag();
      } else if (document) {
        return document;
      } else if (failures >= attempts) {
        throw error;
      }
    }
  }

  /** Before the next try. For what the player has, another token may be all that it takes. */
  private async pause(delay: number): Promise<void> {
    const isSame = () => this.options.kind !== "read" || this.isUnchanged(["auth"]);
    for (const end = performance.now() + delay; performance.now() < end && isSame(); ) {
      await wait(Math.min(delay, TIME_TO_LOOK_AGAIN));
    }
  }

  private async readBefore(read: () => Promise<unknown>): Promise<void> {
    const time = Date.now();
    try {
      await askQuietly(read);
    } catch (error) {
      // Nobody has to fear that what they wanted may have been done.
      throw error instanceof NoAnswerError ? new HandledError(error.message) : error;
    }
    // A token that was renewed meanwhile may be the next player's.
    await whenSessionSure(this.owner);
    if (!this.isPresent()) {
      // Whoever plays now has not wanted anything.
      throw new SessionOverError();
    }
    // Whoever has left the page meanwhile and is back after hours may not want it any more.
    const isLate = Date.now() - time > LONGEST_READING;
    if (isLate || this.isForNobody()) {
      throw new HandledError(this.owner.getLocalizedString(isLate ? "pw-no-answer" : "widgets-ie-unknown"));
    }
  }

  /** The page has come back, maybe to another player: whoever is named now is asked for. */
  private async followReturn(): Promise<void> {
    while (isReturning(this.owner)) {
      await wait(TIME_TO_LOOK_AGAIN);
    }
    if (this.isForNobody()) {
      throw new SessionOverError();
    }
    this.asked = getSession(this.owner);
    this.showFlag();
  }

  /** The flag is down before anybody hears of the end: whoever hears of it may ask again at once. Money has to wait. */
  private async finish(): Promise<void> {
    const { readAfter } = this.options;
    const isLocked = readAfter !== undefined && this.wasSent && !this.refusal;
    if (isLocked) {
      await wait(TIME_TO_TAKE_EFFECT);
    } else {
      this.leave();
    }
    // A refusal often means that it was done before, on another device.
    if (readAfter && this.wasSent && Number(this.refusal?.status) !== HttpStatusCode.UNAUTHORIZED) {
      await this.readUntilKnown(readAfter, isLocked);
    }
    if (isLocked) {
      this.leave();
    }
  }

  /** Without a session nothing can be read: there is none until the client has given another token. */
  private async readUntilKnown(read: () => Promise<unknown>, isRepeated: boolean): Promise<void> {
    let refusedAuth: string | undefined;
    while (!this.isForNobody()) {
      const { auth } = getSession(this.owner);
      try {
        if (auth !== refusedAuth) {
          await read();
          return;
        }
      } catch (error) {
        if (!isRepeated || error instanceof SessionOverError) {
          return;
        }
        refusedAuth = Number((error as ApiError).status) === HttpStatusCode.UNAUTHORIZED ? auth : undefined;
      }
      await wait(TIME_TO_READ_AGAIN);
    }
  }

  private async ask(): Promise<{ document?: ApiDocument; error?: unknown }> {
    const { kind, call, accepts = hasData } = this.options;
    this.wasSent = true;
    try {
      const document = await call();
      this.refusal = document.errors?.[0];
      return accepts(document) ? { document } : { error: new AnswerError(document, this.getFailureText(document)) };
    } catch (error) {
      return { error };
    } finally {
      if (kind === "write") {
        writes++;
      }
    }
  }

  private isForNobody(): boolean {
    const { kind, flag } = this.options;
    // The model of the flag stands for the widget: what is shared may be asked for by one that is soon closed.
    const isClosed = (flag?.[0] ?? this.owner).isGone === true;
    const hasPlayerLeft = this.asked.playerId !== 0 && getSession(this.owner).playerId === 0;
    return this.isOver || isClosed || (kind === "write" ? !this.isPresent() : kind === "read" && hasPlayerLeft);
  }

  /** An answer that is not as agreed. The player reads what they read when there is none; the console knows better. */
  private toReadableError(problem: unknown): HandledError {
    if (problem instanceof HandledError && !(problem instanceof NoAnswerError)) {
      return problem;
    }
    if (!(problem instanceof NoAnswerError)) {
      console.error(problem);
    }
    return new NoAnswerError(this.getFailureText(), { cause: problem });
  }

  /** What the player reads when the web API has not said why: a write without a clear answer may have been done. */
  private getFailureText({ errors }: ApiDocument = {}): string {
    const { kind, lostText } = this.options;
    const isLost = kind === "write" && !errors?.length;
    return (isLost && lostText) || this.owner.getLocalizedString(isLost ? "pw-answer-lost" : "pw-no-answer");
  }

  private enter(): void {
    followSession(this.owner);
    underWay.add(this);
    this.showFlag();
  }

  private leave(): void {
    underWay.delete(this);
    this.showFlag();
  }

  showFlag(): void {
    const [model, name] = this.options.flag ?? [];
    if (model && name) {
      const all = [...underWay].filter((loading) => loading.hasFlag(this.options.flag) && loading.isPresent());
      const isList = Array.isArray(model.getParam(name));
      model.setParam(name, isList ? all.map(({ options }) => options.key) : all.length > 0);
    }
  }
}

const followed = new WeakSet<BaseModel>();

/** Another player does not wait for what the former one has sent; who comes back finds it still under way. */
function followSession(owner: Owner): void {
  const session = owner.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  if (session && !followed.has(session)) {
    followed.add(session);
    session.addListener("PARAM_CHANGED", ({ name }) => {
      if (name === "playerId" || name === "webApiEpoch") {
        underWay.forEach((loading) => loading.followPlayer());
        underWay.forEach((loading) => loading.showFlag());
      }
    });
  }
}
