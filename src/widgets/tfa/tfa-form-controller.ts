import type { Need } from "../../launcher/session/needs";
import type { HandledError } from "../../runtime/errors";
import type { ControllerName } from "../../runtime/names/registry";
import { AccountFormController, type FieldChange } from "../shared/account-form-controller";
import type { AccountFormData } from "../shared/account-form-model";
import { type FormErrors, isUnclear } from "../shared/field-errors";
import { joinDigits } from "../shared/join-digits";
import { isSent } from "./methods";
import type { TfaFields } from "./model";
import { isChanged, type TfaOperations } from "./operations";
import type { TfaRequestController } from "./tfa-request-controller";
import type { TfaTimerController } from "./tfa-timer-controller";

/** A form on which codes of the second factor confirm what the player wants. */
export abstract class TfaFormController<F extends TfaFields> extends AccountFormController<F> {
  private readonly tfaType: Need = {
    owner: "player",
    isThere: () => this.requests.account.getTfaType() !== null,
    ask: () => this.requests.loadType(),
  };

  private readonly tfaOperations: Need = {
    owner: "player",
    isThere: () => this.requests.account.getTfaOperations() !== null,
    ask: () => this.requests.loadOperations(),
  };

  /** Another device may have changed it. What the player has begun here goes on. */
  private readonly tfaChange: Need = {
    owner: "player",
    renewed: "on-return",
    isThere: () => true,
    ask: () => this.followAccount(),
  };

  constructor(
    scope: string,
    type: ControllerName,
    private readonly texts: "pw-ta" | "pw-ts",
  ) {
    super(scope, type, `${texts}-request-failed`);
    this.setScopeNoteHandler("WA_SEND_FORM", () => this.send(() => this.requestCodeAgain()));
    this.setScopeNoteHandler("WA_CANCEL_REQUEST", () => this.start());
  }

  protected abstract override get requests(): TfaRequestController;
  protected abstract get timer(): TfaTimerController;
  /** The method whose code the player needs now. */
  protected abstract getCodeType(): number;
  /** The player is in the middle of something. */
  protected abstract hasBegun(): boolean;
  /** The page tells players to do something elsewhere. */
  protected abstract sendsAway(): boolean;

  protected override getNeeds(): readonly Need[] {
    return [this.tfaType, this.tfaOperations, this.tfaChange];
  }

  /** The second factor may have been changed elsewhere: who is not in the middle of something sees that. */
  override refresh(): void {
    if (this.hasBegun()) {
      super.refresh();
    } else {
      this.start();
    }
  }

  /** What the page has sent them away for may be done after seconds. */
  protected override getFreshTime(): number {
    return this.sendsAway() ? 0 : super.getFreshTime();
  }

  private async followAccount(): Promise<void> {
    const now = this.hasBegun() ? undefined : await this.requests.readState();
    const { account } = this.requests;
    const isOther =
      now && (now.tfaType !== account.getTfaType() || isChanged(now.tfaOperations, account.getTfaOperations() ?? {}));
    if (isOther && !this.hasBegun()) {
      account.setParams(now);
      this.onReady();
    }
  }

  protected override clear(): void {
    super.clear();
    this.requests.forget();
    this.timer.clearTimer();
  }

  protected override onReady(): void {
    super.onReady();
    this.setFields({ operations: this.requests.account.getTfaOperations() ?? {} });
  }

  protected setFields(fields: Partial<TfaFields>): void {
    this.screenModel.setParams(fields as Partial<F & AccountFormData>);
  }

  protected getFields(): TfaFields {
    return this.screenModel.getData() as TfaFields;
  }

  /** What is wrong with a code is right about that code alone. */
  protected override changeField(change: FieldChange): void {
    super.changeField(change);
    if (change.name === "code") {
      this.screenModel.setErrors({});
    }
  }

  protected override getFieldNames(): readonly string[] {
    return ["code"];
  }

  /** An error that points at nothing concerns all that was sent. */
  protected override readErrors(error: HandledError): FormErrors {
    const errors = super.readErrors(error);
    return errors.name === "" ? { ...errors, fields: {} } : errors;
  }

  /** Another code, if one can be sent now. */
  protected async requestCodeAgain(): Promise<void> {
    if (isSent(this.getCodeType()) && !this.timer.hasWait()) {
      await this.requestCode();
    }
  }

  /** The former code is worth nothing from then on. */
  protected async requestCode(): Promise<void> {
    const type = this.getCodeType();
    const seconds = await this.requests.sendCode(type);
    this.markTaken();
    this.timer.startWait(type, seconds);
    this.setFields({ code: "", codeWasSent: true });
  }

  /** Says at the field when the code is wrong. */
  protected async isCodeRight(): Promise<boolean> {
    const type = this.getCodeType();
    const isRight = await this.requests.checkCode(type, joinDigits(this.getFields().code)).catch((error) => {
      if (isUnclear(error)) {
        // The code may have been used up: then another one can be sent at once.
        this.timer.endWait(type);
      }
      throw error;
    });
    if (isRight) {
      this.markTaken();
      this.timer.endWait(type);
      // It works once: when what follows fails, the player needs another one.
      this.setFields({ code: "" });
    } else {
      this.screenModel.setErrors({ code: { text: this.getLocalizedString(`${this.texts}-code-invalid-error`) } });
    }
    return isRight;
  }

  protected async saveOperations(operations: TfaOperations): Promise<void> {
    const saved = await this.requests.changeOperations(await this.requests.renewOperations(operations));
    this.markTaken();
    this.requests.sendToClient("on-tfa-operations-changed", saved);
    this.setFields({ operations: saved, code: "", codeWasSent: false });
  }
}
