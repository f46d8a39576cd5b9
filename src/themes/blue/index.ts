/*
 * Offers the blue theme for phones and for tablets. The device changes only the table; the name,
 * the two sheets and the loader that imports the icon sheet on demand are the same.
 */
import { createBlueTable } from "../tables/blue";
import { ThemeEntry } from "../theme-entry";
import components from "./components.scss?inline";
import widgets from "./widgets.scss?inline";

const loadIcons = () => import("./icons.scss?inline");

export class ZorvekBluePhoneWidgetsThemeEntry extends ThemeEntry {
  constructor() {
    super(createBlueTable("phone"), "blue", { components, widgets }, loadIcons);
  }
}

export class ZorvekBlueTabletWidgetsThemeEntry extends ThemeEntry {
  constructor() {
    super(createBlueTable("tablet"), "blue", { components, widgets }, loadIcons);
  }
}
