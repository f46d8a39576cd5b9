/*
 * Checks in a real browser what the address form shows, what it refuses and what it saves. Most
 * tests open it for an account with chosen details, act as the player would, and compare the
 * recorded `PUT` requests with what should have been sent. The playground web API can also hold,
 * fail or break a request, or change the account meanwhile, which is how races and lost answers
 * are staged. Because that happens outside the page, tests wait for a visible sign of it before
 * they check that something did not happen.
 */
import { expect, inject, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { WebApiWorld } from "../../../../playground/web-api/client";
import { countryId } from "../../../../playground/web-api/data/countries";
import { launchPage } from "../../../../tests/launch-page";
import { openForm } from "../../../../tests/open-form";
import { getModel, notify } from "../../../../tests/open-session";
import { Facade } from "../../../runtime/facade/facade";
import { HelperModel } from "../../../runtime/helper/helper-model";
import { wait } from "../../../runtime/timing";
import { SESSION_CHANGE_TIME } from "../../../webapi/base-web-service";
import { PhoneNumber } from "../../shared/phone-number";

/**
 * Serves both as the filter for recorded requests and as the name of the request to disturb in
 * `setTroubles`.
 */
const SAVE = "PUT users/me";
const open = (options?: Parameters<typeof openForm>[1]) => openForm("change-address", options);

test("the player completes what the account lacks, and may not touch the rest", async () => {
  const { control, find, texts, press, fill, world, heard, whenReady } = await open({ playerId: 2 });
  expect(texts(".field-label")).toEqual([
    " * Country:",
    " * City:",
    " * Address:",
    " * Zip/Post Code:",
    "Phone Number:",
  ]);
  // The account has a country but no city, so only the city is open to editing.
  expect([control("countryId-field").disabled, control("city-field").disabled]).toEqual([true, false]);
  await press(".success-button");
  // Three messages, not four: the phone number has no star and may stay empty.
  expect(texts(".field-error")).toEqual(
    ["City", "Address", "Zip/Post Code"].map((name) => `"${name}" should not be empty`),
  );
  // The star is not part of the accessible name, and the error is tied to the input as its
  // description, so a screen reader reads both with the field.
  const city = page.elementLocator(control("city-field"));
  await expect.element(city).toHaveAccessibleName("City:");
  await expect.element(city).toHaveAccessibleDescription('"City" should not be empty');
  await userEvent.click(find(".city-field .field-label-text"));
  expect(document.activeElement).toBe(control("city-field"));

  await fill("city-field", "Pune");
  await fill("address-field", "7 Lake Road & Sons");
  await fill("zipCode-field", "411001");
  await userEvent.click(control("phoneNumber-field"));
  // Five of the ten digits. An optional number may be missing but not half typed, so this press is
  // refused. The other five are added to what stands there, which gives +91 98765 43210.
  await userEvent.keyboard("98765");
  await press(".success-button");
  expect(texts(".field-error")).toEqual(["“Phone Number” is incomplete or incorrect"]);
  await userEvent.click(control("phoneNumber-field"));
  await userEvent.keyboard("43210");
  await press(".success-button");
  // While the field is still enabled the expression is `false`, which is not "Pune", so the wait
  // goes on until the saved city is locked.
  await vi.waitFor(() => expect(control("city-field").disabled && control("city-field").value).toBe("Pune"));
  await whenReady();
  // Entries are compared instead of objects so that the order counts too. One item in the list
  // also shows that the two refused presses sent nothing.
  expect((await world.getRequests(SAVE)).map(({ fields }) => Object.entries(fields))).toEqual([
    [
      ["countryId", String(countryId("IN"))],
      ["city", "Pune"],
      ["address", "7 Lake Road & Sons"],
      ["zipCode", "411001"],
      ["phoneNumber", "+919876543210"],
    ],
  ]);
  expect(heard()).toEqual([expect.stringMatching(/^poker:\/\/on-complete\/\?id=2&.*&city=Pune&/)]);
  expect(texts(".field-error")).toEqual([]);
});

test("a landline that has no place in the field keeps nobody from saving their address", async () => {
  Facade.instance().registerParam("PokerWidgets--widget-change-address[allowEditingOfFilledFields]", true, 5);
  // The number is Irish like the country, but a landline. The test clicks into its field and
  // leaves without typing, which must not count as an edit that has to be valid.
  const details = { countryId: countryId("IE"), phoneNumber: "+35312345678", city: "" };
  const { control, fill, press, world } = await openForm("change-address", { details });
  await userEvent.click(control("phoneNumber-field"));
  await fill("city-field", "Cork");
  await press(".success-button");
  expect((await world.getRequests(SAVE, 1))[0]?.fields).toMatchObject({ city: "Cork" });
});

test.each([
  ["no country", 0],
  ["another country", countryId("DE")],
])("the browser fills in a form with %s", async (_, country) => {
  Facade.instance().registerParam("PokerWidgets--widget-change-address[allowEditingOfFilledFields]", true, 5);
  const details = { countryId: country, country: "", city: "", address: "", zipCode: "", phoneNumber: "" };
  const { root, press, world } = await open({ details });
  // The keys are the standard `autocomplete` tokens, by which a browser decides what to put where.
  const saved: Record<string, string> = {
    country: "United Kingdom",
    "address-level2": "Leeds",
    "street-address": "1 Mill Lane",
    "postal-code": "LS1 4AP",
    tel: "+44 7700 900123",
  };
  for (const field of root.querySelectorAll<HTMLInputElement>("[autocomplete]")) {
    const text = saved[field.autocomplete] ?? "";
    // Serves selects and inputs alike. For the country the option labelled "United Kingdom" gives
    // its value, while an input has no options and gets the text itself.
    field.value = [...field.querySelectorAll("option")].find(({ label }) => label === text)?.value ?? text;
    // Both events are sent and both bubble, as when a browser fills in a field, so it does not
    // matter which of them the form listens to.
    field.dispatchEvent(new InputEvent("input", { bubbles: true }));
    field.dispatchEvent(new Event("change", { bubbles: true }));
    // The page answers each field before the browser fills the next one.
    await new Promise((resolve) => setTimeout(resolve));
  }
  await press(".success-button");
  const [{ fields } = {}] = await world.getRequests(SAVE, 1);
  expect(fields).toEqual({
    countryId: String(countryId("GB")),
    city: "Leeds",
    address: "1 Mill Lane",
    zipCode: "LS1 4AP",
    phoneNumber: "+447700900123",
  });
});

test("a number that is shorter than others of its country is whole", async () => {
  const { control, texts, send, world } = await open({
    details: { countryId: countryId("DE"), phoneNumber: "", city: "" },
  });
  await userEvent.fill(control("city-field"), "Ulm");
  await userEvent.click(control("phoneNumber-field"));
  // The leading 0 is dialled only within the country and is not sent. That leaves 170123456, which
  // is one digit short. The 7 typed later makes 1701234567, sent as +491701234567.
  await userEvent.keyboard("0170 123456");
  // The command submits without a click, so the focus stays in the phone field and the 7 typed
  // next lands there.
  send("ok", { widgetType: "change-address" });
  await vi.waitFor(() => expect(texts(".field-error")).toHaveLength(1));
  await userEvent.keyboard("7");
  send("ok", { widgetType: "change-address" });
  const [{ fields } = {}] = await world.getRequests(SAVE, 1);
  expect(fields?.phoneNumber).toBe("+491701234567");
});

test("nothing is sent before the details are there, and then only what has been edited is kept", async () => {
  const { control, press, send, fill, world, whenReady, texts } = await open({
    playerId: 2,
    trouble: { kind: "held", request: "GET users/me" },
  });
  // Makes sure that the details have been asked for and are being held before the form is
  // submitted, both by the button and by the command.
  await world.getRequests("GET users/me", 1);
  await press(".success-button");
  send("ok", { widgetType: "change-address" });
  // The trouble is cleared before the release, so that later requests for the details are not held
  // as well.
  await world.setTroubles();
  await world.release();
  await whenReady();
  expect([await world.getRequests(SAVE), texts(".field-error")]).toEqual([[], []]);

  await fill("city-field", "P");
  await fill("zipCode-field", "4");
  // The account gets a city and an address but no zip code. The typed "P" therefore gives way to
  // "Mumbai", while the typed "4" stays.
  await world.change({ players: { 2: { details: { city: "Mumbai", address: "1 Sea Road" } } } });
  send("update-user-details");
  await vi.waitFor(() => expect(control("address-field").value).toBe("1 Sea Road"));
  // The city is fixed now: half a word would stay there for ever.
  expect([control("city-field").value, control("zipCode-field").value]).toEqual(["Mumbai", "4"]);
});

test("who moves keeps their number until they type another one", async () => {
  Facade.instance().registerParam("PokerWidgets--widget-change-address[allowEditingOfFilledFields]", true, 5);
  const details = { countryId: countryId("US"), phoneNumber: "+12025550143" };
  const { control, press, send, world, whenReady } = await open({ details });
  const number = () => control("phoneNumber-field").value;
  await userEvent.selectOptions(control("countryId-field"), "India");
  // An American number does not fit India's format, so it is shown bare. Back in the United States
  // it is written as +1 (202) 555-0143.
  await vi.waitFor(() => expect(number()).toBe("+12025550143"));
  await world.change({ players: { 1: { details: { city: "Boston" } } } });
  send("update-user-details");
  // The new city proves that the fresh details have arrived. Without this wait the next check
  // could pass before anything had a chance to overwrite the number.
  await vi.waitFor(() => expect(control("city-field").value).toBe("Boston"));
  expect(number()).toBe("+12025550143");
  // Nobody new may register there.
  await userEvent.selectOptions(control("countryId-field"), "United States");
  await vi.waitFor(() => expect(number()).toBe("+1 (202) 555-0143"));
  await userEvent.selectOptions(control("countryId-field"), "India");
  await press(".success-button");
  await world.getRequests(SAVE, 1);
  await whenReady();
  // Selecting the whole text makes the typing replace the old number instead of adding to it.
  control("phoneNumber-field").select();
  await userEvent.keyboard("98765 43210");
  expect(number()).toBe("+91 98765 43210");
  await press(".success-button");
  const sent = await world.getRequests(SAVE, 2);
  // The first save went out with India chosen and the American number untouched, the second with
  // the number typed after it.
  expect(sent.map(({ fields }) => fields.phoneNumber)).toEqual(["+12025550143", "+919876543210"]);
});

test("what was changed on another device is not changed back, and nothing is sent blindly", async () => {
  Facade.instance().registerParam("PokerWidgets--widget-change-address[allowEditingOfFilledFields]", true, 5);
  const { control, press, fill, world, heard, signIn, whenReady } = await open();
  await fill("city-field", "Cork");
  await world.change({ players: { 1: { details: { phoneNumber: "+353 85 999 9999", address: "1 New Road" } } } });
  // The form asks for the details again before it saves. When that fails it alerts the player,
  // sends nothing and keeps the typed city.
  await world.setTroubles({ kind: "error", request: "GET users/me" });
  await press(".success-button");
  await vi.waitFor(() => expect(heard()).toEqual([expect.stringContaining("poker://alert/")]));
  await whenReady();
  expect([await world.getRequests(SAVE), control("city-field").value]).toEqual([[], "Cork"]);

  await world.setTroubles();
  await press(".success-button");
  const [{ fields } = {}] = await world.getRequests(SAVE, 1);
  // The city is the player's edit. Address and number are the ones changed elsewhere, the number
  // without its spaces.
  expect(fields).toMatchObject({ city: "Cork", address: "1 New Road", phoneNumber: "+353859999999" });
  await whenReady();

  await fill("city-field", "Galway");
  await world.setTroubles({ kind: "held", request: "GET users/me" });
  // Counted before the press, so that one more request is surely the check that this press sets
  // off. The player changes while it is held.
  const asked = (await world.getRequests("GET users/me")).length;
  await press(".success-button");
  await world.getRequests("GET users/me", asked + 1);
  signIn(2);
  await world.setTroubles();
  await world.release();
  await whenReady();
  // Until then the token may be the former player's.
  await wait(SESSION_CHANGE_TIME);
  // The one save is the earlier one for "Cork". "Galway" belonged to the former player and is
  // dropped without a second alert.
  expect(await world.getRequests(SAVE)).toHaveLength(1);
  expect(heard().filter((command) => command.startsWith("poker://alert/"))).toHaveLength(1);
});

test("an address that the account has is saved, although the answer was lost", async () => {
  const { press, fill, world, heard } = await open({ details: { city: "" } });
  // Only one save is broken. The exact list of commands shows that the player hears of success and
  // gets no alert.
  await world.setTroubles({ kind: "broken", request: SAVE, times: 1 });
  await fill("city-field", "Cork");
  await press(".success-button");
  await vi.waitFor(() =>
    expect(heard()).toEqual([expect.stringMatching(/^poker:\/\/on-complete\/\?id=1&.*&city=Cork&/)]),
  );
});

test("who lives in a country that the site has no more chooses another one", async () => {
  // An id that is not in the list counts as an empty country. The field can be changed here
  // although editing of filled fields has not been switched on.
  const { control, press, texts, world } = await open({ details: { countryId: 999 } });
  await press(".success-button");
  expect(texts(".field-error")).toEqual(['"Country" should not be empty']);
  await userEvent.selectOptions(control("countryId-field"), "India");
  await press(".success-button");
  const [{ fields } = {}] = await world.getRequests(SAVE, 1);
  expect(fields?.countryId).toBe(String(countryId("IN")));
});

test.each([
  ["+353 85 012 3456", "+353850123456"],
  ["none", undefined],
])("the number %j, which the player cannot change, stays as it is", async (phoneNumber, sent) => {
  const { control, press, fill, world } = await open({
    details: { countryId: countryId("IN"), city: "", phoneNumber },
  });
  // The field shows the account's text untouched, spaces included. What is sent is the number
  // without them, and for "none", which has no digits, the field is left out.
  expect(control("phoneNumber-field").value).toBe(phoneNumber);
  await fill("city-field", "Pune");
  await press(".success-button");
  const [{ fields } = {}] = await world.getRequests(SAVE, 1);
  expect(fields?.phoneNumber).toBe(sent);
});

test("what the player cannot change never stands in the way", async () => {
  // A number that is no mobile phone's, and a country that calls itself otherwise in another language.
  const details = { city: "", phoneNumber: "+353 1 234" };
  const { control, press, fill, world } = await open({ details });
  const countries = getModel("POKER_WIDGET_CLIENT_MODEL").getCountries()!;
  // Each name gets an exclamation mark while the ids stay, so the form must find the chosen
  // country by id. The number is sent as +3531234, short as it is.
  await world.change({ countries: countries.map((country) => ({ ...country, name: `${country.name}!` })) });
  notify("WA_GET_COUNTRIES_REQUEST");
  await vi.waitFor(() => expect(control("countryId-field").textContent).toContain("Ireland!"));
  await fill("city-field", "Cork");
  await press(".success-button");
  const [{ fields } = {}] = await world.getRequests(SAVE, 1);
  expect(fields).toMatchObject({ countryId: String(countryId("IE")), city: "Cork", phoneNumber: "+3531234" });
});

/**
 * `as const` keeps these as pairs of type and data, which can be spread straight into `send`.
 */
const TOKEN = ["change-auth", { auth: "session-2" }] as const;
const PLAYER = ["change-player-id", { playerId: 2 }] as const;

test.each([
  { half: "token", session: [TOKEN, PLAYER] },
  { half: "player", session: [PLAYER, TOKEN] },
])(
  "the next player neither sees nor gets the former one's address when the client tells the $half first",
  async ({ session }) => {
    const { control, send, whenReady, world } = await open();
    for (const [type, data] of session) {
      send(type, data);
      // Time enough for a web API that is near.
      await new Promise((resolve) => setTimeout(resolve, 60));
      // Submits after each half. The first time, token and player id belong to different players,
      // and nothing may be saved for either.
      send("ok", { widgetType: "change-address" });
    }
    await vi.waitFor(() => expect(control("city-field").value).toBe(""));
    await whenReady();
    // A late save would arrive within this time. Checking at once would prove little.
    await new Promise((resolve) => setTimeout(resolve, 1000));
    expect([control("city-field").value, await world.getRequests(SAVE)]).toEqual(["", []]);
  },
);

test("a link with somebody else's token and the player's own id does not fill in the form", async () => {
  const world = new WebApiWorld(inject("webApiUrl"));
  // The token is that of player 1, the id that of player 2. The form first shows the city of the
  // token's owner.
  const query = `widgetType=change-address&webApiUrl=${world.url}&auth=session-1&playerId=2`;
  const { root, hear, send } = await launchPage(query);
  await hear("on-rendered");
  const getCity = () => root.querySelector<HTMLInputElement>(".city-field input")?.value;
  await vi.waitFor(() => expect(getCity()).toBe("Galway"));
  // The token is what changes here, since the id is the one already in the link. The city has to
  // go once the details of player 2 are there.
  send(...TOKEN);
  send(...PLAYER);
  await vi.waitFor(() => expect(getModel("POKER_WIDGET_CLIENT_MODEL").getUserDetails()?.id).toBe(2));
  expect(getCity()).toBe("");
});

test.each([
  // What stands in the field, the country's format, whether the number has to be there.
  ["", "+.. ...", false, undefined],
  ["", "+.. ...", true, "pw-fe-required-error"],
  ["+", "", true, "pw-fe-required-error"],
  ["+", "", false, undefined],
  ["+1", "", true, undefined],
  ["+44 ___", "+.. ...", false, undefined],
  ["+44 ___", "+.. ...", true, "pw-fe-unformat-error"],
  ["+44 1__", "+.. ...", false, "pw-fe-unformat-error"],
  ["+44 (1) 2-3", "+.. ...", true, undefined],
  ["+44 abc", "", false, "pw-fe-unformat-error"],
])("the number %j in the format %j, required: %s", (text, phoneFormat, isRequired, error) => {
  // An empty format means that no country is known. Then "+1" passes, as there is no length to
  // hold it against.
  const country = phoneFormat ? { phoneFormat, dialCode: 44 } : undefined;
  // With dial code 44, "+44 ___" holds nothing of the player's own, so it passes as empty when
  // optional and is unformatted when required. "+44 1__" has been begun and fails either way. In
  // "+44 (1) 2-3" the brackets and the dash do not count, which leaves the three digits that the
  // format has room for.
  expect(new PhoneNumber(text, country, new HelperModel()).check(isRequired)).toBe(error);
});
