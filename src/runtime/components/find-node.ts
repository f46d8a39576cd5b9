/** A component that knows the page element it has drawn. */
export interface HasNode {
  getNode(): Element | null;
}

export type NodeSource = Element | HasNode | null | undefined;

/** The page element of a mounted component, or the element itself. */
export function findNode(source: NodeSource): Element | null {
  if (!source || source instanceof Element) {
    return source ?? null;
  }
  return source.getNode();
}

/** Tells when elements change their size. */
export function createResizeDetector() {
  const callbacks = new Map<Element, Array<(element: Element) => void>>();
  const observer = new ResizeObserver((entries) => {
    for (const { target } of entries) {
      callbacks.get(target)?.forEach((callback) => callback(target));
    }
  });
  return {
    listenTo(element: Element, callback: (element: Element) => void): void {
      callbacks.set(element, [...(callbacks.get(element) ?? []), callback]);
      observer.observe(element);
    },
    removeAllListeners(element: Element): void {
      callbacks.delete(element);
      observer.unobserve(element);
    },
  };
}
