import type { FieldDescription } from "../../../runtime/names/form-fields";
import type { ControlSet } from "../../../ui/controls/control-set";

/** The controls that few forms need: they arrive with the first step that has such a field. */
const SETS = {
  date: async () => (await import("../../../ui/controls/dates")).dates,
  file: async () => (await import("../../../ui/screens/host-files")).hostFiles,
  captcha: async () => (await import("../../../ui/controls/captcha")).captcha,
  splitInputs: async () => (await import("../../../ui/controls/split-inputs")).splitInputs,
} satisfies Record<string, () => Promise<ControlSet>>;

export type LaterControls = keyof typeof SETS;

/** What fields are drawn with besides. */
export function getLaterControls(fields: readonly FieldDescription[]): LaterControls[] {
  const names = fields.flatMap(({ type, subtype }) => [type, subtype]);
  return (Object.keys(SETS) as LaterControls[]).filter((name) => names.includes(name));
}

export const loadLaterControls = (names: readonly LaterControls[]): Promise<ControlSet[]> =>
  Promise.all(names.map((name) => SETS[name]()));
