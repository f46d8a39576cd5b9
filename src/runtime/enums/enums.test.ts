/*
 * Checks the enum tables against their own static members, so that a code without its text or kind
 * shows up. Text enums are taken from code to text and back, widget pages and transaction states
 * must fall into one group at most, and transaction codes are looked up in both directions. The
 * page counts and the codes of no kind are written out, so a new page or such a code needs a
 * change here too.
 */
import { expect, test } from "vitest";
import type { TextEnum } from "./base-enum";
import { DepositLimitErrorCode } from "./deposit-limit-error-code";
import { MoneyTransactionPendedState } from "./money-transaction-pended-state";
import { MoneyTransactionType } from "./money-transaction-type";
import { MoneyType } from "./money-type";
import { PokerWidgetTfaPage } from "./poker-widget-tfa-page";
import { PromotionMemberState } from "./promotion-member-state";
import { PromotionRewardState } from "./promotion-reward-state";
import { PromotionState } from "./promotion-state";
import { PromotionTaskMemberState } from "./promotion-task-member-state";
import { TfaType } from "./tfa-type";
import { TransactionType } from "./transaction-type";

test.each<[new () => TextEnum, number[]]>([
  [TfaType, []],
  [DepositLimitErrorCode, [DepositLimitErrorCode.WITHDRAWAL_RESTRICTED]],
  [PromotionState, []],
  [PromotionRewardState, []],
  [PromotionMemberState, []],
  [PromotionTaskMemberState, []],
  [MoneyType, []],
])("%o: every code leads to its text and back", (Enum, withoutText) => {
  const table = new Enum();
  const codes = Object.values(Enum).filter((code): code is number => typeof code === "number");
  // Texts are keyed by code, so two names with one number would share a single text.
  expect(new Set(codes).size).toBe(codes.length);
  for (const code of codes) {
    const text = table.toString(code);
    // The first half matters most for code 0: its way back gives 0, just as an unknown text does.
    expect([text !== "", table.fromString(text)]).toEqual(withoutText.includes(code) ? [false, 0] : [true, code]);
  }
  // No table here has 70 or 3.5, and the capitals show that "tfa-sms" is matched by case.
  expect([table.toString(70), table.toString(3.5), table.fromString("TFA-SMS")]).toEqual(["", "", 0]);
});

test("each page of the two-factor widgets belongs to one method at most", () => {
  const table = new PokerWidgetTfaPage();
  const groups = (page: string) =>
    [
      table.isEnableTfaSmsPage(page) && "enable sms",
      table.isEnableTfaEmailPage(page) && "enable email",
      table.isEnableTfaGooglePage(page) && "enable google",
      table.isDisableTfaSmsPage(page) && "disable sms",
      table.isDisableTfaEmailPage(page) && "disable email",
      table.isDisableTfaGooglePage(page) && "disable google",
      table.isChangeTfaOperationsPage(page) && "operations",
    ].filter(Boolean);
  const counts: Record<string, number> = {};
  for (const page of Object.values(PokerWidgetTfaPage)) {
    // A page in two groups would be counted as, say, "enable sms,enable email", a key that the
    // expected counts lack.
    const name = groups(page).join() || "none";
    counts[name] = (counts[name] ?? 0) + 1;
  }
  expect(counts).toEqual({
    "enable sms": 3,
    "enable email": 3,
    "enable google": 3,
    "disable sms": 2,
    "disable email": 2,
    "disable google": 1,
    operations: 1,
    none: 3,
  });
  expect(groups(PokerWidgetTfaPage.OPERATIONS_PAGE)).toEqual([]);
});

test("each transaction is of one kind, and each kind can be asked for", () => {
  const table = new TransactionType();
  // 66 and 82 are listed under several kinds, so they pin the order of the table: 82 must give the
  // re-buy, not the add-on.
  const kinds = [66, 82, 84, 70, 605, 2002, 1400, 95, 51].map((code) => table.byMoneyTransactionType(code));
  expect(kinds.join(" ")).toBe(
    "tt-buy-in tt-re-buy tt-to-table tt-from-table tt-deposit tt-referrer-fee tt-other tt-other tt-other",
  );
  const { DEPOSIT, CASH_GAMES, ADD_ON, OTHER, RE_BUY_FEE } = TransactionType;
  const codes = [DEPOSIT, CASH_GAMES, ADD_ON, OTHER, RE_BUY_FEE, "constructor", "", -1].map((type) =>
    table.moneyTransactionsByTransactionType(type),
  );
  expect(codes).toEqual([[68, 605, 73, 74], [84, 70], [82], [], [], [], [], []]);

  // Collects the codes that can be reached through some kind; what is left over has to be named
  // below.
  const used = Object.values(TransactionType).flatMap((type) => table.moneyTransactionsByTransactionType(type));
  const named = Object.values(MoneyTransactionType).filter((code) => !used.includes(code));
  expect(named).toEqual([MoneyTransactionType.UNKNOWN, MoneyTransactionType.REFERRAL_PAYOUT]);
  expect([87, 68].map((code) => new MoneyTransactionType().isCashout(code))).toEqual([true, false]);
});

test("a transaction's state is one of four, or none", () => {
  const table = new MoneyTransactionPendedState();
  // States 3 and 5 belong to no group, and a state in two would show up with a "+".
  const states = [0, 1, 2, 3, 4, 9, 100, 101, 5].map((state) =>
    [
      table.isAccepted(state) && "accepted",
      table.isPended(state) && "pended",
      table.isDeclined(state) && "declined",
      table.isError(state) && "error",
    ]
      .filter(Boolean)
      .join("+"),
  );
  expect(states).toEqual(["accepted", "pended", "declined", "", "pended", "accepted", "error", "error", ""]);
});
