/*
 * Checks what LanguageSelectorContainer hands to SELECT, which is replaced here by a function that
 * keeps its props and draws nothing. Each test gives the selector props, or a settings model in
 * their place, and then plays the user by calling onItemSelect. Renders within a test go to the
 * same page, so a later show updates the mounted selector and what it remembers, such as having
 * asked for flags, stays.
 */
import { render } from "preact";
import { beforeEach, expect, test, vi } from "vitest";
import { createTestPage } from "../../../../tests/test-page";
import { Facade } from "../../../runtime/facade/facade";
import { BaseModel } from "../../../runtime/models/base-model";
import { LanguageSelectorContainer, type LanguageSelectorProps } from "./language-selector-container";
import type { SelectProps } from "./select-props";

const page = createTestPage();
let select: SelectProps | null = null;

beforeEach(() => {
  Facade.instance().registerParam("SELECT", (props: SelectProps) => {
    select = props;
  });
});

const english = { value: "en", label: "English" };
const spanish = { value: "es", label: "Español" };

function show(props: LanguageSelectorProps): SelectProps | null {
  // Cleared first, so that null afterwards means SELECT was not drawn this time, not that older
  // props were left over.
  select = null;
  render(<LanguageSelectorContainer {...props} />, page);
  return select;
}

test("a language is chosen among several, by its flag, its name or its code", () => {
  // No list, a list of one and a hidden selector all draw nothing: there has to be more than one
  // language to choose from.
  expect(show({})).toBe(null);
  expect(show({ localeList: [english] })).toBe(null);
  expect(show({ localeList: [english, spanish], visible: false })).toBe(null);
  const onSelectHandler = vi.fn();
  const props = show({ localeList: [english, spanish], value: "es", onSelectHandler });
  expect(props).toMatchObject({
    className: "LanguageSelectorContainer LanguageSelectorContainer_v_default LanguageSelectorContainer_c_dark",
    items: [
      { value: "en", text: "English", selected: false, icon: "flag_icon_gb", useIcon: true, useText: false },
      { value: "es", text: "Español", selected: true, icon: "flag_icon_es", useIcon: true, useText: false },
    ],
  });
  props?.onItemSelect?.("en");
  expect(onSelectHandler).toHaveBeenCalledWith("en");
  // "es-MX" is not offered, but it and "es" are the same language to toLanguage, so the row "es"
  // is selected and gives its flag.
  expect(show({ localeList: [english, spanish], value: "es-MX" })).toMatchObject({
    icon: "flag_icon_es",
    items: [{ selected: false }, { selected: true }],
  });
  // Neither code equals the other here, so the match rests on toLanguage bringing "el-GR" and "gr"
  // to the same language.
  const greek = { value: "el-GR", label: "Ελληνικά" };
  expect(show({ localeList: [english, greek], value: "gr" })?.items).toMatchObject([{}, { selected: true }]);
  const short = show({ localeList: [english, spanish], shortText: true });
  expect([short?.popupClassName, short?.items]).toMatchObject(["short", [{ text: "En" }, { text: "Es" }]]);
});

test("without an owner the player's settings know the languages and hear of the choice", () => {
  const facade = Facade.instance();
  const data = { localeList: [english, spanish], locale: "es" };
  facade.registerModel("SETTINGS_SCREEN_MODEL", new BaseModel("SETTINGS_SCREEN_MODEL", data));
  const heard = vi.fn();
  facade.addNotificationListener("CHANGE_SETTING", heard);
  // With no localeList among the props, models() asks for the settings model, whose locale "es"
  // also serves as the missing value.
  const props = show({});
  expect(props?.items).toMatchObject([{ selected: false }, { selected: true }]);
  props?.onItemSelect?.("en");
  expect(heard.mock.calls[0]?.[0]).toEqual({ key: "locale", value: "en", save: true });
});

test("languages have their texts when their flags do not arrive", async () => {
  const flagsNeeded = vi.fn();
  Facade.instance().addNotificationListener("FLAGS_NEEDED", flagsNeeded);
  expect(show({ localeList: [english, spanish] })).toMatchObject({ useIcon: true, useText: false });
  // The request goes out once per selector, however often it updates, because hasAsked is set
  // before it is sent.
  expect(flagsNeeded).toHaveBeenCalledTimes(1);
  flagsNeeded.mock.calls[0]?.[0].failed();
  // Preact renders after setState in a microtask, which was queued before this await and so runs
  // first.
  await Promise.resolve();
  // Reads the variable itself, since this render came from the state and not from show.
  expect(select).toMatchObject({ useIcon: false, useText: true, items: [{ useIcon: false, useText: true }, {}] });
});
