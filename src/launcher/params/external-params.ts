import { operator } from "#operator";
import { Facade } from "../../runtime/facade/facade";
import type { HelperModel } from "../../runtime/helper/helper-model";
import type { RegisterParamUtil } from "../../runtime/initializers/base-initializer";
import { ConfigParamsList } from "../../runtime/names/launch-params";
import { ScopeUtil } from "../../runtime/scope-util";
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
 * What no link may say of whoever opens it: they would register in the account of somebody else, who has the password, or
 * accept other rules than the operator's.
 */
const NOT_IN_LINKS: Readonly<Record<string, readonly string[] | undefined>> = {
  "widget-registration-form": ["login", "password", "identityProvider", "accessToken"],
  "widget-form": ["login", "defaultValues"],
};

/**
 * Registers what comes from outside the page: the native client's configuration and the page's address. Only known
 * names pass. A setting of a widget, `widget-<type>[<name>]`, passes when the name in the brackets does.
 */
export function registerExternalParams(values: object, { scope, priority, ignored, parse = false }: Options): void {
  const facade = Facade.instance();
  const parser = facade.getParam("paramParser") as ParamParser;
  const util = facade.getParam("registerParamUtil") as RegisterParamUtil;
  const helper = facade.getParam("helperModel") as HelperModel;
  for (const [name, value] of Object.entries(values)) {
    const isModule = name.startsWith("widget-");
    const pairs = isModule
      ? parser.createModuleParamPairs(name, value)
      : [{ fullKey: name, key: name, value: value as unknown }];
    for (const pair of pairs) {
      if (parse && NOT_IN_LINKS[name]?.includes(pair.key)) {
        logger.warn("core:params", `The page's address may not set ${pair.fullKey}`);
        continue;
      }
      if (ConfigParamsList.includes(pair.key) && !ignored.includes(pair.key)) {
        const typed = parse ? parser.parse(pair.key, pair.value, isModule ? name : undefined) : pair.value;
        if (parse && pair.key === "webApiUrl" && !isKnownWebApi(String(typed), helper)) {
          logger.warn("core:params", `The page's address may not name the web API ${typed}`);
          continue;
        }
        util.registerParam(ScopeUtil.getName(scope, pair.fullKey), typed, priority);
      }
    }
  }
}

/** Anybody can write a link, and the web API that it names is told the session's token. */
function isKnownWebApi(address: string, helper: HelperModel): boolean {
  const { webApiHosts } = operator;
  if (!webApiHosts) {
    return true;
  }
  try {
    const url = new URL(address);
    return helper.isWayTrusted(url) && webApiHosts.includes(url.host);
  } catch {
    return false;
  }
}
