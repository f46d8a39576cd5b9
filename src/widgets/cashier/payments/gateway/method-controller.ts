import { PokerWidgetBaseController } from "../../../../runtime/controllers/poker-widget-base-controller";
import { HandledError, SessionOverError } from "../../../../runtime/errors";
import { loadForeignScript } from "../../../../runtime/outside-service";
import { wait } from "../../../../runtime/timing";
import type { ApiDocument } from "../../../../webapi/json-api";
import type { PaymentMethod, PaymentParameter } from "../../../../webapi/parsers/payment-method";
import { load } from "../../../../webapi/request";
import { checkAddress } from "../../../shared/outside-address";
import { type Direction, findDirection, type PaymentType } from "../direction";
import type { PokerWidgetCashierPaymentsController } from "../payments-controller";
import { OWN_CONTROLS } from "../screen/payment";
import { type CardData, describeCardFields } from "./card-fields";
import hostedFieldsStyles from "./hosted-fields.scss?inline";
import { type CardSetup, HostedFieldsClient } from "./hosted-fields-client";
import { createBamboraPayment } from "./model";
import type { GatewayMethod } from "./request";
import type { BamboraWebService } from "./web-service";

/** The frame has just been told what to show: its fields are drawn by then. */
const DRAWING_TIME = 100;

interface CardWrapper {
  paymentType: PaymentType;
  paymentMethodId: string;
  /** Of the element that the fields belong in. */
  wrapperId: string;
}

/** Readies the gateway's method that the player has chosen, up to the moment when they pay. */
export abstract class GatewayMethodController extends PokerWidgetBaseController {
  /** A new one for each method that is readied: what arrives for an earlier one is late. */
  private setup = {};
  private card?: HostedFieldsClient;

  constructor(scope: string) {
    super(scope, "POKER_WIDGET_BAMBORA_PAYMENT_CONTROLLER");
    this.setScopeNoteHandler("CASHIER_PAYMENT_METHOD_CHANGED", ({ paymentMethodId, paymentType }) =>
      this.changeMethod(findDirection(paymentType), paymentMethodId),
    );
    this.setScopeNoteHandler("PW_CASHIER_RESET", () => this.reset());
    this.setScopeNoteHandler("PW_CREDIT_CARD_MOUNTED", (wrapper) => this.showCardFields(wrapper));
  }

  protected get model() {
    return this.getScopeModel("POKER_WIDGET_BAMBORA_PAYMENT_MODEL")!;
  }

  protected get hub(): PokerWidgetCashierPaymentsController {
    return this.getScopeController("POKER_WIDGET_CASHIER_PAYMENTS_CONTROLLER")!;
  }

  protected get session() {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL")!;
  }

  protected get service(): BamboraWebService {
    return this.getScopeParam("bamboraWebService");
  }

  private reset(): void {
    this.setup = {};
    this.model.setParams(createBamboraPayment());
  }

  protected getMethodName({ id }: PaymentMethod): string {
    return this.getScopeParam("bamboraUtils").getMethodFromId(id);
  }

  private findMethod({ fields }: Direction, id: string | null): PaymentMethod | undefined {
    return this.hub.model.getParam(fields.details)[id ?? ""];
  }

  // The method

  /** Both pages tell of their methods, also the hidden one when it is emptied. */
  private changeMethod(direction: Direction, id: string | null): void {
    const method = this.findMethod(direction, id);
    if (method?.originalId === "bambora") {
      void this.setUp(direction, method as GatewayMethod);
    } else if (direction.type === this.model.getPaymentType()) {
      this.reset();
    }
  }

  private async setUp(direction: Direction, method: GatewayMethod): Promise<void> {
    this.reset();
    const { setup } = this;
    this.model.setParams({ method: this.getMethodName(method), paymentType: direction.type });
    const names = Object.values(method.parameters ?? {}).map(({ name }) => name);
    try {
      // A method that needs nothing is ready at once.
      if (names.includes("countryId")) {
        await this.loadBanks(method);
      }
      if (names.includes("encCreditcardNumber") || names.includes("encCvv")) {
        await this.loadEncrypter(method);
      }
      if (setup === this.setup) {
        this.fillInDetails(direction, method.id);
        this.model.setReady(true);
      }
    } catch (error) {
      if (setup === this.setup) {
        this.fail(direction, error);
      }
    }
  }

  /** The player reads why, and can choose another method. */
  private fail(direction: Direction, error: unknown): void {
    this.getScopeController(direction.screenController)!.failMethod(true);
    this.showError(error);
  }

  /** The banks of the player's country are a choice in the method's form. */
  private async loadBanks({ endpoint, merchantId }: GatewayMethod): Promise<void> {
    const { banks: known } = this.getScopeParam("bamboraUtils");
    const countryCode = this.session.getUserCountryCode();
    if (countryCode && !known.has(countryCode)) {
      const banks = await load(this, {
        kind: "read",
        call: () => this.service.getBanksByCountry(endpoint, { merchantId, countryCode }),
        accepts: () => true,
        parse: (document) => this.readBanks(document),
      });
      known.set(countryCode, banks);
      this.hub.updateChoices();
    }
  }

  private readBanks(document: ApiDocument & { description?: string }): [code: string, name: string][] {
    if (!Array.isArray(document)) {
      throw new HandledError(document.description || this.getLocalizedString("pw-cashier-request-failed"));
    }
    return document.map(({ code, name }) => [code, name]);
  }

  /** The gateway wants its own script on every page with a card. */
  private async loadEncrypter({ endpoint, merchantId }: GatewayMethod): Promise<void> {
    const address = checkAddress(this, `${endpoint}/api/viq/jscardencrypter/${merchantId}`, "script");
    try {
      await loadForeignScript(this.getParam("helperModel"), address, { id: "jscardencrypter" });
    } catch (error) {
      throw new HandledError(this.getLocalizedString("pw-cashier-card-encrypter-failed"), { cause: error });
    }
  }

  /** What is known of the player need not be typed. What they have changed when they were here before stays. */
  private fillInDetails(direction: Direction, id: string): void {
    const details = this.session.getUserDetails();
    const known: Record<string, unknown> = {
      countryId: this.session.getUserCountryCode(),
      first_name: details?.firstName,
      last_name: details?.familyName,
      billing_address: details?.address,
      contact: details?.phoneNumber,
    };
    const entered = this.getScopeModel(direction.screenModel)!.getValues()[id] ?? {};
    for (const { name, pointer, value } of Object.values(this.findMethod(direction, id)?.parameters ?? {})) {
      const filledIn = value || known[name];
      if (filledIn && !OWN_CONTROLS.includes(pointer) && !(pointer in entered)) {
        this.sendScopeNotification(direction.notes.changeField, { paymentMethodId: id, key: pointer, value: filledIn });
      }
    }
  }

  // The card

  private showCardFields({ paymentType, paymentMethodId, wrapperId }: CardWrapper): void {
    const wrapper = document.getElementById(wrapperId);
    const direction = findDirection(paymentType);
    const method = this.findMethod(direction, paymentMethodId) as GatewayMethod | undefined;
    if (!wrapper || !method || HostedFieldsClient.isIn(wrapper)) {
      return;
    }
    this.card = undefined;
    this.model.setCreditCardShowLoader(true);
    if (!method.hostedfieldsurl) {
      console.warn("hostedfieldsurl not defined");
    }
    try {
      const url = checkAddress(this, method.hostedfieldsurl, "frame");
      const address = this.getParam("helperModel").addQuery(url, `mid=${encodeURIComponent(method.merchantId)}`);
      const card = new HostedFieldsClient(
        wrapper,
        address,
        this.getLocalizedString("pw-hosted-fields-title"),
        this.describeCard(method, wrapper),
        async () => {
          await wait(DRAWING_TIME);
          if (card === this.card && card.isShown()) {
            this.model.setCreditCardShowLoader(false);
          }
        },
      );
      this.card = card;
    } catch (error) {
      this.fail(direction, error);
    }
  }

  /** After a payment nobody finds the card and its code on the page. */
  clearCard(): void {
    if (this.card?.isShown()) {
      this.model.setCreditCardShowLoader(true);
      this.card.load();
    }
  }

  private describeCard(method: GatewayMethod, wrapper: Element): CardSetup {
    const getLabel = ({ label = "", required }: PaymentParameter) =>
      required && this.getScopeParam("addRequiredMarkToPlaceholder")
        ? `${label} ${this.getLocalizedString("pw-cashier-deposit-required")}`
        : label;
    const getError = (label: string) => this.getLocalizedString("pw-hosted-fields-field-error-key", [label]);
    // The frame knows nothing of the size of our text, which grows with the screen, nor of the theme's fields.
    const look = getComputedStyle(wrapper);
    const styles = hostedFieldsStyles.replace(
      /var\((--[\w-]+),\s*([^)]+)\)/g,
      (_, name, usual) => look.getPropertyValue(name) || usual,
    );
    return {
      styles: `.hosted-input-container { font-size: ${look.fontSize} } ${styles}`,
      fields: describeCardFields(method, getLabel, getError),
      service: "",
      autoFocus: true,
    };
  }

  /** What is wrong with the card stands in its own frame. */
  protected async collectCard(): Promise<CardData> {
    const lostText = this.getLocalizedString("pw-cashier-card-fields-lost");
    if (!this.card) {
      throw new HandledError(lostText);
    }
    if (this.card.isSilent) {
      this.clearCard();
    }
    const { errors = {}, ...card } = await this.card.collect(lostText);
    if (Object.keys(errors).length > 0) {
      this.model.setHostedFieldsErrors(errors);
      throw new SessionOverError();
    }
    return card;
  }
}

declare module "../../../../runtime/names/notifications" {
  interface Notifications {
    /** There is room on the page for the fields of a card. */
    PW_CREDIT_CARD_MOUNTED: CardWrapper;
  }
}

declare module "../../../../runtime/names/params" {
  interface Params {
    /** How the ids begin of the elements that the fields of a card belong in. */
    hostFieldsWrapperId: string;
  }
}
