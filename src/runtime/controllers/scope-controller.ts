/*
 * Joins scope name and type into the one name that the base constructor gets, and keeps the scope
 * name itself, from which the look-ups and handlers mixed in on top find their scope.
 */
import type { ControllerName } from "../names/registry";
import { withScope } from "../registry-access";
import { ScopeUtil } from "../scope-util";
import { BaseController } from "./base-controller";
import { withScopeHandlers } from "./scope-handlers";

abstract class NamedScopeController extends BaseController {
  constructor(
    readonly _scopeName: string,
    type: ControllerName,
  ) {
    super(ScopeUtil.getName(_scopeName, type));
  }

  getScopeName(): string {
    return this._scopeName;
  }
}

/** A controller of a scope, registered as `<scope>--<type>`. */
export class ScopeController extends withScopeHandlers(withScope(NamedScopeController)) {}
