/** What a player may do, by the numbers of the web API. It knows about eighty; these are the ones that we ask for. */
export const PermissionId = {
  CashierExchange: 114,
  Deposit: 115,
  Cashout: 116,
  Transfer: 117,
  History: 118,
  RedeemCodes: 119,
  CashoutCancel: 129,
  UserVerification: 133,
  PredefinedAvatars: 136,
  CustomAvatars: 137,
} as const;
