/** How the digits of a whole number are grouped, from the right. The codes come with each currency. */
export const DigitGroupingType = {
  NONE: 95,
  /** 12,345,678 */
  THOUSANDS: 65,
  /** 12345,678 */
  THREE_ONCE: 66,
  /** 1,23,45,678 */
  THREE_THEN_TWO: 67,
} as const;

export type DigitGroupingType = (typeof DigitGroupingType)[keyof typeof DigitGroupingType];
