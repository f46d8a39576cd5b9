import { operator } from "#operator";
import { BaseEnum } from "./base-enum";

/** Accounts elsewhere with which a player can register and log in. */
export class IdentityProvider extends BaseEnum {
  static readonly NONE = "none";
  static readonly FACEBOOK = "facebook";
  static readonly GOOGLE = "google";
  static readonly WALLET_CONNECT = "wallet-connect";
  static readonly META_MASK = "meta-mask";

  readonly #providers = new Set<unknown>(Object.values(IdentityProvider));

  /** Whether there is such an account: "none" says that there is not. */
  isProvider(value: unknown): value is ProviderName {
    return value !== IdentityProvider.NONE && this.#providers.has(value);
  }

  /** The provider's name in the web API's addresses and fields. */
  getApiIdentityProvider(provider: ProviderName): string {
    return operator.identityProviders?.[provider] ?? provider;
  }
}

export type ProviderName = "facebook" | "google" | "wallet-connect" | "meta-mask";

declare module "../names/params" {
  interface Params {
    identityProviderEnum: IdentityProvider;
  }
}
