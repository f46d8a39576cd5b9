import { type Plugin, runnerImport } from "vite";
import type { Operator } from "../src/operator";

/** A file may name components of the operator's own: for what we read here their looks mean nothing. */
const withoutStyles: Plugin = {
  name: "without-styles",
  enforce: "pre",
  resolveId: (id) => (/\.s?css\b/.test(id) ? "\0style" : undefined),
  load: (id) => (id === "\0style" ? 'export default ""' : undefined),
};

function isHost(text: string): boolean {
  const address = `https://${text}`;
  return URL.canParse(address) && new URL(address).host === text;
}

/**
 * The first question to the web API waits for a new connection, on a phone nearly half a second. So the head of the page
 * names the hosts that the operator's file knows, and the browser connects to them while the program is on its way.
 */
export function earlyConnections(operatorFile: string): Plugin {
  return {
    name: "early-connections",
    apply: "build",
    async transformIndexHtml() {
      const { module } = await runnerImport<{ operator: Operator }>(operatorFile, {
        plugins: [withoutStyles],
        resolve: { alias: { "#operator": operatorFile } },
      }).catch((error) => {
        this.warn(`The page connects late to its web API, since ${operatorFile} runs in browsers alone: ${error}`);
        return { module: undefined };
      });
      const hosts = module?.operator.webApiHosts ?? [];
      for (const host of hosts.filter((host) => !isHost(host))) {
        this.warn(`"${host}" among the webApiHosts is no host such as "api.example.com": no address leads there.`);
      }
      return hosts.filter(isHost).map((host) => ({
        tag: "link",
        // Questions to another host go without cookies, and the browser keeps such connections apart.
        attrs: { rel: "preconnect", href: `https://${host}`, crossorigin: true },
        injectTo: "head",
      }));
    },
  };
}
