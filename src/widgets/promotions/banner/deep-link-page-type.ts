/** The pages of the native client that a banner can open. */
export const DeepLinkPageType = {
  SHOW_PROMO: "showPromo",
  SHOW_TABLES: "showTables",
  DEEP_LINK_PAGE_TYPE_3: "deepLinkPageType3",
  SHOW_TOURNAMENTS: "showTournaments",
  SHOW_SNG: "showSnG",
  SHOW_SPINS: "showSpins",
  SHOW_CASINO: "showCasino",
  SHOW_SPORTSBOOK: "showSportsbook",
  SHOW_CASHIER: "showCashier",
  OPEN_TABLE: "openTable",
  OPEN_TOURNAMENT: "openTournament",
  OPEN_PROMO_ITEM: "openPromoItem",
} as const;
