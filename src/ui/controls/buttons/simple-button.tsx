import clsx from "clsx";
import { BaseComponent } from "../../../runtime/components/base-component";
import { Text } from "../../../runtime/components/view";
import type { ButtonProps } from "./button";

export type SimpleButtonProps = Pick<
  ButtonProps,
  "className" | "children" | "disable" | "onTouchTap" | "tabIndex" | "autoFocus"
>;

/** A button with a text and nothing else. */
export class SimpleButton extends BaseComponent<SimpleButtonProps> {
  static readonly defaultProps = { disable: false, autoFocus: false } as const;

  private readonly hotKeysHandlers = { clickButton: () => this.onHotKeyClick() };

  click(event?: MouseEvent): void {
    if (!this.props.disable) {
      this.props.onTouchTap?.(event);
    }
  }

  readonly onTouchTap = (event: MouseEvent): void => this.click(event);

  onHotKeyClick(): false {
    this.click();
    return false;
  }

  override render() {
    const { className, children, disable, tabIndex, autoFocus } = this.props;
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        className={clsx("simple-button", className, disable && "disable")}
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

declare module "../../../runtime/names/components" {
  interface Components {
    SimpleButton: typeof SimpleButton;
  }
}
