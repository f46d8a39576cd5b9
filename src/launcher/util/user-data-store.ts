import { withRegistry } from "../../runtime/registry-access";

/** What the page remembers of a player between two visits: the login, and where to go after the next one. */
export class UserDataStore extends withRegistry(Object) {
  /** Keeps everything but a password: any script of the page could read it. */
  saveUserData({ password: _password, ...data }: { password?: unknown; [name: string]: unknown }): void {
    this.getStore().storeValue(this.getStorageUserDataKey(), data);
  }

  getUserData(): Record<string, unknown> | null {
    return this.getStore().getStoredValue(this.getStorageUserDataKey());
  }

  hasUserData(): boolean {
    return this.getStore().hasStoredValue(this.getStorageUserDataKey());
  }

  removeUserData(): void {
    this.getStore().removeStoredValue(this.getStorageUserDataKey());
  }

  storeOpenPageAfterLogin(key: string, page: unknown): void {
    this.getStore().storeValue(this.getOpenPageAfterLoginKey(key), page);
  }

  getOpenPageAfterLogin(key: string, raw = false): unknown {
    return this.getStore().getStoredValue(this.getOpenPageAfterLoginKey(key), raw);
  }

  removeOpenPageAfterLogin(key: string): void {
    this.getStore().removeStoredValue(this.getOpenPageAfterLoginKey(key));
  }

  getOpenPageAfterLoginKey(key: string): string {
    return `openPageAfterLoginKey-${key}`;
  }

  /** Operators may share a web address: each has its own players. */
  getStorageUserDataKey(): string {
    return `${this.getParam("clientId")}-${this.getParam("skin")}.userData`;
  }

  getStore() {
    return this.getParam("store");
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    userDataStore: UserDataStore;
  }
}
