import { toLatinDigits } from "../latin-digits";
import type { TextState } from "./text-input";

/** The places that every mask knows: a digit, a letter, either of them. */
const FORMAT_CHARS: Readonly<Record<string, string>> = { 9: "[0-9]", a: "[A-Za-z]", "*": "[A-Za-z0-9]" };

/** Patterns such as "[0-9]" and "\\d". */
const ONLY_DIGITS = /^(\\d|[\d[\]-])+$/;

export interface MaskedState extends TextState {
  /** What the player has typed so far, if the text does not show all of it. */
  typed?: string;
}

/**
 * The shape of a text, such as "+44 ____ ______": places for what the player types, and between them characters that
 * stand there anyway. It knows texts and carets, not keys: on-screen keyboards, pasting and autofill have none.
 */
export class TextMask {
  /** For each character of the mask what the player may put there; nothing where the character itself stands. */
  protected readonly places: ReadonlyArray<RegExp | undefined>;

  /** @param maskChar stands in the places left to fill; without one the text ends where the player goes on */
  constructor(
    protected readonly mask: string,
    private readonly maskChar: string,
    formatChars = FORMAT_CHARS,
  ) {
    this.places = mask.split("").map((character) => {
      const pattern = formatChars[character];
      return pattern === undefined ? undefined : new RegExp(pattern);
    });
  }

  /** Whether the keys of a telephone are enough. */
  get takesOnlyDigits(): boolean {
    return this.places.every((place) => !place || ONLY_DIGITS.test(place.source));
  }

  /** A text from outside in the shape of the mask. Once the player has left the field, it may tidy up what they typed. */
  format(text: string, _isLeft = false): string {
    return this.write(this.fit("", this.read(text), "")).value;
  }

  /** Whether there is nothing but the mask. */
  isBlank(text: string): boolean {
    return !this.typedIn(text);
  }

  /** Where a caret is of use: between the first place and the first one that is left to fill. */
  getCaretRange(text: string): [first: number, last: number] {
    return [this.write("").start, this.write(this.typedIn(text)).start];
  }

  /** What becomes of the player's edit. One that brings nothing of use leaves everything as it was. */
  edit(entered: TextState, before: MaskedState): MaskedState {
    if (entered.value === before.value) {
      return entered;
    }
    const now = { ...entered, value: toLatinDigits(entered.value) };
    const caret = now.end;
    let start = Math.min(before.start, caret);
    let end = before.value.length - (now.value.length - caret);
    let inserted = now.value.slice(start, caret);
    if (before.value.slice(0, start) + inserted + before.value.slice(end) !== now.value || end < start) {
      // Not done at the caret: the browser has filled the field in or taken an edit back.
      [start, end, inserted] = [0, before.value.length, now.value];
    }
    const left = this.typedIn(before.value, 0, start);
    const right = this.typedIn(before.value, end);
    if (inserted) {
      return this.insert(left, inserted, right, before);
    }
    if (before.start !== before.end || this.typedIn(before.value, start, end)) {
      return this.write(left, right);
    }
    // Only the mask's own characters were deleted: the player means what stands beyond them.
    return caret < before.start ? this.write(left.slice(0, -1), right) : this.write(left, right.slice(1));
  }

  protected insert(left: string, inserted: string, right: string, before: MaskedState): MaskedState {
    const isAlone = inserted.length > 1 && !left && !right;
    const typed = this.fit(left, isAlone ? this.read(inserted) : inserted, right);
    return typed ? this.write(left + typed, right) : before;
  }

  /** What the player has typed in a part of a text that has the shape of the mask. */
  protected typedIn(text: string, start = 0, end = text.length): string {
    const isTyped = (character: string, i: number) => i >= start && i < end && this.takes(this.places[i], character);
    return text.split("").filter(isTyped).join("");
  }

  private takes(place: RegExp | undefined, character: string): boolean {
    return character !== this.maskChar && Boolean(place?.test(character));
  }

  protected hasShape(text: string): boolean {
    return text.split("").every((character, i) => this.places[i] || this.mask[i] === character);
  }

  /** What the player would have to type for a text. One from elsewhere may bring what the mask begins with. */
  private read(text: string): string {
    if (this.hasShape(text)) {
      return this.typedIn(text);
    }
    const onlyTaken = (characters: string) =>
      characters
        .split("")
        .filter((character) => this.places.some((place) => this.takes(place, character)))
        .join("");
    const typed = onlyTaken(text);
    const code = onlyTaken(this.head);
    return typed.length > this.room && typed.startsWith(code) ? typed.slice(code.length) : typed;
  }

  /** Those of new characters that find a place between the others. */
  private fit(left: string, characters: string, right: string): string {
    let fitting = "";
    for (const character of characters) {
      if (character !== this.maskChar && this.lay(left + fitting + character + right)) {
        fitting += character;
      }
    }
    return fitting;
  }

  /** What stands before the first place. */
  protected get head(): string {
    return this.mask.slice(0, this.placeAfter());
  }

  /** The number of places. */
  protected get room(): number {
    return this.places.filter(Boolean).length;
  }

  /** The positions of typed characters, each in the next place that takes it; nothing if one of them finds none. */
  private lay(typed: string): number[] | undefined {
    const positions: number[] = [];
    let next = 0;
    for (const character of typed) {
      // A place can be left out only if something shows that it is there.
      while (next < this.places.length && !this.places[next]?.test(character)) {
        if (this.places[next] && !this.maskChar) {
          return undefined;
        }
        next++;
      }
      if (next === this.places.length) {
        return undefined;
      }
      positions.push(next++);
    }
    return positions;
  }

  /** The field with what has been typed, and the caret between the two parts of it. */
  protected write(left: string, right = ""): TextState {
    const typed = left + right;
    const positions = this.lay(typed) ?? [];
    const text = this.mask.split("").map((character, i) => (this.places[i] ? this.maskChar : character));
    positions.forEach((position, i) => {
      text[position] = typed[i] as string;
    });
    const caret = this.placeAfter(positions[left.length - 1]);
    return {
      value: text.slice(0, this.maskChar ? undefined : this.placeAfter(positions.at(-1))).join(""),
      start: caret,
      end: caret,
    };
  }

  private placeAfter(position = -1): number {
    const next = this.places.findIndex((place, i) => place && i > position);
    return next < 0 ? this.mask.length : next;
  }
}
