import { PokerWidgetBaseController } from "../controllers/poker-widget-base-controller";
import type { Props } from "../names/host-messages";
import { ScopeUtil } from "../scope-util";
import type { WidgetRootModel } from "./widget-root-model";

/** The native client has these from elsewhere, and may keep a log of what it hears. */
const SECRETS = ["password", "auth", "accessToken"];

/** Takes the props of one widget entry and tells its controllers, the page and the native client what changed. */
export class WidgetRootController extends PokerWidgetBaseController {
  _widgetType = "";
  _widgetKey = "";

  constructor(scope: string) {
    super(scope, "WIDGET_ROOT_CONTROLLER");
  }

  override init(): void {
    super.init();
    this._widgetType = ScopeUtil.getLastSegment(this.getParentScopeName());
    this._widgetKey = ScopeUtil.getLastSegment(this.getScopeName());
  }

  get model(): WidgetRootModel | undefined {
    return this.getScopeModel("WIDGET_ROOT_MODEL");
  }

  /** Widgets add the defaults of their props. */
  getDefaultProps(): Props {
    return { widgetType: this._widgetType, widgetKey: this._widgetKey };
  }

  /** The first props are no change: nobody is told of them. */
  onMount(props?: Props): void {
    this.model?.updateProps(props, this.getDefaultProps());
    this.sendScopeNotification("WIDGET_MOUNDED");
  }

  updateProps(props?: Props): void {
    this.model?.updateProps(props, this.getDefaultProps(), (changed) => this.propsChanged(changed));
  }

  setProps(props?: Props): void {
    this.model?.setProps(props, this.getDefaultProps(), (changed) => this.propsChanged(changed));
  }

  onUnmount(): void {
    this.sendScopeNotification("WIDGET_UNMOUNDED");
  }

  /** Widgets add the props in which one may stand. */
  isSecret(name: string): boolean {
    return SECRETS.includes(name);
  }

  propsChanged(changed: Props): void {
    const widget = { widgetType: this._widgetType, widgetKey: this._widgetKey };
    this.sendScopeNotification("WIDGET_PROPS_CHANGED", changed);
    this.sendNotification("WIDGET_PROPS_CHANGED", { ...widget, widgetProps: changed });
    const told = Object.entries(changed).filter(([name]) => !this.isSecret(name));
    if (told.length > 0) {
      this.pokerWidgetSend("props-changed", { ...widget, data: Object.fromEntries(told) });
    }
  }
}

declare module "../names/registry" {
  interface Controllers {
    WIDGET_ROOT_CONTROLLER: WidgetRootController;
  }
}

declare module "../names/notifications" {
  interface Notifications {
    /** The widget entry has its first props, or is about to go; in the entry's scope. */
    WIDGET_MOUNDED: undefined;
    WIDGET_UNMOUNDED: undefined;
    /** In the entry's scope the changed props; unscoped {widgetType, widgetKey, widgetProps}. */
    WIDGET_PROPS_CHANGED: Props;
    /** A screen has what it needs to be seen, or no longer has it. */
    WIDGET_READY_STATE_CHANGED: { ready: boolean; widgetType: string; widgetKey?: string };
  }
}
