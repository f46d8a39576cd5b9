/*
 * Feeds small hand-made answers to the parsers and compares the results. Beyond the plain fields,
 * it pins down shared habits: a lone resource reads like a list, missing data gives usual values,
 * texts become numbers and flags, and an id comes from the attributes or from the resource,
 * depending on the reader. Several parsers are shared by the tests, and a helper is registered
 * before each.
 */
import { beforeEach, expect, test } from "vitest";
import { ApiError } from "../../runtime/errors";
import { Facade } from "../../runtime/facade/facade";
import { HelperModel } from "../../runtime/helper/helper-model";
import { createCurrencyInfoData } from "../../runtime/records/currency-info-data";
import { type ApiDocument, hasResources } from "../json-api";
import { AffiliateBonusCodesDataParser } from "./affiliate-bonus-codes-data-parser";
import { AvatarsDataParser } from "./avatars-data-parser";
import { BannersDataParser } from "./banners-data-parser";
import { CasinoDataParser } from "./casino-data-parser";
import { ClubsDataParser } from "./clubs-data-parser";
import { CountriesDataParser } from "./countries-data-parser";
import { CurrenciesDataParser } from "./currencies-data-parser";
import { LevelsDataParser } from "./levels-data-parser";
import { LobbyDataParser } from "./lobby-data-parser";
import { TfaDataParser } from "./tfa-data-parser";
import { TournamentDataParser } from "./tournament-data-parser";
import { UsersDataParser } from "./users-data-parser";

const resource = (type: string, id: string, attributes?: object) => ({ type, id, attributes });

const currencies = new CurrenciesDataParser();
const users = new UsersDataParser();
const avatars = new AvatarsDataParser();
const clubs = new ClubsDataParser();
const casino = new CasinoDataParser();

// The shared parsers are built before this runs, so their constructors must get by without the
// helper.
beforeEach(() => Facade.instance().registerParam("helperModel", new HelperModel()));

test("an answer without any attributes is as good as none, and one beside others does no harm", () => {
  // Empty attributes still count as something said; only a resource without any counts as none.
  const [whole, bare] = [resource("country", "1", {}), resource("country", "2")];
  const answers = [whole, [whole, whole], [whole, bare], [], [null], bare];
  expect(answers.map((data) => hasResources({ data } as ApiDocument))).toEqual([true, true, true, false, false, false]);
});

test("an answer is read by its first resource, and its first error is told", () => {
  const parser = new TfaDataParser();
  const type = resource("tfa-type", "1", { type: 83 });
  // A lone resource and a list must read alike: 83 comes first, so 69 is never told.
  for (const data of [type, [type, resource("tfa-type", "2", { type: 69 })]]) {
    expect(parser.parseTfaTypeData({ data })).toEqual({ type: 83 });
  }
  expect([{}, { data: [] }, { data: null }].map((document) => parser.parseTfaTypeData(document))).toEqual([{}, {}, {}]);

  expect([undefined, {}, { errors: [] }].map((document) => parser.parseAndThrowErrors(document))).toEqual([
    false,
    false,
    false,
  ]);
  // The detail becomes the message, not the empty title, and the second error stays untold.
  const missing: ApiDocument = { errors: [{ status: 404, title: "", detail: "No such avatar" }, { title: "Second" }] };
  expect(() => avatars.parseDefaultAvatarData(missing)).toThrow(new ApiError("No such avatar", 404));
  expect(() => clubs.parseClubLogoData(missing)).toThrow("No such avatar");
});

test("currencies have all their fields, whatever the server calls them", () => {
  // The server's names allowPointToPoint and useForCasino must end up as allowP2P and useCasino,
  // the text "2" as a number, and the unknown colour nowhere.
  const attributes = { isoCode: "EUR", allowPointToPoint: true, useForCasino: true, precision: "2", colour: "blue" };
  const euro = { ...createCurrencyInfoData(), id: 7, isoCode: "EUR", allowP2P: true, useCasino: true, precision: 2 };
  const data = [resource("currency", "7", attributes), resource("currency", "8", { id: 9, allowP2P: false })];
  expect(currencies.parseCurrenciesData({ data })).toEqual([euro, { ...createCurrencyInfoData(), id: 9 }]);
  // Rate 4 has no value and is left out; rate 3 names no precision and gets 0.
  expect(
    currencies.parseExchangeRatesData({
      data: [resource("rate", "3", { exchangeRate: "108" }), resource("rate", "4", { exchangeRate: null })],
    }),
  ).toEqual([{ id: 3, exchangeRate: 108, precision: 0 }]);
});

test("an id may stand on either side of the attributes; what is asked for by its own id keeps that", () => {
  // The exchange rate is there because resources without one would be dropped from the rates, and
  // the lists could not be compared.
  const [bare, whole] = [{}, { id: "8" }].map((id) => resource("any", "7", { exchangeRate: 1, ...id }));
  // In order: an id beside the attributes only, two that differ, and one among the attributes
  // only.
  const data = [bare!, whole!, { ...whole!, id: undefined as never }];
  const country = resource("country", "7", { countryId: 9 });
  // Some parsers keep ids as texts and others make them numbers, so both are compared as numbers.
  const getIds = (list: { id?: unknown }[]) => list.map(({ id }) => Number(id));
  // Here the attributes win, so the second resource is 8; the country's countryId 9 also goes
  // before its own id 7.
  const ofAttributes = [
    new CountriesDataParser().parseCountriesData({ data: [...data, country] }),
    currencies.parseCurrenciesData({ data }),
    new LevelsDataParser().parseLevels({ data }),
    avatars.parseAvatarPresetsData({ data }),
  ];
  expect(ofAttributes.map(getIds)).toEqual([[7, 8, 8, 9], ...Array(3).fill([7, 8, 8])]);
  expect(users.parseUserDetailsData({ data: whole }).id).toBe(8);
  // Here the resource's own id wins: the second stays 7, and only the third, which has none, takes
  // the 8.
  const ofResources = [
    casino.parseGameListData({ data }).list,
    currencies.parseExchangeRatesData({ data }),
    avatars.parseMyAvatarsData({ data }),
    users.parseReferralCampaignsData({ data }),
    users.parseInvitationsData({ data }).list,
    users.parseReferralData({ data }).list,
    new TournamentDataParser().parseSpinWinnersData({ data }).data,
  ];
  expect(ofResources.map(getIds)).toEqual(Array(7).fill([7, 7, 8]));
  // The default avatar follows its own id, though presets, read by the same parser, follow the
  // attributes.
  expect(avatars.parseDefaultAvatarData({ data: whole }).id).toBe(7);
  expect(new BannersDataParser().parseBannerPlaceInfoData({ data }).list).toEqual(["7", "7", "8"]);
});

test("what protects an account, and who is verified, is known also where flags are texts", () => {
  const tfa = new TfaDataParser();
  // As plain truth values the texts "false" and "0" would both be true, so a player would pass for
  // verified.
  const data = resource("any", "1", { login: "false", isValid: 1, verified: "0", verifyRequest: "true" });
  expect(tfa.parseTfaOperationsData({ data }).login).toBe(false);
  expect(tfa.parseCheckTfaCodeData({ data }).isValid).toBe(true);
  expect(users.parseUserDetailsData({ data })).toMatchObject({ verified: false, verifyRequest: true });
});

test("limits of transfers belong to the currencies that can be sent", () => {
  const limits = { daily: 5, weekly: 6, monthly: 7, limit: 4, type: 1 };
  // GBP cannot be sent, and "__proto__" is a name that plain objects inherit; neither may get an
  // entry.
  const document: ApiDocument = {
    data: resource("transfer", "1", {
      currencies: ["EUR", "USD"],
      minAmount: { EUR: "100", USD: null },
      fee: { percent: 2 },
    }),
    included: ["EUR", "GBP", "__proto__"].map((currency) =>
      resource("transfer-auto-limits", currency, { currency, ...limits }),
    ),
  };
  const info = { fee: { percent: 2 } };
  expect(currencies.parseTransferInfoData(document)).toEqual({
    EUR: { ...info, minAmount: 100, autoLimits: limits },
    USD: info,
  });
  // A write through "__proto__" would show up on any new object.
  expect("autoLimits" in {}).toBe(false);
});

test("a balance adds up what the player owns, also where amounts are texts", () => {
  // The second balance names no currency and has to vanish; amounts missing from the others become
  // 0.
  const data = [
    resource("balance", "1", { currency: "EUR", available: "10", inPlay: "5" }),
    resource("balance", "2"),
    resource("balance", "3", { currency: "USD", available: 1, bonus: 3 }),
  ];
  // The total is available plus inPlay, 10 + 5 = 15, where joined texts would give "105". A bonus
  // stays out of it: 1, not 4, for USD.
  expect(users.parseBalanceData({ data })).toEqual({
    list: ["EUR", "USD"],
    info: {
      EUR: { available: 10, inPlay: 5, bonus: 0, total: 15 },
      USD: { available: 1, inPlay: 0, bonus: 3, total: 1 },
    },
  });
});

test("a player's details hold what came with them, and nothing else", () => {
  const player = resource("player", "5", { nick: "ann", registerStamp: "2024-01-05 08:03:02" });
  // The stamp is read in local time, and month 0 is January.
  const details = { id: 5, nick: "ann", registerStamp: new Date(2024, 0, 5, 8, 3, 2) };
  // A club is not among the included types that are read, so it must leave no field.
  expect(users.parseUserDetailsData({ data: player, included: [resource("club", "1")] })).toEqual(details);
  const included = [
    resource("group-activity", "1", { activity: 4 }),
    resource("promotion", "12", { name: "Spring" }),
    resource("rakeback-info", "1", { currency: "EUR", percent: 20 }),
    resource("affiliate-profit-unpaid", "1", { currency: "EUR", unpaidProfit: "5", unpaidCasinoProfit: 6 }),
  ];
  // Currencies become keys and leave their entries. The unpaid profits add up to 5 + 6 = 11, while
  // a promotion keeps its id as a text.
  expect(users.parseUserDetailsData({ data: player, included })).toEqual({
    ...details,
    groupActivities: [{ activity: 4 }],
    promotions: [{ id: "12", name: "Spring" }],
    rakebackInfo: { EUR: { percent: 20 } },
    affiliateProfitUnpaid: { EUR: { unpaidProfit: 5, unpaidCasinoProfit: 6, totalUnpaidProfit: 11 } },
  });
});

test("the referral programme is read", () => {
  const campaign = { name: "Friends", url: "https://a.com/f", referralCode: "F1" };
  const data = [resource("campaign", "4", campaign), resource("campaign", "5")];
  expect(users.parseReferralCampaignsData({ data })).toEqual([{ id: 4, ...campaign }]);

  const invite = { campaignId: "4", campaignName: "Friends", referralCode: "F1", url: "https://a.com/f" };
  expect(users.parseInviteInfoData({ data: resource("invite", "1", invite) })).toEqual({ ...invite, campaignId: 4 });
  expect(users.parseInviteInfoData({ data: resource("invite", "1") })).toEqual({});

  const invitation = { nick: "bob", status: "2", inviteCreatedDate: "2024-01-05 08:03:02" };
  const pageInfo = { pageCount: 3 };
  expect(users.parseInvitationsData({ data: [resource("invitation", "9", invitation)], meta: pageInfo })).toEqual({
    list: [{ nick: "bob", id: 9, status: 2, inviteCreatedDate: new Date(2024, 0, 5, 8, 3, 2) }],
    pageInfo,
  });
  // Type and value become numbers, while id and percent stay texts.
  const payout = { type: "2002", value: "120", percent: "10" };
  expect(users.parseReferralData({ data: [resource("money-transaction", "7", payout)], meta: pageInfo })).toEqual({
    list: [{ id: "7", type: 2002, value: 120, percent: "10" }],
    pageInfo,
  });
});

test("avatars and club logos are read, with what became of an upload", () => {
  const face = resource("avatar", "15", { url: "/15.png", selected: true });
  // Avatar 16 has no attributes and is skipped; avatarId is taken from id, as none was sent.
  expect(avatars.parseAvatarPresetsData({ data: [face, resource("avatar", "16")] })).toEqual([
    { id: 15, avatarId: 15, url: "/15.png", selected: true },
  ]);
  expect(avatars.parseMyAvatarsData({ data: [face] })).toEqual([{ id: 15, url: "/15.png", selected: true }]);
  expect(avatars.parseDefaultAvatarData({ data: [face] })).toEqual({ id: 15, url: "/15.png" });
  expect(() => avatars.parseDefaultAvatarData({ data: [] })).toThrow(TypeError);

  const limits = { uploadLimit: 5, remainingUploadLimit: 4 };
  const included = [
    resource("user-avatars-state", "1", { hasNotApprovedAvatar: true, ...limits }),
    resource("logo-status", "1", { hasNotApprovedLogo: false, ...limits }),
  ];
  // Both parsers get the same answer, and each must pick the included resource of its own type.
  const uploads = (document: ApiDocument) => [
    avatars.parseUploadMyAvatarData(document),
    clubs.parseUploadClubLogoData(document),
  ];
  expect(uploads({ data: face })).toEqual([{ url: "/15.png" }, { url: "/15.png" }]);
  // The flags hasNotApprovedAvatar and hasNotApprovedLogo both come out as hasNotApproved.
  expect(uploads({ data: [face], included })).toEqual([
    { url: "/15.png", status: { hasNotApproved: true, ...limits } },
    { url: "/15.png", status: { hasNotApproved: false, ...limits } },
  ]);
});

test("casino games, categories and providers are read", () => {
  const flags = { isNew: 1, isFavorite: "0", hasDemo: "true" };
  // Numbers stand where texts are wanted, and null must become an empty title, not the text
  // "null".
  const odd = { title: null, provider: 7, providerGameId: 8, categories: [9], ...flags };
  const game = { id: "31", title: "", provider: "7", providerGameId: "8", categories: ["9"] };
  expect(casino.parseGameListData({ data: [resource("game", 31 as never, odd), resource("game", "32")] })).toEqual({
    list: [
      { ...game, isNew: true, isFavorite: false, hasDemo: true },
      expect.objectContaining({ id: "32", title: "", categories: [] }),
    ],
  });
  // Number("no") is NaN and so not hidden; "0" is not hidden either, although a text that is not
  // empty counts as true.
  const hidden = ["1", "0", undefined, "no", 1].map((isHidden) =>
    resource("category", "1", { alias: "slots", name: "Slots", isActive: 1, isHidden }),
  );
  const categories = casino.parseCategoryListData({ data: hidden });
  expect(categories.map(({ isHidden }) => isHidden)).toEqual([true, false, false, false, true]);
  expect(categories[1]).toEqual({
    key: "slots",
    name: "Slots",
    isActive: true,
    isSystem: false,
    isHidden: false,
    openFirstGame: false,
  });
  // Providers go by their code, not their id, and the list is not sorted: zed stays before ann.
  const data = [resource("provider", "1", { code: "zed", name: "Zed" }), resource("provider", "2", { code: "ann" })];
  expect(casino.parseProvidersListData({ data })).toEqual({
    list: ["zed", "ann"],
    info: { zed: { code: "zed", name: "Zed", isHidden: false }, ann: { code: "ann", isHidden: false } },
  });
  expect(casino.parseSettingsData({ data: resource("settings", "1", { allowedUsers: ["7"] }) })).toEqual({
    settings: { allowedUsers: [7], maintenanceMode: false },
  });
});

test("countries, bonus codes, levels, winners and the site's settings are read", () => {
  const country = new CountriesDataParser().parseCountriesData({ data: [resource("country", "1", { countryId: 5 })] });
  expect(country).toMatchObject([{ id: 5, name: "" }]);
  // A numeric code stays a number, and the resource's id "1" is not used.
  const code = new AffiliateBonusCodesDataParser().parseBonusCodesData({ data: [resource("code", "1", { code: 12 })] });
  expect(code).toEqual([{ code: 12, name: "", id: 0, affiliateName: "" }]);
  expect(new LevelsDataParser().parseLevels({ data: [resource("level", "3", { name: "Gold" })] })).toEqual([
    { id: 3, name: "Gold" },
  ]);
  const page = { links: { next: "/2" }, meta: { pageCount: 2 } };
  const winners = { data: [resource("spin-winner", "8", { nick: "ann" })], ...page };
  expect(new TournamentDataParser().parseSpinWinnersData(winners)).toEqual({
    data: [{ id: "8", type: "spin-winner", nick: "ann", buyIn: 0, entryFee: 0 }],
    ...page,
  });
  // A 0 counts as not set and becomes null, while 2 is kept.
  const lobby = resource("lobby", "1", { money: 1, other: { userActivationType: 0, requireAccountActivation: 2 } });
  expect(new LobbyDataParser().parseLobbyOptionsData({ data: lobby })).toEqual({
    money: 1,
    customOptions: {},
    userActivationType: null,
    requireAccountActivation: 2,
    clientTrustedHosts: [],
  });
  // A single host sent as a text becomes a list of one, so that a search compares whole names.
  const hosts = resource("lobby", "1", { connection: { clientTrustedHosts: "pay.com" } });
  expect(new LobbyDataParser().parseLobbyOptionsData({ data: hosts }).clientTrustedHosts).toEqual(["pay.com"]);
});
