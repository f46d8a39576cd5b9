export const levels = [
  { id: 1, name: "Bronze", level: 1, amountTo: 1_000 },
  { id: 2, name: "Silver", level: 2, amountTo: 5_000 },
  { id: 3, name: "Gold", level: 3, amountTo: 25_000 },
];

export const lobbyOptions = {
  money: {},
  customOptions: {
    termsUseUrl: "https://example.com/terms",
    depositUrl: "{site}/deposit",
    withdrawalUrl: "{site}/cash-out",
    historyUrl: "{site}/history",
    zendeskWebWidgetKey: "zendesk-of-the-site",
    // Nothing says that a key can stand in an address as it is.
    freshdeskWebWidgetKey: "47/help&$& more",
    facebookChatWebWidgetKey: "104000000000022",
    livechatWebWidgetKey: "9000022",
  } as Record<string, string>,
  other: { userActivationType: "", requireAccountActivation: false },
  connection: { clientTrustedHosts: ["example.com"] },
};

export const bonusCodes = [
  { code: 1001, name: "WELCOME", affiliateId: 1, affiliateName: "Poker school" },
  { code: 1002, name: "FRIENDS", affiliateId: 2, affiliateName: "Card club" },
];

/** What players may send to one another, in dollars. */
export const transfers = { minimum: 1, maximum: 500, daily: 800, weekly: 2_000, monthly: 5_000, feePercent: 2 };

/** The codes that players redeem, with the promotions that each of them joins. */
export const joinCodes: Record<string, { isUsedUp?: boolean; promotions: { id: number; name: string }[] }> = {
  LUCKY: { promotions: [{ id: 11, name: "Lucky Sunday" }] },
  DOUBLE: {
    promotions: [
      { id: 12, name: "Double points" },
      { id: 13, name: "Double rakeback" },
    ],
  },
  WINTER: { isUsedUp: true, promotions: [{ id: 14, name: "Winter race" }] },
};
