import { HandledError, SessionOverError } from "../../../runtime/errors";
import { DOUBLE_TAP_TIME } from "../../../ui/controls/second-tap";
import { type FieldErrors, type FormErrors, isUnclear, readFormErrors, readLastName } from "../../shared/field-errors";
import type { PageScreenModel } from "../../shared/screen-model";
import { showAllTransactions } from "./lost-answer";
import { PokerWidgetCashierTabScreenBaseController } from "./tab-controller";

/** A page from which the player sends something. Its button, the key Enter and the native client's OK do the same. */
export abstract class CashierFormController extends PokerWidgetCashierTabScreenBaseController {
  /** When something was last answered. */
  private endTime = Number.NEGATIVE_INFINITY;
  /** A new one each time that the form begins anew. */
  private visit = {};

  /** What the player has sent from here is under way. */
  protected abstract readonly isSending: () => boolean;

  abstract override get screenModel(): PageScreenModel;

  protected abstract submit(): unknown;
  protected showFieldErrors(_errors: FieldErrors): void {}
  /** The web API complains about these fields, perhaps beside something that is told in an alert. */
  protected showMissingFields(_names: readonly string[]): void {}

  /** The names of the fields that an error can stand at. */
  protected getFieldNames(): readonly string[] {
    return [];
  }

  protected override onOk(): void {
    this.submit();
  }

  protected override canRenew(): boolean {
    return !this.isSending();
  }

  protected override clear(): void {
    this.visit = {};
    this.screenModel.setAnswerLost(false);
  }

  /** Players in a hurry press before there is a form, and once more when the first press has been answered. */
  protected canSend(): boolean {
    return (
      this.isOpen() &&
      this.isDrawn &&
      this.screenModel.getScreenReady() &&
      !this.isSending() &&
      performance.now() - this.endTime > DOUBLE_TAP_TIME
    );
  }

  /** Does what the player wants, unless it does not count. */
  protected async send(request: () => Promise<void>): Promise<void> {
    if (this.canSend()) {
      await this.carryOut(request);
    }
  }

  /** What the player has agreed to is done wherever they are by then. */
  protected async carryOut(request: () => Promise<void>): Promise<void> {
    const { visit } = this;
    this.showFieldErrors({});
    try {
      await request();
    } catch (error) {
      this.showFailure(error, visit === this.visit);
    } finally {
      // What the former player has sent does not hold up the next one.
      if (visit === this.visit) {
        this.endTime = performance.now();
      }
    }
  }

  protected readErrors(error: HandledError, names: readonly string[]): FormErrors {
    return readFormErrors(error, names, readLastName(this.getParam("helperModel")), "title");
  }

  /** Errors stand at their fields, or alone in an alert. Nobody sees the fields of a form that they have left. */
  private showFailure(error: unknown, isSameForm: boolean): void {
    if (!(error instanceof HandledError)) {
      throw error;
    }
    if (error instanceof SessionOverError) {
      return;
    }
    const names = isSameForm ? this.getFieldNames() : [];
    const { fields, text } = this.readErrors(error, names);
    this.showMissingFields(Object.keys(fields));
    if (text === undefined) {
      this.showFieldErrors(fields);
    } else {
      this.showError(text || error.message);
    }
    if (isUnclear(error)) {
      this.loseAnswer(isSameForm);
    }
  }

  /** What the player has typed must not go out again with the next tap: in its place they read where to look. */
  loseAnswer(isSameForm = true): void {
    showAllTransactions(this);
    if (isSameForm && this.isOpen()) {
      this.screenModel.setAnswerLost(true);
      this.checkScreenReady(true);
    }
  }
}
