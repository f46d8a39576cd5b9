import type { Need } from "../../../launcher/session/needs";
import { deepEqual } from "../../../runtime/deep-equal";
import type { SessionChange } from "../../../runtime/entries/widget-state-commands";
import { FormProgress } from "../../../runtime/enums/form-progress";
import { HandledError, SessionOverError } from "../../../runtime/errors";
import { Facade } from "../../../runtime/facade/facade";
import type { FieldDescription } from "../../../runtime/names/form-fields";
import type { PlayerParams, Props } from "../../../runtime/names/host-messages";
import { PokerWidgetType } from "../../../runtime/names/widget-types";
import { ScopeUtil } from "../../../runtime/scope-util";
import { registerControls } from "../../../ui/controls/control-set";
import { getSentValue } from "../../../ui/controls/forms/field-rules";
import { type Resource, toInteger, toList } from "../../../webapi/json-api";
import { AnswerError, abandon, load, type RequestResult } from "../../../webapi/request";
import { EntryScreenController, entryRootController } from "../../shared/entry-widget";
import type { FormEntries, FormResponse } from "../form/callbacks";
import type { Credentials, RegistrationSettings, WidgetRegistrationRootModel } from "./model";

const CREDENTIALS = ["login", "password", "identityProvider", "accessToken"] as const;
const SETTINGS = ["reCaptchaSiteKey", "defaultValues"] as const;

export class WidgetRegistrationRootController extends entryRootController(...CREDENTIALS, ...SETTINGS) {}

/** After so many milliseconds a login counts as failed: the player is waiting for a form. */
const LOGIN_PATIENCE = 30_000;

/** Where an unfinished registration is kept for whoever goes on with it. */
const FORM_TOKEN_KEY = "formTokenData";

const canLogIn = ({ login, password, identityProvider, accessToken }: Credentials) =>
  Boolean((login && password) || (identityProvider && accessToken));

/** Another password or another token of the same account is no other player. */
const isSamePlayer = (former: Credentials, { login, identityProvider }: Credentials) =>
  former.login === login && former.identityProvider === identityProvider;

/**
 * Stands around the form with which players register. Whoever is known to the web API is logged in first, so that they go on
 * where they have stopped; all others begin anew. At the end the native client hears who has registered.
 */
export class WidgetRegistrationController extends EntryScreenController<WidgetRegistrationRootModel> {
  private readonly formScope: string;
  /** Whom the form on the page is for. */
  private credentials?: Credentials;
  /** Whom a message of the native client has named last: that counts more than settings and props. */
  private named?: Credentials;
  /** Raised with each login, and when nobody waits for it any more. */
  private loginCount = 0;
  /** The end of the login that is under way, or of the last one. */
  private loginEnd: Promise<unknown> = Promise.resolve();

  private readonly login: Need = {
    isThere: () => this.screenModel.getReadyForRegistration(),
    ask: () => this.logIn(),
  };

  constructor(scope: string) {
    super(scope, "WIDGET_REGISTRATION_CONTROLLER");
    const forms = ScopeUtil.getName(this.getWidgetsScopeName(), PokerWidgetType.WT_FORM);
    this.formScope = ScopeUtil.getName(forms, this.getScopeParam("formWidgetKey"));
    this.setWidgetsScopeNoteHandler("PW_WIDGET_MOUNTED", (mounted) => this.prepareForm(mounted));
    this.setParentScopeNoteHandler("WA_OK", () => this.sendScopeNotification("WA_OK", {}, this.formScope));
    this.setParentScopeNoteHandler("WA_CLOSE", () => this.close());
    this.setParentScopeNoteHandler("WA_CHANGE_PARAMS", (params) => this.changeParams(params));
    // Whom the native client names last counts, also when that was in the props already.
    this.setNoteHandler("WIDGET_SET_PROPS", ({ widgetType, widgetKey, widgetProps = {} }) => {
      const isOurs = this.getScopeName().endsWith(ScopeUtil.getName(widgetType, widgetKey ?? ""));
      if (this.named && isOurs) {
        this.takeProps(widgetProps);
      }
    });
    // Also from the form's error screen: without network the login has failed, too.
    this.setScopeNoteHandler("PW_REFRESH", () => this.followCredentials(), this.formScope);
    this.setScopeNoteHandler("WA_FORM_CALLBACK_RESPONSE_FORM", (form) => this.followForm(form), this.formScope);
    this.setScopeNoteHandler(
      "WA_FORM_CALLBACK_CLOSE",
      () => this.sendScopeNotification("WA_REGISTRATION_CLOSE"),
      this.formScope,
    );
    this.setScopeNoteHandler("WA_REGISTRATION_GET_AUTH_REQUEST", () => this.logIn());
    this.setScopeNoteHandler("WA_REGISTRATION_CLOSE", () => this.tellClient("on-close"));
  }

  get screenModel() {
    return this.getScopeModel("WIDGET_REGISTRATION_MODEL")!;
  }

  private tellClient(type: "on-close" | "on-register", data?: Props): void {
    this.pokerWidgetSend(type, { widgetType: PokerWidgetType.WT_REGISTRATION, ...(data && { data }) });
  }

  // What is known of the player

  /** A setting counts more than a prop. */
  private readInput<N extends keyof Credentials | keyof RegistrationSettings>(name: N) {
    const props = this.getRootModel().getData();
    return (this.getParentScopeParam(name) || props[name] || null) as (typeof props)[N];
  }

  private readCredentials(): Credentials {
    const provider = this.readInput("identityProvider");
    return (
      this.named ?? {
        login: this.readInput("login"),
        password: this.readInput("password"),
        identityProvider: this.getParam("identityProviderEnum").isProvider(provider) ? provider : null,
        accessToken: this.readInput("accessToken"),
      }
    );
  }

  private takeSettings(): void {
    this.screenModel.setParams({
      reCaptchaSiteKey: this.readInput("reCaptchaSiteKey"),
      defaultValues: this.readInput("defaultValues"),
      referralCode: this.getParentScopeParam("referralCode"),
      affiliate: this.getParentScopeParam("affiliate"),
    });
  }

  private takeCredentials(credentials: Partial<Credentials>): void {
    this.screenModel.setParams(credentials);
    if (this.getParentScopeParam("storeUserDate") && credentials.login) {
      void this.remember(credentials.login);
    }
  }

  /** What keeps data of players is fetched for the few operators that want it. */
  private async remember(login: string): Promise<void> {
    try {
      const { UserDataStore } = await import("../../../launcher/util/user-data-store");
      Facade.instance().registerParamDefault("userDataStore", new UserDataStore());
      this.getParam("userDataStore").saveUserData({ login });
    } catch (error) {
      console.error(error);
    }
  }

  override handleWidgetPropsChanged(changed: Props): void {
    this.takeSettings();
    this.takeProps(changed);
  }

  private takeProps(props: Props): void {
    if (CREDENTIALS.some((name) => name in props)) {
      this.named = undefined;
      this.followCredentials();
    }
  }

  private changeParams(params?: PlayerParams): void {
    const { nick, password, identityProvider, accessToken, allowedLogin = true } = params ?? {};
    const hasProvider = accessToken && this.getParam("identityProviderEnum").isProvider(identityProvider);
    const credentials: Credentials = {
      login: nick || null,
      password: password || null,
      identityProvider: hasProvider ? identityProvider : null,
      accessToken: hasProvider ? accessToken : null,
    };
    if (allowedLogin && canLogIn(credentials)) {
      this.named = credentials;
      this.followCredentials();
    } else {
      this.takeCredentials({ ...(nick && { login: nick }), ...(password && { password }) });
    }
  }

  /**
   * Another player begins with another form, and so does one who is named before anything has been entered. Who has begun to
   * write only gets a token, and not even that when they write a login of their own: it would lead what they enter into
   * somebody else's registration.
   */
  private followCredentials(): void {
    const model = this.screenModel;
    const former = this.credentials;
    const credentials = this.readCredentials();
    const isCompleted = model.getRegistrationState() === FormProgress.COMPLETED;
    const isLoginMissing =
      !isCompleted && model.getAuth() === null && canLogIn(credentials) && !model.getAuthRequested();
    if (!former || (deepEqual(former, credentials) && !isLoginMissing)) {
      return;
    }
    if (isCompleted) {
      // The client may also name whom it has just heard of: nothing begins for them.
      if (canLogIn(credentials) && !isSamePlayer(model.getData(CREDENTIALS), credentials)) {
        this.start();
      }
      return;
    }
    const isOtherPlayer = canLogIn(former) && !isSamePlayer(former, credentials);
    if (isOtherPlayer || (model.getAuth() === null && !this.hasEntries())) {
      this.start();
      return;
    }
    if (this.hasOwnLogin(credentials)) {
      return;
    }
    this.credentials = credentials;
    this.takeCredentials(credentials);
    if (model.getAuth() === null && canLogIn(credentials)) {
      this.dropLogin();
      this.sendScopeNotification("WA_REGISTRATION_GET_AUTH_REQUEST");
    }
  }

  private hasOwnLogin({ login }: Credentials): boolean {
    const form = this.getForm()?.getData();
    const typed = form && findValue(form, ({ name, subtype }) => subtype === "login" && form.edited.includes(name));
    return Boolean(typed) && typed !== login;
  }

  private hasEntries(): boolean {
    const state = this.screenModel.getRegistrationState();
    const isBeyondStart = state !== null && state !== FormProgress.START;
    return isBeyondStart || Boolean(this.getForm()?.getEdited().length);
  }

  // The life of the screen

  protected override getNeeds(): readonly Need[] {
    return [this.login];
  }

  override resetWidget(change?: SessionChange): void {
    if (change?.playerIdChanged) {
      this.named = undefined;
    }
    super.resetWidget(change);
  }

  protected override clear(): void {
    this.dropLogin();
    this.getScopeController("WIDGET_REGISTRATION_TIMER_CONTROLLER")?.clearTimer();
    const model = this.screenModel;
    model.setParams({
      login: null,
      password: null,
      auth: null,
      identityProvider: null,
      accessToken: null,
      registrationState: null,
      readyForRegistration: false,
      continueRegistration: false,
      formCount: model.getFormCount() + 1,
    });
  }

  /** Who is not known yet need not wait for the web API's address to see a form. */
  override initWidget(): void {
    this.takeSettings();
    if (!this.screenModel.getReadyForRegistration()) {
      this.credentials = this.readCredentials();
      this.takeCredentials(this.credentials);
      this.screenModel.setReadyForRegistration(!canLogIn(this.credentials));
    }
    super.initWidget();
  }

  /** The form asks for what it lacks. Nobody loses what they have written. */
  override refresh(): void {
    this.sendScopeNotification("PW_REFRESH", undefined, this.formScope);
  }

  // The login

  private dropLogin(): void {
    this.loginCount += 1;
    abandon([this.screenModel, "authRequested"]);
  }

  /** Also renews the token. Nobody reads of a failure: a new registration begins. */
  private async logIn(): Promise<void> {
    const model = this.screenModel;
    if (model.getAuthRequested()) {
      throw new SessionOverError();
    }
    const { login, password, identityProvider, accessToken } = model.getData(CREDENTIALS);
    const data = {
      login,
      password,
      ...(identityProvider && {
        identityProvider: this.getParam("identityProviderEnum").getApiIdentityProvider(identityProvider),
        accessToken: accessToken ?? "",
      }),
    };
    this.loginCount += 1;
    const { loginCount } = this;
    const patience = setTimeout(() => abandon([model, "authRequested"], { isLost: true }), LOGIN_PATIENCE);
    try {
      const login = load(this, {
        kind: "write",
        flag: [model, "authRequested"],
        key: data,
        call: () => this.getWidgetsScopeParam("userWebService").loginForRegistration(data),
        accepts: ({ errors, data }) => !errors && toList(data).length > 0,
        parse: ({ data }) => toList(data)[0]!,
        store: ({ attributes: { token, auth = null } = {} }) =>
          model.setParams({ auth: token ?? auth, readyForRegistration: true, continueRegistration: true }),
        success: "WA_REGISTRATION_GET_AUTH_SUCCESS",
      });
      this.loginEnd = login.catch(() => undefined);
      await login;
    } catch (error) {
      if (this.isGone || loginCount !== this.loginCount) {
        throw new SessionOverError();
      }
      if (error instanceof AnswerError) {
        this.getScopeController("WIDGET_REGISTRATION_TIMER_CONTROLLER")?.clearTimer();
      }
      model.setParams({ readyForRegistration: true, continueRegistration: false });
    } finally {
      clearTimeout(patience);
    }
  }

  /** What the form sends next goes out with a token that is still good. */
  private async getFreshAuth(refused?: string): Promise<string | null> {
    const timer = this.getScopeController("WIDGET_REGISTRATION_TIMER_CONTROLLER")!;
    const formCount = this.screenModel.getFormCount();
    timer.checkToken(refused !== undefined && refused === this.screenModel.getAuth());
    await this.loginEnd;
    if (this.isGone || formCount !== this.screenModel.getFormCount()) {
      // Meanwhile the form is another player's.
      throw new SessionOverError();
    }
    if (timer.isOver) {
      throw new HandledError(this.getLocalizedString("pw-no-answer"));
    }
    return this.screenModel.getAuth();
  }

  // The form

  private getForm() {
    return this.getScopeModel("WIDGET_FORM_SCREEN_MODEL", this.formScope);
  }

  /** What the registration decides for its form is in place before the form is drawn. */
  private prepareForm(mounted: string): void {
    if (mounted === this.formScope) {
      const settings = {
        sendSystemNotificationsDefault: this.getParentScopeParam("sendSystemNotificationsDefault"),
        sendInfoNotificationsDefault: this.getParentScopeParam("sendInfoNotificationsDefault"),
        // In a window of the client's, the form's error screen can be closed.
        screenType: this.getScopeParam("screenType"),
        getFreshAuth: (refused?: string) => this.getFreshAuth(refused),
      };
      for (const [name, value] of Object.entries(settings)) {
        this.getParam("registerParamUtil").registerParam(ScopeUtil.getName(this.formScope, name), value);
      }
    }
  }

  /** Closing works at any time: there may be no form yet, or none that could answer. */
  private close(): void {
    if (this.getForm() && !this.screenModel.getAuthRequested()) {
      this.sendScopeNotification("WA_CLOSE", {}, this.formScope);
    } else {
      this.sendScopeNotification("WA_REGISTRATION_CLOSE");
    }
  }

  private followForm(form: FormResponse): void {
    const model = this.screenModel;
    const { formState, formToken } = form;
    if (model.getRegistrationState() === FormProgress.COMPLETED) {
      return;
    }
    model.setRegistrationState(formState);
    if (formState === FormProgress.START) {
      void this.loadLanguageSelector();
    } else if (formState === FormProgress.PROGRESS) {
      const { login, password } = this.findEntries(form);
      if (login && password) {
        this.takeCredentials({ login, password });
      }
      if (login && formToken) {
        this.getParam("store").storeValue(FORM_TOKEN_KEY, { login, token: formToken });
      }
    } else if (formState === FormProgress.COMPLETED) {
      this.getParam("store").removeStoredValue(FORM_TOKEN_KEY);
      this.tellRegistered(form);
      this.sendScopeNotification("WA_REGISTRATION_CLOSE");
    }
  }

  /** Who goes on with a registration has entered their login and password before. */
  private findEntries(form: FormResponse) {
    return {
      login: findValue(form, ({ subtype }) => subtype === "login") || this.screenModel.getLogin(),
      password:
        findValue(form, ({ type, confirmField }) => type === "password" && !confirmField) ||
        this.screenModel.getPassword(),
      email: findValue(form, ({ type }) => type === "email"),
      phone: this.findPhoneNumber(form),
    };
  }

  /** As the site has got it: without the blanks that make it readable. */
  private findPhoneNumber({ parameters, values }: FormEntries): string | null {
    const field = Object.values(parameters).find(({ type }) => type === "tel");
    return ((field && getSentValue(this, field, values[field.name])) as string | undefined) || null;
  }

  getPokerWidgetClientModel() {
    return this.getWidgetsScopeModel("POKER_WIDGET_CLIENT_MODEL");
  }

  /** With what the native client can log the new player in. */
  private tellRegistered(form: FormResponse): void {
    const { login, password, email, phone } = this.findEntries(form);
    const { identityProvider, accessToken } = this.screenModel.getData(CREDENTIALS);
    const promotions = (form.player?.promotions ?? []).map(({ id }) => toInteger(id));
    if ((login || email || phone) && password) {
      this.tellClient("on-register", { nick: login, password, email, phone, promotions });
      this.screenModel?.setLogin(login || email);
    } else if (identityProvider) {
      this.tellClient("on-register", { identityProvider, accessToken, promotions });
    }
  }

  /** It stands on the controls of lists: only those who see it wait for them. */
  private async loadLanguageSelector(): Promise<void> {
    if (this.getParentScopeParam("supportChangeLocale") && !this.screenModel.getHasLanguageSelector()) {
      try {
        registerControls((await import("../../../ui/controls/select")).selects);
        this.screenModel?.setHasLanguageSelector(true);
      } catch (error) {
        console.error(error);
      }
    }
  }
}

/** What has been entered into the first such field. */
function findValue({ parameters, values }: FormEntries, isWanted: (field: FieldDescription) => boolean): string | null {
  const field = Object.values(parameters).find(isWanted);
  return ((field && values[field.name]) as string | undefined) || null;
}

declare module "../../../runtime/names/registry" {
  interface Controllers {
    WIDGET_REGISTRATION_CONTROLLER: WidgetRegistrationController;
  }
}

declare module "../../../runtime/names/notifications" {
  interface Notifications {
    /** Log in, or renew the token. */
    WA_REGISTRATION_GET_AUTH_REQUEST: undefined;
    /** With what the web API says of the token. */
    WA_REGISTRATION_GET_AUTH_SUCCESS: RequestResult<Resource>;
    WA_REGISTRATION_CLOSE: undefined;
  }
}
