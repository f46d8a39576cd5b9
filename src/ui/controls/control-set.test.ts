/*
 * Checks the development-time lookup from a control's name to its set, which importing the module
 * installs as a side effect.
 */
import { expect, test } from "vitest";
import { controlSets } from "../../runtime/dev-hints";
import "./control-set";

test("whoever has forgotten a set of controls reads its name", async () => {
  const names = ["SelectBox", "SELECT", "ScrollPanel", "TABLE", "WIDGETS_FORM_COMPONENT", "FILTERS", "TimeInput"];
  const sets = await Promise.all(names.map((name) => controlSets.find?.(name)));
  // The last name stands in no set.
  expect(sets).toEqual(["selectBoxes", "selects", "scrolling", "lists", "serverForms", "filters", undefined]);
});
