import { fonts } from "./fonts";
import icons from "./icons.scss?inline";
import popupScreen from "./popup-screen.scss?inline";
import widgets from "./widgets.scss?inline";

/** The sheets that every page begins with, whatever its theme. */
export const skin: Readonly<Record<string, string>> = { fonts, icons, popupScreen, widgets };
