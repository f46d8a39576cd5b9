import { HandledError, SessionOverError } from "../../../../runtime/errors";
import { DOUBLE_TAP_TIME } from "../../../../ui/controls/second-tap";
import { AnswerError } from "../../../../webapi/request";
import { type FieldErrors, isUnclear, readFormErrors } from "../../../shared/field-errors";
import { openWindow } from "../../../shared/open-window";
import { takeMarks } from "../../core/money-marks";
import { type Direction, directions, type PaymentType } from "../direction";
import { getErrorKey } from "../screen/payment";
import { createPaymentFormData } from "./form-model";
import { PaymentPopupController } from "./popup-controller";
import { fillIn, formTargets, getFormValues, type PaymentForm, type PaymentFormElement } from "./server-form";

const POPUP = "PokerWidgetCashierPaymentFormContainer";

/** Elements that only show something: nobody wants them back. */
const SHOWN_ONLY = ["image", "note"];

/** Those at which an error can stand. */
const FIELDS = ["text", "select"];

/** A form of the payment's server that the player looks at, and may choose something in, before it is sent on. */
export class PokerWidgetCashierPaymentFormScreenController extends PaymentPopupController {
  /** A new one with each form, and when it goes. */
  private visit = {};
  /** When the player got the form or an answer to it, or last pressed something. */
  private changeTime = Number.NEGATIVE_INFINITY;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_PAYMENT_FORM_SCREEN_CONTROLLER");
    this.setScopeNoteHandler("PW_CASHIER_SHOW_PAYMENT_FORM_SCREEN", (data) => this.show(data));
    this.setScopeNoteHandler("PW_CASHIER_HIDE_PAYMENT_FORM_SCREEN", () => this.closeAll());
    this.setScopeNoteHandler("PW_CASHIER_PAYMENT_CHANGE_FORM_VALUE", ({ name, value }) =>
      this.model.setValues({ ...this.model.getValues(), [name]: value }),
    );
    this.setScopeNoteHandler("PW_CASHIER_PAYMENT_SUBMIT_FORM", () => this.submit());
    this.setScopeNoteHandler("PW_CASHIER_PAYMENT_OPEN_FORM_LINK", (address) => this.openLink(address));
  }

  get model() {
    return this.getScopeModel("POKER_WIDGET_CASHIER_PAYMENT_FORM_SCREEN_MODEL")!;
  }

  private get direction(): Direction {
    return this.model.getPaymentType() === "deposit" ? directions.deposit : directions.cashout;
  }

  protected closeAll(): void {
    this.visit = {};
    this.model.setParams(createPaymentFormData());
    this.close(POPUP);
  }

  /** A page of others has told how its payment has ended. A form that has gone to a window has waited for that. */
  endPayment(): void {
    takeMarks(this, "left");
    for (const { screenModel } of Object.values(directions)) {
      this.getScopeModel(screenModel)?.setPaymentWindow(null);
    }
    const { formData, submitted } = this.model.getData();
    if (submitted && formData?.target === formTargets.blank) {
      this.closeAll();
    }
  }

  private show({ formData, paymentType }: { formData: PaymentForm; paymentType: PaymentType }): void {
    this.visit = {};
    this.changeTime = performance.now();
    this.model.setParams({ ...createPaymentFormData(), formData, paymentType });
    this.open(POPUP);
    if (formData.errors?.length) {
      this.showFailure(new AnswerError({ errors: formData.errors }, ""), true);
    }
  }

  /** Players in a hurry press many times, and not for each form that comes meanwhile: a press counts after a pause. */
  private isHasty(): boolean {
    const { changeTime } = this;
    this.changeTime = performance.now();
    return this.changeTime - changeTime < DOUBLE_TAP_TIME;
  }

  private openLink(address: string): void {
    if (!this.isHasty()) {
      try {
        openWindow(this, address);
      } catch (error) {
        this.showError(error);
      }
    }
  }

  private async submit(): Promise<void> {
    const { formData, submitted } = this.model.getData();
    if (!formData?.action || submitted || this.isHasty()) {
      return;
    }
    const { visit } = this;
    const { screenController } = this.direction;
    try {
      await this.send(formData);
    } catch (error) {
      if (isUnclear(error)) {
        // The page beneath still holds what was paid with.
        this.getScopeController(screenController)!.loseAnswer();
      }
      this.showFailure(error, visit === this.visit);
    } finally {
      this.changeTime = performance.now();
    }
  }

  private async send(form: PaymentForm): Promise<void> {
    const elements = fillIn(form, this.model.getValues());
    this.model.setParams({ submitted: true, formData: withErrors(form, {}) });
    if (form.target === formTargets.blank) {
      this.getScopeController(this.direction.screenController)!.postToWindow(form, getFormValues({ elements }), true);
    } else if (form.target === formTargets.self) {
      await this.sendAsRequest(form, getFormValues({ elements: elements.filter(isWanted) }));
    } else {
      throw new HandledError(this.getLocalizedString("pw-cashier-form-not-sent"));
    }
  }

  /** What comes of it takes the place of the form: a payment that goes on elsewhere must not be sent from here again. */
  private async sendAsRequest(form: PaymentForm, values: Readonly<Record<string, string>>): Promise<void> {
    const { visit, direction } = this;
    const hub = this.getScopeController("POKER_WIDGET_CASHIER_PAYMENTS_CONTROLLER")!;
    const result = await hub.sendForm(direction, form, values);
    await this.getScopeController(direction.screenController)!.handleResult(result);
    if (visit === this.visit) {
      this.closeAll();
    }
  }

  /** Errors stand at the elements that they belong to, or in an alert. */
  private showFailure(error: unknown, isSameForm: boolean): void {
    if (isSameForm) {
      this.model.setSubmitted(false);
    }
    if (!(error instanceof HandledError)) {
      throw error;
    }
    if (error instanceof SessionOverError) {
      return;
    }
    const form = isSameForm ? this.model.getFormData() : null;
    const fields = Object.values(form?.elements ?? {}).filter(({ type }) => FIELDS.includes(type));
    const errors = readFormErrors(
      error,
      fields.map(({ name }) => name),
      getErrorKey,
      "title",
    );
    if (form) {
      this.model.setFormData(withErrors(form, errors.fields));
    }
    if (errors.text !== undefined) {
      this.showError(errors.text || error.message);
    }
    // The next tap must not pay again.
    if (form && isUnclear(error)) {
      this.closeAll();
    }
  }
}

const isWanted = ({ type }: PaymentFormElement) => !SHOWN_ONLY.includes(type);

const withErrors = ({ elements = {}, ...form }: PaymentForm, errors: FieldErrors): PaymentForm => ({
  ...form,
  elements: Object.fromEntries(
    Object.entries(elements).map(([key, element]) => {
      const error = errors[element.name];
      return [key, { ...element, errors: error && "text" in error ? [error.text] : [] }];
    }),
  ),
});

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_PAYMENT_FORM_SCREEN_CONTROLLER: PokerWidgetCashierPaymentFormScreenController;
  }
}

declare module "../../../../runtime/names/notifications" {
  interface Notifications {
    PW_CASHIER_PAYMENT_CHANGE_FORM_VALUE: { name: string; value: string };
    PW_CASHIER_PAYMENT_SUBMIT_FORM: undefined;
    /** The address of a button that leads elsewhere. */
    PW_CASHIER_PAYMENT_OPEN_FORM_LINK: string;
  }
}
