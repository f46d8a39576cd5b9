/*
 * Armenian texts of the display name form. The label format sets the Armenian mark after the
 * label, not a colon.
 */
import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Փոխել մականունը",
  "pw-cdn-display-name-label": "Մականուն",
  "pw-cdn-label-format": "{0}՝",
  "pw-cdn-save": "Լավ",
  "pw-cdn-cancel": "Չեղարկել",
  "pw-cdn-request-failed": "Հարցումը չհաջողվեց",
  "pw-cdn-info": "Մուտքագրեք մականուն։ Հետո այն փոխել հնարավոր չի լինի։",
} satisfies TextTable;
