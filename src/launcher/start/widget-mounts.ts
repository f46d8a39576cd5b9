import type { Props } from "../../runtime/names/host-messages";
import type { WidgetMount } from "../../ui/screens/root-container";

/** The mounts of one widget type and key. */
export interface MountRecord extends WidgetMount {
  widgetKey: string;
  numberOfEntries: number;
  /** When it came onto the page; gone once its first readiness has been reported. */
  addTime?: number;
}

type MountId = Pick<WidgetMount, "widgetType" | "widgetKey">;
type MountTable = Map<string, Map<string, MountRecord>>;

/**
 * Counts which widgets are on the page. While the module of a type is loading its mounts are pending: they may go
 * again or get other props, and the module finds what is left of them.
 */
export class WidgetMounts {
  readonly #pending: MountTable = new Map();
  readonly #active: MountTable = new Map();

  getPending({ widgetType, widgetKey = "0" }: MountId): MountRecord | undefined {
    return this.#pending.get(widgetType)?.get(widgetKey);
  }

  getActive({ widgetType, widgetKey = "0" }: MountId): MountRecord | undefined {
    return this.#active.get(widgetType)?.get(widgetKey);
  }

  addPending(mount: WidgetMount): void {
    const record = this.getPending(mount);
    if (record) {
      record.widgetProps = mount.widgetProps;
      record.numberOfEntries += 1;
    } else {
      put(this.#pending, { ...mount, numberOfEntries: 1 });
    }
  }

  removePending(mount: MountId): void {
    const record = this.getPending(mount);
    if (record) {
      record.numberOfEntries -= 1;
      if (record.numberOfEntries < 1) {
        drop(this.#pending, record);
      }
    }
  }

  /** Takes the first pending mount of a type. One at a time: what happens then may take others from the page. */
  takePending(widgetType: string): MountRecord | undefined {
    const record = this.#pending.get(widgetType)?.values().next().value;
    if (record) {
      drop(this.#pending, record);
    }
    return record;
  }

  /** Replaces the props of a pending mount, or lays the given ones over them. */
  changePendingProps(mount: WidgetMount, merge: boolean): void {
    const record = this.getPending(mount);
    if (record) {
      record.widgetProps = merge ? { ...record.widgetProps, ...mount.widgetProps } : (mount.widgetProps as Props);
    }
  }

  /** Gives the new record when this is the first mount of its type and key. */
  addActive(mount: WidgetMount & { numberOfEntries?: number }): MountRecord | undefined {
    const count = mount.numberOfEntries ?? 1;
    const record = this.getActive(mount);
    if (record) {
      record.numberOfEntries += count;
      return undefined;
    }
    return put(this.#active, { ...mount, numberOfEntries: count, addTime: performance.now() });
  }

  /** Gives the record when its last mount has gone. */
  removeActive(mount: MountId): MountRecord | undefined {
    const record = this.getActive(mount);
    if (!record) {
      return undefined;
    }
    record.numberOfEntries -= 1;
    if (record.numberOfEntries > 0 || record.keep) {
      return undefined;
    }
    drop(this.#active, record);
    return record;
  }
}

/** A mount without a key has the key "0". */
function put(table: MountTable, mount: Omit<MountRecord, "widgetKey"> & MountId): MountRecord {
  const record = { ...mount, widgetKey: mount.widgetKey ?? "0" };
  const records = table.get(record.widgetType) ?? new Map<string, MountRecord>();
  records.set(record.widgetKey, record);
  table.set(record.widgetType, records);
  return record;
}

function drop(table: MountTable, { widgetType, widgetKey }: MountRecord): void {
  const records = table.get(widgetType);
  records?.delete(widgetKey);
  if (records?.size === 0) {
    table.delete(widgetType);
  }
}
