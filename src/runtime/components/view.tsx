import { type ComponentChildren, createElement, type HTMLAttributes, type Ref } from "preact";
import type { BlockType } from "../enums/block-type";

/** Props that only a native renderer understands. Callers hand the same props to `View` everywhere. */
const NATIVE_PROPS = new Set([
  "className",
  "children",
  "nativeProps",
  "nativeStyle",
  "onPressIn",
  "onPressOut",
  "onPress",
  "onLayout",
  "blockType",
]);

interface NativeProps {
  nativeProps?: object;
  nativeStyle?: object;
  onPressIn?: unknown;
  onPressOut?: unknown;
  onPress?: unknown;
  onLayout?: unknown;
  blockType?: BlockType;
}

export type ViewProps = Omit<HTMLAttributes<HTMLDivElement>, "ref" | "className"> &
  NativeProps & { className?: string; children?: ComponentChildren; ref?: Ref<HTMLDivElement> };

function pageProps(props: object & { className?: string }): Record<string, unknown> {
  const result: Record<string, unknown> = { class: props.className ?? "" };
  for (const name in props) {
    if (!NATIVE_PROPS.has(name)) {
      result[name] = props[name as keyof typeof props];
    }
  }
  return result;
}

/** The block that every component draws. */
export function View(props: ViewProps) {
  return createElement("div", pageProps(props), props.children);
}

export type TextProps = Omit<ViewProps, "ref"> & { webTag?: string; ref?: Ref<HTMLElement> };

/** A run of text: captions, labels, values, error lines. */
export function Text({ webTag = "div", ...props }: TextProps) {
  return createElement(webTag, pageProps(props), props.children);
}
