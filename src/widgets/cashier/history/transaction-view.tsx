/*
 * Shows one transaction as pairs of label and value, either in place or in a popup over the page.
 * The popup prefers the copy of the transaction that the pages of the history model hold now, and
 * hands it to the view, which it looks up by name in a scope. The values come from
 * describeTransaction, the same source that the list reads, so list and details agree. Closing
 * runs through one handler of the popup, which asks the widgets scope to hide the screen by its
 * number.
 */
import clsx from "clsx";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { PokerWidgetBaseContainer, type ScopeContainerProps } from "../../../runtime/components/scope-container";
import type { HistoryData } from "./model";
import { type CashierHistoryColumn, describeTransaction, type Transaction } from "./transaction";

/**
 * The order here is the order on the screen. "action" is left out because it has no text to read.
 */
const COLUMNS = ["id", "date", "type", "from-player", "to-player", "status", "value", "comment"] as const;

/** What many transactions do not have. */
const OPTIONAL: readonly CashierHistoryColumn[] = ["from-player", "to-player", "comment"];

interface TransactionViewProps extends ScopeContainerProps {
  baseClassName?: string;
  className?: string;
  transactionInfo: Transaction;
  allowTitle?: boolean;
  showCloseButton?: boolean;
  useScroll?: boolean;
  onClose?: () => void;
}

/** All that there is to read of a transaction. */
export class PokerWidgetsTransactionViewContainer extends PokerWidgetBaseContainer<TransactionViewProps> {
  /**
   * allowTitle has no default, so the title stays away unless the caller asks for it.
   */
  static readonly defaultProps = {
    baseClassName: "PokerWidgetsTransactionViewContainer",
    className: "",
    showCloseButton: false,
    useScroll: false,
  } as const;

  private renderPair(column: (typeof COLUMNS)[number]) {
    const { baseClassName, transactionInfo } = this.props;
    const text = describeTransaction(this, column, transactionInfo);
    // An empty comment or an unknown sender takes its label away with it, while an empty status
    // keeps its label beside a blank value.
    if (!text && OPTIONAL.includes(column)) {
      return null;
    }
    // The header is put into a second text that shapes the label, so a language can set its own
    // punctuation around it.
    const header = this.getLocalizedString(`pw-history-header-${column}`);
    const Panel = this.getComponent("Panel");
    return (
      <Panel key={column} className={`${baseClassName}__pair ${column}`}>
        <div class={`${baseClassName}__pair_label`}>
          {this.getLocalizedString("pw-transaction-view-label-format", [header])}
        </div>
        <div class={`${baseClassName}__pair_value`}>{text}</div>
      </Panel>
    );
  }

  private renderInfo() {
    const { baseClassName, useScroll } = this.props;
    const ScrollPanel = this.getComponent("ScrollPanel");
    const info = <div class={`${baseClassName}__info`}>{COLUMNS.map((column) => this.renderPair(column))}</div>;
    // Both ways show the same pairs; the wrapper is added just for scrolling.
    return useScroll ? (
      <div class={`${baseClassName}__info_scroll_wrapper`}>
        <ScrollPanel>{info}</ScrollPanel>
      </div>
    ) : (
      info
    );
  }

  override render() {
    const { baseClassName, className, allowTitle, showCloseButton, onClose } = this.props;
    const Button = this.getComponent("SimpleButton");
    return (
      <div class={clsx(baseClassName, className)}>
        <div class={`${baseClassName}__content`}>
          {allowTitle && (
            <div class={`${baseClassName}__title`}>
              <div class="text">{this.getLocalizedString("pw-transaction-view-title")}</div>
            </div>
          )}
          {this.renderInfo()}
          {showCloseButton && (
            <div class={`${baseClassName}__buttons`}>
              <Button className={`${baseClassName}__button`} tabIndex={0} onTouchTap={onClose}>
                {this.getLocalizedString("pw-close")}
              </Button>
            </div>
          )}
        </div>
      </div>
    );
  }
}

interface TransactionPopupProps extends ScopeContainerProps {
  baseClassName?: string;
  /** The number of the screen. */
  id: number;
  /** Where the content is looked up. */
  containerScopeName?: string;
  modal?: boolean;
  data: { transactionInfo: Transaction };
}

interface TransactionPopupState {
  screenModel: Pick<HistoryData, "pages"> | null;
}

/** The same, over the page. */
export class PokerWidgetsTransactionViewPopupContainer extends PokerWidgetBaseContainer<
  TransactionPopupProps,
  TransactionPopupState
> {
  static readonly defaultProps = { baseClassName: "PokerWidgetsTransactionViewPopupContainer" } as const;

  /**
   * The pages are all that the popup reads, so the declared fields and the Pick in the state must
   * be changed together.
   */
  override models(): ModelDeclarations {
    return { screenModel: { model: "POKER_WIDGET_CASHIER_HISTORY_SCREEN_MODEL", fields: ["pages"], scope: true } };
  }

  /**
   * An arrow function in a field keeps its `this`, as it is handed to both the popup and the
   * button in the view.
   */
  private readonly close = (): void => this.sendWidgetsScopeNotification("PW_HIDE_SCREEN", { id: this.props.id });

  /** The list may have been read again meanwhile. */
  private getTransaction(): Transaction {
    // Rows of all the pages held are searched by strict equality of ids, so 7 does not match "7".
    // When the row is gone, or there are no pages, the transaction that the popup was opened with
    // is shown.
    const { transactionInfo } = this.props.data;
    const rows = Object.values(this.state.screenModel?.pages ?? {}).flat();
    return rows.find(({ id }) => id === transactionInfo.id) ?? transactionInfo;
  }

  override render() {
    const { baseClassName, scopeName, containerScopeName, modal } = this.props;
    const Popup = this.getWidgetsScopePrototypeComponent("PokerWidgetsPopupComponent");
    // containerScopeName decides where the view is looked up, while scopeName is the scope that
    // the view is given to work in.
    const View = this.getScopePrototypeComponent("PokerWidgetsTransactionViewContainer", containerScopeName);
    return (
      <Popup className={baseClassName} modal={modal} onClose={this.close}>
        <View
          transactionInfo={this.getTransaction()}
          scopeName={scopeName}
          allowTitle
          showCloseButton
          useScroll
          onClose={this.close}
        />
      </Popup>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetsTransactionViewContainer: typeof PokerWidgetsTransactionViewContainer;
    PokerWidgetsTransactionViewPopupContainer: typeof PokerWidgetsTransactionViewPopupContainer;
  }
}
