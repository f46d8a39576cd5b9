/*
 * Tests the cashier's frame page from the outside, with the operator's own addresses for deposits
 * and the history. `open` sets up such a cashier and adds helpers that click tabs and wait for a
 * frame or an error. The first test follows one frame through a new token, tabs, a language and
 * another player; the second takes the addresses away and gives one back.
 */
import { expect, test, vi } from "vitest";
import { openCashier } from "../../../../../tests/open-cashier";

/** Opens a cashier whose pages of payments and of the history are the operator's own. */
async function open() {
  const session = await openCashier({
    page: "deposit",
    tabs: ["deposit", "history"],
    params: { openDepositInIFrame: true, openCashierHistoryInIFrame: true },
  });
  const { find, root, world } = session;
  return {
    ...session,
    changeOptions: (customOptions: Record<string, string>) => world.change({ lobbyOptions: { customOptions } }),
    whenFailed: () => vi.waitFor(() => expect(find(".pw-tab .poker-widget-screen-error")).toBeTruthy()),
    /** The frame, as soon as its address has all of this in it. */
    whenOpen: (...parts: string[]) =>
      vi.waitFor(() => {
        const frame = root.querySelector("iframe");
        // Lists the parts still missing, and `waitFor` tries again until there are none. Without a
        // frame all of them are missing: `/history?` is left over both then and while the deposit
        // page is open.
        expect(parts.filter((part) => !frame?.src.includes(part))).toEqual([]);
        return frame;
      }),
    /** The page before is gone by then, but for a tap on the tab of the current one. */
    choose: async (tab: string) => {
      find<HTMLElement>(`.cashier-tab.${tab}`).click();
      await new Promise((resolve) => setTimeout(resolve, 100));
    },
  };
}

test("the operator's pages open with the session, and a payment in them outlives a renewed token", async () => {
  const { world, whenOpen, choose, send, signIn, find } = await open();
  const frame = await whenOpen("/deposit?", "auth=session-1", "channel=clients", "locale=en");
  send("change-auth", { auth: await world.renewToken(1) });
  await choose("deposit");
  // Leaves time for a reload that must not come; the next line wants the very same element, not an
  // equal one.
  await new Promise((resolve) => setTimeout(resolve, 700));
  expect(find("iframe")).toBe(frame);
  // The `&` closes the value, so a longer token that merely begins with `session-1` would not
  // pass.
  expect(frame?.src).toContain("auth=session-1&");

  await choose("history");
  await whenOpen("/history?");
  await choose("deposit");
  await whenOpen("/deposit?");
  send("change-locale", { locale: "es" });
  await whenOpen("/deposit?", "locale=es");
  signIn(2);
  await whenOpen("/deposit?", "auth=session-2");
});

test("a page without an address, or with one that would run in ours, is told to be missing", async () => {
  const { changeOptions, whenOpen, whenFailed, choose, press, alerts, root, send, told } = await open();
  await whenOpen("/deposit?");
  await changeOptions({ depositUrl: "", historyUrl: "javascript:alert()" });
  // Emptied in place, so that the wait below sees an answer to the request that the new language
  // causes, not an earlier one.
  told.length = 0;
  send("change-locale", { locale: "es" });
  await vi.waitFor(() => expect(told).toContain("WA_GET_LOBBY_OPTIONS_SUCCESS"));
  await choose("history");
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringMatching("alert")]));
  await whenFailed();
  await choose("deposit");
  await whenFailed();
  // The count is still one: the history's address raised an alert, but the empty deposit address
  // is never checked, so it adds none.
  expect([root.querySelector("iframe"), alerts().length]).toEqual([null, 1]);
  await changeOptions({ depositUrl: "https://example.com/authors" });
  await press(".refresh-widget-button");
  await whenOpen("https://example.com/authors?auth=");
});
