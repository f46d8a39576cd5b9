/** What a picture shows, drawn in a square of 100 by 100. */
const MOTIFS = {
  spade:
    '<path fill="#fff" d="M50 8C60 28 88 40 88 62c0 20-24 26-34 12 1 10 5 15 11 19H35c6-4 10-9 11-19-10 14-34 8-34-12C12 40 40 28 50 8z"/>',
  cards:
    '<g transform="rotate(-14 50 90)"><rect x="18" y="18" width="44" height="64" rx="6" fill="#fff"/><path fill="#d22f45" d="M40 36c5-9 17-3 12 7-3 6-9 9-12 13-3-4-9-7-12-13-5-10 7-16 12-7z"/></g><g transform="rotate(12 50 90)"><rect x="40" y="16" width="44" height="64" rx="6" fill="#fff" stroke="#0003"/><path fill="#1c1d22" d="M62 32c4 8 14 12 14 20 0 8-9 10-13 5 0 4 2 6 4 7H57c2-1 4-3 4-7-4 5-13 3-13-5 0-8 10-12 14-20z"/></g>',
  chips:
    '<g stroke="#fff" stroke-width="2"><g fill="#d22f45"><path d="M14 74v8c0 13 50 13 50 0v-8"/><path d="M14 62v8c0 13 50 13 50 0v-8"/><path d="M14 50v8c0 13 50 13 50 0v-8"/></g><ellipse cx="39" cy="50" rx="25" ry="10" fill="#e8556a"/><circle cx="68" cy="42" r="24" fill="#2456b8"/><circle cx="68" cy="42" r="19" fill="none" stroke-width="6" stroke-dasharray="8 12"/><circle cx="68" cy="42" r="12" fill="#3f74dd"/></g>',
  cup: '<path fill="none" stroke="#ffd766" stroke-width="6" d="M28 24H12c0 20 8 28 20 30M72 24h16c0 20-8 28-20 30"/><path fill="#ffd766" d="M26 14h48c2 32-8 48-20 52v12h12l6 12H28l6-12h12V66C34 62 24 46 26 14z"/><path fill="#fff8" d="M34 20h7c0 20 2 28 6 36-9-5-14-17-13-36z"/>',
  clock:
    '<circle cx="50" cy="54" r="36" fill="#fff"/><circle cx="50" cy="54" r="29" fill="none" stroke="#1c1d2233" stroke-width="3" stroke-dasharray="3 12.2"/><path fill="none" stroke="#1c1d22" stroke-width="5" stroke-linecap="round" d="M50 34v20l13 9"/><path stroke="#fff" stroke-width="8" stroke-linecap="round" d="M42 10h16"/>',
  gift: '<path fill="#fff" d="M14 42h72v48H14z"/><path fill="#f3e3e5" d="M8 30h84v16H8z"/><path fill="#d22f45" d="M43 30h14v60H43z"/><path fill="none" stroke="#d22f45" stroke-width="7" d="M50 30C20 30 26 4 38 10c8 4 12 12 12 20 0-8 4-16 12-20 12-6 18 20-12 20z"/>',
  coins:
    '<g fill="#ffd766" stroke="#b37a12" stroke-width="2"><circle cx="36" cy="60" r="26"/><circle cx="66" cy="44" r="26"/></g><path fill="none" stroke="#b37a12" stroke-width="5" stroke-linecap="round" d="M76 34c-10-8-22 0-22 10s12 18 22 10M50 40h14M50 48h14"/>',
  snow: '<g stroke="#fff" stroke-width="5" stroke-linecap="round"><g id="a"><path d="M50 10v80M40 18l10 9 10-9M40 82l10-9 10 9"/></g><use href="#a" transform="rotate(60 50 50)"/><use href="#a" transform="rotate(120 50 50)"/></g>',
} as const;

/**
 * Derived from the keys, so a new drawing in `MOTIFS` is a valid motif at once, and a misspelt
 * name does not compile.
 */
export type Motif = keyof typeof MOTIFS;

/**
 * `Object.keys` is typed as plain strings, hence the cast. The order is that of `MOTIFS`.
 */
export const motifs = Object.keys(MOTIFS) as Motif[];

/** The text of a picture's file. */
export const toSvg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content}</svg>`;

/**
 * The encoding is needed because a bare `#` would start the fragment of the address and cut the
 * picture off at its first colour: `#fff` becomes `%23fff`.
 */
const encode = (svg: string) => `data:image/svg+xml,${encodeURIComponent(svg)}`;

/**
 * For content that is drawn elsewhere. Its coordinates run from 0 to `width` and `height`, and it
 * goes in as it is, so it has to be valid SVG.
 */
export const toAddress = (width: number, height: number, content: string) => encode(toSvg(width, height, content));

interface Drawing {
  motif: Motif;
  /** Colours of the ground, from corner to corner. */
  ground: [from: string, to: string];
  /**
   * It also decides the layout: higher than wide puts the text below the motif. The default is 400
   * by 240.
   */
  size?: [width: number, height: number];
  /** Beside the motif: a banner has some. */
  lines?: string[];
}

/**
 * Gives an address that can stand wherever an image is expected, while `drawSvg` gives the bare
 * markup.
 */
export const draw = (drawing: Drawing): string => encode(drawSvg(drawing));

/** The motif in the light of a lamp; where there is text, on the right of it or, in a tall picture, above. */
export function drawSvg({
  motif,
  ground: [from, to],
  size: [width, height] = [400, 240],
  lines = [],
}: Drawing): string {
  // A square does not count as tall.
  const isTall = height > width;
  // The motif takes 62% of the shorter edge: 148.8 in 400 by 240, 186 in 300 by 420.
  const side = Math.min(height * 0.62, width * 0.62);
  // Centred, unless text needs the left part of a wide picture. Then 0.7 of the motif's side stays
  // free on its right: 400 - 148.8 * 1.7 = 147.04.
  const x = lines.length > 0 && !isTall ? width - side * 1.7 : (width - side) / 2;
  // In a tall picture with text the motif moves up to make room: at 300 by 420 it starts at 37.2
  // instead of 117.
  const y = lines.length > 0 && isTall ? side * 0.2 : (height - side) / 2;
  // In a wide picture the smaller bound wins: at 400 by 240 that is 400 / 16 = 25, not 240 / 4.5.
  const fontSize = isTall ? width / 9.5 : Math.min(height / 4.5, width / 16);
  const texts = lines.map((line, index) => {
    // The baseline of the first line. In a wide picture the block is centred on the middle, with
    // 0.8 of a line from its top to the baseline: two lines of size 25 in a height of 240 sit at
    // 113.75 and 145.
    const top = isTall ? side * 1.3 + fontSize : height / 2 - (lines.length / 2 - 0.8) * fontSize * 1.25;
    // The line goes in unescaped, so the caller has to write `&` as `&amp;`. Lines after the first
    // are a little fainter.
    return `<text x="${isTall ? width / 2 : height / 2}" y="${top + index * fontSize * 1.25}"${index ? ' fill-opacity=".8"' : ""}>${line}</text>`;
  });
  // Later elements cover earlier ones, so the order is ground, light, motif, text. The inner `svg`
  // scales the motif from its square of 100 to `side`.
  return toSvg(
    width,
    height,
    `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient><radialGradient id="l"><stop stop-color="#fff" stop-opacity=".45"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs><path fill="url(#g)" d="M0 0h${width}v${height}H0z"/><circle cx="${x + side / 2}" cy="${y + side / 2}" r="${side}" fill="url(#l)"/><svg x="${x}" y="${y}" width="${side}" height="${side}" viewBox="0 0 100 100">${MOTIFS[motif]}</svg><g font-family="sans-serif" font-weight="700" font-size="${fontSize}" fill="#fff" text-anchor="${isTall ? "middle" : "start"}">${texts.join("")}</g>`,
  );
}
