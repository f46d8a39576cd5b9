import texts from "../src/launcher/core/texts/en";
import { modules } from "../src/modules";
import type { UiThemeKey } from "../src/runtime/names/theme-keys";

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

/** The widgets that have a program. */
export const WIDGETS: readonly string[] = [
  ...Object.keys(modules.start),
  ...Object.keys(modules.content).filter((type) => modules.content[type]?.load),
].sort();

/** The languages that the page has names for, each in its own. */
export const LANGUAGES: Record<string, string> = Object.fromEntries(
  Object.entries(texts)
    .filter(([key]) => key.startsWith("LOCALE."))
    .map(([key, name]) => [key.slice("LOCALE.".length), name]),
);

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
