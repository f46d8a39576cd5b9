import { type AllowedHtml, sanitizeHtml } from "../../sanitize-html";
import type { ControlSet } from "../control-set";
import { ServerHtml } from "./server-html";
import styles from "./server-html.scss?inline";

const LOOKS = ["class", "style"];

/** A line with bold words and links, such as the label of a field. */
const LINE: AllowedHtml = {
  a: [...LOOKS, "href", "title", "target"],
  p: LOOKS,
  br: LOOKS,
  b: LOOKS,
  span: LOOKS,
};

const FORMATS =
  "blockquote div em h1 h2 h3 h4 h5 h6 hr i li ol s small strong sub sup table tbody td th thead tr u ul".split(" ");

/** A text with headings, lists, tables and pictures, such as the description of a promotion. */
export const ARTICLE: AllowedHtml = {
  ...LINE,
  ...Object.fromEntries(FORMATS.map((tag) => [tag, [...LOOKS, "colspan", "rowspan"]])),
  img: [...LOOKS, "src", "alt", "width", "height"],
};

/** For widgets that show texts which the operator writes with markup. */
export const serverHtml: ControlSet = {
  params: { ServerHtml },
  shared: { params: { widgetsHtmlXssFilter: { process: (html, allowed = LINE) => sanitizeHtml(html, allowed) } } },
  styles: { "server-html": styles },
};

declare module "../../../runtime/names/params" {
  interface Params {
    widgetsHtmlXssFilter: { process(html: string, allowed?: AllowedHtml): string };
  }
}
