import { withRegistry, withScope } from "./registry-access";

abstract class NamedObject extends withRegistry(Object) {
  constructor(readonly _scopeName: string) {
    super();
  }

  getScopeName(): string {
    return this._scopeName;
  }
}

/** The base of what belongs to a scope without being a model, a controller or a component. */
export abstract class ScopeObject extends withScope(NamedObject) {}
