/*
 * Keeps the props of a widget entry and finds out which offered values really change something.
 * Full and partial updates both drop values that do not fit a list prop, then differ only in the
 * names they pass to the common step. That step fills in defaults, skips unknown and equal props,
 * stores the rest, and tells the model's listeners before the caller's callback.
 */
import { deepEqual } from "../deep-equal";
import type { ModelOptions } from "../models/base-model";
import { PokerWidgetBaseModel } from "../models/poker-widget-base-model";
import type { Props } from "../names/host-messages";

export interface WidgetRootData {
  widgetType: string;
  widgetKey: string;
}

export type PropsChanged = (changed: Props) => void;

/**
 * The props of one widget entry. A widget adds a field for each prop that it takes; others are ignored. One that begins with a
 * list takes nothing else.
 */
export class WidgetRootModel<D extends WidgetRootData = WidgetRootData> extends PokerWidgetBaseModel<D> {
  /**
   * Fixed by the data the model starts with, once the base constructor has set it; later values do
   * not alter it.
   */
  private readonly lists = Object.keys(this._data).filter((name) => Array.isArray(this._data[name as keyof D]));

  constructor(scope: string, data?: Partial<D>, options?: ModelOptions) {
    super(scope, "WIDGET_ROOT_MODEL", { widgetType: "", widgetKey: "", ...data } as D, options);
  }

  getWidgetType(): string {
    return this.getParam("widgetType");
  }

  getWidgetKey(): string {
    return this.getParam("widgetKey");
  }

  /** Replaces all props: what is not given goes back to its default. */
  updateProps(props?: Props, defaults?: Props, onChanged?: PropsChanged): void {
    // Goes through the model's own names, so a dropped prop counts as not given and gets its
    // default.
    this.changeProps(Object.keys(this._data), this.dropUnreadable(props), defaults, onChanged);
  }

  /** Changes the given props alone. */
  setProps(props?: Props, defaults?: Props, onChanged?: PropsChanged): void {
    const readable = this.dropUnreadable(props);
    this.changeProps(Object.keys(readable), readable, defaults, onChanged);
  }

  private dropUnreadable(props: Props = {}): Props {
    // A list prop accepts an array without null entries, or null or undefined: [{}] passes, [null]
    // and "text" do not.
    const isReadable = (name: string, value: unknown) =>
      !this.lists.includes(name) || (Array.isArray(value) ? !value.includes(null) : (value ?? null) === null);
    const unreadable = Object.keys(props).filter((name) => !isReadable(name, props[name]));
    if (unreadable.length === 0) {
      return props;
    }
    console.warn(`"${this._data.widgetType}" takes only lists as ${unreadable.join()}`);
    return Object.fromEntries(Object.entries(props).filter(([name]) => !unreadable.includes(name)));
  }

  changeProps(names: readonly string[] = [], props: Props = {}, defaults: Props = {}, onChanged?: PropsChanged): void {
    const changed: Props = {};
    for (const name of names) {
      // Only undefined calls for the default; null is a value like any other. Without a default
      // the prop stays as it is.
      const value = props[name] === undefined ? defaults[name] : props[name];
      if (this.hasParam(name) && value !== undefined && !this.isEqualProp(value, this._data[name as keyof D])) {
        changed[name] = value;
        this.pushChangedField(name);
      }
    }
    // Stored before anything is sent, so that listeners find the new values.
    this._data = { ...this._data, ...changed };
    // The callback hears of the change even if sending throws, since the data is already stored.
    try {
      this.sendChanges();
    } finally {
      if (Object.keys(changed).length > 0) {
        onChanged?.(changed);
      }
    }
  }

  isEqualProp(a: unknown, b: unknown): boolean {
    return deepEqual(a, b);
  }
}

declare module "../names/registry" {
  interface Models {
    WIDGET_ROOT_MODEL: WidgetRootModel;
  }
}
