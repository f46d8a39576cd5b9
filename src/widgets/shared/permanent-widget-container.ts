import { ScopeUtil } from "../../runtime/scope-util";
import { ScreenContainer } from "./screen-container";

/** The content of a widget that stands alone on its page. The launcher and the widget hear when it comes and goes. */
export class PermanentWidgetContainer<P = object, S = object> extends ScreenContainer<P, S> {
  override afterMount(): void {
    super.afterMount();
    this.sendWidgetsScopeNotification("PW_WIDGET_MOUNTED", this.getScopeName());
    this.sendNotification("WIDGET_MOUNTED", { widgetType: this.getWidgetType(), permanent: true });
  }

  override beforeUnmount(): void {
    this.sendWidgetsScopeNotification("PW_WIDGET_UNMOUNTED", this.getScopeName());
    this.sendNotification("WIDGET_UNMOUNTED", { widgetType: this.getWidgetType() });
    super.beforeUnmount();
  }

  getWidgetType(): string {
    return ScopeUtil.getLastSegment(this.getScopeName());
  }
}
