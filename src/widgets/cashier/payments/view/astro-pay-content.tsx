/*
 * Draws the bank of a payment form as a select whose choices and logo depend on the country
 * entered beside it. Other fields go to the base class, and so do changes, apart from clearing the
 * bank ahead of a new country.
 */
import { pictureStyle } from "../../../../runtime/components/css-url";
import type { PaymentParameter } from "../../../../webapi/parsers/payment-method";
import { PaymentContentContainer } from "./method-content";

type Banks = Record<string, Record<string, { name: string; logo?: string } | undefined> | undefined>;

/** The form of a method that knows the banks of each country. Its fields stand in a group, or alone. */
export class AstroPayContentContainer extends PaymentContentContainer {
  private getBanks(bankKey: string) {
    const banks = (this.getMethod()?.banks ?? {}) as Banks;
    // "a/bank" looks up "a/country", and a plain "bank" looks up "country". A country without
    // banks gives an empty record, so the select has no choices.
    return banks[String(this.getValue(bankKey.replace(/bank$/, "country")))] ?? {};
  }

  /** The banks are others then. */
  protected override changeField(key: string, value: unknown): void {
    if (/(^|\/)country$/.test(key)) {
      // Without this the form would keep a bank that the new country's list may not contain.
      super.changeField(key.replace(/country$/, "bank"), "");
    }
    super.changeField(key, value);
  }

  protected override getChoices(parameter: PaymentParameter) {
    return isBank(parameter)
      ? Object.entries(this.getBanks(parameter.pointer)).map(([key, bank]) => ({ key, value: bank?.name ?? "" }))
      : super.getChoices(parameter);
  }

  protected override renderField(parameter: PaymentParameter) {
    if (!isBank(parameter)) {
      return super.renderField(parameter);
    }
    const { pointer } = parameter;
    const logo = this.getBanks(pointer)[String(this.getValue(pointer))]?.logo;
    return this.renderSelectField(parameter, <div class="select-box-ico" style={pictureStyle(logo)} />);
  }
}

/**
 * Matches the whole last part of the pointer: "bank" and "a/bank", but not "mybank".
 */
const isBank = ({ pointer }: PaymentParameter) => /(^|\/)bank$/.test(pointer);
