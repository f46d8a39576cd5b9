/*
 * Draws an empty place for the game, with a spinner or the screen's error after it. The screen
 * controller writes the state into its model, and the launcher then finds the place by its id and
 * puts the frame in. Both sides must therefore take that id from `getGameContainerId`.
 */
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import { getGameContainerId, type WidgetCasinoGameScreenModel } from "./model";

/**
 * Serves `models()` and the type of the state alike, so a field that is read below has to be named
 * here.
 */
const SCREEN_FIELDS = [
  "screenReady",
  "screenError",
  "pendingGameInfo",
  "currentGame",
  "startNumber",
  "pageLoading",
  "hasError",
] as const;

interface State {
  rootModel: { widgetKey: string } | null;
  screenModel: Pick<WidgetCasinoGameScreenModel["_data"], (typeof SCREEN_FIELDS)[number]> | null;
}

export class WidgetCasinoGameRootContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_CASINO_GAME_ROOT_CONTAINER",
    baseClassName: "WidgetCasinoGameRootContainer",
  };

  override models(): ModelDeclarations {
    return {
      rootModel: { model: "WIDGET_ROOT_MODEL", fields: ["widgetKey"], scope: true },
      screenModel: { model: "WIDGET_CASINO_GAME_SCREEN_MODEL", fields: SCREEN_FIELDS, scope: true },
    };
  }

  override allowScreenError(): boolean {
    return Boolean(this.state.screenModel?.screenError);
  }

  /**
   * Without a model yet, `screenReady` is undefined and the spinner shows. After a failed start
   * `hasError` keeps it on, though nothing is pending any more.
   */
  override allowSpinner(): boolean {
    const { screenReady, pendingGameInfo, pageLoading, hasError } = this.state.screenModel ?? {};
    return !this.allowScreenError() && (!screenReady || pendingGameInfo !== null || Boolean(pageLoading || hasError));
  }

  /** Nothing is ever drawn into the game's place: the frame in there is the launcher's, and would load the game anew. */
  private renderGame() {
    const { rootModel, screenModel } = this.state;
    // Starting game 7 again in widget 0 gives the same id, casino-game-0-7. The new `startNumber`
    // as key still makes a new element, and the controller has taken the id off the old one, so
    // the frame cannot land there.
    return (
      rootModel &&
      screenModel?.currentGame && (
        <div
          key={screenModel.startNumber}
          id={getGameContainerId(rootModel.widgetKey, screenModel.currentGame)}
          class="game"
        />
      )
    );
  }

  override renderContent() {
    return (
      <div class={`${this.props.baseClassName}__content`}>
        {this.renderGame()}
        {this.allowSpinner() && this.renderSpinner()}
        {this.allowScreenError() && this.renderScreenError()}
      </div>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_GAME_ROOT_CONTAINER: typeof WidgetCasinoGameRootContainer;
  }
}
