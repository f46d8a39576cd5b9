/*
 * Lays the tickets out in a scroll panel with an arrow on either side. The base class supplies the
 * scrolling, the count of pages and whether there is a page before or after. This class adds the
 * markup and, for languages written from right to left, the jump to the end when that count
 * changes.
 */
import { SnapScrollPanel, type SnapScrollPanelProps } from "../../../ui/controls/scroll/snap-scroll-panel";

/** The player's tickets in a row. Who reads from right to left begins at its end. */
export class TicketStrip extends SnapScrollPanel {
  /**
   * The comparison keeps the strip where the player has scrolled it: other updates leave the count
   * alone and cause no jump. While there is no scroller yet, the optional chain lets the call pass
   * without effect.
   */
  override componentDidUpdate(_props: SnapScrollPanelProps, { pages }: SnapScrollPanel["state"]): void {
    if (pages !== this.state.pages && this.getParam("dataFormatter").isRtlDirection()) {
      this.scrollPanel?.scroll?.scroller?.goToPage(this.state.pages);
    }
  }

  /**
   * The text is a mere arrow sign, so the label carries the words for a screen reader. At either
   * end the arrow stays in place but is disabled.
   */
  private renderArrow(className: "prev" | "next", text: string, isEnabled: boolean, onTouchTap: () => void) {
    const Button = this.getComponent("Button");
    return (
      <Button
        className={`ticket-nav-button ${className}`}
        contentClassName="button-text"
        aria-label={this.getLocalizedString(className === "prev" ? "pw-previous" : "pw-next")}
        disable={!isEnabled}
        onTouchTap={onTouchTap}
      >
        {text}
      </Button>
    );
  }

  override render() {
    const { items } = this.props;
    const ScrollPanel = this.getComponent("ScrollPanel");
    return (
      <div class="player-tickets-list">
        <div class="scroll-panel-holder">
          <div class="scroll-panel-wrapper">
            <ScrollPanel
              componentRef={this.setScrollPanel}
              wrapperClassName="tickets"
              options={this.getOptions(items)}
              onScrollEnd={this.onScrollEnd}
              onRefresh={this.updatePages}
            >
              {items}
            </ScrollPanel>
          </div>
        </div>
        {this.renderArrow("prev", "‹", this.hasPrev, this.scrollPrev)}
        {this.renderArrow("next", "›", this.hasNext, this.scrollNext)}
      </div>
    );
  }
}
