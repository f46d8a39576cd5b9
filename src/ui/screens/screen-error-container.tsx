import { PokerWidgetBaseContainer } from "../../runtime/components/scope-container";
import type { TextKey } from "../../runtime/names/texts";
import { ignoreSecondTap } from "../controls/second-tap";

export interface ScreenErrorProps {
  allowCloseButton?: boolean;
  onRefresh?: () => void;
  onClose?: (event: Event) => void;
}

/** Stands in for a widget's content that could not be loaded, and offers to try again. */
export class PokerWidgetScreenErrorContainer extends PokerWidgetBaseContainer<ScreenErrorProps> {
  /** The content may be there before the second of two taps. */
  private readonly onRefresh = (event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.props.onRefresh?.();
  };

  private renderButton(className: string, text: TextKey, onTouchTap?: (event: MouseEvent) => void) {
    return (
      <div class="button-wrapper">
        {this.createContainerByPrototype(
          "SimpleButton",
          { className: `screen-error-button ${className}`, tabIndex: 0, onTouchTap },
          this.getLocalizedString(text),
        )}
      </div>
    );
  }

  override render() {
    const { allowCloseButton, onClose } = this.props;
    return (
      <div class="poker-widget-screen-error">
        <div class="poker-widget-screen-error-content">
          <div class="poker-widget-screen-error-cell">
            <div class="error-popup">
              <div class="screen-error-message" role="alert">
                {this.getLocalizedString("pw-screen-error-message")}
              </div>
              <div class="error-popup-buttons">
                {this.renderButton("refresh-widget-button success-button", "pw-refresh", this.onRefresh)}
                {allowCloseButton && this.renderButton("close-widget-button", "pw-cancel", onClose)}
              </div>
            </div>
          </div>
        </div>
      </div>
    );
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    PokerWidgetScreenErrorContainer: typeof PokerWidgetScreenErrorContainer;
  }
}
