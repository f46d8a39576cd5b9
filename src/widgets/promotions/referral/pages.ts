import type { Components } from "../../../runtime/names/components";
import type { OwnParam } from "../../../runtime/names/params";
import type { LoadPart } from "../../shared/widget-part";

/** The pages behind the tabs, in the words of the settings. Each is also the beginning of its title's key. */
export type ReferralPageName = "invite-players" | "invited-players" | "payouts";

/** The beginnings of the fields in which the model keeps the life of each page. */
export const LIVES = { "invite-players": "inviteForm", "invited-players": "invited", payouts: "payouts" } as const;

/** The container of each page. A page without one is empty. */
export const PAGES = "pages" as OwnParam<"pages", Partial<Record<ReferralPageName, keyof Components>>>;

/** Where the widget opens. */
export const DEFAULT_PAGE = "defaultPage" as OwnParam<"defaultPage", ReferralPageName>;

declare module "../../../runtime/names/params" {
  interface Params {
    /** The pages on offer, in the order of their tabs. */
    referralTabs: ReferralPageName[];
    /** What each page arrives with. */
    referralPageParts: Partial<Record<ReferralPageName, LoadPart>>;
  }
}
