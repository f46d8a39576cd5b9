import { Facade } from "../../runtime/facade/facade";
import { BaseModel } from "../../runtime/models/base-model";
import type { ModelName, Models } from "../../runtime/names/registry";
import { ScopeUtil } from "../../runtime/scope-util";

type Forwarding<M, K extends keyof M> = new () => BaseModel & Pick<M, K> & { getTarget(): M };

/**
 * A model without data for whatever lives in no scope and therefore cannot find the widgets' own model: it hands the
 * named operations on to that one, which has to be registered by then. It announces no changes.
 */
export function forwardingModel<N extends keyof Models & ModelName, K extends keyof Models[N] & string>(
  type: ModelName,
  target: N,
  operations: readonly K[],
): Forwarding<Models[N], K> {
  class Model extends BaseModel {
    constructor() {
      super(type);
    }

    getTarget() {
      return Facade.instance().getModel(ScopeUtil.getName(this.getGlobalParam("pokerWidgetScopeName"), target));
    }
  }
  for (const name of operations) {
    Object.assign(Model.prototype, {
      [name](this: Model, ...args: unknown[]) {
        return (this.getTarget() as unknown as Record<string, (...args: unknown[]) => unknown>)[name]?.(...args);
      },
    });
  }
  return Model as unknown as Forwarding<Models[N], K>;
}
