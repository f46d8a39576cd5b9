import type { UiThemeKey } from "../src/runtime/names/theme-keys";
import { PokerWidgetType } from "../src/runtime/names/widget-types";

/** A device as the page sees it: the size of its screen, and what its web view says of itself. */
export interface Device {
  label: string;
  width: number;
  height: number;
  navigator: { userAgent: string; platform: string; maxTouchPoints: number };
}

const ENGINE = "AppleWebKit/537.36 (KHTML, like Gecko) Chrome/130.0.0.0";

export const DEVICES = {
  phone: {
    label: "Phone",
    width: 390,
    height: 844,
    navigator: {
      userAgent: `Mozilla/5.0 (Linux; Android 14; K) ${ENGINE} Mobile Safari/537.36`,
      platform: "Linux armv8l",
      maxTouchPoints: 5,
    },
  },
  tablet: {
    label: "Tablet",
    width: 1024,
    height: 768,
    navigator: {
      userAgent: `Mozilla/5.0 (Linux; Android 14; K) ${ENGINE} Safari/537.36`,
      platform: "Linux armv8l",
      maxTouchPoints: 5,
    },
  },
  desktop: {
    label: "Desktop",
    width: 1280,
    height: 800,
    navigator: {
      userAgent: `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${ENGINE} Safari/537.36`,
      platform: "Win32",
      maxTouchPoints: 0,
    },
  },
} satisfies Record<string, Device>;

export type Design = keyof typeof DEVICES;

const types = new PokerWidgetType();

/** The widgets that have a module: each lives in a folder named after its type. */
export const WIDGETS: readonly string[] = Object.keys(import.meta.glob("../src/widgets/**/index.ts"))
  .map((path) => path.split("/").at(-2)!)
  .filter((folder) => types.has(folder))
  .sort();

/** The languages that widgets have texts in. */
export const LANGUAGES: Record<string, string> = {
  en: "English",
  az: "Azərbaycanca",
  bn: "বাংলা",
  es: "Español",
  fa: "فارسی",
  gr: "Ελληνικά",
  he: "עברית",
  hr: "Hrvatski",
  it: "Italiano",
  ja: "日本語",
  mn: "Монгол",
  pt: "Português",
  ru: "Русский",
  tr: "Türkçe",
  uz: "Oʻzbekcha",
  vi: "Tiếng Việt",
  zh: "中文",
};

/** The colours that themes come in; the first is the one that the page starts with. */
export const COLOURS = ["BLACK", "BLUE", "BLUE_WHITE"] as const;

export type Colour = (typeof COLOURS)[number];

export function themeKey(design: Design, colour: Colour): UiThemeKey {
  return `UI_${design === "phone" ? "PHONE" : "TABLET"}_${colour}`;
}

export interface Choices {
  widget: string;
  language: string;
  design: Design;
  colour: Colour;
  signedIn: boolean;
}

/** The choices live in the playground's address, so that they survive a reload and can be passed on. */
export function readChoices(): Choices {
  const query = new URLSearchParams(location.search);
  const pick = <T extends string>(name: string, allowed: readonly T[]): T =>
    allowed.find((value) => value === query.get(name)) ?? allowed[0]!;
  return {
    widget: pick("widget", WIDGETS),
    language: pick("language", Object.keys(LANGUAGES)),
    design: pick("design", Object.keys(DEVICES) as Design[]),
    colour: pick("colour", COLOURS),
    signedIn: query.get("signedIn") === "true",
  };
}

export function keepChoices(choices: Choices): void {
  history.replaceState(null, "", `?${new URLSearchParams({ ...choices, signedIn: String(choices.signedIn) })}`);
}
