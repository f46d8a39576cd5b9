/** What a banner shows; a "gif" has a still picture to show until it plays. */
export type BannerResourceType = "image" | "video" | "gif";
