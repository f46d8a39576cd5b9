/*
 * Reads the answers about the player's account: balances, details, permissions, logins, referrals
 * and invitations. Plain answers go through the inherited parseData, while those with lists or
 * included resources are taken apart here with the helpers for ids, numbers and flags. Amounts by
 * currency are gathered into objects keyed by currency code, and dates are read by the shared
 * helper model.
 */
import {
  type ApiDocument,
  type Resource,
  type ResourceAttributes,
  toInteger,
  toList,
  withFlags,
  withId,
  withNumbers,
  withOwnId,
} from "../json-api";
import { BaseDataParser } from "./base-data-parser";

/** What a player has in one currency, in its smallest unit. */
export interface CurrencyBalance {
  available: number;
  /** At the tables. */
  inPlay: number;
  bonus: number;
  /** Available and at the tables: a bonus is not the player's yet. */
  total: number;
}

export interface Balance {
  /** ISO codes in the operator's order. */
  list: string[];
  /**
   * Keyed by the codes in the list beside it, which gives the order to show them in.
   */
  info: Record<string, CurrencyBalance>;
}

/** The player's account as the operator keeps it; these are the fields that the page reads. */
export interface UserDetails {
  /**
   * Optional like the other fields, because an answer without an account still gives an object.
   */
  id?: number;
  nick?: string | null;
  displayName?: string | null;
  email?: string | null;
  firstName?: string | null;
  familyName?: string | null;
  phoneNumber?: string | null;
  address?: string | null;
  city?: string | null;
  state?: string | null;
  zipCode?: string | null;
  /** The player's country, and its name: some web APIs tell only one of them. */
  countryId?: number;
  country?: string;
  preferedCurrencyId?: number | null;
  playerLevel?: number;
  registerStamp?: Date;
  /** The operator has checked who the player is, or has been asked to. */
  verified?: boolean;
  verifyRequest?: boolean;
  groupActivities?: ResourceAttributes[];
  promotions?: ResourceAttributes[];
  /** By ISO code. */
  rakebackInfo?: Record<string, ResourceAttributes>;
  affiliateProfitUnpaid?: Record<string, ResourceAttributes>;
}

/** One page of a list. */
export interface ListPage {
  list: ResourceAttributes[];
  pageInfo: ResourceAttributes;
}

export interface ReferralCampaign {
  id: number;
  name: string;
  url: string;
  referralCode: string;
}

export interface InviteInfo {
  campaignId: number;
  campaignName: string;
  referralCode: string;
  url: string;
}

export class UsersDataParser extends BaseDataParser {
  parseBalanceData({ data }: ApiDocument): Balance {
    const balance: Balance = { list: [], info: {} };
    for (const { attributes } of toList(data)) {
      // A resource without attributes has no currency to be filed under, so it is passed over.
      if (attributes) {
        const amounts = withNumbers(attributes, "available", "inPlay", "bonus");
        // Missing amounts count as 0, so that the total below is a number and not NaN.
        const { currency, available = 0, inPlay = 0, bonus = 0 } = amounts;
        balance.list.push(currency);
        // With 500 available, 200 in play and a bonus of 50, the total is 700. Should a currency
        // come twice, the later amounts replace the earlier ones here, while the list would name
        // it twice.
        balance.info[currency] = { available, inPlay, bonus, total: available + inPlay };
      }
    }
    return balance;
  }

  parseUserDetailsData({ data, included = [] }: ApiDocument): UserDetails {
    const [account] = toList(data);
    // Stays undefined when the answer holds no account or one without attributes; the conversions
    // after it then have nothing to read.
    const attributes = account?.attributes && withFlags(withId(account), "verified", "verifyRequest");
    const details: UserDetails = withNumbers(attributes, "id", "countryId", "preferedCurrencyId", "playerLevel");
    // Groups the included resources by their type alone, without following the account's
    // relationships.
    const ofType = (type: string) => included.filter((resource) => resource.type === type);
    const activities = ofType("group-activity").map(({ attributes }) => attributes ?? {});
    const promotions = ofType("promotion").map(withId);
    const rakeback = byCurrency(ofType("rakeback-info"));
    const profit = byCurrency(ofType("affiliate-profit-unpaid"));
    // Adds the sum to the objects within profit, before they go into the result. byCurrency has
    // already made numbers of both parts, otherwise the plus would join texts. An unpaid profit of
    // 30 without a casino part gives 30.
    for (const unpaid of Object.values(profit)) {
      unpaid.totalUnpaidProfit = (unpaid.unpaidProfit ?? 0) + (unpaid.unpaidCasinoProfit ?? 0);
    }
    // Extras are added only when there are any, so a missing key means that the answer had none.
    // The register stamp is still as the server sent it in the details, whatever its declared type
    // says, and the parsed date replaces it because it is spread last.
    return {
      ...details,
      ...(activities.length > 0 && { groupActivities: activities }),
      ...(promotions.length > 0 && { promotions }),
      ...(Object.keys(rakeback).length > 0 && { rakebackInfo: rakeback }),
      ...(Object.keys(profit).length > 0 && { affiliateProfitUnpaid: profit }),
      ...(details.registerStamp && { registerStamp: this.parseDate(details.registerStamp) }),
    };
  }

  parsePermissionsData({ data }: ApiDocument): { permissions: number[] } {
    // Keeps the order of the answer and repeats a permission that comes twice.
    return { permissions: toList(data).map(({ attributes }) => withNumbers(attributes, "permissionId").permissionId) };
  }

  parseLoginData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  parseStatusData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  parseNonceData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  parseLoginBlockchainData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  parseBindBlockchainData(document: ApiDocument): ResourceAttributes {
    return this.parseData(document);
  }

  parseCaptchaVerifyData(document: ApiDocument): ResourceAttributes {
    // Errors in the document have to be thrown before the data is read, or a refused captcha would
    // look like an ordinary answer.
    this.parseAndThrowErrors(document);
    return this.parseData(document);
  }

  /** Read from an answer whose names are the server's. */
  parseUseRedeemCodeData(document: ApiDocument): { code?: string; message?: string; playerId?: number } {
    // The player's id arrives under a name with a hyphen, which needs quotes to be taken out and a
    // new name to be used.
    const { code, message, "player-id": playerId } = this.parseData(document);
    return { code, message, playerId };
  }

  parseReferralCampaignsData({ data }: ApiDocument): ReferralCampaign[] {
    // The names and links are read from the attributes, so a campaign without them is dropped
    // rather than listed with empty fields.
    return toList(data)
      .filter(({ attributes }) => attributes)
      .map((campaign) => {
        const { id, name, url, referralCode } = withOwnId(campaign);
        return { id: toInteger(id), name, url, referralCode };
      });
  }

  parseInviteInfoData(document: ApiDocument): Partial<InviteInfo> {
    // Only the first resource counts. An answer without one gives an empty object, which is why
    // the fields of the result are all optional.
    const attributes = toList(document.data)[0]?.attributes;
    if (!attributes) {
      return {};
    }
    const { campaignId, campaignName, referralCode, url } = attributes;
    return { campaignId: toInteger(campaignId), campaignName, referralCode, url };
  }

  parseInvitationsData({ data, meta }: ApiDocument): ListPage {
    // The ids are set first, because the second step makes numbers of them. An invitation without
    // a status gets 0, and both dates replace the texts of the same name.
    const list = toList(data)
      .map(withOwnId)
      .map((invitation) => ({
        ...invitation,
        id: toInteger(invitation.id),
        status: toInteger(invitation.status ?? 0),
        inviteCreatedDate: this.parseDate(invitation.inviteCreatedDate),
        referralRegisteredDate: this.parseDate(invitation.referralRegisteredDate),
      }));
    return { list, pageInfo: meta };
  }

  parseReferralData({ data, meta }: ApiDocument): ListPage {
    const list = toList(data).map((payout) => withNumbers(withOwnId(payout), "type", "value"));
    return { list, pageInfo: meta };
  }

  /**
   * Fetches the helper at each call instead of keeping it, so it has to be registered before the
   * first date is read, not before the parser is made.
   */
  private parseDate(text: unknown): Date | undefined {
    return this.getParam("helperModel").parseDate(text);
  }
}

/**
 * The currency becomes the key and leaves the value: a resource with the currency "EUR" and
 * rakebackUnpaid "5" gives { EUR: { rakebackUnpaid: 5 } }. Of two resources with the same
 * currency, the later one wins.
 */
function byCurrency(resources: Resource[]): Record<string, ResourceAttributes> {
  return Object.fromEntries(
    resources.map(({ attributes }) => {
      const { currency, ...others } = withNumbers(attributes, "rakebackUnpaid", "unpaidProfit", "unpaidCasinoProfit");
      return [currency, others];
    }),
  );
}

declare module "../../runtime/names/params" {
  interface Params {
    usersDataParser: UsersDataParser;
  }
}
