import { type Accessors, type DataModelOptions, dataModel } from "../../runtime/models/data-model";
import type { ModelName } from "../../runtime/names/registry";

/** What the model of every screen says of its life. */
export interface ScreenData {
  /** It has what it needs and can be used. */
  screenReady: boolean;
  /** Something that it needs cannot be had: the web API's words of why, where it has any for the player. */
  screenError: boolean | string;
}

export interface WidgetScreenData extends ScreenData {
  /** Somebody sees it. */
  isShown: boolean;
}

export interface PageScreenData extends ScreenData {
  /** Nobody knows whether what the player has sent from here was done. */
  answerLost: boolean;
}

export type ScreenModel = Accessors<ScreenData> & { batch(change: () => void): void };
export type PageScreenModel = Accessors<PageScreenData> & ScreenModel;
export type WidgetScreenModel = Accessors<WidgetScreenData> & ScreenModel;

/** The model of one of a widget's pages with these fields of its own, to be extended. */
export function pageScreenModel<F extends object>(
  type: ModelName,
  createFields: () => F,
  options?: DataModelOptions<F & PageScreenData>,
) {
  const life = { screenReady: false, screenError: false, answerLost: false };
  return dataModel(type, (): F & PageScreenData => ({ ...life, ...createFields() }), options);
}

/** The model of a widget's screen with these fields of its own, to be extended. */
export function widgetScreenModel<F extends object>(
  type: ModelName,
  createFields: () => F,
  options?: DataModelOptions<F & WidgetScreenData>,
) {
  const life = { isShown: false, screenReady: false, screenError: false };
  return dataModel(type, (): F & WidgetScreenData => ({ ...life, ...createFields() }), options);
}
