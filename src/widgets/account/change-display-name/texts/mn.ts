import type { TextTable } from "../../../../runtime/text/module-texts";

export default {
  "pw-cdn-title": "Харагдах нэр солих",
  "pw-cdn-display-name-label": "Харагдах нэр",
  "pw-cdn-save": "OK",
  "pw-cdn-cancel": "Цуцлах",
  "pw-cdn-request-failed": "Хүсэлтийг гүйцэтгэж чадсангүй",
  "pw-cdn-info": "Харагдах нэрээ оруулна уу. Дараа нь солих боломжгүй.",
} satisfies TextTable;
