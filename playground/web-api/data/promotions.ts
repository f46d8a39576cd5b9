/*
 * Holds the promotions with their tasks and rewards, and what player 1 has reached in them, as
 * records built once when the module loads. They are tied together by ids alone: a reward names
 * its task, and a membership is keyed by the ids of promotions, tasks and rewards. The compiler
 * does not check these links, so an id has to be changed everywhere at once. Pictures are drawn on
 * the spot, and stamps are given as offsets, so a running promotion needs no fixed dates.
 */
import { MoneyType } from "../../../src/runtime/enums/money-type";
import { PromotionMemberState as Member } from "../../../src/runtime/enums/promotion-member-state";
import { PromotionRewardState as Reward } from "../../../src/runtime/enums/promotion-reward-state";
import { PromotionState as State } from "../../../src/runtime/enums/promotion-state";
import { PromotionTaskMemberState as Task } from "../../../src/runtime/enums/promotion-task-member-state";
import type { ResourceAttributes } from "../../../src/webapi/json-api";
import { draw, type Motif } from "./pictures";
import { stampIn } from "./transactions";

/**
 * The part of a promotion that can be translated. A text added here can be given in `translations`
 * too, without further changes.
 */
interface PromotionTexts {
  name: string;
  title?: string;
  subtitle?: string;
  /** Markup. */
  description?: string;
}

/** What leads to a reward. Its other attributes depend on its type. */
interface PromotionTask extends ResourceAttributes {
  /**
   * Rewards point to it with `taskId`, and a membership keeps the player's state under it.
   */
  id: number;
  /** One of `PromotionTaskType`. */
  type: string;
}

/**
 * Several rewards may hang on one task: 703 and 709 both name task 71, so `taskId` does not
 * identify a reward.
 */
export interface PromotionReward {
  /**
   * The key of the player's state in `Membership.rewards`.
   */
  id: number;
  name: string;
  description?: string;
  /** Without one it is a reward for the whole promotion. */
  taskId?: number;
  /** In the smallest unit, as all amounts here. */
  value: number;
  /**
   * The currency of `value`, as a code of `MoneyType`.
   */
  moneyType: number;
  isManualAcceptance?: boolean;
  /**
   * In days, as the text in `RACE` tells the player.
   */
  manualAcceptanceTimeout?: number;
  /** How it is played free. Without one the money is there at once. */
  deliveryRule?: {
    minPortionSize: number;
    timeLimit: number;
    moneyType: number;
    ratio: number;
    ratioPrecision: number;
  };
}

/**
 * Only `id`, `name` and `state` are required. "No frills" has nothing else, so whoever shows a
 * promotion has to do without a picture, texts and dates.
 */
export interface Promotion extends PromotionTexts {
  /**
   * Also the key under which a player's memberships are kept.
   */
  id: number;
  /**
   * An address, here one that contains the whole picture.
   */
  image?: string;
  /** A code of `PromotionState`. */
  state: number;
  isHidden?: boolean;
  /** Who wants to take part has to say so. */
  needsJoin?: boolean;
  /** And has to know this. */
  joinCode?: string;
  /**
   * In the smallest unit of `priceMoneyType`, so the two belong together: `5_00` is the €5 named
   * in the text of promotion 13.
   */
  price?: number;
  priceMoneyType?: number;
  /**
   * Either stamp may stand alone: promotion 12 has only an end, promotion 13 only a start.
   */
  startStamp?: string;
  endStamp?: string;
  tasks?: PromotionTask[];
  /**
   * They do not require tasks: promotion 21 has a reward and no task.
   */
  rewards?: PromotionReward[];
  /** The ids of the only players who see it. */
  players?: number[];
  /**
   * By language code. A translation may be partial: the Spanish one of promotion 12 has a name and
   * a title, but no subtitle or description.
   */
  translations?: Record<string, Partial<PromotionTexts>>;
}

/** What a player has of a promotion. */
export interface Membership {
  /** A code of `PromotionMemberState`. */
  status: number;
  /** Per cent. */
  progress: number;
  /** By the ids of the tasks. */
  tasks?: Record<number, { state: number; iteration: number }>;
  /** By the ids of the rewards. */
  rewards?: Record<number, MemberReward>;
}

/**
 * Only the state is certain. The numbers are there when there is something to tell, so a missing
 * one has to be told apart from 0.
 */
export interface MemberReward {
  /** A code of `PromotionRewardState`. */
  state: number;
  /**
   * Which round the reward belongs to, for tasks that can be repeated: reward 710 is in its
   * second.
   */
  iteration?: number;
  earnedPoints?: number;
  /**
   * In the smallest unit, like the `value` of the reward: `35_00` of `100_00` for reward 701. It
   * can come without `launderProgress`, and reward 707 has it the other way round.
   */
  launderedValue?: number;
  /** Per cent. */
  launderProgress?: number;
}

/**
 * In hours, the unit that `stampIn` is given here: `18 * DAY` is 432 hours ahead, and a negative
 * number lies in the past.
 */
const DAY = 24;
/**
 * The currency of all prices, tasks and rewards below. Their texts name the sums in euros, so
 * another code here would contradict them.
 */
const EURO = MoneyType.MONEY_02;

/**
 * Markup with a table, lists and a link, so that a description shows each of these. The 30 days
 * repeat `manualAcceptanceTimeout` in `accepted`, and the two have to agree.
 */
const RACE = `<h3>How it works</h3>
<p>Every pot that you win at our <b>cash tables</b> counts. The more players at the table, the more points:</p>
<table>
  <tr><th>Table</th><th>Points for a pot</th></tr>
  <tr><td>Heads-up</td><td>1</td></tr>
  <tr><td>6 players</td><td>3</td></tr>
  <tr><td>9 players</td><td>5</td></tr>
</table>
<h3>Good to know</h3>
<ul>
  <li>Points of a day are there the next morning.</li>
  <li>Rewards that you have to accept wait for 30 days.</li>
  <li>Tables with play money do not count.</li>
</ul>
<p>All the rules stand in our <a href="https://example.com/terms">terms of use</a>.</p>`;

/**
 * Shorter than the English text: it has no table and no link, so the two cannot be matched part by
 * part.
 */
const RACE_IN_SPANISH = `<h3>Cómo funciona</h3>
<p>Cuenta cada bote que ganes en nuestras <b>mesas de efectivo</b>. Cuantos más jugadores, más puntos.</p>
<ul><li>Los puntos de un día están ahí a la mañana siguiente.</li><li>Las mesas con dinero ficticio no cuentan.</li></ul>`;

/**
 * A square without text, so the motif lands in the middle: its side is 99.2 and it starts at 30.4
 * in both directions.
 */
const taskImage = (motif: Motif) => draw({ motif, ground: ["#2b5876", "#1b1f3b"], size: [160, 160] });

/**
 * The attributes vary with the type, and `ResourceAttributes` leaves room for them. Sums are in
 * the smallest unit, so `100_00` is the €100 in the text of reward 705. In task 76 a `maxValue` of
 * 0 means that there is no upper bound, as its reward says "€10 or more". Task 72 has no picture,
 * and task 77 can be done again, up to five times.
 */
const tasks: PromotionTask[] = [
  {
    id: 71,
    image: taskImage("cards"),
    type: "played-games",
    moneyType: EURO,
    gamesNum: 50,
    participantsMin: 3,
    participantsMax: 9,
  },
  {
    id: 72,
    type: "raked-games",
    moneyType: EURO,
    gamesNum: 200,
    participantsMin: 0,
    participantsMax: 6,
    rakeValue: 50,
  },
  { id: 73, image: taskImage("coins"), type: "min-balance", moneyType: EURO, minValue: 100_00 },
  { id: 74, image: taskImage("spade"), type: "cash-range", moneyType: EURO, minValue: 20_00, maxValue: 200_00 },
  {
    id: 75,
    image: taskImage("clock"),
    type: "cash-range-in-period",
    moneyType: EURO,
    minValue: 50_00,
    maxValue: 500_00,
    period: 7,
  },
  { id: 76, image: taskImage("chips"), type: "cash-range-alt", moneyType: EURO, minValue: 10_00, maxValue: 0 },
  {
    id: 77,
    image: taskImage("cards"),
    type: "played-games",
    moneyType: EURO,
    gamesNum: 10,
    isRestartable: true,
    maxIterationsNum: 5,
  },
];

/**
 * One object that rewards 701, 704 and 707 share, so changing it through one of them would change
 * the others.
 */
const deliveryRule = { minPortionSize: 5_00, timeLimit: 30, moneyType: EURO, ratio: 250, ratioPrecision: 2 };
/**
 * Spread into the rewards that use it, so each of them has its own copy of the two values.
 */
const accepted = { isManualAcceptance: true, manualAcceptanceTimeout: 30 };

/** Each kind of task, with and without clearing, and rewards that want to be accepted. */
const rewards: PromotionReward[] = [
  {
    id: 703,
    taskId: 71,
    name: "Warm-up",
    description: "Play 50 hands at tables with 3 to 9 players.",
    value: 5_00,
    moneyType: EURO,
  },
  {
    id: 704,
    taskId: 72,
    name: "Two hundred raked hands",
    description: "Play 200 hands with at least €0.50 of rake. What you get for it you play free, portion by portion.",
    value: 40_00,
    moneyType: EURO,
    deliveryRule,
    ...accepted,
  },
  {
    id: 705,
    taskId: 73,
    name: "Full pockets",
    description: "Have €100 on your account.",
    value: 10_00,
    moneyType: EURO,
  },
  {
    id: 706,
    taskId: 74,
    name: "Take a seat",
    description: "Buy in for €20 to €200.",
    value: 7_50,
    moneyType: EURO,
    ...accepted,
  },
  { id: 707, taskId: 75, name: "A week at the tables", value: 25_00, moneyType: EURO, deliveryRule },
  { id: 708, taskId: 76, name: "Small stakes", description: "Buy in for €10 or more.", value: 2_00, moneyType: EURO },
  { id: 709, taskId: 71, name: "Early bird", description: "Be among the first 100.", value: 15_00, moneyType: EURO },
  {
    id: 710,
    taskId: 77,
    name: "Ten a day",
    description: "Play ten hands. You can do it five times.",
    value: 1_00,
    moneyType: EURO,
  },
  { id: 711, taskId: 73, name: "Not begun yet", description: "It starts next week.", value: 3_00, moneyType: EURO },
  {
    id: 701,
    name: "Among the best hundred",
    description: "Be one of the first hundred at the end of the race.",
    value: 100_00,
    moneyType: EURO,
    deliveryRule,
  },
  { id: 702, name: "A present for everybody", value: 20_00, moneyType: EURO, ...accepted },
];

/** As tall as a card. */
const image = (motif: Motif, from: string, to: string, ...lines: string[]) =>
  draw({ motif, ground: [from, to], size: [300, 420], lines });

/**
 * The names are plain text, with a bare `&` in the last one. `createSeries` escapes it for the
 * picture alone, where it would break the SVG, and keeps it as it is in `name`.
 */
const SERIES: [name: string, motif: Motif, from: string, to: string][] = [
  ["Turbo hour", "clock", "#2193b0", "#0b3b52"],
  ["Ladies' night", "cards", "#c2185b", "#4a148c"],
  ["Omaha week", "chips", "#1d976c", "#0b3d3a"],
  ["Bounty hunt", "cup", "#f2994a", "#8a3b12"],
  ["Sit & Go marathon", "spade", "#7b2ff7", "#2a0845"],
];

/** For those who have much of everything. */
function createSeries(count: number): Promotion[] {
  // The ids run from 101 to 100 + `count`, so 101 to 148 for the 48 made below. They have to stay
  // clear of the ids that are written by hand.
  return Array.from({ length: count }, (_, index) => {
    // The names come round again after five, and the remainder is always a valid index, which is
    // why the `!` holds.
    const [name, motif, from, to] = SERIES[index % SERIES.length]!;
    // For index 7 this gives id 108, "Omaha week 2" and "€400 guaranteed". As 7 % 4 is 3, it is
    // completed. Index 5 gives "Turbo hour 2", which has to be joined, since 5 % 4 is 1. Five
    // names against a cycle of four let each name meet each state in turn. Only player 3 sees
    // them, which keeps the list of the others short.
    return {
      id: 101 + index,
      name: `${name} ${1 + Math.floor(index / SERIES.length)}`,
      title: `€${(index + 1) * 50} guaranteed`,
      subtitle: "Every week, always on the same day.",
      image: image(motif, from, to, name.replace("&", "&amp;")),
      state: index % 4 === 3 ? State.COMPLETED : State.RUNNING,
      needsJoin: index % 4 === 1,
      players: [3],
    };
  });
}

/** One for each status that a card can have, for player 1, and one for each way to join. */
export const promotions: Promotion[] = [
  {
    id: 7,
    name: "Spring race",
    title: "€10,000 for the fastest",
    subtitle: "Collect points at the cash tables until the end of the month.",
    description: RACE,
    image: image("cup", "#1d976c", "#0b3d3a", "Spring race", "€10,000"),
    state: State.RUNNING,
    startStamp: stampIn(-12 * DAY),
    endStamp: stampIn(18 * DAY),
    tasks,
    rewards,
    translations: {
      es: {
        name: "Carrera de primavera",
        title: "10.000 € para los más rápidos",
        subtitle: "Junta puntos en las mesas de efectivo hasta fin de mes.",
        description: RACE_IN_SPANISH,
      },
    },
  },
  {
    id: 12,
    name: "Double points",
    title: "Twice as many points every Friday",
    subtitle: "Join once, and each hand counts double from 18:00 to midnight.",
    description: "<p>Join, sit down, play. There is nothing else to do.</p>",
    image: image("chips", "#7b2ff7", "#2a0845", "Double points", "on Fridays"),
    state: State.RUNNING,
    needsJoin: true,
    endStamp: stampIn(40 * DAY),
    translations: { es: { name: "Puntos dobles", title: "El doble de puntos cada viernes" } },
  },
  {
    id: 13,
    name: "Double rakeback",
    title: "A week of 40% rakeback",
    subtitle: "It costs €5 and pays off after a few hundred hands.",
    description: "<p>The price is taken from your balance when you join. Your week begins at once.</p>",
    image: image("coins", "#f2994a", "#8a3b12", "40% rakeback", "for a week"),
    state: State.RUNNING,
    needsJoin: true,
    price: 5_00,
    priceMoneyType: EURO,
    startStamp: stampIn(-2 * DAY),
  },
  {
    id: 11,
    name: "Lucky Sunday",
    title: "For readers of our newsletter",
    subtitle: "The code is in the last one: it is LUCKY.",
    description: "<p>A draw among all who have joined, every Sunday at 20:00. Three of them get a seat.</p>",
    image: image("spade", "#d31027", "#4a0715", "Lucky Sunday"),
    state: State.RUNNING,
    needsJoin: true,
    joinCode: "LUCKY",
    endStamp: stampIn(6 * DAY),
  },
  {
    id: 31,
    name: "Daily dozen",
    title: "Twelve hands, one free spin",
    subtitle: "Everybody takes part.",
    description: "<ol><li>Play twelve hands.</li><li>Open the casino.</li><li>Spin.</li></ol>",
    image: image("clock", "#2193b0", "#0b3b52", "Daily dozen"),
    state: State.RUNNING,
    startStamp: stampIn(-90 * DAY),
  },
  {
    id: 32,
    name: "The Great Autumn Championship of Champions, with a Final Table in Lisbon and Seats for Everybody",
    title: "Donaudampfschifffahrtsgesellschaftsmeisterschaft",
    subtitle:
      "Qualify in one of our satellites, or buy in. We pay for the flight, the hotel and the dinner after the final table.",
    description: "<p>The schedule follows.</p>",
    image: image("cards", "#eb5757", "#3a1c1c", "Champions", "in Lisbon"),
    state: State.PLANNED,
    startStamp: stampIn(21 * DAY),
    endStamp: stampIn(28 * DAY),
  },
  {
    id: 21,
    name: "Welcome bonus",
    title: "€20 for new players",
    subtitle: "Thank you for being here.",
    description: "<p>You have got all of it.</p>",
    image: image("gift", "#c2185b", "#4a148c", "Welcome!"),
    state: State.RUNNING,
    rewards: [{ id: 2101, name: "€20 to start with", value: 20_00, moneyType: EURO }],
  },
  {
    id: 14,
    name: "Winter race",
    title: "€5,000 are won",
    subtitle: "See you next winter!",
    description: "<p>The winners have got their money.</p>",
    image: image("snow", "#4b8fd8", "#1b2f5e", "Winter race"),
    state: State.COMPLETED,
    startStamp: stampIn(-100 * DAY),
    endStamp: stampIn(-20 * DAY),
  },
  {
    id: 33,
    name: "Night owls",
    title: "More points after midnight",
    subtitle: "We are taking a break and will be back soon.",
    image: image("clock", "#232a4d", "#0c0e1a", "Night owls"),
    state: State.PAUSE,
  },
  {
    id: 34,
    name: "High rollers",
    title: "For buy-ins of €500 and more",
    image: image("coins", "#434343", "#0d0d0d", "High rollers"),
    state: State.RUNNING,
  },
  { id: 35, name: "No frills", state: State.RUNNING },
  {
    id: 36,
    name: "Secret table",
    title: "You know where",
    image: image("spade", "#11998e", "#0a2f2c", "Secret table"),
    state: State.RUNNING,
    isHidden: true,
  },
  ...createSeries(48),
];

/** Where player 1 stands. What is not named here has either to be joined, or there is nothing to tell. */
export const memberships: Record<number, Membership> = {
  7: {
    status: Member.ACTIVE,
    progress: 64,
    tasks: {
      71: { state: Task.DONE, iteration: 1 },
      72: { state: Task.DONE, iteration: 1 },
      74: { state: Task.DONE, iteration: 1 },
      75: { state: Task.IN_PROGRESS, iteration: 1 },
      77: { state: Task.IDLE, iteration: 2 },
    },
    rewards: {
      701: { state: Reward.IN_PROGRESS, earnedPoints: 1_840, launderedValue: 35_00 },
      702: { state: Reward.WAIT_FOR_ACCEPTANCE },
      703: { state: Reward.DELIVERED, earnedPoints: 50, launderedValue: 5_00 },
      704: { state: Reward.WAIT_FOR_ACCEPTANCE, earnedPoints: 200 },
      705: { state: Reward.RELEASED },
      706: { state: Reward.IN_RELEASE_QUEUE },
      707: { state: Reward.IN_DELIVERY_QUEUE, earnedPoints: 12, launderProgress: 80 },
      708: { state: Reward.CANCELED },
      709: { state: Reward.CANCELED_LOST },
      710: { state: Reward.DELIVERED, iteration: 2 },
    },
  },
  31: { status: Member.NONE, progress: 37 },
  21: { status: Member.FINISHED, progress: 100, rewards: { 2101: { state: Reward.DELIVERED } } },
  14: { status: Member.ACTIVE, progress: 82 },
  34: { status: Member.BLOCKED, progress: 0 },
  35: { status: Member.CANCELED, progress: 15 },
};
