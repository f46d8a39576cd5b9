import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import type { TestProject } from "vitest/node";
import { createProviders } from "../playground/providers/server";
import { createWebApi } from "../playground/web-api/server";

declare module "vitest" {
  export interface ProvidedContext {
    /** Where the stand-in for the web API listens. Each test opens a `WebApiWorld` of its own there. */
    webApiUrl: string;
  }
}

const PROVIDERS = "/providers";

/** Runs the playground's web API and payment providers while there are tests. */
export default async function setup(project: TestProject) {
  const [webApi, providers] = [createWebApi(), createProviders()];
  const server = createServer((request, response) => {
    if (request.url?.startsWith(`${PROVIDERS}/`)) {
      request.url = request.url.slice(PROVIDERS.length);
      providers(request, response);
    } else {
      webApi(request, response);
    }
  });
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  project.provide("webApiUrl", `http://127.0.0.1:${(server.address() as AddressInfo).port}`);
  return () => {
    server.closeAllConnections();
    server.close();
  };
}
