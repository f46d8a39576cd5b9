import { operator } from "#operator";
import { Facade } from "../../runtime/facade/facade";
import type { PageHelper } from "../../runtime/helper/page-helper";
import type { RegisterParamUtil } from "../../runtime/initializers/base-initializer";
import { ConfigParamsList } from "../../runtime/names/launch-params";
import { ScopeUtil } from "../../runtime/scope-util";
import { hasNativeClient, isInsideOurs } from "../bridge/native-client";
import type { ParamParser } from "./param-parser";

interface Options {
  scope: string;
  priority: number;
  /** Names that have another way into the page. */
  ignored: readonly string[];
  /** The values are texts of an address: give each the type that its name asks for. */
  parse?: boolean;
}

/**
 * What no link may say of whoever opens it, whichever widget asks: they would register in an account that somebody else has
 * the password or the e-mail address of, or accept other rules than the operator's.
 */
const NOT_IN_LINKS = ["login", "password", "identityProvider", "accessToken", "defaultValues"];

/**
 * Whose session it is. A link could bring the one of whoever wrote it, and the player would pay into their account: both wait
 * until a native client is known to be there.
 */
export const SESSION_PARAMS: readonly string[] = ["auth", "playerId"];

/**
 * Registers what comes from outside the page: the native client's configuration and the page's address. Only known
 * names pass. A setting of a widget, `widget-<type>[<name>]`, passes when the name in the brackets does.
 */
export function registerExternalParams(values: object, { scope, priority, ignored, parse = false }: Options): void {
  const facade = Facade.instance();
  const parser = facade.getParam("paramParser") as ParamParser;
  const util = facade.getParam("registerParamUtil") as RegisterParamUtil;
  const helper = facade.getParam("helperModel") as PageHelper;
  for (const [name, value] of Object.entries(values)) {
    const isModule = name.startsWith("widget-");
    const pairs = isModule
      ? parser.createModuleParamPairs(name, value)
      : [{ fullKey: name, key: name, value: value as unknown }];
    for (const { key, value, fullKey } of pairs) {
      if (!ConfigParamsList.includes(key) || ignored.includes(key)) {
        continue;
      }
      const typed = parse ? parser.parse(key, value, isModule ? name : undefined) : value;
      if (parse && (Number.isNaN(typed) || !isForLinks(key, value, helper))) {
        logger.warn("core:params", `The page's address may not set ${fullKey} like this`);
        continue;
      }
      util.registerParam(ScopeUtil.getName(scope, fullKey), typed, priority);
    }
  }
}

function isForLinks(key: string, value: unknown, helper: PageHelper): boolean {
  // An address can make a record of any param, and whoever reads a text would fail.
  const isReadable = key === "pageParams" || [value].flat().every((text) => typeof text === "string");
  return isReadable && !NOT_IN_LINKS.includes(key) && (key !== "webApiUrl" || isKnownWebApi(String(value), helper));
}

/**
 * Anybody can write a link, and the web API that it names is told the session's token. What we ask for would become part of a
 * query, and a trusted host may have pages that pass on to wherever their query says.
 */
function isKnownWebApi(address: string, helper: PageHelper): boolean {
  const { webApiHosts } = operator;
  if (/[?#]/.test(address)) {
    return false;
  }
  if (!webApiHosts) {
    // A payment page could lead its own frame, or the window it stands in, to ours.
    return hasNativeClient() && !isInsideOurs();
  }
  try {
    const url = new URL(address);
    return helper.isWayTrusted(url) && webApiHosts.includes(url.host);
  } catch {
    return false;
  }
}
