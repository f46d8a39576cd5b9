import { Facade } from "../../../runtime/facade/facade";
import { ScopeUtil } from "../../../runtime/scope-util";
import { ignoreSecondTap } from "../second-tap";

const withoutHash = (address: string) => address.split("#", 1)[0];

/** Has the native client open the link that was tapped, if it was one: here its page would take the place of ours. */
export function openLink(event: MouseEvent): void {
  const link = (event.target as Element).closest("a");
  if (!link) {
    return;
  }
  event.preventDefault();
  // The text may be the label of a box, which is not to be checked by this.
  event.stopPropagation();
  // A link to the page itself leads nowhere, and our address may hold what is nobody's business.
  if (link.href && withoutHash(link.href) !== withoutHash(location.href)) {
    const facade = Facade.instance();
    ignoreSecondTap(event, Boolean(facade.getParam("isTouchScreen")));
    const scope = facade.getParam("pokerWidgetScopeName") as string;
    facade.sendNotification(ScopeUtil.getName(scope, "OPEN_LINK"), { url: link.href });
  }
}
