import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import type { ClientMessages } from "../../../runtime/names/host-messages";
import { removeTurns } from "../../../runtime/text/fill";

/**
 * Hears from outside who is to get money. That may be said long before the player opens the page, so this comes with the
 * cashier.
 */
export class PokerWidgetCashierTransferNickController extends PokerWidgetBaseController {
  private playerId = 0;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_TRANSFER_NICK_CONTROLLER");
    this.setScopeNoteHandler("PW_CASHIER_TRANSFER_EXTERNAL_CHANGE_NICK", (data) => this.changeNick(data?.nick));
    this.setNoteHandler("PW_CASHIER_TRANSFER_USE_NICKNAME", (data) => {
      this.changeNick(data?.nick);
      this.sendScopeNotification("PW_CHANGE_PAGE", { page: "transfer" });
    });
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_PLAYER_ID_CHANGED", (playerId) => this.handlePlayer(playerId));
  }

  override init(): void {
    super.init();
    this.playerId = this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getPlayerId() ?? 0;
    this.changeNick(this.getScopeParam("transferNick"));
  }

  /** Anybody can name a nick in a link: it must not look like another one. */
  private changeNick(name?: string): void {
    const nick = removeTurns(String(name ?? ""));
    this.getScopeModel("POKER_WIDGET_CASHIER_TRANSFER_SCREEN_MODEL")?.setParams({
      externalNick: nick,
      nick,
      errors: {},
    });
  }

  /** A nick may be named before its player is. The next player knows nobody of the former one's. */
  private handlePlayer(playerId: number): void {
    if (this.playerId > 0 && playerId !== this.playerId) {
      this.changeNick();
    }
    this.playerId = playerId;
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_TRANSFER_NICK_CONTROLLER: PokerWidgetCashierTransferNickController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The native client names who is to get money. */
    PW_CASHIER_TRANSFER_EXTERNAL_CHANGE_NICK: ClientMessages["change-transfer-nick"]["data"];
    /** The same, and the player is to see the page. */
    PW_CASHIER_TRANSFER_USE_NICKNAME: { nick?: string } | undefined;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** Who is to get the player's money, unless the player or the native client says otherwise. */
    transferNick: string;
  }
}
