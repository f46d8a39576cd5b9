import { ApiError, createApiError, HandledError } from "../runtime/errors";
import type { BaseModel } from "../runtime/models/base-model";
import type { NotificationName } from "../runtime/names/notifications";
import type { ScopeAccess } from "../runtime/registry-access";
import { wait } from "../runtime/timing";
import { NoAnswerError } from "./base-web-service";
import type { ApiDocument } from "./json-api";

export interface LoadOptions<T> {
  /**
   * - "read": what the player has. An answer for a former session is dropped, and the question asked again.
   * - "shared": what is the same for all players and guests. The answer reaches whoever is there.
   * - "write": what the player does. It goes out once, and nobody but them hears what became of it.
   */
  kind: "read" | "shared" | "write";
  /**
   * The field of a model that is true while the request is under way. Whoever asks for the same meanwhile gets its end;
   * with `anew` a request of their own.
   */
  flag?: [model: BaseModel, name: string];
  anew?: boolean;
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
  /** How often a question is asked before it counts as failed, and the milliseconds between. */
  attempts?: number;
  delay?: number;
}

/** How a request ended. A failure without an answer has a message for the player instead of the document. */
export type RequestResult<T> = { success: boolean; data: T };
export type RequestFailure = { success: true; data: ApiDocument } | { success: false; data: string };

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

/** The session in which somebody asked is over: the outcome is for nobody. */
export class SessionOverError extends HandledError {}

/** What is under way, by the flags that are up for it. */
const underWay = new WeakMap<BaseModel, Map<string, Promise<unknown>>>();

/**
 * Asks the web API, keeps what it answers and tells everybody who listens. Gives what was read from the answer, and fails
 * with nothing but errors whose message the player may read.
 */
export function load<T>(owner: ScopeAccess, options: LoadOptions<T>): Promise<T> {
  const { flag, anew = false } = options;
  if (!flag) {
    return carryOut(owner, options);
  }
  const [model, name] = flag;
  const loads = underWay.get(model) ?? new Map<string, Promise<unknown>>();
  const known = loads.get(name) as Promise<T> | undefined;
  if (known && !anew) {
    return known;
  }
  const loading = carryOut(owner, options, () => {
    if (loads.get(name) === loading) {
      loads.delete(name);
      model.setParam(name, false);
    }
  });
  underWay.set(model, loads.set(name, loading));
  model.setParam(name, true);
  return loading;
}

/** The same for those who go by the notifications alone. */
export async function request<T>(owner: ScopeAccess, options: LoadOptions<T>): Promise<void> {
  await load(owner, options).catch(() => undefined);
}

/** `onAnswer` runs before anybody hears of the end: whoever hears of it may ask again at once. */
async function carryOut<T>(owner: ScopeAccess, options: LoadOptions<T>, onAnswer?: () => void): Promise<T> {
  const { parse, store, success, failed } = options;
  const tell = (name: NotificationName | undefined, result: RequestResult<T> | RequestFailure) =>
    name && owner.sendScopeNotification(name, result as never);
  try {
    const document = await getAnswer(owner, options).finally(onAnswer);
    const data = parse(document);
    store?.(data);
    tell(success, { success: true, data });
    return data;
  } catch (problem) {
    const error = problem instanceof HandledError ? problem : createUnreadableError(owner, problem);
    if (error instanceof AnswerError) {
      tell(failed, { success: true, data: error.document });
    } else if (!(error instanceof SessionOverError)) {
      tell(failed, { success: false, data: error.message });
    }
    throw error;
  }
}

/** An answer that is not as agreed. The player reads what they read when there is none; the console knows better. */
function createUnreadableError(owner: ScopeAccess, error: unknown): NoAnswerError {
  console.error(error);
  return new NoAnswerError(owner.getLocalizedString("pw-no-answer"), { cause: error });
}

/** What an answer depends on: when that has changed meanwhile, it is the answer to another question. */
const DEPENDS_ON = { read: ["playerId", "auth", "locale", "writes"], shared: ["locale"], write: ["playerId"] } as const;

/** How much players have done so far. */
let writes = 0;

async function getAnswer<T>(owner: ScopeAccess, options: LoadOptions<T>): Promise<ApiDocument> {
  const { kind, call, accepts = hasData, attempts = 1, delay = 0 } = options;
  const getSession = () => {
    const session = owner.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
    return {
      playerId: session?.getPlayerId(),
      auth: session?.getAuth(),
      locale: owner.getWidgetsScopeModel("POKER_WIDGET_LOCALIZATION_MODEL")?.getLocale(),
      writes,
    };
  };
  let asked = getSession();
  for (let failures = 0; ; ) {
    let document: ApiDocument | undefined;
    let error: unknown;
    try {
      document = await call();
      error = accepts(document) ? undefined : new AnswerError(document, owner.getLocalizedString("pw-no-answer"));
    } catch (problem) {
      error = problem;
    }
    if (kind === "write") {
      writes++;
    }
    if (error && ++failures < attempts) {
      await wait(delay);
    }
    const now = getSession();
    if (DEPENDS_ON[kind].some((name) => asked[name] !== now[name])) {
      if (kind === "write" || (kind === "read" && asked.playerId && !now.playerId)) {
        throw new SessionOverError();
      }
      asked = now;
      failures = 0;
    } else if (document && !error) {
      return document;
    } else if (failures >= attempts) {
      throw error;
    }
  }
}

const hasData = ({ errors, data }: ApiDocument) => !errors && data !== undefined;
