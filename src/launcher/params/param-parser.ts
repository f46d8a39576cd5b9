import type { DesignType } from "../../runtime/names/design-types";
import { withRegistry } from "../../runtime/registry-access";

/** One setting of a widget, out of a nested record of settings. */
export interface ModuleParamPair {
  /** The name under which it is registered, such as `widget-casino-game[gameId]`. */
  fullKey: string;
  key: string;
  value: unknown;
}

type Parser = (value: unknown) => unknown;

const DESIGN_TYPES: readonly string[] = ["WEB", "TABLET", "PHONE"] satisfies DesignType[];

const words = (text: string) => text.split(" ");

const BOOLEANS = words(
  "restoreSessionByReloadOwner supportCasinoGames useServiceWorkers isDemo openMobileGameInNewWindow editableBonusCode allowMiniGames allowDisplayCurrencySetting supportPromo logAPIErrors prod showCashierAfterLoadingApp useCurrencyConversion takeEmptySeat supportMetaMaskLogin secondary debug remember analyticsTrackEvents",
);
const INTEGERS = words(
  "clubId tableId entryId seatIdx tournamentId moneyType mode promoId playerId clientPingIntervalInSeconds checkConnectionPingIntervalInSeconds checkConnectionTimeoutInSeconds createConnectionTimeoutInSeconds analyticsSampleRate",
);
const ARRAYS = words("allowedLocales currenciesOrder iceServers");

/** Gives the params of the page's address, which are all text, their types. */
export class ParamParser extends withRegistry(Object) {
  /** `moduleKey` is the `widget-<type>` that the value stood under, if any. */
  parse(name: string, value: unknown, moduleKey?: string): unknown {
    return this.getParseFuncByParam(name, moduleKey)(value);
  }

  getParseFuncByParam(name: string, moduleKey?: string): Parser {
    const helper = this.getParam("helperModel");
    if (BOOLEANS.includes(name)) {
      return (value) => helper.parseBoolean(value);
    }
    // The games of a casino have names, those of a poker table numbers.
    if (INTEGERS.includes(name) || (name === "gameId" && moduleKey !== "widget-casino-game")) {
      return (value) => helper.parseInteger(value);
    }
    if (ARRAYS.includes(name)) {
      return (value) => this.parseArray(value);
    }
    switch (name) {
      case "defaultSpeedAnimation":
        return (value) => helper.parseFloat(value);
      case "defaultValues":
        return (value) => this.parseJSON(value);
      case "pageParams":
        return (value) => this.parsePageParams(value);
      default:
        return (value) => helper.parseString(value);
    }
  }

  /** The settings that a `widget-<type>` holds, in their order. */
  createModuleParamPairs(moduleKey: string, value: unknown): ModuleParamPair[] {
    const pairs: ModuleParamPair[] = [];
    this.buildModuleParamString(pairs, moduleKey, value);
    return pairs;
  }

  /** Appends the settings of a record to `pairs`; those of one design or one scope lie a level deeper. */
  buildModuleParamString(pairs: ModuleParamPair[], prefix: string, value: unknown): void {
    if (typeof value !== "object" || value === null) {
      return;
    }
    for (const [key, member] of Object.entries(value)) {
      const fullKey = `${prefix}[${key}]`;
      if (DESIGN_TYPES.includes(key) || key.startsWith("scope")) {
        this.buildModuleParamString(pairs, fullKey, member);
      } else {
        pairs.push({ fullKey, key, value: member });
      }
    }
  }

  /** The decoded value, null for text that is no JSON. */
  parseJSON(value: unknown): unknown {
    try {
      return this.getParam("helperModel").parseJSON(value as string);
    } catch (error) {
      console.error(error);
      return null;
    }
  }

  parseArray(value: unknown): unknown[] {
    return Array.isArray(value) ? value : [value];
  }

  parseArrayOfNumbers(value?: readonly unknown[] | null): number[] {
    return (value ?? []).map((member) => this.getParam("helperModel").parseInteger(member));
  }

  parsePageParams(value: unknown): Record<string, unknown> {
    return { ...(value as object) };
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    paramParser: ParamParser;
  }
}
