import { canAsk, type Need, userDetails } from "../../launcher/session/needs";
import { type ApiError, HandledError, SessionOverError } from "../../runtime/errors";
import type { ControllerName } from "../../runtime/names/registry";
import type { TextKey } from "../../runtime/names/texts";
import { DOUBLE_TAP_TIME } from "../../ui/controls/second-tap";
import { sayDone } from "../../ui/say";
import { HttpStatusCode, NoAnswerError } from "../../webapi/base-web-service";
import type { UserDetails } from "../../webapi/parsers/users-data-parser";
import type { AccountFormData, AccountFormModel } from "./account-form-model";
import type { AccountRequestController } from "./account-request-controller";
import { type FormErrors, readFormErrors, readLastName } from "./field-errors";
import type { ResendTimerController } from "./resend-countdown";
import { WidgetScreenController } from "./screen-controller";

export interface FieldChange {
  name: string;
  value: unknown;
  /** A field may write its value in another way by itself: then the account's word still counts. */
  byPlayer?: boolean;
}

/**
 * A form about the player's account. It begins with what the account says, keeps what the player writes, and sends it
 * when they, or the native client for them, say OK.
 *
 * `F` are the fields of the form.
 */
export abstract class AccountFormController<F extends object> extends WidgetScreenController {
  /** The fields that the player has edited. What the account says fills the others. */
  private readonly edited = new Set<string>();
  /** When the web API last took what the player had sent. */
  private takenTime = Number.NEGATIVE_INFINITY;
  /** An alert says what is wrong with what has been sent. */
  private hasComplained = false;
  /** Whom this page has had its last code sent to. */
  private codeOwner?: string;

  constructor(
    scope: string,
    type: ControllerName,
    /** The key of the text for a request that has failed without a better one. */
    private readonly failureText: TextKey,
  ) {
    super(scope, type);
    this.setScopeNoteHandler("WA_CHANGE_FIELD", (change) => this.changeField(change));
    this.setScopeNoteHandler("WA_OK", () => this.submit());
    this.setScopeNoteHandler("WA_CLOSE", () => this.close());
    this.setWidgetsScopeNoteHandler("WA_USER_DETAILS_CHANGED", () => this.fill());
    this.setWidgetsScopeNoteHandler("WA_COUNTRIES_CHANGED", () => this.fill());
  }

  abstract override get screenModel(): AccountFormModel<F>;
  protected abstract get requests(): AccountRequestController;
  /** The player says OK. */
  protected abstract submit(): Promise<void>;

  /** What the form waits for. One that does without the player's details is for guests, too. */
  protected override getNeeds(): readonly Need[] {
    return [userDetails];
  }

  /** What the account says of the form's fields. */
  protected readAccount(_details: UserDetails): Partial<F> {
    return {};
  }

  /** The names of the fields that an error can stand at. */
  protected getFieldNames(): readonly string[] {
    return Object.keys(this.screenModel.createFields());
  }

  protected override canRenew(): boolean {
    return !this.requests.isBusy();
  }

  protected getClientModel() {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  }

  close(): void {
    this.requests.sendToClient("on-close");
  }

  /** What the player has written stays: only what the account says is asked for again. */
  override refresh(): void {
    if (this.screenModel.getScreenReady()) {
      this.askForDetails();
    } else {
      super.refresh();
    }
  }

  protected override clear(): void {
    this.edited.clear();
    this.screenModel.setParams({ ...this.screenModel.createFields(), errors: {} });
  }

  protected override onReady(): void {
    this.fill();
  }

  /** The page has been drawn when the client hears that it can be used. */
  override setWidgetScreenReady(ready: boolean): void {
    super.setWidgetScreenReady(ready, true);
  }

  protected fill(): void {
    const details = this.getClientModel()?.getUserDetails();
    if (details) {
      const values = Object.entries(this.readAccount(details)).filter(([name]) => !this.isEdited(name));
      this.screenModel.setParams(Object.fromEntries(values) as Partial<F & AccountFormData>);
    }
  }

  /** What the player has is asked for with their token alone. */
  protected askForDetails(): void {
    if (canAsk(userDetails, this.getClientModel())) {
      this.sendWidgetsScopeNotification("WA_GET_USER_DETAILS_REQUEST");
    }
  }

  /** Whether what stands in a field is the player's. */
  protected isEdited(name: string): boolean {
    return this.edited.has(name);
  }

  /** A form whose errors go with the first letter that the player types takes them away here. */
  protected changeField({ name, value, byPlayer = true }: FieldChange): void {
    if (byPlayer) {
      this.edited.add(name);
      this.takenTime = Number.NEGATIVE_INFINITY;
    }
    this.screenModel.setParams({ [name]: value } as Partial<F & AccountFormData>);
  }

  /**
   * Sends something, one thing at a time. Nothing goes out before the form holds what the account says: it would empty
   * the fields that the player has not come to yet.
   */
  protected async send(request: () => Promise<void>): Promise<void> {
    // The second press of a player in a hurry may come when the first has been answered.
    const isSecondPress = performance.now() - this.takenTime < DOUBLE_TAP_TIME;
    if (!this.screenModel.getScreenReady() || this.requests.isBusy() || isSecondPress) {
      return;
    }
    this.screenModel.setErrors({});
    this.hasComplained = false;
    const { takenCount } = this.requests;
    try {
      await request();
      const isDone = this.requests.takenCount > takenCount && !this.hasComplained;
      if (isDone && Object.keys(this.screenModel.getErrors()).length === 0) {
        sayDone(this);
      }
    } catch (error) {
      this.showFailure(error);
    } finally {
      this.screenModel.setAttempts(this.screenModel.getAttempts() + 1);
    }
  }

  /**
   * Gives what the web API answers to the wish for a code. Where only the answer was lost, the code may be on its way: the form
   * goes on all the same, and another one can be sent at once.
   *
   * Phones end a page while its player reads the message. The next page is refused another code so soon, and leads to the one in
   * their hands, unless the last one went to another `address`, or belongs to another form.
   */
  protected async awaitCode<T>(
    sending: Promise<T>,
    timer: ResendTimerController,
    address = "",
  ): Promise<T | undefined> {
    const owner = `${this.getClientModel()?.getPlayerId()} ${address}`;
    const { codeOwner = owner } = this;
    try {
      const answer = await sending;
      this.codeOwner = owner;
      timer.startTimer();
      return answer;
    } catch (error) {
      if (error instanceof NoAnswerError) {
        this.codeOwner = owner;
        this.showError(error);
      } else if (Number((error as ApiError).status) === HttpStatusCode.TOO_MANY_REQUESTS && codeOwner === owner) {
        this.showFailure(error);
      } else {
        throw error;
      }
      return undefined;
    }
  }

  /** What the player has sent was taken: a second press in this moment means nothing new. */
  protected markTaken(): void {
    this.takenTime = performance.now();
  }

  /** The account has taken what the player has written: from now on its word counts again. */
  protected accept(): void {
    this.markTaken();
    this.edited.clear();
    this.askForDetails();
  }

  override showError(error: unknown): void {
    this.hasComplained = true;
    super.showError(error);
  }

  private showFailure(error: unknown): void {
    if (!(error instanceof HandledError)) {
      throw error;
    }
    if (error instanceof SessionOverError) {
      return;
    }
    this.showErrors(this.readErrors(error));
  }

  /** Sorts what is wrong with what was sent. */
  protected readErrors(error: HandledError): FormErrors {
    return readFormErrors(error, this.getFieldNames(), readLastName(this.getParam("helperModel")));
  }

  /** A form that has one place for all errors names no fields, and shows the text there. */
  protected showErrors({ fields, text }: FormErrors): void {
    this.screenModel.setErrors(fields);
    if (text !== undefined) {
      this.showError(text || this.getLocalizedString(this.failureText));
    }
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** What stands in a field of the widget's form now. */
    WA_CHANGE_FIELD: FieldChange;
    /** The player sends the first step of a form that goes on with codes, or wants new codes. */
    WA_SEND_FORM: undefined;
    /** The player goes back from the codes to the first step. */
    WA_CANCEL_REQUEST: undefined;
  }
}
