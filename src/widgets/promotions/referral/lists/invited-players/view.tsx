/*
 * Fills the common list page with what is special to invitations: a filter by status, a search
 * field, and a button in each open invitation's row to send it again. The base class draws the
 * page and calls the overrides here for columns, cells and filters. Nothing is changed in place:
 * what the player does leaves as a scope note, and the outcome comes back through the model.
 */
import { uncheckedTextKey } from "../../../../../runtime/names/texts";
import { ignoreSecondTap } from "../../../../../ui/controls/second-tap";
import type { ResourceAttributes } from "../../../../../webapi/json-api";
import type { ReferralData } from "../../model";
import type { InvitedPlayersColumn } from "../columns";
import { type ListContainerProps, ReferralListContainer } from "../list-container";
import type { ListName } from "../list-data";
import { type InvitedUserStatus, WidgetReferralInvitedUserStatusType } from "./invited-user-status";

/** The invited friends, to be searched for and to be reminded. */
export class WidgetReferralInvitedPlayersContainer extends ReferralListContainer<InvitedPlayersColumn> {
  static readonly defaultProps: Partial<ListContainerProps> = {
    t: "WIDGET_REFERRAL_INVITED_PLAYERS_CONTAINER",
    baseClassName: "WidgetReferralInvitedPlayersContainer",
    variant: "default",
    color: "dark",
  };

  /**
   * The base class picks the rows, the page info, the notes and the text keys by this name.
   */
  protected override getListName(): ListName {
    return "invitedPlayers";
  }

  protected override getColumns() {
    return this.getScopeParam("invitedPlayersColumns");
  }

  /**
   * A model field that rendering reads has to be named here, or the page does not ask for it.
   */
  protected override getFields(): (keyof ReferralData)[] {
    return [...super.getFields(), "invitedPlayersFilterValue", "invitedPlayersSearchValue", "resendInviteCodeRequest"];
  }

  /**
   * Decides whether a phone shows the choices opened at first. Status 1 with "All" as the default
   * counts as narrowed, and so does any text; "All" without a text leaves it to the days.
   */
  protected override isNarrowed(data: ReferralData): boolean {
    const { invitedPlayersFilterValue: status, invitedPlayersSearchValue: text } = data;
    const isUsual = status === "All" || status === this.getScopeParam("invitedPlayersStatusDefaultValue");
    return !isUsual || Boolean(text) || super.isNarrowed(data);
  }

  /**
   * The action column holds a button and no value to sort by. This also keeps it out of the sort
   * choice on phones.
   */
  protected override canSort(column: InvitedPlayersColumn): boolean {
    return column !== "action";
  }

  // Choices

  private getStatusName(status: unknown): string {
    // An unknown status has the key "", which is returned as it is instead of being looked up as a
    // text.
    const key = this.getParam("invitedUserStatusEnum").toString(status);
    return key && this.getLocalizedString(uncheckedTextKey(key));
  }

  protected override renderFilters() {
    return (
      <>
        {this.renderChoice<InvitedUserStatus>({
          name: "invitedUsersFilter",
          items: this.getScopeParam("invitedPlayersStatusValues").map((value) => ({
            value,
            text: this.getStatusName(value),
          })),
          value: this.state.model?.invitedPlayersFilterValue,
          onChange: (status) => this.sendScopeNotification("INVITED_PLAYERS_PAGE_CHANGE_FILTER", status),
        })}
        {this.renderSearch()}
      </>
    );
  }

  /**
   * One function serves both the button and the input; as an arrow function it keeps its this when
   * handed over.
   */
  private readonly onSearch = (): void => this.sendScopeNotification("INVITED_PLAYERS_PAGE_SEARCH_SEND", undefined);

  private renderSearch() {
    // This one name is the input's class, the model's field, the start of the placeholder's key
    // and the theme's name, so they can only change together.
    const name = "invitedPlayersSearchValue";
    const placeholder = this.getLocalizedString(`${name}-placeholder`);
    const Input = this.getComponent("INPUT");
    const Button = this.getComponent("SIMPLE_BUTTON");
    return (
      <div class={this.getBlockClasses("search")}>
        <Input
          className={name}
          value={this.state.model?.[name]}
          placeholder={placeholder}
          tabIndex={0}
          onChange={(text) => this.sendScopeNotification("INVITED_PLAYERS_PAGE_CHANGE_SEARCH", text as string)}
          onSubmitEditing={({ repeat }) => repeat || this.onSearch()}
          {...this.getThemeStyle(name)}
        />
        <Button text={placeholder} tabIndex={0} onTouchTap={this.onSearch} {...this.getThemeStyle("sendSearch")} />
      </div>
    );
  }

  // Rows

  protected override getCell(column: InvitedPlayersColumn, row: ResourceAttributes) {
    // Columns without a case of their own show the row's attribute of the same name, so such a
    // column must be named as the web API names the attribute.
    switch (column) {
      case "referralRegisteredDate":
      case "inviteCreatedDate":
        return { text: this.getParam("dataFormatter").formatServerDate(row[column], "{d}/{M}/{yyyy}") };
      case "status":
        return { text: this.getStatusName(row.status) };
      case "action":
        return { renderCell: () => this.renderActions(row) };
      default:
        return { text: row[column] };
    }
  }

  /**
   * Only status 0, INVITED, gets the button; other rows keep an empty block. The button is
   * disabled while the row's id is in resendInviteCodeRequest, so other rows can still be used.
   */
  private renderActions({ id, status }: ResourceAttributes) {
    const Button = this.getComponent("SIMPLE_BUTTON");
    return (
      <div class="actions">
        {status === WidgetReferralInvitedUserStatusType.INVITED && (
          <Button
            text={this.getLocalizedString("button-resend-invite")}
            tabIndex={0}
            disabled={this.state.model?.resendInviteCodeRequest.includes(id)}
            onTouchTap={(event) => this.resend(id, event)}
            {...this.getThemeStyle("resendInvite")}
          />
        )}
      </div>
    );
  }

  /**
   * The id goes to the controller's resend, which sends the request and shows the alerts.
   */
  private resend(id: number, event?: MouseEvent): void {
    ignoreSecondTap(event, this.getParam("isTouchScreen"));
    this.sendScopeNotification("RESEND_INVITE_CODE_REQUEST", id);
  }
}

/**
 * The same name is used as t in the default props and as the key in the widget part.
 */
declare module "../../../../../runtime/names/components" {
  interface Components {
    WIDGET_REFERRAL_INVITED_PLAYERS_CONTAINER: typeof WidgetReferralInvitedPlayersContainer;
  }
}
