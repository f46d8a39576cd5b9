/*
 * Drives the transfer page in a real browser against a simulated site, and checks both what the
 * player reads and what the site receives. Most tests open the page through one helper, fill in
 * the form, send it and then compare the alerts, the field errors and the recorded requests. The
 * simulated world keeps balances and limits, can change them while the page is open, and can fail,
 * hold or delay chosen requests. Such troubles have to be set before the step that sends the
 * request. The main concerns are that money never goes out twice and that nobody is misled about
 * where it is.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openCashier } from "../../../../tests/open-cashier";
import { pause } from "../../../../tests/open-form";
import { notify } from "../../../../tests/open-session";
import { MoneyType } from "../../../runtime/enums/money-type";
import { Facade } from "../../../runtime/facade/facade";
import type { ApiDocument } from "../../../webapi/json-api";
import type { MoneyWebService } from "../../../webapi/services/money-web-service";

/**
 * The method belongs to the name: a GET to the same path is made to fail separately in a test
 * below, while this POST goes through.
 */
const TRANSFER = "POST v2/money/transfer";
/**
 * Goes with messages from the native client, to say which widget they are meant for.
 */
const CASHIER = { widgetType: "cashier" };
/** Opens the page, with a hand for its forms. */
async function openTransfer({ playerId = 1, params = {} } = {}) {
  const form = await openCashier({ playerId, page: "transfer", tabs: ["status", "transfer"], params });
  await form.whenOpen("transfer");
  // The button is waited for as well, since the tests fill in the fields at once and the open page
  // alone does not promise a form.
  await vi.waitFor(() => form.find(".transfer-button"));
  // Takes whichever kind of control the field holds, so that the currency's select and the notes'
  // textarea are read like plain inputs.
  const control = (field: string) => form.find<HTMLInputElement>(`.${field} :is(input, select, textarea)`);
  return {
    ...form,
    control,
    // The order is fixed, as tests pick by index: 0 is the nick, 2 the amount.
    typed: () => ["nick", "money-type", "amount", "notes"].map((field) => control(field).value),
    fillIn: async (nick: string, amount: string) => {
      await userEvent.fill(control("nick"), nick);
      await userEvent.fill(control("amount"), amount);
    },
    // This takes the name over from the opened form, whose own "send" passes messages of the
    // native client and is therefore handed on as "tell".
    send: () => form.press(".transfer-button"),
    tell: form.send,
    getSent: async () => (await form.world.getRequests(TRANSFER)).map(({ fields }) => fields),
  };
}

test("money is sent once, with the code that the site asks for, and told as sent when it is", async () => {
  const { control, fillIn, send, tell, texts, typed, alerts, getSent, world } = await openTransfer({
    playerId: 5,
  });
  expect(texts(".info-block-content > *")).toEqual(["Minimum: 0,93 €", "You can still send: 740 €", "Fee: 2%"]);
  // The fee changes behind the open page. The new 2.5% is expected only at the end, once the
  // transfer has gone through.
  await world.change({ transfers: { feePercent: 2.5 } });
  await fillIn("monsoon", "1,5");
  await userEvent.click(control("notes"));
  await userEvent.keyboard("for{Enter}you");
  await send();
  // The client's own OK comes right after the button's press and must not start a second transfer.
  tell("ok", CASHIER);
  await vi.waitFor(() => expect(texts(".tfaCode-field .error")).toEqual([expect.stringContaining("enter the code")]));
  expect(alerts()).toEqual([]);
  const [request] = await world.getRequests(TRANSFER);
  // The code is taken from the text message that the simulated site has sent for this request,
  // with all but its digits removed.
  const tfaCode = request!.textMessages[0]!.text.replace(/\D/g, "");
  // Whoever goes on writing must not write it behind the amount.
  await userEvent.keyboard(`${tfaCode.slice(0, 3)} ${tfaCode.slice(3)} `);
  expect(texts(".error")).toEqual([]);
  await pause();
  // Two Enter keys and the client's OK ask three times for the same transfer. Just one more
  // request may follow from them, the one with the code.
  await userEvent.keyboard("{Enter}{Enter}");
  tell("ok", CASHIER);
  await vi.waitFor(() => expect(typed()).toEqual(["", expect.anything(), "", ""]));
  expect(alerts()).toEqual(["poker://alert/The money has been sent.//Information"]);
  // The amount travels in hundredths, so "1,5" becomes "150", and the line break in the notes
  // arrives as a carriage return and a line feed.
  const transfer = { nick: "monsoon", currency: "EUR", amount: "150", notes: "for\r\nyou" };
  expect(await getSent()).toEqual([
    { ...transfer, tfaCode: "" },
    { ...transfer, tfaCode },
  ]);
  expect(control("tfaCode-field").value).toBe("");
  // 740 less the 1,5 just sent leaves 738,5.
  await vi.waitFor(() => expect(texts(".remaining-limit, .fee")).toEqual(["You can still send: 738,5 €", "Fee: 2.5%"]));
});

test.each<{ what: string; answer?: ApiDocument }>([
  { what: "no answer" },
  { what: "an answer that tells of nothing", answer: { data: null } },
  { what: "a failure without a reason", answer: { errors: [] } },
  { what: "a refusal in words", answer: { data: { id: "1", type: "result", attributes: { success: "false" } } } },
])("after $what the player reads that the money may be gone, and nothing goes out again", async ({ answer }) => {
  const { fillIn, send, tell, alerts, find, press, texts, typed, getSent, world } = await openTransfer();
  await fillIn("monsoon", "5");
  const service = Facade.instance().getParam("PokerWidgets--moneyWebService") as MoneyWebService;
  // Bound to its service because it is called below as a plain function, which would otherwise
  // lose its "this".
  const transferMoney = service.transferMoney.bind(service);
  service.transferMoney = async (data) => {
    // The real request goes out first and moves the money; only then is its answer swapped. So the
    // page hears nothing useful about a transfer that did happen.
    const document = await transferMoney(data);
    return answer ?? document;
  };
  if (!answer) {
    await world.setTroubles({ kind: "broken", request: TRANSFER });
  }
  await send();
  await vi.waitFor(() => find(".poker-widget-screen-error"));
  const [advice] = texts(".screen-error-message");
  expect(advice).toContain("look at your balance");
  expect(alerts()).toEqual([expect.stringContaining(advice!)]);
  await pause();
  // The form has given way to the error, and OK must not send the old transfer again.
  tell("ok", CASHIER);
  await press(".refresh-widget-button");
  // 740 less 5 is 735, also where the connection broke: the money had left although no answer
  // came. The form is empty and one request is all that was made.
  await vi.waitFor(() => expect(texts(".remaining-limit")).toEqual(["You can still send: 735 €"]));
  expect([typed()[0], typed()[2], (await getSent()).length]).toEqual(["", "", 1]);
});

test.each(["keeps", "refuses"])(
  "whoever could not read what has become of their money reads once where to look, on a device that %s what it is given",
  async (device) => {
    if (device === "refuses") {
      // The method is replaced on the prototype, where the browser's storage objects find it, and
      // put back when the test ends so that later tests can store again.
      const storing = vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
        throw new Error("full");
      });
      onTestFinished(() => void storing.mockRestore());
    }
    const { fillIn, send, alerts, signIn, whenOpen, world, typed } = await openTransfer();
    const advice = expect.stringContaining("look at your balance");
    await fillIn("monsoon", "5");
    // The answer is held back once, which leaves time to change players while the fate of the
    // money is open.
    await world.setTroubles({ kind: "held", request: TRANSFER, times: 1 });
    await send();
    await world.getRequests(TRANSFER, 1);
    // Read while the transfer is still under way, to be put back later as the trace of a page that
    // ended at this point.
    const kept = localStorage.getItem("PWCashierMoney");
    signIn(2);
    await whenOpen("transfer");
    await world.release();
    await pause();
    // The answer has come while player 2 is signed in, who must not hear of another player's
    // money.
    expect(alerts()).toEqual([]);
    signIn(1);
    await vi.waitFor(() => expect(alerts()).toEqual([advice]));
    await whenOpen("transfer");
    // Runs only if an entry was found, so a device that refuses to store skips it. The entry may
    // name neither the receiver nor the amount, which would be 500 for 5 €.
    if (kept) {
      // The phone has ended the page before any answer.
      expect(kept).not.toMatch(/monsoon|500/);
      localStorage.setItem("PWCashierMoney", kept);
      signIn(2);
      await whenOpen("transfer");
      signIn(1);
      // The advice comes a second time because the entry was put back, not because the first
      // reading was forgotten.
      await vi.waitFor(() => expect(alerts()).toEqual([advice, advice]));
    }
    await whenOpen("transfer");
    await pause();
    await fillIn("monsoon", "6");
    await send();
    await vi.waitFor(() => expect(typed()[0]).toBe(""));
    expect(alerts().at(-1)).toContain("has been sent");
    // A transfer that ended well must leave no mark of an open one, or the advice would come again
    // at the next sign-in.
    expect(localStorage.getItem("PWCashierMoney") ?? "").not.toContain('"sent"');
  },
);

test("nobody reads after a transfer that the money is still there", async () => {
  const { fillIn, send, find, texts, root, world } = await openTransfer();
  const whenFailed = (page: string) => vi.waitFor(() => find(`.pw-cashier-${page} .poker-widget-screen-error`));
  await fillIn("monsoon", "100");
  // Only the reading of the transfer page's data fails here. The POST itself succeeds, so the
  // money is gone when the error shows.
  await world.setTroubles({ kind: "error", request: "GET v2/money/transfer" });
  await send();
  await whenFailed("transfer");
  // The delay gives the test time to see the spinner in place of the old balance before the
  // request fails.
  await world.setTroubles({ kind: "error", request: "GET v2/users/me/balance", delay: 700 });
  await userEvent.click(find(".cashier-tab.status"));
  // Nor while the new balance is on its way.
  await vi.waitFor(() => find(".pw-cashier-status"));
  expect(root.querySelector(".pw-cashier-status.spinner-showed")).toBeTruthy();
  await whenFailed("status");
  await world.setTroubles();
  await userEvent.click(find(".refresh-widget-button"));
  await vi.waitFor(() => expect(root.querySelector(".spinner-showed")).toBeNull());
  expect(texts(".EUR .available")).toEqual(["1.134,56 €"]);
});

test("what the site refuses is told where it belongs, and the form stays", async () => {
  const { fillIn, send, alerts, texts, typed, world } = await openTransfer();
  // With a comma and a point together the amount is not guessed at. The only error is the
  // amount's, although the nick is unknown too.
  await fillIn("nobody", "2,500.75");
  await send();
  await vi.waitFor(() => expect(texts(".error")).toEqual([expect.stringContaining("without a separator")]));
  await fillIn("nobody", "€-5");
  await pause();
  await send();
  // Both fields are told of at once, each with its own message.
  await vi.waitFor(() => expect(texts(".error")).toEqual(["There is no such player.", "Please enter an amount."]));
  await fillIn("monsoon", "5");
  await world.change({ transfers: { daily: 1 } });
  await pause();
  await send();
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringContaining("more than you may send today")]));
  // Nothing stands for the currency in the form that could show it.
  const errors = [{ title: "Not this one.", source: { pointer: "/data/attributes/currency" } }];
  await world.setTroubles({ kind: "error", request: TRANSFER, errors });
  await pause();
  await send();
  // An error whose field is not on the screen goes to an alert, as it would otherwise be lost, and
  // what was typed stays.
  await vi.waitFor(() => expect(alerts().at(-1)).toContain("Not this one."));
  expect([typed()[0], typed()[2], texts(".error")]).toEqual(["monsoon", "5", []]);
  // A field that was hidden so far is there although the alert stands alone.
  const wanted = { title: "Please enter the code.", source: { pointer: "/data/attributes/tfa-code" } };
  // The first error points at the code's field, the second at none. The alert carries the second,
  // while the field appears without a message of its own.
  const errorsOfCode = [wanted, { detail: "We have sent you a code." }];
  await world.setTroubles({ kind: "error", request: TRANSFER, errors: errorsOfCode });
  await pause();
  await send();
  await vi.waitFor(() => expect(alerts().at(-1)).toContain("We have sent you a code."));
  expect([texts(".tfaCode-field"), texts(".error")]).toEqual([[""], []]);
});

test("what arrives beneath the form empties nothing; only a currency that can no longer be sent is replaced", async () => {
  const { fillIn, control, typed, texts, world } = await openTransfer({ params: { defaultTransferCurrency: "USD" } });
  // Made into strings because a select gives its value as text.
  const [usd, eur] = [String(MoneyType.MONEY_01), String(MoneyType.MONEY_02)];
  expect(control("money-type").value).toBe(usd);
  await userEvent.selectOptions(control("money-type"), eur);
  await fillIn("monsoon", "5");
  notify("cashier--PW_GET_BALANCE_REQUEST");
  notify("WA_GET_EXCHANGE_RATES_REQUEST");
  notify("WA_GET_CURRENCIES_REQUEST");
  // Waits for the second request of this list, the one that the notification above has caused, so
  // that the next check really comes after an update.
  await world.getRequests("v2/money/currencies", 2);
  await pause();
  expect(typed()).toEqual(["monsoon", eur, "5", ""]);
  const { currencies } = await world.getData();
  // Starts from the list read once above, so each call sets the permission anew for all currencies
  // and does not add to the call before.
  const allow = async (isoCodes: string[]) => {
    const changed = currencies.map((one) => ({ ...one, allowPointToPoint: isoCodes.includes(one.isoCode) }));
    await world.change({ currencies: changed });
    notify("WA_GET_CURRENCIES_REQUEST");
  };
  await allow(["USD", "INR"]);
  // Five euros are not five dollars.
  await vi.waitFor(() => expect(typed()).toEqual(["monsoon", usd, "", ""]));
  // With no currency left to send, the form gives way to a single message.
  await allow([]);
  await vi.waitFor(() => expect(texts(".tab-content")).toEqual([expect.stringMatching("^None of your currencies")]));
});

test("nobody is shown another nick or amount than what is sent", async () => {
  // The first character turns the writing direction, so the nick would be drawn as "monsoon" while
  // "noosnom" is meant. It has to be gone from the field.
  const { control, fillIn, typed, getSent, send } = await openTransfer({ params: { transferNick: "\u202enoosnom" } });
  expect(control("nick").value).toBe("noosnom");
  await fillIn("monsoon", "300.1");
  // The same kind of character is tried inside a nick and before an amount. Both fields must end
  // up as if it had not been typed, and 300.1 goes out as 30010 hundredths.
  await fillIn("mon\u2067soon", "\u202e300.1");
  expect(typed()).toEqual(["monsoon", expect.anything(), "300.1", ""]);
  await send();
  await vi.waitFor(async () => expect(await getSent()).toEqual([expect.objectContaining({ amount: "30010" })]));
});

test("who types an amount in another currency sees what would be sent", async () => {
  const { fillIn, send, tell, texts, control, getSent } = await openTransfer({ params: { useCurrencyForShow: true } });
  await fillIn("monsoon", "5");
  tell("change-currency-for-show", { data: { currency: "USD" } });
  // Five euros are not five dollars.
  await vi.waitFor(() => expect(control("amount")).toMatchObject({ value: "", placeholder: "Amount (Dollar)" }));
  await fillIn("monsoon", "5");
  // The line under the amount tells what leaves the account: $5 is shown as 4,63 €, and the
  // request below carries 463, not 500.
  expect(texts(".sent-amount")).toEqual(["$5 = 4,63 €"]);
  await send();
  await vi.waitFor(async () => expect(await getSent()).toEqual([expect.objectContaining({ amount: "463" })]));
});

test("all that a player has can be sent as they read it, also with the second try", async () => {
  const { fillIn, send, tell, texts, getSent, world } = await openTransfer({
    params: { useCurrencyForShow: true, defaultTransferCurrency: "INR" },
  });
  // The balance is in hundredths: 500_00 stands for 500 rupees, the whole of what this player can
  // send.
  await world.change({ players: { 1: { balance: { INR: { available: 500_00, inPlay: 0, bonus: 0 } } } } });
  notify("cashier--PW_GET_BALANCE_REQUEST");
  tell("change-currency-for-show", { data: { currency: "EUR" } });
  // The filling in is repeated until the line is right, since the new balance and the chosen
  // currency may arrive after the first try.
  await vi.waitFor(async () => {
    await fillIn("nobody", "5.56");
    expect(texts(".sent-amount")).toEqual(["5,56 € = ₹500"]);
  });
  await send();
  await vi.waitFor(() => expect(texts(".error")).toEqual(["There is no such player."]));
  await fillIn("monsoon", "5.56");
  await pause();
  await send();
  // 5.56 € is a rounded figure, yet exactly 50000 must go out. The first, refused try must not
  // change what the second one sends.
  await vi.waitFor(async () => expect((await getSent()).map(({ amount }) => amount)).toEqual(["50000", "50000"]));
});

test("a nick that the client has named waits for its player and their page, and for nobody else", async () => {
  // Opened without the helper above, as nobody is signed in yet and the nick has to be named
  // before there is a player.
  const { root, send, signIn, control, find, world } = await openCashier({
    playerId: 0,
    page: "transfer",
    tabs: ["status", "transfer"],
    params: { transferNick: "river" },
  });
  // The input may be missing while pages change. The comparison then just fails and is tried
  // again.
  const whenNamed = (nick: string) =>
    vi.waitFor(() => expect(root.querySelector<HTMLInputElement>(".nick input")?.value).toBe(nick));
  signIn(5);
  await whenNamed("river");
  await userEvent.click(find(".cashier-tab.status"));
  // Names the nick and also brings up the transfer page, while the player is looking at another
  // tab.
  Facade.instance().sendNotification("PW_CASHIER_TRANSFER_USE_NICKNAME", { nick: "monsoon" });
  // Before the form can be seen.
  send("ok", CASHIER);
  await whenNamed("monsoon");
  // The OK came before the player could see whom the money would go to, so it must have sent
  // nothing.
  expect(await world.getRequests(TRANSFER)).toEqual([]);
  await userEvent.fill(control("nick"), "mons");
  send("refresh", CASHIER);
  // The player has changed the nick themselves, so after the refresh the field is empty and does
  // not return to "monsoon".
  await whenNamed("");
  send("change-transfer-nick", { ...CASHIER, data: { nick: "everest" } });
  await whenNamed("everest");
  // One signed-in player follows another here, so the nick goes. The change from no player to
  // player 5 above had kept it.
  signIn(3);
  await whenNamed("");
});
