import type { ElementStyle } from "../../runtime/components/contexts";
import type { ComponentType } from "../../runtime/names/components";

export type Device = "phone" | "tablet";

/** What a component's children look like. One that is not named keeps what its owner gives it. */
export type Looks = Readonly<Record<string, ElementStyle>>;

export interface TypeStyles {
  readonly styles: Record<string, Looks>;
  /** Which styles repeat another one. No look-up follows these. */
  extS: Record<string, string>;
  defaultStyle?: string | null;
}

export type Table = Partial<Record<ComponentType | "root" | "cashier", TypeStyles>>;

/** The child takes the variant and the colour of the page. */
export const none: ElementStyle = { color: null, variant: null };

export const look = (color: string, variant = "default", props?: object | false): ElementStyle => ({
  color,
  variant,
  ...props,
});

const inColour = (color: string) => (variant?: string, props?: object) => look(color, variant, props);

export const black = inColour("black");
export const blue = inColour("blue");
export const blueLight = inColour("blue_light");
export const dark = inColour("dark");
export const green = inColour("green");
export const light = inColour("light");
export const primaryBlue = inColour("primary_blue");
export const red = inColour("red");
export const secondaryBlue = inColour("secondary_blue");
export const success = inColour("success");
export const successBlue = inColour("success_blue");
export const white = inColour("white");
export const yellow = inColour("yellow");

/** A button without text. */
export const iconButton = (given: ElementStyle, icon: string, props?: object): ElementStyle => ({
  ...given,
  useText: false,
  useIcon: true,
  icon,
  ...props,
});

/** The same look for several children. */
export const each = (children: readonly string[], given: ElementStyle): Looks =>
  Object.fromEntries(children.map((child) => [child, given]));

/** A page shows few types of component: the styles of each are made when the first one asks for its looks. */
class Styles implements TypeStyles {
  #made?: Record<string, Looks>;

  constructor(
    private readonly make: () => Record<string, Looks>,
    readonly extS: Record<string, string> = {},
  ) {}

  get styles(): Record<string, Looks> {
    this.#made ??= this.make();
    return this.#made;
  }
}

/** The styles of a component type, the same or not in each of its variants and colours. */
export function component(
  variants: string,
  colours: string,
  looks: Looks | ((colour: string, variant: string) => Looks | null) = {},
): TypeStyles {
  return new Styles(() => {
    const styles: Record<string, Looks> = {};
    for (const variant of variants.split(" ")) {
      for (const colour of colours.split(" ")) {
        styles[`v_${variant}_c_${colour}`] = (typeof looks === "function" ? looks(colour, variant) : looks) ?? {};
      }
    }
    return styles;
  });
}

/** The styles of a container, which has one variant, by its colours: `{ "dark blue": { tabs: blue("flat") } }`. */
export function container(looks: Readonly<Record<string, Looks>>): TypeStyles {
  const colours = Object.keys(looks).join(" ").split(" ");
  const repeated = ["blue", "black"].filter((colour) => colours.includes(colour));
  return new Styles(
    () => join(...Object.entries(looks).map(([names, look]) => component("default", names, look))).styles,
    Object.fromEntries(repeated.map((colour) => [`v_default_c_${colour}`, "v_default_c_dark"])),
  );
}

export function join(...parts: TypeStyles[]): TypeStyles {
  return new Styles(() => Object.assign({}, ...parts.map(({ styles }) => styles)));
}
