import createPurifier from "dompurify";

/**
 * The tags that may stay, each with its attributes. Of other tags only the text stays. With "https-src" in place of "src" a
 * picture has to come by https. With "light-color" beside "style" letters are never too dark for our ground.
 */
export type AllowedHtml = Readonly<Record<string, readonly string[]>>;

/** http, https, mailto, tel, and addresses without a scheme. */
const ADDRESS = /^(?:(?:https?|mailto|tel):|[^a-z]|[a-z+.-]+(?:[^a-z+.:-]|$))/i;

/** Styles that shape a text where it stands: they load nothing and lay nothing over the rest of the page. */
const TEXT_STYLE =
  /^(color|background-color|font|line-height|letter-spacing|text-(align|decoration|transform)|padding)/;

// Its own instance: what is hooked into the library's shared one holds for everybody.
const purifier = createPurifier(window);

purifier.addHook("uponSanitizeAttribute", ({ localName }, attribute, { ADD_ATTR }) => {
  if (attribute.attrName === "src" && /^https:/i.test(attribute.attrValue) && typeof ADD_ATTR === "function") {
    attribute.forceKeepAttr = ADD_ATTR("https-src", localName);
  }
});

purifier.addHook("afterSanitizeAttributes", (element, _data, { ADD_ATTR }) => {
  // A link that looks like a button of ours would promise what only ours do.
  for (const name of [...element.classList].filter((name) => /button/i.test(name))) {
    element.classList.remove(name);
  }
  if (element.hasAttribute("style")) {
    const { style } = element as HTMLElement;
    keepTextStyle(style);
    if (typeof ADD_ATTR === "function" && ADD_ATTR("light-color", element.localName) && !hasBackground(element)) {
      leaveOutDarkColor(style);
    }
  }
  if (element.hasAttribute("target")) {
    // Otherwise the page in the new window could send this one to another address.
    element.setAttribute("rel", "noopener");
  }
});

function keepTextStyle(style: CSSStyleDeclaration): void {
  for (const name of [...style]) {
    const isMargin = name.startsWith("margin") && Number.parseFloat(style.getPropertyValue(name)) >= 0;
    if (!isMargin && !TEXT_STYLE.test(name)) {
      style.removeProperty(name);
    }
  }
}

/** What a style says of a background that cannot be seen. A picture, of which none is left here, is "initial", too. */
const NO_BACKGROUND = /^(|transparent|initial|inherit|unset|rgba.*, 0\))$/;

/** Whoever writes for a white page may have given their letters one. */
function hasBackground(element: Element): boolean {
  return (
    !NO_BACKGROUND.test((element as HTMLElement).style.backgroundColor) ||
    (element.parentElement ? hasBackground(element.parentElement) : false)
  );
}

/** The light of a colour, from 0 to 1, below which letters cannot be told from the ground of any theme. */
const DARKEST = 0.15;

function leaveOutDarkColor(style: CSSStyleDeclaration): void {
  const canvas = document.createElement("canvas").getContext("2d");
  if (canvas && style.color) {
    canvas.fillStyle = "#fff";
    // Comes back as "#rrggbb" however it is written. Black that lets a little through is as dark here.
    canvas.fillStyle = style.color.replace(/(rgba.*), .*\)/, "$1)");
    const parts = canvas.fillStyle.match(/[\da-f]{2}/g) ?? [];
    const [red = 1, green = 1, blue = 1] = parts.map((part) => (Number.parseInt(part, 16) / 255) ** 2.2);
    if (canvas.fillStyle.startsWith("#") && 0.21 * red + 0.72 * green + 0.07 * blue < DARKEST) {
      style.removeProperty("color");
    }
  }
}

/**
 * Makes HTML from outside harmless, whatever it is, in a document where nothing loads and nothing runs. What comes out
 * can be written into the page, and stays the same when it comes through here again.
 */
export function sanitizeHtml(html: string, allowed: AllowedHtml): string {
  return purifier.sanitize(html, {
    ALLOWED_TAGS: Object.keys(allowed),
    ALLOWED_ATTR: [],
    ADD_ATTR: (attribute, tag) => allowed[tag]?.includes(attribute) ?? false,
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
    ALLOWED_URI_REGEXP: ADDRESS,
  });
}
