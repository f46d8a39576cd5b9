import type { ModelName } from "../../runtime/names/registry";
import { withRegistry, withScope } from "../../runtime/registry-access";
import { ScopeUtil } from "../../runtime/scope-util";

abstract class NamedHelper extends withRegistry(Object) {
  constructor(readonly _scopeName: string) {
    super();
  }

  getScopeName(): string {
    return this._scopeName;
  }
}

/** The base of what belongs to a scope without being a model, a controller or a component. */
export class BaseWidgetScopeHelper extends withScope(NamedHelper) {
  /** The name under which a model of the widgets' scope is registered. */
  getWidgetsScopeModelType(type: ModelName): string {
    return ScopeUtil.getName(this.getWidgetsScopeName(), type);
  }
}
