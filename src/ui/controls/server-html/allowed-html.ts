import type { AllowedHtml } from "../../sanitize-html";

const LOOKS = ["class", "style", "light-color"];

/** A line with bold words and links, such as the label of a field. */
export const LINE: AllowedHtml = {
  a: [...LOOKS, "href", "title", "target"],
  p: LOOKS,
  br: LOOKS,
  b: LOOKS,
  span: LOOKS,
};

const FORMATS =
  "blockquote dd div dl dt em h1 h2 h3 h4 h5 h6 hr i li ol s small strong sub sup table tbody td th thead tr u ul".split(
    " ",
  );

/** A text with headings, lists, tables and pictures, such as the description of a promotion. */
export const ARTICLE: AllowedHtml = {
  ...LINE,
  ...Object.fromEntries(FORMATS.map((tag) => [tag, [...LOOKS, "colspan", "rowspan"]])),
  img: [...LOOKS, "https-src", "alt", "width", "height"],
};
