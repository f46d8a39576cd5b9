import { Facade } from "../../runtime/facade/facade";
import { ScopeUtil } from "../../runtime/scope-util";

let opener: HTMLIFrameElement | undefined;

/**
 * Windows with somebody else's page are opened out of an empty frame, where we hear what they report. Their opener is theirs
 * to lead to another address: if that were our page, the native client would tell the page in its place the session's token.
 *
 * Each player has a new one, so that no window of the former player reports to them. It has to stand there before the tap
 * that opens a window: browsers let no other frame do that.
 */
function renewOpener(): void {
  opener?.remove();
  opener = document.createElement("iframe");
  opener.hidden = true;
  document.body.append(opener);
  const frame = opener.contentWindow!;
  frame.addEventListener("message", (event) => {
    // Whoever knows our page can post something to its frames, too.
    if ((event.source as Window | null)?.opener === frame) {
      Facade.instance().sendNotification("WINDOW_MESSAGE", event.data, event);
    }
  });
}

/** Windows outlive the widget that has opened them, so it is not the widget that listens. */
function followPlayers(): void {
  const facade = Facade.instance();
  const event = ScopeUtil.getName(facade.getParam("pokerWidgetScopeName") as string, "POKER_WIDGET_PLAYER_ID_CHANGED");
  facade.removeNotificationListener(event, renewOpener);
  facade.addNotificationListener(event, renewOpener);
}

/** The frame's window. */
export function getOpener(): Window {
  followPlayers();
  if (!opener?.isConnected) {
    renewOpener();
  }
  return opener!.contentWindow!;
}
