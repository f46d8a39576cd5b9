/*
 * Plays the display name form in a browser against a simulated server. Each test opens the form
 * with openForm, lets the server hold, refuse or spoil an answer with world.setTroubles, and then
 * compares three things: the requests that arrived, the messages the client heard, and what the
 * player sees. Where something must not happen, a test first waits a moment, since there is no
 * event to wait for.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import type { Trouble } from "../../../../playground/web-api/troubles";
import { openForm, pause } from "../../../../tests/open-form";
import { Facade } from "../../../runtime/facade/facade";

/**
 * Names the saving request both when trouble is set up for it and when the requests are counted,
 * so the two cannot drift apart.
 */
const SAVE = "PUT users/me/display-name";
/**
 * Expected when it stays unknown whether the name was saved, as opposed to a clear refusal.
 */
const LOST =
  "The server's answer did not arrive, but your request may have been carried out. Please check before you try again.";
/**
 * Called without errors it gives a refusal with an empty list, the case in which the form has to
 * find words of its own.
 */
const refuse = (...errors: object[]): Trouble => ({ kind: "error", request: SAVE, errors });
/**
 * Ties an error to a field: at("display-name") points to /data/attributes/display-name, the
 * hyphenated name and not the displayName of the form's data.
 */
const at = (name: string) => ({ source: { pointer: `/data/attributes/${name}` } });

// Saves in several ways while one request is under way, by button, client message and Enter, and
// once more right after it, and expects a single request.
test("a hurried player saves once, and the client hears the name that was sent", async () => {
  const { control, press, send, world, heard, whenReady, isBusy, texts } = await openForm("change-display-name");
  expect(texts(".title, .simple-button")).toEqual(["Change Display Name", "Ok", "Cancel"]);
  expect(control("display-name").value).toBe("River");
  // No label is shown, but somebody who listens needs one.
  expect(control("display-name").ariaLabel).toBe("Display Name");
  // In the middle of the name, one letter after the other.
  control("display-name").setSelectionRange(2, 2);
  // The caret stands after "Ri", so "River" becomes "Ri" + "o & " + "ver". A caret that jumped to
  // the end after a letter would give another name. The ampersand also shows that the name reaches
  // the client as typed.
  await userEvent.keyboard("o & ");
  expect(control("display-name").value).toBe("Rio & ver");

  // The held answer keeps the first save open while the other two tries come in.
  await world.setTroubles({ kind: "held", request: SAVE });
  await press(".save");
  send("ok", { widgetType: "change-display-name" });
  await userEvent.keyboard("{Enter}");
  await world.getRequests(SAVE, 1);
  expect([isBusy(), control("display-name").disabled]).toEqual([true, true]);
  await world.release();
  await whenReady();
  // A real key would take its time on a busy machine, and then count as a new wish.
  send("ok", { widgetType: "change-display-name" });
  const requests = await world.getRequests(SAVE);
  expect(requests.map(({ fields }) => fields)).toEqual([{ displayName: "Rio & ver" }]);
  expect(heard()).toEqual(["poker://on-complete/?displayName=Rio & ver"]);
  // The second read of the account follows the save; only after it is the field compared, so that
  // a stale answer would show.
  await world.getRequests("GET users/me", 2);
  expect(control("display-name").value).toBe("Rio & ver");
});

// Checks the status region for screen readers and the focus. A refusal is told as an alert alone;
// a save is told as "Please wait" and then "Done".
test("who only hears the form is told to wait and what has come of it, and goes on where they were", async () => {
  const { control, press, fill, texts, world } = await openForm("change-display-name");
  const heard = (text: string) => vi.waitFor(() => expect(texts("[role=status]")).toEqual([text]), 3000);
  await world.setTroubles(refuse({ detail: "Taken.", ...at("display-name") }));
  await fill("display-name", "Gamma");
  await press(".save");
  await vi.waitFor(() => expect(texts("[role=alert]")).toEqual(["Taken."]));
  // Gives a wrong status text time to appear before its absence is checked.
  await pause();
  expect(texts("[role=status]")).toEqual([]);

  await world.setTroubles({ kind: "held", request: SAVE, times: 1 });
  await fill("display-name", "Delta");
  await userEvent.keyboard("{Enter}");
  await heard("Please wait");
  // The field is disabled during the request and so loses the focus. After the answer the focus
  // must be back in it, or a keyboard user would have to start over.
  expect(document.activeElement).toBe(document.body);
  await world.release();
  await heard("Done");
  expect(document.activeElement).toBe(control("display-name"));
});

test("a tap that a slow phone reports late sends nothing again", async () => {
  const { find, press, fill, world, whenReady } = await openForm("change-display-name");
  await fill("display-name", "Delta");
  await world.setTroubles({ kind: "held", request: SAVE });
  await press(".save");
  await world.getRequests(SAVE, 1);
  // Created while the save is still open, so its time stamp is from then, although it is
  // dispatched much later.
  const late = new MouseEvent("click", { bubbles: true, detail: 1 });
  await world.release();
  await whenReady();
  // Long enough for a new wish.
  await new Promise((resolve) => setTimeout(resolve, 400));
  const button = find<HTMLElement>(".save .simple-button-content");
  // The form is ready again and the pause is long over, so only the age of the event can tell that
  // this tap belongs to the earlier save.
  button.dispatchEvent(late);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(await world.getRequests(SAVE)).toHaveLength(1);
  await world.setTroubles();
  // The counter-check: a fresh click on the same button does send, so the button itself was not
  // blocked.
  button.click();
  await world.getRequests(SAVE, 2);
});

// Each row holds a refusal, the errors expected at the field and the alert expected at the client.
// In the second row three errors arrive: "Taken." goes to the field, "Too often." becomes the
// alert, and "Too late." is not told, as only the first of the rest is.
test.each<[string, Trouble, { errors?: string[]; alert?: string }]>([
  ["at the field", refuse({ detail: "Taken.", ...at("display-name") }), { errors: ["Taken."] }],
  [
    "at the field and beside it",
    refuse({ detail: "Taken.", ...at("display-name") }, { title: "Too often." }, { detail: "Too late." }),
    { errors: ["Taken."], alert: "Too often." },
  ],
  ["at a field that the form does not have", refuse({ detail: "Banned.", ...at("nick") }), { alert: "Banned." }],
  ["by the name of the field", { ...refuse(), errors: { "display-name": ["Taken."] } }, { errors: ["Taken."] }],
  ["without a word", refuse(), { alert: "Request Failed" }],
])("a refusal %s is told there, and is forgotten with the next try", async (_case, trouble, { errors = [], alert }) => {
  const { fill, control, press, texts, world, heard, whenReady } = await openForm("change-display-name");
  // The trouble applies once, so the second press of the button succeeds with the same name.
  await world.setTroubles({ ...trouble, times: 1 });
  await fill("display-name", "Delta");
  await press(".save");
  await world.getRequests(SAVE, 1);
  await whenReady();
  expect(texts(".field-error")).toEqual(errors);
  // An error that is shown at the field is not sent to the client as well, hence the empty list
  // without an alert.
  expect(heard()).toEqual(alert ? [`poker://alert/${alert}//Error`] : []);
  expect(control("display-name").value).toBe("Delta");
  await press(".save");
  await vi.waitFor(() => expect(heard()).toContain("poker://on-complete/?displayName=Delta"));
  expect(texts(".field-error")).toEqual([]);
});

test.each(["broken", "empty"] as const)(
  "the answer is %s: the account says whether the name has changed",
  async (kind) => {
    const { fill, press, world, heard, whenReady } = await openForm("change-display-name");
    await world.setTroubles({ kind, request: SAVE, delay: 300 });
    await fill("display-name", "Delta");
    await press(".save");
    await world.getRequests(SAVE, 1);
    // The delay of the first answer leaves time to get here before the form turns to the account.
    // That read is cut once, so the form cannot find out what happened and warns. On the second
    // save the read works, shows "Delta", and the save counts as done despite its unusable answer.
    await world.setTroubles({ kind, request: SAVE }, { kind: "cut", request: "GET users/me", times: 1 });
    await vi.waitFor(() => expect(heard()).toEqual([`poker://alert/${LOST}//Error`]));
    await whenReady();
    await press(".save");
    await vi.waitFor(() => expect(heard().slice(1)).toEqual(["poker://on-complete/?displayName=Delta"]));
  },
);

// The field still shows "River" when the button is pressed, while the account already says "Rio".
// The form must read the account before it sends, and "Rio" is what goes out.
test("a name that was changed elsewhere is not changed back by who saves without a letter typed", async () => {
  const { press, world, heard } = await openForm("change-display-name");
  await world.change({ players: { 1: { details: { displayName: "Rio" } } } });
  await press(".save");
  await vi.waitFor(() => expect(heard()).toEqual(["poker://on-complete/?displayName=Rio"]));
  expect((await world.getRequests(SAVE)).map(({ fields }) => fields)).toEqual([{ displayName: "Rio" }]);
});

test("what a player types outlives new details and a new token, but not a new player", async () => {
  const { fill, control, press, send, signIn, world, heard, isBusy, whenReady } = await openForm(
    "change-display-name",
    { playerId: 0 },
  );
  // Without a signed-in player the form waits and takes no input.
  expect([isBusy(), control("display-name").disabled]).toEqual([true, true]);
  signIn(1);
  await whenReady();
  await fill("display-name", "Delta");
  await world.change({ players: { 1: { details: { displayName: "Rio" } } } });
  send("change-auth", { auth: await world.renewToken(1) });
  send("update-user-details");
  // Waits for the second read of the account; the short pause after it lets the details reach the
  // form, where they must not replace what was typed.
  await world.getRequests("users/me", 2);
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(control("display-name").value).toBe("Delta");

  // The answer never comes. The next player does not wait for it, and the client hears nothing of it.
  await world.setTroubles({ kind: "held", request: SAVE });
  await press(".save");
  await world.getRequests(SAVE, 1);
  // The name of the second player replaces the typed one, and the form is ready although the first
  // player's save is still open.
  signIn(2);
  await vi.waitFor(() => expect(control("display-name").value).toBe("Monsoon"));
  await whenReady();
  await world.setTroubles();
  await fill("display-name", "Storm");
  await press(".save");
  await vi.waitFor(() => expect(heard()).toContain("poker://on-complete/?displayName=Storm"));
  // Now the first player's answer may come. The client must still have heard of "Storm" alone.
  await world.release();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(heard()).toEqual(["poker://on-complete/?displayName=Storm"]);
});

test("settings decide what is around the field, and whether the player can leave", async () => {
  const settings = { onlyOneChangeIsAvailable: true, closable: false, showDisplayNameLabel: true };
  for (const [name, value] of Object.entries(settings)) {
    // The settings are registered before the form opens, each under the name of its widget, for
    // example PokerWidgets--widget-change-display-name[closable].
    Facade.instance().registerParam(`PokerWidgets--widget-change-display-name[${name}]`, value, 5);
  }
  const { texts, send, heard, fill, press } = await openForm("change-display-name");
  expect(texts(".title, .info-text, .field-label, .simple-button")).toEqual([
    "Enter a nickname. In the future, you can not change it.",
    "Display Name:",
    "Ok",
  ]);
  // Closing is ignored because closable is false, and an empty name is never submitted, so the
  // client hears neither of a close nor of a save.
  send("close", { widgetType: "change-display-name" });
  await fill("display-name", "");
  await press(".save");
  send("ok", { widgetType: "change-display-name" });
  expect(heard()).toEqual([]);
});
