import type { PageHelper } from "../../runtime/helper/page-helper";
import type { FormErrorKey } from "../../runtime/names/form-fields";
import { isTooLong, type PhoneCountry } from "../../ui/controls/text-fields/telephone-mask";

/** A number as the web API takes it, out of one that is written for people. */
export const toPlainNumber = (text: string) => text.replace(/[^\d+]/g, "");

/** A number as its field shows it may end before its format does: not all numbers of a country are equally long. */
export const withoutFreePlaces = (text: string) => text.replace(/\D*_.*$/, "");

/** Not part of a number, or a place that is still to be filled. */
const FOREIGN = /[^\d+\-()\s]/;

/** A number as its field shows it, in the format of a country. */
export class PhoneNumber {
  constructor(
    private readonly text: string,
    private readonly country: PhoneCountry | undefined,
    private readonly helper: Pick<PageHelper, "phoneNumberEqualMask" | "getPhoneMask">,
  ) {}

  /** Whether there is nothing but the format. */
  isBlank(): boolean {
    const { phoneFormat = "", dialCode } = this.country ?? {};
    return !this.text || this.helper.phoneNumberEqualMask(this.text, phoneFormat, dialCode || "", "_");
  }

  /** Such a number is somebody else's without its end: it is never sent. */
  isTooLong(): boolean {
    return isTooLong(this.text, this.country, this.helper);
  }

  /** As the web API takes it; nothing if nobody has begun to type. */
  toDialled(): string {
    return this.isBlank() ? "" : toPlainNumber(this.text);
  }

  /** The same for a whole number alone: the account may hold something else there. */
  toPlain(): string {
    return FOREIGN.test(this.text) ? "" : this.toDialled();
  }

  check(isRequired: boolean): FormErrorKey | undefined {
    if (isRequired && (!this.text || this.text === "+")) {
      return "pw-fe-required-error";
    }
    if (this.isTooLong()) {
      return "pw-fe-unformat-error";
    }
    const counts = isRequired ? Boolean(this.country?.phoneFormat) : !this.isBlank();
    return counts && FOREIGN.test(this.text) ? "pw-fe-unformat-error" : undefined;
  }
}
