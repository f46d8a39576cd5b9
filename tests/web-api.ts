import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import type { TestProject } from "vitest/node";
import { createStandIns } from "../playground/stand-ins";

declare module "vitest" {
  export interface ProvidedContext {
    /** Where the stand-in for the web API listens. Each test opens a `WebApiWorld` of its own there. */
    webApiUrl: string;
  }
}

/** Runs the playground's web API and payment providers while there are tests. */
export default async function setup(project: TestProject) {
  const server = createServer(createStandIns());
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  project.provide("webApiUrl", `http://127.0.0.1:${(server.address() as AddressInfo).port}`);
  return () => {
    server.closeAllConnections();
    server.close();
  };
}
