import type { HelperModel } from "./helper/helper-model";

const scripts = new Map<string, Promise<void>>();

/**
 * Fetches a script of an outside service, once for the whole page. After a failure the next one who asks has it fetched
 * again. Over an open line anybody could put in a script of theirs, so it comes by https, unless the page itself does not.
 */
export function loadForeignScript(helper: HelperModel, address: string, id = ""): Promise<void> {
  const { protocol, href } = new URL(address, location.href);
  if (protocol !== "https:" && !(protocol === "http:" && location.protocol === "http:")) {
    return Promise.reject(new Error(`No script is loaded from ${href}`));
  }
  const loading =
    scripts.get(href) ??
    helper.loadScriptPromise(href, { id }).then(
      () => undefined,
      ({ target }: Event) => {
        (target as HTMLScriptElement).remove();
        scripts.delete(href);
        throw new Error(`${href} has not been loaded`);
      },
    );
  scripts.set(href, loading);
  return loading;
}
