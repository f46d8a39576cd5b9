import type { ComponentType } from "../../../runtime/names/components";
import type { RootContainerFullProps } from "../../shared/root-containers";

export interface ListContainerProps extends RootContainerFullProps {}

/** What every container inside the list is drawn as, unless the theme says otherwise. */
export const listContainerProps = (type: ComponentType, baseClassName: string) => ({
  t: type,
  baseClassName,
  className: "",
  variant: "default",
  color: "dark",
});
