/*
 * Turns a place id into a parsed `BannerPlaceInfos`: `load` makes the service call, and the
 * scope's parser reads the document that comes back. The declaration at the end ties the command's
 * name to its data and result types.
 */
import { WidgetsScopeCmd } from "../../../runtime/commands/scope-cmd";
import { BaseModel } from "../../../runtime/models/base-model";
import type { BannerPlaceInfos } from "../../../webapi/parsers/banners-data-parser";
import { load } from "../../../webapi/request";
import { BannersWebService } from "../../../webapi/services/banners-web-service";

/** Asks the web API for a place with its banners. Who asks for the same place meanwhile gets the same answer. */
export class GetBannerPlaceInfoCmd extends WidgetsScopeCmd {
  /**
   * `load` is given this model together with the name of its list, so a rename of `placeIds` has
   * to be made in `execute` too.
   */
  private readonly requests = new BaseModel("GET_BANNER_PLACE_INFO", { placeIds: [] as unknown[] });
  private readonly service = new BannersWebService(this.getScopeName());

  override execute({ placeId }: { placeId: string }): Promise<BannerPlaceInfos> {
    return load(this, {
      kind: "shared",
      flag: [this.requests, "placeIds"],
      key: placeId,
      call: () => this.service.getBannerPlaceInfo(placeId),
      parse: (document) => this.getParam("bannersDataParser").parseBannerPlaceInfoData(document),
    });
  }
}

declare module "../../../runtime/names/registry" {
  interface Commands {
    GET_BANNER_PLACE_INFO: { data: { placeId: string }; result: BannerPlaceInfos };
  }
}
