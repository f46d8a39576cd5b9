import { readFile } from "node:fs/promises";
import { resolve } from "node:path";
import { type Connect, createServerModuleRunner, type Plugin } from "vite";
import type { Report } from "./web-api/server";

/** The page as it is, and with all controls in it, by the first script of each. */
const PAGES: Record<string, string | undefined> = {
  "/playground/page/": "/src/main.ts",
  "/playground/controls/": "/playground/controls/main.ts",
};
const WEB_API = "/web-api";

/**
 * The page talks to its client from its first line on, so the client has to be there before every other script, and so do
 * the operator's decisions. The playground looks into the page's modules, which the page's own policy would not let it do
 * later.
 */
const EQUIP = `<script>
  if (parent !== window) {
    parent.equipPage?.(window);
    window.importModule = (path) => import(path);
  }
</script>
<script type="module" src="/playground/operator-choices.ts"></script>`;

/**
 * Serves the page as it is, in the hands of the playground's native client, and a web API for it. Only the development
 * server does.
 */
export function playground(): Plugin {
  return {
    name: "playground",
    apply: "serve",
    configureServer(server) {
      // Where no browser can be opened, people go by what they read.
      const printUrls = server.printUrls.bind(server);
      server.printUrls = () => {
        printUrls();
        const { local = [], network = [] } = server.resolvedUrls ?? {};
        for (const url of [...local, ...network]) {
          server.config.logger.info(`  ➜  Playground: ${url}playground/`);
        }
      };
      // Loaded by the server itself, the web API follows every edit at once.
      const runner = createServerModuleRunner(server.environments.ssr, { hmr: false });
      const report: Report = (world, request) => server.ws.send("playground:request", { world, request });
      const webApi: Connect.NextHandleFunction = async (request, response, next) => {
        try {
          const { createWebApi } = await runner.import<typeof import("./web-api/server")>(
            "/playground/web-api/server.ts",
          );
          createWebApi(report)(request, response);
        } catch (error) {
          next(error);
        }
      };
      // Before all others: the server's own rules would keep out pages from other origins.
      server.middlewares.stack.unshift({ route: WEB_API, handle: webApi });
      server.middlewares.use(async (request, response, next) => {
        const script = PAGES[request.url?.split("?")[0] ?? ""];
        if (!script) {
          return next();
        }
        try {
          const source = await readFile(resolve(server.config.root, "index.html"), "utf8");
          // With the page's own name its relative addresses keep their meaning.
          const program = source.replace("/src/main.ts", script);
          const page = await server.transformIndexHtml("/index.html", program, request.url);
          response.setHeader("Content-Type", "text/html");
          response.setHeader("Cache-Control", "no-cache");
          response.end(page.replace(/<head[^>]*>/i, (head) => head + EQUIP));
        } catch (error) {
          next(error);
        }
      });
    },
  };
}
