import { type AllowedHtml, sanitizeHtml } from "../sanitize-html";
import type { ControlSet } from "./control-set";

const ALLOWED: AllowedHtml = {
  a: ["class", "style", "href", "title", "target"],
  p: ["class", "style"],
  br: ["class", "style"],
  b: ["class", "style"],
  span: ["class", "style"],
};

/** For widgets that show texts which the operator writes with bold words and links. */
export const serverHtml: ControlSet = {
  shared: { params: { widgetsHtmlXssFilter: { process: (html) => sanitizeHtml(html, ALLOWED) } } },
};

declare module "../../runtime/names/params" {
  interface Params {
    widgetsHtmlXssFilter: { process(html: string): string };
  }
}
