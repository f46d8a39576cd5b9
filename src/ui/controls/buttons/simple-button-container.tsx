/*
 * Puts an icon, a text and further children into a `Button` and gives it the classes by which
 * themes know it. `render` takes the props from `getInnerProps`, which relies on `getClassName`
 * and `isInteractive`, and the content from `renderContentItems`. Being selected and being
 * disabled both stop presses, but they are told apart in classes and states.
 */
import clsx from "clsx";
import type { ComponentChildren, Ref } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import { blockClasses } from "../../../runtime/components/block-classes";
import { Text } from "../../../runtime/components/view";
import type { Button, ButtonProps } from "./button";

export interface SimpleButtonContainerProps
  extends Pick<
    ButtonProps,
    | "style"
    | "autoFocus"
    | "tabIndex"
    | "activeFocusTrap"
    | "tooltip"
    | "tooltipPlace"
    | "tooltipClassName"
    | "tooltipOnClick"
    | "onTouchTap"
    | "aria-label"
    | "states"
  > {
  baseClassName?: string;
  className?: string;
  visible?: boolean;
  useText?: boolean;
  text?: string | number;
  useIcon?: boolean;
  icon?: string;
  iconColor?: string;
  iconClassName?: string;
  disabled?: boolean;
  selected?: boolean;
  /** A selected button can be pressed again. */
  toggleButton?: boolean;
  /**
   * Receives the inner `Button`, not this container, so its owner can call `click` or `getNode`.
   */
  componentRef?: Ref<Button>;
  /** Drawn after the text. */
  children?: ComponentChildren;
}

/** The button of forms and prompts, in the look that the theme gives it. */
export class SimpleButtonContainer extends BaseContainer<SimpleButtonContainerProps> {
  static readonly defaultProps = {
    t: "SIMPLE_BUTTON",
    baseClassName: "SimpleButton",
    className: "",
    variant: "default",
    color: "dark",
    visible: true,
    useText: true,
    text: "",
    useIcon: false,
    icon: "",
    iconColor: "",
    iconClassName: "",
    disabled: false,
    selected: false,
    toggleButton: false,
    tabIndex: -1,
    autoFocus: false,
    tooltip: "",
    tooltipPlace: "bottom",
  };

  /**
   * Both the class and the `disable` of the inner button come from here, so they agree. Selected
   * gives false, selected with `toggleButton` true, and disabled false whatever the rest.
   */
  isInteractive(): boolean {
    const { disabled, selected, toggleButton } = this.props;
    return !disabled && (!selected || Boolean(toggleButton));
  }

  /**
   * The parts in use make one joined class, not two: text and icon together give
   * SimpleButton_use_text_use_icon, which a sheet has to name as a whole.
   */
  getClassName(): string {
    const { baseClassName, className, disabled, selected, useText, useIcon } = this.props;
    return clsx(
      blockClasses(this.props),
      `${baseClassName}${useText ? "_use_text" : ""}${useIcon ? "_use_icon" : ""}`,
      className,
      {
        [`${baseClassName}_selected`]: selected,
        [`${baseClassName}_disabled`]: disabled,
        [`${baseClassName}_interactive`]: this.isInteractive(),
      },
    );
  }

  /**
   * A selected button is disabled for the inner `Button` as well, so `states` has to say
   * separately whether it is out of order. While selected, these states replace those of the
   * owner. No handler for refused taps is passed on, so they go unheard.
   */
  getInnerProps(): ButtonProps {
    const { style, autoFocus, activeFocusTrap, tabIndex, onTouchTap } = this.props;
    const { tooltip, tooltipPlace, tooltipOnClick, tooltipClassName, useText, text, selected, disabled } = this.props;
    return {
      className: this.getClassName(),
      contentClassName: `${this.props.baseClassName}__content`,
      disable: !this.isInteractive(),
      style,
      autoFocus,
      activeFocusTrap,
      tabIndex,
      onTouchTap,
      tooltip,
      tooltipPlace,
      tooltipOnClick,
      tooltipClassName,
      // Who cannot see the icon hears the text.
      "aria-label": this.props["aria-label"] ?? (useText || !text ? undefined : String(text)),
      // The chosen one of several cannot be pressed, but it is not out of order.
      states: selected ? { "aria-current": true, "aria-disabled": disabled } : this.props.states,
    };
  }

  showIcon(): boolean {
    return Boolean(this.props.useIcon);
  }

  showText(): boolean {
    return Boolean(this.props.useText);
  }

  /**
   * The theme's style is spread last, so it wins over the owner's icon and colour where it names
   * the same props.
   */
  renderIcon() {
    const { baseClassName, icon, iconColor, iconClassName } = this.props;
    const Icon = this.getComponent("ICON");
    return (
      <Icon
        key="icon"
        className={clsx(`${baseClassName}__icon`, iconClassName)}
        value={icon}
        color={iconColor}
        {...this.getThemeStyle("icon")}
      />
    );
  }

  renderText() {
    return (
      <Text key="text" className={`${this.props.baseClassName}__text`}>
        {this.props.text}
      </Text>
    );
  }

  /**
   * The order here is the order on the screen. Parts that are switched off leave `false`, which
   * draws nothing. As this is a list, `Button` wraps it in a view even when it holds only text.
   */
  renderContentItems(): ComponentChildren {
    return [this.showIcon() && this.renderIcon(), this.showText() && this.renderText(), this.props.children];
  }

  override render() {
    const Button = this.getComponent("Button");
    return this.props.visible ? (
      <Button ref={this.props.componentRef} {...this.getInnerProps()}>
        {this.renderContentItems()}
      </Button>
    ) : null;
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    SIMPLE_BUTTON: typeof SimpleButtonContainer;
  }
}
