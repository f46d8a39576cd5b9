/*
 * Runs provider checkouts against a test world and reads the outcome from dialogs, model flags,
 * alerts, localStorage and the requests that arrived. Each test starts from open(), asks for a
 * checkout through notify and presses buttons in the dialog that comes up. The order of steps
 * matters: pause() stands between two requests to one controller that are both meant to count, and
 * setTroubles comes before the request it is to spoil.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { pause } from "../../../../../tests/open-form";
import { openPayments } from "../../../../../tests/open-payments";
import { Facade } from "../../../../runtime/facade/facade";

const CONFIRM = "POST payments/deposits/razorpay/confirm";

/**
 * Writes an order as a query string: "RBK Money" gives
 * player=1&amount=20&currency=EUR&label=RBK+Money.
 */
const order = (label: string) => String(new URLSearchParams({ player: "1", amount: "20", currency: "EUR", label }));

async function open() {
  const session = await openPayments();
  const { providers, world } = session;
  for (const name of ["rbkMoney", "instamojo", "razorpay"]) {
    // Only the file name differs from the parameter name: rbkMoneyScriptUrl points to
    // rbk-money.js.
    const file = name === "rbkMoney" ? "rbk-money" : name;
    const address = `${providers}/scripts/${file}.js`;
    Facade.instance().registerParam(`PokerWidgets--cashier--${name}ScriptUrl`, address, 5);
  }
  const getDialogs = () => [...document.querySelectorAll("dialog")];
  return {
    ...session,
    getDialogs,
    // Waits for exactly one dialog, so a second one left open fails here too.
    whenOpen: () => vi.waitFor(() => expect(getDialogs()).toHaveLength(1)),
    // Clicks the first button with this text in document order, so with two dialogs the earlier
    // one gets the press. It throws if there is no such button.
    press: (text: string) =>
      getDialogs()
        .flatMap((dialog) => [...dialog.querySelectorAll("button")])
        .find(({ textContent }) => textContent === text)!
        .click(),
    invoice: { id: order("RBK Money"), rbkMoneyInvoiceAccessToken: "token" },
    razorpay: {
      razorpayOptions: { order_id: order("Razorpay") },
      action: `${world.url}/payments/deposits/razorpay/confirm?sid=session-1`,
      method: "post",
      target: "_self",
      elements: Object.fromEntries(
        Object.entries({
          amount: "20",
          moneyType: "EUR",
          razorpay_signature: "",
          auth: "",
          token: "session-1",
        }).map(([name, value]) => [name, { type: "hidden", name, value }]),
      ),
    },
  };
}

test("an invoice is paid once, however often it is asked for, and the player reads that it was", async () => {
  const { notify, getModel, getDialogs, whenOpen, press, invoice, alerts, world } = await open();
  const model = getModel("POKER_WIDGET_RBK_MONEY_MODEL");
  notify("PW_RBK_MONEY_CHECKOUT", invoice);
  notify("PW_RBK_MONEY_CHECKOUT", invoice);
  // The flag is up at once, because begin sets it before it waits for the script.
  expect(model.getCheckout()).toBe(true);
  await whenOpen();
  // Should the phone end the page meanwhile, the next one asks about this payment.
  expect(localStorage.getItem("PWCashierMoney")).toContain("left");
  press("Close");
  await vi.waitFor(() => expect(model.getCheckout()).toBe(false));
  expect([alerts(), localStorage.getItem("PWCashierMoney")]).toEqual([[], null]);
  // The controller drops a request that follows the last one within DOUBLE_TAP_TIME, and dropped
  // requests count as the last one too. Without this pause the next could be lost.
  await pause();
  notify("PW_RBK_MONEY_CHECKOUT", invoice);
  await whenOpen();
  press("Pay");
  await vi.waitFor(() => expect([getDialogs().length, model.getCheckout()]).toEqual([0, false]));
  // Three requests and two dialogs leave one payment, since the first dialog was closed unpaid.
  expect([alerts(), (await world.getPayments()).length]).toEqual([[expect.stringContaining("has been made")], 1]);
});

test("the site hears of an order that is paid, with what the provider has signed", async () => {
  const { notify, getModel, whenOpen, press, razorpay, alerts, world } = await open();
  notify("PW_RAZORPAY_CHECKOUT", razorpay);
  expect(getModel("POKER_WIDGET_RAZORPAY_MODEL").getCheckout()).toBe(true);
  await whenOpen();
  press("Pay");
  const [request] = await world.getRequests("POST payments/deposits/razorpay/confirm", 1);
  expect(request?.fields).toMatchObject({ razorpay_payment_id: "pay_1", razorpay_signature: "signed" });
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  expect(getModel("POKER_WIDGET_RAZORPAY_MODEL").getCheckout()).toBe(false);
});

test("a site hears of a paid order until it has answered, from its player alone, and books it once", async () => {
  const { notify, whenOpen, press, razorpay, alerts, signIn, send, sent, world } = await open();
  const success = expect.stringContaining("has been made");
  const getBalance = async () => (await world.getData()).players[1]!.balance.EUR!.available;
  const before = await getBalance();
  // The first confirmation is answered with 429, so success can only be told after another one is
  // sent.
  await world.setTroubles({ kind: "error", errors: [{ status: 429 }], request: CONFIRM, times: 1 });
  notify("PW_RAZORPAY_CHECKOUT", razorpay);
  await whenOpen();
  press("Pay");
  await world.getRequests(CONFIRM, 1);
  const kept = localStorage.getItem("PWCashierMoney")!;
  expect(kept).toContain("signed");
  // What is stored holds the provider's signature but not the session token, which may be out of
  // date when the report is sent again.
  expect(kept).not.toContain("session-1");
  await vi.waitFor(() => expect(alerts()).toEqual([success]));
  expect(localStorage.getItem("PWCashierMoney") ?? "").not.toContain("signed");

  // The phone has ended the page before the answer. Somebody else opens the cashier first, and the session is over.
  localStorage.setItem("PWCashierMoney", kept);
  signIn(2);
  await pause();
  await new Promise((resolve) => setTimeout(resolve, 1000));
  // Still the two from before, the refused one and its repeat: nothing goes out while player 2 is
  // signed in.
  expect(await world.getRequests(CONFIRM)).toHaveLength(2);
  await world.setTroubles({ kind: "unauthorized", request: CONFIRM, times: 1 });
  signIn(1);
  await vi.waitFor(() => expect(sent).toContain("poker://unauthorized-error"));
  const auth = await world.renewToken(1);
  send("change-auth", { auth });
  await vi.waitFor(() => expect(alerts()).toEqual([success, success]));
  // The repeat carries the renewed token in the query and in both fields, not the session-1 of the
  // first report.
  expect((await world.getRequests(CONFIRM)).at(-1)).toMatchObject({
    query: { sid: auth },
    fields: { auth, token: auth, razorpay_signature: "signed" },
  });
  // The order of 20 raises the balance by 2000 once, though it was confirmed again; booked twice
  // it would be 4000.
  expect(await getBalance()).toBe(before + 2000);
});

test("a script that does not come is told, opens nothing later, and serves the next press", async () => {
  const { notify, getModel, getDialogs, whenOpen, press, invoice, alerts, world } = await open();
  // Kept before the spy is set, or the replacement would call itself.
  const { setTimeout } = window;
  // Shortens only the wait of 15_000, which is PATIENCE in the controller, to 500 milliseconds.
  // The two numbers must change together, or the test waits the full time.
  const timers = vi
    .spyOn(window, "setTimeout")
    .mockImplementation(((run: () => void, delay = 0) =>
      setTimeout(run, delay === 15_000 ? 500 : delay)) as typeof setTimeout);
  const phone = vi.spyOn(Facade.instance().getParam("deviceDetector") as { mobile(): unknown }, "mobile");
  phone.mockReturnValue("phone");
  onTestFinished(() => void timers.mockRestore());
  const model = getModel("POKER_WIDGET_RBK_MONEY_MODEL");
  const getNotice = () => getModel("POKER_WIDGET_CASHIER_DEPOSIT_SCREEN_MODEL").getPaymentWindow();
  await world.setTroubles({ kind: "held", request: "providers/scripts/rbk-money.js" });
  notify("PW_RBK_MONEY_CHECKOUT", invoice);
  expect(model.getCheckout()).toBe(true);
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringContaining("could not be loaded")]));
  expect(model.getCheckout()).toBe(false);
  await world.setTroubles();
  // The script arrives only now, after the wait has failed, and must not open the checkout that
  // was given up.
  await world.release();
  await pause();
  expect([getDialogs(), getNotice()]).toEqual([[], null]);
  notify("PW_RBK_MONEY_CHECKOUT", invoice);
  await whenOpen();
  // On phones nobody tells when it ends: who comes back reads where to look.
  expect([model.getCheckout(), getNotice()]).toEqual([false, expect.objectContaining({ isLeft: true })]);
  press("Pay");
  await vi.waitFor(() => expect(getNotice()).toBeNull());
});

test("a checkout neither begins nor ends for the next player", async () => {
  const { notify, getModel, getDialogs, whenOpen, press, razorpay, invoice, alerts, signIn, providers, world } =
    await open();
  notify("PW_RAZORPAY_CHECKOUT", razorpay);
  await whenOpen();
  signIn(2);
  await vi.waitFor(() => expect(getModel("POKER_WIDGET_RAZORPAY_MODEL").getCheckout()).toBe(false));
  // The dialog outlives the change of player, so the first player's order is paid while player 2
  // is signed in. The report has to wait for its owner.
  press("Pay");
  await vi.waitFor(() => expect(getDialogs()).toEqual([]));

  // The scripts are still on their way.
  const scripts = ["instamojo", "rbk-money"].map((name) => `providers/scripts/${name}.js`);
  // Holds both scripts so that the player changes between the request and the opening. When they
  // arrive, begin finds another visit and opens nothing.
  await world.setTroubles(...scripts.map((request) => ({ kind: "held", request }) as const));
  notify("PW_INSTAMOJO_CHECKOUT", { location: `${providers}/page?${order("Instamojo")}` });
  notify("PW_RBK_MONEY_CHECKOUT", invoice);
  expect([alerts(), await world.getRequests(CONFIRM)]).toEqual([[], []]);
  signIn(1);
  await pause();
  await world.release();
  // What was paid in the first checkout is theirs.
  const success = expect.stringContaining("has been made");
  await vi.waitFor(() => expect(alerts()).toEqual([success]));
  expect([getDialogs(), (await world.getRequests(CONFIRM)).map(({ fields }) => fields.auth)]).toEqual([
    [],
    ["session-1"],
  ]);

  notify("PW_INSTAMOJO_CHECKOUT", { location: "javascript:alert()" });
  await vi.waitFor(() => expect(alerts()).toEqual([success, expect.stringContaining("not safe")]));
  await pause();
  // The second request follows at once and is dropped; whenOpen below would fail on two dialogs.
  for (const label of ["first tap", "second tap"]) {
    notify("PW_INSTAMOJO_CHECKOUT", { location: `${providers}/page?${order(label)}` });
  }
  await whenOpen();
  notify("PW_CASHIER_DEPOSIT_INIT");
  await vi.waitFor(() => expect(getDialogs()).toEqual([]));

  // One that is over says so late.
  notify("PW_RAZORPAY_CHECKOUT", razorpay);
  await whenOpen();
  // Kept by reference, since press would not tell the two Razorpay dialogs apart.
  const [former] = getDialogs();
  notify("PW_CASHIER_DEPOSIT_INIT");
  await pause();
  notify("PW_RAZORPAY_CHECKOUT", razorpay);
  await vi.waitFor(() => expect(getDialogs().at(-1)).not.toBe(former));
  [...former!.querySelectorAll("button")].find(({ textContent }) => textContent === "Close")!.click();
  // Closing the former dialog belongs to an earlier visit, so the flag of the newer checkout stays
  // up.
  expect(getModel("POKER_WIDGET_RAZORPAY_MODEL").getCheckout()).toBe(true);
});
