import { pictures } from "../../../../ui/controls/pictures";
import { inputFields } from "../../../../ui/controls/text-fields/input-fields";
import type { WidgetPart } from "../../../shared/widget-part";
import { AddressPage, CodePage, CompletePage, DownloadPage, ScanPage } from "./pages";
import { PokerWidgetTfaStepsComponent } from "./steps";
import styles from "./view.scss?inline";

/** The pages on which players switch a method on or off, or confirm a change. */
export const flowPages: WidgetPart = {
  controls: [inputFields, pictures],
  params: {
    PokerWidgetTfaStepsComponent,
    PokerWidgetTfaEnableSmsEnterPhonePageContainer: AddressPage,
    PokerWidgetTfaEnableSmsEnterCodePageContainer: CodePage,
    PokerWidgetTfaEnableSmsCompletePageContainer: CompletePage,
    PokerWidgetTfaEnableEmailEnterAddressPageContainer: AddressPage,
    PokerWidgetTfaEnableEmailEnterCodePageContainer: CodePage,
    PokerWidgetTfaEnableEmailCompletePageContainer: CompletePage,
    PokerWidgetTfaEnableGoogleDownloadAppPageContainer: DownloadPage,
    PokerWidgetTfaEnableGoogleScanQrPageContainer: ScanPage,
    PokerWidgetTfaEnableGoogleCompletePageContainer: CodePage,
    PokerWidgetTfaDisableSmsEnterPhonePageContainer: AddressPage,
    PokerWidgetTfaDisableSmsCompletePageContainer: CodePage,
    PokerWidgetTfaDisableEmailEnterAddressPageContainer: AddressPage,
    PokerWidgetTfaDisableEmailCompletePageContainer: CodePage,
    PokerWidgetTfaDisableGoogleCompletePageContainer: CodePage,
    PokerWidgetTfaOperationsVerifyCodePageContainer: CodePage,
  },
  styles: { tfaFlow: styles },
};
