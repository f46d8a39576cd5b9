import type { ComponentChildren } from "preact";
import { BaseComponent } from "../../runtime/components/base-component";

export interface WrapperComponentProps {
  onMounted?: () => void;
  children?: ComponentChildren;
}

/** Draws its children as they are and tells when they are on the page. */
export class WrapperComponent extends BaseComponent<WrapperComponentProps> {
  override componentDidMount(): void {
    this.props.onMounted?.();
  }

  override render() {
    return this.props.children;
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    WrapperComponent: typeof WrapperComponent;
  }
}
