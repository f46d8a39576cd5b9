/** Later layers win over earlier ones where selectors weigh the same, whichever module arrives first. */
const LAYERS = ["base", "core", "widgets", "themes"] as const;

export type StyleLayer = (typeof LAYERS)[number];

/**
 * Puts sheets into the page, by name, each once however often it is asked for. Within a layer they stand in the order
 * in which they came.
 */
export function addStyleSheets(layer: StyleLayer, sheets: Readonly<Record<string, string>>): void {
  for (const [name, rules] of Object.entries(sheets)) {
    const key = `${layer}/${name}`;
    const known = [...document.head.querySelectorAll<HTMLStyleElement>("style[data-sheet]")];
    if (!known.some((style) => style.dataset.sheet === key)) {
      const style = document.createElement("style");
      style.dataset.sheet = key;
      style.textContent = rules;
      const next = known.find((other) => layerOf(other) > LAYERS.indexOf(layer));
      document.head.insertBefore(style, next ?? null);
    }
  }
}

function layerOf({ dataset }: HTMLStyleElement): number {
  return LAYERS.indexOf(dataset.sheet?.split("/")[0] as StyleLayer);
}
