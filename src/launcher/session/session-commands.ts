/*
 * Turns named commands into calls of the scope's controllers: storage goes to the widget's
 * controller, countries and permissions to the session's. Each command looks its controller up
 * when it runs and returns that controller's promise, so failures reach whoever awaits it. The
 * controller has to be registered by then.
 */
import { WidgetsScopeCmd } from "../../runtime/commands/scope-cmd";
import type { CountryInfoData } from "../../runtime/records/country-info-data";

export class SetStorageItemCmd extends WidgetsScopeCmd {
  override execute({ key, value, protect }: StorageItem): Promise<void> {
    return this.getWidgetsScopeController("POKER_WIDGET_CONTROLLER")!.storageSet(key, value, protect);
  }
}

export class GetStorageItemCmd extends WidgetsScopeCmd {
  override execute({ key }: Pick<StorageItem, "key">): Promise<unknown> {
    return this.getWidgetsScopeController("POKER_WIDGET_CONTROLLER")!.storageGet(key);
  }
}

export class GetCountriesCmd extends WidgetsScopeCmd {
  override execute(): Promise<CountryInfoData[]> {
    return this.getWidgetsScopeController("POKER_WIDGET_CLIENT_CONTROLLER")!.updateCountries();
  }
}

export class UpdateUserPermissionsCmd extends WidgetsScopeCmd {
  override execute(): Promise<number[]> {
    return this.getWidgetsScopeController("POKER_WIDGET_CLIENT_CONTROLLER")!.updateUserPermissions();
  }
}

/** What the native client keeps for the page. */
interface StorageItem {
  key: string;
  value: unknown;
  /** Asks for the native client's safe storage. */
  protect?: boolean;
}

/**
 * Ties each command's name to what it takes and gives. Stored values come back as unknown, so
 * readers must check them.
 */
declare module "../../runtime/names/registry" {
  interface Commands {
    SET_STORAGE_ITEM: { data: StorageItem };
    GET_STORAGE_ITEM: { data: Pick<StorageItem, "key">; result: unknown };
    GET_COUNTRIES: { result: CountryInfoData[] };
    UPDATE_USER_PERMISSIONS: { result: number[] };
  }
}
