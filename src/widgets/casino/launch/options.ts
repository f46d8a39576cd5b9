import type { ScopeAccess } from "../../../runtime/registry-access";

/** What the casino's web API calls the player's device. */
export type DeviceType = "desktop" | "mobile";

/**
 * Which currencies a casino widget offers: those of the player that can be used there, the site's own, or the one that the
 * player prefers.
 */
export type CasinoCurrencyMode = "none" | "default" | "preferred-or-default";

/** How a game is to be shown. Others are up to the script of a casino aggregator. */
export type LaunchStrategy = "redirect" | "iframe" | "detect" | "detect_device";

export function getDeviceType(page: ScopeAccess): DeviceType {
  return page.getParam("deviceDetector").mobile() ? "mobile" : "desktop";
}

declare module "../../../runtime/names/params" {
  interface Params {
    casinoCurrencyMode: CasinoCurrencyMode;
  }
}
