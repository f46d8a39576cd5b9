import clsx from "clsx";
import { createRef, type TargetedMouseEvent } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { View } from "../../../runtime/components/view";
import { Calendar, type CalendarProps } from "./calendar";
import styles from "./calendar.scss?inline";

type Side = "top" | "bottom" | "left" | "right";

export interface CalendarPopupProps extends CalendarProps {
  /** What the calendar stands beside. */
  field: HTMLElement | null;
  /** The side of the field, with the end of it that the calendar is flush with; else its middle. */
  popupPlacement?: Side | `${Side}-${"start" | "end"}`;
  /** Moves the calendar from there, in pixels; it always stays inside the window. */
  popupModifiers?: { offsetX?: number; offsetY?: number };
  /** In the middle of the window, with the page dimmed. */
  withPortal?: boolean;
  onClose: () => void;
}

addStyleSheets("base", { calendar: styles });

/** The calendar beside its field. Whatever the player presses elsewhere closes it. */
export class CalendarPopup extends BaseComponent<CalendarPopupProps> {
  private readonly popupRef = createRef<HTMLDivElement>();

  override componentDidMount(): void {
    document.addEventListener("pointerdown", this.onPress, true);
    window.addEventListener("scroll", this.place, true);
    window.addEventListener("resize", this.place);
    this.place();
  }

  override componentDidUpdate(): void {
    this.place();
  }

  override componentWillUnmount(): void {
    document.removeEventListener("pointerdown", this.onPress, true);
    window.removeEventListener("scroll", this.place, true);
    window.removeEventListener("resize", this.place);
    if (this.popupRef.current?.contains(document.activeElement)) {
      this.props.field?.focus();
    }
  }

  private readonly onPress = (event: PointerEvent): void => {
    const path = event.composedPath();
    if (![this.popupRef.current, this.props.field].some((element) => element && path.includes(element))) {
      this.props.onClose();
    }
  };

  private readonly place = (): void => {
    const { field, popupPlacement = "bottom", popupModifiers, withPortal } = this.props;
    const { offsetX = 0, offsetY = 0 } = popupModifiers ?? {};
    if (!this.popupRef.current || !field || withPortal) {
      return;
    }
    const { style } = this.popupRef.current;
    const popup = this.popupRef.current.getBoundingClientRect();
    const box = field.getBoundingClientRect();
    const [side, end] = popupPlacement.split("-");
    const share = end === "start" ? 0 : end === "end" ? 1 : 0.5;
    let left = box.left + (box.width - popup.width) * share;
    let top = box.top + (box.height - popup.height) * share;
    if (side === "left" || side === "right") {
      left = findSide(popup.width, box.left, box.right, innerWidth, side === "left");
    } else {
      top = findSide(popup.height, box.top, box.bottom, innerHeight, side === "top");
    }
    style.left = `${Math.max(0, Math.min(left + offsetX, innerWidth - popup.width))}px`;
    style.top = `${Math.max(0, Math.min(top + offsetY, innerHeight - popup.height))}px`;
  };

  /** The field keeps the keyboard while the player chooses with the mouse. */
  private readonly onMouseDown = (event: MouseEvent): void => {
    if (!(event.target instanceof HTMLSelectElement)) {
      event.preventDefault();
    }
  };

  private readonly onClick = ({ target, currentTarget }: TargetedMouseEvent<HTMLDivElement>): void => {
    if (target === currentTarget) {
      this.props.onClose();
    }
  };

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (event.key === "Escape") {
      event.stopPropagation();
      this.props.onClose();
    }
  };

  override render() {
    return (
      <View
        className={clsx("date-picker-popup", this.props.withPortal && "with-portal")}
        ref={this.popupRef}
        onMouseDown={this.onMouseDown}
        onClick={this.onClick}
        onKeyDown={this.onKeyDown}
      >
        <Calendar {...this.props} />
      </View>
    );
  }
}

/** Where something of a size begins before or after the field: on the wanted side unless only the other has room. */
function findSide(size: number, start: number, end: number, room: number, isBefore: boolean): number {
  const fitsBefore = start >= size;
  return fitsBefore && (isBefore || end + size > room) ? start - size : end;
}
