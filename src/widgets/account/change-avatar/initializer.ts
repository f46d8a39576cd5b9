/*
 * Puts the avatar widget together: it registers services, controls, settings, page components,
 * models and controllers under the names by which the other parts look them up. Whether the page
 * belongs to a club is decided once, during this setup, and fixes the default tabs and first page.
 * The classes further down build on one another: the first adds the style sheet, and the rest
 * inherit everything unchanged.
 */
import { registerAvatarServices } from "../../../launcher/core/avatar-services";
import { addStyleSheets } from "../../../runtime/components/style-sheets";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { menuItems } from "../../../ui/controls/buttons/menu-items";
import { registerControls } from "../../../ui/controls/control-set";
import { crop } from "../../../ui/controls/crop";
import { pictures } from "../../../ui/controls/pictures";
import { scrolling } from "../../../ui/controls/scroll";
import { hostFiles } from "../../../ui/screens/host-files";
import { PermanentWidgetInitializer } from "../../shared/permanent-widget-initializer";
import { PokerWidgetChangeAvatarController } from "./controller";
import {
  AvatarsTab,
  type AvatarsTabName,
  PokerWidgetChangeAvatarModel,
  PokerWidgetChangeAvatarScreenModel,
} from "./model";
import { PokerWidgetMyAvatarsContainer, PokerWidgetPredefinedAvatarsContainer } from "./pages";
import { DEFAULT_PAGE, PokerWidgetChangeAvatarScreenController } from "./screen-controller";
import { texts } from "./texts";
import { PokerWidgetCustomizeAvatarsContainer } from "./upload-page";
import { PokerWidgetChangeAvatarContainer } from "./view";
import styles from "./view.scss?inline";

/** Another avatar for the player: one of the site's, one of their own, or a new picture. Clubs get their logo here. */
export class PokerWidgetChangeAvatarInitializer extends PermanentWidgetInitializer {
  constructor(widgetsScope: string) {
    super(
      widgetsScope,
      PokerWidgetType.CHANGE_AVATAR,
      "POKER_WIDGET_CHANGE_AVATAR_INITIALIZER",
      "PokerWidgetChangeAvatarContainer",
      texts,
    );
  }

  /**
   * Services go to the scope of the widgets page, where the controller reads them, while settings,
   * models and controllers go to the widget's own scope.
   */
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    registerAvatarServices(this.getWidgetsScopeName());
    registerControls(menuItems, scrolling, pictures, crop, hostFiles);
    const isClub = this.getClubId() !== null;
    // These are defaults for the scope. The components are registered under their class names, so
    // renaming a class also changes the name it is found by. The base height is 550, or null in
    // the phone design.
    this.registerScopeParamDefaults(scope, {
      baseHeight: this.getWidgetsScopeParam("design") === "phone" ? null : 550,
      hideCloseButton: false,
      tabs: isClub ? this.getClubTabs() : this.getTabs(),
      [DEFAULT_PAGE]: isClub ? this.getClubDefaultPage() : this.getDefaultPage(),
      PokerWidgetChangeAvatarContainer,
      PokerWidgetPredefinedAvatarsContainer,
      PokerWidgetCustomizeAvatarsContainer,
      PokerWidgetMyAvatarsContainer,
      widgetScreenModel: "POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL",
      widgetScreenController: "POKER_WIDGET_CHANGE_AVATAR_SCREEN_CONTROLLER",
    });
    // The keys must match the names that the containers give in `models()` and the
    // `widgetScreenModel` setting above; a differing key would leave them without their model.
    this.registerScopeModels(scope, {
      POKER_WIDGET_CHANGE_AVATAR_MODEL: PokerWidgetChangeAvatarModel,
      POKER_WIDGET_CHANGE_AVATAR_SCREEN_MODEL: PokerWidgetChangeAvatarScreenModel,
    });
    // The screen controller's key is repeated as text in the `widgetScreenController` setting, so
    // both have to change together.
    this.registerScopeControllers(scope, {
      POKER_WIDGET_CHANGE_AVATAR_CONTROLLER: PokerWidgetChangeAvatarController,
      POKER_WIDGET_CHANGE_AVATAR_SCREEN_CONTROLLER: PokerWidgetChangeAvatarScreenController,
    });
  }

  /** The page's own: a setting of this widget alone would come too late for the tabs. */
  getClubId(): number | null {
    // Turns 0 and a missing value into null, so that the caller's check against null is enough.
    return this.getWidgetsScopeParam("clubId") || null;
  }

  /**
   * This and the next three methods are called through `this` during setup, so a subclass can
   * override one to offer other tabs or another first page.
   */
  getTabs(): readonly AvatarsTabName[] {
    return [AvatarsTab.PREDEFINED, AvatarsTab.CUSTOMIZE, AvatarsTab.MY_AVATARS];
  }

  getClubTabs(): readonly AvatarsTabName[] {
    return [AvatarsTab.CUSTOMIZE];
  }

  getDefaultPage(): AvatarsTabName {
    return AvatarsTab.CUSTOMIZE;
  }

  /**
   * Has to name one of the pages from `getClubTabs`, which here is the only one.
   */
  getClubDefaultPage(): AvatarsTabName {
    return AvatarsTab.CUSTOMIZE;
  }

  /**
   * The inherited setup for this client runs first, and the screen type is then taken from the
   * design.
   */
  override initPokerWidgetQt(scope: string): void {
    super.initPokerWidgetQt(scope);
    this.registerScreenTypeOfDesign(scope);
  }
}

/**
 * The style sheet comes in at this level, so a subclass of the plain initializer can do without it
 * or bring its own.
 */
export class BasePokerWidgetChangeAvatarInitializer extends PokerWidgetChangeAvatarInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { changeAvatar: styles });
  }
}

export class ZorvekPokerWidgetChangeAvatarInitializer extends BasePokerWidgetChangeAvatarInitializer {}

export class QuillfenPokerWidgetChangeAvatarInitializer extends ZorvekPokerWidgetChangeAvatarInitializer {}

declare module "../../../runtime/names/params" {
  interface Params {
    /** The club that the page was opened for. */
    clubId: number | null;
  }
}
