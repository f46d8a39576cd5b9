import clsx from "clsx";
import type { ClientData } from "../../../launcher/session/client-model";
import type { ModelDeclarations } from "../../../runtime/components/base-container";
import { RadioGroup } from "../../../ui/controls/radio-group";
import { ignoreSecondTap } from "../../../ui/controls/second-tap";
import { CashierFormContainer } from "../core/form-container";
import type { CashierPageName } from "../core/pages";
import { createFields, type ExchangeFields, isExchange } from "./model";
import { getTradedMoneyTypes, hasRate, RATE_FIELDS, type RateSide, type Rates } from "./money-types";

interface State {
  currenciesModel: Rates | null;
  clientModel: Pick<ClientData, "clientMoneyTypeList"> | null;
}

interface ListOptions {
  moneyTypes: readonly number[];
  selected: number | null;
  /** Whether it goes with what is chosen on the other side. */
  isActive(moneyType: number): boolean;
  onTap(moneyType: number, isActive: boolean): void;
}

interface AmountOptions {
  name: "valueFrom" | "valueTo";
  className: string;
  label: string;
  value: string;
  onChange(text: string): void;
}

export class PokerWidgetCashierExchangeContainer extends CashierFormContainer<ExchangeFields, State> {
  protected readonly isSending = () => Boolean(this.state.cashierModel?.exchangeRequested);

  getPageName(): CashierPageName {
    return "exchange";
  }

  override models(): ModelDeclarations {
    const scope = this.getWidgetsScopeName();
    return {
      ...super.models(),
      screenModel: { model: "POKER_WIDGET_CASHIER_EXCHANGE_SCREEN_MODEL", scope: true },
      currenciesModel: { model: "POKER_WIDGET_CURRENCIES_MODEL", fields: RATE_FIELDS, scope },
      clientModel: { model: "POKER_WIDGET_CLIENT_MODEL", fields: ["clientMoneyTypeList"], scope },
    };
  }

  // What the player does

  private readonly changeFromMoneyType = (moneyType: number, isActive: boolean): void => {
    if (!isActive) {
      this.sendScopeNotification("CASHIER_EXCHANGE_CHANGE_TO_MONEY_TYPE", null);
    }
    this.sendScopeNotification("PW_CASHIER_EXCHANGE_TOGGLE_FROM_MONEY_TYPE", moneyType);
  };

  private readonly changeToMoneyType = (moneyType: number, isActive: boolean): void => {
    if (!isActive) {
      this.sendScopeNotification("CASHIER_EXCHANGE_CHANGE_FROM_MONEY_TYPE", null);
    }
    this.sendScopeNotification("PW_CASHIER_EXCHANGE_TOGGLE_TO_MONEY_TYPE", moneyType);
  };

  private readonly onValueFromChange = (text: string): void =>
    this.sendScopeNotification("CASHIER_EXCHANGE_CHANGE_VALUE_FROM_STRING", text);

  private readonly onValueToChange = (text: string): void =>
    this.sendScopeNotification("CASHIER_EXCHANGE_CHANGE_VALUE_TO_STRING", text);

  private readonly onBlur = (): void => this.sendScopeNotification("PW_CASHIER_EXCHANGE_UPDATE_VALUES_BY_FROM");

  private readonly onExchange = (event?: MouseEvent): void =>
    this.press(event, () => this.sendScopeNotification("PW_CASHIER_EXCHANGE_WITH_CONFIRMATION"));

  // What there is to choose

  private getMoneyTypes(side: RateSide): number[] {
    const { currenciesModel, clientModel } = this.state;
    return currenciesModel ? getTradedMoneyTypes(currenciesModel, clientModel?.clientMoneyTypeList ?? [], side) : [];
  }

  private hasRate(from: number | null, to: number | null): boolean {
    const { currenciesModel } = this.state;
    return from === null || to === null || Boolean(currenciesModel && hasRate(currenciesModel, from, to));
  }

  private getExchangeRateText({ fromMoneyType, toMoneyType }: ExchangeFields): string {
    const hasBoth = fromMoneyType !== null && toMoneyType !== null;
    return hasBoth ? this.getParam("dataFormatter").formatCurrencyExchangeRate(fromMoneyType, toMoneyType) : "-";
  }

  // The page

  private renderMoneyTypeItem(moneyType: number, { selected, isActive, onTap }: ListOptions) {
    const MenuItem = this.getComponent("MenuItem");
    const active = isActive(moneyType);
    return (
      <MenuItem
        key={moneyType}
        className={clsx("currency-radio-button", "currency-item", String(moneyType), !active && "inactive")}
        role="radio"
        aria-checked={moneyType === selected}
        tabIndex={0}
        ico
        select={moneyType === selected}
        allowToggle
        onTouchTap={(event) => {
          // The second tap would take the choice back.
          ignoreSecondTap(event, this.getParam("isTouchScreen"));
          onTap(moneyType, active);
        }}
      >
        {this.formatMoneyType(moneyType)}
      </MenuItem>
    );
  }

  /** A field for numbers would neither take the comma that many phones offer nor tell of "1." while it is written. */
  private renderAmount(options: AmountOptions) {
    return this.fields.renderText({
      ...options,
      hintId: "exchange-rate",
      inputMode: "decimal",
      autoComplete: "off",
      onBlur: this.onBlur,
    });
  }

  private renderBlock(className: string, header: string, list: ListOptions, amount: AmountOptions) {
    return (
      <div class={className}>
        {this.renderHeaderBlock(header)}
        <div class="block-content">
          <RadioGroup class="currencies-list" aria-label={header}>
            {list.moneyTypes.map((moneyType) => this.renderMoneyTypeItem(moneyType, list))}
          </RadioGroup>
          {this.renderAmount(amount)}
        </div>
      </div>
    );
  }

  private renderFromBlock({ fromMoneyType, toMoneyType, valueFromString }: ExchangeFields) {
    return this.renderBlock(
      "from-block",
      this.getLocalizedString("pw-exchange-from-header"),
      {
        moneyTypes: this.getMoneyTypes("currencyFromId"),
        selected: fromMoneyType,
        isActive: (moneyType) => this.hasRate(moneyType, toMoneyType),
        onTap: this.changeFromMoneyType,
      },
      {
        name: "valueFrom",
        className: "value-from",
        label: this.getLocalizedString("pw-exchange-from-value"),
        value: valueFromString,
        onChange: this.onValueFromChange,
      },
    );
  }

  private renderToBlock({ fromMoneyType, toMoneyType, valueToString }: ExchangeFields) {
    return this.renderBlock(
      "to-block",
      this.getLocalizedString("pw-exchange-to-header"),
      {
        moneyTypes: this.getMoneyTypes("currencyToId"),
        selected: toMoneyType,
        isActive: (moneyType) => this.hasRate(fromMoneyType, moneyType),
        onTap: this.changeToMoneyType,
      },
      {
        name: "valueTo",
        className: "value-to",
        label: this.getLocalizedString("pw-exchange-to-value"),
        value: valueToString,
        onChange: this.onValueToChange,
      },
    );
  }

  protected renderContent() {
    const fields = this.state.screenModel ?? createFields();
    return (
      <div class="tab-content">
        {this.renderFromBlock(fields)}
        {this.renderToBlock(fields)}
        <div class="info-block">
          <div class="info-block-content">
            <div class="exchange-rate" id="exchange-rate">
              {this.getLocalizedString("pw-exchange-rate", [this.getExchangeRateText(fields)])}
            </div>
          </div>
        </div>
        <div class="buttons-holder">
          {this.renderButton(this.getLocalizedString("pw-exchange-button"), this.onExchange, {
            className: "exchange-button success-button",
            disabled: !this.allowEdit() || !isExchange(fields),
          })}
        </div>
        {this.renderKeyboardSpace()}
      </div>
    );
  }
}

declare module "../../../runtime/names/components" {
  interface Components {
    PokerWidgetCashierExchangeContainer: typeof PokerWidgetCashierExchangeContainer;
  }
}
