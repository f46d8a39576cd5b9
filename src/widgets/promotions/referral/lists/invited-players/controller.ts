/*
 * Keeps what the player has chosen about their invitations and turns it into requests for pages of
 * rows. A new status or text goes to the model and to the store first, and then the list is asked
 * for its first page. The filter of a request is read back from the model, so the model has to be
 * set before. Rows return through the base controller, which writes them to the model. Reminding a
 * friend runs apart from this: it sends one request and tells the outcome in alerts.
 */
import type { ListPage } from "../../../../../webapi/parsers/users-data-parser";
import { AnswerError, load } from "../../../../../webapi/request";
import type { ListFilter, ListQuery } from "../../../../shared/paged-list";
import type { InvitedPlayersColumn } from "../columns";
import { ReferralListController } from "../list-controller";
import type { InvitedUserStatus } from "./invited-user-status";

/** The friends whom the player has invited. Who has not answered yet can be reminded. */
export class WidgetReferralInvitedPlayersController extends ReferralListController<InvitedPlayersColumn> {
  /**
   * Seconds become milliseconds: a parameter of 1 gives 1000. At 0 no search starts while the
   * player writes.
   */
  private readonly searchDelay = 1000 * this.getScopeParam("debounceInputDelay");

  constructor(scope: string) {
    super(scope, "WIDGET_REFERRAL_INVITED_PLAYERS_CONTROLLER", "invitedPlayers");
    this.setScopeNoteHandler("INVITED_PLAYERS_PAGE_CHANGE_FILTER", (status) => this.changeStatus(status));
    this.setScopeNoteHandler("INVITED_PLAYERS_PAGE_CHANGE_SEARCH", (text) => this.changeSearch(text));
    this.setScopeNoteHandler("INVITED_PLAYERS_PAGE_SEARCH_SEND", () => this.list.showPage(1));
    this.setScopeNoteHandler("RESEND_INVITE_CODE_REQUEST", (id) => this.resend(id));
  }

  /**
   * The restored choices must be in the model before the base asks for page 1, as getFilter reads
   * them from there.
   */
  protected override onReady(): void {
    const statuses = this.getScopeParam("invitedPlayersStatusValues");
    const usual = this.getScopeParam("invitedPlayersStatusDefaultValue");
    const isStatus = (value: unknown): value is InvitedUserStatus => statuses.includes(value as InvitedUserStatus);
    const isText = (value: unknown): value is string => typeof value === "string";
    // A stored status counts only while it is among the offered values. Otherwise the default is
    // put to the same test, then the first value is taken, and null is left if none is offered.
    this.model.setParams({
      invitedPlayersFilterValue:
        this.list.getStored("WReferralInvitedPlayersFilterValue", isStatus) ??
        (isStatus(usual) ? usual : (statuses[0] ?? null)),
      invitedPlayersSearchValue: this.list.getStored("WReferralInvitedPlayersSearchValue", isText) ?? "",
    });
    super.onReady();
  }

  /**
   * With both choices at null, getFilter gives an empty list of statuses and an empty text.
   */
  protected override clear(): void {
    super.clear();
    this.model.setParams({ invitedPlayersFilterValue: null, invitedPlayersSearchValue: null });
  }

  private changeStatus(status: InvitedUserStatus): void {
    this.model.setInvitedPlayersFilterValue(status);
    this.list.store("WReferralInvitedPlayersFilterValue", status);
    this.list.showPage(1);
  }

  /**
   * Each change is stored as written, but the request waits for the pause.
   * INVITED_PLAYERS_PAGE_SEARCH_SEND asks without that delay.
   */
  private changeSearch(text: string): void {
    this.model.setInvitedPlayersSearchValue(text);
    this.list.store("WReferralInvitedPlayersSearchValue", text);
    if (this.searchDelay > 0) {
      void this.list.showFirstPageSoon(this.searchDelay);
    }
  }

  protected override getFilter(): ListFilter {
    const status = this.model.getInvitedPlayersFilterValue();
    const text = (this.model.getInvitedPlayersSearchValue() ?? "").trim();
    const all = this.getScopeParam("invitedPlayersStatusValues").filter((value) => value !== "All");
    // Statuses go out as a list of codes: of "All", 0, 1 and 2 the choice "All" gives [0, 1, 2], 1
    // gives [1] and null gives []. The ?? keeps the code 0, which || would drop.
    return {
      status: status === "All" ? all : [status ?? []].flat(),
      email: text,
      name: text,
      inviteCreatedDate: this.list.getPeriod(),
    };
  }

  protected override loadPage(query: ListQuery): Promise<ListPage> {
    return load(this, {
      kind: "read",
      call: () => this.getWidgetsScopeParam("userWebService").getInvitedPlayers(query),
      parse: (document) => this.getParam("usersDataParser").parseInvitationsData(document),
    });
  }

  /**
   * The id is the key under resendInviteCodeRequest, by which the view disables the button of that
   * row. The rows are not asked for again afterwards.
   */
  private async resend(id: number): Promise<void> {
    try {
      await load(this, {
        kind: "write",
        flag: [this.model, "resendInviteCodeRequest"],
        key: id,
        call: () => this.getWidgetsScopeParam("userWebService").getResendInviteCode(id),
        parse: () => undefined,
      });
      this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", {
        text: this.getLocalizedString("w-ref-resend-invite-request-success"),
      });
    } catch (error) {
      this.showResendError(error);
    }
  }

  /** The web API may name several reasons. Without any, nobody knows whether the mail is on its way. */
  private showResendError(error: unknown): void {
    // Only an AnswerError brings the web API's document; other failures count as having no
    // reasons.
    const reasons = error instanceof AnswerError ? (error.document.errors ?? []) : [];
    if (reasons.length === 0) {
      this.showError(error);
      return;
    }
    // A reason with a source gets this list's own title, another keeps the title it came with. One
    // that lacks a title or a detail is dropped, so two reasons may give one alert.
    const alerts = reasons.flatMap(({ source, title, detail }) => {
      const name = source ? this.getLocalizedString("w-error-referral-invited-players") : title;
      return name && detail ? [{ title: name, text: detail }] : [];
    });
    // Stands in when reasons came but none could be shown, so that the failure does not pass in
    // silence.
    const unclear = { text: this.getLocalizedString("w-ref-resend-invite-request-failed") };
    for (const alert of alerts.length > 0 ? alerts : [unclear]) {
      this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ERROR", alert);
    }
  }
}

declare module "../../../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_REFERRAL_INVITED_PLAYERS_CONTROLLER: WidgetReferralInvitedPlayersController;
  }
}

/**
 * A search that is sent carries no text, since the model already has it.
 */
declare module "../../../../../runtime/names/notifications" {
  interface Notifications {
    INVITED_PLAYERS_PAGE_CHANGE_FILTER: InvitedUserStatus;
    INVITED_PLAYERS_PAGE_CHANGE_SEARCH: string;
    INVITED_PLAYERS_PAGE_SEARCH_SEND: undefined;
    /** The id of the invitation. */
    RESEND_INVITE_CODE_REQUEST: number;
  }
}
