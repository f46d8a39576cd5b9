import { PermissionId } from "../../../src/launcher/session/permissions";
import { PromotionMemberState } from "../../../src/runtime/enums/promotion-member-state";
import { TfaType } from "../../../src/runtime/enums/tfa-type";
import type { ResourceAttributes } from "../../../src/webapi/json-api";
import { createOwnAvatars, type OwnAvatar, UPLOAD_LIMIT } from "./avatars";
import { countryId } from "./countries";
import { inCurrency, manyCurrencies } from "./currencies";
import { type Membership, memberships } from "./promotions";
import { createCampaigns, createInvitations, createPayouts, type Referral } from "./referral";
import { createSecondFactor, type SecondFactor } from "./second-factor";
import { createTickets, type Ticket } from "./tickets";
import { createTransactions, type Transaction } from "./transactions";

export interface Player {
  /** What this player is good for, in a few words. */
  about: string;
  /** The session token. Without one the player is signed out everywhere. */
  auth: string;
  details: {
    id: number;
    nick: string;
    displayName: string;
    email: string;
    firstName: string;
    familyName: string;
    phoneNumber: string;
    countryId: number;
    state: string;
    city: string;
    address: string;
    zipCode: string;
    preferedCurrencyId: number;
    playerLevel: number;
    registerStamp: string;
    /** The site knows who they are, or looks at what they have sent. */
    verified?: boolean;
    verifyRequest?: boolean;
    birthDate?: string;
    passportNumber?: string;
    /** The name of what was sent before. */
    passportFile?: string;
    bankAccountNumber?: string;
  };
  /** The change of the phone number that waits for its codes. */
  phoneChange?: { phoneNumber: string; oldPhoneCode: string; newPhoneCode: string };
  /** What they have sent. */
  avatars: OwnAvatar[];
  /** The one that others see, be it a preset or their own; 0 for the site's default. */
  avatarId: number;
  /** Whether the site looks at what they send before others do. */
  awaitsApproval: boolean;
  /** The code that lets them choose a new password, and what they have chosen. */
  restoreCode?: string;
  password?: string;
  /** The code that confirms their papers. */
  verificationCode?: string;
  /** The code that activates the account, and whether one has. */
  activationCode?: string;
  isActivated?: boolean;
  secondFactor: SecondFactor;
  permissions: number[];
  /** By ISO code, in the smallest unit. */
  balance: Record<string, { available: number; inPlay: number; bonus: number }>;
  tickets: Ticket[];
  transactions: Transaction[];
  /** By the ids of the promotions. */
  promotions: Record<number, Membership>;
  /** The ids of their favourite casino games. */
  favoriteGames: number[];
  /** The friends they have invited, and to what. */
  referral: Referral;
  /** Whether money goes to others only with a code from the phone. */
  confirmsTransfers: boolean;
  /** The code that the next transfer waits for. */
  transferCode?: string;
  /** The same for payments. */
  paymentCode?: string;
  /** What comes along with the details when it is asked for, by its type. */
  included: Record<string, ResourceAttributes[]>;
}

/** The first two have nothing in common, so that a mix-up is seen at once. */
export const players: Record<number, Player> = {
  1: {
    about: "a usual player",
    auth: "session-1",
    details: {
      id: 1,
      nick: "river",
      displayName: "River",
      email: "maeve@example.com",
      firstName: "Maeve",
      familyName: "Byrne",
      phoneNumber: "+353 85 012 3456",
      countryId: countryId("IE"),
      state: "",
      city: "Galway",
      address: "12 Quay Street",
      zipCode: "H91 X4P2",
      preferedCurrencyId: 2,
      playerLevel: 2,
      registerStamp: "2021-04-17 19:30:05",
    },
    avatars: createOwnAvatars(3),
    avatarId: 1002,
    awaitsApproval: false,
    secondFactor: createSecondFactor(),
    permissions: Object.values(PermissionId),
    balance: {
      EUR: { available: 1_234_56, inPlay: 50_00, bonus: 10_00 },
      USD: { available: 75_00, inPlay: 0, bonus: 0 },
      PLAY: { available: 25_000_00, inPlay: 0, bonus: 0 },
      CGP: { available: 3_200, inPlay: 0, bonus: 0 },
    },
    tickets: createTickets(5, "EUR"),
    transactions: [...createTransactions(40, ["EUR", "EUR", "USD"], 2), ...createPayouts(25, ["EUR"])],
    promotions: memberships,
    favoriteGames: [102, 105, 109],
    referral: { campaigns: createCampaigns(3, "RIVER"), invitations: createInvitations(35) },
    confirmsTransfers: false,
    included: {
      "rakeback-info": [
        { currency: "EUR", rakebackUnpaid: 12_50 },
        { currency: "USD", rakebackUnpaid: 0 },
      ],
      "affiliate-profit-unpaid": [{ currency: "EUR", unpaidProfit: 40_00, unpaidCasinoProfit: 2_75 }],
      "group-activity": [{ activity: 1 }],
      promotion: [{ id: 7, name: "Spring race" }],
    },
  },
  2: {
    about: "may do less",
    auth: "session-2",
    details: {
      id: 2,
      nick: "monsoon",
      displayName: "Monsoon",
      email: "arjun@example.com",
      firstName: "Arjun",
      familyName: "Mehta",
      phoneNumber: "",
      countryId: countryId("IN"),
      state: "Maharashtra",
      city: "",
      address: "",
      zipCode: "",
      preferedCurrencyId: 3,
      playerLevel: 1,
      registerStamp: "2025-01-09 08:15:40",
    },
    avatars: [],
    avatarId: 0,
    awaitsApproval: false,
    secondFactor: createSecondFactor(),
    permissions: [PermissionId.Deposit, PermissionId.Cashout, PermissionId.History, PermissionId.PredefinedAvatars],
    balance: {
      INR: { available: 12_34_567_89, inPlay: 0, bonus: 0 },
      BTC: { available: 1_234_567, inPlay: 0, bonus: 0 },
    },
    tickets: [],
    transactions: createTransactions(7, ["INR", "BTC"], 1),
    promotions: { 31: { status: PromotionMemberState.NONE, progress: 90 } },
    favoriteGames: [103],
    referral: { campaigns: [{ id: 51, name: "Friends of the monsoon" }], invitations: [] },
    confirmsTransfers: false,
    included: {},
  },
};

/** Like the first player, except for what is named. */
function addPlayer(id: number, displayName: string, changes: Partial<Player>): void {
  const { details, ...usual } = structuredClone(players[1]!);
  const nick = displayName.toLowerCase();
  players[id] = {
    ...usual,
    auth: `session-${id}`,
    details: { ...details, id, nick, displayName, email: `${nick}@example.com`, phoneNumber: `+44 7700 90012${id}` },
    ...changes,
  };
}

const codes = manyCurrencies.map(({ isoCode }) => isoCode);

addPlayer(3, "Everest", {
  about: "has much of everything, and an authenticator app",
  secondFactor: createSecondFactor(TfaType.GOOGLE_AUTHENTICATOR, "login", "withdrawal"),
  avatars: createOwnAvatars(UPLOAD_LIMIT),
  balance: Object.fromEntries(
    codes.map((code, index) => {
      const amount = inCurrency(98_765_432 / (index + 1), code);
      return [code, { available: amount, inPlay: index % 2 && amount, bonus: index % 3 && amount }];
    }),
  ),
  tickets: createTickets(30, "EUR"),
  transactions: [...createTransactions(400, codes, 1), ...createPayouts(120, codes)],
  referral: { campaigns: createCampaigns(12, "EVEREST"), invitations: createInvitations(300) },
  included: {
    "rakeback-info": codes.map((currency) => ({ currency, rakebackUnpaid: inCurrency(43_210, currency) })),
    "affiliate-profit-unpaid": codes.map((currency) => ({
      currency,
      unpaidProfit: inCurrency(87_654, currency),
      unpaidCasinoProfit: inCurrency(3_210, currency),
    })),
  },
});

players[3]!.details.verified = true;

addPlayer(4, "Pebble", {
  about: "has nothing yet, but gets confirmation codes by text message",
  secondFactor: createSecondFactor(TfaType.SMS, "login"),
  avatars: [],
  avatarId: 0,
  balance: { EUR: { available: 0, inPlay: 0, bonus: 0 } },
  tickets: [],
  transactions: [],
  promotions: {},
  favoriteGames: [],
  referral: { campaigns: [], invitations: [] },
  included: {},
});

addPlayer(5, "Vault", {
  about: "sends money with a code, pictures for approval, and gets confirmation codes by e-mail",
  secondFactor: createSecondFactor(TfaType.EMAIL),
  confirmsTransfers: true,
  awaitsApproval: true,
  referral: { campaigns: createCampaigns(2, "VAULT"), invitations: createInvitations(4) },
});
