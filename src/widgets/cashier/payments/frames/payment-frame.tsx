import { OutsideFrame } from "../../../shared/outside-frame";
import { postForm } from "./post-form";
import { getFormValues, type PaymentForm } from "./server-form";

/** A page of a payment system: that of an address, or the answer to a form. */
export class PaymentFrame extends OutsideFrame<{ form?: PaymentForm }> {
  /** Once: it is the frame that is new, whatever is drawn again around it. */
  override componentDidMount(): void {
    const { form, name } = this.props;
    if (form) {
      postForm(this, form, getFormValues(form), name);
    }
  }
}
