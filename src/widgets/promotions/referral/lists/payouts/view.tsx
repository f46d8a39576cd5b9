/*
 * Draws the payouts as a table of plain text cells. The base container does the work of the list
 * and asks this class for the list's name, its columns and the text of each cell. Settings choose
 * the columns, and `getText` turns one field of a row into text for each of them.
 */
import { MoneyType } from "../../../../../runtime/enums/money-type";
import { uncheckedTextKey } from "../../../../../runtime/names/texts";
import type { ResourceAttributes } from "../../../../../webapi/json-api";
import type { PayoutsColumn } from "../columns";
import { type ListContainerProps, ReferralListContainer } from "../list-container";
import type { ListName } from "../list-data";

/** What the invited friends have brought the player. */
export class WidgetReferralPayoutsContainer extends ReferralListContainer<PayoutsColumn> {
  static readonly defaultProps: Partial<ListContainerProps> = {
    t: "WIDGET_REFERRAL_PAYOUTS_CONTAINER",
    baseClassName: "WidgetReferralPayoutsContainer",
    variant: "default",
    color: "dark",
  };

  protected override getListName(): ListName {
    return "payouts";
  }

  protected override getColumns() {
    return this.getScopeParam("payoutsColumns");
  }

  protected override getCell(column: PayoutsColumn, row: ResourceAttributes) {
    return { text: this.getText(column, row) };
  }

  private getText(column: PayoutsColumn, row: ResourceAttributes): string | number | undefined {
    const formatter = this.getParam("dataFormatter");
    // The result is null for a currency that is not known, and the two money columns below deal
    // with that differently.
    const moneyType = this.getParam("currencyHelper").getMoneyTypeByIsoCode(row.currency);
    const options = { useCurrencyForShow: this.getScopeParam("useCurrencyForShow") };
    switch (column) {
      case "id":
        return row.id;
      case "date":
        // A stamp of 11:05 UTC reads 13:05 for a player two hours ahead.
        return formatter.formatServerDate(
          this.getParam("helperModel").parseDate(row.stamp),
          "{d}-{M}-{yyyy} {HH}:{mm}",
        );
      case "type":
        return this.getLocalizedString(
          uncheckedTextKey(this.getParam("transactionTypeEnum").byMoneyTransactionType(row.type)),
        );
      case "referral":
        return row.nickname;
      case "revenue-percent":
        return row.percent;
      case "money-type":
        return moneyType === null ? "" : formatter.formatMoneyType(moneyType, options);
      case "amount":
        // An amount is shown even if its currency is unknown, while the currency's own cell stays
        // empty.
        return formatter.formatMoneyDigit(row.value, moneyType ?? MoneyType.UNKNOWN, options);
      default:
        return "";
    }
  }
}

declare module "../../../../../runtime/names/components" {
  interface Components {
    WIDGET_REFERRAL_PAYOUTS_CONTAINER: typeof WidgetReferralPayoutsContainer;
  }
}
