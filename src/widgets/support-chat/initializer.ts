/*
 * Puts together the support chat widget by registering its defaults, models, controllers and
 * commands in a scope, where the rest finds them by name. Once it is known who chats, the screen
 * controller runs INIT_SUPPORT_CHAT, which picks the controller of the chosen service, checks that
 * its script can be reached and starts the chat. Another service therefore needs both an entry in
 * the operator's chatProviders and a controller registered here under the matching name.
 */
import { operator } from "#operator";
import { withCommonContext, withThemeContext } from "../../runtime/components/contexts";
import { addStyleSheets } from "../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../runtime/names/widget-types";
import { EntryWidgetInitializer } from "../shared/entry-widget";
import { CloseSupportChatCmd, InitSupportChatCmd, OpenSupportChatCmd } from "./commands";
import { WidgetSupportChatRootController, WidgetSupportChatScreenController } from "./controller";
import { WidgetSupportChatRootModel, WidgetSupportChatScreenModel } from "./model";
import { WidgetSupportChatFacebookProviderController } from "./services/facebook";
import { WidgetSupportChatFreshdeskProviderController } from "./services/freshdesk";
import { WidgetSupportChatLivechatProviderController } from "./services/livechat";
import { WidgetSupportChatZendeskProviderController } from "./services/zendesk";
import { WidgetSupportChatRootContainer } from "./view";
import styles from "./view.scss?inline";

/** The operator's support, in the window of the chat service that the operator uses. */
export class WidgetSupportChatInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    // The container, screen model and screen controller are given by name, not by class. Each name
    // must be the key under which initEntryWidgetDefault registers it.
    super(widgetsScope, {
      widgetType: PokerWidgetType.SUPPORT_CHAT,
      initializer: "WIDGET_SUPPORT_CHAT_INITIALIZER",
      contentContainerType: "WIDGET_SUPPORT_CHAT_ROOT_CONTAINER",
      widgetScreenModel: "WIDGET_SUPPORT_CHAT_SCREEN_MODEL",
      widgetScreenController: "WIDGET_SUPPORT_CHAT_SCREEN_CONTROLLER",
      // The services have texts of their own.
      texts: [],
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    // The provider is the operator's wire name, not the key ZENDESK: SupportChatCmd compares it
    // with the values of chatProviders, and a name that matches none ends the start with "Unknown
    // provider!".
    this.registerScopeParamDefaults(scope, {
      provider: operator.wireNames.chatProviders.ZENDESK,
      zenDeskScriptUrl: "https://static.zdassets.com/ekr/snippet.js",
      freshDeskScriptUrl: "https://widget.freshworks.com/widgets/{key}.js",
      facebookScriptUrl: "https://connect.facebook.net/en_US/sdk/xfbml.customerchat.js",
      livechatScriptUrl: "https://cdn.livechatinc.com/tracking.js",
      zendeskSettings: this.createZendeskSettings(),
    });
  }

  /**
   * Called through this for each initialization, so a subclass can override it and no two scopes
   * share the object. The spread copies both distances to the outer level and mobile gets the same
   * pair: all four are "0px".
   */
  createZendeskSettings(): object {
    const offset = { horizontal: "0px", vertical: "0px" };
    return {
      webWidget: { color: { theme: "#2b2b2b" }, cookies: false, offset: { ...offset, mobile: offset } },
    };
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    const container = withThemeContext(withCommonContext(WidgetSupportChatRootContainer));
    // autoOpen counts only while the client has said nothing. After a WA_CLOSE during loading,
    // isWanted is false, and false ?? true stays false, so the chat does not open when it becomes
    // ready.
    this.registerScopeParamDefaults(scope, { autoOpen: true, WIDGET_SUPPORT_CHAT_ROOT_CONTAINER: container });
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetSupportChatRootModel,
      WIDGET_SUPPORT_CHAT_SCREEN_MODEL: WidgetSupportChatScreenModel,
    });
    // SupportChatCmd builds the four provider names at run time from the keys of chatProviders,
    // ZENDESK for example, so a search for the full name does not find that use. Renaming one here
    // breaks the lookup.
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetSupportChatRootController,
      WIDGET_SUPPORT_CHAT_SCREEN_CONTROLLER: WidgetSupportChatScreenController,
      WIDGET_SUPPORT_CHAT_ZENDESK_PROVIDER_CONTROLLER: WidgetSupportChatZendeskProviderController,
      WIDGET_SUPPORT_CHAT_FRESHDESK_PROVIDER_CONTROLLER: WidgetSupportChatFreshdeskProviderController,
      WIDGET_SUPPORT_CHAT_FACEBOOK_PROVIDER_CONTROLLER: WidgetSupportChatFacebookProviderController,
      WIDGET_SUPPORT_CHAT_LIVECHAT_PROVIDER_CONTROLLER: WidgetSupportChatLivechatProviderController,
    });
    // The order at run time matters, not the order here: the screen controller sends the open and
    // close commands only after this one has answered true.
    this.registerScopeCommand(scope, "INIT_SUPPORT_CHAT", InitSupportChatCmd);
    this.registerScopeCommand(scope, "OPEN_SUPPORT_CHAT", OpenSupportChatCmd);
    this.registerScopeCommand(scope, "CLOSE_SUPPORT_CHAT", CloseSupportChatCmd);
  }
}

/**
 * Adds only the style sheet, so a class that extends the parent directly gets the same widget
 * without these styles.
 */
export class BaseWidgetSupportChatInitializer extends WidgetSupportChatInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { supportChat: styles });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    /** The service that new chats use, as the native client names it. */
    provider: string;
    /** Where the services have their scripts; in Freshdesk's the key takes the place of "{key}". */
    zenDeskScriptUrl: string;
    freshDeskScriptUrl: string;
    facebookScriptUrl: string;
    livechatScriptUrl: string;
    /** What the service of this name is set up with. */
    zendeskSettings: object;
    /** Whether the chat opens by itself as soon as it can. */
    autoOpen: boolean;
  }
}
