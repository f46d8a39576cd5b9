import { uncheckedTextKey } from "../../../../runtime/names/texts";
import { ScopeObject } from "../../../../runtime/scope-object";
import type { PaymentMethod } from "../../../../webapi/parsers/payment-method";
import type { PaymentType } from "../direction";
import {
  type MethodParameters,
  methodFields,
  onlyDigit,
  type ParameterOptions,
  type PaymentMethodId,
  phoneNumberWithPlus,
} from "./method-fields";
import type { ApcoService, CashierCurrencyCode } from "./service-names";

/** The list of methods does not say where this one works. */
const DIRECTA_24_COUNTRIES = ["br", "ar", "mx", "uy", "cl", "co", "pe", "bo", "ve", "cn", "in", "al", "bd"];

/** Services that pay only one way. */
const NOT_OFFERED: Record<PaymentType, readonly ApcoService[]> = {
  deposit: ["NEOSURF"],
  withdrawal: ["PAYKASA", "ECOPAYZ", "SOFORT", "GIROPAY", "IDEAL"],
};

type Choice = readonly [code: string, text: string];

/** The first one is chosen. */
const toSelect = (choices: readonly Choice[]): ParameterOptions => ({
  type: "select",
  multiOptions: Object.fromEntries(choices),
  value: choices[0]?.[0],
});

/** Completes the methods of the gateway: the web API lists them without the fields that the gateway asks for. */
export class BamboraUtils extends ScopeObject {
  readonly onlyDigit = onlyDigit;
  readonly phoneNumberWithPlus = phoneNumberWithPlus;
  /** What the gateway has told so far, by country. */
  readonly banks = new Map<string, readonly Choice[]>();

  /** "bambora-creditcard" gives "creditcard". */
  getMethodFromId(id: string): string {
    return id.split("-").slice(1).join("-");
  }

  getEmail(): string | null | undefined {
    return this.session?.getUserDetails()?.email;
  }

  private get session() {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  }

  /** Works on the given methods, which nobody else has yet. */
  decorateMethods(direction: PaymentType, methods: Record<string, PaymentMethod>): Record<string, PaymentMethod> {
    for (const method of Object.values(methods)) {
      if (method.gateway === "bambora") {
        this.decorateMethod(direction, method);
      }
    }
    return methods;
  }

  private decorateMethod(direction: PaymentType, method: PaymentMethod): void {
    const { id } = method;
    const name = this.getMethodFromId(id) as PaymentMethodId;
    if (!method.parameters) {
      if (name === "directa24") {
        method.allowedCountries = DIRECTA_24_COUNTRIES;
      }
      return;
    }
    const parameters = { ...method.parameters };
    Object.assign(method, { parameters, isPreset: false, isFromPreset: false, presets: {} });
    this.addMethodParameter(parameters, "", "amount");
    const fields = { ...methodFields[direction][name], ...methodFields.both[name] };
    for (const [name, field] of Object.entries(fields)) {
      if (typeof field === "function") {
        field({ utils: this, parameters, id, direction }, name);
      } else {
        this.addMethodParameter(parameters, id, name, field);
      }
    }
    Object.assign(method, this.updateChoice(method));
  }

  /** A field that is there already is replaced where it stands. */
  addMethodParameter(parameters: MethodParameters, id: string, name: string, options?: ParameterOptions): void {
    const pointer = id ? `${id}/${name}` : name;
    parameters[pointer] = {
      name,
      pointer,
      type: "text",
      required: true,
      has_errors: false,
      errors: [],
      read_only: false,
      ...options,
      label: options?.label ?? this.getLabel(id, name),
    };
  }

  /** Fields of one name are called the same in all methods, unless there is a text for that of this method. */
  private getLabel(id: string, name: string, commonName = name): string {
    const key = `pw-cashier-${id}-${name}-field`;
    const own = this.getLocalizationModel()?.getLocalizedString(key);
    return own === key
      ? this.getLocalizedString(uncheckedTextKey(`pw-cashier-bambora-${commonName}-field`))
      : (own ?? "");
  }

  private addSelect(
    parameters: MethodParameters,
    id: string,
    name: string,
    choices: readonly Choice[],
    options?: ParameterOptions,
  ): void {
    this.addMethodParameter(parameters, id, name, { ...toSelect(choices), ...options });
  }

  /** A choice of banks for each currency; the one of the currency that is paid in is shown and sent. */
  addHelp2PayServiceParameter(
    parameters: MethodParameters,
    id: string,
    baseName = "service",
    options?: ParameterOptions,
  ): void {
    for (const [currency, banks] of Object.entries(this.getScopeParam("help2PayServices"))) {
      const name = `${baseName}_${currency}`;
      const texts = banks.map((code) => [code, this.getLocalizedString(`pw-cashier-h2p-service-${code}`)] as const);
      this.addSelect(parameters, id, name, texts, {
        label: this.getLabel(id, name, "bankName"),
        postfix: currency as CashierCurrencyCode,
        dependencies: { depends_on: "billCurrency", show_on_value: currency },
        ...options,
      });
    }
  }

  addApcoServiceParameter(
    parameters: MethodParameters,
    id: string,
    direction: PaymentType,
    options?: ParameterOptions,
  ): void {
    const texts = this.getScopeParam("apcoServices")
      .filter((code) => !NOT_OFFERED[direction].includes(code))
      .map((code) => [code, this.getLocalizedString(`pw-cashier-apco-service-${code}`)] as const);
    this.addSelect(parameters, id, "service", texts, options);
  }

  addSkrillQCOServiceParameter(parameters: MethodParameters, id: string, options?: ParameterOptions): void {
    const texts = this.getScopeParam("skrillQCOServices").map(
      (code) => [code, this.getLocalizedString(`pw-cashier-skrillqco-service-${code}`)] as const,
    );
    this.addSelect(parameters, id, "service", texts, options);
  }

  addExpiryMonthParameter(
    parameters: MethodParameters,
    id: string,
    name = "expiryMonth",
    options?: ParameterOptions,
  ): void {
    const months = Array.from({ length: 12 }, (_, index) => [String(index + 1), String(index + 1)] as const);
    this.addSelect(parameters, id, name, months, { value: "", ...options });
  }

  /** A number is written like those of the country that is chosen beside it. */
  addPhoneNumberParameter(parameters: MethodParameters, id: string, name = "phoneNumber"): void {
    this.addMethodParameter(parameters, id, "country", { type: "select", notSend: true });
    this.addMethodParameter(parameters, id, name, {
      type: "tel",
      processBeforeSent: phoneNumberWithPlus,
      dependencies: { depends_on: `${id}/country` },
    });
  }

  private getCountryChoice(): ParameterOptions {
    const countries = this.session?.getCountries() ?? [];
    return {
      multiOptions: Object.fromEntries(countries.map(({ id, name }) => [id, name])),
      value: this.session?.getUserCountryId() ?? undefined,
    };
  }

  /** Countries and banks may arrive after the methods, and countries are named anew in another language. */
  updateChoices(methods: Readonly<Record<string, PaymentMethod>>): Record<string, PaymentMethod> {
    return Object.fromEntries(Object.entries(methods).map(([key, method]) => [key, this.updateChoice(method)]));
  }

  private updateChoice(method: PaymentMethod): PaymentMethod {
    const { id, parameters = {} } = method;
    const banks = parameters[`${id}/countryId`] && this.getBanks();
    const [name, choice] = banks ? ["service", toSelect(banks)] : ["country", this.getCountryChoice()];
    const pointer = `${id}/${name}`;
    const parameter = parameters[pointer];
    return parameter && (banks || parameter.notSend)
      ? { ...method, parameters: { ...parameters, [pointer]: { ...parameter, ...choice } } }
      : method;
  }

  /** Those of the player's country. */
  private getBanks(): readonly Choice[] | undefined {
    return this.banks.get(this.session?.getUserCountryCode() ?? "");
  }
}

declare module "../../../../runtime/names/params" {
  interface Params {
    bamboraUtils: BamboraUtils;
  }
}
