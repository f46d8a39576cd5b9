import type { ScopeAccess } from "../../../runtime/registry-access";

/** What the casino's web API calls the player's device. */
export type DeviceType = "desktop" | "mobile";

/**
 * Which currencies a casino widget offers: those of the player that can be used there, the site's own, or the one that the
 * player prefers.
 */
export type CasinoCurrencyMode = "none" | "default" | "preferred-or-default";

/** How a game is to be shown. */
export const LaunchStrategy = {
  /** In a new window. */
  REDIRECT: "redirect",
  /** In a frame. */
  IFRAME: "iframe",
  /** In a new window on phones and tablets, elsewhere in a frame. */
  DETECT: "detect",
  /** The same, with an address for each. */
  DETECT_DEVICE: "detect_device",
} as const;

export type LaunchStrategy = (typeof LaunchStrategy)[keyof typeof LaunchStrategy];

/** Others are up to the script of a casino aggregator. */
export const isLaunchStrategy = (strategy: string): strategy is LaunchStrategy =>
  (Object.values(LaunchStrategy) as string[]).includes(strategy);

/** What a game's session says of its start, in the words that the aggregator's script knows. All addresses are checked. */
export interface GameLaunch {
  /** A `LaunchStrategy`, the name of another one, or "" when the game has none. */
  strategy: string;
  game_url: string;
  mobile_url: string;
  desktop_url: string;
}

export function getDeviceType(page: ScopeAccess): DeviceType {
  return page.getParam("deviceDetector").mobile() ? "mobile" : "desktop";
}

declare module "../../../runtime/names/params" {
  interface Params {
    casinoCurrencyMode: CasinoCurrencyMode;
  }
}
