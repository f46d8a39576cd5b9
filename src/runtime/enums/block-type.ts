/** What a native renderer may do with a block. */
export type BlockType = "none" | "pressable" | "animatable";
