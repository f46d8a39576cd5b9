/** What the page runs on. Settings of a widget may be nested under these names, to hold on such devices alone. */
export type DesignType = "WEB" | "TABLET" | "PHONE";

declare module "./params" {
  interface Params {
    designType: DesignType;
  }
}
