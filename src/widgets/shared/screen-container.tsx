import type { ComponentChildren } from "preact";
import { PokerWidgetBaseContainer } from "../../runtime/components/scope-container";
import type { Components } from "../../runtime/names/components";
import { say } from "../../ui/say";
import type { ScreenErrorProps } from "../../ui/screens/screen-error-container";
import type { LatePagesData } from "./late-pages";
import type { ScreenData } from "./screen-model";

/** In milliseconds: what is over sooner need not be told. Much is read again after a second, and is over with that. */
const TIME_TO_WONDER = 1500;

/** What the content of every widget is drawn with: its page, its spinner and its error screen. */
export class ScreenContainer<P = object, S = object> extends PokerWidgetBaseContainer<P, S> {
  private waitTimer?: ReturnType<typeof setTimeout>;

  /** The page sizes its text so that what the widget was drawn for fills the web view. */
  protected renderPage(className: string, content: ComponentChildren) {
    const Page = this.getWidgetsScopePrototypeComponent("PokerWidgetPageContainer");
    return (
      <Page
        className={className}
        scopeName={this.getScopeName()}
        width={this.getScopeParam("baseWidth") ?? this.getParentScopeParam("baseWidth")}
        height={this.getScopeParam("baseHeight") ?? this.getParentScopeParam("baseHeight")}
      >
        {content}
      </Page>
    );
  }

  protected isPhone(): boolean {
    return this.getWidgetsScopeParam("design") === "phone";
  }

  /** For each spinner that has something to do with what the player wants. */
  protected readonly tellWait = (spinner: Element | null): void => {
    clearTimeout(this.waitTimer);
    this.waitTimer = setTimeout(() => {
      // Some stand behind the content, and are seen without it alone.
      if (spinner?.getClientRects().length) {
        say(this.getLocalizedString("pw-wait"));
      }
    }, TIME_TO_WONDER);
  };

  renderSpinner(): ComponentChildren {
    return <div ref={this.tellWait} class="poker-widget-spinner" />;
  }

  /** In place of content that cannot be loaded. A window of the client's can also be closed from here. */
  protected renderScreenError(props?: Pick<ScreenErrorProps, "message" | "wayOut">) {
    const ScreenError = this.getWidgetsScopePrototypeComponent("PokerWidgetScreenErrorContainer");
    return (
      <ScreenError
        scopeName={this.getScopeName()}
        allowCloseButton={this.getScopeParam("screenType") === "POPUP"}
        onRefresh={() => this.onRefresh()}
        onClose={() => this.sendScopeNotification("WA_CLOSE", undefined)}
        message={this.getReason()}
        {...props}
      />
    );
  }

  /** What the model of the screen says of why. */
  private getReason(): string | undefined {
    const models: (Partial<ScreenData> | null)[] = Object.values(this.state as object);
    return models.map((model) => model?.screenError).find((error) => typeof error === "string");
  }

  /** One of the widget's pages, once it has arrived. A page without a container is empty. */
  protected renderLatePage<P extends string>(
    container: keyof Components | undefined,
    page: P,
    { arrivedPages, missingPage }: LatePagesData<P>,
    props: object,
  ): ComponentChildren {
    if (page === missingPage) {
      return this.renderScreenError();
    }
    if (!container || arrivedPages.includes(page)) {
      return container && this.createScopeContainerByPrototype(container, props);
    }
    return this.renderSpinner();
  }

  protected onRefresh(): void {
    this.sendScopeNotification("PW_REFRESH", undefined);
  }
}
