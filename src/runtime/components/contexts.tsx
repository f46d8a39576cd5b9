import { type Context, createContext, createElement, type FunctionComponent } from "preact";
import type { AnyComponent } from "../names/components";

/** The props that a theme gives to one child of a component, as a rule its colour and variant. */
export type ElementStyle = Readonly<Record<string, unknown>>;

/** A theme's styles: component type, then style key `v_<variant>_c_<colour>`, then child. */
export type ThemeTable = Readonly<
  Record<string, { readonly styles?: Readonly<Record<string, Readonly<Record<string, ElementStyle>>>> }>
>;

/** The applied look, without its table. */
export interface AppliedTheme {
  themeVariant?: string;
  themeColor?: string;
  /** Raised with each change of theme, so that everything below draws again. */
  themeVersion?: number;
}

export const ThemeContext = createContext<AppliedTheme & { theme: ThemeTable }>({ theme: {} });

/** The size of the widget's window in pixels. */
export interface CommonContextValue {
  width?: number;
  height?: number;
  orientation?: string;
}

export const CommonContext = createContext<CommonContextValue>({});

/** What the root of a widget tells every container below. A change of it draws all of them again. */
export interface RootContextValue {
  locale: string;
  renderStamp: number;
  /** The widget keeps the keyboard's focus inside: its components can be reached with the tab key. */
  activeFocusTrap?: boolean;
  /** How many widgets stand around: one inside the page's own widget, more where that one draws others. */
  depth?: number;
}

export const RootContext = createContext<RootContextValue>({ locale: "", renderStamp: 0 });

export const FocusContext = createContext({ activeFocusTrap: false });

/** Makes a wrapper that hands a context's value to a component as props, over those that it is given. */
function withContext<V>(context: Context<V>, toProps: (value: V) => object) {
  return <C extends AnyComponent>(Component: C): C => {
    const Wrapper: FunctionComponent<object> = (props, value: V) =>
      createElement(Component, { ...props, ...toProps(value) });
    const { kind } = Component as { kind?: string };
    return Object.assign(Wrapper, { contextType: context, kind: kind ?? Component.name }) as unknown as C;
  };
}

export const withThemeContext = withContext(ThemeContext, ({ theme, ...themeContext }) => ({
  themeContext,
  themeObject: theme,
}));

export const withCommonContext = withContext(CommonContext, (commonContext) => ({ commonContext }));

export const withFocusContext = withContext(FocusContext, ({ activeFocusTrap }) => ({ activeFocusTrap }));
