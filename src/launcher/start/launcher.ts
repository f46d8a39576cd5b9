import { operator } from "#operator";
import type { Operator } from "../../operator";
import { fetchThroughAbsence } from "../../runtime/absence";
import { addStyleSheets } from "../../runtime/components/style-sheets";
import { lateServices } from "../../runtime/dev-hints";
import type { WidgetRootController } from "../../runtime/entries/widget-root-controller";
import { Facade } from "../../runtime/facade/facade";
import { PageHelper } from "../../runtime/helper/page-helper";
import { BaseInitializer, type RegisterParamUtil } from "../../runtime/initializers/base-initializer";
import type { PokerWidgetBaseInitializer, WidgetEntry } from "../../runtime/initializers/poker-widget-base-initializer";
import { MobileDetect } from "../../runtime/mobile-detect";
import type { PageMessages, PageMessageType, Props } from "../../runtime/names/host-messages";
import type { NotificationName, SendArguments } from "../../runtime/names/notifications";
import { ScopeUtil } from "../../runtime/scope-util";
import { ModuleTexts, readLocale } from "../../runtime/text/module-texts";
import { retry, wait, whenIdle } from "../../runtime/timing";
import { warnOnce } from "../../runtime/warn-once";
import pageFrame from "../../ui/screens/page-frame.scss?inline";
import type { WidgetMount } from "../../ui/screens/root-container";
import { PokerWidgets } from "../bridge/poker-widgets";
import { QtPokerWidgets } from "../bridge/qt-poker-widgets";
import { PokerWidgetCurrenciesProxyModel } from "../currencies/currencies-proxy-model";
import { PokerWidgetLocalizationProxyModel } from "../localization/localization-proxy-model";
import { registerExternalParams } from "../params/external-params";
import { RegisterParamUtil as ParamUtil } from "../params/register-param-util";
import type { PokerWidgetClientController } from "../session/client-controller";
import { PokerWidgetCommonProxyModel } from "../session/common-model";
import { followReturns } from "../session/returns";
import type { LoadThemeRequest } from "../theming/themes-controller";
import { componentParams, deviceParams, firstParams, scrollOptions, settingParams } from "./default-params";
import type { ContentModule, LoadModule, LoadStatus, PageModule, PageModules } from "./page-modules";
import { type MountRecord, WidgetMounts } from "./widget-mounts";

const LOAD_ERROR = "Failed to load widget module!";

/**
 * For so many milliseconds the first picture waits for its theme and for its widget: without them everything would be
 * drawn twice. The widget was asked for together with the program. When it is late, the client can say meanwhile who plays.
 */
const THEME_PATIENCE = 2000;
const WIDGET_PATIENCE = 50;

/** Tells which of the two came to pass, and is done when that has been heard. */
export type ThemeLoader = (
  success: LoadThemeRequest["success"],
  failed: LoadThemeRequest["failed"],
) => Promise<void> | void;

/** Params that belong to the page's address: no configuration changes them. */
const PAGE_PARAMS = ["widgetType", "widgetKey", "clientId", "skin"] as const;

/** Settings that helpers outside the widgets read, too: they stand where the address and the native client put them. */
const SHARED_SETTINGS = [
  "logAPIErrors",
  "fpToken",
  "fpRegion",
  "useViewPasswordButton",
  "useCurrencyConversion",
  "trailingZerosForMoney",
] as const satisfies ReadonlyArray<keyof Operator["settings"]>;

/**
 * The one object that the page's program creates. It configures the runtime, loads what the page needs, one module
 * after another, and from then on serves the widgets that come and go.
 */
export class PokerWidgetLauncher extends BaseInitializer {
  _inited = false;
  readonly _loaders: Readonly<Record<string, ContentModule | undefined>>;
  readonly _moduleStatuses = new Map<string, LoadStatus>();
  readonly _themeLoaders: Readonly<Record<string, ThemeLoader | undefined>>;
  readonly mounts = new WidgetMounts();
  private themeLoad?: ReturnType<ThemeLoader>;
  private pageWidget?: Promise<void>;
  /** The modules that are here or on their way. The browser takes its time to find one again, and draws meanwhile. */
  private readonly fetches = new Map<LoadModule, Promise<PageModule>>();

  constructor(readonly modules: PageModules) {
    super("POKER_WIDGET_LAUNCHER");
    this._loaders = modules.content;
    this._themeLoaders = this.createThemeLoaders();
    globalThis.pokerWidgets = {};
    this._registerParamUtil = this.createRegisterParamUtil();
    Facade.instance().registerParamDefault("registerParamUtil", this._registerParamUtil);
    queueMicrotask(() => this.onDocumentReady());
  }

  override initHandlers(): void {
    this.setNoteHandler("POKER_WIDGET_SET_CONFIG", (config) => this.handlePokerWidgetSetConfig(config));
    this.setNoteHandler("WIDGET_MOUNTED", (mount) => this.handleWidgetMounted(mount));
    this.setNoteHandler("WIDGET_UNMOUNTED", (mount) => this.handleWidgetUnmounted(mount));
    this.setNoteHandler("WIDGET_UPDATE_PROPS", (mount) => this.handleWidgetUpdateProps(mount));
    this.setNoteHandler("WIDGET_SET_PROPS", (mount) => this.handleWidgetSetProps(mount));
    this.setNoteHandler("WIDGET_READY_STATE_CHANGED", (report) => this.handleWidgetReadyStateChanged(report));
    this.setNoteHandler("LOAD_THEME_REQUEST", (request) => this.handleLoadThemeRequest(request));
    this.setNoteHandler("FLAGS_NEEDED", (request) => this.handleFlagsNeeded(request));
  }

  /** The launcher makes the util that every other initializer finds. */
  override initRegisterParamUtil(): void {}

  createRegisterParamUtil(): RegisterParamUtil {
    return new ParamUtil();
  }

  /** The themes of the brand, by key. */
  createThemeLoaders(): Record<string, ThemeLoader> {
    return {};
  }

  onDocumentReady(): void {
    this.registerControllerInstance(this.getType(), this);
  }

  override init(): void {
    this.initPokerWidgetDefault();
    this.initPokerWidgetEmbedded();
    this.initPokerWidgetQt();
    this.createPokerWidget();
    this.pageWidget = this.prepareWidget();
    setTimeout(() => this.onLauncherInit());
  }

  initPokerWidgetDefault(): void {
    this.registerDefaults(firstParams(Object.keys(this.modules.start)));
    this.registerParamDefault("pokerWidgets", new PokerWidgets());
  }

  initPokerWidgetEmbedded(): void {
    this.registerDefaults(deviceParams());
    this.initPokerWidgetEmbeddedDefault();
    if (this.isTablet()) {
      this.initPokerWidgetEmbeddedTablet();
    } else if (this.isPhone()) {
      this.initPokerWidgetEmbeddedPhone();
    }
    this.getParam("helperModel").parseGetParams(location.search, (name, value) => {
      const param = PAGE_PARAMS.find((other) => other === name);
      // An empty one says nothing: a widget with an empty key, for one, would never be drawn.
      if (param && value) {
        this.registerParam(param, value as string);
      }
    });
    const scope = this.getWidgetsScopeName();
    for (const [name, value] of Object.entries({ ...operator.moduleParams, ...operator.settings })) {
      this._registerParamUtil.registerParam(ScopeUtil.getName(scope, name), value, 1);
    }
    for (const name of SHARED_SETTINGS) {
      this.addParamAlias(name, ScopeUtil.getName(scope, name));
    }
  }

  initPokerWidgetEmbeddedDefault(): void {
    this.registerDefaults(settingParams(this.isDesktop()));
    // Below the defaults: the whole helper comes after the first picture, and takes its place.
    this.registerParam("helperModel", new PageHelper(), -1);
    this.addParamAlias("skin", "clientId");
    this.registerDefaults(componentParams());
    this.registerModels([
      new PokerWidgetLocalizationProxyModel(),
      new PokerWidgetCurrenciesProxyModel(),
      new PokerWidgetCommonProxyModel(),
    ]);
  }

  initPokerWidgetEmbeddedTablet(): void {
    this.registerParam("designType", "TABLET");
    this.initTouchDevice();
  }

  initPokerWidgetEmbeddedPhone(): void {
    this.registerParam("designType", "PHONE");
    this.initTouchDevice();
  }

  private initTouchDevice(): void {
    this.registerParam("useNativeDatePicker", true);
    this.registerParam("defaultScrollOptions", scrollOptions(true));
  }

  initPokerWidgetQt(): void {
    this.registerParam("pokerWidgets", new QtPokerWidgets());
  }

  private registerDefaults(params: object): void {
    for (const [name, value] of Object.entries(params)) {
      this._registerParamUtil.registerParamDefault(name, value);
    }
  }

  isDesktop(): boolean {
    return !new MobileDetect().mobile();
  }

  isTablet(): boolean {
    return Boolean(new MobileDetect().tablet());
  }

  isPhone(): boolean {
    return Boolean(new MobileDetect().phone());
  }

  /** From here on the native client can talk to the page. */
  createPokerWidget(): void {
    globalThis.pokerWidgets = this.getParam("pokerWidgets").createPokerWidget();
  }

  onLauncherInit(): void {
    this.pokerWidgetSend("on-load");
  }

  pokerWidgetSend<T extends PageMessageType>(type: T, message?: PageMessages[T]): void {
    this.getParam("pokerWidgets").send(type, message);
  }

  getWidgetsScopeName(): string {
    return this.getParam("pokerWidgetScopeName");
  }

  sendScopeNotification<N extends NotificationName>(name: N, ...[data]: SendArguments<N>): void {
    Facade.instance().sendNotification(ScopeUtil.getName(this.getWidgetsScopeName(), name), data);
  }

  /** The first configuration counts: the native client's, or the empty one that the bridge gives when it has none. */
  handlePokerWidgetSetConfig(config: Props): Promise<void> | undefined {
    if (this._inited) {
      return undefined;
    }
    registerExternalParams(config, {
      scope: this.getWidgetsScopeName(),
      priority: 20,
      ignored: PAGE_PARAMS,
    });
    this._inited = true;
    return this.load();
  }

  /** The start: one module after another, since each stands on the one before. A failure ends it. */
  async load(): Promise<void> {
    // What no first picture of ours needs may be part of an operator's own components.
    const hasOwn = Object.values(operator.moduleParams).some((value) => typeof value === "function");
    const rest = hasOwn && this.loadRest().catch(console.error);
    try {
      // First of all: from here on there is nothing to wait for, and so nothing that the browser draws in between.
      await Promise.race([this.pageWidget, wait(WIDGET_PATIENCE)]);
      await this.loadModule(this.modules.core);
      // Looked for among the entries: the type is whatever the address says.
      const widgetType = this.getParam("widgetType");
      const start = new Map(Object.entries(this.modules.start)).get(widgetType);
      if (start) {
        await this.loadWidget(widgetType, start);
      }
      await Promise.race([Promise.all([this.themeLoad, rest]), wait(THEME_PATIENCE)]);
    } catch (error) {
      this.moduleLoadErrorHandler(error);
      return;
    }
    this.onModulesLoaded();
  }

  /** What cannot be had is asked for again, and missed, when the widget is mounted. */
  private async prepareWidget(): Promise<void> {
    const load = this._loaders[this.getParam("widgetType")]?.load;
    if (load) {
      await this.fetchModule(load).catch(console.error);
    }
  }

  /** Fetches a module with its texts in the player's language. */
  private async fetchModule(load: LoadModule): Promise<PageModule> {
    const fetching = this.fetches.get(load) ?? fetchThroughAbsence(load);
    this.fetches.set(load, fetching);
    fetching.catch(() => this.fetches.delete(load));
    const module = await fetching;
    const locale = this.getLocale();
    await Promise.all(ModuleTexts.all.map((texts) => texts.load(locale)));
    return module;
  }

  /**
   * Loads a widget and fetches beside it what it will draw inside itself. What cannot be had of that is asked for again
   * when it is drawn.
   */
  private loadWidget(widgetType: string, load: LoadModule): Promise<void> {
    const loading = this.loadModule(load);
    for (const type of this.modules.nested[widgetType] ?? []) {
      const inner = this._loaders[type]?.load;
      if (inner) {
        this.fetchModule(inner).catch(console.error);
      }
    }
    return loading;
  }

  /** Fetches a module and sets it up, unless it has been before. */
  async loadModule(load: LoadModule): Promise<void> {
    const module = await this.fetchModule(load);
    const initializer = new module.default(this.getWidgetsScopeName());
    if (!Facade.instance().hasController(initializer.getType())) {
      this.registerControllerInstance(initializer.getType(), initializer);
    }
  }

  getLocale(): string {
    return this.getLocalizationModel()?.getLocale() || this.getFirstLocale();
  }

  /** Before there is a localization: the language that the page was configured or opened with. */
  private getFirstLocale(): string {
    const find = (name: "locale" | "lang") =>
      Facade.instance().getParam(ScopeUtil.getName(this.getWidgetsScopeName(), name)) ||
      this.getParam("helperModel").getPageParam(name);
    return readLocale(find("locale") || find("lang") || "");
  }

  moduleLoadErrorHandler(error: unknown): void {
    console.error(error);
    const dispatcher = ScopeUtil.getName(this.getWidgetsScopeName(), "POKER_WIDGET_CONTROLLER");
    if (Facade.instance().hasController(dispatcher)) {
      this.sendScopeNotification("POKER_WIDGET_SHOW_ERROR", { text: LOAD_ERROR });
    } else {
      // Without the core nobody turns notifications into messages to the native client.
      this.pokerWidgetSend("on-error", { text: LOAD_ERROR });
    }
  }

  onModulesLoaded(): void {
    if (import.meta.env.DEV) {
      // They are in time for the first picture: an operator's own components have sent for them.
      lateServices.clear();
    }
    // Just before the first picture: with each sheet that comes earlier the browser draws the waiting page again.
    addStyleSheets("core", { pageFrame });
    addStyleSheets("base", this.modules.skin);
    this.sendScopeNotification("POKER_WIDGET_INIT");
    this.sayReady();
    void this.completePage();
  }

  private sayReady(): void {
    this.sendScopeNotification("POKER_WIDGETS_READY", this.createOnReadyData());
  }

  /**
   * No first picture needs the rest, and nobody should wait for it. But the crosses that close things are in it: a moment
   * without network must not cost them.
   */
  private async completePage(): Promise<void> {
    const name = ScopeUtil.getName(this.getWidgetsScopeName(), "POKER_WIDGET_CLIENT_CONTROLLER");
    const session = Facade.instance().getController(name) as PokerWidgetClientController;
    await whenIdle();
    followReturns(session, () => this.sayReady());
    try {
      const { skin, checkSettings } = await this.loadRest();
      addStyleSheets("base", skin);
      checkSettings();
    } catch (error) {
      console.error(error);
    }
  }

  private async loadRest() {
    const rest = await retry(this.modules.later, 30, 1000);
    rest.registerRareServices(this.getWidgetsScopeName());
    return rest;
  }

  createOnReadyData(): PageMessages["on-ready"] {
    return {
      version: `${this.getParam("appVersion")}.${this.getParam("revision")}`,
      clientId: this.getParam("clientId"),
    };
  }

  changeLoaderStatus(widgetType: string, status: LoadStatus): void {
    this._moduleStatuses.set(widgetType, status);
  }

  getLoaderStatus(widgetType: string): LoadStatus {
    return this._moduleStatuses.get(widgetType) ?? "NONE";
  }

  handleWidgetMounted(mount: WidgetMount): Promise<void> | undefined {
    const { widgetType, permanent } = mount;
    const status = this.getLoaderStatus(widgetType);
    if (permanent || status === "LOADED") {
      this.activate(mount);
      return undefined;
    }
    this.mounts.addPending(mount);
    const loader = this._loaders[widgetType];
    if (import.meta.env.DEV && !loader) {
      warnOnce(`There is no widget "${widgetType}", so its page stays empty: name its folder in src/modules.ts.`);
    }
    return status === "LOADING" || !loader ? undefined : this.loadContentModule(widgetType, loader);
  }

  /** A type whose module cannot be fetched stays as it is: the player has read the alert and opens the page again. */
  private async loadContentModule(widgetType: string, { load }: ContentModule): Promise<void> {
    this.changeLoaderStatus(widgetType, "LOADING");
    try {
      await this.loadWidget(widgetType, load);
      this.widgetOnLoaded({ widgetType });
    } catch (error) {
      this.moduleLoadErrorHandler(error);
    }
  }

  widgetOnLoaded({ widgetType }: { widgetType: string }): void {
    this.changeLoaderStatus(widgetType, "LOADED");
    for (let next = this.mounts.takePending(widgetType); next; next = this.mounts.takePending(widgetType)) {
      this.activate(next);
    }
  }

  private activate(mount: WidgetMount | MountRecord): void {
    const first = this.mounts.addActive(mount);
    if (first && !first.permanent) {
      this.createWidgetEntry(first);
    }
  }

  handleWidgetUnmounted(mount: WidgetMount): void {
    this.mounts.removePending(mount);
    const last = this.mounts.removeActive(mount);
    if (last && !last.permanent) {
      this.destroyWidgetEntry(last);
    }
  }

  handleLoadThemeRequest({ themeKey, isGame, success, failed }: LoadThemeRequest): void {
    const load = Object.hasOwn(this._themeLoaders, themeKey) ? this._themeLoaders[themeKey] : undefined;
    if (load && isGame) {
      // What reads the themes of games comes with the rest.
      this.loadRest().then(() => load(success, failed), failed);
    } else if (load) {
      this.themeLoad = load(success, failed);
    } else {
      failed(new Error(`Missing theme for "${themeKey}"`));
    }
  }

  async handleFlagsNeeded({ failed }: { failed: () => void }): Promise<void> {
    try {
      addStyleSheets("base", { flags: await this.modules.flags() });
    } catch (error) {
      console.error(error);
      failed();
    }
  }

  createWidgetEntry(entry: WidgetEntry & WidgetMount): void {
    const initializer = this.getWidgetInitializer(entry.widgetType);
    if (initializer) {
      initializer.createWidgetEntry(entry);
      this.registerScopeParamDefault(this.getEntryScope(entry), "widgetDepth", entry.depth ?? 0);
      this.getWidgetRootController(entry)?.onMount(entry.widgetProps);
      this.sendScopeNotification("PW_WIDGET_MOUNTED", this.getEntryScope(entry));
    } else if (import.meta.env.DEV && this._loaders[entry.widgetType]) {
      warnOnce(`The initializer of "${entry.widgetType}" has another name than src/modules.ts says.`);
    }
  }

  destroyWidgetEntry(entry: WidgetEntry): void {
    this.sendScopeNotification("PW_WIDGET_UNMOUNTED", this.getEntryScope(entry));
    this.getWidgetRootController(entry)?.onUnmount();
    this.getWidgetInitializer(entry.widgetType)?.destroyWidgetEntry(entry);
  }

  private getWidgetInitializer(widgetType: string): PokerWidgetBaseInitializer | undefined {
    const family = ScopeUtil.getName(this.getWidgetsScopeName(), widgetType);
    const name = ScopeUtil.getName(family, this._loaders[widgetType]?.controllerType ?? "");
    return Facade.instance().getController(name) as PokerWidgetBaseInitializer | undefined;
  }

  private getEntryScope({ widgetType, widgetKey = "0" }: WidgetMount): string {
    return ScopeUtil.getName(ScopeUtil.getName(this.getWidgetsScopeName(), widgetType), widgetKey);
  }

  getWidgetRootController(mount: WidgetMount): WidgetRootController | undefined {
    const name = ScopeUtil.getName(this.getEntryScope(mount), "WIDGET_ROOT_CONTROLLER");
    return Facade.instance().getController(name) as WidgetRootController | undefined;
  }

  handleWidgetUpdateProps(mount: WidgetMount): void {
    const root = this.getWidgetRootController(mount);
    if (root) {
      root.updateProps(mount.widgetProps);
    } else {
      this.mounts.changePendingProps(mount, false);
    }
  }

  handleWidgetSetProps(mount: WidgetMount): void {
    const root = this.getWidgetRootController(mount);
    if (root) {
      root.setProps(mount.widgetProps);
    } else {
      this.mounts.changePendingProps(mount, true);
    }
  }

  /** Measures how long a widget took from its mount until it was first ready. */
  handleWidgetReadyStateChanged(report: WidgetReadyReport): void {
    const record = this.mounts.getActive(report);
    if (report.ready && record?.addTime !== undefined) {
      const { widgetType, widgetKey } = record;
      this.sendScopeNotification("POKER_WIDGET_ANALYTICS_SEND_TIMING", {
        timingVar: operator.analytics.loadingVariable,
        timingCategory: operator.analytics.widgetsCategory,
        timingLabel: widgetKey === "0" ? widgetType : `${widgetType}_${widgetKey}`,
        timingValue: performance.now() - record.addTime,
      });
      record.addTime = undefined;
    }
  }
}

interface WidgetReadyReport {
  ready: boolean;
  widgetType: string;
  widgetKey?: string;
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** What the native client configures before the page starts. */
    POKER_WIDGET_SET_CONFIG: Props;
    /** The page listens to the native client. */
    POKER_WIDGETS_READY: PageMessages["on-ready"];
    /** New props of a widget, laid over those that it has. */
    WIDGET_SET_PROPS: WidgetMount;
  }
}
