/*
 * Maps what a player does with an account to requests: logging in, registering, confirming by
 * code, changing details, inviting others and keeping favourites. The methods hold no state and
 * hand back the promise of `send`, so the order of the steps is up to the callers. Several flows
 * take two steps at one address: the default POST asks for a code, and a PUT brings it back.
 * Requests that make sense before a login switch authorization off or let the caller choose.
 */
import { BaseWebService, type Id, type RequestOptions } from "../base-web-service";
import type { ApiDocument } from "../json-api";

type FormOptions = Pick<RequestOptions, "method" | "useAuth" | "auth" | "url" | "urlData" | "sendUnauthorized">;

/** The player's account. */
export class UserWebService extends BaseWebService {
  login(data: object): Promise<ApiDocument> {
    return this.send("login", data, { useAuth: false });
  }

  logout(data?: object): Promise<ApiDocument> {
    return this.send("logout", data);
  }

  registerUser(data: object): Promise<ApiDocument> {
    return this.send("users", data);
  }

  activationSendCode(data: object): Promise<ApiDocument> {
    // Registration differs from the other flows with a code: asking for one is a PUT as well, at
    // an address of its own, and the check goes to `users`.
    return this.send("users/code", data, { method: "PUT" });
  }

  activationValidateCode(data: object): Promise<ApiDocument> {
    return this.send("users", data, { method: "PUT" });
  }

  changePhone(data: object): Promise<ApiDocument> {
    return this.send("users/me/phone-change", data);
  }

  changePhoneValidateCodes(data: object): Promise<ApiDocument> {
    return this.send("users/me/phone-change", data, { method: "PUT" });
  }

  verifyUser(data: object): Promise<ApiDocument> {
    return this.send("users/me/verify", data);
  }

  verifyUserValidateCodes(data: object): Promise<ApiDocument> {
    return this.send("users/me/verify", data, { method: "PUT" });
  }

  getUserDetails(query?: object): Promise<ApiDocument> {
    return this.send("users/me", query, { method: "GET" });
  }

  changeUserDetails(data: object): Promise<ApiDocument> {
    return this.send("users/me", data, { method: "PUT" });
  }

  getUserPermissions(): Promise<ApiDocument> {
    return this.send("v2/users/permissions", null, { method: "GET" });
  }

  getBalance(query?: object): Promise<ApiDocument> {
    return this.send("v2/users/me/balance", query, { method: "GET" });
  }

  getTickets(query?: object): Promise<ApiDocument> {
    return this.send("v2/users/me/tickets", query, { method: "GET" });
  }

  forgotPassword(data: object): Promise<ApiDocument> {
    return this.send("users/me/password-restore", data);
  }

  forgotPasswordValidateCodes(data: object): Promise<ApiDocument> {
    // A restoring by phone comes here twice, first with the code alone, then with the new password
    // too. The server refuses the first even if the code is right, as the password is missing; the
    // form's controller reads that refusal as a yes.
    return this.send("users/me/password-restore", data, { method: "PUT" });
  }

  changeDisplayName(data: object): Promise<ApiDocument> {
    return this.send("users/me/display-name", data, { method: "PUT" });
  }

  /** A refusal says nothing about the session: there is none yet. */
  loginForRegistration(data: object): Promise<ApiDocument> {
    return this.send("v2/login", data, { useAuth: false });
  }

  /** A form that the server describes. Forms are for guests, unless told otherwise. */
  getForm(action: string, query?: object, { useAuth = false, ...options }: FormOptions = {}): Promise<ApiDocument> {
    // The options come first, so a `method` among them has no effect: `{ method: "POST", useAuth:
    // true }` still gives a GET, with authorization.
    return this.send(action, query, { ...options, method: "GET", useAuth });
  }

  /** To the form's own address when there is no action. */
  sendForm(action: string, data: object, options: FormOptions = {}): Promise<ApiDocument> {
    // Here the options come last and win, unlike in `getForm`: the caller may choose the method,
    // the authorization and the address data.
    return this.send(action, data, { useAuth: false, urlData: {}, ...options });
  }

  formActivationSendCode(data: object, { useAuth = false, ...options }: FormOptions = {}): Promise<ApiDocument> {
    // As in `getForm`, the method is fixed after the options; a caller can change the
    // authorization, but not the PUT.
    return this.send("users/code", data, { ...options, method: "PUT", useAuth });
  }

  getReferralCampaigns(query?: object): Promise<ApiDocument> {
    return this.send("users/me/referral-programs/campaigns", query, { method: "GET" });
  }

  getGenerateReferralCode(campaignId: Id): Promise<ApiDocument> {
    return this.send(`users/me/referral-programs/${encodeURIComponent(campaignId)}/generate-code`, null, {
      method: "GET",
    });
  }

  sendInviteForm(campaignId: Id, data: object): Promise<ApiDocument> {
    return this.send(`users/me/referral-programs/${encodeURIComponent(campaignId)}/invitation`, data);
  }

  getInvitedPlayers(query?: object): Promise<ApiDocument> {
    return this.send("users/me/referral-programs/invitations", query, { method: "GET" });
  }

  getResendInviteCode(invitationId: Id): Promise<ApiDocument> {
    return this.send(`users/me/referral-programs/invitations/${encodeURIComponent(invitationId)}/send-notification`);
  }

  casinoGameFavoritesAdd(id: Id): Promise<ApiDocument> {
    return this.send("users/me/favorites", { id, type: "casino_game" });
  }

  casinoGameFavoritesRemove(id: Id): Promise<ApiDocument> {
    // The id is not in the path, so the DELETE has to carry the same data as the request that
    // added the game.
    return this.send("users/me/favorites", { id, type: "casino_game" }, { method: "DELETE" });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    userWebService: UserWebService;
  }
}
