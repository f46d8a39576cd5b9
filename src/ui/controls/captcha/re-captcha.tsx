import { BaseComponent } from "../../../runtime/components/base-component";
import { loadCaptchaScript } from "./captcha-script";

export interface ReCaptchaProps {
  /** The key of the operator's account. Nothing is drawn before it is there. */
  sitekey?: string;
  /** The language of the page's captchas: the first one decides. */
  locale?: string;
  elementID?: string;
  className?: string;
  /** How the element is marked; it is drawn into in the same way. */
  render?: "onload" | "explicit";
  onloadCallbackName?: string;
  verifyCallbackName?: string;
  /** The captcha has been drawn. */
  onloadCallback?: () => void;
  /** The player has passed; the form sends the token. */
  verifyCallback?: (token: string) => void;
  /** The token is no longer good for anything. */
  expiredCallback?: () => void;
  theme?: "light" | "dark";
  type?: string;
  size?: "normal" | "compact" | "invisible";
  tabindex?: string;
  hl?: string;
  badge?: "bottomright" | "bottomleft" | "inline";
  componentRef?: (element: HTMLDivElement | null) => void;
}

const CHECK_MS = 1000;

/** The room that the service will take: nothing below moves when the captcha appears. */
const HEIGHTS = { normal: "78px", compact: "144px", invisible: "0" };

/** Lets an outside service find out whether a person fills in the form. */
export class ReCaptcha extends BaseComponent<ReCaptchaProps> {
  static readonly defaultProps = {
    t: "RECAPTCHA",
    locale: "en",
    elementID: "g-recaptcha",
    className: "g-recaptcha",
    render: "onload",
    onloadCallbackName: "onloadCallback",
    verifyCallbackName: "verifyCallback",
    theme: "light",
    type: "image",
    size: "normal",
    tabindex: "0",
    badge: "bottomright",
  } as const;

  private element: HTMLDivElement | null = null;
  private widget: number | null = null;
  private readyCheck?: ReturnType<typeof setTimeout>;

  override componentDidMount(): void {
    this._updateReadyState();
  }

  override componentDidUpdate(): void {
    this._renderGrecaptcha();
  }

  override componentWillUnmount(): void {
    clearTimeout(this.readyCheck);
    this.widget = null;
  }

  isReady(): boolean {
    return typeof globalThis.grecaptcha?.render === "function";
  }

  reset(): void {
    if (this.widget !== null) {
      globalThis.grecaptcha?.reset(this.widget);
    }
  }

  execute(): void {
    if (this.widget !== null) {
      globalThis.grecaptcha?.execute(this.widget);
    }
  }

  /** Looks for the service until it is there. */
  readonly _updateReadyState = (): void => {
    clearTimeout(this.readyCheck);
    if (!this.element) {
      return;
    }
    if (this.isReady()) {
      this._renderGrecaptcha();
      return;
    }
    this.readyCheck = setTimeout(this._updateReadyState, CHECK_MS);
    void loadCaptchaScript(this.getParam("helperModel"), this.props.locale ?? "en").then(() =>
      globalThis.grecaptcha?.ready?.(this._updateReadyState),
    );
  };

  _renderGrecaptcha(): void {
    const { sitekey, theme, type, size, tabindex, hl, badge } = this.props;
    if (this.widget !== null || !this.element || !sitekey || !this.isReady()) {
      return;
    }
    this.widget = globalThis.grecaptcha!.render!(this.element, {
      sitekey,
      callback: (token: string) => this.widget !== null && this.props.verifyCallback?.(token),
      "expired-callback": () => this.widget !== null && this.props.expiredCallback?.(),
      theme,
      type,
      size,
      tabindex,
      hl,
      badge,
    });
    this.props.onloadCallback?.();
  }

  private readonly setElement = (element: HTMLDivElement | null): void => {
    this.element = element;
    this.props.componentRef?.(element);
  };

  override render() {
    const { render, onloadCallback, elementID, className, size = "normal" } = this.props;
    const own = { id: elementID, ref: this.setElement, style: { minHeight: HEIGHTS[size] } };
    return render === "explicit" && onloadCallback ? (
      <div
        {...own}
        data-onloadcallbackname={this.props.onloadCallbackName}
        data-verifycallbackname={this.props.verifyCallbackName}
      />
    ) : (
      <div
        {...own}
        class={className}
        data-sitekey={this.props.sitekey}
        data-theme={this.props.theme}
        data-type={this.props.type}
        data-size={size}
        data-badge={this.props.badge}
        data-tabindex={this.props.tabindex}
      />
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    RECAPTCHA: typeof ReCaptcha;
  }
}
