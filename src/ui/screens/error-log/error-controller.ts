import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";

/** Collects what goes wrong on the page, to be read on the device itself. Nothing of it leaves the page. */
export class PokerWidgetErrorController extends PokerWidgetBaseController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_ERROR_CONTROLLER");
    this.setNoteHandler("INTERNAL_ERROR", ({ error }) => this.addError(error));
    this.setNoteHandler("LOG_WIDGET_MESSAGE", (entry) => this.addError(entry));
    this.setNoteHandler("SHOW_ALL_ERROR", () => this.toggle());
  }

  override init(): void {
    super.init();
    window.onerror = this.errorHandlerOnError;
  }

  /** Returns nothing: the error goes on to the console. */
  readonly errorHandlerOnError = (message: unknown): void => this.addError(message);

  private addError(error: unknown): void {
    const model = this.getScopeModel("POKER_WIDGET_ERROR_MODEL");
    model?.setListErrors([...model.getListErrors(), describe(error)]);
  }

  private toggle(): void {
    const model = this.getScopeModel("POKER_WIDGET_ERROR_MODEL");
    model?.setShowed(!model.getShowed());
  }
}

/** Anything can be thrown. */
function describe(error: unknown): string {
  if (typeof error !== "object" || error === null) {
    return String(error);
  }
  const { message = "", stack = "" } = error as Partial<Error>;
  if (message || stack) {
    // Some browsers leave the message out of the stack.
    return stack.includes(message) ? stack : `${message}\n${stack}`;
  }
  try {
    return JSON.stringify(error);
  } catch {
    return String(error);
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_ERROR_CONTROLLER: PokerWidgetErrorController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** A line for the list of errors. */
    LOG_WIDGET_MESSAGE: string;
  }
}
