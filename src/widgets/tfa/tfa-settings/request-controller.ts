import { HandledError } from "../../../runtime/errors";
import type { ApiDocument } from "../../../webapi/json-api";
import { abandon, load } from "../../../webapi/request";
import { readAttributes } from "../../shared/account-request-controller";
import { isEnabled } from "../methods";
import { hasType, readType, TfaRequestController } from "../tfa-request-controller";

export class PokerWidgetTfaSettingsController extends TfaRequestController {
  constructor(scope: string) {
    super(scope, "POKER_WIDGET_TFA_SETTINGS_CONTROLLER", "POKER_WIDGET_TFA_SETTINGS_MODEL", "pw-ts-request-failed");
  }

  get account() {
    return this.getScopeModel("POKER_WIDGET_TFA_SETTINGS_MODEL")!;
  }

  override isBusy(): boolean {
    return super.isBusy() || this.account.getFlowPagesRequested();
  }

  override forget(): void {
    super.forget();
    abandon([this.account, "tfaGoogleInfoRequested"]);
    this.account.setParams({ tfaGoogleInfo: null, flowPagesRequested: false });
  }

  /** Switches a method on or, with the code of "unknown", off. The client hears of whatever the account says then. */
  async changeType(type: number): Promise<void> {
    const changed = await this.change("changeTfaTypeRequested", type, {
      call: () => this.service.setTfaType({ type }),
      look: this.typeQuestion.call,
      parse: (document) => readType(this.parser.parseChangeTfaTypeData(document)) ?? 0,
      isDone: (now) => now === type,
      accepts: hasType,
      useDetailMessage: true,
    });
    // The app has its key by now, or the site may have dropped it: whoever holds the phone next has no business with it.
    this.account.setParams({ tfaType: changed, tfaGoogleInfo: null });
    this.sendToClient("on-tfa-type-changed", { tfaType: changed });
    if (changed !== type) {
      this.beginAnew();
      throw new HandledError(this.getLocalizedString("pw-ts-code-change-type-error"));
    }
    // A site may protect something by itself as soon as there is a second factor.
    const { call, parse } = this.operationsQuestion;
    const operations = await this.lookAgain("changeTfaTypeRequested", call, parse);
    this.account.setTfaOperations(operations ?? this.account.getTfaOperations());
  }

  /** Each question makes a new key, and ends the former one: it is asked once, and for this player alone. */
  async createAppKey(): Promise<void> {
    if (isEnabled(await this.askForType())) {
      // This page was left open, and the player has done it elsewhere: a new key would end the codes of their app.
      this.beginAnew();
      throw new HandledError(this.getLocalizedString("pw-ts-code-change-type-error"));
    }
    if (this.account.getTfaGoogleInfo()) {
      return;
    }
    await load(this, {
      kind: "write",
      flag: [this.account, "tfaGoogleInfoRequested"],
      key: null,
      call: () => this.service.getTfaGoogleInfo(),
      parse: (document) => this.parser.parseTfaGoogleInfoData(document),
      accepts: hasKey,
      store: (info) => this.account.setTfaGoogleInfo(info),
      lostText: this.getLocalizedString("pw-ts-request-failed"),
    });
  }

  /** Ends with the question for the key, when somebody begins anew. */
  private askForType(): Promise<number | null> {
    return load(this, {
      kind: "read",
      flag: [this.account, "tfaGoogleInfoRequested"],
      ...this.typeQuestion,
      accepts: hasType,
    });
  }
}

function hasKey(document: ApiDocument): boolean {
  const { url, accessToken } = readAttributes(document) ?? {};
  return !document.errors && Boolean(url || accessToken);
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_TFA_SETTINGS_CONTROLLER: PokerWidgetTfaSettingsController;
  }
}
