import { getOpener } from "../../shared/window-opener";
import { type GameLaunch, LaunchStrategy } from "./options";

/** What starts a game, for us and for the aggregator's script. */
export interface LaunchRequest {
  /** The id of the element for the game's frame. */
  target_element: string;
  launch_options: Pick<GameLaunch, "strategy" | "game_url"> & Partial<GameLaunch>;
}

/** Shows games by the strategies that need nobody else. An operator may have another one. */
export class CasinoLauncher {
  /** Gives true for a game in a window of its own, and false for one in a frame. A strategy of others gives an error. */
  async startGame({ target_element, launch_options }: LaunchRequest): Promise<boolean | Error> {
    const element = document.getElementById(target_element);
    if (!element) {
      throw new Error(`No element with id '${target_element}' found`);
    }
    switch (launch_options.strategy) {
      case LaunchStrategy.REDIRECT:
        return this.open(launch_options.game_url);
      case LaunchStrategy.IFRAME:
        return this.createIframe(element, launch_options.game_url);
      case LaunchStrategy.DETECT:
        return this.detectLaunchTypeDeprecated(element, launch_options);
      case LaunchStrategy.DETECT_DEVICE:
        return this.detectDeviceDeprecated(element, launch_options);
      default:
        return new Error("Unexpected launch strategy");
    }
  }

  /** Some web views open the window and say that they have not. */
  open(url = ""): true {
    window.open.call(getOpener(), url, "_blank");
    return true;
  }

  createIframe(element: Element, url = ""): false {
    const frame = document.createElement("iframe");
    frame.src = url;
    frame.setAttribute("allowfullscreen", "true");
    element.replaceChildren(frame);
    return false;
  }

  /** As the games' providers understand it: a tablet may say that it is a desktop. */
  isMobileDeprecated(): boolean {
    return /android|webos|iphone|ipad|ipod|blackberry|iemobile|opera mini/i.test(navigator.userAgent);
  }

  detectLaunchTypeDeprecated(element: Element, { game_url }: LaunchRequest["launch_options"]): boolean {
    return this.isMobileDeprecated() ? this.open(game_url) : this.createIframe(element, game_url);
  }

  detectDeviceDeprecated(element: Element, { mobile_url, desktop_url }: LaunchRequest["launch_options"]): boolean {
    return this.isMobileDeprecated() ? this.open(mobile_url) : this.createIframe(element, desktop_url);
  }
}
