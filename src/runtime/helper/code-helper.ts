import type { TextEnum } from "../enums/base-enum";
import type { AnyParamName } from "../names/params";
import { ListHelper } from "./list-helper";
import { StakesType } from "./stakes-type";

/** The tables of codes by the beginning of their text forms. */
const ENUMS = new Map([
  ["gt", "gameTypeEnum"],
  ["mt", "moneyTypeEnum"],
  ["pt", "potTypeEnum"],
  ["cmb", "combinationTypeEnum"],
  ["suit", "suitTypeEnum"],
]);

/** The browser's own form of a colour: `#rrggbb`, or `rgba(r, g, b, a)` when something shines through. */
function readColor(color: string): string | undefined {
  const context = document.createElement("canvas").getContext("2d");
  if (!context) {
    return undefined;
  }
  // A canvas ignores what is no colour: then the colours from before come out.
  const [first, second] = ["#000", "#fff"].map((before) => {
    context.fillStyle = before;
    context.fillStyle = color;
    return context.fillStyle;
  });
  return first === second ? first : undefined;
}

function hexByte(value: unknown): string {
  return Math.round(Number(value)).toString(16).padStart(2, "0").toUpperCase();
}

/** Colours, and the codes of the web API's tables. */
export class CodeHelper extends ListHelper {
  /** Texts of nine characters are #AARRGGBB, as the native client writes them; all others are as in style sheets. */
  parseColor(color?: string | null): string | undefined {
    return color ? readColor(/^#.{8}$/.test(color) ? `#${color.slice(3)}${color.slice(1, 3)}` : color) : undefined;
  }

  /** A style sheet's colour as #AARRGGBB. */
  stringifyColor(color: string): string | undefined {
    const css = readColor(color);
    if (css?.startsWith("#")) {
      return `#FF${css.slice(1).toUpperCase()}`;
    }
    const [, red, green, blue, alpha] = /^rgba\((\d+), (\d+), (\d+), (.+)\)$/.exec(css ?? "") ?? [];
    return alpha && `#${[Number(alpha) * 255, red, green, blue].map(hexByte).join("")}`;
  }

  /** The code of a text form such as "mt-usd" or "mt.usd". Bound, so that it can be handed over as it is. */
  readonly parseEnum = (text: string): number | undefined => {
    const form = text.replaceAll(".", "-");
    return this.getTypeByValue(form)?.fromString?.(form);
  };

  enumToString(value: number, table?: Pick<TextEnum, "toString"> | null): string {
    return table?.toString(value).replace("-", ".") ?? "";
  }

  /** The table of codes that a text form belongs to. */
  getTypeByValue(form: string): TextEnum | undefined {
    const name = ENUMS.get(form.split("-", 1)[0] as string);
    return name === undefined ? undefined : (this.getParam(name as AnyParamName) as TextEnum | undefined);
  }

  /** How high a table plays. A level without a threshold is never reached. */
  getStakesTypeByBaseStake(
    baseStake: number,
    {
      low = this.getParam("tableStakesLow"),
      medium = this.getParam("tableStakesMedium"),
      high = this.getParam("tableStakesHigh"),
    }: { low?: number; medium?: number; high?: number } = {},
  ): string | undefined {
    const levels = [
      [high, StakesType.HIGH_STAKES],
      [medium, StakesType.MEDIUM_STAKES],
      [low, StakesType.LOW_STAKES],
      [0, StakesType.MICRO_STAKES],
    ] as const;
    return levels.find(([threshold]) => typeof threshold === "number" && baseStake >= threshold)?.[1];
  }
}

declare module "../names/params" {
  interface Params {
    /** The base stakes from which a table plays at low, medium and high stakes. */
    tableStakesLow?: number;
    tableStakesMedium?: number;
    tableStakesHigh?: number;
  }
}
