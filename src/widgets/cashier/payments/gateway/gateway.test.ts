/*
 * Plays deposits through the gateway's methods in a browser, from typing into the form to the
 * alert or window that follows. Most tests start with openGateway, which opens the cashier with
 * one method chosen and returns helpers bound to that method. The test world stands for the web
 * API: setTroubles spoils or holds requests, release lets held ones go, and getPayments tells what
 * has arrived. The tests compare what the player is told with what has arrived, so that a payment
 * is neither lost in silence nor made twice.
 */
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import type { Trouble } from "../../../../../playground/web-api/troubles";
import { openCashier } from "../../../../../tests/open-cashier";
import { pause } from "../../../../../tests/open-form";
import { Facade } from "../../../../runtime/facade/facade";

/**
 * Serves both as the expected text and, in the first test, as the mark of those rows after which
 * the form has to be loaded anew.
 */
const NOT_KNOWN = "It is not known whether this was done.";

/** The player has one of the gateway's methods before them. */
async function openGateway(name: string) {
  // The same id names the method in the parameters, is a class around its form and begins the
  // names of its own fields.
  const id = `bambora-${name}`;
  const params = { defaultDepositMethodId: id, openDepositInIFrame: false };
  const session = await openCashier({ page: "deposit", tabs: ["status", "deposit"], params });
  const { root, world, alerts, fill, press, sent, send } = session;
  // The form can be used when it has lost its loading class and has a submit button. Tests call
  // this again after whatever makes the form load anew, such as a refresh or another player.
  const whenReady = async () => {
    await session.chooseEuros();
    await vi.waitFor(() => expect(root.querySelector(`.${id} .payment-form:not(.loading) .submit`)).toBeTruthy());
  };
  await whenReady();
  const questions = () => sent.filter((command) => command.includes("show-confirm"));
  return {
    ...session,
    whenReady,
    // The amount field has one name for all methods, the others carry the id: phoneNumber becomes
    // bambora-muchbetter--phoneNumber-field.
    enter: async (fields: Record<string, string>) => {
      for (const [key, value] of Object.entries(fields)) {
        await fill(key === "amount" ? "amount-field" : `${id}--${key}-field`, value);
      }
    },
    /** As ever in a hurry. */
    pay: () => press(".submit"),
    // Waits for exactly this many alerts since the start, so one too many fails as surely as one
    // too few. Slashes come encoded in the command and are put back for comparison.
    lastAlert: async (count = 1) => {
      await vi.waitFor(() => expect(alerts()).toHaveLength(count));
      return alerts().at(-1)!.replaceAll("%2F", "/");
    },
    received: async () => (await world.getPayments()).map(({ fields }) => fields),
    whenAsked: (count = 1) => vi.waitFor(() => expect(questions()).toHaveLength(count)),
    // Answers the newest question unless told otherwise, with the id that is read out of the
    // command that asked it.
    sayYes: (question = questions().length - 1) =>
      send("confirm", { id: Number(/id=(\d+)/.exec(questions()[question]!)?.[1]), value: 1 }),
  };
}

const process = (name: string) => `providers/gateway/api/${name}/deposit/process`;

// All rows run in one session, and the amount picks the answer. Row 14 brings a sentence of the
// gateway's own, which replaces the usual success text; row 17 brings just a reference, which is
// added below that text. Row 13 shows that a payment counts as made when nothing is said about it.
test("a payment is made once, and told as what the gateway has made of it", async () => {
  const { enter, pay, lastAlert, received, send, whenReady, world, sent } = await openGateway("muchbetter");
  const cases: [amount: string, text: string, trouble?: Trouble["kind"]][] = [
    ["20", "Your deposit has been made: 20 EUR."],
    ["11", "Your deposit has not been made. The provider is closed for today."],
    ["12", "Your deposit has not been made. The request failed."],
    ["13", "Your deposit has been made."],
    ["14", "alert/Your deposit is pending.\nReference: 7//"],
    ["17", "Your deposit has been made.\nReference: 7"],
    ["15", "Something unheard of is missing."],
    ["16", "The provider wants another password of us."],
    ["21", NOT_KNOWN, "broken"],
    ["22", NOT_KNOWN, "cut"],
    ["23", NOT_KNOWN, "error"],
  ];
  // The pause starts as soon as an alert has been read and is awaited just before the next
  // payment, so the typing happens within it.
  let rest: Promise<void> | undefined;
  for (const [index, [amount, text, kind]] of cases.entries()) {
    // Called without arguments for the rows with no trouble, which clears what an earlier row has
    // set.
    await world.setTroubles(...(kind ? [{ kind, request: process("muchbetter") }] : []));
    await enter({ amount, phoneNumber: "+49 (30) 12" });
    await rest;
    await pay();
    expect(await lastAlert(index + 1)).toContain(text);
    rest = pause();
    if (text === NOT_KNOWN) {
      // The same form sends nothing more.
      send("refresh", { widgetType: "cashier" });
      await whenReady();
    }
  }
  // Even the refusal in row 16, which speaks of a password, must not reach the client as the end
  // of the player's session.
  expect(sent).not.toContain("poker://unauthorized-error");
  const payments = await received();
  // The payments of 21 and 22 arrive although their answers are spoilt, which is why the player
  // hears that the outcome is not known. The last one, 23, does not arrive, yet the page cannot
  // tell the difference and says the same.
  expect(payments.map(({ amount }) => amount)).toEqual(cases.map(([amount]) => amount).slice(0, -1));
  expect(payments[0]).toEqual({
    sessionId: expect.stringMatching(/^\w+_EUR$/),
    userId: "1",
    merchantId: "100",
    amount: "20",
    attributes: { mt: "EUR", psp: "muchbetter" },
    phoneNumber: "493012",
  });
});

// The 1,000 is typed into the form of one method, and then another is chosen. The voucher must go
// out with its own amount of 1.
test("a voucher is worth what it is worth, whatever was typed into the form before", async () => {
  const { enter, find, control, root, pay, lastAlert, received } = await openGateway("muchbetter");
  await enter({ amount: "1,000" });
  const voucher = "bambora-aircashVoucherDeposit";
  await userEvent.click(find(`.payment-method-item.${voucher}`));
  // The helpers of openGateway look for muchbetter, so the voucher's form is awaited and filled by
  // hand.
  await vi.waitFor(() => expect(root.querySelector(`.${voucher} .payment-form:not(.loading) .submit`)).toBeTruthy());
  await userEvent.fill(control(`${voucher}--couponCode-field`), "777");
  await pause();
  await pay();
  expect(await lastAlert()).toContain("Your deposit has been made");
  expect(await received()).toMatchObject([{ amount: "1", couponCode: "777" }]);
});

test("a payment goes out under the present session, and for its own player alone", async () => {
  const { enter, pay, lastAlert, received, send, whenReady, control, root, world, alerts } =
    await openGateway("muchbetter");
  await enter({ amount: "20", phoneNumber: "12" });
  send("change-auth", { auth: await world.renewToken(1) });
  await pay();
  expect(await lastAlert()).toContain("Your deposit has been made");
  // The next tap must not repeat it.
  await vi.waitFor(() => expect(control("amount-field").value).toBe(""));

  // The method is being read under a newer token when somebody else sits down.
  await pause();
  await enter({ amount: "25", phoneNumber: "12" });
  send("change-auth", { auth: await world.renewToken(1) });
  await world.setTroubles({ kind: "held", request: "GET payments/deposits/bambora" });
  // Counted before the payment, so that waiting for one more shows that this payment has begun to
  // read its method. The trouble is then cleared for later requests, while the held one stays
  // until release.
  const { length } = await world.getRequests("GET payments/deposits/bambora");
  await pay();
  await world.getRequests("GET payments/deposits/bambora", length + 1);
  await world.setTroubles();
  const other = await world.addPlayer();
  // The client tells one after the other, and the method arrives in between.
  send("change-auth", { auth: other.auth });
  await world.release();
  await pause();
  send("change-player-id", { playerId: other.details.id });
  // The form of the first player has to be gone before the next one is awaited, or whenReady could
  // be content with the old one.
  await vi.waitFor(() => expect(root.querySelector(".amount-field")).toBeNull());
  await whenReady();
  await enter({ amount: "30", phoneNumber: "34" });
  await pay();
  expect(await lastAlert(2)).toContain("30 EUR");
  // The 25 is missing: it was given up when the player changed. The count of alerts below shows
  // that the new player heard nothing of it either.
  expect((await received()).map(({ userId, amount }) => [userId, amount])).toEqual([
    ["1", "20"],
    [String(other.details.id), "30"],
  ]);
  expect(alerts()).toHaveLength(2);
});

test.each([
  ["skrill", { amount: "20", email: "river@example.com" }],
  ["neteller", { amount: "20", account: "river" }],
])("the page of %s is opened once, by the yes of its own player", async (name, fields) => {
  const { enter, pay, whenAsked, sayYes, signIn, received } = await openGateway(name);
  // Both ways to another page are replaced, so nothing really opens and the calls can be counted
  // together. Skrill goes by window.open, neteller by a form that is submitted.
  const open = vi.spyOn(window, "open").mockClear().mockReturnValue(null);
  const submit = vi.spyOn(HTMLFormElement.prototype, "submit").mockClear().mockReturnValue();
  const opened = () => open.mock.calls.length + submit.mock.calls.length;
  await enter(fields);
  await pay();
  await whenAsked();
  expect(opened()).toBe(0);
  sayYes();
  // A second yes to the same question must not open the page again.
  sayYes();
  expect([opened(), open.mock.calls.length]).toEqual([1, name === "skrill" ? 1 : 0]);

  await enter({ amount: "20" });
  await pause();
  await pay();
  await whenAsked(2);
  // The question was asked of the first player, so a yes after somebody else has signed in opens
  // nothing. Two payments have been received by then, but the number of opened pages stays at one.
  signIn(2);
  sayYes();
  expect([opened(), (await received()).length]).toEqual([1, 2]);
});

test("a card is paid with as its own fields tell it, and never without them", async () => {
  const { find, root, enter, pay, lastAlert, received, send, signIn, world, sent, alerts, whenReady } =
    await openGateway("creditcard");
  const frame = await vi.waitFor(() => find<HTMLIFrameElement>("#hosted-field-single-iframe"));
  await vi.waitFor(() => expect(root.querySelector(".creditCardShowLoader")).toBeNull());
  const card = page.frameLocator(page.elementLocator(frame));
  await card.getByLabelText("Card Number").fill("4242 4242 4242 4242");
  await card.getByLabelText("CVV").fill("123");
  await enter({ amount: "20" });
  const alert = find(".payment-method-fields [role=alert]");
  await pay();
  // Number and code are filled in, date and name are not. That makes the second and third row
  // wrong, hence two row errors with one of them in the second row.
  await vi.waitFor(() => expect(root.querySelector(".CreditCard.has-row-errors-2.hasErrorInTwoRow")).toBeTruthy());
  expect([frame.title, alert.textContent]).toEqual(["Card details", "Please check: Expiry Date, Name on Card"]);

  // Language and theme change while the card is half typed. The number and code are not typed
  // again below, so they must outlast the change.
  send("change-locale", { locale: "es" });
  send("change-theme", { data: { themeKey: "UI_PHONE_BLUE" } });
  await card.getByLabelText("Expiry Date").fill("12/40");
  await card.getByLabelText("Name on Card").fill("M. Byrne");
  await world.setTroubles({ kind: "held", request: "providers/card-fields/encrypt" });
  await pause();
  // Pays while the card's frame gives no answer. The timers are replaced before the tap, so that
  // the wait it starts can be run through at once. The messages come from the page's own window
  // and not from the frame, so their values must not be taken for the card.
  const payInVain = async () => {
    vi.useFakeTimers({ toFake: ["setTimeout"] });
    await pay();
    // Somebody else answers.
    for (const id of [1, 2, 3]) {
      window.postMessage(JSON.stringify({ type: "data", id, data: { encCreditcardNumber: "other", encCvv: "other" } }));
    }
    await vi.advanceTimersByTimeAsync(5000);
    vi.useRealTimers();
  };
  await payInVain();
  expect(await lastAlert()).toContain("no responde");
  expect(await received()).toEqual([]);

  await world.setTroubles();
  await world.release();
  await card.getByLabelText("Card Number").fill("4000 0000 0000 0002");
  await pause();
  await pay();
  // Its field is not ours: nothing could be said there.
  expect(await lastAlert(2)).toContain("This card is blocked.");

  await card.getByLabelText("Card Number").fill("4242 4242 4242 4242");
  await pause();
  await pay();
  // The blocked card was received as well, so the good one is the second payment and the check
  // skips the first.
  await vi.waitFor(async () => expect(await received()).toHaveLength(2));
  expect((await received()).slice(1)).toMatchObject([
    {
      amount: "20",
      encCreditcardNumber: "encrypted-4242",
      encCvv: "encrypted",
      expiryMonth: 12,
      cardHolder: "M. Byrne",
    },
  ]);
  // The very same element: neither the new language and theme nor the payments that failed have
  // replaced the frame.
  expect(find("#hosted-field-single-iframe")).toBe(frame);
  expect(sent.join()).not.toContain("encrypted");
  // The card does not stay on the page when it has been paid with.
  await world.setTroubles({ kind: "error", request: "providers/card-fields" });
  // Listens before the notification goes out, as the load could otherwise be missed.
  const isEmptied = new Promise((resolve) => frame.addEventListener("load", resolve));
  Facade.instance().sendNotification("PokerWidgets--cashier--PW_CASHIER_PAYMENT_CONFIRMED");
  await isEmptied;
  // Fields that could not be loaded are there after another try.
  Facade.instance().sendNotification("PokerWidgets--cashier--PW_CASHIER_HIDE_AUTO_SENDING_FORM_IFRAME_SCREEN");
  await whenReady();
  await pause();
  await enter({ amount: "20" });
  const { length } = alerts();
  await payInVain();
  expect(await lastAlert(length + 1)).toContain("no responde");
  await world.setTroubles();
  await pause();
  await pay();
  // All three rows are wrong because the fields are empty after loading again: nothing of the card
  // that was paid with has been kept.
  await vi.waitFor(() => expect(root.querySelector(".CreditCard.has-row-errors-3")).toBeTruthy());
  signIn(2);
  await vi.waitFor(() => expect(frame.isConnected).toBe(false));
});

// Uses openCashier directly, since openGateway would wait for a form that cannot get ready while
// the banks are held. The player moves on to skrill, and the banks that arrive then must leave its
// form as it is.
test("the banks of the player's country are a choice, and late ones disturb no other method", async () => {
  const request = "providers/gateway/api/directa24/getBanksByCountry";
  const { control, find, root, texts, whenOpen, world } = await openCashier({
    playerId: 2,
    page: "deposit",
    tabs: ["status", "deposit"],
    params: { defaultDepositMethodId: "bambora-directa24", openDepositInIFrame: false },
    trouble: { kind: "held", request },
  });
  const choose = async (name: string) => {
    await pause();
    await userEvent.click(find(`.payment-method-item.bambora-${name}`));
  };
  const whenChosen = (name: string) =>
    vi.waitFor(() => expect(root.querySelector(`.bambora-${name} .payment-form:not(.loading)`)).toBeTruthy());
  await whenOpen("deposit");
  await vi.waitFor(() => expect(root.querySelector(".bambora-directa24 .payment-form.loading")).toBeTruthy());
  await choose("skrill");
  await whenChosen("skrill");
  await world.release();
  await pause();
  await whenChosen("skrill");
  await choose("directa24");
  await whenChosen("directa24");
  await userEvent.selectOptions(find(".from select"), "USD");
  await userEvent.selectOptions(find(".to select"), "USD");
  await vi.waitFor(() => expect(control("bambora-directa24--service-field").value).toBe("MB"));
  expect(texts(".bambora-directa24--service-field option")).toContain("Ganges Savings");
});

// Two methods fail for different reasons: directa24 has no banks for this player's country, and
// the card method loses the address of its page. Each failure gives one alert and a text in place
// of the form, and skrill works in between.
test("a method that cannot be had leaves the others usable", async () => {
  const { alerts, texts, find, world, chooseEuros } = await openCashier({
    page: "deposit",
    tabs: ["status", "deposit"],
    params: { defaultDepositMethodId: "bambora-directa24", openDepositInIFrame: false },
  });
  await vi.waitFor(() => expect(alerts().join()).toContain("There are no banks for your country."));
  await vi.waitFor(() => expect(texts(".error-text").join()).toContain("Please choose another one"));
  // Who leaves the app and comes back has read it.
  document.dispatchEvent(new Event("visibilitychange"));
  await pause();
  expect(alerts()).toHaveLength(1);
  await userEvent.click(find(".payment-method-item.bambora-skrill"));
  await chooseEuros();
  await vi.waitFor(() => expect(texts(".bambora-skrill .submit")).toHaveLength(1));

  // Takes hostedfieldsurl out of the attributes of the deposit methods and leaves everything else
  // as it was.
  const { deposits } = (await world.getData()).payments;
  const withoutCardPage = deposits.map(({ attributes: { hostedfieldsurl, ...attributes }, ...method }) => ({
    ...method,
    attributes,
  }));
  await world.change({ payments: { deposits: withoutCardPage } });
  await pause();
  await userEvent.click(find(".payment-method-item.bambora-creditcard"));
  await vi.waitFor(() => expect(alerts()).toHaveLength(2));
  await vi.waitFor(() => expect(texts(".error-text").join()).toContain("Please choose another one"));
});
