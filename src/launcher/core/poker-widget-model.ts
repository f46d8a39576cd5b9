import { PokerWidgetBaseModel } from "../../runtime/models/poker-widget-base-model";

/** A question to the player that the native client shows. */
export interface ConfirmRequest {
  title?: string;
  content?: string;
  confirmText?: string;
  cancelText?: string;
  /** A double tap asks once about the same thing, and a "yes" settles all questions about it. */
  about?: string;
  confirm?: () => void;
  cancel?: () => void;
}

export interface PokerWidgetData {
  confirmLastId: number;
  /** The questions without an answer so far, by the text form of their id. */
  confirms: Record<string, ConfirmRequest>;
}

export class PokerWidgetModel extends PokerWidgetBaseModel<PokerWidgetData> {
  constructor(scope: string, data?: Partial<PokerWidgetData>) {
    super(scope, "POKER_WIDGET_MODEL", { confirmLastId: 0, confirms: {}, ...data });
  }

  /** The next id: each call gives another one. */
  getConfirmLastId(): number {
    const id = this.getParam("confirmLastId") + 1;
    this.setParam("confirmLastId", id);
    return id;
  }

  getConfirms(): Record<string, ConfirmRequest> {
    return this.getParam("confirms");
  }

  setConfirms(confirms: Record<string, ConfirmRequest>): void {
    this.setParam("confirms", confirms, true);
  }

  addConfirmData(request: ConfirmRequest): number {
    const id = this.getConfirmLastId();
    this.setConfirms({ ...this.getConfirms(), [id]: request });
    return id;
  }

  removeConfirmData(id: number | string): ConfirmRequest | undefined {
    const { [String(id)]: request, ...others } = this.getConfirms();
    this.setConfirms(others);
    return request;
  }

  removeConfirmsAbout(about: string): void {
    const others = Object.entries(this.getConfirms()).filter(([, request]) => request.about !== about);
    this.setConfirms(Object.fromEntries(others));
  }

  removeLastConfirmData(): ConfirmRequest | undefined {
    return this.removeConfirmData(this.getParam("confirmLastId"));
  }
}

declare module "../../runtime/names/registry" {
  interface Models {
    POKER_WIDGET_MODEL: PokerWidgetModel;
  }
}
