import { render } from "preact";
import { expect, onTestFinished, vi } from "vitest";
import { modules as pageModules } from "../../modules";
import { Facade } from "../../runtime/facade/facade";
import type { PokerWidgetPeriodicController } from "../core/poker-widget-periodic-controller";
import type { PageModules } from "../start/page-modules";
import { PokerWidgetLauncher } from "../start/poker-widget-launcher";

export interface OpenPage {
  /** The element that the widget is drawn into. */
  root: HTMLElement;
  /** The commands that the native client has got. */
  sent: string[];
  /** Waits for a command that begins so. A cold build tool takes its time to hand out modules. */
  hear(command: string): Promise<void>;
  /** Says something to the page, as the native client. */
  send(type: string, data?: unknown): void;
}

/**
 * Opens the page within a test, as a native client does: with a query and a host object. Some of the program's modules
 * can be replaced. It returns when the client can talk to the page and may still configure it at once. The page goes
 * with the test.
 */
export async function openPage(query: string, modules: Partial<PageModules> = {}): Promise<OpenPage> {
  const address = location.href;
  const sent: string[] = [];
  const root = document.createElement("div");
  root.id = "rootUI";
  root.textContent = "spinner";
  document.body.append(root);
  history.replaceState(null, "", `?${query}`);
  globalThis.PokerInterface = { sendPokerCommand: (command) => sent.push(command) };

  new PokerWidgetLauncher({ ...pageModules, ...modules });
  onTestFinished(async () => {
    // A test that needed only the beginning leaves a start that goes on.
    await new Promise((resolve) => setTimeout(resolve));
    const clock = Facade.instance().getController("PokerWidgets--POKER_WIDGET_PERIODIC_CONTROLLER");
    (clock as PokerWidgetPeriodicController | undefined)?.stopPeriodic();
    render(null, root);
    root.remove();
    history.replaceState(null, "", address);
    globalThis.PokerInterface = undefined;
  });
  await new Promise((resolve) => setTimeout(resolve));
  return {
    root,
    sent,
    hear: (command) =>
      vi.waitFor(() => expect(sent.some((address) => address.startsWith(`poker://${command}`))).toBe(true), 10_000),
    send: (type, data) => globalThis.pokerWidgets.send?.(type, data),
  };
}
