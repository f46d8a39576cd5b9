import { operator } from "#operator";

/** The address of a file without the file: large hosts have scripts in other folders that run whatever one asks for. */
const FOLDER = /^https?:\/\/[^?#]+\//;

/**
 * From now on the page runs no scripts but its own and those of the hosts that the operator names, whatever finds its
 * way into the page. The page says so itself, so that no server has to, and after the scripts in `index.html` have run:
 * these need no exception, and nothing from outside is in the page yet. Frames and forms stay free, since payment pages
 * lead on to banks that nobody can list.
 */
export function limitScripts(): void {
  // Some schemes of apps give their pages no origin. There 'self' names nobody, and not even our own scripts would run.
  if (location.origin === "null") {
    return;
  }
  const hosts = [FOLDER.exec(operator.captchaScript)?.[0], ...operator.scriptHosts];
  const policy = document.createElement("meta");
  policy.httpEquiv = "Content-Security-Policy";
  policy.content = `script-src 'self' ${hosts.join(" ")}; object-src 'none'; base-uri 'none'`;
  document.head.append(policy);
}
