/*
 * Bundles the menu item with its sheet; it needs the set of buttons.
 */
import type { ControlSet } from "../control-set";
import { buttons } from ".";
import { MenuItem } from "./menu-item";
import styles from "./menu-items.scss?inline";

export const menuItems: ControlSet = { needs: [buttons], params: { MenuItem }, styles: { "menu-items": styles } };
