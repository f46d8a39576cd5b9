import type { ModelName } from "../names/registry";
import { ScopeUtil } from "../scope-util";
import { BaseModel, type ModelData, type ModelOptions } from "./base-model";

/** A model of a scope, registered as `<scope>--<type>`. It tells each change before the change returns. */
export class ScopeModel<D extends object = ModelData> extends BaseModel<D> {
  constructor(
    readonly _scopeName: string,
    type: ModelName,
    data: D = {} as D,
    options: ModelOptions = {},
  ) {
    super(ScopeUtil.getName(_scopeName, type), data, options);
  }

  getScopeName(): string {
    return this._scopeName;
  }
}
