import type { HelperModel } from "./helper/helper-model";

/** So many milliseconds a player waits for a game, and the page for the service of somebody else. */
const PATIENCE = 30_000;

const scripts = new Map<string, Promise<void>>();

/** Fetches a script of an outside service, once for the whole page. After a failure the next one who asks has it fetched again. */
export function loadForeignScript(helper: HelperModel, address: string, id = ""): Promise<void> {
  const loading =
    scripts.get(address) ??
    helper.loadScriptPromise(address, { id }).then(
      () => undefined,
      ({ target }: Event) => {
        (target as HTMLScriptElement).remove();
        scripts.delete(address);
        throw new Error(`${address} has not been loaded`);
      },
    );
  scripts.set(address, loading);
  return loading;
}

/** The next one who asks does not wait for a script that has not come until now. */
export const forgetForeignScript = (address: string): unknown => scripts.delete(address);

/** What comes later than anybody waits for it has failed, with this error. */
export function withPatience<T>(coming: Promise<T>, error: Error): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(error), PATIENCE);
    coming.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
