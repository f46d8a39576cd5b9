/*
 * Draws an error message with up to three buttons: a way out, refresh and close. The props choose
 * the text and whether the first and last buttons appear, while refresh is drawn each time. A tap
 * on refresh calls the owner's callback and then sends PW_RENEW_PAGE through the widgets' scope;
 * the other two buttons hand their taps straight to functions from the props.
 */
import { PokerWidgetBaseContainer } from "../../runtime/components/scope-container";
import { ignoreSecondTap } from "../controls/second-tap";

export interface ScreenErrorProps {
  /** In place of the usual one. */
  message?: string;
  /** Where the player finds more than here. */
  wayOut?: { name: string; go(): void };
  /**
   * Decides alone whether the close button is drawn; onClose without it shows nothing.
   */
  allowCloseButton?: boolean;
  onRefresh?: () => void;
  onClose?: (event: Event) => void;
}

/** Stands in for a widget's content that could not be loaded, and offers to try again. */
export class PokerWidgetScreenErrorContainer extends PokerWidgetBaseContainer<ScreenErrorProps> {
  /** The content may be there before the second of two taps. */
  private readonly onRefresh = (event?: MouseEvent): void => {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    // Comes before the notification, so listeners find what the owner has prepared. If it throws,
    // PW_RENEW_PAGE is not sent.
    this.props.onRefresh?.();
    this.sendWidgetsScopeNotification("PW_RENEW_PAGE");
  };

  private renderButton(className: string, text: string, onTouchTap?: (event: MouseEvent) => void) {
    return (
      <div class="button-wrapper">
        {this.createContainerByPrototype(
          "SimpleButton",
          { className: `screen-error-button ${className}`, tabIndex: 0, onTouchTap },
          text,
        )}
      </div>
    );
  }

  override render() {
    // The function wayOut.go is handed over without its object, so it must not rely on "this".
    const { message, wayOut, allowCloseButton, onClose } = this.props;
    // Marks one button: the way out if there is one, otherwise refresh.
    const main = "success-button";
    return (
      <div class="poker-widget-screen-error">
        <div class="poker-widget-screen-error-content">
          <div class="poker-widget-screen-error-cell">
            <div class="error-popup">
              <div class="screen-error-message" role="alert">
                {message ?? this.getLocalizedString("pw-screen-error-message")}
              </div>
              <div class="error-popup-buttons">
                {wayOut && this.renderButton(`way-out-button ${main}`, wayOut.name, wayOut.go)}
                {this.renderButton(
                  `refresh-widget-button ${wayOut ? "" : main}`,
                  this.getLocalizedString("pw-refresh"),
                  this.onRefresh,
                )}
                {allowCloseButton &&
                  this.renderButton("close-widget-button", this.getLocalizedString("pw-cancel"), onClose)}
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
