import createPurifier from "dompurify";

/**
 * The tags that may stay, each with its attributes. Of other tags only the text stays. With "https-src" in place of "src" a
 * picture has to come by https.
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

purifier.addHook("afterSanitizeAttributes", (element) => {
  // A link that looks like a button of ours would promise what only ours do.
  for (const name of [...element.classList].filter((name) => /button/i.test(name))) {
    element.classList.remove(name);
  }
  if (element.hasAttribute("style")) {
    keepTextStyle(element as HTMLElement);
  }
  if (element.hasAttribute("target")) {
    // Otherwise the page in the new window could send this one to another address.
    element.setAttribute("rel", "noopener");
  }
});

function keepTextStyle({ style }: HTMLElement): void {
  for (const name of [...style]) {
    const isMargin = name.startsWith("margin") && Number.parseFloat(style.getPropertyValue(name)) >= 0;
    if (!isMargin && !TEXT_STYLE.test(name)) {
      style.removeProperty(name);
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
