import type { NodeSource } from "../../../runtime/components/find-node";
import type { PanelProps } from "../panel";
import type { PopupPlacementOptions } from "./popup-placement";
import type { Select } from "./select";
import type { SelectItem } from "./select-items";

export interface SelectProps
  extends Pick<
      PanelProps,
      "style" | "autoFocus" | "tabIndex" | "activeFocusTrap" | "tooltip" | "tooltipPlace" | "onBlur" | "componentRef"
    >,
    Pick<
      PopupPlacementOptions,
      "place" | "targetAnchor" | "anchor" | "targetAnchorOther" | "anchorOther" | "switchPlace" | "allowFitInWindow"
    > {
  baseClassName?: string;
  className?: string;
  popupClassName?: string;
  /** The list's own look; the select's when left out. */
  popupVariant?: string;
  popupColor?: string;
  visible?: boolean;
  items?: readonly SelectItem[];
  /** The keys of the choice that a list begins with; -1 stands for a row "all". */
  defaultValue?: ReadonlyArray<string | number>;
  /** Marks the select while its choice is another one than that. */
  checkSelectDefaultValue?: boolean;
  /** Several rows can be chosen; the list stays open. */
  multiSelect?: boolean;
  disabled?: boolean;
  /** Opens the list at once. */
  autoExpand?: boolean;
  /** What the list stands at; the select itself when left out. */
  target?: NodeSource | "screen";
  popupUseTargetWidth?: boolean;
  popupTitle?: string;
  useScroll?: boolean;
  /** How many rows stand in one column; -1 for a single column however long. */
  maxColumnItems?: number;
  useText?: boolean;
  useIcon?: boolean;
  useImage?: boolean;
  useArrow?: boolean;
  /** Each row has a check box. */
  useCheckbox?: boolean;
  icon?: string;
  iconColor?: string;
  iconClassName?: string;
  imageUrl?: string;
  imageClassName?: string;
  /** Stands in place of what is chosen. */
  buttonText?: string;
  /** Each row tells its text once more in a tooltip. */
  useTooltip?: boolean;
  hideButtonIfPortalActive?: boolean;
  /** A field in place of the button, whose text the list is searched for. */
  useSearch?: boolean;
  /** The text of that field, for an owner that takes any. */
  value?: string;
  /** Shown until something is chosen or typed. */
  placeholder?: string;
  /** Shows no list before something is typed. */
  hidePortalFromEmptySearchField?: boolean;
  searchFromBeginning?: boolean;
  emptyFindText?: string;
  selectRef?: ((select: Select | null) => void) | null;
  onItemSelect?(value: unknown): void;
  onTextChange?: (text: string) => void;
  getContentText?: (content: { items: readonly SelectItem[] }) => string;
  onClose?: () => void;
}
