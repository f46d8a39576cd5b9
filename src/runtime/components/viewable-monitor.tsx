import { Component, type ComponentChildren, createElement, createRef } from "preact";

export interface ViewableMonitorProps<P> {
  children: (visible: boolean, payload: P) => ComponentChildren;
  tag?: string;
  /** The scrolling element whose visible area counts; the page's when left out. */
  rootSelector?: string;
  /** Widens that area, and those of the scrolling elements between. */
  rootMargin?: string;
  /** How much of the element has to be in it, from 0 to 1. */
  threshold?: number | number[];
  /** Watches nothing; what was last seen stays. */
  disabled?: boolean;
  payload?: P;
  /** Keeps telling what was seen when freezing began. */
  freeze?: boolean;
  /** What to tell before the first look. */
  initial?: boolean;
  /** Hears of the first look and of each that finds a change, before the content is drawn anew. */
  onLook?: (look: IntersectionObserverEntry) => void;
}

interface ViewableMonitorState {
  freeze: boolean;
  freezeIsIntersecting: boolean;
  isIntersecting: boolean;
}

/**
 * Tells its content whether it can be seen, so that a long list draws only the rows that a player looks at.
 */
export class ViewableMonitor<P = null> extends Component<ViewableMonitorProps<P>, ViewableMonitorState> {
  static override getDerivedStateFromProps({ freeze = false }: { freeze?: boolean }, state: ViewableMonitorState) {
    if (freeze === state.freeze) {
      return null;
    }
    return freeze ? { freeze, freezeIsIntersecting: state.isIntersecting } : { freeze };
  }

  override state = { freeze: false, freezeIsIntersecting: false, isIntersecting: Boolean(this.props.initial) };

  readonly #element = createRef<Element>();
  #watched = "";
  #stop?: () => void;

  override componentDidMount(): void {
    this.#watch();
  }

  override componentDidUpdate(): void {
    this.#watch();
  }

  override componentWillUnmount(): void {
    this.#stop?.();
  }

  override render() {
    const { tag = "div", children, payload = null } = this.props;
    const { freeze, freezeIsIntersecting, isIntersecting } = this.state;
    return createElement(
      tag,
      { class: "viewable-monitor", ref: this.#element },
      children(freeze ? freezeIsIntersecting : isIntersecting, payload as P),
    );
  }

  /** Starts again when another element or another area is to be watched. */
  #watch(): void {
    const { tag, rootSelector, rootMargin, threshold, disabled } = this.props;
    const watched = JSON.stringify([tag, rootSelector, rootMargin, threshold, disabled]);
    if (watched !== this.#watched) {
      this.#watched = watched;
      this.#stop?.();
      const root = rootSelector ? document.querySelector(rootSelector) : null;
      this.#stop = disabled
        ? undefined
        : observe(
            this.#element.current as Element,
            { root, rootMargin, scrollMargin: rootMargin, threshold },
            this.#onLook,
          );
    }
  }

  readonly #onLook = (look: IntersectionObserverEntry): void => {
    const { isIntersecting } = look;
    this.props.onLook?.(look);
    this.setState((state) => (state.isIntersecting === isIntersecting ? null : { isIntersecting }));
  };
}

type Listener = (look: IntersectionObserverEntry) => void;

interface Area {
  root: IntersectionObserverInit["root"];
  key: string;
  observer: IntersectionObserver;
  listeners: Map<Element, Listener>;
}

/** The areas that are watched. The elements in one share an observer: a list has thousands of them. */
const areas = new Set<Area>();

function observe(element: Element, options: IntersectionObserverInit, listener: Listener): () => void {
  const { root, rootMargin, threshold } = options;
  const key = JSON.stringify([rootMargin, threshold]);
  const area = [...areas].find((other) => other.root === root && other.key === key) ?? createArea(options, key);
  area.listeners.set(element, listener);
  area.observer.observe(element);
  return () => {
    area.listeners.delete(element);
    area.observer.unobserve(element);
    if (area.listeners.size === 0) {
      areas.delete(area);
    }
  };
}

function createArea(options: IntersectionObserverInit, key: string): Area {
  const listeners: Area["listeners"] = new Map();
  const observer = new IntersectionObserver((entries) => {
    for (const look of entries) {
      listeners.get(look.target)?.(look);
    }
  }, options);
  const area = { root: options.root, key, observer, listeners };
  areas.add(area);
  return area;
}
