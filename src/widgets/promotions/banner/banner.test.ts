import { expect, inject, onTestFinished, test, vi } from "vitest";
import { WebApiWorld } from "../../../../playground/web-api/client";
import { bannerPlaces } from "../../../../playground/web-api/data/banners";
import type { Trouble } from "../../../../playground/web-api/troubles";
import { pause } from "../../../../tests/open-form";
import { getModel, notify, openSession } from "../../../../tests/open-session";
import { registerParams } from "../../../../tests/test-page";
import type { Props } from "../../../runtime/names/host-messages";
import type { BannerImage } from "../../../webapi/parsers/banners-data-parser";
import { chooseBanners } from "./periods";

const PIXEL = "data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7";
const BANNER = "WidgetBannerRootContainer__banner_content";

/**
 * The attributes have the hyphenated names of the web API; the controller turns them into camel
 * case before it parses them.
 */
const text = (name: string, attributes: Props = {}) => ({ "is-text": true, text: name, ...attributes });

/** A place with its banners, as the web API writes it. */
function describePlace(id: string, banners: readonly Props[], attributes: Props = {}): string {
  const type = "banner-image";
  // The index makes the ids: the first banner of place 7 is "7-0". A banner is active unless its
  // own attributes say otherwise, because they are spread last.
  const images = banners.map((banner, index) => ({
    type,
    id: `${id}-${index}`,
    attributes: { active: true, ...banner },
  }));
  // The place only refers to its images by type and id; the images themselves stand in "included",
  // in the same order.
  const relationships = { "banner-images": { data: images.map((image) => ({ type, id: image.id })) } };
  return JSON.stringify({ data: [{ type: "banner-place", id, attributes, relationships }], included: images });
}

/** Opens the widget in a native client, and hands it to a player. */
async function openBanners(query = "") {
  const session = await openSession(query, "banner");
  const { root, sent, send } = session;
  return {
    ...session,
    setProps: (widgetProps: Props) => send("set-props", { widgetType: "banner", widgetProps }),
    // Compares the whole list in its order and tries again until it fits. Without arguments it
    // waits until no text banner is left.
    shows: (...texts: string[]) =>
      vi.waitFor(() =>
        expect(
          [...root.querySelectorAll(".CalculateLineClampComponent__all_text")].map((banner) => banner.textContent),
        ).toEqual(texts),
      ),
    tap: () => root.querySelector<HTMLElement>(`.${BANNER}`)!.click(),
    /** What the client is asked to do. */
    asked: () => sent.filter((command) => /poker:\/\/(show-application|open|alert)/.test(command)),
  };
}

test("the place comes with the props, in any order, and what cannot be read changes nothing", async () => {
  const { setProps, shows, alerts } = await openBanners();
  setProps({ bannerInfoJson: describePlace("7", [text("Seven")]) });
  // The JSON came first and found no place id to look up. The new id makes the controller read the
  // stored JSON again.
  setProps({ bannerPlaceId: "7" });
  await shows("Seven");
  setProps({ bannerPlaceId: 8 });
  setProps({ bannerInfoJson: null });
  // This text is readable but knows only place 9, so the lookup gives undefined and
  // setBannerPlaceInfo leaves the model alone.
  setProps({ bannerInfoJson: describePlace("9", [text("Nine")]) });
  await shows("Seven");
  // Broken JSON, JSON without a document, and two values that are no text. A failure to parse ends
  // in console.warn, so no alert is expected below.
  for (const bannerInfoJson of ["{", "null", 7, {}]) {
    setProps({ bannerInfoJson });
  }
  // The id is now right but no JSON for it has come, so the former banners stay instead of an
  // empty place.
  setProps({ bannerPlaceId: "8" });
  await shows("Seven");
  expect(alerts()).toEqual([]);
  setProps({ bannerInfoJson: describePlace("8", [text("Eight"), text("Off", { active: false }), text("Nine")]) });
  await shows("Eight", "Nine");
  // A known place without banners is an answer, unlike an unknown place, and empties the widget.
  setProps({ bannerInfoJson: describePlace("8", []) });
  await shows();
});

test("the page's address can name the place", async () => {
  // No prop names the place here: getDefaultProps takes the id from the address, and the JSON
  // alone is enough.
  const { setProps, shows } = await openBanners("&bannerPlaceId=7");
  setProps({ bannerInfoJson: describePlace("7", [text("Seven")]) });
  await shows("Seven");
});

/**
 * The one kind of link that has to load something before it opens: the name of promotion 7.
 */
const PROMOTION_LINK = text("Go", {
  "is-deep-link": true,
  "deep-link-page-type": "openPromoItem",
  "deep-link-options": { promotionId: 7 },
});

const LINK = "https://a.test/x?y=1";

test.each<[what: string, banner: Props, command: string | undefined]>([
  [
    "a page of the client",
    { "is-deep-link": true, "deep-link-page-type": "showTables", "deep-link-options": { tab: 2 } },
    'show-application-page/?pageType=showTables&opt={"tab":2}',
  ],
  ["a link", { "is-link": true, "link-url": LINK }, `open-link/?url=${LINK}&playerId=1&target=_blank`],
  [
    "a link in a frame",
    { "is-link": true, "is-iframe": true, "link-url": LINK },
    `open-iframe/?url=${LINK}&playerId=1&className=null`,
  ],
  ["nothing", { "link-url": LINK }, undefined],
  ["another app", { "is-link": true, "link-url": "tg://resolve?domain=x" }, "open-link/?url=tg://resolve?domain=x"],
  ["no app in a frame", { "is-link": true, "is-iframe": true, "link-url": "tg://resolve" }, "alert/"],
  ["a script", { "is-link": true, "link-url": "javascript:alert(1)" }, "alert/"],
])("a double tap opens %s once", async (_what, banner, command) => {
  const { setProps, signIn, shows, tap, asked } = await openBanners();
  signIn(1);
  setProps({ bannerPlaceId: "7", bannerInfoJson: describePlace("7", [text("Go", banner)]) });
  await shows("Go");
  // A browser counts the clicks of a double click in "detail", 1 and then 2. The banner is looked
  // up anew for each, as it may have been drawn again in between.
  const click = (detail: number) =>
    document.querySelector(`.${BANNER}`)!.dispatchEvent(new MouseEvent("click", { detail, bubbles: true }));
  click(1);
  click(2);
  await pause();
  // Comparing the whole list also proves that the second click has added nothing.
  expect(asked()).toEqual(command ? [expect.stringContaining(`poker://${command}`)] : []);
  // Only the links to web pages carry a player's id. Signed in as 0 the player is a guest, and the
  // next command has to do without it.
  if (command?.includes("playerId")) {
    signIn(0);
    await pause();
    tap();
    expect(asked()[1]).not.toContain("playerId");
  }
});

const PROMOTION = "promotions/7";

// The name is an extra: whether its request fails or hangs, the page still opens, with the
// promotion's id alone.
test.each<[what: string, trouble: Trouble | undefined, options: Props]>([
  ["with its name", undefined, { promotionId: 7, promotionName: "Spring race" }],
  ["without a name that cannot be read", { kind: "error", request: PROMOTION }, { promotionId: 7 }],
  ["without a name that does not come in time", { kind: "held", request: PROMOTION }, { promotionId: 7 }],
])("a promotion opens once, %s", async (_what, trouble, options) => {
  const { setProps, signIn, shows, tap, asked, world } = await openBanners();
  await world.setTroubles(...(trouble ? [trouble] : []));
  signIn(1);
  setProps({ bannerPlaceId: "7", bannerInfoJson: describePlace("7", [PROMOTION_LINK]) });
  await shows("Go");
  // Only the timeouts are faked, and they run on with real time, so that waiting for requests does
  // not stand still. It starts after the banner is shown.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"], shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  tap();
  // Once the request is there, the first tap is surely under way, and the second one meets an id
  // that is already among the opening banners.
  await world.getRequests(PROMOTION, 1);
  tap();
  if (trouble?.kind === "held") {
    // The controller waits 5000 milliseconds for the name: after 3000 nothing may have opened, and
    // after 2000 more the wait is over.
    await vi.advanceTimersByTimeAsync(3000);
    expect(asked()).toEqual([]);
    await vi.advanceTimersByTimeAsync(2000);
  }
  await vi.waitFor(() => expect(asked()).toHaveLength(1));
  // The options are compared as text, so their order counts: those of the banner come first, the
  // loaded name after them.
  expect(asked()).toEqual([`poker://show-application-page/?pageType=openPromoItem&opt=${JSON.stringify(options)}`]);
  expect(await world.getRequests(PROMOTION)).toHaveLength(1);
});

test("what a player has tapped opens for nobody else, who can tap it for themselves", async () => {
  const { setProps, signIn, shows, tap, asked, world } = await openBanners();
  signIn(1);
  setProps({ bannerPlaceId: "7", bannerInfoJson: describePlace("7", [PROMOTION_LINK]) });
  await shows("Go");
  await world.setTroubles({ kind: "held", request: PROMOTION });
  tap();
  await world.getRequests(PROMOTION, 1);
  // The change of player empties the list of opening banners. Otherwise "7-0" would still count as
  // opening, and the tap of player 2 would be ignored.
  signIn(2);
  await world.setTroubles();
  await pause();
  expect(asked()).toEqual([]);
  tap();
  await vi.waitFor(() => expect(asked()).toHaveLength(1));
  await world.release();
  await world.getRequests(PROMOTION, 3);
  await pause();
  // The one command is that of player 2. After its wait openApplicationPage compares the player
  // with the one who tapped, and opens nothing for player 1.
  expect(asked()).toHaveLength(1);
});

/** A place with one banner, in the data of a web API. */
const describe = (id: string, name: string) => ({
  id,
  code: id,
  banners: [{ id, name, active: true, isText: true, text: name }],
});

test("nothing stays of the banners of a web API that only a link has named", async () => {
  registerParams({ "PokerWidgets--wrapper": "html5" });
  // A second web API, known to the widget only through the address of the page. Both have a place
  // 7, so only the text tells whose banner is shown.
  const stranger = new WebApiWorld(inject("webApiUrl"));
  await stranger.change({ bannerPlaces: [describe("7", "Not this")] });
  const { root } = await openSession(`&bannerPlaceId=7&webApiUrl=${stranger.url}`, "banner", async (world) => {
    // For a while the client has only told a token.
    getModel("POKER_WIDGET_CLIENT_MODEL").setWebApiKnown(true);
    notify("POKER_WIDGET_CHANGE_AUTH", { auth: "session-1" });
    // The foreign banner must really have been on the page first, or its absence at the end would
    // prove nothing.
    await vi.waitFor(() => expect(document.body.textContent).toContain("Not this"));
    await world.change({ bannerPlaces: [describe("7", "Seven")] });
  });
  await vi.waitFor(() => expect(root.textContent).toContain("Seven"));
  expect(root.textContent).not.toContain("Not this");
});

test("outside a native client the widget asks for the place, and shows the one that it was told last", async () => {
  registerParams({ "PokerWidgets--wrapper": "html5" });
  const { root, world, setProps, signIn, shows, alerts } = await openBanners();
  await world.change({ bannerPlaces: [describe("7", "Seven"), describe("8", "Eight"), describe("9", "Nine")] });
  // Outside the native client the JSON in the props is not read, so its text must not appear.
  setProps({ bannerPlaceId: "7", bannerInfoJson: describePlace("7", [text("Not this")]) });
  signIn(1);
  await shows("Seven");
  expect(await world.getRequests("banners/places/7")).toHaveLength(1);

  // The answer for place 8 is kept back until release(), and place 9 fails once, so that a second
  // try succeeds.
  await world.setTroubles(
    { kind: "held", request: "banners/places/8" },
    { kind: "error", request: "banners/places/9", times: 1 },
  );
  setProps({ bannerPlaceId: "8" });
  await world.getRequests("banners/places/8", 1);
  setProps({ bannerPlaceId: "7" });
  await shows("Seven");
  // The answer for place 8 comes when place 7 is wanted again. requestBannerPlaceInfo compares the
  // ids after its wait and drops it.
  await world.release();
  await pause();
  await shows("Seven");
  expect(alerts()).toEqual([]);

  setProps({ bannerPlaceId: "9" });
  // The new id has marked the place as not loaded, so the failure is shown on the screen with a
  // button to try again.
  const retry = await vi.waitFor(() => {
    const button = root.querySelector<HTMLElement>(".screen-error-button");
    expect(button).toBeTruthy();
    return button!;
  });
  expect(alerts()).toHaveLength(1);
  retry.click();
  await shows("Nine");
});

test("a picture that cannot be had makes room for the next one", async () => {
  const { root, setProps } = await openBanners();
  // The first address holds no picture and fails to load; the second is a real GIF, which the
  // check below recognizes by its type.
  const banners = ["data:image/png,none", PIXEL].map((address) => ({ "banner-image-url": address }));
  setProps({ bannerPlaceId: "7", bannerInfoJson: describePlace("7", banners) });
  await vi.waitFor(() => expect(root.querySelector<HTMLElement>(".image")?.style.backgroundImage).toContain("gif"));
  await vi.waitFor(() => expect(root.querySelectorAll(`.${BANNER}`)).toHaveLength(1));
  // With only the broken picture left there is no next one, and the widget falls back to its
  // ground.
  setProps({ bannerInfoJson: describePlace("7", banners.slice(0, 1)) });
  await vi.waitFor(() => expect(root.querySelector(".WidgetBannerRootContainer__ground")).toBeTruthy());
});

test("a film has the shape that it was made in", async () => {
  const { setProps, root } = await openBanners();
  const [film] = bannerPlaces.find(({ code }) => code === "film")!.banners;
  const { resourceType, bannerImageUrl } = film!;
  const banner = { "resource-type": resourceType, "banner-image-url": bannerImageUrl };
  setProps({ bannerPlaceId: "7", bannerInfoJson: describePlace("7", [banner]) });
  // A video has its own proportions only after its metadata has loaded, hence the wait. One digit
  // of precision allows a difference of less than 0.05 from 4.7.
  await vi.waitFor(() => {
    const { width, height } = root.querySelector("video")!.getBoundingClientRect();
    expect(width / height).toBeCloseTo(564 / 120, 1);
  });
});

test("a banner is shown in its period, which is in UTC", () => {
  // Only the fields that matter for the period are filled in, hence the cast. The id repeats the
  // stamps, which makes a failed comparison readable.
  const period = (startStamp: string | null, endStamp: string | null, useStamp = true) =>
    ({ id: `${startStamp} to ${endStamp}`, active: true, useStamp, startStamp, endStamp }) as BannerImage;
  const [noon, evening] = ["2027-03-01 12:00:00", "2027-03-01 20:00:00"];
  const day = period(noon, evening);
  // An end of zeros means no end, just as a null start below means no start.
  const night = period(evening, "0000-00-00 00:00:00");
  const morning = period(null, noon);
  // From noon to noon would be no time at all; it is shown throughout because useStamp is off.
  const always = period(noon, noon, false);
  const look = (hour: number, minute = 0) =>
    chooseBanners([day, night, morning, always], Date.UTC(2027, 2, 1, hour, minute));
  // The change is the next moment at which the choice differs. A start belongs to its period and
  // an end does not: at 12:00 the morning is gone and the day is there.
  expect(look(11, 59)).toEqual({ shown: [morning, always], change: Date.UTC(2027, 2, 1, 12) });
  expect(look(12)).toEqual({ shown: [day, always], change: Date.UTC(2027, 2, 1, 20) });
  // Nothing changes any more after the evening, and for infinity the controller sets no timer.
  expect(look(20)).toEqual({ shown: [night, always], change: Number.POSITIVE_INFINITY });
});
