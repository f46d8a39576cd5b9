/*
 * Drives the verification form in a browser page against the playground's web API, with the test
 * playing both the player and the native client. The open function adds helpers to the shared
 * form: picking documents, filling in, and reading what the client was told and which fields were
 * sent. A test sets its parameters first, then opens the form, may set troubles for requests,
 * presses, and compares the form, the requests and the commands. Many tests hold or lose an
 * answer, so that a sign-in, a second press or a late document falls into the gap.
 */
import { afterEach, expect, test, vi } from "vitest";
import { cdp, page, userEvent } from "vitest/browser";
import { countryId } from "../../../../playground/web-api/data/countries";
import { openForm, pause } from "../../../../tests/open-form";
import { getModel, notify } from "../../../../tests/open-session";
import { Facade } from "../../../runtime/facade/facade";

const SEND = "POST users/me/verify";
const CONFIRM = "PUT users/me/verify";
const DETAILS = "GET users/me";
const PHOTO = "data:image/png;base64,AAAA";

/**
 * The tests call this before open(), so that the form is built with the value.
 */
const set = (name: string, value: unknown) =>
  Facade.instance().registerParam(`PokerWidgets--widget-user-verification[${name}]`, value, 5);

/**
 * Both sides have to agree: use2FA makes the widget expect a code, and the returned data makes the
 * playground ask for one. Used as an argument of open(), it still runs before the form is opened.
 */
const useCode = () => {
  set("use2FA", true);
  return { verifiesByCode: true };
};

const setTimezone = (timezoneId: string) => cdp().send("Emulation.setTimezoneOverride", { timezoneId });

// The spy on FormData and the time zone would otherwise reach into the next test. The zone is set
// in the browser and not by a mock, so restoreAllMocks does not cover it.
afterEach(async () => {
  vi.restoreAllMocks();
  await setTimezone("");
});

async function open(options?: Parameters<typeof openForm>[1]) {
  const form = await openForm("user-verification", options);
  const { send, sent, press, texts, world, fill } = form;
  /** Gives the native client's answer. */
  const ask = async (name: string) => {
    const count = sent.length;
    await userEvent.click(form.find(`.${name}-field .upload-button`));
    // Counts from the click on, so requests for earlier documents do not matter: one click asks
    // the client exactly once.
    expect(sent.slice(count)).toEqual([expect.stringContaining("select-file")]);
    // The client's answer names the request by its number, counted over the whole form: the second
    // request is "2". The number is taken now, so two open requests can be answered in either
    // order, however late.
    const id = sent.filter((command) => command.startsWith("poker://select-file")).length;
    // A given file replaces the default as a whole: with { fileName: "passport.png" } there is no
    // image, and the document counts as unreadable.
    return (file: object = { image: PHOTO, fileName: "" }) => send("file-selected", { id: String(id), ...file });
  };
  return {
    ...form,
    ok: () => send("ok", { widgetType: "user-verification" }),
    ask,
    pick: async (name: string, file?: object) => (await ask(name))(file),
    // Requests for files are left out, so a test can compare the whole list of what the client
    // heard about the outcome.
    told: () => form.heard().filter((command) => !command.startsWith("poker://select-file")),
    // The name and family name come from the account and the photo is picked apart, so these two
    // complete the default form. The Persian digits are typed on purpose: "AB ۱۲۳۴۵۶" has to go
    // out as "AB 123456".
    fillIn: async () => {
      await fill("passportNum-field", "AB ۱۲۳۴۵۶");
      await fill("birthDate-field", "1990-05-01");
    },
    sendForm: async () => {
      await press(".send-codes");
      await form.whenReady();
    },
    message: () => texts(".verification-request-message"),
    getFields: async (address = SEND) => (await world.getRequests(address)).map(({ fields }) => fields),
  };
}

// One zone is behind UTC and one ahead of it, so a birth date that passes through UTC would slip
// by a day in one of them: midnight of 1 May 1990 in Auckland is still 30 April in UTC, and
// midnight UTC is still 30 April in Los Angeles.
test.each(["America/Los_Angeles", "Pacific/Auckland"])("in %s players send who they are, once", async (timezone) => {
  await setTimezone(timezone);
  const { fillIn, pick, press, ok, told, getFields, control, message, root, texts, world } = await open();
  expect([control("firstName-field").value, control("firstName-field").disabled]).toEqual(["Maeve", true]);
  await press(".send-codes");
  expect(texts(".errors")).toEqual(['"Passport number" should not be empty']);
  await expect
    .element(page.elementLocator(control("passportNum-field")))
    .toHaveAccessibleDescription('"Passport number" should not be empty');
  const countRefused = () => root.querySelectorAll("[aria-invalid]").length;
  // Five fields are shown and the account fills two of them, which leaves the passport number, the
  // birth date and the photo. All three are marked, though the text names just the first.
  expect(countRefused()).toBe(3);
  await fillIn();
  // The photo is still missing here, yet its mark is gone as well: editing withdraws the marks,
  // and the next press checks anew.
  expect([texts(".errors"), countRefused()]).toEqual([[""], 0]);
  await pick("passportFile");
  await press(".send-codes");
  ok();
  await vi.waitFor(() => expect(message()).toEqual(["We have received your details and are checking them."]));
  // The widget's own request for the details has to be over first, or the changed account could
  // get into that answer instead of the one asked for next.
  await vi.waitFor(() => expect(getModel("POKER_WIDGET_CLIENT_MODEL").getUserDetailsRequested()).toBe(false));
  // An older answer does not open the form again.
  await world.change({ players: { 1: { details: { verifyRequest: false } } } });
  notify("WA_GET_USER_DETAILS_REQUEST");
  // Without this wait the checks that follow could pass before the older answer has arrived.
  await vi.waitFor(() => expect(getModel("POKER_WIDGET_CLIENT_MODEL").getUserDetails()?.verifyRequest).toBe(false));
  // A second "ok" on a settled form must do nothing: below there is still one request and one
  // command.
  ok();
  expect(message()).toHaveLength(1);
  expect(control("passportNum-field").disabled).toBe(true);
  // Entries are compared as lists, so this also checks the order of the fields, which is that of
  // getVerificationFields.
  expect((await getFields()).map(Object.entries)).toEqual([
    [
      ["passportNum", "AB 123456"],
      ["firstName", "Maeve"],
      ["familyName", "Byrne"],
      ["birthDate", "1990-05-01"],
      ["passportFile", PHOTO],
    ],
  ]);
  expect(told()).toEqual(["poker://on-user-verified"]);
});

test("a document counts by its content, and goes with its player", async () => {
  const { fillIn, pick, press, told, getFields, texts, root, signIn, whenReady, control } = await open();
  await fillIn();
  const isChosen = () => root.querySelector(".passportFile-field .selected") !== null;
  await pick("passportFile", { fileName: "passport.png" });
  // The client did answer, but with a name and no image. The name alone must not mark the document
  // as chosen, and the next press still asks for it.
  await vi.waitFor(() => expect(told()).toEqual([expect.stringContaining("The file could not be read")]));
  expect(isChosen()).toBe(false);
  await press(".send-codes");
  expect(texts(".errors")).toEqual(['"Photo of your passport" should not be empty']);
  await pick("passportFile");
  await vi.waitFor(() => expect(isChosen()).toBe(true));
  // Another player signs in on the open form: their name comes from their account, while the
  // photo, the passport number and the date of the former one must be gone.
  signIn(2);
  await vi.waitFor(() => expect(control("firstName-field").value).toBe("Arjun"));
  await whenReady();
  expect([isChosen(), control("passportNum-field").value, control("birthDate-field").value]).toEqual([false, "", ""]);
  expect(await getFields()).toEqual([]);
});

test("a code confirms the form, which is sent whole when another one is wanted", async () => {
  const data = useCode();
  // A short wait, so that the button for another code soon becomes usable.
  set("resendWaitTime", 0.5);
  const form = await open({ data });
  const { fillIn, ask, pick, press, fill, told, getFields, texts, world, whenReady, control, ok, message } = form;
  await fillIn();
  await pick("passportFile");
  // Asked for before the form is sent and answered after it, with a different image. The resent
  // form must equal the first, so the late image may not slip into it.
  const pickLate = await ask("passportFile");
  await press(".send-codes");
  await vi.waitFor(() => expect(document.activeElement).toBe(control("code-phoneCode")));
  pickLate({ image: `${PHOTO}AAAA` });
  const getCode = async () => (await world.getData()).players[1]!.verificationCode!;
  // Read before the code is sent again, because the playground then has a new one and this one
  // must be refused.
  const oldCode = await getCode();
  await vi.waitFor(() => expect(texts(".send-codes")).toEqual(["Resend code"]));
  // Holding the resent form leaves time to press cancel while it is under way. The code field has
  // to survive that, since the old code is typed into it afterwards.
  await world.setTroubles({ kind: "held", request: SEND });
  await press(".send-codes");
  await press(".cancel-request-button");
  await world.getRequests(SEND, 2);
  await world.release();
  await whenReady();
  const [first, second] = await getFields();
  expect(second).toEqual(first);
  await fill("code-phoneCode", oldCode);
  await press(".validate-code-block .confirm-button");
  await vi.waitFor(() => expect(texts(".errors")).toEqual(["This code is wrong."]));
  await whenReady();
  // It has no room for more than one.
  await userEvent.click(control("code-phoneCode"));
  // Typed by keyboard at the place of the refused code, so leftovers of that one would keep the
  // new one from fitting.
  await userEvent.keyboard(await getCode());
  await press(".validate-code-block .confirm-button");
  ok();
  await vi.waitFor(() => expect(message()).toHaveLength(1));
  // One request for the old code and one for the new: the "ok" during the second adds none.
  expect(await getFields(CONFIRM)).toHaveLength(2);
  expect(told()).toEqual(["poker://on-user-verified"]);
});

test("who puts something right and is refused another code so soon is not led to the one for the old form", async () => {
  const { fillIn, pick, press, fill, texts, world, control, root } = await open({ data: useCode() });
  const hasCodeField = () => root.querySelector(".code-phoneCode") !== null;
  await fillIn();
  await pick("passportFile");
  await press(".send-codes");
  await vi.waitFor(() => expect(document.activeElement).toBe(control("code-phoneCode")));
  // From here on the playground refuses to send another code, for as long as the test runs.
  await world.setTroubles({ kind: "error", request: SEND, errors: [{ status: 429, detail: "Please wait." }] });
  await pause();
  await press(".cancel-request-button");
  await vi.waitFor(() => expect(hasCodeField()).toBe(false));
  await pause();
  // Nothing has been changed since the code was sent, so that code still fits the form and the
  // player gets back to its field despite the refusal.
  await press(".send-codes");
  await vi.waitFor(() => expect(hasCodeField()).toBe(true));
  await pause();
  await press(".cancel-request-button");
  await vi.waitFor(() => expect(hasCodeField()).toBe(false));
  // Now the form differs from the one that the code belongs to. The refusal must be shown, and the
  // code field must stay away, or the player would confirm the old passport number.
  await fill("passportNum-field", "CD 7");
  await press(".send-codes");
  await vi.waitFor(() => expect(texts(".errors")).toEqual(["Please wait."]));
  expect(hasCodeField()).toBe(false);
});

/** All is filled in, and one press is left: that for the code, if there is one. */
async function openLastStep(hasCode: boolean) {
  const form = await open({ data: hasCode ? useCode() : {} });
  const { fillIn, pick, press, world, fill, control } = form;
  await fillIn();
  await pick("passportFile");
  if (hasCode) {
    await press(".send-codes");
    await vi.waitFor(() => expect(document.activeElement).toBe(control("code-phoneCode")));
    // The playground's data stands in for the player's phone.
    await fill("code-phoneCode", (await world.getData()).players[1]!.verificationCode!);
  }
  const button = hasCode ? ".validate-code-block .confirm-button" : ".send-codes";
  // The request named by last is the one that pressLast sets off, so a test can put its trouble on
  // exactly that step.
  return { ...form, last: hasCode ? CONFIRM : SEND, pressLast: () => press(button) };
}

const LAST_STEPS = [
  ["form", false],
  ["code", true],
] as const;

test.each(LAST_STEPS)("the answer to the %s is lost: the account says what has become of it", async (_, hasCode) => {
  const { last, pressLast, told, world, message, whenReady } = await openLastStep(hasCode);
  // A plain failure comes first: the client is told, nothing is settled, and the same button works
  // again.
  await world.setTroubles({ kind: "error", request: last, times: 1, errors: [] });
  await pressLast();
  await vi.waitFor(() => expect(told()).toEqual([expect.stringContaining("The request has failed.")]));
  await whenReady();
  // This time the answer is lost and not the request. The message has to appear without another
  // press, because the widget looks at the account and finds the request there.
  await world.setTroubles({ kind: "broken", request: last, times: 1 });
  await pressLast();
  await vi.waitFor(() => expect(message()).toHaveLength(1));
  // The first command is the earlier failure. After it comes the success alone, with no second
  // complaint about the lost answer.
  expect(told().slice(1)).toEqual(["poker://on-user-verified"]);
});

test.each(LAST_STEPS)("nobody can say what has become of the %s: the next try shows it", async (_, hasCode) => {
  const { last, pressLast, told, world, message, whenReady } = await openLastStep(hasCode);
  // Both ways of finding out fail once: the answer to the step itself and the account details that
  // would have settled it. So the widget can neither confirm nor deny, and says that the request
  // may have been carried out.
  await world.setTroubles({ kind: "cut", request: last, times: 1 }, { kind: "broken", request: DETAILS, times: 1 });
  await pressLast();
  await vi.waitFor(() => expect(told()).toEqual([expect.stringContaining("may have been carried out")]));
  await whenReady();
  expect(message()).toEqual([]);
  // The troubles were for one time each, so this try gets through and must end as a normal success
  // does.
  await pressLast();
  await vi.waitFor(() => expect(message()).toHaveLength(1));
  expect(told().slice(1)).toEqual(["poker://on-user-verified"]);
});

test("a code that is on the phone can be entered although the answer to the form was lost", async () => {
  const { fillIn, pick, press, fill, told, world, message, whenReady, control } = await open({ data: useCode() });
  await fillIn();
  await pick("passportFile");
  // Just the answer to the form is cut. The player is warned, but the code step opens all the
  // same, since the playground has already made a code.
  await world.setTroubles({ kind: "cut", request: SEND, times: 1 });
  await press(".send-codes");
  await vi.waitFor(() => expect(told()).toEqual([expect.stringContaining("may have been carried out")]));
  await vi.waitFor(() => expect(document.activeElement).toBe(control("code-phoneCode")));
  await whenReady();
  await fill("code-phoneCode", (await world.getData()).players[1]!.verificationCode!);
  await press(".validate-code-block .confirm-button");
  await vi.waitFor(() => expect(message()).toHaveLength(1));
});

test("the next player hears nothing of what the former one has sent", async () => {
  // The second player has a request of their own, so the one message expected at the end is theirs
  // and not a trace of the first player's form.
  const { fillIn, pick, press, told, world, message, whenReady, signIn, control } = await open({
    data: { players: { 2: { details: { verifyRequest: true } } } },
  });
  await fillIn();
  await pick("passportFile");
  await world.setTroubles({ kind: "broken", request: SEND }, { kind: "held", request: DETAILS, times: 1 });
  await press(".send-codes");
  // The first request for details belongs to the opening of the form. The second is the widget
  // asking what became of the lost one, and the player changes while it is held.
  await world.getRequests(DETAILS, 2);
  signIn(2);
  await vi.waitFor(() => expect(control("firstName-field").value).toBe("Arjun"));
  await world.release();
  await whenReady();
  // That nothing happens cannot be waited for, so a late command gets a moment to show up.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect([message().length, told()]).toEqual([1, []]);
});

test.each([false, true])(
  "what the operator has got elsewhere is not what stands here (with a code: %s)",
  async (hasCode) => {
    const form = await open({ data: hasCode ? useCode() : {} });
    const { fillIn, ask, pick, press, fill, send, ok, world, message, control, root, getFields, told } = form;
    await fillIn();
    await pick("passportFile");
    if (hasCode) {
      await press(".send-codes");
      await vi.waitFor(() => expect(document.activeElement).toBe(control("code-phoneCode")));
      // With a code typed in, the "ok" below would have something to confirm if the step were
      // still open.
      await fill("code-phoneCode", "000000");
    }
    const pickLate = hasCode ? undefined : await ask("passportFile");
    // The account gets a request that this form has not sent, as when the player did it on another
    // device.
    await world.change({ players: { 1: { details: { verifyRequest: true } } } });
    send("update-user-details");
    await vi.waitFor(() => expect(message()).toHaveLength(1));
    // Neither the late photo nor the "ok" may count any more: the photo is not shown as chosen, no
    // code is confirmed, and the client is not told of a success that did not happen here.
    pickLate?.();
    ok();
    await vi.waitFor(() => expect(control("passportNum-field").value).toBe(""));
    expect(control("firstName-field").value).toBe("Maeve");
    expect(root.querySelector(".selected, .validate-code-block")).toBe(null);
    expect([await getFields(CONFIRM), told()]).toEqual([[], []]);
  },
);

test("a document that the client hands over after the press is sent, too; one that comes later is not there", async () => {
  set("verificationFields", ["firstName", "passportFile", "otherFile"]);
  const { ask, press, getFields, whenReady, world, root } = await open();
  // Two requests are open at once, numbered "1" and "2". Each answer keeps its own number.
  const [answer, later] = [await ask("passportFile"), await ask("otherFile")];
  await press(".send-codes");
  // The press is accepted although the passport photo is still on its way: the form shows that it
  // is busy and sends once the photo is there.
  expect(root.querySelector(".spinner-showed")).toBeTruthy();
  answer();
  await world.getRequests(SEND, 1);
  // Handed over after the request has gone out. FIELDS does not require otherFile, so the form was
  // sent without it.
  later();
  await whenReady();
  expect((await getFields()).map(Object.keys)).toEqual([["firstName", "passportFile"]]);
});

test("who signs in again while their papers are on their way has a code, and can send them once more", async () => {
  const data = useCode();
  set("resendWaitTime", 0);
  const { fillIn, pick, press, signIn, world, root, texts, control } = await open({ data });
  await fillIn();
  await pick("passportFile");
  await world.setTroubles({ kind: "held", request: SEND, times: 1 });
  await press(".send-codes");
  await world.getRequests(SEND, 1);
  // The player changes and comes back while the form is held, so its answer reaches a later
  // sign-in of the same player. The code step must open for it nevertheless.
  signIn(0);
  signIn(1);
  await vi.waitFor(() => expect(control("firstName-field").value).toBe("Maeve"));
  await world.release();
  await vi.waitFor(() => expect(root.querySelector(".validate-code-block")).toBeTruthy());
  // A press in the moment of the answer still means the first one.
  await vi.waitFor(async () => {
    await press(".send-codes");
    // The details went with the earlier sign-in, so sending again starts with an empty, unlocked
    // form.
    expect(texts(".errors")).toEqual(['"Passport number" should not be empty']);
  });
  expect(control("passportNum-field").disabled).toBe(false);
});

test.each([
  ["unauthorized", "poker://unauthorized-error"],
  ["error", expect.stringContaining("The request has failed.")],
] as const)("the client hears once of a request that ends in %s", async (kind, command) => {
  const { fillIn, pick, press, told, world, whenReady } = await open();
  await fillIn();
  await pick("passportFile");
  await world.setTroubles({ kind });
  await press(".send-codes");
  await vi.waitFor(() => expect(told()).toContainEqual(command));
  await whenReady();
  // That one is from the opening of the form. A definite refusal leaves no doubt about the
  // outcome, so the account is not asked again.
  expect(await world.getRequests(DETAILS)).toHaveLength(1);
});

test("the player sees that documents are sent before the page packs them, and nobody else sends them", async () => {
  const { fillIn, pick, root, find, signIn, control, getFields, message } = await open();
  await fillIn();
  await pick("passportFile");
  // Taken before the spy is in place; calling the method through the prototype inside the spy
  // would call the spy again.
  const { append } = FormData.prototype;
  const seen = new Set<boolean>();
  // Notes at each packed field whether the spinner is showing. It has to be a function with its
  // own this, as the real append needs the form data that it was called on.
  vi.spyOn(FormData.prototype, "append").mockImplementation(function (this: FormData, ...field: unknown[]) {
    seen.add(root.querySelector(".spinner-showed") !== null);
    append.apply(this, field as [string, Blob]);
  });
  // A direct click returns at once, so the sign-in follows before the page has had a chance to
  // pack anything. An awaited press would leave that gap open.
  find<HTMLElement>(".send-codes").click();
  signIn(2);
  await vi.waitFor(() => expect(control("firstName-field").value).toBe("Arjun"));
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect([seen.size, await getFields()]).toEqual([0, []]);
  await vi.waitFor(() => expect(control("passportNum-field").disabled).toBe(false));
  await fillIn();
  await pick("passportFile");
  find<HTMLElement>(".send-codes").click();
  await vi.waitFor(() => expect(message()).toHaveLength(1));
  // A set keeps each outcome once: just true means that no field was packed before the spinner was
  // up.
  expect([...seen]).toEqual([true]);
});

test("without a native client the page's own file goes out", async () => {
  // Switches the form to the browser's own file input, so it has to be set before the form opens.
  Facade.instance().registerParam("PokerWidgets--wrapper", "html5", 5);
  const { fillIn, press, getFields, find, message, told, root } = await open();
  await fillIn();
  const upload = (...content: string[]) =>
    userEvent.upload(find(".passportFile-field input"), new File(content, "me.png", { type: "image/png" }));
  // Without content the file has a length of zero and is refused like an unreadable one from the
  // client.
  await upload();
  await vi.waitFor(() => expect(told()).toEqual([expect.stringContaining("The file could not be read")]));
  expect(root.querySelector(".passportFile-field .selected")).toBeNull();
  await upload("photo");
  await vi.waitFor(() => expect(find(".passportFile-field .selected")).toBeTruthy());
  await press(".send-codes");
  await vi.waitFor(() => expect(message()).toHaveLength(1));
  // The name and type of the file travel with its content: "photo" becomes "cGhvdG8=" in Base64.
  expect((await getFields())[0]?.passportFile).toBe(`data:image/png;name=me.png;base64,${btoa("photo")}`);
});

test("a form that is opened anew before the account has answered is locked", async () => {
  const { fillIn, pick, press, message, world, control } = await open();
  await fillIn();
  await pick("passportFile");
  // The message must not depend on the account's answer, which stays held to the end of the test.
  await world.setTroubles({ kind: "held", request: DETAILS });
  await press(".send-codes");
  await vi.waitFor(() => expect(message()).toHaveLength(1));
  notify("user-verification--PW_ON_HIDE");
  notify("user-verification--PW_ON_SHOW");
  // The emptied field proves that the form was opened anew. That it is locked nevertheless can
  // come only from what the widget remembers, since the account has not answered.
  await vi.waitFor(() => expect(control("passportNum-field").value).toBe(""));
  expect([message().length, control("passportNum-field").disabled]).toEqual([1, true]);
});

test("a bank account that the account has need not be repeated where it is not asked for", async () => {
  // This field reads the account's bankAccountNumber, so it already holds "123456", and there is
  // no first field on the form to compare it with.
  set("verificationFields", ["confirmBankAccountNumber"]);
  const { press, message } = await open({ details: { bankAccountNumber: "123456", passportFile: "passport.png" } });
  await press(".send-codes");
  await vi.waitFor(() => expect(message()).toHaveLength(1));
});

test("what is shown is what is checked and sent", async () => {
  set("verificationFields", [
    "firstName",
    "middleName",
    "country",
    "playerState",
    "phoneNumber",
    "bankAccountNumber",
    "confirmBankAccountNumber",
    "passportFile",
    "rulesConfirm",
  ]);
  // One that needs the flag for all languages, and one that is invalid with it. What the account has is never refused.
  set("middleNamePattern", "^[\\p{L} '-]+$");
  set("playerStatePattern", "^[\\w\\ ]+$");
  // "Mave", which is typed, fits this pattern, and "Maeve", which the account brings later, does
  // not.
  set("firstNamePattern", "^[MN]ave$");
  // The empty first name leaves that field open for typing, and the passport file that the account
  // has makes an upload unnecessary.
  const details = { firstName: "", rulesConfirm: true, passportFile: "passport.png", countryId: countryId("IE") };
  const { fill, control, press, world, getFields, root, find, texts } = await open({ details });
  await fill("firstName-field", "Mave");
  await fill("middleName-field", "O'Neil-Lee 2");
  await fill("playerState-field", "Connacht");
  await userEvent.selectOptions(control("country-field"), "Germany");
  // New details arrive in the middle of typing. The account's name replaces the typed one, because
  // isFixed covers texts, but the chosen country stays Germany, because it does not cover
  // countries.
  await world.change({ players: { 1: { details: { firstName: "Maeve", countryId: countryId("GB") } } } });
  notify("WA_GET_USER_DETAILS_REQUEST");
  await vi.waitFor(() => expect(control("firstName-field").value).toBe("Maeve"));
  const box = find<HTMLElement>(".rulesConfirm-field");
  await userEvent.click(box);
  // The rules were already accepted in the account, so the first click takes the tick away and the
  // second one sets it again.
  await vi.waitFor(() => expect(root.querySelector(".send-codes.disable")).toBeTruthy());
  await userEvent.click(box);
  await fill("bankAccountNumber-field", "123456");
  await fill("confirmBankAccountNumber-field", "123465");
  await press(".send-codes");
  // The account numbers differ at this point, too, but one error is shown at a time. The 2 at the
  // end of the middle name comes first.
  expect(texts(".errors")).toEqual(["“Middle name” is incomplete or incorrect"]);
  await fill("middleName-field", "O'Neil-Lee");
  await press(".send-codes");
  expect(texts(".errors")).toEqual(["The account numbers do not match"]);
  await fill("confirmBankAccountNumber-field", "123456");
  await press(".send-codes");
  await vi.waitFor(async () => expect(await getFields()).toHaveLength(1));
  // Left out are the repeated account number, the accepted rules and the passport file that the
  // account has. The player's state goes out as "state" and comes last, although it is shown in
  // fourth place.
  expect(Object.entries((await getFields())[0]!)).toEqual([
    ["firstName", "Maeve"],
    ["middleName", "O'Neil-Lee"],
    ["country", String(countryId("DE"))],
    ["phoneNumber", "+353 85 012 3456"],
    ["bankAccountNumber", "123456"],
    ["state", "Connacht"],
  ]);
});
