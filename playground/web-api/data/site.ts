export const levels = [
  { id: 1, name: "Bronze", level: 1, amountTo: 1_000 },
  { id: 2, name: "Silver", level: 2, amountTo: 5_000 },
  { id: 3, name: "Gold", level: 3, amountTo: 25_000 },
];

export const lobbyOptions = {
  money: {},
  customOptions: { termsUseUrl: "https://example.com/terms" } as Record<string, string>,
  other: { userActivationType: "", requireAccountActivation: false },
  connection: { clientTrustedHosts: ["example.com"] },
};

export const bonusCodes = [
  { code: 1001, name: "WELCOME", affiliateId: 1, affiliateName: "Poker school" },
  { code: 1002, name: "FRIENDS", affiliateId: 2, affiliateName: "Card club" },
];
