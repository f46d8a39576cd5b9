/*
 * Shows the select in its forms: long lists, search, free text, several choices, disabled rows,
 * language selectors, the system's own list and a bare popup. The selects read their choice from
 * flags on the rows, so the chosen value lives in a holder and the rows are marked afresh whenever
 * it changes. The country and game rows are built once and shared, and marking them works on
 * copies.
 */
import { selects } from "../../../src/ui/controls/select";
import type { SelectRow } from "../../../src/ui/controls/select/select-items";
import { control, Held, type Section } from "../section";

/** The countries of the world, as the browser names them. */
const names = new Intl.DisplayNames(["en"], { type: "region" });
/**
 * Serves for both letters of a region code.
 */
const letters = [..."ABCDEFGHIJKLMNOPQRSTUVWXYZ"];
/**
 * Tries all 26 * 26 = 676 pairs of letters. For a pair without a name the browser returns the code
 * itself, so "AA" is dropped because text and key are equal, while "MT" becomes "Malta" and stays.
 * The expression removes entries that have a name but are no countries, such as the Eurozone.
 * Sorting comes before the cut, so that anything beyond 250 is lost from the end of the alphabet
 * and not from the middle.
 */
const countries: SelectRow[] = letters
  .flatMap((first) => letters.map((second) => first + second))
  .map((code) => ({ key: code, value: code, text: names.of(code) ?? code }))
  .filter(
    ({ key, text }) => text !== key && !/^(?:Unknown|Pseudo|Outlying|United Nations|Eurozone|European)/.test(text),
  )
  .sort((a, b) => a.text.localeCompare(b.text))
  .slice(0, 250);

/**
 * The values start at -1: "All games" is -1, "Hold'em" is 0 and "Short Deck" is 4. One of the
 * values is therefore 0, which a test for truth would take for no choice.
 */
const games: SelectRow[] = ["All games", "Hold'em", "Omaha", "Stud", "Draw", "Short Deck"].map((text, index) => ({
  key: index - 1,
  value: index - 1,
  text,
}));

/**
 * Hebrew is among them to try a label that runs from right to left.
 */
const languages = [
  { value: "en", label: "English" },
  { value: "es", label: "Español" },
  { value: "he", label: "עברית" },
  { value: "tr", label: "Türkçe" },
];

/**
 * Returns new rows and leaves the shared ones alone. Values are compared without conversion: 1
 * marks "Omaha", but "1" would mark nothing. A value that no row has, such as undefined, leaves
 * all rows unselected.
 */
const choose = (items: readonly SelectRow[], ...values: unknown[]) =>
  items.map((item) => ({ ...item, selected: values.includes(item.value) }));

export default {
  controls: [selects],
  examples: {
    "250 countries": () => {
      // The held value is a region code, and "MT" selects Malta at the start. The setter serves
      // directly as the handler, so the picked value replaces the old one.
      const Select = control("SELECT");
      return (
        <Held initial={"MT" as unknown}>
          {(country, change) => (
            <Select
              items={choose(countries, country)}
              maxColumnItems={-1}
              useCheckbox={false}
              tabIndex={0}
              onItemSelect={change}
            />
          )}
        </Held>
      );
    },
    "With a search": () => {
      // Starts with undefined, so no country is marked. The first item is a plain string among row
      // objects.
      const Select = control("SELECT");
      return (
        <Held initial={undefined as unknown}>
          {(country, change) => (
            <Select
              items={["", ...choose(countries, country)]}
              maxColumnItems={-1}
              popupUseTargetWidth
              useCheckbox={false}
              useSearch
              placeholder="Country"
              emptyFindText="Nothing found"
              onItemSelect={change}
            />
          )}
        </Held>
      );
    },
    "Suggestions for a free text": () => {
      // Picking a bank and typing write to the same value, so a text that is not in the list is
      // kept too. A row is marked on an exact match alone: "Beta Bank" marks one, "beta" none.
      const Select = control("SELECT");
      const banks = ["Alpha Bank", "Beta Bank", "Bank of Gamma", "Delta Savings"];
      return (
        <Held initial="">
          {(bank, change) => (
            <Select
              items={banks.map((text) => ({ key: text, value: text, text, selected: text === bank }))}
              value={bank}
              popupUseTargetWidth
              useCheckbox={false}
              useSearch
              placeholder="Bank"
              emptyFindText="Nothing found"
              onItemSelect={(value) => change(value as string)}
              onTextChange={change}
            />
          )}
        </Held>
      );
    },
    "Several at once, in columns": () => {
      // The handler receives one value per pick, and the list is kept here: a value already chosen
      // is taken out, another is appended. From [-1], picking 1 gives [-1, 1], and picking -1
      // after that leaves [1].
      const Select = control("SELECT");
      return (
        <Held initial={[-1] as unknown[]}>
          {(chosen, change) => (
            <Select
              items={choose(games, ...chosen)}
              multiSelect
              maxColumnItems={4}
              popupTitle="Games"
              defaultValue={[-1]}
              checkSelectDefaultValue
              onItemSelect={(value) =>
                change(chosen.includes(value) ? chosen.filter((other) => other !== value) : [...chosen, value])
              }
            />
          )}
        </Held>
      );
    },
    "One of a few": () => {
      const Select = control("SELECT");
      // Disables "Stud", whose value is 2, on copies, as the other selects of this page use the
      // same games.
      const items = games.map((item) => ({ ...item, disabled: item.value === 2 }));
      // The first select can be changed, the second is fixed on "Omaha" and disabled, and the
      // third has no marked row and shows its own button text with an icon.
      return (
        <div class="row">
          <Held initial={0 as unknown}>
            {(game, change) => <Select items={choose(items, game)} onItemSelect={change} />}
          </Held>
          <Select items={choose(games, 1)} disabled />
          <Select items={games} buttonText="Filter" icon="filter" iconColor="white" useIcon useArrow={false} />
        </div>
      );
    },
    "Spelled out": () => {
      // The same rows and handler as in the ordinary select; just the variant differs.
      const Select = control("SELECT");
      return (
        <Held initial={0 as unknown}>
          {(game, change) => <Select variant="expanded" items={choose(games, game)} onItemSelect={change} />}
        </Held>
      );
    },
    Languages: () => {
      // The three selectors share one value, so a choice in one of them must appear in the others,
      // whether as icon, text or short text.
      const LanguageSelector = control("LANGUAGE_SELECTOR_CONTAINER");
      return (
        <Held initial="en">
          {(locale, change) => (
            <div class="row">
              <LanguageSelector localeList={languages} value={locale} onSelectHandler={change} />
              <LanguageSelector localeList={languages} value={locale} onSelectHandler={change} useText />
              <LanguageSelector localeList={languages} value={locale} onSelectHandler={change} useText shortText />
            </div>
          )}
        </Held>
      );
    },
    "The system's own list": () => {
      // This handler gets a DOM event and not the value, so the choice is read from the target.
      const SelectBox = control("SelectBox");
      // Both fields are given a constant "EUR": one is disabled, the other accepts a choice but
      // merely logs it, which shows how the field behaves when its owner keeps the old value.
      const SelectField = control("SelectField");
      const currencies = ["", "EUR", "USD", "GBP"];
      return (
        <Held initial="">
          {(currency, change) => (
            <div class="row">
              <SelectBox
                items={currencies}
                value={currency}
                placeholder="Currency"
                onChange={({ target }) => change((target as HTMLSelectElement).value)}
              />
              <SelectField items={currencies} value="EUR" disable />
              <SelectField items={currencies} value="EUR" onChange={() => console.log("refused")}>
                Always euros
              </SelectField>
            </div>
          )}
        </Held>
      );
    },
    "A popup with an arrow": () => {
      // The held value is the button element itself, null while the popup is hidden, so it serves
      // both as the open state and as the place where the popup is anchored. A click stores
      // currentTarget, which is the button even when something inside it was hit; the next click
      // sets null again. The portal's target is looked up just while the popup is shown.
      const Portal = control("PortalComponent");
      const Popup = control("PopupComponent");
      return (
        <Held initial={null as Element | null}>
          {(target, change) => (
            <button type="button" onClick={(event) => change(target ? null : event.currentTarget)}>
              {target ? "Hide" : "Show"}
              {target && (
                <Portal target={document.querySelector(".portals")}>
                  <Popup className="Select__popup" target={target} place="top" offsetY={8} showArrow>
                    <p style="margin: 1em">Stands at its button</p>
                  </Popup>
                </Portal>
              )}
            </button>
          )}
        </Held>
      );
    },
  },
} satisfies Section;
