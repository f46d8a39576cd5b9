/*
 * Drives the cashier's payments model from outside: requests go in as notifications, and the
 * answers are read back from the model, from the notes that were heard and from the requests that
 * reached the test world. Each test opens a session of its own and calls listen before it
 * notifies, because heard gathers the named notes in their order of arrival. It keeps growing
 * through a test, so the lengths and indexes checked later count the earlier notes too. Answers
 * come asynchronously, hence the waiting before results are read.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { openPayments as open } from "../../../../tests/open-payments";
import { Facade } from "../../../runtime/facade/facade";

const SCOPE = "PokerWidgets--cashier";

async function openPayments() {
  const session = await open();
  return { ...session, model: session.getModel("POKER_WIDGET_CASHIER_PAYMENTS_MODEL") };
}

test("the methods of both directions arrive with their notice, and their forms one by one", async () => {
  const { notify, listen, heard, model, world } = await openPayments();
  listen("PW_CASHIER_DEPOSIT_PAYMENT_GET_METHODS_SUCCESS", "PW_CASHIER_CASHOUT_PAYMENT_GET_METHODS_SUCCESS");
  notify("DEPOSIT_GET_METHODS_REQUEST");
  // The repeated request must add no note: three requests leave two entries in heard, and a late
  // third one would upset heard[2] further down.
  notify("DEPOSIT_GET_METHODS_REQUEST");
  notify("CASHOUT_GET_METHODS_REQUEST");
  // There is nothing to choose from yet.
  notify("DEPOSIT_GET_METHOD_REQUEST", { paymentMethodId: "card" });
  await vi.waitFor(() => expect(heard).toHaveLength(2));
  expect(model.getDepositMethodsList()?.slice(0, 4)).toEqual(["card", "bank", "kiosk", "post"]);
  expect(model.getCashoutMethodsList()).toContain("bambora-bankdomestic");
  expect([model.getDepositMethodsRequested(), model.getCashoutPaymentText()?.text]).toEqual([
    false,
    expect.any(String),
  ]);
  // The early request for the card was dropped, not put off: even now that the list is there,
  // nothing has been asked for.
  expect(await world.getRequests("payments/deposits/card")).toEqual([]);

  listen("PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_CHANGED", "PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_SUCCESS");
  const { presets } = model.getDepositMethods()["bambora-skrill"]!;
  const payload = { isPreset: true, fromPreset: presets["bambora-skrill"] };
  // A preset is requested by the id of its parent, with the preset in the payload. The query below
  // gets its channel and method from it, while the model keeps the result under the preset's own
  // id.
  notify("DEPOSIT_GET_METHOD_REQUEST", { paymentMethodId: "bambora", payload });
  await vi.waitFor(() => expect(heard).toHaveLength(4));
  const [request] = await world.getRequests("payments/deposits/bambora");
  expect(request?.query).toMatchObject({ channel: "clients", method: "skrill" });
  const method = model.getDepositMethodsEx()["bambora-skrill"];
  // Entries 0 and 1 are the two lists, so 2 is the first note about the single method: the change
  // is told before the success.
  expect(heard[2]).toEqual(["PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_CHANGED", method]);
  expect(method?.parameters).toMatchObject({ amount: {}, "bambora-skrill/email": { label: "E-mail" } });

  notify("PW_CASHIER_CLEAR_DEPOSIT_METHOD_DATA", "bambora-skrill");
  expect(model.getDepositMethodsEx()).toEqual({});
  notify("PW_CASHIER_CLEAR_MODEL");
  // After a clear the list is null, as opposed to an empty one, while the methods are an empty
  // object.
  expect([model.getDepositMethodsList(), model.getCashoutMethods()]).toEqual([null, {}]);
});

test("of methods tapped in a row the last one is shown, whichever answer comes last", async () => {
  const { notify, listen, heard, model, world } = await openPayments();
  listen("PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_SUCCESS", "PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_FAILED");
  const shown: (string | undefined)[] = [];
  Facade.instance().addNotificationListener(
    `${SCOPE}--PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_CHANGED`,
    (method: { id: string }) => shown.push(method.id),
  );
  // Answers are held back until release, which lets the test choose their order.
  await world.setTroubles({ kind: "held" });
  const tap = (...ids: string[]) =>
    ids.forEach((paymentMethodId) => notify("DEPOSIT_GET_METHOD_REQUEST", { paymentMethodId }));
  tap("card", "bank");
  const [bank] = await world.getRequests("payments/deposits/bank", 1);
  const [card] = await world.getRequests("payments/deposits/card", 1);
  await world.release(bank?.id);
  await vi.waitFor(() => expect(shown).toEqual(["bank"]));
  await world.release(card?.id);
  // The card's late answer is still stored, after the bank's, but must not replace what is shown.
  await vi.waitFor(() => expect(Object.keys(model.getDepositMethodsEx())).toEqual(["bank", "card"]));

  // Back to the first one while it is still being asked for.
  notify("PW_CASHIER_CLEAR_MODEL");
  tap("card", "bank", "card");
  await world.getRequests("payments/deposits/bank", 2);
  await world.getRequests("payments/deposits/card", 2);
  await world.release();
  await vi.waitFor(() => expect(Object.keys(model.getDepositMethodsEx())).toHaveLength(2));
  // The "bank" here is left from the first round. The second round adds "card" alone, although
  // both of its answers have arrived by now.
  await vi.waitFor(() => expect(shown).toEqual(["bank", "card"]));

  // One that was there already is shown at once.
  tap("vouchers");
  await world.getRequests("payments/deposits/vouchers", 1);
  notify("CASHIER_PAYMENT_METHOD_CHANGED", { paymentMethodId: "card", paymentType: "deposit" });
  await world.release();
  // No note marks the end of an answer that is no longer wanted, so the flag is what can be waited
  // for.
  await vi.waitFor(() => expect(model.getDepositMethodRequested()).toBe(false));
  // Overtaken answers raise no success note either: heard has grown only with the two methods that
  // were shown.
  expect([shown, heard.length]).toEqual([["bank", "card"], 2]);

  await world.setTroubles();
  tap("no-such-method");
  await vi.waitFor(() => expect(heard).toHaveLength(3));
  // Here success is true beside a document with errors, whereas the broken payment in a later test
  // fails with success false and a text.
  expect(heard[2]).toEqual([
    "PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_FAILED",
    { success: true, data: expect.objectContaining({ errors: [expect.anything()] }) },
  ]);
});

test("a method that somebody else than the web API describes is none", async () => {
  const { notify, listen, heard, model } = await openPayments();
  listen("PW_CASHIER_CASHOUT_PAYMENT_GET_METHOD_FAILED");
  // Taken before the spy is installed, otherwise the mock would call itself without end.
  const { fetch } = window;
  let lead = (_address: string) => "https://stranger.example/";
  const ledFetch = vi.spyOn(window, "fetch").mockImplementation(async (...request) => {
    const answer = await fetch(...request);
    // Both are read-only getters on the prototype of a response, so properties of the instance
    // have to cover them.
    return Object.defineProperties(answer, { redirected: { value: true }, url: { value: lead(answer.url) } });
  });
  const log = vi.spyOn(console, "error").mockReturnValue();
  // Registered as a hook so that the spies are removed even if an expectation fails.
  onTestFinished(() => [ledFetch, log].forEach((spy) => void spy.mockRestore()));
  notify("CASHOUT_GET_METHOD_REQUEST", { paymentMethodId: "bank" });
  await vi.waitFor(() => expect(heard).toHaveLength(1));
  expect(model.getCashoutMethodsEx()).toEqual({});
  // Another path of its own is no way to a stranger.
  lead = (address) => address.replace("/payments/", "/v3/payments/");
  notify("CASHOUT_GET_METHOD_REQUEST", { paymentMethodId: "bank" });
  await vi.waitFor(() => expect(Object.keys(model.getCashoutMethodsEx())).toEqual(["bank"]));
});

test("one payment of a direction goes out at a time, whatever the second one holds", async () => {
  const { notify, listen, heard, model, world } = await openPayments();
  listen("DEPOSIT_PAYMENT_SUCCESS", "CASHIER_DEPOSIT_PAYMENT_FAILED", "CASHOUT_PAYMENT_SUCCESS");
  const data = (amount: string) => ({ amount, moneyType: "EUR", account: "DE02" });
  notify("PW_CASHIER_DEPOSIT_REQUEST", { id: "bank", data: data("20") });
  notify("PW_CASHIER_DEPOSIT_REQUEST", { id: "bank", data: data("30") });
  // Dropped like the one before it, even without a method's id, because the first deposit is still
  // under way. The cashout has a flag of its own and goes out beside it.
  notify("PW_CASHIER_DEPOSIT_REQUEST", { id: "", data: data("40") });
  notify("PW_CASHIER_CASHOUT_REQUEST", { id: "bank", data: data("20") });
  expect([model.getDepositRequested(), model.getCashoutRequested()]).toEqual([true, true]);
  await vi.waitFor(() => expect(heard).toHaveLength(2));
  const result = { success: true, data: expect.objectContaining({ resultType: "status-result" }) };
  // The two directions may finish in either order, so the notes are compared by name. Only the
  // deposit's note returns what was sent.
  expect(Object.fromEntries(heard)).toEqual({
    DEPOSIT_PAYMENT_SUCCESS: { result, payload: { ...data("20"), method: "bank" } },
    CASHOUT_PAYMENT_SUCCESS: { result },
  });
  expect((await world.getRequests("POST payments/deposits/bank")).map(({ fields }) => fields)).toEqual([data("20")]);

  await world.setTroubles({ kind: "broken", times: 1 });
  // The same payment as before is accepted again, since the former one has been answered. Its
  // connection breaks once, which leaves the outcome open.
  notify("PW_CASHIER_DEPOSIT_REQUEST", { id: "bank", data: data("20") });
  await vi.waitFor(() => expect(heard).toHaveLength(3));
  expect(heard[2]).toEqual([
    "CASHIER_DEPOSIT_PAYMENT_FAILED",
    { success: false, data: expect.stringContaining("not known") },
  ]);
});

test("a payment can go on with the methods of a gateway, and countries that arrive late reach their forms", async () => {
  const { notify, listen, heard, model, send } = await openPayments();
  listen("PW_CASHIER_CASHOUT_PAYMENT_GET_METHOD_CHANGED");
  const country = { name: "country", pointer: "bambora-AstroPayCard/country", notSend: true };
  const method = { id: "bambora-AstroPayCard", parameters: { [country.pointer]: country } } as never;
  // The gateway's method is filed under "country", the key in paymentMethods, and not under its
  // id. The lookup below depends on that.
  notify("PW_CASHIER_CHANGE_CASHOUT_STEP", {
    paymentGateway: { paymentMethods: { [country.name]: method }, paymentMethodsList: [country.name], paymentText: {} },
  });
  // Checked without waiting: the gateway brings its methods along, so the change is told during
  // the notification itself.
  expect(heard).toEqual([["PW_CASHIER_CASHOUT_PAYMENT_GET_METHOD_CHANGED", method]]);
  send("update-user-details");
  Facade.instance().sendNotification("PokerWidgets--WA_GET_COUNTRIES_REQUEST");
  // Looked up anew at each try, as the options arrive only after the method is in the model.
  const getCountry = () => model.getCashoutMethodsEx().country?.parameters?.[country.pointer];
  await vi.waitFor(() => expect(Object.values(getCountry()?.multiOptions ?? {})).toContain("Ireland"));
  // The field's value is a key of multiOptions, so the preselected country is checked by the name
  // that it leads to.
  await vi.waitFor(() => expect(getCountry()?.multiOptions?.[String(getCountry()?.value)]).toBe("Ireland"));
});
