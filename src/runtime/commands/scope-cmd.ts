import { withScope } from "../registry-access";
import { BaseCmd } from "./base-cmd";

abstract class NamedScopeCmd extends BaseCmd {
  constructor(
    readonly _scopeName: string,
    name: string,
  ) {
    super(name);
  }

  getScopeName(): string {
    return this._scopeName;
  }
}

/** A command of a scope; constructed with the scope and its full registration name. */
export abstract class ScopeCmd extends withScope(NamedScopeCmd) {}

export abstract class WidgetsScopeCmd extends ScopeCmd {
  showErrorScreen(text: string): void {
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ERROR", { text });
  }
}
