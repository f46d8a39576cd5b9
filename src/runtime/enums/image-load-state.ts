/** How far a remote picture has come; "pending" while there is no address. */
export type ImageLoadState = "pending" | "loading" | "loaded" | "failed";
