/*
 * Draws the chat widget's page from two scope models: the root model names the provider, the
 * screen model tells how far the start has come. `render` looks the provider up among the
 * operator's chat providers. For a listed one the page gets `false` as its content; otherwise it
 * gets a content block, in which `allowSpinner` decides about the spinner.
 */
import { operator } from "#operator";
import type { ModelDeclarations } from "../../runtime/components/base-container";
import { type RootContainerFullProps, WidgetBaseRootContainerFull } from "../shared/root-containers";
import type { WidgetScreenData } from "../shared/screen-model";
import type { SupportChatScreenData } from "./model";

interface State {
  rootModel: { provider: string | null } | null;
  screenModel: (WidgetScreenData & SupportChatScreenData) | null;
}

/** An empty page: the chat's service draws its own window over it. Without such a service there is a spinner. */
export class WidgetSupportChatRootContainer extends WidgetBaseRootContainerFull<RootContainerFullProps, State> {
  static override defaultProps: Partial<RootContainerFullProps> = {
    ...WidgetBaseRootContainerFull.defaultProps,
    t: "WIDGET_SUPPORT_CHAT_ROOT_CONTAINER",
    baseClassName: "WidgetSupportChatRootContainer",
  };

  override models(): ModelDeclarations {
    return {
      rootModel: { model: "WIDGET_ROOT_MODEL", fields: ["provider"], scope: true },
      screenModel: {
        model: "WIDGET_SUPPORT_CHAT_SCREEN_MODEL",
        fields: ["screenReady", "screenError", "providerWidgetState"],
        scope: true,
      },
    };
  }

  override allowSpinner(): boolean {
    const screen = this.state.screenModel;
    // A missing screen model counts as not ready, so the spinner is there before the first data.
    // It goes when `screenReady` is true, `screenError` is empty and `providerWidgetState` is
    // "READY"; a later error brings it back.
    return !screen?.screenReady || Boolean(screen.screenError) || screen.providerWidgetState !== "READY";
  }

  override render() {
    const { chatProviders } = operator.wireNames;
    const content = !Object.values(chatProviders).includes(this.state.rootModel?.provider ?? "") && (
      <div class={`${this.props.baseClassName}__content`}>{this.allowSpinner() && this.renderSpinner()}</div>
    );
    return this.renderPage(this.getClassName(), content);
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    WIDGET_SUPPORT_CHAT_ROOT_CONTAINER: typeof WidgetSupportChatRootContainer;
  }
}
