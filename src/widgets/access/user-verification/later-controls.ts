import type { ControlSet } from "../../../ui/controls/control-set";
import { type FieldDescription, getField } from "./fields";

/** The frame of the form stands without them. Most operators ask for a few kinds of fields only. */
const SETS: Partial<Record<FieldDescription["kind"], () => Promise<ControlSet>>> = {
  date: async () => (await import("../../../ui/controls/dates")).dates,
  country: async () => (await import("../../../ui/controls/select/select-boxes")).selectBoxes,
  file: async () => (await import("../../../ui/screens/host-files")).hostFiles,
  rules: async () => (await import("../../../ui/controls/buttons/check-boxes")).checkBoxes,
};

export function loadLaterControls(names: readonly string[]): Promise<ControlSet[]> {
  const kinds = new Set(names.map((name) => getField(name).kind));
  return Promise.all([...kinds].flatMap((kind) => SETS[kind]?.() ?? []));
}
