import { lobbyOptions, type Need } from "../../../launcher/session/needs";
import { HandledError } from "../../../runtime/errors";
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

  private changeNick(nick?: string): void {
    if (nick !== undefined) {
      this.getScopeModel("POKER_WIDGET_USER_ACTIVATION_MODEL")?.setNick(nick);
    }
  }

  private getNick(): string {
    return this.getScopeModel("POKER_WIDGET_USER_ACTIVATION_MODEL")?.getNick() ?? "";
  }

  /** By text message or, with the flag of the mail, in a mail. Gives what the web API has to say instead. */
  async sendCode(flag: "sendCodeRequested" | "resendEmailRequested"): Promise<string | undefined> {
    const data = { identity: this.getNick() };
    const { message } = await this.request(flag, data, () =>
      this.getWidgetsScopeParam("userWebService").activationSendCode(data),
    );
    return message;
  }

  /** Gives what the web API has to say when it has not activated the account. */
  async validateCode(phoneCode: string): Promise<string | undefined> {
    const data = { phoneCode, nick: this.getNick() };
    const { message } = await this.request(
      "validateCodeRequested",
      data,
      () => this.getWidgetsScopeParam("userWebService").activationValidateCode(data),
      "pw-answer-lost",
    );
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

  protected get requests() {
    return this.getScopeController("POKER_WIDGET_USER_ACTIVATION_CONTROLLER")!;
  }

  protected get timer() {
    return this.getScopeController("POKER_WIDGET_USER_ACTIVATION_TIMER_CONTROLLER")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [lobbyOptions];
  }

  protected override onReady(): void {
    super.onReady();
    this.updateType();
  }

  private updateType(): void {
    const type = this.getClientModel()?.getLobbyOptions()?.userActivationType;
    this.screenModel.setActivationType(type ? String(type) : null);
  }

  protected getFirstStep(): Partial<ActivationFields> {
    return { screenState: UserActivationState.SEND_CODE };
  }

  protected async submit(): Promise<void> {
    const { SEND_CODE, VALIDATE_CODE } = UserActivationState;
    const { screenState, phoneCode } = this.screenModel.getData(["screenState", "phoneCode"]);
    if (screenState === SEND_CODE) {
      await this.sendForm();
    } else if (screenState === VALIDATE_CODE && phoneCode) {
      await this.validateCode(phoneCode);
    }
  }

  protected sendForm(): Promise<void> {
    return this.send(async () => {
      const isByEmail = this.screenModel.getActivationType() === UserActivationType.EMAIL;
      const message = await this.requests
        .sendCode(isByEmail ? "resendEmailRequested" : "sendCodeRequested")
        .catch((error) => this.refuse(error));
      this.markTaken();
      if (isByEmail) {
        const text = this.getLocalizedString("pw-user-act-send-email-success");
        this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", { text });
        return;
      }
      this.timer.startTimer();
      if (message) {
        this.showError(message);
      } else {
        this.screenModel.setScreenState(UserActivationState.VALIDATE_CODE);
      }
    });
  }

  /** Why no code was sent is no matter of the form: an alert says it. */
  private refuse(error: unknown): never {
    const [first] = (error instanceof AnswerError && error.document.errors) || [];
    throw first
      ? new HandledError(first.message || first.detail || this.getLocalizedString("pw-user-act-request-failed"))
      : error;
  }

  private validateCode(phoneCode: string): Promise<void> {
    return this.send(async () => {
      const message = await this.requests.validateCode(phoneCode);
      if (message) {
        this.showError(message);
        return;
      }
      this.markTaken();
      this.screenModel.setScreenState(UserActivationState.ACTIVATION_COMPLETE);
      this.requests.sendToClient("on-user-activated");
      this.close();
    });
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_USER_ACTIVATION_CONTROLLER: PokerWidgetUserActivationController;
    POKER_WIDGET_USER_ACTIVATION_SCREEN_CONTROLLER: PokerWidgetUserActivationScreenController;
    POKER_WIDGET_USER_ACTIVATION_TIMER_CONTROLLER: PokerWidgetUserActivationTimerController;
  }
}
