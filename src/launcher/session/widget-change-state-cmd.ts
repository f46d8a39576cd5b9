import type { BaseCmd } from "../../runtime/commands/base-cmd";
import { WidgetsScopeCmd } from "../../runtime/commands/scope-cmd";
import type { SessionChange } from "../../runtime/entries/widget-state-commands";
import { Facade } from "../../runtime/facade/facade";
import type { CommandName } from "../../runtime/names/registry";
import { ScopeUtil } from "../../runtime/scope-util";
import type { SessionState } from "./client-controller";

/** Empties every widget on the page and fills it for the session that there is now. */
export class WidgetChangeStateCmd extends WidgetsScopeCmd {
  override async execute({ prevState, currentState }: SessionStates): Promise<void> {
    const change = {
      authChanged: prevState?.auth !== currentState.auth,
      playerIdChanged: prevState?.playerId !== currentState.playerId,
    };
    if (!prevState || change.authChanged || change.playerIdChanged) {
      this.getPokerWidgetClientController()?.reset();
      await this.resetWidgets(change);
    }
    await this.initWidgets(change);
  }

  getPokerWidgetClientController() {
    return this.getWidgetsScopeController("POKER_WIDGET_CLIENT_CONTROLLER");
  }

  resetWidgets(change: SessionChange): Promise<unknown> {
    return this.executeCommands(this.getResetCommands(), change);
  }

  initWidgets(change: SessionChange): Promise<unknown> {
    return this.executeCommands(this.getInitCommands(), change);
  }

  getResetCommands(): BaseCmd[] {
    return getCommands("RESET_WIDGET");
  }

  getInitCommands(): BaseCmd[] {
    return getCommands("INIT_WIDGET");
  }

  /** All at once: no widget waits for another one's answers. */
  executeCommands(commands: readonly BaseCmd[], change: SessionChange): Promise<unknown> {
    return Promise.all(commands.map((command) => command.execute(change)));
  }
}

/** The commands of this name in every scope. */
function getCommands(name: CommandName): BaseCmd[] {
  const all = [...Facade.instance().getCommands()];
  return all.filter(([registered]) => ScopeUtil.getLastSegment(registered) === name).map(([, command]) => command);
}

interface SessionStates {
  prevState?: SessionState;
  currentState: SessionState;
}

declare module "../../runtime/names/registry" {
  interface Commands {
    WIDGET_CHANGE_STATE: { data: SessionStates };
  }
}
