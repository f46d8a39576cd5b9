import { operator } from "#operator";
import { withCommonContext, withThemeContext } from "../../runtime/components/contexts";
import { LocaleCode } from "../../runtime/enums/locale-code";
import { lazy } from "../../runtime/facade/params-manager";
import { MobileDetect, OSType } from "../../runtime/mobile-detect";
import type { Components } from "../../runtime/names/components";
import type { Params } from "../../runtime/names/params";
import { PokerWidgetType } from "../../runtime/names/widget-types";
import { ErrorBoundaryContainer } from "../../ui/controls/error-boundary-container";
import { Icon } from "../../ui/controls/icon";
import { Panel } from "../../ui/controls/panel";
import { PortalComponent } from "../../ui/controls/portal-component";
import { WrapperComponent } from "../../ui/controls/wrapper-component";
import { WidgetProvider } from "../../ui/screens/widget-provider";
import { ParamParser } from "../params/param-parser";
import { CacheHelper } from "../util/cache-helper";
import { Store } from "../util/store";

/**
 * The params that the whole runtime reads, as they are when nobody says otherwise. Everything is registered as a
 * default: the page's address, the operator and the native client win.
 */

/** They stand alone on their page, but have no program. */
const EMPTY_WIDGETS: readonly string[] = [PokerWidgetType.WT_REGISTRATION, PokerWidgetType.WT_LOGIN];

export function firstParams(permanentWidgets: readonly string[]) {
  return {
    pokerWidgetScopeName: "PokerWidgets",
    loadCasinoWebPImages: false,
    allowSendNotificationLanguageForRegistration: true,
    WIDGET_PROVIDER: withThemeContext(withCommonContext(WidgetProvider)),
    widgetsWithoutEntry: [...EMPTY_WIDGETS, ...permanentWidgets],
    isOldWidgetsDesign: true,
  } satisfies Partial<Params & Components>;
}

export function deviceParams() {
  const deviceDetector = new MobileDetect();
  return {
    deviceDetector,
    isIOS: deviceDetector.os() === "iOS",
    designType: "WEB",
    cacheHelper: new CacheHelper(),
  } satisfies Partial<Params>;
}

export function settingParams(isDesktop: boolean) {
  // A Windows machine with a touch screen has a mouse too, and touch handling would take it away.
  const isTouchScreen = navigator.maxTouchPoints > 0 && !(isDesktop && /Windows/.test(navigator.userAgent));
  return {
    mainClassName: "",
    clientId: "quillfen",
    appVersion: "9.8.1",
    revision: "74c23cd",
    revisionExt: "74c23cd",
    widgetType: "",
    widgetKey: "0",
    isTouchScreen,
    isMultiTouch: isTouchScreen && navigator.maxTouchPoints > 1,
    longTapDelay: 0.5,
    store: lazy(() => new Store()),
    maxFileSize: operator.settings.maxFileSize ?? 10_000_000,
    maxSizeAvatarImage: 500,
    throttleModelChangesDelay: 50,
    useNativeDatePicker: false,
    showIconInsteadOfNameInFileInput: true,
    backLocationHash: "back",
    minAgeToPlay: 18,
    OSTypeEnum: lazy(() => new OSType()),
    isDesktop,
    twitterShareUrlTemplate: "https://twitter.com/share?text={title}&url={url}",
    facebookShareUrlTemplate: "https://www.facebook.com/sharer/sharer.php?u={url}&p[title]={title}",
    telegramShareUrlTemplate: "https://t.me/share/url?url={url}&text={title}",
    whatsAppShareUrlTemplate: "whatsapp://send?text={url}",
    defaultScrollOptions: scrollOptions(false),
    hotKeysEnabled: true,
    buttonKeyMap: { clickButton: ["enter", "space"] },
    checkboxKeyMap: { toggleCheckBox: "space" },
    sliderKeyMap: { lessSlider: ["left", "down", "-"], moreSlider: ["right", "up", "+"] },
    popupKeyMap: { okPopup: "enter", closePopup: "esc" },
    navigationKeyMap: { prev: ["left", "top"], next: ["right", "bottom"], select: ["enter", "space"], close: "esc" },
    paramParser: lazy(() => new ParamParser()),
    pokerWidgetTypeEnum: new PokerWidgetType(),
    localeCodeEnum: lazy(() => new LocaleCode()),
  } satisfies Partial<Params>;
}

export function componentParams() {
  return {
    Panel,
    PortalComponent,
    WrapperComponent,
    ERROR_BOUNDARY_CONTAINER: withThemeContext(withCommonContext(ErrorBoundaryContainer)),
    ICON: withThemeContext(Icon),
  } satisfies Partial<Components>;
}

/** How scrolling areas take input. Fingers scroll on phones and tablets, elsewhere the mouse drags. */
export function scrollOptions(touch: boolean) {
  return {
    preventDefault: false,
    preventDefaultException: { className: /\bscroll-prevent-default\b/, tagName: /^(INPUT|TEXTAREA|BUTTON|SELECT)$/i },
    mouseWheel: true,
    disableMouse: false,
    disableTouch: !touch,
    click: !touch,
    tap: false,
    scrollbars: true,
    fadeScrollbars: true,
    resizeScrollbars: true,
    shrinkScrollbars: "scale",
    firstShow: true,
    keyBindings: { pageUp: 33, pageDown: 34, end: 35, home: 36, left: 37, up: 38, right: 39, down: 40 },
  };
}

/** Keys by the name of what they do. */
type KeyMap = Record<string, string | string[]>;

declare module "../../runtime/names/params" {
  interface Params {
    /** The operator's id: part of every request of the web API. */
    clientId: string;
    /** The name of the operator's look; the client id unless it has one of its own. */
    skin: string;
    appVersion: string;
    revision: string;
    /** The revision as the error overlay shows it. */
    revisionExt: string;
    /** The widget that the page was opened for. */
    widgetType: string;
    widgetKey: string;
    /** The types of widget that stand alone on their page. */
    widgetsWithoutEntry: string[];
    pokerWidgetTypeEnum: PokerWidgetType;
    localeCodeEnum: LocaleCode;
    OSTypeEnum: OSType;
    deviceDetector: MobileDetect;
    /** Whether casino pictures may come as WebP. */
    loadCasinoWebPImages: boolean;
    /** Whether registration tells the language for messages to the player. */
    allowSendNotificationLanguageForRegistration: boolean;
    isMultiTouch: boolean;
    /** The largest file, in bytes, that a player may send. */
    maxFileSize: number;
    /** The longer side, in pixels, of a cropped avatar. */
    maxSizeAvatarImage: number;
    /** Date fields open the system's own picker. */
    useNativeDatePicker: boolean;
    showIconInsteadOfNameInFileInput: boolean;
    /** The hash of the address by which a game's frame says that the player went back. */
    backLocationHash: string;
    minAgeToPlay: number;
    /** Addresses for sharing, with the placeholders "{url}" and "{title}". */
    twitterShareUrlTemplate: string;
    facebookShareUrlTemplate: string;
    telegramShareUrlTemplate: string;
    whatsAppShareUrlTemplate: string;
    defaultScrollOptions: ReturnType<typeof scrollOptions>;
    buttonKeyMap: KeyMap;
    checkboxKeyMap: KeyMap;
    sliderKeyMap: KeyMap;
    popupKeyMap: KeyMap;
    navigationKeyMap: KeyMap;
  }
}
