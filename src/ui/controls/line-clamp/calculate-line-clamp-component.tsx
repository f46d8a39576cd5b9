/*
 * Limits a text to the whole lines that fit its room, by measuring three elements: the full text,
 * a sample of one line and the room. It measures after mounting, after each update and, unless the
 * owner takes care of that, whenever the room changes its size. The result goes straight into the
 * style of the text and not through state, so measuring never causes another drawing.
 */
import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { View } from "../../../runtime/components/view";

export interface CalculateLineClampProps {
  baseClassName?: string;
  className?: string;
  /** The owner draws this again when the room changes, so nobody has to watch it. */
  useResizeUpdate?: boolean;
  children?: ComponentChildren;
}

/** A text that shows as many whole lines as there is room for. */
export class CalculateLineClampComponent extends BaseContainer<CalculateLineClampProps> {
  static readonly defaultProps = {
    t: "CALCULATE_LINE_CLAMP_COMPONENT",
    baseClassName: "CalculateLineClampComponent",
    className: "",
    variant: "default",
    color: "dark",
    useResizeUpdate: false,
  } as const;

  private readonly text = createRef<HTMLDivElement>();
  /**
   * Holds the same children as the text, and its height is taken as that of one line.
   */
  private readonly line = createRef<HTMLDivElement>();
  private readonly room = createRef<HTMLDivElement>();
  private resizeSensor?: ResizeObserver;

  override afterMount(): void {
    super.afterMount();
    this.updateComponent();
    // Read only once, at mounting: a later change of useResizeUpdate neither starts nor stops the
    // watching.
    if (!this.props.useResizeUpdate && this.room.current) {
      this.resizeSensor = new ResizeObserver(() => this.updateComponent());
      this.resizeSensor.observe(this.room.current);
    }
  }

  override componentDidUpdate(): void {
    this.updateComponent();
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    // There is no observer if the owner does the updates.
    this.resizeSensor?.disconnect();
  }

  updateComponent(): void {
    // The old limit has to go before measuring. Otherwise a text cut to three lines would measure
    // as three lines, and would stay cut when the room has grown.
    this.clampLines("");
    // An element that is not there counts as 0 high, so with none of them the text is left
    // unlimited.
    const [text = 0, line = 0, room = 0] = [this.text, this.line, this.room].map(
      ({ current }) => current?.getBoundingClientRect().height,
    );
    if (text > room) {
      // Heights are rounded, so three lines may measure a little less than three times one.
      this.clampLines(String(Math.max(1, Math.trunc(room / line + 0.01))));
    }
  }

  /**
   * An empty string removes the limit. Browsers ignore whichever of the two names they do not
   * know.
   */
  private clampLines(lines: string): void {
    for (const name of ["-webkit-line-clamp", "line-clamp"]) {
      this.text.current?.style.setProperty(name, lines);
    }
  }

  override render() {
    const { baseClassName, className, children } = this.props;
    return (
      <>
        <View className={clsx(blockClasses(this.props), className)}>
          <View className={`${baseClassName}__content`}>
            <View ref={this.text} className={`${baseClassName}__all_text`}>
              <p>{children}</p>
            </View>
            <View ref={this.line} className={`${baseClassName}__control`}>
              <p>{children}</p>
            </View>
          </View>
        </View>
        <View ref={this.room} className={`${baseClassName}__outer_height`} />
      </>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    CALCULATE_LINE_CLAMP_COMPONENT: typeof CalculateLineClampComponent;
  }
}
