/*
 * Gives the general screen stack the registered name and the starting data for a widget entry.
 */
import { type ScreenStackData, ScreenStackModel } from "./screen-stack-model";

/** The screens of one widget entry. */
export class WidgetScreensModel extends ScreenStackModel {
  constructor(scope: string, data?: Partial<ScreenStackData>) {
    // Counting from 0 makes 1 the first id.
    super(scope, "WIDGET_SCREENS_MODEL", { lastScreenId: 0, screens: [], ...data });
  }
}

declare module "../names/registry" {
  interface Models {
    WIDGET_SCREENS_MODEL: WidgetScreensModel;
  }
}
