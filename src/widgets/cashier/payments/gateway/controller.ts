import { type ApiErrorObject, HandledError, SessionOverError } from "../../../../runtime/errors";
import { toList } from "../../../../webapi/json-api";
import type { PaymentMethod } from "../../../../webapi/parsers/payment-method";
import { AnswerError } from "../../../../webapi/request";
import { toFieldError } from "../../../shared/field-errors";
import { openWindow } from "../../../shared/open-window";
import { checkAddress } from "../../../shared/outside-address";
import { getMoneyType } from "../../core/format-cash";
import type { Direction } from "../direction";
import { getFormValues, type PaymentForm } from "../frames/server-form";
import type { Payment } from "../screen/payment";
import { isCardMethod } from "./card-fields";
import { GatewayMethodController } from "./method-controller";
import { createProcessRequest, findEmptyField, findPointer, type GatewayMethod, getProviderPath } from "./request";
import type { GatewayError, GatewayRedirect, GatewayReply } from "./web-service";

/** Carries payments straight to the gateway. */
export class PokerWidgetBamboraPaymentController extends GatewayMethodController {
  /** Works on this payment alone, whatever the player does on the page meanwhile. Tells whether nothing is left to do. */
  async pay(direction: Direction, payment: Payment): Promise<boolean> {
    const playerId = this.session.getPlayerId();
    const isWanted = () => playerId === this.session.getPlayerId() && this.isChosen(direction, payment.method);
    if (!isWanted() || !this.model.getReady()) {
      throw new SessionOverError();
    }
    this.model.setHostedFieldsErrors({});
    this.checkCurrencies(direction, payment);
    const reply = await this.hub.write(direction, {
      call: () => this.process(direction, payment, isWanted),
      accepts: (reply: GatewayReply) => reply.success === true && !reply.errors?.length,
      parse: (reply) => reply as GatewayReply,
    });
    if (reply.redirectOutput) {
      this.openPage(direction, reply.redirectOutput);
      return false;
    }
    const text = this.getSuccessText(direction, payment, reply);
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_ALERT", { text });
    return true;
  }

  private isChosen({ type }: Direction, method: PaymentMethod): boolean {
    return this.model.getPaymentType() === type && this.model.getMethod() === this.getMethodName(method);
  }

  private checkCurrencies({ page }: Direction, { currentCurrency, billCurrency, exchangeRateId }: Payment): void {
    if (!currentCurrency || !billCurrency) {
      throw new HandledError(this.getLocalizedString("pw-cashier-empty-money-type-error"));
    }
    if (currentCurrency !== billCurrency && exchangeRateId === -1) {
      throw new HandledError(this.getLocalizedString(`pw-cashier-do-${page}-error`));
    }
  }

  /** Goes out only if the player still wants it when all is there. The card is forgotten with the end of this. */
  private async process(direction: Direction, payment: Payment, isWanted: () => boolean): Promise<GatewayReply> {
    const name = this.getMethodName(payment.method);
    const card = isCardMethod(payment.method) ? await this.collectCard() : undefined;
    const empty = findEmptyField(payment, card);
    if (empty) {
      const detail = this.getLocalizedString("pw-cashier-required-error", [empty.label ?? ""]);
      throw new AnswerError({ errors: [toFieldError(empty.pointer, detail)] }, detail);
    }
    const method = await this.renewMethod(direction, payment.method);
    if (!isWanted()) {
      throw new SessionOverError();
    }
    const body = createProcessRequest(payment, { name, method, amount: this.getAmount(payment), card });
    const path = getProviderPath(name, direction);
    const reply = await this.service.processPayments(method.endpoint, path, direction.type, "process", body);
    const isRefused = reply.success === false && !reply.errors?.length;
    const errors = isRefused ? [{}] : reply.errors;
    return { ...reply, errors: errors && this.readErrors(direction, method, errors) };
  }

  /** The gateway takes payments only under the present session. Nothing has been sent if that cannot be had. */
  private async renewMethod(direction: Direction, method: PaymentMethod): Promise<GatewayMethod> {
    try {
      return (await this.hub.getValidMethod(direction, method)) as GatewayMethod;
    } catch (error) {
      throw error instanceof SessionOverError ? error : new HandledError((error as Error).message);
    }
  }

  /** In the currency that is charged or paid out, as people write it. */
  private getAmount({ currentCurrency, billCurrency, amountString, billAmount }: Payment): string {
    if (billCurrency === currentCurrency) {
      return amountString;
    }
    const moneyType = getMoneyType(this, billCurrency);
    const value = this.getParam("dataFormatter").convertFundsToValue(billAmount, moneyType, {
      useCurrencyForShow: false,
    });
    return value.toLocaleString("en", { useGrouping: false, maximumFractionDigits: 20 });
  }

  /** In the web API's words. What belongs to no field is told in one sentence, and then alone. */
  private readErrors(direction: Direction, method: PaymentMethod, errors: GatewayError[]): ApiErrorObject[] {
    const general = errors.find(({ field }) => !field);
    if (general) {
      const error = general.msg || general.detail || this.getLocalizedString("pw-cashier-request-failed");
      return [{ detail: this.getFailureText(direction, error) }];
    }
    return errors.map(({ field = "", msg }) => toFieldError(findPointer(method, field), msg));
  }

  private getFailureText({ type }: Direction, error: string): string {
    return type === "deposit" ? this.getLocalizedString("pw-cashier-bambora-deposit-failed", { error }) : error;
  }

  // What becomes of it

  /** Everything that the gateway says of a payment may be missing: it has been made all the same. */
  private getSuccessText({ type, page }: Direction, payment: Payment, reply: GatewayReply): string {
    const messages = toList(reply.messages);
    if (type === "withdrawal" && messages.length > 0) {
      return messages.map(({ label = "", value }) => (value ? `${label}: ${value}` : label)).join("\n");
    }
    const amount = messages.find(({ keys }) => keys?.includes("receiptDepositAmount"))?.value;
    if (type === "withdrawal" || !amount) {
      // The gateway may have to wait for the money itself, and says so in a sentence.
      const sentences = messages.flatMap(({ label, value }) => (label && !value ? label : []));
      const details = messages.flatMap(({ label, value }) => (value ? [label, value].filter(Boolean).join(": ") : []));
      const made = sentences.length > 0 ? sentences : [this.getLocalizedString(`pw-cashier-${page}-success`)];
      return [...made, ...details].join("\n");
    }
    const { currentCurrency: currency, billCurrency } = payment;
    const text = this.getLocalizedString("pw-cashier-bambora-deposit-success", { amount });
    return billCurrency === currency
      ? text
      : `${text} ${this.getLocalizedString("pw-cashier-bambora-deposit-receive-funds", { currency })}`;
  }

  /** The payment goes on at a page of the provider's. Players agree first to a window that leads them away from here. */
  private openPage({ page, screenController }: Direction, redirect: GatewayRedirect): void {
    const screen = this.getScopeController(screenController)!;
    const isWindow = ["window", "redirect"].includes(redirect.container ?? "");
    const formData = createForm(redirect);
    const isAddress = isGet(redirect) && Object.keys(redirect.parameters ?? {}).length === 0;
    checkAddress(this, formData.action, isWindow && isAddress ? "window" : "form");
    if (!isWindow) {
      this.sendScopeNotification("PW_CASHIER_SHOW_AUTO_SENDING_FORM_IFRAME_SCREEN", { formData });
      screen.goOnElsewhere();
      return;
    }
    this.sendWidgetsScopeNotification("POKER_WIDGET_SHOW_CONFIRM", {
      title: "",
      content: this.getLocalizedString(`pw-cashier-bambora-${page}-confirmation`),
      confirmText: this.getLocalizedString("pw-confirm-ok"),
      cancelText: this.getLocalizedString("pw-confirm-cancel"),
      about: `${page} page`,
      confirm: () =>
        isAddress
          ? screen.goOnInWindow(() => openWindow(this, formData.action))
          : screen.postToWindow(formData, getFormValues(formData)),
    });
  }
}

/** As for any form, also when nothing is said. */
const isGet = ({ method }: GatewayRedirect) => !method || method.toUpperCase() === "GET";

function createForm(redirect: GatewayRedirect): PaymentForm {
  const { url = "", method, parameters } = redirect;
  // On a safe page the browser lets nothing out by an open line.
  const action = location.protocol === "https:" ? url.replace(/^http:/i, "https:") : url;
  // Sent by GET, a form takes the place of the fields that stand in its address.
  const query = isGet(redirect) && URL.canParse(url) ? Object.fromEntries(new URL(url).searchParams) : {};
  const elements = Object.entries({ ...query, ...parameters }).map(([name, value]) => [
    name,
    { name, type: "hidden", value: String(value ?? "") },
  ]);
  return { method, action, elements: Object.fromEntries(elements) };
}

declare module "../../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_BAMBORA_PAYMENT_CONTROLLER: PokerWidgetBamboraPaymentController;
  }
}
