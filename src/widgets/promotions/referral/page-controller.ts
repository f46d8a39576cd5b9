/*
 * Ties the common page life cycle to the referral widget's shared model. A tab change runs start
 * on the controller, which goes on to handleShown only if its own page is the current tab.
 */
import type { ControllerName } from "../../../runtime/names/registry";
import { PageController } from "../../shared/page-controller";
import type { ScreenModel } from "../../shared/screen-model";
import type { WidgetReferralModel } from "./model";
import { LIVES, type ReferralPageName } from "./pages";

/** A page of the widget. It begins anew each time that the player chooses its tab, and sleeps while they see another one. */
export abstract class ReferralPageController extends PageController {
  constructor(
    scope: string,
    type: ControllerName,
    private readonly page: ReferralPageName,
  ) {
    super(scope, type);
    this.setScopeNoteHandler("TAB_CHANGED", () => this.start());
  }

  /** What all pages know. */
  protected get model(): WidgetReferralModel {
    return this.getScopeModel("REFERRAL_MODEL")!;
  }

  /**
   * Adapts the shared model to one page by building field names from LIVES: "invited-players"
   * gives "invited", hence "invitedScreenReady". A new page needs both fields in the model.
   */
  override get screenModel(): ScreenModel {
    const { model } = this;
    const ready = `${LIVES[this.page]}ScreenReady` as const;
    const error = `${LIVES[this.page]}ScreenError` as const;
    return (
      model && {
        getScreenReady: () => model.getParam(ready),
        setScreenReady: (isReady) => model.setParam(ready, isReady),
        getScreenError: () => model.getParam(error),
        setScreenError: (hasFailed) => model.setParam(error, hasFailed),
        batch: (change) => model.batch(change),
      }
    );
  }

  protected override getTimingLabel(): string {
    return `referral:${this.page}`;
  }

  protected override isOpen(): boolean {
    return this.model.getCurrentTab() === this.page;
  }

  /**
   * The base start comes first, and the tab is checked after it, so a hidden page is restarted but
   * not shown.
   */
  protected override start(): void {
    super.start();
    if (this.isOpen()) {
      this.handleShown();
    }
  }
}
