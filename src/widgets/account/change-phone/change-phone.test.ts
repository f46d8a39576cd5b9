/*
 * Runs the change-phone form in a browser against a simulated web API, whose data, recorded
 * requests and troubles are reached through world. Most tests start from openWithCodes, which has
 * already had codes sent for a German number, and then confirm, resend or go back. They check what
 * the player sees, which requests went out and which commands the client heard. Answers arrive
 * asynchronously, so the checks wait for a visible result before they look at anything that should
 * not have happened.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import type { Trouble } from "../../../../playground/web-api/troubles";
import { openForm, pause } from "../../../../tests/open-form";
import { notify } from "../../../../tests/open-session";
import { Facade } from "../../../runtime/facade/facade";
import { getSecondsLeft } from "../../shared/resend-countdown";

const ASK = "POST users/me/phone-change";
const CONFIRM = "PUT users/me/phone-change";

/**
 * Brings the form to its second step and adds the two codes that the simulated API holds for
 * player 1. The new number becomes read-only only after the request has been accepted, so the
 * codes exist by the time they are read.
 */
async function openWithCodes() {
  const form = await openForm("change-phone");
  const { find, control, press, world } = form;
  await userEvent.selectOptions(find(".country select"), "Germany");
  await userEvent.click(control("new-number"));
  // The format of the country has room for another digit.
  await userEvent.keyboard("0151 2345678");
  await press(".send-codes");
  await vi.waitFor(() => expect(control("new-number").readOnly).toBe(true));
  const { phoneChange } = (await world.getData()).players[1]!;
  return { ...form, codes: phoneChange! };
}

// A 429 answer means that codes went out a short while ago. As long as the form does not know
// where to, it offers the code fields; once it knows that they went to another number, it must
// not.
test("who has codes from a page that was ended finds fields for them, unless the last ones went elsewhere", async () => {
  const { control, press, fill, heard, root, world, whenReady } = await openForm("change-phone");
  const hasCodeFields = () => root.querySelector(".new-number-verify-code") !== null;
  const tooSoon: Trouble = { kind: "error", request: ASK, errors: [{ status: 429, detail: "Please wait." }] };
  await world.setTroubles(tooSoon);
  await fill("new-number", "+353850000001");
  await press(".send-codes");
  await vi.waitFor(() => expect(hasCodeFields()).toBe(true));
  expect(heard()).toEqual(["poker://alert/Please wait.//Error"]);

  // Without arguments this leaves no trouble in place, so the next request succeeds.
  await world.setTroubles();
  await pause();
  notify("change-phone--WA_CANCEL_REQUEST");
  await vi.waitFor(() => expect(hasCodeFields()).toBe(false));
  // Going back keeps the typed number, so it can be sent again without filling the field. This
  // time the form learns that the codes went to the number ending in 1.
  await press(".send-codes");
  await vi.waitFor(() => expect(hasCodeFields()).toBe(true));
  // The controller ignores a cancel note while a request is busy, so the form has to be ready
  // first.
  await whenReady();
  await pause();
  notify("change-phone--WA_CANCEL_REQUEST");
  await vi.waitFor(() => expect(control("new-number").readOnly).toBe(false));
  await world.setTroubles(tooSoon);
  await fill("new-number", "+353850000002");
  await press(".send-codes");
  // The first alert is still in the list, hence two. Waiting for the second shows that the refusal
  // has arrived; checked earlier, the missing code fields would prove nothing.
  await vi.waitFor(() => expect(heard().filter((command) => command.includes("Please wait."))).toHaveLength(2));
  expect(hasCodeFields()).toBe(false);
});

test("a new number counts once both codes are confirmed", async () => {
  const { control, texts, press, fill, codes, world, heard, whenReady, send } = await openWithCodes();
  // The leading 0 of the national number gives way to the country code: 0151 2345678 is sent as
  // +491512345678.
  expect((await world.getRequests(ASK)).map(({ fields }) => fields)).toEqual([{ phoneNumber: "+491512345678" }]);
  expect(control("new-number").value).toBe("+491512345678");

  // The keyboard types into whatever has the focus, so the test waits until the form has moved it
  // to the first code field.
  await vi.waitFor(() => expect(document.activeElement).toBe(control("current-number-verify-code")));
  await userEvent.keyboard(codes.oldPhoneCode);
  // The code for the new number is still empty, so this must not send anything.
  send("ok", { widgetType: "change-phone" });
  await fill("new-number-verify-code", "1");
  await press(".success-button");
  await vi.waitFor(() => expect(texts(".field-error")).toEqual(["This code is wrong."]));
  await whenReady();
  await fill("new-number-verify-code", codes.newPhoneCode);
  await press(".success-button");
  // A second confirmation straight after the button must not send the codes again.
  send("ok", { widgetType: "change-phone" });
  await vi.waitFor(() => expect(control("current-number").value).toBe("+491512345678"));
  await whenReady();
  // One request for the wrong code and one for the right codes; neither of the extra "ok" messages
  // added another.
  expect(await world.getRequests(CONFIRM)).toHaveLength(2);
  // The client gets the number with its spaces, but without the place that was left free for
  // another digit.
  expect(heard()).toEqual(["poker://on-phone-number-changed/?phoneNumber=+49 151 2345678"]);
  expect([control("new-number").value, texts(".new-number-verify-code")]).toEqual(["", []]);
});

// The formatted number drops the 9 after +54 and still has 11 digits, 11 1234 56789, where 10 are
// expected.
test("no code goes to a number that has one digit too many", async () => {
  const { find, control, press, texts, world } = await openForm("change-phone");
  await userEvent.selectOptions(find(".country select"), "Argentina");
  await userEvent.click(control("new-number"));
  await userEvent.keyboard("+54 9 11 1234 56789");
  expect([control("new-number").value, find(".telephone-error").checkVisibility()]).toEqual([
    "+54 (11) 1234-56789",
    false,
  ]);
  // The hint about the length stays hidden while the player is typing and appears once the field
  // loses the focus.
  control("new-number").blur();
  expect(find(".telephone-error").checkVisibility()).toBe(true);
  await press(".send-codes");
  await vi.waitFor(() => expect(texts(".field-error")).toEqual(["“New Number” is incomplete or incorrect"]));
  // The error from sending replaces the hint, so the player does not see two messages about the
  // same mistake.
  expect(find(".telephone-error").checkVisibility()).toBe(false);

  await userEvent.click(control("new-number"));
  await userEvent.keyboard("{End}{Backspace}");
  await press(".send-codes");
  // The list holds a single request, so the attempt with the extra digit was stopped before it
  // reached the web API.
  expect((await world.getRequests(ASK, 1)).map(({ fields }) => fields)).toEqual([{ phoneNumber: "+541112345678" }]);
});

test("codes can be asked for again after a while, and the typed ones stay", async () => {
  // A wait of 1.2 seconds is long enough to see the countdown and short enough to sit through
  // twice.
  Facade.instance().registerParam("PokerWidgets--widget-change-phone[resendWaitTime]", 1.2, 5);
  const { texts, press, fill, control, world } = await openWithCodes();
  await fill("current-number-verify-code", "123");
  // The button text is built from two templates: "Wait: {0}" gives "Wait: 1s", and "{0}. {1}" puts
  // "Resend Codes" before it.
  expect(texts(".send-codes")).toEqual([expect.stringMatching(/^Resend Codes\. Wait: [01]s$/)]);
  await press(".send-codes");
  await vi.waitFor(() => expect(texts(".send-codes")).toEqual(["Resend Codes"]));
  await press(".send-codes");
  await world.getRequests(ASK, 2);
  // Asking again sets only the step and the new number, so a half-typed code survives.
  expect(control("current-number-verify-code").value).toBe("123");

  // Some screen readers would read each second from a button that has the focus.
  await vi.waitFor(() => expect(texts(".send-codes")).toEqual(["Resend Codes"]), 3000);
  // Tab leads from the last code field to the resend button. After Enter the focus has to return
  // to the first code field.
  control("new-number-verify-code").focus();
  await userEvent.keyboard("{Tab}{Enter}");
  await world.getRequests(ASK, 3);
  await vi.waitFor(() => expect(document.activeElement).toBe(control("current-number-verify-code")));
});

// Going back clears the timer as well as the codes. Without that, the corrected number would have
// to wait for the countdown of the mistyped one.
test("a mistyped number can be put right, and has codes of its own sent at once", async () => {
  // A phone's page has no title.
  Facade.instance().registerParam("PokerWidgets--widget-change-phone[screenType]", "FULLSCREEN", 5);
  const { texts, press, fill, control, world, whenReady } = await openWithCodes();
  await whenReady();
  await fill("current-number-verify-code", "123");
  await press(".cancel-request-button");
  // Screen readers read all of a nameless page that has the focus, unless it is a group.
  await vi.waitFor(() => expect(document.activeElement?.role).toBe("group"));
  await vi.waitFor(() => expect(texts(".send-codes, .current-number-verify-code")).toEqual(["Send Codes"]));
  await fill("new-number", "+49 151 2345679");
  await press(".send-codes");
  const [, second] = await world.getRequests(ASK, 2);
  expect(second?.fields).toEqual({ phoneNumber: "+491512345679" });
  // The 123 typed earlier belonged to the codes of the first number, so it must be gone.
  await vi.waitFor(() => expect(control("current-number-verify-code").value).toBe(""));
});

test("a number that is only refused when codes are asked for again can still be changed", async () => {
  // With no wait at all, the codes can be asked for again immediately.
  Facade.instance().registerParam("PokerWidgets--widget-change-phone[resendWaitTime]", 0, 5);
  const { texts, press, control, world, whenReady } = await openWithCodes();
  await whenReady();
  // The pointer names the phone number, so the error lands on that field, and the controller
  // returns to the first step, where the number can be edited.
  const errors = [{ source: { pointer: "data/attributes/phone-number" }, detail: "Taken." }];
  await world.setTroubles({ kind: "error", request: ASK, errors });
  await press(".send-codes");
  await vi.waitFor(() => expect(texts(".field-error")).toEqual(["Taken."]));
  expect(control("new-number").readOnly).toBe(false);
});

// The number changes but the answer is lost. The controller then compares the number in the
// account with the new one, digits only, and reports success if they match.
test.each(["broken", "cut"] as const)("a number that has changed counts, even if the answer is %s", async (kind) => {
  const { control, press, fill, codes, world, heard, whenReady } = await openWithCodes();
  await world.setTroubles({ kind, request: CONFIRM, times: 1 });
  await fill("current-number-verify-code", codes.oldPhoneCode);
  await fill("new-number-verify-code", codes.newPhoneCode);
  await press(".success-button");
  await vi.waitFor(() => expect(control("current-number").value).toBe("+491512345678"));
  await whenReady();
  expect(heard()).toEqual(["poker://on-phone-number-changed/?phoneNumber=+49 151 2345678"]);
});

// After a refusal the controller asks the account whether the number has changed after all.
// Holding that answer keeps the form busy, and no error may show before it comes.
test("the form waits until the player can read why their codes did not help", async () => {
  const { press, fill, world, isBusy, texts, whenReady } = await openWithCodes();
  await whenReady();
  await world.setTroubles({ kind: "held", request: "GET users/me" });
  // The account was already asked when the form opened, so only a request beyond this count
  // belongs to the confirmation.
  const asked = (await world.getRequests("GET users/me")).length;
  await fill("current-number-verify-code", "1");
  await fill("new-number-verify-code", "1");
  await press(".success-button");
  await world.getRequests("GET users/me", asked + 1);
  // Gives an error that is shown too early the time to appear.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([isBusy(), texts(".field-error")]).toEqual([true, []]);
  await world.release();
  await whenReady();
  expect(texts(".field-error")).toHaveLength(2);
});

test("codes that are not wanted any more", async () => {
  const { control, press, fill, world, heard, whenReady } = await openWithCodes();
  // The type does not allow null here, hence the cast; the null removes the pending change.
  await world.change({ players: { 1: { phoneChange: null as never } } });
  await fill("current-number-verify-code", "123");
  await fill("new-number-verify-code", "456");
  await press(".success-button");
  await vi.waitFor(() => expect(heard()).toHaveLength(1));
  expect(heard()).toEqual(["poker://alert/There is no change of your phone number to confirm.//Error"]);
  // The refusal concerns no particular field, so it comes as an alert and the typed codes stay.
  expect(control("new-number-verify-code").value).toBe("456");

  // Somebody else has let the operator change it meanwhile.
  await whenReady();
  await world.change({ players: { 1: { details: { phoneNumber: "+491512345678" } } } });
  // The web API still has nothing to confirm, but the account now holds the wanted number, so the
  // refusal counts as success.
  await press(".success-button");
  await vi.waitFor(() => expect(control("current-number").value).toBe("+491512345678"));
  expect(heard()[1]).toMatch("on-phone-number-changed");
});

// At 31,500 the wait has run for 30.5 of its 60 seconds, which leaves 29.5. It ends exactly at
// 61,000 and never goes below 0. A time before the start also gives 0, not 60.5, so a clock that
// was set back cannot lengthen the wait.
test.each([
  [1000, 60],
  [31_500, 29.5],
  [61_000, 0],
  [90_000, 0],
  // The clock was set back.
  [500, 0],
])("at %i the wait that began at 1000 lasts another %d seconds", (now, left) => {
  expect(getSecondsLeft(1000, 60, now)).toBe(left);
});
