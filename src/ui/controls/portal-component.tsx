import { type ComponentChildren, createPortal } from "preact";
import { BaseComponent } from "../../runtime/components/base-component";

export interface PortalComponentProps {
  /** Where on the page the children are drawn; nowhere without one. */
  target?: Element | null;
  children?: ComponentChildren;
}

/** Shows something outside the box of its owner, such as a tooltip or the list of a select. */
export class PortalComponent extends BaseComponent<PortalComponentProps> {
  override render() {
    const { target, children } = this.props;
    return target ? createPortal(children, target) : null;
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    PortalComponent: typeof PortalComponent;
  }
}
