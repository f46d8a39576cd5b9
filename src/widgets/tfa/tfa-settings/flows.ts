import { PokerWidgetTfaPage as Page } from "../../../runtime/enums/poker-widget-tfa-page";
import { TfaType } from "../../../runtime/enums/tfa-type";
import type { SettingsFields } from "./model";

/** What the player is doing when a code is asked for. */
export const TfaSettingsWidgetState = {
  ENABLE_TFA: "enable-tfa",
  DISABLE_TFA: "disable-tfa",
  CHANGE_TFA_OPERATION: "change-tfa-operation",
} as const;

const { ENABLE_TFA, DISABLE_TFA, CHANGE_TFA_OPERATION } = TfaSettingsWidgetState;

/** The ways to get codes, each with the pages on which it is switched on and off, in their order. */
const METHODS = [
  {
    type: TfaType.SMS,
    /** In the keys of its texts. */
    name: "sms",
    /** Where the account says that codes go; nothing for codes that the player has already. */
    address: "phoneNumber",
    [ENABLE_TFA]: [Page.ENABLE_SMS_ENTER_PHONE_PAGE, Page.ENABLE_SMS_ENTER_CODE_PAGE, Page.ENABLE_SMS_COMPLETE_PAGE],
    [DISABLE_TFA]: [Page.DISABLE_SMS_ENTER_PHONE_PAGE, Page.DISABLE_SMS_COMPLETE_PAGE],
  },
  {
    type: TfaType.EMAIL,
    name: "email",
    address: "email",
    [ENABLE_TFA]: [
      Page.ENABLE_EMAIL_ENTER_ADDRESS_PAGE,
      Page.ENABLE_EMAIL_ENTER_CODE_PAGE,
      Page.ENABLE_EMAIL_COMPLETE_PAGE,
    ],
    [DISABLE_TFA]: [Page.DISABLE_EMAIL_ENTER_ADDRESS_PAGE, Page.DISABLE_EMAIL_COMPLETE_PAGE],
  },
  {
    type: TfaType.GOOGLE_AUTHENTICATOR,
    name: "google",
    address: null,
    [ENABLE_TFA]: [
      Page.ENABLE_GOOGLE_DOWNLOAD_APP_PAGE,
      Page.ENABLE_GOOGLE_SCAN_QR_PAGE,
      Page.ENABLE_GOOGLE_COMPLETE_PAGE,
    ],
    [DISABLE_TFA]: [Page.DISABLE_GOOGLE_COMPLETE_PAGE],
  },
] as const;

export type TfaMethod = (typeof METHODS)[number];

type FlowPage = TfaMethod[typeof ENABLE_TFA | typeof DISABLE_TFA][number];

export type TfaPageName =
  FlowPage | typeof Page.ENABLE_PAGE | typeof Page.DISABLE_PAGE | typeof Page.OPERATIONS_VERIFY_CODE_PAGE;

export interface TfaFlow {
  method: TfaMethod;
  state: (typeof TfaSettingsWidgetState)[keyof typeof TfaSettingsWidgetState];
  page: TfaPageName;
  pages: readonly TfaPageName[];
}

export const findMethod = (type: number | null | undefined) => METHODS.find((method) => method.type === type);

/** What the player has picked to be switched on. It may not be on offer any more, or have no pages. */
export const findChosenMethod = ({ tfaType, tfaTypes }: Pick<SettingsFields, "tfaType" | "tfaTypes">) =>
  tfaTypes.includes(tfaType ?? 0) ? findMethod(tfaType) : undefined;

const FLOWS = METHODS.flatMap((method) =>
  ([ENABLE_TFA, DISABLE_TFA] as const).map((state) => ({
    method,
    state,
    pages: method[state] as readonly TfaPageName[],
  })),
);

/** What the player is doing on a page. The account's own method confirms changes. */
export function findFlow(page: TfaPageName | null, accountType: number | null | undefined): TfaFlow | undefined {
  if (page === Page.OPERATIONS_VERIFY_CODE_PAGE) {
    const method = findMethod(accountType);
    return method && { method, state: CHANGE_TFA_OPERATION, page, pages: [page] };
  }
  const flow = page && FLOWS.find(({ pages }) => pages.includes(page));
  return flow ? { ...flow, page } : undefined;
}

/** Those that the player confirms with a code. */
const CODE_PAGES: readonly string[] = [
  Page.ENABLE_SMS_ENTER_CODE_PAGE,
  Page.ENABLE_EMAIL_ENTER_CODE_PAGE,
  Page.ENABLE_GOOGLE_COMPLETE_PAGE,
  Page.DISABLE_SMS_COMPLETE_PAGE,
  Page.DISABLE_EMAIL_COMPLETE_PAGE,
  Page.DISABLE_GOOGLE_COMPLETE_PAGE,
  Page.OPERATIONS_VERIFY_CODE_PAGE,
];

export const asksForCode = ({ page }: TfaFlow): boolean => CODE_PAGES.includes(page);

/**
 * Whether there is a code to check. It may have come although the page knows of none: the answer was lost, or the player has
 * gone back and begun anew. The web API itself says what is wrong with one that should switch an app off.
 */
export const hasCode = ({ method, state }: TfaFlow, code: string): boolean =>
  code !== "" || (state === DISABLE_TFA && !method.address);
