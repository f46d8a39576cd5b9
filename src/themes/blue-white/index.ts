/*
 * Offers the blue-white theme for phones and for tablets. Both entries take the table of the blue
 * theme and differ from it by their name and sheets; the icon sheet is imported when the loader is
 * called.
 */
import { createBlueTable } from "../tables/blue";
import { ThemeEntry } from "../theme-entry";
import components from "./components.scss?inline";
import widgets from "./widgets.scss?inline";

const loadIcons = () => import("./icons.scss?inline");

export class ZorvekBlueWhitePhoneWidgetsThemeEntry extends ThemeEntry {
  constructor() {
    super(createBlueTable("phone"), "blue_white", { components, widgets }, loadIcons);
  }
}

export class ZorvekBlueWhiteTabletWidgetsThemeEntry extends ThemeEntry {
  constructor() {
    super(createBlueTable("tablet"), "blue_white", { components, widgets }, loadIcons);
  }
}
