import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { View } from "../../../runtime/components/view";
import type { Panel, PanelProps } from "../../controls/panel";
import { ignoreHastyTaps, ignoreSecondTap } from "../../controls/second-tap";

/** Without a name a popup is called by all that it says. */
export interface PopupFrameProps extends Pick<PanelProps, "style" | "aria-label"> {
  baseClassName?: string;
  className?: string;
  /** A box in the middle, "default", or "fullscreen". */
  variant?: string;
  /** Dims what lies behind and keeps taps from it. */
  modal?: boolean;
  /** The key Enter. */
  onConfirm?: () => void;
  /** The key Esc. */
  onClose?: () => void;
  children?: ComponentChildren;
}

let popupCount = 0;

/** The frame of every popup: the keys Enter and Esc answer it, and the tab key goes round inside. */
export class PokerWidgetsPopupComponent extends BaseComponent<PopupFrameProps> {
  static readonly defaultProps = {
    baseClassName: "PokerWidgetsPopupComponent",
    className: "",
    variant: "default",
    modal: false,
  } as const;

  private readonly panelRef = createRef<Panel>();
  private readonly contentId = `popup-content-${++popupCount}`;
  /** Has the keyboard until the popup takes it, and gets it back. */
  private readonly focusedBefore = document.activeElement;
  private lastTap?: MouseEvent;

  override componentDidMount(): void {
    const frame = this.getFrame();
    frame?.setAttribute("role", "dialog");
    frame?.addEventListener("keydown", this.onKeyDown);
    frame?.addEventListener("mousedown", this.onMouseDown);
    ignoreHastyTaps();
    if (!frame?.contains(document.activeElement)) {
      frame?.focus({ preventScroll: true });
    }
  }

  override componentWillUnmount(): void {
    const { focusedBefore, lastTap } = this;
    const frame = this.getFrame();
    if (frame?.contains(document.activeElement)) {
      // It may have gone meanwhile, but somebody has to hear the next key.
      const heir = focusedBefore?.isConnected ? focusedBefore : frame.parentElement?.closest("[tabindex]");
      if (heir instanceof HTMLElement) {
        heir.focus({ preventScroll: true });
      }
    }
    ignoreSecondTap(lastTap, this.getParam("isTouchScreen"));
  }

  private getFrame(): HTMLElement | null | undefined {
    return this.panelRef.current?.getNode();
  }

  /** A tap that the popup refuses while it opens must not take the keyboard from its field either. */
  private readonly onMouseDown = (event: MouseEvent): void => {
    if (event.target === this.getFrame()) {
      event.preventDefault();
    }
  };

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    const frame = this.getFrame();
    if (event.key !== "Tab" || !frame) {
      return;
    }
    const stops = [...frame.querySelectorAll<HTMLElement>(":not(:disabled)")].filter(
      (element) => element.tabIndex >= 0 && element.getClientRects().length > 0,
    );
    const [last, next] = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]];
    if (!last || event.target === last || (event.shiftKey && event.target === frame)) {
      event.preventDefault();
      next?.focus();
    }
  };

  private readonly onTap = (event: MouseEvent): void => {
    this.lastTap = event;
  };

  override render() {
    const { baseClassName, className, variant, modal, onConfirm, onClose, style, children } = this.props;
    const label = this.props["aria-label"];
    const Panel = this.getComponent("Panel");
    return (
      <Panel
        ref={this.panelRef}
        className={clsx(baseClassName, className, `${baseClassName}_${variant}`)}
        style={style}
        aria-label={label}
        states={label ? undefined : { "aria-labelledby": this.contentId }}
        tabIndex={0}
        activeFocusTrap
        hotKeysMap={this.getParam("popupKeyMap")}
        hotKeysHandlers={{ okPopup: answer(onConfirm), closePopup: answer(onClose) }}
        onClickCapture={this.onTap}
      >
        {modal && <View className={`${baseClassName}__bg`} />}
        <View className={`${baseClassName}__content`} id={this.contentId}>
          {children}
        </View>
      </Panel>
    );
  }
}

/** Nobody behind the popup hears of a key that has answered it. */
function answer(handler?: () => void) {
  return (
    handler &&
    ((): false => {
      handler();
      return false;
    })
  );
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetsPopupComponent: typeof PokerWidgetsPopupComponent;
  }
}
