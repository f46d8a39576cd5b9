/*
 * Hands the facade a factory for the banner parser under a plain name, so no scope is needed.
 */
import { Facade } from "../../runtime/facade/facade";
import { BannersDataParser } from "../../webapi/parsers/banners-data-parser";

/** For widgets with banners. */
export function registerBannerServices(): void {
  Facade.instance().registerServices({
    bannersDataParser: () => new BannersDataParser(),
  });
}
