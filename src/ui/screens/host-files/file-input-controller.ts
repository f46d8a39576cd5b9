/*
 * Passes requests for files to the native client and its answers to the model. Each request is
 * entered in the model under an id that travels to the client and back, which is how an answer
 * finds its field.
 */
import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import type { ClientMessages } from "../../../runtime/names/host-messages";

interface SelectFileRequest {
  fileInputKey: string;
  /** Types and file-name extensions. */
  acceptFormats: readonly string[];
  /** In bytes. */
  maxSize: number;
}

/** Asks the native client for files and brings its answers to the fields. */
export class PokerWidgetFileInputController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_FILE_INPUT_CONTROLLER");
    this.setScopeNoteHandler("PW_SELECT_FILE", (request) => this.selectFile(request));
    this.setScopeNoteHandler("PW_FILE_SELECTED", (answer) => this.onFileSelected(answer));
    // Called without a file, changeFile sends empty strings, which clears the field.
    this.setScopeNoteHandler("PW_DELETE_FILE", (fileInputKey) => this.changeFile(fileInputKey));
    // Forgets the open requests, so that an answer meant for the previous player finds no field.
    this.setScopeNoteHandler("POKER_WIDGET_PLAYER_ID_CHANGED", () => this.model?.removeAllRequests());
  }

  private get model() {
    return this.getScopeModel("POKER_WIDGET_FILE_INPUT_MODEL");
  }

  private selectFile({ fileInputKey, acceptFormats, maxSize }: SelectFileRequest): void {
    // The id must exist before the message goes out, since the answer is matched by it alone.
    const id = this.model?.addRequest(fileInputKey);
    this.pokerWidgetSend("select-file", { data: { id, acceptFormats, maxSize } });
  }

  /** The native client has told the player itself what was wrong with a file. */
  private onFileSelected({ id, error, ...file }: ClientMessages["file-selected"]): void {
    // The request is taken out even when the answer carries an error; the field then keeps what it
    // had. An answer without an id, or with one that the model doesn't know, changes nothing.
    const request = id && this.model?.removeRequest(id);
    if (request && !error) {
      this.changeFile(request.fileInputKey, file);
    }
  }

  /**
   * Parts that the answer leaves out become empty strings, so the three values always go to the
   * model together.
   */
  private changeFile(fileInputKey: string, { image = "", file = "", fileName = "" } = {}): void {
    this.model?.sendFileInputChangeImage(fileInputKey, { image, file, fileName });
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_FILE_INPUT_CONTROLLER: PokerWidgetFileInputController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    PW_SELECT_FILE: SelectFileRequest;
    /** Empties the field with the key. */
    PW_DELETE_FILE: string;
  }
}
