import { options, type VNode } from "preact";

/**
 * Fills in a component's `static defaultProps`. The library leaves them to its compatibility layer, which is three
 * times the size of everything else that we use of it.
 */
export function installDefaultProps(): void {
  const next = options.vnode;
  options.vnode = (vnode: VNode) => {
    // A text has no type.
    const defaults = (vnode.type as { defaultProps?: Record<string, unknown> } | null)?.defaultProps;
    if (defaults) {
      const props = vnode.props as Record<string, unknown>;
      for (const name in defaults) {
        if (props[name] === undefined) {
          props[name] = defaults[name];
        }
      }
    }
    next?.(vnode);
  };
}
