import type { FieldDescription } from "../../../runtime/names/form-fields";
import type { ControlSet } from "../../../ui/controls/control-set";

/** What many forms do without: it arrives with the first step that needs it, together with the lists of that step. */
const SETS = {
  select: async () => (await import("../../../ui/controls/select")).selects,
  date: async () => (await import("../../../ui/controls/dates")).dates,
  file: async () => (await import("../../../ui/screens/host-files")).hostFiles,
  captcha: async () => (await import("../../../ui/controls/captcha")).captcha,
  splitInputs: async () => (await import("../../../ui/controls/split-inputs")).splitInputs,
  markup: async () => (await import("../../../ui/controls/server-html")).serverHtml,
} satisfies Record<string, () => Promise<ControlSet>>;

export type LaterControls = keyof typeof SETS;

/** Whether a text has bold words, links or signs that are written in a way of their own. */
export const hasMarkup = (text: string | null | undefined) => /[<&]/.test(text ?? "");

/** What fields are drawn with besides. */
export function getLaterControls(fields: readonly FieldDescription[]): LaterControls[] {
  const names = fields.flatMap(({ type, subtype, label, multiOptions = [] }) => {
    const isMarked = [label, ...multiOptions.map((option) => option.label)].some(hasMarkup);
    return [type, subtype, isMarked && "markup"];
  });
  return (Object.keys(SETS) as LaterControls[]).filter((name) => names.includes(name));
}

export const loadLaterControls = (names: readonly LaterControls[]): Promise<ControlSet[]> =>
  Promise.all(names.map((name) => SETS[name]()));
