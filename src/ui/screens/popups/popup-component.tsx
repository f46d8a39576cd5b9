import clsx from "clsx";
import { type ComponentChildren, createRef } from "preact";
import { BaseComponent } from "../../../runtime/components/base-component";
import { View } from "../../../runtime/components/view";
import { returnFocus } from "../../controls/keep-focus";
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

/** All that stand on the page, the latest last. */
const popups = new Set<PokerWidgetsPopupComponent>();
/** What is inert because of them. */
let covered: readonly Element[] = [];
/** The widget beneath may be drawn anew. */
const observer = new MutationObserver(coverLayers);

/**
 * What a popup covers can be pressed neither by key nor by screen reader. All is reckoned from what stands on the page
 * now: whichever popup goes first, and however, nothing stays inert without one.
 */
function coverLayers(): void {
  const before = covered;
  covered = [...popups].flatMap((popup) => popup.getCovered());
  for (const layer of new Set([...before, ...covered])) {
    layer.toggleAttribute("inert", covered.includes(layer));
  }
  // What has just been drawn may have taken the keyboard.
  if (!canFocus(document.activeElement)) {
    findHeir()?.focus({ preventScroll: true });
  }
}

const canFocus = (element?: Element | null) => element?.isConnected && !element.closest("[inert]");

/** Who had the keyboard before, or else the latest popup. */
const findHeir = (former?: HTMLElement | null) =>
  [...[...popups].map((popup) => popup.getFrame()), former].filter(canFocus).at(-1);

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
  private readonly focusedBefore = document.activeElement as HTMLElement | null;
  private lastTap?: MouseEvent;

  override componentDidMount(): void {
    const frame = this.getFrame();
    const content = frame?.closest(".poker-widget-content");
    frame?.setAttribute("role", "dialog");
    frame?.addEventListener("keydown", this.onKeyDown);
    frame?.addEventListener("mousedown", this.onMouseDown);
    ignoreHastyTaps();
    popups.add(this);
    if (content) {
      observer.observe(content, { childList: true });
    }
    coverLayers();
    if (!frame?.contains(document.activeElement)) {
      frame?.focus({ preventScroll: true });
    }
  }

  override componentWillUnmount(): void {
    const { focusedBefore, lastTap } = this;
    const frame = this.getFrame();
    popups.delete(this);
    // Before the keyboard goes back there.
    coverLayers();
    if (frame?.contains(document.activeElement)) {
      // It may have gone meanwhile, but somebody has to hear the next key.
      const heir =
        findHeir(focusedBefore === document.body ? null : focusedBefore) ??
        frame.parentElement?.closest<HTMLElement>("[tabindex]");
      if (heir) {
        returnFocus(heir, document.activeElement instanceof HTMLIFrameElement);
      }
    }
    ignoreSecondTap(lastTap, this.getParam("isTouchScreen"));
  }

  getFrame(): HTMLElement | null | undefined {
    return this.panelRef.current?.getNode();
  }

  /** What comes before it in its widget. Beside a box the widget can be used. */
  getCovered(): Element[] {
    const { modal, variant } = this.props;
    const layer = this.getFrame()?.closest(".poker-widget-content > *");
    const layers = [...(layer?.parentElement?.children ?? [])];
    return layer && (modal || variant === "fullscreen") ? layers.slice(0, layers.indexOf(layer)) : [];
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
