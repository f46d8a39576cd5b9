import { beforeEach } from "vitest";
import { installDefaultProps } from "../src/runtime/components/default-props";
import { installEnvironment } from "../src/runtime/environment";
import { Facade } from "../src/runtime/facade/facade";

installEnvironment();
installDefaultProps();

// Every test has a registry of its own.
beforeEach(() => {
  Facade.sharedInstance = undefined;
  Facade.instance().registerParamDefault("pokerWidgetScopeName", "PokerWidgets");
});
