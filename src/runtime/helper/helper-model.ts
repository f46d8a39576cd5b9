import type { DeviceLabel } from "../device/device-label";
import { PageHelper } from "./page-helper";

/** The page's utilities in one object without a state, found by everybody as the param "helperModel". */
export class HelperModel extends PageHelper {
  /** The cookie that remembers, until the browser is closed, as whom an outside service knows this device. */
  readonly _fingerprintCId = "_fpId";

  /** Says on which device the player is. What finds that out is fetched when somebody first asks. */
  async generateDeviceLabel(): Promise<DeviceLabel> {
    const { DeviceLabeller } = await import("../device/device-label");
    return new DeviceLabeller(this._fingerprintCId).generate();
  }
}

declare module "../names/params" {
  interface Params {
    helperModel: HelperModel;
  }
}
