/*
 * Checks the finished sheets in a real browser, by the styles that it computes. The sheets are
 * added once for the whole document, and the first tests draw into one shared page element,
 * replacing its content each time. The last tests open a whole session instead and wait for the
 * widget to appear. Fonts load once per document, so the font test relies on no earlier test
 * having shown a text in one of these families.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { cdp } from "vitest/browser";
import { openSession } from "../../../tests/open-session";
import { createTestPage } from "../../../tests/test-page";
import { addStyleSheets } from "../../runtime/components/style-sheets";
import theme from "../black/icons.scss?inline";
import flags from "../flags";
import { skin } from ".";
import later from "./later";

addStyleSheets("base", { ...skin, ...later, flags });
addStyleSheets("themes", { theme });

const page = createTestPage("poker-root");

/** The picture of an icon, and the colour of what is drawn in one colour. */
function look(value: string, color: string, around = ""): [picture: string, color: string] {
  // A picture may be drawn as a background or as a mask that the background colour shows through.
  // The result joins whichever is set, so an icon without a picture gives an empty text.
  page.innerHTML = `<div class="${around}"><div class="Icon Icon_v_default Icon_c_${color} Icon_val_${value}"><div class="Icon__content"></div></div></div>`;
  const { backgroundImage, backgroundColor, maskImage } = getComputedStyle(page.querySelector(".Icon__content")!);
  return [[backgroundImage, maskImage].filter((picture) => picture !== "none").join(), backgroundColor];
}

/**
 * The computed form of a transparent background: the icon has its own colours, or there is no
 * icon.
 */
const NOTHING = "rgba(0, 0, 0, 0)";

test("icons show the pictures of their names, in the colours that they have", () => {
  const [info, fill] = look("info_2", "white");
  expect([info, fill]).toEqual([expect.stringContaining("svg"), NOTHING]);
  expect(look("status_icon", "white")).toEqual([info, NOTHING]);
  // A picture can exist in one colour and be missing in another; then neither a picture nor a
  // filled square may show.
  expect(look("info_2", "dark")).toEqual(["", NOTHING]);
  expect(look("lobby-tables_icon", "white")).toEqual(look("lobby-opened-tables_icon", "white"));

  const picture = expect.stringContaining("svg");
  expect(look("search", "white")).toEqual([picture, NOTHING]);
  expect(look("search", "dark")).toEqual([picture, "rgb(146, 135, 198)"]);
  expect(look("close_popup", "white")).toEqual([picture, "rgb(255, 255, 255)"]);

  const tab = "base TabButton TabButton_v_bottom_nav TabButton_c_blue";
  expect(look("bottom_nav_home", "white", tab)).toEqual([picture, "rgb(73, 73, 158)"]);
  expect(look("bottom_nav_home", "white", `${tab} TabButton_selected`)).toEqual([picture, "rgb(255, 255, 255)"]);
  // The selected tab draws the white icon alone, so the dark one has to vanish completely.
  expect(look("bottom_nav_home", "dark", `${tab} TabButton_selected`)).toEqual(["", NOTHING]);
});

test("with a contrast theme of the system what is chosen stands out, and can be read", async () => {
  const emulate = (value: string) =>
    cdp().send("Emulation.setEmulatedMedia", { features: [{ name: "forced-colors", value }] });
  await emulate("active");
  // Registered before the first check, so the emulation ends even when the test fails and does not
  // reach the tests after it.
  onTestFinished(async () => void (await emulate("")));
  // Hides the outer look within this test. Ground and text have inline colours of their own, and
  // the text sits in a child, so both must give way to the system's colours.
  const look = (state: string) => {
    page.innerHTML = `<div ${state} style="background: #111"><p style="color: #222">Euro</p></div>`;
    const [ground, text] = [page.firstElementChild!, page.querySelector("p")!].map((part) => getComputedStyle(part));
    return [ground!.backgroundColor, text!.color];
  };
  // The system's colours differ between machines, so they are read from an element that uses them
  // and not written down.
  const probe = document.createElement("i");
  probe.style.cssText = "background: Highlight; color: HighlightText";
  document.body.append(probe);
  const { backgroundColor, color } = getComputedStyle(probe);
  const chosen = [backgroundColor, color];
  probe.remove();
  expect(look('aria-checked="false"')).not.toContain(chosen[0]);
  for (const state of ['aria-checked="true"', 'aria-selected="true"', 'aria-pressed="true"', 'aria-current="page"']) {
    expect(look(state), state).toEqual(chosen);
  }
});

test("a language has its country's flag", async () => {
  const flag = async (code: string) => {
    // The computed value reads url("..."), so the slice removes five characters in front and two
    // behind. A language without a flag gives an empty address, which is returned without a fetch.
    const [address] = look(`flag_icon_${code}`, "");
    return address && (await (await fetch(address.slice(5, -2))).text());
  };
  expect(await flag("gb")).toContain("PNG");
  expect(await flag("en")).toBe("");
  // The content of the files is compared, since two addresses may hold the same flag.
  for (const [language, country] of Object.entries({ ja: "jp", zh: "cn", vi: "vn" })) {
    expect(await flag(language)).toBe(await flag(country));
  }
});

test("a font arrives when a text needs it", async () => {
  const fonts = [...document.fonts];
  expect(fonts.map(({ status }) => status)).toEqual(fonts.map(() => "unloaded"));
  page.innerHTML = '<p style="font-family: BoldFont">€ 5</p>';
  await document.fonts.ready;
  // One entry means that one face arrived; a second part of the same family would repeat the name.
  expect(fonts.filter(({ status }) => status === "loaded").map(({ family }) => family)).toEqual(["BoldFont"]);
});

// The columns are the widget, the title of the case, and the patterns for the shadow and the
// background of its wrapper.
test.each([
  ["change-display-name", "what the client shows in a window has a frame", /inset/, /gradient/],
  ["change-address", "what fills the screen has the theme's ground", /none/, /^rgb\(11, 11, 13\)/],
  ["template", "what is laid over the client's own pages has neither", /none/, /^rgba\(0, 0, 0, 0\)/],
])("%s: %s", async (type, _, frame, background) => {
  const { root } = await openSession("&design=phone", type);
  const style = getComputedStyle(await vi.waitUntil(() => root.querySelector(".poker-widget-wrapper")));
  expect(style.boxShadow).toMatch(frame);
  expect(style.background).toMatch(background);
});

test("a Hebrew text runs its own way, on a page that stands as in every language", async () => {
  const { root } = await openSession("&design=phone&locale=he", "change-address");
  const label = await vi.waitUntil(() => root.querySelector<HTMLElement>(".field-label-text"));
  // The label can be there before its translation, so the test waits for a Hebrew letter.
  await vi.waitUntil(() => /[א-ת]/.test(label.textContent ?? ""));
  const range = document.createRange();
  range.selectNodeContents(label);
  expect(getComputedStyle(label).unicodeBidi).toBe("plaintext");
  // The text begins at the left edge of its label, to within half a pixel: the direction of the
  // letters does not mirror the layout.
  expect(range.getBoundingClientRect().left).toBeCloseTo(label.getBoundingClientRect().left, 0);
});
