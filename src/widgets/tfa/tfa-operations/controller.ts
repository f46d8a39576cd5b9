/*
 * Lets players change which operations ask for a code, with one controller for requests, one for
 * the wait between codes and one for the form, which finds the other two in its scope. A first
 * submit with a changed choice moves the form to `VERIFY_CODE` and, if the method sends codes,
 * requests one. A further submit checks the typed code, saves the choice and returns the form to
 * `NONE`.
 */
import { isEnabled, isSent } from "../methods";
import { isChanged } from "../operations";
import { TfaFormController } from "../tfa-form-controller";
import { TfaRequestController } from "../tfa-request-controller";
import { TfaTimerController } from "../tfa-timer-controller";
import { type OperationsFields, TfaOperationsWidgetState } from "./model";

export class PokerWidgetTfaOperationsController extends TfaRequestController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_TFA_OPERATIONS_CONTROLLER", "POKER_WIDGET_TFA_OPERATIONS_MODEL", "pw-ta-request-failed");
    this.setScopeNoteHandler("PW_TA_SEND_ENABLE_TFA", () => this.sendToClient("show-enable-tfa"));
  }

  get account() {
    return this.getScopeModel("POKER_WIDGET_TFA_OPERATIONS_MODEL")!;
  }
}

export class PokerWidgetTfaOperationsTimerController extends TfaTimerController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_TFA_OPERATIONS_TIMER_CONTROLLER", "POKER_WIDGET_TFA_OPERATIONS_TIMER_MODEL");
  }
}

export class PokerWidgetTfaOperationsScreenController extends TfaFormController<OperationsFields> {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_TFA_OPERATIONS_SCREEN_CONTROLLER", "pw-ta");
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_TFA_OPERATIONS_SCREEN_MODEL")!;
  }

  protected get requests(): PokerWidgetTfaOperationsController {
    return this.getScopeController("POKER_WIDGET_TFA_OPERATIONS_CONTROLLER")!;
  }

  protected get timer() {
    return this.getScopeController("POKER_WIDGET_TFA_OPERATIONS_TIMER_CONTROLLER")!;
  }

  protected getCodeType(): number {
    // A type that is not loaded yet becomes 0, which `isEnabled` rejects, so a choice cannot be
    // submitted before the method is known.
    return this.requests.account.getTfaType() ?? 0;
  }

  private hasChoice(): boolean {
    // The account's entries are compared as booleans. With { login: true, withdrawal: false } in
    // the account, a choice of { login: true } is no change, since a missing entry counts as off.
    // An account without loaded operations gives false.
    return isChanged(this.requests.account.getTfaOperations(), this.screenModel.getOperations());
  }

  private isVerifying(): boolean {
    return this.screenModel.getWidgetState() === TfaOperationsWidgetState.VERIFY_CODE;
  }

  protected hasBegun(): boolean {
    // While this is true, the inherited `refresh` does not start the form over and `followAccount`
    // does not replace what the player has chosen with newer account data.
    return this.isVerifying() || this.hasChoice();
  }

  /** To where they turn on their second factor. */
  protected sendsAway(): boolean {
    return !isEnabled(this.getCodeType());
  }

  protected submit(): Promise<void> {
    return this.send(async () => {
      if (this.isVerifying()) {
        await this.verify();
      } else if (isEnabled(this.getCodeType()) && this.hasChoice()) {
        // The step changes before the request, and a failed request does not undo it here. Methods
        // that send nothing need no more than this change: the player takes the code from an app.
        this.screenModel.setWidgetState(TfaOperationsWidgetState.VERIFY_CODE);
        if (isSent(this.getCodeType())) {
          await this.requestCode();
        }
      }
    });
  }

  /** The client's OK has a code sent as long as there is none to confirm with. */
  private async verify(): Promise<void> {
    // Whoever goes back meanwhile chooses anew.
    const operations = this.screenModel.getOperations();
    // For an app, or while the timer still has a wait, `requestCodeAgain` does nothing, so an
    // empty submit then leaves the form as it is.
    if (!this.screenModel.getCode()) {
      await this.requestCodeAgain();
    } else if (await this.isCodeRight()) {
      // `isCodeRight` has emptied the code field and ended the wait by now. If saving fails, the
      // form stays in `VERIFY_CODE` without a code, and the next submit can have a new one sent.
      await this.saveOperations(operations);
      this.screenModel.setWidgetState(TfaOperationsWidgetState.NONE);
    }
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_TFA_OPERATIONS_CONTROLLER: PokerWidgetTfaOperationsController;
    POKER_WIDGET_TFA_OPERATIONS_SCREEN_CONTROLLER: PokerWidgetTfaOperationsScreenController;
    POKER_WIDGET_TFA_OPERATIONS_TIMER_CONTROLLER: PokerWidgetTfaOperationsTimerController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The player has no second factor and wants one: the native client opens the page for that. */
    PW_TA_SEND_ENABLE_TFA: undefined;
  }
}
