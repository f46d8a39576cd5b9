/*
 * Tries the select field in a real browser, on the native select element that it draws.
 * Registering the selects control set has to bring SelectField along, since that comes from
 * selectFields, which the set needs. The first test compares options and selection over a table of
 * props, the second makes a choice as a user would.
 */
import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { createTestPage } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { registerControls } from "../control-set";
import { selects } from ".";
import type { SelectBoxProps } from "./select-box";
import type { SelectField } from "./select-field";

const page = createTestPage();

beforeEach(() => {
  registerControls(selects);
});

function show(props: SelectBoxProps): HTMLSelectElement {
  const Field = Facade.instance().getParam("SelectField") as typeof SelectField;
  render(<Field {...props} />, page);
  return page.querySelector("select") as HTMLSelectElement;
}

test("what can be chosen, and what is shown as chosen", () => {
  const places = [
    { id: 1, name: "Malta" },
    { id: 2, name: "Cyprus" },
  ];
  const formatted: SelectBoxProps = {
    items: places,
    // The ids are numbers while an option's value is text, so the "1" below has to find the item
    // with id 1.
    formatItemValue: ({ id }) => id,
    formatItemText: ({ name }) => name,
    isDisabledItem: ({ id }) => id === 2,
  };
  // Options are written as value:text. Without a value the placeholder takes the place of the
  // empty item; with one, both are listed. With neither a value nor an empty item nothing is
  // selected, so the shown text is undefined.
  const cases: Array<[props: SelectBoxProps, options: string[], shown: string | undefined]> = [
    [{ items: ["", "EUR"], value: "EUR" }, [":", "EUR:EUR"], "EUR"],
    [{ items: ["", "EUR"], placeholder: "Currency" }, [":Currency", "EUR:EUR"], "Currency"],
    [{ items: ["", "EUR"], placeholder: "Currency", value: "EUR" }, [":Currency", ":", "EUR:EUR"], "EUR"],
    [{ items: ["EUR"] }, ["EUR:EUR"], undefined],
    [{ ...formatted, value: "1" }, ["1:Malta", "2:Cyprus"], "Malta"],
  ];
  for (const [props, expected, shown] of cases) {
    const { options, selectedOptions, classList } = show(props);
    expect([...options].map(({ value, text }) => `${value}:${text}`)).toEqual(expected);
    // The class no-selected goes by the value in the props, not by what the browser shows: a
    // visible placeholder still counts as nothing selected.
    expect([selectedOptions[0]?.text, classList.contains("no-selected")]).toEqual([shown, !props.value]);
    // Unmounted after each row, so that the next starts with a new element and no selection left
    // from this one.
    render(null, page);
  }
  const [malta, cyprus] = show(formatted).options;
  expect([malta?.disabled, cyprus?.disabled]).toEqual([false, true]);
});

test("the owner hears of a choice; one that it refuses does not stay", async () => {
  const heard: string[] = [];
  const props = { items: ["EUR", "USD"], value: "EUR" };
  const onChange = ({ target }: Event) => {
    heard.push((target as HTMLSelectElement).value);
  };
  const select = show({ ...props, onChange });
  await userEvent.selectOptions(select, "USD");
  expect(heard).toEqual(["USD"]);
  // The owner heard "USD" but still passes "EUR", so the element has to go back. That need not
  // happen at once, hence the wait.
  await vi.waitFor(() => expect(select.value).toBe("EUR"));

  // This time the owner accepts, by passing the new value, and the choice stays.
  show({ ...props, value: "USD", onChange });
  expect(select.value).toBe("USD");
  expect(show({ ...props, onChange, disable: true }).disabled).toBe(true);
});
