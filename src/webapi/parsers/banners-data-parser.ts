/*
 * Reads the places where banners are shown, either alone or joined with their banners. In the
 * joined reading, banners come from the included resources and are indexed by id first; each place
 * then looks up the ids that it refers to. What the answer leaves out gets a usual value. Neither
 * reading throws the errors of an answer.
 */
import type { BannerResourceType } from "../../runtime/enums/banner-resource-type";
import { fillIn } from "../../runtime/records/attributes";
import {
  type ApiDocument,
  type Resource,
  type ResourceAttributes,
  toList,
  withFlags,
  withId,
  withNumbers,
  withOwnId,
} from "../json-api";
import { BaseDataParser } from "./base-data-parser";

/**
 * A field added here needs a usual value in createBannerImage, too.
 */
export interface BannerImage {
  id: string;
  name: string;
  ownerId: number;
  priority: number;
  active: boolean;
  /** With a period in which it is shown, as the server writes it. */
  useStamp: boolean;
  startStamp: string | null;
  endStamp: string | null;
  /** For how long it is shown. */
  duration: number | null;
  isText: boolean;
  text: string;
  resourceType: BannerResourceType;
  /** The address of the picture or the video. */
  bannerImageUrl: string;
  /** The address of the still picture of an animated one. */
  gifFirstFrame: string | null;
  videoAutoplay: boolean;
  videoControls: boolean;
  videoMuted: boolean;
  isLink: boolean;
  linkUrl: string;
  isIframe: boolean;
  /** Opens a page of the native client. */
  isDeepLink: boolean;
  deepLinkPageType: string | null;
  deepLinkOptions: ResourceAttributes;
}

/** How the carousel of a place behaves. */
const FLAGS = [
  "autoplay",
  "autoplayHoverPause",
  "autoplayRandomRepeat",
  "controls",
  "fullHeight",
  "lazyLoad",
  "mouseDrag",
  "nav",
  "touchDrag",
] as const;

/** Where the operator shows banners. */
export interface BannerPlace {
  code: string;
}

export interface BannerPlaceInfo extends BannerPlace, Record<(typeof FLAGS)[number], boolean> {
  id: string;
  bannerImages: BannerImage[];
}

export interface BannerPlaces {
  list: BannerPlace[];
  /** By code. */
  map: Record<string, BannerPlace>;
}

export interface BannerPlaceInfos {
  /** The ids in the operator's order. */
  list: string[];
  /**
   * Holds the same objects as map. Ids that are whole numbers are enumerated in rising order, "4"
   * before "9", so only list keeps the operator's order.
   */
  byId: Record<string, BannerPlaceInfo>;
  /** By code. */
  map: Record<string, BannerPlaceInfo>;
}

export class BannersDataParser extends BaseDataParser {
  parseBannerPlacesData({ data }: ApiDocument): BannerPlaces {
    const list = toList(data).map(withId) as BannerPlace[];
    // Of two places with one code, the later wins here, while list keeps both.
    return { list, map: Object.fromEntries(list.map((place) => [place.code, place])) };
  }

  parseBannerPlaceInfoData({ data, included = [] }: ApiDocument): BannerPlaceInfos {
    // A Map tells 5 from "5", so ids are made texts here and at the lookup.
    const banners = new Map(
      included
        .filter(({ type }) => type === "banner-image")
        .map((banner) => [String(banner.id), createBannerImage(banner)]),
    );
    const places = toList(data).map((place) => {
      // The order is the place's own, not that of the included banners; an id without a banner is
      // dropped.
      const shown = toList(place.relationships?.bannerImages?.data).flatMap(({ id }) => banners.get(String(id)) ?? []);
      // Comes first, so that a flag sent by the server replaces it: nav 1 gives true, a missing
      // autoplay stays false.
      const flags = Object.fromEntries(FLAGS.map((flag) => [flag, false]));
      return {
        ...flags,
        ...withFlags(withOwnId(place), ...FLAGS),
        bannerImages: shown,
      } as BannerPlaceInfo;
    });
    return {
      list: places.map(({ id }) => id),
      byId: Object.fromEntries(places.map((place) => [place.id, place])),
      map: Object.fromEntries(places.map((place) => [place.code, place])),
    };
  }
}

function createBannerImage(banner: Resource): BannerImage {
  const usual: BannerImage = {
    id: "",
    name: "",
    ownerId: 0,
    priority: 0,
    active: false,
    useStamp: false,
    startStamp: null,
    endStamp: null,
    duration: null,
    isText: false,
    text: "",
    resourceType: "image",
    bannerImageUrl: "",
    gifFirstFrame: null,
    videoAutoplay: true,
    videoControls: false,
    videoMuted: true,
    isLink: false,
    linkUrl: "",
    isIframe: false,
    isDeepLink: false,
    deepLinkPageType: null,
    deepLinkOptions: {},
  };
  // The usual duration is null and shows no type, so a text like "30" is made a number beforehand.
  return fillIn(usual, withNumbers(withId(banner), "duration"));
}

declare module "../../runtime/names/params" {
  interface Params {
    bannersDataParser: BannersDataParser;
  }
}
