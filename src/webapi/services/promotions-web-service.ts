/*
 * Reads promotions with their tasks and rewards, and sends what a player does with them. Reads
 * name GET and hand the query over in the place of the data; the sending methods leave the HTTP
 * method to the default of `send`. Ids are encoded, so that one with a slash stays a single step
 * of the path.
 */
import { BaseWebService, type Id, type RequestOptions } from "../base-web-service";
import type { ApiDocument } from "../json-api";

/** Promotions, their tasks and rewards. */
export class PromotionsWebService extends BaseWebService {
  getPromotions(query?: object): Promise<ApiDocument> {
    return this.send("promotions", query, { method: "GET" });
  }

  getPromotion(id: Id, query: object = {}): Promise<ApiDocument> {
    return this.send(`promotions/${encodeURIComponent(id)}`, query, { method: "GET" });
  }

  getPromotionTasks(id: Id, query?: object): Promise<ApiDocument> {
    return this.send(`promotions/${encodeURIComponent(id)}/tasks`, query, { method: "GET" });
  }

  getPromotionRewards(id: Id, query?: object): Promise<ApiDocument> {
    return this.send(`promotions/${encodeURIComponent(id)}/rewards`, query, { method: "GET" });
  }

  confirmMembership(data: { joinCode: string }, options?: RequestOptions): Promise<ApiDocument> {
    // Here the join code in the data tells which promotion is meant; `promotionConfirmMembership`
    // has its id in the path instead.
    return this.send("promotions/confirm-membership", data, options);
  }

  promotionConfirmMembership(id: Id, data?: object): Promise<ApiDocument> {
    return this.send(`promotions/${encodeURIComponent(id)}/confirm-membership`, data);
  }

  promotionRewardAction(rewardId: Id, action: string, data?: object): Promise<ApiDocument> {
    // The action is part of the path too, and is encoded like the id: "a/b" becomes "a%2Fb".
    return this.send(`promotions/reward/${encodeURIComponent(rewardId)}/${encodeURIComponent(action)}`, data);
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    promotionsWebService: PromotionsWebService;
  }
}
