import { createApiError, HandledError, SessionOverError } from "../../runtime/errors";
import type { ControllerName, ModelName } from "../../runtime/names/registry";
import type { TextKey } from "../../runtime/names/texts";
import { wait } from "../../runtime/timing";
import { HttpStatusCode } from "../../webapi/base-web-service";
import type { ApiDocument } from "../../webapi/json-api";
import { AnswerError, abandon, load, type RequestKey } from "../../webapi/request";
import type { TfaWebService } from "../../webapi/services/tfa-web-service";
import { AccountRequestController, readAttributes } from "../shared/account-request-controller";
import { isUnclear } from "../shared/field-errors";
import { type TfaAccountData, type TfaAccountModel, WRITE_FLAGS } from "./model";
import { applyChoices, isChanged, type TfaOperations, toFields } from "./operations";

/** The milliseconds after which a change counts as unanswered when somebody begins anew. */
const PATIENCE = 30_000;

type TfaFlag = (typeof WRITE_FLAGS)[number];

const CHANGES = ["changeTfaTypeRequested", "changeTfaOperationsRequested"] as const;

interface Question<T> {
  call: () => Promise<ApiDocument>;
  parse: (document: ApiDocument) => T;
}

interface Change<T> extends Question<T> {
  /** What it changes, as the account has it. */
  look: () => Promise<ApiDocument>;
  isDone: (now: T) => boolean;
  accepts?: (document: ApiDocument) => boolean;
  useDetailMessage?: boolean;
}

/** Asks the web API about the account's second factor, has codes sent and checked, and changes what they protect. */
export abstract class TfaRequestController extends AccountRequestController {
  protected readonly typeQuestion: Question<number | null> = {
    call: () => this.service.getTfaType(),
    parse: (document) => readType(this.parser.parseTfaTypeData(document)),
  };

  protected readonly operationsQuestion: Question<TfaOperations> = {
    call: () => this.service.getTfaOperations(),
    parse: (document) => this.parser.parseTfaOperationsData(document),
  };

  private changesEnd?: Promise<void>;

  constructor(
    scope: string,
    type: ControllerName,
    flags: ModelName,
    /** The key of the text for a request that has failed without a better one. */
    private readonly failureText: TextKey,
  ) {
    super(scope, type, flags);
  }

  abstract get account(): TfaAccountModel;

  protected get service(): TfaWebService {
    return this.getWidgetsScopeParam("tfaWebService");
  }

  protected get parser() {
    return this.getParam("tfaDataParser");
  }

  /** Also while the account is asked what has become of a change. */
  override isBusy(): boolean {
    return WRITE_FLAGS.some((flag) => this.account.getParam(flag));
  }

  /** Somebody begins anew: what the account says is asked for again, and no code counts that is still being checked. */
  forget(): void {
    this.forgetCodes();
    this.account.setParams({ tfaType: null, tfaOperations: null });
  }

  forgetCodes(): void {
    abandon([this.account, "sendCodeRequested"]);
    abandon([this.account, "checkCodeRequested"]);
  }

  /** The page shows what is not so any more: the player sees what protects the account now, or an error screen. */
  protected beginAnew(): void {
    this.sendScopeNotification("WA_CANCEL_REQUEST", undefined);
  }

  /** What is being changed decides what the account will say. */
  private awaitChanges(): Promise<void> {
    // Whoever waited alone would take the look at what has become of a lost change for one more change, and end it.
    this.changesEnd ??= this.endChanges().finally(() => {
      this.changesEnd = undefined;
    });
    // The next player's own questions wait for their token.
    return this.awaitForPlayer(this.changesEnd);
  }

  private async endChanges(): Promise<void> {
    const isChanging = () => CHANGES.some((flag) => this.account.getParam(flag));
    for (let left = PATIENCE; left > 0 && isChanging(); left -= 100) {
      await wait(100);
    }
    // What the former player has sent goes on without a word: they may come back.
    for (const flag of isChanging() ? CHANGES : []) {
      abandon([this.account, flag], { isLost: true });
    }
  }

  async loadType(): Promise<void> {
    await this.awaitChanges();
    await load(this, {
      kind: "read",
      flag: [this.account, "tfaTypeRequested"],
      ...this.typeQuestion,
      store: (type) => this.account.setTfaType(type),
    });
  }

  async loadOperations(): Promise<void> {
    await this.awaitChanges();
    await load(this, {
      kind: "read",
      flag: [this.account, "tfaOperationsRequested"],
      ...this.operationsQuestion,
      store: (operations) => this.account.setTfaOperations(operations),
    });
  }

  /** What the account says now, whatever the player sees. */
  async readState(): Promise<Pick<TfaAccountData, "tfaType" | "tfaOperations">> {
    const [tfaType, tfaOperations] = await Promise.all([
      load(this, { kind: "read", ...this.typeQuestion, accepts: hasType }),
      load(this, { kind: "read", ...this.operationsQuestion }),
    ]);
    return { tfaType, tfaOperations };
  }

  /**
   * What was switched on or off on another device refuses codes that are right here: then the player begins with what there
   * is now.
   */
  private async followRefusal(flag: TfaFlag, error: unknown): Promise<void> {
    if (Number((error as AnswerError).status) === HttpStatusCode.FORBIDDEN) {
      const { call, parse } = this.typeQuestion;
      const type = await this.lookAgain(flag, call, parse);
      if (type && type !== this.account.getTfaType()) {
        this.beginAnew();
      }
    }
  }

  /** Gives the seconds until another code may be sent; nothing when the web API does not say. */
  async sendCode(type: number): Promise<number | undefined> {
    try {
      const document = await this.write("sendCodeRequested", type, () => this.service.sendTfaCode({ type }));
      return this.parser.parseSendCodeData(document).timeToNextSend as number | undefined;
    } catch (error) {
      await this.followRefusal("sendCodeRequested", error);
      throw toMessage(error);
    }
  }

  async checkCode(type: number, code: string): Promise<boolean> {
    const lostText = this.getLocalizedString(this.failureText);
    const data = { code, type };
    const call = () => this.service.checkTfaCode(data);
    const document = await this.write("checkCodeRequested", data, call, { lostText }).catch(async (error) => {
      await this.followRefusal("checkCodeRequested", error);
      throw error;
    });
    return this.parser.parseCheckTfaCodeData(document).isValid === true;
  }

  /**
   * A change names all operations, and another device may have protected some since the player has seen them: only what
   * they have chosen here may change. Whoever goes back meanwhile ends it like the check of a code.
   */
  async renewOperations(chosen: TfaOperations): Promise<TfaOperations> {
    const seen = this.account.getTfaOperations();
    const now = await load(this, {
      kind: "read",
      flag: [this.account, "checkCodeRequested"],
      ...this.operationsQuestion,
    });
    return applyChoices(seen, chosen, now);
  }

  /** Gives what is protected from now on. */
  async changeOperations(operations: TfaOperations): Promise<TfaOperations> {
    const saved = await this.change("changeTfaOperationsRequested", operations, {
      call: () => this.service.setTfaOperations(toFields(operations)),
      look: this.operationsQuestion.call,
      parse: this.operationsQuestion.parse,
      isDone: (now) => !isChanged(now, operations),
    });
    this.account.setTfaOperations(saved);
    return saved;
  }

  /**
   * Changes the account, and gives what it says then. When the answer is lost the player reads so first. If the account says
   * that it was done all the same, everything goes on as after the answer.
   */
  protected async change<T>(
    flag: (typeof CHANGES)[number],
    key: RequestKey,
    { call, look, parse, isDone, accepts, useDetailMessage }: Change<T>,
  ): Promise<T> {
    try {
      return parse(await this.write(flag, key, call, { accepts }));
    } catch (error) {
      if (!isUnclear(error)) {
        await this.followRefusal(flag, error);
        throw toMessage(error, useDetailMessage);
      }
      this.showError(error);
      const now = await this.lookAgain(flag, look, parse);
      if (now === undefined) {
        this.beginAnew();
      }
      if (now === undefined || !isDone(now)) {
        throw new SessionOverError();
      }
      return now;
    }
  }
}

/** An answer without a type says nothing of the account. */
export const readType = ({ type }: { type?: unknown }): number | null => Number(type) || null;

export const hasType = (document: ApiDocument) => !document.errors && readType(readAttributes(document) ?? {}) !== null;

/** A refusal that concerns no field of the form. */
function toMessage(error: unknown, useDetailMessage = false): unknown {
  if (!(error instanceof AnswerError)) {
    return error;
  }
  const { message } = createApiError(error.document.errors?.[0] ?? {}, { useDetailMessage });
  return new HandledError(message || error.message);
}
