/*
 * Bundles what the payouts page needs to be plugged into the widget: controls, settings,
 * controller, styles and texts. The container is wrapped in both contexts and registered under the
 * name that the view gives as its `t`. The columns listed here are the ones shown by default,
 * fewer than the view can draw.
 */
import { withCommonContext, withThemeContext } from "../../../../../runtime/components/contexts";
import type { SortOrder } from "../../../../../runtime/enums/sort-order";
import { TransactionType } from "../../../../../runtime/enums/transaction-type";
import { transactionTypes } from "../../../../shared/transaction-types/texts";
import type { WidgetPart } from "../../../../shared/widget-part";
import type { PayoutsColumn } from "../columns";
import { listControls } from "../list-controls";
import { texts } from "../texts";
import styles from "../view.scss?inline";
import { WidgetReferralPayoutsController } from "./controller";
import { WidgetReferralPayoutsContainer } from "./view";

/** What the invited friends have brought the player. */
export const payouts: WidgetPart = {
  controls: [...listControls, { params: { transactionTypeEnum: new TransactionType() } }],
  params: {
    WIDGET_REFERRAL_PAYOUTS_CONTAINER: withThemeContext(withCommonContext(WidgetReferralPayoutsContainer)),
    useCurrencyForShow: false,
    payoutsColumns: ["id", "date", "type", "money-type", "amount"],
    payoutsUnsortedFilterSortField: "date",
    payoutsUnsortedFilterSortOrder: "sort-descending",
  },
  controllers: { WIDGET_REFERRAL_PAYOUTS_CONTROLLER: WidgetReferralPayoutsController },
  styles: { referralLists: styles },
  texts: [texts, transactionTypes],
};

declare module "../../../../../runtime/names/params" {
  interface Params {
    /**
     * Both the choice and the sequence of columns come from this setting.
     */
    payoutsColumns: PayoutsColumn[];
    /** The order while the player has chosen none. */
    payoutsUnsortedFilterSortField: PayoutsColumn;
    /**
     * Together with the field above this gives the newest payouts first, sent to the server as
     * `-stamp`.
     */
    payoutsUnsortedFilterSortOrder: SortOrder;
  }
}
