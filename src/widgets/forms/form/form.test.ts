/*
 * Plays through registrations in a browser, with a playground web API that is given the steps and
 * records what reaches it. openSteps registers settings, opens the form, collects its callback
 * responses and hands out the helpers with which the tests fill in, send and look. Troubles set on
 * form.world refuse, hold or break requests, so that a test can look at the time in between. Where
 * other servers come into play, window.fetch is spied on or replaced and has to be restored
 * afterwards, because the page is shared.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { operator } from "#operator";
import { captchaScript } from "../../../../playground/controls/captcha-service";
import { countryId } from "../../../../playground/web-api/data/countries";
import type { RegistrationStep } from "../../../../playground/web-api/data/registration";
import type { Trouble } from "../../../../playground/web-api/troubles";
import { openForm, pause } from "../../../../tests/open-form";
import { notify } from "../../../../tests/open-session";
import { Facade } from "../../../runtime/facade/facade";
import type { FieldDescription } from "../../../runtime/names/form-fields";
import type { Props } from "../../../runtime/names/host-messages";
import type { FormResponse } from "./callbacks";

/**
 * Prefix of the names under which the facade reaches this one form: "WA_OK" is sent as
 * "PokerWidgets--form--0--WA_OK".
 */
const ENTRY = "PokerWidgets--form--0";
/**
 * With the method in front, the question for the form, a GET to the same path, is not counted
 * among what was sent.
 */
const SENT = "POST v2/registration";

const login: FieldDescription = { name: "login", type: "string", subtype: "login", label: "Login", required: true };
const email: FieldDescription = { name: "email", type: "email", label: "E-mail", required: true };
/**
 * With confirm the form adds a second field, password_confirm, which has to be filled in as well.
 */
const password: FieldDescription = {
  name: "password",
  type: "password",
  label: "Password",
  required: true,
  confirm: true,
};
/**
 * Hidden but with a value, so it goes out with a step without being entered. Tests that want a
 * variant copy these descriptions instead of changing them.
 */
const country: FieldDescription = { name: "country_id", type: "select", label: "Country", value: "29", hidden: true };
const account = [login, email, password, country];

interface Options {
  props?: Props;
  /** Who goes on with a registration, by the token. */
  session?: string;
  /**
   * A trouble that is there from the start. openSteps then does not wait until the form is ready,
   * as that may not happen before the test clears it.
   */
  trouble?: Trouble;
  /**
   * Registered as parameters of this one form, not for the whole page.
   */
  settings?: Props;
}

/** Opens a form of these steps and hands it to somebody who fills it in. */
async function openSteps(steps: RegistrationStep[], { props = {}, session, trouble, settings = {} }: Options = {}) {
  // Has to come before the form is opened, so that it finds the settings from its first moment on.
  for (const [name, value] of Object.entries(settings)) {
    Facade.instance().registerParam(`${ENTRY}--${name}`, value);
  }
  // The token is entered with a moment 60,000 milliseconds ahead, a minute from now. Without a
  // session there are no applicants.
  const applicants = session ? { 1: { taken: 0, sessions: { [session]: Date.now() + 60_000 } } } : {};
  const form = await openForm("form", { playerId: 0, data: { registration: { steps, applicants } }, trouble });
  // Collects the responses in the order in which they come, so the tests read the newest with
  // at(-1). The listener stands before the props are set, which name the address of the form.
  const told: FormResponse[] = [];
  Facade.instance().addNotificationListener(`${ENTRY}--WA_FORM_CALLBACK_RESPONSE_FORM`, (response) => {
    told.push(response as FormResponse);
  });
  const setProps = (widgetProps: Props) => form.send("set-props", { widgetType: "form", widgetProps });
  // The props of a test come last and can override the address and the token.
  setProps({ baseAction: "v2/registration", ...(session && { auth: session }), ...props });
  const tell = (name: string, data?: unknown) => Facade.instance().sendNotification(`${ENTRY}--${name}`, data);
  const entries = {
    ...form,
    told,
    setProps,
    tell,
    errors: () => form.texts(".FormField__error"),
    title: () => form.root.querySelector(".form-title-text")?.textContent,
    // Title and rest are compared together and tried again until both fit: the title alone may be
    // there while the lists of a step are still being loaded.
    whenAt: (title: string) => vi.waitFor(() => expect([entries.title(), form.isBusy()]).toEqual([title, false])),
    submit: () => form.find<HTMLElement>(".buttons-holder .send-form").click(),
    // One field after the other, in the order of the object, since an entry can make another field
    // appear or vanish.
    fillIn: async (values: Record<string, string>) => {
      for (const [name, value] of Object.entries(values)) {
        await form.fill(name, value);
      }
    },
    values: (...names: string[]) => names.map((name) => form.control(name).value),
    // Reduces the requests to their fields, which is what the tests compare.
    sent: async (count: number) => (await form.world.getRequests(SENT, count)).map(({ fields }) => fields),
  };
  // Tests with a trouble do their own waiting.
  if (!trouble) {
    await form.whenReady();
  }
  return entries;
}

/**
 * Also serves as the expected content of a request, so its names are those of the fields, the
 * repetition included.
 */
const entered = {
  login: "Newbie",
  email: "newbie@example.com",
  password: "correct horse",
  password_confirm: "correct horse",
};

test("each step goes out once, however often it is sent, and the last one leads to an account", async () => {
  // The second step has no required field and brings the hidden country once more.
  const form = await openSteps([
    { title: "Account", fields: account },
    { title: "Name", fields: [{ name: "first_name", type: "text" }, { name: "age", type: "number" }, country] },
  ]);
  // As one who is in a hurry: the key and the client's button beside the tap, and all of it twice.
  const press = () => {
    form.submit();
    form.tell("WA_OK");
    form.submit();
    form.tell("WA_OK");
  };
  press();
  // The check has no result yet right after the press; the errors come a moment later.
  expect(form.errors()).toHaveLength(0);
  // Login, e-mail and password are required and empty, which makes three. The country has its
  // value.
  await vi.waitFor(() => expect(form.errors()).toHaveLength(3));
  // The focus goes to the first field that is wrong.
  expect(document.activeElement).toBe(form.find(".login input"));
  // "correct" against "correct horse": with everything else filled in, the repetition is the
  // single error left.
  await form.fillIn({ ...entered, password_confirm: "correct" });
  press();
  await vi.waitFor(() => expect(form.errors()).toEqual(["Both entries must be the same"]));
  await form.fillIn(entered);
  press();
  await form.whenAt("Name");
  // Comes right after the new step has appeared. It must not send that step, so there is still one
  // request on the next line.
  form.tell("WA_OK");
  expect(await form.sent(1)).toEqual([{ ...entered, country_id: "29" }]);

  await pause();
  press();
  await vi.waitFor(() => expect(form.told).toHaveLength(3));
  // Fields that were left empty go out as empty texts rather than being left out.
  expect((await form.sent(2))[1]).toEqual({ first_name: "", age: "", country_id: "29" });
  // The last response still has the entries of the first step, although the second one had other
  // fields.
  expect(form.told.at(-1)).toMatchObject({
    values: entered,
    formState: "completed",
    allowedLogin: true,
    player: { displayName: "Newbie", promotions: [{ id: 21 }] },
  });
  // Nothing is left to be sent, nor to be begun once more.
  form.tell("WA_OK");
  form.tell("PW_REFRESH");
  await pause();
  // Three requests to the path: the question for the form and the two steps. A fourth would mean
  // that something was sent or begun again after the end.
  expect(await form.world.getRequests("v2/registration")).toHaveLength(3);
  // A completed form stays busy, which keeps it from being used again.
  expect(form.isBusy()).toBe(true);
  expect(form.alerts()).toEqual([]);
});

test("an error does not repeat the links and the whole text of a long label", async () => {
  // Without its tags the label has 48 characters. The expected message keeps the first 41, up to
  // "privacy", and puts an ellipsis in place of the last word.
  const label = 'I accept the <a href="https://example.com">terms of use</a> and the privacy notice';
  const form = await openSteps([
    { title: "Terms", fields: [{ name: "terms", type: "checkbox", label, required: true }] },
  ]);
  await form.whenAt("Terms");
  form.submit();
  await vi.waitFor(() =>
    expect(form.errors()).toEqual(['"I accept the terms of use and the privacy…" should not be empty']),
  );
  // The text of the link may be quoted in the error, but the link itself stays at the label.
  expect(form.root.querySelectorAll(".FormField__error a")).toHaveLength(0);
});

test("what is wrong stands at its field, whatever the web API calls that; all else is an alert", async () => {
  const form = await openSteps([{ title: "Name", fields: [{ name: "first_name", type: "text" }, email, country] }]);
  // The e-mail address is required; without it the step would be stopped before it reaches the web
  // API.
  await form.fillIn({ email: "newbie@example.com" });
  // Sends the step once, has it refused with these errors, and returns what stands at the fields
  // and which alerts are new.
  const refuse = async (errors: Trouble["errors"]) => {
    await form.world.setTroubles({ kind: "error", request: SENT, errors, times: 1 });
    // Counted before the send, so that the wait further down is for one request more than there
    // were.
    const { length } = await form.world.getRequests(SENT);
    // Alerts add up over the test; the ones that were there before are cut off from the result.
    const known = form.alerts().length;
    await pause();
    form.submit();
    await form.world.getRequests(SENT, length + 1);
    await form.whenReady();
    return [form.errors(), form.alerts().slice(known)];
  };
  const at = (pointer: string, detail?: string) => ({ source: { pointer }, detail });
  // Two ways to point at a field: a full path with a hyphen for first_name, and a short one
  // without a leading slash. Both find their field, so there is no alert.
  expect(await refuse([at("/data/attributes/first-name", "Who?"), at("data/email", "Where?")])).toEqual([
    ["Who?", "Where?"],
    [],
  ]);
  // The country is hidden, so an error there would not be seen and becomes an alert. Title and
  // detail are joined by a colon; without a title the detail stands alone.
  expect(await refuse([at("/data/country-id", "Not there"), { title: "Closed", detail: "Until Monday" }])).toEqual([
    [],
    ["poker://alert/Not there//Error", "poker://alert/Closed: Until Monday//Error"],
  ]);
  const failed = "poker://alert/That did not work. Please check your entries and try again.//Error";
  // A refusal without a reason still has to tell the player something, hence the general text.
  expect(await refuse([])).toEqual([[], [failed]]);

  // Here the answer is unusable rather than a refusal. The account may exist by then, which the
  // alert has to say, and the entries stay in the form.
  await form.world.setTroubles({ kind: "broken", request: SENT });
  await pause();
  form.submit();
  await vi.waitFor(() => expect(form.alerts().at(-1)).toContain("your account may have been created"));
  expect(form.values("email")).toEqual(["newbie@example.com"]);
});

test("another language brings the first step again and takes nothing away", async () => {
  // As long as this field has its first value, "search", the field friend is hidden by its
  // depends.
  const source: FieldDescription = { name: "source", type: "text", value: "search" };
  const friend: FieldDescription = {
    name: "friend",
    type: "text",
    confirm: true,
    // As some servers write a field without options.
    multiOptions: [],
    depends: [{ name: "source", place: "hidden", condition: "equally", value: "search" }],
  };
  const form = await openSteps([
    { title: "Create your account", fields: [source, friend] },
    { title: "About you", fields: [{ name: "city", type: "text", value: "Paris" }] },
  ]);
  expect(form.root.querySelector(".friend input")).toBe(null);
  await form.fillIn({ source: "friend" });
  // A call of its own after the source: both fields exist only once the source is no longer
  // "search".
  await form.fillIn({ friend: "river", friend_confirm: "river" });
  form.submit();
  await form.whenAt("About you");
  await form.fillIn({ city: "Galway" });
  // What is typed meanwhile must not go on in a field of the first step.
  form.find<HTMLElement>(".city input").focus();
  form.send("change-locale", { locale: "es" });
  await form.whenAt("Crea tu cuenta");
  // The step comes with its own values again, "search" for the source, yet what the player has
  // entered wins: "friend", and with it both fields that depend on it.
  expect(form.values("source", "friend", "friend_confirm")).toEqual(["friend", "river", "river"]);
  await pause();
  // The body has the focus when no field has it.
  expect(document.activeElement).toBe(document.body);
});

test("whoever writes before the lists of a step are there stays in their field", async () => {
  // The copy keeps hidden: true. The field is not seen, but its list is still waited for, which is
  // what holds the step back here.
  const lists: FieldDescription = { ...country, name: "list", resourceType: "country" };
  // The countries are held from the start, so the form can be looked at before it is ready.
  const form = await openSteps([{ title: "Account", fieldFocus: "login", fields: [login, email, lists] }], {
    trouble: { kind: "held", request: "countries" },
  });
  await vi.waitFor(() => expect(document.activeElement).toBe(form.find(".login input")));
  // The player moves on from the named field while the list is still missing.
  form.find<HTMLElement>(".email input").focus();
  // The trouble is cleared before the held request is let go, so a further request for the
  // countries would not be held.
  await form.world.setTroubles();
  await form.world.release();
  await form.whenAt("Account");
  // Becoming ready must not pull the focus back to the login.
  expect(document.activeElement).toBe(form.find(".email input"));
});

test("a step begins with the field that it names, whatever stands first", async () => {
  const box: FieldDescription = { name: "news", type: "checkbox" };
  // The named field stands second, so giving the focus to the first field would end up at the
  // checkbox.
  const form = await openSteps([{ title: "Account", fieldFocus: "login", fields: [box, login] }]);
  await pause();
  expect(document.activeElement).toBe(form.control("login"));
});

test("each step after the first begins at its title unless a field has the focus, and an agreement at its text", async () => {
  // A radio with a single option that is not required: the step can be sent without an answer.
  const pick = (name: string): FieldDescription => ({
    name,
    type: "radio",
    multiOptions: [{ value: "a", label: "A" }],
  });
  const list: FieldDescription = { ...pick("list"), type: "select", resourceType: "affiliateBonusCode" };
  // Two hundred lines, long enough that the end is not in view and has to be scrolled to.
  const agreement: FieldDescription = { name: "agreement", type: "document", value: "Words of law.\n".repeat(200) };
  // The steps with nothing but a hidden field go out by themselves, so the first step to be seen
  // is "First", and the agreement follows upon "City" directly for the player.
  const form = await openSteps([
    { fields: [{ name: "skin", type: "hidden", hidden: true }] },
    { title: "First", fields: [pick("first")] },
    { title: "Choice", fields: [pick("second")] },
    { title: "List", fields: [list] },
    { fields: [pick("third")] },
    { title: "City", fields: [{ name: "city", type: "text" }] },
    { fields: [{ name: "language", type: "hidden", hidden: true }] },
    { title: "Agreement", fields: [agreement, { name: "ok", type: "checkbox", subtype: "rulesConfirmation" }] },
  ]);
  const whenFocused = (selector: string) => vi.waitFor(() => expect(document.activeElement).toBe(form.find(selector)));
  // Goes on by the keyboard, with the focus on the button. A step without a title leaves the
  // argument out, and whenAt then waits for no title.
  const goOn = async (title?: string) => {
    await pause();
    form.find<HTMLElement>(".buttons-holder .send-form").focus();
    await userEvent.keyboard("{Enter}");
    await form.whenAt(title as string);
  };
  await form.whenAt("First");
  await pause();
  // The first step to be seen does not take the focus from the page around it.
  expect(document.activeElement).toBe(document.body);
  await goOn("Choice");
  await whenFocused("[role=heading]");

  // From the title on: the next one is another one, also to those who hear it.
  await form.world.setTroubles({ kind: "held", request: "affiliates/bonus-codes" });
  // Kept to find out whether the title of the next step is a new element or the old one with
  // another text.
  const former = document.activeElement;
  await pause();
  // The focus is on the title here, and Enter sends the step from there as well.
  await userEvent.keyboard("{Enter}");
  await vi.waitFor(() => expect(form.title()).toBe("List"));
  // The old title is gone from the page while the form is still busy with the held codes, so the
  // step is shown before its list is there.
  expect([former?.isConnected, form.isBusy()]).toEqual([false, true]);
  await form.world.setTroubles();
  await form.world.release();
  await form.whenAt("List");
  await whenFocused("[role=heading]");
  await goOn();
  // Without a title the focus goes to the scrolled area instead.
  await whenFocused(".scroll-wrapper");
  await goOn("City");
  await pause();
  // A text field that has taken the focus keeps it; the title does not take it away.
  expect(document.activeElement).toBe(form.control("city"));
  await goOn("Agreement");
  // The agreement has a title, but its text gets the focus, so that the keys scroll it at once.
  await whenFocused(".scroll-wrapper");
  expect(document.activeElement?.ariaLabel).toBe("Agreement");
  await userEvent.keyboard("{End}");
  // The hint vanishes when the end of the text has come into view by the End key alone.
  await vi.waitFor(() => expect(form.root.querySelector(".unread-hint")).toBe(null));
});

test("blanks that a keyboard or a copied code has added are not sent, and a code has plain digits", async () => {
  // Known as a code by its subtype.
  const code: FieldDescription = { name: "code", type: "string", subtype: "activationCode" };
  // Of this one only its button tells what it is.
  const phoneCode: FieldDescription = { name: "phone_code", type: "string" };
  const buttons = [
    { name: "phone_code", resendWaitTime: 30 },
    { name: "go", type: "sendForm" },
  ];
  // The login loses its subtype and is an ordinary text here, in which a blank between two words
  // may be meant.
  const fields = [{ ...login, subtype: undefined }, password, code, phoneCode];
  const form = await openSteps([{ title: "Account", fields, buttons }]);
  // The codes mix plain digits with those of other scripts, and with blanks.
  await form.fillIn({
    login: " Anna Maria ",
    password: " secret word ",
    password_confirm: " secret word ",
    code: "12 ۳৪ ",
    phone_code: "۵۶ 78",
  });
  form.submit();
  // The ordinary text loses the blanks at its ends and keeps the one inside. The password is sent
  // as it was typed. The codes lose every blank and get plain digits: "12 ۳৪ " becomes "1234".
  const sent = { login: "Anna Maria", password: " secret word ", code: "1234", phone_code: "5678" };
  // Compared as a part, because the repetition of the password goes out as well.
  expect(await form.sent(1)).toMatchObject([sent]);
});

test("what the site has filled in without showing it goes out only from fields that nobody sees", async () => {
  const france = String(countryId("FR"));
  const form = await openSteps([
    {
      title: "Account",
      fields: [
        { name: "phone", type: "tel", telMask: String(countryId("BE")), value: "+353850123456" },
        { name: "pin", type: "string", mask: "99-99", value: "1234" },
        { name: "day", type: "date", mask: "99.99.9999", value: "1990-05-17" },
        // Nobody could put it right.
        { name: "office", type: "tel", telMask: String(countryId("IE")), value: "+353 1 234 567 890", disabled: true },
        // Nobody can register from there.
        { name: "country_id", type: "select", resourceType: "country", value: france },
        { name: "nation", type: "select", resourceType: "country", value: france, hidden: true },
      ],
    },
  ]);
  // The number begins with +353 and does not fit the mask for +32, so the player sees an empty
  // mask. The pin fits: "1234" is shown as "12-34".
  expect(form.values("phone", "pin")).toEqual(["+32 ___ __ __ __", "12-34"]);
  form.submit();
  // What was not shown is sent empty if the player could have seen the gap: phone and country_id.
  // The disabled number goes out without its blanks, the hidden nation with its value, and the
  // date in its own form rather than in that of the mask.
  expect(await form.sent(1)).toMatchObject([
    { phone: "", pin: "12-34", day: "1990-05-17", office: "+3531234567890", country_id: "", nation: france },
  ]);
});

test("whoever waits for an answer can still close the form", async () => {
  const form = await openSteps([{ title: "Name", fields: [{ name: "city", type: "text" }] }]);
  await form.world.setTroubles({ kind: "held", request: SENT });
  form.submit();
  await vi.waitFor(() => expect(form.isBusy()).toBe(true));
  // Asks what lies on top at a point 5 pixels inside the button's corner. If a cover for the
  // waiting time lay above the button, it would be found instead.
  const { x, y } = form.find(".close-form").getBoundingClientRect();
  expect(document.elementFromPoint(x + 5, y + 5)?.closest(".close-form")).not.toBe(null);
});

test("many steps without anything to see leave the web API time to breathe", async () => {
  // Twelve steps that go out without the player, one after the other.
  const hidden = Array.from({ length: 12 }, (_, index) => ({
    fields: [{ name: `part${index}`, type: "hidden", hidden: true } as const],
  }));
  // Taken before the form is opened, because the steps may begin to go out while openSteps is
  // still waiting.
  const start = performance.now();
  const form = await openSteps([...hidden, { title: "Name", fields: [login] }]);
  await form.whenAt("Name");
  expect(await form.sent(12)).toHaveLength(12);
  // More than 4000 ms for twelve requests means about a third of a second for each on average, so
  // they do not follow one another at once.
  expect(performance.now() - start).toBeGreaterThan(4000);
});

test("a step without anything to see goes out by itself, but not for ever", async () => {
  const hidden: FieldDescription[] = [{ name: "skin", type: "hidden", subtype: "skinKey", hidden: true }, country];
  // The first step goes out by itself. The second has as little to show, but comes with an error,
  // and sending it again would go round in a circle.
  const form = await openSteps([
    { title: "Now", fields: hidden },
    // It comes back as it was.
    { title: "Again", fields: hidden, errors: [{ title: "Closed" }] },
  ]);
  await form.whenAt("Again");
  // Neither new currencies nor a refresh may set it going again; one request and one alert are
  // left at the end.
  notify("WA_CURRENCIES_CHANGED");
  form.tell("PW_REFRESH");
  await pause();
  expect(await form.sent(1)).toEqual([{ skin: "quillfen", country_id: "29" }]);
  expect(form.alerts()).toEqual(["poker://alert/Closed//Error"]);
});

// The columns are the number of lines, of which 3 fit into view, and whether there is a box to
// tick.
test.each([
  ["a short agreement can be accepted at once", 3, true],
  ["a long one has to be read to its end first", 300, true],
  ["one without a box has to be read, too", 300, false],
])("%s", async (_what, lines, hasBox) => {
  const document: FieldDescription = { name: "rules", type: "document", value: "A line\n".repeat(lines) };
  const box: FieldDescription = { name: "agreed", type: "checkbox", subtype: "rulesConfirmation", required: true };
  // The box of the first step is ticked below. If it counted for the agreement, the button there
  // would be open too soon.
  const form = await openSteps([
    // A box of a former step is another one.
    { title: "Before", fields: [{ ...box, name: "early", required: false }, country] },
    { title: "Agreement", fields: hasBox ? [document, box] : [document] },
    { title: "After", fields: [country, { name: "city", type: "text" }] },
  ]);
  form.find<HTMLElement>(".early .Checkbox").click();
  form.submit();
  await form.whenAt("Agreement");
  // Read from the button's class, as that is how the form shows that a step cannot be sent yet.
  const isClosed = () => form.find(".buttons-holder .send-form").matches(".SimpleButton_disabled");
  const tick = () => form.find<HTMLElement>(".agreed .Checkbox").click();
  const hints = () => form.texts(".unread-hint");
  // Closed in all three cases: the short text still lacks its tick, the long ones have not been
  // read.
  expect(isClosed()).toBe(true);
  if (lines > 3) {
    expect(hints()).toEqual(["Please read the agreement to the end first."]);
    if (hasBox) {
      await expect.element(page.getByRole("checkbox")).toHaveAccessibleDescription(hints()[0]);
    }
    // Neither the client's button nor a tick gets past the unread text; the form has to stay at
    // the agreement.
    form.tell("WA_OK");
    if (hasBox) {
      tick();
    }
    await pause();
    expect([isClosed(), form.title()]).toEqual([true, "Agreement"]);
    if (hasBox) {
      // So a screen reader goes from the text to what comes after it.
      form.find(".agreement-end").scrollIntoView({ block: "nearest" });
    } else {
      // Without a box the panel itself is scrolled, by far more than its height, so it stops at
      // the end.
      form.find(".scroll-panel").scrollTo(0, 1e6);
    }
  }
  if (hasBox) {
    await vi.waitFor(() => expect(form.find(".agreed .Checkbox").matches(".Checkbox_disabled")).toBe(false));
    // Reading to the end opens the box, not yet the button; that takes the tick.
    expect(isClosed()).toBe(true);
    tick();
  }
  // The button is open and no hint is left: the hints are spread into the same list, so a
  // remaining one would make it longer than [false].
  await vi.waitFor(() => expect([isClosed(), ...hints()]).toEqual([false]));
  await pause();
  form.submit();
  await form.whenAt("After");
});

test("a code is ordered once for whoever comes to its field, and then by the button", async () => {
  const code: FieldDescription = { name: "code", type: "string", subtype: "activationCode", required: true };
  // The wait before another code is cut to one second, so that the test can see the button come
  // back.
  const form = await openSteps([{ title: "Code", fields: [code, login] }], {
    props: { login: "halfway" },
    settings: { resendWaitTime: 1 },
  });
  // Without a token no code is ordered, although the field is on the screen.
  expect(await form.world.getRequests("users/code")).toEqual([]);
  // The token makes the first order go out without a tap.
  form.setProps({ auth: "registration-1" });
  await form.world.getRequests("users/code", 1);
  await vi.waitFor(() => expect(form.texts(".send-codes")[0]).toContain("Wait: 1s"));
  // News that make the form look at its data again, while the code has already been ordered.
  for (const name of ["WA_CURRENCIES_CHANGED", "WA_COUNTRIES_CHANGED", "WA_GET_LOBBY_OPTIONS_SUCCESS"]) {
    notify(name);
  }
  // Another token is no reason for another code either; a refresh is not one, too.
  form.setProps({ auth: "registration-2" });
  form.tell("PW_REFRESH");
  await vi.waitFor(() => expect(form.texts(".send-codes")).toEqual(["Resend verification code"]));
  // Still the one order, even after the wait is over and the button is offered.
  expect(await form.world.getRequests("users/code")).toHaveLength(1);
  form.find<HTMLElement>(".send-codes").click();
  const [first, second] = await form.world.getRequests("users/code", 2);
  // The code goes to the login from the props. The automatic order was made with the first token,
  // the tap uses the one that is set now.
  expect([first?.fields, first?.query.auth, second?.query.auth]).toEqual([
    { identity: "halfway" },
    "registration-1",
    "registration-2",
  ]);
});

// The first row has both and expects the e-mail address, the second has just a number, which is
// expected without its blanks.
test.each([
  ["e-mail address", { mail: "ann@example.com", phone: "+353850123456" }, "ann@example.com"],
  ["number", { phone: "+353 85 012 3456" }, "+353850123456"],
])("who registers without a login has another code sent to their %s", async (_what, values, identity) => {
  const fields: FieldDescription[] = [
    { name: "mail", type: "email" },
    { name: "phone", type: "tel" },
  ];
  // The step with the code has none of the earlier fields, so the address has to be remembered
  // from the step before.
  const code: FieldDescription = { name: "code", type: "string", subtype: "activationCode" };
  const form = await openSteps([
    { title: "Account", fields },
    { title: "Code", fields: [code] },
  ]);
  await form.fillIn(values);
  form.submit();
  await form.whenAt("Code");
  form.find<HTMLElement>(".send-codes").click();
  const [request] = await form.world.getRequests("users/code", 1);
  expect(request?.fields).toEqual({ identity });
});

test("a captcha has to be solved for each request, and what is wrong stays in sight meanwhile", async () => {
  // Set before the form is opened, so that the captcha is loaded from the playground.
  operator.captchaScript = captchaScript;
  const form = await openSteps(
    [{ title: "Check", fields: [login, { name: "robot", type: "captcha", label: "Check" }] }],
    {
      props: { reCaptchaSiteKey: "key" },
    },
  );
  await form.fillIn({ login: "river" });
  await vi.waitFor(() => form.find(".robot button"));
  // The captcha is still unsolved: the form stops here, and no request is made, as the count of
  // two at the end confirms.
  form.submit();
  await vi.waitFor(() => expect(form.errors()).toEqual(["Confirm that you are not a robot"]));
  form.find<HTMLElement>(".robot button").click();
  await pause();
  form.submit();
  // The playground refuses this login, and by that the answer of the captcha has been used up.
  await vi.waitFor(() => expect(form.errors()).toEqual(["Somebody else has this login."]));
  // The captcha can be solved anew while the error at the login is still in sight.
  expect(form.texts(".robot button")).toEqual(["I am no robot"]);
  await form.fillIn({ login: "Newbie" });
  form.find<HTMLElement>(".robot button").click();
  await pause();
  form.submit();
  // The refused request and the accepted one. Both carry an answer, and the answers must differ.
  const [first, second] = await form.sent(2);
  expect(first?.robot).toBeTruthy();
  expect(second?.robot).not.toBe(first?.robot);
});

test("a button and the form never go out with the same answer of a captcha, nor does a new language keep a used one", async () => {
  operator.captchaScript = captchaScript;
  const phone: FieldDescription = { name: "phone", type: "text", value: "+353850123456" };
  // The button sends the values of two fields under names it gives them, the captcha's answer
  // among them.
  const parameters = [
    { name: "phoneNumber", place: "phone", origin: "value" },
    { name: "robot", place: "robot", origin: "value" },
  ];
  const action = "{api}/v2/registration/phone-code";
  const form = await openSteps(
    [
      {
        title: "Create your account",
        fields: [phone, { name: "robot", type: "captcha" }],
        buttons: [
          { name: "phone", value: "Send code", action, parameters },
          { name: "next", type: "sendForm", value: "Next" },
        ],
      },
    ],
    { props: { reCaptchaSiteKey: "key" } },
  );
  const pass = () => vi.waitFor(() => form.find<HTMLElement>(".robot button").click());
  await pass();
  form.send("change-locale", { locale: "es" });
  await form.whenAt("Crea tu cuenta");
  // The step has come anew with the language, and its captcha shows that it has to be solved
  // again.
  expect(form.texts(".robot button")).toEqual(["I am no robot"]);

  await pass();
  // The button's request is held with the captcha's answer in it. When the form is sent meanwhile,
  // that answer no longer counts, and the form asks for a new one instead of going out.
  await form.world.setTroubles({ kind: "held", request: "v2/registration/phone-code" });
  form.find<HTMLElement>(".phone .send-form").click();
  await form.world.getRequests("v2/registration/phone-code", 1);
  form.tell("WA_OK");
  await vi.waitFor(() => expect(form.errors()).toEqual(["Confirme que no es un robot"]));
  expect(await form.world.getRequests(SENT)).toEqual([]);

  // The other way round: now the form's request holds the answer, and the button has to stay
  // quiet. The one request for a code is the earlier one.
  await form.world.setTroubles({ kind: "held", request: SENT });
  await pass();
  form.tell("WA_OK");
  await form.world.getRequests(SENT, 1);
  form.tell("WA_FORM_CLICK_BUTTON", "phone");
  await pause();
  expect(await form.world.getRequests("v2/registration/phone-code")).toHaveLength(1);
});

test("a file goes out with its name, also one that the native client has picked", async () => {
  const photo: FieldDescription = { name: "photo", type: "file", label: "Photo", required: true };
  const form = await openSteps([{ title: "Photo", fields: [photo] }]);
  form.submit();
  await vi.waitFor(() => expect(form.errors()).toEqual(['"Photo" should not be empty']));
  form.find<HTMLElement>(".photo .upload-button").click();
  // Answers in place of the native client, as if the player had picked a file there.
  form.send("file-selected", { id: "1", image: "data:image/gif;base64,R0lGODlh", fileName: "me.gif" });
  await pause();
  form.submit();
  // The name is put between the type and the base64 mark of the data address, so both go out in
  // the one field.
  expect(await form.sent(1)).toEqual([{ photo: "data:image/gif;name=me.gif;base64,R0lGODlh" }]);
});

test.each([
  ["the web API gets the player's token", undefined, "mine"],
  ["nobody else whom a form's description names does", "https://elsewhere.example/form", null],
])("%s", async (_what, address, auth) => {
  // The step itself says that it has no token, so the form has to decide by the address whether to
  // add the player's. The first row has no address and stays with the web API.
  const form = await openSteps([{ title: "Name", hasToken: false, address, fields: [login] }], { session: "mine" });
  await form.fillIn({ login: "Newbie" });
  // Spied on without being replaced, so the requests still go out and can be looked at.
  const asked = vi.spyOn(window, "fetch");
  form.submit();
  // Among the requests, the one with "include" in its query is the sent step. An address without a
  // token gives null.
  const sent = () => asked.mock.calls.map(([url]) => new URL(String(url))).find(({ search }) => /include/.test(search));
  await vi.waitFor(() => expect(sent()?.searchParams.get("auth")).toBe(auth));
  asked.mockRestore();
});

test("a partner's steps get neither the token nor what was entered before, and the form goes on at its own address", async () => {
  const address = "https://partner.example/form";
  // The first step has the address of the web API, the second that of a partner. Login and
  // password are entered before the partner comes into play.
  const form = await openSteps(
    [
      { title: "Account", address: "{api}/v2/registration", fields: [login, { ...password, confirm: false }] },
      { title: "Name", hasToken: false, address, fields: [{ name: "city", type: "text" }] },
    ],
    { session: "mine" },
  );
  await form.fillIn({ login: "Newbie", password: "correct horse" });
  form.submit();
  await form.whenAt("Name");
  await form.fillIn({ city: "Galway" });
  // Where the next steps want to be sent, and which token that may take along. Only the form's own
  // path and what lies beneath it get one. A longer name, a way out through "..", also in encoded
  // form, and the same path on another host do not.
  const expected: [action: string, auth: string | null][] = [
    ["v2/money/transfer", null],
    ["v2/registrations", null],
    ["v2/registration/../money/transfer", null],
    ["v2/registration/..%2fmoney/transfer", null],
    [`http://127.0.0.1:1${new URL(form.world.url).pathname}/v2/registration`, null],
    ["v2/registration/7", "mine"],
    ["v2/registration", "mine"],
  ];
  const sent: { auth: string | null; password: unknown; city: unknown }[] = [];
  const { fetch } = window;
  const asked = vi.spyOn(window, "fetch").mockImplementation(async (url, request) => {
    const { searchParams } = new URL(String(url));
    // Requests that do not send a step go their usual way.
    if (!searchParams.has("include")) {
      return fetch(url, request);
    }
    // Read before the push: the first request, the partner's own step, is answered with the first
    // address of the list. After the seventh there is none left, and the form is completed.
    const next = expected[sent.length];
    const data = request?.body as FormData;
    sent.push({ auth: searchParams.get("auth"), password: data.get("password"), city: data.get("city") });
    // With nothing to show, each step goes out by itself.
    const names = next ? [`part${sent.length}`, "password", "city"] : [];
    // A partner could name an account of theirs to log the player in to.
    const subtype = next?.[1] === null ? "login" : undefined;
    const parameters = names.map((name) => ({ name, type: "hidden", hidden: true, subtype }));
    // A whole address may have the same path on another host.
    const address = next?.[0].startsWith("http") ? { action: "", self: next[0] } : { action: next?.[0] };
    // A whole address is put into the link of the answer, a path into the attributes of the form.
    const { action, ...links } = address;
    const attributes = { state: next ? "progress" : "completed", attributes: { action }, parameters };
    return Response.json({ data: { id: "1", type: "multi-step-form", attributes, links } });
  });
  await pause();
  form.submit();
  // Seven addresses and the partner's step before them make eight requests.
  await vi.waitFor(() => expect(sent).toHaveLength(expected.length + 1));
  asked.mockRestore();
  expect(sent.map(({ auth }) => auth)).toEqual([null, ...expected.map(([, auth]) => auth)]);
  // The last step is the web API's own again.
  expect(sent.map(({ password }) => password)).toEqual([null, "", "", "", "", "", "", "correct horse"]);
  // The city was entered in the partner's step and goes along to every address.
  expect(new Set(sent.map(({ city }) => city))).toEqual(new Set(["Galway"]));
  await vi.waitFor(() =>
    expect(form.told.at(-1)).toMatchObject({ values: { login: "Newbie", password: "correct horse" } }),
  );
  // The fields called part1 and so on claim to be a login as well. The responses must go on naming
  // the one of the first step.
  const logins = form.told.map(({ parameters }) =>
    Object.values(parameters).find(({ subtype }) => subtype === "login"),
  );
  expect(new Set(logins.map((field) => field?.name))).toEqual(new Set(["login"]));
});

// The address that the form calls is the web API's, but the answer looks as if a redirect had
// brought it from elsewhere.
test("a partner whom the web API has led on to does not get what was sent to it", async () => {
  const form = await openSteps([{ title: "Account", fields: [login, { ...password, confirm: false }] }]);
  await form.fillIn({ login: "Newbie", password: "correct horse" });
  const sent: unknown[] = [];
  const asked = vi.spyOn(window, "fetch").mockImplementation(async (_url, request) => {
    const data = request?.body as FormData;
    sent.push(data.get("password"));
    // The first answer asks for the password in a hidden field, so that step goes out by itself.
    // The second shows a field to fill in, which ends the chain at two requests.
    const parameters = [{ name: sent.length > 1 ? "city" : "password", type: "text", hidden: sent.length === 1 }];
    const links = { self: "https://partner.example/form" };
    const step = {
      type: "multi-step-form",
      attributes: { attributes: { title: "Partner", action: "" }, parameters },
      links,
    };
    // A made-up Response has not been redirected and has no address. Both are read-only, so they
    // are defined on the object itself.
    return Object.defineProperties(Response.json({ data: step }), {
      redirected: { value: true },
      url: { value: links.self },
    });
  });
  form.submit();
  await vi.waitFor(() => expect(sent).toHaveLength(2));
  asked.mockRestore();
  // The web API gets what was entered for it; the request after the redirect has the field, but
  // nothing in it.
  expect(sent).toEqual(["correct horse", ""]);
});

test("a partner to whom the first question was led does not say who gets the token", async () => {
  const sent: (string | null)[] = [];
  const { fetch } = window;
  // Replaced before the form is opened, since the very first question is the one to be answered by
  // the partner.
  const asked = vi.spyOn(window, "fetch").mockImplementation(async (url, request) => {
    const { pathname, searchParams } = new URL(String(url));
    if (!/registration|transfer/.test(pathname)) {
      return fetch(url, request);
    }
    // The question for the form is a GET and is left out; what counts is the token of the sent
    // step.
    if (request?.method !== "GET") {
      sent.push(searchParams.get("auth"));
    }
    // The path belongs to the web API, but it was the partner who named it.
    const attributes = { title: "Partner", action: "v2/money/transfer" };
    const step = { state: sent.length > 0 ? "completed" : "progress", attributes, parameters: [{ name: "nick" }] };
    const answer = Response.json({ data: { type: "multi-step-form", attributes: step } });
    return Object.defineProperties(answer, { redirected: { value: true }, url: { value: "https://partner.example/" } });
  });
  // Restores fetch even if an expectation fails on the way, so the following tests are not
  // answered by this one.
  onTestFinished(() => void asked.mockRestore());
  const form = await openSteps([], { session: "mine" });
  await form.whenAt("Partner");
  form.submit();
  await vi.waitFor(() => expect(sent).toEqual([null]));
});

test("nothing that one player sends, or has open, reaches the next one", async () => {
  // Without this parameter the button that shows the password is not drawn.
  operator.settings.useViewPasswordButton = true;
  const form = await openSteps([
    {
      title: "One",
      fields: [
        { ...password, confirm: false },
        { name: "photo", type: "file" },
      ],
    },
    { title: "Two", fields: [{ name: "city", type: "text", value: "Galway" }] },
  ]);
  await form.fillIn({ password: "correct horse" });
  form.find<HTMLElement>(".WidgetFormContainer__view-password").click();
  // Held once, so the answer for the first player is still on its way when the second one signs
  // in.
  await form.world.setTroubles({ kind: "held", request: SENT, times: 1 });
  form.submit();
  await form.world.getRequests(SENT, 1);
  form.signIn(1);
  // The new player finds a form that is ready and a password that is empty.
  await vi.waitFor(() => expect([form.isBusy(), ...form.values("password")]).toEqual([false, ""]));
  // The setting to show the password is gone as well, although the field has the same name.
  expect(form.find<HTMLInputElement>(".password input").type).toBe("password");
  await form.world.release();
  // Now the late answer for the first player arrives. It would lead to the step "Two" and must
  // not.
  await pause();
  expect(form.title()).toBe("One");

  // A photo that is still on its way holds back what is sent.
  await form.fillIn({ password: "correct horse" });
  form.find<HTMLElement>(".photo .upload-button").click();
  form.submit();
  // The photo has been asked for but not delivered, so the send is waiting when the player
  // changes.
  form.signIn(2);
  // Waits long enough for a delayed send to show up; the one request that is counted is the held
  // one from above.
  await new Promise((resolve) => setTimeout(resolve, 2200));
  expect(await form.world.getRequests(SENT)).toHaveLength(1);
});

test("what players enter goes nowhere without https", async () => {
  const form = await openSteps([{ title: "Name", address: "http://elsewhere.example/form", fields: [login] }]);
  await form.fillIn({ login: "Newbie" });
  const asked = vi.spyOn(window, "fetch");
  form.submit();
  await vi.waitFor(() => expect(form.alerts()[0]).toContain("That did not work."));
  // The step is stopped before fetch is called, and the player gets the general alert.
  expect(asked.mock.calls.filter(([url]) => String(url).includes("elsewhere"))).toEqual([]);
  asked.mockRestore();
});

test("a button sends what it is told to, and then counts down; a form can go out in an address", async () => {
  const phone: FieldDescription = { name: "phone", type: "tel", telMask: String(countryId("IE")) };
  // The form itself goes out by GET, its button by POST, so the two can be told apart by the
  // method.
  const form = await openSteps([
    {
      title: "Phone",
      method: "get",
      fields: [phone],
      buttons: [
        {
          name: "phone",
          value: "Send code",
          action: "{api}/v2/registration/phone-code",
          method: "POST",
          resendWaitTime: 2,
          parameters: [
            { name: "phoneNumber", place: "phone", origin: "value" },
            { name: "formToken", place: "formAttributes", origin: "token", sendingType: "GET" },
          ],
        },
        { name: "next", type: "sendForm", value: "Next" },
      ],
    },
  ]);
  const sendCode = () => form.find<HTMLElement>(".phone .send-form").click();
  // Nothing has been entered yet. The button still sends, as the empty phoneNumber below shows,
  // and the error is the answer to that.
  sendCode();
  await vi.waitFor(() => expect(form.errors()).toEqual(["This is not a whole phone number."]));
  // One digit too many for this mask. This time no request is made: the form finds the mistake by
  // itself.
  await userEvent.type(form.control("phone"), "085 012 34567");
  await pause();
  sendCode();
  await vi.waitFor(() => expect(form.errors()).toEqual([expect.stringContaining("incomplete or incorrect")]));
  await userEvent.type(form.control("phone"), "{Backspace}");
  await pause();
  // Two taps in a row, but one request, as the list below has just two in it.
  sendCode();
  sendCode();
  await vi.waitFor(() => expect(form.texts(".phone .send-form")[0]).toMatch(/Send code. .Wait: \ds/s));
  const requests = await form.world.getRequests("v2/registration/phone-code");
  // The button sends the number as it is shown, with blanks. The formToken is not among these
  // fields, for its sendingType is GET.
  expect(requests.map(({ fields }) => fields)).toEqual([{ phoneNumber: "" }, { phoneNumber: "+353 85 012 3456" }]);
  form.submit();
  // The question for the form is the first GET, the sent form the second. Here the number goes out
  // without blanks, in the query.
  const [, sent] = await form.world.getRequests("GET v2/registration", 2);
  expect(sent?.query).toMatchObject({ phone: "+353850123456", include: "promotion" });
});

test("why there is no form is told, and the player can try again", async () => {
  const errors = [{ title: "Closed", detail: "We take new players from Monday on." }];
  // The question for the form itself is refused, so there is no step to show an error in.
  const form = await openSteps([{ title: "Name", fields: [login] }], {
    trouble: { kind: "error", errors, request: "v2/registration" },
  });
  await vi.waitFor(() => expect(form.texts(".screen-error-message")).toEqual([errors[0]!.detail]));
  // The reason stands in the place of the form and is not told a second time as an alert.
  expect(form.alerts()).toEqual([]);
  await form.world.setTroubles();
  form.find<HTMLElement>(".refresh-widget-button").click();
  await form.whenAt("Name");
});

test("a form may come with all that is not set, numbers as texts, and an end without an account", async () => {
  // Servers may write null for what they do not set, which the type does not allow, hence the
  // cast.
  const unset = { label: null, value: null, multiOptions: null } as unknown as FieldDescription;
  // The props can give a value to a field by its subtype, whatever the field is called.
  const defaults = (value: string) => ({
    defaultValues: [{ parameter: "subtype", parameterValue: "accessToken", value }],
  });
  const form = await openSteps(
    [
      {
        title: "Name",
        fields: [
          { ...unset, name: "nick", type: "text", confirm: true },
          { name: "country_id", type: "select", resourceType: "country", value: "29" },
          { name: "token", type: "hidden", subtype: "accessToken", hidden: true },
          { name: "passport", type: "string", mask: "aa 999" },
        ],
      },
      { state: "completed", fields: [] },
    ],
    { props: defaults("old") },
  );
  // The value is the text "29"; it still finds its country in the list.
  expect(form.values("country_id")).toEqual(["Ireland"]);
  // The default changes while the step is open. The hidden field has to go out with the new token.
  form.setProps({ baseAction: "v2/registration", ...defaults("new") });
  await userEvent.click(form.find(".passport input"));
  // A letter typed and taken back leaves an empty mask behind, which has to be sent as "" and not
  // as blanks or signs of the mask.
  await userEvent.keyboard("A{Backspace}");
  form.submit();
  expect(await form.sent(1)).toEqual([{ nick: "", nick_confirm: "", country_id: "29", token: "new", passport: "" }]);
  // Completed without a player: the response says null instead of failing on the missing account.
  await vi.waitFor(() => expect(form.told.at(-1)).toMatchObject({ formState: "completed", player: null }));
  expect([form.alerts(), form.isBusy()]).toEqual([[], true]);
});

test("a code that cannot be sent, and a number that is dialled at home", async () => {
  const code: FieldDescription = { name: "code", type: "string", subtype: "activationCode" };
  const form = await openSteps([{ title: "Code", fields: [{ name: "phone", type: "tel", telMask: "29" }, code] }]);
  await userEvent.click(form.find(".phone input"));
  // Typed with the leading zero that is used within the country; the field still begins with the
  // country's own number.
  await userEvent.keyboard("0851234567");
  expect(form.values("phone")[0]).toMatch(/^\+353/);
  const errors = [{ title: "Refused", detail: "Too many codes today" }];
  await form.world.setTroubles({ kind: "error", request: "users/code", errors });
  form.find<HTMLElement>(".send-codes").click();
  // The refusal concerns the order of a code and not an entry, so it is an alert with title and
  // detail.
  await vi.waitFor(() => expect(form.alerts()).toEqual(["poker://alert/Refused: Too many codes today//Error"]));
});

test("what the site makes of an entry counts from the next step on", async () => {
  // The second step brings the login back with another value, in a field that the player cannot
  // change.
  const form = await openSteps([
    { title: "Account", fields: [login] },
    {
      title: "Name",
      fields: [
        { ...login, value: "newbie7", disabled: true },
        { name: "city", type: "text" },
      ],
    },
  ]);
  await form.fillIn({ login: "Newbie" });
  // The connection is cut once, so the next attempt gets through.
  await form.world.setTroubles({ kind: "cut", request: SENT, times: 1 });
  form.submit();
  // Nothing can have been opened yet, and the player can go on.
  await vi.waitFor(() =>
    expect(form.alerts()).toEqual(["poker://alert/No answer from the server. Check your connection.//Error"]),
  );
  await pause();
  form.submit();
  await form.whenAt("Name");
  expect(form.values("login")).toEqual(["newbie7"]);
  // The response has the site's version of the login, not "Newbie" as it was typed.
  expect(form.told.at(-1)).toMatchObject({ values: { login: "newbie7" } });
});

test("a choice is an answer whatever its value, and servers write on and off in their own ways", async () => {
  // Builds a question with two answers whose values a test can choose freely, numbers and booleans
  // among them.
  const choice = (name: string, type: "radio" | "select", ...[yes, no]: unknown[]) =>
    ({
      ...{ name, type, label: name, required: 1 },
      multiOptions: [
        { value: yes, label: "Yes" },
        { value: no, label: "No" },
      ],
    }) as unknown as FieldDescription;
  // Lets a test write values that the type of a description forbids but a server may send.
  const odd = (field: object) => field as FieldDescription;
  const form = await openSteps([
    {
      title: "Questions",
      fields: [
        choice("agent", "radio", 1, 0),
        choice("politician", "select", true, false),
        { ...choice("resident", "select", 1, 0), value: 0 },
        odd({ name: "calls", type: "checkbox", label: "Calls", value: "0", required: "false" }),
        odd({ name: "number", type: "house-number", value: 7, hidden: "0" }),
        odd({
          name: "licence",
          depends: [{ name: "agent", place: "hidden", condition: "equally", value: "0", origin: null }],
        }),
      ],
    },
  ]);
  form.submit();
  // Agent and politician are unanswered. Resident has the value 0, which is an answer, and "false"
  // makes calls a field that is not required.
  await vi.waitFor(() => expect(form.errors()).toHaveLength(2));
  form.find<HTMLElement>(".agent_0 .Checkbox").click();
  await userEvent.click(form.find(".politician .Select__button"));
  // The last item in the open list is "No", whose value is false.
  await userEvent.click([...document.querySelectorAll(".Select__popup_item")].at(-1)!);
  expect(form.texts(".Select__button_text")).toEqual(["No", "No"]);
  // The chosen value is the number 0 and the condition has the text "0"; they count as equal, so
  // the field is hidden.
  expect(form.root.querySelector(".licence input")).toBe(null);
  await pause();
  form.submit();
  // Everything goes out as text: 0 as "0", false as "false". The checkbox with "0" counts as off
  // and becomes "false", and the hidden licence is sent empty.
  expect(await form.sent(1)).toEqual([
    { agent: "0", politician: "false", resident: "0", calls: "false", number: "7", licence: "" },
  ]);
});

test("a form that stands alone obeys the native client and tells it when it is over", async () => {
  const form = await openSteps([{ title: "Name", fields: [{ name: "city", type: "text" }] }]);
  // The commands that the native client has heard add up, so the expected number grows by one with
  // every way to close.
  const closed = () => form.heard().filter((command) => command.includes("on-close"));
  // Two quick clicks count as one closing.
  await userEvent.dblClick(form.find(".close-form"));
  expect(closed()).toHaveLength(1);
  await pause();
  form.send("close", { widgetType: "form" });
  expect(closed()).toHaveLength(2);
  await pause();
  // Sends the form. The answer completes it, and that closes it for the third time.
  form.send("ok", { widgetType: "form" });
  await vi.waitFor(() => expect(closed()).toHaveLength(3));
  expect(await form.sent(1)).toEqual([{ city: "" }]);
});
