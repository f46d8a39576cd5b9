/** The handles of a crop frame, and the class names of them. */
export type CropDirection =
  "north" | "south" | "west" | "east" | "north-west" | "north-east" | "south-west" | "south-east";
