/*
 * Holds the banner places that the playground's web API offers, each made to show another case:
 * links and deep links, texts, a film, an animation, a lost picture, odd sizes and an empty place.
 * Pictures are drawn once, when the module loads, and shared by several banners as constants.
 * Dates are reckoned at that moment too, relative to it. The animated banner calls `drawTurn`
 * twice, with and without the animation, so that its first frame is the same card standing still.
 * Tests rely on ids, on the number of banners and on their order.
 */
import type { BannerImage } from "../../../src/webapi/parsers/banners-data-parser";
import film from "./film.webm?inline";
import { draw, toAddress } from "./pictures";
import { stampIn } from "./transactions";

/** What the web API leaves out has its usual value. */
export type Banner = Pick<BannerImage, "id" | "name"> & Partial<BannerImage>;

/** Where the operator shows banners. */
export interface BannerPlace {
  /**
   * The ids are texts, as the parsed places are looked up by them.
   */
  id: string;
  /**
   * Tells what the place is for, in words; the tests ask for places by id and find this in the
   * answer.
   */
  code: string;
  /** How its carousel behaves: "autoplay", "nav" and others. */
  [flag: string]: unknown;
  /**
   * May be empty, as in place 9. The flags above are of type unknown because an index signature
   * has to admit every named member as well, and this list would not fit a signature of booleans.
   */
  banners: Banner[];
}

/**
 * `stampIn` counts in hours. From `stampIn(-3 * DAY)` to `stampIn(-2 * DAY)` is thus a span that
 * ended two days before the module was loaded.
 */
const DAY = 24;

/**
 * Width and height. The tuple type lets `drawTurn` spread it into the first two arguments of
 * `toAddress`. The shapes there are written for exactly this size, with a ground of 1128 by 240
 * and the card's centre at half the height, so they have to be changed along with it.
 */
const WIDE: [number, number] = [1128, 240];

/**
 * For banner 21, the first of the carousel, whose deep link carries options: promotion 7. A test
 * reads this banner.
 */
const spring = draw({
  motif: "cup",
  ground: ["#1d976c", "#0b3d3a"],
  size: WIDE,
  lines: ["Spring race", "€10,000 for the fastest"],
});
/**
 * For banner 23, whose dates run from a day before loading to a day after it, so that it is
 * current in a playground started lately.
 */
const friday = draw({
  motif: "chips",
  ground: ["#7b2ff7", "#2a0845"],
  size: WIDE,
  lines: ["Double points", "Every Friday from 18:00"],
});
/**
 * Used twice: banner 22 opens the cashier and has a duration of its own, 2, while banner 28 has
 * the same picture and leads nowhere.
 */
const deposit = draw({
  motif: "coins",
  ground: ["#f2994a", "#8a3b12"],
  size: WIDE,
  lines: ["+50% on your deposit", "Until Sunday"],
});
/**
 * Used twice as well: with a plain link in place 1, whose address has no scheme and brings a
 * query, and with a deep link to a table in the carousel. The table's name there contains "&",
 * which has to survive being put into an address.
 */
const tables = draw({
  motif: "cards",
  ground: ["#2193b0", "#0b3b52"],
  size: WIDE,
  lines: ["New: 4-colour decks", "Try them at this table"],
});
/**
 * For banner 27, a link that is marked for an iframe. The sidebar in place 4 has the same motif
 * and colours but draws its own picture, because it is 320 wide and 1200 high.
 */
const gift = draw({
  motif: "gift",
  ground: ["#c2185b", "#4a148c"],
  size: WIDE,
  lines: ["Bring a friend", "Both of you get €20"],
});
/**
 * For the two banners of the carousel that are not to be shown: 24 lacks `active`, and 25 is
 * active but its dates are over. If either appears on the page, its text gives the mistake away.
 */
const night = draw({ motif: "clock", ground: ["#232a4d", "#0c0e1a"], size: WIDE, lines: ["You should not see this"] });

/** A card that turns over again and again; without an end to its turn it stands still. */
const drawTurn = (animation: string) =>
  toAddress(
    ...WIDE,
    `<path fill="#0e3b2e" d="M0 0h1128v240H0z"/><g font-family="sans-serif" font-weight="700" fill="#fff"><text x="120" y="112" font-size="54">Heads or tails?</text><text x="120" y="172" font-size="36" fill-opacity=".8">Turn a card, win a spin</text></g><g transform="translate(940 120)"><g>${animation}<rect x="-62" y="-88" width="124" height="176" rx="12" fill="#fff"/><path fill="#d22f45" d="M0-24c18-34 62-10 42 26C32 20 12 32 0 48-12 32-32 20-42 2-62-34-18-58 0-24z"/></g></g>`,
  );

/** In each of them something is different. */
export const bannerPlaces: BannerPlace[] = [
  {
    id: "1",
    code: "lobby-top",
    banners: [
      {
        id: "11",
        name: "News",
        active: true,
        bannerImageUrl: tables,
        isLink: true,
        linkUrl: "//example.com/news?from=lobby",
      },
    ],
  },
  {
    id: "2",
    code: "lobby-carousel",
    ...{ autoplay: true, autoplayHoverPause: true, nav: true, controls: true, mouseDrag: true, touchDrag: true },
    banners: [
      {
        id: "21",
        name: "Spring race",
        priority: 3,
        active: true,
        bannerImageUrl: spring,
        isDeepLink: true,
        deepLinkPageType: "openPromoItem",
        deepLinkOptions: { promotionId: 7 },
      },
      {
        id: "22",
        name: "Deposit",
        priority: 2,
        active: true,
        duration: 2,
        bannerImageUrl: deposit,
        isDeepLink: true,
        deepLinkPageType: "showCashier",
      },
      {
        id: "23",
        name: "Double points",
        active: true,
        useStamp: true,
        startStamp: stampIn(-DAY),
        endStamp: stampIn(DAY),
        bannerImageUrl: friday,
        isDeepLink: true,
        deepLinkPageType: "showPromo",
      },
      { id: "24", name: "Switched off", bannerImageUrl: night },
      {
        id: "25",
        name: "Over",
        active: true,
        useStamp: true,
        startStamp: stampIn(-3 * DAY),
        endStamp: stampIn(-2 * DAY),
        bannerImageUrl: night,
      },
      {
        id: "26",
        name: "New decks",
        active: true,
        bannerImageUrl: tables,
        isDeepLink: true,
        deepLinkPageType: "openTable",
        deepLinkOptions: { tableId: 4711, name: "Half & half" },
      },
      {
        id: "27",
        name: "Bring a friend",
        active: true,
        bannerImageUrl: gift,
        isLink: true,
        isIframe: true,
        linkUrl: "https://example.com/friends",
      },
      { id: "28", name: "Nothing behind it", active: true, bannerImageUrl: deposit },
    ],
  },
  {
    id: "3",
    code: "news",
    ...{ nav: true, touchDrag: true, mouseDrag: true },
    banners: [
      {
        id: "31",
        name: "Maintenance",
        active: true,
        isText: true,
        text: "We are back at 06:00.\nUntil then there are no new tables.",
        isLink: true,
        linkUrl: "https://example.com/status",
      },
      {
        id: "32",
        name: "Terms",
        active: true,
        isText: true,
        text: "From next month on our terms of use are shorter. What you may do at the tables stays as it is; what we may do with your data fits on one page; and whoever has a question finds somebody who answers it, day and night, in every language that this page speaks.",
      },
    ],
  },
  {
    id: "4",
    code: "sidebar",
    fullHeight: true,
    banners: [
      {
        id: "41",
        name: "Sidebar",
        active: true,
        bannerImageUrl: draw({
          motif: "gift",
          ground: ["#c2185b", "#4a148c"],
          size: [320, 1200],
          lines: ["A present", "for everybody"],
        }),
        isDeepLink: true,
        deepLinkPageType: "showPromo",
      },
    ],
  },
  {
    id: "5",
    code: "table-strip",
    banners: [
      {
        id: "51",
        name: "Strip",
        active: true,
        bannerImageUrl: draw({
          motif: "spade",
          ground: ["#d31027", "#4a0715"],
          size: [1456, 180],
          lines: ["Lucky Sunday: three seats to win"],
        }),
        isDeepLink: true,
        deepLinkPageType: "showTournaments",
      },
    ],
  },
  {
    id: "6",
    code: "film",
    banners: [
      {
        id: "61",
        name: "Final table",
        active: true,
        resourceType: "video",
        bannerImageUrl: film,
        isLink: true,
        linkUrl: "https://example.com/live",
      },
    ],
  },
  {
    id: "7",
    code: "animated",
    banners: [
      {
        id: "71",
        name: "Heads or tails",
        active: true,
        resourceType: "gif",
        bannerImageUrl: drawTurn(
          '<animateTransform attributeName="transform" type="scale" values="1 1;0 1;-1 1;0 1;1 1" dur="3s" repeatCount="indefinite"/>',
        ),
        gifFirstFrame: drawTurn(""),
        isDeepLink: true,
        deepLinkPageType: "showCasino",
      },
    ],
  },
  {
    id: "8",
    code: "broken",
    banners: [
      {
        id: "81",
        name: "Lost picture",
        active: true,
        bannerImageUrl: "data:image/png,lost",
        isLink: true,
        linkUrl: "https://example.com",
      },
    ],
  },
  { id: "9", code: "empty", banners: [] },
];
