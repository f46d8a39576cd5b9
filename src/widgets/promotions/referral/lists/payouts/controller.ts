/*
 * Asks for the player's payouts and asks again when their currencies change. The base class runs
 * the list and calls the methods overridden here: the needs have to be met first, then `getFilter`
 * builds the filter and `loadPage` fetches and parses a page. `getFilter` also notes the
 * currencies it used, and `followMoneyTypes` compares later news with that note.
 */
import { currencies, type Need } from "../../../../../launcher/session/needs";
import { deepEqual } from "../../../../../runtime/deep-equal";
import { MoneyTransactionType } from "../../../../../runtime/enums/money-transaction-type";
import type { ListPage } from "../../../../../webapi/parsers/users-data-parser";
import { load } from "../../../../../webapi/request";
import { waitForMoneyTypes } from "../../../../shared/money-types";
import type { ListFilter, ListQuery } from "../../../../shared/paged-list";
import type { PayoutsColumn } from "../columns";
import { ReferralListController } from "../list-controller";

const { REFERRER_FEE, REFERRAL_PAYOUT, PROMO_REWARD } = MoneyTransactionType;

/** What the player's friends have brought them, in the currencies that the player has. */
export class WidgetReferralPayoutsController extends ReferralListController<PayoutsColumn> {
  /** In which currencies was asked last. */
  private asked: readonly number[] = [];
  /**
   * Lets a player without currencies through: an empty list counts as an answer once it has been
   * waited for.
   */
  private hasWaited = false;
  /** How long the page takes is told of the first visit alone. */
  private wasReady = false;

  private readonly moneyTypes: Need = {
    owner: "player",
    isThere: () => this.hasWaited || this.getMoneyTypes().length > 0,
    ask: async () => {
      await waitForMoneyTypes(this);
      this.hasWaited = true;
    },
  };

  constructor(scope: string) {
    // The column `date` is called `stamp` by the server, so the usual order goes out as `-stamp`.
    super(scope, "WIDGET_REFERRAL_PAYOUTS_CONTROLLER", "payouts", { date: "stamp" });
    this.setWidgetsScopeNoteHandler("PW_CURRENCIES_CHANGED", () => this.followMoneyTypes());
  }

  protected override getNeeds(): readonly Need[] {
    return [...super.getNeeds(), currencies, this.moneyTypes];
  }

  protected override clear(): void {
    super.clear();
    // After a clearing, an empty list of currencies has to be waited for again.
    this.hasWaited = false;
  }

  protected override changeReady(ready: boolean): void {
    // The old state must be read before the base class replaces it. Once true, `wasReady` stays
    // true.
    this.wasReady ||= this.screenModel.getScreenReady();
    super.changeReady(ready);
  }

  protected override handleShown(): void {
    if (!this.wasReady) {
      super.handleShown();
    }
  }

  private getMoneyTypes(): readonly number[] {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getClientMoneyTypeList() ?? [];
  }

  /** New rates, and news of the account, change nothing about the list. */
  private followMoneyTypes(): void {
    const moneyTypes = this.getMoneyTypes();
    const canBeUsed = this.isOpen() && this.screenModel.getScreenReady();
    // Lists are compared by content, so a new array with the same currencies asks for nothing.
    if (canBeUsed && moneyTypes.length > 0 && !deepEqual(moneyTypes, this.asked)) {
      this.list.showPage(1);
    }
  }

  /** A field that was emptied shows its day again. */
  protected override changeDay(day: "startDate" | "endDate", date: Date | null): void {
    if (date) {
      super.changeDay(day, date);
    }
  }

  protected override getFilter(): ListFilter {
    // Noted while the filter is built, so that it matches what was really asked.
    this.asked = this.getMoneyTypes();
    return {
      type: [REFERRER_FEE, REFERRAL_PAYOUT, PROMO_REWARD],
      moneyType: this.asked,
      stamp: this.list.getPeriod(),
    };
  }

  protected override loadPage(query: ListQuery): Promise<ListPage> {
    return load(this, {
      kind: "read",
      call: () => this.getWidgetsScopeParam("moneyWebService").getHistory(query),
      parse: (document) => this.getParam("usersDataParser").parseReferralData(document),
    });
  }
}

declare module "../../../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_REFERRAL_PAYOUTS_CONTROLLER: WidgetReferralPayoutsController;
  }
}
