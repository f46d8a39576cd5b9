import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { openCashier } from "../../../../tests/open-cashier";
import { MoneyTransactionPendedState } from "../../../runtime/enums/money-transaction-pended-state";
import { Facade } from "../../../runtime/facade/facade";
import type { MoneyWebService } from "../../../webapi/services/money-web-service";

const HISTORY = "GET v2/money/transactions";
const CANCEL = "POST v2/money/transactions/71040/cancel";
const DAY = 86_400_000;

beforeEach(() => localStorage.clear());

const store = (filters: Record<string, unknown>) => {
  for (const [name, value] of Object.entries(filters)) {
    localStorage.setItem(`1.PWCashierHistory${name}`, JSON.stringify(value));
  }
};

/** Midnight, so many days ago. */
const daysAgo = (days: number) => {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() - days);
};

async function openHistory(options: Parameters<typeof openCashier>[0] = {}) {
  const cashier = await openCashier({ page: "history", ...options });
  const { world, texts, find, root } = cashier;
  const history = {
    ...cashier,
    ids: () => texts(".history-item .id"),
    /** All that was asked for, with the filter as it was meant. */
    queries: async (count = 0) =>
      (await world.getRequests(HISTORY, count)).map(({ query }) => ({
        page: query.page,
        sort: query.sort,
        filter: JSON.parse(query.filter!),
      })),
    choose: (filter: string, value: string) => userEvent.selectOptions(find(`.${filter} select`), value),
    whenAnswered: () =>
      vi.waitFor(() =>
        expect([root.querySelector(".pw-list-spinner-holder"), texts(".header-cell")[0]]).toEqual([null, "No."]),
      ),
  };
  return history;
}

test("the history opens on the deposits of the last days and remembers what else the player wants to see", async () => {
  const { whenOpen, whenAnswered, queries, choose, find, ids, root, send, signIn } = await openHistory();
  await whenOpen("history");
  await whenAnswered();
  const stamp = (date: Date) => date.toISOString().slice(0, 19).replace("T", " ");
  const period = [{ operator: ">=", value: stamp(daysAgo(30)) }];
  expect(await queries()).toEqual([
    { page: "1", sort: "-stamp", filter: { type: [68, 605, 73, 74], currency: ["EUR"], stamp: period } },
  ]);
  const filters = [...root.querySelectorAll(".filters-block :is(select, input)")];
  expect(filters.map(({ ariaLabel }) => ariaLabel)).toEqual(["Currency", "Transaction type", "Start date", "End date"]);
  await choose("transaction-type", "-1");
  await choose("money-type", "102");
  await userEvent.fill(find(".end-date input"), "2024-03-10");
  await whenAnswered();
  expect(ids()).toEqual([]);
  // The next player has not chosen anything yet.
  signIn(2);
  await vi.waitFor(async () => expect((await queries()).at(-1)?.filter.type).toEqual([68, 605, 73, 74]));
  signIn(1);
  await vi.waitFor(async () => expect((await queries()).at(-1)?.filter.type).toHaveLength(9));
  send("refresh", { widgetType: "cashier" });
  await whenOpen("history");
  expect([".start-date", ".end-date"].map((field) => find<HTMLInputElement>(`${field} input`).value)).toEqual([
    "2024-03-10",
    "2024-03-10",
  ]);
});

test.each([
  ["nothing", {}, 30, 0],
  ["an end alone", { EndDate: +daysAgo(50) }, 80, 50],
  ["a start alone", { StartDate: +daysAgo(50) }, 50, 0],
  ["what is too old", { StartDate: +daysAgo(5000), EndDate: +daysAgo(4000) }, 3650, 3650],
  ["rubbish", { StartDate: "2024-01-01", EndDate: {}, MoneyType: "EUR", TransactionType: 68 }, 30, 0],
])("a player of whom is kept %s sees the right days", async (_case, filters, first, last) => {
  store(filters);
  const { whenOpen, queries, find } = await openHistory();
  await whenOpen("history");
  const [query] = await queries(1);
  expect(query?.filter).toMatchObject({ type: [68, 605, 73, 74], currency: ["EUR"] });
  const shown = [".start-date", ".end-date"].map((field) => find<HTMLInputElement>(`${field} input`).value);
  expect(shown.map((day) => Math.round((+daysAgo(0) - +new Date(`${day}T00:00`)) / DAY))).toEqual([first, last]);
});

test("whoever chooses today as the last day sees the newest, tomorrow as well", async () => {
  store({ EndDate: +daysAgo(3) });
  const { whenOpen, whenAnswered, queries, find } = await openHistory();
  await whenOpen("history");
  await whenAnswered();
  await userEvent.fill(find(".end-date input"), daysAgo(0).toLocaleDateString("sv"));
  await whenAnswered();
  const operators = (await queries(2)).map(({ filter }) =>
    filter.stamp.map(({ operator }: { operator: string }) => operator),
  );
  expect(operators).toEqual([[">=", "<="], [">="]]);
  expect(localStorage.getItem("1.PWCashierHistoryEndDate")).toBe("null");
});

test("after midnight the day that was today can be chosen as the last one", async () => {
  const today = daysAgo(0);
  vi.useFakeTimers({ toFake: ["Date"], now: +today + DAY / 2 });
  onTestFinished(() => void vi.useRealTimers());
  store({ EndDate: +daysAgo(3) });
  const { whenOpen, whenAnswered, queries, control, find } = await openHistory();
  await whenOpen("history");
  await whenAnswered();
  vi.setSystemTime(+today + 1.5 * DAY);
  await userEvent.fill(find(".end-date input"), today.toLocaleDateString("sv"));
  await whenAnswered();
  expect((await queries(2))[1]?.filter.stamp).toHaveLength(2);
  expect(control("end-date").value).toBe(today.toLocaleDateString("sv"));
});

test("who comes back, and who has just paid elsewhere, sees what has moved since", async () => {
  const { whenOpen, whenAnswered, ids, world, queries } = await openHistory();
  await whenOpen("history");
  await whenAnswered();
  const [first, ...others] = ids();
  const { transactions } = (await world.getData()).players[1]!;
  await world.change({ players: { 1: { transactions: transactions.filter(({ id }) => `${id}` !== first) } } });
  document.dispatchEvent(new Event("visibilitychange"));
  await vi.waitFor(() => expect(ids()).toEqual(others));
  await world.change({ players: { 1: { transactions } } });
  Facade.instance().sendNotification("PokerWidgets--cashier--PW_CASHIER_PAYMENT_CONFIRMED");
  await vi.waitFor(() => expect(ids()).toEqual([first, ...others]), 3000);
  expect(await queries()).toHaveLength(3);
});

test("after a transfer the history opens once with all that has moved, and then as the player wants it", async () => {
  store({ TransactionType: "tt-deposit", MoneyType: 102, StartDate: +daysAgo(90), EndDate: +daysAgo(80) });
  const { find, press, fill, control, alerts, whenOpen, queries } = await openHistory({
    page: "transfer",
    tabs: ["history", "transfer"],
  });
  const open = async (page: "history" | "transfer") => {
    await userEvent.click(find(`.cashier-tab.${page}`));
    await whenOpen(page);
  };
  await whenOpen("transfer");
  await vi.waitFor(() => expect(control("nick").disabled).toBe(false));
  await fill("nick", "monsoon");
  await fill("amount", "5");
  await press(".transfer-button");
  await vi.waitFor(() => expect(alerts()).toHaveLength(1));
  await open("history");
  // Once more, because the web API may not have written it down at once.
  const [all, again] = await queries(2);
  expect([all?.filter.type.length, all?.filter.currency.length > 1, all?.filter.stamp.length]).toEqual([9, true, 1]);
  expect(again).toEqual(all);
  await open("transfer");
  await open("history");
  const [, , chosen] = await queries(3);
  expect(chosen?.filter).toMatchObject({ type: [68, 605, 73, 74], stamp: [{}, {}] });
  expect(chosen?.filter.currency).toHaveLength(1);
});

test("after a lost answer the history shows whatever has moved of late", async () => {
  store({ TransactionType: "tt-rakeback", MoneyType: 102, StartDate: +daysAgo(90), EndDate: +daysAgo(80) });
  const { find, press, control, fill, world, texts, alerts, whenOpen, whenAnswered, queries } = await openHistory({
    page: "transfer",
    tabs: ["history", "transfer"],
  });
  await whenOpen("transfer");
  await vi.waitFor(() => expect(control("nick").disabled).toBe(false));
  await fill("nick", "monsoon");
  await fill("amount", "5");
  await world.setTroubles({ kind: "broken", request: "POST v2/money/transfer" });
  await press(".transfer-button");
  await vi.waitFor(() => find(".poker-widget-screen-error"));
  expect(alerts()).toEqual([expect.stringContaining(texts(".screen-error-message")[0]!)]);
  await press(".way-out-button");
  await whenOpen("history");
  await whenAnswered();
  const [query] = await queries();
  expect([query?.filter.type.length, query?.filter.currency.length > 1, query?.filter.stamp.length]).toEqual([
    9,
    true,
    1,
  ]);
  expect(texts(".history-item:first-child .value")).toEqual(["-5 €"]);
});

test("heads sort the page that is shown, and other choices begin with the first one", async () => {
  store({ TransactionType: "-1", StartDate: 0 });
  const { whenOpen, whenAnswered, queries, find, choose, texts } = await openHistory();
  await whenOpen("history");
  await whenAnswered();
  await userEvent.click(find(".pg-num:not(.active)"));
  await whenAnswered();
  for (const head of ["value", "value", "value", "comment", "action"]) {
    await userEvent.click(find(`.header-cell.${head}`));
  }
  expect(texts(".header-cell.asc")).toEqual(["Comment"]);
  await choose("transaction-type", "tt-cashout");
  await userEvent.dblClick(find(".header-cell.id"));
  const asked = (await queries(9)).map(({ page, sort }) => `${page} ${sort}`);
  expect(asked).toEqual([
    ...["1 -stamp", "2 -stamp", "2 value", "2 -value", "2 -stamp", "2 paramNotes", "1 paramNotes"],
    ...["1 id", "1 -id"],
  ]);
});

test("the order that an operator has set holds from the first visit on", async () => {
  const params = { historyDefaultSortField: "value", historyDefaultSortOrder: "sort-ascending" };
  const { whenOpen, queries, texts } = await openHistory({ params });
  await whenOpen("history");
  expect((await queries(1)).map(({ sort }) => sort)).toEqual(["value"]);
  expect(texts(".header-cell.asc")).toEqual(["Amount"]);
});

test("the rows of the newest choice stay, whatever becomes of the earlier ones", async () => {
  const { whenOpen, whenAnswered, queries, choose, world, texts, root } = await openHistory();
  await whenOpen("history");
  await whenAnswered();
  await world.setTroubles({ kind: "held", request: HISTORY });
  await choose("transaction-type", "tt-rakeback");
  await queries(2);
  await world.setTroubles({ kind: "error", request: HISTORY, delay: 800 });
  await choose("transaction-type", "tt-transfer");
  await queries(3);
  await world.setTroubles();
  await choose("transaction-type", "tt-cashout");
  const expectNewest = () => expect(new Set(texts(".history-item .type"))).toEqual(new Set(["Cash-out"]));
  await vi.waitFor(expectNewest);
  await world.release();
  await new Promise((resolve) => setTimeout(resolve, 900));
  expectNewest();
  expect(root.querySelector(".poker-widget-screen-error")).toBeNull();
});

test("a list that cannot be had can be asked for again, and one without paging data is the only page", async () => {
  const { whenOpen, press, find, world, texts } = await openHistory({ trouble: { kind: "error", request: HISTORY } });
  await vi.waitFor(() => expect(find(".pw-cashier-history .poker-widget-screen-error")).toBeTruthy());
  expect(document.querySelector(".pw-list-spinner-holder")).toBeNull();
  await world.setTroubles();
  const parser = Facade.instance().getParam("paymentsDataParser") as {
    parseHistoryResultData(document: object): object;
  };
  const { parseHistoryResultData } = parser;
  vi.spyOn(parser, "parseHistoryResultData").mockImplementation(function (this: typeof parser, document) {
    return parseHistoryResultData.call(this, { ...document, meta: undefined });
  });
  await press(".refresh-widget-button");
  await whenOpen("history");
  await vi.waitFor(() => expect(texts(".history-item")).not.toEqual([]));
  expect(texts(".pg-num")).toEqual(["1"]);
});

test("a cash-out is taken back once, however hurried the player, and its row keeps what the answer leaves out", async () => {
  store({ TransactionType: "tt-cashout" });
  const { whenOpen, whenAnswered, find, world, sent, send, texts, alerts } = await openHistory();
  await whenOpen("history");
  await whenAnswered();
  const questions = () => sent.filter((command) => command.startsWith("poker://show-confirm"));
  const row = () => texts(".history-item:first-child .cell");
  const before = row();
  await userEvent.dblClick(find(".history-icon-action.cancel"));
  await userEvent.keyboard("{Enter}{Enter}");
  expect(questions()).toHaveLength(1);
  // A client that is slow to show the question is asked for another one.
  await new Promise((resolve) => setTimeout(resolve, 350));
  await userEvent.click(find(".history-icon-action.cancel"));
  expect(questions()).toHaveLength(2);
  send("confirm", { value: 1 });
  send("confirm", { value: 1 });
  await vi.waitFor(() => expect(row()[3]).toBe("Declined"));
  expect(row()).toEqual([...before.slice(0, 3), "Declined", ...before.slice(4)]);
  expect([await world.getRequests(CANCEL), alerts()]).toMatchObject([[{ fields: {} }], []]);
  await vi.waitFor(() => expect(find(".poker-root > [role=status]").textContent).toBe("Done"));
});

test("a cash-out whose answer is lost is shown as it is now", async () => {
  store({ TransactionType: "tt-cashout" });
  const { whenOpen, whenAnswered, find, world, send, texts, alerts } = await openHistory();
  await whenOpen("history");
  await whenAnswered();
  await world.setTroubles({ kind: "broken", request: CANCEL });
  await userEvent.click(find(".history-icon-action.cancel"));
  send("confirm", { value: 1 });
  await vi.waitFor(() => expect(texts(".history-item:first-child .status")).toEqual(["Declined"]));
  expect(alerts()).toHaveLength(1);
  // Nobody knows what is done.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(texts(".poker-root > [role=status]")).not.toContain("Done");
});

test("a cash-out that the web API only says to have taken back is shown as it is now", async () => {
  store({ TransactionType: "tt-cashout" });
  const { whenOpen, whenAnswered, find, send, texts } = await openHistory();
  await whenOpen("history");
  await whenAnswered();
  const service = Facade.instance().getParam("PokerWidgets--moneyWebService") as MoneyWebService;
  const cancelTransaction = service.cancelTransaction.bind(service);
  service.cancelTransaction = async (id) => ({ ...(await cancelTransaction(id)), included: undefined });
  await userEvent.click(find(".history-icon-action.cancel"));
  send("confirm", { value: 1 });
  await vi.waitFor(() => expect(texts(".history-item:first-child .status")).toEqual(["Declined"]), 3000);
});

test("the details tell what has become of a transaction, and close without the cashier", async () => {
  store({ TransactionType: "tt-transfer" });
  const { whenOpen, whenAnswered, find, texts, heard, root, send, world } = await openHistory();
  await whenOpen("history");
  await whenAnswered();
  await userEvent.click(find(".history-icon-action.view"));
  await vi.waitFor(() =>
    expect(texts(".PokerWidgetsTransactionViewContainer__pair")).toEqual(
      expect.arrayContaining(["Type:Transfer", "From:monsoon", "To:river", "Comment:Thanks for the lift"]),
    ),
  );
  const transactions = (await world.getData()).players[1]!.transactions;
  const pended = MoneyTransactionPendedState.DECLINED;
  await world.change({ players: { 1: { transactions: transactions.map((one) => ({ ...one, pended })) } } });
  send("update-tickets", { widgetType: "cashier" });
  await vi.waitFor(() => expect(texts(".PokerWidgetsTransactionViewContainer__pair")).toContain("Status:Declined"));
  await userEvent.keyboard("{Escape}");
  await vi.waitFor(() => expect(root.querySelector(".PokerWidgetsTransactionViewContainer")).toBeNull());
  expect(heard()).not.toContain("poker://on-close");
});

test("on a phone rows open, and nothing is asked before the player comes to see them", async () => {
  Facade.instance().registerParam("PokerWidgets--design", "phone", 9);
  const { whenOpen, find, texts, world, root, choose, hear, send } = await openHistory({ page: "status" });
  await hear("analytics-send/?key=screenview");
  expect(await world.getRequests(HISTORY)).toEqual([]);
  send("change-page", { widgetType: "cashier", data: { page: "history" } });
  await whenOpen("history");
  await vi.waitFor(() => expect(texts(".accordion-item-button-text")).toContain("Deposit"));
  expect(texts(".accordion-item-button-status")).toEqual(expect.arrayContaining(["Completed", "Declined"]));
  (find(".filter-visibility-button") as HTMLElement).focus();
  await userEvent.keyboard("{Tab}{Enter}");
  await vi.waitFor(() => expect(texts(".expanded .field-label")).toHaveLength(5));
  await userEvent.keyboard("{Enter}");
  await vi.waitFor(() => expect(root.querySelector(".expanded")).toBeNull());
  await userEvent.dblClick(find(".accordion-item-button"));
  expect(texts(".expanded .field-label")).toEqual(["No.", "Date", "Status", "Amount", "Comment"]);
  expect(root.querySelector(".filters-block")).toBeNull();
  await userEvent.click(find(".filter-visibility-button"));
  await choose("column-filter", "value");
  await vi.waitFor(() => expect(texts(".accordion-item-button-text")[0]).toBe("1.400 €"));
});
