import type { PageHelper } from "./helper/page-helper";

const scripts = new Map<string, Promise<void>>();

/** Fetches a script of an outside service, once for the whole page. After a failure the next one who asks has it fetched again. */
export function loadForeignScript(helper: PageHelper, address: string, id = ""): Promise<void> {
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

/** For what a service tells: a word in a shape that nobody knows is ignored, and the next one may be better. */
export function whenReadable<A extends unknown[]>(listener: (...args: A) => void): (...args: A) => void {
  return (...args) => {
    try {
      listener(...args);
    } catch (error) {
      console.warn("An outside service says what cannot be read", error);
    }
  };
}
