import type { ThemeTable } from "../runtime/components/contexts";
import { addThemeSheets } from "../runtime/components/style-sheets";
import { whenIdle } from "../runtime/timing";

/**
 * A theme: which colour and variant each part of a component gets, and the sheets that say what these look like.
 * Making one brings its sheets into the page; they count once the theme is applied.
 */
export abstract class ThemeEntry {
  static readonly kind = "ui-theme";

  readonly _colorPrefix = "c_";
  readonly _variantPrefix = "v_";
  readonly _colorRegExp = afterPrefix(this._colorPrefix);
  readonly _variantRegExp = afterPrefix(this._variantPrefix);

  constructor(
    readonly _data: ThemeTable,
    private readonly colours: string,
    private readonly sheets: Readonly<Record<string, string>>,
    private readonly loadRest: () => Promise<{ default: string; table?: ThemeTable }>,
  ) {
    this.init();
  }

  init(): void {
    addThemeSheets(this.colours, this.sheets);
    void this.addRest();
  }

  /** No first picture needs the pictures of the lobby and its tabs, which are large, nor the looks of rare components. */
  private async addRest(): Promise<void> {
    await whenIdle();
    try {
      const { default: icons, table } = await this.loadRest();
      addThemeSheets(this.colours, { icons });
      Object.assign(this._data, table);
    } catch (error) {
      console.error(error);
    }
  }

  getData(): ThemeTable {
    return this._data;
  }

  /** The colour in a style key: "v_default_c_dark" gives "dark". */
  findColor(text: string): string | null {
    return find(this._colorRegExp, text);
  }

  findVariant(text: string): string | null {
    return find(this._variantRegExp, text);
  }
}

const afterPrefix = (prefix: string) => new RegExp(`(_|^)${prefix}(.*?)(_\\w_|$)`, "g");

function find(expression: RegExp, text: string): string | null {
  const found = expression.exec(text);
  expression.lastIndex = 0;
  return found?.[2] || null;
}
