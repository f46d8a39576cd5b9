import type { SessionChange } from "../../runtime/entries/widget-state-commands";
import type { ApiErrorObject, HandledError } from "../../runtime/errors";
import type { PlayerParams } from "../../runtime/names/host-messages";
import type { ControllerName } from "../../runtime/names/registry";
import type { TextKey } from "../../runtime/names/texts";
import { AnswerError } from "../../webapi/request";
import { AccountFormController, type FieldChange } from "../shared/account-form-controller";
import type { AccountFormData } from "../shared/account-form-model";
import type { FormErrors } from "../shared/field-errors";
import type { ResendTimerController } from "../shared/resend-countdown";

/**
 * A form with which players get into their account, or show who they are. It may go on with a code that is sent to them.
 * What is wrong stands in one place, and goes when they change something.
 */
export abstract class AccessFormController<F extends object> extends AccountFormController<F> {
  /** Who the form was last emptied for; 0 for a guest. */
  private playerId = 0;

  constructor(scope: string, type: ControllerName, failureText: TextKey) {
    super(scope, type, failureText);
    this.setScopeNoteHandler("WA_SEND_FORM", () => this.sendForm());
    this.setScopeNoteHandler("WA_CANCEL_REQUEST", () => this.cancelRequest());
  }

  /** Who is only named now has been here before: what they have typed is theirs. */
  override resetWidget(change?: SessionChange): void {
    const { playerId: former } = this;
    this.playerId = this.getClientModel()?.getPlayerId() ?? 0;
    if (!change || former > 0) {
      super.resetWidget(change);
    }
  }

  protected abstract get timer(): ResendTimerController;
  /** Sends what the form begins with, also once more when the code has not come. */
  protected abstract sendForm(): Promise<void>;
  /** What leads back there from the code. */
  protected abstract getFirstStep(): Partial<F>;

  /** What is being sent cannot be taken back. */
  protected cancelRequest(): void {
    if (!this.requests.isBusy()) {
      this.screenModel.setParams({ ...this.getFirstStep(), errors: {} } as Partial<F & AccountFormData>);
      this.timer.clearTimer();
    }
  }

  protected override changeField(change: FieldChange): void {
    super.changeField(change);
    if (this.isMendedBy(change)) {
      this.screenModel.setErrors({});
    }
  }

  /** Whether what is wrong may be right after a change. */
  protected isMendedBy({ byPlayer = true }: FieldChange): boolean {
    return byPlayer;
  }

  protected override readErrors(error: HandledError): FormErrors {
    const errors = error instanceof AnswerError && error.document.errors;
    if (!errors) {
      return { fields: {}, text: error.message };
    }
    const text = this.readRefusal(errors);
    return text ? { fields: { form: { text } } } : { fields: {}, text: "" };
  }

  /** The text that the player reads of a refusal. */
  protected readRefusal(errors: readonly ApiErrorObject[]): string | null | undefined {
    return errors.find(({ detail }) => detail)?.detail;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** How a player who has not logged in is called. */
    nick: string;
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** The native client names the player, or another way. A message without data brings nothing. */
    WA_CHANGE_PARAMS: PlayerParams | undefined;
  }
}
