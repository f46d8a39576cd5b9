/*
 * Builds made-up referral data: campaigns, invitations and the payouts that friends have brought.
 * Each list is computed from the index alone, by remainders over short fixed lists, so equal
 * arguments give equal entries apart from the stamps, which count back from the moment of the
 * call. Invitations and payouts take their people from the same helper, so an index means the same
 * friend in both. Payouts have the shape of ordinary transactions.
 */
import { MoneyTransactionPendedState } from "../../../src/runtime/enums/money-transaction-pended-state";
import { MoneyTransactionType as Type } from "../../../src/runtime/enums/money-transaction-type";
import { inCurrency } from "./currencies";
import { stampIn, type Transaction } from "./transactions";

/** What friends are invited to. Who has no link yet can have one made. */
export interface Campaign {
  id: number;
  name: string;
  referralCode?: string;
  url?: string;
}

export const INVITED = 0;
const REGISTERED = 1;
const DECLINED = 2;

export interface Invitation {
  id: number;
  name: string;
  email: string;
  /** Of who has registered. */
  nickname: string;
  /**
   * One of `INVITED`, `REGISTERED` and `DECLINED`.
   */
  status: number;
  /** In Greenwich, like all moments. */
  inviteCreatedDate: string;
  /**
   * `NEVER` unless the status is `REGISTERED`.
   */
  referralRegisteredDate: string;
}

export interface Referral {
  campaigns: Campaign[];
  invitations: Invitation[];
}

/** No mail gets there. */
export const UNREACHABLE_HOST = "nowhere.example";

/**
 * Has the layout of a real stamp, but no calendar has a month or day zero.
 */
export const NEVER = "0000-00-00 00:00:00";

/**
 * In hours, the unit that `stampIn` takes.
 */
const DAY = 24;

export const createLink = (id: number, referralCode: string) => ({
  referralCode,
  url: `https://example.com/join?campaign=${id}&code=${referralCode}`,
});

const CAMPAIGNS = [
  "Bring a friend",
  "Summer of friends",
  "High rollers: bring somebody who sits down with €500 or more, and get a share of their rake for a year",
  "Home game",
];

/** Every other one has a link already. */
export function createCampaigns(count: number, code: string): Campaign[] {
  return Array.from({ length: count }, (_, index) => {
    const id = 31 + index;
    const round = Math.floor(index / CAMPAIGNS.length);
    // The first round keeps the bare name; index 4 starts the second and becomes "Bring a friend
    // 2".
    const name = CAMPAIGNS[index % CAMPAIGNS.length]! + (round ? ` ${round + 1}` : "");
    // Spreading `false` adds nothing, so campaigns at odd indexes lack both keys.
    return { id, name, ...(index % 2 === 0 && createLink(id, `${code}-${id}`)) };
  });
}

const FRIENDS = [
  ["Ada Okafor", "ada"],
  ["Jürgen Weiß", "flush_gordon"],
  ["Siobhán O’Leary", "shiv"],
  ["محمد الأحمد", "moe"],
  ["Wilhelmina Oberhauser-Brandstetter", "the_one_who_never_folds"],
  ["陈静", "jing"],
  ["Luca Ferri", "bluffalo"],
] as const;

function getFriend(index: number) {
  const [name, nickname] = FRIENDS[index % FRIENDS.length]!;
  // Zero becomes an empty string: index 0 gives "ada", index 7 "ada1". The full name repeats
  // unchanged.
  const round = Math.floor(index / FRIENDS.length) || "";
  return { name, nickname: nickname + round, email: `${nickname}${round}@example.com` };
}

/** Three a day, newest first. */
export function createInvitations(count: number): Invitation[] {
  return Array.from({ length: count }, (_, index) => {
    // The nickname is split off so that spreading `friend` can't reveal it before registration.
    const { nickname, ...friend } = getFriend(index);
    const status = [INVITED, REGISTERED, INVITED, DECLINED, REGISTERED][index % 5]!;
    // Index 1 was invited 12 hours ago; halving that puts the registration 6 hours ago, always
    // between the invitation and now.
    const hours = -8 * (index + 0.5);
    const hasRegistered = status === REGISTERED;
    return {
      id: 900 + count - index,
      ...friend,
      nickname: hasRegistered ? nickname : "",
      status,
      inviteCreatedDate: stampIn(hours),
      referralRegisteredDate: hasRegistered ? stampIn(hours / 2) : NEVER,
    };
  });
}

/** What friends have brought, newest first: about two a day. */
export function createPayouts(count: number, currencies: string[]): Transaction[] {
  return Array.from({ length: count }, (_, index) => {
    // Needs at least one currency: a remainder by zero is `NaN` and finds none.
    const currency = currencies[index % currencies.length]!;
    // Ids fall as the index grows, so the newest has the highest. Before conversion, amounts run
    // from 1.25 to 40.25 and repeat after 40 entries.
    return {
      id: 70_000 + count - index,
      type: [Type.REFERRER_FEE, Type.REFERRAL_PAYOUT, Type.REFERRER_FEE, Type.PROMO_REWARD][index % 4]!,
      pended: MoneyTransactionPendedState.ACCEPTED,
      value: inCurrency(1.25 + ((index * 7) % 40), currency),
      currency,
      stamp: stampIn(-0.5 * DAY * (index + 0.2)),
      paramNotes: "",
      ...getFriend(index),
      percent: [10, 12.5, 25][index % 3],
    };
  });
}
