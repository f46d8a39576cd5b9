import clsx from "clsx";
import { type ComponentChildren, createElement, type VNode } from "preact";
import type { ModelDeclarations } from "../../runtime/components/base-container";
import {
  type AppliedTheme,
  type ElementStyle,
  RootContext,
  type RootContextValue,
  type ThemeTable,
} from "../../runtime/components/contexts";
import { PokerWidgetBaseContainer, type ScopeContainerProps } from "../../runtime/components/scope-container";
import { deepEqual } from "../../runtime/deep-equal";
import type { Screen } from "../../runtime/entries/screen-stack-model";
import type { AnyComponent, Components } from "../../runtime/names/components";
import type { Props } from "../../runtime/names/host-messages";
import type { NotificationName } from "../../runtime/names/notifications";
import { themeColours } from "../../runtime/names/theme-keys";
import { ScopeUtil } from "../../runtime/scope-util";
import { getLocaleNames } from "../../runtime/text/module-texts";
import type { PokerWidgetScreensData } from "./screens-model";

/** What the launcher needs to know of a widget that comes onto the page. */
export interface WidgetMount {
  widgetType: string;
  widgetKey?: string;
  widgetProps?: Props;
  /** The widget's entry outlives its last mount. */
  keep?: boolean;
  /** The mount of a widget that stands alone on its page and has no entries. */
  permanent?: boolean;
  /** How many widgets stand around it, if any. */
  depth?: number;
}

export interface RootContainerProps extends ScopeContainerProps {
  widgetType?: string;
  /** Empty for the widgets that have no entries. */
  widgetKey?: string;
  widgetProps?: Props;
  keep?: boolean;
  baseClassName?: string;
  /** Where the containers of screens are looked up that say nothing of it. */
  containerScopeName?: string;
}

export interface RootContainerState {
  pokerWidgetScreensModel: Pick<PokerWidgetScreensData, "screens" | "activeWidgets" | "renderStamp"> | null;
  pokerWidgetLocalizationModel: { currentLocale: string } | null;
  pokerWidgetThemesModel: (AppliedTheme & { theme: ThemeTable; themeKey: string }) | null;
  widgetEntryScreensModel: { screens: Screen[] } | null;
}

/** What a client or a player says to a widget that they want to see, or to see other things of. */
const REDRAWN_AFTER: readonly NotificationName[] = [
  "PW_REFRESH",
  "PW_CHANGE_PAGE",
  "WA_OPEN",
  "WA_CLOSE",
  "WA_CHANGE_PARAMS",
  "WIDGET_PROPS_CHANGED",
];

/**
 * The root of every widget: its frame with the look and the language, its content, and the screens that lie over it.
 * It reports its mount to the launcher, which loads the widget's module and creates its entry; the content appears
 * when that has happened.
 */
export class PokerWidgetRootContainer<
  S extends RootContainerState = RootContainerState,
> extends PokerWidgetBaseContainer<RootContainerProps, S> {
  static defaultProps: Partial<RootContainerProps> = {
    t: "POKER_WIDGETS",
    baseClassName: "PokerWidgets",
    widgetKey: "",
    keep: false,
  };

  private rootContext: RootContextValue | undefined;

  override models(): ModelDeclarations {
    const scope = this.getWidgetsScopeName();
    return {
      pokerWidgetScreensModel: {
        model: "POKER_WIDGET_SCREENS_MODEL",
        fields: ["screens", "activeWidgets", "renderStamp"],
        scope: true,
      },
      pokerWidgetLocalizationModel: { model: "POKER_WIDGET_LOCALIZATION_MODEL", fields: ["currentLocale"], scope },
      pokerWidgetThemesModel: {
        model: "POKER_WIDGET_THEMES_MODEL",
        fields: ["themeVariant", "themeColor", "theme", "themeKey"],
        scope,
      },
      widgetEntryScreensModel: {
        model: "WIDGET_SCREENS_MODEL",
        fields: ["screens"],
        scope: this.getContentScopeName(),
      },
    };
  }

  override afterMount(): void {
    super.afterMount();
    if (this.props.widgetKey) {
      this.sendNotification("WIDGET_MOUNTED", this.getEntryProps(this.props));
    }
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    if (this.props.widgetKey) {
      this.sendNotification("WIDGET_UNMOUNTED", this.getEntryProps(this.props));
    }
  }

  override componentWillReceiveProps(props: Readonly<RootContainerProps>): void {
    if (this.props.widgetKey) {
      this.sendNotification("WIDGET_UPDATE_PROPS", this.getEntryProps(props));
    }
  }

  getWidgetType(): string {
    return this.props.widgetType ?? "";
  }

  /** The scope of the widget's family, or of its entry when it has a key. */
  getContentScopeName(): string {
    const family = ScopeUtil.getName(this.getScopeName(), this.getWidgetType());
    return this.props.widgetKey ? ScopeUtil.getName(family, this.props.widgetKey) : family;
  }

  isEmbedded(): boolean {
    return this.getWidgetsScopeParam("isEmbedded");
  }

  /** A widget inside another one uses those of the outer one: its own would come and go under an open list. */
  showPortals(): boolean {
    return this.isEmbedded() && !this.context.depth;
  }

  isPermanentWidget(): boolean {
    return this.getParam("pokerWidgetTypeEnum").isPermanentWidget(this.getWidgetType());
  }

  /** A widget with a key waits for its entry. */
  showPokerWidget(): boolean {
    const counts = this.state.pokerWidgetScreensModel?.activeWidgets;
    return !this.props.widgetKey || (counts?.[this.getContentScopeName()] ?? 0) > 0;
  }

  getOldWidgetsColor(): string {
    return themeColours(this.state.pokerWidgetThemesModel?.themeKey ?? "");
  }

  /** What the theme gives to a container that stands directly in the root. */
  getWidgetComponentTheme(name: string): ElementStyle {
    const { themeVariant, themeColor, theme } = this.state.pokerWidgetThemesModel ?? {};
    return this.getThemeStyle(name, { type: "root", variant: themeVariant, color: themeColor, theme });
  }

  /** Whether the keyboard's focus stays inside; a widget inside another one does as that one does. */
  protected hasFocusTrap(): boolean {
    return Boolean(this.context.activeFocusTrap);
  }

  private getRootContext(): RootContextValue {
    const outer = this.context;
    const context: RootContextValue = {
      locale: outer.locale || this.state.pokerWidgetLocalizationModel?.currentLocale || "",
      renderStamp: Math.max(outer.renderStamp, this.state.pokerWidgetScreensModel?.renderStamp ?? 0),
      activeFocusTrap: this.hasFocusTrap(),
      depth: (outer.depth ?? 0) + 1,
    };
    // A new value draws every container below again: it has to be one.
    if (!deepEqual(context, this.rootContext)) {
      this.rootContext = context;
    }
    return this.rootContext as RootContextValue;
  }

  protected getEntryProps({
    widgetType = "",
    widgetKey,
    widgetProps,
    keep,
  }: Readonly<RootContainerProps>): WidgetMount {
    return { widgetType, widgetKey, widgetProps, keep, depth: this.context.depth };
  }

  private renderContentContainer(): VNode {
    const scope = this.getContentScopeName();
    const type = this.getScopeParam("contentContainerType", scope) || "contentContainer";
    return this.createScopeContainerByPrototype(
      type,
      { scopeName: scope, ...this.getWidgetComponentTheme(type) },
      scope,
    );
  }

  // With functions of its own for each picture the boundary would draw the whole widget each time.
  private readonly onRefresh = () => this.sendScopeNotification("PW_REFRESH", undefined, this.getContentScopeName());
  private readonly onRedraw = () => this.sendScopeNotification("PW_REDRAW", undefined, this.getContentScopeName());

  renderPokerWidget(): VNode {
    const scope = this.getContentScopeName();
    const Wrapper = this.getScopeParam("wrapperContainer", scope);
    if (!Wrapper) {
      return this.renderContentContainer();
    }
    const Boundary = this.getComponent("ERROR_BOUNDARY_CONTAINER");
    return (
      <Wrapper scopeName={scope}>
        <Boundary
          className="widget-error-boundary"
          content={this.createContainerByPrototype(
            "SimpleButton",
            {
              className: "screen-error-button refresh-widget-button success-button",
              tabIndex: 0,
              onTouchTap: this.onRefresh,
            },
            this.getLocalizedString("pw-refresh"),
          )}
          redrawOn={this.getRedrawNotifications()}
          onRedraw={this.onRedraw}
        >
          {this.renderContentContainer()}
        </Boundary>
      </Wrapper>
    );
  }

  /** After these a widget that could not be drawn is worth another try. */
  private getRedrawNotifications(): string[] {
    const family = ScopeUtil.getName(this.getScopeName(), this.getWidgetType());
    const scopes = [family, this.getContentScopeName()];
    return [
      ScopeUtil.getName(this.getWidgetsScopeName(), "POKER_WIDGET_PLAYER_ID_CHANGED"),
      ...REDRAWN_AFTER.flatMap((name) => scopes.map((scope) => ScopeUtil.getName(scope, name))),
    ];
  }

  /** Every member of a screen becomes a prop of its container. */
  createScreen(screen: Screen): VNode {
    const name = screen.prototype as keyof Components;
    const scope = screen.containerScopeName ?? this.props.containerScopeName;
    const props = { key: screen.id, ...screen };
    if (scope === "") {
      return createElement(this.getComponent(name) as AnyComponent, props);
    }
    return this.createScopeContainerByPrototype(name, { ...props, ...this.getWidgetComponentTheme(name) }, scope);
  }

  /** One that cannot be drawn is closed. Without a boundary of its own the page would try it again for ever. */
  private renderScreen(screen: Screen, hide: () => void): VNode {
    const Boundary = this.getComponent("ERROR_BOUNDARY_CONTAINER");
    return (
      <Boundary key={screen.id} onError={hide}>
        {this.createScreen(screen)}
      </Boundary>
    );
  }

  private renderScreens(): VNode[] {
    const scope = this.getContentScopeName();
    return (this.state.pokerWidgetScreensModel?.screens ?? [])
      .filter(({ widgetScope }) => !widgetScope || widgetScope === scope)
      .map((screen) =>
        this.renderScreen(screen, () => this.sendWidgetsScopeNotification("PW_HIDE_SCREEN", { id: screen.id })),
      );
  }

  renderWidgetScreens(): VNode[] {
    const scope = this.getContentScopeName();
    return (this.state.widgetEntryScreensModel?.screens ?? []).map((screen) =>
      this.renderScreen(screen, () => this.sendScopeNotification("W_HIDE_SCREEN", { id: screen.id }, scope)),
    );
  }

  /** The widget and, above it, the screens that any widget may show and those of its own. */
  protected renderLayers(): ComponentChildren {
    return (
      <>
        {this.showPokerWidget() && this.renderPokerWidget()}
        {this.renderScreens()}
        {this.renderWidgetScreens()}
      </>
    );
  }

  protected renderContent(): ComponentChildren {
    return <div class="poker-widget-content">{this.renderLayers()}</div>;
  }

  private getClassName(design: string): string {
    const { baseClassName } = this.props;
    const { themeVariant, themeColor } = this.state.pokerWidgetThemesModel ?? {};
    const locale = this.state.pokerWidgetLocalizationModel?.currentLocale;
    const oldColor = this.getOldWidgetsColor();
    return clsx(
      "poker-widget",
      this.getParam("rootContentClassName"),
      this.getWidgetType(),
      "qt-wrapper",
      this.getParam("mainClassName"),
      design,
      locale && getLocaleNames(locale).map((name) => `locale-${name}`),
      baseClassName,
      themeVariant && `${baseClassName}_v_${themeVariant}`,
      themeColor && `${baseClassName}_c_${themeColor}`,
      oldColor && `${baseClassName}_old_widgets_c_${oldColor}`,
      this.isEmbedded() && "embedded",
      this.isPermanentWidget() ? "permanent_widget" : "not_permanent_widget",
      this.getParam("isOldWidgetsDesign") && "old-widgets-design",
    );
  }

  override render() {
    const Provider = this.getComponent("WIDGET_PROVIDER");
    const design = `poker-widget-design-${this.getWidgetsScopeParam("design")}`;
    return (
      <RootContext.Provider value={this.getRootContext()}>
        <div class="poker-root widget-root">
          <Provider>
            <div class={this.getClassName(design)}>
              {this.renderContent()}
              {this.showPortals() && (
                <>
                  <div class="tooltip-portals pw-tooltip-portals" />
                  <div class={`portals pw-portals ${design}`} />
                  <div class={`pw-context-menu-root pw-portals ${design}`} />
                </>
              )}
            </div>
          </Provider>
        </div>
      </RootContext.Provider>
    );
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    POKER_WIDGETS: typeof PokerWidgetRootContainer;
    /** What a widget shows when it names no other container. */
    contentContainer: AnyComponent;
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** The page belongs to one widget of the native client. */
    isEmbedded: boolean;
    /** The registered name of the container that a widget shows. */
    contentContainerType?: keyof Components;
    /** What stands around a widget's content. */
    wrapperContainer?: AnyComponent;
    rootContentClassName?: string;
    mainClassName: string;
    isOldWidgetsDesign: boolean;
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** A widget has come onto the page, goes, or has got other props. */
    WIDGET_MOUNTED: WidgetMount;
    WIDGET_UNMOUNTED: WidgetMount;
    WIDGET_UPDATE_PROPS: WidgetMount;
    /** In the widget's scope: it could not be drawn, and is drawn once more. */
    PW_REDRAW: undefined;
  }
}
