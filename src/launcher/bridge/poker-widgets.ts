import { type ComponentChildren, createElement, type VNode } from "preact";
import { deepEqual } from "../../runtime/deep-equal";
import { Emitter, type Listener } from "../../runtime/facade/emitter";
import { Facade } from "../../runtime/facade/facade";
import type { AnyComponent, ComponentType } from "../../runtime/names/components";
import type { HostBridge, PageApi, PageMessages, PageMessageType, Props } from "../../runtime/names/host-messages";
import type { NotificationName, SendArguments } from "../../runtime/names/notifications";
import { withRegistry } from "../../runtime/registry-access";
import { ScopeUtil } from "../../runtime/scope-util";
import { DOUBLE_TAP_TIME } from "../../ui/controls/second-tap";

/** The bridge between the page and whoever embeds it. */
export class PokerWidgets extends withRegistry(Object) implements HostBridge {
  readonly emitter = new Emitter();
  /** Who was last told to close a window, and when. */
  private close: { message?: unknown; time: number } = { time: Number.NEGATIVE_INFINITY };

  createPokerWidget(): PageApi {
    return {
      init: (config) => this.init(config),
      send: (type, data) => this.on(type, data),
      render: (widgetType, props, componentType) => this.render(widgetType, props, componentType),
    };
  }

  init(config: Props = {}): void {
    this.sendNotification("POKER_WIDGET_SET_CONFIG", config);
  }

  /** A message out of the page. */
  send<T extends PageMessageType>(type: T, message?: PageMessages[T]): void {
    this.sendNotification("POKER_WIDGETS_MESSAGE", { messageType: type, data: message });
  }

  /** Whoever taps twice closes one window, not the one below it as well. */
  protected isSecondClose(type: PageMessageType, message?: unknown): boolean {
    if (type !== "on-close") {
      return false;
    }
    const { close } = this;
    this.close = { message, time: performance.now() };
    return this.close.time - close.time < DOUBLE_TAP_TIME && deepEqual(message, close.message);
  }

  /** A message into the page. */
  on(type: string, data?: unknown): void {
    this.emitter.emit(type, data);
    this.sendScopeNotification("POKER_WIDGETS_MESSAGE", { messageType: type, data });
  }

  subscribeMessage(type: string, listener: Listener): void {
    this.emitter.addListener(type, listener);
  }

  unsubscribeMessage(type: string, listener: Listener): void {
    this.emitter.removeListener(type, listener);
  }

  render(widgetType: string, props: object = {}, componentType: ComponentType = "POKER_WIDGETS"): VNode | null {
    const scope = this.getParam("pokerWidgetScopeName");
    const { widgetKey = "" } = props as { widgetKey?: string };
    return this.createContainerByPrototype(ScopeUtil.getName(scope, componentType), {
      scopeName: scope,
      widgetType,
      ...props,
      // Another widget on the same place is a new one: the former has to go, with its entry.
      key: ScopeUtil.getName(widgetType, widgetKey),
    });
  }

  createContainerByPrototype(name: string, props: object, children?: ComponentChildren): VNode | null {
    const Container = Facade.instance().getParam(name) as AnyComponent | undefined;
    return Container ? createElement(Container, props, children) : null;
  }

  sendScopeNotification<N extends NotificationName>(
    name: N,
    ...[data, scope = this.getParam("pokerWidgetScopeName")]: SendArguments<N, [scope?: string]>
  ): void {
    Facade.instance().sendNotification(ScopeUtil.getName(scope, name), data);
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** A message of the native client, to the scope of all widgets. */
    POKER_WIDGETS_MESSAGE: { messageType: string; data?: unknown };
  }
}
