/*
 * Runs the form that sends money to another player. Notifications from the page change fields in
 * the screen model, and submitting turns them into transfer data that goes to the cashier.
 * Whenever currencies, the client's offer or the way of showing amounts change, the list of
 * currencies is computed anew, and a typed amount is dropped if it would now be meant in another
 * currency. After a successful transfer the player is told, the limits are asked for again and the
 * fields are emptied, in this order.
 */
import { currencies, lobbyOptions, type Need, userDetails } from "../../../launcher/session/needs";
import type { FieldErrors } from "../../shared/field-errors";
import { joinDigits } from "../../shared/join-digits";
import type { TransferData } from "../core/cashier-controller";
import { CashierFormController } from "../core/form-controller";
import type { CashierPageName } from "../core/pages";
import { cashierBalance, getCashier, getCashierModel } from "../core/tab-controller";
import { AmountCurrency, checkAmount, getTypedMoneyType } from "../core/typed-amount";
import { readTransferAmount } from "./amount";
import { createInputs, type TransferFields } from "./model";

/** What the player may send. Who does not know whether money has gone sees it by the limits. */
const transferInfo: Need = {
  owner: "player",
  renewed: true,
  // Null means that the limits have not been read. An answer without any currency in it would
  // still count as there.
  isThere: (page) => getCashierModel(page).getTransferInfo() !== null,
  // Whether the player may notice the request is for the caller to say, so the flag is handed
  // through.
  ask: (page, isQuiet) => getCashier(page).getTransferInfo(isQuiet),
};

/** Sends money to another player. */
export class PokerWidgetCashierTransferScreenController extends CashierFormController {
  /**
   * The flag lives in the cashier's model and not in this controller, so it is read afresh at each
   * call.
   */
  protected readonly isSending = () => getCashierModel(this).getTransferRequested();
  /**
   * Remembers in which currency the amount was typed, which can differ from the one that is sent
   * when amounts are shown in another currency.
   */
  private readonly amountCurrency = new AmountCurrency();

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_TRANSFER_SCREEN_CONTROLLER");
    // Who types a nick wants nothing of the one that was named from outside.
    this.setScopeNoteHandler("PW_CASHIER_TRANSFER_CHANGE_NICK", (nick) => this.change({ nick, externalNick: "" }));
    this.setScopeNoteHandler("CASHIER_TRANSFER_CHANGE_CURRENT_MONEY_TYPE", (currentMoneyType) =>
      this.change({ currentMoneyType }),
    );
    this.setScopeNoteHandler("CASHIER_TRANSFER_CHANGE_AMOUNT", (amount) => this.change({ amount }));
    this.setScopeNoteHandler("PW_CASHIER_TRANSFER_TFA_CODE_VALUE_CHANGE", (tfaCode) => this.change({ tfaCode }));
    this.setScopeNoteHandler("CASHIER_TRANSFER_CHANGE_NOTES", (notes) => this.change({ notes }));
    this.setScopeNoteHandler("PW_CASHIER_TRANSFER", () => this.submit());
    // The old limits would say that nothing has gone.
    this.setScopeNoteHandler("PW_CASHIER_GET_TRANSFER_INFO_FAILED", () => this.failToRead());
    // The currencies themselves, and those that the player is offered.
    this.setWidgetsScopeNoteHandler("WA_CURRENCIES_CHANGED", () => this.computeMoneyTypes());
    // Both notifications lead to the same computation, because the result depends on both lists
    // and either can change last.
    this.setWidgetsScopeNoteHandler("PW_CURRENCIES_CHANGED", () => this.computeMoneyTypes());
    // The player may see amounts in another currency now.
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_FORCE_RENDER", () => this.computeMoneyTypes());
  }

  getPageName(): CashierPageName {
    return "transfer";
  }

  /**
   * The exclamation mark takes it for granted that the model is registered in this scope. Without
   * it, any access through this getter fails.
   */
  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CASHIER_TRANSFER_SCREEN_MODEL")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [userDetails, cashierBalance, lobbyOptions, transferInfo, currencies];
  }

  protected override onReady(): void {
    // The choice of currencies needs the offer and the currency data, both of which are among the
    // needs above.
    this.computeMoneyTypes();
  }

  protected override clear(): void {
    super.clear();
    // With no current currency, the next computation starts from the preferred one. The field for
    // the code is hidden again until a transfer asks for it.
    this.screenModel.setParams({ currentMoneyType: null, showTfaCode: false });
    this.clearInputValues();
  }

  private clearInputValues(): void {
    // The nick comes after the spread on purpose, so that a nick named from outside replaces the
    // empty one.
    this.screenModel.setParams({ ...createInputs(), nick: this.screenModel.getExternalNick() });
  }

  private change(fields: Partial<TransferFields>): void {
    // Any change takes away the errors of all fields, as they belonged to the values before it.
    this.screenModel.setParams({ ...fields, errors: {} });
    // Has to follow setParams, because it reads the current currency back from the model, which
    // may be the very field that has just changed.
    this.amountCurrency.choose(this.getTypedMoneyType(this.screenModel.getCurrentMoneyType()));
  }

  private getTypedMoneyType(moneyType: number | null): number | null {
    // Null stays null, so nothing is looked up as long as no currency is chosen.
    return moneyType && getTypedMoneyType(this, moneyType, this.getScopeParam("useCurrencyForShow"));
  }

  /**
   * Narrows the client's currencies to those that may be sent to others and picks one, with the
   * current choice named before the preferred one. Without a client model the list is empty. It
   * can run at any time, also while the player is typing, so the amount is kept unless its
   * currency has been replaced.
   */
  private computeMoneyTypes(): void {
    const helper = this.getParam("currencyHelper");
    const current = this.screenModel.getCurrentMoneyType();
    const preferred = helper.getMoneyTypeByIsoCode(this.getScopeParam("defaultTransferCurrency") ?? "");
    const offered = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getClientMoneyTypeList() ?? [];
    const transferMoneyTypes = offered.filter((moneyType) => helper.getCurrencyByMoneyType(moneyType)?.allowP2P);
    const currentMoneyType = helper.computePriorityMoneyType([current, preferred], transferMoneyTypes) ?? null;
    // The question has to be asked with the new currency before the amount is written. A "10"
    // typed as euros must not turn into ten dollars without the player's doing.
    const isReplaced = this.amountCurrency.isReplaced(this.getTypedMoneyType(currentMoneyType));
    this.screenModel.setParams({ transferMoneyTypes, currentMoneyType, ...(isReplaced && { amount: "" }) });
  }

  protected override getFieldNames(): readonly string[] {
    return ["nick", "amount", "notes", "tfaCode"];
  }

  protected override showFieldErrors(errors: FieldErrors): void {
    this.screenModel.setErrors(errors);
  }

  protected override showMissingFields(names: readonly string[]): void {
    // The field for the code appears only when the code is named as missing, so those who need
    // none do not see it.
    if (names.includes("tfaCode")) {
      this.screenModel.setShowTfaCode(true);
    }
  }

  /** After a transfer the limits are others. */
  protected override canSend(): boolean {
    // While the limits are being read again, nothing can be sent: the ones on the page may date
    // from before the last transfer.
    return super.canSend() && !getCashierModel(this).getTransferInfoRequested();
  }

  protected submit(): Promise<void> | undefined {
    // The fields are read once, before sending begins, so what the player types afterwards does
    // not alter the transfer under way.
    const { amount, currentMoneyType } = this.screenModel.getData();
    const typedType = this.getTypedMoneyType(currentMoneyType);
    const data = this.getTransferData();
    return (
      data &&
      this.send(async () => {
        // A typed text that comes to 0 is checked as it was typed, in the currency it was typed
        // in. This comes before the transfer, so an error thrown by the check keeps the request
        // from being made.
        if (data.amount === 0 && typedType) {
          checkAmount(this, amount, typedType);
        }
        await this.transfer(data);
      })
    );
  }

  /** Nothing as long as there is no currency to send. */
  private getTransferData(): TransferData | undefined {
    const { nick, amount, notes, tfaCode, currentMoneyType } = this.screenModel.getData();
    const currency = currentMoneyType && this.getParam("currencyHelper").getIsoCodeByMoneyType(currentMoneyType);
    // Covers both no choice and a choice without an ISO code. The caller then gets undefined and
    // does not start sending at all.
    if (!currentMoneyType || !currency) {
      return undefined;
    }
    return {
      // Keyboards add a blank to a name that they offer.
      nick: nick.trim(),
      currency,
      amount: readTransferAmount(this, amount, currentMoneyType),
      notes,
      tfaCode: joinDigits(tfaCode),
    };
  }

  private async transfer(data: TransferData): Promise<void> {
    // If this fails, the lines below are skipped: there is no word of success, and the fields keep
    // what the player has typed for another try.
    await getCashier(this).transfer(data);
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", {
      text: this.getLocalizedString("pw-transfer-success"),
    });
    // Only now have the limits changed, so asking earlier could bring back the old ones.
    this.sendScopeNotification("PW_GET_TRANSFER_INFO_REQUEST");
    // The fields are emptied so that a further press does not repeat the same transfer. The nick
    // goes back to the one named from outside, if there is one.
    this.clearInputValues();
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_TRANSFER_SCREEN_CONTROLLER: PokerWidgetCashierTransferScreenController;
  }
}

/**
 * Ties each name to the type of its payload, which types the handlers in the constructor. Amount
 * and code travel as the text that was typed and become a number or joined digits only when the
 * form is sent.
 */
declare module "../../../runtime/names/notifications" {
  interface Notifications {
    PW_CASHIER_TRANSFER_CHANGE_NICK: string;
    CASHIER_TRANSFER_CHANGE_CURRENT_MONEY_TYPE: number;
    CASHIER_TRANSFER_CHANGE_AMOUNT: string;
    PW_CASHIER_TRANSFER_TFA_CODE_VALUE_CHANGE: string;
    CASHIER_TRANSFER_CHANGE_NOTES: string;
    PW_CASHIER_TRANSFER: undefined;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** The ISO code of the currency that is offered first. */
    defaultTransferCurrency: string | null;
  }
}
