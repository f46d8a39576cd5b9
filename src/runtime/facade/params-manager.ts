export interface ParamEntry {
  object: unknown;
  priority: number;
}

class Lazy {
  constructor(readonly make: () => unknown) {}
}

/**
 * A value of a param that is made when somebody first asks for it. The start of the page registers much more than any
 * one widget needs.
 */
export function lazy<T>(make: () => T): T {
  return new Lazy(make) as T;
}

/**
 * Named values with priorities. Defaults have priority 0 and never replace anything; a positive priority
 * replaces a value of the same or a lower one.
 */
export class ParamsManager {
  readonly aliases = new Map<string, string>();
  readonly values = new Map<string, ParamEntry>();

  constructor() {
    this.injectDefault("paramsManager", this);
  }

  inject(name: string, value: unknown, priority = 1): void {
    const occupant = this.resolveEntry(name);
    if (!occupant || (priority > 0 ? occupant.priority <= priority : priority === 0 && occupant.priority < 0)) {
      this.values.set(name, { object: value, priority });
    }
  }

  injectDefault(name: string, value: unknown): void {
    this.inject(name, value, 0);
  }

  reject(name: string): void {
    this.values.delete(name);
    this.aliases.delete(name);
  }

  addAlias(name: string, target: string): void {
    this.aliases.set(name, target);
  }

  /** The name's own entry, else the one that its aliases lead to. */
  resolveEntry(name: string): ParamEntry | undefined {
    const entry = this.values.get(name);
    const target = entry ? undefined : this.aliases.get(name);
    return target === undefined ? entry : this.resolveEntry(target);
  }

  hasValue(name: string): boolean {
    return this.resolveEntry(name) !== undefined;
  }

  getValue(name: string): unknown {
    const entry = this.resolveEntry(name);
    if (entry?.object instanceof Lazy) {
      entry.object = entry.object.make();
    }
    return entry?.object;
  }

  getAllValues(): Map<string, ParamEntry> {
    return this.values;
  }
}

declare module "../names/params" {
  interface Params {
    paramsManager: ParamsManager;
  }
}
