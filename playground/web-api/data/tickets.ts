import { currencies, inCurrency } from "./currencies";
import { stampIn } from "./transactions";

export const ACTIVE = 65;
export const USED = 67;

export interface Ticket {
  id: number;
  name: string;
  status: typeof ACTIVE | typeof USED;
  /** In the smallest unit of the currency. */
  amount: number;
  currency: string;
  moneyType: number;
  /** Whether the player may have its amount instead. */
  isConvertible: boolean;
  expirationDate: string;
}

const DAY = 24;

const NAMES = [
  "Sunday Special",
  "Daily Turbo",
  "The Great Autumn Championship of Champions, Day 1A, with a Seat at the Final Table",
  "Satellite",
  "Donaudampfschifffahrtsgesellschaftsmeisterschaft",
];

/** Among the first five are one that never expires, one that has been used and one that has expired. */
export function createTickets(count: number, currency: string): Ticket[] {
  const { moneyType = 0 } = currencies.find(({ isoCode }) => isoCode === currency) ?? {};
  return Array.from({ length: count }, (_, index) => ({
    id: 501 + index,
    name: NAMES[index % NAMES.length]!,
    status: index === 3 ? USED : ACTIVE,
    amount: inCurrency(5 + 11 * index, currency),
    currency,
    moneyType,
    isConvertible: index % 3 !== 1,
    expirationDate: index === 2 ? "0000-00-00 00:00:00" : stampIn(DAY * (index === 4 ? -1 : 3 + 2 * index)),
  }));
}
