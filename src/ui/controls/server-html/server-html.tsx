import clsx from "clsx";
import type { ComponentChildren } from "preact";
import { ScopeContainer } from "../../../runtime/components/scope-container";
import { View } from "../../../runtime/components/view";
import { ARTICLE } from "./allowed-html";
import { openLink } from "./open-link";

export interface ServerHtmlProps {
  className?: string;
  /** As the server has sent it. */
  html: string;
  /** A text with headings, lists, tables and pictures, such as the description of a promotion. Else it is a line. */
  isArticle?: boolean;
  /** Stands before the text, in its first line. */
  children?: ComponentChildren;
}

/** A picture that cannot be had leaves a sign of the browser's, which tells nobody anything without a text. */
function leaveOut({ target }: Event): void {
  if (target instanceof HTMLImageElement && !target.alt) {
    target.hidden = true;
  }
}

/**
 * The one way in which markup of a server comes into the page: cleaned, and held within its block. Whatever classes of
 * ours it uses, nothing of it lies over the rest of the page. The native client opens its links.
 */
export class ServerHtml extends ScopeContainer<ServerHtmlProps> {
  override render() {
    const { className, html, isArticle, children } = this.props;
    const __html = this.getWidgetsScopeParam("widgetsHtmlXssFilter").process(html, isArticle ? ARTICLE : undefined);
    return (
      <View className={clsx("server-html", className)} onClick={openLink} onErrorCapture={leaveOut}>
        {children}
        <span dangerouslySetInnerHTML={{ __html }} />
      </View>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    ServerHtml: typeof ServerHtml;
  }
}
