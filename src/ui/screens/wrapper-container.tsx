import type { ComponentChildren } from "preact";
import { PokerWidgetBaseContainer } from "../../runtime/components/scope-container";
import type { ScreenType } from "../../runtime/entries/screen-stack-model";

/** What a widget family puts around its content unless it brings a wrapper of its own. */
export class PokerWidgetWrapperContainer extends PokerWidgetBaseContainer<{ children?: ComponentChildren }> {
  override render() {
    const screenType = this.getScopeParam("screenType").toLowerCase();
    return <div class={`poker-widget-wrapper screen-type-${screenType}`}>{this.props.children}</div>;
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    PokerWidgetWrapperContainer: typeof PokerWidgetWrapperContainer;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    screenType: ScreenType;
  }
}
