import { PokerWidgetBaseModel } from "../../../runtime/models/poker-widget-base-model";

/** A file that the native client has handed over; what it has not told is "". */
export interface FileData {
  /** The content as a data address. Pictures come in the one, all else in the other. */
  image: string;
  file: string;
  fileName: string;
}

interface FileRequest {
  /** The field that has asked. */
  fileInputKey: string;
}

export interface FileInputData {
  lastRequestId: number;
  /** The requests without an answer so far, by the text form of their ids. */
  requests: Record<string, FileRequest>;
}

/** Knows which field each answer of the native client is for. */
export class PokerWidgetFileInputModel extends PokerWidgetBaseModel<FileInputData> {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_FILE_INPUT_MODEL", { lastRequestId: 0, requests: {} });
  }

  getNextRequestId(): number {
    const id = this.getParam("lastRequestId") + 1;
    this.setParam("lastRequestId", id);
    return id;
  }

  /** A field that asks again means its new question: an answer to the old one comes too late. */
  addRequest(fileInputKey: string): number {
    this.removeFileInputRequests(fileInputKey);
    const id = this.getNextRequestId();
    this.setParam("requests", { ...this.getParam("requests"), [id]: { fileInputKey } });
    return id;
  }

  removeRequest(id: number | string): FileRequest | null {
    const { [String(id)]: request = null, ...others } = this.getParam("requests");
    this.setParam("requests", others);
    return request;
  }

  removeFileInputRequests(fileInputKey: string): void {
    const others = Object.entries(this.getParam("requests")).filter(([, other]) => other.fileInputKey !== fileInputKey);
    this.setParam("requests", Object.fromEntries(others));
  }

  hasRequests(): boolean {
    return Object.keys(this.getParam("requests")).length > 0;
  }

  /** The fields look the same for another player, who has asked for nothing yet. */
  removeAllRequests(): void {
    this.setParam("requests", {});
  }

  sendFileInputChangeImage(fileInputKey: string, fileData: FileData): void {
    this.emit("FILE_INPUT_CHANGED", { fileInputKey, fileData });
  }
}

declare module "../../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_FILE_INPUT_MODEL: PokerWidgetFileInputModel;
  }
}
