/*
 * Hands the facade factories for the avatar and club services, not finished objects. The two
 * parsers go under plain names, the same for every scope, while each web service is built with its
 * scope and carries that scope in its name.
 */
import { Facade } from "../../runtime/facade/facade";
import { ScopeUtil } from "../../runtime/scope-util";
import { AvatarsDataParser } from "../../webapi/parsers/avatars-data-parser";
import { ClubsDataParser } from "../../webapi/parsers/clubs-data-parser";
import { AvatarsWebService } from "../../webapi/services/avatars-web-service";
import { ClubsWebService } from "../../webapi/services/clubs-web-service";

/** For widgets with pictures of players or logos of clubs. */
export function registerAvatarServices(scope: string): void {
  Facade.instance().registerServices({
    avatarsDataParser: () => new AvatarsDataParser(),
    clubsDataParser: () => new ClubsDataParser(),
    // With the scope "PokerWidgets" the name becomes "PokerWidgets--avatarsWebService".
    [ScopeUtil.getName(scope, "avatarsWebService")]: () => new AvatarsWebService(scope),
    [ScopeUtil.getName(scope, "clubsWebService")]: () => new ClubsWebService(scope),
  });
}
