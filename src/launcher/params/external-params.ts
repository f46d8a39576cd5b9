import { Facade } from "../../runtime/facade/facade";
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
 * Registers what comes from outside the page: the native client's configuration and the page's address. Only known
 * names pass. A setting of a widget, `widget-<type>[<name>]`, passes when the name in the brackets does.
 */
export function registerExternalParams(values: object, { scope, priority, ignored, parse = false }: Options): void {
  const facade = Facade.instance();
  const parser = facade.getParam("paramParser") as ParamParser;
  const util = facade.getParam("registerParamUtil") as RegisterParamUtil;
  for (const [name, value] of Object.entries(values)) {
    const isModule = name.startsWith("widget-");
    const pairs = isModule
      ? parser.createModuleParamPairs(name, value)
      : [{ fullKey: name, key: name, value: value as unknown }];
    for (const pair of pairs) {
      if (ConfigParamsList.includes(pair.key) && !ignored.includes(pair.key)) {
        const typed = parse ? parser.parse(pair.key, pair.value, isModule ? name : undefined) : pair.value;
        util.registerParam(ScopeUtil.getName(scope, pair.fullKey), typed, priority);
      }
    }
  }
}
