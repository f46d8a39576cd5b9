/*
 * Draws a two-state control on a `Panel` and reports when the player wants to change it. It keeps
 * no state: `checked` comes from the owner, so the look changes only when the owner passes a new
 * value. A tap goes from the panel straight to `onTouchTap`, while the key goes through the hot
 * key handlers and `toggle` to the same callback. Both ways are closed while the control is
 * disabled.
 */
import clsx from "clsx";
import type { Ref } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { View } from "../../../runtime/components/view";
import type { Panel, PanelProps } from "../panel";

export interface CheckboxProps extends Pick<PanelProps, "autoFocus" | "tabIndex" | "activeFocusTrap"> {
  baseClassName?: string;
  className?: string;
  checked?: boolean;
  disabled?: boolean;
  /** Icons in place of the check mark. */
  checkedIcon?: string | null;
  uncheckedIcon?: string | null;
  componentRef?: Ref<Panel>;
  /** A tap, or the check box's key. The owner changes `checked`. */
  onTouchTap?: (event: Event) => void;
}

/** A check box, a radio button or a switch: the variant decides. */
export class Checkbox extends BaseContainer<CheckboxProps> {
  static readonly defaultProps = {
    t: "CHECKBOX",
    baseClassName: "Checkbox",
    className: "",
    variant: "checkbox",
    color: "dark",
    checked: false,
    disabled: false,
    checkedIcon: null,
    uncheckedIcon: null,
    autoFocus: false,
  } as const;

  /**
   * Built once per instance, so every render passes the panel the same object; the arrow function
   * keeps `this`.
   */
  private readonly hotKeysHandlers = { toggleCheckBox: (event: Event) => this.onHotKeyToggle(event) };

  getKeyMap() {
    return this.getParam("checkboxKeyMap");
  }

  getHandlers() {
    return this.hotKeysHandlers;
  }

  /**
   * Guards the key's way only. For taps `render` does the same by passing no handler.
   */
  toggle(event: Event): void {
    if (!this.props.disabled) {
      this.props.onTouchTap?.(event);
    }
  }

  /**
   * Gives false also when the box is disabled and nothing was reported.
   */
  onHotKeyToggle(event: Event): false {
    this.toggle(event);
    return false;
  }

  /**
   * The two icon classes tell that an icon was given, not that it is showing, so both can be set
   * at once.
   */
  getClassName(): string {
    const { baseClassName, className, disabled, checked, checkedIcon, uncheckedIcon } = this.props;
    return clsx(blockClasses(this.props), className, {
      [`${baseClassName}_disabled`]: disabled,
      [`${baseClassName}_checked`]: checked,
      custom_checked_icon: checkedIcon,
      custom_unchecked_icon: uncheckedIcon,
    });
  }

  renderCheckmark() {
    const { baseClassName, checked, checkedIcon, uncheckedIcon } = this.props;
    const Icon = this.getComponent("ICON");
    // With `checked` true and `checkedIcon` null the value is undefined, not null. The theme's
    // style comes last and so wins over the class and value given here.
    return (
      <Icon
        className={`${baseClassName}__checkmark`}
        value={(checked ? checkedIcon : uncheckedIcon) ?? undefined}
        {...this.getThemeStyle("icon")}
      />
    );
  }

  renderContentItems() {
    return this.renderCheckmark();
  }

  /**
   * The role depends on the owner's handler, not on `disabled`: a disabled box keeps its role and
   * state but leaves the tab order with -1. Without a handler `aria-checked` is undefined, so the
   * attribute is left out.
   */
  override render() {
    const { baseClassName, variant, checked, disabled, tabIndex, autoFocus, activeFocusTrap, onTouchTap } = this.props;
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        ref={this.props.componentRef}
        className={this.getClassName()}
        // One that nobody hears shows what the row around it says of itself.
        role={onTouchTap ? (variant as "checkbox" | "radio" | "switch") : "none"}
        aria-checked={onTouchTap && Boolean(checked)}
        aria-disabled={disabled}
        autoFocus={autoFocus}
        activeFocusTrap={activeFocusTrap}
        tabIndex={disabled ? -1 : tabIndex}
        onTouchTap={disabled ? undefined : onTouchTap}
        hotKeysMap={this.getKeyMap()}
        hotKeysHandlers={this.getHandlers()}
      >
        <View className={`${baseClassName}__content`}>{this.renderContentItems()}</View>
      </Panel>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    CHECKBOX: typeof Checkbox;
  }
}
