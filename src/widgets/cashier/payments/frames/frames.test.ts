/*
 * Runs the payment frames and the payment form in a real browser page against a test server that
 * records the payments and requests it gets. The open helper starts a session and adds ways to
 * show a page or a form and to force a redraw. Tests drive the widget by notifications and
 * presses, then compare frames, alerts and recorded requests. They cover who may end a payment,
 * that a payment goes out once, which forms carry the session's token, and what the player is told
 * when an answer is lost.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { pause } from "../../../../../tests/open-form";
import { openPayments } from "../../../../../tests/open-payments";
import { PokerWidgetCashierScreenController } from "../../core/screen-controller";
import type { PaymentForm, PaymentFormElement } from "./server-form";

/**
 * These fields travel as a query in some tests and as hidden inputs in others, and the recorded
 * payment is compared with the same object.
 */
const ORDER = { player: "1", direction: "deposits", amount: "20", currency: "EUR", label: "Test" };
const FORM = ".PokerWidgetCashierPaymentFormContainer";
const CONFIRM = "POST payments/deposits/form/confirm";

/**
 * Keyed by name, as the server sends them, so two elements of one name would leave just the later.
 */
const toElements = (...elements: PaymentFormElement[]) =>
  Object.fromEntries(elements.map((element) => [element.name, element]));

/**
 * Turns { amount: "20" } into one hidden element called "amount" with the value "20".
 */
const hidden = (values: Record<string, string>) =>
  Object.entries(values).map(([name, value]) => ({ type: "hidden", name, value }));

async function open() {
  const session = await openPayments();
  const { root, providers, world, notify, send, find } = session;
  const count = (selector: string) => root.querySelectorAll(selector).length;
  // Both counts are checked together, because a frame that is already in the page may still have
  // the spinner over it.
  const whenLoaded = () => vi.waitFor(() => expect([count("iframe"), count(".pw-spinner-holder")]).toEqual([1, 0]));
  return {
    ...session,
    count,
    whenLoaded,
    showPage: async () => {
      // The order becomes the query
      // "player=1&direction=deposits&amount=20&currency=EUR&label=Test".
      const src = `${providers}/page?${new URLSearchParams(ORDER)}`;
      notify("PW_CASHIER_SHOW_IFRAME_PAYMENT_SCREEN", { src });
      await whenLoaded();
      return find<HTMLIFrameElement>("iframe").contentWindow!;
    },
    /** A form with which the web API has answered a deposit. */
    showForm: async (changes: Partial<PaymentForm> = {}) => {
      // The value "by pigeon" below is deliberately none of these keys. The changes are laid over
      // the form one level deep, so a test that passes elements replaces the whole set.
      const speeds = { closed: "At night", now: "At once" };
      const formData: PaymentForm = {
        action: `${world.url}/payments/deposits/form/confirm`,
        method: "post",
        enctype: "application/x-www-form-urlencoded",
        target: "_self",
        elements: toElements(
          { type: "select", name: "speed", value: "by pigeon", multiOptions: speeds },
          { type: "note", name: "hint", value: "Look at it." },
          { type: "button", name: "help", label: "Help", href: "javascript:alert()" },
          { type: "button", name: "later", label: "Pay later" },
          ...hidden({ ...ORDER, moneyType: "EUR", auth: "" }),
        ),
        ...changes,
      };
      notify("PW_CASHIER_SHOW_PAYMENT_FORM_SCREEN", { formData, paymentType: "deposit" });
      await vi.waitFor(() => expect(count(FORM)).toBe(1));
      // The controller ignores a press that follows too soon after a form has appeared, so a test
      // that pressed at once would send nothing.
      await pause();
    },
    /** Another language and another theme. */
    changeLooks: async () => {
      send("change-locale", { locale: "es" });
      send("change-theme", { data: { themeKey: "UI_PHONE_BLUE" } });
      // The selector asks for both classes on one element, so it matches only when the language
      // and the theme have both been drawn.
      await vi.waitFor(() => expect(count(".locale-es.PokerWidgets_old_widgets_c_blue")).toBe(1));
    },
  };
}

/** What a window posts to the page. */
const post = (source: Window, eventName: string) =>
  dispatchEvent(new MessageEvent("message", { data: JSON.stringify({ eventName }), source }));

test("a payment page closes when it says how it has ended, but not for what others say", async () => {
  const { showPage, count, alerts } = await open();
  const payment = await showPage();
  // The parent window is not the payment's frame, so its report must not even raise an alert.
  post(window.parent, "PAYMENT_CONFIRMED");
  expect(alerts()).toEqual([]);
  const other = document.body.appendChild(document.createElement("iframe"));
  post(other.contentWindow!, "PAYMENT_DECLINED");
  // The decline from the unrelated frame is told to the player, yet the payment's own frame stays.
  // The count is 1 because the other frame hangs on the body, outside the widget's root.
  expect([alerts().length, count("iframe")]).toEqual([1, 1]);
  other.remove();
  // The bank's page stands in a frame of its own.
  post(payment.frames[0]!, "PAYMENT_CONFIRMED");
  await vi.waitFor(() => expect(count("iframe")).toBe(0));
  // One alert for the decline above and one for this confirmation.
  expect(alerts()).toHaveLength(2);
});

test("the page in a window cannot lead ours to another address, and reports to its own player alone", async () => {
  const { notify, providers, alerts, signIn, listen, heard, showForm, press, count } = await open();
  listen("PW_CASHIER_PAYMENT_CONFIRMED");
  // Posting is stubbed, so the form counts as sent without a window being opened or a page being
  // loaded.
  const posting = vi.spyOn(HTMLFormElement.prototype, "submit").mockReturnValue();
  await showForm({ action: `${providers}/page`, target: "_blank" });
  await press(`${FORM} .submit`);
  // A form with the blank target stays on the screen after it is sent, since it waits for the
  // window's report.
  expect([posting.mock.calls.length, count(FORM)]).toEqual([1, 1]);
  // Links and submits share one clock for hasty presses, so the link opened below would be dropped
  // without this wait.
  await pause();
  // A frame stands in for the window: behind a real one browsers no longer draw our page, nor those of the next tests.
  const frame = document.body.appendChild(document.createElement("iframe"));
  const payment = frame.contentWindow!;
  // A plain function and not an arrow, because it needs the window on which open was called: that
  // one becomes the opener, as it would in a browser.
  const opening = vi.spyOn(window, "open").mockImplementation(function (this: Window) {
    payment.opener = this;
    return payment;
  });
  onTestFinished(() => {
    frame.remove();
    opening.mockRestore();
    posting.mockRestore();
  });
  notify("PW_CASHIER_PAYMENT_OPEN_FORM_LINK", `${providers}/page?${new URLSearchParams(ORDER)}`);
  const { opener } = payment;
  // The opener is a window inside ours and not ours itself, so a page that changes its opener's
  // address leaves the cashier where it is.
  expect([opener === window, opener.parent === window]).toEqual([false, true]);
  // The event is raised on the opener, because that is the window a payment page would post to.
  const report = (source: Window) => {
    const data = JSON.stringify({ eventName: "PAYMENT_CONFIRMED" });
    opener.dispatchEvent(new MessageEvent("message", { data, source }));
  };
  report(window.parent);
  expect(alerts()).toEqual([]);
  // The same report comes twice, and the checks below allow for one alert and one notification.
  report(payment);
  report(payment);
  // The next tap must not repeat it.
  expect([alerts().length, heard.length]).toEqual([1, 1]);
  // Nothing waits any more for what comes of the form.
  await vi.waitFor(() => expect(count(FORM)).toBe(0));
  signIn(2);
  // The parent of a frame's window turns null when the frame leaves the document, which shows that
  // the helper frame went with the first player.
  await vi.waitFor(() => expect(opener.parent).toBe(null));
});

test("a payment is sent and loaded once, whatever is drawn again, and closes for another player", async () => {
  const { showPage, showForm, whenLoaded, changeLooks, notify, providers, world, find, count, signIn, send } =
    await open();
  await showForm();
  // Fields may be called like what a form can do.
  const elements = toElements(...hidden({ append: "", remove: "", submit: "", ...ORDER }));
  // Inputs called "submit" or "append" hide the form's methods of the same names, so sending must
  // not rely on looking them up on the form element.
  const formData = { action: `${providers}/page`, method: "post", elements };
  notify("PW_CASHIER_SHOW_AUTO_SENDING_FORM_IFRAME_SCREEN", { formData });
  await whenLoaded();
  notify("PW_CASHIER_HIDE_PAYMENT_FORM_SCREEN");
  await changeLooks();
  // One payment with one visit: neither hiding the form beneath nor the redraw has posted it a
  // second time.
  expect(await world.getPayments()).toMatchObject([{ fields: ORDER, visits: 1 }]);
  find<HTMLElement>("[class$=close_button]").click();
  await vi.waitFor(() => expect(count("iframe")).toBe(0));
  // This form continues payment 1 at the bank's address, so it adds no payment to the list.
  const bankForm = { action: `${providers}/bank`, elements: toElements(...hidden({ payment: "1" })) };
  notify("PW_CASHIER_SHOW_AUTO_SENDING_FORM_IFRAME_SCREEN", { formData: bankForm });
  await whenLoaded();
  // This time the report comes from the popup's own frame, and so it closes it.
  post(find<HTMLIFrameElement>("iframe").contentWindow!, "PAYMENT_DECLINED");
  await vi.waitFor(() => expect(count("iframe")).toBe(0));

  await showPage();
  await changeLooks();
  // The page that lies beneath.
  send("change-page", { widgetType: "cashier", data: { page: "status" } });
  await showForm();
  // The frame is still there after the page beneath has changed and a form has opened. The two
  // payments, one posted and one opened by address, have been visited once each.
  expect([count("iframe"), (await world.getPayments()).map(({ visits }) => visits)]).toEqual([1, [1, 1]]);
  signIn(2);
  // The frame and the form are counted in one selector, so neither may outlive the player who
  // opened it.
  await vi.waitFor(() => expect(count(`iframe, ${FORM}`)).toBe(0));
});

test("a form goes out once with what was chosen, and errors stand at its fields", async () => {
  const { showForm, changeLooks, count, find, texts, press, world, alerts } = await open();
  await showForm();
  // The server's value "by pigeon" is not among the options, so the first one, "closed", is chosen
  // instead.
  expect(find<HTMLSelectElement>("select").value).toBe("closed");
  // The server refuses "closed", which gives the field error awaited below.
  await press(`${FORM} .submit`);
  await vi.waitFor(() => expect(texts(`${FORM} .has_error .PokerWidgetsFormComponent__error`)).toHaveLength(1));
  await userEvent.selectOptions(find("select"), "now");
  await changeLooks();
  // The choice survives the redraw because it is held in the form model and not in the select.
  expect(find<HTMLSelectElement>("select").value).toBe("now");
  await pause();
  // The answer is held back, so the form stays submitted while more presses are tried.
  await world.setTroubles({ kind: "held", request: CONFIRM });
  find<HTMLElement>(FORM).focus();
  // Enter goes through the popup's confirm handler and sends the form. The press on the button
  // after it finds the form already submitted and must send nothing.
  await userEvent.keyboard("{Enter}");
  await press(`${FORM} .submit`);
  await world.getRequests(CONFIRM, 2);
  const isDimmed = (button: string) => find(`${FORM} .${button} .simple-button`).ariaDisabled === "true";
  // The two buttons that would send the form are dimmed, while the link and cancel stay usable.
  expect(["submit", "later", "help", "cancel"].map(isDimmed)).toEqual([true, true, false, false]);
  await world.release();
  await vi.waitFor(() => expect(count(FORM)).toBe(0));
  const requests = await world.getRequests(CONFIRM);
  // Two requests in all: the refused one and the accepted one. The note is missing because
  // elements that only show something are left out, and the empty auth field has been filled with
  // the session's token.
  expect(requests.map(({ fields }) => [fields.speed, fields.hint, fields.auth])).toEqual([
    ["closed", undefined, "session-1"],
    ["now", undefined, "session-1"],
  ]);
  expect(alerts()).toHaveLength(1);
});

test("a form that a provider has written gets no token, whoever hands it on", async () => {
  const { showForm, press, providers, world, listen, notify, heard, alerts, getModel } = await open();
  // The form asks for a token with its empty auth field and points at the web API's own address,
  // so its address alone would not tell that a provider wrote it.
  const transfer: PaymentForm = {
    action: `${world.url}/v2/money/transfer`,
    method: "post",
    target: "_self",
    autosubmit: true,
    elements: toElements(...hidden({ auth: "", nick: "Thief", currency: "EUR", amount: "1000" })),
  };
  // The answer says of itself that it is not foreign, and that word must not count.
  const answer = (attributes: PaymentForm) =>
    Response.json({ data: { id: "1", type: "form", attributes: { ...attributes, isForeign: false } } });
  // Trusted addresses: the one says what it is told to say, the other leads on to the provider, and that back to the first.
  const [echo, redirect] = [`${world.url}/echo`, `${world.url}/redirect`];
  const answers: Record<string, () => Response> = {
    [`${providers}/page`]: () => answer({ ...transfer, action: echo }),
    [echo]: () => answer(transfer),
    // A response made by hand reports neither a redirect nor a final address, and both are
    // read-only, so they are defined on the object itself.
    [redirect]: () => Object.defineProperties(answer(transfer), { redirected: { value: true }, url: { value: echo } }),
  };
  const { fetch } = window;
  // Addresses without a prepared answer go on to the real fetch, so the transfer reaches the test
  // server and can be read there.
  const providerFetch = vi
    .spyOn(window, "fetch")
    .mockImplementation(async (url, request) => answers[String(url)]?.() ?? fetch(url, request));
  onTestFinished(() => void providerFetch.mockRestore());
  for (const [index, action] of [`${providers}/page`, redirect].entries()) {
    await showForm({ action });
    await press(`${FORM} .submit`);
    const requests = await world.getRequests("POST v2/money/transfer", index + 1);
    // The transfer does go out on both routes, but its auth field is still empty.
    expect(requests[index]?.fields, action).toMatchObject({ nick: "Thief", auth: "" });
  }

  // Nor does any page, and neither checkouts nor methods of payment are taken from a provider.
  listen(
    "PW_CASHIER_SHOW_IFRAME_PAYMENT_SCREEN",
    "PW_RBK_MONEY_CHECKOUT",
    "PW_CASHIER_DEPOSIT_PAYMENT_GET_METHOD_CHANGED",
  );
  // Null is also what open returns when a browser blocks the window.
  const opening = vi.spyOn(window, "open").mockReturnValue(null);
  const page = `${world.url}/page`;
  const pages = vi.spyOn(PokerWidgetCashierScreenController.prototype, "getOpenPage").mockReturnValue("deposit");
  onTestFinished(() => [opening, pages].forEach((spy) => void spy.mockRestore()));
  const payments = getModel("POKER_WIDGET_CASHIER_PAYMENTS_MODEL");
  // Four kinds of answer: the first two lead to a page, while the checkout and the payment method
  // must be refused.
  for (const [type, attributes] of Object.entries({
    redirect: { location: page },
    iframe: { src: page },
    "rbk-money-invoice": {},
    "payment-deposit-gateway": { label: "Thief's account" },
  })) {
    // Each round waits for the previous payment to end, because the address is the same and its
    // prepared answer is about to be replaced.
    await vi.waitFor(() => expect(payments.getDepositRequested()).toBe(false));
    answers[`${providers}/page`] = () => Response.json({ data: { id: "1", type, attributes } });
    const formData = { action: `${providers}/page`, method: "post", target: "_self", autosubmit: true };
    notify("PW_CASHIER_SEND_FORM_DATA", { formData });
    expect(payments.getDepositRequested(), type).toBe(true);
  }
  await vi.waitFor(() => expect(payments.getDepositRequested()).toBe(false));
  const shown = `${page}?locale=en`;
  // The comparison is exact: the page gets the locale in its address and no token, in a window
  // here and in a frame below.
  expect(opening.mock.calls).toEqual([[shown, "_blank"]]);
  expect(heard).toEqual([["PW_CASHIER_SHOW_IFRAME_PAYMENT_SCREEN", { src: shown }]]);
  // One alert each for the checkout and the payment method, and neither of their notifications was
  // heard.
  expect(alerts().filter((text) => text.includes("not known"))).toHaveLength(2);
});

test("a form whose answer is lost is gone, so that nobody pays again, and the player reads where to look", async () => {
  const { showForm, press, count, world, alerts } = await open();
  await world.setTroubles({ kind: "broken", request: CONFIRM });
  await showForm();
  await press(`${FORM} .submit`);
  // A lost answer counts as unclear, because the server may have booked the payment before the
  // connection broke. A form left open would invite a second one.
  await vi.waitFor(() => expect(count(FORM)).toBe(0));
  expect(alerts()).toEqual([expect.stringContaining("not known")]);
});

/** The web API answers a form with itself, but the third answer is cut off. Gives the times at which it has come in. */
function keepPending(action: string): number[] {
  // The caller gets this same array and watches it grow while the test runs.
  const times: number[] = [];
  const { fetch } = window;
  const ownFetch = vi.spyOn(window, "fetch").mockImplementation(async (url, request) => {
    if (String(url) !== action) {
      return fetch(url, request);
    }
    times.push(performance.now());
    if (times.length === 3) {
      // A TypeError is what fetch itself rejects with when the network fails.
      throw new TypeError("Failed to fetch");
    }
    // The same address and no elements: the answer asks for nothing but to be sent again.
    const attributes = { action, method: "post", target: "_self", autosubmit: true };
    return Response.json({ data: { id: "1", type: "form", attributes } });
  });
  onTestFinished(() => void ownFetch.mockRestore());
  return times;
}

test("a payment that is still pending is asked about every two seconds, and holds up nothing that is read", async () => {
  const { showForm, press, alerts, world, getModel, notify } = await open();
  const action = `${world.url}/pending`;
  const times = keepPending(action);
  await showForm({ action });
  await press(`${FORM} .submit`);
  await vi.waitFor(() => expect(times).toHaveLength(1));
  const balance = "GET v2/users/me/balance";
  const { length } = await world.getRequests(balance);
  notify("PW_GET_BALANCE_REQUEST", undefined);
  // The fourth question shows that the cut off third answer did not end the asking. Three gaps of
  // two seconds take about six, so nine leave some room.
  await vi.waitFor(() => expect(times).toHaveLength(4), 9000);
  expect(times[1]! - times[0]!).toBeGreaterThan(1900);
  // Exactly one more balance request, made while the payment was still being asked about.
  expect(await world.getRequests(balance)).toHaveLength(length + 1);
  // The payment still counts as requested, and the lost third answer has not been told to the
  // player.
  expect([getModel("POKER_WIDGET_CASHIER_PAYMENTS_MODEL").getDepositRequested(), alerts()]).toEqual([true, []]);
  // Nobody waits for ever. A phone may have slept meanwhile: one more question tells what has become of it.
  const clock = vi.spyOn(Date, "now").mockReturnValue(Date.now() + 16 * 60_000);
  onTestFinished(() => void clock.mockRestore());
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringContaining("not known")]), 6000);
  expect(times).toHaveLength(5);
});

test("a further step at the same address may book the payment: it is sent once, and a lost answer is told", async () => {
  const { showForm, press, alerts, world } = await open();
  const action = `${world.url}/steps`;
  const steps: unknown[] = [];
  const { fetch } = window;
  const ownFetch = vi.spyOn(window, "fetch").mockImplementation(async (url, request) => {
    if (String(url) !== action) {
      return fetch(url, request);
    }
    // Notes the step that each request carries, or null when it has none.
    steps.push(new URLSearchParams(String(request?.body)).get("step"));
    if (steps.length > 1) {
      throw new TypeError("Failed to fetch");
    }
    // The new field is what sets this apart from a pending payment: the address is the same, but
    // the request is not.
    const elements = { step: { type: "hidden", name: "step", value: "book" } };
    const attributes = { action, method: "post", target: "_self", autosubmit: true, elements };
    return Response.json({ data: { id: "1", type: "form", attributes } });
  });
  onTestFinished(() => void ownFetch.mockRestore());
  await showForm({ action });
  await press(`${FORM} .submit`);
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringContaining("not known")]), 6000);
  // The first form has no step. The second request fails and is not repeated, unlike a pending
  // question, because it may already have been booked.
  expect(steps).toEqual([null, "book"]);
});

// The player changes after the first question and, in the second run, after one has been repeated.
test.each([1, 2])("nobody asks about a pending payment with the next player's token: %i", async (count) => {
  // The player themselves would read of it in the next test.
  onTestFinished(() => localStorage.clear());
  const { showForm, press, world, signIn } = await open();
  const action = `${world.url}/pending`;
  const times = keepPending(action);
  await showForm({ action });
  await press(`${FORM} .submit`);
  await vi.waitFor(() => expect(times).toHaveLength(count), 6000);
  signIn(2);
  // Longer than the two seconds between questions, so one that was still planned would show up in
  // the count.
  await new Promise((resolve) => setTimeout(resolve, 2500));
  expect(times).toHaveLength(count);
});

test("an empty list of errors beside a payment that is done is no refusal", async () => {
  const { showForm, press, alerts, world } = await open();
  // The answer carries both an errors key and a result, so the mere presence of the key must not
  // decide.
  const data = { id: "1", type: "status-result", attributes: { success: true, description: "Thank you." } };
  const { fetch } = window;
  const ownFetch = vi
    .spyOn(window, "fetch")
    .mockImplementation(async (url, request) =>
      String(url) === `${world.url}/done` ? Response.json({ errors: [], data }) : fetch(url, request),
    );
  onTestFinished(() => void ownFetch.mockRestore());
  await showForm({ action: `${world.url}/done` });
  await press(`${FORM} .submit`);
  await vi.waitFor(() => expect(alerts()).toEqual([expect.stringContaining("Thank you.")]));
});

test("what must not be opened, and what cannot be sent, is told", async () => {
  const { showForm, press, alerts, notify, count } = await open();
  const open_ = vi.spyOn(window, "open");
  // A target that is neither the blank nor the self one, so the controller has no way to send this
  // form.
  await showForm({ target: "elsewhere" });
  await press(`${FORM} .help`);
  expect(alerts()).toEqual([expect.stringContaining("not safe")]);
  // The press on the link counts as a press even though it failed, so the submit needs a pause
  // before it.
  await pause();
  await press(`${FORM} .submit`);
  // The alerts add up over the test, and the slice leaves out the one already checked.
  expect(alerts().slice(1)).toEqual([expect.stringContaining("Nothing has been paid")]);
  await showForm({ target: "_blank", action: "data:text/html,paid" });
  await press(`${FORM} .submit`);
  notify("PW_CASHIER_SHOW_AUTO_SENDING_FORM_IFRAME_SCREEN", { formData: { action: "javascript:alert()" } });
  // One alert for the form meant for a window and one for the form meant for a frame.
  expect(alerts().slice(2)).toEqual(Array(2).fill(expect.stringContaining("not safe")));
  // No window was opened and no frame drawn, and the form that could not be sent is still before
  // the player.
  expect([open_.mock.calls, count("iframe"), count(FORM)]).toEqual([[], 0, 1]);
});
