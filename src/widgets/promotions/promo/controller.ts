import { currencies, type Need } from "../../../launcher/session/needs";
import type { Props } from "../../../runtime/names/host-messages";
import { registerControls } from "../../../ui/controls/control-set";
import { toList } from "../../../webapi/json-api";
import { abandon, isDenial, load } from "../../../webapi/request";
import { EntryScreenController, entryRootController, getKnownTabs } from "../../shared/entry-widget";
import { PROMO_TABS, type PromoTab, type WidgetPromoRootModel } from "./model";
import { createRewardRows } from "./rewards";

export class WidgetPromoRootController extends entryRootController("promoId") {}

export class WidgetPromoScreenController extends EntryScreenController<WidgetPromoRootModel> {
  private hasControls = false;

  private readonly promotion: Need = {
    owner: "everybody", // guests see it, too, but without a player's progress and rewards
    renewed: true,
    translated: true,
    isThere: () => this.screenModel.getPromotion() !== null,
    ask: () => this.readPromotion().catch((error) => this.leavePromotion(error)),
  };

  /** They are on their way while the web API looks for the promotion. */
  private readonly controls: Need = {
    isThere: () => this.hasControls,
    ask: () => this.loadControls(),
  };

  constructor(scope: string) {
    super(scope, "WIDGET_PROMO_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("PROMO_CHANGE_TAB", (tab) => this.screenModel.setCurrentTab(tab));
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_PROMO_SCREEN_MODEL")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [currencies, this.promotion, this.controls];
  }

  protected override clear(): void {
    const tabs = getKnownTabs("promoTabs", this.getParentScopeParam("promoTabs"), PROMO_TABS);
    abandon([this.screenModel, "promotionRequested"]);
    this.screenModel.setTabs(tabs);
    this.screenModel.setCurrentTab(tabs[0] ?? this.screenModel.getCurrentTab());
    this.screenModel.setPromotion(null);
  }

  override handleWidgetPropsChanged(changed: Props): void {
    if ("promoId" in changed) {
      this.start();
    }
  }

  /** What the player sees stays until there is something newer. */
  override refresh(): void {
    if (this.screenModel.getScreenReady()) {
      this.readPromotion({ anew: true }).catch(() => undefined);
    } else {
      super.refresh();
    }
  }

  /** The operator may have taken it away while the player was looking elsewhere. */
  private leavePromotion(error: unknown): never {
    if (isDenial(error) && this.screenModel?.getScreenReady()) {
      this.failToRead(error);
    }
    throw error;
  }

  /** Fails when there is none. */
  async readPromotion({ anew = false } = {}): Promise<void> {
    const promoId = this.getRootModel().getPromoId();
    await load(this, {
      anew,
      kind: "read",
      flag: [this.screenModel, "promotionRequested"],
      call: () => this.getWidgetsScopeParam("promotionsWebService").getPromotion(promoId),
      accepts: ({ errors, data }) => !errors && toList(data).length > 0,
      parse: (document) => this.getParam("promotionsDataParser").parsePromotionData(document)[0]!,
      store: (promotion) => {
        this.screenModel.setPromotion(promotion);
        this.getScopeModel("WIDGET_PROMO_REWARDS_SCREEN_MODEL")!.setRewards(createRewardRows(promotion));
      },
    });
  }

  /** Without them there is the error screen, where the player can try again. */
  private async loadControls(): Promise<void> {
    try {
      const [{ serverHtml }, ...others] = await Promise.all([
        import("../../../ui/controls/server-html"),
        ...(this.screenModel.getTabs().length > 1 ? [import("../../../ui/controls/tabs")] : []),
      ]);
      registerControls(serverHtml, ...others.map(({ tabs }) => tabs));
      this.hasControls = true;
    } catch (error) {
      console.error(error);
    }
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_PROMO_SCREEN_CONTROLLER: WidgetPromoScreenController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    PROMO_CHANGE_TAB: PromoTab;
  }
}

declare module "../../../runtime/names/params" {
  interface Params {
    /** The promotion to show when the native client names none. */
    promoId: number;
    /** The pages below the head of a promotion, in their order. One alone needs no tabs. */
    promoTabs: readonly PromoTab[];
  }
}
