/*
 * Builds a cashier scope: settings, models and controllers are registered under names, and each
 * page name is tied to a container and to a loader for its code. The screen controller later looks
 * up these settings, so a page opens only if `cashierTabs` lists it, and its loader runs when its
 * tab is chosen or it is fetched ahead. The subclasses form a chain: each runs its parent's setup
 * first and then registers what differs, so the order of those calls matters.
 */
import { registerPaymentServices } from "../../../launcher/core/payment-services";
import { registerPromotionServices } from "../../../launcher/core/promotion-services";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import type { Components } from "../../../runtime/names/components";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { registerControls } from "../../../ui/controls/control-set";
import { formatters } from "../../../ui/controls/formatters";
import { scrolling } from "../../../ui/controls/scroll";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import type { LoadPart } from "../../shared/widget-part";
import { status } from "../status/part";
import { texts } from "../texts";
import { PokerWidgetCashierTransferScreenModel } from "../transfer/model";
import { PokerWidgetCashierTransferNickController } from "../transfer/nick-controller";
import { PokerWidgetCashierController } from "./cashier-controller";
import { PokerWidgetCashierModel } from "./cashier-model";
import { type CashierPageName, PAGES } from "./pages";
import quillfen from "./quillfen.scss?inline";
import { PokerWidgetCashierScreenController } from "./screen-controller";
import { PokerWidgetCashierScreenModel } from "./screen-model";
import { PokerWidgetCashierContainer } from "./view";
import styles from "./view.scss?inline";

/** The player's money: what there is, where it went, and all that can be done with it. */
export class PokerWidgetCashierInitializer extends PermanentWidgetInitializer {
  constructor(widgetsScope: string) {
    super(
      widgetsScope,
      PokerWidgetType.CASHIER,
      "POKER_WIDGET_CASHIER_INITIALIZER",
      "PokerWidgetCashierContainer",
      texts,
    );
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // Payment and promotion services go into the widgets scope, not into the cashier's own `scope`
    // like the settings below.
    registerPaymentServices(this.getWidgetsScopeName());
    registerPromotionServices(this.getWidgetsScopeName());
    registerControls(formatters, scrolling);
    // `getPages` and `getPageParts` are called on `this`, so a subclass's override decides what is
    // stored here. The order of `cashierTabs` counts: when neither a wanted page, a remembered one
    // nor `defaultPage` is allowed, the first allowed tab opens.
    this.registerScopeParamDefaults(scope, {
      screenType: "FULLSCREEN",
      baseWidth: 900,
      baseHeight: 580,
      [PAGES]: this.getPages(),
      cashierPageParts: this.getPageParts(),
      useCurrencyForShow: false,
      openDepositInIFrame: false,
      openCashoutInIFrame: false,
      openCashierHistoryInIFrame: false,
      cashierTabs: ["status", "deposit", "cashout", "transfer", "exchange", "history"],
      defaultPage: "status",
      hideCurrenciesSelectionIfNoItems: true,
      maxTickets: this.getWidgetsScopeParam("design") === "phone" ? 2 : 5,
      maxExchangeInputValue: 1_000_000_000,
      transferNick: "",
      PokerWidgetCashierContainer,
      widgetScreenModel: "POKER_WIDGET_CASHIER_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_CASHIER_SCREEN_CONTROLLER",
    });
    // Without a limit of its own, a payment takes that of an exchange, 1,000,000,000 by default.
    this.addScopeAliasScopeParam(scope, "maxPaymentInputValue", "maxExchangeInputValue");
    this.registerScopeModels(scope, {
      POKER_WIDGET_CASHIER_MODEL: PokerWidgetCashierModel,
      POKER_WIDGET_CASHIER_SCREEN_MODEL: PokerWidgetCashierScreenModel,
      POKER_WIDGET_CASHIER_TRANSFER_SCREEN_MODEL: PokerWidgetCashierTransferScreenModel,
    });
    // The transfer page's own code is imported on demand, but its nick controller and its model
    // are imported statically, so both can be registered before that page is fetched.
    this.registerScopeControllers(scope, {
      POKER_WIDGET_CASHIER_CONTROLLER: PokerWidgetCashierController,
      POKER_WIDGET_CASHIER_SCREEN_CONTROLLER: PokerWidgetCashierScreenController,
      POKER_WIDGET_CASHIER_TRANSFER_NICK_CONTROLLER: PokerWidgetCashierTransferNickController,
    });
  }

  /**
   * Takes the width from 900 down to 640; the height is not touched here.
   */
  override initPokerWidgetQtMobile(scope: string): void {
    super.initPokerWidgetQtMobile(scope);
    this.registerScopeParam(scope, "baseWidth", 640);
  }

  /** The containers of the pages. A brand may name others. */
  getPages(): Partial<Record<CashierPageName, keyof Components>> {
    // "redeem-codes" has a container but is not among the default tabs, so it stays closed until a
    // `cashierTabs` names it.
    return {
      status: "PokerWidgetCashierStatusContainer",
      deposit: "PokerWidgetCashierDepositContainer",
      cashout: "PokerWidgetCashierCashoutContainer",
      exchange: "PokerWidgetCashierExchangeContainer",
      history: "PokerWidgetCashierHistoryContainer",
      transfer: "PokerWidgetCashierTransferContainer",
      "redeem-codes": "PokerWidgetRedeemCodesContainer",
      "deposit-iframe": "PokerWidgetCashierPaymentIFrameContainer",
      "cashout-iframe": "PokerWidgetCashierPaymentIFrameContainer",
      "history-iframe": "PokerWidgetCashierPaymentIFrameContainer",
    };
  }

  /**
   * The values are functions, so building this record imports nothing. "status" is bundled with
   * the cashier and needs no import; for the others a failed import rejects the promise, which the
   * caller has to handle.
   */
  getPageParts(): Record<CashierPageName, LoadPart> {
    // Deposit and cashout share this loader. The module is evaluated once, but `createPayments`
    // runs at each call, with the scope name of this initializer.
    const loadPayments = async () => (await import("../payments/part")).createPayments(this.getScopeName());
    const loadFrame = async () => (await import("../payments/frame-page/part")).framePage;
    return {
      status: () => status,
      deposit: loadPayments,
      cashout: loadPayments,
      "deposit-iframe": loadFrame,
      "cashout-iframe": loadFrame,
      "history-iframe": loadFrame,
      exchange: async () => (await import("../exchange/part")).exchange,
      history: async () => (await import("../history/part")).history,
      transfer: async () => (await import("../transfer/part")).transfer,
      "redeem-codes": async () => (await import("../redeem-codes/part")).redeemCodes,
    };
  }
}

export class BasePokerWidgetCashierInitializer extends PokerWidgetCashierInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { cashier: styles });
  }

  /**
   * The spread comes first so that the two entries after it win. The parent's payment loaders are
   * created but not called, so their module is not imported from here.
   */
  override getPageParts(): Record<CashierPageName, LoadPart> {
    const loadPayments = async () => (await import("../payments/base-level")).createBasePayments(this.getScopeName());
    return { ...super.getPageParts(), deposit: loadPayments, cashout: loadPayments };
  }
}

export class ZorvekPokerWidgetCashierInitializer extends BasePokerWidgetCashierInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // The tab is still called "deposit"; the screen controller shows "deposit-iframe" behind it.
    this.registerScopeParam(scope, "openDepositInIFrame", true);
    this.registerScopeParam(scope, "cashierTabs", ["status", "deposit", "history"]);
    // `findWitness` looks for "tt-" plus the page's name here. After a lost deposit it finds
    // "tt-deposit", and with "history" among the tabs it sends the player there; without that
    // entry it would fall back to "status".
    this.registerScopeParam(scope, "transactionTypes", [
      -1,
      "tt-deposit",
      "tt-cashout",
      "tt-transfer",
      "tt-rakeback",
      "tt-promo-reward",
    ]);
  }
}

export class QuillfenPokerWidgetCashierInitializer extends ZorvekPokerWidgetCashierInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // Replaces the parent's three tabs. `openDepositInIFrame` is still inherited as true, but with
    // no "deposit" tab `setCurrentTab` does not open that page.
    this.registerScopeParam(scope, "cashierTabs", ["status", "history", "redeem-codes"]);
    addStyleSheets("widgets", { cashierQuillfen: quillfen });
  }
}

/**
 * Merges into the shared `Params` interface for type checking alone; the values are registered in
 * `initPokerWidgetDefault`.
 */
declare module "../../../runtime/names/params" {
  interface Params {
    /** A choice of currencies is hidden when there is nothing to choose. */
    hideCurrenciesSelectionIfNoItems: boolean;
    /** The largest amount that can be entered to be exchanged, and the one for payments if that is another one. */
    maxExchangeInputValue: number;
    maxPaymentInputValue: number;
  }
}
