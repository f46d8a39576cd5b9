import { BaseEnum } from "./base-enum";

/** Accounts elsewhere with which a player can register and log in. */
export class IdentityProvider extends BaseEnum {
  static readonly NONE = "none";
  static readonly FACEBOOK = "facebook";
  static readonly GOOGLE = "google";
  static readonly WALLET_CONNECT = "wallet-connect";
  static readonly META_MASK = "meta-mask";

  /** The provider's name in the web API's addresses and fields. */
  getApiIdentityProvider(provider: string): string {
    return provider;
  }
}

declare module "../names/params" {
  interface Params {
    identityProviderEnum: IdentityProvider;
  }
}
