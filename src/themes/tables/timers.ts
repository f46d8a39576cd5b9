import { component, look, type TypeStyles } from "./notation";

const ring = (fill: string, warning = "#FFE340", lastWarning = "#D64C4C") => ({
  radialTimerFillColor: fill,
  radialTimerEmptyColor: "transparent",
  radialTimerIntervalColors: {
    warning_1: { fill: warning, empty: "transparent" },
    warning_2: { fill: lastWarning, empty: "transparent" },
  },
});

/** For each colour of the container that of its timer, and how the ring is painted. */
const COLOURS: Readonly<Record<string, readonly [timer: string, ring?: object]>> = {
  dark: ["dark", ring("#00A14B")],
  outline: ["outline", ring("#327F1D")],
  transparent: ["dark", ring("#00A14B")],
  red_ring: ["red", { radialTimerFillColor: "#db2A37", radialTimerEmptyColor: "#fff" }],
  red: ["red"],
  yellow: ["yellow"],
  blue: ["dark", ring("#7DD654", "#FFCA61", "#F45B5B")],
};

/** The container itself sees to it that the digits stand in a ring, whatever the variant of the timer. */
export function timerContainers(): TypeStyles {
  return component("default digital radial digital_radial", Object.keys(COLOURS).join(" "), (colour, variant) => {
    const [timer, paint] = COLOURS[colour]!;
    const line = variant.endsWith("radial")
      ? { radialTimerLineWidth: 0.5, radialTimerStartAngle: -Math.PI / 2 }
      : colour === "red_ring" && { radialTimerLineWidth: 0.1 };
    return { timer: look(timer, variant === "radial" ? "radial" : "default", { ...line, ...paint }) };
  });
}
