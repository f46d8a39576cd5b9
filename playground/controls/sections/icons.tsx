/*
 * Shows icons, flags, tab icons, fonts and the loading spinner, so that missing pictures or
 * letters stand out. The names of many icons are read out of the style sheets with a regular
 * expression, so those examples follow the sheets without a list kept by hand. The names then go
 * to a component that is looked up when the example is built.
 */
import { addStyleSheets } from "../../../src/runtime/components/style-sheets";
import theme from "../../../src/themes/black/icons.scss?inline";
import flags from "../../../src/themes/flags";
import later from "../../../src/themes/skin/later";
import { selects } from "../../../src/ui/controls/select";
import { tabs } from "../../../src/ui/controls/tabs";
import { control, type Section } from "../section";

/**
 * The order matters to the icon font example, which picks its colours by position.
 */
const COLORS = ["white", "light", "dark", "gray", "black"];
/** As the list of languages asks for them. */
const LANGUAGES = "gb az bd cz es ir gr il hr am it ja mn my pt ru al tr uz vi zh".split(" ");
/**
 * The cuts become family names, such as "BoldFont" from "Bold".
 */
const FONTS = ["Light", "Regular", "Medium", "Bold", "CondensedLight", "CondensedRegular", "CondensedBold"].map(
  (cut) => `${cut}Font`,
);

// Runs while the module loads, so the flag rules are handed over before an example can be built.
addStyleSheets("base", { flags });

/** The icons that a sheet has a picture for. */
const namesIn = (rules = "", expression = /\.Icon_c_white\.Icon_val_([\w-]+)/g) => [
  ...new Set([...rules.matchAll(expression)].map(([, name]) => name!)),
];

/**
 * A zero-width space after each underscore lets a long name wrap inside its narrow cell: without
 * it "nav_left_arrow" has no place to break. The names serve as keys and must differ, which the
 * Set in namesIn ensures for names read from a sheet.
 */
function icons(names: string[], color = "white") {
  const Icon = control("ICON");
  return (
    <div class="row" style="align-items: start; gap: 1em 0.5em">
      {names.map((name) => (
        <div key={name} style="width: 5.5em; text-align: center">
          <div style="font-size: 2em">
            <Icon value={name} color={color} />
          </div>
          <div style="font-size: 0.7em; line-height: 1.2">{name.replaceAll("_", "_\u200b")}</div>
        </div>
      ))}
    </div>
  );
}

export default {
  controls: [selects, tabs],
  examples: {
    "White ones": () => icons(namesIn(later.pictures)),
    "White ones of a theme": () => icons(namesIn(theme)),
    "Of any colour": () => {
      const Icon = control("ICON");
      // A fixed list, because these icons are drawn in five colours, while the default expression
      // of namesIn finds only rules for white.
      const names = ["close_popup", "nav_left_arrow", "nav_right_arrow", "split-char", "find_player", "search"];
      return COLORS.map((color) => (
        <div key={color} class="row" style="font-size: 1.5em">
          {names.map((name) => (
            <Icon key={name} value={name} color={color} />
          ))}
        </div>
      ));
    },
    "Signs of the icon font": () => {
      const Icon = control("ICON");
      // Four names meet the first four colours: "home" is white and "sports_esports" is gray.
      return (
        <div class="row" style="font-size: 1.5em">
          {["home", "favorite", "settings", "sports_esports"].map((name, index) => (
            <Icon key={name} value={name} color={COLORS[index]} renderValue />
          ))}
        </div>
      );
    },
    "At the bottom of the page": () => {
      // The expression given here replaces the default one and captures the whole name from
      // "bottom_nav_" on, whatever its colour. A custom expression needs the g flag, as matchAll
      // throws without it, and one capture group for the name. The second tab is drawn as the
      // selected one.
      const TabButton = control("TAB_BUTTON");
      return (
        <div class="row" style="gap: 0">
          {namesIn(theme, /\.Icon_val_(bottom_nav_\w+)/g).map((name, index) => (
            <TabButton
              key={name}
              variant="bottom_nav"
              color="blue"
              icon={name}
              iconColor="white"
              useText={false}
              selected={index === 1}
            />
          ))}
        </div>
      );
    },
    // The code "gb" becomes the icon name "flag_icon_gb".
    Flags: () => icons(LANGUAGES.map((code) => `flag_icon_${code}`)),
    // The sample mixes digits, a euro sign, Cyrillic and Greek. A letter that a family lacks falls
    // back to Verdana, which shows up as a change of style within the line.
    Fonts: () =>
      [...FONTS, "RobotoBoldItalicFont", "RobotoBlackItalicFont"].map((family) => (
        <div key={family} style={{ fontFamily: `${family}, verdana` }}>
          {family}: 1,234.50 € — Пополнить, Κατάθεση
        </div>
      )),
    "Still loading": () => (
      <div style="position: relative; height: 6em">
        Covered meanwhile
        <div class="pw-spinner-holder">
          <div class="poker-widget-spinner" />
        </div>
      </div>
    ),
  },
} satisfies Section;
