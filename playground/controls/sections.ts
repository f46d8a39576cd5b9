import type { Section } from "./section";

/** The files of the sections by their names. Each is fetched when somebody looks at it. */
export const sections: Record<string, () => Promise<Section>> = Object.fromEntries(
  Object.entries(import.meta.glob<Section>("./sections/*.tsx", { import: "default" })).map(([path, load]) => [
    path.replace(/^.*\/|\.tsx$/g, ""),
    load,
  ]),
);
