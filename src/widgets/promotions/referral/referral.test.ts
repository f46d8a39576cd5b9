/*
 * Drives the referral widget in a browser, against a playground world that answers its requests
 * and can hold or refuse them on demand. Each test opens the widget through openReferral, acts on
 * the page as a user or the host would, and then compares what is on screen with the requests the
 * world got and the commands the host heard. Presses are double clicks, so a count of one request
 * or command also shows that a second tap did nothing more. An answer held by setTroubles stays
 * out until release, which lets a test look at the state in between.
 */
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import type { Trouble } from "../../../../playground/web-api/troubles";
import type { Changes, Data } from "../../../../playground/web-api/world";
import { openForm, pause } from "../../../../tests/open-form";
import { Facade } from "../../../runtime/facade/facade";
import type { Props } from "../../../runtime/names/host-messages";

/**
 * Method and path together name a request, both for setting troubles and for counting what was
 * sent.
 */
const CAMPAIGNS = "GET users/me/referral-programs/campaigns";
const ITEM = ".WidgetReferralInvitePlayersContainer__links_item";
const FORM = ".WidgetReferralInvitePlayersContainer__form";

/**
 * The link has a query of its own, so a share address that failed to encode it would show: its &
 * must become %26 there, while a copied link keeps it as it is.
 */
const LINK = "https://a.test/x?c=1&d=2";
/**
 * Only Spring comes with a code and a link. Summer and Autumn have neither, so theirs must be
 * asked for, and the form cannot offer them yet.
 */
const campaigns = [
  { id: 7, name: "Spring", referralCode: "SPRING", url: LINK },
  { id: 8, name: "Summer" },
  { id: 9, name: "Autumn" },
];

/**
 * The settings become widget parameters; the other options are handed on to openForm.
 */
interface Options {
  playerId?: number;
  settings?: Props;
  data?: Changes<Data>;
  trouble?: Trouble;
}

/**
 * The given data is spread over the default one level deep. A test that passes players replaces
 * the three campaigns, while one that passes only lobbyOptions keeps them.
 */
async function openReferral({ settings = {}, data, ...options }: Options = {}) {
  for (const [name, value] of Object.entries(settings)) {
    // Parameters are registered before the form opens, so that the widget finds them from its
    // start.
    Facade.instance().registerParam(`PokerWidgets--referral--0--${name}`, value);
  }
  const form = await openForm("referral", {
    data: { players: { 1: { referral: { campaigns } } }, ...data },
    ...options,
  });
  // Finds a button by its exact label. The text content counts only where there is no aria-label
  // at all, and within narrows the search, for example to the second campaign.
  const button = (text: string, within = "") => {
    const buttons = [...form.root.querySelectorAll<HTMLElement>(`${within} .button`)];
    const found = buttons.find((other) => (other.getAttribute("aria-label") ?? other.textContent) === text);
    // The label is given as the message, so a failure tells which button was missing. The
    // assertion after it relies on this check.
    expect(found, text).toBeTruthy();
    return found!;
  };
  return {
    ...form,
    button,
    // Each press is two clicks on purpose: whatever it starts must still happen once.
    press: (text: string, within?: string) => userEvent.dblClick(button(text, within), { force: true }),
    field: (name: string) => form.find<HTMLInputElement>(`${FORM} [name=${name}]`),
    errors: () => form.texts(`${FORM} .field-error`),
    items: () => form.texts(`${ITEM} .name`),
  };
}

test("the invitation is within reach below however many campaigns", async () => {
  // The ids run from 7 to 46 and the names from Campaign 0 to Campaign 39, enough to make the
  // panel scroll.
  const many = Array.from({ length: 40 }, (_, index) => ({ id: 7 + index, name: `Campaign ${index}` }));
  const page = await openReferral({ data: { players: { 1: { referral: { campaigns: many } } } } });
  const panel = page.find(".scroll-panel");
  // A smooth scroll would still be under way when the button is measured in the next step.
  panel.scrollTo({ top: panel.scrollHeight, behavior: "instant" });
  const { bottom } = page.button("Invite").getBoundingClientRect();
  expect(bottom).toBeLessThanOrEqual(page.find(".WidgetReferralRootContainer__body").getBoundingClientRect().bottom);
});

test("each campaign gets its link once, and friends get the whole of it", async () => {
  // No real window opens, and the calls are kept for the check at the end. With noopener a browser
  // returns null as well.
  const open = vi.spyOn(window, "open").mockReturnValue(null);
  const page = await openReferral({ settings: { fbSharing: true, waSharing: true } });
  expect(page.items()).toEqual(["Spring", "Summer", "Autumn"]);
  expect(await page.world.getRequests(CAMPAIGNS)).toHaveLength(1);

  const code = (id: number) => `GET users/me/referral-programs/${id}/generate-code`;
  // Summer's answer waits for release, while Autumn is refused once and served from the second
  // request on.
  await page.world.setTroubles({ kind: "held", request: code(8) }, { kind: "error", request: code(9), times: 1 });
  await page.press("Get a link", `${ITEM}:nth-child(2)`);
  await page.press("Get a link", `${ITEM}:nth-child(3)`);
  // The second one is not held up by the first one, and a refusal gives the button back.
  await vi.waitFor(() => expect(page.alerts()).toHaveLength(1));
  await pause();
  await page.press("Get a link", `${ITEM}:nth-child(3)`);
  // These two are Spring's own link and Autumn's after the retry; Summer's is still held.
  await vi.waitFor(() => expect(page.texts(`${ITEM} .url`)).toHaveLength(2));
  await page.world.release();
  await vi.waitFor(() => expect(page.texts(`${ITEM} .url`)).toHaveLength(3));
  // Summer was asked for once in spite of the double click. Autumn counts two: the refused request
  // and the retry.
  expect(
    [await page.world.getRequests(code(8)), await page.world.getRequests(code(9))].map(({ length }) => length),
  ).toEqual([1, 2]);

  await pause();
  await page.press("Copy", `${ITEM}:nth-child(1)`);
  await vi.waitFor(() =>
    expect(page.heard().filter((command) => command.includes("copy"))).toEqual([`poker://copy-to-clipboard/${LINK}`]),
  );
  await pause();
  await page.press("Share on Facebook", `${ITEM}:nth-child(1)`);
  // One call for two clicks. The title stays empty because the app's title is not among the texts
  // here.
  expect(open.mock.calls).toEqual([
    [`https://www.facebook.com/sharer/sharer.php?u=${encodeURIComponent(LINK)}&p[title]=`, "_blank", "noopener"],
  ]);
});

test("an invitation goes out once, says what is to be mended, and is kept until it is sent", async () => {
  const page = await openReferral();
  const sent = "POST users/me/referral-programs/7/invitation";
  // The form is still empty, and this press must not reach the server: the list of requests at the
  // end begins with the next attempt.
  await page.press("Invite");
  await vi.waitFor(() =>
    expect(page.errors()).toEqual(["Nickname", "E-mail", "Campaign"].map((field) => `"${field}" should not be empty`)),
  );
  // Friends need a code to come by.
  expect(page.texts(`${FORM} option:not([hidden])`)).toEqual(["Spring"]);
  // The space at the end is there to be trimmed; the last request must carry Ada without it.
  await userEvent.fill(page.field("nick"), "Ada ");
  await userEvent.fill(page.field("email"), "nobody");
  await userEvent.selectOptions(page.find(`${FORM} select`), "Spring");
  // Enter sends the form just as the button does. This address does go out, as the requests below
  // show.
  await userEvent.type(page.field("email"), "{Enter}");
  await vi.waitFor(() => expect(page.errors()).toEqual(["This is not an e-mail address."]));

  await userEvent.fill(page.field("email"), "ada@nowhere.example");
  await pause();
  await page.press("Invite");
  await vi.waitFor(() =>
    expect(page.alerts()).toEqual([expect.stringContaining("No mail arrives at nowhere.example.")]),
  );
  await pause();
  // Changing the page takes the form out of the document, so what was typed has to be kept
  // elsewhere to be there on return.
  await page.press("Payouts");
  await vi.waitFor(() => expect(page.root.querySelector(FORM)).toBeNull());
  await pause();
  await page.press("Invite friends");
  await vi.waitFor(() => expect(page.field("email").value).toBe("ada@nowhere.example"));

  const general = { title: "No", detail: "Ten a day." };
  // The error that points at the email belongs beside that field. The others become alerts, and
  // the general one, though it comes twice, is told once.
  const errors = [general, { source: { pointer: "/data/email" }, detail: "Taken." }, general, { detail: "Ask Bo." }];
  await page.world.setTroubles({ kind: "error", request: sent, times: 1, errors });
  await pause();
  await page.press("Invite");
  await vi.waitFor(() => expect(page.errors()).toEqual(["Taken."]));
  // The first alert is left out, being the one about nowhere.example from before.
  expect(page.alerts().slice(1)).toEqual(["poker://alert/Ten a day.//Error", "poker://alert/Ask Bo.//Error"]);

  await userEvent.fill(page.field("email"), "ada@new.example");
  // With the answer held, the form can be seen while it is sending: its fields are locked and
  // another press adds no request.
  await page.world.setTroubles({ kind: "held", request: sent });
  await pause();
  await page.press("Invite");
  await vi.waitFor(() => expect(page.field("email").disabled).toBe(true));
  await page.press("Invite");
  await page.world.release();
  // Three alerts came from the refusals, one and then two; the fourth follows the invitation that
  // went through.
  await vi.waitFor(() => expect(page.alerts()).toHaveLength(4));
  await vi.waitFor(() =>
    expect([page.field("nick").value, page.field("email").value, page.errors()]).toEqual(["", "", []]),
  );
  const requests = await page.world.getRequests(sent);
  // Refused attempts count too. The empty form, the second clicks and the press while sending have
  // left no entry.
  expect(requests.map(({ fields }) => fields.email)).toEqual([
    "nobody",
    "ada@nowhere.example",
    "ada@nowhere.example",
    "ada@new.example",
  ]);
  // The nick field is sent as name, and the chosen campaign as the string 7.
  expect(requests.at(-1)?.fields).toMatchObject({ name: "Ada", promoId: "7" });
});

test("the next player finds nothing of the former one, nor hears what became of their invitation", async () => {
  const page = await openReferral();
  await userEvent.fill(page.field("nick"), "Ada");
  await userEvent.fill(page.field("email"), "ada@new.example");
  await userEvent.selectOptions(page.find(`${FORM} select`), "Spring");
  // A new token for the same player and another language must both leave the typed text alone.
  page.send("change-auth", { auth: await page.world.renewToken(1) });
  page.send("change-locale", { locale: "es" });
  // Once the English title is gone, the new language has arrived, and the nickname can be checked
  // after it.
  await vi.waitFor(() => expect(page.texts(".TabButton")).not.toContain("Payouts"));
  expect(page.field("nick").value).toBe("Ada");

  await page.world.setTroubles({ kind: "held", request: "POST users/me/referral-programs/7/invitation" });
  // The button is found by its class, since its label is no longer English.
  await userEvent.dblClick(page.find(`${FORM} .button`));
  // The invitation has to be under way before the player changes, or there would be no late answer
  // to test.
  await page.world.getRequests("POST users/me/referral-programs/7/invitation", 1);
  page.signIn(2);
  await vi.waitFor(() => expect(page.items()).toEqual(["Friends of the monsoon"]));
  // The former player's request is still held, yet the new player's form is empty and not locked
  // by it.
  expect([page.field("nick").value, page.field("nick").disabled]).toEqual(["", false]);
  await userEvent.fill(page.field("nick"), "Bo");
  await page.world.release();
  // The late answer gets time to do harm: it must neither clear Bo nor raise an alert.
  await pause();
  expect([page.field("nick").value, page.alerts()]).toEqual(["Bo", []]);
});

test("who has no campaign reads where to get one, but not before that is sure", async () => {
  const url = "https://example.com/campaigns?for=you";
  const page = await openReferral({
    data: {
      players: { 1: { referral: { campaigns: [] } } },
      lobbyOptions: { customOptions: { referralCampaignAccessUrl: url } },
    },
    trouble: { kind: "error", request: CAMPAIGNS, times: 1 },
  });
  // A failed load must not pass for an empty list, so the error screen comes instead of the
  // message.
  await vi.waitFor(() => expect(page.root.querySelector(".poker-widget-screen-error")).toBeTruthy());
  expect(page.alerts()).toEqual([]);
  await userEvent.dblClick(page.find(".close-widget-button"));
  expect(page.heard()).toEqual(["poker://on-close"]);
  await pause();
  page.send("close", { widgetType: "referral" });
  // The first command came from the double click on the button, the second from the host's own
  // close message.
  expect(page.heard()).toEqual(["poker://on-close", "poker://on-close"]);
  // The trouble was for one request only, so this load succeeds and brings the empty list.
  await userEvent.click(page.find(".refresh-widget-button"));
  await vi.waitFor(() => expect(page.texts(".WidgetReferralRootContainer__message_info .link")).toEqual([url]));
  await userEvent.dblClick(page.find(".link [role=link]"));
  expect(page.heard().filter((command) => command.includes("open-link"))).toEqual([expect.stringContaining(url)]);
});

// Player 0 is the guest. The single request at the end belongs to the sign-in, after which the
// message has to go.
test("guests read where to get a campaign, too, until they are players", async () => {
  const referralCampaignAccessUrl = "https://example.com/campaigns";
  const page = await openReferral({
    playerId: 0,
    data: { lobbyOptions: { customOptions: { referralCampaignAccessUrl } } },
  });
  const message = () => page.texts(".WidgetReferralRootContainer__message_info .link");
  await vi.waitFor(() => expect([message(), page.isBusy()]).toEqual([[referralCampaignAccessUrl], false]));
  page.signIn(1);
  await vi.waitFor(() => expect([message(), page.isBusy()]).toEqual([[], false]));
  expect(await page.world.getRequests(CAMPAIGNS)).toHaveLength(1);
});

test("operators choose the pages, and a page that is not among them does not open", async () => {
  const page = await openReferral({ settings: { referralTabs: ["payout", "payouts", "invited-players"] } });
  const selected = () => page.texts(".WidgetReferralRootContainer__tabs .TabButton_selected");
  await vi.waitFor(() => expect(selected()).toEqual(["Payouts"]));
  // The page asked for is not in the operator's list. The pause matters, because a check made at
  // once would pass before a wrong change could show.
  Facade.instance().sendNotification("PokerWidgets--referral--0--REFERRAL_CHANGE_TAB", "invite-players");
  await pause();
  expect(selected()).toEqual(["Payouts"]);
});
