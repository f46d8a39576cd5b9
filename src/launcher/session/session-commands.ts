import { WidgetsScopeCmd } from "../../runtime/commands/scope-cmd";
import type { CountryInfoData } from "../../runtime/records/country-info-data";
import type { PokerWidgetController } from "../core/poker-widget-controller";
import type { PokerWidgetClientController } from "./client-controller";

abstract class StorageCmd extends WidgetsScopeCmd {
  /** The way to the native client, which keeps the values. */
  protected getStorage(): PokerWidgetController {
    return this.getWidgetsScopeController("POKER_WIDGET_CONTROLLER") as PokerWidgetController;
  }
}

export class SetStorageItemCmd extends StorageCmd {
  override execute({ key, value, protect }: StorageItem): Promise<void> {
    return this.getStorage().storageSet(key, value, protect);
  }
}

export class GetStorageItemCmd extends StorageCmd {
  override execute({ key }: Pick<StorageItem, "key">): Promise<unknown> {
    return this.getStorage().storageGet(key);
  }
}

abstract class SessionCmd extends WidgetsScopeCmd {
  protected getSession(): PokerWidgetClientController {
    return this.getWidgetsScopeController("POKER_WIDGET_CLIENT_CONTROLLER") as PokerWidgetClientController;
  }
}

export class GetCountriesCmd extends SessionCmd {
  override execute(): Promise<CountryInfoData[]> {
    return this.getSession().updateCountries();
  }
}

export class UpdateUserPermissionsCmd extends SessionCmd {
  override execute(): Promise<number[]> {
    return this.getSession().updateUserPermissions();
  }
}

interface StorageItem {
  key: string;
  value: unknown;
  /** Asks for the native client's safe storage. */
  protect?: boolean;
}

declare module "../../runtime/names/registry" {
  interface Commands {
    SET_STORAGE_ITEM: { data: StorageItem };
    GET_STORAGE_ITEM: { data: Pick<StorageItem, "key">; result: unknown };
    GET_COUNTRIES: { result: CountryInfoData[] };
    UPDATE_USER_PERMISSIONS: { result: number[] };
  }
}
