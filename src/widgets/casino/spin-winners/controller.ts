import { currencies, type Need } from "../../../launcher/session/needs";
import type { SessionChange } from "../../../runtime/entries/widget-state-commands";
import type { SpinWinners } from "../../../webapi/parsers/tournament-data-parser";
import { isRefusal, load, type RequestFailure } from "../../../webapi/request";
import { WidgetScreenController } from "../../shared/screen-controller";
import { emptyList } from "./model";

const DAY = 24 * 60 * 60 * 1000;

/** Reads the list page by page, as far as the player looks. It is the same for everybody, so a new session changes nothing. */
export class PokerWidgetSpinTopWinnersScreenController extends WidgetScreenController {
  /** Whose web API the list is from. */
  private webApiEpoch?: number;

  private readonly winners: Need = {
    isThere: () => this.screenModel.getCurrentPage() > 0,
    ask: () => this.loadPage(),
  };

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_SPIN_TOP_WINNERS_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("LOAD_SPIN_TOP_WINNERS_NEXT_PAGE", () => this.handleLoadSpinTopWinnersNextPage());
    this.setScopeNoteHandler("PW_GET_SPIN_TOP_WINNERS_FAILED", (failure) => this.showFailure(failure));
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_SPIN_TOP_WINNERS_SCREEN_MODEL")!;
  }

  protected override getNeeds(): readonly Need[] {
    return [currencies, this.winners];
  }

  private getCurrentEpoch(): number | undefined {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")?.getWebApiEpoch();
  }

  /** Whoever signs in while they read stays at the same place. */
  override resetWidget(change?: SessionChange): void {
    if (!change || !this.screenModel.getScreenReady() || this.getCurrentEpoch() !== this.webApiEpoch) {
      super.resetWidget(change);
    }
  }

  protected override clear(): void {
    const webApiEpoch = this.getCurrentEpoch();
    if (webApiEpoch !== this.webApiEpoch || this.screenModel.getTournamentMember().length === 0) {
      this.webApiEpoch = webApiEpoch;
      this.screenModel.setParams(emptyList());
    }
  }

  /** The list goes on where it was: only an error screen is there to be refreshed. */
  override refresh(): void {
    if (!this.screenModel.getScreenReady()) {
      super.refresh();
    }
  }

  private handleLoadSpinTopWinnersNextPage(): void {
    const { spinTopWinnersRequested, currentPage, pageCount } = this.screenModel.getData();
    if (!spinTopWinnersRequested && currentPage < pageCount) {
      this.loadPage().catch(() => undefined);
    }
  }

  private loadPage(): Promise<unknown> {
    const page = this.screenModel.getCurrentPage() + 1;
    return load(this, {
      kind: "shared",
      flag: [this.screenModel, "spinTopWinnersRequested"],
      call: () =>
        this.getWidgetsScopeParam("tournamentWebService").getSpinTopWinners({
          page,
          filter: JSON.stringify(this.getSpinTopWinnersFilter()),
        }),
      accepts: ({ errors, message }) => !errors && !message,
      parse: (document) => this.getParam("tournamentDataParser").parseSpinWinnersData(document),
      store: (answer) => this.addWinners(answer, page),
      failed: "PW_GET_SPIN_TOP_WINNERS_FAILED",
    });
  }

  /** What has paid a prize within a day. */
  private getSpinTopWinnersFilter() {
    const currentTime = this.screenModel.getCurrentTime() || Date.now();
    this.screenModel.setCurrentTime(currentTime);
    const bound = new Date(currentTime - DAY).toISOString().slice(0, 19).replace("T", " ");
    return { stamp: [{ value: bound, operator: ">=" }], prize: [{ value: 0, operator: ">" }] };
  }

  /** New wins move the others on, so that the last of one page may come again on the next. */
  private addWinners({ data, meta }: SpinWinners, page: number): void {
    const { currentPage = page, pageCount = page } = meta ?? {};
    const known = currentPage === 1 ? [] : this.screenModel.getTournamentMember();
    const ids = new Set(known.map(({ id }) => id));
    const added = data.filter(({ id }) => !ids.has(id) && ids.add(id));
    this.screenModel.setParams({
      currentPage,
      pageCount,
      ...(added.length > 0 && { tournamentMember: [...known, ...added] }),
    });
  }

  /**
   * Where there is nothing yet, the error screen says that something is wrong, and why the web API has refused it. What else
   * that knows is told here.
   */
  private showFailure(failure: RequestFailure): void {
    const { errors, message } = failure.success ? failure.data : {};
    const reason = errors?.[0]?.detail || message;
    if ((reason && !isRefusal(failure)) || this.screenModel.getCurrentPage() > 0) {
      this.showError(reason || this.getLocalizedString("pw-spin-top-winners-request-failed"));
    }
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The player sees the end of the list. */
    LOAD_SPIN_TOP_WINNERS_NEXT_PAGE: undefined;
    PW_GET_SPIN_TOP_WINNERS_FAILED: RequestFailure;
  }
}
