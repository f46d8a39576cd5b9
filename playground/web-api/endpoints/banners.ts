/*
 * Describes the places for banners, each linked by id to its images, which are included beside
 * them. One place or all of them take the same path, so both answers have the same form.
 */
import type { ApiDocument } from "../../../src/webapi/json-api";
import type { BannerPlace } from "../data/banners";
import { Refusal, resource, resources } from "../documents";
import type { Endpoints } from "./endpoint";

/** Native clients hand the same document over. */
export const describeBannerPlaces = (places: readonly BannerPlace[]): ApiDocument => ({
  data: places.map(({ banners, ...place }) => ({
    ...resource("banner-place", place),
    relationships: { bannerImages: { data: banners.map(({ id }) => ({ type: "banner-image", id })) } },
  })),
  included: places.flatMap(({ banners }) => resources("banner-image", banners)),
});

export const banners: Endpoints = {
  "GET banners/places": ({ data }) => describeBannerPlaces(data.bannerPlaces),

  "GET banners/places/:id": ({ data, ids }) => {
    // Ids are compared as they stand in the address, as text.
    const place = data.bannerPlaces.find(({ id }) => id === ids[0]);
    if (!place) {
      throw new Refusal({ status: 404, title: "Not found", detail: "There is no such place for banners." });
    }
    return describeBannerPlaces([place]);
  },
};
