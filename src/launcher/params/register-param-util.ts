import { Facade } from "../../runtime/facade/facade";
import type { RegisterParamUtil as ParamWriter } from "../../runtime/initializers/base-initializer";

/** Who owns the player's money: the client itself, or a casino's wallet around it. */
export type IntegrationMode = "" | "seamless-wallet" | "seamless-wallet-client-login";

/** Stronger than whatever a configuration says. */
const FORCED = 1000;

/** What the operator's own site offers when the money lies in its wallet. */
const ACCOUNT_FEATURES = [
  "supportCashier",
  "supportWalletFeature",
  "supportRegistration",
  "supportChangeEmail",
  "supportAccountInformation",
  "supportChangeAddress",
  "supportChangePhone",
  "supportUserVerification",
  "supportAccountSecurity",
  "supportChangePassword",
  "supportAccount",
  "hideAccountInfoIfUseAuthAuthorization",
];

/**
 * Passes the initializers' params on to the registry. One of them is an order instead of a value: "integrationMode"
 * is not kept, but sets a whole group of features.
 */
export class RegisterParamUtil implements ParamWriter {
  registerParam(name: string, value: unknown, priority = 1): void {
    if (name === "integrationMode") {
      this.registerIntegrationMode(value as IntegrationMode, priority);
    } else {
      Facade.instance().registerParam(name, value, priority);
    }
  }

  registerParamDefault(name: string, value: unknown): void {
    this.registerParam(name, value, 0);
  }

  addParamAlias(name: string, target: string): void {
    Facade.instance().addParamAlias(name, target);
  }

  /** Sets the features of a mode with the priority that the mode itself was registered with. */
  registerIntegrationMode(mode: IntegrationMode, priority: number): void {
    this.registerAll(["useServiceWorkers", "useWebAudioApi"], false, FORCED);
    switch (mode) {
      case "":
        return;
      case "seamless-wallet":
        this.registerSeamlessWalletParams(priority);
        return;
      case "seamless-wallet-client-login":
        this.registerSeamlessWalletClientLoginParams(priority);
        return;
      default:
        throw new Error(`Unknown integration mode "${mode}"`);
    }
  }

  registerSeamlessWalletCommonParams(priority: number): void {
    this.registerParam("defaultCurrencyPriorityInBalance", 1500, priority);
    this.registerParam("miniProfileCurrenciesLimit", 1, priority);
    this.registerAll(
      [
        "module-game[checkClientBalanceBeforeSeat]",
        "module-game[checkClientBalanceBeforeSeatForFastFold]",
        "useCurrencyConversion",
        "supportTransferChips",
      ],
      false,
      priority,
    );
  }

  registerSeamlessWalletParams(priority: number): void {
    this.registerSeamlessWalletCommonParams(priority);
    this.registerAll([...ACCOUNT_FEATURES, "allowMiniGames"], false, priority);
  }

  /** The player logs in with the client and finds their account there. */
  registerSeamlessWalletClientLoginParams(priority: number): void {
    this.registerSeamlessWalletCommonParams(priority);
    this.registerAll(ACCOUNT_FEATURES, true, priority);
  }

  private registerAll(names: readonly string[], value: unknown, priority: number): void {
    for (const name of names) {
      this.registerParam(name, value, priority);
    }
  }
}
