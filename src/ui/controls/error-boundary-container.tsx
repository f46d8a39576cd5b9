import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { BaseContainer } from "../../runtime/components/base-container";
import { blockClasses } from "../../runtime/components/block-classes";
import { Text, View } from "../../runtime/components/view";
import { InternalErrorType } from "../../runtime/enums/internal-error-type";

/** In English: the texts of the page may be what has failed. */
const MESSAGE = `Something went wrong on this page. Please try to reload it.
If the error still remains, please contact our support team.`;

export interface ErrorBoundaryProps {
  baseClassName?: string;
  className?: string;
  /** What the player reads after an error, and what is shown under it. */
  text?: unknown;
  content?: ComponentChildren;
  children?: ComponentChildren;
  onError?: () => void;
  /** The full names of the notifications after which the children are drawn once more. */
  redrawOn?: readonly string[];
  /** They are about to be: whoever knows what was drawn can leave out what has failed. */
  onRedraw?: () => void;
}

interface ErrorBoundaryState {
  hasError: boolean;
}

/** Shows a message in place of children that fail to draw, and reports the error. */
export class ErrorBoundaryContainer extends BaseContainer<ErrorBoundaryProps, ErrorBoundaryState> {
  static readonly defaultProps = {
    t: "ERROR_BOUNDARY_CONTAINER",
    baseClassName: "ErrorBoundaryContainer",
    className: "",
    variant: "default",
    color: "dark",
  } as const;

  /** What is waited for since the children have failed. */
  private awaited: readonly string[] = [];

  override createInitialState(): ErrorBoundaryState {
    return { ...super.createInitialState(), hasError: false };
  }

  override componentDidCatch(error: unknown): void {
    this.setState({ hasError: true });
    this.sendNotification("INTERNAL_ERROR", { error, errorType: InternalErrorType.RENDERING });
    this.waitFor(this.props.redrawOn);
    this.props.onError?.();
  }

  override beforeUnmount(): void {
    super.beforeUnmount();
    this.waitFor();
  }

  private waitFor(names: readonly string[] = []): void {
    this.awaited.forEach((name) => this.removeNotificationListener(name, this.redraw));
    names.forEach((name) => this.addNotificationListener(name, this.redraw));
    this.awaited = names;
  }

  private readonly redraw = (): void => {
    if (this.awaited.length > 0) {
      this.waitFor();
      this.props.onRedraw?.();
      this.setState({ hasError: false });
    }
  };

  getText(): string {
    return String(this.props.text ?? "") || MESSAGE;
  }

  getClassName(): string {
    return clsx("error-boundary", blockClasses(this.props), this.props.className);
  }

  renderErrorTextBlock() {
    return (
      <Text className="error-text-block" style={{ whiteSpace: "pre-line" }}>
        {this.getText()}
      </Text>
    );
  }

  renderContent() {
    return this.props.content;
  }

  renderErrorBlock() {
    return (
      <View className={this.getClassName()}>
        <View className="error-boundary-content">
          {this.renderErrorTextBlock()}
          {this.renderContent()}
        </View>
      </View>
    );
  }

  override render() {
    return this.state.hasError ? this.renderErrorBlock() : this.props.children;
  }
}

declare module "../../runtime/names/components" {
  interface Components {
    ERROR_BOUNDARY_CONTAINER: typeof ErrorBoundaryContainer;
  }
}
