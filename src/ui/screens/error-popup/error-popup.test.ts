/*
 * Drives error popups in a launched template widget through their whole life: replaced by another
 * error, closed by button or key, and removed when the player changes. The running count of
 * closeCallback calls tells which of these count as closing.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { launchPage } from "../../../../tests/launch-page";
import { notify } from "../../../../tests/open-session";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../../controls/control-set";
import { errorPopups } from ".";

test("an error is shown in its widget until the player closes it, and the widget hears of that once", async () => {
  const { root, hear, send } = await launchPage("widgetType=template");
  await hear("on-rendered");
  registerControls(errorPopups);
  const find = (element: string) => root.querySelector<HTMLElement>(`.WidgetErrorContainer__${element}`);
  // Waits for the new text, so each step starts with its own error on the screen.
  const show = async (data: object) => {
    notify("W_ERROR_SHOW_SCREEN", { parentScopeName: "PokerWidgets--template--0", ...data });
    await vi.waitFor(() => expect(find("text")?.textContent).toBe((data as { text: string }).text));
  };
  const closeCallback = vi.fn();

  await show({ text: "First" });
  // Takes the place of the first error, which is still open.
  await show({ text: "Second", title: "Game", showAppVersion: false, closeCallback });
  expect([find("title")?.textContent, find("app_version")]).toEqual(["Game", null]);
  find("button.ok_button")?.click();
  // The second tap must not count: the popup remembers that it has closed, and the callback runs
  // once.
  find("button.ok_button")?.click();
  await vi.waitFor(() => expect(find("content")).toBeNull());
  expect(closeCallback).toHaveBeenCalledTimes(1);

  // Without title and flag the defaults show: the localized title and the version.
  await show({ text: "Third", closeCallback });
  expect(find("title")?.textContent).toBe("Error");
  expect(find("app_version")?.textContent).toMatch(/^Version \d/);
  find("button.top_close")?.click();
  await vi.waitFor(() => expect(find("content")).toBeNull());
  expect(closeCallback).toHaveBeenCalledTimes(2);

  const toWidget = vi.fn();
  // Esc would reach the widget as WA_CLOSE if the popup did not take the key; the expected count
  // is 0.
  Facade.instance().addNotificationListener("PokerWidgets--template--WA_CLOSE", toWidget);
  await show({ text: "Fourth", closeCallback });
  await userEvent.keyboard("{Escape}");
  await vi.waitFor(() => expect(find("content")).toBeNull());
  expect([closeCallback.mock.calls.length, toWidget.mock.calls.length]).toEqual([3, 0]);

  await show({ text: "Your card was refused", closeCallback });
  send("change-player-id", { playerId: 2 });
  await vi.waitFor(() => expect(find("content")).toBeNull());
  // Still three: a change of player hides the popup by its prototype and runs no callback.
  expect(closeCallback).toHaveBeenCalledTimes(3);
});
