import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { createResizeDetector } from "../../../runtime/components/find-node";
import { View } from "../../../runtime/components/view";
import { ignoreSecondTap } from "../second-tap";

export interface ToggledContentProps {
  baseClassName?: string;
  className?: string;
  /** Given, whatever its value, the owner decides: a tap calls `toggleHandler`, and the owner sets `propsCollapsed`. */
  collapsed?: boolean;
  /** The body is open to begin with. */
  isOpenFirst?: boolean;
  /** Shown in place of the own state. */
  propsCollapsed?: boolean;
  toggleHandler?: () => void;
  /** Called after each tap. */
  toggleCallback?: () => void;
  /** Leaves the button out. */
  hideVisibleBlock?: boolean;
  /** What the button shows while the body is closed, and while it is open. */
  buttonTextClose?: string;
  buttonTextOpen?: string;
  useIcon?: boolean;
  buttonIconClose?: string;
  buttonIconOpen?: string;
  children?: ComponentChildren;
}

const DURATION_MS = 500;

const CLOSED = { height: "0", overflow: "hidden" };
/** Keeps the margins of what is inside, which would count or not count with the state of the body. */
const CONTENT = { display: "flow-root" };

/** A body that a button opens and closes. */
export class ToggledContent extends BaseContainer<ToggledContentProps, { collapsed: boolean }> {
  static readonly defaultProps = {
    t: "TOGGLED_CONTENT",
    baseClassName: "ToggledContent",
    className: "",
    variant: "default",
    color: "dark",
    buttonTextClose: "Open",
    buttonTextOpen: "Close",
    useIcon: false,
    buttonIconClose: "",
    buttonIconOpen: "",
  } as const;

  private readonly bodyRef = createRef<HTMLDivElement>();
  private readonly contentRef = createRef<HTMLDivElement>();
  private readonly resizeDetector = createResizeDetector();
  /** What the body's height is, or will be at the end of its way there. */
  private height?: number;
  private animation?: Animation;

  override createInitialState() {
    return { collapsed: !this.props.isOpenFirst };
  }

  override afterMount(): void {
    super.afterMount();
    // On a turned phone there is nothing to slide. Whoever changed sizes here would have the browser complain, too.
    this.resizeDetector.listenTo(this.contentRef.current!, () => {
      this.height = this.getHeight();
    });
  }

  override componentDidUpdate(): void {
    this.slide();
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    this.resizeDetector.removeAllListeners(this.contentRef.current!);
  }

  getCollapseStatus(): boolean {
    return this.props.propsCollapsed ?? this.state.collapsed;
  }

  /** The second of two taps would close at once what the first one has opened. */
  readonly onToggle = (event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    const { collapsed, toggleHandler, toggleCallback } = this.props;
    if (collapsed === undefined) {
      this.setState((state) => ({ collapsed: !state.collapsed }));
    } else {
      toggleHandler?.();
    }
    toggleCallback?.();
  };

  private getHeight(): number {
    return this.getCollapseStatus() ? 0 : this.contentRef.current!.getBoundingClientRect().height;
  }

  /** Drawing gives the body its new height at once; this is the way there from the one that it has had. */
  private slide(): void {
    const body = this.bodyRef.current!;
    const height = this.getHeight();
    if (height === this.height) {
      return;
    }
    const isMoving = this.animation?.playState === "running";
    const from = isMoving ? body.getBoundingClientRect().height : this.height;
    this.animation?.cancel();
    if (from !== undefined) {
      this.animation = body.animate(
        { height: [`${from}px`, `${height}px`], overflow: ["hidden", "hidden"] },
        { duration: DURATION_MS, easing: "ease" },
      );
    }
    this.height = height;
  }

  renderButton(isCollapsed: boolean) {
    const { baseClassName, useIcon, buttonTextClose, buttonTextOpen, buttonIconClose, buttonIconOpen } = this.props;
    const SimpleButton = this.getComponent("SIMPLE_BUTTON");
    return (
      <View className={`${baseClassName}_button_block`}>
        <SimpleButton
          className={`${baseClassName}__toggle_button`}
          text={isCollapsed ? buttonTextClose : buttonTextOpen}
          useIcon={useIcon}
          icon={isCollapsed ? buttonIconClose : buttonIconOpen}
          tabIndex={0}
          {...this.getThemeStyle("toggle_button")}
          onTouchTap={this.onToggle}
        />
      </View>
    );
  }

  override render() {
    const { baseClassName, className, hideVisibleBlock, children } = this.props;
    const isCollapsed = this.getCollapseStatus();
    return (
      <View className={clsx(blockClasses(this.props), className, isCollapsed && "collapsed")}>
        {!hideVisibleBlock && this.renderButton(isCollapsed)}
        <View
          key="toggled-block"
          ref={this.bodyRef}
          className={`${baseClassName}_toggled_block`}
          style={isCollapsed ? CLOSED : undefined}
          inert={isCollapsed}
        >
          <View ref={this.contentRef} style={CONTENT}>
            {children}
          </View>
        </View>
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    TOGGLED_CONTENT: typeof ToggledContent;
  }
}
