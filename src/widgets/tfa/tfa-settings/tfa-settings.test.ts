/*
 * Runs the two-factor settings in a browser against a simulated server and checks what the player
 * sees, what the client is told and what the account holds afterwards. `open` prepares an account
 * and wraps the form in helpers, and `openCodePage` goes on from there to the page where a code is
 * typed. The tests then disturb requests with `setTroubles`, usually by holding, breaking or
 * refusing one, and compare the page, the messages in `heard()` and the number of requests. Params
 * have to be registered before the form is opened, which is the order that the tests keep.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openForm, pause } from "../../../../tests/open-form";
import { getModel, notify } from "../../../../tests/open-session";
import { TfaType } from "../../../runtime/enums/tfa-type";
import { Facade } from "../../../runtime/facade/facade";
import { TfaOperation } from "../operations";

/**
 * Method and path as the simulated server records them. The same strings serve to count requests,
 * to wait for them and to pick the one that gets into trouble.
 */
const SEND = "POST tfa/code/send";
const CHECK = "POST tfa/code/check";
const CHANGE_TYPE = "POST tfa/type";
const CHANGE_OPERATIONS = "POST tfa/operations";
const CREATE_KEY = "GET tfa/google/url";

/**
 * The order matters: `choose` turns the position of a key into the position of the radio button on
 * the page.
 */
const METHODS = { sms: TfaType.SMS, email: TfaType.EMAIL, google: TfaType.GOOGLE_AUTHENTICATOR };

type Method = keyof typeof METHODS;

/** The settings of somebody whose account is protected by this method, or by none. */
async function open(method?: Method, options: Parameters<typeof openForm>[1] = {}) {
  // Withdrawal alone starts as protected, so a test can tell an operation that was kept from one
  // that was newly ticked.
  const operations = Object.fromEntries(Object.values(TfaOperation).map((name) => [name, name === "withdrawal"]));
  // UNKNOWN is the type of an account without a second factor.
  const type = method ? METHODS[method] : TfaType.UNKNOWN;
  const appKey = method === "google" ? "GEZDGNBVGY3TQOJQ" : undefined;
  // `data` comes after the spread, so data passed in the options would be replaced by this
  // account.
  const form = await openForm("tfa-settings", {
    ...options,
    data: { players: { 1: { secondFactor: { type, operations, appKey } } } },
  });
  const { world, fill, root, find } = form;
  /** A press that follows at once would count as the second one of the same. */
  const press = async (button: string) => {
    // Needed before each press, as tests often press the same button on consecutive pages.
    await pause();
    await form.press(button);
  };
  const settings = {
    ...form,
    press,
    // The view writes the classes as "tfa-page" and then the name of the page, so the second class
    // is the name. While no page is drawn the result is undefined.
    page: () => root.querySelector(".tfa-page")?.classList[1],
    whenOn: (page: string) => vi.waitFor(() => expect(settings.page()).toBe(page)),
    account: async () => (await world.getData()).players[1]!.secondFactor,
    /** The newest code that the player has got, or that their app shows. */
    code: async () => {
      // Messages are gathered over all requests in their order, and the last one counts. Its first
      // run of six digits is the code; without a message this throws, so a code must have been
      // sent or be shown by the app.
      const texts = (await world.getRequests()).flatMap(({ textMessages }) => textMessages);
      return texts.at(-1)!.text.match(/\d{6}/)![0];
    },
    fillCode: async (code?: string) => {
      // The first page of a flow may still be on its way.
      await vi.waitFor(() => find(".code-field"));
      await form.whenReady();
      // The code is looked up only now, after the waiting, so that it is the newest one. A code
      // passed in is typed as it stands, wrong or not.
      await fill("code-field", code ?? (await settings.code()));
    },
    choose: async (name: Method) => {
      // nth-child counts from 1: "email" has index 1 and therefore takes the second box. This
      // holds only while all three methods are on offer.
      find<HTMLElement>(`.methods .checkbox-field:nth-child(${Object.keys(METHODS).indexOf(name) + 1}) [role]`).click();
      await press(".enable-tfa-authentication");
    },
    switchOff: () => find<HTMLElement>("[role=switch]").click(),
    // Clicks the first check box, which is the one for login: the tests expect `login: true` after
    // it.
    toggle: () => find<HTMLElement>(".pw-tfa-operations-container [role=checkbox]").click(),
    count: async (request: string) => (await world.getRequests(request)).length,
  };
  return settings;
}

const set = (name: string, value: unknown) =>
  Facade.instance().registerParam(`PokerWidgets--widget-tfa-settings[${name}]`, value, 5);

/** As on a phone: a window of the client's can only be closed. */
const withCancel = () => set("screenType", "FULLSCREEN");

/**
 * Starts from an account without protection and stops where the code is to be typed. The caller
 * fills it in, so that it can choose a wrong one or cause trouble first.
 */
async function openCodePage(method: Method) {
  const settings = await open();
  await settings.choose(method);
  if (method === "google") {
    await settings.press(".next-step");
    // The app's code depends on the key, so the key must have arrived before the flow goes on.
    await vi.waitFor(() => expect(settings.texts(".token-key")[0]).toMatch(/^\w{32}$/));
    await settings.press(".next-step");
  } else {
    await settings.press(".send-code");
    // `fillCode` reads the newest message, so the request that brings it has to be out first.
    await settings.world.getRequests(SEND, 1);
  }
  return settings;
}

// One full round for each method: switch on, add login to the protected operations, switch off.
// Every one of the three steps needs a code of its own.
test.each(Object.keys(METHODS) as Method[])("%s: on, a change of what is protected, and off again", async (method) => {
  const settings = await openCodePage(method);
  const { press, fillCode, whenOn, heard, account, count, toggle, switchOff, world } = settings;
  await fillCode();
  // A sent code is checked on a page of its own before the method can be switched on. With the
  // app, code and switch share the last page.
  if (method !== "google") {
    await press(".check-code");
    await whenOn(`tfa-enable-${method}-complete-page`);
  }
  await press(".enable-tfa");
  await whenOn("tfa-disable");
  expect((await account()).type).toBe(METHODS[method]);

  toggle();
  await press(".pw-ts-operations-save");
  if (method === "google") {
    // Each code of the app works once.
    await world.change({ players: { 1: { secondFactor: { usedStep: 0 } } } });
  } else {
    await press(".send-code-button");
    // The number is the total since the form was opened: one code for switching on, one for this
    // change.
    await world.getRequests(SEND, 2);
  }
  await fillCode();
  await press(".verify-button");
  await whenOn("tfa-disable");
  // Login was ticked just now, and withdrawal has been on since `open`; saving one must keep the
  // other.
  expect((await account()).operations).toMatchObject({ login: true, withdrawal: true });

  switchOff();
  if (method === "google") {
    // Verifying the change of operations has used up the app's current code, so the step is reset
    // once more.
    await world.change({ players: { 1: { secondFactor: { usedStep: 0 } } } });
  } else {
    await press(".send-code");
    await world.getRequests(SEND, 3);
  }
  await fillCode();
  await press(".disable-tfa");
  await whenOn("tfa-enable-page");
  expect((await account()).type).toBe(TfaType.UNKNOWN);
  // The order counts too: the client hears of the new type, then of the operations with the notice
  // for the player, and at last of the type being gone.
  expect(heard()).toEqual([
    `poker://on-tfa-type-changed/?tfaType=${METHODS[method]}`,
    expect.stringContaining("poker://on-tfa-operations-changed"),
    "poker://alert/Your changes have been saved.//Information",
    `poker://on-tfa-type-changed/?tfaType=${TfaType.UNKNOWN}`,
  ]);
  // Sent codes are 3 for SMS and e-mail and 0 for the app. Checks are 3 for all of them, one per
  // step, while the type changes only twice, on and off.
  expect([await count(SEND), await count(CHECK), await count(CHANGE_TYPE)]).toEqual([
    method === "google" ? 0 : 3,
    3,
    2,
  ]);
});

test("a code that is found right after Cancel changes nothing, and one never answered holds nobody up", async () => {
  withCancel();
  const { press, fillCode, whenOn, whenReady, world, toggle, account, count, texts, switchOff } = await open("google");
  const before = await account();
  toggle();
  await press(".pw-ts-operations-save");
  await fillCode();
  // Only the first check is held. With `times: 1` the later one gets its answer, which is what
  // proves that the first blocks nobody.
  await world.setTroubles({ kind: "held", request: CHECK, times: 1 });
  await press(".verify-button");
  await world.getRequests(CHECK, 1);
  await press(".cancel-button");
  await whenOn("tfa-disable");
  switchOff();
  await whenOn("tfa-disable-google-complete-page");
  // A wrong code, so that the second check ends in an error and cannot change the account itself.
  await fillCode("000000");
  await press(".disable-tfa");
  await vi.waitFor(() => expect(texts(".field-error")).toEqual(["This code is wrong or has expired."]));
  // Now the right code from before Cancel is confirmed, long after the player has left that step.
  // The account must stay as it was, with neither kind of change requested.
  await world.release();
  await whenReady();
  expect(await account()).toMatchObject({ type: before.type, operations: before.operations });
  expect([await count(CHANGE_TYPE), await count(CHANGE_OPERATIONS)]).toEqual([0, 0]);
});

test("whoever cancels while their app is being switched on finds it on, with the key that they have scanned", async () => {
  withCancel();
  const { press, fillCode, whenOn, world, account, count, heard, texts } = await openCodePage("google");
  const key = (await account()).appKey;
  await fillCode();
  await world.setTroubles({ kind: "held", request: CHANGE_TYPE });
  await press(".enable-tfa");
  await world.getRequests(CHANGE_TYPE, 1);
  // Cancel cannot take back a request that is already out, so the outcome is open until the answer
  // comes.
  await press(".cancel-button");
  // Nothing can be awaited for something that should not appear, so the test lets some time pass
  // and then looks. Without a title no page claims either state.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(texts(".title")).toEqual([]);
  await world.release();
  await whenOn("tfa-disable");
  expect(heard()).toEqual([`poker://on-tfa-type-changed/?tfaType=${TfaType.GOOGLE_AUTHENTICATOR}`]);
  // A second request for a key would replace the one in the player's app, whose codes would then
  // fail. So one request and the same key are expected.
  expect([await count(CREATE_KEY), (await account()).appKey]).toEqual([1, key]);
});

test("the next player hears nothing of what the former one is changing, who finds it done later", async () => {
  const { press, fillCode, whenOn, whenReady, world, heard, switchOff, signIn, texts } = await open("google");
  switchOff();
  await fillCode();
  await world.setTroubles({ kind: "held", request: CHANGE_TYPE });
  await press(".disable-tfa");
  await world.getRequests(CHANGE_TYPE, 1);
  // The change for player 1 is still held when player 2 arrives, who gets their own page and no
  // message about it.
  signIn(2);
  await whenOn("tfa-enable-page");
  await whenReady();
  expect(heard()).toEqual([]);
  // Back with the first player, whose change is still unanswered: no page is shown until it is
  // released, and the message follows then.
  signIn(1);
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(texts(".title")).toEqual([]);
  await world.release();
  await whenOn("tfa-enable-page");
  expect(heard()).toEqual([`poker://on-tfa-type-changed/?tfaType=${TfaType.UNKNOWN}`]);
});

test("a page that was left open undoes nothing of what the player has done elsewhere", async () => {
  const { press, fillCode, whenOn, world, toggle, account } = await open("email");
  // Changed behind the page's back: the form still shows withdrawal as on and the change of e-mail
  // as off.
  await world.change({ players: { 1: { secondFactor: { operations: { withdrawal: false, "change-email": true } } } } });
  toggle();
  await press(".pw-ts-operations-save");
  await press(".send-code-button");
  await world.getRequests(SEND, 1);
  await fillCode();
  await press(".verify-button");
  await whenOn("tfa-disable");
  // Only the player's own click on login is applied to the current state. Sending all boxes as the
  // page shows them would have turned withdrawal on and "change-email" off again.
  expect((await account()).operations).toMatchObject({ login: true, withdrawal: false, "change-email": true });
});

test("an app that was switched on elsewhere keeps its key", async () => {
  const { press, choose, world, heard, count, whenOn } = await open();
  // The open page still offers to switch a method on, although the account already has the app.
  await world.change({ players: { 1: { secondFactor: { type: TfaType.GOOGLE_AUTHENTICATOR } } } });
  await choose("google");
  await press(".next-step");
  await vi.waitFor(() => expect(heard()).toEqual([expect.stringContaining("check how your account is protected")]));
  await whenOn("tfa-disable");
  // Asking for a key here would make the working one in the player's app useless, so the request
  // must not even be sent.
  expect(await count(CREATE_KEY)).toBe(0);
});

test("a change that is never answered is looked up after Cancel, too, and told as done", async () => {
  withCancel();
  const { press, fillCode, whenOn, world, heard, switchOff, find } = await open("google");
  switchOff();
  await fillCode();
  await world.setTroubles({ kind: "held", request: CHANGE_TYPE });
  await press(".disable-tfa");
  await world.getRequests(CHANGE_TYPE, 1);
  // Only setTimeout is faked, so that the wait for an answer can run out without the test lasting
  // that long.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  // Restores the real timers even if the test fails before it gets to do so itself.
  onTestFinished(() => void vi.useRealTimers());
  // Clicked directly: `press` would first await a pause, and time does not pass by itself here.
  find<HTMLElement>(".cancel-button").click();
  // The held request is never released, so the alert and the final state come from giving up on
  // the answer and asking for the account instead.
  await vi.advanceTimersByTimeAsync(31_000);
  vi.useRealTimers();
  await whenOn("tfa-enable-page");
  await vi.waitFor(() =>
    expect(heard()).toEqual([
      expect.stringContaining("poker://alert/The server's answer did not arrive"),
      `poker://on-tfa-type-changed/?tfaType=${TfaType.UNKNOWN}`,
    ]),
  );
});

// The server has made the change in both cases and only its answer is useless. The player is
// alerted first, then the account is read and the client hears of the new type.
test.each(["broken", "empty"] as const)("a change whose answer is %s is looked up, and told as done", async (kind) => {
  const { press, fillCode, whenOn, world, heard, switchOff } = await open("google");
  switchOff();
  await fillCode();
  await world.setTroubles({ kind, request: CHANGE_TYPE });
  await press(".disable-tfa");
  await whenOn("tfa-enable-page");
  expect(heard()).toEqual([
    expect.stringContaining("poker://alert/The server's answer did not arrive"),
    `poker://on-tfa-type-changed/?tfaType=${TfaType.UNKNOWN}`,
  ]);
});

test("whoever has switched off is not shown as protected while the account cannot be asked", async () => {
  const { press, fillCode, whenOn, world, switchOff, find, texts } = await open("google");
  switchOff();
  await fillCode();
  // Neither the change nor the question about its outcome gets a usable answer, so the state of
  // the account is unknown. An error screen has to stand there instead of a page that shows the
  // old protection.
  await world.setTroubles({ kind: "broken", request: CHANGE_TYPE }, { kind: "broken", request: "GET tfa/type" });
  await press(".disable-tfa");
  await vi.waitFor(() => find(".refresh-widget-button"));
  expect(texts(".title")).toEqual([]);
  // Called without arguments it ends all troubles, so the refresh can read the account.
  await world.setTroubles();
  find<HTMLElement>(".refresh-widget-button").click();
  await whenOn("tfa-enable-page");
});

test("a code counts although the page does not know that it was sent, and however it is spaced", async () => {
  const { press, fillCode, whenOn, world, switchOff, code, whenReady, texts } = await open("email");
  switchOff();
  // The message goes out but the answer is lost, so `code()` finds a code of which the page knows
  // nothing.
  await world.setTroubles({ kind: "broken", request: SEND });
  await press(".send-code");
  await world.getRequests(SEND, 1);
  await whenReady();
  // One of words, for the day when the phone is gone, needs its blanks.
  await fillCode("blue river ");
  await press(".disable-tfa");
  await vi.waitFor(() => expect(texts(".field-error")).toHaveLength(1));
  expect((await world.getRequests(CHECK)).map(({ fields }) => fields.code)).toEqual(["blue river"]);
  // Puts a blank after the first three characters, so 123456 is typed as "123 456" and must still
  // be accepted. Above, "blue river " loses only the blank at its end.
  await fillCode((await code()).replace(/^.../, "$& "));
  await press(".disable-tfa");
  await whenOn("tfa-enable-page");
});

test("a code takes the place of a wrong one, and looking back at the address costs none", async () => {
  const { press, whenOn, fillCode, code, texts, count, find } = await openCodePage("sms");
  await fillCode("000000");
  // The first item of the steps leads back to the page with the phone number.
  find<HTMLElement>(".steps .item").click();
  await whenOn("tfa-enable-sms-enter-phone-page");
  // The code that was sent before is still good, so this press only leads on; the count at the end
  // stays at 1.
  await press(".send-code");
  await whenOn("tfa-enable-sms-enter-code-page");
  await userEvent.click(find(".code-field input"));
  await userEvent.keyboard("{Enter}");
  await vi.waitFor(() => expect(texts(".field-error")).toHaveLength(1));
  // Typed without emptying the field first. This works only if the wrong code gives way to the
  // first key; otherwise the digits would be added to "000000".
  await userEvent.keyboard(`${await code()}{Enter}`);
  await whenOn("tfa-enable-sms-complete-page");
  expect(await count(SEND)).toBe(1);
});

test("the operator's own choice is stored first, once, and nothing follows when the player cancels", async () => {
  withCancel();
  set("setDefaultTfaOperations", true);
  const { press, fillCode, whenOn, world, account, count, choose, send } = await openCodePage("email");
  await fillCode();
  await press(".check-code");
  await whenOn("tfa-enable-email-complete-page");
  // Stops the flow between its two requests, after the operations are sent and before the type is.
  await world.setTroubles({ kind: "held", request: CHANGE_OPERATIONS, times: 1 });
  await press(".enable-tfa");
  // A second order to confirm while the first is running must not store the choice twice.
  send("ok", { widgetType: "tfa-settings" });
  await world.getRequests(CHANGE_OPERATIONS, 1);
  await press(".cancel-button");
  await world.release();
  await whenOn("tfa-enable-page");
  expect([await count(CHANGE_OPERATIONS), await count(CHANGE_TYPE)]).toEqual([1, 0]);
  // Withdrawal was on in the beginning and nothing is on now: the operator's choice did arrive,
  // although the type was not changed after Cancel.
  expect(Object.values((await account()).operations)).not.toContain(true);

  // The cancelled attempt must leave nothing behind that keeps a second one from succeeding.
  await choose("email");
  await press(".send-code");
  await fillCode();
  await press(".check-code");
  await whenOn("tfa-enable-email-complete-page");
  await press(".enable-tfa");
  await whenOn("tfa-disable");
  expect((await account()).type).toBe(TfaType.EMAIL);
});

test("who tries again to switch a method on has the operator's choice stored already, and comes to the usual page", async () => {
  set("setDefaultTfaOperations", true);
  // This page is meant for the start. After switching on, the player is still expected on
  // "tfa-disable".
  set("defaultDisableTfaPage", "tfa-disable-email-enter-address-page");
  const { press, fillCode, whenOn, whenReady, world, count } = await openCodePage("email");
  await fillCode();
  await press(".check-code");
  await whenOn("tfa-enable-email-complete-page");
  await world.setTroubles({ kind: "error", request: CHANGE_TYPE, times: 1 });
  await press(".enable-tfa");
  await world.getRequests(CHANGE_TYPE, 1);
  await whenReady();
  await press(".enable-tfa");
  await whenOn("tfa-disable");
  // The operations were stored in the first attempt and are not sent again; only the refused
  // change of type is repeated, which makes 1 and 2.
  expect([await count(CHANGE_OPERATIONS), await count(CHANGE_TYPE)]).toEqual([1, 2]);
});

test("a page with nothing to fill in begins at its title, from where Enter goes on", async () => {
  const { choose, whenOn, whenReady, find, press } = await open();
  // Waits for the page, then for the focus on its title. The pause keeps the next Enter from
  // counting as a second press of the same button.
  const whenAtTitle = async (page: string) => {
    await whenOn(`tfa-enable-google-${page}-page`);
    await vi.waitFor(() => expect(document.activeElement).toBe(find("[role=heading]")));
    await pause();
  };
  await vi.waitFor(() => expect(document.activeElement).toBe(find("[role=radio]")));
  await choose("google");
  for (const page of ["download-app", "scan-qr"]) {
    await whenAtTitle(page);
    await userEvent.keyboard("{Enter}");
  }
  await whenOn("tfa-enable-google-complete-page");
  await whenReady();
  // A page with a field puts the focus there instead of on the title, so the code can be typed at
  // once.
  await vi.waitFor(() => expect(document.activeElement).toBe(find(".code-field input")));
  await press(".prev-step");
  await whenAtTitle("scan-qr");
});

/**
 * The pointer tells which part of the request an error belongs to: this one to the code, the next
 * to something that has no field here.
 */
const atCode = { title: "Wrong", detail: "One digit is missing.", source: { pointer: "/data/attributes/code" } };
const elsewhere = { ...atCode, detail: "Too many tries.", source: { pointer: "/data/attributes/player" } };

// Each row gives the request, the server's errors, the texts expected at the field and the alert.
// An error goes to the field only if a check was refused and all errors point to the code. With
// one of two elsewhere, that one's detail becomes the alert, and with no errors a general text
// does.
test.each([
  ["a check", CHECK, [atCode], ["One digit is missing."], undefined],
  ["a check", CHECK, [elsewhere], [], "Too many tries."],
  ["a check", CHECK, [atCode, { title: "Closed", detail: "Ask support." }], [], "Ask support."],
  ["a check", CHECK, [], [], "The request failed. Please try again."],
  ["a change of type", CHANGE_TYPE, [atCode], [], "One digit is missing."],
] as const)("%s that is refused says why (%s)", async (_case, request, errors, atField, alert) => {
  const { press, fillCode, world, heard, texts, whenReady, page, switchOff, control } = await open("google");
  switchOff();
  await fillCode();
  // The rows are read-only because of `as const`, so a fresh array is passed on.
  await world.setTroubles({ kind: "error", request, errors: [...errors] });
  await press(".disable-tfa");
  await world.getRequests(request, 1);
  await whenReady();
  expect([texts(".field-error"), heard(), page()]).toEqual([
    atField,
    alert ? [`poker://alert/${alert}//Error`] : [],
    "tfa-disable-google-complete-page",
  ]);
  // One that was right has done its work.
  expect(control("code-field").value).toHaveLength(request === CHECK ? 6 : 0);
});

test("what is told of the account meanwhile changes only the methods on offer", async () => {
  const { press, fill, find, texts, whenOn, world, send, control, root } = await open();
  expect(texts(".methods .checkbox-field")).toHaveLength(3);
  await world.change({ players: { 1: { details: { phoneNumber: "" } } } });
  notify("WA_GET_USER_DETAILS_REQUEST");
  await vi.waitFor(() => expect(texts(".methods .checkbox-field")).toEqual(["E-mail", "Authenticator app"]));
  // `choose` would miss here: with SMS gone, e-mail has moved to the first place, while its
  // position in METHODS still says second.
  find<HTMLElement>(".methods .checkbox-field [role]").click();
  await press(".enable-tfa-authentication");
  await press(".send-code");
  await fill("code-field", "12");
  // From here on the details of the player cannot be loaded, and a refresh, a new token and a new
  // language follow. None of them may cost the player the half-typed "12" or bring up the error
  // screen.
  await world.setTroubles({ kind: "error", request: "users/me" });
  send("refresh", { widgetType: "tfa-settings" });
  send("change-auth", { auth: await world.renewToken(1) });
  send("change-locale", { locale: "es" });
  await world.getRequests("users/me", 5);
  await whenOn("tfa-enable-email-enter-code-page");
  expect([control("code-field").value, root.querySelector(".poker-widget-screen-error")]).toEqual(["12", null]);
});

test("what cannot be had ends in the error screen, or in an alert for the key of an app", async () => {
  const { press, find, heard, texts, whenOn, world, choose } = await open(undefined, {
    trouble: { kind: "empty", request: "GET tfa/type", times: 1 },
  });
  await vi.waitFor(() => find(".refresh-widget-button"));
  find<HTMLElement>(".refresh-widget-button").click();
  await whenOn("tfa-enable-page");
  // A missing key does not bring up the error screen: the page stays, without a picture, and its
  // button asks for the key again.
  await world.setTroubles({ kind: "error", request: CREATE_KEY, times: 1 });
  await choose("google");
  await press(".next-step");
  await vi.waitFor(() => expect(heard()).toEqual(["poker://alert/Internal server error//Error"]));
  expect(find(".qr-code").children).toHaveLength(0);
  await press(".next-step");
  await vi.waitFor(() => expect(texts(".token-key")[0]).toMatch(/^\w{32}$/));
});

test("who changes their number, as the page tells them to, finds it there when they come back", async () => {
  const { choose, control, world } = await open();
  await choose("sms");
  await vi.waitFor(() => expect(control("address-field").value).toBe("+353 85 012 3456"));
  // The first load of the details has to be over before the number changes. Otherwise it might
  // bring the new number itself, and the event below would prove nothing.
  await vi.waitFor(() => expect(getModel("POKER_WIDGET_CLIENT_MODEL").getUserDetailsRequested()).toBe(false));
  await world.change({ players: { 1: { details: { phoneNumber: "+353 85 999 9999" } } } });
  document.dispatchEvent(new Event("visibilitychange"));
  await vi.waitFor(() => expect(control("address-field").value).toBe("+353 85 999 9999"));
});

test("players may begin with the key of their app, and a refresh by the client does not end it", async () => {
  set("defaultEnableTfaPage", "tfa-enable-google-scan-qr-page");
  const { texts, send, world, count } = await open();
  await vi.waitFor(() => expect(texts(".token-key")[0]).toMatch(/^\w{32}$/));
  // Remembers how often the details were loaded, so that the wait below is for the load that the
  // refresh causes.
  const details = await count("users/me");
  send("refresh", { widgetType: "tfa-settings" });
  await world.getRequests("users/me", details + 1);
  // The refresh has loaded the details but no second key, which would have made the shown one
  // invalid.
  expect([texts(".token-key")[0], await count(CREATE_KEY)]).toEqual([expect.stringMatching(/^\w{32}$/), 1]);
});
