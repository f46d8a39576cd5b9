import { operator } from "#operator";
import { withRegistry } from "../registry-access";
import { decipher, encipher } from "./cipher";
import { getDeviceComponents } from "./device-components";
import { type DeviceDescription, describeDevice } from "./device-description";
import { murmurHash } from "./murmur-hash";

const SYSTEM_LETTERS: Record<string, string> = { windows: "W", android: "A", ios: "I", macosx: "M", linux: "L" };

const BROWSER_LETTERS: Record<string, string> = {
  ie: "I",
  edge: "E",
  chrome: "C",
  firefox: "F",
  opera: "O",
  safari: "S",
  uc: "U",
};

/** Windows by the numbers that browsers give it. */
const WINDOWS_VERSIONS: Record<string, string> = { "6.1": "7", "6.2": "8", "6.3": "8.1" };

/** The fields of a device's label, in its order. */
export interface DeviceData {
  /** "H" for a page. */
  platform: string;
  os: string;
  os_ver: string;
  device_id: string;
  /** No page knows it. */
  mac: string;
  /** In device pixels, the longer side first. */
  res: string;
  browser: string;
  browser_ver: string;
  confidence_score?: number;
}

export interface DeviceLabel {
  deviceLabel: string;
  data: DeviceData;
}

/** The device as an outside service knows it, and how sure the service is. */
interface Visitor {
  id?: string;
  score?: number;
}

/** Stands between id and score in the cookie. */
const MARKER = "visitor";

const messageOf = (error: unknown) => (error instanceof Error ? error.message : String(error));

/** Says on which device the player is, for whoever looks after the safety of accounts. */
export class DeviceLabeller extends withRegistry(Object) {
  constructor(readonly cookieName: string) {
    super();
  }

  async generate(): Promise<DeviceLabel> {
    const device = this.getParam("detector") ?? describeDevice(navigator.userAgent);
    const hash = murmurHash(getDeviceComponents(device).join(""));
    const token = this.getParam("fpToken");
    const visitor = (token && ((await this.readVisitor(hash)) ?? (await this.askVisitor(hash, token)))) || {};
    const { os, browser } = device;
    const data: DeviceData = {
      platform: "H",
      os: SYSTEM_LETTERS[os.name] ?? "",
      os_ver: (os.name === "windows" && WINDOWS_VERSIONS[os.fullVersion]) || os.fullVersion,
      device_id: visitor.id || hash,
      mac: "",
      res: [screen.width, screen.height]
        .map((side) => Math.round(side * devicePixelRatio))
        .sort((a, b) => b - a)
        .join("x"),
      browser: BROWSER_LETTERS[browser?.name ?? ""] ?? "",
      browser_ver: browser?.fullVersion ?? "",
      confidence_score: visitor.score,
    };
    const fields = Object.entries(data).filter(([, value]) => value);
    return { deviceLabel: fields.map((field) => field.join("=")).join(";"), data };
  }

  /** What the service said earlier in this session of the browser; nothing when that was on another device. */
  private async readVisitor(hash: string): Promise<Visitor | undefined> {
    const { owner, phrase } = getCookieKeys(hash);
    try {
      const cookie = crypto.subtle && this.getParam("cookie").get(this.cookieName);
      const content = cookie?.startsWith(owner) && cookie.slice(owner.length);
      const [id, marker, score] = content ? (await decipher(content, phrase)).split("_") : [];
      return marker === MARKER && (id || score) ? { id, score: score ? Number(score) : undefined } : undefined;
    } catch (error) {
      console.error(`FP : ${messageOf(error)}`);
      return undefined;
    }
  }

  private async askVisitor(hash: string, token: string): Promise<Visitor> {
    const visitor: Visitor = {};
    try {
      if (!operator.loadDeviceService) {
        throw new Error("The operator names no service");
      }
      const region = this.getParam("fpRegion");
      const service = await operator.loadDeviceService({ token, ...(region && { region }) });
      const { visitorId, confidence } = await service.get();
      visitor.id = visitorId;
      visitor.score = confidence?.score;
      if (crypto.subtle) {
        const { owner, phrase } = getCookieKeys(hash);
        const content = await encipher([visitorId, MARKER, confidence?.score].join("_"), phrase);
        this.getParam("cookie").set(this.cookieName, owner + content);
      }
    } catch (error) {
      console.error(`FP: ${messageOf(error)}`);
    }
    return visitor;
  }
}

/** The cookie says openly to which device it belongs, and only that device can read the rest. */
function getCookieKeys(hash: string) {
  return { owner: hash.slice(0, 5), phrase: hash.slice(5, 11) };
}

declare module "../names/params" {
  interface Params {
    /** The device as somebody has found it out already. */
    detector?: DeviceDescription;
    /** Access to an outside service that knows devices; without the token it is not asked. */
    fpToken?: string;
    fpRegion?: string;
  }
}
