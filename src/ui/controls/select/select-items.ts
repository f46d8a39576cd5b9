import { isValidElement, type VNode } from "preact";
import { toSearchText } from "../../../runtime/text/search";

/** A choice of the list. */
export interface SelectRow {
  key?: string | number;
  /** What the owner hears when the row is chosen. */
  value?: unknown;
  text?: string;
  selected?: boolean;
  disabled?: boolean;
  icon?: string;
  iconClassName?: string;
  imageUrl?: string;
  imageClassName?: string;
  useText?: boolean;
  useIcon?: boolean;
  useImage?: boolean;
  useCheckbox?: boolean;
}

/** Texts and elements stand between the choices as they are. */
export type SelectItem = SelectRow | VNode | string;

export function isRow(item: SelectItem | undefined): item is SelectRow {
  return typeof item === "object" && !isValidElement(item);
}

/** The items that a search leaves; a row that says so when it finds none. */
export function filterItems(
  items: readonly SelectItem[],
  search: string,
  fromBeginning: boolean,
  emptyText: string,
): readonly SelectItem[] {
  const wanted = toSearchText(search);
  const matches = ({ text = "" }: SelectRow) => {
    const index = toSearchText(text).indexOf(wanted);
    return fromBeginning ? index === 0 : index >= 0;
  };
  const found = items.filter((item) => !isRow(item) || matches(item));
  if (found.length < items.length && !found.some(isRow)) {
    // It is no choice: a tap on it must not wipe out what the player has typed or chosen.
    return [...found, { key: "empty", text: emptyText, disabled: true, useCheckbox: false }];
  }
  return found;
}

/** The row that reads as the search does, else the first one that begins so, else the first one. */
export function findBest(items: readonly SelectItem[], search: string): SelectRow | undefined {
  const wanted = toSearchText(search);
  const rows = items.filter(isRow).filter(({ disabled }) => !disabled);
  const find = (fits: (text: string) => boolean) => rows.find(({ text = "" }) => fits(toSearchText(text)));
  return wanted ? (find((text) => text === wanted) ?? find((text) => text.startsWith(wanted)) ?? rows[0]) : undefined;
}

/** The row that reads as the search does. */
export function findSame(items: readonly SelectItem[], search: string): SelectRow | undefined {
  const row = findBest(items, search);
  return row && toSearchText(row.text) === toSearchText(search) ? row : undefined;
}
