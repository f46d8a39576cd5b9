import type { ControlSet } from "../control-set";
import { buttons } from ".";
import { MenuItem } from "./menu-item";

export const menuItems: ControlSet = { needs: [buttons], params: { MenuItem } };
