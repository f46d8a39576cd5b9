import { resolve } from "node:path";
import type { TestProject } from "vitest/node";
import { serveBuild } from "../tools/serve-build.ts";

declare module "vitest" {
  export interface ProvidedContext {
    /** Where the built page stands. */
    pageUrl: string;
  }
}

/** Builds the page as an operator would and serves it while the tests run. */
export default async function setup(project: TestProject) {
  process.env.OPERATOR = resolve("tests/operator.ts");
  const { url, close } = await serveBuild("built-page");
  project.provide("pageUrl", url);
  return close;
}
