import type { BaseCmd } from "../../runtime/commands/base-cmd";
import { WidgetsScopeCmd } from "../../runtime/commands/scope-cmd";
import type { SessionChange } from "../../runtime/entries/widget-state-commands";
import { Facade } from "../../runtime/facade/facade";
import type { CommandName } from "../../runtime/names/registry";
import { ScopeUtil } from "../../runtime/scope-util";
import { wait } from "../../runtime/timing";
import type { SessionState } from "./who-plays";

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

  /**
   * All at once: no widget waits for another one's answers. Only what stands inside another one lets that one draw
   * first, and is left alone when it has been taken away by then.
   */
  executeCommands(commands: readonly BaseCmd[], change: SessionChange): Promise<unknown> {
    return Promise.all(
      commands.map(async (command) => {
        for (let depth = getDepth(command); depth > 0; depth--) {
          await wait(0);
        }
        if (findName(command)) {
          await command.execute(change);
        }
      }),
    );
  }
}

/** The commands of this name in every scope. */
function getCommands(name: CommandName): BaseCmd[] {
  const all = [...Facade.instance().getCommands()];
  return all.filter(([registered]) => ScopeUtil.getLastSegment(registered) === name).map(([, command]) => command);
}

/** The name of a command, as long as it is registered. */
function findName(command: BaseCmd): string | undefined {
  return [...Facade.instance().getCommands()].find(([, other]) => other === command)?.[0];
}

/** How many widgets stand around the one that the command belongs to. */
function getDepth(command: BaseCmd): number {
  const scope = ScopeUtil.getParentScope(findName(command) ?? "");
  return (Facade.instance().getParam(ScopeUtil.getName(scope, "widgetDepth")) as number | undefined) ?? 0;
}

interface SessionStates {
  prevState?: SessionState;
  currentState: SessionState;
}

declare module "../../runtime/names/params" {
  interface Params {
    /** How many widgets stand around the one of this scope. */
    widgetDepth?: number;
  }
}

declare module "../../runtime/names/registry" {
  interface Commands {
    WIDGET_CHANGE_STATE: { data: SessionStates };
  }
}
