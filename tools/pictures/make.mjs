// Makes the icons, flags and fonts under src/themes, and the list of licences of all that the page brings along. They are committed, so that nobody needs this to build the page.
// After a change here run `npm install` and `npm run make` in this folder, then `npm run fix` above.
import { copyFile, readFile, writeFile } from "node:fs/promises";
import sharp from "sharp";

const PACKAGES = "node_modules";
const THEMES = "../../src/themes";
const FONTS = `${THEMES}/skin/fonts`;
const PICTURES = `${THEMES}/pictures`;
const FLAGS = `${THEMES}/flags`;
/** Copied into the built page as it is. */
const LICENSES = "../../public/licenses.txt";

/** The font families of our style sheets, and the cut that each one is. */
const FAMILIES = {
  LightFont: "roboto-fontface/fonts/roboto/Roboto-Light",
  RegularFont: "roboto-fontface/fonts/roboto/Roboto-Regular",
  MediumFont: "roboto-fontface/fonts/roboto/Roboto-Medium",
  BoldFont: "roboto-fontface/fonts/roboto/Roboto-Bold",
  RobotoBoldItalicFont: "roboto-fontface/fonts/roboto/Roboto-BoldItalic",
  RobotoBlackItalicFont: "roboto-fontface/fonts/roboto/Roboto-BlackItalic",
  CondensedLightFont: "roboto-fontface/fonts/roboto-condensed/Roboto-Condensed-Light",
  CondensedRegularFont: "roboto-fontface/fonts/roboto-condensed/Roboto-Condensed-Regular",
  CondensedBoldFont: "roboto-fontface/fonts/roboto-condensed/Roboto-Condensed-Bold",
  Icons: "material-icons/iconfont/material-icons",
};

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

async function makeFonts() {
  for (const [family, file] of Object.entries(FAMILIES)) {
    await copyFile(`${PACKAGES}/${file}.woff2`, `${FONTS}/${family}.woff2`);
  }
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

async function makeLicenses() {
  const sources = {
    [`${PACKAGES}/material-icons/LICENSE`]: `Fonts (skin/fonts)
Roboto and Roboto Condensed by Google, from the package roboto-fontface
Material Icons by Google, from the package material-icons

Program
DOMPurify by Cure53 and other contributors`,
    "../../node_modules/preact/LICENSE": `Program
Preact`,
    "../../node_modules/clsx/license": `Program
clsx`,
    [`${PACKAGES}/@tabler/icons/LICENSE`]: `Icons (pictures)
Tabler Icons, from the package @tabler/icons; colours and margins are ours`,
    [`${PACKAGES}/flag-icons/LICENSE`]: `Flags (flags)
From the package flag-icons; made into small pictures`,
  };
  const parts = Object.entries(sources).map(async ([file, title]) => {
    const text = await readFile(file, "utf8");
    return `${title}\n\n${text.replace(/^\n+|\s+$/g, "")}\n`;
  });
  await writeFile(LICENSES, (await Promise.all(parts)).join(`\n${"=".repeat(80)}\n\n`));
}

await Promise.all([makeFonts(), makePictures(), makeFlags(), makeLicenses()]);
