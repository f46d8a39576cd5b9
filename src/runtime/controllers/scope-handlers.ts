import type { NotificationHandler, NotificationName } from "../names/notifications";
import type { Class, ScopeAccess } from "../registry-access";
import { ScopeUtil } from "../scope-util";
import type { BaseController } from "./base-controller";

/** Lets a controller that lives in a scope listen there, in the scope above and in the scope of all widgets. */
export function withScopeHandlers<B extends Class<BaseController & ScopeAccess>>(Base: B) {
  abstract class ScopeHandlers extends Base {
    setScopeNoteHandler<N extends NotificationName>(name: N, handler: NotificationHandler<N>, scope?: string): void {
      this.setHandler(ScopeUtil.getName(scope || this.getScopeName(), name), handler);
    }

    setParentScopeNoteHandler<N extends NotificationName>(
      name: N,
      handler: NotificationHandler<N>,
      scope?: string,
    ): void {
      this.setScopeNoteHandler(name, handler, this.getParentScopeName(scope));
    }

    setWidgetsScopeNoteHandler<N extends NotificationName>(name: N, handler: NotificationHandler<N>): void {
      this.setScopeNoteHandler(name, handler, this.getWidgetsScopeName());
    }
  }
  return ScopeHandlers;
}
