import { resource, resources } from "../documents";
import { type Endpoints, fillIn } from "./endpoint";

/** What everybody may read. */
export const site: Endpoints = {
  "GET countries": ({ data }) => ({ data: resources("country", data.countries) }),
  "GET levels": ({ data }) => ({ data: resources("level", data.levels) }),
  "GET lobby/options": ({ data, addresses }) =>
    fillIn({ data: resource("lobby-options", data.lobbyOptions, 1) }, addresses),
  "GET affiliates/bonus-codes": ({ data }) => ({ data: resources("bonus-code", data.bonusCodes) }),
};
