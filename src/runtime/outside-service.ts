import type { PageHelper } from "./helper/page-helper";

const scripts = new Map<string, Promise<void>>();

interface ForeignScript {
  id?: string;
  /** What is there as soon as the script has run. An empty one counts as failed. */
  brings?: keyof typeof globalThis;
}

/** Fetches a script of an outside service, once for the whole page. After a failure the next one who asks has it fetched again. */
export function loadForeignScript(
  helper: PageHelper,
  address: string,
  { id = "", brings }: ForeignScript = {},
): Promise<void> {
  const fail = (script: HTMLScriptElement): never => {
    script.remove();
    scripts.delete(address);
    throw new Error(`${address} has not been loaded`);
  };
  const loading =
    scripts.get(address) ??
    helper.loadScriptPromise(address, { id }).then(
      (script) => (brings && !globalThis[brings] ? fail(script) : undefined),
      ({ target }: Event) => fail(target as HTMLScriptElement),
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
