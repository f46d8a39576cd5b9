/*
 * Drives the activation form in a browser against a simulated world that records requests and
 * holds the players' data. Each case opens the form, acts through its buttons and fields, and then
 * checks what the native client hears, what the web API was asked and where the focus is. Most
 * steps wait for the form to be ready or for an effect to show, since answers arrive
 * asynchronously.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openForm } from "../../../../tests/open-form";
import { Facade } from "../../../runtime/facade/facade";
import type { UserWebService } from "../../../webapi/services/user-web-service";

/**
 * The same path with /code asks for a code or a mail; without it, the request confirms a code. The
 * tests count the two apart.
 */
const SEND = "PUT users/code";
const CONFIRM = "PUT users";

/**
 * Opens the form for nobody signed in, with the way of activation set by the lobby options.
 */
async function open(userActivationType: string) {
  const form = await openForm("user-activation", {
    playerId: 0,
    data: { lobbyOptions: { other: { userActivationType } } },
  });
  form.send("change-params", { widgetType: "user-activation" });
  // The nick comes in a second message, after one without data, so the form has to take up a name
  // that arrives late. It is the identity that the send request carries.
  form.send("change-params", { widgetType: "user-activation", data: { nick: "river" } });
  return form;
}

/**
 * Takes the phone way up to the step where the code is typed. The code is read from the world
 * last, after the focus has shown that the sending is over.
 */
async function openWithCode() {
  const form = await open("phone");
  await form.whenReady();
  await form.press(".send-codes");
  await vi.waitFor(() => expect(document.activeElement).toBe(form.control("code-phoneCode")));
  return { ...form, code: (await form.world.getData()).players[1]!.activationCode! };
}

test("a code that comes to the phone activates the account", async () => {
  const { world, press, fill, texts, send, heard, whenReady, code } = await openWithCode();
  expect((await world.getRequests(SEND)).map(({ fields }) => fields)).toEqual([{ identity: "river" }]);
  await fill("code-phoneCode", "1");
  await press(".confirm-button");
  await vi.waitFor(() => expect(texts(".errors")).toEqual(["This code is wrong."]));
  await whenReady();
  await fill("code-phoneCode", code);
  // Typing again clears the error of the wrong code, but its element stays, hence one empty text
  // and not an empty list.
  expect(texts(".errors")).toEqual([""]);
  await press(".confirm-button");
  send("ok", { widgetType: "user-activation" });
  await vi.waitFor(() => expect(heard()).toHaveLength(2));
  send("ok", { widgetType: "user-activation" });
  expect(heard()).toEqual(["poker://on-user-activated", "poker://on-close"]);
  // One request for the wrong code and one for the right one.
  expect(await world.getRequests(CONFIRM)).toHaveLength(2);
});

test("who goes back and has a new code sent can type it at once", async () => {
  const { world, press, fill, control, find, whenReady } = await openWithCode();
  await fill("code-phoneCode", "123456");
  await press(".cancel-request-button");
  await vi.waitFor(() => expect(document.activeElement).toBe(find("[role=heading]")));
  await press(".send-codes");
  await world.getRequests(SEND, 2);
  await whenReady();
  await vi.waitFor(() => expect(document.activeElement).toBe(control("code-phoneCode")));
  // Types into whatever has the focus, without choosing the field. If the old code were still
  // there, the value would not be "654321" alone.
  await userEvent.keyboard("654321");
  expect(control("code-phoneCode").value).toBe("654321");
});

test("whoever the client names meanwhile begins with a code of their own", async () => {
  const { world, press, fill, texts, send, heard, whenReady, code } = await openWithCode();
  await fill("code-phoneCode", code);
  // The confirmation for the first nick is held back, so that its answer comes after the client
  // has named somebody else.
  await world.setTroubles({ kind: "held", request: CONFIRM });
  await press(".confirm-button");
  await world.getRequests(CONFIRM, 1);
  send("change-params", { widgetType: "user-activation", data: { nick: "monsoon" } });
  await world.release();
  await whenReady();
  // The late answer must not count for the new player: the form is back at its first step, and the
  // client has heard of no activation.
  expect([texts(".send-codes"), heard()]).toEqual([["Send code"], []]);
});

test("the mail is sent again, once", async () => {
  const { world, press, send, heard, whenReady } = await open("email");
  await whenReady();
  await press(".resend-email-button");
  send("ok", { widgetType: "user-activation" });
  await vi.waitFor(() => expect(heard()).toHaveLength(1));
  expect(heard()).toEqual(["poker://alert/The e-mail has been sent again.//Information"]);
  expect(await world.getRequests(SEND)).toHaveLength(1);
});

test("a mail that the web API itself says to have sent is no error", async () => {
  const { press, heard, whenReady } = await open("email");
  await whenReady();
  const service = Facade.instance().getParam("PokerWidgets--userWebService") as UserWebService;
  // This answer has both a success and a message. The message alone must not turn it into an
  // error, and the alert shows the form's own text instead of it.
  const data = { type: "result", id: "1", attributes: { success: true } };
  vi.spyOn(service, "activationSendCode").mockResolvedValue({ data, message: "We have sent you a new mail" });
  await press(".resend-email-button");
  await vi.waitFor(() => expect(heard()).toEqual(["poker://alert/The e-mail has been sent again.//Information"]));
});

test("why no mail is sent is told as the web API says it", async () => {
  const { world, press, heard, whenReady } = await open("email");
  await whenReady();
  // The account becomes active after the form has opened, so the refusal comes from the web API
  // when the mail is asked for.
  await world.change({ players: { 1: { isActivated: true } } });
  await press(".resend-email-button");
  await vi.waitFor(() => expect(heard()).toEqual(["poker://alert/This account is active already.//Error"]));
});

test("what the web API has to say is told, and the form stays as it is", async () => {
  const { world, press, fill, heard, whenReady, texts, code } = await openWithCode();
  await world.change({ players: { 1: { isActivated: true } } });
  // An error without any entries gives the form nothing to quote, so the general text is expected.
  // It happens once; the later request for a code gets the real refusal.
  await world.setTroubles({ kind: "error", request: CONFIRM, errors: [], times: 1 });
  await fill("code-phoneCode", code);
  await press(".confirm-button");
  await vi.waitFor(() => expect(heard()).toEqual([expect.stringContaining("The request failed.")]));
  await whenReady();
  await press(".cancel-request-button");
  await vi.waitFor(() => expect(texts(".send-codes")).toEqual(["Send code"]));
  await press(".send-codes");
  await vi.waitFor(() => expect(heard()[1]).toContain("This account is active already."));
  // The description belongs to the first step, so its presence shows that the refused request has
  // not led on to the code field.
  expect(texts(".description")).toHaveLength(1);
});

test.each([
  ["there is no way to activate", undefined, ".account-form:not(.not-filled) .close-button .simple-button-content"],
  ["the way cannot be asked for", { kind: "error", request: "lobby/options" }, ".close-widget-button"],
] as const)("when %s the widget can be closed", async (_case, trouble, button) => {
  const { root, heard, isBusy, send, world } = await openForm("user-activation", { playerId: 0, trouble });
  await vi.waitFor(() => expect(root.querySelector(button)).toBeTruthy());
  // Without a way to activate the form keeps its spinner; when the question itself fails, it does
  // not. Closing has to work in both cases.
  expect(isBusy()).toBe(!trouble);
  send("ok", { widgetType: "user-activation" });
  // Leaves time for anything that the client's message might set off before the button is pressed.
  await new Promise((resolve) => setTimeout(resolve, 100));
  root.querySelector<HTMLElement>(button)?.click();
  await vi.waitFor(() => expect(heard().at(-1)).toBe("poker://on-close"));
  expect(await world.getRequests(SEND)).toEqual([]);
});
