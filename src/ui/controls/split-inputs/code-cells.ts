import { toLatinDigits } from "../latin-digits";

/** A run of the mask's characters, which the player fills in. */
export interface CodeCell {
  value: string;
  /** 0 takes any length. */
  maxLength: number;
  /** Where the run stands in the mask. */
  firstIndex: number;
  lastIndex: number;
}

/** @param value in the shape of the mask, or what has been typed alone */
export function createCells(mask: string, maskChar: string, value: string, isUnlimited: boolean): CodeCell[] {
  const cells: CodeCell[] = [];
  const hasShape = value.split("").every((character, index) => mask[index] === maskChar || mask[index] === character);
  let count = 0;
  for (const [index, character] of mask.split("").entries()) {
    if (character === maskChar) {
      if (mask[index - 1] !== maskChar) {
        cells.push({ value: "", maxLength: 0, firstIndex: index, lastIndex: index });
      }
      const cell = cells.at(-1) as CodeCell;
      const typed = value[hasShape ? index : count++] ?? maskChar;
      cell.lastIndex = index;
      cell.maxLength += isUnlimited ? 0 : 1;
      cell.value += typed === maskChar ? "" : typed;
    }
  }
  return cells;
}

export function isFull({ value, maxLength }: CodeCell): boolean {
  return maxLength ? value.length >= maxLength : value !== "";
}

/** The mask with what the cells hold in it. */
export function writeMask(mask: string, cells: readonly CodeCell[]): string {
  return cells.reduceRight((text, { value, maxLength, firstIndex, lastIndex }) => {
    const run = text.slice(firstIndex, lastIndex + 1);
    const rest = maxLength || !value ? run.slice(value.length) : "";
    return text.slice(0, firstIndex) + value + rest + text.slice(lastIndex + 1);
  }, mask);
}

/**
 * What stands in the cells once one of them holds more than it has room for: the rest moves on to the right. When the
 * last cell would lose something by that, what was typed takes the place of what stands behind it instead.
 */
export function spread(cells: readonly CodeCell[], index: number, text: string, caret: number): string[] {
  const texts = cells.map(({ value }, i) => (i === index ? text : value));
  let excess = 0;
  for (let i = index; i < cells.length; i++) {
    excess += texts[i]!.length - cells[i]!.maxLength;
  }
  for (let i = index; i < cells.length && excess > 0; i++) {
    const start = i === index ? caret : 0;
    const replaced = texts[i]!.slice(start, start + excess);
    texts[i] = texts[i]!.slice(0, start) + texts[i]!.slice(start + replaced.length);
    excess -= replaced.length;
  }
  let rest = "";
  for (let i = index; i < cells.length; i++) {
    const all = rest + texts[i];
    texts[i] = all.slice(0, cells[i]!.maxLength);
    rest = all.slice(cells[i]!.maxLength);
  }
  return texts;
}

/** Codes are letters and digits; blanks and hyphens come along when one is copied out of a message. */
export function cleanCode(text: string): string {
  return toLatinDigits(text.replace(/[^\p{L}\p{N}]/gu, ""));
}
