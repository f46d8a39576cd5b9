import type { ScopeAccess } from "../../../runtime/registry-access";

/** What a game's own page posts to the pages around it: the player wants to leave, or its session is over. */
export function readGameMessage(data: unknown): "back" | "session-over" | undefined {
  if (typeof data !== "string" || !/msg|casinoGame/.test(data)) {
    return undefined;
  }
  try {
    const { msg, msg_type, casinoGame, type } = Object(JSON.parse(data));
    if (msg === "close_game" && msg_type) {
      return "back";
    }
    return casinoGame && type === "onSessionRefresh" ? "session-over" : undefined;
  } catch (error) {
    logger.error("pw:casino-game", error);
    return undefined;
  }
}

/** A game also goes back by leading its frame to a page of ours whose address says so. One of another origin cannot be read. */
export function hasGoneBack(page: ScopeAccess, frame?: HTMLIFrameElement | null): boolean {
  try {
    return frame?.contentWindow?.location.hash === `#${page.getParam("backLocationHash")}`;
  } catch {
    return false;
  }
}
