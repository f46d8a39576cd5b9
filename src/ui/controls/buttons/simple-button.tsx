/*
 * Draws its children inside a Panel that has the button role, with its tap handler and hot keys
 * taken over from Button. When disabled it leaves the tab order but keeps the handlers attached,
 * so click itself has to refuse.
 */
import clsx from "clsx";
import { Text } from "../../../runtime/components/view";
import { Button } from "./button";

/** A button with a text and nothing else. */
export class SimpleButton extends Button {
  /** Nobody hears of a tap on a disabled one. */
  override click(event?: MouseEvent): void {
    if (!this.props.disable) {
      super.click(event);
    }
  }

  override render() {
    const { className, children, disable, tabIndex, autoFocus } = this.props;
    // Asked for by name at each render, so this module imports no particular Panel.
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        className={clsx("simple-button", className, disable && "disable")}
        role="button"
        aria-disabled={disable}
        aria-label={this.props["aria-label"]}
        tabIndex={disable ? -1 : tabIndex}
        autoFocus={autoFocus}
        onTouchTap={this.onTouchTap}
        hotKeysMap={this.getParam("buttonKeyMap")}
        hotKeysHandlers={this.hotKeysHandlers}
      >
        <Text className="simple-button-content">{children}</Text>
      </Panel>
    );
  }
}

/**
 * Types only: this registers nothing at run time.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    SimpleButton: typeof SimpleButton;
  }
}
