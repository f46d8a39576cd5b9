import type { ModelName } from "../names/registry";
import { requireScope } from "../scope-util";
import type { ModelData, ModelOptions } from "./base-model";
import { ScopeModel } from "./scope-model";

/** The base of the widgets' models. A subclass is constructed with its scope and hands over its type and fields. */
export class PokerWidgetBaseModel<D extends object = ModelData> extends ScopeModel<D> {
  constructor(scope: string, type: ModelName, data?: D, options?: ModelOptions) {
    requireScope(scope, new.target);
    super(scope, type, data, options);
  }
}
