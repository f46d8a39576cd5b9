import { resolve } from "node:path";
import { build, preview } from "vite";
import type { TestProject } from "vitest/node";

declare module "vitest" {
  export interface ProvidedContext {
    /** Where the built page stands. */
    pageUrl: string;
  }
}

/** Builds the page as an operator would, into a folder of its own, and serves it while the tests run. */
export default async function setup(project: TestProject) {
  process.env.OPERATOR = resolve("tests/operator.ts");
  const outDir = resolve("node_modules/.cache/built-page");
  await build({ logLevel: "warn", build: { outDir, emptyOutDir: true } });
  const server = await preview({ logLevel: "warn", build: { outDir }, preview: { port: 0, host: "127.0.0.1" } });
  project.provide("pageUrl", server.resolvedUrls?.local[0] ?? "");
  return () => server.close();
}
