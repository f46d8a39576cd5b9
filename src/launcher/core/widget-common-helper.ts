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

  /** Whether a form that is sent there may have the session's token in it. */
  isTrusted(address: string): boolean {
    const session = this.getPokerWidgetClientModel()!;
    const isWebApi = new URL(session.getWebApiUrl(), location.href).origin === new URL(address).origin;
    return (
      isWebApi || this.getParam("helperModel").isAddressTrusted(address, session.getLobbyOptions()?.clientTrustedHosts)
    );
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
