/** What a record of the analytics tells of. */
export const AnalyticsHitType = { EVENT: "event", TIMING: "timing", SET: "set" } as const;
export type AnalyticsHitType = (typeof AnalyticsHitType)[keyof typeof AnalyticsHitType];
