import { expect, test } from "vitest";
import type { TextEnum } from "./base-enum";
import { DepositLimitErrorCode } from "./deposit-limit-error-code";
import { PokerWidgetTfaPage } from "./poker-widget-tfa-page";
import { PromotionMemberState } from "./promotion-member-state";
import { PromotionRewardState } from "./promotion-reward-state";
import { PromotionState } from "./promotion-state";
import { TfaType } from "./tfa-type";

test.each<[new () => TextEnum, number[]]>([
  [TfaType, []],
  [DepositLimitErrorCode, [DepositLimitErrorCode.WITHDRAWAL_RESTRICTED]],
  [PromotionState, []],
  [PromotionRewardState, []],
  [PromotionMemberState, []],
])("%o: every code leads to its text and back", (Enum, withoutText) => {
  const table = new Enum();
  const codes = Object.values(Enum).filter((code): code is number => typeof code === "number");
  expect(new Set(codes).size).toBe(codes.length);
  for (const code of codes) {
    const text = table.toString(code);
    expect([text !== "", table.fromString(text)]).toEqual(withoutText.includes(code) ? [false, 0] : [true, code]);
  }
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
