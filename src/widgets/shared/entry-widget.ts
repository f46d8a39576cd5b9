import { checkScreen } from "../../runtime/dev-hints";
import type { ScreenType } from "../../runtime/entries/screen-stack-model";
import { WidgetRootController } from "../../runtime/entries/widget-root-controller";
import { type WidgetRootData, WidgetRootModel } from "../../runtime/entries/widget-root-model";
import { PokerWidgetBaseInitializer, type WidgetEntry } from "../../runtime/initializers/poker-widget-base-initializer";
import { type Accessors, addAccessors } from "../../runtime/models/data-model";
import type { Components } from "../../runtime/names/components";
import type { Props } from "../../runtime/names/host-messages";
import type { AnyParamName, ParamValue } from "../../runtime/names/params";
import type { ControllerName, ModelName } from "../../runtime/names/registry";
import { ScopeUtil } from "../../runtime/scope-util";
import type { LocaleTexts, ModuleTexts, TextTable } from "../../runtime/text/module-texts";
import { warnOnce } from "../../runtime/warn-once";
import { WidgetScreenController } from "./screen-controller";

/** The settings of an entry. They are defaults: a brand, an operator and the native client may say otherwise. */
interface EntryParams {
  /** The container with the widget's content. */
  contentContainerType: keyof Components;
  widgetScreenModel: ModelName;
  widgetScreenController: ControllerName;
  /** The size that the widget is drawn for: 564 wide, and as high as it comes, unless it says so. */
  baseWidth?: number;
  baseHeight?: number | null;
  screenType?: ScreenType;
}

interface EntryWidget extends EntryParams {
  widgetType: string;
  initializer: ControllerName;
  /** Several when some of them are shared with other widgets. */
  texts: ModuleTexts | readonly ModuleTexts[];
}

/** Sets up a widget that can be mounted many times: each key has an entry with models and controllers of its own. */
export class EntryWidgetInitializer extends PokerWidgetBaseInitializer {
  private readonly texts: readonly ModuleTexts[];
  private readonly entryParams: EntryParams;

  constructor(widgetsScope: string, { widgetType, initializer, texts, ...entryParams }: EntryWidget) {
    super(ScopeUtil.getName(widgetsScope, widgetType), initializer);
    this.texts = [texts].flat();
    this.entryParams = entryParams;
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    this.registerScopeParamDefaults(scope, {
      baseWidth: 564,
      baseHeight: null,
      screenType: "FULLSCREEN",
      ...this.entryParams,
    });
    const wrapper = ScopeUtil.getName(this.getWidgetsScopeName(), "PokerWidgetWrapperContainer");
    this.addScopeAliasParam(scope, "wrapperContainer", wrapper);
  }

  override createWidgetEntry(entry: WidgetEntry): void {
    super.createWidgetEntry(entry);
    if (import.meta.env.DEV) {
      checkScreen(ScopeUtil.getName(this.getScopeName(), entry.widgetKey));
    }
  }

  override getLocales(): LocaleTexts {
    const locales: Record<string, TextTable[]> = {};
    for (const [locale, tables] of this.texts.flatMap((texts) => Object.entries(texts.getLocales()))) {
      locales[locale] = [locales[locale] ?? [], tables].flat();
    }
    return locales;
  }
}

/** The root model of a widget that takes these props, to be extended: each has a getter and a setter. */
export function entryRootModel<P extends object>(createProps: () => P) {
  class Model extends WidgetRootModel<WidgetRootData & P> {
    constructor(scope: string, data?: Partial<WidgetRootData & P>) {
      super(scope, { ...data, ...createProps() } as Partial<WidgetRootData & P>);
    }
  }
  addAccessors(Model, Object.keys(createProps()));
  return Model as unknown as new (
    scope: string,
    data?: Partial<WidgetRootData & P>,
  ) => WidgetRootModel<WidgetRootData & P> & Accessors<P>;
}

/** The root controller of a widget whose props fall back to the family's settings of the same names, to be extended. */
export function entryRootController(...names: AnyParamName[]) {
  return class extends WidgetRootController {
    override getDefaultProps(): Props {
      const settings = names.map((name): [string, ParamValue<AnyParamName>] => [name, this.getParentScopeParam(name)]);
      return { ...super.getDefaultProps(), ...Object.fromEntries(settings) };
    }
  };
}

/** The tabs of a setting but for those that the widget does not have: players would find them empty. */
export function getKnownTabs<T extends string>(setting: string, tabs: readonly T[], known: readonly string[]): T[] {
  return tabs.filter((tab) => {
    const isKnown = known.includes(tab);
    if (import.meta.env.DEV && !isKnown) {
      warnOnce(`There is no tab "${tab}": look at \`${setting}\`.`);
    }
    return isKnown;
  });
}

/**
 * The screen of an entry. It starts when the entry has its first props, and lives as long as the entry does. `R` is the
 * widget's root model.
 */
export abstract class EntryScreenController<
  R extends WidgetRootModel = WidgetRootModel,
> extends WidgetScreenController {
  constructor(scope: string, type: ControllerName) {
    super(scope, type);
    this.setScopeNoteHandler("WIDGET_MOUNDED", () => this.start());
    this.setScopeNoteHandler("WIDGET_UNMOUNDED", () => this.resetWidget());
    this.setScopeNoteHandler("WIDGET_PROPS_CHANGED", (changed) => this.handleWidgetPropsChanged(changed));
    // The native client speaks to the family, an error screen to its own widget.
    this.setParentScopeNoteHandler("PW_REFRESH", () => this.refresh());
  }

  /** The props. */
  getRootModel(): R {
    return this.getScopeModel("WIDGET_ROOT_MODEL") as R;
  }

  protected override isOpen(): boolean {
    return true;
  }

  override handleOnShow(): void {
    this.screenModel.setIsShown(true);
  }

  /** Where a widget answers to new props. */
  handleWidgetPropsChanged(_changed: Props): void {}
}
