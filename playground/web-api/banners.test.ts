/*
 * Fetches banner places from the playground's web API over HTTP, converts their keys and checks
 * what BannersDataParser makes of them. The expected values are those of data/banners.ts.
 */
import { expect, inject, test } from "vitest";
import { Facade } from "../../src/runtime/facade/facade";
import { HelperModel } from "../../src/runtime/helper/helper-model";
import { BannersDataParser } from "../../src/webapi/parsers/banners-data-parser";
import { WebApiWorld } from "./client";

test("a place for banners comes with its pictures, films and links", async () => {
  const helper = new HelperModel();
  Facade.instance().registerParamDefault("helperModel", helper);
  const { url } = new WebApiWorld(inject("webApiUrl"));
  const ask = async (id: string) => {
    const document = helper.camelCaseKeysDeep(await (await fetch(`${url}/banners/places/${id}`)).json());
    return document.errors ? undefined : new BannersDataParser().parseBannerPlaceInfoData(document).byId[id];
  };
  const place = await ask("2");
  expect(place).toMatchObject({ code: "lobby-carousel", autoplay: true, lazyLoad: false });
  // The banner that is switched off and the one whose dates are over count too: neither the web
  // API nor the parser drops them.
  expect(place?.bannerImages).toHaveLength(8);
  expect(place?.bannerImages[0]).toMatchObject({
    isDeepLink: true,
    deepLinkOptions: { promotionId: 7 },
    duration: null,
  });
  const [film] = (await ask("6"))!.bannerImages;
  expect(film).toMatchObject({
    resourceType: "video",
    bannerImageUrl: expect.stringMatching(/^data:video\/webm;base64/),
  });
  // The data ends at place 9, so the answer has errors and `ask` gives undefined.
  expect(await ask("10")).toBeUndefined();
});
