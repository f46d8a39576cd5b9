import { afterAll, beforeEach, expect, vi } from "vitest";
import { cdp } from "vitest/browser";
import { installDefaultProps } from "../src/runtime/components/default-props";
import { installEnvironment } from "../src/runtime/environment";
import { Facade } from "../src/runtime/facade/facade";

installEnvironment();
installDefaultProps();

// What tests log shows errors without their stack.
const { error } = console;
console.error = (...args) => error(...args.map((arg) => (arg instanceof Error ? arg.stack : arg)));

// A wait ends as soon as it can. On a busy machine that may take a while.
const { waitFor } = vi;
vi.waitFor = (callback, options = 10_000) => waitFor(callback, options);

// Every test has a registry and a device of its own.
beforeEach(() => {
  localStorage.clear();
  // What a former test has not waited for ends as in widgets that have been closed.
  for (const controller of Facade.sharedInstance?.getControllers().values() ?? []) {
    controller.isGone = true;
  }
  Facade.sharedInstance = undefined;
  Facade.instance().registerParamDefault("pokerWidgetScopeName", "PokerWidgets");
});

const getOpened = async () => {
  const { targetInfo } = await cdp().send("Target.getTargetInfo");
  const { targetInfos } = await cdp().send("Target.getTargets");
  return targetInfos.filter(({ openerId }) => openerId === targetInfo.targetId);
};

// The browser draws only the window in front: behind one that stays open, later tests would wait a second for each frame.
afterAll(async () => {
  try {
    const count = async () => (await getOpened()).length;
    await vi.waitFor(async () => expect(await count(), "windows that this file has left open").toBe(0), 5000);
  } finally {
    for (const { targetId } of await getOpened()) {
      await cdp().send("Target.closeTarget", { targetId });
    }
  }
});
