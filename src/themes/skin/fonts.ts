import { cssUrl } from "../../runtime/components/css-url";

const files = import.meta.glob<string>("./fonts/*.woff2", { eager: true, import: "default" });

/** Each file is a family by its own name: sheets choose a weight by the family. A font arrives when a text needs it. */
export const fonts = Object.entries(files)
  .map(([path, address]) => {
    const family = path.replace(/^.*\/|\.woff2$/g, "");
    // Meanwhile a text is shown in another font; icons would stand there as words.
    const display = family === "Icons" ? "block" : "swap";
    return `@font-face{font-family:${family};src:${cssUrl(address)} format("woff2");font-display:${display}}`;
  })
  .join("\n");
