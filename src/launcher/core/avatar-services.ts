import { Facade } from "../../runtime/facade/facade";
import { lazy } from "../../runtime/facade/params-manager";
import { ScopeUtil } from "../../runtime/scope-util";
import { AvatarsDataParser } from "../../webapi/parsers/avatars-data-parser";
import { ClubsDataParser } from "../../webapi/parsers/clubs-data-parser";
import { AvatarsWebService } from "../../webapi/services/avatars-web-service";
import { ClubsWebService } from "../../webapi/services/clubs-web-service";

/** For widgets with pictures of players or logos of clubs. */
export function registerAvatarServices(scope: string): void {
  const params = {
    avatarsDataParser: lazy(() => new AvatarsDataParser()),
    clubsDataParser: lazy(() => new ClubsDataParser()),
    [ScopeUtil.getName(scope, "avatarsWebService")]: lazy(() => new AvatarsWebService(scope)),
    [ScopeUtil.getName(scope, "clubsWebService")]: lazy(() => new ClubsWebService(scope)),
  };
  for (const [name, value] of Object.entries(params)) {
    Facade.instance().registerParamDefault(name, value);
  }
}
