/*
 * Finds the endpoint for a request and runs it. The tables of all areas are merged into one, whose
 * keys of method and address are tried in turn as patterns.
 */
import type { ApiDocument } from "../../../src/webapi/json-api";
import { Refusal } from "../documents";
import type { ReceivedRequest, World } from "../world";
import { access } from "./access";
import { avatars } from "./avatars";
import { banners } from "./banners";
import { casino } from "./casino";
import { Call, type Endpoints } from "./endpoint";
import { history } from "./history";
import { money } from "./money";
import { payments } from "./payments";
import { promotions } from "./promotions";
import { referral } from "./referral";
import { registration } from "./registration";
import { secondFactor } from "./second-factor";
import { site } from "./site";
import { transfers } from "./transfers";
import { users } from "./users";
import { verification } from "./verification";

/**
 * Should two tables share a key, the later one would win. Among different keys that fit the same
 * request, the one listed first answers.
 */
const endpoints: Endpoints = {
  ...access,
  ...users,
  ...money,
  ...history,
  ...transfers,
  ...payments,
  ...promotions,
  ...banners,
  ...casino,
  ...referral,
  ...site,
  ...avatars,
  ...verification,
  ...secondFactor,
  ...registration,
};

/** Does what a request asks for. */
export function carryOut(world: World, request: ReceivedRequest): ApiDocument {
  for (const [address, endpoint] of Object.entries(endpoints)) {
    // "GET clubs/:id/logo" becomes "^GET clubs/([^/]+)/logo$", so an id never reaches across a
    // slash and the whole address has to fit.
    const pattern = new RegExp(`^${address.replace(/:\w+/g, "([^/]+)")}$`);
    const match = pattern.exec(`${request.method} ${request.path}`);
    if (match) {
      // Ids are decoded after matching, so an encoded slash stays inside its id.
      return endpoint(new Call(world, request, match.slice(1).map(decodeURIComponent)));
    }
  }
  throw new Refusal({ status: 404, title: "Not found", detail: "The playground's web API does not have this yet." });
}
