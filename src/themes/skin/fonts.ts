import { cssUrl } from "../../runtime/components/css-url";
import parts from "./fonts/parts.json";

/** The characters of each part. */
const ranges: Readonly<Record<string, string>> = parts;

/**
 * Each family goes by the name of its files: sheets choose a weight by the family. It is cut into parts, and each of them
 * arrives when a text needs it.
 */
export const describeFonts = (files: Readonly<Record<string, string>>): string =>
  Object.entries(files)
    .map(([path, address]) => {
      const [family, part = ""] = path.replace(/^.*\//, "").split(".");
      // Meanwhile a text is shown in another font; icons would stand there as words.
      const display = family === "Icons" ? "block" : "swap";
      const range = ranges[part] ? `;unicode-range:${ranges[part]}` : "";
      return `@font-face{font-family:${family};src:${cssUrl(address)} format("woff2");font-display:${display}${range}}`;
    })
    .join("\n");

export const fonts = describeFonts(import.meta.glob("./fonts/*.woff2", { eager: true, import: "default" }));
