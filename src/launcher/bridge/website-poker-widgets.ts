import { render } from "preact";
import type { Listener } from "../../runtime/facade/emitter";
import type { PageApi, PageMessages, PageMessageType } from "../../runtime/names/host-messages";
import { PokerWidgets } from "./poker-widgets";

export interface WebsiteApi extends PageApi {
  on(type: string, listener: Listener): void;
  off(type: string, listener: Listener): void;
  unmount(element: Element): void;
}

/** The bridge to a web site that shows widgets among its own content: it listens instead of taking commands. */
export class WebsitePokerWidgets extends PokerWidgets {
  override createPokerWidget(): WebsiteApi {
    return {
      ...super.createPokerWidget(),
      on: (type, listener) => this.subscribeMessage(type, listener),
      off: (type, listener) => this.unsubscribeMessage(type, listener),
      unmount: (element) => this.unmount(element),
    };
  }

  override send<T extends PageMessageType>(type: T, message?: PageMessages[T]): void {
    if (!this.isSecondClose(type, message)) {
      this.emitter.emit(type, message);
    }
  }

  /** Draws the widget into an element of the site. */
  override render(widgetType: string, element: Element): null {
    render(super.render(widgetType || this.getParam("widgetType")), element);
    return null;
  }

  unmount(element: Element): void {
    render(null, element);
  }
}
