import { Facade } from "../../runtime/facade/facade";
import { BaseModel } from "../../runtime/models/base-model";
import type { ModelName, Models } from "../../runtime/names/registry";
import { ScopeUtil } from "../../runtime/scope-util";

type Forwarding<M, K extends keyof M> = new () => BaseModel & Pick<M, K> & { getTarget(): M };

/**
 * A model without data for whatever lives in no scope and therefore cannot find the widgets' own model: it hands the
 * named operations on to that one, and gives nothing until that one is there. It announces no changes.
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
        const target = this.getTarget() as unknown as Record<K, (...args: unknown[]) => unknown> | undefined;
        return target?.[name](...args);
      },
    });
  }
  return Model as unknown as Forwarding<Models[N], K>;
}
