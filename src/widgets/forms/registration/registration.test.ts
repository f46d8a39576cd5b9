/*
 * Runs the registration in a browser against a playground web API and checks it from three sides:
 * the props that the forms were given, the requests that the web API got, and the commands that
 * the native client heard. Most tests begin with openRegistration, which follows the forms before
 * it opens the page, so that the first one does not go unnoticed. They then send messages, set
 * troubles or press buttons, and wait until the newest form matches. Where nothing is to happen,
 * they wait a short while and count.
 */
import { expect, inject, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { WebApiWorld } from "../../../../playground/web-api/client";
import type { Trouble } from "../../../../playground/web-api/troubles";
import type { Changes, Data } from "../../../../playground/web-api/world";
import { launchPage } from "../../../../tests/launch-page";
import { pause } from "../../../../tests/open-form";
import { openSession } from "../../../../tests/open-session";
import { modules } from "../../../modules";
import { LocaleCode } from "../../../runtime/enums/locale-code";
import { Facade } from "../../../runtime/facade/facade";
import type { Props } from "../../../runtime/names/host-messages";
import { languageNames } from "../../../ui/controls/select/language-names";

/**
 * The keys are those of the widget's props and of the login request, so the same object is sent as
 * props and compared with what the web API got. The message change-params calls the login nick
 * instead.
 */
const HALFWAY = { login: "halfway", password: "half-a-river" };
/**
 * Matches by the beginning, because a renewed token is another string. It cannot tell two tokens
 * apart: tests that need this keep the string itself.
 */
const TOKEN = expect.stringMatching(/^registration-/);

interface Options {
  data?: Changes<Data>;
  trouble?: Trouble;
  settings?: Props;
  /** What a link adds to the page's address. */
  link?: string;
}

/** Opens the registration. The native client names the web API after the player. */
async function openRegistration(widgetProps: Props = {}, { data = {}, trouble, settings = {}, link }: Options = {}) {
  const facade = Facade.instance();
  /** What each form has been given, the newest last. */
  const forms: Props[] = [];
  // Notifications come for widgets of other types, too; those of type form alone are passed on.
  // The listener goes when the test ends, or it would still be listening during the next one.
  const follow = (name: string, change: (props: Props) => void) => {
    const listener = ({ widgetType, widgetProps = {} }: { widgetType: string; widgetProps?: Props }) =>
      widgetType === "form" && change(widgetProps);
    facade.addNotificationListener(name, listener);
    onTestFinished(() => facade.removeNotificationListener(name, listener));
  };
  follow("WIDGET_MOUNTED", (props) => forms.push(props));
  // Replaces the newest entry, so the length of forms counts the forms that have begun, while
  // forms[0] can change in place. When forms has just been emptied, nothing is removed and the
  // props become the first entry.
  follow("WIDGET_UPDATE_PROPS", (props) => forms.splice(-1, 1, props));
  // Registered before the session opens, so that the widget finds them when it starts. The name
  // supportChangeLocale, for example, becomes
  // PokerWidgets--registration-form--supportChangeLocale.
  for (const [name, value] of Object.entries(settings)) {
    facade.registerParam(`PokerWidgets--registration-form--${name}`, value);
  }
  const session = await openSession(link, "registration-form", async (world) => {
    await world.change(data);
    // The trouble is there before the props go out, so the login that they cause already meets it.
    if (trouble) {
      await world.setTroubles(trouble);
    }
    // Without props the form for nobody is the one under test, and it stays in the list. Emptying
    // by length keeps the array itself, which the listeners and the returned object share.
    if (Object.keys(widgetProps).length > 0) {
      globalThis.pokerWidgets.send?.("set-props", { widgetType: "registration-form", widgetProps });
      // The page may have been faster: its form was for nobody in particular.
      forms.length = 0;
    }
  });
  return {
    ...session,
    forms,
    /** What the player waits for. */
    whenSeen: (selector: string) =>
      vi.waitFor(() => {
        const element = session.root.querySelector<HTMLInputElement>(selector);
        expect(element, selector).toBeTruthy();
        return element!;
      }),
    // Compares just the props that are named, but a list must match in full: defaultValues: []
    // demands an empty one.
    whenForm: (props: Props) => vi.waitFor(() => expect(forms.at(-1)).toMatchObject(props)),
    change: (props: Props) => session.send("set-props", { widgetType: "registration-form", widgetProps: props }),
    tell: (type: string, data?: Props) => session.send(type, { widgetType: "registration-form", data }),
    // Drops commands such as on-rendered, so that tests can compare the rest in full and in order.
    heard: () => session.sent.filter((command) => /on-(close|register)|alert|unauthorized/.test(command)),
  };
}

// The third column holds the login requests in full, the fourth a part of the form's props. An
// account elsewhere is logged in with the text "null" for login and password. The provider none
// counts as no provider: no login goes out, although there is an access token.
test.each<[what: string, props: Props, logins: object[], form: Props]>([
  ["a new player begins at once", {}, [], { baseAction: "v2/registration", auth: null, defaultValues: [] }],
  ["who has begun before goes on", HALFWAY, [HALFWAY], { baseAction: "v2/registration", auth: TOKEN }],
  [
    "who is unknown begins anew, without a word",
    { ...HALFWAY, password: "wrong" },
    [{ ...HALFWAY, password: "wrong" }],
    { baseAction: "v2/registration", auth: null },
  ],
  [
    "an account elsewhere has a form of its own",
    { identityProvider: "google", accessToken: "g-1", defaultValues: { email: "ann@example.com" } },
    [{ login: "null", password: "null", identityProvider: "google", accessToken: "g-1" }],
    {
      baseAction: "v2/registration/google",
      defaultValues: [
        { parameter: "subtype", parameterValue: "accessToken", value: "g-1" },
        { parameter: "type", parameterValue: "email", value: "ann@example.com" },
      ],
    },
  ],
  [
    "no provider is none",
    { identityProvider: "none", accessToken: "g-1" },
    [],
    { baseAction: "v2/registration", auth: null },
  ],
])("%s", async (_what, props, logins, form) => {
  const { world, sent, whenForm, whenSeen, heard } = await openRegistration(props);
  await whenForm(form);
  await whenSeen("input");
  expect(sent.filter((command) => command === "poker://on-rendered")).toHaveLength(1);
  expect((await world.getRequests("v2/login")).map(({ fields }) => fields)).toEqual(logins);
  expect(heard()).toEqual([]);
});

test("no link has players register in the account of whoever wrote it", async () => {
  // Of these five just the affiliate comes through, as the default value of bonusCode. The others
  // have no effect, so the form keeps its plain address and no login goes out.
  const names = { ...HALFWAY, identityProvider: "google", accessToken: "g-1", affiliate: "SPRING" };
  const link = Object.entries(names).map(([name, value]) => `&widget-registration-form[${name}]=${value}`);
  const { world, whenForm } = await openRegistration({}, { link: link.join("") });
  const defaultValues = [{ parameter: "subtype", parameterValue: "bonusCode", value: "SPRING" }];
  await whenForm({ baseAction: "v2/registration", login: null, auth: null, defaultValues });
  expect(await world.getRequests("v2/login")).toEqual([]);
});

test("a login that nobody answers has failed, and a late answer changes nothing", async () => {
  // Taken before the spy, so that the replacement does not call itself and the wait further down
  // is a real one.
  const { setTimeout } = window;
  // A delay of 30 seconds becomes 300 ms, so that the login gives up within the test. Other delays
  // stay as they are.
  vi.spyOn(window, "setTimeout").mockImplementation(((run: () => void, delay = 0) =>
    setTimeout(run, delay === 30_000 ? 300 : delay)) as typeof setTimeout);
  const { world, forms, whenForm, tell, heard } = await openRegistration(HALFWAY, { trouble: { kind: "held" } });
  await world.getRequests("v2/login", 1);
  expect(forms).toEqual([]);
  // The login is still open and no form has begun, but closing waits for neither.
  tell("close");
  expect(heard()).toEqual(["poker://on-close"]);
  await whenForm({ baseAction: "v2/registration", auth: null, authRequested: false });
  await world.release();
  // What must not happen cannot be waited for, so the late answer gets 100 ms to show an effect.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(forms).toMatchObject([{ auth: null }]);
  vi.restoreAllMocks();
});

test("whoever tries again after a time without network is logged in, too", async () => {
  const { world, root, whenForm, whenSeen, heard } = await openRegistration(HALFWAY, { trouble: { kind: "broken" } });
  await whenSeen(".close-widget-button");
  // One that arrives after the trouble would bring the form by itself.
  await world.getRequests("GET v2/registration", 1);
  // One lost connection is one alert.
  expect(heard()).toHaveLength(1);
  await world.setTroubles();
  await userEvent.click(root.querySelector(".refresh-widget-button")!);
  // The token shows that the login was repeated, and not just the request for the form.
  await whenForm({ auth: TOKEN });
  await whenSeen("[name=phone_number]");
  expect(heard()).toHaveLength(1);
});

test("another player gets another form, and nothing of the former one", async () => {
  const { world, forms, whenForm, change, tell, signIn } = await openRegistration(HALFWAY);
  await whenForm({ auth: TOKEN, login: "halfway" });
  const former = forms[0]!.auth;
  await world.getRequests("GET v2/registration", 1);

  // Holds one login, the stranger's. The next one overtakes it, and the release lets the older
  // answer arrive last.
  await world.setTroubles({ kind: "held", request: "v2/login", times: 1 });
  change({ login: "stranger", password: "12345678" });
  await world.getRequests("v2/login", 2);
  // Back again, before anybody has answered for the stranger.
  tell("change-params", { nick: HALFWAY.login, password: HALFWAY.password });
  // Two and not three: nobody has answered for the stranger, so no form has begun for them.
  await vi.waitFor(() => expect(forms).toHaveLength(2));
  await world.release();
  await whenForm({ auth: TOKEN, login: "halfway" });
  expect(forms[1]!.auth).not.toBe(former);

  // The props say so already: what is said last counts.
  change({ login: "stranger", password: "12345678" });
  await whenForm({ auth: null, login: "stranger" });
  change({ login: null, password: null });
  await whenForm({ auth: null, login: null });
  signIn(1);
  await vi.waitFor(() => expect(forms).toHaveLength(5));
  // Five forms, but four logins: halfway, stranger, halfway, stranger. Neither the empty login nor
  // the sign-in sends one.
  expect(await world.getRequests("v2/login")).toHaveLength(4);
  const [first, ...later] = await world.getRequests("GET v2/registration", 2);
  expect(first!.query.auth).toBe(former);
  expect(later.map(({ query }) => query.auth)).not.toContain(former);
});

test("a token is renewed until the web API refuses", async () => {
  const data = { registration: { tokenLifeTime: 2 } };
  const { world, forms, whenForm, heard } = await openRegistration(HALFWAY, { data });
  await whenForm({ auth: TOKEN });
  const first = forms[0]!.auth;
  // The renewal updates the form in place: forms[0] gets another token, and no second form begins.
  await vi.waitFor(() => expect(forms[0]!.auth).not.toBe(first));
  const second = forms[0]!.auth;
  // The phone sleeps while the player reads their mail.
  const { now } = Date;
  // Moves the clock on by an hour, far past the two seconds of the token, while timers run as
  // before.
  vi.spyOn(Date, "now").mockImplementation(() => now() + 3_600_000);
  await vi.waitFor(() => expect(forms[0]!.auth).not.toBe(second));
  await world.setTroubles({ kind: "unauthorized", request: "v2/login" });
  await world.getRequests("v2/login", 4);
  // So far there were four logins: the first, the renewal, the one after the sleep and the refused
  // one. A fifth would have to show in this time.
  await new Promise((resolve) => setTimeout(resolve, 1200));
  vi.restoreAllMocks();
  expect(await world.getRequests("v2/login")).toHaveLength(4);
  // The refusal is silent: the form stays, still has a token, and no alert is heard.
  expect(forms).toMatchObject([{ auth: TOKEN, authRequested: false }]);
  expect(heard()).toEqual([]);
});

test("an address that refuses every token does not get the password again and again", async () => {
  const trouble = { kind: "unauthorized", request: "GET v2/registration" } as const;
  const { world, whenSeen } = await openRegistration(HALFWAY, { trouble });
  await whenSeen(".error-popup");
  // A refused token may lead to a new login, but this has to end in the error popup. The test sets
  // a limit and no exact number.
  expect((await world.getRequests("v2/login")).length).toBeLessThanOrEqual(4);
});

test("without network the password is not sent with every tick", async () => {
  const { world, whenForm } = await openRegistration(HALFWAY, { data: { registration: { tokenLifeTime: 4 } } });
  await whenForm({ auth: TOKEN });
  await world.setTroubles({ kind: "broken", request: "v2/login" });
  await world.getRequests("v2/login", 2);
  // One login has succeeded and one renewal has failed. A third request in this time would fail
  // the test.
  await new Promise((resolve) => setTimeout(resolve, 1200));
  expect(await world.getRequests("v2/login")).toHaveLength(2);
});

/** A registration as short as can be. */
const steps: Data["registration"]["steps"] = [
  {
    fields: [
      { name: "nick", type: "string", subtype: "login", label: "Login", required: true },
      { name: "email", type: "email", label: "E-mail" },
      { name: "password", type: "password", label: "Password", confirm: true },
    ],
  },
  {
    fields: [
      { name: "phone", type: "tel", telMask: 29, label: "Phone" },
      { name: "offers", type: "checkbox", subtype: "sendInfoNotifications", label: "Send me offers" },
      { name: "news", type: "hidden", subtype: "sendInfoNotifications" },
      { name: "mail", type: "hidden", subtype: "sendSystemNotifications" },
    ],
  },
];

test("the native client hears once who has registered, with all that was entered", async () => {
  const { world, root, whenSeen, heard, tell } = await openRegistration(
    {},
    { data: { registration: { steps } }, settings: { sendInfoNotificationsDefault: false, storeUserDate: true } },
  );
  const fill = async (name: string, text: string) => userEvent.fill(await whenSeen(`[name=${name}]`), text);
  const send = async () => {
    // A press at once would belong to the step before.
    await pause();
    // The second click must send nothing: for two steps the web API has to get two requests.
    await userEvent.dblClick(root.querySelector(".send-form")!);
  };
  await fill("nick", "newcomer");
  await fill("email", "newcomer@example.com");
  await fill("password", "long enough");
  await fill("password_confirm", "long enough");
  await send();
  await fill("phone", "+353850123456");
  // The spaces are for the eye. The request and the command below carry the number without them.
  expect(root.querySelector<HTMLInputElement>("[name=phone]")!.value).toBe("+353 85 012 3456");
  await userEvent.click(root.querySelector(".offers .Checkbox")!);
  // After the first step the page keeps what it needs to go on. The comparison is exact, so a
  // password kept here would fail the test.
  expect(JSON.parse(localStorage.formTokenData)).toEqual({
    login: "newcomer",
    token: expect.stringMatching(/^step-1/),
  });
  await vi.waitFor(() => expect(localStorage["quillfen-quillfen.userData"]).toBe('{"login":"newcomer"}'));
  await send();
  await vi.waitFor(() =>
    expect(heard()).toEqual([
      "poker://on-register/?nick=newcomer&password=long enough&email=newcomer@example.com&phone=+353850123456&promotions=21",
      "poker://on-close",
    ]),
  );
  expect(localStorage.formTokenData).toBeUndefined();
  // The hidden fields take the defaults: news is false through the setting above, mail is true as
  // the initializer has it. The player has ticked offers, so it is true in spite of the same
  // default.
  const sent = await world.getRequests("POST v2/registration");
  expect(sent.map(({ fields }) => fields)).toMatchObject([
    { nick: "newcomer" },
    { phone: "+353850123456", offers: "true", news: "false", mail: "true" },
  ]);

  // The client may name whom it has just heard of. Only somebody else gets a form.
  tell("change-params", { nick: "newcomer", password: "long enough" });
  tell("refresh");
  tell("change-params", { nick: HALFWAY.login, password: HALFWAY.password });
  await whenSeen("input");
  expect((await world.getRequests("v2/login")).map(({ fields }) => fields)).toEqual([HALFWAY]);
});

test("what the native client says while the registration is still being fetched counts", async () => {
  const world = new WebApiWorld(inject("webApiUrl"));
  const registration = modules.content["registration-form"]!;
  // The function given to the Promise runs at once, so arrive is the real resolver before load can
  // be called.
  let arrive = () => {};
  const signal = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  const load = () => signal.then(registration.load);
  const { hear, send, sent } = await launchPage("widgetType=registration-form", {
    content: { ...modules.content, "registration-form": { ...registration, load } },
  });
  await hear("on-ready");
  const widgetType = "registration-form";
  send("change-web-api-url", { webApiUrl: world.url });
  send("change-params", { widgetType, data: { nick: HALFWAY.login, password: HALFWAY.password } });
  // Closing twice, while the widget's code is still held back, must give one on-close.
  send("close", { widgetType });
  send("close", { widgetType });
  expect(sent.filter((command) => command === "poker://on-close")).toHaveLength(1);
  arrive();
  // The login was named before the code arrived and goes out after it, so the message was kept.
  const [login] = await world.getRequests("v2/login", 1);
  expect(login?.fields).toEqual(HALFWAY);
});

// The number says how many logins are expected and also whether the form gets a token. What was
// written stays in both cases.
test.each([
  ["who has begun to write keeps it when the native client names their login", "email", 1],
  ["who writes a login of their own does not get into another one's registration", "login", 0],
])("%s", async (_what, name, logins) => {
  const { root, forms, whenForm, change, tell, heard, world } = await openRegistration();
  const find = () => root.querySelector<HTMLInputElement>(`[name=${name}]`);
  await vi.waitFor(() => expect(find()).toBeTruthy());
  await userEvent.fill(find()!, "river");
  change(HALFWAY);
  await whenForm({ auth: logins ? TOKEN : null, authRequested: false });
  tell("refresh");
  // Where no login is expected, the form matches from the start and the wait above ends at once.
  // This time lets a wrong login or a second form show.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(find()!.value).toBe("river");
  expect(forms).toHaveLength(1);
  expect(await world.getRequests("v2/login")).toHaveLength(logins);
  await userEvent.dblClick(root.querySelector(".close-form")!);
  expect(heard()).toEqual(["poker://on-close"]);
});

test("players can choose their language on the first step", async () => {
  // Compares the order, too: a new locale needs its name at the same place in languageNames.
  expect(Object.keys(languageNames)).toEqual(Object.values(LocaleCode).map((code) => `LOCALE.${code}`));
  const link = ["en", "es", "it", "pt", "cs"].map((locale, index) => `&allowedLocales[${index}]=${locale}`).join("");
  const { root, whenSeen } = await openRegistration({}, { link, settings: { supportChangeLocale: true } });
  await userEvent.click(await whenSeen(".widget-registration__button"));
  const getItems = () => [...document.querySelectorAll(".Select__popup_item")];
  await vi.waitFor(() =>
    expect(getItems().map(({ ariaLabel }) => ariaLabel)).toEqual([
      "English",
      "Español",
      "Italiano",
      "Português",
      "Čeština",
    ]),
  );
  await userEvent.click(getItems()[1]!);
  await vi.waitFor(() => expect(root.querySelector(".form-title-text")?.textContent).toBe("Crea tu cuenta"));
});

test("after the phone has slept nothing goes out with the former token", async () => {
  const step = { hasToken: false, fields: [{ name: "city", type: "text" }] } as const;
  const { world, root, whenForm, whenSeen, heard } = await openRegistration(HALFWAY, {
    data: { registration: { steps: Array(4).fill(step) } },
  });
  await whenForm({ auth: TOKEN });
  await whenSeen("[name=city]");
  const [begun] = await world.getRequests("GET v2/registration", 1);
  const press = () => root.querySelector<HTMLElement>(".send-form")!.click();
  await world.setTroubles({ kind: "broken", request: "v2/login" });
  const { now } = Date;
  vi.spyOn(Date, "now").mockImplementation(() => now() + 3_600_000);
  press();
  // The token is past its time and the login that would renew it fails, so the press ends in an
  // alert.
  await vi.waitFor(() => expect(heard()).toEqual([expect.stringContaining("No answer from the server")]));
  await world.setTroubles();
  await pause();
  press();
  const [sent] = await world.getRequests("POST v2/registration", 1);
  // The first step that reaches the web API carries a token, but not the one that the form began
  // with.
  expect([sent!.query.auth, sent!.query.auth === begun!.query.auth]).toEqual([TOKEN, false]);
  vi.restoreAllMocks();

  // The site may end it before its time.
  await world.setTroubles({ kind: "unauthorized", request: "POST v2/registration", times: 1 });
  await pause();
  press();
  await vi.waitFor(() => expect(heard().at(-1)).toBe("poker://on-close"));
  expect(heard()).toHaveLength(3);
  // The first of the three is the step sent before. The player has pressed once more, so the
  // refused step was repeated by itself, with another token.
  const [, refused, repeated] = await world.getRequests("POST v2/registration", 3);
  expect(repeated!.query.auth).not.toBe(refused!.query.auth);
});

test("who comes back to a registration that is complete can log in", async () => {
  const done = { state: "completed", fields: [] } as const;
  // No step has a field to fill in. Login and password come from the props, while email and phone
  // are reported as null.
  const { heard } = await openRegistration(HALFWAY, { data: { registration: { steps: Array(3).fill(done) } } });
  await vi.waitFor(() =>
    expect(heard()).toEqual([
      "poker://on-register/?nick=halfway&password=half-a-river&email=null&phone=null&promotions=",
      "poker://on-close",
    ]),
  );
});
