/*
 * Checks the device label from its parts up to the whole: the hash, the cipher, the reading of
 * user agents, and then the label with and without an outside service. Cookies live in a map that
 * is emptied before each test, while parameters and the operator's service loader are set step by
 * step within a test. The order of the steps in the last test therefore matters, since each one
 * builds on the cookie or token left by the one before.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { operator } from "#operator";
import { Facade } from "../facade/facade";
import { HelperModel } from "../helper/helper-model";
import { decipher, encipher } from "./cipher";
import { describeDevice } from "./device-description";
import { murmurHash } from "./murmur-hash";

const cookies = new Map<string, string>();

beforeEach(() => {
  cookies.clear();
  Facade.instance().registerParam("cookie", {
    get: (name: string) => cookies.get(name),
    set: (name: string, value: string) => cookies.set(name, value),
  });
});

test("the hash is the one that everybody knows", () => {
  // Apart from the empty one, the texts have 5, 25 and 44 characters. None fills whole blocks of
  // 16 bytes, so a remainder of 5, 9 or 12 bytes is hashed each time.
  const hashes = {
    "": "00000000000000000000000000000000",
    hello: "cbd8a7b341bd9b025b1e906a48ae1d19",
    "19 Jan 2038 at 3:14:07 AM": "b89e5988b737affc664fc2950231b2cb",
    "The quick brown fox jumps over the lazy dog.": "cd99481f9ee902c9695da1a38987b6e7",
  };
  expect(Object.keys(hashes).map(murmurHash)).toEqual(Object.values(hashes));
});

test("a text is read only with its phrase", async () => {
  const first = await encipher("é_1", "phrase");
  // Every call draws a new salt, so equal texts with equal phrases still give different results.
  expect(await encipher("é_1", "phrase")).not.toBe(first);
  expect(await decipher(first, "phrase")).toBe("é_1");
  // AES-GCM verifies what it deciphers: a key from another phrase makes it reject instead of
  // returning garbage.
  await expect(decipher(first, "other")).rejects.toThrow();
});

// The rows hold names that contradict each other, so they depend on the order of the patterns. The
// first contains Chrome and Safari too, but Edge is tried before them; Android is tried before
// Linux, and the iPhone before the "Mac OS X" that it also mentions. An iPhone without "Version/"
// matches no browser at all.
test.each([
  [
    "Mozilla/5.0 (Windows NT 6.1; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/109.0.0.0 Safari/537.36 Edg/109.0.1",
    "windows 6.1 edge 109.0.1",
  ],
  [
    "Mozilla/5.0 (Linux; Android 13; Pixel 7 Build/TQ3A; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/120.0 Mobile Safari/537.36",
    "android 13 chrome 120.0",
  ],
  [
    "Mozilla/5.0 (Linux; U; Android 9; en-US; M1) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/78.0 UCBrowser/13.4.0 Mobile Safari/537.36",
    "android 9 uc 13.4.0",
  ],
  [
    "Mozilla/5.0 (iPhone; CPU iPhone OS 15_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/15.5 Mobile/15E148 Safari/604.1",
    "ios 15.5 safari 15.5",
  ],
  [
    "Mozilla/5.0 (iPhone; CPU iPhone OS 15_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148",
    "ios 15.5",
  ],
  [
    "Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0 Safari/537.36 OPR/106.0",
    "macosx 10.15.7 opera 106.0",
  ],
  ["Mozilla/5.0 (X11; Linux x86_64; rv:120.0) Gecko/20100101 Firefox/120.0", "linux  firefox 120.0"],
  ["Mozilla/5.0 (Windows NT 6.3; Trident/7.0; rv:11.0) like Gecko", "windows 6.3 ie 11.0"],
])("%s", (userAgent, expected) => {
  const { os, browser } = describeDevice(userAgent);
  // A system without a version adds an empty part, which is why "linux  firefox" is expected with
  // two spaces.
  expect([os, browser].flatMap((program) => (program ? [program.name, program.fullVersion] : [])).join(" ")).toBe(
    expected,
  );
});

test("a device has a label of its own", async () => {
  const helper = new HelperModel();
  vi.spyOn(screen, "width", "get").mockReturnValue(360.2);
  vi.spyOn(screen, "height", "get").mockReturnValue(800);
  // Runs even when an expectation fails, so the faked screen does not reach the next test.
  onTestFinished(() => {
    vi.restoreAllMocks();
  });
  const detector = { os: { name: "windows", fullVersion: "6.3" }, engine: { name: "x" } };
  Facade.instance().registerParam("detector", detector);
  const { deviceLabel, data } = await helper.generateDeviceLabel();
  expect(data.device_id).toMatch(/^[\da-f]{32}$/);
  // Version 6.3 is translated to 8.1, and 360.2 is rounded and put after the longer side. Empty
  // fields such as `mac` and the browser are left out.
  expect(deviceLabel).toBe(`platform=H;os=W;os_ver=8.1;device_id=${data.device_id};res=800x360`);

  Facade.instance().registerParam("detector", { ...detector, browser: { name: "other", fullVersion: "1.2" } });
  const other = await helper.generateDeviceLabel();
  // An unknown browser has no letter, so its field drops out while the version stays. Its name is
  // part of what is hashed, which gives the device another id.
  expect(other.deviceLabel).toMatch(/;res=800x360;browser_ver=1\.2$/);
  expect(other.data.device_id).not.toBe(data.device_id);
});

test("an outside service is asked once for each device and session", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  onTestFinished(() => {
    operator.loadDeviceService = undefined;
    vi.restoreAllMocks();
  });
  // A new model for each call leaves the cookie as the only memory of an earlier answer. An id of
  // 32 characters is the hash of our own, reported as "own" because its value depends on the
  // machine.
  const identify = async () => {
    const { device_id, confidence_score } = (await new HelperModel().generateDeviceLabel()).data;
    return [device_id.length === 32 ? "own" : device_id, confidence_score];
  };
  // Empties the log as it reads, so each check sees only the messages since the last one.
  const takeLog = () => log.mock.calls.splice(0).flat();
  const get = vi.fn(async () => ({ visitorId: "visitor-1", confidence: { score: 0.9 } }));
  const load = vi.fn(async () => ({ get }));
  operator.loadDeviceService = load;
  expect([await identify(), load.mock.calls]).toEqual([["own", undefined], []]);

  Facade.instance().registerParam("fpToken", "t");
  // Two labels but one call of the loader: the second answer comes from the cookie. Without a
  // region the options hold the token alone.
  expect([await identify(), await identify(), load.mock.calls]).toEqual([
    ["visitor-1", 0.9],
    ["visitor-1", 0.9],
    [[{ token: "t" }]],
  ]);

  // A cookie of another device is none of ours; a damaged one is told.
  const cookie = cookies.get("_fpId") as string;
  // The first five characters name the device openly. The rest is decoded from Base64 first, since
  // the id could not be seen in that form anyway.
  expect(atob(cookie.slice(5))).not.toContain("visitor-1");
  // No hash begins with dashes, so the cookie counts as foreign: it is skipped without a message
  // and the service is asked again, now with the region.
  cookies.set("_fpId", `-----${cookie.slice(5)}`);
  Facade.instance().registerParam("fpRegion", "eu");
  expect([await identify(), load.mock.lastCall, takeLog()]).toEqual([
    ["visitor-1", 0.9],
    [{ token: "t", region: "eu" }],
    [],
  ]);
  // The owner still fits, but the four characters after it encode the first three bytes of the
  // salt. Another salt means another key, so deciphering fails, is logged, and leads to the third
  // call of the loader.
  cookies.set("_fpId", `${cookie.slice(0, 5)}AAAA${cookie.slice(9)}`);
  expect([await identify(), load.mock.calls.length]).toEqual([["visitor-1", 0.9], 3]);
  expect(takeLog()).toEqual([expect.stringMatching(/^FP : /)]);

  // Without a secure page there is no cipher.
  vi.spyOn(crypto, "subtle", "get").mockReturnValue(undefined as never);
  cookies.clear();
  // The answer is still used, but it is not stored, as it could not be enciphered.
  expect([await identify(), cookies.size, takeLog()]).toEqual([["visitor-1", 0.9], 0, []]);
  get.mockRejectedValueOnce(new Error("offline"));
  // When the service fails, the label falls back on the hash and has no score. "FP:" marks a
  // failed request, "FP :" an unreadable cookie.
  expect([await identify(), takeLog()]).toEqual([["own", undefined], ["FP: offline"]]);
  operator.loadDeviceService = undefined;
  expect([await identify(), takeLog()]).toEqual([["own", undefined], ["FP: The operator names no service"]]);
});
