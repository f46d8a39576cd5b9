import { countries, type Need, userDetails } from "../../../launcher/session/needs";
import type { ApiErrorObject } from "../../../runtime/errors";
import type { FormErrorKey } from "../../../runtime/names/form-fields";
import { whenDrawn } from "../../../runtime/timing";
import { registerControls } from "../../../ui/controls/control-set";
import { HttpStatusCode } from "../../../webapi/base-web-service";
import type { ApiDocument } from "../../../webapi/json-api";
import type { UserDetails } from "../../../webapi/parsers/users-data-parser";
import { AnswerError, type RequestKey } from "../../../webapi/request";
import type { FieldChange } from "../../shared/account-form-controller";
import type { FieldErrors } from "../../shared/field-errors";
import { whenFilesAreHere, withContent } from "../../shared/picked-file";
import { ResendTimerController } from "../../shared/resend-countdown";
import { AccessFormController } from "../access-form-controller";
import { AccessRequestController } from "../access-request-controller";
import {
  createValue,
  type DocumentName,
  getField,
  isDocument,
  isFixed,
  readAccountValue,
  type VerificationFieldName,
} from "./fields";
import { loadLaterControls } from "./later-controls";
import { forDocuments, isReading, isSettled, UserVerificationState, type VerificationFields } from "./model";

type VerificationFlag = "verifyRequested" | "validateCodeRequested";

export class PokerWidgetUserVerificationController extends AccessRequestController {
  constructor(scope: string) {
    super(
      scope,
      "POKER_WIDGET_USER_VERIFICATION_CONTROLLER",
      "POKER_WIDGET_USER_VERIFICATION_MODEL",
      "pw-user-ver-request-failed",
    );
  }

  /** Has a code sent if the operator wants one; otherwise this is all. */
  async verifyUser(data: object): Promise<void> {
    // Packing large documents stops a slow phone for seconds: before that the player sees that they are being sent.
    await this.lockUntil(whenDrawn());
    const call = () => this.getWidgetsScopeParam("userWebService").verifyUser(data);
    await (this.getScopeParam("use2FA")
      ? this.request("verifyRequested", data, call, "pw-answer-lost")
      : this.finish("verifyRequested", data, call));
  }

  /** Locks the form and waits. */
  private async lockUntil(moment: Promise<unknown>): Promise<void> {
    const model = this.getScopeModel("POKER_WIDGET_USER_VERIFICATION_MODEL")!;
    model.setVerifyRequested(true);
    try {
      await this.awaitForPlayer(moment);
    } catch (error) {
      model.setVerifyRequested(false);
      throw error;
    }
  }

  async awaitFiles(): Promise<void> {
    if (this.getWidgetsScopeModel("POKER_WIDGET_FILE_INPUT_MODEL")?.hasRequests()) {
      await this.lockUntil(whenFilesAreHere(this));
    }
    this.getScopeModel("POKER_WIDGET_USER_VERIFICATION_MODEL")?.setVerifyRequested(false);
  }

  /** Gives what the web API has to say when it has not taken the code. */
  async validateCode(phoneCode: string): Promise<string | undefined> {
    const { message } = await this.finish("validateCodeRequested", phoneCode, () =>
      this.getWidgetsScopeParam("userWebService").verifyUserValidateCodes({ phoneCode }),
    );
    return message;
  }

  /** The last step: the account knows whether the operator has got the request. */
  private finish(flag: VerificationFlag, key: RequestKey, call: () => Promise<ApiDocument>): Promise<ApiDocument> {
    const isDone = ({ verifyRequest, verified }: UserDetails) => Boolean(verifyRequest || verified);
    return this.writeToAccount(flag, key, call, isDone, { accepts: ({ errors }) => !errors });
  }

  /** The account is still being asked: nothing goes out again before it has answered. */
  override isBusy(): boolean {
    const model = this.getScopeModel("POKER_WIDGET_USER_VERIFICATION_MODEL")!;
    return model.getVerifyRequested() || model.getValidateCodeRequested();
  }
}

export class PokerWidgetUserVerificationTimerController extends ResendTimerController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_USER_VERIFICATION_TIMER_CONTROLLER", "POKER_WIDGET_USER_VERIFICATION_TIMER_MODEL");
  }
}

export class PokerWidgetUserVerificationScreenController extends AccessFormController<VerificationFields> {
  private hasLaterControls = false;
  /** How often the player has changed what they send. A code confirms what was sent with the wish for it. */
  private changes = 0;

  /** They arrive while the account is asked. */
  private readonly laterControls: Need = {
    isThere: () => this.hasLaterControls,
    ask: () => this.loadControls(),
  };

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_USER_VERIFICATION_SCREEN_CONTROLLER", "pw-user-ver-request-failed");
    this.setScopeNoteHandler("WA_USER_VER_START_READ_FILE", ({ key, value }) =>
      this.screenModel.setParams({ [`${key}Read`]: true, [`${key}Data`]: withContent(value) }),
    );
    this.setScopeNoteHandler("WA_USER_VER_COMPLETE_READ_FILE", ({ key, value }) => this.completeReading(key, value));
    this.setScopeNoteHandler("WA_USER_VER_READ_FILE_ERROR", ({ key, value }) => {
      this.dropDocument(key);
      this.showError(value.text);
    });
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_USER_VERIFICATION_SCREEN_MODEL")!;
  }

  protected get requests(): PokerWidgetUserVerificationController {
    return this.getScopeController("POKER_WIDGET_USER_VERIFICATION_CONTROLLER")!;
  }

  protected get timer() {
    return this.getScopeController("POKER_WIDGET_USER_VERIFICATION_TIMER_CONTROLLER")!;
  }

  protected override getFieldNames(): readonly VerificationFieldName[] {
    return this.getScopeParam("verificationFields");
  }

  protected override getNeeds(): readonly Need[] {
    const needs = [userDetails, this.laterControls];
    return this.getFieldNames().includes("country") ? [...needs, countries] : needs;
  }

  /** Without them there is the error screen, where the player can try again. */
  private async loadControls(): Promise<void> {
    try {
      registerControls(...(await loadLaterControls(this.getFieldNames())));
      this.hasLaterControls = true;
    } catch (error) {
      console.error(error);
    }
  }

  /** The model does not know the fields that are the operator's own. */
  protected override clear(): void {
    super.clear();
    this.screenModel.setParams(Object.fromEntries(this.getFieldNames().map((name) => [name, createValue(name)])));
  }

  protected override canRenew(): boolean {
    return super.canRenew() && this.screenModel.getState() !== UserVerificationState.VALIDATE_CODE;
  }

  protected override readAccount(details: UserDetails): Partial<VerificationFields> {
    const { verified, verifyRequest } = details;
    const values = this.getFieldNames().map((name) => [name, this.readAccountValue(name, details)]);
    return { ...Object.fromEntries(values), verified, verifyRequest };
  }

  /** What the operator has got elsewhere is not what stands here: none of it may look as if it had been sent. */
  protected override fill(): void {
    super.fill();
    const fields = this.screenModel.getData();
    if (isSettled(fields) && fields.state !== UserVerificationState.VERIFICATION_COMPLETE && !this.requests.isBusy()) {
      this.dropFileRequests();
      this.screenModel.batch(() => {
        this.clear();
        super.fill();
      });
    }
  }

  private readAccountValue(name: VerificationFieldName, details = this.getClientModel()?.getUserDetails()) {
    // Some accounts tell their country by its name alone, or one that the site has no more.
    return name === "country"
      ? (this.getClientModel()?.getUserCountryId() ?? 0)
      : readAccountValue(name, details, this.getParam("helperModel"));
  }

  /** What the account has and the player cannot change is never theirs. */
  protected override isEdited(name: string): boolean {
    return super.isEdited(name) && !this.isFixed(name);
  }

  private isFixed(name: string): boolean {
    return isFixed(name, this.getClientModel()?.getUserDetails(), this.getParam("helperModel"));
  }

  protected getFirstStep(): Partial<VerificationFields> {
    return { state: UserVerificationState.SEND_FORM };
  }

  // What the player enters

  protected override changeField({ name, value, ...change }: FieldChange): void {
    if (change.byPlayer !== false && name !== "phoneCode") {
      this.changes++;
    }
    super.changeField({ ...change, name, value: isDocument(name) ? this.nameDocument(name, String(value)) : value });
  }

  private fits(name: string, value: unknown): boolean {
    const pattern = this.getScopeParam(`${name as VerificationFieldName}Pattern`);
    return !pattern || !value || getField(name).kind === "country" || readPattern(pattern).test(String(value));
  }

  /** Gives what the field shows. A photo just taken may have no name, and a name without a content is no document. */
  private nameDocument(name: DocumentName, fileName: string): string | boolean {
    const hasContent = Boolean(this.screenModel.getParam(`${name}Data`));
    if (hasContent && this.fits(name, fileName)) {
      return fileName || true;
    }
    if (fileName) {
      this.dropDocument(name);
      this.sendWidgetsScopeNotification("PW_DELETE_FILE", getFileInputKey(name));
      this.showError(this.getLocalizedString(hasContent ? "pw-file-wrong-type" : "pw-file-unreadable"));
    }
    return this.readAccountValue(name) as string | boolean;
  }

  /** The native client hands over the content. What the page reads itself goes out as the file that it is. */
  private completeReading(name: DocumentName, content: string): void {
    const isFromClient = this.getWidgetsScopeParam("wrapper") === "qt";
    this.screenModel.setParams({
      [`${name}Read`]: false,
      ...(isFromClient && { [`${name}Data`]: withContent(content) }),
    });
  }

  /** What the native client still lets the player choose comes too late. */
  private dropFileRequests(): void {
    this.getWidgetsScopeModel("POKER_WIDGET_FILE_INPUT_MODEL")?.removeAllRequests();
  }

  private dropDocument(name: DocumentName): void {
    this.screenModel.setParams({
      [`${name}Read`]: false,
      [`${name}Data`]: null,
      [name]: this.readAccountValue(name),
    });
  }

  // What is sent

  protected async submit(): Promise<void> {
    const { state, phoneCode } = this.screenModel.getData(["state", "phoneCode"]);
    if (state === UserVerificationState.SEND_FORM) {
      await this.sendForm();
    } else if (state === UserVerificationState.VALIDATE_CODE && phoneCode) {
      await this.validateCode(phoneCode);
    }
  }

  protected async sendForm(): Promise<void> {
    const fields = this.screenModel.getData();
    if (isSettled(fields) || isReading(fields)) {
      return;
    }
    await this.send(async () => {
      await this.requests.awaitFiles();
      const errors = this.getErrors();
      if (Object.keys(errors).length > 0) {
        // Who signs in again meanwhile gets a code, but has no papers left to send once more: the first step takes them.
        this.screenModel.setParams({ ...this.getFirstStep(), errors });
        return;
      }
      // A file that the player is still choosing would look as if it had been sent, too.
      this.dropFileRequests();
      const sending = this.requests.verifyUser(this.getUserVerificationData()).catch((error) => this.refuse(error));
      const hasCode = this.getScopeParam("use2FA");
      await (hasCode ? this.awaitCode(sending, this.timer, String(this.changes)) : sending);
      this.markTaken();
      if (hasCode) {
        this.screenModel.setState(UserVerificationState.VALIDATE_CODE);
      } else {
        this.complete();
      }
    });
  }

  /**
   * The operator may have got a request elsewhere, and the account knows. With a token that is over, or a web API that is
   * out of order, there is no word of it, either.
   */
  private refuse(error: unknown): never {
    if (error instanceof AnswerError) {
      const { status = 0 } = error;
      if (status !== HttpStatusCode.UNAUTHORIZED && status < 500) {
        this.askForDetails();
      }
    }
    throw error;
  }

  private validateCode(phoneCode: string): Promise<void> {
    return this.send(async () => {
      const message = await this.requests.validateCode(phoneCode).catch((error) => this.refuse(error));
      if (message) {
        this.showError(message);
      } else {
        this.markTaken();
        this.complete();
      }
    });
  }

  private complete(): void {
    this.screenModel.setParams({
      state: UserVerificationState.VERIFICATION_COMPLETE,
      verifyRequest: true,
      ...forDocuments("Data", null),
    });
    this.requests.sendToClient("on-user-verified");
    // The form may be opened anew before the account has answered: then it is locked, too.
    const details = this.getClientModel()?.getUserDetails() ?? null;
    this.getWidgetsScopeController("POKER_WIDGET_CLIENT_CONTROLLER")?.changeUserDetails({
      ...details,
      verifyRequest: true,
    });
    this.askForDetails();
  }

  getErrors(): FieldErrors {
    const errors = this.getFieldNames().map((name) => [name, this.getFieldError(name)] as const);
    return Object.fromEntries(errors.flatMap(([name, type]) => (type ? [[name, { type }]] : [])));
  }

  private getFieldError(name: VerificationFieldName): FormErrorKey | undefined {
    const value = this.screenModel.getParam(name);
    // Who has begun to write a mail address has one.
    const isRequired = this.getScopeParam(`${name}Required`) || (name === "email" && this.isEdited(name));
    if (isRequired && !value) {
      return "pw-fe-required-error";
    }
    // What the player cannot change, they cannot mend either.
    if (!isDocument(name) && !this.isFixed(name) && !this.fits(name, value)) {
      return "pw-fe-unformat-error";
    }
    // A form may ask for it alone: what the account has is right without the other one.
    const isRepeated = name === "confirmBankAccountNumber" && !this.isFixed(name);
    if (isRepeated && value !== this.screenModel.getBankAccountNumber()) {
      return "pw-bank-account-number-unconfirm-error";
    }
    return name === "rulesConfirm" && !value ? "pw-fe-rules-unconfirm-error" : undefined;
  }

  getUserVerificationData(): Record<string, unknown> {
    const data: Record<string, unknown> = {};
    for (const name of this.getFieldNames()) {
      const value = this.screenModel.getParam(isDocument(name) ? `${name}Data` : name);
      if (!["confirmBankAccountNumber", "rulesConfirm"].includes(name) && !(isDocument(name) && !value)) {
        data[name] = value ?? "";
      }
    }
    // The web API calls it so, and gets it last.
    const { playerState, ...others } = data;
    return playerState === undefined ? data : { ...others, state: playerState };
  }

  /** A `message` is for the operator: the player reads that it has failed. */
  protected override readRefusal(errors: readonly ApiErrorObject[]): string | null | undefined {
    const first = errors.find(({ detail, message }) => detail || message);
    return first?.message ? "" : first?.detail;
  }
}

/** Those for letters of all languages need the flag, which makes others invalid. */
function readPattern(pattern: string): RegExp {
  try {
    return new RegExp(pattern, "u");
  } catch {
    return new RegExp(pattern);
  }
}

/** Names the field of a document towards the native client. */
export const getFileInputKey = (name: DocumentName) => `user-verification-file-input-${name}`;

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_USER_VERIFICATION_CONTROLLER: PokerWidgetUserVerificationController;
    POKER_WIDGET_USER_VERIFICATION_SCREEN_CONTROLLER: PokerWidgetUserVerificationScreenController;
    POKER_WIDGET_USER_VERIFICATION_TIMER_CONTROLLER: PokerWidgetUserVerificationTimerController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The page reads a file that the player has picked in it. */
    WA_USER_VER_START_READ_FILE: { key: DocumentName; value: File };
    /** Its content is there, or that of a file from the native client. */
    WA_USER_VER_COMPLETE_READ_FILE: { key: DocumentName; value: string };
    WA_USER_VER_READ_FILE_ERROR: { key: DocumentName; value: { text: string } };
  }
}
