import { drawSvg, motifs, toSvg } from "../web-api/data/pictures";
import { toHtml } from "./pages";

/** Puts words into as few lines as have room for so many letters. */
function wrap(text: string, room: number): string[] {
  const lines: string[] = [];
  for (const word of text.split(" ")) {
    const last = lines.at(-1);
    if (last !== undefined && last.length + word.length < room) {
      lines[lines.length - 1] = `${last} ${word}`;
    } else {
      lines.push(word);
    }
  }
  return lines.map(toHtml);
}

/** Lines of text around a point. */
function write(lines: string[], [x, y]: [number, number], size: number): string {
  const rows = lines.map((line, index) => {
    const top = y + (index - lines.length / 2 + 0.8) * size * 1.1;
    return `<text x="${x}" y="${top}">${line}</text>`;
  });
  return `<g fill="#fff" font-family="sans-serif" font-weight="800" font-size="${size}" text-anchor="middle">${rows.join("")}</g>`;
}

/** A casino game's picture: its name in front of what it is about. Neighbours differ in colour and motif. */
export function drawGame(id: number, title: string): string {
  const hue = (id * 47) % 360;
  const picture = drawSvg({
    motif: motifs[id % motifs.length]!,
    ground: [`hsl(${hue} 60% 45%)`, `hsl(${hue + 50} 70% 16%)`],
  });
  const name = write(wrap(title, 16).slice(0, 4), [200, 130], 36);
  const outlined = `<g stroke="#000b" stroke-width="9" stroke-linejoin="round" paint-order="stroke">${name}</g>`;
  return picture.replace(/<\/svg>$/, `${outlined}</svg>`);
}

/** A provider's logo, for a dark ground. */
export const drawName = (name?: string): string | undefined =>
  name && toSvg(200, 120, write(wrap(name, 12), [100, 60], 26));
