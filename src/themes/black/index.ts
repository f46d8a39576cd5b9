import { createBlackTable } from "../tables/black";
import { ThemeEntry } from "../theme-entry";
import components from "./components.scss?inline";
import widgets from "./widgets.scss?inline";

export { createBlackTable };

export class BlackPhoneWidgetsThemeEntry extends ThemeEntry {
  constructor() {
    super(createBlackTable("phone"), "black", { components, widgets });
  }
}

export class BlackTabletWidgetsThemeEntry extends ThemeEntry {
  constructor() {
    super(createBlackTable("tablet"), "black", { components, widgets });
  }
}
