/*
 * Draws one place in the row of tickets, which is either empty or holds a ticket that can be used
 * or redeemed. Pointing, tapping or a hot key makes a full place active, and its amount then gives
 * way to two buttons. Their presses all go through one method, which compares the time of the
 * press with the time since which the player could know what lies there, and hands the ticket to
 * the callbacks in the props only if enough time has passed. The item itself changes nothing about
 * the ticket.
 */
import clsx from "clsx";
import { PokerWidgetBaseContainer } from "../../../runtime/components/scope-container";
import { DOUBLE_TAP_TIME } from "../../../ui/controls/second-tap";
import { type Ticket, TicketStatus } from "../core/cashier-model";
import { formatCash } from "../core/format-cash";

/** A place for a ticket. */
export interface EmptySlot {
  id: -1;
}

/**
 * The event is optional, because a press need not come from a mouse.
 */
type Action = (ticket: Ticket, event?: MouseEvent) => void;

interface TicketItemProps {
  ticket: Ticket | EmptySlot;
  className?: string;
  onUse?: Action;
  onRedeem?: Action;
}

interface TicketItemState {
  /** The player points at the ticket: it shows what can be done with it. */
  active: boolean;
}

/**
 * The id of -1 is the one mark of an empty slot. As a type guard it also lets the compiler allow
 * the fields of a ticket after the check.
 */
const isTicket = (ticket: Ticket | EmptySlot): ticket is Ticket => ticket.id !== -1;

export class TicketItemContainer extends PokerWidgetBaseContainer<TicketItemProps, TicketItemState> {
  /** Since when the player has known what a press would do. */
  private knownSince = performance.now();
  private readonly hotKeysHandlers = {
    // A key only shows the buttons. They can be focused themselves, so using a ticket takes a
    // further press on one of them.
    clickButton: (): false => {
      this.activate();
      return false;
    },
  };

  override createInitialState(): TicketItemState {
    return { active: false };
  }

  private readonly activate = (): void => {
    // An empty slot stays inactive, so there are no buttons without a ticket to act on.
    if (isTicket(this.props.ticket)) {
      this.setState({ active: true });
    }
  };

  private readonly deactivate = (): void => this.setState({ active: false });

  /** The tap that shows the buttons is none on them, nor is the second one of a player in a hurry. */
  private readonly onTouchTap = (): void => {
    // Taps on an item that is already active change nothing here. In particular they do not
    // restart the time, which would make the press on a button look hasty.
    if (!this.state.active) {
      this.knownSince = performance.now();
      this.activate();
    }
  };

  /**
   * Runs the action unless the press came too early. Refused presses restart the time as well, so
   * of a quick series only the first can count. An item mounted at 1000 that handles at 1020 a
   * click made at 990 gets 990 - 1000 = -10, which is below the limit, and ignores it.
   */
  private press(action: Action | undefined, event?: MouseEvent): void {
    const { ticket } = this.props;
    const now = performance.now();
    // The time stamp tells when the event happened, not when a busy page got round to it, and runs
    // on the same clock as performance.now(). Without an event the present moment is taken.
    const isHasty = (event?.timeStamp ?? now) - this.knownSince < DOUBLE_TAP_TIME;
    this.knownSince = now;
    if (!isHasty && isTicket(ticket)) {
      action?.(ticket, event);
    }
  }

  private readonly onUse = (event?: MouseEvent): void => this.press(this.props.onUse, event);
  private readonly onRedeem = (event?: MouseEvent): void => this.press(this.props.onRedeem, event);

  /**
   * A ticket without an expiration date does not expire. Otherwise its date is converted from UTC
   * before it is compared with the present, and a ticket that ends at this very millisecond can no
   * longer be redeemed.
   */
  allowRedeem({ isConvertible, status, expirationDate }: Ticket): boolean {
    const end = expirationDate && this.getParam("dataFormatter").convertUTCToLocalDate(expirationDate);
    return isConvertible && status === TicketStatus.ACTIVE && (!end || end.getTime() > Date.now());
  }

  /** The buttons show pictures. Their texts are for those who listen or wonder. */
  private renderAction(name: string, text: string, onTouchTap: (event?: MouseEvent) => void, disable = false) {
    const Button = this.getComponent("Button");
    return (
      <Button className={`ticket-action ${name}`} tabIndex={0} tooltip={text} disable={disable} onTouchTap={onTouchTap}>
        {text}
      </Button>
    );
  }

  /**
   * Redeeming is disabled rather than left out when it is not allowed, so the other button keeps
   * its place.
   */
  private renderActions(ticket: Ticket) {
    return (
      <div class="actions">
        {this.renderAction(
          "redeem",
          this.getLocalizedString("pw-cashier-ticket-redeem"),
          this.onRedeem,
          !this.allowRedeem(ticket),
        )}
        {this.renderAction("use", this.getLocalizedString("pw-cashier-ticket-use"), this.onUse)}
      </div>
    );
  }

  private renderTicket(ticket: Ticket) {
    const date = this.getParam("dataFormatter").formatServerDate(ticket.expirationDate, "pw-cashier-ticket-exp");
    return (
      <>
        <div class="name">{ticket.name}</div>
        <div class="expiration-date">{date}</div>
        {this.state.active ? (
          this.renderActions(ticket)
        ) : (
          <div class="amount">{ticket.amount ? formatCash(this, ticket.amount, ticket.currency) : ""}</div>
        )}
      </>
    );
  }

  override render() {
    const { ticket, className } = this.props;
    const { active } = this.state;
    const Panel = this.getComponent("Panel");
    // On a touch screen only a tap or a key activates the item, so that onTouchTap can note the
    // time before the buttons appear.
    const hasHover = !this.getParam("isTouchScreen");
    // An empty slot gets no role and no content, and the tab key passes it by.
    const isFull = isTicket(ticket);
    return (
      <Panel
        className={clsx("ticket-item-container", className, active && "active", !isFull && "empty")}
        // A button cannot have others in it.
        role={isFull ? (active ? "group" : "button") : undefined}
        tabIndex={isFull ? 0 : -1}
        hotKeysMap={this.getParam("buttonKeyMap")}
        hotKeysHandlers={this.hotKeysHandlers}
        onTouchTap={this.onTouchTap}
        // A finger brings a mouse along, which would show the buttons before the tap arrives.
        onMouseEnter={hasHover ? this.activate : undefined}
        onMouseLeave={this.deactivate}
        onClickOutside={active ? this.deactivate : undefined}
      >
        <div class="ticket-item-container-content">{isFull && this.renderTicket(ticket)}</div>
      </Panel>
    );
  }
}

/**
 * Gives the name its type for lookups such as the one on the status page. It registers nothing at
 * run time.
 */
declare module "../../../runtime/names/components" {
  interface Components {
    TicketItemContainer: typeof TicketItemContainer;
  }
}
