/*
 * Draws a check box, radio button or switch as one Panel and keeps no state of its own. A tap and
 * the hot key both end in toggle, which tells the owner; the mark changes only when the owner
 * passes a new `checked`.
 */
import clsx from "clsx";
import { BaseComponent } from "../../../runtime/components/base-component";

export interface SimpleCheckBoxProps {
  className?: string;
  baseClassName?: string;
  checked?: boolean;
  disable?: boolean;
  /** A tap, or the check box's key. The owner changes `checked`. */
  onTouchTap?: (event: Event) => void;
  tabIndex?: number;
  autoFocus?: boolean;
  /** A check box, unless it is one of several choices or switches something. */
  role?: "checkbox" | "radio" | "switch";
  "aria-label"?: string;
}

export class SimpleCheckBox extends BaseComponent<SimpleCheckBoxProps> {
  static readonly defaultProps = {
    baseClassName: "simple-check-box",
    checked: false,
    disable: false,
    autoFocus: false,
  } as const;

  /**
   * Made once, so each render hands over the same object.
   */
  private readonly hotKeysHandlers = { toggleCheckBox: (event: Event) => this.onHotKeyToggle(event) };

  getBaseClassName(): string {
    // defaultProps replace only undefined; this also catches an empty name.
    return this.props.baseClassName || "simple-check-box";
  }

  readonly toggle = (event: Event): void => {
    // Needed although render drops the tap handler of a disabled box: its hot key stays attached
    // and comes through here.
    if (!this.props.disable) {
      this.props.onTouchTap?.(event);
    }
  };

  onHotKeyToggle(event: Event): false {
    this.toggle(event);
    // The answer is the same when the box is disabled.
    return false;
  }

  override render() {
    const { className, checked, disable, tabIndex, autoFocus, role = "checkbox" } = this.props;
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        className={clsx(this.getBaseClassName(), className, { checked, disabled: disable })}
        role={role}
        aria-label={this.props["aria-label"]}
        aria-checked={Boolean(checked)}
        aria-disabled={disable}
        tabIndex={tabIndex}
        autoFocus={autoFocus}
        onTouchTap={disable ? undefined : this.toggle}
        hotKeysMap={this.getParam("checkboxKeyMap")}
        hotKeysHandlers={this.hotKeysHandlers}
      />
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    SimpleCheckBox: typeof SimpleCheckBox;
  }
}
