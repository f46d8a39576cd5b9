/*
 * Sends real HTTP requests to the promotion addresses of the playground's web API and checks the
 * answers after they have gone through the application's own parser. What open() returns belongs
 * to one player's token and one world, so what one test joins or accepts is unknown to the others.
 * Refusals are read from the error texts of the API, while balances come straight from the world's
 * data. The steps within a test build on each other and cannot be reordered.
 */
import { beforeEach, expect, inject, test } from "vitest";
import { Facade } from "../../src/runtime/facade/facade";
import { HelperModel } from "../../src/runtime/helper/helper-model";
import type { ApiDocument } from "../../src/webapi/json-api";
import { PromotionsDataParser } from "../../src/webapi/parsers/promotions-data-parser";
import { WebApiWorld } from "./client";

const helper = new HelperModel();
beforeEach(() => Facade.instance().registerParamDefault("helperModel", helper));

/** The promotions as the page sees them, for one player or, without a token, for a guest. */
function open(auth = "session-1") {
  const world = new WebApiWorld(inject("webApiUrl"));
  const parser = new PromotionsDataParser();
  const ask = async (address: string, query = {}, init: RequestInit = {}): Promise<ApiDocument> => {
    // The query is spread after auth, so a caller could replace the token. An empty token is still
    // sent, as "auth=", and makes the caller a guest.
    const url = `${world.url}/${address}?${new URLSearchParams({ auth, ...query })}`;
    // Keys must be in camel case before the parser sees them.
    return helper.camelCaseKeysDeep(await (await fetch(url, { cache: "no-store", ...init })).json());
  };
  // Goes with lists alone. Tasks and delivery rules are not named here, so list() gives them empty
  // or undefined, while get() brings them without asking.
  const include = "promotion-member-state,promotion-reward,promotion-reward-member";
  return {
    world,
    list: async (query = {}) => parser.parsePromotionsData(await ask("promotions", { include, ...query })),
    get: async (id: number, query = {}) => parser.parsePromotionData(await ask(`promotions/${id}`, query))[0]!,
    /** What the player is told; nothing when it was done. */
    act: async (address: string, fields = {}) => {
      const { errors } = await ask(`promotions/${address}`, {}, { method: "POST", body: new URLSearchParams(fields) });
      return errors?.[0]?.detail;
    },
    // Reads player 1 whatever token open() was given, in cents.
    getBalance: async () => (await world.getData()).players[1]!.balance.EUR!.available,
  };
}

test("guests see promotions without anything of a member, and only what was asked for comes along", async () => {
  const [guest, player, everest] = [open(""), open(), open("session-3")];
  const [forGuest, forPlayer] = [await guest.list(), await player.list({ locale: "es" })];
  expect(forGuest.list).toHaveLength(12);
  expect(forGuest.list[0]).toMatchObject({ id: 7, name: "Spring race", promotionMemberState: undefined });
  expect(forGuest.list[0]?.promotionReward?.[0]).toMatchObject({ id: 703, promotionRewardMember: undefined });
  expect(forPlayer.list[0]).toMatchObject({
    name: "Carrera de primavera",
    promotionMemberState: { status: 1, progress: 64 },
    promotionTask: [],
  });
  expect(forPlayer.list[0]?.promotionReward?.[0]).toMatchObject({
    promotionRewardMember: { state: 1 },
    promotionRewardDeliveryRule: undefined,
  });
  // 60 promotions at 50 a page make 2 pages.
  expect((await everest.list({ "per-page": 50, page: 2 })).pageInfo).toMatchObject({ pageCount: 2, totalCount: 60 });
  const { promotionTask, promotionReward } = await player.get(7);
  expect(promotionTask?.[1]).toMatchObject({ type: "raked-games", promotionTaskMemberState: { state: 1 } });
  expect(promotionReward?.[1]?.promotionRewardDeliveryRule).toMatchObject({ ratio: 250 });
});

test("joins a promotion once, for its price and with its code", async () => {
  const { world, act, get, getBalance } = open();
  const before = await getBalance();
  expect(await get(13)).toMatchObject({ membershipNeedConfirmation: true, promotionMemberState: { status: 4 } });
  expect(await act("13/confirm-membership")).toBeUndefined();
  expect(await get(13)).toMatchObject({ membershipNeedConfirmation: false, promotionMemberState: { status: 1 } });
  expect(await act("13/confirm-membership")).toBe("You take part in this promotion already.");
  // The refused second attempt has cost nothing: 5.00 is gone once.
  expect(await getBalance()).toBe(before - 5_00);
  expect(await act("11/confirm-membership")).toBe("Please enter a code.");
  expect(await act("11/confirm-membership", { joinCode: "x" })).toBe("There is no such code.");
  // Neither the small letters nor the blank at the end matter.
  expect(await act("11/confirm-membership", { joinCode: "lucky " })).toBeUndefined();
  expect(await act("7/confirm-membership")).toBe("You take part in this promotion already.");
  // Puts the player back to waiting (4) with 4.99, one cent less than the price, so that the
  // balance is what stops the joining.
  await world.change({ players: { 1: { promotions: { 13: { status: 4 } }, balance: { EUR: { available: 4_99 } } } } });
  expect(await act("13/confirm-membership")).toBe("You do not have that much.");
});

test("takes a player's word on a reward that waits for it, once", async () => {
  const { act, get, getBalance } = open();
  const before = await getBalance();
  // Asks anew at each call, so a state read after accepting is the present one.
  const getReward = async (id: number) =>
    (await get(7)).promotionReward?.find((reward) => reward.id === id)?.promotionRewardMember;
  const [withClearing, atOnce] = [await getReward(704), await getReward(702)];
  const refusal = "This reward does not wait to be accepted.";
  expect(await open("session-3").act(`reward/${atOnce?.id}/accept`)).toBe(refusal);
  expect(await act(`reward/${atOnce?.id}/accept`)).toBeUndefined();
  // Once accepted, the reward no longer waits, so cancelling meets the same refusal as accepting
  // would.
  expect(await act(`reward/${atOnce?.id}/cancel`)).toBe(refusal);
  expect(await act(`reward/${withClearing?.id}/accept`)).toBeUndefined();
  // Accepting leads to different states: 702 goes to 1 and 704 to 2.
  expect([await getReward(702), await getReward(704)]).toMatchObject([{ state: 1 }, { state: 2 }]);
  expect(await getBalance()).toBe(before + 20_00);
});
