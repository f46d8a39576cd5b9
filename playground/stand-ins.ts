import type { RequestListener } from "node:http";
import { createProviders } from "./providers/server";
import { createWebApi } from "./web-api/server";

const PROVIDERS = "/providers";

/** The web API and the providers on one server, as tests and measurements need them. */
export function createStandIns(): RequestListener {
  const [webApi, providers] = [createWebApi(), createProviders()];
  return (request, response) => {
    if (request.url?.startsWith(`${PROVIDERS}/`)) {
      request.url = request.url.slice(PROVIDERS.length);
      providers(request, response);
    } else {
      webApi(request, response);
    }
  };
}
