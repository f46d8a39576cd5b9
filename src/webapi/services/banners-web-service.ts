/*
 * Reads one banner place by GET: the operator's configuration gives the base path, the encoded id
 * the last segment.
 */
import { operator } from "#operator";
import { BaseWebService, type Id } from "../base-web-service";
import type { ApiDocument } from "../json-api";

export class BannersWebService extends BaseWebService {
  getBannerPlaceInfo(placeId: Id): Promise<ApiDocument> {
    return this.send(`${operator.addresses.bannerPlaces}/${encodeURIComponent(placeId)}`, null, { method: "GET" });
  }
}
