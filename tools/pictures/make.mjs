// Makes the icons, flags and fonts under src/themes, and the list of licences of all that the page brings along. They are committed, so that nobody needs this to build the page.
// After a change here run `npm install` and `npm run make` in this folder, then `npm run fix` above.
import { copyFile, readFile, writeFile } from "node:fs/promises";
import sharp from "sharp";
import subsetFont from "subset-font";

const PACKAGES = "node_modules";
const THEMES = "../../src/themes";
const FONTS = `${THEMES}/skin/fonts`;
const PICTURES = `${THEMES}/pictures`;
const FLAGS = `${THEMES}/flags`;
/** Copied into the built page as it is. */
const LICENSES = "../../public/licenses.txt";

/** The font families of our style sheets, and the cut that each one is. */
const FAMILIES = {
  LightFont: "roboto/Roboto-Light",
  RegularFont: "roboto/Roboto-Regular",
  BoldFont: "roboto/Roboto-Bold",
  CondensedRegularFont: "roboto-condensed/Roboto-Condensed-Regular",
};

/** Those that only sheets of brands ask for. */
const LATER_FAMILIES = {
  MediumFont: "roboto/Roboto-Medium",
  RobotoBoldItalicFont: "roboto/Roboto-BoldItalic",
  RobotoBlackItalicFont: "roboto/Roboto-BlackItalic",
  CondensedLightFont: "roboto-condensed/Roboto-Condensed-Light",
  CondensedBoldFont: "roboto-condensed/Roboto-Condensed-Bold",
};

/**
 * Each family is cut into these parts, and a browser fetches those whose characters it shows. All languages need the first
 * one for blanks and digits. What stands in no part is shown in another font.
 */
const PARTS = {
  latin: "U+0-FF,U+152-153,U+2BC,U+2C6,U+2DA,U+2DC,U+2000-206F,U+20AC,U+20B9,U+20BD,U+2116,U+2122,U+2212,U+FB01-FB04",
  "latin-more": "U+100-151,U+154-2BB,U+2C7-2D9,U+2DB,U+2DD-36F,U+1E00-1EFF,U+20AB,U+20BA,U+20BC",
  greek: "U+370-3FF",
  cyrillic: "U+400-45F,U+490-491,U+4AE-4AF,U+4E8-4E9",
  rare: "U+460-48F,U+492-4AD,U+4B0-4E7,U+4EA-52F,U+1F4D,U+2074-20AA,U+20B1,U+2105-2113,U+2126-215E,U+2202-2211,U+221A-2265,U+25CA",
};

/** Of what a font can do with its letters, what a browser does unasked. */
const FEATURES = ["ccmp", "locl", "mark", "mkmk", "kern", "liga", "clig", "calt", "rlig"];

const ICONS = `
  armchair arrow-left arrows-exchange arrows-maximize arrows-sort ball-football barcode bolt brand-facebook brand-google
  brand-telegram brand-twitter brand-whatsapp cards cash-minus cash-plus chevron-left chevron-right chevrons-down
  chevrons-up coins copy device-gamepad device-gamepad-2 dice-5 fidget-spinner filter gift headset heart history
  home info-circle link message-question messages minus plug-connected plus search sort-ascending sort-descending ticket
  trophy user-search user-share users-group wallet x`;

/** These come in a second version, too. */
const FILLED = ["armchair", "bolt", "cards", "fidget-spinner", "gift", "trophy"];

/** Drawn here, on the same grid and with the same pen. */
const OWN = {
  menu: "M5 4h14a2 2 0 0 1 2 2v12a2 2 0 0 1 -2 2h-14a2 2 0 0 1 -2 -2v-12a2 2 0 0 1 2 -2zM7.5 8.5h9M7.5 12h9M7.5 15.5h9",
};

/** Codes that show another country's flag. Lists of languages ask for the first three by the language. */
const SAME_FLAGS = { ja: "jp", vi: "vn", zh: "cn", mq: "fr", nc: "fr", wf: "fr", sj: "no" };

/** All characters of a `unicode-range`. */
function listCharacters(range) {
  const parts = range.split(",").map((part) => {
    const [first, last = first] = part
      .slice(2)
      .split("-")
      .map((code) => Number.parseInt(code, 16));
    return String.fromCodePoint(...Array.from({ length: last - first + 1 }, (_, index) => first + index));
  });
  return parts.join("");
}

async function makeFonts(families, folder) {
  for (const [family, file] of Object.entries(families)) {
    const font = await readFile(`${PACKAGES}/roboto-fontface/fonts/${file}.woff2`);
    for (const [part, range] of Object.entries(PARTS)) {
      // Hints are for large pixels: phones have none.
      const options = { targetFormat: "woff2", noHinting: true, keepFeatures: FEATURES };
      await writeFile(`${folder}/${family}.${part}.woff2`, await subsetFont(font, listCharacters(range), options));
    }
  }
}

async function makeAllFonts() {
  await copyFile(`${PACKAGES}/material-icons/iconfont/material-icons.woff2`, `${FONTS}/Icons.woff2`);
  await writeFile(`${FONTS}/parts.json`, JSON.stringify(PARTS, null, 2));
  await makeFonts(FAMILIES, FONTS);
  await makeFonts(LATER_FAMILIES, `${FONTS}/later`);
}

const svg = (path, { stroke = "#fff", fill = "none" }, viewBox = "0 0 24 24") =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}" fill="${fill}" stroke="${stroke}" stroke-width="2" ` +
  `stroke-linecap="round" stroke-linejoin="round"><path d="${path}"/></svg>\n`;

/** Puts a drawing into the middle of its picture, which is as large as the largest drawing: 22 units of the grid. */
async function makePicture(name, path, colours = {}) {
  const scale = 10;
  const drawing = sharp(Buffer.from(svg(path, colours)), { density: 72 * scale }).trim();
  const { info } = await drawing.toBuffer({ resolveWithObject: true });
  const start = (offset, size) => Math.round((size / 2 - offset) / scale - 11);
  const x = start(info.trimOffsetLeft, info.width);
  const y = start(info.trimOffsetTop, info.height);
  await writeFile(`${PICTURES}/${name}.svg`, svg(path, colours, `${x} ${y} 22 22`));
}

async function makePictures() {
  const paths = { ...OWN };
  for (const name of ICONS.trim().split(/\s+/)) {
    const source = await readFile(`${PACKAGES}/@tabler/icons/icons/outline/${name}.svg`, "utf8");
    paths[name] = [...source.matchAll(/<path d="([^"]+)"/g)].map(([, path]) => path).join("");
  }
  for (const [name, path] of Object.entries(paths)) {
    await makePicture(name, path);
  }
  for (const name of FILLED) {
    await makePicture(`${name}-filled`, paths[name], { fill: "#fff8" });
  }
}

async function makeFlags() {
  const countries = JSON.parse(await readFile(`${PACKAGES}/flag-icons/country.json`, "utf8"));
  const codes = new Set([...countries.filter(({ iso }) => iso).map(({ code }) => code), ...Object.keys(SAME_FLAGS)]);
  for (const code of codes) {
    await sharp(`${PACKAGES}/flag-icons/flags/4x3/${SAME_FLAGS[code] ?? code}.svg`)
      .resize(80, 60, { fit: "fill" })
      .flatten({ background: "#fff" })
      .png({ palette: true, colours: 16, dither: 0, effort: 10, compressionLevel: 9 })
      .toFile(`${FLAGS}/${code}.png`);
  }
  await writeFile(`${FLAGS}/_codes.scss`, `// Made by tools/pictures.\n$codes: ${[...codes].sort().join(" ")};\n`);
}

/** Its licence is Rolldown's, but stands in a file with those of all that it is made of. */
const VITE = "Copyright (c) 2019-present, VoidZero Inc. and Vite contributors\n";

async function makeLicenses() {
  const sources = {
    [`${PACKAGES}/material-icons/LICENSE`]: `Fonts (skin/fonts)
Roboto and Roboto Condensed by Google, from the package roboto-fontface; cut into parts, without hints
Material Icons by Google, from the package material-icons

Program
DOMPurify by Cure53 and other contributors`,
    "../../node_modules/preact/LICENSE": `Program
Preact`,
    "../../node_modules/clsx/license": `Program
clsx`,
    "../../node_modules/uqr/LICENSE": `Program
uqr`,
    "../../node_modules/rolldown/LICENSE": `Program
Vite and Rolldown: a few lines of theirs stand in every build`,
    [`${PACKAGES}/@tabler/icons/LICENSE`]: `Icons (pictures)
Tabler Icons, from the package @tabler/icons; colours and margins are ours`,
    [`${PACKAGES}/flag-icons/LICENSE`]: `Flags (flags)
From the package flag-icons; made into small pictures`,
  };
  const parts = Object.entries(sources).map(async ([file, title]) => {
    const [text] = (await readFile(file, "utf8")).split("end of terms and conditions");
    return `${title}\n\n${text.replace(/(?=Copyright .* VoidZero)/, VITE).replace(/^\n+|\s+$/g, "")}\n`;
  });
  await writeFile(LICENSES, (await Promise.all(parts)).join(`\n${"=".repeat(80)}\n\n`));
}

await Promise.all([makeAllFonts(), makePictures(), makeFlags(), makeLicenses()]);
