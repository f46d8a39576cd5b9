/** One record of a game's theme, besides fields of its own. */
export interface GameThemeRecord {
  /** Its name; without one it is skipped. */
  _key?: string;
  /** The name of an earlier record whose fields it has, too. */
  _ext?: string;
  /** The names of earlier records whose fields win over its own. */
  _mix?: readonly string[];
  /** What it describes. A record without it only serves others. */
  _t?: string;
  [field: string]: unknown;
}

/**
 * Keyed by _key and filled in list order, so a record can only refer to those that came before it.
 */
type Records = Record<string, GameThemeRecord>;
type ValueType = "integer" | "float" | "boolean" | "string" | "object";
/**
 * One step in building a record. It gets the raw record, the finished ones so far and the result
 * of the step before; undefined means that the record is skipped.
 */
type PreProcessor = (
  record: GameThemeRecord,
  records: Records,
  result?: GameThemeRecord,
) => GameThemeRecord | undefined;

/**
 * How one field is read. The check against values comes after the conversion, and a value outside
 * them becomes defaultValue.
 */
interface FieldConverter {
  type: ValueType;
  values?: readonly unknown[];
  defaultValue?: unknown;
}

type DataConverter = Readonly<Record<string, FieldConverter>>;

/**
 * Takes names separated by single spaces. These fields have no default, so a record that lacks one
 * gives a result without it.
 */
const fields = (type: ValueType, names: string): DataConverter =>
  Object.fromEntries(names.split(" ").map((name) => [name, { type }]));

const animation: DataConverter = {
  ...fields("integer", "timeoutDelay duration orderDelay delay"),
  ...fields("string", "easing"),
  ...fields("integer", "zIndex"),
  ...fields("object", "from to"),
};

const direction: DataConverter = {
  direction: { type: "string", values: ["none", "left", "right"], defaultValue: "none" },
};

/**
 * The keys are the possible values of _t. A field that is not listed for its type does not reach
 * the result.
 */
const CONVERTERS: Readonly<Record<string, DataConverter>> = {
  animation,
  "chip-animation": { ...animation, ...fields("integer", "removeDelay addDelay") },
  seat: { ...fields("integer", "zIndex"), ...direction },
  card: fields("object", "rotation"),
  chip: { ...direction, ...fields("integer", "zIndex") },
  map: fields("object", "map"),
  "seat-timer": {
    ...fields("string", "bgColor fillColor emptyColor"),
    ...fields("float", "lineWidth startAngle"),
    ...fields(
      "string",
      "warning1BgColor warning2BgColor warning1FillColor warning2FillColor warning1EmptyColor warning2EmptyColor extraTimeBgColor extraTimeFillColor extraTimeEmptyColor fillImage emptyImage",
    ),
  },
  "shuffle-deck-animation": {
    ...fields("integer", "duration delay numberOfCards"),
    ...fields("float", "cardDistance translateCardHolderY translateCardHolderZ rotateCardHolderAngle"),
    ...fields("integer", "rotateCardHolderDuration"),
    ...fields("float", "splitCardsZ splitCardsX"),
    ...fields("integer", "splitCardsDuration splitCardsDelay shuffleCardDuration shuffleCardDelay"),
  },
};

/** Reads the themes of games: records that build on one another, with a type each. */
export class ThemeParser {
  /**
   * Example: "base" has zIndex "1", "top" has zIndex "3", and a later record "s" of type "seat"
   * has zIndex "2", _ext "base" and _mix ["top"]. Its own 2 wins over the parent's 1, then the
   * mixin's 3 wins over both, and "s" becomes { zIndex: 3, direction: "none", type: "seat" }. A
   * repeated key replaces the earlier record, but those already built from that one keep what they
   * took.
   */
  parse(lists: ReadonlyArray<readonly GameThemeRecord[]>): Record<string, object> {
    const records: Records = {};
    for (const record of lists.flat()) {
      let result: GameThemeRecord | undefined;
      for (const process of this.getPreProcessors()) {
        result = process(record, records, result);
      }
      if (result) {
        // The cast holds because createPreProcessor gives no result without a _key.
        records[record._key as string] = this.removeExtra(result);
      }
    }
    return this.postProcess(records);
  }

  postProcess(records: Records): Record<string, object> {
    return this.getPostProcessors().reduce<Records>((result, process) => process(result), records);
  }

  /**
   * The order decides who wins: the copy comes first, then the parent goes beneath it, and the
   * mixins go on top last.
   */
  getPreProcessors(): PreProcessor[] {
    return [
      (record) => this.createPreProcessor(record),
      (record, records, result) => this.extendPreProcessor(record, records, result),
      (record, records, result) => this.mixinPreProcessor(record, records, result),
    ];
  }

  getPostProcessors(): Array<(records: Records) => Records> {
    return [(records) => this.typeWrapperPostProcessor(records)];
  }

  createPreProcessor(record: GameThemeRecord): GameThemeRecord | undefined {
    // The copy keeps the merged fields apart from the caller's record. An empty _key counts as
    // none.
    return record._key ? { ...record } : undefined;
  }

  extendPreProcessor(record: GameThemeRecord, records: Records, result?: GameThemeRecord): GameThemeRecord | undefined {
    if (!result || !record._ext) {
      return result;
    }
    const parent = records[record._ext];
    if (!parent) {
      throw new Error(`Parent ${record._ext} not found for child ${record._key}`);
    }
    // The parent goes first so that the child's fields win. A child without _t of its own takes
    // the parent's.
    return merge(parent, result);
  }

  mixinPreProcessor(record: GameThemeRecord, records: Records, result?: GameThemeRecord): GameThemeRecord | undefined {
    // Mixins apply from left to right, so the last one wins, for _t as well. For a skipped record
    // the result stays undefined and a missing mixin raises no error.
    return (record._mix ?? []).reduce((mixed, name) => {
      const mixin = records[name];
      if (mixed && !mixin) {
        throw new Error(`Not found mixin ${name} for ${record._key}`);
      }
      return mixed && mixin && merge(mixed, mixin);
    }, result);
  }

  typeWrapperPostProcessor(records: Records): Records {
    // This has to wait until all records are built, since one without _t may still be the parent
    // or mixin of another.
    const typed = Object.entries(records).filter(([, record]) => record._t);
    return Object.fromEntries(typed.map(([key, record]) => [key, this.convertData(record)]));
  }

  /** What a record says about itself; its type stays until everything is converted. */
  removeExtra({ _key, _ext, _mix, ...record }: GameThemeRecord): GameThemeRecord {
    return record;
  }

  convertData(record: GameThemeRecord): GameThemeRecord {
    const type = record._t ?? "";
    const converter = this.getDataConverter(type);
    if (!converter) {
      throw new Error(`Not exist data converter for type ${type}!`);
    }
    const result: GameThemeRecord = {};
    for (const [name, field] of Object.entries(converter)) {
      let value = name in record ? this.getValue(record[name], field.type) : field.defaultValue;
      // A seat with direction "up" gets "none", as does one without a direction.
      if (field.values && !field.values.includes(value)) {
        value = field.defaultValue;
      }
      if (value !== undefined) {
        result[name] = value;
      }
    }
    return { ...result, type };
  }

  getDataConverter(type: string): DataConverter | undefined {
    // Looks at own keys only, so a type such as "constructor" does not find something inherited
    // from Object.prototype and ends in the error of convertData.
    return Object.hasOwn(CONVERTERS, type) ? CONVERTERS[type] : undefined;
  }

  getValue(value: unknown, type: ValueType): unknown {
    switch (type) {
      case "integer":
        // Reads the leading number: "12px" gives 12 and "1.9" gives 1. Text without one gives NaN,
        // which convertData keeps, as it leaves out only undefined.
        return Number.parseInt(String(value), 10);
      case "float":
        return Number.parseFloat(String(value));
      case "boolean":
        return Boolean(value);
      case "string":
        return String(value);
      default:
        return value;
    }
  }
}

/**
 * Arrays do not count as records, so merge replaces them whole instead of mixing their elements.
 */
const isRecord = (value: unknown): value is GameThemeRecord =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** A new record with the fields of both. The second one wins; records within them become one in the same way. */
function merge(first: GameThemeRecord, second: GameThemeRecord): GameThemeRecord {
  // Works on a copy, because the first record may be a stored parent that others still build on.
  const result = { ...first };
  for (const [name, value] of Object.entries(second)) {
    const old = result[name];
    // { from: { x: 1, y: 2 } } with { from: { x: 5 } } gives { from: { x: 5, y: 2 } }. If only one
    // side is a record, the second value simply takes the place of the first.
    result[name] = isRecord(old) && isRecord(value) ? merge(old, value) : value;
  }
  return result;
}

/**
 * Adds only a type: getParam("themeParser") in the themes controller is then known to give a
 * ThemeParser. The instance itself has to be supplied elsewhere.
 */
declare module "../../runtime/names/params" {
  interface Params {
    themeParser: ThemeParser;
  }
}
