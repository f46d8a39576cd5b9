import { createBlueTable } from "../tables/blue";
import { ThemeEntry } from "../theme-entry";
import components from "./components.scss?inline";
import widgets from "./widgets.scss?inline";

export class ZorvekBluePhoneWidgetsThemeEntry extends ThemeEntry {
  constructor() {
    super(createBlueTable("phone"), "blue", { components, widgets });
  }
}

export class ZorvekBlueTabletWidgetsThemeEntry extends ThemeEntry {
  constructor() {
    super(createBlueTable("tablet"), "blue", { components, widgets });
  }
}
