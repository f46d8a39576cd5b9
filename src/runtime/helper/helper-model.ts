import type { DeviceLabel } from "../device/device-label";
import { MarkupHelper } from "./markup-helper";

const DAY_MS = 86_400_000;

/**
 * All of the page's utilities. No widget of ours needs those that `PageHelper` has not: they come after the first picture,
 * and then this is the param "helperModel".
 */
export class HelperModel extends MarkupHelper {
  /** The cookie that remembers, until the browser is closed, as whom an outside service knows this device. */
  readonly _fingerprintCId = "_fpId";

  /** Says on which device the player is. What finds that out is fetched when somebody first asks. */
  async generateDeviceLabel(): Promise<DeviceLabel> {
    const { DeviceLabeller } = await import("../device/device-label");
    return new DeviceLabeller(this._fingerprintCId).generate();
  }

  getFileNameFromUrl(address: string): string {
    const [path = ""] = address.split("?", 1);
    return path.slice(path.lastIndexOf("/") + 1);
  }

  /** The address of a file as of this build, so that no older copy of it is taken; a list is changed in place. */
  version<T>(path: T): T {
    if (Array.isArray(path)) {
      path.forEach((item, index) => {
        path[index] = this.version(item);
      });
    }
    return typeof path === "string" ? (`${path}?${this.getParam("buildHash") ?? ""}` as T) : path;
  }

  async loadAppJSONFile(address: string): Promise<unknown> {
    const answer = await fetch(address);
    // Files of a native application come without a status.
    if (answer.status >= 400) {
      throw new Error(`${address}: ${answer.status}`);
    }
    return answer.json();
  }

  daysEqual(a: Date, b: Date): boolean {
    return a.toDateString() === b.toDateString();
  }

  daysToMilliseconds(days: number): number {
    return days * DAY_MS;
  }
}

declare module "../names/params" {
  interface Params {
    buildHash?: string;
  }
}
