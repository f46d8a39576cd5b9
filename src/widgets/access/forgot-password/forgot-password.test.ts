/*
 * Drives the form for a forgotten password in a browser, from the first field to the message that
 * closes it. `open` gives an empty form, and `openWithCode` one that has already sent a code to a
 * phone. Through `world` the tests read the requests and the stored players, and make answers
 * fail, get lost or wait; `heard` lists the alerts and messages that leave the form. Parameters
 * are set before the form is opened. Besides the plain course, the tests cover double presses,
 * lost answers, and players who change midway.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { openForm, pause } from "../../../../tests/open-form";
import { Facade } from "../../../runtime/facade/facade";

const SEND = "POST users/me/password-restore";
const CONFIRM = "PUT users/me/password-restore";

/**
 * Gives the widget a parameter of its own. It has to come before the opening, since the form takes
 * `passwordRestoreType` when it empties itself.
 */
const set = (name: string, value: unknown) =>
  Facade.instance().registerParam(`PokerWidgets--widget-forgot-password[${name}]`, value, 5);

/** A guest's form. */
const open = async () => {
  const form = await openForm("forgot-password", { playerId: 0 });
  await form.whenReady();
  return form;
};

async function openWithCode() {
  set("passwordRestoreType", "phone");
  const form = await open();
  await userEvent.selectOptions(form.find(".country select"), "Ireland");
  await userEvent.click(form.control("phone"));
  await userEvent.keyboard("085 012 3456");
  await form.press(".ok-button");
  // The focus moves to the code field once the form has gone on to its second step, so the code
  // exists by the time it is read below.
  await vi.waitFor(() => expect(document.activeElement).toBe(form.control("code-code")));
  return { ...form, code: (await form.world.getData()).players[1]!.restoreCode! };
}

test("a link comes by mail, once, however often the player and the client press", async () => {
  const { press, fill, texts, send, heard, world, control } = await open();
  // With an empty field the form stops before any request, which is why the list of requests below
  // has no entry for this press.
  await press(".ok-button");
  expect(texts(".errors")).toEqual(['"E-mail" should not be empty']);
  await fill("email", "nobody@example.com");
  expect(texts(".errors")).toEqual([""]);
  await press(".ok-button");
  await vi.waitFor(() => expect(texts(".errors")).toEqual(["There is no account with this e-mail address."]));
  await fill("email", " maeve@example.com ");
  await press(".ok-button");
  // The client's "ok" submits like the button. This one arrives while the press is still being
  // handled, the next one after the form is done; neither may send a second mail.
  send("ok", { widgetType: "forgot-password" });
  await vi.waitFor(() => expect(heard()).toHaveLength(2));
  send("ok", { widgetType: "forgot-password" });
  // One request for the unknown address and one for the three attempts with the right one. The
  // spaces are cut from what is sent, while the field keeps them.
  expect((await world.getRequests(SEND)).map(({ fields }) => fields.value)).toEqual([
    "nobody@example.com",
    "maeve@example.com",
  ]);
  expect(heard()).toEqual([expect.stringMatching("We have sent you an e-mail"), "poker://on-close"]);
  expect(control("email").value).toBe(" maeve@example.com ");
});

test("a code comes to the phone, and lets the player choose a password", async () => {
  const { press, fill, texts, send, heard, world, control, code, whenReady } = await openWithCode();
  // The number is sent as it is dialled from abroad: 085 012 3456 in Ireland loses its leading 0
  // and gets +353 in front.
  expect((await world.getRequests(SEND))[0]?.fields).toMatchObject({ value: "+353850123456", type: "phone" });
  expect(control("phone").disabled).toBe(true);
  const wrong = { source: { pointer: "code" }, detail: "Wrong." };
  // The first error has no `source`, so it concerns the whole request and its text is shown,
  // although the second one points at the code.
  await world.setTroubles({
    kind: "error",
    request: CONFIRM,
    errors: [{ detail: "Too many attempts." }, wrong],
    times: 1,
  });
  await fill("code-code", "0");
  await press(".confirm-button");
  await vi.waitFor(() => expect(texts(".errors")).toEqual(["Too many attempts."]));
  await whenReady();
  await fill("code-code", "1");
  await press(".confirm-button");
  await vi.waitFor(() => expect(texts(".errors")).toEqual(["This code is wrong."]));
  await whenReady();
  await fill("code-code", code);
  await press(".confirm-button");
  send("ok", { widgetType: "forgot-password" });
  await vi.waitFor(() => expect(document.activeElement).toBe(control("password")));
  // The server has just refused the code because no password came with it. That counts as a yes,
  // so nothing of it may be shown.
  expect(texts(".errors")).toEqual([""]);

  await userEvent.keyboard("correct horse");
  // Only the first of the two password fields has been filled, so they differ.
  await press(".change-password-button");
  await vi.waitFor(() => expect(texts(".errors")).toEqual(["Both passwords must be the same."]));
  await whenReady();
  await fill("confirm-password", "correct horse");
  // What is wrong stays to be read meanwhile.
  expect(texts(".errors")).toEqual(["Both passwords must be the same."]);
  await press(".change-password-button");
  send("ok", { widgetType: "forgot-password" });
  await vi.waitFor(() => expect(heard()).toHaveLength(2));
  expect(heard()).toEqual([expect.stringMatching("Your password has been changed"), "poker://on-close"]);
  expect((await world.getData()).players[1]?.password).toBe("correct horse");
  expect([control("password").value, control("confirm-password").value]).toEqual(["", ""]);
  // Two wrong codes, the right one, the passwords that differ and those that match make five. The
  // two "ok" messages sent meanwhile add none.
  expect(await world.getRequests(CONFIRM)).toHaveLength(5);
});

test("a refused password can be read about and typed anew, and for a code that has run out another one be sent", async () => {
  // Without a waiting time the button for another code can be pressed at once.
  set("resendWaitTime", 0);
  const { press, fill, texts, heard, world, control, code, whenReady } = await openWithCode();
  // Read anew at each call, because the code from the opening is no longer valid once another has
  // been sent.
  const getCode = async () => (await world.getData()).players[1]!.restoreCode!;
  await fill("code-code", code);
  await press(".confirm-button");
  await vi.waitFor(() => expect(document.activeElement).toBe(control("password")));
  await fill("password", "correct horse");
  await fill("confirm-password", "correct horse");
  await whenReady();
  // Some sites name no field, whatever is wrong.
  await world.setTroubles({ kind: "error", request: CONFIRM, times: 1, errors: [{ detail: "Used before" }] });
  await press(".change-password-button");
  await vi.waitFor(() => expect(texts(".errors")).toEqual(["Used before"]));
  await whenReady();
  // From the password this leads back one step, to the code, and not to the phone number. Code and
  // password both stay, so confirming again is enough to return.
  await press(".cancel-request-button");
  await vi.waitFor(() => expect(texts(".errors, .resend-button")).toEqual(["", "Resend code"]));
  await press(".confirm-button");
  await vi.waitFor(() => expect(control("password").value).toBe("correct horse"));
  await pause();
  await fill("confirm-password", "correct horse");
  // Takes the code away on the server, as if it had run out. The refusal then points at the code,
  // and the form goes back to where another can be sent.
  await world.change({ players: { 1: { restoreCode: "" } } });
  await press(".change-password-button");
  await vi.waitFor(() => expect(texts(".errors, .resend-button")).toEqual(["This code is wrong.", "Resend code"]));
  await whenReady();
  // The answer is lost, and the code is there.
  await world.setTroubles({ kind: "cut", request: SEND, times: 1 });
  // It has come to lie where the other button was.
  await pause();
  await pause();
  await press(".resend-button");
  await vi.waitFor(() => expect(heard()).toHaveLength(1));
  await whenReady();
  await fill("code-code", await getCode());
  await press(".confirm-button");
  await vi.waitFor(() => expect(control("password").value).toBe("correct horse"));
  await pause();
  await press(".change-password-button");
  // The first message was about the lost answer; the two after it are the alert of success and the
  // closing.
  await vi.waitFor(() => expect(heard().slice(1)).toHaveLength(2));
  expect((await world.getData()).players[1]?.password).toBe("correct horse");
});

test("the small window of a phone has room for the code and all buttons, however long the labels are", async () => {
  const size = [innerWidth, innerHeight] as const;
  // Registered before the size changes, so the window gets its old size back even if the test
  // fails.
  onTestFinished(() => page.viewport(...size));
  await page.viewport(360, 320);
  const { send, control, texts, find, fill } = await openWithCode();
  send("change-locale", { locale: "hy" });
  await vi.waitFor(() => expect(texts(".confirm-button")).toEqual(["Հաստատել"]));
  await fill("code-code", "888888");
  const field = control("code-code");
  // If the content is no wider than the field, no digit is cut off.
  expect(field.scrollWidth).toBeLessThanOrEqual(field.clientWidth);
  expect(find(".cancel-button").getBoundingClientRect().bottom).toBeLessThanOrEqual(innerHeight);
});

test("a second tap on the button that has sent the code does not close the form whose button lies there now", async () => {
  const taps: MouseEvent[] = [];
  const listen = (event: MouseEvent) => taps.push(event);
  // Listens in the capture phase, so that it sees a click before a handler further down could stop
  // it. The last one recorded is the press that sent the code.
  document.addEventListener("click", listen, true);
  const { find, heard } = await openWithCode();
  document.removeEventListener("click", listen, true);
  const { clientX, clientY, timeStamp } = taps.at(-1)!;
  const tapCancel = (x: number) => {
    const tap = new MouseEvent("click", { detail: 1, bubbles: true, cancelable: true, clientX: x, clientY });
    // `timeStamp` is read-only on an event, so a property of its own hides it. Both taps claim to
    // come 400 ms after the real one, and differ only in their place.
    Object.defineProperty(tap, "timeStamp", { value: timeStamp + 400 });
    find(".cancel-button .simple-button-content").dispatchEvent(tap);
  };
  // At the same point it counts as the second half of a double tap and is dropped; 100 pixels
  // further to the right it is meant for the button.
  tapCancel(clientX);
  expect(heard()).toEqual([]);
  tapCancel(clientX + 100);
  expect(heard()).toEqual(["poker://on-close"]);
});

test("a code that is being sent again cannot be taken back, and after a while nobody has to wait", async () => {
  // Long enough to see the countdown, which shows 1 or 0 whole seconds by then, and short enough
  // to wait for its end.
  set("resendWaitTime", 1.2);
  const { press, texts, world, control, whenReady, code, fill } = await openWithCode();
  await fill("code-code", code);
  expect(texts(".resend-button")).toEqual([expect.stringMatching(/^Resend code\. Wait: [01]s$/)]);
  await vi.waitFor(() => expect(texts(".resend-button")).toEqual(["Resend code"]));
  await world.setTroubles({ kind: "held", request: SEND });
  await press(".resend-button");
  // The answer is held back, so the form is busy and the press changes nothing. The same button
  // works below, after the release.
  await press(".cancel-request-button");
  await world.getRequests(SEND, 2);
  await world.release();
  await whenReady();
  // There is room for the new one.
  expect(control("code-code").value).toBe("");
  await press(".cancel-request-button");
  await vi.waitFor(() => expect(control("phone").disabled).toBe(false));
  expect(control("phone").value).toBe("+353 85 012 3456");
});

test.each([
  ["of the code", "broken", "The request failed. Please try again."],
  ["of the new password", "cut", "Try to log in with the new one."],
  ["without a word", "error", "The request failed. Please try again."],
] as const)("the answer %s is lost or empty: the player reads what to do", async (what, kind, text) => {
  const { press, fill, heard, world, code, whenReady, control } = await openWithCode();
  await fill("code-code", code);
  if (what === "of the new password") {
    await press(".confirm-button");
    await vi.waitFor(() => expect(document.activeElement).toBe(control("password")));
    await fill("password", "correct horse");
    await fill("confirm-password", "correct horse");
    await whenReady();
  }
  // An empty list of errors has no text to show, and no `source` that could pass for the yes to a
  // code, so the general text has to appear.
  await world.setTroubles({ kind, request: CONFIRM, times: 1, errors: [] });
  const button = what === "of the new password" ? ".change-password-button" : ".confirm-button";
  await press(button);
  await vi.waitFor(() => expect(heard()).toEqual([expect.stringContaining(text)]));
  if (what === "of the new password") {
    // The code is used up, and not wrong.
    await pause();
    // The first attempt did change the password, so the server now calls the code wrong. The
    // controller remembers the code whose answer was lost and repeats the advice instead.
    await press(button);
    await vi.waitFor(() => expect(heard()[1]).toContain(text));
  }
});

test("the client says who needs another password, and has its own words for things", async () => {
  const { texts, send } = await open();
  // A message without data must leave name and mode as they are.
  send("change-params", { widgetType: "forgot-password" });
  send("change-params", { widgetType: "forgot-password", data: { mode: "1", nick: "Ann" } });
  await vi.waitFor(() =>
    expect(texts(".description")).toEqual([expect.stringMatching(/^Ann, please choose .*\nEnter your e-mail/)]),
  );
  expect(texts(".title")).toEqual([]);
  // The name is cut after 20 characters, so neither the line break nor the rest gets into the
  // description. The mode is not mentioned and stays.
  send("change-params", { widgetType: "forgot-password", data: { nick: "Your account is locked.\nCall 555 0100" } });
  await vi.waitFor(() => expect(texts(".description")).toEqual([expect.stringMatching(/^Your account is lock…, /)]));
  send("change-converters", { converters: { "pw-fp-send": "Go" } });
  await vi.waitFor(() => expect(texts(".ok-button")).toEqual(["Go"]));
});

test("a player who is only named while they type keeps what they have typed; the next one does not get it", async () => {
  const { control, fill, signIn, whenReady } = await open();
  await fill("email", "maeve@example.com");
  signIn(1);
  // Nothing is expected to happen, so there is no change to wait for; a short delay gives a wrong
  // reset the time to show.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(control("email").value).toBe("maeve@example.com");
  // From guest to player 1 was only a naming. From 1 to 2 is a change of person, and empties the
  // form.
  signIn(2);
  await vi.waitFor(() => expect(control("email").value).toBe(""));
  await whenReady();
});

test.each([
  ["a player who is named meanwhile hears", [1], 2],
  ["the next one does not hear", [1, 2], 0],
])("%s what became of the form", async (_case, players, count) => {
  const { press, fill, world, heard, signIn, whenReady } = await open();
  await fill("email", "maeve@example.com");
  await world.setTroubles({ kind: "held", request: SEND });
  await press(".ok-button");
  await world.getRequests(SEND, 1);
  // The players change while the answer is held, so it arrives for whoever is there last. The two
  // messages expected for a named player are the alert and the closing.
  players.forEach((player) => signIn(player));
  await world.release();
  await new Promise((resolve) => setTimeout(resolve, 200));
  await whenReady();
  expect(heard()).toHaveLength(count);
});

test.each([
  ["logs in", "the code is right"],
  ["logs in", "the code is being checked"],
  ["finds the page of a closed window", "the code is right"],
])("who %s when %s gets nothing of a restoring that somebody else has begun", async (who, when) => {
  const { press, fill, world, control, code, send, signIn, whenReady, find } = await openWithCode();
  await fill("code-code", code);
  if (when === "the code is being checked") {
    await world.setTroubles({ kind: "held", request: CONFIRM });
    await press(".confirm-button");
    await world.getRequests(CONFIRM, 1);
  } else {
    await press(".confirm-button");
    await vi.waitFor(() => expect(document.activeElement).toBe(control("password")));
    await fill("password", "correct horse");
  }
  if (who === "logs in") {
    // Normally a guest who gets a name keeps the form. Once a code has been sent, the form is
    // emptied all the same, as the one who logs in may not be the one who asked for it.
    signIn(2);
  } else {
    send("close", { widgetType: "forgot-password" });
  }
  // In the case with a held check the yes arrives at an emptied form. Without a phone number the
  // form does not go on to the password.
  await world.release();
  await whenReady();
  await new Promise((resolve) => setTimeout(resolve, 100));
  // The button of the first step is there again, and the phone number of the one before is gone.
  find(".ok-button");
  expect(control("phone").value).toBe("");
});
