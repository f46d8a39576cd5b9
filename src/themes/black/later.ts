/*
 * Holds the part of the black theme that is imported on demand: its icon sheet and a table of rare
 * looks.
 */
import { createRareLooks } from "../tables/rare-looks";

export { default } from "./icons.scss?inline";

export const table = createRareLooks();
