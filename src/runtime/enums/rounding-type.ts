/** How a number is cut to the digits that are shown. */
export const RoundingType = {
  /** To the nearest; halves go up. */
  ROUND: 0,
  /** Toward zero. */
  DOWN: 1,
  /** Away from zero. */
  UP: 2,
  TRUNCATE: 3,
} as const;

export type RoundingType = (typeof RoundingType)[keyof typeof RoundingType];
