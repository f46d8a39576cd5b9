import { PokerWidgetBaseController } from "../../../../runtime/controllers/poker-widget-base-controller";
import { HandledError } from "../../../../runtime/errors";
import type { NotificationData, NotificationName } from "../../../../runtime/names/notifications";
import type { ControllerName } from "../../../../runtime/names/registry";
import { loadForeignScript } from "../../../../runtime/outside-service";
import { withPatience } from "../../../../runtime/timing";
import { DOUBLE_TAP_TIME } from "../../../../ui/controls/second-tap";
import { checkAddress } from "../../../shared/outside-address";
import { addMark, takeMarks } from "../../core/money-marks";
import type { PokerWidgetRazorpayModel, PokerWidgetRBKMoneyModel } from "./models";

/** So many milliseconds a player looks at a spinner before they read that the checkout does not come. */
const PATIENCE = 15_000;

/** A provider's own window in our page. Not every one can be closed from here. */
export interface Checkout {
  open(): void;
  close?(): void;
}

/** Makes of what follows a report something that only follows while the same player plays. */
export type ForPlayer = <A extends unknown[]>(then: (...args: A) => void) => (...args: A) => void;

/** Opens the checkout of a provider, whose script arrives with the first one. It ends with the player who has begun it. */
export abstract class CheckoutController<N extends NotificationName> extends PokerWidgetBaseController {
  /** A new one when all that was begun is over. */
  private visit = {};
  private checkout?: Checkout;
  private startTime = Number.NEGATIVE_INFINITY;

  constructor(scope: string, type: ControllerName, start: N) {
    super(scope, type);
    this.setScopeNoteHandler(start, (data) => this.isSecondTap() || this.begin(data));
    this.setScopeNoteHandler("PW_CASHIER_DEPOSIT_INIT", () => this.end());
    this.setScopeNoteHandler("PW_CASHIER_RESET", () => this.end());
  }

  /** Those without one leave it to the provider that there is one checkout at a time. */
  protected get model(): PokerWidgetRBKMoneyModel | PokerWidgetRazorpayModel | undefined {
    return undefined;
  }

  protected abstract getScript(): string;

  /** What the script brings. */
  protected abstract readonly service: keyof typeof globalThis;

  /** Describes the checkout to the provider's script, which is there by now. */
  protected abstract create(data: NotificationData<N>, forPlayer: ForPlayer, auth: string): Checkout;

  /** Two windows for one order could both be paid in. */
  private isSecondTap(): boolean {
    const { startTime } = this;
    this.startTime = performance.now();
    return this.startTime - startTime < DOUBLE_TAP_TIME;
  }

  protected isMobile(): boolean {
    return Boolean(this.getParam("deviceDetector").mobile());
  }

  /** Whether the checkout leaves our page, and nobody tells when it ends. */
  protected isElsewhere(): boolean {
    return false;
  }

  protected async begin(data: NotificationData<N>): Promise<void> {
    const isPaying = this.getScopeModel("POKER_WIDGET_CASHIER_PAYMENTS_MODEL")?.getDepositRequested();
    if (isPaying || this.model?.getCheckout()) {
      return;
    }
    const { visit } = this;
    // The order may have the token in it, which may be renewed while the script comes.
    const auth = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getAuth() ?? "";
    let isOpen = false;
    this.model?.setCheckout(true);
    try {
      await this.loadScript();
      if (visit === this.visit) {
        this.checkout = this.create(data, this.getForPlayer(), auth);
        this.checkout.open();
        isOpen = !this.isElsewhere();
        const screen = this.getScopeController("POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_CONTROLLER");
        if (isOpen) {
          screen?.clearAmount();
          // Players pay in their bank's app, and the phone may end our page meanwhile.
          addMark(this, "left", "deposit");
        } else {
          screen?.goOnElsewhere();
        }
      }
    } catch (error) {
      if (!(error instanceof HandledError)) {
        throw error;
      }
      if (visit === this.visit) {
        this.showError(error);
      }
    } finally {
      if (!isOpen && visit === this.visit) {
        this.model?.setCheckout(false);
      }
    }
  }

  /** A script that comes too late serves the next press. */
  private async loadScript(): Promise<void> {
    const address = checkAddress(this, this.getScript(), "script");
    try {
      const loading = loadForeignScript(this.getParam("helperModel"), address, { brings: this.service });
      await withPatience(loading, new Error(`${address} does not come`), PATIENCE);
      this.model?.setScriptLoaded(true);
    } catch (error) {
      this.model?.setScriptLoaded(false);
      throw new HandledError(this.getLocalizedString("pw-cashier-card-encrypter-failed"), { cause: error });
    }
  }

  private getForPlayer(): ForPlayer {
    const session = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
    const playerId = session?.getPlayerId();
    return (then) =>
      (...args) => {
        if (session?.getPlayerId() === playerId) {
          then(...args);
        }
      };
  }

  /** For the provider to call. One that reports late lowers no flag but its own. */
  protected getClosing(): () => void {
    const { visit } = this;
    return () => {
      if (visit === this.visit) {
        this.model?.setCheckout(false);
        takeMarks(this, "left", "deposit");
      }
    };
  }

  private end(): void {
    this.visit = {};
    this.model?.setCheckout(false);
    this.checkout?.close?.();
    this.checkout = undefined;
  }
}
