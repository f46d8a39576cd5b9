import { beforeEach, vi } from "vitest";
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

// Every test has a registry of its own.
beforeEach(() => {
  Facade.sharedInstance = undefined;
  Facade.instance().registerParamDefault("pokerWidgetScopeName", "PokerWidgets");
});
