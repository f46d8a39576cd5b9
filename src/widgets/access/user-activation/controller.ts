/*
 * Runs the activation of an account, by a code sent to the phone or by another activation mail.
 * The request controller keeps the nick and talks to the web API, the screen controller leads
 * through the steps, and the timer controller holds the countdown before a code can be sent again.
 * A submit goes from the screen controller to a request and comes back as either nothing or a
 * message to show. The nick ties them together: when it changes, the screen returns to its first
 * step, and an answer for the former nick is dropped.
 */
import { lobbyOptions, type Need } from "../../../launcher/session/needs";
import { ApiError, SessionOverError } from "../../../runtime/errors";
import { type ApiDocument, toList } from "../../../webapi/json-api";
import { AnswerError } from "../../../webapi/request";
import { ResendTimerController } from "../../shared/resend-countdown";
import { AccessFormController } from "../access-form-controller";
import { AccessRequestController } from "../access-request-controller";
import { type ActivationFields, UserActivationState, UserActivationType } from "./model";

export class PokerWidgetUserActivationController extends AccessRequestController {
  constructor(scope: string) {
    super(
      scope,
      "POKER_WIDGET_USER_ACTIVATION_CONTROLLER",
      "POKER_WIDGET_USER_ACTIVATION_MODEL",
      "pw-user-act-request-failed",
    );
    this.setScopeNoteHandler("WA_CHANGE_PARAMS", (params) => this.changeNick(params?.nick));
  }

  override init(): void {
    super.init();
    this.changeNick(this.getScopeParam("nick"));
  }

  /**
   * Undefined means that no nick was given and leaves things alone, whereas an empty string counts
   * as a change. The same nick again does nothing, so a repeated note doesn't wipe a code that is
   * being typed.
   */
  private changeNick(nick?: string): void {
    if (nick !== undefined && nick !== this.getNick()) {
      this.getScopeModel("POKER_WIDGET_USER_ACTIVATION_MODEL")?.setNick(nick);
      this.getScopeController("POKER_WIDGET_USER_ACTIVATION_SCREEN_CONTROLLER")?.forgetCode();
    }
  }

  getNick(): string {
    return this.getScopeModel("POKER_WIDGET_USER_ACTIVATION_MODEL")?.getNick() ?? "";
  }

  /** By text message or, with the flag of the mail, in a mail. Gives what the web API has to say instead. */
  async sendCode(flag: "sendCodeRequested" | "resendEmailRequested"): Promise<string | undefined> {
    // The nick is fixed here, so that readMessage can compare the one asked for with the one
    // current when the answer comes.
    const data = { identity: this.getNick() };
    const call = () => this.getWidgetsScopeParam("userWebService").activationSendCode(data);
    const answer = this.request(flag, data, call, "pw-answer-lost");
    const message = await this.readMessage(data.identity, answer);
    // Beside data it only confirms that the mail is on its way, which the page says itself.
    const isSent = flag === "resendEmailRequested" && toList((await answer).data).length > 0;
    return isSent ? undefined : message;
  }

  /** Gives what the web API has to say when it has not activated the account. */
  async validateCode(phoneCode: string): Promise<string | undefined> {
    const data = { phoneCode, nick: this.getNick() };
    const call = () => this.getWidgetsScopeParam("userWebService").activationValidateCode(data);
    const answer = this.useCode(phoneCode, "validateCodeRequested", data, call, "pw-user-act-answer-lost");
    return this.readMessage(data.nick, answer);
  }

  /** The client may name somebody else meanwhile, who would be told that their account is active. */
  private async readMessage(nick: string, answer: Promise<ApiDocument>): Promise<string | undefined> {
    // A throw inside finally replaces the outcome either way, so neither the answer nor the
    // failure of a request for the former nick gets through.
    const { message } = await answer.finally(() => {
      if (nick !== this.getNick()) {
        throw new SessionOverError();
      }
    });
    return message;
  }
}

export class PokerWidgetUserActivationTimerController extends ResendTimerController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_USER_ACTIVATION_TIMER_CONTROLLER", "POKER_WIDGET_USER_ACTIVATION_TIMER_MODEL");
  }
}

export class PokerWidgetUserActivationScreenController extends AccessFormController<ActivationFields> {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_USER_ACTIVATION_SCREEN_CONTROLLER", "pw-user-act-request-failed");
    this.setWidgetsScopeNoteHandler("WA_LOBBY_OPTIONS_CHANGED", () => this.updateType());
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_USER_ACTIVATION_SCREEN_MODEL")!;
  }

  protected get requests(): PokerWidgetUserActivationController {
    return this.getScopeController("POKER_WIDGET_USER_ACTIVATION_CONTROLLER")!;
  }

  protected get timer() {
    return this.getScopeController("POKER_WIDGET_USER_ACTIVATION_TIMER_CONTROLLER")!;
  }

  /**
   * updateType reads the activation type from the lobby options, hence the need for them.
   */
  protected override getNeeds(): readonly Need[] {
    return [lobbyOptions];
  }

  protected override onReady(): void {
    super.onReady();
    this.updateType();
  }

  /**
   * Runs when the form is ready and again on each change of the lobby options. A missing or empty
   * type becomes null, and submit then sends nothing.
   */
  private updateType(): void {
    const type = this.getClientModel()?.getLobbyOptions()?.userActivationType;
    this.screenModel.setActivationType(type ? String(type) : null);
  }

  protected getFirstStep(): Partial<ActivationFields> {
    return { screenState: UserActivationState.SEND_CODE, phoneCode: "" };
  }

  /** Whoever the client names now has not been sent one. */
  forgetCode(): void {
    // The first step doesn't include activationType, so that stays: it belongs to the site, not to
    // the player.
    this.screenModel.setParams({ ...this.getFirstStep(), errors: {} });
    // A countdown started for the former nick would otherwise hold up the new one.
    this.timer.clearTimer();
  }

  /**
   * Does nothing without an activation type on the first step, without a code on the second, or
   * once activation is complete.
   */
  protected async submit(): Promise<void> {
    const { SEND_CODE, VALIDATE_CODE } = UserActivationState;
    const { activationType, screenState, phoneCode } = this.screenModel.getData();
    if (screenState === SEND_CODE && activationType) {
      await this.sendForm();
    } else if (screenState === VALIDATE_CODE && phoneCode) {
      await this.validateCode(phoneCode);
    }
  }

  protected sendForm(): Promise<void> {
    return this.send(async () => {
      const isByEmail = this.screenModel.getActivationType() === UserActivationType.EMAIL;
      // refuse is attached before the routes part, so a failed mail and a failed text message are
      // reported alike. As it returns never, the result keeps its type.
      const sending = this.requests
        .sendCode(isByEmail ? "resendEmailRequested" : "sendCodeRequested")
        .catch((error) => this.refuse(error));
      // Only the phone route goes through awaitCode with the timer and the nick; a mail starts no
      // countdown here.
      const message = await (isByEmail ? sending : this.awaitCode(sending, this.timer, this.requests.getNick()));
      this.markTaken();
      if (message) {
        this.showError(message);
      } else if (isByEmail) {
        // The mail route stays on the same page, since there is no code to type.
        const text = this.getLocalizedString("pw-user-act-send-email-success");
        this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", { text });
      } else {
        // An older code would leave no room for the new one.
        this.screenModel.setParams({ screenState: UserActivationState.VALIDATE_CODE, phoneCode: "" });
      }
    });
  }

  /** Why no code was sent is no matter of the form: an alert says it. */
  private refuse(error: unknown): never {
    // The first error entry decides: its message, else its detail, else the general text. An entry
    // with only the detail "Too many" and status 429 becomes ApiError("Too many", 429). Without an
    // entry the error is thrown on unchanged, so a SessionOverError keeps its type.
    const [first] = (error instanceof AnswerError && error.document.errors) || [];
    const text = first?.message || first?.detail || this.getLocalizedString("pw-user-act-request-failed");
    throw first ? new ApiError(text, first.status) : error;
  }

  private validateCode(phoneCode: string): Promise<void> {
    return this.send(async () => {
      const message = await this.requests.validateCode(phoneCode);
      // A message means that the account was not activated, so the form stays open for another
      // code.
      if (message) {
        this.showError(message);
        return;
      }
      this.markTaken();
      // The state is set before the client is told and the form closes; from then on submit finds
      // no step to run.
      this.screenModel.setScreenState(UserActivationState.ACTIVATION_COMPLETE);
      this.requests.sendToClient("on-user-activated");
      this.close();
    });
  }
}

/**
 * Lets lookups by these names return the right classes; for the type checker only.
 */
declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_USER_ACTIVATION_CONTROLLER: PokerWidgetUserActivationController;
    POKER_WIDGET_USER_ACTIVATION_SCREEN_CONTROLLER: PokerWidgetUserActivationScreenController;
    POKER_WIDGET_USER_ACTIVATION_TIMER_CONTROLLER: PokerWidgetUserActivationTimerController;
  }
}
