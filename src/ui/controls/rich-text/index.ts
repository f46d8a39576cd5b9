/*
 * Offers the editable panel and its inlined stylesheet as one control set.
 */
import type { ControlSet } from "../control-set";
import { EditablePanel } from "./editable-panel";
import styles from "./rich-text.scss?inline";

export const richText: ControlSet = {
  params: { EditablePanel },
  styles: { "rich-text": styles },
};
