import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import { BannersDataParser } from "../../webapi/parsers/banners-data-parser";

/** For widgets with banners. */
export function registerBannerServices(): void {
  Facade.instance().registerParamDefault(
    "bannersDataParser",
    lazy(() => new BannersDataParser()),
  );
}
