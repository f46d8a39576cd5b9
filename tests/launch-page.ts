import { render } from "preact";
import { expect, onTestFinished, vi } from "vitest";
import type { PokerWidgetPeriodicController } from "../src/launcher/core/periodic-controller";
import { QuillfenPokerWidgetLauncher } from "../src/launcher/start/brands";
import type { PageModules } from "../src/launcher/start/page-modules";
import { modules as pageModules } from "../src/modules";
import { Facade } from "../src/runtime/facade/facade";

export interface LaunchedPage {
  /** The element that the widget is drawn into. */
  root: HTMLElement;
  /** The commands that the native client has got. */
  sent: string[];
  /** Waits for a command that begins so. A cold build tool takes its time to hand out modules. */
  hear(command: string): Promise<void>;
  /** Says something to the page, as the native client. */
  send(type: string, data?: unknown): void;
  /** Player 0 is a guest. */
  signIn(playerId: number, auth?: string): void;
}

/**
 * Opens the page within a test, as a native client does: with a query and a host object. Some of the program's modules
 * can be replaced. It returns when the client can talk to the page and may still configure it at once. The page goes
 * with the test.
 */
export async function launchPage(query: string, modules: Partial<PageModules> = {}): Promise<LaunchedPage> {
  const address = location.href;
  const sent: string[] = [];
  const root = document.createElement("div");
  root.id = "rootUI";
  root.textContent = "spinner";
  document.body.append(root);
  history.replaceState(null, "", `?${query}`);
  globalThis.PokerInterface = { sendPokerCommand: (command) => sent.push(command) };

  new QuillfenPokerWidgetLauncher({ ...pageModules, ...modules });
  onTestFinished(async () => {
    // A test that needed only the beginning leaves a start that goes on.
    await new Promise((resolve) => setTimeout(resolve));
    const facade = Facade.instance();
    const clock = facade.getController("PokerWidgets--POKER_WIDGET_PERIODIC_CONTROLLER");
    (clock as PokerWidgetPeriodicController | undefined)?.stopPeriodic();
    render(null, root);
    root.remove();
    // Whoever is gone tells nothing of a late answer: the next test would hear it from its own page.
    for (const name of facade.getControllers().keys()) {
      facade.removeController(name);
    }
    for (const name of facade.getModels().keys()) {
      facade.removeModel(name);
    }
    history.replaceState(null, "", address);
    // Late answers are still told of. Without a client each would open a window, and the browser then stands still.
    globalThis.PokerInterface = { sendPokerCommand: () => undefined };
  });
  await new Promise((resolve) => setTimeout(resolve));
  const send: LaunchedPage["send"] = (type, data) => globalThis.pokerWidgets.send?.(type, data);
  return {
    root,
    sent,
    hear: (command) =>
      vi.waitFor(() => expect(sent.some((address) => address.startsWith(`poker://${command}`))).toBe(true), 10_000),
    send,
    signIn(playerId, auth = playerId ? `session-${playerId}` : "") {
      send("change-auth", { auth });
      send("change-player-id", { playerId });
    },
  };
}
