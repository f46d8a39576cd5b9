/*
 * Gathers the sheets that can come after the first picture into one record, by name. The fonts of
 * the later folder are described as font-face rules here, next to the imported sheets.
 */
import errorLog from "../../ui/screens/error-log/error-log.scss?inline";
import animations from "./animations.scss?inline";
import contrast from "./contrast.scss?inline";
import { describeFonts } from "./fonts";
import pictures from "./icon-pictures.scss?inline";

const laterFonts = describeFonts(import.meta.glob("./fonts/later/*.woff2", { eager: true, import: "default" }));

/** What no first picture needs. */
export default { animations, contrast, pictures, errorLog, laterFonts } as Readonly<Record<string, string>>;
