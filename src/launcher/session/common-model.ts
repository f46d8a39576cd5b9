import { dataModel } from "../../runtime/models/data-model";
import { forwardingModel } from "../util/forwarding-model";
import { PermissionId } from "./permissions";

/** What the player may do. */
export interface Permissions {
  systemCashierExchangeShow: boolean;
  depositAllowed: boolean;
  cashoutAllowed: boolean;
  transferAllowed: boolean;
  historyAllowed: boolean;
  redeemCodesAllowed: boolean;
  cashoutCancelAllowed: boolean;
  userVerificationAllowed: boolean;
  predefinedAvatarsAllowed: boolean;
  customAvatarsAllowed: boolean;
}

export interface CommonData extends Permissions {
  /** The permissions as the web API lists them; null until they are known. */
  permissions: number[] | null;
  permissionsRequested: boolean;
  /** A new record each time the lobby options change. */
  lobbyOptionsData: object;
}

/** The flags for a list of permissions. */
export function readPermissions(ids: readonly number[]): Permissions {
  const has = (id: number) => ids.includes(id);
  return {
    systemCashierExchangeShow: has(PermissionId.CashierExchange),
    depositAllowed: has(PermissionId.Deposit),
    cashoutAllowed: has(PermissionId.Cashout),
    transferAllowed: has(PermissionId.Transfer),
    historyAllowed: has(PermissionId.History),
    redeemCodesAllowed: has(PermissionId.RedeemCodes),
    cashoutCancelAllowed: has(PermissionId.CashoutCancel),
    userVerificationAllowed: has(PermissionId.UserVerification),
    predefinedAvatarsAllowed: has(PermissionId.PredefinedAvatars),
    customAvatarsAllowed: has(PermissionId.CustomAvatars),
  };
}

const CommonFields = dataModel(
  "POKER_WIDGET_COMMON_MODEL",
  (): CommonData => ({ ...readPermissions([]), permissions: null, permissionsRequested: false, lobbyOptionsData: {} }),
);

export class PokerWidgetCommonModel extends CommonFields {
  isDepositAllowed(): boolean {
    return this.getParam("depositAllowed");
  }

  isCashoutAllowed(): boolean {
    return this.getParam("cashoutAllowed");
  }

  isTransferAllowed(): boolean {
    return this.getParam("transferAllowed");
  }

  isHistoryAllowed(): boolean {
    return this.getParam("historyAllowed");
  }

  isRedeemCodesAllowed(): boolean {
    return this.getParam("redeemCodesAllowed");
  }

  isCashoutCancelAllowed(): boolean {
    return this.getParam("cashoutCancelAllowed");
  }

  isUserVerificationAllowed(): boolean {
    return this.getParam("userVerificationAllowed");
  }

  isPredefinedAvatarsAllowed(): boolean {
    return this.getParam("predefinedAvatarsAllowed");
  }

  isCustomAvatarsAllowed(): boolean {
    return this.getParam("customAvatarsAllowed");
  }

  /** How far the local time is ahead of UTC, in milliseconds. Clocks change, so it depends on the date. */
  getTimezoneOffsetMs(date = new Date()): number {
    return -60_000 * date.getTimezoneOffset();
  }

  /** How far the local time is ahead of the server's. The web API tells no time of its own. */
  getServerTimeOffsetMs(): number {
    return 0;
  }

  /** A setting of the native client. It shares none with the page. */
  getClientSetting(_name: string): unknown {
    return undefined;
  }
}

/** Gives them to whatever lives in no scope. */
export class PokerWidgetCommonProxyModel extends forwardingModel(
  "POKER_WIDGET_COMMON_PROXY_MODEL",
  "POKER_WIDGET_COMMON_MODEL",
  ["getLobbyOptionsData", "getTimezoneOffsetMs", "getServerTimeOffsetMs", "getClientSetting"],
) {
  getPokerWidgetCommonModel() {
    return this.getTarget();
  }
}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_COMMON_MODEL: PokerWidgetCommonModel;
    POKER_WIDGET_COMMON_PROXY_MODEL: PokerWidgetCommonProxyModel;
  }
}
