import animations from "./animations.scss?inline";
import { fonts } from "./fonts";
import icons from "./icons.scss?inline";
import popupScreen from "./popup-screen.scss?inline";
import widgets from "./widgets.scss?inline";

/** The sheets that every page has from the start, whatever its theme. */
export const skin: Readonly<Record<string, string>> = { animations, fonts, icons, popupScreen, widgets };
