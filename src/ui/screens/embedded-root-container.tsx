import type { ModelDeclarations } from "../../runtime/components/base-container";
import { ScopeUtil } from "../../runtime/scope-util";
import { registerControls } from "../controls/control-set";
import type { Panel } from "../controls/panel";
import { ignoreHastyTaps } from "../controls/second-tap";
import type { ErrorData } from "./error-log/error-model";
import { PokerWidgetRootContainer, type RootContainerState } from "./root-container";

/** Three touches of at least this length, with short pauses, show what has gone wrong on the page. */
const LONG_TOUCH_MS = 3000;
const PAUSE_MS = 2000;
const TOUCHES = 3;

interface State extends RootContainerState {
  pokerWidgetErrorModel: ErrorData | null;
}

/** The keys of all that is inside end up here, but who comes by the tab key would see nothing. */
const skipTabKey = (content: Panel | null) => content?.getNode()?.setAttribute("tabindex", "-1");

/**
 * The root of the widget that the native client has opened the page for. The keys Enter and Esc act as the client's
 * buttons, the keyboard's focus stays inside, and the errors of the page can be read on the device itself.
 */
export class PokerWidgetEmbeddedRootContainer extends PokerWidgetRootContainer<State> {
  countLongTap = 0;
  timeStartTap = -1;
  timeEndTap = -1;

  override models(): ModelDeclarations {
    return {
      ...super.models(),
      pokerWidgetErrorModel: {
        model: "POKER_WIDGET_ERROR_MODEL",
        fields: ["listErrors", "showed"],
        scope: this.getWidgetsScopeName(),
      },
    };
  }

  override getWidgetType(): string {
    return this.getParam("widgetType") || super.getWidgetType();
  }

  protected override hasFocusTrap(): boolean {
    return true;
  }

  isQT(): boolean {
    return this.getParentScopeParam("wrapper") === "qt";
  }

  getPokerWidgetScopeName(widgetType: string): string {
    return ScopeUtil.getName(this.getScopeName(), widgetType);
  }

  onOkHotKey(): false {
    return this.sendToWidget("WA_OK");
  }

  onCloseHotKey(): false {
    return this.sendToWidget("WA_CLOSE");
  }

  onHotKeyShowError(): false {
    this.sendNotification("SHOW_ALL_ERROR");
    return false;
  }

  /** Says false: the key has done its work. */
  private sendToWidget(name: "WA_OK" | "WA_CLOSE"): false {
    const widgetType = this.getWidgetType();
    this.sendScopeNotification(name, { widgetType }, this.getPokerWidgetScopeName(widgetType));
    return false;
  }

  onTouchStart(): void {
    this.timeStartTap = Date.now();
    if (this.timeEndTap !== -1 && this.timeStartTap - this.timeEndTap > PAUSE_MS) {
      this.resetLongTaps();
    }
  }

  onTouchEnd(event: Event): void {
    this.timeEndTap = Date.now();
    // Sliders keep the start of a touch for themselves.
    const isLong = this.timeStartTap !== -1 && this.timeEndTap - this.timeStartTap > LONG_TOUCH_MS;
    this.timeStartTap = -1;
    if (!isLong || this.excludeNodeName(event)) {
      this.resetLongTaps();
      return;
    }
    this.countLongTap += 1;
    if (this.countLongTap === TOUCHES) {
      // Some phones add a tap to a long touch: it would close the list again.
      ignoreHastyTaps();
      this.sendNotification("SHOW_ALL_ERROR");
      this.resetLongTaps();
    }
  }

  /** Games are drawn on a canvas, where long touches are part of the play. */
  excludeNodeName(event: Event): boolean {
    return (event.target as Node | null)?.nodeName.toLowerCase() === "canvas";
  }

  private resetLongTaps(): void {
    this.countLongTap = 0;
    this.timeEndTap = -1;
  }

  private readonly toggleErrors = (): void => this.sendNotification("SHOW_ALL_ERROR");

  /** Hardly anybody ever needs the tests: they are fetched when somebody does. */
  private readonly showCssTests = async (): Promise<void> => {
    try {
      const { cssTests } = await import("./css-tests");
      registerControls(cssTests);
      this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_CSS_TESTS");
    } catch (error) {
      this.sendNotification("LOG_WIDGET_MESSAGE", String(error));
    }
  };

  renderWidgetErrors() {
    const errors = this.state.pokerWidgetErrorModel;
    if (!errors?.showed) {
      return null;
    }
    const Panel = this.getComponent("Panel");
    const page = [
      `clientId: "${this.getParam("clientId")}"`,
      `skin: "${this.getParam("skin")}"`,
      `design: "${this.getWidgetsScopeParam("design")}"`,
      `widget: "${this.getParam("widgetType")}"`,
    ].join(", ");
    const version = `${this.getParam("appVersion")}.${this.getParam("revisionExt") || this.getParam("revision")}`;
    return (
      <div class="widgetErrors">
        <Panel onTouchTap={this.toggleErrors}>Close</Panel>
        <Panel onTouchTap={this.showCssTests}>CSS test</Panel>
        <p class="widgetErrors__header">{`${page} - ${version}`}</p>
        <p>{errors.listErrors.map((error) => `${error}\n\n`)}</p>
      </div>
    );
  }

  protected override renderContent() {
    const Panel = this.getComponent("Panel");
    const isQT = this.isQT();
    return (
      <Panel
        componentRef={skipTabKey}
        className="poker-widget-content animate"
        tabIndex={0}
        hotKeysMap={{ ...this.getParam("popupKeyMap"), showErrors: "ctrl+alt+pageup" }}
        hotKeysHandlers={{
          okPopup: () => this.onOkHotKey(),
          closePopup: () => this.onCloseHotKey(),
          showErrors: () => this.onHotKeyShowError(),
        }}
        onTouchStart={isQT ? () => this.onTouchStart() : undefined}
        onTouchEnd={isQT ? (event: Event) => this.onTouchEnd(event) : undefined}
      >
        {this.renderLayers()}
        {isQT && this.renderWidgetErrors()}
      </Panel>
    );
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    POKER_WIDGET_EMBEDDED_ROOT_CONTAINER: typeof PokerWidgetEmbeddedRootContainer;
  }
}

declare module "../../runtime/names/notifications" {
  interface Notifications {
    /** Shows or hides the errors of the page. */
    SHOW_ALL_ERROR: undefined;
    /** The native client's buttons around the page, to a widget's family scope. */
    WA_OK: unknown;
    WA_CLOSE: unknown;
  }
}
