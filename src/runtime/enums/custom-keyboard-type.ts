/** Where an input's own on-screen keyboard stands. */
export type CustomKeyboardType = "bottom-right" | "table-raise";
