import type { Operator } from "../../operator";
import { entryRootModel } from "../shared/entry-widget";
import { widgetScreenModel } from "../shared/screen-model";

/** The chat services that the page knows. */
export type SupportChatProvider = keyof Operator["wireNames"]["chatProviders"];

/** What has become of the service: LOADING until it is set up. */
export type ProviderWidgetState = keyof Operator["wireNames"]["chatStates"];

/** The service as the client names it. It counts for the next start. */
export class WidgetSupportChatRootModel extends entryRootModel((): { provider: string | null } => ({
  provider: null,
})) {}

export interface SupportChatScreenData {
  providerWidgetState: ProviderWidgetState;
}

export class WidgetSupportChatScreenModel extends widgetScreenModel(
  "WIDGET_SUPPORT_CHAT_SCREEN_MODEL",
  (): SupportChatScreenData => ({ providerWidgetState: "NONE" }),
  { async: false },
) {}

declare module "../../runtime/names/registry" {
  interface Models {
    WIDGET_SUPPORT_CHAT_SCREEN_MODEL: WidgetSupportChatScreenModel;
  }
}
