import { readFile } from "node:fs/promises";
import { resolve } from "node:path";
import type { Plugin } from "vite";

const ADDRESS = "/playground/page/";

/** The page talks to its client from its first line on, so the client has to be there before every other script. */
const EQUIP = "<script>if (parent !== window) parent.equipPage?.(window);</script>";

/** Serves the page as it is, in the hands of the playground's native client. Only the development server does. */
export function playground(): Plugin {
  return {
    name: "playground",
    apply: "serve",
    configureServer(server) {
      // Where no browser can be opened, people go by what they read.
      const printUrls = server.printUrls.bind(server);
      server.printUrls = () => {
        printUrls();
        server.config.logger.info(`  ➜  Playground: ${server.resolvedUrls?.local[0]}playground/`);
      };
      server.middlewares.use(async (request, response, next) => {
        if (request.url?.split("?")[0] !== ADDRESS) {
          return next();
        }
        try {
          const source = await readFile(resolve(server.config.root, "index.html"), "utf8");
          // With the page's own name its relative addresses keep their meaning.
          const page = await server.transformIndexHtml("/index.html", source, request.url);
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
