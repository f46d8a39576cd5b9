import { warnOnce } from "../warn-once";

/** Later layers win over earlier ones where selectors weigh the same. */
const LAYERS = ["base", "core", "widgets", "themes"] as const;

export type StyleLayer = (typeof LAYERS)[number];

/**
 * Puts sheets into the page, by name, each once however often it is asked for. They stand in the order of their layers
 * and, within a layer, of their names: looks do not depend on which module arrives first.
 */
export function addStyleSheets(layer: StyleLayer, sheets: Readonly<Record<string, string>>, media = ""): void {
  for (const [name, rules] of Object.entries(sheets)) {
    const key = `${layer}/${name}`;
    const known = [...document.head.querySelectorAll<HTMLStyleElement>("style[data-sheet]")];
    const former = known.find((style) => style.dataset.sheet === key);
    if (import.meta.env.DEV && former && former.textContent !== rules) {
      warnOnce(`Two sheets are called "${key}", and only the first one counts: give one of them another name.`);
    }
    if (!former) {
      const style = document.createElement("style");
      style.dataset.sheet = key;
      style.media = media;
      style.textContent = rules;
      document.head.insertBefore(style, known.find((other) => isBefore(key, other.dataset.sheet ?? "")) ?? null);
    }
  }
}

function isBefore(key: string, other: string): boolean {
  const difference = layerOf(key) - layerOf(other);
  return difference < 0 || (difference === 0 && key < other);
}

const layerOf = (key: string) => LAYERS.indexOf(key.split("/")[0] as StyleLayer);

/** Adds sheets of a theme. They count once `showThemeSheets` has shown it, at once if it is shown already. */
export function addThemeSheets(theme: string, sheets: Readonly<Record<string, string>>): void {
  const named = Object.entries(sheets).map(([name, rules]) => [`${theme}/${name}`, rules]);
  const earlier = document.head.querySelector<HTMLStyleElement>(`style[data-sheet^="themes/${theme}/"]`);
  addStyleSheets("themes", Object.fromEntries(named), earlier?.media ?? HIDDEN);
}

/** The sheets of every theme that has been used stay in the page; only those of one theme count. */
export function showThemeSheets(theme: string): void {
  if (import.meta.env.DEV && !document.head.querySelector(`style[data-sheet^="themes/${theme}/"]`)) {
    warnOnce(`The theme "${theme}" has no sheets, so nothing has a colour: its index.ts gives them another name.`);
  }
  for (const style of document.head.querySelectorAll<HTMLStyleElement>('style[data-sheet^="themes/"]')) {
    style.media = style.dataset.sheet?.startsWith(`themes/${theme}/`) ? "" : HIDDEN;
  }
}

const HIDDEN = "not all";
