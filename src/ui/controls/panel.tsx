import clsx from "clsx";
import { type AriaAttributes, type ComponentChildren, createRef } from "preact";
import { BaseComponent } from "../../runtime/components/base-component";
import { cssUrl } from "../../runtime/components/css-url";
import type { HasNode } from "../../runtime/components/find-node";
import { createDeepNativeProps } from "../../runtime/components/native-props";
import { View, type ViewProps } from "../../runtime/components/view";
import type { Point } from "../../runtime/point";
import { HotKeys, type HotKeysHandlers, type HotKeysMap } from "./hot-keys";
import { keepFocus } from "./keep-focus";
import type { TooltipComponent, TooltipPlace } from "./tooltip-component";

type Handler<E extends Event = MouseEvent> = (event: E) => void;

/** What the page's element gets as it is. */
type ElementProps = Pick<
  ViewProps,
  | "onKeyPress"
  | "onWheel"
  | "onTransitionEnd"
  | "onClickCapture"
  | "onTouchStartCapture"
  | "onTouchMoveCapture"
  | "onPressIn"
  | "onPressOut"
  | "onLayout"
  | "blockType"
  | "role"
  | "aria-checked"
  | "aria-disabled"
  | "aria-label"
  | "id"
>;

/** What screen readers are told of a few controls only. */
export type States = Readonly<AriaAttributes>;

export interface PanelProps extends ElementProps {
  className?: string;
  children?: ComponentChildren;
  style?: Readonly<Record<string, string | number | undefined>>;
  /** A picture of the operator's build as background. */
  imageKey?: string;
  nativeProps?: object;
  states?: States;
  /** Gets the panel after mounting and null before unmounting. */
  componentRef?: (panel: Panel | null) => void;

  /** A tap or a click. */
  onTouchTap?: Handler;
  onDoubleClick?: Handler;
  /** A right click or, where there is none, a long tap. */
  onContextMenu?: Handler<MouseEvent | TouchEvent>;
  onMouseMove?: Handler;
  onMouseEnter?: Handler;
  onMouseLeave?: Handler;
  onMouseOut?: Handler;
  onMouseDown?: Handler;
  onMouseUp?: Handler;
  onTouchStart?: Handler<TouchEvent>;
  onTouchMove?: Handler<TouchEvent>;
  onTouchEnd?: Handler<TouchEvent>;
  onTouchCancel?: Handler<TouchEvent>;

  /** A press anywhere else on the page, except on elements whose class matches the exception. */
  onClickOutside?: Handler<MouseEvent | TouchEvent>;
  clickOutsideException?: RegExp;
  /** Hears of presses elsewhere even if somebody there keeps them to himself. */
  documentClickUseCapture?: boolean;

  tooltip?: ComponentChildren;
  /** Shows the tooltip on a tap instead of under the mouse or after a long tap. */
  tooltipOnClick?: boolean;
  tooltipStopPropagation?: boolean;
  tooltipPlace?: TooltipPlace;
  tooltipTargetAnchor?: number;
  tooltipAnchor?: number;
  tooltipClassName?: string;
  /** Keeps the tooltip out of sight. */
  hideTooltip?: boolean;

  hotKeysMap?: HotKeysMap;
  hotKeysHandlers?: HotKeysHandlers;
  tabIndex?: number;
  autoFocus?: boolean;
  activeFocusTrap?: boolean;
  onFocus?: Handler<FocusEvent>;
  onBlur?: Handler<FocusEvent>;
}

interface PanelState {
  tooltipVisible: boolean;
  focused: boolean;
}

/**
 * The interactive block under every button, check box and list item: one tap for mouse and touch, a context menu by
 * long tap, presses outside, a tooltip, hot keys and focus.
 *
 * Hundreds of them stand in a list. A panel therefore listens only to what somebody wants to hear of; a listener for
 * touches does more harm than its own cost, since the browser cannot scroll before it has run.
 */
export class Panel extends BaseComponent<PanelProps, PanelState> implements HasNode {
  override state: PanelState = { tooltipVisible: false, focused: false };

  private readonly nodeRef = createRef<HTMLDivElement>();
  private tooltip: TooltipComponent | null = null;
  private hotKeys?: HotKeys;
  private longTapTimer?: ReturnType<typeof setTimeout>;
  private touchStartPoint: Point | null = null;
  /** Whether presses outside are heard in the capture phase; undefined while nobody listens. */
  private documentPhase?: boolean;

  override componentDidMount(): void {
    this.followDocument(this.hearsOutside);
    this.updateHotKeys();
    if (this.props.autoFocus) {
      setTimeout(() => this.getNode()?.focus());
    }
    this.props.componentRef?.(this);
  }

  override componentDidUpdate(): void {
    this.followDocument(this.hearsOutside);
    this.updateHotKeys();
  }

  override componentWillUnmount(): void {
    const node = this.getNode();
    this.props.componentRef?.(null);
    this.followDocument(false);
    this.cancelLongTapDetection();
    this.hotKeys?.destroy();
    if (node) {
      keepFocus(node);
      // Some browsers leave the keyboard to an element that is gone.
      if (node === document.activeElement && !this.getParam("isChrome")) {
        node.blur();
      }
      globalThis.removeFromFocusHistory?.(node);
    }
  }

  getNode(): HTMLDivElement | null {
    return this.nodeRef.current;
  }

  get activeFocusTrap(): boolean {
    return Boolean(this.props.activeFocusTrap || this.context.activeFocusTrap);
  }

  /** Outside a focus trap no panel is reached with the tab key. */
  getTabIndex(): number | undefined {
    return this.activeFocusTrap ? this.props.tabIndex : -1;
  }

  get allowFocus(): boolean {
    return (this.getTabIndex() ?? -1) > -1;
  }

  get allowHotKeys(): boolean {
    const { hotKeysMap, hotKeysHandlers } = this.props;
    return Boolean(hotKeysMap && hotKeysHandlers && this.allowFocus && this.getParam("hotKeysEnabled"));
  }

  get allowTooltip(): boolean {
    return Boolean(this.props.tooltip);
  }

  get allowTooltipOnClick(): boolean {
    return this.allowTooltip && Boolean(this.props.tooltipOnClick);
  }

  get allowContextMenuTooltip(): boolean {
    return this.allowTooltip && !this.props.tooltipOnClick;
  }

  get allowMouseEnterTooltip(): boolean {
    return this.allowContextMenuTooltip && !this.getParam("isTouchScreen");
  }

  get hasContextAction(): boolean {
    return Boolean(this.props.onContextMenu) || this.allowTooltip;
  }

  /** Elsewhere a long tap takes the place of the page's own event. */
  get supportContextMenuEvent(): boolean {
    return this.getParam("isDesktop");
  }

  private get detectsLongTap(): boolean {
    return this.hasContextAction && !this.supportContextMenuEvent;
  }

  private get hearsOutside(): boolean {
    return Boolean(this.props.onClickOutside) || (this.allowTooltip && this.state.tooltipVisible);
  }

  private followDocument(isWanted: boolean): void {
    const phase = isWanted ? Boolean(this.props.documentClickUseCapture) : undefined;
    if (phase === this.documentPhase) {
      return;
    }
    document.removeEventListener("touchstart", this.handleDocumentClick, this.documentPhase);
    document.removeEventListener("mousedown", this.handleDocumentClick, this.documentPhase);
    this.documentPhase = phase;
    if (isWanted) {
      const event = this.getParam("isTouchScreen") ? "touchstart" : "mousedown";
      document.addEventListener(event, this.handleDocumentClick, phase);
    }
  }

  private readonly handleDocumentClick = (event: MouseEvent | TouchEvent): void => {
    const node = this.getNode();
    // The event's path, since the press may have replaced the very element that it hit.
    if (node && !event.composedPath().includes(node) && !this.clickOutsideException(event.target)) {
      this.hideTooltip();
      this.props.onClickOutside?.(event);
    }
  };

  clickOutsideException(target: EventTarget | null): boolean {
    const { clickOutsideException } = this.props;
    const className = (target instanceof Element && target.getAttribute("class")) || "";
    return clickOutsideException !== undefined && className.search(clickOutsideException) >= 0;
  }

  updateHotKeys(): void {
    const node = this.getNode();
    this.hotKeys?.reset();
    if (!node || !this.allowHotKeys) {
      return;
    }
    const { hotKeysMap = {}, hotKeysHandlers = {} } = this.props;
    this.hotKeys ??= new HotKeys(node);
    for (const action in hotKeysMap) {
      const keys = hotKeysMap[action];
      const handler = hotKeysHandlers[action];
      if (keys && handler) {
        this.hotKeys.bind(keys, handler);
      }
    }
  }

  showTooltip(): void {
    this.setState({ tooltipVisible: true });
  }

  hideTooltip(): void {
    if (this.state.tooltipVisible) {
      this.setState({ tooltipVisible: false });
    }
  }

  toggleTooltip(): void {
    this.setState(({ tooltipVisible }) => ({ tooltipVisible: !tooltipVisible }));
  }

  private readonly onTouchTap = (event: MouseEvent): void => {
    if (this.allowTooltipOnClick) {
      this.toggleTooltip();
    } else if (this.allowTooltip && this.state.tooltipVisible && this.props.tooltipStopPropagation) {
      event.stopPropagation();
      return;
    }
    this.props.onTouchTap?.(event);
  };

  private readonly onContextMenu = (event: MouseEvent | TouchEvent): void => {
    if (this.allowTooltip && this.getParam("isTouchScreen")) {
      if (this.props.tooltipStopPropagation) {
        event.stopPropagation();
      }
      if (this.allowContextMenuTooltip) {
        this.showTooltip();
      }
    }
    this.props.onContextMenu?.(event);
  };

  private readonly onMouseMove = (event: MouseEvent): void => {
    this.tooltip?.updateComponent();
    this.props.onMouseMove?.(event);
  };

  private readonly onMouseEnter = (event: MouseEvent): void => {
    if (this.allowMouseEnterTooltip) {
      this.showTooltip();
    }
    this.props.onMouseEnter?.(event);
  };

  private readonly onMouseLeave = (event: MouseEvent): void => {
    if (this.allowMouseEnterTooltip) {
      this.hideTooltip();
    }
    this.props.onMouseLeave?.(event);
  };

  private readonly onTouchStart = (event: TouchEvent): void => {
    if (this.detectsLongTap) {
      this.initLongTapDetection(event);
    }
    if (this.props.tooltipStopPropagation) {
      event.stopPropagation();
    }
    this.props.onTouchStart?.(event);
  };

  private readonly onTouchMove = (event: TouchEvent): void => {
    this.checkTouchMoveForLongTap(event);
    this.tooltip?.updateComponent();
    this.props.onTouchMove?.(event);
  };

  private readonly onTouchEnd = (event: TouchEvent): void => {
    this.cancelLongTapDetection();
    this.props.onTouchEnd?.(event);
  };

  private readonly onTouchCancel = (event: TouchEvent): void => {
    this.cancelLongTapDetection();
    this.props.onTouchCancel?.(event);
  };

  initLongTapDetection(event: TouchEvent): void {
    this.cancelLongTapDetection();
    this.touchStartPoint = this.getParam("helperModel").getEventPoint(event);
    this.longTapTimer = setTimeout(() => this.onContextMenu(event), 1000 * this.getParam("longTapDelay"));
  }

  cancelLongTapDetection(): void {
    clearTimeout(this.longTapTimer);
    this.touchStartPoint = null;
  }

  /** A finger that moves too far scrolls; without a threshold any move is too far. */
  checkTouchMoveForLongTap(event: TouchEvent): void {
    const start = this.touchStartPoint;
    if (start) {
      const { x, y } = this.getParam("helperModel").getEventPoint(event);
      const threshold = this.getParam("longTapMoveThreshold") ?? 0;
      if (Math.abs(x - start.x) >= threshold || Math.abs(y - start.y) >= threshold) {
        this.cancelLongTapDetection();
      }
    }
  }

  private readonly onFocus = (event: FocusEvent): void => {
    if (this.allowFocus) {
      this.setState({ focused: true });
    }
    this.props.onFocus?.(event);
  };

  private readonly onBlur = (event: FocusEvent): void => {
    if (this.state.focused) {
      this.setState({ focused: false });
    }
    this.props.onBlur?.(event);
  };

  renderPortal() {
    if (!this.allowTooltip || !this.state.tooltipVisible || this.props.hideTooltip) {
      return null;
    }
    const PortalComponent = this.getComponent("PortalComponent");
    return (
      <PortalComponent key="tooltip" target={document.querySelector(".tooltip-portals")}>
        {this.renderTooltip()}
      </PortalComponent>
    );
  }

  renderTooltip() {
    const { tooltip, tooltipClassName, tooltipPlace, tooltipAnchor, tooltipTargetAnchor } = this.props;
    const TooltipComponent = this.getComponent("TooltipComponent");
    return (
      <TooltipComponent
        tooltipRef={(component) => {
          this.tooltip = component;
        }}
        className={tooltipClassName}
        target={this.getNode()}
        place={tooltipPlace ?? "top"}
        anchor={tooltipAnchor}
        targetAnchor={tooltipTargetAnchor}
      >
        {tooltip}
      </TooltipComponent>
    );
  }

  override render() {
    const { props, allowTooltip, allowFocus, detectsLongTap } = this;
    const isTouchScreen = this.getParam("isTouchScreen");
    const allowMouseEnterTooltip = this.allowMouseEnterTooltip;
    const image = props.imageKey ? this.getImage(props.imageKey) : null;
    const portal = this.renderPortal();
    const element: ViewProps = {
      ref: this.nodeRef,
      className: clsx("panel", props.className, this.state.focused && this.activeFocusTrap && "focused"),
      style: image ? { ...props.style, backgroundImage: cssUrl(image) } : props.style,
      nativeProps: image ? this.getNativeImageProps(image) : props.nativeProps,
      blockType: props.blockType,
      id: props.id,
      role: props.role,
      "aria-checked": props["aria-checked"],
      "aria-disabled": props["aria-disabled"],
      "aria-label": props["aria-label"],
      ...props.states,
      tabIndex: this.getTabIndex(),

      onClick: this.onTouchTap,
      onDblClick: props.onDoubleClick,
      onContextMenu: when(this.hasContextAction && !detectsLongTap, this.onContextMenu),
      onMouseMove: when(allowTooltip || props.onMouseMove, this.onMouseMove),
      onMouseEnter: when(allowMouseEnterTooltip || props.onMouseEnter, this.onMouseEnter),
      onMouseLeave: when(allowMouseEnterTooltip || props.onMouseLeave, this.onMouseLeave),
      onMouseOut: when(allowMouseEnterTooltip || props.onMouseEnter, props.onMouseOut),
      onMouseDown: when(!isTouchScreen, props.onMouseDown),
      onMouseUp: when(!isTouchScreen, props.onMouseUp),

      onTouchStart: when(
        detectsLongTap || (isTouchScreen && (props.onTouchStart || props.tooltipStopPropagation)),
        this.onTouchStart,
      ),
      onTouchMove: when(detectsLongTap || allowTooltip || props.onTouchMove, this.onTouchMove),
      onTouchEnd: when(detectsLongTap || (isTouchScreen && props.onTouchEnd), this.onTouchEnd),
      onTouchCancel: when(detectsLongTap || (isTouchScreen && props.onTouchCancel), this.onTouchCancel),

      onFocus: when(allowFocus || props.onFocus, this.onFocus),
      onBlur: when(allowFocus || this.state.focused || props.onBlur, this.onBlur),

      onKeyPress: props.onKeyPress,
      onWheel: props.onWheel,
      onTransitionEnd: props.onTransitionEnd,
      onClickCapture: props.onClickCapture,
      onTouchStartCapture: props.onTouchStartCapture,
      onTouchMoveCapture: props.onTouchMoveCapture,
      onPressIn: props.onPressIn,
      onPressOut: props.onPressOut,
      onLayout: props.onLayout,

      // Appended to the children's own list: in a list around them they would be mounted anew with each tooltip.
      children: portal ? [props.children, portal].flat() : props.children,
    };
    // Called instead of mounted, which saves a component in each panel.
    return View(withoutEmpty(element));
  }

  /** The background for a native renderer, which finds the build's pictures among its own. */
  private getNativeImageProps(image: string): object {
    const src = image.startsWith("data:image") ? image : `asset:/custom/${image}`;
    return createDeepNativeProps({ image: { src, width: "100%", height: "100%" } }, this.props.nativeProps ?? {});
  }
}

/** Leaves out what has no value: drawing a panel again takes as long as the list of its element's props. */
function withoutEmpty<T extends object>(props: T): T {
  const result = {} as T;
  for (const name in props) {
    if (props[name] !== undefined) {
      result[name] = props[name];
    }
  }
  return result;
}

/** A listener is attached only on a condition. */
function when<H>(condition: unknown, handler: H): H | undefined {
  return condition ? handler : undefined;
}

declare global {
  /** Some pages keep a history of what had the focus. */
  var removeFromFocusHistory: ((element: Element) => void) | undefined;
}

declare module "../../runtime/names/components" {
  interface Components {
    Panel: typeof Panel;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    isTouchScreen: boolean;
    isChrome?: boolean;
    hotKeysEnabled: boolean;
    /** Seconds. */
    longTapDelay: number;
    /** How far a finger may move in a long tap, in pixels; not at all when left out. */
    longTapMoveThreshold?: number;
  }
}
