import { resolve } from "node:path";
import { build, type Plugin, preview } from "vite";

interface BuildOptions {
  /** The folder with the page. */
  root?: string;
  plugins?: Plugin[];
}

/** Builds a page into a folder of its own and serves it from there. */
export async function serveBuild(name: string, { root = ".", plugins }: BuildOptions = {}) {
  const outDir = resolve("node_modules/.cache", name);
  // Within the test runner the build tool would take it for a build of developers, with all that they are told.
  const { NODE_ENV } = process.env;
  process.env.NODE_ENV = "production";
  await build({
    root,
    plugins,
    logLevel: "warn",
    build: { outDir, emptyOutDir: true, rolldownOptions: { checks: { pluginTimings: false } } },
  });
  process.env.NODE_ENV = NODE_ENV;
  const server = await preview({
    root,
    logLevel: "warn",
    build: { outDir },
    preview: { port: 0, host: "127.0.0.1" },
  });
  return { url: server.resolvedUrls?.local[0] ?? "", close: () => server.close() };
}
