/*
 * Mounts one template widget, has its root drawn again a hundred times, and compares the
 * registries' names and the listener calls before and after. The baseline is taken once the
 * context menu and the theme parser have arrived, since their late names would otherwise look like
 * leftovers. At the end the tree is unmounted, and no name of the entry may remain.
 */
import { render } from "preact";
import { expect, test, vi } from "vitest";
import { launchPage } from "../../../tests/launch-page";
import { Facade } from "../../runtime/facade/facade";

const ENTRY = "PokerWidgets--template--0";

test("a widget that comes and goes a hundred times leaves nothing behind", async () => {
  const { root, sent, hear } = await launchPage("widgetType=template");
  await hear("on-rendered");
  // The operator's own default, since the client has sent no props.
  expect(Facade.instance().getModel(`${ENTRY}--WIDGET_ROOT_MODEL`)).toMatchObject({
    _data: { templateExampleParam: 7 },
  });
  // It comes after the first picture, and again after each other one.
  await vi.waitFor(() => expect(root.querySelector(".poker-widget-context-menu")).toBeTruthy());
  const facade = Facade.instance();
  // So do services that few widgets need.
  await vi.waitFor(() => expect(facade.getParam("themeParser")).toBeTruthy());

  const params = facade.getParamsManager();
  const registries = [facade.getControllers(), facade.getModels(), facade.getCommands(), params.values, params.aliases];
  const names = () => registries.flatMap((registry) => [...registry.keys()]).sort();
  const before = names();
  // Models outside the entry outlive it, so a listener left on one of them would stay.
  const sources = [...facade.getModels().values()].filter((model) => !model.getType().startsWith(ENTRY));
  const added = [
    vi.spyOn(facade, "addNotificationListener"),
    ...sources.map((model) => vi.spyOn(model, "addListener")),
  ];
  const removed = [
    vi.spyOn(facade, "removeNotificationListener"),
    ...sources.map((model) => vi.spyOn(model, "removeListener")),
  ];
  const count = (spies: typeof added | typeof removed) => spies.map((spy) => spy.mock.calls.length);

  for (let i = 0; i < 100; i++) {
    facade.sendNotification("RENDER_ROOT");
    // Even rounds go straight on to the next one, so two requests can come before a drawing.
    if (i % 2) {
      // Once in a while there is time to draw.
      await new Promise((resolve) => setTimeout(resolve));
    }
  }
  expect(names()).toEqual(before);
  await vi.waitFor(() => expect(count(removed)).toEqual(count(added)));
  // Index 0 is the facade. Without this, equal counts of zero would pass, too.
  expect(count(added)[0]).toBeGreaterThan(100);

  render(null, root);
  expect(names().filter((name) => name.startsWith(ENTRY))).toEqual([]);
  expect(sent.filter((command) => command.startsWith("poker://alert"))).toEqual([]);
});
