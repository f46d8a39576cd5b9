import type { ControlSet } from "../../controls/control-set";
import { files } from "../../controls/files";
import { PokerWidgetFileInputController } from "./file-input-controller";
import { PokerWidgetFileInputFieldContainer } from "./file-input-field-container";
import { PokerWidgetFileInputModel } from "./file-input-model";
import styles from "./host-files.scss?inline";

/** Files from the native client's picker, for the widgets that take files. */
export const hostFiles: ControlSet = {
  needs: [files],
  shared: {
    params: { PokerWidgetFileInputFieldContainer },
    models: { POKER_WIDGET_FILE_INPUT_MODEL: PokerWidgetFileInputModel },
    controllers: { POKER_WIDGET_FILE_INPUT_CONTROLLER: PokerWidgetFileInputController },
  },
  styles: { hostFiles: styles },
};
