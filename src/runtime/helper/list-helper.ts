import { PageHelper } from "./page-helper";

/** The value that stands for all others in a selection. */
const ALL = -1;

/** Lists and selections. */
export class ListHelper extends PageHelper {
  /** Sorts the list itself: numbers by value, texts by the codes of their characters. */
  sortByKey<T>(list: T[], key: keyof T): T[] {
    return list.sort((a, b) => Number(a[key] > b[key]) - Number(a[key] < b[key]));
  }

  /**
   * The selection after a click on one of the values, of which -1 is "all": it comes with the last value that is added
   * and goes with the first one that is taken away. A selection without it is changed in place.
   */
  multiSelectLogic<T extends string | number>(selection: T[], clicked: T, values: readonly T[]): T[] {
    if ((selection as unknown[]).includes(ALL)) {
      return clicked === ALL ? [] : values.filter((value) => value !== ALL && value !== clicked).sort();
    }
    const index = selection.indexOf(clicked);
    if (index < 0) {
      selection.push(clicked);
    } else {
      selection.splice(index, 1);
    }
    return (selection.length === values.length - 1 ? [...values] : selection).sort();
  }

  /** The names of the lists in which not everything is selected. */
  findListsWithoutAny(lists: object, { excludeEmpty = true } = {}): string[] {
    return Object.entries(lists)
      .filter(([, list]) => !Array.isArray(list) || !(list.includes(ALL) || (excludeEmpty && list.length === 0)))
      .map(([name]) => name);
  }

  createTaskOperation<T, O, D>(task: T, operationType: O, data: D): { task: T; operationType: O; data: D } {
    return { task, operationType, data };
  }
}
