import { endNumber, readDialledNumber } from "./dialled-number";
import type { TextState } from "./text-input";
import { type MaskedState, TextMask } from "./text-mask";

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

  /** A number that does not fit changes nothing: without its end it would be somebody else's. */
  protected override insert(left: string, inserted: string, right: string, before: MaskedState): MaskedState {
    const keys = inserted.replace(/[^\d+]/g, "");
    if (right) {
      const digits = keys.replace("+", "");
      const fits = digits && (left + digits + right).length <= this.room;
      return fits ? this.write(left + digits, right) : before;
    }
    const typed = (left === this.typedIn(before.value) && before.typed) || left;
    const digits = keys ? this.readNumber(typed + keys) : undefined;
    if (digits === undefined) {
      return before;
    }
    return { ...this.write(digits), typed: keys.length > 1 && this.dialCode ? digits : typed + keys };
  }
}
