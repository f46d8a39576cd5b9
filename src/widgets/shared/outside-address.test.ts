import { expect, test } from "vitest";
import type { RegistryAccess, ScopeAccess } from "../../runtime/registry-access";
import { addSession, checkAddress, type Place } from "./outside-address";

const isOpened = (address: string, place: Place): boolean => {
  try {
    return Boolean(checkAddress({ getLocalizedString: (key: string) => key } as RegistryAccess, address, place));
  } catch {
    return false;
  }
};

test("windows open pages and apps, but nothing that runs here, lies on the device or commands the client", () => {
  const opened = ["https://pay.example/", "bank://pay", "intent://pay#Intent;scheme=bank;package=a.bank;end"];
  // Case, a leading blank and percent signs must not hide a scheme: "%50oker" is read as "Poker"
  // and compared in lower case. The last address names two schemes, and one refused scheme is
  // enough.
  const refused = [
    " JavaScript:alert()",
    "data:text/html,paid",
    "content://media/1",
    "POKER://show-login",
    "intent://show-login#Intent;scheme=poker;end",
    "intent://show-login#Intent;scheme=bank;scheme=%50oker;end",
  ];
  expect(opened.filter((address) => !isOpened(address, "window"))).toEqual([]);
  expect(refused.filter((address) => isOpened(address, "window"))).toEqual([]);
  // A frame takes only web addresses, so the first opened one is left out here.
  expect([...opened.slice(1), ...refused].filter((address) => isOpened(address, "frame"))).toEqual([]);
});

test("an address gets what it does not name in its query, whatever its host and path are called", () => {
  // Gives back the names it was asked to add, so each result lists what the address lacked.
  const buildURL = (_address: string, params: object) => Object.keys(params).join();
  const page = {
    getWidgetsScopeParam: () => ({ buildURL }),
    getWidgetsScopeModel: () => undefined,
    getLocalizationModel: () => undefined,
  } as unknown as ScopeAccess;
  // In the second address "author" is another name, "auth" a mere value, and "#locale=1" is cut
  // off, so all three are missing. A name without a value still counts as given.
  const cases = {
    "https://channel.example/oauth/locale": "auth,channel,locale",
    "https://pay.example/?author=7&to=auth#locale=1": "auth,channel,locale",
    "https://pay.example/?locale&auth=": "channel",
    "https://pay.example/#/page?channel=web": "auth,locale",
  };
  expect(Object.keys(cases).map((address) => addSession(page, address))).toEqual(Object.values(cases));
});
