/*
 * Bundles the ServerHtml component, its style sheet and the shared markup filter into one control
 * set. A caller of the filter that names no allowed tags gets LINE, so headings, lists and
 * pictures need a wider list.
 */
import { type AllowedHtml, sanitizeHtml } from "../../sanitize-html";
import type { ControlSet } from "../control-set";
import { LINE } from "./allowed-html";
import { ServerHtml } from "./server-html";
import styles from "./server-html.scss?inline";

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
