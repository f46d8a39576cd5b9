import { inject, onTestFinished, vi } from "vitest";
import { WebApiWorld } from "../playground/web-api/client";
import { PokerWidgetClientController } from "../src/launcher/session/client-controller";
import { Facade } from "../src/runtime/facade/facade";
import type { ModelName, ModelOf } from "../src/runtime/names/registry";
import { launchPage } from "./launch-page";

/** A model of the scope of all widgets. */
export const getModel = <N extends ModelName>(name: N) =>
  Facade.instance().getModel(`PokerWidgets--${name}`) as ModelOf<N>;

/** Sends a notification to the scope of all widgets. */
export const notify = (name: string, data?: unknown) =>
  Facade.instance().sendNotification(`PokerWidgets--${name}`, data);

/** Opens the page with a web API of its own and notes down what it tells of its requests: "…_SUCCESS" and "…_FAILED". */
export async function openSession(
  query = "",
  widgetType = "template",
  /** What is done to the web API before the page can ask it. */
  prepare?: (world: WebApiWorld) => Promise<void>,
) {
  const world = new WebApiWorld(inject("webApiUrl"));
  // On a busy machine the page would lose its patience before the web API is named.
  const patience = vi.spyOn(PokerWidgetClientController.prototype, "waitForWebApi").mockResolvedValue();
  onTestFinished(() => patience.mockRestore());
  const page = await launchPage(`widgetType=${widgetType}${query}`);
  await page.hear("on-rendered");
  await prepare?.(world);
  page.send("change-web-api-url", { webApiUrl: world.url });
  const told: string[] = [];
  const send = Facade.instance().sendNotification;
  vi.spyOn(Facade.instance(), "sendNotification").mockImplementation(function (this: Facade, name, ...rest) {
    if (/_(SUCCESS|FAILED)$/.test(name)) {
      told.push(name.replace("PokerWidgets--", ""));
    }
    return send.call(this, name, ...rest);
  });
  return {
    ...page,
    world,
    told,
    alerts: () => page.sent.filter((command) => command.startsWith("poker://alert")),
  };
}
