/*
 * Checks the referral part of the web API over HTTP: links for campaigns, invitations by mail, and
 * the filtered lists of invitations and payouts. Answers with data go through the application's
 * user parser, while invite, sendAgain and ask hand out the raw document so that its errors can be
 * read. Every open() has a world of its own, so a link made in one test does not exist in the
 * next.
 */
import { beforeEach, expect, inject, test } from "vitest";
import { Facade } from "../../src/runtime/facade/facade";
import { HelperModel } from "../../src/runtime/helper/helper-model";
import type { ApiDocument } from "../../src/webapi/json-api";
import { UsersDataParser } from "../../src/webapi/parsers/users-data-parser";
import { WebApiWorld } from "./client";

const helper = new HelperModel();
beforeEach(() => Facade.instance().registerParamDefault("helperModel", helper));

function open(auth = "session-1") {
  const world = new WebApiWorld(inject("webApiUrl"));
  const parser = new UsersDataParser();
  const ask = async (address: string, query = {}, fields?: Record<string, string>): Promise<ApiDocument> => {
    const url = `${world.url}/${address}?${new URLSearchParams({ auth, ...query })}`;
    // Without fields the request is a GET. An empty record still counts as fields and makes a POST
    // with an empty body, which is what sendAgain relies on.
    const init = fields && { method: "POST", body: new URLSearchParams(fields) };
    return helper.camelCaseKeysDeep(await (await fetch(url, { cache: "no-store", ...init })).json());
  };
  const programs = "users/me/referral-programs";
  return {
    world,
    getCampaigns: async () => parser.parseReferralCampaignsData(await ask(`${programs}/campaigns`)),
    generateCode: async (id: number) => parser.parseInviteInfoData(await ask(`${programs}/${id}/generate-code`)),
    // The campaign stands in the address and in the form. As fields come last, a test could send a
    // promoId that differs from the address.
    invite: (fields: Record<string, string>, id = 31) =>
      ask(`${programs}/${id}/invitation`, {}, { promoId: `${id}`, ...fields }),
    sendAgain: (id: number) => ask(`${programs}/invitations/${id}/send-notification`, {}, {}),
    getInvitations: async (query = {}) => parser.parseInvitationsData(await ask(`${programs}/invitations`, query)),
    getPayouts: async (query: object) => parser.parseReferralData(await ask("v2/money/transactions", query)),
    ask,
  };
}

test("makes a link for a campaign that has none, the same one each time", async () => {
  const { getCampaigns, generateCode } = open();
  const link = { referralCode: "RIVER-32", url: "https://example.com/join?campaign=32&code=RIVER-32" };
  // The campaign must be seen without a link first, or the test could not tell that generateCode
  // has made it.
  expect((await getCampaigns())[1]).toMatchObject({ id: 32, url: undefined });
  expect(await generateCode(32)).toEqual({ campaignId: 32, campaignName: "Summer of friends", ...link });
  expect(await generateCode(32)).toMatchObject(link);
  expect((await getCampaigns())[1]).toMatchObject(link);
  expect(await open("session-4").getCampaigns()).toEqual([]);
});

test("invites each friend once, and again as long as they have not answered", async () => {
  const { world, invite, getInvitations, sendAgain } = open();
  // Gives a pair of pointer and text for each error, and an empty list when all went well. The
  // pointer is undefined for an error that names no field.
  const told = ({ errors = [] }: ApiDocument) =>
    errors.map(({ source, detail }) => [(source as { pointer?: string })?.pointer, detail]);
  const email = "/data/attributes/email";
  expect(told(await invite({ name: "", email: "ada" }))).toEqual([
    ["/data/attributes/name", "Please enter a name."],
    [email, "This is not an e-mail address."],
  ]);
  expect(told(await invite({ name: "Ada", email: "ada@example.com" }))).toMatchObject([[email, /been invited/]]);
  // Nobody has called generateCode in this world, so campaign 32 still has no link here.
  expect(told(await invite({ name: "Ada", email: "ada@new.example" }, 32))).toMatchObject([[/promo-id$/, /link/]]);
  expect(told(await invite({ name: "Ada", email: "ada@nowhere.example" }))).toMatchObject([[undefined, /No mail/]]);
  expect(told(await invite({ name: "Ada", email: "ada@new.example" }))).toEqual([]);
  const { list } = await getInvitations();
  // The newest invitation comes first when no order is asked for.
  expect(list[0]).toMatchObject({ name: "Ada", status: 0, referralRegisteredDate: undefined });
  expect(told(await sendAgain(list[0]?.id))).toEqual([]);
  // An invitation in status 2 is refused, while the one in status 0 could be sent again.
  expect(told(await sendAgain(list.find(({ status }) => status === 2)?.id))).toHaveLength(1);
  const mails = (await world.getRequests()).flatMap(({ textMessages }) => textMessages);
  // One mail for the invitation and one for its repetition; the refused attempts have sent none.
  expect(mails.map(({ to }) => to)).toEqual(["ada@new.example", "ada@new.example"]);
});

test("lists are narrowed and sorted by what the page may name alone", async () => {
  const { getInvitations, getPayouts, ask } = open();
  // The filter travels as one JSON string. Others come last and may replace the page size.
  const find = (filter: object, others = {}) => ({ filter: JSON.stringify(filter), "per-page": 10, ...others });
  // Three full pages of 10 and 5 on the fourth: the world begins with 35 invitations.
  expect((await getInvitations(find({}, { page: 4 }))).list).toHaveLength(5);
  // Capital letters find small ones, so the search ignores case.
  const named = await getInvitations(find({ status: [0, 1], email: "ADA", name: "ADA" }, { sort: "name" }));
  expect(named.list.map(({ nickname, email }) => nickname || email)).toEqual([
    ...["ada@example.com", "ada1@example.com"],
    ...["ada2", "ada3"],
  ]);

  const filter = { email: "ada", nickname: "ada", name: "ada", type: [2002, 1400, 2001], moneyType: [102] };
  const amounts: number[] = (await getPayouts(find(filter, { sort: "-amount" }))).list.map(({ value }) => value);
  // With fewer amounts the check of their order would say little.
  expect(amounts.length).toBeGreaterThan(2);
  // Sorts a copy, because sort works in place and the list would otherwise be compared with
  // itself.
  expect(amounts).toEqual([...amounts].sort((a, b) => b - a));
  expect((await getPayouts(find({ ...filter, moneyType: [82] }))).list).toEqual([]);

  // Each query breaks one rule: a field that only the payouts can be searched by, a value that is
  // no date, and an order that is not offered. All are refused with 400, not ignored.
  for (const query of [
    find({ nickname: "ada" }),
    find({ inviteCreatedDate: [{ operator: ">=", value: "yesterday" }] }),
    { sort: "action" },
  ]) {
    expect(await ask("users/me/referral-programs/invitations", query)).toMatchObject({ errors: [{ status: 400 }] });
  }
});
