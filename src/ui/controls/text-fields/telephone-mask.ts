import type { PageHelper } from "../../../runtime/helper/page-helper";
import type { CountryInfoData } from "../../../runtime/records/country-info-data";
import { endNumber, readDialledNumber } from "./dialled-number";
import type { TextState } from "./text-input";
import { type MaskedState, TextMask } from "./text-mask";

export type PhoneCountry = Pick<CountryInfoData, "phoneFormat" | "dialCode">;

/** Whether a number has more digits than those of its country: one of them is a slip, and nobody knows which. */
export const isTooLong = (text: string, ...country: Parameters<typeof createPhoneMask>): boolean =>
  createPhoneMask(...country)?.isTooLong(text) ?? false;

/** In which the numbers of a country are written. */
export function createPhoneMask(country: PhoneCountry | null | undefined, helper: Pick<PageHelper, "getPhoneMask">) {
  const { phoneFormat = "", dialCode = "" } = country ?? {};
  const mask = helper.getPhoneMask(phoneFormat, dialCode, "_");
  return mask ? new TelephoneMask(mask, "_", { _: "[0-9]" }) : undefined;
}

/**
 * The numbers of a country, such as "+44 ____ ______", or of any: "+____". Players write theirs as they dial it, and only
 * the later keys may tell what the first ones meant: with each of them all that was typed is read anew.
 */
export class TelephoneMask extends TextMask {
  private get dialCode(): string {
    return this.head.replace(/\D/g, "");
  }

  private readNumber(text: string): string | undefined {
    return readDialledNumber(text, this.dialCode, this.room);
  }

  // The digits of a number that is too long stand behind the mask.

  protected override hasShape(text: string): boolean {
    return super.hasShape(text.slice(0, this.mask.length)) && /^\d*$/.test(text.slice(this.mask.length));
  }

  protected override typedIn(text: string, start = 0, end = text.length): string {
    return super.typedIn(text, start, end) + text.slice(Math.max(start, this.mask.length), end);
  }

  protected override write(left: string, right = ""): TextState {
    const { room } = this;
    const typed = left + right;
    const text = super.write(left.slice(0, room), typed.slice(left.length, room));
    const extra = typed.slice(room);
    const caret = text.end + Math.max(0, left.length - room);
    return { value: text.value + extra, start: caret, end: caret };
  }

  isTooLong(text: string): boolean {
    return this.typedIn(this.format(text, true)).length > this.room;
  }

  /** What is left after deleting may be a number that nobody dials. It is put right once the player has gone. */
  override format(text: string, isLeft = false): string {
    const digits = this.hasShape(text) ? this.typedIn(text) : (this.readNumber(text) ?? "");
    return isLeft
      ? endNumber(this.write(this.readNumber(digits) ?? digits).value, this.dialCode)
      : this.write(digits).value;
  }

  override edit(now: TextState, before: MaskedState): MaskedState {
    const isLastKey =
      before.start === before.end && now.end === before.start - 1 && !this.typedIn(before.value, now.end + 1);
    if (before.typed && isLastKey && now.value.length < before.value.length && !this.isBlank(before.value)) {
      // One digit too many may have been taken for a number with its dial code.
      const typed = before.typed.slice(0, -1);
      return { ...this.write(this.readNumber(typed) ?? ""), typed };
    }
    return super.edit(now, before);
  }

  /** In the middle of a whole number there is room for nothing more. Who writes on is told once they have left the field. */
  protected override insert(left: string, inserted: string, right: string, before: MaskedState): MaskedState {
    const keys = inserted.replace(/[^\d+]/g, "");
    if (right) {
      const digits = keys.replace("+", "");
      const fits = digits && (left + digits + right).length <= this.room;
      return fits ? this.write(left + digits, right) : before;
    }
    const typed = (left === this.typedIn(before.value) && before.typed) || left;
    const digits = keys ? this.readNumber(typed + keys) : undefined;
    // What is pasted behind the beginning of one number is another.
    if (digits === undefined || (typed && keys.length > 1 && digits.length > this.room)) {
      return before;
    }
    return { ...this.write(digits), typed: keys.length > 1 && this.dialCode ? digits : typed + keys };
  }
}
