/** What a second factor can protect, by the names that the web API and the texts have for it. */
export const TfaOperation = {
  LOGIN: "login",
  WITHDRAWAL: "withdrawal",
  CHANGE_EMAIL: "change-email",
  TRANSFER_P2P: "transfer-p2p",
  CHANGE_PASSWORD: "change-password",
  LOGIN_BACK_OFFICE: "login-back-office",
  LOGIN_AFFILIATE: "login-affiliate",
} as const;

export type TfaOperation = (typeof TfaOperation)[keyof typeof TfaOperation];

/** Whether each operation asks for a code. A site need not have them all. */
export type TfaOperations = Readonly<{ [Name in TfaOperation]?: boolean }>;

/** The fields of a change, in the order in which the web API wants them. */
export const OPERATION_FIELDS = {
  login: TfaOperation.LOGIN,
  changeEmail: TfaOperation.CHANGE_EMAIL,
  withdrawal: TfaOperation.WITHDRAWAL,
  transferP2P: TfaOperation.TRANSFER_P2P,
  loginBackOffice: TfaOperation.LOGIN_BACK_OFFICE,
  loginAffiliate: TfaOperation.LOGIN_AFFILIATE,
  changePassword: TfaOperation.CHANGE_PASSWORD,
};

/** What is sent to store these choices. */
export const toFields = (operations: TfaOperations): Record<string, boolean> =>
  Object.fromEntries(Object.entries(OPERATION_FIELDS).map(([field, name]) => [field, operations[name] ?? false]));

/** Whether any operation of the account's is chosen otherwise. */
export const isChanged = (account: TfaOperations | null | undefined, chosen: TfaOperations): boolean =>
  Object.entries(account ?? {}).some(([name, value]) => Boolean(chosen[name as TfaOperation]) !== Boolean(value));

/** What differs between the account as the player has seen it and their choices, done to the account as it is now. */
export const applyChoices = (seen: TfaOperations | null, chosen: TfaOperations, now: TfaOperations): TfaOperations => ({
  ...now,
  ...Object.fromEntries(Object.entries(chosen).filter(([name, value]) => value !== seen?.[name as TfaOperation])),
});
