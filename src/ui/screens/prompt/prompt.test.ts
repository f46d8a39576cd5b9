/*
 * Runs the prompt in a browser page with a launched widget, from the notification that asks to the
 * callback that is told. The helper open launches the page, registers the control set and returns
 * ask, which sends a question and waits until a prompt is on the page. The tests type without a
 * tap on the field first, so they rely on its autofocus too.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { launchPage } from "../../../../tests/launch-page";
import { notify } from "../../../../tests/open-session";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../../controls/control-set";
import { prompts } from ".";

const widgetScope = "PokerWidgets--template--0";

async function open(query = "") {
  const { root, hear, send } = await launchPage(`widgetType=template${query}`);
  await hear("on-rendered");
  registerControls(prompts);
  const find = (element: string) =>
    [...root.querySelectorAll<HTMLElement>(`.PokerWidgetPromptContainer__${element}`)].at(-1);
  const waitFor = (isShown: boolean) => vi.waitFor(() => expect(Boolean(find("content"))).toBe(isShown));
  return {
    find,
    waitFor,
    send,
    async ask(data: object) {
      notify("PW_SHOW_PROMPT_SCREEN", { widgetScope, ...data });
      await waitFor(true);
    },
  };
}

test("a player types and answers by hand or by key, once", async () => {
  const { find, ask, waitFor } = await open();
  const toWidget = vi.fn();
  // Enter in the prompt must not reach the widget beneath as a WA_OK of its own.
  Facade.instance().addNotificationListener("PokerWidgets--template--WA_OK", toWidget);
  /** Twice at once, as a player in a hurry. */
  const press = (button: "firstChild" | "lastChild") => {
    const element = find("buttons")?.[button] as HTMLElement;
    element.click();
    element.click();
  };
  // In the third case nothing is typed, so values stays empty. The cases that end in a key need no
  // press, as the popup itself confirms on Enter and cancels on Escape.
  const cases: Array<[typed: string, answer: () => unknown, told: unknown[]]> = [
    ["abc", () => press("firstChild"), [{ values: { main: "abc" } }]],
    ["abc{Enter}", () => {}, [{ values: { main: "abc" } }]],
    ["{Enter}", () => {}, [{ values: {} }]],
    ["abc", () => press("lastChild"), ["cancelled"]],
    ["abc{Escape}", () => {}, ["cancelled"]],
  ];
  for (const [typed, answer, expected] of cases) {
    const told: unknown[] = [];
    await ask({ confirm: (values: unknown) => told.push(values), cancel: () => told.push("cancelled") });
    await userEvent.keyboard(typed);
    answer();
    await waitFor(false);
    expect(told).toEqual(expected);
  }
  expect(toWidget).not.toHaveBeenCalled();
  await ask({ cancel: null });
  expect([find("title"), find("buttons")?.textContent]).toEqual([undefined, "OKCancel"]);
  press("lastChild");
  await waitFor(false);
});

test("what is typed stays while the page changes, and when another question takes the place of the first", async () => {
  const { find, ask, waitFor } = await open();
  const told = vi.fn();
  await ask({ title: "First" });
  await userEvent.keyboard("ab");
  notify("POKER_WIDGET_FORCE_RENDER");
  await ask({ title: "Second", confirmText: "Join", confirm: told });
  // The wait inside ask is over at once here, because the first prompt is still on the page; hence
  // this one for the new title.
  await vi.waitFor(() => expect(find("title")?.textContent).toBe("Second"));
  await userEvent.keyboard("c{Enter}");
  // The ab from the first question and the c from the second make one text, because the container
  // stays and just gets other props.
  expect(told).toHaveBeenCalledWith({ values: { main: "abc" } });
  await waitFor(false);
});

test("an answer can bring up the next question, and a widget can take it back", async () => {
  const { find, ask, waitFor } = await open();
  await ask({ title: "Code", confirm: () => ask({ title: "Wrong code" }) });
  await userEvent.keyboard("abc{Enter}");
  await vi.waitFor(() => expect(find("title")?.textContent).toBe("Wrong code"));
  // The first prompt was closed before its confirm ran, so this is a new container with an empty
  // field.
  expect((document.activeElement as HTMLInputElement).value).toBe("");
  notify("PW_HIDE_PROMPT_SCREEN");
  await waitFor(false);
});

test("a prompt goes with its player, unanswered", async () => {
  const { ask, waitFor, send } = await open();
  const told = vi.fn();
  send("change-player-id", { playerId: 1 });
  await ask({ title: "Code", confirm: told, cancel: told });
  await userEvent.keyboard("abc");
  send("change-auth", { auth: "renewed" });
  await waitFor(true);
  send("change-player-id", { playerId: 2 });
  await waitFor(false);
  // Enter comes too late here: the prompt is gone, and neither callback may hear of it.
  await userEvent.keyboard("{Enter}");
  expect(told).not.toHaveBeenCalled();
});

test("a phone that is held sideways or has its keyboard open shows the buttons of a long question", async () => {
  const { innerWidth, innerHeight } = window;
  // Registered before the first change of size, so that the window gets its size back even if an
  // expectation fails.
  onTestFinished(() => page.viewport(innerWidth, innerHeight));
  const { find, ask } = await open("&design=phone");
  await ask({ title: "A promotion for invited players. ".repeat(9), confirmText: "Join this promotion now" });
  for (const [width, height] of [
    [844, 390],
    [390, 300],
    [400, 210],
  ] as const) {
    await page.viewport(width, height);
    const isSeen = () => {
      const { left, bottom, width } = find("buttons")!.getBoundingClientRect();
      // elementFromPoint gives what lies on top, or null outside the viewport. For buttons 400
      // wide that start at 0 and end at 210 the point is 100, 206; the check holds if it belongs
      // to them.
      return find("buttons")?.contains(document.elementFromPoint(left + width / 4, bottom - 4));
    };
    await vi.waitFor(() => expect(isSeen(), `${width} × ${height}`).toBe(true));
    expect(find("title")?.clientHeight).toBeGreaterThan(20);
  }
});
