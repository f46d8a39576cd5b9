import clsx from "clsx";
import { blockClasses } from "../../../runtime/components/block-classes";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import type { ErrorRequest } from "./error-screens-controller";

interface ErrorPopupProps {
  baseClassName?: string;
  className?: string;
  id?: number;
  modal?: boolean;
  /** Where the content is looked up. */
  containerScopeName?: string;
  data: ErrorRequest;
}

/** An error over the widget that it has happened to. */
export class WidgetErrorPopupContainer extends PokerWidgetBaseContainer<ErrorPopupProps> {
  static readonly defaultProps = {
    t: "WIDGET_ERROR_POPUP_CONTAINER",
    baseClassName: "WidgetErrorPopupContainer",
    className: "",
    variant: "default",
    color: "dark",
  } as const;

  private isClosed = false;

  /** Once, however often the player taps: the widget may close with its error. */
  readonly onClose = (): void => {
    if (!this.isClosed) {
      this.isClosed = true;
      const { id, data } = this.props;
      const { parentScopeName: scopeName, closeCallback } = data;
      this.sendScopeNotification("W_ERROR_HIDE_SCREEN", { id, scopeName, closeCallback });
    }
  };

  override render() {
    const { className, modal, scopeName, containerScopeName, data } = this.props;
    const Popup = this.getWidgetsScopePrototypeComponent("PokerWidgetsPopupComponent");
    const Content = this.getScopePrototypeComponent("WIDGET_ERROR_CONTAINER", containerScopeName);
    return (
      <Popup
        className={clsx(blockClasses(this.props), className)}
        modal={modal}
        // Otherwise the widget behind would take the keys for its own buttons.
        onConfirm={this.onClose}
        onClose={this.onClose}
      >
        <Content scopeName={scopeName} onClose={this.onClose} data={data} {...this.getThemeStyle("component")} />
      </Popup>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_ERROR_POPUP_CONTAINER: typeof WidgetErrorPopupContainer;
  }
}
