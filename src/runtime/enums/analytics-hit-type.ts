/** What a record of the analytics tells of. */
export type AnalyticsHitType = "event" | "timing" | "set";
