import type { ModelName } from "../names/registry";
import type { BaseModel, ModelOptions } from "./base-model";
import { PokerWidgetBaseModel } from "./poker-widget-base-model";

/** `getAuth` and `setAuth` for a field "auth". */
export type Accessors<D> = { [K in keyof D & string as `get${Capitalize<K>}`]: () => D[K] } & {
  [K in keyof D & string as `set${Capitalize<K>}`]: (value: Exclude<D[K], undefined>) => void;
};

export interface DataModelOptions<D> extends ModelOptions {
  /** Fields that are announced each time they are set, also with the value that they have. */
  alwaysAnnounced?: readonly (keyof D & string)[];
}

type DataModel<D extends object> = new (scope: string, data?: Partial<D>) => PokerWidgetBaseModel<D> & Accessors<D>;

/**
 * A widget's model with a getter and a setter for each field, to be extended:
 *
 * ```ts
 * export class SessionModel extends dataModel("SESSION_MODEL", (): SessionData => ({ auth: "" })) {}
 * ```
 */
export function dataModel<D extends object>(
  type: ModelName,
  createData: () => D,
  { alwaysAnnounced = [], ...options }: DataModelOptions<D> = {},
): DataModel<D> {
  class Model extends PokerWidgetBaseModel<D> {
    constructor(scope: string, data?: Partial<D>) {
      super(scope, type, { ...createData(), ...data }, options);
    }
  }
  addAccessors(Model, Object.keys(createData()), alwaysAnnounced);
  return Model as unknown as DataModel<D>;
}

/** Gives a class of models the getters and setters of these fields. */
export function addAccessors(
  Model: { prototype: BaseModel },
  names: readonly string[],
  alwaysAnnounced: readonly string[] = [],
): void {
  const prototype = Model.prototype as BaseModel & Record<string, unknown>;
  for (const name of names) {
    const capitalized = name.charAt(0).toUpperCase() + name.slice(1);
    const force = alwaysAnnounced.includes(name);
    prototype[`get${capitalized}`] = function (this: BaseModel) {
      return this.getParam(name);
    };
    prototype[`set${capitalized}`] = function (this: BaseModel, value: unknown) {
      this.setParam(name, value, force);
    };
  }
}
