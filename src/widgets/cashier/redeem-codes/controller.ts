/*
 * Runs the form for redeeming a code. The view's scope notes either store the typed code in the
 * screen model or start submit, which trims the code and hands redeem to the inherited send. The
 * cashier then uses the code, and the page empties the field and reports success. The code is read
 * from the screen model at submit time, so a change must be stored before the use note arrives.
 */
import { currencies, type Need } from "../../../launcher/session/needs";
import { sayDone } from "../../../ui/say";
import type { FieldErrors } from "../../shared/field-errors";
import { CashierFormController } from "../core/form-controller";
import type { CashierPageName } from "../core/pages";
import { getCashier, getCashierModel } from "../core/tab-controller";
import { createFields } from "./model";

export class PokerWidgetCashierRedeemCodesScreenController extends CashierFormController {
  protected readonly isSending = () => getCashierModel(this).getUseRedeemCodeRequested();

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_REDEEM_CODES_SCREEN_CONTROLLER");
    // Each edit also drops the field errors, since they were about the code as it stood before.
    this.setScopeNoteHandler("PW_CASHIER_REDEEM_CODES_CHANGE_CODE", (joinCode) =>
      this.screenModel.setParams({ joinCode, errors: {} }),
    );
    this.setScopeNoteHandler("PW_CASHIER_REDEEM_CODES_USE", () => this.submit());
  }

  getPageName(): CashierPageName {
    return "redeem-codes";
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CASHIER_REDEEM_CODES_SCREEN_MODEL")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [currencies];
  }

  protected override clear(): void {
    super.clear();
    // Fresh fields, so no typed code or error outlives a clear.
    this.screenModel.setParams(createFields());
  }

  protected override getFieldNames(): readonly string[] {
    return ["joinCode"];
  }

  protected override showFieldErrors(errors: FieldErrors): void {
    this.screenModel.setErrors(errors);
  }

  /** It can be tried once more, and the answer then tells. */
  override loseAnswer(): void {}

  /**
   * Surrounding spaces are cut, so " AB1 " goes out as "AB1"; a code of spaces alone sends nothing
   * and returns undefined.
   */
  protected submit(): Promise<void> | undefined {
    const joinCode = this.screenModel.getJoinCode().trim();
    return joinCode ? this.send(() => this.redeem(joinCode)) : undefined;
  }

  private async redeem(joinCode: string): Promise<void> {
    const promotions = await getCashier(this).useRedeemCode({ joinCode });
    // An empty list still counts as success: only the note about joined promotions is left out.
    if (promotions.length > 0) {
      this.pokerWidgetSend("on-joined-promotions");
    }
    // Reached only if the cashier call did not reject, so after a failure the typed code is not
    // emptied here.
    this.screenModel.setJoinCode("");
    sayDone(this);
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_REDEEM_CODES_SCREEN_CONTROLLER: PokerWidgetCashierRedeemCodesScreenController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    PW_CASHIER_REDEEM_CODES_CHANGE_CODE: string;
    PW_CASHIER_REDEEM_CODES_USE: undefined;
  }
}
