import { type Component, options, type VNode } from "preact";

/**
 * Fills in a component's `static defaultProps`, and gives the `ref` of a component class its instance. The library
 * leaves both to its compatibility layer, which is three times the size of everything else that we use of it.
 */
export function installDefaultProps(): void {
  const next = options.vnode;
  options.vnode = (vnode: VNode) => {
    // A text has no type.
    const type = vnode.type as { defaultProps?: Record<string, unknown>; prototype?: Partial<Component> } | null;
    const props = vnode.props as Record<string, unknown>;
    if (type?.prototype?.render && "ref" in props) {
      vnode.ref = props.ref as VNode["ref"];
      delete props.ref;
    }
    const defaults = type?.defaultProps;
    if (defaults) {
      for (const name in defaults) {
        if (props[name] === undefined) {
          props[name] = defaults[name];
        }
      }
    }
    next?.(vnode);
  };
}
