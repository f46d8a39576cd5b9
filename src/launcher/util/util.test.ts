/*
 * Checks the small helpers of the launcher: storage, cookies, remembered logins, caches, scope
 * names and the status of promotions. Storage and cookies are the page's own, shared by the tests
 * here, so a test that writes to them also clears them. Params go into the shared facade and must
 * be there before a helper looks them up. The promotion tests need no setup, since their results
 * follow from the arguments alone.
 */
import { expect, test, vi } from "vitest";
import { PromotionMemberState as Member } from "../../runtime/enums/promotion-member-state";
import { PromotionRewardState as Reward } from "../../runtime/enums/promotion-reward-state";
import { PromotionState as State } from "../../runtime/enums/promotion-state";
import { Facade } from "../../runtime/facade/facade";
import { BaseWidgetScopeHelper } from "./base-widget-scope-helper";
import { CacheHelper } from "./cache-helper";
import { Cookie } from "./cookie";
import { PromoHelper } from "./promo-helper";
import { Store } from "./store";
import { UserDataStore } from "./user-data-store";

test("stored values come back; what cannot be read or kept is no error", () => {
  localStorage.clear();
  const store = new Store();
  store.storeValue("a", { x: 1 });
  expect([store.getStoredValue("a"), store.getStoredValue("a", true)]).toEqual([{ x: 1 }, '{"x":1}']);
  // Raw text is kept without being turned into JSON, so the parsing read fails and gives null
  // while the raw read still works.
  store.storeValue("text", "{not JSON", true);
  expect([store.getStoredValue("text"), store.getStoredValue("text", true)]).toEqual([null, "{not JSON"]);
  // An empty text reads as null, just like a missing one; hasStoredValue is what tells the two
  // apart.
  store.storeValue("empty", "", true);
  expect([store.getStoredValue("empty"), store.hasStoredValue("empty"), store.hasStoredValue("b")]).toEqual([
    null,
    true,
    false,
  ]);
  // Twenty million characters are more than the storage takes. The write throws inside the store,
  // which catches it, and the earlier value stays.
  store.storeValue("a", "x".repeat(2e7));
  expect(store.getStoredValue("a")).toEqual({ x: 1 });
  store.removeStoredValue("a");
  expect(store.hasStoredValue("a")).toBe(false);
  localStorage.clear();
});

test("a forbidden storage keeps nothing, and is used as soon as it is allowed", () => {
  // Even reading window.localStorage throws here, so the store must catch the access itself and
  // not just the calls on it.
  const access = vi.spyOn(window, "localStorage", "get").mockImplementation(() => {
    throw new DOMException("denied", "SecurityError");
  });
  const store = new Store();
  store.storeValue("a", 1);
  store.removeStoredValue("a");
  expect([store.getStoredValue("a"), store.hasStoredValue("a")]).toEqual([null, false]);
  // The same store instance goes on. It remembers a storage only once it has got one, so a refusal
  // is tried again at the next call.
  access.mockRestore();
  store.storeValue("a", 1);
  expect(store.getStoredValue("a")).toBe(1);
  localStorage.clear();
});

test("cookies are found by their whole name, for as long as they are to last", () => {
  const cookie = new Cookie();
  // The value is written unencoded and decoded when read. It is cut off after the first "a.b=", so
  // its own equals sign survives.
  cookie.set("a.b", "x=y%20z", 1);
  // A negative number of days puts the expiry in the past, which removes the cookie at once.
  cookie.set("aXb", "other", -1);
  // This is a broken percent escape: decoding throws, and get answers undefined.
  cookie.set("b", "%E0%A4%A");
  cookie.set("empty");
  // The name "a" finds nothing, because an entry must start with "a=" and "a.b=" does not. The
  // cookie without a value gives an empty text, not undefined.
  expect(["a.b", "aXb", "a", "b", "empty"].map((name) => cookie.get(name))).toEqual([
    "x=y z",
    undefined,
    undefined,
    undefined,
    "",
  ]);
  const write = vi.spyOn(document, "cookie", "set");
  // Months count from 0, so this is 31 January; one day of 86,400,000 ms later is 1 February at
  // the same time.
  vi.useFakeTimers({ now: Date.UTC(2024, 0, 31, 8, 3, 2) });
  // Days given as text are not a number, so that cookie gets no expiry, as if none had been
  // passed.
  for (const days of [1, undefined, "1" as never]) {
    cookie.set("a.b", "1", days);
  }
  expect(write.mock.calls.flat()).toEqual([
    "a.b=1; expires=Thu, 01 Feb 2024 08:03:02 GMT; path=/",
    "a.b=1; path=/",
    "a.b=1; path=/",
  ]);
  vi.useRealTimers();
  write.mockRestore();
  for (const name of ["a.b", "b", "empty"]) {
    cookie.set(name, "", -1);
  }
});

test("the player's login is remembered, the password never", () => {
  // Client and skin both go into the key of the user data, which gives "brand-brand.userData".
  const params = { clientId: "brand", skin: "brand", store: new Store() };
  for (const [name, value] of Object.entries(params)) {
    Facade.instance().registerParam(name, value);
  }
  const users = new UserDataStore();
  expect([users.hasUserData(), users.getUserData()]).toEqual([false, null]);
  users.saveUserData({ login: "ann", password: "secret" });
  // Comparing the whole storage shows that the password lies under no other key either.
  expect({ ...localStorage }).toEqual({ "brand-brand.userData": '{"login":"ann"}' });
  expect([users.hasUserData(), users.getUserData()]).toEqual([true, { login: "ann" }]);
  users.removeUserData();
  users.storeOpenPageAfterLogin("cashier", { page: "tickets" });
  expect(users.getOpenPageAfterLogin("cashier")).toEqual({ page: "tickets" });
  expect(users.getOpenPageAfterLogin("cashier", true)).toBe('{"page":"tickets"}');
  users.removeOpenPageAfterLogin("cashier");
  // Zero entries means that both removals hit the keys that were written. It also relies on the
  // tests before having emptied the storage.
  expect(localStorage.length).toBe(0);
});

test("a bounded cache forgets its oldest result first", () => {
  const runs: string[] = [];
  const upper = new CacheHelper().memoizeLimited((text: string) => {
    runs.push(text);
    return text.toUpperCase();
  }, 2);
  // With room for two, c pushes out a, although a was just read: a hit does not make a result
  // younger. Then b is still known, a is computed again and pushes out b, and c is still known.
  // That makes four runs for seven calls.
  expect(["a", "b", "a", "c", "b", "a", "c"].map((text) => upper(text)).join("")).toBe("ABACBAC");
  expect(runs).toEqual(["a", "b", "c", "a"]);
});

test("equal arguments share a result, different ones never do", () => {
  const run = vi.fn((...args: unknown[]) => args);
  const cached = new CacheHelper().memoize(run);
  cached(1, { a: 1, b: [new Date(5)] });
  // The fields come in another order and the date is another object, yet the key is the same:
  // fields are sorted and dates count by their time.
  cached(1, { b: [new Date(5)], a: 1 });
  expect(run).toHaveBeenCalledTimes(1);
  // Many of these would look alike as plain text, such as 0 and "0", null and "null", or the two
  // texts "a", "b" and the single "a,b". Quoting the strings keeps their keys apart.
  const different = [[null], [undefined], [Number.NaN], [0], ["0"], ["null"], [[]], [""], ["a", "b"], ["a,b"], [{}]];
  for (const args of different) {
    expect(cached(...args)).toEqual(args);
  }
  expect(run).toHaveBeenCalledTimes(1 + different.length);
});

test("groups are shared by name and emptied by type", () => {
  const cache = new CacheHelper();
  const money = vi.fn((value: number) => `${value} €`);
  const time = vi.fn((value: number) => `${value} s`);
  const formatMoney = cache.memoizeGroup(money, "money", "MONEY_FORMAT");
  const sameMoney = cache.memoizeGroup(money, "money", "MONEY_FORMAT");
  // The name is the same but the type is not, so this function has a group of its own.
  const formatTime = cache.memoizeGroup(time, "money", "TIME_FORMAT");
  const formatAll = () => [formatMoney(1), sameMoney(1), formatTime(1)];
  expect(formatAll()).toEqual(["1 €", "1 €", "1 s"]);
  cache.clearCacheByTypes(["MONEY_FORMAT"]);
  // The functions made before the clearing still work, because they look up their group at each
  // call. One of the two money functions computes again and the other shares its result, so money
  // ran twice and time once.
  expect(formatAll()).toEqual(["1 €", "1 €", "1 s"]);
  expect([money.mock.calls.length, time.mock.calls.length]).toEqual([2, 1]);
});

test("a helper of a scope finds what is registered in and above it", () => {
  const facade = Facade.instance();
  facade.registerParam("PokerWidgets--promo--page", "own");
  facade.registerParam("PokerWidgets--page", "shared");
  class Helper extends BaseWidgetScopeHelper {}
  const helper = new Helper("PokerWidgets--promo");
  // A plain getParam does not look into scopes, so it finds neither of the two.
  expect([helper.getScopeParam("page"), helper.getParentScopeParam("page"), helper.getParam("page")]).toEqual([
    "own",
    "shared",
    undefined,
  ]);
  // The topmost scope has none above it and answers with its own value.
  expect(new Helper("PokerWidgets").getParentScopeParam("page")).toBe("shared");
  // The name is built from the widgets' scope, not from the deeper one that the helper was given.
  expect(helper.getWidgetsScopeModelType("WIDGET_ROOT_MODEL")).toBe("PokerWidgets--WIDGET_ROOT_MODEL");
});

/**
 * An undefined reward becomes an entry without a member, which getRewardsState has to skip.
 */
const withRewards = (state: number, ...rewards: (number | undefined)[]) => ({
  state,
  promotionReward: rewards.map((reward) => ({
    promotionRewardMember: reward === undefined ? undefined : { state: reward },
  })),
});

test("the last running reward counts, then a delivered one", () => {
  const getState = (...rewards: (number | undefined)[]) =>
    new PromoHelper().getRewardsState(withRewards(0, ...rewards));
  // A running reward wins over delivered ones wherever it stands in the list.
  expect(getState(Reward.DELIVERED, Reward.IN_PROGRESS, Reward.DELIVERED)).toBe(Reward.IN_PROGRESS);
  expect(getState(Reward.IN_PROGRESS, Reward.RELEASED, undefined)).toBe(Reward.RELEASED);
  expect(getState(Reward.CANCELED, Reward.DELIVERED)).toBe(Reward.DELIVERED);
  // Canceled rewards count neither as running nor as delivered, which leaves -1.
  expect(getState(Reward.CANCELED, undefined)).toBe(-1);
});

// The rows follow the precedence: the member's final states come first, then the promotion's own
// state, then active or running. A finished member with a running reward falls through, giving
// promo_running for a running promotion but an empty key for a draft. Without a member a draft
// counts as paused.
test.each<[state: number, member: number | undefined, rewards: number[], key: string]>([
  [State.RUNNING, Member.FINISHED, [], "promo_finished"],
  [State.RUNNING, Member.FINISHED, [Reward.DELIVERED], "promo_finished"],
  [State.RUNNING, Member.FINISHED, [Reward.IN_PROGRESS], "promo_running"],
  [State.DRAFT, Member.FINISHED, [Reward.WAIT_FOR_ACCEPTANCE], ""],
  [State.COMPLETED, Member.BLOCKED, [], "promo_blocked"],
  [State.RUNNING, Member.CANCELED, [], "promo_cancelled"],
  [State.COMPLETED, Member.ACTIVE, [], "promo_completed"],
  [State.PLANNED, Member.ACTIVE, [], "promo_planned"],
  [State.PAUSE, Member.ACTIVE, [], "promo_paused"],
  [State.DELETED, Member.ACTIVE, [], "promo_active"],
  [State.RUNNING, Member.UNCONFIRMED, [], "promo_active"],
  [State.DRAFT, Member.UNCONFIRMED, [], ""],
  [State.RUNNING, undefined, [], "promo_running"],
  [State.DRAFT, undefined, [], "promo_paused"],
])("promotion %i, member %s, rewards %j: %s", (state, status, rewards, key) => {
  const promotionMemberState = status === undefined ? null : { status };
  const promotion = withRewards(state, ...rewards);
  expect(new PromoHelper().getPromoStatusKey({ promotion, promotionMemberState })).toBe(key);
});
