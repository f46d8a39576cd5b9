/*
 * Opens the menu in a launched page and goes the whole way from the right click to the commands
 * for the native client and back to the field. A shared helper launches the page and adds a form
 * with one field for each case the menu tells apart. Menus are drawn some time after a
 * notification, so the tests poll for the items instead of reading them once.
 */
import { render } from "preact";
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { launchPage } from "../../../../tests/launch-page";
import { Facade } from "../../../runtime/facade/facade";

/** The page on a desktop, with fields and a text that can be selected, drawn a second time by now. */
async function open() {
  // The controller sets this handler on the window, where it would outlast the test and answer in
  // the next one.
  onTestFinished(() => {
    window.oncontextmenu = null;
  });
  const launched = await launchPage("widgetType=template");
  const { root, hear } = launched;
  const menu = () => root.querySelector(".poker-widget-context-menu");
  await hear("on-rendered");
  await expect.poll(menu).toBeTruthy();
  Facade.instance().sendNotification("RENDER_ROOT");
  await expect.poll(menu).toBeTruthy();
  const form = document.createElement("form");
  root.querySelector(".poker-widget-content")?.append(form);
  render(
    <>
      <input value="a name" title="name" />
      <input type="password" value="secret" title="password" />
      <textarea title="note" />
      <input readOnly value="bc1q" title="address" />
      <p style={{ userSelect: "text" }}>Ticket 12</p>
    </>,
    form,
  );
  return launched;
}

/**
 * Gives an empty list when no menu is open, so it serves for waiting until one has closed, too.
 */
const items = () => [...document.querySelectorAll(".poker-widget-context-menu .item")].map((item) => item.textContent);

test("the menu offers what can be done where it opens", async () => {
  await open();
  const cases: [place: string, selects: boolean, items: string[]][] = [
    ["input", true, ["Copy", "Paste"]],
    ["input", false, ["Paste"]],
    ["[type=password]", true, ["Paste"]],
    ["textarea", false, ["Paste"]],
    ["[readonly]", true, ["Copy"]],
    ["p", true, ["Copy"]],
    ["p", false, []],
  ];
  // Copy needs a selection and is refused for passwords; Paste needs a field that can be written
  // in. The paragraph without a selection offers neither, so the event is left to the browser.
  for (const [place, selects, expected] of cases) {
    const element = document.querySelector(`form ${place}`) as HTMLElement;
    // A selection left from the row before would bring up Copy where only Paste is expected.
    getSelection()?.removeAllRanges();
    element.focus();
    if (selects) {
      // Inputs keep a selection of their own, which selecting the children of an element does not
      // set.
      element instanceof HTMLInputElement ? element.select() : getSelection()?.selectAllChildren(element);
    }
    // Unless it is cancelable, preventDefault has no effect and defaultPrevented would stay false
    // in every row.
    const event = new MouseEvent("contextmenu", { bubbles: true, cancelable: true });
    element.dispatchEvent(event);
    await expect.poll(items, { message: `${place} ${selects}` }).toEqual(expected);
    expect(event.defaultPrevented).toBe(expected.length > 0);
    Facade.instance().sendNotification("PokerWidgets--PW_HIDE_CONTEXT_MENU");
    await expect.poll(items).toEqual([]);
  }
});

test("copies and pastes by way of the native client", async () => {
  const { sent, send } = await open();
  const name = page.getByTitle("name");
  const field = name.element() as HTMLInputElement;

  field.select();
  await name.click({ button: "right" });
  await page.getByText("Copy", { exact: true }).click();
  expect(sent).toContain("poker://copy-to-clipboard/a name");
  await expect.poll(items).toEqual([]);

  // Selects "name" in "a name", so that pasting "nickname" gives "a nickname".
  field.setSelectionRange(2, 6);
  field.dispatchEvent(new MouseEvent("contextmenu", { bubbles: true }));
  // The menu stays open until the client answers, so the second tap does reach the item, and still
  // only one request may go out.
  await page.getByText("Paste", { exact: true }).dblClick();
  expect(sent.filter((command) => command === "poker://get-clipboard-text")).toHaveLength(1);
  expect(document.activeElement).toBe(field);
  send("clipboard-text", { text: "nickname" });
  expect(field.value).toBe("a nickname");
  await expect.poll(items).toEqual([]);

  await name.click({ button: "right" });
  await page.getByText("Paste", { exact: true }).click();
  // The press outside closes the menu and ends the wait for the text. The note has the focus when
  // the late answer comes, and must not receive it.
  await userEvent.click(page.getByTitle("note"));
  await expect.poll(items).toEqual([]);
  send("clipboard-text", { text: "too late" });
  expect((page.getByTitle("note").element() as HTMLTextAreaElement).value).toBe("");

  const hearKey = vi.fn();
  // Esc is stopped at the document on its way down, so a listener on the field itself must hear
  // nothing.
  field.addEventListener("keydown", hearKey);
  await name.click({ button: "right" });
  await expect.poll(items).toContain("Paste");
  await userEvent.keyboard("{Escape}");
  await expect.poll(items).toEqual([]);
  expect(hearKey).not.toHaveBeenCalled();
});

test("the menu stands inside the page wherever it opens, with its beginning in sight", async () => {
  const { root } = await open();
  const layer = root.querySelector(".poker-widget-context-menu") as HTMLElement;
  const place = async (x: number, y: number) => {
    // The text names the point, so that the poll waits for this menu and is not content with the
    // one before.
    Facade.instance().sendNotification("PokerWidgets--PW_SHOW_CONTEXT_MENU", { x, y, items: [{ text: `${x} ${y}` }] });
    await expect.poll(items).toEqual([`${x} ${y}`]);
    const { left, top, right, bottom } = (layer.querySelector(".menu") as Element).getBoundingClientRect();
    return [left, top, right, bottom].map(Math.floor);
  };
  expect((await place(20, 30)).slice(0, 2)).toEqual([20, 30]);
  // Opened one pixel from the corner, the menu is pushed back until its right and bottom edges
  // meet those of the page.
  expect((await place(innerWidth - 1, innerHeight - 1)).slice(2)).toEqual([innerWidth, innerHeight]);
  // Now the layer is narrower than the menu: 50 less the menu's width is negative, so left becomes
  // 0, while top keeps its 30.
  layer.style.width = "50px";
  expect((await place(40, 30)).slice(0, 2)).toEqual([0, 30]);
});
