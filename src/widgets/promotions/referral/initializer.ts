/*
 * Sets up the referral popup: its models, controllers, root container, tabs and pages, registered
 * per scope in the init methods. The page containers and the loaders of their code are two tables
 * with the same page names as keys, and the widget's controller looks up a loader by the page that
 * it opens. The exported base class adds the widget's own style sheet to all this.
 */
import { withCommonContext, withThemeContext } from "../../../runtime/components/contexts";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import type { Components } from "../../../runtime/names/components";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { themedButtons } from "../../../ui/controls/buttons/themed-buttons";
import { registerControls } from "../../../ui/controls/control-set";
import { tabs } from "../../../ui/controls/tabs";
import { EntryWidgetInitializer } from "../../shared/entry-widget";
import type { LoadPart } from "../../shared/widget-part";
import { WidgetReferralController, WidgetReferralRootController } from "./controller";
import { invitePlayers } from "./invite-players/part";
import { WidgetReferralModel, WidgetReferralRootModel } from "./model";
import { DEFAULT_PAGE, PAGES, type ReferralPageName } from "./pages";
import { texts } from "./texts";
import { WidgetReferralContainer } from "./view";
import styles from "./view.scss?inline";

/** The friends that a player brings, and what they bring the player. */
export class WidgetReferralInitializer extends EntryWidgetInitializer {
  constructor(widgetsScope: string) {
    super(widgetsScope, {
      widgetType: PokerWidgetType.WT_REFERRAL,
      initializer: "WIDGET_REFERRAL_INITIALIZER",
      contentContainerType: "WIDGET_REFERRAL_ROOT_CONTAINER",
      widgetScreenModel: "REFERRAL_MODEL",
      widgetScreenController: "WIDGET_REFERRAL_CONTROLLER",
      screenType: "POPUP",
      baseWidth: 1024,
      texts,
    });
  }

  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerControls(themedButtons, tabs);
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    // Both tables come from methods called on this, so a subclass that overrides getPages or
    // getPageParts changes what is registered here. The default page is one of the default tabs;
    // the controller falls back to the first tab when it isn't.
    this.registerScopeParamDefaults(scope, {
      referralTabs: ["invite-players", "invited-players", "payouts"],
      [DEFAULT_PAGE]: "invite-players",
      [PAGES]: this.getPages(),
      referralPageParts: this.getPageParts(),
      fbSharing: false,
      waSharing: false,
      WIDGET_REFERRAL_ROOT_CONTAINER: withThemeContext(withCommonContext(WidgetReferralContainer)),
    });
    this.registerScopeModels(scope, {
      WIDGET_ROOT_MODEL: WidgetReferralRootModel,
      REFERRAL_MODEL: WidgetReferralModel,
    });
    this.registerScopeControllers(scope, {
      WIDGET_ROOT_CONTROLLER: WidgetReferralRootController,
      WIDGET_REFERRAL_CONTROLLER: WidgetReferralController,
    });
  }

  override initEntryWidgetQtMobile(scope: string): void {
    super.initEntryWidgetQtMobile(scope);
    // Replaces the width of 1024 given to the constructor with 640 for this client, after the
    // inherited setup has run.
    this.registerScopeParam(scope, "baseWidth", 640);
  }

  /** The containers of the pages. A brand may name others. */
  getPages(): Partial<Record<ReferralPageName, keyof Components>> {
    return {
      "invite-players": "WIDGET_REFERRAL_INVITE_PLAYERS_CONTAINER",
      "invited-players": "WIDGET_REFERRAL_INVITED_PLAYERS_CONTAINER",
      payouts: "WIDGET_REFERRAL_PAYOUTS_CONTAINER",
    };
  }

  /**
   * Each value is a function, so nothing is loaded until a page is asked for. The invitation page
   * is imported with the widget, while the two lists are separate modules fetched by a dynamic
   * import on demand.
   */
  getPageParts(): Record<ReferralPageName, LoadPart> {
    return {
      "invite-players": () => invitePlayers,
      "invited-players": async () => (await import("./lists/invited-players/part")).invitedPlayers,
      payouts: async () => (await import("./lists/payouts/part")).payouts,
    };
  }
}

/**
 * The widget's index exports this class as its default. WidgetReferralInitializer alone registers
 * no style sheet, so a subclass of that one can bring its own.
 */
export class BaseWidgetReferralInitializer extends WidgetReferralInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { referral: styles });
  }
}
