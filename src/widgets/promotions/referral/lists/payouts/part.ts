import type { SortOrder } from "../../../../../runtime/enums/sort-order";
import type { WidgetPart } from "../../../../shared/widget-part";
import type { PayoutsColumn } from "../columns";
import { texts } from "../texts";

/** What the invited friends have brought the player. */
export const payouts: WidgetPart = {
  params: {
    useCurrencyForShow: false,
    payoutsColumns: ["id", "date", "type", "money-type", "amount"],
    payoutsUnsortedFilterSortField: "date",
    payoutsUnsortedFilterSortOrder: "sort-descending",
  },
  texts,
};

declare module "../../../../../runtime/names/params" {
  interface Params {
    payoutsColumns: PayoutsColumn[];
    /** The order while the player has chosen none. */
    payoutsUnsortedFilterSortField: PayoutsColumn;
    payoutsUnsortedFilterSortOrder: SortOrder;
  }
}
