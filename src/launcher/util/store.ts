/**
 * Values that outlive the page, kept in the web view's storage as JSON. Nobody may rely on them: the storage can be
 * missing, forbidden or full, and what lies there may be of an older version. None of that is an error.
 */
export class Store {
  #storage: Storage | null = null;

  /** The value, or null when there is none that can be read; with `raw` the text as it is kept. */
  getStoredValue(key: string, raw: true): string | null;
  getStoredValue<T = unknown>(key: string, raw?: boolean): T | null;
  getStoredValue(key: string, raw = false): unknown {
    const text = this.checkStorage()?.getItem(key);
    if (!text || raw) {
      return text || null;
    }
    try {
      return JSON.parse(text);
    } catch {
      logger.warn("core:helpers", `The stored value of "${key}" cannot be read`);
      return null;
    }
  }

  /** Whether something is kept under the key, be it empty. */
  hasStoredValue(key: string): boolean {
    return (this.checkStorage()?.getItem(key) ?? null) !== null;
  }

  /** Keeps a value; with `raw` a text as it is. Gives whether it lies there now. */
  storeValue(key: string, value: unknown, raw = false): boolean {
    const text = raw ? String(value) : JSON.stringify(value);
    const storage = this.checkStorage();
    try {
      storage?.setItem(key, text);
      return storage !== null;
    } catch {
      logger.warn("core:helpers", `No room to store "${key}"`);
      return false;
    }
  }

  removeStoredValue(key: string): void {
    this.checkStorage()?.removeItem(key);
  }

  /** The web view's storage, null while the page may not use it. */
  checkStorage(): Storage | null {
    try {
      this.#storage ??= window.localStorage ?? null;
    } catch {
      // Some web views forbid the very question.
    }
    return this.#storage;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    store: Store;
  }
}
