import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../../shared/root-containers";
import type { WidgetScreenData } from "../../shared/screen-model";

interface State {
  screenModel: WidgetScreenData | null;
}

export class WidgetCasinoGameRootContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_CASINO_GAME_ROOT_CONTAINER",
    baseClassName: "WidgetCasinoGameRootContainer",
  };

  override models(): ModelDeclarations {
    return {
      rootModel: { model: "WIDGET_ROOT_MODEL", fields: [], scope: true },
      screenModel: {
        model: "WIDGET_CASINO_GAME_SCREEN_MODEL",
        fields: ["isShown", "screenReady", "screenError"],
        scope: true,
      },
    };
  }

  override allowSpinner(): boolean {
    const screen = this.state.screenModel;
    return !screen?.screenReady || screen.screenError;
  }

  override renderContent() {
    return <div class={`${this.props.baseClassName}__content`}>{this.allowSpinner() && this.renderSpinner()}</div>;
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    WIDGET_CASINO_GAME_ROOT_CONTAINER: typeof WidgetCasinoGameRootContainer;
  }
}
