import type { FieldErrors } from "../../shared/field-errors";
import { FormTaps } from "../../shared/form-taps";
import { CashierFields } from "./fields";
import { type CashierTabState, PokerWidgetCashierTabBaseContainer } from "./tab-container";

/** A page with fields and a button that sends them. `F` are the fields of its model, `S` what else it shows. */
export abstract class CashierFormContainer<
  F extends object,
  S extends object = object,
> extends PokerWidgetCashierTabBaseContainer<CashierTabState<F & { errors?: FieldErrors }> & S> {
  protected readonly fields = new CashierFields(this);
  private readonly taps = new FormTaps();

  /** The same as the page's controller says. */
  protected abstract readonly isSending: () => boolean;

  /** The button stands below the fields, which may be out of sight: the player is shown what there is to mend. */
  override componentDidUpdate(_props: object, { screenModel }: CashierTabState<F & { errors?: FieldErrors }>): void {
    this.taps.update(this.allowEdit());
    if (screenModel?.errors !== this.state.screenModel?.errors) {
      document.querySelector(".pw-tab .has-error")?.scrollIntoView({ block: "nearest" });
    }
  }

  allowEdit(): boolean {
    return this.isReady() && !this.isSending();
  }

  override allowSpinner(): boolean {
    return super.allowSpinner() || this.isSending();
  }

  /** The main button. */
  protected press(event: MouseEvent | undefined, action: () => void): void {
    this.taps.press(event, this.getParam("isTouchScreen"), action);
  }

  getTextError(name: string): string {
    const error = this.state.screenModel?.errors?.[name];
    return error && "text" in error ? error.text : "";
  }
}
