import { expect, test, vi } from "vitest";
import { openForm } from "../../../../tests/open-form";
import { TfaType } from "../../../runtime/enums/tfa-type";

const SEND = "POST tfa/code/send";
const CHECK = "POST tfa/code/check";
const CHANGE = "POST tfa/operations";

async function open(type: number) {
  const operations = { login: false, withdrawal: true };
  const form = await openForm("tfa-operations", { data: { players: { 1: { secondFactor: { type, operations } } } } });
  const { world, find } = form;
  return {
    ...form,
    toggle: () => find<HTMLElement>("[role=checkbox]").click(),
    account: async () => (await world.getData()).players[1]!.secondFactor,
    /** The code of the newest text message. */
    code: async (count: number) => {
      const [message] = (await world.getRequests(SEND, count)).at(-1)!.textMessages;
      return message!.text.match(/\d{6}/)![0];
    },
  };
}

test("what the player chooses is protected once a code has confirmed it, and only what is offered is shown", async () => {
  const { world, toggle, press, fill, texts, heard, code, account, whenReady, send } = await open(TfaType.SMS);
  expect(texts(".checkbox-field")).toEqual(["Login"]);
  toggle();
  await press(".save-button");
  const right = await code(1);
  await whenReady();
  expect(texts(".send-button")).toEqual([expect.stringContaining("Resend code. Wait: ")]);
  await fill("code-field", "1");
  await press(".verify-button");
  await vi.waitFor(() => expect(texts(".field-error")).toEqual(["This code is wrong or has expired."]));
  await whenReady();
  await fill("code-field", right);
  expect(texts(".field-error")).toEqual([]);
  await press(".verify-button");
  send("ok", { widgetType: "tfa-operations" });
  await vi.waitFor(() => expect(texts(".save-button")).toHaveLength(1));
  expect(heard()).toEqual([expect.stringContaining("poker://on-tfa-operations-changed")]);
  expect((await account()).operations).toMatchObject({ login: true, withdrawal: true });
  expect((await world.getRequests(CHANGE)).map(({ fields }) => fields)).toEqual([
    {
      login: "true",
      changeEmail: "false",
      withdrawal: "true",
      transferP2P: "false",
      loginBackOffice: "false",
      loginAffiliate: "false",
      changePassword: "false",
    },
  ]);
  expect([(await world.getRequests(SEND)).length, (await world.getRequests(CHECK)).length]).toEqual([1, 2]);
});

test("another player finds nothing of the former one, whose code may still be checked", async () => {
  const { world, toggle, press, fill, code, signIn, texts, whenReady, account } = await open(TfaType.EMAIL);
  toggle();
  await press(".save-button");
  const right = await code(1);
  await whenReady();
  await fill("code-field", right);
  await world.setTroubles({ kind: "held", request: CHECK });
  await press(".verify-button");
  await world.getRequests(CHECK, 1);
  signIn(2);
  await vi.waitFor(() => expect(texts(".enable-tfa-button")).toHaveLength(1));
  await world.release();
  await whenReady();
  expect((await account()).operations).toMatchObject({ login: false });
  expect(await world.getRequests(CHANGE)).toEqual([]);
});

test("a refused change shows that the second factor was switched off elsewhere", async () => {
  const { world, toggle, press, fill, code, texts, whenReady, heard } = await open(TfaType.SMS);
  toggle();
  await press(".save-button");
  const right = await code(1);
  await whenReady();
  await world.change({ players: { 1: { secondFactor: { type: TfaType.UNKNOWN } } } });
  await world.setTroubles({ kind: "error", request: CHANGE, errors: [{ status: 403, title: "No" }] });
  await fill("code-field", right);
  await press(".verify-button");
  await vi.waitFor(() => expect(texts(".enable-tfa-button")).toHaveLength(1));
  await vi.waitFor(() => expect(heard()).toEqual(["poker://alert/No//Error"]));
});

test("who has no second factor is led to one, and finds it when they come back", async () => {
  const { press, heard, texts, send, world } = await open(TfaType.UNKNOWN);
  expect(texts(".checkbox-field")).toEqual([]);
  send("ok", { widgetType: "tfa-operations" });
  await press(".enable-tfa-button");
  expect(heard()).toEqual(["poker://show-enable-tfa"]);
  await world.change({ players: { 1: { secondFactor: { type: TfaType.SMS } } } });
  document.dispatchEvent(new Event("visibilitychange"));
  await vi.waitFor(() => expect(texts(".checkbox-field")).toEqual(["Login"]));
});
