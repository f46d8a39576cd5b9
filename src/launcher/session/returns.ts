import type { PokerWidgetClientController } from "./client-controller";

/**
 * Where games take the place of our page, the browser may show it again as it was left, with the money of a player who has
 * signed out since. So the native client is asked anew who plays, and until it has said so nobody can see or press anything.
 */
export function followReturns(session: PokerWidgetClientController, sayReady: () => void): void {
  const cover = document.createElement("div");
  // What stands behind it may be the former player's.
  cover.className = "poker-widget-spinner";
  cover.style.cssText = "position: fixed; inset: 0; z-index: 99999; background: Canvas";
  const stop = (event: Event) => {
    event.preventDefault();
    event.stopImmediatePropagation();
  };
  const setCovered = (isCovered: boolean) => {
    if (isCovered) {
      document.body.append(cover);
      addEventListener("keydown", stop, true);
    } else {
      cover.remove();
      removeEventListener("keydown", stop, true);
    }
  };
  // Others may hear of the return before this page does, and ask for what is new.
  addEventListener("pagehide", ({ persisted }) => {
    if (persisted && !session.isGone) {
      setCovered(true);
      session.doubtSession();
    }
  });
  addEventListener("pageshow", async ({ persisted }) => {
    if (persisted && !session.isGone) {
      setCovered(true);
      session.doubtSession();
      sayReady();
      await session.whenNamed();
      setCovered(false);
      session.pokerWidgetSend("on-rendered");
    }
  });
}
