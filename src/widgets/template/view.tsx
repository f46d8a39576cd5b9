import type { ModelDeclarations } from "../../runtime/components/base-container";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../shared/root-containers";
import type { WidgetScreenData } from "../shared/screen-model";

interface State {
  screenModel: WidgetScreenData | null;
}

/**
 * An empty page, with a spinner until the widget is ready. A widget with content draws it in `getContentBody` and leaves
 * `renderContent` alone; `allowScreenError` gives its players an error screen in place of an endless spinner.
 */
export class WidgetTemplateRootContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_TEMPLATE_ROOT_CONTAINER",
    baseClassName: "WidgetTemplateRootContainer",
  };

  override models(): ModelDeclarations {
    return {
      rootModel: { model: "WIDGET_ROOT_MODEL", fields: [], scope: true },
      screenModel: {
        model: "WIDGET_TEMPLATE_SCREEN_MODEL",
        fields: ["isShown", "screenReady", "screenError"],
        scope: true,
      },
    };
  }

  override allowSpinner(): boolean {
    const screen = this.state.screenModel;
    return !screen?.screenReady || Boolean(screen.screenError);
  }

  override renderContent() {
    return <div class={`${this.props.baseClassName}__content`}>{this.allowSpinner() && this.renderSpinner()}</div>;
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    WIDGET_TEMPLATE_ROOT_CONTAINER: typeof WidgetTemplateRootContainer;
  }
}
