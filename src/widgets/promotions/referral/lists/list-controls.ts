import type { ControlSet } from "../../../../ui/controls/control-set";
import { dates } from "../../../../ui/controls/dates";
import { formatters } from "../../../../ui/controls/formatters";
import { lists } from "../../../../ui/controls/lists";
import { selects } from "../../../../ui/controls/select";
import { paginators } from "../../../../ui/controls/tabs/paginators";
import { textFields } from "../../../../ui/controls/text-fields";
import { toggledContent } from "../../../../ui/controls/toggled-content";

/** What both lists are drawn with. */
export const listControls: readonly ControlSet[] = [
  formatters,
  lists,
  paginators,
  dates,
  selects,
  textFields,
  toggledContent,
];
