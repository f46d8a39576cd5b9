import type { Props } from "../../runtime/names/host-messages";
import { BaseWidgetScopeHelper } from "../util/base-widget-scope-helper";

/** What widgets need of the operator's settings and of the device. */
export class WidgetCommonHelper extends BaseWidgetScopeHelper {
  /** An address with params, of which the session's go to trusted hosts alone. The operator's settings name those. */
  buildURL(url: string, params: Props = {}): string {
    const options = this.getPokerWidgetClientModel()?.getLobbyOptions();
    if (!options) {
      throw new Error("Lobby options not defined");
    }
    return this.getParam("helperModel").buildTrustedURL(url, params, {
      trustedHosts: options.clientTrustedHosts,
    });
  }

  /**
   * Whether a form that is sent there may have the session's token in it, and whether its answer is believed. Other than for
   * links, hosts that nobody has named are never trusted.
   */
  isTrusted(address: string): boolean {
    const session = this.getPokerWidgetClientModel()!;
    const own = [session.getWebApiUrl(), ""].map((url) => new URL(url, location.href).hostname);
    const named = session.getLobbyOptions()?.clientTrustedHosts ?? [];
    return this.getParam("helperModel").isAddressTrusted(address, [...own, ...named]);
  }

  getPokerWidgetClientModel() {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  }

  /** Whether pictures may come as WebP. One pixel tells as much as a picture, and tells it sooner. */
  canUseWebP(): boolean {
    const canvas = document.createElement("canvas");
    canvas.width = 1;
    canvas.height = 1;
    return Boolean(canvas.getContext("2d")) && canvas.toDataURL("image/webp").startsWith("data:image/webp");
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    widgetCommonHelper: WidgetCommonHelper;
  }
}
