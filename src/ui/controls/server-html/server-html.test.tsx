/*
 * Renders ServerHtml into a browser page and checks what is left of its markup, how much room it
 * takes and where its taps go. Before each test the controls are registered, which lets show()
 * fetch the component from the Facade, and the emptied spy listens for opened links. Places and
 * sizes are measured on the laid-out page, so these tests need a real browser.
 */
import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage } from "../../../../tests/test-page";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { Facade } from "../../../runtime/facade/facade";
import { popups } from "../../screens/popups";
import { registerControls } from "../control-set";
import { serverHtml } from ".";
import type { ServerHtml, ServerHtmlProps } from "./server-html";

const page = createTestPage("poker-root");
const opened = vi.fn();

function show(props: ServerHtmlProps): Element {
  const Html = Facade.instance().getParam("ServerHtml") as typeof ServerHtml;
  render(<Html {...props} />, page);
  return page.querySelector(".server-html") as Element;
}

beforeEach(() => {
  opened.mockReset();
  registerControls(serverHtml, popups);
  // openLink builds this name from the widget scope, so both must agree or no opened link is ever
  // counted.
  Facade.instance().addNotificationListener("PokerWidgets--OPEN_LINK", ({ url }) => opened(url));
});

test("a text stands in one line with what comes before it; an article keeps headings and lists", () => {
  const html = '<h2>Win</h2><ul><li>a <b onclick="attack()">car</b></li></ul><dl><dt>When</dt><dd>Today</dd></dl>';
  const block = show({ html: "I agree to the <b>rules</b>", className: "own", children: <i>*</i> });
  expect(block.className).toBe("server-html own");
  expect(block.getBoundingClientRect().height).toBeLessThan(30);
  // LINE drops the headings and lists but keeps their words, which therefore run together. The
  // onclick is on neither list and goes both times.
  expect(show({ html }).querySelector("span")?.innerHTML).toBe("Wina <b>car</b>WhenToday");
  expect(show({ html, isArticle: true }).querySelector("span")?.innerHTML).toBe(
    "<h2>Win</h2><ul><li>a <b>car</b></li></ul><dl><dt>When</dt><dd>Today</dd></dl>",
  );
});

test("a picture that cannot be had takes no room, unless it says what it shows", async () => {
  const html = '<img src="https://localhost:1/a.png"><img src="https://localhost:1/b.png" alt="A car">';
  const pictures = [...show({ html, isArticle: true }).querySelectorAll("img")];
  // Loading fails some time after rendering, hence the wait; only the picture without an alt text
  // gets hidden.
  await vi.waitFor(() => expect(pictures.map(({ offsetWidth }) => offsetWidth > 0)).toEqual([false, true]));
});

test("no class of ours takes a link out of its block", () => {
  addStyleSheets("base", {
    covers: `
      .covers, .covers-around::after { position: fixed; z-index: 99999; inset: -9999px; display: block; content: "" }
      .covers-wide { display: inline-block; margin: -999px; padding: 999px }`,
  });
  for (const name of ["PokerWidgetsPopupComponent", "covers", "covers-around", "covers-wide"]) {
    const block = show({ html: `Text<br><a class="${name}" href="https://evil.example">link</a><br>text` });
    const { left, right, top, bottom } = block.getBoundingClientRect();
    const at = (x: number, y: number) => document.elementFromPoint(x, y)?.closest("a") ?? null;
    // The link is the second of three lines, so the middle of the block must hit it, while points
    // below, above and in the window's far corner must not.
    expect(at(left + 5, (top + bottom) / 2), name).toBeTruthy();
    expect([at(left + 5, bottom + 2), at(right - 5, innerHeight - 5), at(left + 5, top - 2)], name).toEqual([
      null,
      null,
      null,
    ]);
  }
});

test("the native client opens links, once, and the label around them is not tapped", async () => {
  const tapped = vi.fn();
  page.addEventListener("click", tapped, { once: true });
  // Only the first link leads elsewhere: an empty address and "#b" mean the page itself, and the
  // last has no address.
  const html = '<a href="https://a.example/?b=1"><b>Rules</b></a> <a href="">a</a> <a href="#b">b</a> <a>c</a>';
  const links = show({ html }).querySelectorAll("a");
  // The press lands on the bold word inside the link, and its second click must not open the
  // address again.
  await userEvent.dblClick(links[0]?.firstElementChild as Element);
  expect(opened.mock.calls).toEqual([["https://a.example/?b=1"]]);
  // Our own address may hold the session.
  for (const link of [...links].slice(1)) {
    link.click();
  }
  expect(opened).toHaveBeenCalledOnce();
  expect(tapped).not.toHaveBeenCalled();
  // Beside the links a click does reach the page, which shows that the listener was still waiting.
  page.querySelector<HTMLElement>(".server-html")?.click();
  expect(tapped).toHaveBeenCalledOnce();
});
