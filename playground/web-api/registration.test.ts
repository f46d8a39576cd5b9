/*
 * Walks through the registration of a new player over HTTP, one form step after the other, and
 * through its side roads: an interrupted registration, a repeated beginning and steps that a test
 * defines itself. Each answer carries the token for the next step; open() keeps it between calls,
 * so the calls of a test have to run one after another. Codes sent by phone or mail are fetched
 * from the requests that the world has recorded. Refusals are turned into records of field and
 * text by complaints.
 */
import { beforeEach, expect, inject, test } from "vitest";
import { Facade } from "../../src/runtime/facade/facade";
import { HelperModel } from "../../src/runtime/helper/helper-model";
import type { ApiDocument } from "../../src/webapi/json-api";
import { readStep } from "../../src/widgets/forms/form/description";
import { WebApiWorld } from "./client";

const helper = new HelperModel();
beforeEach(() => Facade.instance().registerParamDefault("helperModel", helper));

function open() {
  const world = new WebApiWorld(inject("webApiUrl"));
  // Shared by ask and take. It is empty until a first answer brings a step, so ask has to come
  // before take.
  let token = "";
  const ask = async (address: string, fields?: Record<string, string>, method = "POST"): Promise<ApiDocument> => {
    const init = fields && { method, body: new URLSearchParams(fields) };
    const response = await fetch(`${world.url}/${address}`, { cache: "no-store", ...init });
    const document: ApiDocument = helper.camelCaseKeysDeep(await response.json());
    // Errors, and answers without a step or token, leave the last token in place. That is why a
    // refused step can simply be sent again.
    token = (!document.errors && readStep(document)?.token) || token;
    return document;
  };
  return {
    world,
    ask,
    /** Gives the title of the next step, or what is wrong by field. */
    take: async (fields: Record<string, string>) => {
      // The token is put in at the moment of the call, so it is the one from the latest answer.
      const document = await ask(`v2/registration?include=promotion&formToken=${token}`, fields);
      // A step without a title, or an answer that is no step at all, is handed out as the whole
      // document.
      return document.errors ? complaints(document) : (readStep(document)?.title ?? document);
    },
    // Takes the six digits at the end of the first message that the latest matching request has
    // caused, or an empty text when there are none.
    getCode: async (address: string) =>
      /\d{6}$/.exec((await world.getRequests(address)).at(-1)?.textMessages[0]?.text ?? "")?.[0] ?? "",
  };
}

/**
 * The last part of the pointer is the key: "/data/attributes/email" becomes "email". An error
 * without a source goes by its title instead.
 */
const complaints = ({ errors = [] }: ApiDocument) =>
  Object.fromEntries(
    errors.map(({ source, title, detail }) => [
      (source as { pointer: string } | undefined)?.pointer.split("/").at(-1) ?? title,
      detail,
    ]),
  );

/**
 * Fields are sent with underscores, but complaints name them with hyphens: password_confirm comes
 * back as "password-confirm".
 */
const account = {
  login: "Tester",
  email: "tester@example.com",
  password: "correct horse",
  password_confirm: "correct horse",
  country_id: "29",
};
const person = { salutation: "ms", first_name: "Ada", family_name: "Byron", birth_date: "1990-12-10" };
/**
 * The empty limit and the empty friend are fine as they stand; a friend is asked for only when the
 * source is "friend".
 */
const game = {
  preferredCurrencyIso: "EUR",
  weekly_limit: "",
  support_pin: "1234",
  source: "search",
  friend: "",
  newsletter: "false",
};

test("a new player registers step by step and then has an account", async () => {
  const { world, ask, take, getCode } = open();
  // The language counts for this request alone. The later steps send no locale and have English
  // titles.
  expect(readStep(await ask("v2/registration?locale=es"))?.title).toBe("Crea tu cuenta");
  // All wrong fields are told at once, and the missing repetition of the password counts as a
  // different one.
  expect(await take({ login: "river", email: "maeve@example.com", password: "short", country_id: "21" })).toEqual({
    login: "Somebody else has this login.",
    email: "There is an account with this e-mail address.",
    password: "A password has at least 8 characters.",
    "password-confirm": "Both entries must be the same.",
    "country-id": "Please choose one of these.",
  });
  expect(await take(account)).toBe("About you");
  // Today's date in UTC, as year, month and day: somebody born today is surely too young.
  const now = new Date().toISOString().slice(0, 10);
  // The underscores are places of the input mask that nobody has filled in. Leaving the passport
  // out altogether is allowed, as the next call shows.
  expect(await take({ ...person, birth_date: now, passport_number: "AB 12____" })).toEqual({
    "birth-date": "You are not old enough to play for money.",
    "passport-number": "This is not complete.",
  });
  expect(await take(person)).toBe("Your phone");

  const phone = "+353850001111";
  await ask("v2/registration/phone-code?formToken=step-2-of-2", { phoneNumber: phone });
  const phoneCode = await getCode("v2/registration/phone-code");
  const call = (code: string) => take({ phone_country: "29", phone_number: phone, phone_code: code });
  // A wrong code does not use up the right one, which is accepted right after.
  expect(await call("1")).toEqual({ "phone-code": "This code is wrong." });
  expect(await call(phoneCode)).toBe("Your game");

  expect(await take({ ...game, source: "friend", captcha: "a" })).toEqual({ friend: "Please fill this in." });
  // Captcha "a" was spent by the call before, although that was refused for another field. The
  // next call therefore needs "b".
  expect(await take({ ...game, support_pin: "12", captcha: "a" })).toEqual({
    "support-pin": "This is not complete.",
    captcha: "Please do the check once more.",
  });
  // This step has no title, so take gives the document. An empty form leads on from it.
  expect(await take({ ...game, captcha: "b" })).toMatchObject({ data: [{ type: "multi-step-form" }] });
  expect(await take({})).toBe("Our agreement");
  expect(await take({ terms_accepted: "false" })).toEqual({ "terms-accepted": "Please accept the terms." });
  expect(await take({ terms_accepted: "true" })).toBe("Almost there");

  // Has to be read before the next line asks for a new code, because that makes this one
  // worthless.
  const outdated = { activation_code: await getCode("POST v2/registration") };
  await ask("users/code", { identity: "Tester" }, "PUT");
  expect(await take(outdated)).toEqual({ "activation-code": "This code is wrong." });
  const code = { activation_code: await getCode("users/code") };
  expect(await take(code)).toMatchObject({
    data: { type: "player", attributes: { displayName: "Tester", country: "Ireland", birthDate: "1990-12-10" } },
    included: [{ type: "promotion", id: "21" }],
  });
  // The registration is over, so there is no step to blame and the complaint goes by its title.
  expect(await take(code)).toHaveProperty("Nothing to go on with");
  // Number-like keys are listed in ascending order, so the last value is the player with the
  // highest id.
  expect(Object.values((await world.getData()).players).at(-1)).toMatchObject({ auth: "session-6", balance: {} });
});

test("a known login goes on where it has stopped, for a short time", async () => {
  const { world, ask } = open();
  const logIn = (password: string) => ask("v2/login", { login: "halfway", password });
  expect(await logIn("wrong")).toMatchObject({ errors: [{ status: 403 }] });
  const getToken = async () => {
    const { data } = await logIn("half-a-river");
    // Takes the first record whether data is a list or a single one.
    return [data].flat()[0]?.attributes as { token: string; lifeTime: number };
  };
  const { token, lifeTime } = await getToken();
  expect(lifeTime).toBe(60);
  const step = readStep(await ask(`v2/registration?auth=${token}`));
  // The step that was reached comes back with the country already given; the two empty objects
  // stand for further fields of any content.
  expect(step).toMatchObject({ title: "Your phone", fields: [{ name: "phone_country", value: 41 }, {}, {}] });
  // A negative life time ends a token at the moment it is issued, so the test need not wait. It
  // has to be set before the next login.
  await world.change({ registration: { tokenLifeTime: -1 } });
  const ended = await getToken();
  expect(await ask(`v2/registration?auth=${ended.token}`)).toMatchObject({ errors: [{ status: 401 }] });
  expect(await ask(`users/code?auth=${ended.token}`, {}, "PUT")).toMatchObject({ errors: [{ status: 401 }] });
});

test("whoever begins once more with the same password is the same person", async () => {
  const { ask, take } = open();
  const begin = async (password: string) => {
    // Asks without a token and so begins anew; the answer replaces the token of the earlier
    // attempt.
    await ask("v2/registration");
    return take({ ...account, password, password_confirm: password });
  };
  expect([await begin("correct horse"), await begin("correct horse")]).toEqual(["About you", "About you"]);
  expect(await begin("another horse")).toEqual({ login: "Somebody else has this login." });
});

test("tests have steps of their own, also without tokens and sent by GET", async () => {
  const { world, ask } = open();
  await world.change({
    registration: {
      steps: [
        { title: "One", fields: [{ name: "a", required: true }], method: "GET", hasToken: false },
        { title: "Two", fields: [{ name: "b" }], address: "{api}/elsewhere", state: "completed" },
      ],
    },
  });
  const first = readStep(await ask("v2/registration/google"));
  expect(first).toMatchObject({ title: "One", token: null, address: { formMethod: "GET" } });
  // The provider's access_token is put before the step's own fields.
  expect(first?.fields.map(({ name }) => name)).toEqual(["access_token", "a"]);
  // The token is null, which arrives as the text "null" in an address. As ask gets no fields, the
  // step is sent by GET, as its description demands.
  expect(complaints(await ask("v2/registration?formToken=null&a="))).toHaveProperty("access-token");
  // "{api}" in the address of a step is replaced by the world's own address.
  expect(readStep(await ask("v2/registration?formToken=null&a=1&access_token=t"))).toMatchObject({
    title: "Two",
    state: "completed",
    address: { formUrl: `${world.url}/elsewhere` },
  });
  const provider = { login: "null", password: "null", identityProvider: "google", accessToken: "t" };
  expect(await ask("v2/login", provider)).toMatchObject({ data: [{ type: "token" }] });
});
