/*
 * Runs the promotion list in a real browser page against a playground server whose data and
 * failures the tests set. Most tests open the widget through openList, act on it as a player or as
 * the native client would, and then compare three things: what the cards show, which commands the
 * client has heard, and which join requests the server has got. Because joining may cost money,
 * the count of those requests matters as much as the picture. The last test draws two lists
 * itself, since openList opens one.
 */
import { render } from "preact";
import { expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import type { Trouble } from "../../../../playground/web-api/troubles";
import { openForm, pause } from "../../../../tests/open-form";
import { openSession } from "../../../../tests/open-session";
import { MoneyType } from "../../../runtime/enums/money-type";
import { Facade } from "../../../runtime/facade/facade";
import type { Props } from "../../../runtime/names/host-messages";
import { wait } from "../../../runtime/timing";
import { NoAnswerError } from "../../../webapi/base-web-service";
import { PromotionsWebService } from "../../../webapi/services/promotions-web-service";

const CARD = ".WidgetPromoListItemContainer";
const FAMILY = "PokerWidgets--promo-list";
const LIST = "GET promotions";

interface Options {
  playerId?: number;
  settings?: Props;
  trouble?: Trouble;
}

/** Opens the list and hands it to somebody who looks for promotions and joins them. */
async function openList({ playerId = 1, settings = {}, trouble }: Options = {}) {
  for (const [name, value] of Object.entries(settings)) {
    // Settings have to be registered before the form opens: the list picks its tabs when it is
    // cleared and its filter when the promotions arrive.
    Facade.instance().registerParam(`${FAMILY}--${name}`, value);
  }
  const page = await openForm("promo-list", { playerId, trouble });
  const list = {
    ...page,
    names: () => page.texts(`${CARD}__name`),
    setProps: (widgetProps: Props) => page.send("set-props", { widgetType: "promo-list", widgetProps }),
    openTab: (index: number) => page.root.querySelectorAll<HTMLElement>(".TabButton")[index]?.click(),
    search: (text: string) => userEvent.fill(page.find("input"), text),
    // Goes past the buttons straight to the scope of the first list, so a test can also send what
    // the screen does not offer at that moment.
    tell: (name: string, data?: unknown) => Facade.instance().sendNotification(`${FAMILY}--0--${name}`, data),
    card: (name: string) => {
      const cards = [...page.root.querySelectorAll<HTMLElement>(CARD)];
      // Searched anew on each call, so a card drawn again is no problem. A missing card fails the
      // expectation, which inside vi.waitFor only means another try.
      const card = cards.find((element) => element.querySelector(`${CARD}__name`)?.textContent === name);
      expect(card, name).toBeTruthy();
      return card!;
    },
    // Null when the card offers no joining, which many tests check for.
    join: (name: string) => list.card(name).querySelector<HTMLElement>(".join_action"),
    details: (name: string) => list.card(name).querySelector<HTMLElement>(".details_action"),
    /** As a player in a hurry does: twice. */
    pressJoin: (name: string) => {
      // The button is looked up once, so the second click goes to the same element even if the
      // first has already changed the card. Without a button nothing is pressed.
      const button = list.join(name);
      button?.click();
      button?.click();
    },
    isMarked: (name: string) => list.card(name).querySelector(".back .poker-widget-spinner") !== null,
    // One entry for each join request: [] means that nobody joined, [{}] one join without a code,
    // [{ joinCode: "lucky" }] one with it.
    joined: async (id: number, count?: number) =>
      (await page.world.getRequests(`POST promotions/${id}/confirm-membership`, count)).map(({ fields }) => fields),
    asked: () => list.heard().filter((command) => command.startsWith("poker://show-confirm")),
    // The id comes out of the command that asked, so several open questions can be answered in
    // whatever order a test likes. The value 1 is a yes.
    answer: (command = "", value = 1) => page.send("confirm", { id: /id=(\d+)/.exec(command)?.[1], value }),
  };
  // With a trouble the list may never come, so the test itself has to wait for what it expects.
  if (!trouble) {
    // Those that are not with the first picture follow at once.
    const count = () => page.root.querySelectorAll(`${CARD}__wrapper`).length;
    // Both halves are needed. With 5 wrappers and 3 names it compares [true, 3] with [true, 5] and
    // waits on; with no cards at all, 0 names would equal 0 wrappers, and only the first half
    // prevents that.
    await vi.waitFor(() => expect([count() > 0, list.names().length]).toEqual([true, count()]));
  }
  return list;
}

test("tabs and search show what they are for, and the native client chooses whenever it wants", async () => {
  const promoListTabs = ["plt-al", "plt-all", "plt-active", "plt-completed"]; // the first one is misspelt
  const list = await openList({ settings: { promoStateExclude: [4], promoListTabs } });
  const whenShown = (...names: unknown[]) => vi.waitFor(() => expect(list.names()).toEqual(names));
  const all = list.names();
  expect(all).toContain("Spring race");
  // This one is hidden, not excluded by its state: joined mode shows it further down, and that
  // mode passes over isHidden but not over promoStateExclude.
  expect(all).not.toContain("Secret table");
  expect(all).not.toContain("Night owls");
  // Capitals and the blank at the end must not count, since the search text and the names go
  // through the same toSearchText.
  await list.search("RACe ");
  await whenShown("Spring race", "Winter race");
  // The misspelt tab has been dropped, so index 1 is "plt-active". Had it been kept, index 1 would
  // be "plt-all" and Winter race would stay.
  list.openTab(1);
  await whenShown("Spring race");
  // A new page changes the tab but not the search, so Welcome bonus appears only after the field
  // is emptied.
  list.setProps({ page: "plt-completed" });
  await whenShown("Winter race");
  await list.search("");
  await whenShown("Welcome bonus", "Winter race");
  // A page that does not exist is the first one, as at the start.
  list.setProps({ page: "plt-none" });
  await whenShown(...all);
  // Nor is there anything behind such a tab.
  list.tell("PROMO_LIST_CHANGE_TAB", "plt-new");
  await whenShown();
  // An empty list must still tell the player so, in a note that really takes up room.
  expect(list.find<HTMLElement>("[role=status] > div").offsetHeight).toBeGreaterThan(20);

  // The completed tab is opened on purpose. A change of mode goes through openPage, and as the
  // page is still "plt-none", the first tab is taken; otherwise the completed rule would also sift
  // the joined promotions.
  list.openTab(2);
  // The string yields the ids "36" and "12". The names come in the order of the list, not of the
  // ids, so 12 is first.
  list.setProps({ mode: "joined", promotionIds: "36,12" });
  await whenShown("Double points", "Secret table");
  expect([list.texts(".TabButton"), list.root.querySelector("input")]).toEqual([[], null]);
  expect(list.root.textContent).toContain("Congratulations!");
  // An array works like the string, because String([7]) is "7". The mode stays as it was set
  // before.
  list.setProps({ promotionIds: [7] });
  await whenShown("Spring race");
  list.setProps({ mode: "none" });
  await whenShown(...all);
});

// For a guest the filter takes each promotion as active, whatever the member state says, so the
// active tab is not empty for them.
test("a guest sees what there is, and cannot join; who signs in can", async () => {
  const list = await openList({ playerId: 0 });
  expect(list.join("Double points")).toBeNull();
  list.openTab(1);
  await vi.waitFor(() => expect(list.names()).toContain("Double points"));
  list.signIn(1);
  await vi.waitFor(() => expect(list.join("Double points")).toBeTruthy());
});

test("a card turns once for a double tap, and only the side that is seen can be used", async () => {
  const list = await openList();
  const card = list.card("Double points");
  // Inert decides which side can be used: the side turned away must take neither taps nor focus.
  const isSeen = () => [".front", ".back"].map((side) => !card.querySelector<HTMLElement>(side)?.inert);
  expect([isSeen(), card.role]).toEqual([[true, false], "button"]);
  await userEvent.dblClick(card);
  await vi.waitFor(() => expect([isSeen(), card.role]).toEqual([[false, true], "group"]));
  // Joining this one takes a single press and no question, so a second tap that got through to the
  // join button would show up here as a request.
  expect(await list.joined(12)).toEqual([]);
  // Keeps the two gestures apart, so that the next double tap counts as a new one and not as the
  // rest of the last.
  await pause();
  await userEvent.dblClick(list.details("Double points")!);
  await vi.waitFor(() => expect(isSeen()).toEqual([true, false]));
  await pause();
  card.focus();
  await userEvent.keyboard("{Enter}");
  await vi.waitFor(() => expect(isSeen()).toEqual([false, true]));
  list.details("Double points")?.focus();
  await userEvent.keyboard("{Enter}");
  await vi.waitFor(() => expect(isSeen()).toEqual([true, false]));
  // The details button had the focus, and its side is now inert. The focus has to return to the
  // card, or somebody with a keyboard would lose their place.
  expect(document.activeElement).toBe(card);

  const event = (label: string) =>
    `poker://analytics-send-event/?hitType=event&eventCategory=badge&eventAction=click&eventLabel=promo: ${label}&eventValue={"id":12}`;
  const opened = "poker://on-promo-selected/?id=12&name=Double points";
  // Four turns make six commands: a double tap counts once, and each turn back by the details
  // button also tells the client which promotion was chosen.
  expect(list.sent.filter((command) => /event|selected/.test(command))).toEqual([
    event("main"),
    event("details"),
    opened,
    event("main"),
    event("details"),
    opened,
  ]);
});

test("each promotion is joined once, beside others, and marked until then", async () => {
  const list = await openList();
  // The answer for 13 is held back until release, so 12 can start and finish while 13 is still
  // under way.
  await list.world.setTroubles({ kind: "held", request: "POST promotions/13/confirm-membership" });
  const front = () => {
    const side = list.card("Double rakeback").querySelector(".front");
    return [side?.textContent, side?.querySelector(".poker-widget-spinner.joining") !== null];
  };
  expect(front()).toEqual(["Running", false]);
  list.pressJoin("Double rakeback");
  list.pressJoin("Double points");
  await vi.waitFor(() => expect(list.isMarked("Double rakeback")).toBe(true));
  expect(front()).toEqual(["Running", true]);
  await vi.waitFor(() => expect(list.join("Double points")).toBeNull());
  await vi.waitFor(() => expect(list.isMarked("Double points")).toBe(false));
  // The list that came after joining 12 must not take the mark from 13, whose own join has no
  // answer yet.
  expect([list.isMarked("Double rakeback"), list.join("Double rakeback")]).toEqual([true, null]);
  // The screen has no button for it now, but the notification can still arrive. The controller
  // drops it because 13 is among the ids being joined.
  list.tell("PROMO_LIST_JOIN_PROMO", 13);
  await list.world.release();
  await vi.waitFor(() => expect(list.isMarked("Double rakeback")).toBe(false));
  expect(front()).toEqual(["Active", false]);
  await vi.waitFor(() => expect(list.find(".poker-root > [role=status]").textContent).toBe("Double rakeback Active"));
  // Three attempts at 13, two presses and a notification, have led to one request, and the two
  // presses on 12 also to one.
  expect([list.join("Double rakeback"), await list.joined(13), await list.joined(12)]).toEqual([null, [{}], [{}]]);
  expect(list.alerts()).toEqual([]);
});

test("a refusal is told, and the player can try again", async () => {
  const list = await openList();
  const errors = [{ title: "No", detail: "Too little money." }];
  // Only the first request fails, so the second try shows that a refusal has really set the id
  // free.
  await list.world.setTroubles({ kind: "error", request: "POST promotions/13/confirm-membership", times: 1, errors });
  expect(list.join("Double rakeback")?.textContent).toBe("Join For 5 €");
  list.pressJoin("Double rakeback");
  await vi.waitFor(() => expect(list.alerts()).toEqual(["poker://alert/Too little money.//Error"]));
  await vi.waitFor(() => expect(list.join("Double rakeback")).toBeTruthy());
  list.pressJoin("Double rakeback");
  // Two requests in all, the refused one included.
  await list.joined(13, 2);

  // On another device.
  await new PromotionsWebService("PokerWidgets").promotionConfirmMembership(12);
  // The card does not know yet that the player has joined elsewhere, so this try is refused as
  // well. The button then goes because a newer list shows the membership.
  list.pressJoin("Double points");
  await vi.waitFor(() => expect(list.alerts()).toHaveLength(2));
  await vi.waitFor(() => expect(list.join("Double points")).toBeNull());
});

test("nobody joins at a price that they have not seen, nor when nobody knows it", async () => {
  const list = await openList();
  const { promotions } = await list.world.getData();
  const { priceMoneyType } = promotions.find(({ price }) => price)!;
  // Prices are in hundredths: 9500 is shown as 95 €. The money type is borrowed from a promotion
  // with a price, as a free one may not have a usable one.
  await list.world.change({ promotions: promotions.map((one) => ({ ...one, price: 9500, priceMoneyType })) });
  // The price is read before joining. If that read fails, the join ends there with an alert, and
  // the card keeps its old price.
  await list.world.setTroubles({ kind: "error", request: LIST });
  list.pressJoin("Double rakeback");
  await vi.waitFor(() => expect(list.alerts()).toHaveLength(1));
  expect(list.join("Double rakeback")?.textContent).toBe("Join For 5 €");
  await list.world.setTroubles();
  await pause();
  // This one was free.
  list.pressJoin("Double points");
  // Both are refused by checkPrice: 9500 is not the 5 € of the one card, nor the 0 that stands for
  // a missing price on the other. With the failed read before, that makes three alerts.
  list.pressJoin("Double rakeback");
  await vi.waitFor(() => expect(list.alerts()).toHaveLength(3));
  expect(list.alerts()[2]).toContain("The price has changed.");
  // The read that found the new price was also stored, so the cards already show it although
  // nothing has been sent.
  expect([list.join("Double rakeback")?.textContent, await list.joined(13)]).toEqual(["Join For 95 €", []]);
  expect([list.join("Double points")?.textContent, await list.joined(12)]).toEqual(["Join For 95 €", []]);
  // When the offers on screen change, showPromotions has hasty taps ignored for a while. The next
  // press must come after that, and it then agrees to the 95 € that the card shows.
  await pause();
  list.pressJoin("Double rakeback");
  await vi.waitFor(async () => expect(await list.joined(13)).toHaveLength(1));
});

test("who has left the page while the price was read pays nothing when they are back after hours", async () => {
  const list = await openList();
  // The page counts as hidden from here on, before the button is pressed, so the price is read
  // while the player is away.
  const hidden = vi.spyOn(document, "hidden", "get").mockReturnValue(true);
  const start = Date.now();
  await list.world.setTroubles({ kind: "broken", request: LIST, times: 1 });
  list.pressJoin("Double rakeback");
  // The first read opened the list; the second is the price check of this join.
  await list.world.getRequests(LIST, 2);
  await pause();
  // 7,200,000 ms are two hours. The clock has to be moved before the page is visible again, so
  // that whatever looks at the time on return sees the long absence.
  const clock = vi.spyOn(Date, "now").mockReturnValue(start + 7_200_000);
  onTestFinished(() => void clock.mockRestore());
  hidden.mockRestore();
  document.dispatchEvent(new Event("visibilitychange"));
  await vi.waitFor(() => expect(list.alerts()).toHaveLength(1));
  await vi.waitFor(() => expect(list.join("Double rakeback")).toBeTruthy());
  // The trouble was for one read only, so the list can be had again by now. Even so, the old press
  // must not turn into a payment.
  expect(await list.joined(13)).toEqual([]);
});

test("when the answer is lost, only a newer list gives the button back", async () => {
  const list = await openList();
  const lost = { kind: "cut", request: "POST promotions/12/confirm-membership" } as const;
  // The delay leaves time to change the troubles after the request has arrived and before its
  // answer is lost.
  await list.world.setTroubles({ ...lost, delay: 300 });
  list.pressJoin("Double points");
  await list.joined(12, 1);
  // The list may break only now. Had it been broken from the start, the price check would have
  // failed and no join would have been sent.
  await list.world.setTroubles(lost, { kind: "broken", request: LIST });
  await vi.waitFor(() => expect(list.alerts()).toHaveLength(1));
  // Opening, price check and the read after the join make three.
  await list.world.getRequests(LIST, 3);
  await pause();
  // Nobody knows yet whether the join worked, so the card stays marked and offers no button.
  expect([list.isMarked("Double points"), list.join("Double points")]).toEqual([true, null]);
  list.tell("PROMO_LIST_JOIN_PROMO", 12);
  await list.world.setTroubles();
  await vi.waitFor(() => expect(list.isMarked("Double points")).toBe(false));
  // The server did carry out the join, so the newer list shows a member. One request and one alert
  // are all there has been, in spite of the second attempt.
  expect([list.join("Double points"), await list.joined(12), list.alerts().length]).toEqual([null, [{}], 1]);
});

test("what costs a sum that nobody can name is not offered", async () => {
  const list = await openList();
  const { promotions } = await list.world.getData();
  const priceMoneyType = MoneyType.UNKNOWN;
  await list.world.change({ promotions: promotions.map((promotion) => ({ ...promotion, priceMoneyType })) });
  list.tell("PROMO_LIST_GET_PROMOTIONS");
  await vi.waitFor(() => expect(list.join("Double rakeback")).toBeNull());
  // A promotion without a price stays on offer, whatever its money type is.
  expect(list.join("Double points")).toBeTruthy();
});

test("a join that takes effect after its answer is not offered once more", async () => {
  const list = await openList();
  const { promotionConfirmMembership: send } = PromotionsWebService.prototype;
  const sending = vi.spyOn(PromotionsWebService.prototype, "promotionConfirmMembership");
  onTestFinished(() => sending.mockRestore());
  // Both joins reach the server 300 ms late: 12 after its answer was lost, 13 after a plain
  // success. A function is used instead of an arrow because the real method needs the service as
  // its this.
  sending.mockImplementation(async function (this: PromotionsWebService, id) {
    setTimeout(() => void send.call(this, id), 300);
    if (id === 12) {
      throw new NoAnswerError("Lost");
    }
    return {};
  });
  const names = ["Double points", "Double rakeback"];
  names.forEach(list.pressJoin);
  await vi.waitFor(() => expect(list.alerts()).toHaveLength(1));
  list.send("refresh", { widgetType: "promo-list" });
  // Shorter than the 300 ms, so the refresh may bring a list that does not know of the joins yet.
  // The presses that follow must not send them again.
  await wait(200);
  names.forEach(list.pressJoin);
  await vi.waitFor(() => expect(names.map(list.isMarked)).toEqual([false, false]));
  expect([names.map(list.join), sending.mock.calls.length]).toEqual([[null, null], 2]);
});

test("who has been away while they joined cannot join again until that is known", async () => {
  const list = await openList();
  const sending = vi.spyOn(PromotionsWebService.prototype, "promotionConfirmMembership");
  onTestFinished(() => sending.mockRestore());
  // A placeholder until the promise below puts its own reject here, so the test decides when the
  // answer is lost.
  let lose = () => {};
  sending.mockReturnValue(
    new Promise((_resolve, reject) => {
      lose = () => reject(new NoAnswerError("Lost"));
    }),
  );
  list.pressJoin("Double points");
  // The player may leave only once the join is on its way; before that, the price is still being
  // read.
  await vi.waitFor(() => expect(sending).toHaveBeenCalled());
  list.signIn(0);
  await list.whenReady();
  list.signIn(1);
  // The list was emptied in between, but the ids being joined are kept in the model that outlives
  // it, so the mark is back.
  await vi.waitFor(() => expect(list.isMarked("Double points")).toBe(true));
  lose();
  await vi.waitFor(() => expect(list.alerts()).toHaveLength(1));
  await pause();
  expect([list.isMarked("Double points"), list.join("Double points")]).toEqual([true, null]);
  // The mocked request never reached the server, so the newer list shows no membership and the
  // player may try again.
  await vi.waitFor(() => expect(list.join("Double points")).toBeTruthy());
});

test("where the operator wants it, the player is asked once, and one yes counts", async () => {
  const list = await openList({ settings: { needConfirmForJoin: true } });
  list.pressJoin("Double points");
  expect(list.asked()).toHaveLength(1);
  // After the pause a press is a new one and asks again, although the first question is still
  // open. That gives the two questions that are answered below.
  await pause();
  list.pressJoin("Double points");
  const [first, second] = list.asked();
  list.answer(second);
  list.answer(first);
  // Both questions got a yes, the later one first, but together they may cost only one join.
  expect(await list.joined(12, 1)).toHaveLength(1);
  await vi.waitFor(() => expect(list.join("Double points")).toBeNull());

  list.pressJoin("Double rakeback");
  list.signIn(2);
  // The third question was put to player 1, and player 2 is signed in when the yes arrives. It
  // must not join anybody.
  list.answer(list.asked()[2]);
  await pause();
  expect(await list.joined(13)).toEqual([]);
});

// Confirmation is switched on here as well, but the controller looks at isJoinCodeRequired first,
// so the prompt takes the place of the question.
test("a code is asked for instead, and another player neither sees nor answers that", async () => {
  const list = await openList({ settings: { needConfirmForJoin: true } });
  const prompt = () => list.root.querySelector(".PokerWidgetPromptContainer__content");
  const askForCode = async () => {
    // The cards of another player get their backs a moment later.
    await vi.waitFor(() => list.pressJoin("Lucky Sunday"));
    await vi.waitFor(() => expect(prompt()?.textContent).toContain("Please enter a Join Code"));
  };
  await askForCode();
  // Typed but not sent, and without a click into the field: the prompt has to take the focus
  // itself.
  await userEvent.keyboard("lucky");
  list.signIn(2);
  await vi.waitFor(() => expect([prompt(), list.isBusy()]).toEqual([null, false]));
  await askForCode();
  await userEvent.keyboard("lucky{Enter}");
  // The code is "lucky" and not "luckylucky", so nothing that the first player typed was left in
  // the prompt of the second.
  expect([await list.joined(11, 1), list.asked()]).toEqual([[{ joinCode: "lucky" }], []]);
});

test("a list that cannot be had leads to a retry; one that is there stays, and a pull ends", async () => {
  const list = await openList({ trouble: { kind: "error", request: LIST } });
  await vi.waitFor(() => expect(list.root.querySelector(".poker-widget-screen-error")).toBeTruthy());
  await list.world.setTroubles();
  list.find<HTMLElement>(".poker-widget-screen-error .simple-button").click();
  await vi.waitFor(() => expect(list.names()).toContain("Spring race"));
  // A first read that fails is told by the error screen with its retry, not by an alert on top of
  // it.
  expect(list.alerts()).toEqual([]);

  // The delay keeps the refresh under way long enough for the player to pull the list down
  // meanwhile.
  await list.world.setTroubles({ kind: "error", request: LIST, delay: 500 });
  await list.search("race");
  list.send("refresh", { widgetType: "promo-list" });
  // The failed opening, the retry and this refresh make three.
  await list.world.getRequests(LIST, 3);
  const isPulled = () => list.root.querySelector(".pull-down-wrapper.loading") !== null;
  list.tell("PROMO_LIST_GET_PROMOTIONS", { pullDownActive: true });
  await vi.waitFor(() => expect(isPulled()).toBe(true));
  // The refresh swallows its error while the pull reports its own, so there is one alert and not
  // two.
  await vi.waitFor(() => expect([isPulled(), list.alerts().length]).toEqual([false, 1]));
  expect(list.names()).toEqual(["Spring race", "Winter race"]);

  await list.world.setTroubles();
  // The promotions are declared as translated, so another language has them read again, with other
  // names.
  list.send("change-locale", { locale: "es" });
  await vi.waitFor(() => expect(list.names()).not.toContain("Spring race"));
});

test("two lists on one page know nothing of each other, and one can go", async () => {
  const { root, signIn, send } = await openSession();
  signIn(1);
  const place = document.createElement("div");
  root.append(place);
  onTestFinished(() => render(null, place));
  // Draws exactly the lists whose keys are given: a key left out takes its list off the page, and
  // naming it again brings it back.
  const draw = (...keys: string[]) =>
    render(
      keys.map((widgetKey) => globalThis.pokerWidgets.render?.("promo-list", { widgetKey })),
      place,
    );
  const names = () =>
    [...place.querySelectorAll(".WidgetPromoListRootContainer")].map((list) =>
      [...list.querySelectorAll(`${CARD}__name`)].map(({ textContent }) => textContent),
    );
  draw("a", "b");
  // Only the list with the key "b" is addressed, and "a" must go on showing everything.
  send("set-props", { widgetType: "promo-list", widgetKey: "b", widgetProps: { mode: "joined", promotionIds: [7] } });
  await vi.waitFor(() => expect(names()).toEqual([expect.arrayContaining(["Double points"]), ["Spring race"]]));

  const sending = vi.spyOn(PromotionsWebService.prototype, "promotionConfirmMembership");
  onTestFinished(() => sending.mockRestore());
  let answer = (_document: object) => {};
  sending.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  const isJoining = () => place.querySelector(`${CARD}__actions .poker-widget-spinner`) !== null;
  // The first button on the page belongs to "a", which is drawn first.
  place.querySelector<HTMLElement>(".join_action")?.click();
  await vi.waitFor(() => expect(isJoining()).toBe(true));
  draw("b");
  await vi.waitFor(() => expect(names()).toEqual([["Spring race"]]));
  // Who comes back is still joining.
  draw("a", "b");
  await vi.waitFor(() => expect(isJoining()).toBe(true));
  // An empty document carries no errors, so it counts as a success, and the list that was opened
  // again gets the result of the join begun before it was closed.
  answer({});
  await vi.waitFor(() => expect(isJoining()).toBe(false));
  expect(sending).toHaveBeenCalledTimes(1);
});
