/*
 * Runs HTML through the sanitizer and compares the resulting string with the expected one. Most
 * tests share one list of allowed tags; those for pictures and for letter colours bring their own,
 * because "https-src" and "light-color" are switched on through that list. The last test looks at
 * side effects instead of the result: scripts that ran and files that were requested.
 */
import { expect, test } from "vitest";
import { type AllowedHtml, sanitizeHtml } from "./sanitize-html";

/**
 * An empty list keeps the tag but none of its attributes.
 */
const ALLOWED: AllowedHtml = {
  a: ["class", "style", "href", "title", "target"],
  p: ["class", "style"],
  br: [],
  b: [],
  img: ["src", "alt"],
};

const clean = (html: string) => sanitizeHtml(html, ALLOWED);

test("what formats a text stays as it is", () => {
  const texts = [
    'Up to <b>100&nbsp;%</b><br>and <a class="more" href="https://a.example/?a=1&amp;b=2" title="All">more</a>',
    '<p style="color: rgb(255, 0, 0); font-size: 2em; text-align: center; margin: 0px 1em;">1 &lt; 2 &amp; 3</p>',
    '<a href="mailto:a@a.example">a</a><a href="tel:+44123">b</a><a href="terms.html#a:b">c</a><a href="/d">d</a>',
    '<img src="data:image/png;base64,AAAA" alt=":)"><img src="smileys/1.png" alt=";)">',
  ];
  // The texts have to be written just as the browser serialises them, with &amp;amp; and a
  // semicolon after the last style, or they would differ without anything having been removed. In
  // "terms.html#a:b" the colon comes after the "#", so it does not count as the end of a scheme.
  for (const text of texts) {
    expect(clean(text)).toBe(text);
  }
});

test("an article has pictures by https alone", () => {
  // Plain "src" is not in the list: the picture's address stays only because the sanitizer's hook
  // asks for "https-src" once it has seen https at the start.
  const allowed = { img: ["https-src"] };
  const picture = '<img src="https://a.example/b.png">';
  expect(sanitizeHtml(picture.replace(">", ' onload="attack()">'), allowed)).toBe(picture);
  for (const address of ["http://a.example/b.png", "//a.example/b.png", "b.png", "data:image/png;base64,AAAA"]) {
    expect(sanitizeHtml(`<img src="${address}">`, allowed), address).toBe("<img>");
  }
});

test("letters that were written for a white page can be read on ours", () => {
  const allowed = { p: ["style", "light-color"], b: ["style", "light-color"] };
  // A row with one entry must come out unchanged. Pure red has a light of 0.21, above the limit of
  // 0.15, and stays; rgb(0, 0, 139) has about 0.02 and goes. On gold even black stays, and the
  // navy letters inside it too, since the background is looked for in the parents as well.
  const cases = [
    ['<p style="color: black;">a</p>', '<p style="">a</p>'],
    ['<p style="color: rgb(0, 0, 139); padding: 1em;">a</p>', '<p style="padding: 1em;">a</p>'],
    ['<p style="color: rgba(0, 0, 0, 0.87);">a</p>', '<p style="">a</p>'],
    [
      '<p style="background: none;"><b style="color: black;">a</b></p>',
      '<p style="background-color: initial;"><b style="">a</b></p>',
    ],
    ['<p style="color: rgb(255, 0, 0);">a</p>'],
    ['<p style="color: black; background-color: gold;">a <b style="color: navy;">b</b></p>'],
  ];
  for (const [html = "", rest = html] of cases) {
    expect(sanitizeHtml(html, allowed)).toBe(rest);
  }
  // What players write themselves stands on white.
  expect(clean(cases[0]![0]!)).toBe(cases[0]![0]);
});

test("a link into another window does not hand over this one", () => {
  const link = '<a href="https://a.example" target="_blank" rel="noopener">a</a>';
  // "rel" is not among the allowed attributes, so the one that came in is dropped, and "noopener"
  // is written because there is a target.
  expect(clean('<a href="https://a.example" target="_blank" rel="opener">a</a>')).toBe(link);
  expect(clean(link)).toBe(link);
});

test("whatever would run, load or lie over the page goes", () => {
  // Of a tag that is not allowed the text may stay, but not that of scripts, styles or drawings.
  // "poker:" goes because it is not among the schemes of the address pattern. Class names go one
  // by one when they contain "button" in any case, so "more" outlives its neighbour. Of a
  // background only the colour is left.
  const cases: Array<[attack: string, rest: string]> = [
    ["<script>attack()</script>a", "a"],
    ["<scr<script>ipt>attack()</script>", "ipt&gt;attack()"],
    ['<img src="x" onerror="attack()">', '<img src="x">'],
    ["<p onclick=attack()>a</p>", "<p>a</p>"],
    ["<b/onmouseover=attack()>a", "<b>a</b>"],
    ['<a href="javascript:attack()">a</a>', "<a>a</a>"],
    ['<a href=" &#1; jAvA&#x09;script&colon;attack()">a</a>', "<a>a</a>"],
    ['<a href="java\nscript:attack()">a</a>', "<a>a</a>"],
    ['<a href="vbscript:attack()">a</a>', "<a>a</a>"],
    ['<a href="data:text/html,<script>attack()</script>">a</a>', "<a>a</a>"],
    ['<a href="poker://alert/a">a</a>', "<a>a</a>"],
    ["<svg><script>attack()</script><a xlink:href=javascript:attack()>a</a></svg>", ""],
    ["<svg onload=attack()>", ""],
    ["<math><mi><style><img src onerror=attack()></style></mi></math>", ""],
    ['<iframe src="https://a.example"></iframe><object data="a"></object><embed src="a">', ""],
    ["<style>@import url(https://a.example)</style>", ""],
    ['<form action="https://a.example"><input name="password"></form>', ""],
    ['<p id="rootUI" data-sheet="base/buttons" aria-hidden="true">a</p>', "<p>a</p>"],
    [
      '<p class="more SimpleButton_c_success"><a class="simple-button success-button">Accept</a></p>',
      '<p class="more"><a class="">Accept</a></p>',
    ],
    ['<p style="position: fixed; inset: 0; z-index: 9">a</p>', '<p style="">a</p>'],
    ['<p style="box-shadow: 0 0 0 99em red; margin-top: -99em; color: red">a</p>', '<p style="color: red;">a</p>'],
    ['<p style="background: url(https://a.example) red">a</p>', '<p style="background-color: red;">a</p>'],
    ['<p style="--a: url(https://a.example); cursor: var(--a)">a</p>', '<p style="">a</p>'],
  ];
  for (const [attack, rest] of cases) {
    expect(clean(attack), attack).toBe(rest);
    // A second pass must change nothing: markup that only turns into something else when its own
    // output is parsed again would show here.
    expect(clean(clean(attack)), attack).toBe(rest);
  }
});

test("nothing runs or loads while it is cleaned", async () => {
  const attacks: string[] = [];
  // Inline handlers look names up on the global object, so the function has to stand there to be
  // found.
  Object.assign(globalThis, { attack: (name: string) => attacks.push(name) });
  clean(`<img src="missing.png" onerror="attack('image')"><svg onload="attack('svg')"></svg>`);
  // A failed picture reports its error later. Without the wait the list would be empty even if the
  // handler were about to run.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(attacks).toEqual([]);
  expect(performance.getEntriesByType("resource").filter(({ name }) => name.includes("missing.png"))).toEqual([]);
});
