/** What no first picture needs: the page fetches it when it has been drawn. */
export { registerRareServices } from "./launcher/core/rare-services";
export { checkSettings } from "./launcher/start/check-settings";
export { default as skin } from "./themes/skin/later";
