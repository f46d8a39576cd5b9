/*
 * Drives the whole widget in a browser against a simulated web API, whose data and failures each
 * test sets through world. Most tests open the page with openPromo, press buttons as a player
 * would and then compare texts, classes, alerts and the requests that went out. The order of steps
 * matters: a trouble has to be set before the press or refresh that is to run into it, and held
 * answers stay away until release is called. Results that arrive later are polled with vi.waitFor,
 * while pause gives unwanted effects time to show up before a check that they are absent.
 */
import { createElement, render } from "preact";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openForm, pause } from "../../../../tests/open-form";
import { Facade } from "../../../runtime/facade/facade";

/**
 * Method and path in one string, the form in which troubles and requests are matched. 7 is also
 * the default promotion of openPromo.
 */
const PROMOTION = "GET promotions/7";
/** Of player 1. */
const REWARD = 100_702;
const ACCEPT = `POST promotions/reward/${REWARD}/accept`;

/** The promotion of the playground with all kinds of rewards. */
async function openPromo(promoId = 7, options: Parameters<typeof openForm>[1] = {}) {
  // Has to come before openForm, so that the widget finds its promotion at the first start and
  // needs no change of props.
  Facade.instance().registerParam("PokerWidgets--widget-promo[promoId]", promoId, 5);
  const page = await openForm("promo", options);
  // Looks the card up anew at each call, by its exact name, because a refresh may replace
  // elements. The name is passed to expect as the message, so a failure tells which card was
  // missing.
  const card = (name: string) => {
    const cards = [...page.root.querySelectorAll(".WidgetPromoRewardListItemContainer")];
    const found = cards.find((other) => other.querySelector("[class$=__name__text]")?.textContent === name);
    expect(found, name).toBeTruthy();
    return found!;
  };
  // The one reward in these tests that can be accepted or cancelled.
  const present = () => card("A present for everybody");
  return {
    ...page,
    card,
    present,
    /** The buttons of the reward that waits for the player, those that are locked in brackets. */
    buttons: () =>
      [...present().querySelectorAll(".button")].map((button) =>
        button.classList.contains("disable") ? `(${button.textContent})` : button.textContent,
      ),
    // Each press is a double click, so every test that uses it also checks that the second tap
    // does nothing. With force, the click isn't held back by checks on the element, which lets the
    // tests press locked buttons, too.
    pressIn: (element: Element, button: string) =>
      userEvent.dblClick(element.querySelector(`.${button}`)!, { force: true }),
    // Goes through handleWidgetPropsChanged in the controller, which starts the screen again when
    // promoId is among the changed props.
    show: (id: number) => page.send("set-props", { widgetType: "promo", widgetKey: "0", widgetProps: { promoId: id } }),
  };
}

test("a promotion shows what it is about, and each reward how far the player is", async () => {
  const { root, texts, card, pressIn, world, heard, send } = await openPromo();
  expect(texts(".WidgetPromoRootContainer__promo_status")).toEqual(["Active"]);
  expect(texts(".WidgetPromoRootContainer__form_field.period")).toHaveLength(1);
  expect(root.querySelectorAll(".WidgetPromoRootContainer__description li")).toHaveLength(3);

  const hundred = card("Among the best hundred");
  expect(hundred.className).toContain("prrs-in-progress collapsed");
  const buttons = [...hundred.querySelectorAll("[role=button]")];
  expect(
    buttons.map((button) => document.getElementById(button.getAttribute("aria-describedby")!)?.textContent),
  ).toEqual(["Among the best hundred"]);
  // If both clicks counted, the card would unfold and fold again, and the wait for "expanded"
  // would fail.
  await pressIn(hundred, "details");
  await vi.waitFor(() => expect(hundred.className).toContain("expanded"));
  const rows = [...hundred.querySelectorAll(".FormField")].map(({ textContent }) => textContent);
  // Remaining is total less received: 100 - 35 = 65. The total stands here and not in a separate
  // reward amount, since the card shows that one only without a clearing total.
  expect(rows).toEqual([
    "Total reward amount:100 €",
    "Received amount:35 €",
    "Remaining for clearing:65 €",
    "Min. portion receiving size:5 €",
    "Earned points:18,4 €",
    "Clearing rate:0,4 € per 1 €",
  ]);
  expect(heard()).toEqual([]);

  // The expected markup further down keeps the list but has neither the script element with its
  // content nor the onclick attribute.
  const description = "<script>attack()</script><ul onclick=a()><li>a</li></ul>";
  const tasks = [{ id: 1, type: "raked-games", gamesNum: null }];
  // What does not apply may be null, too.
  const deliveryRule = { minPortionSize: null, ratio: null } as never;
  // A value of 0 and nulls in the rule and the task give no figure at all, so the card must not
  // show lines such as "null".
  const rewards = [{ id: 9, taskId: 1, name: "Plain", value: 0, moneyType: 2, deliveryRule }];
  await world.change({ promotions: [{ id: 7, name: "New", state: 2, description, tasks, rewards }] });
  send("refresh", { widgetType: "promo" });
  await vi.waitFor(() => expect(root.querySelector(".server-html span")?.innerHTML).toBe("<ul><li>a</li></ul>"));
  expect(texts(".WidgetPromoRewardListItemContainer .FormField")).toEqual([]);
});

test("a long description leaves room for the rewards, and has the page where there are none", async () => {
  const { root, world, send } = await openPromo();
  // The description's part of the content height, between 0 and 1.
  const share = () =>
    root.querySelector(".WidgetPromoRootContainer__description")!.clientHeight /
    root.querySelector(".WidgetPromoRootContainer__content")!.clientHeight;
  expect(share()).toBeLessThan(0.5);
  await world.change({ promotions: [{ id: 7, name: "Rules", state: 2, description: "<p>Rule</p>".repeat(200) }] });
  send("refresh", { widgetType: "promo" });
  // Polled, because the old description stays on screen until the answer to the refresh is there.
  await vi.waitFor(() => expect(share()).toBeGreaterThan(0.7));
  expect(share()).toBeLessThan(1);
});

test("a reward is accepted once, and can be pressed again only when it is known what has become of it", async () => {
  const { present, pressIn, buttons, world, alerts } = await openPromo();
  expect(buttons()).toEqual(["Accept", "Cancel", "Details"]);
  // Only the first read after the press fails; the next one tells what has become of the reward.
  await world.setTroubles({ kind: "error", request: PROMOTION, times: 1 });
  // Counted before the press, so that waiting for asked + 1 further down means the read that the
  // press has caused, not the one that opened the page.
  const asked = (await world.getRequests(PROMOTION)).length;
  await pressIn(present(), "accept_reward_button");
  await pressIn(present(), "cancel_reward_button");
  // The first look fails.
  await world.getRequests(PROMOTION, asked + 1);
  await pause();
  // The failed read leaves the outcome unknown, so the buttons must still be locked, and the press
  // that follows must have no effect.
  expect(buttons()).toEqual(["(Accept)", "(Cancel)", "Details"]);
  await pressIn(present(), "accept_reward_button");
  await vi.waitFor(() => expect(buttons()).toEqual(["Details"]));
  expect(present().className).toContain("prrs-delivered");
  expect(present().querySelector("[role=status]")?.textContent).toBe("Received");
  // One POST in total: the second clicks, the press on Cancel and the press on the locked button
  // have sent nothing. Slicing off 5 characters removes "POST " and leaves the path.
  expect((await world.getRequests()).filter(({ method }) => method === "POST")).toMatchObject([
    { path: ACCEPT.slice(5) },
  ]);
  expect(alerts()).toEqual([]);
});

test("whether an answer says no or gets lost makes a difference", async () => {
  const { present, pressIn, buttons, world, alerts } = await openPromo();
  const errors = [{ title: "No", detail: "Too late." }];
  // A refusal with errors is a definite answer: the player reads its detail, and the buttons are
  // free again at once.
  await world.setTroubles({ kind: "error", request: ACCEPT, times: 1, errors });
  await pressIn(present(), "accept_reward_button");
  await vi.waitFor(() => expect(alerts()).toEqual(["poker://alert/Too late.//Error"]));
  expect(buttons()).toEqual(["Accept", "Cancel", "Details"]);

  await pause();
  // A broken answer leaves open whether the reward was accepted. The alert therefore says "may",
  // and the buttons stay locked until a new read shows the reward without them.
  await world.setTroubles({ kind: "broken", request: ACCEPT, times: 1 });
  await pressIn(present(), "accept_reward_button");
  await vi.waitFor(() => expect(alerts()).toHaveLength(2));
  expect(alerts()[1]).toContain("may");
  expect(buttons()).toEqual(["(Accept)", "(Cancel)", "Details"]);
  await vi.waitFor(() => expect(buttons()).toEqual(["Details"]));
  expect(await world.getRequests(ACCEPT)).toHaveLength(2);
});

test("another promotion takes the place of the one before, whose answer comes too late", async () => {
  const { show, texts, find, world, isBusy, whenReady } = await openPromo(7);
  // The answer for 31 is held back until 14 is on screen. Once released it must change nothing,
  // which is why the status is checked only after the pause.
  await world.setTroubles({ kind: "held", request: "GET promotions/31" });
  show(31);
  await vi.waitFor(() => expect(isBusy()).toBe(true));
  expect(texts(".WidgetPromoRewardListItemContainer")).toEqual([]);
  show(14);
  await whenReady();
  await world.release();
  await pause();
  expect(texts(".WidgetPromoRootContainer__promo_status")).toEqual(["Ended"]);

  show(8);
  await vi.waitFor(() => expect(find(".poker-widget-screen-error")).toBeTruthy());
});

test("who pulls the list down hears when that fails, and keeps the page", async () => {
  const { world, alerts, texts, root } = await openPromo();
  const refresh = (data?: object) =>
    Facade.instance().sendNotification("PokerWidgets--promo--0--PROMO_REWARDS_REFRESH", data);
  const count = texts(".WidgetPromoRewardListItemContainer").length;
  // Without a limit on the number of times, both reads that follow come back empty. The delay
  // keeps the loading mark on screen long enough to be seen.
  await world.setTroubles({ kind: "empty", request: PROMOTION, delay: 200 });
  // The first refresh is a quiet one, the second comes from the player's pull. Only one alert may
  // follow from the two.
  refresh();
  refresh({ pullDownActive: true });
  await vi.waitFor(() => expect(root.querySelector(".pull-down-wrapper.loading")).toBeTruthy());
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  await vi.waitFor(() => expect(root.querySelector(".pull-down-wrapper.loading")).toBeNull());
  expect(texts(".WidgetPromoRewardListItemContainer")).toHaveLength(count);
});

test("two promotions on one page live each for itself", async () => {
  const { root, find, world, signIn } = await openForm("template", { playerId: 0 });
  // Renders the given promotions into the same place again. One that is no longer among the ids is
  // taken off the page, and its widget key brings it back under the same name later.
  const draw = (...ids: number[]) => {
    const widgets = ids.map((promoId) =>
      globalThis.pokerWidgets.render?.("promo", { widgetKey: `p${promoId}`, widgetProps: { promoId } }),
    );
    render(createElement("div", {}, widgets), find(".WidgetTemplateRootContainer__content"));
  };
  const statuses = () => [...root.querySelectorAll("[class*=__promo_status__text]")].map((text) => text.textContent);
  draw(7, 21);
  signIn(1);
  await vi.waitFor(() => expect(statuses()).toEqual(["Active", "Done"]));
  await world.setTroubles({ kind: "held", request: ACCEPT });
  find<HTMLElement>(".accept_reward_button").click();
  const spinners = () => root.querySelectorAll(".WidgetPromoRewardsContainer .poker-widget-spinner");
  await vi.waitFor(() => expect(spinners()).toHaveLength(1));
  // Promotion 7 leaves the page while its accept request is still held. The lock is in the shared
  // WidgetPromoModel, so the spinner must be there again when 7 returns.
  draw(21);
  await vi.waitFor(() => expect(statuses()).toEqual(["Done"]));
  // Who comes back finds the reward locked until the answer is there.
  draw(7, 21);
  await vi.waitFor(() => expect([statuses(), spinners().length]).toEqual([["Active", "Done"], 1]));
  await world.release();
  await vi.waitFor(() => expect(spinners()).toHaveLength(0));
});

test("the next player gets their own promotion, and hears nothing of what the one before has done", async () => {
  const { present, pressIn, buttons, world, alerts, signIn, texts, whenReady } = await openPromo();
  await world.setTroubles({ kind: "held", request: ACCEPT });
  await pressIn(present(), "accept_reward_button");
  // Makes sure that the request has gone out for player 1 before player 2 signs in; otherwise the
  // test might not cover a late answer at all.
  await world.getRequests(ACCEPT, 1);
  signIn(2);
  await vi.waitFor(() => expect(texts(".prrs-wait-for-acceptance")).toEqual([]));
  await whenReady();
  expect(buttons()).toEqual(["Details"]);
  signIn(1);
  // The reward counts as delivered although the answer to the accept request is still held. When
  // that answer is released, it must not raise an alert.
  await vi.waitFor(() => expect(present().className).toContain("prrs-delivered"));
  await world.release();
  await pause();
  expect(alerts()).toEqual([]);
});
