import { fetchThroughAbsence } from "../../runtime/absence";
import { addStyleSheets } from "../../runtime/components/style-sheets";
import type { ScopeAccess } from "../../runtime/registry-access";
import type { ModuleTexts } from "../../runtime/text/module-texts";
import { type ControlSet, fillScope, registerControls, type ScopeContent } from "../../ui/controls/control-set";

/** What belongs to one page of a widget: a page that few players open can arrive with the tap that opens it. */
export interface WidgetPart extends ScopeContent {
  controls?: readonly ControlSet[];
  styles?: Readonly<Record<string, string>>;
  /** Several when some of them are shared with other widgets. */
  texts?: ModuleTexts | readonly ModuleTexts[];
}

export type LoadPart = () => WidgetPart | Promise<WidgetPart>;

const getTexts = ({ texts = [] }: WidgetPart): ModuleTexts[] => [texts].flat();

/** Makes a part known in the scope of its widget. What a brand or an operator has registered there before stays. */
export function addPart(widget: ScopeAccess, part: WidgetPart): void {
  registerControls(...(part.controls ?? []));
  addStyleSheets("widgets", part.styles ?? {});
  for (const texts of getTexts(part)) {
    widget.sendWidgetsScopeNotification("POKER_WIDGET_ADD_LOCALES", texts.getLocales());
  }
  fillScope(widget.getScopeName(), part);
}

/** Fetches a part with its texts in the player's language. */
export async function fetchPart(widget: ScopeAccess, load: LoadPart): Promise<WidgetPart> {
  const part = await fetchThroughAbsence(load);
  const locale = widget.getLocalizationModel()?.getLocale() ?? "";
  await Promise.all(getTexts(part).map((texts) => texts.load(locale)));
  return part;
}

/** Fetches a part and adds it, unless the widget has been closed meanwhile. */
export async function loadPart(widget: ScopeAccess & { readonly isGone?: boolean }, load: LoadPart): Promise<void> {
  const part = await fetchPart(widget, load);
  if (!widget.isGone) {
    addPart(widget, part);
  }
}
