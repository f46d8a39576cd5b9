/*
 * Draws the page of deposits or cash-outs from the state of several models. The base class works
 * out the method, the currency and the reason why paying is impossible, and its "allow" methods
 * turn these into a choice of blocks. Rendering then goes from the row of methods to the form,
 * whose amount, content and buttons are containers looked up by the method's id. The page keeps no
 * fields of its own: everything is derived anew at each drawing, so these methods must stay free
 * of side effects. The direction supplies the names of model fields and parameters, which lets one
 * class serve both ways.
 */
import clsx from "clsx";
import type { ModelDeclarations } from "../../../../runtime/components/base-container";
import { View } from "../../../../runtime/components/view";
import { DepositLimitErrorCode } from "../../../../runtime/enums/deposit-limit-error-code";
import type { Components } from "../../../../runtime/names/components";
import type { PaymentMethod } from "../../../../webapi/parsers/payment-method";
import { type CashierTabState, PokerWidgetCashierTabBaseContainer } from "../../core/tab-container";
import { directions, type PaymentPage } from "../direction";
import type { BamboraPaymentData } from "../gateway/model";
import type { PaymentsData } from "../payments-model";
import { hasChoice } from "../screen/currencies";
import type { PaymentFields } from "../screen/model";
import { hasAmount, isCrypto, isInformation } from "../screen/payment";
import { PaymentCurrencies } from "./currencies";
import { getLimitErrorText, getLimitLines, type InfoLines } from "./limits";
import { PaymentMethodList } from "./method-list";
import { PaymentWindow } from "./payment-window";

/** The containers of a method's form, by what they show. */
export type MethodPage = Record<"amount" | "content" | "buttons", keyof Components>;
/** By the ids of methods. What a method does not name is that of "default". */
export type MethodPages = { default: MethodPage } & Readonly<Record<string, Partial<MethodPage> | undefined>>;

/**
 * State of a checkout that runs outside the method's form. The page reads it only to decide on the
 * spinner.
 */
interface CheckoutData {
  checkout: boolean;
  /**
   * Read from razorpayModel alone; the other model is asked just for "checkout".
   */
  scriptLoaded: boolean;
}

/**
 * Each model may still be null. The readers below then fall back on no method, no currency and a
 * limit code of 0.
 */
interface State extends CashierTabState<PaymentFields> {
  paymentsModel: PaymentsData | null;
  gatewayModel: Pick<BamboraPaymentData, "ready"> | null;
  // On the page of deposits alone.
  checkoutModel?: CheckoutData | null;
  razorpayModel?: CheckoutData | null;
}

/** The page of deposits or cash-outs: a choice of methods, and the form of the one that is chosen. */
export abstract class PaymentPageContainer extends PokerWidgetCashierTabBaseContainer<State> {
  /**
   * The result selects the direction, and also becomes part of text keys such as
   * "pw-cashier-deposit-payment-header" and of class names. A changed value would break all of
   * these together.
   */
  abstract override getPageName(): PaymentPage;

  protected get direction() {
    return directions[this.getPageName()];
  }

  /**
   * An entry here replaces one of the same name from the base class as a whole; their fields are
   * not merged. When a method below starts to read another field, directly or through a helper
   * such as hasChoice, it belongs in these lists.
   */
  override models(): ModelDeclarations {
    const { screenModel, fields } = this.direction;
    return {
      ...super.models(),
      screenModel: {
        model: screenModel,
        fields: [
          "screenReady",
          "screenError",
          "answerLost",
          "paymentMethodId",
          "needsMethod",
          "requestMethodError",
          "currentCurrency",
          "paymentCurrencies",
          "paymentBillCurrencies",
          "needsCurrency",
          "useBillCurrencySelector",
          "paymentLimitErrors",
          "jsTagScriptLoad",
        ],
        scope: true,
      },
      paymentsModel: {
        model: "POKER_WIDGET_CASHIER_PAYMENTS_MODEL",
        fields: [fields.list, fields.details, fields.text, fields.methodRequested, fields.requested],
        scope: true,
      },
      gatewayModel: { model: "POKER_WIDGET_BAMBORA_PAYMENT_MODEL", fields: ["ready"], scope: true },
    };
  }

  // What is there

  protected getMethod(): PaymentMethod | undefined {
    // The id can be known before the details are. Callers must expect undefined even when a method
    // has been chosen.
    return this.state.paymentsModel?.[this.direction.fields.details][this.state.screenModel?.paymentMethodId ?? ""];
  }

  /** The method's form, or something that it needs. */
  private isMethodLoading(): boolean {
    const { screenModel, paymentsModel, gatewayModel } = this.state;
    // Only a method whose originalId is "bambora" waits for the gateway. Without a method the
    // comparison holds too, so an empty page does not load forever.
    const isGatewayReady = gatewayModel?.ready || this.getMethod()?.originalId !== "bambora";
    return Boolean(
      paymentsModel?.[this.direction.fields.methodRequested] || screenModel?.jsTagScriptLoad || !isGatewayReady,
    );
  }

  /**
   * False while the details are missing. For such a method the amount, currencies and limits are
   * left out, but its content is still drawn, even without a currency.
   */
  private isOnlyText(): boolean {
    const method = this.getMethod();
    return method !== undefined && isInformation(this.direction, method);
  }

  protected getCurrency(): string {
    return this.state.screenModel?.currentCurrency ?? "";
  }

  /**
   * Limits are kept by currency: an error stored for one does not stop the player in another. 0
   * stands for no error, which getError relies on when it tests the code for truth.
   */
  private getLimitError(): number {
    return this.state.screenModel?.paymentLimitErrors[this.getCurrency()] ?? 0;
  }

  /** Operators who keep players to one currency may have no method for it. */
  private hasMethods(): boolean {
    // A list that has not come counts as empty. With "showOtherCurrencies" the answer is yes even
    // then, so the row can be drawn with its own message for no methods.
    return (
      this.getWidgetsScopeParam("showOtherCurrencies") ||
      Boolean(this.state.paymentsModel?.[this.direction.fields.list]?.length)
    );
  }

  // What is shown

  override allowSpinner(): boolean {
    // This follows the payment request. Loading a method is not included, as the form shows a
    // spinner of its own for that.
    return super.allowSpinner() || Boolean(this.state.paymentsModel?.[this.direction.fields.requested]);
  }

  /** Who cannot pay by the method before them has to choose one, whatever the operator leaves out. */
  allowPaymentsBlock(): boolean {
    // An error brings the tiles back even where the operator hides them, since another method may
    // help. As this asks getError, getError must not ask this method in turn, or the calls would
    // never end.
    const needsMethod = this.state.screenModel?.needsMethod || this.allowError();
    return (needsMethod || this.getScopeParam(this.direction.params.showMethods)) && this.hasMethods();
  }

  allowCurrenciesBlock(): boolean {
    const { screenModel } = this.state;
    // Even a currency that is needed does not bring the block back if there is nothing to choose
    // from and the operator hides empty selections. A screen model that is still null counts as no
    // choice.
    return (
      !this.isOnlyText() &&
      (screenModel?.needsCurrency || this.getScopeParam(this.direction.params.showCurrencies)) &&
      ((screenModel && hasChoice(screenModel)) || !this.getScopeParam("hideCurrenciesSelectionIfNoItems"))
    );
  }

  /** Forms begin with a currency. An address for coins may be good for all of them, and a text is for everybody. */
  private allowFields(): boolean {
    // A method without details is passed on as null, which counts on the currency alone unless
    // isCrypto accepts it.
    return this.getCurrency() !== "" || isCrypto(this.getMethod()?.id ?? null) || this.isOnlyText();
  }

  allowPaymentAmount(): boolean {
    const method = this.getMethod();
    // The check for undefined comes first because hasAmount needs a method. Any error takes the
    // amount away, while the content below it may stay.
    return (
      method !== undefined &&
      hasAmount(method) &&
      !this.isOnlyText() &&
      this.allowFields() &&
      !this.allowError() &&
      this.getScopeParam(this.direction.params.showAmount)
    );
  }

  allowInfoBlock(): boolean {
    // Errors are not asked about here, so the limits can remain in sight beside a message that one
    // of them was broken.
    return !this.isOnlyText() && this.allowFields() && this.getScopeParam(this.direction.params.showInfo);
  }

  allowError(): boolean {
    return this.getError() !== undefined;
  }

  /**
   * Stricter than allowFields: a coin method without a currency shows its content but no buttons.
   */
  allowPaymentButtons(): boolean {
    return this.getScopeParam(this.direction.params.showButtons) && this.getCurrency() !== "";
  }

  /** Why the player cannot pay, with a class by which brands can tell the reasons apart. */
  private getError(): { className: string; text: string } | undefined {
    const page = this.getPageName();
    const method = this.getMethod();
    const code = this.getLimitError();
    // The order of these checks decides which reason is shown when several apply. A limit comes
    // first, then a failed request, then the lack of methods, and last the lack of a currency.
    if (code) {
      // For NOT_VERIFIED the class is "limit-error not-verified"; for other codes just
      // "limit-error". The method's limits may be undefined here, as the code can be known without
      // details.
      const className = clsx("limit-error", code === DepositLimitErrorCode.NOT_VERIFIED && "not-verified");
      return {
        className,
        text: getLimitErrorText(this, this.direction, code, method?.limits[this.getCurrency()]),
      };
    }
    if (this.state.screenModel?.requestMethodError) {
      return {
        className: "request-error",
        text: this.getLocalizedString(`pw-cashier-${page}-request-method-error`),
      };
    }
    if (!this.hasMethods()) {
      return {
        className: "not-payment-methods",
        text: this.getLocalizedString(`pw-cashier-${page}-not-methods-list-error`),
      };
    }
    // There may be no rate between the player's money and what the method takes: only another method helps.
    return method && !this.allowFields() && this.state.screenModel?.paymentCurrencies.length === 0
      ? { className: "currency-error", text: this.getLocalizedString(`pw-cashier-${page}-request-method-error`) }
      : undefined;
  }

  // The blocks

  private renderPaymentsBlock() {
    const page = this.getPageName();
    // The list gets no methods from here. It follows the models by itself, so only the scope and
    // the page are handed over.
    const warning = this.state.paymentsModel?.[this.direction.fields.text]?.text;
    return (
      <div class="payments-block">
        {warning && <div class="warning-block">{warning}</div>}
        {this.renderHeaderBlock(this.getLocalizedString(`pw-cashier-${page}-payment-header`), "payments-header")}
        <div class="payments-list">
          <PaymentMethodList scopeName={this.getScopeName()} page={page} />
        </div>
      </div>
    );
  }

  private renderCurrenciesBlock() {
    const page = this.getPageName();
    return (
      <div class={clsx("currencies-block", this.state.screenModel?.useBillCurrencySelector && "with-bill-currency")}>
        <div class="payment-title">{this.getLocalizedString(`pw-cashier-${page}-currency-header`)}</div>
        <PaymentCurrencies
          scopeName={this.getScopeName()}
          page={page}
          paymentMethodId={this.state.screenModel?.paymentMethodId}
        />
      </div>
    );
  }

  /** One of the containers that operators can name for each method. */
  private renderMethodPage(slot: keyof MethodPage) {
    const paymentMethodId = this.state.screenModel?.paymentMethodId ?? null;
    const pages = this.getScopeParam(this.direction.params.methodPages);
    // For "litecoin" and the slot "amount" the entry exists but has no such name, so the default
    // one is taken. An id without an entry ends there too.
    const name = pages[paymentMethodId ?? ""]?.[slot] ?? pages.default[slot];
    const page = this.getPageName();
    // Without an id the wrapper is drawn empty. The key makes the content start afresh for each
    // method, while amount and buttons keep theirs across a change. The page's own props come last
    // and win over those of the same name.
    return (
      <div class={`${page}-method-${slot} payment-${slot}`}>
        {paymentMethodId &&
          this.createScopeContainerByPrototype(name, {
            // What a field keeps for itself, such as an open calendar, is not for another method's field.
            key: slot === "content" ? paymentMethodId : slot,
            paymentMethodId,
            page,
            // Two currencies beside it do not say which of them it is.
            namesCurrency: !this.allowCurrenciesBlock() || this.state.screenModel?.useBillCurrencySelector,
            ...this.props,
          })}
      </div>
    );
  }

  /**
   * Subclasses can change the lines here. Each key serves as a class name, and the lines appear in
   * the order of the object.
   */
  protected getInfoLines(method: PaymentMethod): InfoLines | undefined {
    return getLimitLines(this, this.direction, method, this.getCurrency());
  }

  /**
   * Undefined leaves the whole block out; an object without lines would still draw its frame.
   */
  private renderInfoBlock() {
    const method = this.getMethod();
    const lines = method && this.getInfoLines(method);
    return (
      lines && (
        <div class="info-block" id={`${this.getPageName()}-limits`}>
          <div class="info-block-content">
            {Object.entries(lines).map(([className, text]) => (
              <div key={className} class={className}>
                {text}
              </div>
            ))}
          </div>
        </div>
      )
    );
  }

  /**
   * Called without a condition, since getError itself decides whether there is anything to draw.
   * The alert role lets screen readers announce the message when it appears.
   */
  private renderErrorBlock() {
    const page = this.getPageName();
    const error = this.getError();
    return (
      error && (
        <div class={clsx(`${page}-error-block error-block`, error.className)} role="alert">
          <div class={`${page}-error-block-content`}>
            <div class="error-text">{error.text}</div>
          </div>
        </div>
      )
    );
  }

  /** How much, and beneath or beside it whatever the method wants to know. */
  private renderForm() {
    // The form stays in place while a method loads, with a class and a spinner added. The click is
    // caught in the capture phase, so showField runs even if a field stops the event on its way
    // up.
    return (
      <View className={clsx("payment-form", this.isMethodLoading() && "loading")} onClickCapture={showField}>
        <PaymentWindow scopeName={this.getScopeName()} page={this.getPageName()} />
        <div class="payment-money">
          {this.allowPaymentAmount() && this.renderMethodPage("amount")}
          {this.allowCurrenciesBlock() && this.renderCurrenciesBlock()}
          {this.allowInfoBlock() && this.renderInfoBlock()}
          {this.renderErrorBlock()}
        </div>
        {this.allowFields() && this.renderMethodPage("content")}
        {this.allowPaymentButtons() && this.renderMethodPage("buttons")}
        {this.isMethodLoading() && this.renderSpinner()}
      </View>
    );
  }

  /**
   * The classes are set before the screen is ready, but the blocks wait for it. They ask the same
   * "allow" methods as the blocks do, so styles and content agree within one drawing.
   */
  protected renderContent() {
    const { screenModel } = this.state;
    const method = this.getMethod();
    return (
      <div
        class={clsx("tab-content", screenModel?.paymentMethodId, method?.originalId, {
          without_currency_selection: !this.allowCurrenciesBlock(),
          has_error: this.allowError(),
          onlyTextInfo: this.isOnlyText(),
          hide_payments_block: !this.allowPaymentsBlock(),
        })}
      >
        {screenModel?.screenReady && (
          <>
            {this.allowPaymentsBlock() && this.renderPaymentsBlock()}
            {this.renderForm()}
          </>
        )}
        {this.renderKeyboardSpace()}
      </div>
    );
  }
}

/** The buttons may cover a part of the field that the player has tapped. */
const showField = ({ target }: Event): void =>
  (target as Element).closest("input, textarea")?.scrollIntoView({ block: "nearest" });

/**
 * Adds to the shared page two models of checkouts, whose progress only the spinner shows.
 */
export class PokerWidgetCashierDepositContainer extends PaymentPageContainer {
  getPageName(): "deposit" {
    return "deposit";
  }

  override models(): ModelDeclarations {
    return {
      ...super.models(),
      checkoutModel: { model: "POKER_WIDGET_RBK_MONEY_MODEL", fields: ["checkout"], scope: true },
      razorpayModel: { model: "POKER_WIDGET_RAZORPAY_MODEL", fields: ["checkout", "scriptLoaded"], scope: true },
    };
  }

  override allowSpinner(): boolean {
    const { checkoutModel, razorpayModel } = this.state;
    // The spinner ends once the script is there, though the checkout goes on. For checkoutModel it
    // lasts as long as "checkout" is true.
    const isComing = razorpayModel?.checkout && !razorpayModel.scriptLoaded;
    return super.allowSpinner() || Boolean(checkoutModel?.checkout || isComing);
  }
}

/**
 * Adds no models, so the checkout fields of the state stay undefined here and the shared class
 * must not depend on them.
 */
export class PokerWidgetCashierCashoutContainer extends PaymentPageContainer {
  getPageName(): "cashout" {
    return "cashout";
  }
}

/**
 * MethodPage accepts only names from this interface, which method-pages.ts extends with the
 * containers of the forms.
 */
declare module "../../../../runtime/names/components" {
  interface Components {
    PokerWidgetCashierDepositContainer: typeof PokerWidgetCashierDepositContainer;
    PokerWidgetCashierCashoutContainer: typeof PokerWidgetCashierCashoutContainer;
  }
}

declare module "../../../../runtime/names/params" {
  interface Params {
    /**
     * A table given here needs a "default" with all three names, because a missing one is looked
     * up in the same table and nowhere else. Other entries may name just what differs.
     */
    depositMethodsPages: MethodPages;
    cashoutMethodsPages: MethodPages;
    // Parts of the pages that an operator may leave out. The methods and the currencies come back where only the player can
    // choose.
    displayDepositPaymentsBlock: boolean;
    displayDepositCurrenciesBlock: boolean;
    displayDepositAmountBlock: boolean;
    displayDepositInfoBlock: boolean;
    displayDepositPaymentButtonsBlock: boolean;
    displayCashoutPaymentsBlock: boolean;
    displayCashoutCurrenciesBlock: boolean;
    displayCashoutAmountBlock: boolean;
    displayCashoutInfoBlock: boolean;
    displayCashoutPaymentButtonsBlock: boolean;
    /** Fields that must be filled in say so. */
    addRequiredMarkToPlaceholder: boolean;
  }
}
