import { readFile } from "node:fs/promises";
import type { RequestListener } from "node:http";
import { resolve } from "node:path";
import { type Connect, createServerModuleRunner, type Plugin } from "vite";
import { withoutFiles } from "./describe-request.ts";
import type * as Providers from "./providers/server";
import type * as WebApi from "./web-api/server";

/** The page as it is, and with all controls in it, by the first script of each. */
const PAGES: Record<string, string | undefined> = {
  "/playground/page/": "/src/main.ts",
  "/playground/controls/": "/playground/controls/main.ts",
};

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
 * Serves the page as it is, in the hands of the playground's native client, with a web API and payment providers. Only
 * the development server does.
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
      // Loaded by the server itself, the stand-ins follow every edit at once.
      const runner = createServerModuleRunner(server.environments.ssr, { hmr: false });
      const report: WebApi.Report = (world, request) =>
        server.ws.send("playground:request", { world, request: withoutFiles(request) });
      const reportPayment: Providers.PaymentReport = (world, payment) =>
        server.ws.send("playground:payment", { world, payment });
      const listen =
        <M>(path: string, create: (module: M) => RequestListener): Connect.NextHandleFunction =>
        async (request, response, next) => {
          try {
            create(await runner.import<M>(path))(request, response);
          } catch (error) {
            next(error);
          }
        };
      // Before all others: the server's own rules would keep out pages from other origins.
      server.middlewares.stack.unshift(
        {
          route: "/web-api",
          handle: listen<typeof WebApi>("/playground/web-api/server.ts", (module) => module.createWebApi(report)),
        },
        {
          route: "/providers",
          handle: listen<typeof Providers>("/playground/providers/server.ts", (module) =>
            module.createProviders(reportPayment),
          ),
        },
      );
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
