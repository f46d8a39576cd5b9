/*
 * Wraps the inner slider and turns look settings such as variant, colour and orientation into
 * class names. On render, the props pass through `getInnerProps`, which adds the derived classes,
 * and the result goes to whatever component `getComponent("Slider")` returns.
 */
import clsx from "clsx";
import type { Ref } from "preact";
import { BaseContainer } from "../../../runtime/components/base-container";
import type { Slider, SliderProps } from "./slider";

export interface SliderContainerProps
  extends Omit<
    SliderProps,
    | "handleClassName"
    | "barClassName"
    | "contentClassName"
    | "valuePositionTransformArray"
    | "customCalculateHandleStyle"
    | "componentRef"
    | "bgComponent"
    | "children"
  > {
  sliderRef?: Ref<Slider>;
}

/** The slider in the look that the theme gives it. */
export class SliderContainer extends BaseContainer<SliderContainerProps> {
  static readonly defaultProps = {
    t: "SLIDER",
    baseClassName: "Slider",
    className: "",
    variant: "default",
    color: "dark",
    orientation: "horizontal",
    invert: false,
    withBars: true,
  } as const;

  /**
   * With the defaults this gives `Slider_v_default Slider_c_dark Slider_o_horizontal`; `invert` is
   * added as a plain class when true.
   */
  getClassName(): string {
    const { baseClassName, className, variant, color, orientation, invert } = this.props;
    return clsx(
      `${baseClassName}_v_${variant}`,
      `${baseClassName}_c_${color}`,
      `${baseClassName}_o_${orientation}`,
      className,
      { invert },
    );
  }

  /**
   * The derived names come after the spread so that they win over the caller's `className`, which
   * `getClassName` has already merged in.
   */
  getInnerProps(): SliderProps {
    const { baseClassName } = this.props;
    return {
      ...this.props,
      className: this.getClassName(),
      handleClassName: `${baseClassName}__handle`,
      barClassName: `${baseClassName}__bar`,
      contentClassName: `${baseClassName}__content`,
    };
  }

  override render() {
    const Slider = this.getComponent("Slider");
    return <Slider ref={this.props.sliderRef} {...this.getInnerProps()} />;
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    SLIDER: typeof SliderContainer;
  }
}
