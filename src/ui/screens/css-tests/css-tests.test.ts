/*
 * Runs the CSS tests in a launched page: first by way of the buttons in the list of errors, then
 * by registering the control set and sending its notification directly.
 */
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { operator } from "#operator";
import { launchPage } from "../../../../tests/launch-page";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../../controls/control-set";
import { cssTests } from ".";

test("the tests open over the list of errors, once, and go with the key Esc or with the list", async () => {
  operator.cssTestPage = "about:blank";
  const { root, hear } = await launchPage("widgetType=template");
  await hear("on-rendered");
  Facade.instance().sendNotification("SHOW_ALL_ERROR");
  const buttons = () => root.querySelectorAll<HTMLElement>(".widgetErrors .panel");
  const frames = () => root.querySelectorAll("iframe");
  await expect.poll(buttons).toHaveLength(2);
  // The list renders Close before CSS test, so the order of the two panels tells them apart.
  const [close, open] = buttons();

  open?.click();
  await expect.poll(frames).toHaveLength(1);
  const { left, top, width } = (frames()[0] as Element).getBoundingClientRect();
  expect([left, width]).toEqual([0, innerWidth]);
  // One pixel below the frame's top edge the topmost element must be the frame itself, which
  // proves that it covers the list.
  await expect.poll(() => document.elementFromPoint(innerWidth / 2, top + 1)).toBe(frames()[0]);
  await userEvent.keyboard("{Escape}");
  await expect.poll(frames).toHaveLength(0);
  expect(buttons()).toHaveLength(2);

  // Each tap registers the set and asks for the screen again, yet a single frame may result.
  open?.click();
  open?.click();
  await expect.poll(frames).toHaveLength(1);
  // Close sends SHOW_ALL_ERROR, which toggles the list and hides the tests as well.
  close?.click();
  await expect.poll(frames).toHaveLength(0);
  expect(buttons()).toHaveLength(0);
});

test("what the tests' page says is heard by nobody", async () => {
  const login = JSON.stringify({ type: "onLogin", casinoGame: true });
  // The login is already a JSON string; the second stringify turns it into a literal for the
  // script.
  operator.cssTestPage = `data:text/html,<script>parent.postMessage(${JSON.stringify(login)}, "*")</script>`;
  const { sent, hear } = await launchPage("widgetType=casino-game");
  await hear("on-rendered");
  registerControls(cssTests);
  const posted = new Promise<MessageEvent>((resolve) => addEventListener("message", resolve, { once: true }));
  Facade.instance().sendNotification("PokerWidgets--POKER_WIDGET_SHOW_CSS_TESTS");
  expect((await posted).data).toBe(login);
  // Checked after the message has arrived: before that, an empty result would prove nothing.
  expect(sent.filter((command) => command.startsWith("poker://show-login"))).toEqual([]);
});
