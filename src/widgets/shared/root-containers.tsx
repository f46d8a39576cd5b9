import clsx from "clsx";
import type { ComponentChildren, CSSProperties } from "preact";
import { blockClasses } from "../../runtime/components/block-classes";
import type { ScopeContainerProps } from "../../runtime/components/scope-container";
import type { TabButtonsRowProps, TabItem } from "../../ui/controls/tabs/tab-buttons-row";
import { ScreenContainer } from "./screen-container";

/** The content of a widget's entry that draws everything itself. */
export class WidgetBaseRootContainer<P = object, S = object> extends ScreenContainer<P, S> {}

export interface RootContainerFullProps extends ScopeContainerProps {
  baseClassName?: string;
  className?: string;
}

/**
 * The content of a widget's entry with its whole frame: page, content block, and in it the body, a spinner or the error
 * screen. A widget says what the body holds and when there is none.
 */
export class WidgetBaseRootContainerFull<
  P extends RootContainerFullProps = RootContainerFullProps,
  S = object,
> extends WidgetBaseRootContainer<P, S> {
  static defaultProps: Partial<RootContainerFullProps> = {
    baseClassName: "WidgetBaseRootContainerFull",
    className: "",
    variant: "default",
    color: "dark",
  };

  override afterMount(): void {
    super.afterMount();
    this.onMounted();
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    this.onUnmounted();
  }

  onMounted(): void {
    this.sendParentScopeNotification("PW_WIDGET_MOUNTED", this.getScopeName());
  }

  onUnmounted(): void {
    this.sendParentScopeNotification("PW_WIDGET_UNMOUNTED", this.getScopeName());
  }

  getClassName(): string {
    return clsx(blockClasses(this.props), this.props.className, this.allowSpinner() && "spinner-showed");
  }

  /** A row of tabs. Each is known by its name, and may have more to it than its text. */
  protected renderTabRow<T extends string>(
    tabs: readonly T[],
    current: T | null | undefined,
    getText: (tab: T) => string,
    props: TabButtonsRowProps,
    getMore?: (tab: T) => TabItem,
  ): ComponentChildren {
    const name = `${this.props.baseClassName}__tabs`;
    const TabButtonsRow = this.getComponent("TAB_BUTTONS_ROW");
    return (
      <div class={name}>
        <TabButtonsRow
          className={`${name}_content`}
          items={tabs.map((tab) => ({
            key: tab,
            value: tab,
            text: getText(tab),
            selected: tab === current,
            ...getMore?.(tab),
          }))}
          minRenderCount={props.renderCount}
          {...props}
          {...this.getThemeStyle("tabs")}
        />
      </div>
    );
  }

  getContentBodyStyle(): CSSProperties | undefined {
    return undefined;
  }

  /** A spinner in place of the body. */
  allowSpinner(): boolean {
    return false;
  }

  /** The error screen with its retry, in place of body and spinner. */
  allowScreenError(): boolean {
    return false;
  }

  /** A spinner below what the body holds. */
  allowSpinnerInContent(): boolean {
    return false;
  }

  renderSpinnerInContent(): ComponentChildren {
    return <div class={this.getBlockClasses("spinner", "body_spinner")}>{this.renderSpinner()}</div>;
  }

  getContentBody(): ComponentChildren {
    return null;
  }

  renderContentBody(): ComponentChildren {
    return (
      <div class={this.getBlockClasses("body")} style={this.getContentBodyStyle()}>
        {this.getContentBody()}
        {this.allowSpinnerInContent() && this.renderSpinnerInContent()}
      </div>
    );
  }

  renderContentChildren(): ComponentChildren {
    if (this.allowScreenError()) {
      return this.renderScreenError();
    }
    return this.allowSpinner() ? this.renderSpinner() : this.renderContentBody();
  }

  renderContent(): ComponentChildren {
    return <div class={this.getBlockClasses("content")}>{this.renderContentChildren()}</div>;
  }

  override render() {
    return this.renderPage(this.getClassName(), this.renderContent());
  }

  /** A part of the widget's own block, and the same part of every widget with this frame. */
  private getBlockClasses(part: string, sharedPart = part): string {
    return `${this.props.baseClassName}__${part} WidgetBaseRootContainerFull__${sharedPart}`;
  }
}
