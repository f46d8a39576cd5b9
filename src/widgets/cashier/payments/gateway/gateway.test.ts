import { expect, test, vi } from "vitest";
import type { Trouble } from "../../../../../playground/web-api/troubles";
import { openCashier } from "../../../../../tests/open-cashier";
import { Facade } from "../../../../runtime/facade/facade";

const SCOPE = "PokerWidgets--cashier";
const notify = (name: string, data?: unknown) => Facade.instance().sendNotification(`${SCOPE}--${name}`, data);

/** A tap that comes sooner is the second half of a double tap. */
const pause = () => new Promise((resolve) => setTimeout(resolve, 320));

/** The player has one of the gateway's methods before them. */
async function openGateway(name: string) {
  const id = `bambora-${name}`;
  const params = { defaultDepositMethodId: id, openDepositInIFrame: false };
  const session = await openCashier({ page: "deposit", tabs: ["deposit", "cashout"], params });
  const { world, send, alerts } = session;
  const getMethod = () => Facade.instance().getModel(`${SCOPE}--POKER_WIDGET_BAMBORA_PAYMENT_MODEL`)?.getData();
  const whenReady = () => vi.waitFor(() => expect(getMethod()).toMatchObject({ method: name, ready: true }), 3000);
  await whenReady();
  notify("CASHIER_DEPOSIT_PAYMENT_SHOWN");
  return {
    ...session,
    getMethod,
    whenReady,
    /** When nobody knows what was paid, nothing more can be sent from the same form. */
    startAnew: () => {
      send("refresh", { widgetType: "cashier" });
      return whenReady();
    },
    enter: (fields: Record<string, unknown>, [currency, billCurrency] = ["EUR", "EUR"]) => {
      notify("CASHIER_DEPOSIT_PAYMENT_CHANGE_CURRENT_CURRENCY", currency);
      notify("PW_CASHIER_DEPOSIT_PAYMENT_CHANGE_BILL_CURRENCY", billCurrency);
      for (const [key, value] of Object.entries(fields)) {
        const change = { paymentMethodId: id, key: `${id}/${key}`, value };
        notify(`PW_CASHIER_DEPOSIT_PAYMENT_${key === "amount" ? "AMOUNT" : "FIELD_VALUE"}_CHANGE`, change);
      }
    },
    /** As a player in a hurry does: twice. */
    pay: () => {
      send("ok", { widgetType: "cashier" });
      send("ok", { widgetType: "cashier" });
    },
    lastAlert: async (count: number) => {
      await vi.waitFor(() => expect(alerts()).toHaveLength(count), 3000);
      return decodeURIComponent(alerts().at(-1)!).split("/")[3];
    },
    received: async () => (await world.getPayments()).map(({ fields }) => fields),
  };
}

const process = (name: string) => `providers/gateway/api/${name}/deposit/process`;

test("a payment is made once, and told as what the gateway has made of it", async () => {
  const { enter, pay, lastAlert, received, startAnew, world } = await openGateway("muchbetter");
  const cases: [amount: string, text: string, trouble?: Trouble][] = [
    ["20", "Your deposit has been made: 20 EUR."],
    ["11", "Your deposit has not been made. The provider is closed for today."],
    ["12", "It is not known whether this was paid."],
    ["13", "Your deposit has been made."],
    ["14", "Your deposit has been made."],
    ["15", "Something unheard of is missing."],
    ["21", "It is not known whether this was paid.", { kind: "broken", request: process("muchbetter") }],
    ["22", "It is not known whether this was paid.", { kind: "cut", request: process("muchbetter") }],
    ["23", "It is not known whether this was paid.", { kind: "error", request: process("muchbetter") }],
  ];
  for (const [index, [amount, text, trouble]] of cases.entries()) {
    await world.setTroubles(...(trouble ? [trouble] : []));
    enter({ amount, phoneNumber: "+49 (30) 12" });
    pay();
    expect(await lastAlert(index + 1)).toContain(text);
    if (text.includes("not known")) {
      await startAnew();
    }
    await pause();
  }
  const amounts = (await received()).map(({ amount }) => amount);
  expect(amounts).toEqual(cases.map(([amount]) => amount).slice(0, -1));
});
