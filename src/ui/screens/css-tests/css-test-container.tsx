/*
 * Shows the page at operator.cssTestPage in an iframe within a fullscreen popup. Closing the popup
 * only sends a scope notification; the controller that hears it takes the screen away.
 */
import { operator } from "#operator";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";

interface Props {
  baseClassName?: string;
  modal?: boolean;
}

export class PokerWidgetCSSTestContainer extends PokerWidgetBaseContainer<Props> {
  static readonly defaultProps = { baseClassName: "PokerWidgetCSSTestContainer" };

  /**
   * Sends no request, so the controller falls back to the one that names this container's
   * prototype.
   */
  private readonly onClose = (): void => this.sendScopeNotification("POKER_WIDGET_HIDE_CSS_TESTS");

  override render() {
    const { baseClassName, modal } = this.props;
    const Popup = this.getParentScopePrototypeComponent("PokerWidgetsPopupComponent");
    // With allow-scripts alone the framed page runs its scripts in an opaque origin: it can post
    // messages to this page but cannot reach its DOM.
    return (
      <Popup className={baseClassName} variant="fullscreen" modal={modal} onClose={this.onClose}>
        <iframe title="CSS test" sandbox="allow-scripts" src={operator.cssTestPage} />
      </Popup>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetCSSTestContainer: typeof PokerWidgetCSSTestContainer;
  }
}
