import { type Screen, type ScreenStackData, ScreenStackModel } from "../../runtime/entries/screen-stack-model";

export interface PokerWidgetScreensData extends ScreenStackData {
  /** How many mounted widgets show each scope. */
  activeWidgets: Record<string, number>;
  /** When everything was last drawn again, in milliseconds. */
  renderStamp: number;
}

/** The screens that any widget can ask for, and which widgets are on the page. */
export class PokerWidgetScreensModel extends ScreenStackModel<PokerWidgetScreensData> {
  constructor(scope: string, data?: Partial<PokerWidgetScreensData>) {
    super(scope, "POKER_WIDGET_SCREENS_MODEL", {
      activeWidgets: {},
      renderStamp: 0,
      lastScreenId: 0,
      screens: [],
      ...data,
    });
  }

  setRenderStamp(stamp: number): void {
    this.setParam("renderStamp", stamp);
  }

  getRenderStamp(): number {
    return this.getParam("renderStamp");
  }

  /** Announces the counts also when the same record was changed in place. */
  setActiveWidgets(counts: Record<string, number>): void {
    this.setParam("activeWidgets", counts, true);
  }

  getActiveWidgets(): Record<string, number> {
    return this.getParam("activeWidgets");
  }

  hasActiveWidgets(scope: string): boolean {
    return (this.getActiveWidgets()[scope] ?? 0) > 0;
  }

  removeScreenByWidgetScope(scope: string): Screen[] {
    return this.removeScreenByProperty("widgetScope", scope);
  }
}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_SCREENS_MODEL: PokerWidgetScreensModel;
  }
}
