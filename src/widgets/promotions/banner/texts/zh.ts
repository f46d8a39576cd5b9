/*
 * Chinese label of the banner's button, under the key `slide.tsx` requests.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-read-more": "阅读更多",
} satisfies TextTable;
