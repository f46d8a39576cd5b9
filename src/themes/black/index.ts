/*
 * Offers the black theme for phones and for tablets. The two entries differ only in the device
 * that their table is built for; both share a loader that imports the icons and the rare looks
 * when called.
 */
import { createBlackTable } from "../tables/black";
import { ThemeEntry } from "../theme-entry";
import components from "./components.scss?inline";

const loadRest = () => import("./later");

export { createBlackTable };

export class BlackPhoneWidgetsThemeEntry extends ThemeEntry {
  constructor() {
    super(createBlackTable("phone"), "black", { components }, loadRest);
  }
}

export class BlackTabletWidgetsThemeEntry extends ThemeEntry {
  constructor() {
    super(createBlackTable("tablet"), "black", { components }, loadRest);
  }
}
