/*
 * Drives the payment pages in a browser against the playground's world, from what a player types
 * to the requests that arrive there. Most tests begin with openPayments, which signs a player in,
 * chooses euros, waits for a usable form and hands back helpers; those that need other parameters
 * of the page open it through openDeposits or openCashier. A test then changes the world's data or
 * sets troubles, acts as the player or the client, and compares the page with the recorded
 * requests. Answers come asynchronously, so a step that depends on one has to wait for its effect
 * first.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { cdp, page, userEvent } from "vitest/browser";
import { getProvidersAddress } from "../../../../../playground/providers/address";
import { countryId } from "../../../../../playground/web-api/data/countries";
import { currencies } from "../../../../../playground/web-api/data/currencies";
import type { Changes, Data } from "../../../../../playground/web-api/world";
import { openCashier } from "../../../../../tests/open-cashier";
import { pause } from "../../../../../tests/open-form";
import { Facade } from "../../../../runtime/facade/facade";
import type { Components } from "../../../../runtime/names/components";
import { getOpener } from "../../../shared/window-opener";
import type { PokerWidgetRazorpayModel } from "../checkouts/models";
import type { PaymentPage } from "../direction";
import type { PokerWidgetCashierDepositScreenController } from "../screen/controller";
import { NoAmountContainer, PaymentAmountContainer } from "./method-amount";
import { methodPages } from "./method-pages";

/**
 * Goes with the client's "ok", the other way to confirm a form besides its button.
 */
const CASHIER = { widgetType: "cashier" };
/**
 * The web API has its own words for the two pages, so a request cannot be looked up by the page's
 * name: getPaid("bank") on the cashout page reads POST payments/withdrawals/bank.
 */
const PATHS = { deposit: "deposits", cashout: "withdrawals" };

/** Opens a page of payments, with a hand for its forms. */
async function openPayments(
  page: PaymentPage,
  { rates, data }: { rates?: [from: string, to: string, rate: number][]; data?: Changes<Data> } = {},
) {
  // Player 0 stands for nobody being signed in. That leaves room to change the world's rates
  // before signIn(1) below.
  const form = await openCashier({
    playerId: 0,
    page,
    tabs: ["status", page],
    params: { openDepositInIFrame: false },
    data,
  });
  // An empty array is truthy, too: `rates: []` hands the world an empty list, while leaving rates
  // out keeps those it has.
  if (rates) {
    // The rate goes in as a whole number with two decimal places: 0.8 becomes 80 and 1.25 becomes
    // 125. Ids count from 1, which is where the exchangeRateId "1" in a later test comes from.
    const exchangeRates = rates.map(([currencyFrom, currencyTo, rate], index) => ({
      id: index + 1,
      currencyFrom,
      currencyTo,
      exchangeRate: rate * 100,
      precision: 2,
      createDate: "2025-03-01 08:00:00",
    }));
    await form.world.change({ exchangeRates });
  }
  form.signIn(1);
  await form.whenOpen(page);
  // Looks for the content inside a form that is not loading, since a form can be on the page
  // before it can be used.
  const whenUsable = () =>
    vi.waitFor(() => expect(form.root.querySelector(".payment-form:not(.loading) .payment-content")).toBeTruthy());
  // The former method's form stays on the page while the next one loads. Waiting for the content
  // that bears the new id keeps the following steps from filling in the wrong form.
  const choose = async (id: string) => {
    await userEvent.click(form.find(`.payment-method-item.${id}`));
    await vi.waitFor(() =>
      expect(form.root.querySelector(`.tab-content.${id} .payment-form:not(.loading)`)).toBeTruthy(),
    );
  };
  await form.chooseEuros();
  await whenUsable();
  return {
    ...form,
    choose,
    select: (field: string, value: string) => userEvent.selectOptions(form.control(field), value),
    // The pause sets the press apart from the tap before it. Tests that press a button by
    // themselves pause first for the same reason.
    pay: async () => {
      await pause();
      await form.press(".submit");
    },
    // Reads what has reached the world and not what the page claims. Refused payments count as
    // well: the test of the code finds three requests for two refusals and one success.
    getPaid: async (id: string) =>
      (await form.world.getRequests(`POST payments/${PATHS[page]}/${id}`)).map(({ fields }) => fields),
  };
}

test("what the player has entered goes out once, each field in its own way", async () => {
  // West of Greenwich, midnight UTC still belongs to the day before. A birthday that went through
  // a Date on its way could leave here as 2008-12-31 instead of 2009-01-01.
  await cdp().send("Emulation.setTimezoneOverride", { timezoneId: "America/Los_Angeles" });
  // The override outlives the test that sets it, so it has to be taken back even when an
  // expectation fails.
  onTestFinished(() =>
    cdp()
      .send("Emulation.setTimezoneOverride", { timezoneId: "" })
      .then(() => undefined),
  );
  const { choose, fill, select, control, pay, getPaid, alerts, texts } = await openPayments("deposit");
  await choose("every-field");
  // Written as a player might, with a sign, a decimal comma and stray spaces; 20.5 is what goes
  // out. The owner below loses the space at the end as well, but the password keeps its own, where
  // a space can be part of the secret.
  await fill("amount-field", "€ 20,5 ");
  await fill("fields--owner-field", "Ada ");
  await fill("fields--password-field", "s3cret ");
  await select("fields--country-field", "Germany");
  // No prefix is typed, yet with Germany as the country +49 151 12345678 goes out.
  await userEvent.type(control("fields--phone-field"), "15112345678");
  await fill("fields--birthday-field", "2009-01-01");
  await fill("fields--bank-field", "Bank of Sligo");
  // The letter is dropped and the six digits are set in pairs: 936x587 leaves as 93-65-87.
  await userEvent.type(control("fields--sortCode-field"), "936x587");
  expect(control("reference-field").readOnly).toBe(true);
  await pay();
  // Counts field errors and alerts together, so the wait also ends if the payment is refused at
  // one field. The comparison below then shows at once what was sent.
  await vi.waitFor(() => expect([...texts(".error"), ...alerts()]).toHaveLength(1));
  // Comparing the whole list also proves that there was one request and no more. Fields that were
  // left alone go out as empty strings, and terminal is sent although nothing was entered for it
  // here.
  expect(await getPaid("every-field")).toEqual([
    {
      amount: "20.5",
      moneyType: "EUR",
      reference: "RF18 5390 0754 7034",
      owner: "Ada",
      password: "s3cret ",
      country: String(countryId("DE")),
      phone: "+49 151 12345678",
      birthday: "2009-01-01",
      expiry: "",
      bank: "Bank of Sligo",
      sortCode: "93-65-87",
      taxNumber: "",
      terminal: "7",
    },
  ]);
  // With the amount gone, another tap has nothing to pay a second time.
  expect(control("amount-field").value).toBe("");
});

test.each(["deposit", "cashout"] as const)(
  "errors of a %s stand at their fields until they are mended",
  async (page) => {
    const { choose, fill, pay, getPaid, alerts, texts, send } = await openPayments(page);
    await choose("bank");
    await pay();
    await vi.waitFor(() => expect(texts(".error")).toEqual(["Please enter an amount.", "Please fill this in."]));
    // Filling in the amount takes away both errors, that of the untouched account included; the
    // next answer decides anew what is wrong.
    await fill("amount-field", "20");
    expect(texts(".error")).toEqual([]);
    // The last two characters are Persian digits for 0 and 2. The request has to carry them as
    // DE02.
    await fill("bank--account-field", "DE۰۲");
    // Nobody guesses whether it is one euro or a thousand.
    await fill("amount-field", "1,000");
    await pay();
    await vi.waitFor(() => expect(texts(".error").join()).toContain("without a separator"));
    await fill("amount-field", "20");
    await pause();
    // The client's OK takes the place of the button here and has to send the same form.
    send("ok", CASHIER);
    await vi.waitFor(() => expect(alerts()).toHaveLength(1));
    // Three tries, two requests: the empty form went out and was refused by the answer, while
    // "1,000" was stopped on the page and never left it.
    expect((await getPaid("bank")).map(({ account }) => account)).toEqual(["", "DE02"]);
  },
);

test("a code is asked for when the site wants one", async () => {
  const { choose, fill, pay, getPaid, alerts, texts, world } = await openPayments("cashout");
  await choose("code");
  await fill("amount-field", "20");
  await pay();
  // The selector matches the field as well as an error in it. A single empty text therefore means
  // that the field is there and complains of nothing yet: the first request only made the site ask
  // for a code.
  await vi.waitFor(() => expect(texts(".tfaCode-field .error, .tfaCode-field")).toEqual([""]));
  // The world keeps the text messages it has sent along with the request that caused them, so the
  // right code can be read from the first one.
  const [request] = await world.getRequests("POST payments/withdrawals/code");
  await fill("tfaCode-field", "0");
  await pay();
  await vi.waitFor(() => expect(texts(".tfaCode-field .error")).toEqual(["This code is wrong."]));
  // Keeps the digits of the message alone. This holds as long as the code is the only number in
  // it, because others would be joined to it.
  await fill("tfaCode-field", request!.textMessages[0]!.text.replace(/\D/g, ""));
  await pay();
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  // One request without a code, one with the wrong code and one with the right code.
  expect(await getPaid("code")).toHaveLength(3);
});

test("a refusal without a word is no lost answer, and asks for the code if it points there", async () => {
  // Nothing is chosen here: the method that the page opens with is the card, which the troubles
  // below are aimed at.
  const { fill, pay, alerts, root, world } = await openPayments("deposit");
  await fill("amount-field", "20");
  // The error has a code and a pointer to a field, but no text that the page could show. What the
  // page does can then depend on the pointer alone.
  const refuse = (key: string) =>
    world.setTroubles({
      kind: "error",
      request: "POST payments/deposits/card",
      errors: [{ code: "notValid", source: { pointer: `data/attributes/${key}` } }],
    });
  await refuse("amount");
  await pay();
  // A pointer to the amount brings the general message that the request has failed.
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringContaining("The request failed")]));
  await refuse("tfaCode");
  await pay();
  await vi.waitFor(() => expect(root.querySelector(".tfaCode-field")).toBeTruthy());
  // Still the alert of the first refusal: being asked for a code is a step of the payment and
  // raises no second one.
  expect(alerts()).toHaveLength(1);
});

test("what is chosen in one field shows others, or fills them in", async () => {
  const { choose, select, control, root } = await openPayments("deposit");
  // Reads the fields' names from their class, in the order of the page. A block without the
  // transfer prefix would stand in the list as undefined and fail the comparison.
  const getFields = () =>
    [...root.querySelectorAll(".payment-content .field-block")].map(
      ({ className }) => className.match(/transfer--(\w+)/)?.[1],
    );
  await choose("dependent");
  expect(getFields()).toEqual(["speed", "iban", "branch", "city", "zipCode"]);
  // The speed and the currency decide together which fields are shown: iban gives way to reason
  // and routing. The branch adds no field but fills in the city and the zip code.
  await select("transfer--speed-field", "Today");
  await select("currencies-list", "Dollar");
  await select("transfer--branch-field", "Galway");
  expect(getFields()).toEqual(["speed", "reason", "routing", "branch", "city", "zipCode"]);
  expect([control("transfer--city-field").value, control("transfer--zipCode-field").value]).toEqual([
    "Galway",
    "H91 X4P2",
  ]);

  await choose("astro-pay");
  await select("astro-pay--country-field", "Argentina");
  await select("astro-pay--bank-field", "Banco del Sur");
  expect(root.querySelector<HTMLElement>(".select-box-ico")?.style.backgroundImage).toContain("data:image/svg");
  // The bank chosen before belongs to the other country. Options that do not fit stay in the list
  // as hidden ones, which is why the selector below leaves them out, and the value has to fall
  // back to none.
  await select("astro-pay--country-field", "Brazil");
  expect(
    [...control("astro-pay--bank-field").querySelectorAll("option:not([hidden])")].map(
      ({ textContent }) => textContent,
    ),
  ).toEqual(["Banco Verde"]);
  expect(control("astro-pay--bank-field").value).toBe("");
});

// The rate runs from the currency that is given to the one that is received, so a deposit divides
// and a cashout multiplies: 10 / 0.8 = 12.5, and 10.02 * 1.25 = 12.525, which is shown rounded to
// 12.53.
test.each([
  { page: "deposit", rate: ["USD", "EUR", 0.8], amount: "10", info: "1 USD = 0.8 EUR, you pay $12.5" },
  { page: "cashout", rate: ["EUR", "USD", 1.25], amount: "10.02", info: "1 EUR = 1.25 USD, you get $12.53" },
] as const)("$amount euros of a $page: $info", async ({ page, rate, amount, info }) => {
  const { choose, fill, select, pay, getPaid, texts } = await openPayments(page, { rates: [[...rate]] });
  await choose("exchange");
  // Before an amount and a second currency are chosen, there is nothing to convert and no line
  // about it.
  expect(texts(".money-info")).toEqual([]);
  await fill("amount-field", amount);
  await select(page === "deposit" ? "from" : "to", "Dollar");
  expect(texts(".money-info")).toEqual([info]);
  // With both a comma and a point in it, the amount counts as nothing here. The line has to fall
  // to $0 at once and must not keep the result of the former amount.
  await fill("amount-field", "2,500.75");
  expect(texts(".money-info")).toEqual([expect.stringMatching(/\$0$/)]);
  await fill("amount-field", amount);
  await pay();
  // The amount stays in euros; the dollars are named only as the currency of the bill, together
  // with the id of the rate that the player has seen.
  await vi.waitFor(async () =>
    expect(await getPaid("exchange")).toEqual([{ amount, moneyType: "EUR", billCurrency: "USD", exchangeRateId: "1" }]),
  );
});

test("a limit says what to do, and is that of its currency alone", async () => {
  const { choose, select, texts, press, heard, root } = await openPayments("cashout");
  await choose("locked");
  // A locked method says how long it stays so and offers neither an amount nor a button.
  expect(texts(".error-text")).toEqual([expect.stringContaining("5h 40m")]);
  expect(root.querySelector(".amount-field, .payment-button")).toBeNull();
  await choose("used-up");
  expect(texts(".error-text")).toHaveLength(1);
  // Only the euros are used up. Another currency of the same method has to bring the button back
  // without the method being chosen again.
  await select("currencies-list", "Dollar");
  expect([texts(".error-text"), texts(".payment-button")]).toEqual([[], ["Cash out"]]);
  await choose("unverified");
  await press(".verify");
  // Comparing the whole list makes sure that one press sends one command.
  expect(heard().filter((command) => command.includes("verification"))).toEqual(["poker://show-verification"]);
});

test("what a limit says is looked up anew when the player comes back to it, and after each payment", async () => {
  const { choose, find, fill, pay, control, root, texts, world } = await openPayments("deposit");
  await choose("unverified");
  expect(texts(".limit-error")).toHaveLength(1);
  // Puts one limit for euros in place of whatever limits the deposit methods had, those of other
  // currencies included. It counts in cents: 480_00 is what the page shows as 480 € at the end.
  const setLimit = async (limit: number, more?: object) => {
    const { deposits } = (await world.getData()).payments;
    await world.change({
      payments: { deposits: deposits.map((method) => ({ ...method, limits: { EUR: { type: 0, limit, ...more } } })) },
    });
  };
  await setLimit(500_00);
  // Stands for the player's return to the page, which makes it read the method again.
  document.dispatchEvent(new Event("visibilitychange"));
  await vi.waitFor(() => expect(root.querySelector(".limit-error")).toBeNull());
  // Who only waits finds out, too.
  await setLimit(0, { type: 4, lockPeriod: 1 });
  await choose("thanks");
  expect(texts(".limit-error")).toHaveLength(1);
  await setLimit(500_00);
  // No event helps here, the page has to ask by itself. That takes longer than the second which
  // waitFor allows by default.
  await vi.waitFor(() => expect(root.querySelector(".limit-error")).toBeNull(), 8000);
  // Nothing tells the page of this change. The payment that follows is what makes it look up the
  // limits, and the other method then has to show the new one.
  await setLimit(480_00);
  await fill("amount-field", "20");
  await pay();
  // The emptied amount is the sign that the payment is through; choosing the next method earlier
  // could still show the old limit.
  await vi.waitFor(() => expect(control("amount-field").value).toBe(""));
  await choose("unverified");
  expect(find(".current-limit").textContent).toBe("You can still deposit: 480 €");
});

test("a method that cannot be used says why", async () => {
  const { choose, select, texts, root, find } = await openPayments("deposit", { rates: [] });
  // The last class of the error block tells the kind of error, and its text follows. Without a
  // block the result is [undefined], which the end of this test relies on.
  const getError = () => [root.querySelector(".error-block")?.className.split(" ").at(-1), ...texts(".error-text")];
  await choose("old-rate");
  expect(getError()).toEqual(["currency-error", expect.stringContaining("choose another one")]);
  await choose("two-limits");
  await select("currencies-list", "Euro");
  expect(getError()).toEqual(["limit-error", expect.stringContaining("this week")]);
  await choose("new-limit");
  expect(getError()).toEqual(["limit-error", expect.stringContaining("choose another one")]);
  await choose("unverified");
  expect(getError()[0]).toBe("not-verified");
  // One that only says how to pay wants nothing of the player.
  await choose("advice");
  expect(texts(".payment-form")).toEqual(["Ask at the desk of your club."]);
  const service = Facade.instance().getParam("PokerWidgets--paymentsWebService") as { getDeposit?: unknown };
  service.getDeposit = async () => ({ data: [] });
  // Clicks without choose, which would wait for a usable form that cannot come with this answer.
  await userEvent.click(find(".payment-method-item.wallet"));
  await vi.waitFor(() => expect(getError()[0]).toBe("request-error"));
  delete service.getDeposit;
  document.dispatchEvent(new Event("visibilitychange"));
  // Coming back is enough to recover from the failed request: the same method is read again and
  // its error goes.
  await vi.waitFor(() => expect(root.querySelector(".payment-method-item.selected.wallet")).toBeTruthy());
  expect(getError()).toEqual([undefined]);
});

test("a text that says how to deposit stands in nobody's way to cash out", async () => {
  const { choose, fill, pay, getPaid, alerts } = await openPayments("cashout");
  // On the deposit page this id shows a text and nothing to pay with, as the test before this one
  // checks. Here it has to take an amount like the others and send one request.
  await choose("advice");
  await fill("amount-field", "20");
  await pay();
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  expect(await getPaid("advice")).toHaveLength(1);
});

test("what a method fills in is renewed with it, and what the player has entered stays", async () => {
  const { choose, fill, control, send, texts, world, pay, getPaid, alerts } = await openPayments("deposit");
  // Changes two things that the method itself brings along: the value of the reference and the
  // text of the notice. The clone keeps the assignments from touching the object that getData has
  // handed out.
  const changeMethod = async (reference: string, notice: string) => {
    const { payments } = structuredClone(await world.getData());
    const { parameters } = payments.deposits.find(({ id }) => id === "every-field")!;
    Object.assign(parameters.reference!, { value: reference });
    Object.assign((parameters.fields as Record<string, object>).notice!, { value: notice });
    await world.change({ payments: { deposits: payments.deposits } });
  };
  await choose("every-field");
  await fill("amount-field", "20");
  await fill("fields--owner-field", "Ada");
  await changeMethod("RF02", "El banco puede pedirle un código.");
  // The change of language makes the page read the method anew. The new reference has to arrive
  // with it, while the owner, whom the player has typed, must survive.
  send("change-locale", { locale: "es" });
  await vi.waitFor(() => expect(texts(".note")).toEqual(["El banco puede pedirle un código."]));
  expect([control("reference-field").value, control("fields--owner-field").value]).toEqual(["RF02", "Ada"]);

  // Holding the answer leaves time to change the method in the middle of a payment. The request
  // has to carry RF02, which the player saw, and RF03 may appear only with the fresh form
  // afterwards.
  await world.setTroubles({ kind: "held" });
  await pay();
  // The request has to be there before the reference changes, or the test would not show which of
  // the two values was sent.
  await world.getRequests("POST payments/deposits/every-field", 1);
  await changeMethod("RF03", "");
  // Ends the holding before it releases what is held; the other way round, requests made in
  // between could be caught again.
  await world.setTroubles();
  await world.release();
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  await vi.waitFor(() => expect(control("reference-field").value).toBe("RF03"));
  // After the payment the player's own entry is emptied, unlike after the change of language, and
  // the field of the method holds its new value.
  expect([control("fields--owner-field").value, (await getPaid("every-field"))[0]?.reference]).toEqual(["", "RF02"]);
});

test("who types their balance as it stands there cashes out all of it, and names stay as they are typed", async () => {
  // With six decimal places, 12_345_678 is a balance of 12.345678 euros, which reads as 12.35 when
  // it is rounded to cents.
  const { choose, fill, pay, getPaid } = await openPayments("cashout", {
    data: {
      currencies: currencies.map((currency) => (currency.isoCode === "EUR" ? { ...currency, precision: 6 } : currency)),
      players: { 1: { balance: { EUR: { available: 12_345_678 } } } },
    },
  });
  await choose("every-field");
  // The digit in the name is one of those that the bank's account field turns into plain ones. A
  // name has to keep it.
  await fill("fields--owner-field", "علی ۲");
  // 12.35 is a little more than the player has. It has to be taken for the whole balance, so that
  // 12.345678 goes out: no refusal, and no remainder left behind.
  await fill("amount-field", "12,35");
  await pay();
  await vi.waitFor(async () =>
    expect(await getPaid("every-field")).toMatchObject([{ amount: "12.345678", owner: "علی ۲" }]),
  );
});

test("who pays a fee reads that it comes off what they get", async () => {
  const { choose, fill, select, texts } = await openPayments("cashout", { rates: [["EUR", "USD", 1.25]] });
  await choose("fee");
  await fill("amount-field", "20");
  await select("to", "Dollar");
  // 20 * 1.25 = 25. The fee is not taken off this sum; the words at the end say so.
  expect(texts(".money-info")).toEqual(["1 EUR = 1.25 USD, you get $25 before the fee"]);
});

test("a method that takes one currency alone takes no amount for it that was meant for another one", async () => {
  const { choose, select, fill, control, texts } = await openPayments("deposit");
  // The title names a currency only where the method leaves no choice, so it shows which kind of
  // method is open.
  const getForm = () => [...texts(".payment-amount .payment-title"), control("amount-field").value];
  await choose("wallet");
  await fill("amount-field", "1500");
  // Who chooses the currency by themselves means the amount that stands beside it.
  await select("currencies-list", "Rupee");
  // Kept for the end of the test: back at the wallet, the currency has to be the chosen one again,
  // although a method for euros alone was open in between.
  const chosen = control("currencies-list").value;
  await choose("bank");
  expect(getForm()).toEqual(["Amount", "1500"]);
  // 1500 was meant in rupees, and carried over it would become 1500 euros. The same holds on the
  // way back, where the 20 euros must not turn into 20 rupees.
  await choose("online-bank");
  expect(getForm()).toEqual(["Amount (Euro)", ""]);
  await fill("amount-field", "20");
  await choose("wallet");
  expect([...getForm(), control("currencies-list").value]).toEqual(["Amount", "", chosen]);
});

test("the limit of what can be typed is that of what goes out", async () => {
  const { fill, control } = await openPayments("deposit");
  // Seven thousand million is cut down to the highest amount, 1000000000. The sign and the spaces
  // are gone from the field and do not count towards the limit.
  await fill("amount-field", "€ 7 000 000 000");
  expect(control("amount-field").value).toBe("1000000000");
});

test("coins go to the address of the chosen currency, which the code beside it holds", async () => {
  const { choose, select, control, find, root } = await openPayments("deposit");
  const getAddress = () => control("address").value;
  // The label holds the text and the path its drawing. Reading both shows that the squares change
  // with the address and not the label alone.
  const getCode = () => [
    find(".pw-cashier-qr-code svg").getAttribute("aria-label"),
    find(".pw-cashier-qr-code path").getAttribute("d"),
  ];
  await choose("bitcoin");
  // QrCode loads its encoder after it has been mounted, and until then its path is empty. Codes
  // compared before that would be equal for any address.
  await vi.waitFor(() => expect(getCode()[1]).toBeTruthy());
  const [euros, codeOfEuros] = [getAddress(), getCode()];
  expect([euros, codeOfEuros[0]]).toEqual([expect.stringContaining("eur"), euros]);
  await select("currencies-list", "Dollar");
  expect([getAddress(), getCode()[0]]).toEqual([expect.stringContaining("usd"), getAddress()]);
  expect(getCode()[1]).not.toBe(codeOfEuros[1]);
  await select("currencies-list", "Euro");
  // Back at euros the same squares have to appear, so the drawing depends on the text alone.
  expect(getCode()).toEqual(codeOfEuros);
  const copied: unknown[] = [];
  // Notes the selection at the moment of copying, since it may be gone once the click is over.
  document.addEventListener("copy", () => copied.push(getSelection()?.toString()), { once: true });
  await userEvent.click(find(".copy_button"));
  // The whole address is copied, and the focus does not stay in its field.
  expect([copied, document.activeElement === control("address")]).toEqual([[euros], false]);
  // The player pays from elsewhere, so there is nothing to submit on this page.
  expect(root.querySelector(".submit")).toBeNull();
});

test("who comes back finds the account that is good now, what they have typed, and no method that was withdrawn", async () => {
  const { choose, fill, control, texts, root, world, find, send } = await openPayments("deposit");
  const comeBack = () => document.dispatchEvent(new Event("visibilitychange"));
  // Without attributes the method is withdrawn: flatMap drops the empty array from the list. With
  // them they are laid over those the method has, and the other methods pass through unchanged.
  const change = async (id: string, attributes?: object) => {
    const { deposits } = (await world.getData()).payments;
    await world.change({
      payments: {
        deposits: deposits.flatMap((method) =>
          method.id !== id
            ? method
            : attributes
              ? { ...method, attributes: { ...method.attributes, ...attributes } }
              : [],
        ),
      },
    });
  };
  await choose("every-field");
  // Typed before another method is opened, and looked for at the end, after that detour and a
  // renewal of the form.
  await fill("fields--owner-field", "Ada");
  await choose("bitcoin");
  await change("bitcoin", { address: "newly-opened" });
  await world.setTroubles({ kind: "broken", request: "payments/deposits/bitcoin" });
  comeBack();
  await vi.waitFor(() => expect(texts(".refresh-method")).not.toEqual([]));
  // While the method cannot be read, the address on the page may be out of date, so it is hidden
  // and not just marked. Without visibilityProperty, checkVisibility would count an element with
  // `visibility: hidden` as visible.
  expect(find(".address .input-field").checkVisibility({ visibilityProperty: true })).toBe(false);
  // The first reading came with the choice of the method, the second with the return. Only after
  // that second one has failed are the troubles lifted.
  await world.getRequests("GET payments/deposits/bitcoin", 2);
  await world.setTroubles();
  // The page soon reads it by itself, too.
  root.querySelector<HTMLElement>(".address ~ .refresh-method")?.click();
  await vi.waitFor(() => expect(control("address").value).toBe("newly-opened"));

  await choose("every-field");
  await fill("amount-field", "20");
  // Held instead of broken: the form is being renewed for a while, and what was typed has to be
  // there when the answer arrives.
  await world.setTroubles({ kind: "held", request: "payments/deposits/every-field" });
  comeBack();
  await vi.waitFor(() => expect(texts(".refresh-method")).not.toEqual([]));
  await world.setTroubles();
  await world.release();
  await vi.waitFor(() => expect(texts(".refresh-method")).toEqual([]));
  expect([control("amount-field").value, control("fields--owner-field").value]).toEqual(["20", "Ada"]);
  // No attributes are given, so the method disappears from the site while its form is open.
  await change("every-field");
  comeBack();
  await vi.waitFor(() => expect(texts(".error-text")).toEqual([expect.stringContaining("choose another one")]));
  expect(root.querySelector(".payment-method-item.every-field")).toBeNull();
  // The next method is what tells them that their session is over.
  await world.setTroubles({ kind: "unauthorized", request: "payments/deposits/bank", times: 1 });
  // The first answer is a refusal for want of a session, so choose is not used here.
  await userEvent.click(find(".payment-method-item.bank"));
  await world.getRequests("GET payments/deposits/bank", 1);
  await pause();
  // The client hands over a new token. The page then has to read the method without another tap,
  // for which the test does no more than wait.
  send("change-auth", { auth: await world.renewToken(1) });
  await vi.waitFor(() => expect(control("bank--account-field")).toBeTruthy(), 3000);
});

test("a method that is on its way is marked at once, and the form of the former one cannot be used", async () => {
  const { fill, find, press, root, world, getPaid, alerts, control, send } = await openPayments("deposit");
  await fill("amount-field", "20");
  await world.setTroubles({ kind: "held" });
  await userEvent.click(find(".payment-method-item.bank"));
  // The answer is still held, so the mark comes from the tap and not from the method that was
  // read.
  await vi.waitFor(() => expect(root.querySelector(".payment-method-item.selected.bank")).toBeTruthy());
  await pause();
  // Neither the button nor the client's OK may send the card's form while the bank is loading. The
  // empty list of payments at the end proves it for both.
  await press(".submit");
  send("ok", CASHIER);
  expect([control("amount-field").disabled, control("card--number-field").disabled]).toEqual([true, true]);
  await world.release();
  await vi.waitFor(() => expect(control("bank--account-field").disabled).toBe(false));
  // The key chooses what has the focus. It is no OK.
  await pause();
  // The tile has the focus when Enter is pressed. The key has to choose the card and must not also
  // confirm the form, in which 20 still stands.
  find<HTMLElement>(".payment-method-item.card").focus();
  await userEvent.keyboard("{Enter}");
  await vi.waitFor(() => expect(control("card--number-field").disabled).toBe(false));
  expect([control("amount-field").value, await getPaid("card"), alerts()]).toEqual(["20", [], []]);
});

test("who comes to a method by arrows chooses it with Enter or Space, and pays nothing by the former one", async () => {
  const { choose, fill, find, getPaid, root, control } = await openPayments("deposit");
  const getChosen = () => root.querySelector(".payment-method-item.selected");
  // Both keys have to work alike. In each round the amount is filled in, so a key that confirmed
  // the form by mistake would really pay.
  for (const key of ["{Enter}", " "]) {
    await choose("thanks");
    await fill("amount-field", "20");
    await pause();
    find<HTMLElement>(".payment-method-item.thanks").focus();
    await userEvent.keyboard("{ArrowRight}");
    const reached = document.activeElement;
    // Arrows move the focus alone. If they also chose, each method passed on the way would be
    // loaded.
    expect(getChosen()).not.toBe(reached);
    await userEvent.keyboard(key);
    await vi.waitFor(() => expect(root.querySelector(".payment-form:not(.loading)")).toBeTruthy());
    // The tile that was reached is the chosen one now, and it keeps the focus after the form has
    // loaded, so the player can go on by arrows.
    expect([getChosen(), document.activeElement]).toEqual([reached, reached]);
  }
  await choose("thanks");
  // Covers both rounds, as payments by this method would be recorded whichever key had sent them.
  expect(await getPaid("thanks")).toEqual([]);
  // Elsewhere on the page the same key pays.
  await fill("amount-field", "20");
  await pause();
  // The focus makes the difference: from a field, Enter confirms the form.
  control("amount-field").focus();
  await userEvent.keyboard("{Enter}");
  await vi.waitFor(async () => expect(await getPaid("thanks")).toHaveLength(1));
});

test("a method that the player does not wait for any more holds up no other", async () => {
  const { find, root, world, control } = await openPayments("deposit");
  const tap = (id: string) => userEvent.click(find(`.payment-method-item.${id}`));
  // Reads three things that have to agree when the card is usable again: its tile is marked, no
  // form is loading, and the amount can be typed.
  const getState = () => [
    root.querySelector(".payment-method-item.selected")?.classList.contains("card"),
    root.querySelector(".payment-form.loading"),
    control("amount-field").disabled,
  ];
  await world.setTroubles({ kind: "held" });
  await tap("bank");
  await world.getRequests("GET payments/deposits/bank", 1);
  // Every answer is still held at this point, so the card has to open again without waiting for
  // one.
  await tap("card");
  await vi.waitFor(() => expect(getState()).toEqual([true, null, false]));
  await tap("wallet");
  const [wallet] = await world.getRequests("GET payments/deposits/wallet", 1);
  // Lets go of the wallet's answer by its id, while that for the bank stays held. If requests
  // waited in line, the wallet could not open.
  await world.release(wallet?.id);
  await vi.waitFor(() => expect(root.querySelector(".tab-content.wallet .payment-form:not(.loading)")).toBeTruthy());
  // Releases the rest, so that no request is left hanging when the test ends.
  await world.release();
});

test("what opens over the page lies over its buttons, too: a tap there would pay again", async () => {
  const { choose, fill, pay, find, root, control, world } = await openPayments("deposit");
  await choose("online-bank");
  await fill("amount-field", "20");
  await pay();
  await vi.waitFor(() => expect(root.querySelector("iframe")).toBeTruthy());
  // Nor does a tap pay again when the player has closed the page.
  expect(control("amount-field").value).toBe("");
  // Asks the browser what a tap in the middle of the button would hit. Outside the visible page
  // elementFromPoint gives null, which would pass for "not the button"; the first expectation
  // rules that out.
  const { left, top, width, height } = find(".submit").getBoundingClientRect();
  const hit = document.elementFromPoint(left + width / 2, top + height / 2);
  expect([!!hit, hit?.closest(".submit")]).toEqual([true, null]);

  // When the page is done, the limits are others.
  const source = find<HTMLIFrameElement>("iframe").contentWindow;
  // The message has to name the window of the iframe as its source, which is how a message from
  // the page shown there would arrive.
  dispatchEvent(new MessageEvent("message", { data: JSON.stringify({ eventName: "PAYMENT_CONFIRMED" }), source }));
  await vi.waitFor(() => expect(root.querySelector("iframe")).toBeNull());
  // The first reading opened the method. A second one after the confirmation means that its limits
  // are asked for again.
  await world.getRequests("GET payments/deposits/online-bank", 2);
});

test("a form that nobody answers leaves nothing behind that could be paid again", async () => {
  const { choose, fill, pay, press, root, world, send, getPaid } = await openPayments("deposit");
  await choose("form");
  await fill("amount-field", "20");
  await pay();
  const form = ".PokerWidgetCashierPaymentFormContainer";
  await vi.waitFor(() => expect(root.querySelector(form)).toBeTruthy());
  await pause();
  // The client's OK means what lies in front.
  send("ok", CASHIER);
  await pause();
  expect(await getPaid("form")).toHaveLength(1);
  // The answer to the form is lost, so it is unknown whether the payment was made. The page has to
  // show an error in place of anything that could be sent once more.
  await world.setTroubles({ kind: "broken", request: "POST payments/deposits/form/confirm" });
  await press(`${form} .submit`);
  await vi.waitFor(() => expect(root.querySelector(".pw-tab .poker-widget-screen-error")).toBeTruthy());
});

test("a payment that goes on in a window says so until it has ended; its page opens again, but the web API gets no form twice", async () => {
  const { choose, fill, pay, press, texts, world, root, control } = await openPayments("deposit");
  // No real window opens and no form leaves the page; the calls are counted instead. A null from
  // window.open is also what a blocked window gives.
  const opening = vi.spyOn(window, "open").mockReturnValue(null);
  const posting = vi.spyOn(HTMLFormElement.prototype, "submit").mockReturnValue();
  onTestFinished(() => {
    opening.mockRestore();
    posting.mockRestore();
  });
  const text = "Please continue in the other window.";
  // Compares all parts of the notice in order. Called without any, it waits until the notice is
  // gone.
  const becomes = (...shown: string[]) => vi.waitFor(() => expect(texts(".payment-window > *")).toEqual(shown));
  const payBy = async (id: string) => {
    await choose(id);
    // Choosing a method has to take away the notice of the payment before it.
    await becomes();
    await fill("amount-field", "20");
    await pay();
    await becomes("20 €", text, "Open the window");
    // The next tap must not repeat it.
    expect(control("amount-field").value).toBe("");
    await press(".payment-window-button");
    // The button has opened the page again, and still one payment is all that the web API has
    // received.
    expect(await world.getRequests(`POST payments/deposits/${id}`)).toHaveLength(1);
  };
  await payBy("wallet");
  // The second opening, by the button, has to lead to the very same place as the first.
  expect(opening.mock.calls[1]).toEqual(opening.mock.calls[0]);
  // A tap too many changes nothing. Another payment, which is refused, goes on nowhere.
  await pay();
  await becomes("20 €", text, "Open the window");
  await fill("amount-field", "5");
  await pay();
  await becomes();
  // A page in place of the form asks for its own amount.
  await choose("late-page");
  await fill("amount-field", "20");
  await pay();
  // The amount typed at the method is not repeated in the notice here, so the first part is
  // missing.
  await becomes(text, "Open the window");
  await payBy("sent-window-form");
  // Once for the payment and once for the button, which sends the form to the provider's page
  // anew.
  expect(posting).toHaveBeenCalledTimes(2);

  // The bank has taken its time: the player is about to pay once more.
  await fill("amount-field", "30");
  const opener = getOpener();
  // An iframe plays the part of the payment window: its opener is set to the object that getOpener
  // gives, and the message below names it as the source.
  const frame = root.appendChild(document.createElement("iframe"));
  frame.contentWindow!.opener = opener;
  const data = JSON.stringify({ eventName: "PAYMENT_CONFIRMED" });
  opener.dispatchEvent(new MessageEvent("message", { data, source: frame.contentWindow }));
  await becomes();
  // The end of the old payment removes its notice but must not empty a form that the player has
  // begun to fill in since.
  expect(control("amount-field").value).toBe("30");

  // A form whose target is the web API itself could pay twice if it were sent again. Its notice
  // therefore leads to the status page instead of opening the window.
  const formData = { action: `${world.url}/payments/deposits/form/confirm`, target: "_blank", autosubmit: true };
  Facade.instance().sendNotification("PokerWidgets--cashier--PW_CASHIER_SEND_FORM_DATA", { formData });
  await becomes("20 €", text, "Status");
  await press(".payment-window-button");
  await vi.waitFor(() => expect(root.querySelector(".pw-cashier-status")).toBeTruthy());
  // One more than before: the form went out once, and the button has not repeated it.
  expect(posting).toHaveBeenCalledTimes(3);
});

test("who leaves the page of a payment that has not said how it ended reads where to look, and once more later", async () => {
  const { choose, fill, pay, find, texts, root, whenOpen } = await openPayments("deposit");
  const frame = ".PokerWidgetCashierIFrameContainer__iframe";
  // Gives back the iframe with the bank's page, from which the second half of the test sends its
  // message.
  const payAtBank = async () => {
    await choose("online-bank");
    await fill("amount-field", "20");
    await pay();
    return vi.waitFor(() => find<HTMLIFrameElement>(frame));
  };
  // Leaves for the status page and returns, then reads the notice once the form is usable, so that
  // an empty result is not merely one that came too early.
  const comeBack = async () => {
    await pause();
    await userEvent.click(find(".cashier-tab.status"));
    await whenOpen("status");
    await pause();
    await userEvent.click(find(".cashier-tab.deposit"));
    await whenOpen("deposit");
    await vi.waitFor(() => expect(root.querySelector(".payment-form:not(.loading)")).toBeTruthy());
    return texts(".payment-window > *");
  };
  const text = expect.stringContaining("Did you finish");
  await payAtBank();
  await userEvent.click(find(".PokerWidgetCashierIFrameContainer__close_button"));
  expect(texts(".payment-window > *")).toEqual(["20 €", text, "Status"]);
  // The amount is gone after the first return, as the form is a new one, and after the second the
  // notice is, too. The two calls run one after the other, in the order of the list.
  expect([await comeBack(), await comeBack()]).toEqual([[text, "Status"], []]);

  const { contentWindow } = await payAtBank();
  const data = JSON.stringify({ eventName: "PAYMENT_DECLINED" });
  // A declined payment has ended, so nothing is in doubt: the iframe closes, and no notice appears
  // now or after a return.
  dispatchEvent(new MessageEvent("message", { data, source: contentWindow }));
  await vi.waitFor(() => expect([root.querySelector(frame), texts(".payment-window > *")]).toEqual([null, []]));
  expect(await comeBack()).toEqual([]);
});

test("a payment at a gateway's method ends at the one that has led there", async () => {
  const { choose, fill, pay, alerts, root, getPaid, texts } = await openPayments("deposit");
  await choose("terminals");
  await fill("amount-field", "20");
  await pay();
  // Paying at the gateway has opened a method of its own, which wants an amount and a number
  // before the payment is made.
  await vi.waitFor(() => expect(root.querySelector(".tab-content.terminal .payment-form:not(.loading)")).toBeTruthy());
  // What is asked for now stands above the button.
  const heard = () => document.querySelector(".poker-root > [role=status]")?.textContent;
  await vi.waitFor(() => expect(heard()).toBe("Number of the terminal"));
  await fill("amount-field", "20");
  await fill("terminal--number-field", "7");
  // The provider's checkout is open: the client's OK means that.
  const checkout = Facade.instance().getModel(
    "PokerWidgets--cashier--POKER_WIDGET_RAZORPAY_MODEL",
  ) as PokerWidgetRazorpayModel;
  // While the checkout counts as open, a payment must not leave the page; once it is closed, the
  // same form can be paid without being filled in again.
  checkout.setCheckout(true);
  await pay();
  checkout.setCheckout(false);
  expect(await getPaid("terminal")).toEqual([]);
  await pay();
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  // The payment is done, so the player is back at the gateway they had chosen and not at the
  // method it led to.
  await vi.waitFor(() => expect(root.querySelector(".payment-method-item.selected.terminals")).toBeTruthy());

  await choose("terminals");
  await fill("amount-field", "20");
  await pay();
  await vi.waitFor(() => expect(root.querySelector(".tab-content.terminal .payment-form:not(.loading)")).toBeTruthy());
  // One that cannot be had after all ends the gateway, too: there is nothing to cancel at the next method.
  const screen = Facade.instance().getController(
    "PokerWidgets--cashier--POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_CONTROLLER",
  ) as PokerWidgetCashierDepositScreenController;
  // Plays the failure of the gateway's method directly at the controller. A second button beside
  // "Deposit" at the next method would mean that the gateway was still considered open.
  screen.failMethod();
  await choose("wallet");
  expect(texts(".payment-method-buttons .simple-button-content")).toEqual(["Deposit"]);
});

test("a player who is kept to one currency always has a method for it, with limits in what they type", async () => {
  // Set before the page opens, so that its first choice of a method already keeps to the player's
  // currency.
  Facade.instance().registerParam("PokerWidgets--showOtherCurrencies", false, 5);
  const { world, send, find, texts } = await openCashier({
    page: "deposit",
    tabs: ["deposit"],
    params: { openDepositInIFrame: false, useCurrencyForShow: true },
  });
  // The currency for show is neither of those paid in below. The limits have to stay in euros and
  // rupees, the currencies that the player types.
  send("change-currency-for-show", { data: { currency: "JPY" } });
  const whenChosen = (id: string, amount: RegExp) =>
    vi.waitFor(() => {
      expect(find(".payment-method-item.selected").classList).toContain(id);
      expect(texts(".min-amount")).toEqual([expect.stringMatching(amount)]);
    });
  await whenChosen("card", /€$/);
  await world.change({ players: { 1: { details: { preferedCurrencyId: 3 } } } });
  // The page does not know of the change in the world until the client says that the player's
  // details are new.
  send("update-user-details", undefined);
  await whenChosen("bank", /₹/);
});

/** Nobody has signed in yet. */
const openDeposits = (params: Record<string, unknown>) =>
  openCashier({ playerId: 0, page: "deposit", tabs: ["deposit"], params: { openDepositInIFrame: false, ...params } });

test("what an operator leaves out of the page comes back where the player cannot do without it", async () => {
  const { world, signIn, root, chooseEuros, press, alerts, texts } = await openDeposits({
    displayDepositPaymentsBlock: false,
    displayDepositCurrenciesBlock: false,
    displayDepositAmountBlock: false,
  });
  const [card, bank] = (await world.getData()).payments.deposits;
  // Stands first in the list and has its own page to go to. Simply taking the first method would
  // leave the player at one that cannot be paid here.
  const page = { ...card!, id: "page", attributes: { ...card!.attributes, redirectUrl: "/licenses.txt" } };
  await world.change({ payments: { deposits: [page, card!, bank!] } });
  await world.change({ players: { 1: { details: { preferedCurrencyId: 4 } } } });
  signIn(1);
  // Nobody can tap the one with a page of its own, and the card takes no yen.
  await vi.waitFor(() => expect(root.querySelector(".tab-content.card .payment-form:not(.loading)")).toBeTruthy());
  expect(root.querySelector(".payments-block")).toBeNull();
  // The block of currencies was left out, but the card does not take the player's currency, so the
  // block has to return for this choice to be possible.
  await chooseEuros();
  await pause();
  await press(".submit");
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  // The payment went through without an amount being typed or complained about, since its field is
  // left out.
  expect([root.querySelector(".currencies-block") !== null, texts(".error")]).toEqual([true, []]);
});

test("whoever is told to choose another method can, also where the operator leaves out the list", async () => {
  const { signIn, root, texts, chooseEuros } = await openDeposits({
    displayDepositPaymentsBlock: false,
    defaultDepositMethodId: "restricted",
  });
  signIn(1);
  await chooseEuros();
  // The preferred method cannot be used, and its text sends the player to a list that the operator
  // has left out. The list has to come back for as long as that is so.
  await vi.waitFor(() => expect(texts(".error-text")).toEqual([expect.stringContaining("choose another one")]));
  expect(texts(".error-text")[0]).not.toContain("cash out");
  await userEvent.click(root.querySelector(".payment-method-item.card")!);
  await vi.waitFor(() => expect(root.querySelector(".tab-content.card .payment-form:not(.loading)")).toBeTruthy());
  // With a usable method chosen, both the error and the list are gone again.
  expect(root.querySelector(".error-text, .payments-block")).toBeNull();
});

test.each([
  ["PokerWidgetCashierDepositMethodAmountBitcoinContainer", PaymentAmountContainer],
  ["OwnAmount", class extends NoAmountContainer {}],
])("an amount typed for another method is not paid where %s has no field for it", async (name, container) => {
  // Registered before the page opens, under the name that the bank's entry in the pages below
  // gives for its amount. So the bank gets a container without a field, while the card keeps its
  // own.
  Facade.instance().registerParam(`PokerWidgets--cashier--${name}`, container, 5);
  const bank = { amount: name as keyof Components };
  const pages = { ...methodPages.depositMethodsPages, bank };
  const { world, signIn, root, chooseEuros, fill, press, alerts } = await openDeposits({ depositMethodsPages: pages });
  signIn(1);
  await chooseEuros();
  await fill("amount-field", "20");
  await userEvent.click(root.querySelector(".payment-method-item.bank")!);
  await vi.waitFor(() => expect(root.querySelector(".tab-content.bank .payment-form:not(.loading)")).toBeTruthy());
  await fill("bank--account-field", "1");
  await pause();
  await press(".submit");
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  // The 20 was typed for the card, and at the bank the player can neither see nor change it. The
  // payment has to go out with an empty amount.
  expect((await world.getRequests("POST payments/deposits/bank")).map(({ fields }) => fields.amount)).toEqual([""]);
});

test("the method that the operator prefers is in sight, however far down the row it stands", async () => {
  const { signIn, find } = await openDeposits({ defaultDepositMethodId: "fee" });
  signIn(1);
  await vi.waitFor(() => {
    // Both edges of the tile have to lie within the row, so one that is cut off does not count as
    // seen.
    const [tile, row] = [".selected.fee", ".snap-scroll"].map((selector) => find(selector).getBoundingClientRect());
    expect([tile!.left >= row!.left, tile!.right <= row!.right]).toEqual([true, true]);
  });
  // Only the row may scroll. Bringing the tile into sight must not push the tab around it
  // sideways.
  expect(find(".tab-scroll").scrollLeft).toBe(0);
});

test("methods with numbers for ids keep the site's order, and can be the first one", async () => {
  Facade.instance().registerParam("PokerWidgets--showOtherCurrencies", false, 5);
  // The parameter is a number, while the ids below are strings. The comparison between them has to
  // allow for that.
  const { world, signIn, find, texts } = await openDeposits({ defaultDepositMethodId: 3 });
  const [card] = (await world.getData()).payments.deposits;
  // JavaScript lists the keys of an object that look like whole numbers in ascending order.
  // Methods kept in a plain object by id would come out as 3, 7, 20.
  const deposits = ["20", "3", "7"].map((id) => ({ ...card!, id, attributes: { ...card!.attributes, label: id } }));
  await world.change({ payments: { deposits } });
  signIn(1);
  // Looks into classList because a class that begins with a digit cannot be written plainly in a
  // selector.
  await vi.waitFor(() => expect(find(".payment-method-item.selected").classList).toContain("3"));
  expect(texts(".payment-method-item")).toEqual(["20", "3", "7"]);
});

test("a field that the buttons cover comes into sight when it is tapped", async () => {
  const size = [innerWidth, innerHeight] as const;
  onTestFinished(() => page.viewport(...size));
  await page.viewport(360, 640);
  const { choose, find, control } = await openPayments("deposit");
  await choose("every-field");
  const field = control("fields--sortCode-field");
  const getTop = () => find(".payment-buttons").getBoundingClientRect().top;
  // Scrolls until the top of the field lies 10 pixels above the buttons, which cover the rest of
  // it. With the field at 900 and the buttons at 560, it scrolls by 900 + 10 - 560 = 350, and the
  // field ends at 550.
  find(".tab-scroll").scrollTop += field.getBoundingClientRect().top + 10 - getTop();
  // A click by userEvent would scroll the field into sight by itself and prove nothing; this one
  // only raises the event.
  field.click();
  expect(field.getBoundingClientRect().bottom).toBeLessThanOrEqual(getTop());
});

test("what a gateway asks for comes into sight by itself, and its error with it", async () => {
  const size = [innerWidth, innerHeight] as const;
  onTestFinished(() => page.viewport(...size));
  // So low that the new field would lie under the buttons if the page did not scroll.
  await page.viewport(360, 440);
  const { choose, fill, find, pay } = await openPayments("deposit");
  await choose("terminals");
  await fill("amount-field", "20");
  await pay();
  // Seen means that the lower edge is not below the top of the buttons. It is asked repeatedly, as
  // the element and the scrolling both take a moment.
  const isSeen = (selector: string) =>
    vi.waitFor(() => {
      const { bottom } = find(selector).getBoundingClientRect();
      expect(bottom).toBeLessThanOrEqual(find(".payment-buttons").getBoundingClientRect().top);
    });
  await isSeen(".terminal--number-field");
  // The number is still missing, so this try brings an error under the field, which needs room of
  // its own above the buttons.
  await pay();
  await isSeen(".terminal--number-field .error");
});

test.each([
  ["rbk-money", "rbkMoneyScriptUrl", "rbk-money"],
  ["order", "razorpayScriptUrl", "razorpay"],
])("a payment by %s goes on in the provider's checkout, and no tap repeats it", async (id, param, script) => {
  const { world, choose, fill, pay, control, alerts } = await openPayments("deposit");
  // The scripts come from the playground's own providers, so no real checkout is involved.
  const providers = getProvidersAddress(new URL(world.url).host, world.name);
  Facade.instance().registerParam(`PokerWidgets--cashier--${param}`, `${providers}/scripts/${script}.js`, 5);
  await choose(id);
  await fill("amount-field", "20");
  await pay();
  const checkout = await vi.waitFor(() => {
    const button = document.querySelector<HTMLElement>("dialog button");
    expect(button).toBeTruthy();
    return button!;
  });
  // The amount is emptied while the checkout is still open, so a tap on the page has nothing to
  // pay again.
  await vi.waitFor(() => expect(control("amount-field").value).toBe(""));
  checkout.click();
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringContaining("has been made")]));
  // One payment in all, and it is confirmed: the checkout has finished the one that the page began
  // and made no other.
  expect((await world.getPayments()).map(({ fields, state }) => [fields.amount, state])).toEqual([["20", "confirmed"]]);
});
