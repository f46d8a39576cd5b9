/*
 * Extends the simple button with what a tab needs: a handler for taps while it is disabled,
 * another way to draw its text, and an extra child. The overrides add to what the base class
 * returns, apart from renderText, which takes its place.
 */
import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { Text } from "../../../runtime/components/view";
import type { ButtonProps } from "../buttons/button";
import { SimpleButtonContainer, type SimpleButtonContainerProps } from "../buttons/simple-button-container";

type TabText = Pick<SimpleButtonContainerProps, "text">;

export interface TabButtonProps extends SimpleButtonContainerProps, Pick<ButtonProps, "onTouchTapDisabled"> {
  /** Draws the text in its own way. */
  renderText?: (props: TabText) => ComponentChildren;
  /** Drawn after the text where there are no children. */
  child?: ComponentChildren;
}

/** One choice among several. The chosen one can be pressed again only as a toggle button. */
export class TabButton extends SimpleButtonContainer {
  static override readonly defaultProps = {
    ...SimpleButtonContainer.defaultProps,
    t: "TAB_BUTTON",
    baseClassName: "TabButton",
    variant: "big",
    useIcon: true,
    tabIndex: 0,
  };

  /**
   * Declared for the types alone: a real field could reset the props that the base constructor has
   * set.
   */
  declare props: SimpleButtonContainer["props"] & TabButtonProps;

  override getClassName(): string {
    return clsx(super.getClassName(), this.props.disabled && "disabled");
  }

  override getInnerProps(): ButtonProps {
    return { ...super.getInnerProps(), onTouchTapDisabled: this.props.onTouchTapDisabled };
  }

  override renderText() {
    const { baseClassName, text, renderText } = this.props;
    return (
      <Text key="text" className={`${baseClassName}__text`}>
        {renderText ? renderText({ text }) : text}
      </Text>
    );
  }

  /**
   * A row that draws its items as elements passes them as child. Real children win, so the two do
   * not show together.
   */
  override renderContentItems(): ComponentChildren {
    return [super.renderContentItems(), this.props.children ? null : this.props.child];
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    TAB_BUTTON: typeof TabButton;
  }
}
