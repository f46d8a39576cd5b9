/*
 * Checks with one answer how places and their banners are joined by id, how missing fields are
 * filled, and that places can be read without their banners.
 */
import { expect, test } from "vitest";
import type { ApiDocument } from "../json-api";
import { BannersDataParser } from "./banners-data-parser";

const parser = new BannersDataParser();

const banner = (id: string, attributes: object = {}) => ({ type: "banner-image", id, attributes });

test("a place has its banners in their order, and flags for its carousel", () => {
  // Place 9 names the banners 2, 5 and 1 in that order, but what is included as 5 is a place, so
  // only 2 and 1 may come out.
  const document: ApiDocument = {
    data: [
      {
        type: "banner-place",
        id: "9",
        attributes: { code: "lobby-top", nav: 1, controls: "", width: 300 },
        relationships: { bannerImages: { data: [banner("2"), banner("5"), banner("1")] } },
      },
      { type: "banner-place", id: "4", attributes: { code: "lobby-bottom", autoplay: true } },
    ],
    included: [
      banner("1", { name: "Spring", deepLinkPageType: null, videoMuted: false }),
      banner("2"),
      { type: "banner-place", id: "5" },
    ],
  };
  const { byId, list, map } = parser.parseBannerPlaceInfoData(document);
  expect(list).toEqual(["9", "4"]);
  // Both lookups must hold the same object, not equal copies.
  expect(map["lobby-top"]).toBe(byId[9]);
  expect(byId[9]).toMatchObject({ id: "9", width: 300, nav: true, controls: false, autoplay: false });
  expect(byId[9]?.bannerImages).toMatchObject([
    { id: "2", name: "", resourceType: "image", videoAutoplay: true, videoMuted: true, deepLinkOptions: {} },
    { id: "1", name: "Spring", videoAutoplay: true, videoMuted: false, deepLinkPageType: null },
  ]);
  expect(byId[4]).toMatchObject({ autoplay: true, bannerImages: [] });
  // Without the included banners the references lead nowhere, and the list is empty.
  expect(parser.parseBannerPlaceInfoData({ data: document.data }).byId[9]?.bannerImages).toEqual([]);

  // The plain reading adds no flags and no banners.
  const place = { id: "4", code: "lobby-bottom", autoplay: true };
  const places = parser.parseBannerPlacesData(document);
  expect([places.list[1], places.map["lobby-bottom"]]).toEqual([place, place]);
});
