import { PokerWidgetBaseController } from "../../runtime/controllers/poker-widget-base-controller";
import type { BaseModel } from "../../runtime/models/base-model";
import type { PageMessages, PageMessageType, Props } from "../../runtime/names/host-messages";
import type { ControllerName, ModelName } from "../../runtime/names/registry";
import { ScopeUtil } from "../../runtime/scope-util";
import { type ApiDocument, type ResourceAttributes, toList } from "../../webapi/json-api";
import { load } from "../../webapi/request";

/** What is under way, by the names of the requests. */
export type RequestFlags = Record<string, boolean>;

/** Takes what a form's player wants to the web API, and what came of it to the native client. */
export class AccountRequestController extends PokerWidgetBaseController {
  constructor(
    scope: string,
    type: ControllerName,
    /** A model that holds flags alone. */
    private readonly flags: ModelName,
  ) {
    super(scope, type);
  }

  private get model(): BaseModel<RequestFlags> {
    return this.getScopeModel(this.flags) as unknown as BaseModel<RequestFlags>;
  }

  isBusy(): boolean {
    return Object.values(this.model.getData()).some(Boolean);
  }

  /** Another player has come: what the former one has sent must not keep them waiting. */
  forgetRequests(): void {
    for (const name of Object.keys(this.model.getData())) {
      this.model.setParam(name, false);
    }
  }

  /** Gives the attributes of what the web API has written. */
  protected write(
    flag: string,
    call: () => Promise<ApiDocument>,
    accepts = (document: ApiDocument) => !document.errors && Boolean(readAttributes(document)),
  ): Promise<ResourceAttributes> {
    return load(this, {
      kind: "write",
      flag: [this.model, flag],
      anew: true,
      call,
      accepts,
      parse: (document) => readAttributes(document) ?? {},
    });
  }

  sendToClient(type: PageMessageType, data?: Props): void {
    this.pokerWidgetSend(type, {
      widgetType: ScopeUtil.getLastSegment(this.getScopeName()),
      data,
    } as PageMessages[typeof type]);
  }
}

const readAttributes = ({ data }: ApiDocument) => toList(data)[0]?.attributes;
