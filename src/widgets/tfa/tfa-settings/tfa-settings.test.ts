import { expect, test, vi } from "vitest";
import { openForm } from "../../../../tests/open-form";
import { TfaType } from "../../../runtime/enums/tfa-type";
import { DOUBLE_TAP_TIME } from "../../../ui/controls/second-tap";
import { TfaOperation } from "../operations";

const SEND = "POST tfa/code/send";
const CHECK = "POST tfa/code/check";
const CHANGE_TYPE = "POST tfa/type";
const CHANGE_OPERATIONS = "POST tfa/operations";
const CREATE_KEY = "GET tfa/google/url";

const METHODS = { sms: TfaType.SMS, email: TfaType.EMAIL, google: TfaType.GOOGLE_AUTHENTICATOR };

type Method = keyof typeof METHODS;

/** The settings of somebody whose account is protected by this method, or by none. */
async function open(method?: Method, options: Parameters<typeof openForm>[1] = {}) {
  const operations = Object.fromEntries(Object.values(TfaOperation).map((name) => [name, name === "withdrawal"]));
  const type = method ? METHODS[method] : TfaType.UNKNOWN;
  const appKey = method === "google" ? "GEZDGNBVGY3TQOJQ" : undefined;
  const form = await openForm("tfa-settings", {
    ...options,
    data: { players: { 1: { secondFactor: { type, operations, appKey } } } },
  });
  const { world, fill, root, find } = form;
  /** A press that follows at once would count as the second one of the same. */
  const press = async (button: string) => {
    await new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_TIME));
    await form.press(button);
  };
  const settings = {
    ...form,
    press,
    page: () => root.querySelector(".tfa-page")?.classList[1],
    whenOn: (page: string) => vi.waitFor(() => expect(settings.page()).toBe(page)),
    account: async () => (await world.getData()).players[1]!.secondFactor,
    /** The newest code that the player has got, or that their app shows. */
    code: async () => {
      const texts = (await world.getRequests()).flatMap(({ textMessages }) => textMessages);
      return texts.at(-1)!.text.match(/\d{6}/)![0];
    },
    fillCode: async (code?: string) => {
      await form.whenReady();
      await fill("code-field", code ?? (await settings.code()));
    },
    choose: async (name: Method) => {
      find<HTMLElement>(`.methods .checkbox-field:nth-child(${Object.keys(METHODS).indexOf(name) + 1}) [role]`).click();
      await press(".enable-tfa-authentication");
    },
    toggle: async () => find<HTMLElement>(".pw-tfa-operations-container [role=checkbox]").click(),
    count: async (request: string) => (await world.getRequests(request)).length,
  };
  return settings;
}

async function openCodePage(method: Method) {
  const settings = await open();
  await settings.choose(method);
  if (method === "google") {
    await settings.press(".next-step");
    await vi.waitFor(() => expect(settings.texts(".token-key")[0]).toMatch(/^\w{32}$/));
    await settings.press(".next-step");
  } else {
    await settings.press(".send-code");
  }
  return settings;
}

test.each(Object.keys(METHODS) as Method[])("%s: on, a change of what is protected, and off again", async (method) => {
  const settings = await openCodePage(method);
  const { press, fillCode, whenOn, heard, account, count, toggle, find } = settings;
  await fillCode();
  if (method !== "google") {
    await press(".check-code");
    await whenOn(`tfa-enable-${method}-complete-page`);
  }
  await press(".enable-tfa");
  await whenOn("tfa-disable");
  expect((await account()).type).toBe(METHODS[method]);

  await toggle();
  await press(".pw-ts-operations-save");
  if (method === "google") {
    // Each code of the app works once.
    await settings.world.change({ players: { 1: { secondFactor: { usedStep: 0 } } } });
  } else {
    await press(".send-code-button");
  }
  await fillCode();
  await press(".verify-button");
  await whenOn("tfa-disable");
  expect((await account()).operations).toMatchObject({ login: true, withdrawal: true });

  find<HTMLElement>(".disable-tfa [role=switch]").click();
  if (method === "google") {
    await settings.world.change({ players: { 1: { secondFactor: { usedStep: 0 } } } });
  } else {
    await press(".send-code");
  }
  await fillCode();
  await press(".disable-tfa");
  await whenOn("tfa-enable-page");
  expect((await account()).type).toBe(TfaType.UNKNOWN);
  expect(heard()).toEqual([
    `poker://on-tfa-type-changed/?tfaType=${METHODS[method]}`,
    expect.stringContaining("poker://on-tfa-operations-changed"),
    "poker://alert/Your changes have been saved.//Information",
    `poker://on-tfa-type-changed/?tfaType=${TfaType.UNKNOWN}`,
  ]);
  expect([await count(SEND), await count(CHECK), await count(CHANGE_TYPE)]).toEqual([
    method === "google" ? 0 : 3,
    3,
    2,
  ]);
});
