import clsx from "clsx";
import type { ModelDeclarations } from "../../runtime/components/base-container";
import { blockClasses } from "../../runtime/components/block-classes";
import { PokerWidgetBaseContainer, type ScopeContainerProps } from "../../runtime/components/scope-container";
import type { TemplateProps, TemplateScreenData } from "./model";

interface TemplateViewProps extends ScopeContainerProps {
  baseClassName?: string;
  className?: string;
}

interface State {
  rootModel: Partial<TemplateProps> | null;
  screenModel: TemplateScreenData | null;
}

/** An empty page, with a spinner until the widget is ready. */
export class WidgetTemplateRootContainer extends PokerWidgetBaseContainer<TemplateViewProps, State> {
  static defaultProps: Partial<TemplateViewProps> = {
    t: "WIDGET_TEMPLATE_ROOT_CONTAINER",
    baseClassName: "WidgetTemplateRootContainer",
    className: "",
    variant: "default",
    color: "dark",
  };

  override models(): ModelDeclarations {
    return {
      rootModel: { model: "WIDGET_ROOT_MODEL", fields: this.getRootModelFields(), scope: true },
      screenModel: {
        model: "WIDGET_TEMPLATE_SCREEN_MODEL",
        fields: this.getWidgetTemplateScreenModelFields(),
        scope: true,
      },
    };
  }

  getRootModelFields(): Array<keyof TemplateProps> {
    return [];
  }

  getWidgetTemplateScreenModelFields(): Array<keyof TemplateScreenData> {
    return ["isShown", "screenReady", "screenError"];
  }

  override afterMount(): void {
    super.afterMount();
    this.onMounted();
  }

  override beforeUnmount(): void {
    this.onUnmounted();
    super.beforeUnmount();
  }

  onMounted(): void {
    this.sendParentScopeNotification("PW_WIDGET_MOUNTED", this.getScopeName());
  }

  onUnmounted(): void {
    this.sendParentScopeNotification("PW_WIDGET_UNMOUNTED", this.getScopeName());
  }

  allowSpinner(): boolean {
    const screen = this.state.screenModel;
    return !screen?.screenReady || screen.screenError;
  }

  override render() {
    const Page = this.getWidgetsScopePrototypeComponent("PokerWidgetPageContainer");
    const { baseClassName, className } = this.props;
    return (
      <Page
        className={clsx(blockClasses(this.props), className, this.allowSpinner() && "spinner-showed")}
        scopeName={this.getScopeName()}
        width={this.getScopeParam("baseWidth")}
        height={this.getScopeParam("baseHeight")}
      >
        <div class={`${baseClassName}__content`}>{this.allowSpinner() && <div class="poker-widget-spinner" />}</div>
      </Page>
    );
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    WIDGET_TEMPLATE_ROOT_CONTAINER: typeof WidgetTemplateRootContainer;
  }
}
