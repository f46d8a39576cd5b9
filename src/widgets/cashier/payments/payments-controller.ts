import { PokerWidgetBaseController } from "../../../runtime/controllers/poker-widget-base-controller";
import { SessionOverError } from "../../../runtime/errors";
import type { ApiDocument } from "../../../webapi/json-api";
import type { PaymentMethod, PaymentMethods, PaymentPreset } from "../../../webapi/parsers/payment-method";
import type { PaymentResult } from "../../../webapi/parsers/payments-data-parser";
import { type LoadOptions, load, toFailure, whenSessionSure } from "../../../webapi/request";
import type { PaymentsWebService } from "../../../webapi/services/payments-web-service";
import { checkAddress } from "../../shared/outside-address";
import { MOVED_MONEY } from "../core/cashier-controller";
import { getLostText } from "../core/lost-answer";
import { type MoneyMark, removeMarks, sendMoney } from "../core/money-marks";
import { sendUntilAnswered, withToken } from "./checkouts/signed-forms";
import {
  type Direction,
  directions,
  findDirection,
  type MethodRequest,
  type PaymentRequest,
  type PaymentType,
  type PresetPayload,
} from "./direction";
import { createPendingCall } from "./frames/pending-form";
import { getFormValues, type PaymentForm } from "./frames/server-form";
import { createPaymentsContent, type PokerWidgetCashierPaymentsModel } from "./payments-model";

/** So many milliseconds after it was read a form may have changed. */
const FRESH_TIME = 60_000;

interface WriteOptions<T> extends Pick<LoadOptions<T>, "call" | "parse" | "accepts" | "failed"> {
  /** Of what has been paid already and is only told: it does not wait for a payment. */
  mark?: number | null;
}

/** Asks the web API how the player can pay, and sends their payments. */
export class PokerWidgetCashierPaymentsController extends PokerWidgetBaseController {
  /** The last question for a single method, by direction, until the player has one before them. */
  private readonly awaited = new Map<PaymentType, MethodRequest | undefined>();
  /** With which token each form was read, by direction and method, and when; no time once a payment has changed its limits. */
  private readonly readings = new Map<string, { auth: string; time?: number }>();

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_CASHIER_PAYMENTS_CONTROLLER");
    for (const direction of Object.values(directions)) {
      const { notes } = direction;
      this.setScopeNoteHandler(notes.getMethods, () => this.getMethods(direction));
      this.setScopeNoteHandler(notes.getMethod, (request) => this.getMethod(direction, request));
      this.setScopeNoteHandler(notes.pay, (request) => this.pay(direction, request));
      this.setScopeNoteHandler(notes.changeStep, (result) => this.changeStep(direction, result));
      this.setScopeNoteHandler(notes.forgetMethod, (id) => this.forgetMethod(direction, id));
    }
    for (const name of MOVED_MONEY) {
      this.setScopeNoteHandler(name, () => this.outdateForms());
    }
    this.setScopeNoteHandler("PW_CASHIER_RESET", () => this.clearModel());
    this.setScopeNoteHandler("PW_CASHIER_CLEAR_MODEL", () => this.clearModel());
    this.setScopeNoteHandler("CASHIER_PAYMENT_METHOD_CHANGED", ({ paymentType }) =>
      this.awaitMethod(findDirection(paymentType)),
    );
    this.setWidgetsScopeNoteHandler("WA_USER_COUNTRY_ID_CHANGED", () => this.updateChoices());
    this.setWidgetsScopeNoteHandler("PW_CURRENCIES_CHANGED", () => this.updateOffer());
    this.setWidgetsScopeNoteHandler("POKER_WIDGET_LOCALE_CHANGED", () => this.renewTexts());
  }

  get model(): PokerWidgetCashierPaymentsModel {
    return this.getScopeModel("POKER_WIDGET_CASHIER_PAYMENTS_MODEL")!;
  }

  private get service(): PaymentsWebService {
    return this.getWidgetsScopeParam("paymentsWebService");
  }

  private get session() {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!;
  }

  clearModel(): void {
    Object.values(directions).forEach((direction) => this.awaitMethod(direction));
    this.model.setParams(createPaymentsContent());
  }

  // The methods

  getMethods(direction: Direction) {
    const { calls, fields, notes } = direction;
    return load(this, {
      kind: "read",
      flag: [this.model, fields.methodsRequested],
      call: () => this.service[calls.getMethods]({ urlData: { include: "payment-strings" } }),
      parse: (document) => {
        const { order, ...methods } = this.parseMethods(direction, document);
        return { ...direction.name(methods), [fields.order]: order };
      },
      store: (methods) => {
        const { paymentText, ...list } = methods;
        this.model.setParams({ ...list, [fields.text]: paymentText });
        this.sendScopeNotification(notes.methodsChanged, methods);
      },
      success: notes.methodsSuccess,
      failed: notes.methodsFailed,
    });
  }

  private parseMethods({ type }: Direction, document: ApiDocument, fromPreset?: PaymentPreset) {
    if (document.isForeign) {
      // A stranger's description could send a player's money to the stranger's account.
      throw new Error("The web API has to describe its payment methods by itself, without a redirect.");
    }
    const methods = this.getParam("paymentsDataParser").parsePaymentsData(document, fromPreset);
    const paymentMethods = this.getScopeParam("bamboraUtils").decorateMethods(type, methods.paymentMethods);
    const order = methods.paymentMethodsList;
    return { ...methods, paymentMethods, order, paymentMethodsList: this.filterOffered(order, paymentMethods) };
  }

  /** The player has chosen another currency. */
  private updateOffer(): void {
    for (const { fields } of Object.values(directions)) {
      if (this.model.getParam(fields.list) && !this.getWidgetsScopeParam("showOtherCurrencies")) {
        const offered = this.filterOffered(this.model.getParam(fields.order), this.model.getParam(fields.methods));
        this.model.setParam(fields.list, offered);
      }
    }
  }

  /** An operator may keep players to the currency that they prefer. Who prefers none is offered all methods. */
  private filterOffered(ids: string[], methods: PaymentMethods["paymentMethods"]): string[] {
    const currency = !this.getWidgetsScopeParam("showOtherCurrencies") && this.session.getPreferredCurrencyIsoCode();
    return currency ? ids.filter((id) => methods[id]?.moneyTypes?.includes(currency)) : ids;
  }

  /**
   * Gets the form of a method. Every answer is kept, but when the player has tapped another method since, or is shown one
   * that was there already, nobody hears of it.
   */
  async getMethod(direction: Direction, request: MethodRequest): Promise<PaymentMethod | undefined> {
    const { type, calls, fields, notes } = direction;
    const { paymentMethodId, payload } = request;
    if (this.model.getParam(fields.methodsRequested) && !this.model.getParam(fields.list)) {
      throw new SessionOverError();
    }
    this.awaitMethod(direction, request);
    const endWaiting = () => {
      if (this.awaited.get(type) !== request) {
        throw new SessionOverError();
      }
      this.awaitMethod(direction);
    };
    const fromPreset = payload?.isPreset ? payload.fromPreset : undefined;
    const extraUrlParams = this.getPresetValues(direction, payload);
    try {
      const methods = await load(this, {
        kind: "read",
        flag: [this.model, fields.methodRequests],
        key: { paymentMethodId, presetId: fromPreset?.id },
        call: () => this.service[calls.getMethod](paymentMethodId, { extraUrlParams }),
        parse: (document) => this.parseMethods(direction, document, fromPreset),
        store: (methods) => this.keepMethods(direction, methods),
      });
      endWaiting();
      const method = this.showMethod(direction, methods, fromPreset);
      this.sendScopeNotification(notes.methodSuccess, { success: true, data: direction.name(methods) });
      return method;
    } catch (error) {
      const failure = toFailure(error);
      if (failure) {
        endWaiting();
        this.sendScopeNotification(notes.methodFailed, failure);
      }
      throw error;
    }
  }

  /** Without a request the player waits for none: one that is still on its way holds up nothing. */
  private awaitMethod({ type, fields }: Direction, request?: MethodRequest): void {
    this.awaited.set(type, request);
    this.model.setParam(fields.methodRequested, request !== undefined);
  }

  /** What the operator's choice has filled in goes along in the address. */
  private getPresetValues({ fields }: Direction, payload?: PresetPayload | null): Record<string, unknown> {
    const id = payload?.isPreset && payload.fromPreset?.id;
    const preset = id ? this.model.getParam(fields.methods)[id]?.presets[id] : undefined;
    const inputs = Object.values(preset?.inputs ?? {}).filter(({ value }) => value !== "");
    return Object.fromEntries(inputs.map(({ id, value }) => [id, value]));
  }

  private keepMethods({ type, fields }: Direction, { paymentMethods }: Pick<PaymentMethods, "paymentMethods">): void {
    for (const id of Object.keys(paymentMethods)) {
      this.readings.set(`${type} ${id}`, { auth: this.session.getAuth(), time: Date.now() });
    }
    this.model.setParam(fields.details, { ...this.model.getParam(fields.details), ...paymentMethods });
  }

  private showMethod(
    { notes }: Direction,
    { paymentMethods, paymentMethodsList }: PaymentMethods,
    fromPreset?: PaymentPreset,
  ): PaymentMethod | undefined {
    const method = paymentMethods[fromPreset?.id ?? ""] ?? paymentMethods[paymentMethodsList[0] ?? ""];
    this.sendScopeNotification(notes.methodChanged, method);
    return method;
  }

  /** Gives the first of the gateway's methods. */
  changeStep(direction: Direction, { paymentGateway }: PaymentResult): PaymentMethod | undefined {
    if (!paymentGateway) {
      return undefined;
    }
    this.keepMethods(direction, paymentGateway);
    return this.showMethod(direction, paymentGateway);
  }

  /** Each payment leaves less of the limits of all methods, and who has been away may find all else changed, too. */
  outdateForms(): void {
    this.readings.forEach((reading) => delete reading.time);
  }

  isUpToDate({ type }: Direction, id: string): boolean {
    const age = Date.now() - (this.readings.get(`${type} ${id}`)?.time ?? 0);
    // Clocks are set back, too.
    return age >= 0 && age < FRESH_TIME;
  }

  forgetMethod({ fields }: Direction, id: string): void {
    const { [id]: _forgotten, ...others } = this.model.getParam(fields.details);
    this.model.setParam(fields.details, others);
  }

  /** Forms in the former language are asked for anew, the one before the player at once and beneath their hands. */
  private renewTexts(): void {
    for (const direction of Object.values(directions)) {
      const { fields, screenModel, screenController } = direction;
      const { paymentMethodId, paymentStep } = this.getScopeModel(screenModel)!.getData();
      const method = this.model.getParam(fields.details)[paymentMethodId ?? ""];
      this.model.setParam(fields.details, method ? { [method.id]: method } : {});
      if (method && paymentStep === 0) {
        // Without an answer the player goes on in the former language.
        this.renewMethod(direction, method).then(
          () => this.getScopeController(screenController)!.renewDefaults(),
          () => undefined,
        );
      }
    }
  }

  /** What a gateway knows of the player's session stands in the method, and ends with the token. */
  async getValidMethod(direction: Direction, method: PaymentMethod): Promise<PaymentMethod> {
    const isValid = this.readings.get(`${direction.type} ${method.id}`)?.auth === this.session.getAuth();
    return isValid ? method : ((await this.renewMethod(direction, method)) ?? method);
  }

  /** Reads a method's form again. It stays chosen, with all that the player has entered. Gives none if it is no longer offered. */
  async renewMethod(direction: Direction, method: PaymentMethod): Promise<PaymentMethod | undefined> {
    const payload = method.fromPreset ? { isPreset: true, fromPreset: method.fromPreset } : null;
    const extraUrlParams = this.getPresetValues(direction, payload);
    const playerId = this.session.getPlayerId();
    const { paymentMethods } = await load(this, {
      kind: "read",
      call: () => this.service[direction.calls.getMethod](method.originalId, { extraUrlParams }),
      parse: (document) => this.parseMethods(direction, document, payload?.fromPreset),
    });
    // A client may tell the next player's token first: what was read with it is theirs.
    await whenSessionSure(this);
    if (playerId !== this.session.getPlayerId()) {
      // What was known of the method is the former player's.
      throw new SessionOverError();
    }
    const renewed = paymentMethods[method.id];
    if (renewed) {
      this.keepMethods(direction, { paymentMethods: { [method.id]: renewed } });
    }
    return renewed;
  }

  /** Choices of the gateway's methods that have arrived after them. */
  updateChoices(): void {
    for (const { fields } of Object.values(directions)) {
      const methods = this.getScopeParam("bamboraUtils").updateChoices(this.model.getParam(fields.details));
      this.model.setParam(fields.details, methods);
    }
  }

  // The payments

  async pay(direction: Direction, { id, data, payload }: PaymentRequest): Promise<PaymentResult> {
    const { type, calls, notes } = direction;
    if (!id) {
      throw new SessionOverError();
    }
    const extraUrlParams = this.getPresetValues(direction, payload);
    const result = await this.write(direction, {
      call: () => this.service[calls.pay](id, data, { extraUrlParams }),
      parse: (document) => this.getParam("paymentsDataParser").parseDoPaymentData(document),
      failed: notes.payFailed,
    });
    this.sendScopeNotification(notes.paid, {
      result: { success: true, data: result },
      ...(type === "deposit" && { payload: { ...data, method: id } }),
    });
    return result;
  }

  /** Sends a form to the server that it names. Its answer is that of a payment. */
  sendForm(direction: Direction, form: PaymentForm, values: Readonly<Record<string, string>>): Promise<PaymentResult> {
    return this.write(direction, {
      call: createPendingCall(this, form, values, (...next) => this.createFormCall(...next)),
      parse: (document) => this.getParam("paymentsDataParser").parseDoPaymentData(document),
    });
  }

  /** Sends what a checkout has signed, until it is answered. Its own mark is kept for as long. */
  sendSignedForm({ id, form = {}, isTold }: MoneyMark, isRepeated: boolean): Promise<PaymentResult> {
    const send = async () => {
      const address = checkAddress(this, form.action, "form");
      const isTrusted = this.getWidgetsScopeParam("widgetCommonHelper").isTrusted(address);
      const complete = withToken(form, isTrusted ? this.session.getAuth() : "");
      return this.createFormCall(complete, getFormValues(complete))();
    };
    const onAnswer = () => removeMarks(this, id);
    return this.write(directions.deposit, {
      mark: id,
      call: () => sendUntilAnswered(this, send, { isRepeated, isTold, onAnswer }),
      parse: (document) => this.getParam("paymentsDataParser").parseDoPaymentData(document),
    });
  }

  private createFormCall(form: PaymentForm, values: Readonly<Record<string, string>>): () => Promise<ApiDocument> {
    const address = checkAddress(this, form.action, "form");
    const isTrusted = this.getWidgetsScopeParam("widgetCommonHelper").isTrusted(address);
    return async () => {
      const { enctype = "", method = "" } = form;
      const auth = isTrusted && !form.isForeign ? this.session.getAuth() : "";
      const data = { ...values, ...this.getSessionFields(auth, values), webview: true };
      const document = Object(await this.getParam("formHelper").sendRequest(address, enctype, method, data));
      // A stranger may also have told a trusted host what to answer.
      const isForeign = !isTrusted || form.isForeign || document.isForeign;
      return { ...document, isForeign };
    };
  }

  /** Fields of the form that wait for what only we know. */
  private getSessionFields(auth: string, values: Readonly<Record<string, string>>): Record<string, string> {
    const known = { auth, channel: "clients", clientId: this.getParam("clientId") };
    return Object.fromEntries(Object.entries(known).filter(([name]) => values[name] === ""));
  }

  /** One payment at a time, wherever it goes and whatever it holds: nobody means to pay twice. */
  write<T>({ fields, page }: Direction, { mark = null, ...others }: WriteOptions<T>): Promise<T> {
    const options = {
      ...others,
      kind: "write",
      flag: [this.model, fields.requested],
      key: mark,
      lostText: getLostText(this, page),
    } as const;
    return (mark ? load(this, options) : sendMoney(this, page, options)).finally(() => this.outdateForms());
  }
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    POKER_WIDGET_CASHIER_PAYMENTS_CONTROLLER: PokerWidgetCashierPaymentsController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** The player has another method before them, or none. */
    CASHIER_PAYMENT_METHOD_CHANGED: { paymentMethodId: string | null; paymentType: PaymentType };
  }
}
