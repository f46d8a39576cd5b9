/*
 * Saves the display name in two steps. The screen controller looks at the field, collects
 * objections and shows them; the request controller writes to the account and tells the client.
 * Between them goes a function that reads the field, not a finished value, because the field can
 * still change before the request leaves.
 */
import type { UserDetails } from "../../../webapi/parsers/users-data-parser";
import { AccountFormController } from "../../shared/account-form-controller";
import { AccountRequestController } from "../../shared/account-request-controller";
import type { DisplayNameFields } from "./model";

export class PokerWidgetChangeDisplayNameController extends AccountRequestController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_DISPLAY_NAME_CONTROLLER", "POKER_WIDGET_CHANGE_DISPLAY_NAME_MODEL");
  }

  /**
   * Reads the data once for the start and again just before sending. If the account was read in
   * between and turned an untouched "River" into "Rio", then "Rio" is sent, compared with the
   * account and reported to the client. The comparison ignores spaces at both ends.
   */
  async changeDisplayName(getData: () => DisplayNameFields): Promise<void> {
    let data = getData();
    await this.writeToAccount(
      "changeDisplayNameRequested",
      data,
      () => {
        data = getData();
        return this.getWidgetsScopeParam("userWebService").changeDisplayName(data);
      },
      ({ displayName }) => displayName?.trim() === data.displayName.trim(),
      { readFirst: this.readFirst },
    );
    // Reached only when the write has succeeded; if it throws, the client is told nothing here and
    // the caller does not get to accept().
    this.sendToClient("on-complete", { ...data });
  }
}

export class PokerWidgetChangeDisplayNameScreenController extends AccountFormController<DisplayNameFields> {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_CONTROLLER", "pw-cdn-request-failed");
  }

  get screenModel() {
    return this.getScopeModel("POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_MODEL")!;
  }

  protected get requests(): PokerWidgetChangeDisplayNameController {
    return this.getScopeController("POKER_WIDGET_CHANGE_DISPLAY_NAME_CONTROLLER")!;
  }

  /**
   * Undefined means the account said nothing about the name, so the field is left alone. Null
   * means there is no name, and the field becomes empty.
   */
  protected override readAccount({ displayName }: UserDetails): Partial<DisplayNameFields> {
    return displayName === undefined ? {} : { displayName: displayName ?? "" };
  }

  /**
   * An empty name ends here without a message or a request.
   */
  protected async submit(): Promise<void> {
    const displayName = this.screenModel.getDisplayName();
    if (!displayName) {
      return;
    }
    await this.send(async () => {
      // The objections are asked for only when the setting is on. Several are joined, one to a
      // line, into a single error at the field, and the return keeps the request from being sent.
      const texts = this.getScopeParam("needValidationDisplayName") ? this.validationDisplayName() : [];
      if (texts.length > 0) {
        this.screenModel.setErrors({ displayName: { text: texts.join("\n") } });
        return;
      }
      await this.requests.changeDisplayName(() => ({ displayName: this.screenModel.getDisplayName() }));
      this.accept();
    });
  }

  /** What a brand has against the name in the field, as texts for the player. */
  validationDisplayName(): string[] {
    // No objections by default, so the setting alone refuses nothing; a subclass has to override
    // this.
    return [];
  }

  /**
   * With closable off, a request to close is dropped without a word.
   */
  override close(): void {
    if (this.getScopeParam("closable")) {
      super.close();
    }
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CHANGE_DISPLAY_NAME_CONTROLLER: PokerWidgetChangeDisplayNameController;
    POKER_WIDGET_CHANGE_DISPLAY_NAME_SCREEN_CONTROLLER: PokerWidgetChangeDisplayNameScreenController;
  }
}
