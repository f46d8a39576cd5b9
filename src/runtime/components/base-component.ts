import { Component, type ComponentChildren, createElement, type RenderableProps, type VNode } from "preact";
import { checkLookUp } from "../dev-hints";
import type { Listener } from "../facade/emitter";
import { Facade } from "../facade/facade";
import type { AnyComponent, Components, ComponentType } from "../names/components";
import { type RegistryAccess, withRegistry } from "../registry-access";
import { type AppliedTheme, type ElementStyle, RootContext, type RootContextValue, type ThemeTable } from "./contexts";

export interface ThemedProps {
  /** The applied look; comes from `withThemeContext`. */
  themeContext?: AppliedTheme | null;
  themeObject?: ThemeTable | null;
  /** The component's own variant and colour; empty means: as the theme says. */
  variant?: string;
  color?: string;
  /** The component's type: the first key of every look-up in the theme. */
  t?: ComponentType;
}

export interface ThemeStyleOptions {
  type?: string;
  variant?: string;
  color?: string;
  theme?: ThemeTable;
}

// The compiler cannot carry type parameters through a function that extends a class, so they are told here.
const ComponentWithRegistry = withRegistry(Component) as unknown as new <P, S>(
  props: P,
  context?: unknown,
) => Component<P, S> & RegistryAccess;

/** The root of all components: what they find by name, their texts and the looks of their children. */
export class BaseComponent<P = object, S = object> extends ComponentWithRegistry<P & ThemedProps, S> {
  static contextType = RootContext;

  declare context: RootContextValue;

  /** The component class registered under a name; one that draws nothing when there is none. */
  getComponent<N extends keyof Components>(name: N): Components[N] {
    if (import.meta.env.DEV) {
      checkLookUp(this, name, "", "Component");
    }
    return (Facade.instance().getParam(name) ?? BaseComponent) as Components[N];
  }

  createContainerByPrototype(name: keyof Components, props: object = {}, ...children: ComponentChildren[]): VNode {
    return createElement(this.getComponent(name) as AnyComponent, props, ...children);
  }

  /**
   * What the theme says of one child, to be spread into its props. A look-up that finds nothing gives a marker that
   * changes no look and tells in the child's props what was looked for.
   */
  getThemeStyle(child: string, options: ThemeStyleOptions = {}): ElementStyle {
    const props = this.props as ThemedProps;
    const variant = options.variant || props.variant || props.themeContext?.themeVariant;
    const color = options.color || props.color || props.themeContext?.themeColor;
    const type = options.type ?? props.t ?? "NONE";
    const key = `v_${variant || "unknown"}_c_${color || "unknown"}`;
    const styles = variant && color ? (options.theme ?? props.themeObject)?.[type]?.styles?.[key] : undefined;
    return styles?.[child] ?? { themeKey: `${type}['${key}']['${child}'] !INVALID keys: ${key}` };
  }

  /** The address of a picture that the operator's build provides by key. */
  getImage(key: string): string | null {
    return this.getParam("resourceHelper")?.getAssetImage(key)?.src ?? null;
  }

  addNotificationListener(name: string, listener: Listener): void {
    Facade.instance().addNotificationListener(name, listener);
  }

  removeNotificationListener(name: string, listener: Listener): void {
    Facade.instance().removeNotificationListener(name, listener);
  }

  override render(
    _props?: RenderableProps<P & ThemedProps>,
    _state?: Readonly<S>,
    _context?: unknown,
  ): ComponentChildren {
    return null;
  }
}

declare module "../names/params" {
  interface Params {
    resourceHelper?: { getAssetImage(key: string): { src: string } | undefined };
  }
}
