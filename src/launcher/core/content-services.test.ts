/*
 * Launches a real page, registers all content services on it and resolves each by name, so a
 * factory that yields nothing shows up here.
 */
import { expect, test } from "vitest";
import { launchPage } from "../../../tests/launch-page";
import { Facade } from "../../runtime/facade/facade";
import { registerContentServices } from "./content-services";

test("every service can be made once the page stands", async () => {
  const { hear } = await launchPage("widgetType=template");
  await hear("on-ready");
  registerContentServices("PokerWidgets");
  const names = [...Facade.instance().getParamsManager().getAllValues().keys()];
  // Picks by the ending of the name: "currencyFlagEnum" is checked, "userDataStore" and
  // "themeParser" are not.
  const services = names.filter((name) => /(WebService|DataParser|Formatter|Enum)$/.test(name));
  expect(services.map((name) => Facade.instance().getParam(name))).not.toContain(undefined);
  // An empty list would pass the check above, so a few plain and scoped names must be present.
  expect(services).toEqual(
    expect.arrayContaining(["dataFormatter", "paymentsDataParser", "PokerWidgets--tfaWebService"]),
  );
});
