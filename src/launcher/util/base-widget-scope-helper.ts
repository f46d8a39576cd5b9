import type { ModelName } from "../../runtime/names/registry";
import { ScopeObject } from "../../runtime/scope-object";
import { ScopeUtil } from "../../runtime/scope-util";

/** The base of the widgets' helpers. */
export class BaseWidgetScopeHelper extends ScopeObject {
  /** The name under which a model of the widgets' scope is registered. */
  getWidgetsScopeModelType(type: ModelName): string {
    return ScopeUtil.getName(this.getWidgetsScopeName(), type);
  }
}
